// The stock credits.

#include "Host/Actor/Alignment.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/CommonDialogs/StockParts.h"

// Builds the table of a 320 by 400 credits dialog, whose list of pages holds a single one, a title
// over a placeholder text that CreditsPage puts together.
MODULE(CommonDialogs)

namespace {

// The title is held to a height of 40 and starts 10 from the top, so the text at 50 begins right
// where it ends.
Value CreditsPage() {
  const Value title =
      stock::Within({280, 40}, stock::PlacedLabel("credits", "White", "DialogTitleFont", MidTop, {0, 10}));
  title.Set("shadowColor", "VeryDarkGray");
  return Table{
      {"resource", "Actor"},
      {"autoFillParent", true},
      {"Title_Label", title},
      {"children", List{stock::PlacedLabel("Place credits here.\n", "Black", "CreditsLabelFont", MidTop, {0, 50})}},
  };
}

}  // namespace

TEMPLATE(CreditsDialog) {
  // The page's area takes the upper 280 of 400. The okay button, 36 high and 50 above the lower
  // edge, covers 314 to 350 and so stays clear of it.
  return Table{
      {"resource", "Dialog"},
      {"title", ""},
      {"color", "#dda060"},
      {"size", {320, 400}},
      {"alignment", Center},
      {"pageContent", Table{
          {"resource", "Actor"},
          {"size", {316, 280}},
          {"alignment", MidTop},
          {"alignTo", MidTop},
          {"border", Table{{"resource", "Border"}, {"thickness", 2}}},
      }},
      {"pages", List{CreditsPage()}},
      {"OkayButton", Table{
          {"resource", "OkayButton"},
          {"size", {90, 36}},
          {"alignment", MidBottom},
          {"alignmentOffset", {0, -50}},
          {"buttonClosesDialog", true},
      }},
      {"NextButton", Table{{"resource", "NextButton"}, {"alignment", BottomRight}, {"alignmentOffset", {-25, -50}}}},
      {"PrevButton", Table{{"resource", "PrevButton"}, {"alignment", BottomLeft}, {"alignmentOffset", {25, -50}}}},
  };
}
