// The ways in which dialogs bring a player his account and his friends.
#pragma once

#include <string>

#include "App/Scripts/AppDialogs/Kit/Buttons.h"

// At the dialog's foot. It leaves once the player is signed in, and never signs him out.
Value SignInButton(const Value& more = {});

// The plate beside it that tells what the first sign-in pays.
Value GoldArea();

// Both, above the button with which he goes on without.
Foot SignInFoot(const char* name, const Value& below);

// It shows while the player is signed in: in the place of a `SignInButton` that would bring his friends.
Value FriendsButton(const char* base, const std::string& key, const Value& more = {});

// A player's photo in its frame.
Value FramedPhoto(const char* emptyImage, double side, const Value& alignment, Point offset, const Value& more = {});
