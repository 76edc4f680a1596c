/*
 * Registers each Saving when it is built, so that Continue and Finish can write every kind that is
 * wanted.
 */
#include "Host/System/Saving.h"

#include <algorithm>
#include <cstdlib>
#include <vector>

#include "Host/System/Notices.h"

namespace {

constexpr const char* kNotice = "Notice.NotSaved";
constexpr Seconds kTimeToRetry = 2;

// Built on first use, so static Savings can register in any order of initialization.
std::vector<Saving*>& All() {
  static std::vector<Saving*> all;
  return all;
}

}  // namespace

Saving::Saving(bool& isWanted, bool (*write)()) : isWanted_(isWanted), write_(write) { All().push_back(this); }

void Saving::Now() {
  isWanted_ = hasFailed_ = !write_();
  triedAt_ = DeviceTime();
  if (hasFailed_) NotifyPlayer(kNotice);
  else if (std::ranges::none_of(All(), HasFailed)) ForgetNotice(kNotice);
}

void Saving::Continue() {
  for (Saving* saving : All()) {
    // The device's time can be set back, hence the absolute difference.
    const bool isTooSoon = saving->hasFailed_ && std::abs(DeviceTime() - saving->triedAt_) < kTimeToRetry;
    if (saving->isWanted_ && !isTooSoon) saving->Now();
  }
}

bool Saving::Finish() {
  for (Saving* saving : All()) {
    if (saving->isWanted_) saving->Now();
  }
  return std::ranges::none_of(All(), HasFailed);
}
