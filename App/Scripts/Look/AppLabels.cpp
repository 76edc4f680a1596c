// The game's label styles: the families of dialog texts and titles.

#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"

// Defines label styles as templates that inherit from each other by name. DialogLabel is the root
// of both families, the body texts through AppDialogLabel and the titles through
// AppTitleDialogLabel; a variant mostly changes the font and keeps the rest. A change near the
// root therefore reaches many styles, while one at the end of a chain stays local.
MODULE(AppLabels)

// The engine gives the titles of all dialogs these properties.
TEMPLATE(DialogTitleLabel) {
  return Table{
      {"resource", "Label"},
      {"class", "Label"},
      {"font", "AppDialogTitleFont"},
      {"fgColor", "White"},
      {"alignment", MidTop},
      {"alignmentOffset", {0, 80}},
  };
}

TEMPLATE(DialogLabel) { return Table{{"resource", "Label"}, {"font", "DialogFont"}, {"fgColor", "White"}}; }

TEMPLATE(AwardNameLabel) {
  return Table{
      {"resource", "DialogLabel"},
      {"fgColor", "Black"},
      {"alignment", Center},
      {"alignmentOffset", {0, 0}},
      {"lineSpacing", 10},
      {"wrapLimit", 50},
  };
}

// Both edges have their colour and offset but an alpha of 0, so they don't show until a user of
// the template raises the alpha.
TEMPLATE(GameLabelChunkier) {
  return Table{
      {"resource", "Label"},
      {"text", ""},
      {"font", FontOfSize("AppButtonFont", 36)},
      {"fgColor", "Rillane_Black"},
      {"highlightColor", "Rillane_Grey"},
      {"highlightOffset", {1, 1}},
      {"highlightAlpha", 0},
      {"shadowColor", "Rillane_Shadow"},
      {"shadowOffset", {-1, -1}},
      {"shadowAlpha", 0},
  };
}

// A second base for labels: a pale edge that lifts dark letters off wood and paper.
TEMPLATE(PaleTextEdge) {
  // The edge is drawn twice in the same colour, one step up and to the left and one step down and
  // to the right, with the lower one stronger, 150 against 50.
  return Table{
      {"resource", "Base"},
      {"highlightColor", "Rillane_White"},
      {"highlightOffset", {-1, -1}},
      {"highlightAlpha", 50},
      {"shadowColor", "Rillane_White"},
      {"shadowOffset", {1, 1}},
      {"shadowAlpha", 150},
  };
}

// Body texts

TEMPLATE(AppDialogLabel) {
  return Table{{"resource", "DialogLabel"}, {"font", "DialogBoldFont"}, {"fgColor", "Rillane_DarkBrown"}};
}
TEMPLATE(AppDialogLabel_small) {
  return Table{{"resource", "AppDialogLabel"}, {"font", FontOfSize("DialogBoldFont", 22)}};
}
TEMPLATE(AppDialogDataLabel) { return Table{{"resource", "AppDialogLabel"}, {"font", FontOfSize("DialogFont", 22)}}; }
TEMPLATE(AppDialogDataLabel_small) {
  return Table{{"resource", "AppDialogDataLabel"}, {"font", FontOfSize("DialogFont", 20)}};
}
TEMPLATE(AppDialogDataLabel_smaller) {
  return Table{{"resource", "AppDialogDataLabel"}, {"font", FontOfSize("DialogFont", 18)}};
}
TEMPLATE(AppDialogSmallLabel) {
  // Inherits from DialogLabel directly, so it has to set the brown itself; otherwise the text
  // would be white.
  return Table{{"resource", "DialogLabel"}, {"font", FontOfSize("DialogFont", 20)}, {"fgColor", "Rillane_DarkBrown"}};
}
TEMPLATE(AppDialogTinyLabel) { return Table{{"resource", "AppDialogLabel"}, {"font", FontOfSize("DialogFont", 16)}}; }
// Names the font that AppDialogLabel has already, so it stays bold if that one changes.
TEMPLATE(AppDialogBoldLabel) { return Table{{"resource", "AppDialogLabel"}, {"font", "DialogBoldFont"}}; }
TEMPLATE(AppDialogBoldLabel_small) {
  // PaleTextEdge sets nothing but the highlight and shadow, so the colour of the letters still
  // comes from AppDialogLabel.
  return Table{{"resources", {"AppDialogLabel", "PaleTextEdge"}}, {"font", FontOfSize("DialogBoldFont", 22)}};
}
TEMPLATE(AppDialogBigBoldLabel_white) {
  return Table{
      {"resource", "AppDialogLabel"},
      {"font", FontOfSize("DialogBoldFont", 70)},
      {"fgColor", "White"},
      {"highlightColor", "DarkBlue"},
      {"highlightOffset", {-1, -1}},
      {"highlightAlpha", 255},
      {"shadowColor", "DarkBlue"},
      {"shadowOffset", {1, 1}},
      {"shadowAlpha", 255},
  };
}
TEMPLATE(TextLabel) {
  // The label's centre is placed 280 below the middle of its parent's upper edge.
  return Table{
      {"resource", "AppDialogSmallLabel"},
      {"alignment", Center},
      {"alignTo", MidTop},
      {"alignmentOffset", {0, 280}},
      {"wrapLimit", 250},
  };
}

// Titles

TEMPLATE(AppTitleDialogLabel) {
  return Table{
      {"resources", {"DialogLabel", "PaleTextEdge"}},
      {"font", "DialogTitleFont"},
      {"fgColor", "Rillane_DarkBrown"},
  };
}
TEMPLATE(AppTitleDialogLabel_UI2) {
  return Table{
      {"resource", "AppTitleDialogLabel"},
      {"font", FontOfSize("DialogTitleFont", 22)},
      {"alignment", MidTop},
      {"alignmentOffset", {0, 4}},
      {"widthLimit", 200},
  };
}
TEMPLATE(AppTitleDialogLabel_UI2_bigger) {
  return Table{
      {"resource", "AppTitleDialogLabel"},
      {"font", FontOfSize("DialogTitleFont", 26)},
      {"alignment", MidTop},
      {"alignmentOffset", {0, 6}},
      {"widthLimit", 200},
  };
}
TEMPLATE(AppTitleDialogLabel_big) {
  // Raises the highlight from 50 to the shadow's 150, so that the large letters get an equally
  // strong edge on both sides.
  return Table{{"resource", "AppTitleDialogLabel"}, {"font", "DialogTitleFont_big"}, {"highlightAlpha", 150}};
}
TEMPLATE(AppTitleDialogLabel_bigger) {
  return Table{{"resource", "AppTitleDialogLabel"}, {"font", "DialogTitleFont_bigger"}};
}
TEMPLATE(AppTitleDialogLabel_small) {
  return Table{{"resource", "AppTitleDialogLabel"}, {"font", "DialogTitleFont_small"}};
}
TEMPLATE(AppTitleDialogLabel_smaller) {
  // The font is all that the small title changes, and it is replaced here, so the result equals
  // one built on AppTitleDialogLabel.
  return Table{{"resource", "AppTitleDialogLabel_small"}, {"font", "DialogTitleFont_smaller"}};
}
