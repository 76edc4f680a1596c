/*
 * Offers made-up friends while signed in, and shares by copying text to the clipboard and telling
 * the player on a sheet.
 */
#include "Host/Services/Social.h"

#include <SDL.h>

#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/SignIn.h"
#include "Host/System/Settings.h"

std::vector<std::string> FacebookFriends() {
  if (signInService.Status() != "Ready") return {};
  return {"Ada (bot)", "Bruno (bot)", "Chiyo (bot)"};
}

// "Ada (bot)" has the mark at 3 and gives "FriendPic_Ada.png"; a name without the mark gives an
// empty text.
std::string PhotoOf(const std::string& name) {
  const size_t mark = name.find(" (bot)");
  return mark == name.npos ? "" : "FriendPic_" + name.substr(0, mark) + ".png";
}

SharingOptions& Sharing() {
  static SharingOptions options;
  return options;
}

bool SOCIAL_MGR_IsAvailable() { return Sharing().isAvailable; }
bool CanComposeEMail() { return Sharing().canComposeEMail; }

void ShareText(std::string text, std::string context) {
  LogLine("The player shares from " + context + ".");
  if (const Value link = Config().Get("ShareLink"); link.IsText()) text += " " + link.String();
  CopyAndTell(text);
}

// Without SDL's video part there is no clipboard to use, so that counts as not copied. SDL returns
// 0 for success, and the sheet is given the text in both cases.
void CopyAndTell(const std::string& text) {
  const bool isCopied = SDL_WasInit(SDL_INIT_VIDEO) && SDL_SetClipboardText(text.c_str()) == 0;
  TellOnSheet(Format(Translated(isCopied ? "StandIn.Copied" : "StandIn.NotCopied"), {text}));
}

void Analytics_Brag() { LogLine("The player shares a result."); }

static const Publish publishing{
    {"SOCIAL_MGR_IsAvailable", SOCIAL_MGR_IsAvailable},
    {"CanComposeEMail", CanComposeEMail},
    {"ShareText", ShareText},
    {"Analytics_Brag", Analytics_Brag},
};
