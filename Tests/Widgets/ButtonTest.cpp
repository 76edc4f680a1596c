/*
 * Tests who hears a click or a key, in which order, and when it goes no further. Add puts buttons
 * on the screen or into a dialog, Tap, SendPointer and SendKey act on them as a player would, and
 * the handlers that Noting makes write their names into one shared string. Its content shows both
 * the order and who was left out. Further tests cover dialogs that close, radio buttons, the
 * network button, the frames of a button and dragging.
 */
#include "Host/Widgets/ButtonObject.h"

#include "Host/Core/Globals.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Services/Network.h"
#include "Host/Widgets/Keys.h"
#include "OrvoEngine/Scripts/Button.h"
#include "Tests/Widgets/ScreenTest.h"

// Buttons that note in `heard` what they hear.
class ButtonTest : public ScreenTest {
 protected:
  ButtonTest() {
    // The string is static and still holds what the test before has heard.
    heard.clear();
    DefineTemplate(
        "ButtonTestDialog",
        Table{{"resource", "Actor"},
              {"class", "Dialog"},
              {"size", {200, 200}},
              {"alignment", Center},
              {"introScriptName", "NoTransition"},
              {"dialogExitScriptName", "SlowExit"}});
    // Without an intro the dialog can be used as soon as it is open.
    DefineScript("NoTransition", MakeFunction([](Actor) {}));
    // The dialog stays for another 200 after it was closed, which gives the tests time to tap on
    // one that is leaving.
    DefineScript("SlowExit", MakeFunction([](Actor) { ScriptObject::Current()->Sleep(200, "DialogTimers"); }));
  }

  static Value Noting(const char* name, bool takes) {
    // The handler keeps the bare pointer to the name, so the name has to be a literal or live as
    // long as the button.
    return MakeFunction([=](Actor, Value event) {
      heard += name + std::string(" ");
      // True takes the click, so that nobody after this one gets it.
      return takes;
    });
  }

  // Fills in the resource, and the size if there is none, in the table that was passed. A button
  // without a position or size of its own thus covers (0, 0) to (100, 40), which the points in the
  // tests rely on.
  static Actor Add(const Actor& parent, const char* name, const Value& properties) {
    properties.Set("resource", "Button");
    if (properties["size"].IsNone()) properties.Set("size", Point{100, 40});
    parent[name] = properties;
    // Read back from the parent, since what was assigned is only the description of the button.
    return parent[name];
  }

  static Actor OpenDialog() { return CurrentScreenObject()->StartDialog("ButtonTestDialog", {}, false); }

  static inline std::string heard;
};

TEST_F(ButtonTest, AClickReachesTheButtonThenItsObserversEachOnceUntilOneTakesIt) {
  const Actor button = Add(root, "button", Table{{"OnButtonClick", Noting("own", false)}});
  for (const char* name : {"first", "second", "third"}) {
    root[name] = Table{{"resource", "Actor"}, {"OnButtonClick", Noting(name, std::string_view(name) == "second")}};
    button.AddObserver("ORVO_BUTTONCLICK", root[name]);
  }
  // Despite this further entry "own" is heard once.
  button.AddObserver("ORVO_BUTTONCLICK");
  Tap(button);
  // The second takes the click, so the third gets nothing.
  EXPECT_EQ(heard, "own first second ");
}

TEST_F(ButtonTest, TheDialogsClassGetsWhatNoHandlerTookAndClosingComesLast) {
  struct NotingDialog : DialogObject {
    bool OnClickWithin(ActorObject& button) override {
      // If the dialog were closed before its class is asked, this would note "too late".
      heard += IsStopped() ? "too late " : "class ";
      return button.name == "forTheClass";
    }
  };
  // A click that the handler takes never gets to the class but still closes the dialog. Only one
  // that the class takes leaves it open.
  const struct {
    const char* name;
    bool handlerTakes;
    const char* heard;
    bool closes;
  } cases[] = {
      {"forNobody", false, "own class ", true},
      {"forTheHandler", true, "own ", true},
      {"forTheClass", false, "own class ", false},
  };
  for (const auto& row : cases) {
    auto* const opened = new NotingDialog;
    const Actor dialog = opened;
    opened->actorClass = &DialogObject::kClass;
    opened->introScriptName = "";
    root.screen().AddChild(dialog);
    opened->Open({});
    Tap(Add(dialog, row.name, Table{{"OnButtonClick", Noting("own", row.handlerTakes)}, {"buttonClosesDialog", true}}));
    // Empties the string for the next row as well.
    EXPECT_EQ(std::exchange(heard, ""), row.heard) << row.name;
    EXPECT_EQ(dialog.Call("IsStopped"), Value(row.closes)) << row.name;
    dialog.Destroy();
  }
}

