/*
 * Decides what the gate to the next land costs and opens it for gems, for wins, for friends'
 * answers or for a pass. Waiting() answers the land behind the gate where the player's token
 * belongs, or 0, and OpenFor() is the single way through for all of these. The "Gate" section of
 * his card holds the wins and the time at which he asked his friends. Costs and replays can be set
 * in the configuration.
 */
#include "Host/Managers/Road/Gates.h"

#include <algorithm>

#include "Host/Core/Format.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Road/SpecialGems.h"
#include "Host/Services/StandIn.h"
#include "Host/System/Settings.h"
#include "Host/System/TimeOfDay.h"

namespace {

constexpr int kUsualReplays = 3;
constexpr Seconds kTimeForFriends = 60 * 60;

// A little more than the main path of the land before it yields, so tunnels and discoveries are welcome.
// `build/levels economy` tells how players get on with it.
constexpr int UsualCost(int land) { return land <= 2 ? 0 : land == 3 ? 100 : 33 * LevelsInLand(land - 1); }

// What he did while he stood at the gate.
CardRecord Stored() { return ThePlayer().Section("Gate"); }

// A missing setting gives the usual value silently. One of the wrong kind is logged first, so a
// typing error does not stop the game.
int Setting(const std::string& key, int usual) {
  const Value setting = Config().Get(key);
  if (setting.IsNumber()) return CountIn(&Config(), key, 1'000'000);
  if (!setting.IsNone()) LogFault("The setting " + key + " is no number: " + Literal(setting));
  return usual;
}

// An empty price passes both tests, which is how a free gate opens. The test for land 0 is what
// stops that when he stands at no gate.
bool OpenFor(const std::vector<Goods>& price) {
  const int land = Gates::Waiting();
  if (land == 0 || !std::ranges::all_of(price, Gates::IsSocketFilled)) return false;
  const OneWrite write;
  if (Trade({.takes = price}) != Traded::Done) return false;  // two sockets may ask for the same gems
  OpenLandsUpTo(land);
  return true;
}

// An hour after he asked counts as an answer; no reply is looked at.
bool HaveFriendsAnswered() {
  return Gates::HasAskedFriends() && DeviceTime() >= Past(Stored().Number("askedAt")) + kTimeForFriends;
}

}  // namespace

// Sockets count from 1 in the keys, as in "BaseCost_Gate5_2_Amount". An amount of 0 leaves its
// socket out, so a gate with all at 0 has no cost and is free, as those up to land 2 usually are.
// For land 4 after a land of 20 levels, each socket usually asks for 33 * 20 = 660.
std::vector<Goods> Gates::CostOf(int land) {
  std::vector<Goods> costs;
  for (size_t socket = 0; socket < kSpecialGems.size(); ++socket) {
    const std::string key = Format("BaseCost_Gate%d_%d_", {land, socket + 1});
    const Value kind = Config().Get(key + "Type");
    const int amount = Setting(key + "Amount", UsualCost(land));
    if (amount > 0) costs.push_back({kind.IsText() ? kind.String() : kSpecialGems[socket], amount});
  }
  return costs;
}

bool Gates::IsSocketFilled(const Goods& cost) { return ThePlayer().Owned(cost.thing) >= cost.amount; }

int Gates::Waiting() {
  const PathPlace place = TokenBelongsAt();
  return place.isGate ? LandOfLevel(place.level) : 0;
}

bool Gates::AreMoreToCome() { return ThePlayer().OpenLand() < TotalLands(); }

// The stored wins are read with `replays` as their limit, so extra wins do not take this below 0.
// With 3 replays and 2 wins, 1 is left.
int Gates::WinsToGo() {
  const int replays = Setting(Format("Gate_%d_Replays", {ThePlayer().OpenLand() + 1}), kUsualReplays);
  return replays - Stored().Count("wins", replays);
}

bool Gates::HasAskedFriends() { return static_cast<bool>(Stored().Get("askedAt")); }

void Gates::AskFriends(const std::function<void()>& asked) {
  Request(Service::Friends, [asked](Answer answer) {
    // The answer may come late, so the state is tested again: he may have passed the gate, and a
    // second answer must not restart the hour.
    if (answer != Answer::Yes || HasAskedFriends() || Waiting() == 0) return;
    Stored().Set("askedAt", DeviceTime());
    asked();
  });
}

bool Gates::OpenWithGems() { return OpenFor(CostOf(Waiting())); }

// The pass is tried only when nothing else opens the gate, so he does not spend one on a gate that
// is free. Without a pass, OpenFor() refuses.
bool Gates::OpenIfFree() {
  const bool isFree = CostOf(Waiting()).empty() || WinsToGo() == 0 || HaveFriendsAnswered();
  return isFree ? OpenFor({}) : OpenFor({{"GatePass", 1}});
}

// Wins count only while he stands at a gate and lacks gems for some socket. Once all are filled he
// can pay, and the count rests.
void Gates::CountWin() {
  const int land = Waiting();
  if (land != 0 && !std::ranges::all_of(CostOf(land), IsSocketFilled))
    Stored().Set("wins", Stored().Number("wins") + 1);
}
