// Measures how long things take, such as the run of each module. `call LogPerformance`, then `log`, lists them
// on the console.
#pragma once

#include <chrono>
#include <string>

// The real time of its life is added to that of its label.
class PerformanceScope {
 public:
  explicit PerformanceScope(std::string label) : label_(std::move(label)) {}
  PerformanceScope(const PerformanceScope&) = delete;
  ~PerformanceScope();

 private:
  const std::string label_;
  const std::chrono::steady_clock::time_point start_ = std::chrono::steady_clock::now();
};
