// A ranked event's main dialog: what counts, the time left, the standings, and the ways to its prizes, its leaders and
// its game. A player who is not signed in is asked to log in instead.

#include "App/Scripts/AppDialogs/Events/EventSkins.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Events/EventGame.h"
#include "Host/Screen/DialogClass.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

namespace {

// Compares addresses, as IsLab does.
bool IsMountain(const EventSkin& skin) { return &skin == &kMountainSkin; }

// PrizesButton moves the caption 26 to the left to make room for the prize. For a rank without a
// tier, this puts the caption back in the middle.
void ShowPrizeOf(int rank, const Actor& button) {
  const EventPrize prize = PrizeOfRank(rank);
  ShowPrize(button, prize.thing, prize.amount);
  if (prize.tier == 0) button["textAlignmentOffset"] = Point{0, -2};
}

// The button shows what his rank would win, and the first prize until he has one; on the mountain always a crown.
void Fill(const Actor& dialog, const EventSkin& skin) {
  // The template holds the children for both cases, some of them in the same place. These four
  // belong to a player who is signed in, the message and ConnectButton to one who isn't, so just
  // one set may be visible.
  for (const char* name : {"PrizesButton", "LeadersButton", "LeaderboardArea", "PlayButton"}) {
    dialog[name].visible = IsSignedIn();
  }
  dialog["MessageLabel"].visible = dialog["ConnectButton"].visible = !IsSignedIn();
  // The rest needs a player, so the standings aren't loaded without one.
  if (!IsSignedIn()) return;
  const std::optional<Standing> player = skin.manager->PlayersStanding(TimedEvent::Round());
  // Someone without a standing is shown the prize of rank 1. The mountain is left out because its
  // button has no PrizeQuantityCircle for ShowPrize to fill.
  if (!IsMountain(skin)) ShowPrizeOf(player ? player->rank : 1, dialog["PrizesButton"]);
  dialog["LeaderboardArea"].Call("Load", {TimedEvent::Round()});
}

// The mountain has a map screen of its own, which is entered only while the event is on; otherwise
// it goes the same way as the other two.
void Play(const EventSkin& skin) {
  if (IsMountain(skin) && skin.manager->IsOn()) SwitchToScreen("VadIMapScreen");
  else PlayEventGame(*skin.manager);
}

// The handlers keep the skin by reference for as long as the dialog classes below exist, so it has
// to be one of the constants. Nothing is read from it here, only when a dialog opens or a button
// is pressed.
DialogClass::Behaviour Intro(const EventSkin& skin) {
  return {
      .open = [&skin](Actor dialog) { Fill(dialog, skin); },
      .buttons = {
          {"PrizesButton", [&skin] { skin.manager->ShowPrizeDialog(); }},
          {"LeadersButton", [&skin] { skin.manager->ShowLeaderboardDialog(false); }},
          {"PlayButton", [&skin] { Play(skin); }},
          {"ConnectButton", [] { SignIn(); }},
      },
  };
}

const DialogClass labIntro("LabEventIntroDialog", Intro(kLabSkin));
const DialogClass burstIntro("BurstTournamentIntroDialog", Intro(kBurstSkin));
const DialogClass mountainIntro("VadIIntroDialog", Intro(kMountainSkin));

Value Objectives(const EventSkin& skin) {
  return With(EventRibbon(skin, 100), Table{
      {"DescriptionLabel", EventText(skin.manager->kind.metricDescription, 19, 17, skin.ribbonTextColor,
                                     Table{{"widthLimit", 246}})},
      {"TimeRemainingLabel", EventText("", 40, 17, skin.ribbonTextColor, Table{
          {"Tick", [&skin](Actor self) {
             // The label's parent is the ribbon and the ribbon's parent the dialog, where Present
             // stores isDebug. Nesting the label deeper would break this look-up. With the flag
             // set, the text from PresentWithTime stays instead of being overwritten on the next
             // tick.
             if (self.parent().parent()["isDebug"]) return;
             self.text = STRINGS("Ends in ") + skin.manager->GetTimeRemainingText(true);
           }},
      })},
  });
}

// Narrows the caption from 116 to 74 and shifts it left, so that the icon fits at the right end.
Value PrizesButton(const EventSkin& skin, const char* key) {
  const Value button = With(EventBlueButton(key, "Button_Prize.png", {-73, 176}), Table{
      {"textWidthLimit", 74},
      {"textAlignmentOffset", {-26, -2}},
  });
  // The crown is fixed and comes without a circle, which is why Fill doesn't call ShowPrizeOf for
  // the mountain.
  if (IsMountain(skin)) {
    return With(button, Table{{"PrizeIcon", PlacedImage("Mountain_Crown_Bronze_Small.png", MidRight, {-18, -3})}});
  }
  return With(button, Table{
      {"PrizeIcon", PrizeIcon(30, MidRight, {-24, -3})},
      {"PrizeQuantityCircle", PrizeQuantityCircle(MidRight, {-4, 0})},
  });
}

// The templates below fill this by position, so the order of the members matters.
struct Captions {
  const char *prizes, *leaders, *play, *logIn;
};

// PlayButton and ConnectButton are both action buttons and lie in the same place, as the message
// does over the standings; Fill decides which are seen. The standings' template is found by the
// event's name followed by LeaderboardArea.
Value IntroDialog(const EventSkin& skin, const Captions& captions) {
  return WithTitle(skin, EventDialog(skin, Table{
      {"ErasedBackground", Objectives(skin)},
      {"CancelButton", EventCloseButton()},
      {"PrizesButton", PrizesButton(skin, captions.prizes)},
      {"LeadersButton", EventBlueButton(captions.leaders, "Button_Leader.png", {73, 176})},
      {"LeaderboardArea", Placed(skin.Named("LeaderboardArea").c_str(), MidTop, Point{0, 222})},
      {"PlayButton", EventActionButton(captions.play)},
      {"MessageLabel", EventText(captions.logIn, 236, 26, skin.textColor, Wrapped(230, 150))},
      {"ConnectButton", EventActionButton("Log In")},
  }));
}

void Present(const Actor& dialog, bool isDebug) {
  dialog["isDebug"] = isDebug;
  PlaySound("carnival_game_win_ding_08.ogg");
}

// For developers, who give the time themselves.
void PresentWithTime(const Actor& dialog, const char* prefixKey, const Value& time) {
  // Sets isDebug before the time is written, so that the label's Tick leaves the given text alone.
  Present(dialog, true);
  // Without a time the label shows 00:00:00 after the prefix.
  dialog.FindChild("TimeRemainingLabel").text = STRINGS(prefixKey) + (time ? time.String() : "00:00:00");
}

}  // namespace

