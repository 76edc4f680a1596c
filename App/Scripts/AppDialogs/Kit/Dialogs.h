// The frames of the game's dialogs, what most of them are put together from, and all that every dialog is written with:
//
//   TEMPLATE(RingStoreDialog) { return TitledDialog("Ring Store", Table{{"GoldRing", ...}}); }
//
//   TEMPLATE(TipsDialog) {
//     return MessageDialog({.head = "Game Tips",
//                           .picture = {"Teacher", "Character_Explorer.png", Swaying()},
//                           .text = {"MainLabel", "Want me to teach you?"},
//                           .foot = YesNoFoot()});
//   }
#pragma once

#include <string>

#include "App/Scripts/AppDialogs/Kit/Buttons.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"

// A dialog's title, and the names of the children that show it and that close the dialog.
struct Head {
  Head(const char* title, const char* label = "titleText", const char* cross = "CancelButton")
      : title(title), label(label), cross(cross) {}
  const char *title, *label, *cross;
};

// The large dialog with that head and foot, and these children and properties.
Value TitledDialog(const Head& head, const Value& more, const Foot& foot = {});

// The same template for a dialog that the map's navigation bar opens, and which leaves that in reach: it is smaller where
// the two bars leave too little.
Value AboveNavigationBar(const Value& dialog);

// The same template in the lower frame, for a dialog that has little to say.
Value AsSmall(const Value& dialog);

// A dialog that says one thing: on a light panel a picture and below it a text, and under the panel its buttons. What
// it lacks is left out, and the rest takes its room.
struct MessageParts {
  // A child by its name, with a picture's file or a text's key. One that is "" is filled in when the dialog opens.
  struct Part {
    const char* name = nullptr;
    std::string shows;
    Value more = {};
  };

  Head head;
  Part caption = {};  // a large line above the picture
  Part picture = {};
  Part text = {};
  Foot foot;
  bool isSmall = false;
  bool hasPanel = true;
};
Value MessageDialog(const MessageParts& says, const Value& more = {});

Value Swaying();          // for a picture that moves with the music
Value Bold(double size);  // for a text in painted letters

// The title in a dialog's head, for one that needs several.
Value DialogHeading(const std::string& key);

// One that is a picture in English.
Value TitleArt(const char* image, const char* key);

// The light panel behind a dialog's content, so far below its upper edge.
Value DialogInsert(double y, double height = 250);

// A label whose middle lies so far below that edge.
Value TextAt(const char* base, const std::string& key, double y, const Value& more = {});
