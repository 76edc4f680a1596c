/*
 * Measures texts and draws them in white, in any script, wrapped and aligned. MeasureText and
 * RasterizeText share LayOut, which keeps finished layouts under TextCacheKey. A new layout is
 * made by splitting the text into lines, putting each into visual order and cutting it into runs
 * of one font face. Layouts count in points, and only RasterizeText turns them into pixels. The
 * kept layouts and the line breakers are static and have no lock, so calls must not overlap
 * between threads.
 */
#include "Host/Graphics/Text.h"

#include <unicode/brkiter.h>
#include <unicode/ubidi.h>
#include <unicode/uchar.h>
#include <unicode/ushape.h>
#include <unicode/utf8.h>

#include <algorithm>
#include <cmath>
#include <memory>
#include <unordered_map>
#include <vector>

#include "Host/Core/Assets.h"
#include "Host/Core/Error.h"
#include "Host/Graphics/Fonts.h"

namespace {

// Neighbouring characters of one line that one face draws.
struct Run {
  // Not owned. Kept layouts hold it between calls, so the face must live until they are cleared.
  const Face* face;
  std::string text;
  Point baseline;  // where it starts
};

// Positions count from the top left corner of the text, before any margin.
struct Layout {
  Point size;
  std::vector<Run> runs;
};

// The game's own words run to the right, whatever names are among them.
UBiDiLevel DirectionOf(std::string_view text) {
  // U8_NEXT moves the index on by a whole character. A single left-to-right letter anywhere
  // decides; a text without one counts as right to left.
  for (int i = 0; i < int(text.size());) {
    UChar32 character;
    U8_NEXT(text.data(), i, int(text.size()), character);
    if (u_charDirection(character) == U_LEFT_TO_RIGHT) return UBIDI_LTR;
  }
  return UBIDI_RTL;
}

// As it is drawn from left to right, with Arabic letters joined: names come in all scripts.
std::string InVisualOrder(std::string_view line, UBiDiLevel direction) {
  // These bytes begin the letters from U+0580 to U+07FF, Hebrew and Arabic among them. Cyrillic
  // starts with lower bytes, so such lines return unchanged without the work below.
  const auto isOfOtherDirection = [](char byte) { return byte >= '\xD6' && byte <= '\xDF'; };  // begins such a letter
  if (std::ranges::none_of(line, isOfOtherDirection)) return std::string(line);
  const icu::UnicodeString text = icu::UnicodeString::fromUTF8({line.data(), int32_t(line.size())});
  std::u16string joined(size_t(text.length()) * 2 + 2, 0), ordered = joined;
  UErrorCode status = U_ZERO_ERROR;
  // Joining comes before reordering, since the shape of a letter depends on its neighbours in
  // reading order.
  const int length = u_shapeArabic(text.getBuffer(), text.length(), joined.data(), int(joined.size()),
                                   U_SHAPE_LETTERS_SHAPE | U_SHAPE_TEXT_DIRECTION_LOGICAL, &status);
  const std::unique_ptr<UBiDi, decltype(&ubidi_close)> order(ubidi_open(), ubidi_close);
  // ICU keeps a pointer to the joined text instead of a copy, so the buffer must outlive the
  // reordering.
  ubidi_setPara(order.get(), joined.data(), length, direction, nullptr, &status);
  // Mirroring turns brackets round in right-to-left parts, and combining marks stay behind their
  // base letter.
  const int written = ubidi_writeReordered(
      order.get(), ordered.data(), int(ordered.size()), UBIDI_DO_MIRRORING | UBIDI_KEEP_BASE_COMBINING, &status);
  // ICU functions do nothing once the status is a failure, so one test covers all the calls. The
  // line is then drawn in its stored order.
  if (U_FAILURE(status)) return std::string(line);
  std::string result;
  return icu::UnicodeString(ordered.data(), written).toUTF8String(result);
}

// Adds the line's runs, starting at the given place; returns the line's width.
double AddLine(std::string_view written, UBiDiLevel direction, const TextStyle& style, Point start,
               std::vector<Run>& runs) {
  const std::string line = InVisualOrder(written, direction);
  FontChain& font = FindFont(style.font, style.bold, style.italic);
  // Earlier lines may already have runs in the list; this keeps the new line from adding to them.
  const size_t first = runs.size();
  const int length = int(line.size());
  for (int i = 0; i < length;) {
    const int from = i;
    UChar32 character;
    U8_NEXT(line.data(), i, length, character);
    // Malformed bytes come out negative; the replacement character only serves to choose a face.
    if (character < 0) character = 0xFFFD;
    const Face* face = &font.FaceFor(character);
    // With character spacing each character gets a run of its own, because the space is added
    // between runs.
    if (runs.size() == first || runs.back().face != face || style.characterSpacing != 0) {
      runs.push_back({face, "", {}});
    }
    runs.back().text += line.substr(from, i - from);
  }
  double x = 0;
  for (size_t i = first; i < runs.size(); ++i) {
    // No space follows the last run: three characters 10 wide with a spacing of 2 make 34.
    if (i > first) x += style.characterSpacing;
    runs[i].baseline = start + Point{x, 0};
    x += runs[i].face->Width(runs[i].text) * style.size;
  }
  return x;
}

double WidthOf(std::string_view line, const TextStyle& style) {
  std::vector<Run> runs;
  return AddLine(line, UBIDI_LTR, style, {}, runs);
}

std::string_view WithoutTrailingSpaces(std::string_view line) {
  // For a line of nothing but spaces npos + 1 is 0, so the result is empty.
  return line.substr(0, line.find_last_not_of(" \t\r") + 1);
}

std::unique_ptr<icu::BreakIterator> LineBreaks(const char* locale) {
  UErrorCode status = U_ZERO_ERROR;
  std::unique_ptr<icu::BreakIterator> breaks(icu::BreakIterator::createLineInstance(icu::Locale(locale), status));
  if (U_FAILURE(status)) throw Error(std::string("ICU has no line breaks for ") + locale + ": " + u_errorName(status));
  return breaks;
}

// In Japanese a phrase stays together. Its rules take a German closing quote for an opening one.
icu::BreakIterator& LineBreaksFor(std::string_view text) {
  // Made once and shared: the next caller's setText replaces the text, so one paragraph must be
  // finished before another begins.
  static const auto japanese = LineBreaks("ja@lb=strict;lw=phrase"), european = LineBreaks("en");
  // These bytes begin the characters from U+3000 to U+9FFF, kana and kanji among them.
  const bool isJapanese = std::ranges::any_of(text, [](char byte) { return byte >= '\xE3' && byte <= '\xE9'; });
  return isJapanese ? *japanese : *european;
}

// In Russian no line ends with a word of one letter.
bool ClingsToTheNext(std::string_view piece) {
  // The search starts before the piece's last character, so as to pass its trailing space and find
  // the start of the last word.
  const std::string_view word = piece.substr(piece.rfind(' ', piece.size() - 2) + 1);
  // A Cyrillic letter has two bytes, so with the space the word has three: "и " clings.
  return word.size() == 3 && (word[0] == '\xD0' || word[0] == '\xD1') && word[2] == ' ';
}

// The dictionary for Japanese doesn't know all endings of verbs, and takes the お or ご of politeness for a word.
bool PartsWord(std::string_view piece, std::string_view after) {
  if (piece == "お" || piece == "ご" || (piece.ends_with("くだ") && after.starts_with("さい")) ||
      (piece.ends_with("い") && after.starts_with("ただ"))) {
    return true;
  }
  int end = int(piece.size()), start = 0;
  UChar32 last = 0, next = 0;
  // Compares the characters on both sides of the break, so neither side may be empty;
  // SplitAtBreaks tests the part behind it.
  U8_PREV(piece.data(), 0, end, last);
  U8_NEXT(after.data(), start, int(after.size()), next);
  const auto isHiragana = [](UChar32 character) { return character >= 0x3041 && character <= 0x309F; };
  const bool isKanji = last >= 0x4E00 && last <= 0x9FFF;
  // After a kanji, hiragana is mostly its ending: 食 and べる stay together. Between two kanji the
  // break holds.
  if (isKanji) return isHiragana(next);
  constexpr std::string_view kEndings[] = {"ない", "て", "います", "いません", "いまし"};
  return isHiragana(last) &&
         std::ranges::any_of(kEndings, [&](std::string_view ending) { return after.starts_with(ending); });
}

// It also breaks そろえ|ていただく one character early.
bool BreaksBeforeTe(std::string_view after) { return after.starts_with("てくれ") || after.starts_with("ていただ"); }

// The pieces of a paragraph between which a line may end.
std::vector<std::string_view> SplitAtBreaks(std::string_view paragraph) {
  UErrorCode status = U_ZERO_ERROR;
  UText text = UTEXT_INITIALIZER;
  // The breaker reads the UTF-8 in place, so its positions are byte offsets into the paragraph and
  // can cut it directly.
  utext_openUTF8(&text, paragraph.data(), int64_t(paragraph.size()), &status);
  icu::BreakIterator& breaks = LineBreaksFor(paragraph);
  breaks.setText(&text, status);
  if (U_FAILURE(status)) throw Error(std::string("ICU: ") + u_errorName(status));
  std::vector<std::string_view> pieces;
  int start = breaks.first();
  for (int end; (end = breaks.next()) != icu::BreakIterator::DONE;) {
    // Moves the end by the three bytes of て; the breaker keeps its own position.
    if (BreaksBeforeTe(paragraph.substr(end))) end += int(std::string_view("て").size());
    const std::string_view piece = paragraph.substr(start, end - start);
    const std::string_view after = paragraph.substr(end);
    // The start stays where it is, so the next piece includes this one. At the end of the
    // paragraph nothing follows, and the last piece is kept in any case.
    if (!after.empty() && (ClingsToTheNext(piece) || PartsWord(piece, after))) continue;
    pieces.push_back(piece);
    start = end;
  }
  utext_close(&text);
  return pieces;
}

void WrapParagraph(std::string_view paragraph, const TextStyle& style, std::vector<std::string_view>& lines) {
  const char* start = paragraph.data();
  double width = 0;
  for (std::string_view piece : SplitAtBreaks(paragraph)) {
    // Spaces at the end of a line may stick out: at 60 of 100, a piece of 38, or 42 with its
    // space, still fits.
    const double visibleWidth = WidthOf(WithoutTrailingSpaces(piece), style);
    // The first piece of a line is never moved on, so one wider than the limit gets a line of its
    // own and sticks out.
    if (width > 0 && width + visibleWidth > style.wrapWidth) {
      lines.push_back(WithoutTrailingSpaces({start, size_t(piece.data() - start)}));
      start = piece.data();
      width = 0;
    }
    width += WidthOf(piece, style);
  }
  // Also adds the line of an empty paragraph, so that blank lines keep their height.
  lines.emplace_back(start, paragraph.data() + paragraph.size() - start);
}

std::vector<std::string_view> SplitIntoLines(std::string_view text, const TextStyle& style) {
  std::vector<std::string_view> lines;
  // A newline at the end gives one more, empty line, and an empty text gives one line. The lines
  // are views into the text, which must outlive them.
  for (size_t start = 0, end = 0; end != std::string_view::npos; start = end + 1) {
    end = text.find('\n', start);
    const std::string_view paragraph = text.substr(start, end - start);
    if (style.wrapWidth > 0) {
      WrapParagraph(paragraph, style, lines);
    } else {
      lines.push_back(paragraph);
    }
  }
  return lines;
}

Layout MakeLayout(std::string_view text, const TextStyle& style) {
  const Face& face = FindFont(style.font, style.bold, style.italic).Main();
  // The main face sets the height of each line, even where other faces draw some characters.
  const double lineHeight = face.Height() * style.size;
  const UBiDiLevel direction = DirectionOf(text);
  Layout layout;
  std::vector<std::pair<size_t, double>> ends;  // of the lines: their last run, and their width
  double top = 0;
  for (std::string_view line : SplitIntoLines(text, style)) {
    const Point start{0, top + face.Ascent() * style.size};
    const double width = AddLine(line, direction, style, start, layout.runs);
    ends.emplace_back(layout.runs.size(), width);
    // Spacing counts between lines but not after the last: two lines of 20 with a spacing of 4 are
    // 44 high.
    layout.size = {std::max(layout.size.x, width), top + lineHeight};
    top += lineHeight + style.lineSpacing;
  }
  // Aligning needs the widest line, so it waits until all lines are measured. Each end is one past
  // the line's last run.
  size_t run = 0;
  for (const auto& [end, width] : ends) {
    // In a layout 100 wide, a line of 60 moves by 0, 20 or 40 for an align of 0, 1 or 2.
    const double indent = (layout.size.x - width) * int(style.align) / 2;
    for (; run < end; ++run) layout.runs[run].baseline.x += indent;
  }
  return layout;
}

// Labels ask for the same texts again and again.
const Layout& LayOut(std::string_view text, const TextStyle& style) {
  constexpr size_t kMostKept = 2000;
  static std::unordered_map<std::string, Layout> layouts;
  static int version = 0;
  // Everything goes at once, when the assets change or too many layouts have gathered. A returned
  // reference therefore holds only until the next call.
  if (version != AssetsVersion() || layouts.size() > kMostKept) layouts.clear();
  version = AssetsVersion();
  const std::string key = TextCacheKey(text, style);
  auto layout = layouts.find(key);
  if (layout == layouts.end()) layout = layouts.emplace(key, MakeLayout(text, style)).first;
  return layout->second;
}

}  // namespace

