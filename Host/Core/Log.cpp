#include "Host/Core/Log.h"

#include <algorithm>
#include <cstdio>
#include <mutex>
#include <unordered_set>

namespace {

bool echoes = false;
std::string pending;  // everything since the last TakeLogLines
std::unordered_set<std::string> told;

// What comes out of a damaged file must not command the terminal.
std::string WithoutControls(std::string_view text) {
  std::string plain(text);
  std::ranges::replace_if(
      plain, [](unsigned char c) { return (c < ' ' && c != '\n' && c != '\t') || c == 127; }, '?');
  return plain;
}

}  // namespace

void logprint(std::string_view text) {
  // A program that nobody asks for its log must not grow by it.
  constexpr size_t kMostKept = 4 << 20;
  if (pending.size() > kMostKept) pending.erase(0, pending.size() / 2);
  pending += text;
}

void LogLine(std::string_view line) { logprint(std::string(line) + "\n"); }

void LogFault(std::string_view what) {
  static std::mutex oneAtATime;  // boards that are tried out log from several threads
  const std::lock_guard lock(oneAtATime);
  const std::string line = "fault: " + WithoutControls(what);
  if (!told.insert(line).second) return;
  LogLine(line);
  if (echoes) std::fprintf(stderr, "%s\n", line.c_str());
}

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

void SetFaultEcho(bool echo) { echoes = echo; }
