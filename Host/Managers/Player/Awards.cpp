#include "Host/Managers/Player/Awards.h"

#include <algorithm>

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Player/LivesManager.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/System/Settings.h"

namespace {

constexpr const char* kAwards = "Awards";
constexpr const char* kStarCards = "StarCards";

bool IsEarned(const Player& player, const Value& award) {
  const std::vector<Value>& statistics = award["requirements"].AsRecord().List();
  for (size_t i = 0; i < statistics.size(); ++i) {
    if (StatisticOf(player, statistics[i].View()) < award["requiredLevels"][i + 1].Number()) return false;
  }
  return true;
}

// Each award counts as one more, which can earn the next.
std::vector<std::string> GiveAwards(Player& player) {
  std::vector<std::string> given;
  size_t before;
  do {
    before = given.size();
    GlobalRecord("AwardList").VisitKeyed([&](const Value& name, const Value& award) {
      if (HasAward(player, name.View()) || !IsEarned(player, award)) return;
      player.Section(kAwards).Set(name, true);
      RaiseStatistic(player, "awards", 1);
      given.push_back(name.String());
    });
  } while (given.size() > before);
  return given;
}

// Amounts and gifts come from the settings as they stand there. The key of a gift's name also says what it is.
void GiveReward(Player& player, int card, const Value& reward) {
  constexpr int64_t kMostGiven = 10'000'000;
  const int64_t value = reward ? WholeNumber(reward.AsRecord(), "value") : 0;
  const int amount = static_cast<int>(std::clamp<int64_t>(value, 0, kMostGiven));
  const Value kind = amount > 0 ? reward["rewardClass"] : Value();
  const Value gift = kind == "Consumable" ? Config().Get("Gift" + ToText(reward["index"]) + "_name") : Value();
  if (kind == "TimeOff" && LIVES_MGR) LIVES_MGR->lives.ShortenInterval(60 * amount);
  else if (kind == "BonusScore") player.record().Set("BonusScore", amount);
  else if (gift.IsText()) Trade({.gives = {{gift.String(), amount}}});
  else LogFault("The star card " + std::to_string(card) + " gives nothing: its reward is " + Literal(reward));
}

std::vector<int> GiveStarCards(Player& player) {
  std::vector<int> given;
  const std::vector<Value> ranks = GlobalRecord("StarRank").List();
  for (int card = 1; card <= static_cast<int>(ranks.size()); ++card) {
    const Value& rank = ranks[card - 1];
    const bool isReached =
        rank["requirement"].IsNumber() && StatisticOf(player, "stars") >= rank["requirement"].Number();
    if (!isReached || player.Section(kStarCards).Get(card)) continue;
    player.Section(kStarCards).Set(card, true);
    GiveReward(player, card, GlobalRecord("StarRewards").Get(rank["reward"]));
    given.push_back(card);
  }
  return given;
}

}  // namespace

Earned GiveWhatIsEarned(Player& player) { return {GiveAwards(player), GiveStarCards(player)}; }

bool HasAward(const Player& player, std::string_view award) {
  return static_cast<bool>(player.Section(kAwards).Get(award));
}

int BonusScoreOf(const Player& player) { return static_cast<int>(WholeNumber(player.record(), "BonusScore")); }
