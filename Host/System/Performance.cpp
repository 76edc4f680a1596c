/*
 * Adds up the time each label's scopes have lived, and prints the totals when LogPerformance is
 * called.
 */
#include "Host/System/Performance.h"

#include <algorithm>
#include <map>
#include <vector>

#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"

namespace {

std::map<std::string, double> milliseconds;

// The slowest first.
void LogPerformance() {
  std::vector<std::pair<std::string, double>> rows(milliseconds.begin(), milliseconds.end());
  // Equal times stay in the map's order, by label.
  std::stable_sort(rows.begin(), rows.end(), [](const auto& a, const auto& b) { return a.second > b.second; });
  for (const auto& [label, time] : rows) logprintf("%.2f ms %s\n", {time, label});
}

const Publish publishing{{"LogPerformance", LogPerformance}};

}  // namespace

PerformanceScope::~PerformanceScope() {
  // A scope inside another counts towards both labels.
  milliseconds[label_] += std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start_).count();
}
