/*
 * Adds picture files while the program runs and checks what FindImage, HasFile and RasterizeImage
 * make of them. Names are looked up loosely, and a name without a usable file still gives an
 * ImageInfo, with hasFile false and a drawable substitute. The tests share one set of files and
 * one log, so they use names of their own, remove broken files and clear the log where its lines
 * matter.
 */
#include "Host/Graphics/Images.h"

#include <gtest/gtest.h>

#include "Host/Core/Log.h"
#include "Tests/Graphics/TestPictures.h"

using namespace std::string_literals;

TEST(Images, NamesAreFoundWhateverTheirCaseFolderAndEnding) {
  // Four frames share the width of 80, which makes each of them 20 by 30.
  AddImageFile("Btn_Sample@4.svg", "<svg viewBox='0 0 80 30'><rect width='80' height='30'/></svg>");
  for (const char* name : {"Btn_Sample.png", "btn_sample.JPG", "Images/BTN_SAMPLE.svg"}) {
    EXPECT_TRUE(FindImage(name).hasFile) << name;
    EXPECT_EQ(FindImage(name).size, (Point{20, 30})) << name;
    EXPECT_EQ(FindImage(name).frames, 4) << name;
  }
  // The endings of pictures stand for one another, but that of a sound, or none, must not find
  // one.
  EXPECT_FALSE(HasFile("Btn_Sample.ogg"));
  EXPECT_FALSE(HasFile("Btn_Sample"));
}

TEST(Images, AFileThatArrivesLaterTakesItsPlace) {
  // Held as a reference across the arrival of the file, so the entry has to be updated in place
  // and not replaced by another.
  const ImageInfo& photo = FindImage("LatePhoto.png");
  EXPECT_FALSE(photo.hasFile);
  AddImageFile("LatePhoto.svg", "<svg width='33' height='44'></svg>");
  EXPECT_EQ(FindImage("LatePhoto.png").size, (Point{33, 44}));
  EXPECT_TRUE(photo.hasFile) << "the one found before must follow";
}

TEST(Images, ABrokenFileIsLoggedOnceAndCountsAsMissing) {
  const auto files = {AddImageFile("Torn.png", "no picture"), AddImageFile("Torn2.svg", "<svg")};
  TakeLogLines();
  // Each name comes twice: two files with two lines each make 4, and the second round must add
  // nothing.
  for (const char* name : {"Torn.png", "Torn2.png", "Torn.png", "Torn2.png"}) {
    EXPECT_FALSE(FindImage(name).hasFile);
    EXPECT_GT(FindImage(name).size.x, 0);
    EXPECT_TRUE(RasterizeImage(FindImage(name), 0, 10, 10));
  }
  EXPECT_EQ(TakeLogLines().size(), 4);                   // what is wrong with it, and that there is no picture
  for (const auto& file : files) RemoveImageFile(file);  // later tests would come across them
  AddImageFile("Whole.svg", "<svg width='1' height='1'></svg>");
}

// Each of them made the library that draws crash, hang or fill the memory.
TEST(Images, WithoutMeasureAreRefused) {
  // The s makes this a std::string with its full length; as a plain literal it would end at the
  // first zero byte.
  const std::string png = "\x89PNG\r\n\x1a\n\0\0\0\rIHDR\0\0\x4e\x20\0\0\x4e\x20\x08\6\0\0\0"s;
  const std::pair<const char*, std::string> cases[] = {
      {"Digits.svg", "<svg width='" + std::string(300'000, '9') + "' height='9'></svg>"},
      {"Wide.svg", "<svg width='9000' height='9'></svg>"},
      {"Gradient.svg", "<svg width='9' height='9'><linearGradient id='a' x2='1e308%'/></svg>"},
      {"Dash.svg", "<svg width='9' height='9'><path d='M0 0h9' stroke='#123456' stroke-dasharray='1e20'/></svg>"},
      {"Bitmap.png", png},
  };
  for (const auto& [name, content] : cases) {
    const auto file = AddImageFile(name, content);
    // A refused file counts as missing, the same as one that cannot be read.
    EXPECT_FALSE(FindImage(name).hasFile) << name;
    RemoveImageFile(file);
  }
  TakeLogLines();
}

TEST(Images, NamesAndNotesOfADrawingProgramAreNoMeasures) {
  // Long runs of digits in an id, a note or a reference are not sizes, so they must not get the
  // file refused.
  AddImageFile("Drawn.svg",
               "<svg width='9' height='9' id='svg12345' note:date='20261227'>"
               "<rect id='rect12345' style='fill:url(#gradient12345)'/></svg>");
  EXPECT_TRUE(FindImage("Drawn.svg").hasFile);
}

TEST(Images, AFractionMayBeginWithItsPoint) {
  // The path data holds two numbers without a space, -0.54321 and 0.54321, because a second point
  // begins a new number.
  AddImageFile("Short.svg", "<svg width='9' height='9'><path d='M-.54321.54321h9'/></svg>");
  EXPECT_TRUE(FindImage("Short.svg").hasFile);
}

TEST(Images, AMissingOneIsAFaultAndShowsItsName) {
  ForgetLog();
  const auto draw = [](const char* name) {
    const Surface picture = RasterizeImage(FindImage(name), 0, 60, 60);
    const auto* start = static_cast<const char*>(picture->pixels);
    // Copies the pixels out, since the surface is gone when the lambda returns.
    return std::string(start, start + picture->pitch * picture->h);
  };
  const std::string nonsense = draw("Btn_Nonsense.png");
  EXPECT_EQ(TakeLogLines().front(), "fault: There is no picture Btn_Nonsense.png.");
  // Both pictures are 60 by 60 and both files are missing, so they can differ just by the name
  // drawn on them.
  EXPECT_NE(nonsense, draw("Btn_Rubbish.png"));
}
