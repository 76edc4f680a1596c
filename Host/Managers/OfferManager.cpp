/*
 * Runs three timed gold offers from one class, which differ in the settings given here. Each keeps
 * its start time and its shown and hidden marks in a section of the player's record named after
 * the offer. Nearly every question goes through Stored, which also starts or renews the offer, so
 * even a plain query can change the record and have it saved. The start time also identifies the
 * current run, and a purchase is tied to it.
 */
#include "Host/Managers/OfferManager.h"

#include "Host/Core/Format.h"
#include "Host/Core/PublishMethods.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Managers/Products.h"
#include "Host/Managers/TimeText.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/Store.h"

namespace {

constexpr const char* kStart = "start";
constexpr const char* kShown = "isShown";
constexpr const char* kHidden = "isHidden";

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
// Starts at level 25, is on for 2 days, then rests for 7, as comesEvery is measured from start to
// start and not from the end.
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
     .dialog = "OfferPackDialogA",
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

// The offer starts when the player is first ready for it, and anew when its time has come round.
Record& OfferManager::Stored() const {
  Player& player = *PLAYER_MGR->GetCurrentPlayer(1);
  Record& stored = player.Section(kind_.name);
  // A start of 0 means that the offer has never begun.
  const Seconds start = WholeNumber(stored, kStart);
  // A comesEvery of 0 makes the offer a single one. Renewal happens at the first call after the
  // time has come, and the new run counts from that call, so a player who was away for a month
  // still gets the full duration.
  const bool comesAgain = start && kind_.comesEvery && PlayerTime() >= start + kind_.comesEvery;
  if (comesAgain || (!start && player.ReachedLevel() >= kind_.firstLevel)) {
    // The marks belong to one run: without this, an offer hidden last time would stay hidden in
    // the new one.
    for (const char* field : {kShown, kHidden}) stored.Set(field, {});
    stored.Set(kStart, PlayerTime());
    SavePlayersSoon();
  }
  return stored;
}

void OfferManager::Mark(const char* field) {
  Stored().Set(field, true);
  SavePlayersSoon();
}

// With the start time in it, a purchase blocks this run alone, and the next run can be bought
// again.
Once OfferManager::ThisTime() const { return {kind_.name, WholeNumber(Stored(), kStart)}; }

bool OfferManager::IsOn() const {
  const Seconds start = WholeNumber(Stored(), kStart);
  return start && PlayerTime() < start + kind_.lasts && !WasTraded(ThisTime());
}

// Hiding takes the offer out of view but doesn't end it: IsOn stays true, and Purchase still
// works.
bool OfferManager::DoShow() const { return IsOn() && !Stored().Get(kHidden); }
bool OfferManager::HasBeenShown() const { return static_cast<bool>(Stored().Get(kShown)); }

void OfferManager::ShowDialog() {
  Mark(kShown);
  ::ShowDialog(kind_.dialog, {kind_.name});
}

void OfferManager::Hide() { Mark(kHidden); }

std::string OfferManager::GetTimeRemainingText() const {
  return LongCountdown(WholeNumber(Stored(), kStart) + kind_.lasts - PlayerTime());
}

std::string OfferManager::GetTitleText() const { return Translated(kind_.title); }
std::string OfferManager::GetPriceText() const { return PriceText(kind_.price); }
std::string OfferManager::GetPreDiscountPriceText() const {
  // Works back from the reduced price: 9.99 at 50 percent off gives 9.99 * 100 / 50 = 19.98.
  // percentOff must stay below 100, or this divides by zero; at 0 the price comes out unchanged.
  return PriceText(kind_.price * 100 / (100 - kind_.percentOff));
}
std::string OfferManager::GetAmountOldText() const { return Int2Comma(kind_.regularGold); }
std::string OfferManager::GetAmountNewText() const { return Int2Comma(kind_.gold); }

void OfferManager::Purchase() {
  // Asked again here, since the time can run out while the dialog is open.
  if (IsOn()) BuyWithMoney({.gives = {{"Gold", kind_.gold}}, .once = ThisTime()});
}

// Shared by the three offers, and defined before the objects below because they read it while they
// are being set up.
static const std::vector<PublishMethods<OfferManager>::Row> methods = {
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
