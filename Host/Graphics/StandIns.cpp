#include "Host/Graphics/StandIns.h"

#include <algorithm>
#include <array>
#include <cctype>
#include <cstdio>
#include <string_view>

#include "Host/Core/Assets.h"

namespace {

struct Sign {
  std::string_view name;
  const char* path;  // in a square of 100 by 100, filled with the colour
  Color color;       // unless the picture's name says another
};

constexpr Color kGold{244, 190, 48};
constexpr Color kRed{222, 66, 70};
constexpr Color kGreen{92, 184, 70};
constexpr Color kBlue{66, 146, 222};
constexpr Color kBrown{150, 104, 62};
constexpr Color kCream{253, 242, 214};
constexpr Color kGrey{150, 156, 162};
constexpr Color kWhite{255, 255, 255};
constexpr Color kBlack{0, 0, 0};

// clang-format off
constexpr Sign kSigns[] = {
    {"across",   "M4 50 28 22 28 40 72 40 72 22 96 50 72 78 72 60 28 60 28 78Z", kBlue},
    {"bar",      "M22 34 78 34 94 72 6 72Z", kGold},
    {"bars",     "M14 4h10v92h-10z M45 4h10v92h-10z M76 4h10v92h-10z", kGrey},
    {"bomb",     "M46 30a33 33 0 1 0 16 2l8-12 12 2 2-8-18-4-12 18z", {70, 74, 92}},
    {"check",    "M8 54 24 38 42 56 78 14 94 30 42 88Z", kGreen},
    {"chest",    "M10 44q0-28 26-28h28q26 0 26 28z M10 50h32v12h16v-12h32v36h-80z", kBrown},
    {"cross",    "M20 8 50 36 80 8 92 20 64 50 92 80 80 92 50 64 20 92 8 80 36 50 8 20Z", kRed},
    {"crown",    "M8 24 30 48 50 12 70 48 92 24 84 84 16 84Z", kGold},
    {"cup",      "M26 10h48v8h18q0 30-22 32-4 12-14 14v12h16v12h-44v-12h16v-12q-10-2-14-14-22-2-22-32h18z", kGold},
    {"diamond",  "M28 14 72 14 94 40 50 92 6 40Z", kBlue},
    {"down",     "M36 8h28v44h22l-36 42-36-42h22z", kGold},
    {"flag",     "M12 6h8v88h-8z M24 10q32 14 66 0l-12 24 12 24q-34 14-66 0z", kRed},
    {"flask",    "M36 6h28v8h-6v24l30 46q4 10-8 10h-60q-12 0-8-10l30-46v-24h-6z", {96, 196, 200}},
    {"gear",     "M42 4h16l3 13 9 4 12-7 11 11-7 12 4 9 13 3v16l-13 3-4 9 7 12-11 11-12-7-9 4-3 13h-16l-3-13-9-4-12 7-11-11 7-12-4-9-13-3v-16l13-3 4-9-7-12 11-11 12 7 9-4z", kGrey},
    {"gift",     "M8 30h36v12h-36z M56 30h36v12h-36z M12 46h32v46h-32z M56 46h32v46h-32z M47 30h6v62h-6z M48 27q-30 0-24-16 14-8 24 16z M52 27q30 0 24-16-14-8-24 16z", kRed},
    {"heart",    "M50 92Q4 56 6 32 10 8 32 8 44 8 50 24 56 8 68 8 90 8 94 32 96 56 50 92Z", kRed},
    {"left",     "M8 50 52 10 52 34 92 34 92 66 52 66 52 90Z", kGold},
    {"lock",     "M18 46h8v-14q2-24 24-24t24 24v14h8v46h-64z M38 46h24v-14q-2-12-12-12t-12 12z", kGold},
    {"medal",    "M24 4h22l4 20 4-20h22l-10 34h-32z M50 36a29 29 0 1 0 .1 0z", kGold},
    {"note",     "M36 12 84 4v62a14 12 0 1 1-10-12v-28l-28 5v45a14 12 0 1 1-10-12z", {120, 84, 190}},
    {"plus",     "M38 8h24v30h30v24h-30v30h-24v-30h-30v-24h30z", kGreen},
    {"question", "M24 32q0-26 27-26 27 0 27 25 0 16-20 24v11h-16v-20q20-6 20-15 0-10-11-10-11 0-11 11z M50 74a10 10 0 1 0 .1 0z", kBlue},
    {"right",    "M92 50 48 10 48 34 8 34 8 66 48 66 48 90Z", kGold},
    {"star",     "M50 4 64 35 97 39 73 62 79 95 50 79 21 95 27 62 3 39 36 35Z", kGold},
    {"ticket",   "M4 24h92v16q-12 0-12 10t12 10v16h-92v-16q12 0 12-10t-12-10z", {238, 130, 80}},
    {"turn",     "M50 10a40 40 0 1 1-38 28l14 5a25 25 0 1 0 24-18v15l-26-23 26-22z", kGold},
    {"upright",  "M50 4 78 28 60 28 60 72 78 72 50 96 22 72 40 72 40 28 22 28Z", kBlue},
    {"web",      "M48 2h4v96h-4z M2 48h96v4h-96z M14 10 90 86 86 90 10 14Z M86 10 90 14 14 90 10 86Z M50 22 78 50 50 78 22 50Z M50 28 28 50 50 72 72 50Z", {226, 226, 236}},
};

struct NamedColor {
  std::string_view word;
  Color color;
  std::string_view gem;  // the outline of a gem of this colour, in a square of 100 by 100
};

// The first word that the name contains counts.
constexpr NamedColor kColors[] = {
    {"green",  {86, 186, 68},   "M28 5 72 5 95 28 95 72 72 95 28 95 5 72 5 28Z"},
    {"blue",   {56, 136, 226},  "M50 3 95 50 50 97 5 50Z"},
    {"red",    {224, 58, 62},   "M50 4 96 38 78 93 22 93 4 38Z"},
    {"purple", {152, 84, 204},  "M50 4 91 27 91 73 50 96 9 73 9 27Z"},
    {"yellow", {250, 208, 50},  "M50 6 97 90 3 90Z"},
    {"orange", {246, 144, 40},  "M50 5a45 45 0 1 0 .1 0z"},
    {"pink",   {240, 128, 176}, ""},
    {"white",  {240, 240, 244}, ""},
    {"silver", {184, 192, 204}, ""},
    {"bronze", {200, 130, 76},  ""},
    {"gold",   kGold,           ""},
    {"wood",   kBrown,          ""},
    {"off",    {176, 176, 176}, ""},
    {"empty",  {176, 176, 176}, ""},
    {"disabled", {176, 176, 176}, ""},
};
// clang-format on

Color Mix(Color from, Color to, double part) {
  auto mix = [&](int a, int b) { return uint8_t(a + (b - a) * part); };
  return {mix(from.red, to.red), mix(from.green, to.green), mix(from.blue, to.blue)};
}

Color Light(Color color) { return Mix(color, kWhite, 0.35); }
Color Dark(Color color) { return Mix(color, kBlack, 0.35); }

// Whether one of the words that make up a name like "GemRed_88" or "button_big_white" is this one.
bool HasWord(const std::string& name, std::string_view word) {
  const size_t start = PlainName(name).find(word);
  if (start == std::string::npos) return false;
  auto isLower = [&](size_t i) { return i < name.size() && std::islower(uint8_t(name[i])); };
  const bool isStart = start == 0 || !std::isalpha(uint8_t(name[start - 1])) || !isLower(start);
  return isStart && !isLower(start + word.size());
}

const NamedColor* ColorInName(const std::string& name) {
  const auto found = std::find_if(std::begin(kColors), std::end(kColors),
                                  [&](const auto& color) { return HasWord(name, color.word); });
  return found == std::end(kColors) ? nullptr : found;
}

const Sign* FindSign(std::string_view name) {
  const auto found = std::find_if(std::begin(kSigns), std::end(kSigns),
                                  [&](const Sign& sign) { return sign.name == name; });
  return found == std::end(kSigns) ? nullptr : found;
}

// Things without a colour of their own differ at least from each other.
Color ColorByChance(const std::string& plainName) {
  constexpr Color kSoft[] = {{140, 190, 226}, {246, 190, 130}, {166, 208, 150}, {226, 166, 190},
                             {190, 172, 224}, {236, 212, 130}, {150, 206, 200}, {214, 176, 150}};
  uint32_t sum = 7;
  for (char letter : plainName) sum = sum * 31 + uint8_t(letter);
  return kSoft[(sum >> 4) % std::size(kSoft)];
}

// Collects the elements of an SVG picture.
class Drawing {
 public:
  explicit Drawing(Point size) : size_(size) {}