TEMPLATE(LabEventIntroDialog) {
  constexpr const char* kLogIn = "Log in to compete in Level Lab events and win big prizes!";
  return IntroDialog(kLabSkin, {"PRIZES", "LEADERS", "Play", kLogIn});
}
TEMPLATE(BurstTournamentIntroDialog) {
  return IntroDialog(kBurstSkin, {"PRIZES", "Leaderboard", "Play", "BurstTournamentLogInPrompt"});
}
TEMPLATE(VadIIntroDialog) {
  return IntroDialog(kMountainSkin, {"Prizes", "Leaderboard", "Play!", "VadILogInPrompt"});
}

SCRIPT(Present_LabEventIntroDialog, Actor dialog) { Present(dialog, false); }
SCRIPT(Present_BurstTournamentIntroDialog, Actor dialog) {
  Present(dialog, false);
  // EventDialog gives only the Lab an OnPostSpawn that picks the flag again, so the tournament
  // does it here.
  ChooseFlagAgain(dialog, kBurstSkin);
}
SCRIPT(Present_VadIIntroDialog, Actor dialog) { Present(dialog, false); }

SCRIPT(Present_LabEventIntroDialogDebug, Actor dialog, Value metric, Value timeRemaining) {
  PresentWithTime(dialog, "Ends in ", timeRemaining);
  // The key is the metric followed by Description. Without a metric, the text from the event's own
  // kind stays.
  if (metric) dialog.FindChild("DescriptionLabel").text = STRINGS(metric.String() + "Description");
}
// The metric is accepted but not used, so the tournament and the mountain take the same arguments
// as the Lab.
SCRIPT(Present_BurstTournamentIntroDialogDebug, Actor dialog, Value /*metric*/, Value timeRemaining) {
  PresentWithTime(dialog, "Ends in ", timeRemaining);
}
SCRIPT(Present_VadIIntroDialogDebug, Actor dialog, Value /*metric*/, Value timeRemaining) {
  PresentWithTime(dialog, "VadIClimbEnds", timeRemaining);
}
