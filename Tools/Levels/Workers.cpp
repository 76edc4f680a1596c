/*
 * Spreads numbered jobs over threads, and keeps the reading of definitions apart from play.
 * Players share `boards` and hold `queue` just long enough to get in; a reader keeps both until it
 * is done, so players who come later wait behind it.
 */
#include "Tools/Levels/Workers.h"

#include <atomic>
#include <future>
#include <mutex>
#include <thread>

#include "App/Scripts/Levels/RillanePatterns.h"
#include "Host/Board/ReadDefinition.h"

namespace {

std::shared_mutex boards;
std::mutex queue;  // without it, players would keep a reader waiting for ever

}  // namespace

void OnAllCores(size_t count, const std::function<void(size_t)>& job) {
  std::atomic<size_t> next = 0;
  const auto work = [&] {
    try {
      for (size_t i; (i = next++) < count;) job(i);
    } catch (...) {
      // The other workers then find no number left after their present job.
      next = count;
      throw;
    }
  };
  std::vector<std::future<void>> workers;
  for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i) {
    workers.push_back(std::async(std::launch::async, work));
  }
  for (std::future<void>& worker : workers) worker.get();
}

std::shared_lock<std::shared_mutex> LeaveToPlay() {
  const std::lock_guard inQueue(queue);
  return std::shared_lock(boards);
}

// Not to be called by a thread that holds leave to play, since it would wait for itself.
SharedDefinition ReadAlone(const std::string& level, const std::function<Value()>& make, int drawing) {
  const std::lock_guard inQueue(queue);
  const std::lock_guard alone(boards);
  const Value record = make();
  const LevelPatterns own = DrawLevelPatterns(level, record, drawing);
  // The level's own patterns come before those that FindPatterns knows.
  const auto find = [&](std::string_view name, bool isPatternSet) {
    const auto pattern = own.find(name);
    return pattern == own.end() ? FindPatterns(name, isPatternSet) : std::vector{pattern->second.FilledCells()};
  };
  return std::make_shared<const board::Definition>(board::ReadDefinition(level, record, find));
}
