// The game's window: turns the system's time and input into the game's, and shows its frames.
//
// While another window has the focus the game stands still, unless `APP.NoPauseOnFocusLoss` is set. Alt and Return make
// the window fill the screen.
#pragma once

// Until the player closes the window; then it ends the game, and returns whether everything was saved. Lines typed in
// the terminal go to the console.
bool RunWindow();
