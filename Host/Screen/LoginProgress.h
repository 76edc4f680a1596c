// The dialog that accompanies a sign-in: while it goes on, when it failed, and when the account belongs to another
// player than the one in play.
#pragma once

// From now on the dialog comes and goes by itself.
void ShowLoginProgress();
