// Every widget in its states, as pictures to look at: see Tests/README.md.

#include "Host/Core/Globals.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Utility.h"
#include "OrvoEngine/Scripts/hgeparticle.h"
#include "Tests/Pictures.h"
#include "Tests/Widgets/ScreenTest.h"

namespace {

// This is the default width of a cell and also the step from one column to the next. A wider cell
// reaches into the next column's place, so nothing may follow it there.
constexpr double kColumn = 160;

// A page of widgets, each in a cell with its name. Nothing may stand empty or reach out of its
// cell.
class GalleryTest : public ScreenTest {
 protected:
  // Places one cell at next_, moves next_ on, and returns the widget rather than its cell, so that
  // a test can change its state, click it or aim the pointer at it before Finish takes the
  // picture.
  Actor Show(const char* what, const Value& widget, double height = 60, double width = kColumn) {
    // The name is the cell's key under root, and Finish prints it when a check fails, so it should
    // be unique on its page.
    const Actor cell = Add((std::string(what) + " cell").c_str(),
                           Table{{"resource", "Actor"}, {"position", next_}, {"size", {width, height}}});
    cell["caption"] = Table{{"resource", "Label"}, {"text", what}, {"font", FontOfSize("Font", 9)}};
    // The widget sits five points below the middle, to leave room for the caption. In a cell 60
    // high, a widget 40 high runs from 15 to 55.
    const Value place = Table{{"alignment", Center}, {"alignmentOffset", {0, 5}}};
    cell["widget"] = JoinTables(Rest{{place, widget}});
    cells_.push_back(cell);
    next_.y += height;
    // Cells run down a column and then start again at the top of the next one. The height tested
    // is that of the cell just placed, so after a cell of 60 a new column begins when fewer than
    // 60 points are left.
    if (next_.y + height > ScreenSize().y) next_ = {next_.x + kColumn, 0};
    return cell["widget"];
  }

  // Call it last, when each widget has the state that its caption promises, because sizes and
  // places are read only here. The checks are EXPECTs, so the picture is saved even when one fails
  // and can show what went wrong.
  void Finish(const char* page) {
    for (const Actor& cell : cells_) {
      const Rect room = cell.GlobalRect(), place = cell["widget"].GlobalRect();
      // The common part of two rectangles equals the second only when that one lies wholly inside
      // the first, so reaching out on any side fails.
      EXPECT_EQ(room.Common(place), place) << page << ": " << ToText(cell.name);
      // A widget without width or height could lie inside its cell and still show nothing, so its
      // area is checked as well.
      EXPECT_GT(place.size.x * place.size.y, 0) << page << ": " << ToText(cell.name);
    }
    SavePicture(page);
  }

 private:
  Point next_;
  // The test framework makes a new fixture for each test, so every page starts with no cells.
  std::vector<Actor> cells_;
};

Value Button(const char* text) {
  return Table{{"resource", "Button"}, {"image", "Button.png"}, {"text", text}, {"textWidthLimit", 100}};
}

// The further properties are joined to the basic ones, so one helper serves plain labels and those
// with limits, colours or borders.
Value Label(const char* text, double size, const Value& more = new Record) {
  const Value label = Table{{"resource", "Label"}, {"text", text}, {"font", FontOfSize("DialogLabelFont", size)}};
  return JoinTables(Rest{{label, more}});
}

Value Picture(const char* image) { return Table{{"resource", "Actor"}, {"image", image}, {"maxDimensions", {32, 32}}}; }

}  // namespace