TEST_F(ButtonTest, AnOwnClickIsTakenAndAForeignOneGoesOn) {
  static int own;
  // A static keeps its value when the test is repeated in one run.
  own = 0;
  const Actor a = Add(root, "a", Table{{"OnButtonClick", OwnClick([](Actor) { ++own; })}});
  const Actor b = Add(root, "b", Table{{"position", {0, 100}}});
  // The handler of a now also hears the clicks on b. OwnClick lets those pass, so they reach the
  // last observer, while a's own click ends at a.
  b.AddObserver("ORVO_BUTTONCLICK", a);
  root["last"] = Table{{"resource", "Actor"}, {"OnButtonClick", Noting("last", true)}};
  a.AddObserver("ORVO_BUTTONCLICK", root["last"]);
  b.AddObserver("ORVO_BUTTONCLICK", root["last"]);
  Tap(a);
  Tap(b);
  EXPECT_EQ(own, 1);
  EXPECT_EQ(heard, "last ");
}

TEST_F(ButtonTest, OnlyAPressThatEndsOnTheButtonClicks) {
  const Actor button = Add(root, "button", Table{{"OnButtonClick", Noting("click", true)}});
  SendPointer({PointerEvent::Down, {10, 10}, {}});
  // This point lies below the button, which ends at 40. Neither leaving it before the release nor
  // coming to it with the pointer down is a click.
  SendPointer({PointerEvent::Move, {10, 200}, {}});
  SendPointer({PointerEvent::Up, {10, 200}, {}});
  SendPointer({PointerEvent::Down, {10, 200}, {}});
  SendPointer({PointerEvent::Up, {10, 10}, {}});
  EXPECT_EQ(heard, "");
}

TEST_F(ButtonTest, AHiddenOrInactiveButtonTakesNothingAndLetsTheNextOneHaveIt) {
  Add(root, "below", Table{{"OnButtonClick", Noting("below", true)}, {"escapeKey", true}});
  const Actor above =
      Add(root, "above", Table{{"OnButtonClick", Noting("above", true)}, {"escapeKey", true}, {"zorder", 1}});
  // Taps where both buttons lie, then presses the key that both answer to. Two equal words mean
  // that pointer and key chose the same button.
  const auto act = [&] {
    Tap({10, 10});
    SendKey(KeyNamed("Escape"));
    return std::exchange(heard, "");
  };
  EXPECT_EQ(act(), "above above ");
  above.active = false;
  EXPECT_EQ(act(), "below below ");
  above.active = true;
  above.visible = false;
  EXPECT_EQ(act(), "below below ");
}

TEST_F(ButtonTest, TheNearestToTheRootAnswersAKeyThenTheHigherThenTheFirst) {
  root["panel"] = Table{{"resource", "Actor"}};
  // The highest zorder of all does not help it, as it lies one level deeper than the others.
  Add(root["panel"], "deep", Table{{"OnButtonClick", Noting("deep", true)}, {"shortcutKey", "C"}, {"zorder", 9}});
  // The key may be given as a code or as a letter, large or small.
  const Actor first = Add(root, "first", Table{{"OnButtonClick", Noting("first", true)}, {"shortcutKey", ORVOKEY_c}});
  const Actor second = Add(root, "second", Table{{"OnButtonClick", Noting("second", true)}, {"shortcutKey", "c"}});
  const Actor high =
      Add(root, "high", Table{{"OnButtonClick", Noting("high", true)}, {"shortcutKey", "c"}, {"zorder", 1}});
  // Each button is destroyed after its turn, so the next press shows who comes after it.
  for (const Actor& button : {high, first, second}) {
    SendKey(KeyNamed("c"));
    button.Destroy();
  }
  SendKey(KeyNamed("c"));
  EXPECT_EQ(heard, "high first second deep ");
}

