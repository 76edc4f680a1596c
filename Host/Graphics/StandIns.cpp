/*
 * Draws simple SVG pictures from a table row and a name: buttons, cards, scenes, gems, glows,
 * signs and captioned plates. DrawStandIn looks up the row's sign and a colour word in the name,
 * then lets the row's look choose which shapes go into a Drawing, which collects SVG elements as
 * text in the order they are painted. Later elements cover earlier ones, so edges and backgrounds
 * come first. Everything is computed from the arguments and constant tables, without state between
 * calls.
 */
#include "Host/Graphics/StandIns.h"

#include <algorithm>
#include <array>
#include <cctype>
#include <cstdio>
#include <string_view>

#include "Host/Core/Assets.h"

namespace {

constexpr Color kWhite{255, 255, 255};
constexpr Color kBlack{0, 0, 0};
constexpr Color kGrey{150, 156, 162};
constexpr Color kCream{253, 242, 214};
constexpr Color kBrown{150, 104, 62};
constexpr Color kGold{244, 190, 48};
constexpr Color kRed{224, 58, 62};
constexpr Color kGreen{86, 186, 68};
constexpr Color kBlue{56, 136, 226};

// Both tables use this type but match it differently: a sign by its whole name, a colour as a word
// within a longer name. The path is a C string because it goes through a printf format.
struct Shape {
  std::string_view name;
  Color color;
  const char* path;  // in a square of 100 by 100
};

// clang-format off
constexpr Shape kSigns[] = {
    {"arrow",    kGold,           "M92 50 48 10 48 34 8 34 8 66 48 66 48 90Z"},
    {"bar",      kGold,           "M22 34 78 34 94 72 6 72Z"},
    {"check",    kGreen,          "M8 54 24 38 42 56 78 14 94 30 42 88Z"},
    {"chest",    kBrown,          "M10 44q0-28 26-28h28q26 0 26 28z M10 50h32v12h16v-12h32v36h-80z"},
    {"cross",    kRed,            "M20 8 50 36 80 8 92 20 64 50 92 80 80 92 50 64 20 92 8 80 36 50 8 20Z"},
    {"crown",    kGold,           "M8 24 30 48 50 12 70 48 92 24 84 84 16 84Z"},
    {"flag",     kRed,            "M12 6h8v88h-8z M24 10q32 14 66 0l-12 24 12 24q-34 14-66 0z"},
    {"flask",    {96, 196, 200},  "M36 6h28v8h-6v24l30 46q4 10-8 10h-60q-12 0-8-10l30-46v-24h-6z"},
    {"heart",    kRed,            "M50 92Q4 56 6 32 10 8 32 8 44 8 50 24 56 8 68 8 90 8 94 32 96 56 50 92Z"},
    {"medal",    kGold,           "M24 4h22l4 20 4-20h22l-10 34h-32z M50 36a29 29 0 1 0 .1 0z"},
    {"question", kBlue,           "M24 32q0-26 27-26 27 0 27 25 0 16-20 24v11h-16v-20q20-6 20-15 0-10-11-10-11 0-11 11z"
                                  "M50 74a10 10 0 1 0 .1 0z"},
    {"star",     kGold,           "M50 4 64 35 97 39 73 62 79 95 50 79 21 95 27 62 3 39 36 35Z"},
};

// The first colour that a name contains is the picture's; the path is that of a gem.
constexpr Shape kColors[] = {
    {"green",  kGreen,            "M28 5 72 5 95 28 95 72 72 95 28 95 5 72 5 28Z"},
    {"blue",   kBlue,             "M50 3 95 50 50 97 5 50Z"},
    {"red",    kRed,              "M50 4 96 38 78 93 22 93 4 38Z"},
    {"purple", {152, 84, 204},    "M50 4 91 27 91 73 50 96 9 73 9 27Z"},
    {"yellow", {250, 208, 50},    "M50 6 97 90 3 90Z"},
    {"orange", {246, 144, 40},    "M50 5a45 45 0 1 0 .1 0z"},
    {"white",  {240, 240, 244},   "M12 12h76v76h-76z"},
    {"silver", {184, 192, 204},   "M12 12h76v76h-76z"},
    {"bronze", {200, 130, 76},    "M12 12h76v76h-76z"},
    {"gold",   kGold,             "M12 12h76v76h-76z"},
    {"off",    {176, 176, 176},   "M12 12h76v76h-76z"},
};
// clang-format on

// Whether one of the words that make up a name like "GemRed_88" or "button_big_white" is this one.
bool HasWord(const std::string& name, std::string_view word) {
  // The position found in the plain name is used to index the name itself, so PlainName must keep
  // each letter in its place.
  const size_t start = PlainName(name).find(word);
  if (start == std::string::npos) return false;
  auto isLower = [&](size_t i) { return i < name.size() && std::islower(uint8_t(name[i])); };
  // A word starts at the beginning, after something that is no letter, or with a letter that isn't
  // lower case. In "GemRed_88" the R starts a word although a letter precedes it; the "red" in
  // "Hundred" doesn't count.
  const bool isStart = start == 0 || !std::isalpha(uint8_t(name[start - 1])) || !isLower(start);
  // A lower-case letter behind it means a longer word, so "Redo" is not "red", while "RedBig" is.
  return isStart && !isLower(start + word.size());
}

const Shape* ColorInName(const std::string& name) {
  // The order of the table decides, not the order in the name: with both green and red in it, the
  // name counts as green.
  const auto found = std::find_if(
      std::begin(kColors), std::end(kColors), [&](const Shape& color) { return HasWord(name, color.name); });
  return found == std::end(kColors) ? nullptr : found;
}

const Shape* FindSign(std::string_view name) {
  const auto found =
      std::find_if(std::begin(kSigns), std::end(kSigns), [&](const Shape& sign) { return sign.name == name; });
  // Null for a sign that isn't in the table, which DrawStandIn takes as having no sign.
  return found == std::end(kSigns) ? nullptr : found;
}

// Things without a colour of their own differ at least from each other.
Color ColorByChance(const std::string& name) {
  constexpr Color kSoft[] = {{140, 190, 226}, {246, 190, 130}, {166, 208, 150}, {226, 166, 190},
                             {190, 172, 224}, {236, 212, 130}, {150, 206, 200}, {214, 176, 150}};
  // The same name gets the same colour each time, as the sum depends on its letters alone; it is
  // unsigned, so overflow merely wraps. A plain name "a" gives 7 * 31 + 97 = 314, 314 >> 4 = 19,
  // and 19 % 8 picks the colour at index 3.
  uint32_t sum = 7;
  for (char letter : PlainName(name)) sum = sum * 31 + uint8_t(letter);
  // The low bits are dropped because they depend only on the low bits of the letters, and would
  // spread similar names badly.
  return kSoft[(sum >> 4) % std::size(kSoft)];
}

Color Mix(Color from, Color to, double part) {
  // With a part from 0 to 1 the result lies between both values and fits a byte; the fraction is
  // cut off. From 56 to 255 by 0.35 is 125.65, so 125.
  auto mix = [&](int a, int b) { return uint8_t(a + (b - a) * part); };
  return {mix(from.red, to.red), mix(from.green, to.green), mix(from.blue, to.blue)};
}

Color Light(Color color) { return Mix(color, kWhite, 0.35); }
Color Dark(Color color) { return Mix(color, kBlack, 0.35); }

// How a button's colour shows its state.
Color InState(Color color, int frame) {
  // Frame 0 and numbers outside 1 to 3 keep the colour as it is.
  switch (frame) {
    case 1:
      return Light(Mix(color, kGrey, 0.75));
    case 2:
      return Mix(color, kWhite, 0.25);
    case 3:
      return Mix(color, kBlack, 0.18);
    default:
      return color;
  }
}

// The size shrinks by twice the distance, once for each side, so it turns negative beyond half the
// shorter side.
Rect Inset(Rect rect, double by) { return {rect.position + Point{by, by}, rect.size - Point{2 * by, 2 * by}}; }

// Collects the elements of an SVG picture.
class Drawing {
 public:
  explicit Drawing(Point size) : whole_{{}, size} {}

