/*
 * Runs the three timed packs of gold, each a constant Kind whose changing state lies on the
 * player's card. StartIfDue begins a run, and its start then governs whether the pack is on, how
 * long it lasts and which run a purchase belongs to. Gold and discount are computed, from a
 * setting and from the regular prices in Products. At the end each pack is published under a
 * manager's name as a set of small functions.
 */
#include "Host/Managers/Shop/Packs.h"

#include <algorithm>

#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Shop/Products.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/Store.h"
#include "Host/System/Settings.h"

namespace {

constexpr const char* kStart = "start";
constexpr const char* kTimes = "times";
constexpr const char* kHidden = "isHidden";

}  // namespace

// No comesEvery, so it runs once. The gold is the amount before the addition that percentMore
// names.
const Pack welcomePack({.name = "WelcomePack",
                        .title = "Welcome Pack",
                        .image = "Welcome_Pack.png",
                        .dialog = "WelcomePackDialog",
                        .firstLevel = 8,
                        .lasts = 3 * kDay,
                        .gold = 100,
                        .percentMore = "WelcomePack_PercentOff",
                        .price = 1.99});
const Pack giftPack({.name = "GiftPack",
                     .title = "Power Pack",
                     .image = "Gift_Pack_Yellow.png",
                     .dialog = "BuyPowerupDialog_GiftPack",
                     .firstLevel = 25,
                     .lasts = 2 * kDay,
                     .comesEvery = 9 * kDay,
                     .gold = 300,
                     .percentMore = "GiftPack_PercentOff_GiftPack",
                     .price = 4.99});
// Without a percentMore its 1000 gold are all there is, and without a dialog DialogName takes
// turns among the variants.
const Pack offerPack({.name = "OfferPack",
                      .title = "Offer Pack",
                      .image = "Offer_Pack.png",
                      .firstLevel = 40,
                      .lasts = 2 * kDay,
                      .comesEvery = 14 * kDay,
                      .gold = 1000,
                      .price = 9.99});

void TellThatOfferIsOver() { TellOnSheet(Translated("Shop.OfferIsOver")); }

CardRecord Pack::Stored() const { return ThePlayer().Section(kind.name); }
Seconds Pack::Start() const { return Past(Stored().Number(kStart)); }

bool Pack::StartIfDue() const {
  const Seconds start = Start();
  const bool comesAgain = kind.comesEvery && DeviceTime() >= start + kind.comesEvery;
  // A start of 0 means no run so far. A later run waits for comesEvery, counted from the last
  // start: 14 days for the offer pack, of which it is on for the first 2.
  if (ThePlayer().ReachedLevel() < kind.firstLevel || (start && !comesAgain)) return false;
  Stored().Set(kHidden, {});
  Stored().Set(kStart, DeviceTime());
  Stored().Set(kTimes, Stored().Number(kTimes) + 1);
  // Comes after the count of times, since the variant of the dialog depends on it.
  ShowDialog();
  return true;
}

// The start is part of the name, so a purchase closes this run only and the next can be bought
// again.
Once Pack::ThisTime() const { return {kind.name, Start()}; }

bool Pack::IsOn() const {
  const Seconds start = Start();
  // A purchase ends the run at once, even with time left. Hiding does not; it matters only to
  // DoShow.
  return start && DeviceTime() < start + kind.lasts && !WasTraded(ThisTime());
}

bool Pack::DoShow() const { return IsOn() && !Stored().Get(kHidden); }
void Pack::Hide() const { Stored().Set(kHidden, true); }

std::string Pack::DialogName() const {
  if (kind.dialog) return kind.dialog;
  constexpr int kVariants = 5;
  constexpr std::string_view kLayouts = "ABC";
  // Runs before this one, kept at 0 or more because a negative number would turn huge as size_t.
  // In the twelfth run it is 11: 11 / 5 = 2 gives layout C, and 11 % 5 + 1 = 2 the second variant.
  const size_t before = std::max<int64_t>(Stored().Number(kTimes) - 1, 0);
  const std::string_view layout = kLayouts.substr(before / kVariants % kLayouts.size(), 1);
  return Format("OfferPackDialog%s_OfferPack_0%d", {layout, before % kVariants + 1});
}

void Pack::ShowDialog() const { ::ShowDialog(DialogName(), {kind.name}); }

int Pack::PercentMore() const {
  const Value percent = kind.percentMore ? CONFIG::RetrieveConst(kind.percentMore) : Value();
  // A setting that is absent or no number adds nothing. The bounds keep a wrong one from taking
  // gold away or giving more than ten times the base on top.
  return percent.IsNumber() ? static_cast<int>(std::clamp<double>(percent.Number(), 0, 1000)) : 0;
}

// 300 gold with 50 percent more make 450; a fraction is dropped.
int Pack::Gold() const { return kind.gold + kind.gold * PercentMore() / 100; }
// For the offer pack's 9.99 this is 650, the largest regular package at up to that price.
int Pack::RegularGold() const { return GoldFor(kind.price); }
// Compares with the cheapest regular way to the same gold. The offer pack's 1000 cost 15.97 as 650
// + 300 + 50, so 9.99 is 37 percent off after the fraction is dropped.
int Pack::PercentOff() const { return static_cast<int>(100 - 100 * kind.price / PriceOfGold(Gold())); }

std::string Pack::GetTimeRemainingText() const { return LongCountdown(Start() + kind.lasts - DeviceTime()); }

std::string Pack::GetTitleText() const { return Translated(kind.title); }
std::string Pack::GetPriceText() const { return PriceText(kind.price); }
std::string Pack::GetPreDiscountPriceText() const { return PriceText(PriceOfGold(Gold())); }

void Pack::Purchase() const {
  // Gold is worked out when the purchase begins and goes into the deal as a fixed amount.
  if (IsOn()) BuyWithMoney({.gives = {{"Gold", Gold()}}, .once = ThisTime()});
  else TellThatOfferIsOver();
}

// A pack is shown when its time begins, and can always be hidden.
static Publish Published(const char* manager, const Pack& pack) {
  // The functions hold the pack by reference, so it must outlive them; the three packs do, as
  // globals. HasBeenShown answers like DoShow and ShouldShowDialog is false, so a caller that asks
  // them is not told to open the dialog a second time.
  return Publish(
      manager,
      {
          {"DoShow", [&] { return pack.DoShow(); }},
          {"HasBeenShown", [&] { return pack.DoShow(); }},
          {"ShouldShowDialog", [] { return false; }},
          {"ShowDialog", [&] { pack.ShowDialog(); }},
          {"CanHide", [] { return true; }},
          {"Hide", [&] { pack.Hide(); }},
          {"GetTimeRemainingText", [&] { return pack.GetTimeRemainingText(); }},
          {"GetButtonImage", [&] { return pack.kind.image; }},
          {"GetTitleText", [&] { return pack.GetTitleText(); }},
          {"GetPriceText", [&] { return pack.GetPriceText(); }},
          {"GetPreDiscountPriceText", [&] { return pack.GetPreDiscountPriceText(); }},
          {"GetPercentOff", [&] { return pack.PercentOff(); }},
          {"GetAmountOldText", [&] { return Int2Comma(pack.RegularGold()); }},
          {"GetAmountNewText", [&] { return Int2Comma(pack.Gold()); }},
          {"Purchase", [&] { pack.Purchase(); }},
      });
}
static const Publish publishing[] = {
    Published("WP_MGR", welcomePack), Published("GP_MGR", giftPack), Published("OP_MGR", offerPack)};
