// Every widget in its states, as pictures to look at: see Tests/README.md.

#include "Tests/Pictures.h"
#include "Tests/Widgets/ScreenTest.h"

namespace {

constexpr double kColumn = 160;

// A page of widgets, each in a cell with its name. Nothing may reach out of its cell.
class GalleryTest : public ScreenTest {
 protected:
  Actor Show(const char* what, const Value& properties, double height, double width = kColumn) {
    const std::string cell = std::string("cell ") + what;
    root[cell] = Table{{"resource", "Actor"}, {"position", next_}, {"size", {width, height}}};
    root[cell]["caption"] = Table{{"resource", "Label"}, {"text", what}, {"font", Table{{"resource", "Font"}, {"fontSize", 9}}}};
    if (properties["alignment"].IsNone()) properties.Set("alignment", Center);
    properties.Set("alignmentOffset", Point{0, 5});
    root[cell]["widget"] = properties;
    cells_.push_back(root[cell]);
    next_.y += height;
    if (next_.y + height > ScreenSize().y) next_ = {next_.x + kColumn, 0};
    return root[cell]["widget"];
  }

  void Finish(const char* page) {
    for (const Actor& cell : cells_) {
      const Rect room = cell.GlobalRect(), place = cell["widget"].GlobalRect();
      EXPECT_EQ(room.Common(place), place) << page << ": " << ToText(cell.name) << " is too large for its cell";
      EXPECT_GT(place.size.x * place.size.y, 0) << page << ": " << ToText(cell.name) << " is empty";
    }
    SavePicture(page);
  }

 private:
  Point next_;
  std::vector<Actor> cells_;
};

}  // namespace

TEST_F(GalleryTest, Buttons) {
  const auto button = [](const char* text) -> Value { return Table{{"resource", "Button"}, {"image", "Button.png"}, {"text", text}, {"textWidthLimit", 100}}; };
  Show("active", button("Play"), 60);
  Show("inactive", button("Play"), 60).active = false;
  Show("long German text", button("Herausforderung annehmen"), 60);
  Show("Japanese", button("\u30b2\u30fc\u30e0\u3092\u59cb\u3081\u308b"), 60);
  Show("two lines", button("Rate\nnow"), 60);
  Show("text alone", Table{{"resource", "Button"}, {"text", "Skip"}, {"useFrames", false}}, 60);
  Show("check box", Table{{"resource", "CheckBox"}, {"frame", 1}}, 60);
  Show("radio button", Table{{"resource", "RadioButton"}, {"text", "Easy"}}, 60).Call("Click");
  Show("radio grid", Table{{"resource", "RadioButtonGrid"}, {"cellsize", {110, 26}}, {"size", {110, 78}}, {"radioButtons", {"One", "Two", "Three"}}}, 100);
  const Actor tipped = Show("highlighted, with key tip", Table{{"resource", "Button"}, {"image", "Button.small.png"}, {"text", "Menu"}, {"shortcutKey", "M"}, {"keyTipPosition", {-12, -8}}}, 60);
  Show("badges", Table{{"resource", "LayoutBox"}, {"margin", 8}, {"a", Table{{"resource", "NotificationCircle"}}}, {"b", Table{{"resource", "NotificationCircle"}, {"score", 12}}}}, 50);
  const Actor pressed = Show("pressed", button("Play"), 60);
  SendPointer({PointerEvent::Move, tipped.GetGlobalPoint(Center), {}});
  SendPointer({PointerEvent::Down, pressed.GetGlobalPoint(Center), {}});
  Finish("buttons");
  SendPointer({PointerEvent::Cancel, {}, {}});
}

