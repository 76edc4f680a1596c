// Memory that is touched for the first time costs more than most of what the game then does with it, above all in a
// virtual machine. So what was freed is kept for the next picture, and the first megabytes come in large pages.
#pragma once

// Before the game loads. Where the system can't do it, nothing changes but the speed.
void PrepareHeap();
