/*
 * Draws small scenes on canvases and compares single pixels with colours worked out by hand. Most
 * tests use a canvas in memory whose scale says how many pixels make a point; the last one uses a
 * window of SDL's dummy driver. A scene lies between Begin, which sets the background, and End,
 * and Pixels then reads the result. Pictures come from SVG files that the tests add under names of
 * their own.
 */
#include "Host/Graphics/Canvas.h"

#include <gmock/gmock.h>

#include <cmath>

#include "Tests/Graphics/TestPictures.h"

namespace {

constexpr Color kBlack{0, 0, 0};
constexpr Color kRed{255, 0, 0};
constexpr Color kGreen{0, 255, 0};
constexpr Color kBlue{0, 0, 255};
constexpr Color kWhite{255, 255, 255};

// A square of four: red and green above, blue and white below.
const ImageInfo& Quarters() {
  // Runs on the first call alone, so the file is added once however many tests ask for it.
  static const bool added = [] {
    AddImageFile("Quarters.svg",
                 "<svg width='20' height='20'><rect width='10' height='10' fill='#f00'/>"
                 "<rect x='10' width='10' height='10' fill='#0f0'/>"
                 "<rect y='10' width='10' height='10' fill='#00f'/>"
                 "<rect x='10' y='10' width='10' height='10' fill='#fff'/></svg>");
    return true;
  }();
  return FindImage(added ? "Quarters.png" : "");
}

}  // namespace

TEST(Canvas, APictureLandsWhereItsTransformSays) {
  const struct {
    const char* what;
    Transform transform;
    // As y points down, Rotate(90) turns clockwise and brings the blue bottom left to the top
    // left. In a product the right factor works first, so the picture is mirrored before it is
    // turned.
    Color corners[4];  // top left, top right, bottom left, bottom right
  } kCases[] = {
      {"as it is", {}, {kRed, kGreen, kBlue, kWhite}},
      {"mirrored", Transform::Scale({-1, 1}), {kGreen, kRed, kWhite, kBlue}},
      {"upside down", Transform::Scale({1, -1}), {kBlue, kWhite, kRed, kGreen}},
      {"turned by a quarter", Transform::Rotate(90), {kBlue, kRed, kWhite, kGreen}},
      {"turned and mirrored", Transform::Rotate(90) * Transform::Scale({-1, 1}), {kWhite, kGreen, kBlue, kRed}},
      {"turned by half", Transform::Rotate(180), {kWhite, kBlue, kGreen, kRed}},
      {"sheared", {1, 0.1, 0.1, 1, {}}, {kRed, kGreen, kBlue, kWhite}},
  };
  const auto canvas = Canvas::InMemory({100, 100}, 1);
  for (const auto& test : kCases) {
    canvas->Begin(kBlack);
    const Transform toMiddle = Transform::Move({50, 50}) * test.transform;
    // Moves the middle of the 80 by 40 picture to the origin first, so that it turns and mirrors
    // about its own middle, which then lands at (50, 50).
    canvas->DrawImage(Quarters(), 0, {80, 40}, toMiddle * Transform::Move({-40, -20}), {});
    canvas->End();
    const Pixels pixels(*canvas);
    // After a quarter turn a is about 0, and the picture is 40 wide and 80 high. The probes go
    // along with it: 30 to the side and 10 up or down when upright, the other way round when
    // turned, so each falls well inside one quarter.
    const bool isUpright = std::abs(test.transform.a) > 0.5;
    const int x = isUpright ? 30 : 10;
    const int y = isUpright ? 10 : 30;
    EXPECT_EQ(pixels.At(50 - x, 50 - y), test.corners[0]) << test.what;
    EXPECT_EQ(pixels.At(50 + x, 50 - y), test.corners[1]) << test.what;
    EXPECT_EQ(pixels.At(50 - x, 50 + y), test.corners[2]) << test.what;
    EXPECT_EQ(pixels.At(50 + x, 50 + y), test.corners[3]) << test.what;
    EXPECT_EQ(pixels.At(2, 2), kBlack) << test.what;
  }
}