TEST_F(GalleryTest, Buttons) {
  Show("active", Button("Play"));
  // The state is set on the actor that Show returns, after the button was built as an active one.
  Show("inactive", Button("Play")).active = false;
  Show("long German text", Button("Herausforderung annehmen"));
  Show("Japanese", Button("ゲームを始める"));
  Show("two lines", Button("Rate\nnow"));
  Show("text alone", Table{{"resource", "Button"}, {"text", "Skip"}});
  Show("check box", Table{{"resource", "CheckBox"}, {"frame", 1}});
  Show("radio button", Table{{"resource", "RadioButton"}, {"text", "Easy"}}).Call("Click");
  const Value texts = List{"One", "Two", "Three"};
  // Three rows of 26 make the height of 78. In a cell of 100 the grid runs from 16 to 94, which is
  // why the usual 60 would not do.
  Show("radio grid",
       Table{{"resource", "RadioButtonGrid"}, {"cellsize", {110, 26}}, {"size", {110, 78}}, {"radioButtons", texts}},
       100);
  const Value tip = Table{{"shortcutKey", "M"}, {"keyTipPosition", {-8, 22}}};
  const Actor highlighted = Show("highlighted, with key tip", JoinTables(Rest{{Button("Menu"), tip}}));
  const Value badge = Table{{"resource", "NotificationCircle"}},
              number = Table{{"resource", "NotificationCircle"}, {"score", 12}};
  Show("badges", Table{{"resource", "LayoutBox"}, {"margin", 8}, {"a", badge}, {"b", number}}, 50);
  const Actor pressed = Show("pressed", Button("Play"));
  // The pointer is sent only after all cells are placed. The press goes to the other button
  // without a Move before it, so that one picture can show one button highlighted and another
  // pressed.
  SendPointer({PointerEvent::Move, highlighted.GetGlobalPoint(Center), {}});
  SendPointer({PointerEvent::Down, pressed.GetGlobalPoint(Center), {}});
  Finish("buttons");
  // The press is ended only after the picture, which needs the button held down.
  SendPointer({PointerEvent::Cancel, {}, {}});
}

TEST_F(GalleryTest, Labels) {
  Show("plain", Label("Diamonds!", 24));
  Show(
      "shadow and highlight",
      Label(
          "Great job!", 26,
          Table{
              {"textColor", "Yellow"}, {"shadowColor", "Black"}, {"shadowOffset", {2, 2}}, {"highlightColor", "Red"}}));
  Show("width limit 90", Label("1,234,567 points", 24, Table{{"widthLimit", 90}}));
  // Three scripts share these limits, so their wrapping can be compared. A paragraph of the full
  // 70 points runs from 17.5 to 87.5 in a cell of 95.
  const Value paragraph = Table{{"wrapLimit", 140}, {"heightLimit", 70}};
  Show("wrapped", Label("Match three gems to dig, and reach the chest before your spins run out.", 16, paragraph), 95);
  // This text has no spaces, so its lines must be broken between characters.
  Show("wrapped, Japanese", Label("宝石を3つそろえて掘り進み、スピンがなくなる前に宝箱を見つけよう。", 16, paragraph),
       95);
  Show("wrapped, Russian", Label("Соберите три камня, чтобы добраться до сундука.", 16, paragraph), 95);
  const Value margins = Table{{"left", 12}, {"right", 12}, {"top", 4}, {"bottom", 4}},
              border = Table{{"resource", "Border"}};
  Show("margins, background, border",
       Label(
           "Boxed", 18, Table{{"showBackground", true}, {"color", "White"}, {"margins", margins}, {"border", border}}));
  // The size is larger than the text needs, otherwise the alignment to the right could not be
  // seen.
  Show(
      "aligned in its size",
      Label("right", 18,
            Table{{"size", {120, 30}}, {"showBackground", true}, {"color", "LightGray"}, {"textAlignment", MidRight}}));
  Show("bitmap font",
       Table{{"resource", "BitmapFontLabel"}, {"fontName", "ScoreFlash42.fnt"}, {"text", "1,500"}, {"color", "Red"}},
       70);
  Show("counter",
       Table{{"resource", "ScoreCounter"},
             {"score", 12345},
             {"labelProperties", Table{{"textColor", "Blue"}, {"font", "DialogTitleFont"}}}},
       70);
  Show("currency", Table{{"resource", "ScoreCounter"}, {"score", 99}, {"useCurrency", true}}, 40);
  Finish("labels");
}

