// The ways in which dialogs bring a player his account and his friends.
#pragma once

#include <string>

#include "Host/Actor/Actor.h"

// At the dialog's foot. It leaves once the player is signed in, and never signs him out.
Value SignInButton(bool withFacebook, const Value& more = {});

// The plate beside it that tells what the first sign-in pays.
Value GoldArea();

// It shows while the player has friends: in the place of a `SignInButton` that would bring them.
Value FriendsButton(const char* base, const std::string& key, const Value& more = {});

// A player's photo in its frame.
Value FramedPhoto(const char* emptyImage, double side, const Value& alignment, Point offset, const Value& more = {});
