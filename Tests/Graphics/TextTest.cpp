/*
 * Measures and draws text in many scripts and compares the two. Places come from a canvas in
 * memory, cleared to black, whose bright pixels DrawnBetween turns back into points. Widths are
 * mostly compared with those of other measured texts, not with fixed numbers, so they follow the
 * font.
 */
#include "Host/Graphics/Text.h"

#include <gtest/gtest.h>
#include <unicode/utf8.h>

#include "Host/Graphics/Fonts.h"
#include "Tests/Graphics/TestPictures.h"

namespace {

// Divides the height by that of one unwrapped line and rounds, so 2.9 lines count as 3. A
// wrapWidth of 0 turns wrapping off.
int Lines(std::string_view text, const TextStyle& style) {
  TextStyle oneLine = style;
  oneLine.wrapWidth = 0;
  return int(MeasureText(text, style).y / MeasureText("x", oneLine).y + 0.5);
}

struct Extent {
  double left, right;
};

// Where letters begin and end between two heights of the picture. All counts in points.
Extent DrawnBetween(double top, double bottom, Canvas& canvas, double scale) {
  // A strip without letters gives the picture's width as left and 0 as right. The strip must lie
  // within the picture, as At checks no bounds.
  const Pixels pixels(canvas);
  int left = pixels.width(), right = 0;
  for (int y = int(top * scale); y < int(bottom * scale); ++y) {
    for (int x = 0; x < pixels.width(); ++x) {
      if (pixels.At(x, y).red < 128) continue;
      left = std::min(left, x);
      right = std::max(right, x + 1);
    }
  }
  return {left / scale, right / scale};
}

}  // namespace

TEST(Text, EveryFontShowsEveryLanguage) {
  const std::string texts[] = {
      "Play again! 1,250 ∞",
      "Größe, Übung, Äpfel, Straße",
      "¿Qué niño? ¡Sí!",
      "Où ça? Cœur, naïve, forêt",
      "Perché, città, più",
      "レベルをクリアして、星を集めよう！今日の挑戦",
      "Съешь ещё этих мягких булок",
      "Ёжик, подъезд"};
  for (const char* name : {"fult____.ttf", "fubd____.ttf", "dabd____.ttf", "Qlassik_TB.ttf", "Dozize_Rariroz.ida",
                           "Inconsolata.ttf", "ScoreFlash.fnt", "NoSuchFont"}) {
    for (bool bold : {false, true}) {
      FontChain& font = FindFont(name, bold, false);
      for (const std::string& text : texts) {
        for (int i = 0; i < int(text.size());) {
          const int start = i;
          UChar32 character;
          // Moves i on by a whole character, which may take several bytes.
          U8_NEXT(text.data(), i, int(text.size()), character);
          EXPECT_TRUE(font.FaceFor(character).Has(character)) << name << " lacks " << text.substr(start, i - start);
        }
      }
    }
  }
}

TEST(Text, LinesBreakWhereTheLanguageAllowsIt) {
  TextStyle style{.font = "Qlassik_TB.ttf", .size = 20};
  const double star = MeasureText("星", style).x;
  const double word = MeasureText("wonderful", style).x, quoted = MeasureText("„wonderful“", style).x;
  const double stone = MeasureText("камень", style).x, stoneAnd = MeasureText("камень и", style).x;
  // The width is that of the widest line. In the first verb case six characters would fit, but 遊ぼう
  // must not be split, so a line of 5 stands above one of 4. The German closing quote is the mark
  // that opens one in English, so a rule made for English would forbid the break after it.
  const struct {
    const char* what;
    const char* text;
    double wrapWidth;
    int lines;
    double width;
  } kCases[] = {
      {"fits", "星星星星", 4.1 * star, 1, 4 * star},
      {"between any two characters", "星星星星", 2.5 * star, 2, 2 * star},
      {"a verb keeps its ending", "イベントで遊ぼう！", 6.2 * star, 2, 5 * star},
      {"and every other ending", "星を集めています", 6.2 * star, 2, 6 * star},
      {"but not a second verb", "星を見せてくれた", 5.2 * star, 2, 5 * star},
      {"politeness stays with its word", "星星、おふろ", 4.2 * star, 2, 3 * star},
      {"no full stop starts a line", "星星星。", 3.5 * star, 2, 3 * star},
      {"between words, whose space takes no room", "wonderful wonderful", word * 1.01, 2, word},
      {"a long word stays whole", "wonderful", word / 2, 1, word},
      {"after a German quote", "„wonderful“ wonderful", quoted * 1.01, 2, quoted},
      {"before a Russian word of one letter, not after it", "камень и лес", stoneAnd * 1.01, 2, stone},
      {"where the text says so", "wonderful\n\nwonderful", 0, 3, word},
  };
  for (const auto& test : kCases) {
    style.wrapWidth = test.wrapWidth;
    EXPECT_EQ(Lines(test.text, style), test.lines) << test.what;
    EXPECT_NEAR(MeasureText(test.text, style).x, test.width, 1) << test.what;
  }
}