  const Rect& whole() const { return whole_; }
  std::string Svg() const {
    // A second Drawing serves only to format the opening tag: Add appends to the content, which
    // this const method must leave alone.
    Drawing tag({});
    tag.Add("<svg width=\"%g\" height=\"%g\">", whole_.size.x, whole_.size.y);
    return tag.content_ + content_ + "</svg>";
  }

  // Shaded from the lighter colour above to the darker one.
  void RoundedRect(Rect r, double radius, Color top, Color bottom) {
    // A radius beyond half a side is cut down, so callers may ask for more than fits.
    radius = std::min({radius, r.size.x / 2, r.size.y / 2});
    // The length of the content grows with each element, which makes the id unique within the
    // picture. Two gradients with one id would let a rectangle take the wrong colours.
    const int id = int(content_.size());
    Add("<linearGradient id=\"g%d\" x2=\"0%%\" y2=\"100%%\"><stop stop-color=\"%s\"/>"
        "<stop offset=\"1\" stop-color=\"%s\"/></linearGradient>",
        id, Hex(top).data(), Hex(bottom).data());
    Add("<rect x=\"%g\" y=\"%g\" width=\"%g\" height=\"%g\" rx=\"%g\" fill=\"url(#g%d)\"/>", r.position.x, r.position.y,
        r.size.x, r.size.y, radius, id);
  }

