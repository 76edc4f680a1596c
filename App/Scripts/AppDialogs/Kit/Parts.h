// The frame and the children that many dialogs are put together from. A `y` counts from the upper edge.
#pragma once

#include <string>

#include "Host/Actor/Actor.h"

class ScrollableAreaObject;

// A dialog of the usual size and the class of that name, with a title, a cross, and these properties.
Value TitledDialog(const char* className, const char* titleKey, const Value& more);

// The same template in the lower frame, for a dialog that has little to say.
Value AsSmall(const Value& dialog);

// The light panel behind a dialog's content.
Value DialogInsert(double y, double height = 250);

// A label whose middle lies there.
Value TextAt(const char* base, const std::string& key, double y, const Value& more = {});

// A player's photo in its frame.
Value FramedPhoto(const char* emptyImage, double side, const Value& alignment, Point offset, const Value& more = {});

// The children `YesButton` and `NoButton`, side by side at the lower edge. Both close the dialog.
Value YesAndNoButtons();

// It shows while the player has friends: in the place of a `SignInButton` that would bring them.
Value FriendsButton(const char* base, const std::string& key, const Value& more = {});

// The child `ScrollableArea`, which scrolls up and down, and the same of a dialog that is to be filled.
Value ScrollList(double y, Point size, const Value& more = {});
ScrollableAreaObject& ListOf(const Actor& dialog);

// Of a row of `ShopTabButton`s.
void SelectTab(const Actor& tab);
