// What presents a ranked event to a player for the first time, and hands over to its intro dialog.

#include "App/Scripts/AppDialogs/Events/EventSkins.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/System/Module.h"

// Lays out the dialogs that welcome a player to each ranked event. `WelcomeDialog` adds the
// mascot, the cross and the button that opens the event's own dialog to whatever texts it is
// given. The tournament and the mountain pass through `WelcomeWithCountdown`, which fixes the
// places of their texts and adds ribbon and countdown; the Lab brings its own lines.
MODULE(AppDialogs)

namespace {

Value WelcomeDialog(const EventSkin& skin, const char* buttonKey, const Value& texts) {
  // Holds only a reference to the skin and reads the manager at the click, so the skin must
  // outlive the dialog, as the global ones do.
  const Value showEvent = MakeFunction([&skin] { skin.manager->ShowEventDialog(); });
  return WithMascot(skin, With(EventDialog(skin, texts), Table{
      {"CancelButton", EventCloseButton()},
      {"PlayButton", EventActionButton(buttonKey, Table{{"OnButtonClick", showEvent}})},
  }));
}

// The ribbon's name is a parameter because it becomes the name of the child, which differs between
// the events. Ribbon and countdown box stand at almost the same height, 164 and 162, and take the
// place between the second and fourth text.
Value WelcomeWithCountdown(const EventSkin& skin, const char* buttonKey, const char* ribbonName, const char* topKey,
                           const char* middleKey, const char* bottomKey) {
  return WelcomeDialog(skin, buttonKey, Table{
      {"TextLabel1", EventHeading(skin.title.shows, skin.titleColor)},
      {"TextLabel2", EventText(topKey, 94, 24, skin.textColor, Wrapped(250, 58))},
      {ribbonName, EventRibbon(skin, 164)},
      {"CountdownBox", CountdownBox(skin, 162, 38)},
      {"TextLabel4", EventText(middleKey, 220, 26, skin.textColor)},
      {"TextLabel5", EventText(bottomKey, 278, 19, skin.textColor, Wrapped(236, 74))},
  });
}

}  // namespace

TEMPLATE(WelcomeToLabEventsDialog) {
  // The event's name is split over two labels so that each line has its own height, 78 and 124.
  // The three promises follow at steps of 24, in alternating colours; a longer text there would
  // need `Wrapped` and more room.
  return WelcomeDialog(kLabSkin, "Okay!", Table{
      {"TextLabel1", EventHeading("Welcome to the", "White")},
      {"TextLabel2", EventText("RILLANE", 78, 38, "White")},
      {"TextLabel2b", EventText("LEVEL LAB!", 124, 38, "White")},
      {"TextLabel3", EventText("Join us in the Lab to:", 168, 24, "White")},
      {"TextLabel4", EventText("-Play exclusive new levels!", 197, 19, "Rillane_GreyBlue")},
      {"TextLabel5", EventText("-Compete against other players!", 221, 19, "Rillane_PaleGold")},
      {"TextLabel6", EventText("-Win BIG prizes!", 245, 19, "Rillane_GreyBlue")},
      {"TextLabel7", EventText("So put on your lab coat and get playing!", 294, 22, "White", Wrapped(210, 56))},
  });
}

TEMPLATE(WelcomeToBurstTournamentDialog) {
  return WelcomeWithCountdown(kBurstSkin, "Okay!", "CheckeredFlag", "BurstTournamentIntroTop", "BurstIntroLine3",
                              "BurstTournamentIntroBottom");
}

TEMPLATE(WelcomeToVadIDialog) {
  return WelcomeWithCountdown(kMountainSkin, "Play!", "RedRibbon", "VadIWelcomeTop", "VadIIntroLine3",
                              "VadIWelcomeBottom");
}
