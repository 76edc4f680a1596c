/*
 * Builds scrolling lists and fills them row by row. ScrollList describes a list, and once that has
 * become an actor, AddListRow puts rows at the end of the content inside it. The height of that
 * content is the state that passes from one row to the next. RowButton describes children for such
 * a row, and SparkleRow plays its particles in the row's own hgeParticles layer.
 */
#include "App/Scripts/AppDialogs/Shop/Lists.h"

#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Random.h"
#include "Host/Widgets/ScrollableAreaObject.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

namespace {

// The cast is not checked, so the list must be an actor made from ScrollList or another
// ScrollableArea.
Actor ContentOf(const Actor& list) { return static_cast<ScrollableAreaObject&>(list.object()).Content(); }

}  // namespace

Value ScrollList(Point size, Point offset, const Value& more) {
  return With(Placed("ScrollableArea", MidTop, offset,
                     Table{{"DisplayDimensions", size}, {"horizontalScrollLocked", true}}), more);
}

Actor AddListRow(const Actor& list, const Value& properties) {
  const Actor content = ContentOf(list), row = CreateInstance(properties);
  // The content's height already includes the last row's bottom margin, so margins add up instead
  // of overlapping. With margins of 4 and 3 and rows of 60, the first row starts at 4 and leaves a
  // height of 67, and the second starts at 71.
  const double top = content.height + row["MarginTop"].Number();
  content.AddChild(row);
  row.position = {(list.width - row.width) / 2, top};
  content.size = {list.width, top + row.height + row["MarginBottom"].Number()};
  return row;
}

Value RowButton(const char* name, const Value& alignment, Point offset, const Value& more) {
  // Shared by the button and its bevel, so that their centres coincide. The bevel's zorder of 1
  // keeps it beneath the button's 2.
  const Value place = Table{{"alignment", Center}, {"alignTo", alignment}, {"alignmentOffset", offset}};
  const Value button = Table{
      {"resource", "EndGameDialogBigButton"},
      {"image", "ButtonPlastic_Small_Green.png"},
      {"font", FontOfSize("MapButtonFont", 20)},
      {"textWidthLimit", 70},
      {"zorder", 2},
  };
  const Value bevel = Table{{"resource", "Actor"}, {"image", "ButtonPlastic_Small_WoodOutline.png"}, {"zorder", 1}};
  // `more` reaches the button alone, so an offset passed in it would move the button out of its
  // frame.
  return Table{{name, With(With(button, place), more)}, {"ButtonBevel", With(bevel, place)}};
}

void SparkleRow(const Actor& row, const char* picture) {
  FireParticle(row[picture], "GoldSparkle1", Center, row["hgeParticles"]);
  // The random pause holds up the calling script, so rows sparkled in a loop follow each other
  // unevenly.
  ScriptDelay(RandomInteger(30, 1000), "DialogTimers");
}