TEST_F(GalleryTest, Labels) {
  const auto label = [](const char* text, double size) -> Value {
    return Table{{"resource", "Label"}, {"text", text}, {"font", Table{{"resource", "DialogLabelFont"}, {"fontSize", size}}}};
  };
  Show("plain", label("Diamonds!", 24), 50);
  const Value dressed = label("Great job!", 26);
  dressed.Set("textColor", "Yellow");
  dressed.Set("shadowColor", "Black");
  dressed.Set("shadowOffset", Point{2, 2});
  dressed.Set("highlightColor", "Red");
  Show("shadow and highlight", dressed, 60);
  const Value narrow = label("1,234,567 points", 24);
  narrow.Set("widthLimit", 90);
  Show("width limit 90", narrow, 50);
  const char* const texts[] = {
      "Match three gems to dig, and reach the chest before your spins run out.",
      "\u5b9d\u77f3\u30923\u3064\u305d\u308d\u3048\u3066\u6398\u308a\u9032\u307f\u3001\u30b9\u30d4\u30f3\u304c\u306a\u304f\u306a\u308b\u524d\u306b\u5b9d\u7bb1\u3092\u898b\u3064\u3051\u3088\u3046\u3002",
      "\u0421\u043e\u0431\u0435\u0440\u0438\u0442\u0435 \u0442\u0440\u0438 \u043a\u0430\u043c\u043d\u044f, \u0447\u0442\u043e\u0431\u044b \u0434\u043e\u0431\u0440\u0430\u0442\u044c\u0441\u044f \u0434\u043e \u0441\u0443\u043d\u0434\u0443\u043a\u0430.",
  };
  for (const char* text : texts) {
    const Value wrapped = label(text, 16);
    wrapped.Set("wrapLimit", 140);
    wrapped.Set("heightLimit", 70);
    wrapped.Set("textAlignment", text == texts[0] ? MidLeft : Center);
    Show(text == texts[0] ? "wrapped, to the left" : text == texts[1] ? "wrapped, Japanese" : "wrapped, Russian", wrapped, 95);
  }
  const Value boxed = label("Boxed", 18);
  boxed.Set("showBackground", true);
  boxed.Set("color", "White");
  boxed.Set("margins", Table{{"left", 12}, {"right", 12}, {"top", 4}, {"bottom", 4}});
  boxed.Set("border", Table{{"resource", "Border"}});
  Show("margins, background, border", boxed, 60);
  const Value right = label("right", 18);
  right.Set("size", Point{120, 30});
  right.Set("showBackground", true);
  right.Set("color", "LightGray");
  right.Set("textAlignment", MidRight);
  Show("aligned in its size", right, 60);
  Show("bitmap font", Table{{"resource", "BitmapFontLabel"}, {"fontName", "ScoreFlash42.fnt"}, {"text", "1,500"}, {"color", "Red"}, {"xAdvanceOffset", -1}}, 70);
  Show("counter", Table{{"resource", "ScoreCounter"}, {"score", 12345}, {"labelProperties", Table{{"resource", "Label"}, {"textColor", "Blue"}, {"font", "DialogTitleFont"}}}}, 70);
  Show("currency", Table{{"resource", "ScoreCounter"}, {"score", 99}, {"useCurrency", true}}, 40);
  Finish("labels");
}

TEST_F(GalleryTest, Inputs) {
  Show("text box", Table{{"resource", "TextBox"}, {"limit", 16}, {"size", {150, 36}}, {"boxSize", {140, 36}}, {"alpha", 0},
                                               {"background", Table{{"resource", "Actor"}, {"image", "textBox.png"}, {"resizeOnSetImage", false}, {"size", {150, 36}}, {"zorder", -1}}}}, 60);
  SendText("J\u00f6rg \u5c71\u7530");
  Tap(Show("slider", Table{{"resource", "Scrollbar"}, {"size", {150, 30}}}, 60));
  const auto icon = [](const char* image) -> Value { return Table{{"resource", "Actor"}, {"image", image}, {"maxDimensions", {32, 32}}}; };
  const Actor row = Show("row, the third hidden", Table{{"resource", "LayoutBox"}, {"margin", 6}, {"a", icon("Heart.png")}, {"b", icon("Gold_1bar.png")},
                                                      {"c", icon("Heart.png")}, {"d", icon("Trick_Hammer.png")}}, 60);
  row["c"].visible = false;
  row.Call("LayOut");
  Show("busy", Table{{"resource", "ActivityIndicator_Circles_20x20"}}, 40);
  Show("player's picture", Table{{"resource", "PlayerPicture"}, {"image", "PlayerPic_Empty.png"}, {"goalSize", {40, 40}}}, 60);
  const Actor list = Show("list", Table{{"resource", "ListBox"}, {"size", {290, 150}}}, 170, 2 * kColumn);
  list.Call("SetRows", {List{
      Table{{"title", "Ann Berry"}, {"text", "Sent you a life. Send one back?"}, {"checked", true}},
      Table{{"title", "\u5c71\u7530\u592a\u90ce"}, {"text", "\u30e9\u30a4\u30d5\u3092\u8d08\u308a\u307e\u3057\u305f\u3002\u304a\u8fd4\u3057\u3057\u307e\u3059\u304b\uff1f"}},
      Table{{"title", "Carl"}, {"image", "Heart.png"}},
  }});
  Wait(100);
  Finish("inputs");
}