TEST(Canvas, PicturesAreSharpInWindowsOfAnySize) {
  for (double scale : {1.0, 1.7, 4.0}) {
    const auto canvas = Canvas::InMemory({40, 40}, scale);
    canvas->Begin(kBlack);
    canvas->DrawImage(Quarters(), 0, {20, 20}, Transform::Move({10, 10}), {});
    canvas->End();
    const Pixels pixels(*canvas);
    int blurred = 0;
    // Stays 2 points away from both outer edges, in the upper half. At 1.7 pixels to a point that
    // is columns 20 to 47, where just the one at which red meets green may be mixed.
    for (int x = std::lround(12 * scale); x < 28 * scale; ++x) {
      const Color color = pixels.At(x, std::lround(15 * scale));
      if (color != kRed && color != kGreen) ++blurred;
    }
    EXPECT_LE(blurred, 1) << "at " << scale << " pixels to a point";
  }
}

TEST(Canvas, AFrameShowsNothingOfItsNeighbours) {
  AddImageFile("Lamps@3.svg",
               "<svg width='30' height='10'><rect width='10' height='10' fill='#f00'/>"
               "<rect x='10' width='10' height='10' fill='#0f0'/>"
               "<rect x='20' width='10' height='10' fill='#00f'/></svg>");
  const ImageInfo& lamps = FindImage("Lamps.png");
  // The number after the @ is the count of frames, so the 30 wide strip holds three of 10 by 10.
  ASSERT_EQ(lamps.frames, 3);
  EXPECT_EQ(lamps.size, (Point{10, 10}));
  const auto canvas = Canvas::InMemory({70, 30}, 1.3);
  const Color expected[] = {kRed, kGreen, kBlue, kBlue};  // the last one stands for those beyond it
  for (int frame = 0; frame < 4; ++frame) {
    // The background has the frame's own colour, so a single pixel tinted by a neighbouring frame
    // differs from it.
    canvas->Begin(expected[frame]);
    // 13 points are 16.9 pixels here, so edges fall between pixels, where smoothing could reach
    // into the next frame.
    canvas->DrawImage(lamps, frame, {13, 13}, Transform::Move({3, 3}), {});
    canvas->DrawImage(lamps, frame, {13, 13}, Transform::Move({40, 3}) * Transform::Rotate(30), {});
    canvas->End();
    const Pixels pixels(*canvas);
    for (int y = 0; y < pixels.height(); ++y) {
      for (int x = 0; x < pixels.width(); ++x) {
        ASSERT_EQ(pixels.At(x, y), expected[frame]) << "frame " << frame << " at " << x << ' ' << y;
      }
    }
  }
}

TEST(Canvas, ClipsCutWhatIsDrawnUntilTheyArePopped) {
  const auto canvas = Canvas::InMemory({50, 50}, 2);
  canvas->Begin(kBlack);
  canvas->PushClip({{10, 10}, {30, 30}});
  // The first clip spans 10 to 40 in both directions, and together with this one x is left from 10
  // to 20.
  canvas->PushClip({{0, 0}, {20, 50}});  // within the first
  canvas->FillRect({{0, 0}, {50, 50}}, {}, {.color = kRed});
  canvas->PopClip();
  // One clip is gone and the first still holds, so of the points 30 to 50 across just those up to
  // 40 turn green.
  canvas->FillRect({{30, 0}, {20, 50}}, {}, {.color = kGreen});
  canvas->PopClip();
  canvas->FillRect({{0, 45}, {50, 5}}, {}, {.color = kBlue});
  canvas->End();
  const Pixels pixels(*canvas);
  // Two pixels make a point: pixel 22 is point 11, inside both clips, while 18 is point 9 and
  // outside.
  EXPECT_EQ(pixels.At(22, 22), kRed);
  EXPECT_EQ(pixels.At(18, 22), kBlack);
  EXPECT_EQ(pixels.At(42, 22), kBlack);
  EXPECT_EQ(pixels.At(62, 22), kGreen);
  EXPECT_EQ(pixels.At(82, 22), kBlack);
  // Point (1, 47) lies outside both clips and is painted, as both have been popped by then.
  EXPECT_EQ(pixels.At(2, 94), kBlue);
}

TEST(Canvas, AFillReachesItsEdgesHoweverLargeItIs) {
  const auto canvas = Canvas::InMemory({4000, 4}, 1);
  for (int size = 100; size < 3900; size += 37) {
    canvas->Begin(kBlack);
    canvas->FillRect({{50, 0}, {double(size), 4}}, {}, {.color = kRed});
    canvas->End();
    const Pixels pixels(*canvas);
    // The last pixel before the fill, its first, its last and the first after it: a size of 100
    // covers 50 to 149, so 49 and 150 stay black.
    const Color around[] = {pixels.At(49, 2), pixels.At(50, 2), pixels.At(49 + size, 2), pixels.At(50 + size, 2)};
    EXPECT_THAT(around, testing::ElementsAre(kBlack, kRed, kRed, kBlack)) << size;
  }
}