  // A path of 100 by 100, fitted into the middle of the place.
  void Path(const char* path, Rect place, Color fill, Color stroke) {
    // The shorter side sets the scale and the rest is shared out evenly: in a place of 200 by 100
    // the scale is 1 and the path starts 50 from the left. The stroke width is in path units and
    // scales along.
    const double scale = std::min(place.size.x, place.size.y) / 100;
    const Point corner = place.position + (place.size - Point{100, 100} * scale) * 0.5;
    Add("<path transform=\"translate(%g %g) scale(%g)\" d=\"%s\" fill=\"%s\" stroke=\"%s\" "
        "stroke-width=\"5\" stroke-linejoin=\"round\"/>",
        corner.x, corner.y, scale, path, Hex(fill).data(), Hex(stroke).data());
  }

  void Glow(Color color) {
    // The id is fixed, so a picture can hold one glow. Both stops have the same colour and only
    // the opacity falls, so the rim doesn't change its tint.
    Add("<radialGradient id=\"glow\"><stop stop-color=\"%s\"/><stop offset=\"1\" "
        "stop-color=\"%s\" stop-opacity=\"0\"/></radialGradient>",
        Hex(color).data(), Hex(color).data());
    // Scaling each axis by itself turns the circle into an ellipse that fills a picture of any
    // proportions.
    Add("<circle transform=\"scale(%g %g)\" cx=\"50\" cy=\"50\" r=\"50\" fill=\"url(#glow)\"/>", whole_.size.x / 100,
        whole_.size.y / 100);
  }

 private:
  void Add(const char* format, auto... values) {
    // The first call only measures. The extra byte takes the closing zero, and appending by
    // c_str() leaves it out again. The values pass through C varargs, so their types must match
    // the format exactly.
    std::string element(std::snprintf(nullptr, 0, format, values...) + 1, '\0');
    std::snprintf(element.data(), element.size(), format, values...);
    content_ += element.c_str();
  }

  static std::array<char, 8> Hex(Color c) {
    // Seven characters and the closing zero fill the eight bytes exactly.
    std::array<char, 8> text;
    std::snprintf(text.data(), text.size(), "#%02x%02x%02x", c.red, c.green, c.blue);
    return text;
  }