  Point size() const { return size_; }

  // Fills from top to bottom with the two colours.
  Drawing& Shade(const char* id, Color top, Color bottom) {
    return Add(
        "<linearGradient id=\"%s\" x2=\"0%%\" y2=\"100%%\"><stop offset=\"0\" "
        "stop-color=\"%s\"/><stop offset=\"1\" stop-color=\"%s\"/></linearGradient>",
        id, Hex(top).data(), Hex(bottom).data());
  }
  Drawing& RoundedRect(Rect r, double radius, const char* fill, double opacity = 1) {
    radius = std::min({radius, r.size.x / 2, r.size.y / 2});
    return Add(
        "<rect x=\"%g\" y=\"%g\" width=\"%g\" height=\"%g\" rx=\"%g\" fill=\"%s\" "
        "fill-opacity=\"%g\"/>",
        r.position.x, r.position.y, r.size.x, r.size.y, radius, fill, opacity);
  }
  Drawing& RoundedRect(Rect r, double radius, Color fill, double opacity = 1) {
    return RoundedRect(r, radius, Hex(fill).data(), opacity);
  }
  Drawing& Ellipse(Point center, Point radius, const char* fill, double opacity = 1) {
    return Add("<ellipse cx=\"%g\" cy=\"%g\" rx=\"%g\" ry=\"%g\" fill=\"%s\" fill-opacity=\"%g\"/>",
               center.x, center.y, radius.x, radius.y, fill, opacity);
  }
  Drawing& Ellipse(Point center, Point radius, Color fill, double opacity = 1) {
    return Ellipse(center, radius, Hex(fill).data(), opacity);
  }
  // A path drawn in a square of 100 by 100, fitted into the place.
  Drawing& Path(const char* path, Rect place, Color fill, Color stroke, double strokeWidth) {
    const double scale = std::min(place.size.x, place.size.y) / 100;
    const Point corner = place.position + (place.size - Point{100 * scale, 100 * scale}) * 0.5;
    return Add(
        "<path transform=\"translate(%g %g) scale(%g)\" d=\"%s\" fill=\"%s\" stroke=\"%s\" "
        "stroke-width=\"%g\" stroke-linejoin=\"round\"/>",
        corner.x, corner.y, scale, path, Hex(fill).data(), Hex(stroke).data(), strokeWidth);
  }
  Drawing& Add(const char* format, auto... values) {
    const int length = std::snprintf(nullptr, 0, format, values...);
    const size_t end = content_.size();
    content_.resize(end + length + 1);
    std::snprintf(&content_[end], length + 1, format, values...);
    content_.pop_back();
    return *this;
  }