TEST_F(GalleryTest, Inputs) {
  const Value paper = Table{
      {"resource", "Actor"},
      {"image", "textBox.png"},
      {"resizeOnSetImage", false},
      {"size", {150, 36}},
      {"zorder", -1}};
  Show("text box",
       Table{{"resource", "TextBox"}, {"size", {150, 36}}, {"boxSize", {140, 36}}, {"alpha", 0}, {"paper", paper}});
  // The text box gets the text without being tapped first, so this must come after the box is
  // shown.
  SendText("Jörg 山田");
  Tap(Show("slider", Table{{"resource", "Scrollbar"}, {"size", {150, 30}}}));
  const Actor row = Show(
      "row, the second hidden",
      Table{{"resource", "LayoutBox"},
            {"margin", 6},
            {"a", Picture("Heart.png")},
            {"b", Picture("Heart.png")},
            {"c", Picture("Gold_1bar.png")},
            {"d", Picture("Trick_Hammer.png")}});
  row["b"].visible = false;
  // Hiding an actor is followed by an explicit LayOut, and the two checks below measure its
  // result.
  row.Call("LayOut");
  // The third picture starts one margin of 6 after the first, so the hidden one takes up neither
  // its width nor a second margin.
  EXPECT_EQ(row["c"].GetGlobalPoint(TopLeft).x, row["a"].GetGlobalPoint(TopRight).x + 6);
  // The row ends where its last picture ends, so it has shrunk by what was hidden.
  EXPECT_EQ(row["d"].GetGlobalPoint(TopRight).x, row.GetGlobalPoint(TopRight).x);
  Show("busy", Table{{"resource", "ActivityIndicator_Circles_20x20"}}, 40);
  Show("player's picture",
       Table{{"resource", "PlayerPicture"}, {"image", "PlayerPic_Empty.png"}, {"goalSize", {40, 40}}});
  // This cell is two columns wide, while Show moves on by one at most, so it stands last on the
  // page.
  const Actor list = Show("list", Table{{"resource", "ListBox"}, {"size", {290, 150}}}, 170, 2 * kColumn);
  list.Call("SetRows",
            {List{
                Table{{"title", "Ann Berry"}, {"text", "Sent you a life. Send one back?"}, {"checked", true}},
                Table{{"title", "山田太郎"}, {"text", "ライフを贈りました。お返ししますか？"}, {"image", "Heart.png"}},
                Table{{"title", "Carl"}},
            }});
  Wait(100);
  Finish("inputs");
}

TEST_F(GalleryTest, StockButtons) {
  // Each name serves as both the caption and the resource, so a new stock button needs only its
  // name here.
  for (const char* name :
       {"NextArrowButton", "PrevArrowButton", "CancelButton", "YesButton", "NoButton", "ChangeNameButton",
        "ClearPlayerButton", "ChangeButton", "UpdateButton", "OkayButton", "OptionsButton", "QuitButton",
        "SmallOptionsButton", "SmallQuitButton", "NextButton", "PrevButton"}) {
    Show(name, Table{{"resource", name}});
  }
  Finish("stock buttons");
}

TEST_F(GalleryTest, FramesAndWindowButtons) {
  // The body is the same each time, so the pictures differ only in the border.
  const auto framed = [](const Value& border) -> Value {
    return Table{{"resource", "Actor"}, {"color", "Yellow"}, {"size", {130, 50}}, {"border", border}};
  };
  for (const char* alignment : {"Outside", "Center", "Inside"}) {
    // Even wholly outside, a border of 5 makes the body 140 by 60, which still fits into 160 by
    // 80.
    Show(alignment, framed(Table{{"resource", "Border"}, {"borderAlignment", alignment}, {"thickness", 5}}), 80);
  }
  Show("labeled border", framed(FindGlobal("LabeledLineBorder")), 80);
  Show("network status", Table{{"resource", "NetworkStatusButton"}}, 80)["background"].visible = true;
  Show("draggable", Table{{"resource", "Draggable"}, {"image", "Heart.png"}}, 80);
  for (const char* name : {"MinimizeAppButton", "RestoreAppButtonNormal", "RestoreAppButtonMac", "CloseAppButtonNormal",
                           "CloseAppButtonMac"}) {
    Show(name, Table{{"resource", name}});
  }
  Finish("frames and window buttons");
}

// An effect of each kind, a quarter of a second after its start.
TEST_F(GalleryTest, Particles) {
  root.color = "VeryDarkGray";
  Add("hgeParticleLayer", Table{{"class", "hgeParticleLayer"}});
  const char* const effects[] = {
      "StarBurst2", "StarToss1", "GoldToss1", "JumpSparkle1", "ObjectSparkle1", "Shine1",   "Explosion1", "BrightTrail",
      "Poof1",      "Launch1",   "Fire_1",    "Confetti1",    "WoodBreak1",     "Balloon1", "Aura1"};
  for (int i = 0; const char* effect : effects) {
    const Actor label = Add(effect, Label(effect, 9, Table{{"textColor", "White"}}));
    // Three effects stand in a row. The eighth, with i = 7, gets column 1 and row 2, so its label
    // is centred at 160, 275. The division i / 3 must stay one of whole numbers, or the rows would
    // slant.
    label.center = {55 + 105.0 * (i % 3), 85 + 95.0 * (i / 3)};
    EXPECT_TRUE(FireParticle(label, effect, Center, {}, Point{0, -30})) << effect;
    ++i;
  }
  Wait(250);
  // The labels were added without Show, so there are no cells to check and the picture is saved
  // directly.
  SavePicture("particles");
}
