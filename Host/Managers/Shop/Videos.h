// Videos that a player watches for a reward, at most three a day.
#pragma once

#include <functional>

// Offer none when he can't.
bool CanWatchVideo();

// One at a time: a call during another shows none. What `done` trades is written together with the count.
void WatchVideo(std::function<void(bool wasWatched)> done);

// The reward for a player who is out of spins.
void GiveContinueForVideo();
