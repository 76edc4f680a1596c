// The labels of dialogs that a host builds itself. The empty ones are there for a game to define anew.

#include "Host/Actor/Alignment.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/CommonDialogs/StockParts.h"
#include "OrvoEngine/Scripts/Font.h"

// Defines labels as templates that other tables take up by name through the field resource, as
// GameTipDialog does with the header and the subheader.
MODULE(CommonDialogs)

TEMPLATE(EnterNameTitleLabel) { return Table{}; }
TEMPLATE(GamePausedTitleLabel) { return Table{}; }
TEMPLATE(LoadGameTitleLabel) { return Table{}; }
TEMPLATE(GamePausedText) { return Table{}; }
TEMPLATE(LoadGameText) { return Table{{"resource", "Label"}, {"font", "DialogLabelFont"}}; }

TEMPLATE(EnterNameLabel) {
  const Value label = stock::PlacedLabel("Enter Name:", "Black", "DialogLabelFont", MidTop, {0, 95});
  label.Set("shadowColor", "White");
  return label;
}

TEMPLATE(ProfileLabel) { return stock::PlacedLabel("", "Black", "DialogLabelFont", MidBottom, {0, -90}); }

TEMPLATE(CommonDialogHeader) {
  // The text is left empty for whoever takes up the template, who passes his own beside the
  // resource.
  const Value label = stock::Within({260, 34},
      stock::PlacedLabel("", "Black", FontOfSize("DialogTitleFont", 26), MidTop, {0, 14}));
  label.Set("name", "Header");
  return label;
}

TEMPLATE(CommonDialogSubHeader) {
  // The header starts at 14 and is 34 high, so the subheader at 48 follows it without a gap; a
  // change to one has to be matched in the other.
  const Value label = stock::Within({260, 34},
      stock::PlacedLabel("Your App's Name Here", "White", FontOfSize("DialogTitleFont", 26), MidTop, {0, 48}));
  label.Set("name", "SubHeader");
  label.Set("shadowColor", "VeryDarkGray");
  return label;
}

// Only the header gets a text here, so the subheader keeps its placeholder.
TEMPLATE(GameTipDialog) {
  return Table{
      {"header", Table{{"resource", "CommonDialogHeader"}, {"text", "Game Tip!"}}},
      {"subHeader", Table{{"resource", "CommonDialogSubHeader"}}},
  };
}
