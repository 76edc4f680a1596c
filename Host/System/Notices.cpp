/*
 * Keeps the keys already told apart from those still waiting, so that a notice already taken isn't
 * queued again until it is forgotten.
 */
#include "Host/System/Notices.h"

#include <set>
#include <utility>

namespace {

std::set<std::string> told;
std::vector<std::string> waiting;

}  // namespace

void NotifyPlayer(const std::string& key) {
  if (told.insert(key).second) waiting.push_back(key);
}

void ForgetNotice(const std::string& key) {
  told.erase(key);
  std::erase(waiting, key);
}

std::vector<std::string> TakeNotices() { return std::exchange(waiting, {}); }

void ForgetNotices() {
  told.clear();
  waiting.clear();
}