  std::string Svg() const {
    return Drawing({}).Add("<svg width=\"%g\" height=\"%g\">", size_.x, size_.y).content_ +
           content_ + "</svg>";
  }

 private:
  static std::array<char, 8> Hex(Color c) {
    std::array<char, 8> text;
    std::snprintf(text.data(), text.size(), "#%02x%02x%02x", c.red, c.green, c.blue);
    return text;
  }

  Point size_;
  std::string content_;
};

Rect Inset(Rect rect, double by) {
  return {rect.position + Point{by, by}, rect.size - Point{2 * by, 2 * by}};
}

// How a button's colour shows its state: active, disabled, highlighted, pressed.
Color InState(Color color, int frame) {
  switch (frame) {
    case 1:
      return Mix(Mix(color, kGrey, 0.75), kWhite, 0.2);
    case 2:
      return Mix(color, kWhite, 0.25);
    case 3:
      return Mix(color, kBlack, 0.18);
    default:
      return color;
  }
}

void DrawPlate(Drawing& drawing, double radius, Color color) {
  const double rim = std::clamp(std::min(drawing.size().x, drawing.size().y) / 16, 0.5, 3.0);
  const Rect whole{{0.5, 0.5}, drawing.size() - Point{1, 1}};
  Rect face = Inset(whole, rim);
  face.size.y -= rim;
  drawing.Shade("face", Light(color), color)
      .RoundedRect(whole, radius, Dark(color))
      .RoundedRect(face, radius - rim, "url(#face)")
      .RoundedRect(
          {face.position + Point{radius / 2, rim}, {face.size.x - radius, face.size.y * 0.3}},
          radius, kWhite, 0.25);
}

void DrawCard(Drawing& drawing, Color color) {
  const double rim = std::clamp(std::min(drawing.size().x, drawing.size().y) / 30, 1.0, 6.0);
  const Rect whole{{0.5, 0.5}, drawing.size() - Point{1, 1}};
  drawing.Shade("face", Mix(color, kWhite, 0.4), color)
      .RoundedRect(whole, rim * 4, kBrown)
      .RoundedRect(Inset(whole, rim), rim * 3, "url(#face)");
}

void DrawFrame(Drawing& drawing, Color color) {
  const double rim = drawing.size().x / 14;
  drawing.Add(
      "<rect x=\"%g\" y=\"%g\" width=\"%g\" height=\"%g\" rx=\"%g\" fill=\"none\" "
      "stroke=\"rgb(%d,%d,%d)\" stroke-width=\"%g\"/>",
      rim, rim, drawing.size().x - 2 * rim, drawing.size().y - 2 * rim, 2 * rim, color.red,
      color.green, color.blue, rim);
}

void DrawScene(Drawing& drawing, Color color) {
  const auto [width, height] = drawing.size();
  drawing.Shade("sky", Mix(color, kBlue, 0.4), Mix(color, kWhite, 0.7))
      .RoundedRect({{}, drawing.size()}, 0, "url(#sky)")
      .Ellipse({width * 0.2, height * 1.02}, {width * 0.6, height * 0.26}, Mix(color, kGreen, 0.45))
      .Ellipse({width * 0.85, height * 1.05}, {width * 0.7, height * 0.22},
               Mix(color, kGreen, 0.65));
}

void DrawGlow(Drawing& drawing, Color color) {
  drawing
      .Add(
          "<radialGradient id=\"glow\" cx=\"50%%\" cy=\"50%%\" r=\"50%%\"><stop offset=\"0\" "
          "stop-color=\"rgb(%d,%d,%d)\"/><stop offset=\"1\" stop-color=\"rgb(%d,%d,%d)\" "
          "stop-opacity=\"0\"/></radialGradient>",
          color.red, color.green, color.blue, color.red, color.green, color.blue)
      .Add("<circle transform=\"scale(%g %g)\" cx=\"50\" cy=\"50\" r=\"50\" fill=\"url(#glow)\"/>",
           drawing.size().x / 100, drawing.size().y / 100);
}

void DrawGem(Drawing& drawing, const NamedColor* color) {
  const Rect place = Inset({{}, drawing.size()}, drawing.size().x * 0.06);
  if (!color || color->gem.empty()) {  // a wild one
    const Point center = drawing.size() * 0.5;
    const double step = drawing.size().x * 0.46 / 6;
    for (int i = 0; i < 6; ++i)
      drawing.Ellipse(center, Point{1, 1} * (step * (6 - i)), kColors[i].color);
    drawing.Path(FindSign("star")->path, Inset(place, place.size.x * 0.2), kWhite, kGrey, 3);
    return;
  }
  const Rect facet = Inset(place, place.size.x * 0.2);
  drawing.Path(color->gem.data(), place, color->color, Dark(color->color), 6)
      .Path(color->gem.data(), facet, Light(color->color), Light(color->color), 0)
      .Ellipse(drawing.size() * Point{0.36, 0.3}, drawing.size() * 0.07, kWhite, 0.7);
}

// Dots in a circle, the one of the frame the darkest.
void DrawDots(Drawing& drawing, int frame, int frames) {
  for (int i = 0; i < frames; ++i) {
    const Point away = Transform::Rotate(360.0 * i / frames)({0, -0.38});
    const double age = double((frame - i + frames) % frames) / frames;
    drawing.Ellipse(drawing.size() * (Point{0.5, 0.5} + away), drawing.size() * 0.1, kGrey,
                    1 - 0.8 * age);
  }
}

// Bodies, eyes and mouths are drawn in the same places, so that they fit on each other.
void DrawPerson(Drawing& drawing, const std::string& plainName, Color color) {
  const Point size = drawing.size();
  const Point head = size * Point{0.5, 0.34};
  const double radius = std::min(size.x * 0.34, size.y * 0.3);
  auto names = [&](const char* part) { return plainName.find(part) != std::string::npos; };
  const Point left = head + Point{-radius * 0.4, -radius * 0.1};
  const Point right = head + Point{radius * 0.4, -radius * 0.1};
  const Point mouth = head + Point{0, radius * 0.45};
  if (names("mouth")) {
    const bool isOpen = names("talk") || names("_2") || names("_oh");
    drawing.Ellipse(mouth, {radius * 0.25, radius * (isOpen ? 0.18 : 0.05)}, Color{120, 50, 50});
  } else if (names("blink") || names("eyelid") || names("closed")) {
    for (Point eye : {left, right})
      drawing.Ellipse(eye, {radius * 0.2, radius * 0.05}, Dark(kBrown));
  } else if (names("eyes") || names("eye.")) {
    for (Point eye : {left, right}) drawing.Ellipse(eye, {radius * 0.12, radius * 0.16}, kBlack);
  } else if (names("arm")) {
    const double x = names("left") ? 0.2 : 0.8;
    drawing.Ellipse(size * Point{x, 0.66}, size * Point{0.08, 0.16}, Dark(color));
  } else {
    drawing.Ellipse(size * Point{0.5, 0.98}, size * Point{0.36, 0.36}, Dark(color))
        .RoundedRect({{0, size.y - 1}, {size.x, 1}}, 0, Dark(color), 0)
        .Ellipse(head, {radius, radius}, Light(color));
    for (Point eye : {left, right})
      drawing.Ellipse(eye, {radius * 0.12, radius * 0.16}, Dark(kBrown));
    drawing.Ellipse(mouth, {radius * 0.25, radius * 0.05}, Dark(kBrown));
  }
}

// "Pick Axe" for "Icon_PickAxe_2.png": without the ending, the family and numbers.
std::string CaptionFor(const std::string& name) {
  std::string caption;
  for (size_t i = 0; i < name.rfind('.') && i < name.size(); ++i) {
    const unsigned char letter = name[i];
    const bool startsWord =
        std::isupper(letter) && i > 0 && std::islower((unsigned char)name[i - 1]);
    if (startsWord && !caption.empty() && caption.back() != ' ') caption += ' ';
    if (std::isalpha(letter)) {
      caption += name[i];
    } else if (!caption.empty() && caption.back() != ' ') {
      caption += ' ';
    }
  }
  for (std::string_view family : {"Icon ", "Boost ", "Powerup ", "Trick ", "Award ", "HUD ",
                                  "Prize ", "Goodjob", "goodjob"}) {
    if (caption.starts_with(family) && caption.size() > family.size())
      caption.erase(0, family.size());
  }
  caption.erase(caption.find_last_not_of(' ') + 1);
  return caption.size() > 1 ? caption : name.substr(0, name.rfind('.'));
}

void DrawSign(Drawing& drawing, const Sign& sign, const NamedColor* named, bool isAlone,
              int frame) {
  const Rect whole{{}, drawing.size()};
  const Color color = named ? named->color : sign.color;
  if (isAlone) {
    drawing.Path(sign.path, Inset(whole, 1.5), color, Dark(color), 5);
  } else {
    const double smaller = std::min(whole.size.x, whole.size.y);
    Rect place = Inset(whole, smaller * 0.24);
    if (whole.size.x > 2 * whole.size.y) place = {place.position, {place.size.y, place.size.y}};
    drawing.Path(sign.path, place, InState(kWhite, frame), Dark(sign.color), 4);
  }
}

}  // namespace

