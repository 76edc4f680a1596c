/*
 * Plays the part of the friends, whose names come from FacebookFriends. AskFriendsForLives puts
 * one message from each friend into the player's inbox, Inbox lists the senders, and AcceptLives
 * turns chosen messages into lives. Asking and accepting wait for the answer to a Request, so the
 * inbox may have changed by the time their callbacks run. What holds for a day is tied to Today()
 * and needs no reset.
 */
#include "Host/Managers/Account/Friends.h"

#include <algorithm>

#include "Host/Managers/Account/Gifts.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/Social.h"
#include "Host/Services/StandIn.h"
#include "Host/System/TimeOfDay.h"

namespace {

// The day is part of the trade's identity, so tomorrow's request is a new one that hasn't been
// traded yet.
Once TodaysRequest() { return {"AskedFriends", Today()}; }

// By numbers that are never used again, so that a late answer can't take another message.
CardRecord Messages() { return ThePlayer().Section("Inbox"); }

void Receive(const std::string& sender) {
  // The count is kept outside the inbox, so it doesn't fall when messages are taken. The third
  // message ever received is "Life3".
  const int64_t number = ThePlayer().Number("MessagesReceived") + 1;
  ThePlayer().Set("MessagesReceived", number);
  Messages().Set("Life" + std::to_string(number), sender);
}

void Take(const Value& key) {
  // A message that two requests both name pays one life: the second finds it gone.
  if (!Messages().Get(key)) return;
  Messages().Set(key, {});
  Trade({.gives = {{"Lives", 1}}});
}

}  // namespace

bool HasFriends() { return !FacebookFriends().empty(); }

std::vector<FriendOnMap> FriendsOnMap() {
  constexpr int kShortestStride = 3;
  const int reached = ThePlayer().ReachedLevel(), last = LastLevelOfLand(TotalLands());
  std::vector<FriendOnMap> met;
  int stride = kShortestStride;
  for (const std::string& name : FacebookFriends()) {
    // The next multiple of the stride above the player's level. At level 14 the first friend, with
    // stride 3, stands at (4 + 1) * 3 = 15; the second, with stride 5, would too, and moves on to
    // 16.
    int level = (reached / stride + 1) * stride;
    while (std::ranges::count(met, level, &FriendOnMap::level)) ++level;
    if (level <= last) met.push_back({name, level});
    // Grows even for a friend beyond the last level, so each friend's stride depends only on his
    // place in the list.
    stride += 2;
  }
  return met;
}

bool HasAskedFriendsToday() { return WasTraded(TodaysRequest()); }

void AskFriendsForLives(std::function<void(bool)> done) {
  Request(Service::Friends, [done](Answer answer) {
    const OneWrite write;
    // This trade gives nothing and only marks the day as used. It is tried after a Yes alone, so a
    // refusal or failure leaves today's request open.
    const bool wereAsked = answer == Answer::Yes && Trade({.once = TodaysRequest()}) == Traded::Done;
    if (wereAsked) std::ranges::for_each(FacebookFriends(), Receive);
    done(wereAsked);
  });
}

std::vector<std::string> Inbox() {
  std::vector<std::string> senders;
  for (const Record::Entry& message : Messages().Entries()) senders.push_back(ToText(message.value));
  return senders;
}

void AcceptLives(const std::vector<int>& places, std::function<void()> failed) {
  // Places are turned into keys before the request, since they may shift until the answer comes
  // while keys stay with their messages. Places outside the list are passed over.
  const std::vector<Record::Entry> messages = Messages().Entries();
  std::vector<Value> keys;
  for (const int place : places) {
    if (place >= 1 && place <= std::ssize(messages)) keys.push_back(messages[place - 1].key);
  }
  Request(Service::Inbox, [keys, failed](Answer answer) {
    const OneWrite write;
    if (answer == Answer::Yes) std::ranges::for_each(keys, Take);
    if (answer == Answer::Fail) failed();
  });
}

void InviteFriends() {
  Request(Service::Friends, [](Answer answer) {
    if (answer == Answer::Yes) TellOnSheet(Translated("Share.Invited"));
  });
}

std::optional<std::string> FriendInNeed() {
  const std::vector<std::string> friends = FacebookFriends();
  if (friends.empty()) return {};
  // The friends take turns by day: of three, day 20000 picks index 2 and day 20001 index 0. Once
  // the day's friend has had his gift, no other takes his place.
  const std::string name = friends[Today() % std::ssize(friends)];
  if (Gifting_HasUserIDBeenGiftedRecently("Gift_FreeLife", name)) return {};
  return name;
}
