/*
 * Runs the three timed offers of gold, which differ only in their Kind. StartIfDue begins a run by
 * storing its start and showing the dialog; IsOn, the countdown and the purchase then all reckon
 * from that start. The state lies in the player's record under the offer's name, not in the
 * manager. The managers are published by name with one shared table of methods.
 */
#include "Host/Managers/Shop/OfferManager.h"

#include "Host/Core/Format.h"
#include "Host/Core/PublishMethods.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Shop/Products.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/Store.h"

namespace {

// The fields of an offer's section in the player's record. The start also identifies the run when
// it is bought.
constexpr const char* kStart = "start";
constexpr const char* kTimes = "times";
constexpr const char* kShown = "isShown";
constexpr const char* kHidden = "isHidden";

// Without comesEvery it runs once. The percentage is written here, not computed from the gold: 100
// is 40 percent of 250, hence 60 off.
OfferManager welcomePack(
    {.name = "WelcomePack",
     .title = "Welcome Pack",
     .image = "Welcome_Pack.png",
     .dialog = "WelcomePackDialog",
     .firstLevel = 8,
     .lasts = 3 * kDay,
     .regularGold = 100,
     .gold = 250,
     .price = 1.99,
     .percentOff = 60});
OfferManager giftPack(
    {.name = "GiftPack",
     .title = "Power Pack",
     .image = "Gift_Pack_Yellow.png",
     .dialog = "BuyPowerupDialog_GiftPack",
     .firstLevel = 25,
     .lasts = 2 * kDay,
     .comesEvery = 9 * kDay,
     .regularGold = 300,
     .gold = 450,
     .price = 4.99});
OfferManager offerPack(
    {.name = "OfferPack",
     .title = "Offer Pack",
     .image = "Welcome_Pack.png",
     .firstLevel = 40,
     .lasts = 2 * kDay,
     .comesEvery = 14 * kDay,
     .regularGold = 500,
     .gold = 1000,
     .price = 9.99,
     .percentOff = 50});

}  // namespace

OfferManager* WP_MGR = &welcomePack;
OfferManager* GP_MGR = &giftPack;
OfferManager* OP_MGR = &offerPack;

void TellThatOfferIsOver() { TellOnSheet(Translated("Shop.OfferIsOver")); }

Record& OfferManager::Stored() const { return ThePlayer().Section(kind_.name); }

bool OfferManager::StartIfDue() {
  Record& stored = Stored();
  const Seconds start = WholeNumber(stored, kStart);
  // Counted from the last start, not from its end: the gift pack is on for 2 days and can start
  // again 9 days after it began, so 7 days lie between.
  const bool comesAgain = kind_.comesEvery && PlayerTime() >= start + kind_.comesEvery;
  // A start of 0 means that there has been no run yet, so only the level decides.
  if (ThePlayer().ReachedLevel() < kind_.firstLevel || (start && !comesAgain)) return false;
  // A pack hidden in its last run gets its button back.
  stored.Set(kHidden, {});
  stored.Set(kStart, PlayerTime());
  stored.Set(kTimes, WholeNumber(stored, kTimes) + 1);
  // Must follow the count of times, from which DialogName picks the variant. Its Mark also asks
  // for the player to be saved.
  ShowDialog();
  return true;
}

void OfferManager::Mark(const char* field) {
  Stored().Set(field, true);
  SavePlayersSoon();
}

// Name and start together name one run, so a later run can be bought again while the same one
// cannot.
Once OfferManager::ThisTime() const { return {kind_.name, WholeNumber(Stored(), kStart)}; }

bool OfferManager::IsOn() const {
  const Seconds start = WholeNumber(Stored(), kStart);
  return start && PlayerTime() < start + kind_.lasts && !WasTraded(ThisTime());
}

// Hiding takes away only the button; Purchase asks IsOn, so a dialog that is still open can sell.
bool OfferManager::DoShow() const { return IsOn() && !Stored().Get(kHidden); }
bool OfferManager::HasBeenShown() const { return static_cast<bool>(Stored().Get(kShown)); }

std::string OfferManager::DialogName() const {
  if (kind_.dialog) return kind_.dialog;
  constexpr int kVariants = 5;
  constexpr std::string_view kLayouts = "ABC";
  // The count includes the current run. Without the lower bound, a count of 0 would give -1, a
  // huge number as size_t.
  const size_t before = std::max<int64_t>(WholeNumber(Stored(), kTimes) - 1, 0);
  // The layout changes after five runs and starts over after fifteen. In the seventh run before is
  // 6, which gives layout B and variant 2: OfferPackDialogB_OfferPack_02.
  const std::string_view layout = kLayouts.substr(before / kVariants % kLayouts.size(), 1);
  return Format("OfferPackDialog%s_OfferPack_0%d", {layout, before % kVariants + 1});
}

void OfferManager::ShowDialog() {
  Mark(kShown);
  ::ShowDialog(DialogName(), {kind_.name});
}

void OfferManager::Hide() { Mark(kHidden); }

std::string OfferManager::GetTimeRemainingText() const {
  return LongCountdown(WholeNumber(Stored(), kStart) + kind_.lasts - PlayerTime());
}

std::string OfferManager::GetTitleText() const { return Translated(kind_.title); }
std::string OfferManager::GetPriceText() const { return PriceText(kind_.price); }
// Reckons back from the reduced price: 9.99 at 50 percent off gives 19.98. The percentage must
// stay below 100, or the divisor is no longer positive.
std::string OfferManager::GetPreDiscountPriceText() const {
  return PriceText(kind_.price * 100 / (100 - kind_.percentOff));
}
std::string OfferManager::GetAmountOldText() const { return Int2Comma(kind_.regularGold); }
std::string OfferManager::GetAmountNewText() const { return Int2Comma(kind_.gold); }

// The time is checked again here, since the offer may have run out while its dialog was open.
void OfferManager::Purchase() {
  if (IsOn()) BuyWithMoney({.gives = {{"Gold", kind_.gold}}, .once = ThisTime()});
  else TellThatOfferIsOver();
}

// Must stand above the publishing objects below, because statics in one file are initialised in
// their order.
static const std::vector<PublishMethods<OfferManager>::Row> methods = {
    {"StartIfDue", &OfferManager::StartIfDue},
    {"DoShow", &OfferManager::DoShow},
    {"HasBeenShown", &OfferManager::HasBeenShown},
    {"ShouldShowDialog", &OfferManager::ShouldShowDialog},
    {"ShowDialog", &OfferManager::ShowDialog},
    {"CanHide", &OfferManager::CanHide},
    {"Hide", &OfferManager::Hide},
    {"GetTimeRemainingText", &OfferManager::GetTimeRemainingText},
    {"GetButtonImage", &OfferManager::GetButtonImage},
    {"GetTitleText", &OfferManager::GetTitleText},
    {"GetPriceText", &OfferManager::GetPriceText},
    {"GetPreDiscountPriceText", &OfferManager::GetPreDiscountPriceText},
    {"GetPercentOff", &OfferManager::GetPercentOff},
    {"GetAmountOldText", &OfferManager::GetAmountOldText},
    {"GetAmountNewText", &OfferManager::GetAmountNewText},
    {"Purchase", &OfferManager::Purchase},
};
static const PublishMethods<OfferManager> publishingWelcomePack("WP_MGR", WP_MGR, methods);
static const PublishMethods<OfferManager> publishingGiftPack("GP_MGR", GP_MGR, methods);
static const PublishMethods<OfferManager> publishingOfferPack("OP_MGR", OP_MGR, methods);