TEST_F(ButtonTest, ADialogShieldsWhatLiesBelowAlsoWhileItLeaves) {
  Add(root, "below", Table{{"OnButtonClick", Noting("below", true)}, {"enterKey", true}, {"size", {320, 480}}});
  // Lies above the layer of the dialogs, so the dialog does not shield it.
  Add(root, "bar", Table{{"OnButtonClick", Noting("bar", true)}, {"layer", kDialogLayer + 5}});
  const Actor dialog = OpenDialog();
  const Actor button = Add(
      dialog, "okay", Table{{"OnButtonClick", Noting("okay", true)}, {"enterKey", true}, {"buttonClosesDialog", true}});
  Tap({10, 10});   // the bar
  // The button below covers this point too, but hears nothing while the dialog is there.
  Tap({10, 470});  // beside the dialog
  Tap(button);     // closes it
  // The dialog is still leaving. It neither takes this tap nor lets the key after it through to
  // the button below.
  Tap(button);
  SendKey(KeyNamed("Return"));
  EXPECT_EQ(heard, "bar okay ");
  // Longer than the 200 of the exit script, after which the dialog is gone and the key gets
  // through.
  Wait(300);
  EXPECT_FALSE(dialog);
  SendKey(KeyNamed("Return"));
  EXPECT_EQ(heard, "bar okay below ");
}

TEST_F(ButtonTest, OnlyTheTopmostDialogAnswersAKey) {
  Add(OpenDialog(), "a", Table{{"OnButtonClick", Noting("lower", true)}, {"enterKey", true}, {"escapeKey", true}});
  Add(OpenDialog(), "b", Table{{"OnButtonClick", Noting("upper", true)}, {"enterKey", true}});
  SendKey(KeyNamed("Return"));
  // The upper dialog has no button for this key, and the lower one is not asked in its place.
  SendKey(KeyNamed("Escape"));
  EXPECT_EQ(heard, "upper ");
}

TEST_F(ButtonTest, AClosingDialogTakesNothingEvenInAHigherLayerOrFromAPressThatBeganBefore) {
  const Actor high = OpenDialog();
  // Puts the dialog above the one opened next, so that only its closing can keep the click from
  // its button.
  high.layer = kDialogLayer + 1;
  const Actor button = Add(high, "button", Table{{"OnButtonClick", Noting("click", true)}});
  OpenDialog();
  const Point at = button.GetGlobalPoint(Center);
  // The press begins while the dialog is open and ends after it was closed, and that must not
  // count as a click.
  SendPointer({PointerEvent::Down, at, {}});
  high.Call("Close");
  SendPointer({PointerEvent::Up, at, {}});
  Tap(button);
  EXPECT_EQ(heard, "");
}

TEST_F(ButtonTest, ADoubleClickOpensOneDialog) {
  const Actor button = Add(root, "button", Table{{"OnButtonClick", OwnClick([](Actor) { OpenDialog(); })}});
  Tap(button);
  // The dialog from the first tap shields the button from the second.
  Tap(button);
  EXPECT_EQ(CurrentScreenObject()->Dialogs().size(), 1u);
}

TEST_F(ButtonTest, ARadioButtonUnchecksTheOthersOfItsOwnGroup) {
  const auto grid = [&](const char* name, Point position) {
    return ScreenTest::Add(
        name, Table{{"resource", "RadioButtonGrid"}, {"position", position}, {"radioButtons", {"One", "Two"}}});
  };
  const Actor first = grid("first", {0, 0}), second = grid("second", {0, 200});
  Tap(first["One"]);
  Tap(second["One"]);
  Tap(first["Two"]);
  EXPECT_FALSE(first["One"]["checkBoxState"]);
  EXPECT_TRUE(first["Two"]["checkBoxState"]);
  EXPECT_TRUE(second["One"]["checkBoxState"]);
}

