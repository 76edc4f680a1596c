// A text in a font of large, coloured, outlined characters, which names its size in its file's name:
// "ScoreFlash42.fnt".

#include "Host/Core/Table.h"
#include "Host/Widgets/LabelObject.h"

namespace {

class BitmapFontLabelObject : public LabelObject {
 public:
  std::string FontName() const { return fontName_; }
  void SetFontName(std::string name) {
    fontName_ = std::move(name);
    UpdateFont();
  }
  double Advance() const { return advance_; }
  void SetAdvance(double offset) {
    advance_ = offset;
    UpdateFont();
  }

 protected:
  Value ShownColor() const override { return ColorValue().IsNone() ? Value("White") : ColorValue(); }
  double OutlineWidth() const override { return FontSize() / 22; }  // it is read on any ground

 private:
  void UpdateFont() {
    constexpr double kUsualSize = 32;
    const size_t digits = fontName_.find_first_of("0123456789");
    const double size = digits == fontName_.npos ? kUsualSize : std::stod(fontName_.substr(digits));
    font = Table{{"fontName", fontName_}, {"fontSize", size}, {"characterSpacingAdjustment", advance_}};
    OnPropertySet();
  }

  std::string fontName_;
  double advance_ = 0;  // added to the width of each character
};

using B = BitmapFontLabelObject;

const ActorClass bitmapFontLabelClass("BitmapFontLabel", &LabelObject::kClass, NewActor<BitmapFontLabelObject>,
                                      {AccessRow<&B::FontName, &B::SetFontName>("fontName"),
                                       AccessRow<&B::Advance, &B::SetAdvance>("xAdvanceOffset")});

}  // namespace
