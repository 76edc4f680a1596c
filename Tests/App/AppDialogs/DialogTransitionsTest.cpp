// How the game's dialogs come and go.

#include "App/Scripts/Look/TopBar.h"
#include "Host/Core/Globals.h"
#include "Host/Screen/ScreenObject.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "Tests/GameTest.h"

// Opens dialogs with chosen intro and exit scripts and checks where they stand before, between and
// after the two movements. The fixture switches to a blank screen and keeps it in screen, and Open
// defines a bare dialog there from a table of properties and starts it. The tests look once right
// after Open, when no time has passed, then let the intro run with Wait, call Close and follow the
// way out.
class DialogTransitionsTest : public GameTest {
 protected:
  DialogTransitionsTest() {
    Define("Blank", Table{{"resource", "Screen"}});
    SwitchToScreen("Blank");
    screen = CurrentScreen();
  }

  // The size of 300 by 200 is only a default, while resource and title are set over whatever the
  // caller gave.
  Actor Open(const Value& properties, const char* name = "Comer") {
    properties.Set("resource", "Dialog");
    if (properties["size"].IsNone()) properties.Set("size", Point{300, 200});
    properties.Set("title", "");
    Define(name, properties);
    return screen.StartDialog(name);
  }

  Actor screen;
};

TEST_F(DialogTransitionsTest, EachComesFromItsSideAndLeavesTowardsOne) {
  // Left and above are judged by the far edge, right and below by the near one, so a dialog is off
  // only when no part of it is left on the screen. At x = -300 a dialog 300 wide ends at 0 and is
  // "left".
  const auto sideOf = [](const Actor& dialog) {
    const Rect place = dialog.GlobalRect();
    const Point end = place.position + place.size;
    if (end.x <= 0) return "left";
    if (end.y <= 0) return "above";
    if (place.position.x >= ScreenSize().x) return "right";
    return place.position.y >= ScreenSize().y ? "below" : "on the screen";
  };
  const struct {
    const char *intro, *from, *exit, *to;
  } rows[] = {
      {"SlideUpDialog", "below", "SlideDownDialog", "below"},
      {"DropDialog", "above", "RaiseDialog", "above"},
      {"SlideDownIntroDialog", "above", "RaiseDownDialog", "below"},
      {"SlideFromRightDialog", "right", "SlideOffRightDialog", "right"},
      {"SlideFromLeftDialog", "left", "SlideOffLeftDialog", "left"},
  };
  for (const auto& row : rows) {
    SCOPED_TRACE(row.intro);
    const Actor dialog =
        Open(Table{{"alignment", Center}, {"introScriptName", row.intro}, {"dialogExitScriptName", row.exit}});
    // No Wait comes before this, so it sees the place from which the intro starts.
    EXPECT_STREQ(sideOf(dialog), row.from);
    Wait(500);
    EXPECT_EQ(dialog.GetGlobalCenterPoint(), ScreenSize() * 0.5);
    dialog.Call("Close");
    const char* last = "";
    // The handle turns false when the dialog is gone, so last keeps the side seen in its final
    // tick.
    for (; dialog; Wait(TICK_INTERVAL)) last = sideOf(dialog);
    EXPECT_STREQ(last, row.to);
  }
}

TEST_F(DialogTransitionsTest, WithoutNamesItRisesFromBelowAndFallsBack) {
  const Actor dialog = Open(Table{{"alignment", Center}});
  EXPECT_EQ(dialog.position.y, 480.0);
  Wait(500);
  dialog.Call("Close");
  Wait(DIALOG_SLIDE_SPEED);
  EXPECT_EQ(dialog.position.y, 480.0);
}

// Every show of a bar needs its hide, also when the dialog closes before the bar came.
TEST_F(DialogTransitionsTest, BarsComeAndGoInPairs) {
  int shown = 0, hidden = 0;
  Record& scripts = GlobalRecord("Scripts");
  // The replacements below capture locals by reference, so the scripts kept here must be back in
  // the global table before the test ends.
  const Value show = scripts.Get("ShowTopBarWithStarsFromDialog"), hide = scripts.Get("HideTopBarWithStarsFromDialog");
  DefineScript("ShowTopBarWithStarsFromDialog", MakeFunction([&](Actor) { ++shown; }));
  DefineScript("HideTopBarWithStarsFromDialog", MakeFunction([&](Actor) { ++hidden; }));
  const Value panel = Table{{"resource", "Actor"}, {"size", {300, 100}}};
  const Value properties =
      Table{{"introScriptName", "SlideOnTwoPanelsDialog_TopBar"},
            {"dialogExitScriptName", "SlideOffTwoPanelsDialog_TopBar"},
            {"MainPanel", panel},
            {"TopTenPanel", Table{{"resource", "Actor"}, {"size", {300, 100}}, {"position", {0, 100}}}}};
  const Actor dialog = Open(properties);
  Wait(600);
  EXPECT_EQ(shown, 1);
  EXPECT_EQ(dialog["TopTenPanel"].position.y, 100.0);
  dialog.Call("Close");
  Wait(500);
  EXPECT_EQ(hidden, 1);
  // Closed without any Wait in between, the dialog may show and hide its bar or do neither, so the
  // two counts are compared with each other and not with a fixed number.
  Open(properties).Call("Close");
  Wait(500);
  EXPECT_EQ(hidden, shown);
  scripts.Set("ShowTopBarWithStarsFromDialog", show);
  scripts.Set("HideTopBarWithStarsFromDialog", hide);
}

TEST_F(DialogTransitionsTest, TheFreePowerupFliesIntoItsSlot) {
  const auto trick = [](const char* name) -> Value {
    return Table{
        {"resource", "Actor"}, {"Trick", Table{{"resource", "Actor"}, {"trickName", name}, {"size", {20, 20}}}}};
  };
  screen["TrickPanel"] = Table{
      {"resource", "Actor"},
      {"position", {100, 400}},
      {"Trick1Container", trick("Hammer")},
      {"Trick2Container", trick("Shifter")},
      {"Trick3Container", trick("GemSwipe")}};
  const Actor slot = screen["TrickPanel"]["Trick2Container"]["Trick"];
  const Value properties =
      Table{{"alignment", Center},
            {"powerupName", "Shifter"},
            {"dialogExitScriptName", "SlideDownDialogFreePowerup"},
            {"PowerupImage", Table{{"resource", "Actor"}, {"size", {60, 60}}, {"position", {50, 50}}}}};
  const Actor dialog = Open(properties);
  Wait(500);
  const Actor image = dialog["PowerupImage"];
  const Point start = image.globalPosition;
  dialog.Call("Close");
  EXPECT_EQ(Point(image.globalPosition), start);
  // By now the dialog is gone but its image still flies, so the image must not go down with it.
  // The slot stays hidden until the image has arrived and vanished.
  Wait(350);
  EXPECT_FALSE(dialog);
  EXPECT_FALSE(slot.visible);
  EXPECT_TRUE(image);
  Wait(300);
  EXPECT_FALSE(image);
  EXPECT_TRUE(slot.visible);
  ExpectFault("hgeParticleLayer");
}
