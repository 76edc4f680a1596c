#include "OrvoEngine/Scripts/CommonDialogs/StockParts.h"

#include "Host/Actor/Actor.h"

namespace stock {

Value PlacedLabel(const std::string& text, const char* color, const Value& font, const char* anchor, Point offset) {
  return Table{
      {"resource", "Label"},
      {"text", text},
      {"fgColor", color},
      {"font", font},
      {"alignment", anchor},
      {"alignTo", anchor},
      {"alignmentOffset", offset},
  };
}

// The same label, whose text shrinks to stay within that room: the game's fonts are larger than the engine's.
Value Within(Point room, const Value& label) {
  label.Set("widthLimit", room.x);
  label.Set("heightLimit", room.y);
  return label;
}

// In the wooden head of bkgDialogLarge.png, clear of the close button.
Value Heading(const std::string& text, double y) {
  return Within({190, 34}, PlacedLabel(text, "Black", "DialogLabelFont", MidTop, {0, y}));
}

Value CloseButton(const char* image, Point offset) {
  return Table{
      {"resource", "CancelButton"},
      {"image", image},
      {"text", ""},
      {"alignment", TopRight},
      {"alignmentOffset", offset},
      {"buttonClosesDialog", true},
  };
}

}  // namespace stock
