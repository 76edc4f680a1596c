// What the player and his friends do for each other. Asked, once a day, each of them puts a life into his inbox; and
// each day one of them needs help. He has friends while he is signed in, and meets them on the map.
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

bool HasFriends();

// Each waits at a level of the main path until the player has caught up, and goes on then. No two stand at one level,
// and none at the player's.
struct FriendOnMap {
  std::string name;
  int level;
};
std::vector<FriendOnMap> FriendsOnMap();

bool HasAskedFriendsToday();
void AskFriendsForLives(std::function<void(bool wereAsked)> done);

// Who sent the lives that wait, the oldest first.
std::vector<std::string> Inbox();

// Takes the lives at these places of the inbox, counted from 1. After a failure they are still there.
void AcceptLives(const std::vector<int>& places, std::function<void()> failed);

// They are made up, and he is told so.
void InviteFriends();

// Nobody once he has been helped.
std::optional<std::string> FriendInNeed();