TEST(Text, AHugeOneIsDrawnFromATextureOfBoundedSize) {
  const auto canvas = Canvas::InMemory({40, 40}, 1);
  canvas->Begin({0, 0, 0});
  // Letters of 16 points become about 16,000 pixels high here, so the middle of the small canvas
  // lies within a block. That it is lit shows the text was drawn; the texture's own size isn't
  // looked at.
  canvas->DrawText("████████", {.font = "Qlassik_TB.ttf", .size = 16},
                   Transform::Scale({1000, 1000}) * Transform::Move({-5, -9}), {});
  canvas->End();
  EXPECT_GT(Pixels(*canvas).At(20, 20).red, 128);
}

TEST(Text, DrawnTextTakesTheMeasuredPlace) {
  for (double scale : {1.0, 2.5}) {
    for (const char* text : {"HHHHHHHHHHH", "Уровень", "星を集めよう"}) {
      const TextStyle style{.font = "Qlassik_TB.ttf", .size = 16};
      const Point size = MeasureText(text, style);
      const auto canvas = Canvas::InMemory({200, 40}, scale);
      canvas->Begin({0, 0, 0});
      canvas->DrawText(text, style, Transform::Move({10, 10}), {});
      canvas->End();
      const Extent drawn = DrawnBetween(0, 40, *canvas, scale);
      // Letters have some empty room at their sides, hence the 2.5. It counts in points at both
      // scales, since DrawnBetween divides by the scale.
      EXPECT_NEAR(drawn.left, 10, 2.5) << text << " at " << scale;
      EXPECT_NEAR(drawn.right, 10 + size.x, 2.5) << text << " at " << scale;
    }
  }
}

TEST(Text, AShorterLineStandsWholeWhereItIsAligned) {
  for (const auto align : {TextStyle::Left, TextStyle::Middle, TextStyle::Right}) {
    const TextStyle style{.font = "Qlassik_TB.ttf", .size = 16, .align = align};
    const Point size = MeasureText("HHH\nHHHHHHHHHHH", style);
    // Counts on Left, Middle and Right being 0, 1 and 2: a line of 30 in a text of 110 is moved by
    // 0, 40 or 80.
    const double width = MeasureText("HHH", style).x, indent = (size.x - width) * int(align) / 2;
    const auto canvas = Canvas::InMemory({200, 60}, 1);
    canvas->Begin({0, 0, 0});
    canvas->DrawText("HHH\nHHHHHHHHHHH", style, Transform::Move({10, 10}), {});
    canvas->End();
    // The upper half leaves out the longer line, which would hide the indent.
    const Extent drawn = DrawnBetween(10, 10 + size.y / 2, *canvas, 1);
    EXPECT_NEAR(drawn.left, 10 + indent, 2.5) << align;
    EXPECT_NEAR(drawn.right, 10 + indent + width, 2.5) << align;
  }
}

TEST(Text, NamesThatAreReadFromTheRightBeginThere) {
  const TextStyle style{.font = "Qlassik_TB.ttf", .size = 30};
  const char* const name = "ייש";  // only its last letter reaches down to the line
  const double line = FindFont(style.font, false, false).Main().Ascent() * style.size;
  const auto canvas = Canvas::InMemory({100, 60}, 1);
  canvas->Begin({0, 0, 0});
  canvas->DrawText(name, style, {}, {});
  canvas->End();
  const Extent foot = DrawnBetween(line - 4, line, *canvas, 1);
  // The last letter is drawn leftmost, so its foot begins near 0 and ends well before the name's
  // full width. An empty strip would fail here too, with a left of 100.
  EXPECT_LT(foot.left, 5);
  EXPECT_LT(foot.right, MeasureText(name, style).x * 0.7);
}

TEST(Text, AFullStopFollowsSuchANameAlsoWhereALineBeginsWithIt) {
  const TextStyle style{.font = "Qlassik_TB.ttf", .size = 30};
  const Face& face = FindFont(style.font, false, false).Main();
  const double line = (face.Height() + face.Ascent()) * style.size;
  const auto canvas = Canvas::InMemory({100, 100}, 1);
  canvas->Begin({0, 0, 0});
  // The text begins with words read from the left, so the full stop belongs to the right of the
  // name, although the second line begins with the name.
  canvas->DrawText("I am\nיי.", style, {}, {});
  canvas->End();
  EXPECT_GT(DrawnBetween(line - 4, line, *canvas, 1).left, MeasureText("יי", style).x * 0.9);
}

TEST(Text, ArabicLettersAreJoined) {
  const TextStyle style{.font = "Qlassik_TB.ttf", .size = 30};
  // Inside a word the letters take narrower forms than alone, so three of them need less than
  // three single widths.
  EXPECT_LT(MeasureText("سسس", style).x, 2.7 * MeasureText("س", style).x);
}
