#include "Host/Core/Log.h"

#include <cstdio>
#include <mutex>
#include <unordered_set>

namespace {

bool echoes = false;
std::string pending;  // everything since the last TakeLogLines
std::unordered_set<std::string> told;

}  // namespace

void logprint(std::string_view text) {
  // A program that nobody asks for its log must not grow by it.
  constexpr size_t kMostKept = 4 << 20;
  if (pending.size() > kMostKept) pending.erase(0, pending.size() / 2);
  pending += text;
  if (echoes) std::fwrite(text.data(), 1, text.size(), stderr);
}

void LogLine(std::string_view line) { logprint(std::string(line) + "\n"); }

void LogLineOnce(std::string_view line) {
  static std::mutex oneAtATime;  // boards that are tried out log from several threads
  const std::lock_guard lock(oneAtATime);
  if (told.emplace(line).second) LogLine(line);
}

void LogFault(std::string_view what) { LogLineOnce("fault: " + std::string(what)); }

std::vector<std::string> TakeLogLines() {
  std::vector<std::string> lines;
  size_t start = 0;
  for (size_t end; (end = pending.find('\n', start)) != std::string::npos; start = end + 1) {
    lines.push_back(pending.substr(start, end - start));
  }
  pending.erase(0, start);
  return lines;
}

void ForgetLog() {
  pending.clear();
  told.clear();
}

void SetLogEcho(bool echo) { echoes = echo; }
