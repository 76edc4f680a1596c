// Labels, counters and text boxes.

#include "Host/Widgets/Keys.h"
#include "Tests/Widgets/ScreenTest.h"

using WidgetTextTest = ScreenTest;

TEST_F(WidgetTextTest, ATextKeepsItsLimitsInEveryLanguage) {
  const char* const texts[] = {
      "Schwerer Anfang mit drei Steinen", "宝石を3つそろえて掘り進み、スピン", "Соберите три камня"};
  for (const char* text : texts) {
    const Actor label =
        Add("label", Table{{"resource", "Label"}, {"text", text}, {"fontSize", 30}, {"widthLimit", 100}});
    // One point above each limit is allowed for rounding.
    EXPECT_LE(label.width, 101) << text;
    label["wrapLimit"] = 80;
    label["heightLimit"] = 50;
    EXPECT_LE(label.width, 81) << text;
    EXPECT_LE(label.height, 51) << text;
    EXPECT_GT(label.height, 25) << text;  // several lines, and not needlessly small ones
    // The next round adds a label under the same name, so this one goes first.
    label.Destroy();
  }
}

TEST_F(WidgetTextTest, ALongNameIsCutOffBeforeItGetsTooSmallToRead) {
  const Actor label = Add("label", Table{{"resource", "Label"}, {"text", "M"}, {"fontSize", 16}, {"widthLimit", 60}});
  const double height = label.height;
  label.text = "Maximilian Mustermann";
  // A text too long for its limit may shrink to half its height at this font size, and beyond that
  // it loses letters instead.
  EXPECT_GE(label.height, height / 2);
  EXPECT_LE(label.width, 61);
  EXPECT_GT(label.width, 45);  // with as many letters as there is room for
  // Only the drawing is cut, and the property still gives the whole name.
  EXPECT_EQ(std::string(label.text), "Maximilian Mustermann");
  // This limit is below the half that was kept above, so here the letters have to go under it.
  label["heightLimit"] = 0.4 * height;
  label.text = "Maxi";
  EXPECT_GT(label.width, 10) << "a low label needs small letters, but all of them";
}

TEST_F(WidgetTextTest, LargeLettersGetSmallerAsLongAsTheyCanBeRead) {
  const Actor label = Add("label", Table{{"resource", "Label"}, {"text", "M"}, {"fontSize", 34}, {"widthLimit", 76}});
  const double height = label.height;
  label.text = "More Players!";
  // Here the text may shrink to less than half, unlike the one at size 16, so the bound lies in
  // how small the letters get and not in a fixed share.
  EXPECT_LT(label.height, 0.45 * height) << "letters were cut off";
}

TEST_F(WidgetTextTest, ALabelKeepsItsAnchorWhenItsTextGrows) {
  const Actor label = Add("label", Table{{"resource", "Label"}, {"text", "9"}, {"alignment", Center}});
  const Point before = label.GetGlobalPoint(Center);
  label.text = 123456;
  EXPECT_EQ(label.GetGlobalPoint(Center), before);
}

TEST_F(WidgetTextTest, ACounterCountsToItsScoreAndReadsAsThatAtOnce) {
  const Actor counter = Add("counter", Table{{"resource", "ScoreCounter"}, {"score", 1000}});
  const double width = counter.width;
  counter.Call("SetScore", {2000000, false});
  // The score reads as the new one at once, while the width shows that the drawn number has yet to
  // start counting.
  EXPECT_EQ(counter.score, 2000000.0);
  EXPECT_EQ(counter.width, width);
  Wait(1000);
  EXPECT_GT(counter.width, width);
  // With true as the second argument the counter skips the counting and shows the number
  // immediately.
  counter.Call("SetScore", {1000, true});
  EXPECT_EQ(counter.width, width);
}

TEST_F(WidgetTextTest, ATextBoxTakesWhatIsTypedAndLeavesTheOtherKeysToTheButtons) {
  std::string clicked;
  const auto button = [&](const char* name) {
    return MakeFunction([&clicked, name](Actor, Value) { clicked += name; });
  };
  const Actor textBox = Add("textBox", Table{{"resource", "TextBox"}, {"size", {100, 30}}, {"limit", 3}});
  Add("c", Table{{"resource", "Button"}, {"shortcutKey", "c"}, {"OnButtonClick", button("c")}});
  Add("enter", Table{{"resource", "Button"}, {"enterKey", true}, {"OnButtonClick", button("enter")}});
  // A keystroke comes as a key and then as text, so both ways into the box and the buttons are
  // tried.
  const auto type = [](const char* key) {
    SendKey(KeyNamed(key));
    SendText(key);
  };
  for (const char* key : {"c", "ö", "山", "x"}) type(key);
  // The limit of 3 counts characters and not bytes, of which these have six. The c went into the
  // box and not to the button with that shortcut, and the x found no room.
  EXPECT_EQ(std::string(textBox.text), "cö山");
  SendKey(KeyNamed("Backspace"));
  // Backspace takes away the whole last character, all three bytes of it.
  EXPECT_EQ(std::string(textBox.text), "cö");
  SendKey(KeyNamed("Return"));
  EXPECT_EQ(clicked, "enter");
  textBox.visible = false;
  // With the box hidden, the same key reaches the button again.
  type("c");
  EXPECT_EQ(clicked, "enterc");
}
