/*
 * Builds the tables for a scrolling list, its rows, foot and tabs, and fills the list once the
 * dialog exists. The template nests the list under the name `ScrollableArea`, and the functions
 * that take a dialog look it up by that name again. Rows are stacked one at a time, each placed
 * from the one before it, so they must be added in the order in which they are to stand.
 */
#include "App/Scripts/AppDialogs/Kit/Lists.h"

#include "App/Scripts/Look/Placed.h"
#include "Host/Widgets/ScrollableAreaObject.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/ListBox.h"

Value ScrollList(double y, Point size, const Value& more) {
  return With(Placed("ScrollableArea", MidTop, {0, y},
                     Table{{"DisplayDimensions", size}, {"horizontalScrollLocked", true}}), more);
}

// The dialog must have this child and it must be a scrollable area: the cast is to a reference and
// throws std::bad_cast for another type.
ScrollableAreaObject& ListOf(const Actor& dialog) {
  return dynamic_cast<ScrollableAreaObject&>(dialog.FindChild("ScrollableArea").object());
}

// The margins of neighbours add up. Below a row at 10 that is 65 high with a `MarginBottom` of 10,
// a row with a `MarginTop` of 5 starts at 5 + 10 + 65 + 10 = 90. Rows placed earlier are not moved
// again if one changes its height later.
Actor AddRow(const Actor& dialog, const Value& properties) {
  ScrollableAreaObject& list = ListOf(dialog);
  const Actor row = CreateInstance(properties);
  // A row need not set its margins; a missing one counts as 0.
  const auto margin = [](const Actor& of, const char* side) { return of[side] ? of[side].Number() : 0; };
  double top = margin(row, "MarginTop");
  // The rows are read before the new one is added; otherwise it would find itself as the last and
  // be placed below itself. In an empty list only its own top margin counts.
  if (const std::vector<Actor> rows = ListedRows(dialog); !rows.empty()) {
    const Actor& last = rows.back();
    top += last.position.y + last.height + margin(last, "MarginBottom");
  }
  list.Content().AddChild(&row.object());
  row.position = {(list.Width() - row.width) / 2, top};
  return row;
}

std::vector<Actor> ListedRows(const Actor& dialog) { return Actor(ListOf(dialog).Content()).children(); }

// The content moves up by the row's distance from its top, hence the minus: a row at 90 needs a
// scroll position of -90.
void ScrollToRow(const Actor& dialog, const Actor& row) { ListOf(dialog).SetScrollPosition({0, -row.position.y}); }

Value BannerRow(const Value& children) {
  return With(Table{
      {"resource", "Actor"},
      {"image", "Dialog_Banner.png"},
      {"size", {kBannerWidth, 65}},
      {"resizeOnSetImage", false},
      {"MarginBottom", 10},
  }, children);
}

Value RowButton(const std::string& key, const Value& more) {
  return With(PlacedText("EndGameDialogBigButton", key, MidRight, {-8, 0}, Table{
      {"image", "ButtonPlastic_Small_Green.png"},
      {"font", FontOfSize("MapButtonFont", 20)},
      {"textWidthLimit", 72},
      {"buttonClosesDialog", true},
      {"zorder", 1},
  }), more);
}

// The height is left at Foot's default of 69, as the two buttons share one row. The box belongs to
// `CheckAllButton`, whose text is shifted by 16 to make room for it.
Foot FootOfTickedList(const char* acceptKey) {
  const Value box = Placed("AppCheckBox", MidLeft, {8, -1}, Table{{"size", {26, 26}}, {"rolloverable", false}});
  return {Table{
      {"AcceptButton", PlacedText("AppButtonMediumSmall", acceptKey, BottomRight, {-22, kFootY},
                                  Table{{"enterKey", true}, {"shortcutKey", "o"}, {"buttonClosesDialog", true}})},
      {"CheckAllButton", PlacedText("AppButtonMediumSmall", "Check all", BottomLeft, {22, kFootY}, Table{
          {"size", {146, 38}},
          {"textAlignmentOffset", {16, 0}},
          {"textWidthLimit", 90},
          {"checkBox", CheckedFromOutside(box)},
      })},
  }};
}

int CountTicked(const Actor& dialog) { return static_cast<int>(ListOf(dialog).CheckedRows().AsRecord().Length()); }

// Tabs stand 2 apart and evenly about the middle. Three of 74 lie at -76, 0 and 76, two at -38 and
// 38; dividing by 2.0 keeps the half step that an even count needs.
Value TabButton(const char* base, const std::string& key, int index, int count, double width) {
  return PlacedText(base, key, Center, {(index - (count - 1) / 2.0) * (width + 2), 0},
                    Table{{"size", {width, 36}}, {"resizeOnSetImage", false}, {"textWidthLimit", width - 8}});
}

// It goes through every child of the tab's parent, so that parent should hold only tabs, each with
// both property tables.
void SelectTab(const Actor& tab) {
  for (const Actor& other : tab.parent().children()) {
    other.ApplyProperties(other[other == tab ? "selectedProperties" : "deselectedProperties"]);
  }
}
