// The game's window: turns the system's time and input into the game's, and shows its frames.
//
// While another window has the focus the game stands still, unless `APP.NoPauseOnFocusLoss` is set. Alt and Return make
// the window fill the screen.
#pragma once

// Returns when the player closes the window. Lines typed in the terminal go to the console.
void RunWindow();
