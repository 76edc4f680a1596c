// Work on all cores. Games share nothing but the names of the board's rules, to which reading a definition adds, and
// definitions come out of shared records. So many threads may play, or one may read.
#pragma once

#include <functional>
#include <memory>
#include <shared_mutex>
#include <string>

#include "Host/Board/Definition.h"
#include "Host/Core/Value.h"

using SharedDefinition = std::shared_ptr<const board::Definition>;

// Runs the job for each number from 0 to below the count. The first error ends the work, and is passed on.
void OnAllCores(size_t count, const std::function<void(size_t)>& job);

// To be held for a game or so.
[[nodiscard]] std::shared_lock<std::shared_mutex> LeaveToPlay();

// The record that `make` gives as a definition, with that drawing of its own patterns.
SharedDefinition ReadAlone(const std::string& level, const std::function<Value()>& make, int drawing = 0);