StandIn DrawStandIn(const std::string& name, const CatalogueRow& row, int frame) {
  const std::string plainName = PlainName(name);
  const Sign* sign = FindSign(row.sign);
  const NamedColor* named = ColorInName(name);
  auto colorOr = [&](Color color) { return named ? named->color : color; };
  Drawing drawing(row.size);
  StandIn standIn{.caption = row.text, .isHeadline = *row.text != 0};
  const double height = row.size.y;
  switch (row.look) {
    case Look::Plate:
      DrawPlate(drawing, std::min(height / 3, 14.0), InState(colorOr(kBlue), frame));
      break;
    case Look::Disc:
      DrawPlate(drawing, height / 2,
                InState(colorOr(sign ? sign->color : ColorByChance(plainName)), frame));
      break;
    case Look::Sign:
      DrawPlate(drawing, std::min(row.size.x, height) / 8, InState(Mix(kBrown, kGold, 0.4), frame));
      break;
    case Look::Card:
      DrawCard(drawing, named ? Light(named->color) : kCream);
      break;
    case Look::Pill:
      DrawPlate(drawing, height / 2, Light(colorOr(Mix(kBrown, kGold, 0.4))));
      break;
    case Look::Cell:
      DrawPlate(drawing, 4, colorOr({150, 190, 220}));
      break;
    case Look::Frame:
      DrawFrame(drawing, colorOr(kGold));
      break;
    case Look::Scene:
      DrawScene(drawing, ColorByChance(plainName));
      break;
    case Look::Gem:
      DrawGem(drawing, named);
      break;
    case Look::Dots:
      DrawDots(drawing, frame, row.frames);
      break;
    case Look::Person:
      DrawPerson(drawing, plainName, ColorByChance(plainName.substr(0, 4)));
      break;
    case Look::Glow:
      DrawGlow(drawing, colorOr({255, 248, 214}));
      break;
    case Look::Shadow:
      drawing.Ellipse(row.size * 0.5, row.size * 0.5, kBlack, 0.2);
      break;
    case Look::Word:
      break;
    case Look::Plain:
      if (sign) break;
      DrawPlate(drawing, height / 2, colorOr(ColorByChance(plainName)));
      standIn.caption = CaptionFor(name);
      break;
  }
  const bool isUnchecked = row.frames == 2 && frame == 0;
  if (sign && !isUnchecked) DrawSign(drawing, *sign, named, row.look == Look::Plain, frame);
  standIn.svg = drawing.Svg();
  return standIn;
}
