// The game's window: turns the system's time and input into the game's, and shows its frames.
#pragma once

// Returns when the player closes the window. Lines typed in the terminal go to the console.
void RunWindow();