  Rect whole_;
  std::string content_;
};

void DrawPlate(Drawing& drawing, double radius, Color color, Color edge) {
  const Point size = drawing.whole().size;
  // The rim is a sixteenth of the shorter side, within limits: 2.75 for 44, but 4 for 200.
  const double rim = std::clamp(std::min(size.x, size.y) / 16, 0.5, 4.0);
  drawing.RoundedRect(drawing.whole(), radius, edge, edge);
  // The inner radius is smaller by the rim, so that the edge stays equally wide around the
  // corners.
  drawing.RoundedRect(Inset(drawing.whole(), rim), radius - rim, Light(color), color);
}

void DrawScene(Drawing& drawing, Color color) {
  const Point size = drawing.whole().size;
  drawing.RoundedRect(drawing.whole(), 0, Mix(color, kBlue, 0.4), Mix(color, kWhite, 0.7));
  const Color hill = Mix(color, kGreen, 0.6);
  // The hills are rectangles as large as the picture, pushed down so that only their rounded tops
  // show. At 1000 by 500 this one starts at -400, 410, and its radius of 400 is cut to 250.
  drawing.RoundedRect({size * Point{-0.4, 0.82}, size}, size.x * 0.4, hill, hill);
  drawing.RoundedRect({size * Point{0.3, 0.88}, size}, size.x * 0.4, Light(hill), hill);
}

void DrawGem(Drawing& drawing, const Shape& color) {
  const Rect place = Inset(drawing.whole(), drawing.whole().size.x * 0.06);
  drawing.Path(color.path, place, color.color, Dark(color.color));
  // The same path again, smaller and lighter, makes the facet: in a gem 100 wide the outer place
  // is 88 and the inner one 52.8.
  drawing.Path(color.path, Inset(place, place.size.x * 0.2), Light(color.color), Light(color.color));
}

// "Pick Axe" for "Icon_PickAxe_2.png".
std::string CaptionFor(const std::string& name) {
  std::string caption;
  // Without a dot rfind gives npos, and the whole name is read. Digits stay and other signs become
  // spaces: "GemBox_3.png" becomes "Gem Box 3".
  for (size_t i = 0; i < std::min(name.rfind('.'), name.size()); ++i) {
    const bool startsWord = i > 0 && std::isupper(uint8_t(name[i])) && std::islower(uint8_t(name[i - 1]));
    if (startsWord) caption += ' ';
    caption += std::isalnum(uint8_t(name[i])) ? name[i] : ' ';
  }
  return caption.starts_with("Icon ") ? caption.substr(5) : caption;
}

}  // namespace

StandIn DrawStandIn(const std::string& name, const CatalogueRow& row, int frame) {
  const Shape* sign = FindSign(row.sign);
  const Shape* named = ColorInName(name);
  // A colour in the name goes before the one that the look or the sign would bring.
  auto colorOr = [&](Color color) { return named ? named->color : color; };
  const double round = std::min(row.size.x, row.size.y) / 2;
  Drawing drawing(row.size);
  StandIn standIn;
  switch (row.look) {
    case Look::Button: {
      // Only buttons look at the frame; the other looks give the same picture for each.
      const Color color = InState(colorOr(sign ? sign->color : kBlue), frame);
      DrawPlate(drawing, round, color, Dark(color));
      if (sign) drawing.Path(sign->path, Inset(drawing.whole(), round / 2), kWhite, Dark(color));
      break;
    }
    case Look::Card:
      DrawPlate(drawing, std::min(round, 16.0), colorOr(kCream), kBrown);
      break;
    case Look::Scene:
      DrawScene(drawing, ColorByChance(name));
      break;
    case Look::Gem:
      // A gem without a colour in its name takes the last row of the table, so what stands last
      // there matters.
      DrawGem(drawing, named ? *named : *std::rbegin(kColors));
      break;
    case Look::Glow:
      drawing.Glow(colorOr({255, 248, 214}));
      break;
    case Look::Plain:
      if (sign) {
        const Color color = colorOr(sign->color);
        // The small inset leaves room for the outline, half of which lies outside the path.
        drawing.Path(sign->path, Inset(drawing.whole(), 1.5), color, Dark(color));
      } else {
        const Color color = colorOr(ColorByChance(name));
        DrawPlate(drawing, round, color, Dark(color));
        // Only a plate without a sign gets a caption, as nothing else on it would tell what it is.
        standIn.caption = CaptionFor(name);
      }
      break;
  }
  standIn.svg = drawing.Svg();
  return standIn;
}