std::string TextCacheKey(std::string_view text, const TextStyle& style) {
  const double numbers[] = {style.size, style.wrapWidth, style.lineSpacing, style.characterSpacing,
                            double(style.align * 4 + style.bold * 2 + style.italic)};
  std::string key(reinterpret_cast<const char*>(numbers), sizeof numbers);
  // The zero byte divides font and text, so that "ab" with "c" differs from "a" with "bc".
  return key.append(style.font).append(1, '\0').append(text);
}

Point MeasureText(std::string_view text, const TextStyle& style) { return LayOut(text, style).size; }

// Removes the continuation bytes of UTF-8 and then the byte that begins the character, so no half
// character remains. An empty text stays empty.
void DropLastCharacter(std::string& text) {
  while (!text.empty() && (text.back() & 0xC0) == 0x80) text.pop_back();
  if (!text.empty()) text.pop_back();
}

Surface RasterizeText(std::string_view text, const TextStyle& style, double pixelsPerPoint) {
  // Half the font size on every side leaves room for strokes beyond the measured box, and whoever
  // places the picture must allow for it. At size 20 and 2 pixels per point, a text of 100 by 30
  // becomes 240 by 100 pixels.
  const int margin = int(std::ceil(style.size * pixelsPerPoint / 2));
  const Layout& layout = LayOut(text, style);
  Surface picture = NewSurface(int(std::ceil(layout.size.x * pixelsPerPoint)) + 2 * margin,
                               int(std::ceil(layout.size.y * pixelsPerPoint)) + 2 * margin);
  if (!picture) throw Error(std::string("A text can't be drawn: ") + SDL_GetError());
  SDL_FillRect(picture.get(), nullptr, 0x00FFFFFF);  // white, so that no dark edge mixes in
  for (const Run& run : layout.runs) {
    // The font is taken at its final pixel size, so the letters are sharp and need no scaling.
    TTF_Font* font = run.face->AtSize(style.size * pixelsPerPoint);
    const Surface letters(TTF_RenderUTF8_Blended(font, run.text.c_str(), {255, 255, 255, 255}));
    if (!letters) continue;  // without width, like a lone joiner
    // The letters' picture begins at the font's ascent above the baseline, so subtracting it puts
    // runs of different faces on one baseline.
    SDL_Rect place{int(std::lround(run.baseline.x * pixelsPerPoint)) + margin,
                   int(std::lround(run.baseline.y * pixelsPerPoint)) - TTF_FontAscent(font) + margin, 0, 0};
    SDL_BlitSurface(letters.get(), nullptr, picture.get(), &place);
  }
  return picture;
}
