// The fifty star cards and their rewards, as tables that the host reads.

#include "Host/Board/Tricks.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Road/Powerups.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Localization.h"

// Builds two global tables from the settings: StarRewards, keyed by names such as "Gift7", and
// StarRank, a list in the order of the cards. UpdateStarRanks walks through kRewardKinds and lets
// the function of each kind make its entries, then adds one rank for each title. It starts from
// empty records at each call, so calling it again takes over changed settings.
MODULE(AppPlayer)

namespace {

// The position decides which settings belong to a title: "Visitor" reads those of StarRank1. A
// title inserted in the middle shifts all later ones to other settings.
constexpr const char* kRankTitles[] = {
    "Visitor", "Thank You!", "Friend", "You're The Best!", "Player", "You're Swell", "Varsity", "Some Love", "Captain",
    "Big Thanks!", "Experienced", "You Are Awesome!", "Champ", "Huge Thanks!", "Superb", "You Rock!", "Distinguished",
    "Love Ya!", "Brilliant", "Our Favorite!", "Expert", "A Lot Of Love!", "Crackerjack", "You Are Amazing!", "Virtuoso",
    "We Heart You!", "Master", "Best Friend", "Maven", "Biggest Fan", "Genius", "You're a Star", "A Natural",
    "Superstar", "Sparkling", "You're Golden", "Dazzling", "Star Power", "Electric", "Shooting Star", "Atomic",
    "Inconceivable", "Radiant", "Legendary", "Magnificent", "Phenomenal", "Sensational", "A True Hero",
    "One in a Million", "Prodigy"};

// The index is part of the text's key, so "1 Minute Off" and "2 Minutes Off" are separate texts,
// and each index needs its own.
Value TimeOffReward(int index, const Value& value) {
  return Table{{"rewardClass", "TimeOff"},
               {"index", index},
               {"value", value},
               {"name", STRINGS(std::to_string(index) + (index == 1 ? " Minute Off" : " Minutes Off"))},
               {"description", STRINGS("Life now refills quicker!")},
               {"image", "Heart_purchase.png"}};
}

Value BonusScoreReward(int index, const Value& value) {
  // There are three descriptions, for 1, 2 and anything higher, but just two names: from 2 on it
  // is an upgrade.
  const char* const description = index == 1   ? "VIP Points added to final score!"
                                  : index == 2 ? "More VIP points added to final score!"
                                               : "Even more VIP points added to final score!";
  return Table{{"rewardClass", "BonusScore"},
               {"index", index},
               {"value", value},
               {"name", STRINGS(index == 1 ? "VIP Bonus Score" : "VIP Bonus Upgrade")},
               {"description", STRINGS(description)},
               {"image", "IconVIPBonus.png"}};
}

bool CanBeGiven(const Value& thing) {
  // IsText comes before View, because the setting may be missing or hold something other than
  // text.
  return thing == "Gold" || thing == "ContinueToken" ||
         (thing.IsText() && (IsBoost(thing.View()) || board::TrickNamed(thing.View())));
}

Value GiftReward(int index, const Value& value) {
  const std::string gift = "Gift" + std::to_string(index);
  const Value thing = Config().Get(gift + "_name");
  // A wrong name is logged, but the reward is still made, with canBeGiven false.
  if (!CanBeGiven(thing)) LogFault("The setting " + gift + "_name names nothing that can be given: " + Literal(thing));
  const auto text = [&](const char* field) {
    const Value key = Config().Get(gift + field);
    // A setting that is no text gives an empty Value and is not looked up.
    return key.IsText() ? Value(STRINGS(key.String())) : Value();
  };
  return Table{{"rewardClass", "Consumable"},
               {"index", index},
               {"value", value},
               {"canBeGiven", CanBeGiven(thing)},
               {"name", text("_name")},
               {"description", text("_description")},
               {"image", Config().Get(gift + "_image")}};
}

struct RewardKind {
  const char* name;
  // Indexes run from 1 to this number, both included.
  int count;
  Value (*make)(int index, const Value& value);
};
// GiftReward spells "Gift" itself when it reads its other settings, so this name cannot change
// alone.
constexpr RewardKind kRewardKinds[] = {
    {"Life", 15, TimeOffReward}, {"VIPBonusScore", 11, BonusScoreReward}, {"Gift", 29, GiftReward}};

}  // namespace

// What the fifty star cards ask for and give, by the settings.
FUNCTION(void, UpdateStarRanks) {
  const Value rewards = new Record, ranks = new Record;
  for (const RewardKind& kind : kRewardKinds) {
    for (int index = 1; index <= kind.count; ++index) {
      const std::string name = kind.name + std::to_string(index);
      rewards.Set(name, kind.make(index, Config().Get(name + "_value")));
    }
  }
  for (const char* title : kRankTitles) {
    // Taken before the append: the list is empty at first, which gives "StarRank1".
    const std::string rank = "StarRank" + std::to_string(ranks.AsRecord().Length() + 1);
    ranks.AsRecord().Append(Table{{"name", STRINGS(title)},
                                  {"requirement", Config().Get(rank + "_requirement")},
                                  {"reward", Config().Get(rank + "_reward")}});
  }
  // Both globals are replaced once both tables are complete.
  Globals().Set("StarRewards", rewards);
  Globals().Set("StarRank", ranks);
}

ON_LOAD { UpdateStarRanks(); }
