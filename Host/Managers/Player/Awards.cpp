/*
 * Compares the player's statistics with the requirements in the global tables and gives the award
 * stamps and star cards that he has reached. What was given is marked in two sections of his
 * record, so calling GiveAwards again gives nothing twice. Stamps are themselves a statistic and
 * are therefore given in repeated passes; star cards depend on the number of stars and need one
 * pass. Whatever is new is also queued to be shown.
 */
#include "Host/Managers/Player/Awards.h"

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/System/Settings.h"

namespace {

constexpr const char* kAwards = "Awards";
constexpr const char* kStarCards = "StarCards";

bool IsEarned(const Value& award) {
  const std::vector<Value>& statistics = award["requirements"].AsRecord().List();
  // The vector counts from 0 and the script's list from 1, hence i + 1. Every requirement must be
  // met, and an award without any is earned at once.
  for (size_t i = 0; i < statistics.size(); ++i) {
    if (StatisticOf(statistics[i].View()) < award["requiredLevels"][i + 1].Number()) return false;
  }
  return true;
}

// Each counts as one more, which can earn the next.
void GiveStamps() {
  double before;
  do {
    // Passes go on until one gives nothing. An award that asks for 10 awards may be visited before
    // the tenth is given, and then the next pass finds it. The mark set on each award keeps it
    // from counting twice, so the loop ends.
    before = StatisticOf("awards");
    GlobalRecord("AwardList").VisitKeyed([](const Value& name, const Value& award) {
      if (HasAward(name.View()) || !IsEarned(award)) return;
      ThePlayer().Section(kAwards).Set(name, true);
      RaiseStatistic("awards", 1);
      ShowLater("Award", name);
    });
  } while (StatisticOf("awards") > before);
}

// Amounts and gifts come from the settings as they stand there.
int AmountOf(const Value& reward) { return CountIn(reward, "value", 10'000'000); }

// A card leads to its rank, and the rank names its reward; a card without a rank has an empty
// reward, which AmountOf reads as 0.
Value RewardOf(int card) {
  const Value rank = GlobalRecord("StarRank").Get(card);
  return rank ? GlobalRecord("StarRewards").Get(rank["reward"]) : Value();
}

void GiveReward(int card) {
  const Value reward = RewardOf(card);
  const int amount = AmountOf(reward);
  // With an amount of 0 the kind stays empty and there is no gift either, so the card ends up in
  // the log.
  const Value kind = amount > 0 ? reward["rewardClass"] : Value();
  const std::optional<Goods> gift = GiftOfStarCard(card);
  // The amount is at most 10,000,000, so the product is at most 600,000,000 and fits an int. A
  // bonus score, by contrast, replaces the one before and isn't added to it.
  if (kind == "TimeOff") lives.ShortenInterval(60 * amount);
  else if (kind == "BonusScore") ThePlayer().Set("BonusScore", amount);
  else if (gift) Trade({.gives = {*gift}});
  else LogFault("The star card " + std::to_string(card) + " gives nothing: its reward is " + Literal(reward));
}

void GiveStarCards() {
  const CardRecord given = ThePlayer().Section(kStarCards);
  int card = 0;
  for (const Value& rank : GlobalRecord("StarRank").List()) {
    const Value stars = rank["requirement"];
    // The card's number goes up first in the condition, so it keeps step with the list even when a
    // rank is skipped. A requirement that isn't a number is never met.
    if (given.Get(++card) || !stars.IsNumber() || StatisticOf("stars") < stars.Number()) continue;
    // Marked before the reward is given, so a card whose reward gives nothing isn't tried and
    // logged again at each call.
    given.Set(card, true);
    GiveReward(card);
    const std::optional<Goods> gift = GiftOfStarCard(card);
    // The amount is passed on for gold alone; other gifts show as 0.
    ShowLater("StarCard", card, gift && gift->thing == "Gold" ? gift->amount : 0);
  }
}

}  // namespace

void GiveAwards() {
  GiveStamps();
  GiveStarCards();
}

// The key of a gift's name also says what it is.
std::optional<Goods> GiftOfStarCard(int card) {
  const Value reward = RewardOf(card);
  if (!reward || AmountOf(reward) == 0 || !reward["canBeGiven"]) return {};
  const Value gift = Config().Get("Gift" + ToText(reward["index"]) + "_name");
  if (!gift.IsText()) return {};
  return Goods{gift.String(), AmountOf(reward)};
}

bool HasAward(std::string_view award) { return static_cast<bool>(ThePlayer().Section(kAwards).Get(award)); }

int BonusScore() { return ThePlayer().Count("BonusScore"); }
