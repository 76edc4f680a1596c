// The stand-in for the social network, and for sharing.
#pragma once

#include <string>
#include <vector>

std::vector<std::string> FacebookFriends();  // made up; none until he is signed in

// The picture's name, by the first name of a friend or rival; "" for who isn't made up.
std::string PhotoOf(const std::string& name);

// Where a player can share something, and what a test may set them to.
struct SharingOptions {
  bool isAvailable = true;
  bool canComposeEMail = false;
};
SharingOptions& Sharing();

bool SOCIAL_MGR_IsAvailable();
bool CanComposeEMail();
void ShareText(std::string text, std::string context);  // with the game's link, to the clipboard
void Analytics_Brag();

// Puts the text on the clipboard, and tells the player whether that worked.
void CopyAndTell(const std::string& text);