TEST(Canvas, PaintTintsFadesAndAddsUp) {
  AddImageFile("Square.svg", "<svg width='9' height='9'><rect width='9' height='9' fill='#fff'/></svg>");
  const auto canvas = Canvas::InMemory({60, 20}, 1);
  canvas->Begin({100, 100, 100});
  const Color tint{200, 100, 0};
  for (double degrees : {0, 90}) {  // the two are drawn differently
    const Transform turn = Transform::Move({10, 10}) * Transform::Rotate(degrees);
    // The squares' middles lie at x = 10 without a turn and, as 90 / 3 = 30, at x = 40 with one.
    const Transform place = Transform::Move({degrees / 3, 0}) * turn * Transform::Move({-5, -5});
    canvas->DrawImage(FindImage("Square.png"), 0, {10, 10}, place, {.color = tint, .alpha = 0.5});
    // 12 points to the side of a 10 wide square, so the two do not overlap.
    const Transform beside = Transform::Move({12, 0}) * place;
    canvas->DrawImage(FindImage("Square.png"), 0, {10, 10}, beside, {.color = tint, .alpha = 0.5, .additive = true});
  }
  canvas->End();
  const Pixels pixels(*canvas);
  for (int x : {10, 40}) {
    // Half of the tint over half of the background gives 200 / 2 + 100 / 2 = 150 for red and 0 +
    // 50 for blue. Added up, the background stays whole: 100 + 200 / 2 = 200 and 100 + 0. Two
    // steps are left for rounding.
    EXPECT_NEAR(pixels.At(x, 10).red, 150, 2);
    EXPECT_NEAR(pixels.At(x, 10).blue, 50, 2);
    EXPECT_NEAR(pixels.At(x + 12, 10).red, 200, 2);
    EXPECT_NEAR(pixels.At(x + 12, 10).blue, 100, 2);
  }
}

TEST(Canvas, AWindowKeepsTheProportionsBetweenBlackBars) {
  SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "dummy", SDL_HINT_OVERRIDE);  // needs no display
  SDL_InitSubSystem(SDL_INIT_VIDEO);
  SDL_Window* window = SDL_CreateWindow("", 0, 0, 400, 200, SDL_WINDOW_HIDDEN);
  ASSERT_TRUE(window) << SDL_GetError();
  {
    // The height limits the scale to 200 / 100 = 2, so the picture is 100 pixels wide, from 150 to
    // 250, with bars on both sides. The block around the canvas ends its life before the window is
    // destroyed.
    const auto canvas = Canvas::ForWindow(window, {50, 100});
    canvas->Begin(kRed);
    canvas->PushClip({{}, {50, 100}});
    // Reaches far beyond both sides of the canvas, yet the bars must stay black.
    canvas->FillRect({{-100, 50}, {300, 50}}, {}, {.color = kGreen});
    canvas->PopClip();
    canvas->End();
    const Pixels pixels(*canvas);
    ASSERT_EQ(pixels.width(), 400);
    EXPECT_EQ(pixels.At(200, 50), kRed);
    EXPECT_EQ(pixels.At(200, 150), kGreen);
    EXPECT_EQ(pixels.At(100, 150), kBlack);
    EXPECT_NEAR(canvas->ToPoints(200, 50).x, 25, 0.5);
    EXPECT_NEAR(canvas->ToPoints(200, 50).y, 25, 0.5);

    // Now the width limits the scale to 100 / 50 = 2: the picture is 200 high, from 100 to 300,
    // and the bars lie above and below.
    SDL_SetWindowSize(window, 100, 400);
    canvas->Resize({50, 100});
    canvas->Begin(kRed);
    canvas->End();
    const Pixels resized(*canvas);
    ASSERT_EQ(resized.height(), 400);
    EXPECT_EQ(resized.At(2, 98), kBlack);
    EXPECT_EQ(resized.At(2, 102), kRed);
    EXPECT_NEAR(canvas->ToPoints(50, 200).y, 50, 0.5);
  }
  SDL_DestroyWindow(window);
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
}