TEST_F(ButtonTest, TheNetworkButtonTellsOfTheNetworkAndSwitchesAShellWhereThereIsOne) {
  const Actor button = ScreenTest::Add("network", Table{{"resource", "NetworkStatusButton"}});
  const auto text = [&]() -> std::string { return button["networkStatusLabel"].text; };
  // A status that the button does not know is shown as question marks.
  SetNetworkStatus("Pigeons");
  // There is no shell yet, so the tap changes nothing.
  Tap(button);
  EXPECT_EQ(text(), "Network: ???");
  bool listens = false;
  // From here on there is a shell, and the text gets a second part about it.
  SetGlobal("NetworkShellIsListening", MakeFunction([&] { return listens; }));
  SetGlobal("NetworkShellStart", MakeFunction([&] { listens = true; }));
  SetGlobal("NetworkShellGetURLs", MakeFunction([]() -> Value { return List{"a:1", "b:2"}; }));
  SetNetworkStatus("NotAvailable");
  EXPECT_EQ(text(), "Network: Offline\nNetwork shell inactive");
  // Starts the shell. The next change of the status then shows the addresses.
  Tap(button);
  SetNetworkStatus("AvailableViaWiFiOrLAN");
  EXPECT_EQ(text(), "Network: Wi-Fi\nNetwork shell URLs:\n- a:1\n- b:2");
  EXPECT_TRUE(button["background"].visible);
  // The functions refer to a variable of this test, so they must not outlive it.
  for (const char* name : {"NetworkShellIsListening", "NetworkShellStart", "NetworkShellGetURLs"}) SetGlobal(name, {});
}

TEST_F(ButtonTest, AButtonThatIsDestroyedByItsHandlerStillClosesItsDialog) {
  const Actor dialog = OpenDialog();
  // The handler destroys the button before the dialog is closed, so closing must not depend on the
  // button being there still.
  const Actor button =
      Add(dialog, "okay",
          Table{{"OnButtonClick", OwnClick([](Actor self) { self.Destroy(); })}, {"buttonClosesDialog", true}});
  Tap(button);
  EXPECT_TRUE(dialog.Call("IsStopped"));
}

TEST_F(ButtonTest, TheFrameFollowsTheState) {
  const Actor button = Add(root, "button", Table{{"image", "Btn_Exit.png"}});
  EXPECT_EQ(button["frame"].Integer(), DefaultButtonFrame_Active);
  SendPointer({PointerEvent::Move, {10, 10}, {}});
  EXPECT_EQ(button["frame"].Integer(), DefaultButtonFrame_Highlighted);
  SendPointer({PointerEvent::Down, {10, 10}, {}});
  EXPECT_EQ(button["frame"].Integer(), DefaultButtonFrame_Pressed);
  SendPointer({PointerEvent::Up, {10, 10}, {}});
  // After the release the pointer is still over the button. Only when it moves away does the
  // normal frame return.
  SendPointer({PointerEvent::Move, {300, 300}, {}});
  EXPECT_EQ(button["frame"].Integer(), DefaultButtonFrame_Active);
  button.active = false;
  EXPECT_EQ(button["frame"].Integer(), DefaultButtonFrame_Disabled);
  // Without useFrames the state no longer chooses the frame, and the given one stays.
  button.ApplyProperties(Table{{"useFrames", false}, {"frame", 2}});
  EXPECT_EQ(button["frame"].Integer(), 2);
}

TEST_F(ButtonTest, ADraggableActorFollowsThePointer) {
  for (const bool byItsMiddle : {false, true}) {
    const Actor handle = Add(
        root, "handle", Table{{"class", "Draggable"}, {"position", {0, 0}}, {"clickPointIsAnchorPoint", byItsMiddle}});
    SendPointer({PointerEvent::Down, {10, 10}, {}});
    SendPointer({PointerEvent::Move, {110, 60}, {}});
    SendPointer({PointerEvent::Up, {110, 60}, {}});
    // The pointer moves by (100, 50), and so does the actor. Held by its middle, which is (50, 20)
    // for this size, it lands at (110 - 50, 60 - 20) = (60, 40).
    EXPECT_EQ(Point(handle.position), byItsMiddle ? (Point{60, 40}) : (Point{100, 50}));
    handle.Destroy();
  }
}
