/*
 * Checks how rows of one table turn picture names into drawings with other colours and sizes. Each
 * test writes palettes and rows into the mounted asset folder, asks for names and compares the
 * recoloured text, the size or the log. The last test writes nothing and walks the game's own
 * table.
 */
#include "Host/Graphics/SharedDrawings.h"

#include <gmock/gmock.h>

#include "Host/Core/KeyValueFile.h"
#include "Host/Core/Log.h"
#include "Tests/GameTest.h"
#include "Tests/Graphics/TestPictures.h"

namespace {

// Its tables stand in for the game's while a test runs.
class SharedDrawingsTest : public GameTest {
 protected:
  // Must come before the first lookup. Kite.svg is the drawing that rows can build on; the lines
  // logged so far are dropped, so a test counts its own.
  void Write(const std::string& palettes, const std::string& rows) {
    AddImageFile("Kite.svg", "<svg width='8' height='8'></svg>");
    tables_ = {AddImageFile("Palettes.cfg", palettes), AddImageFile("Shared.cfg", rows)};
    TakeLogLines();
  }

  // Tables left in the folder would go on hiding the game's own from later tests.
  ~SharedDrawingsTest() override {
    for (const auto& table : tables_) std::filesystem::remove(table);
    RefreshAssets();
  }

  std::vector<std::filesystem::path> tables_;
};

TEST_F(SharedDrawingsTest, AFamilyHasTheMembersWhoseDrawingAndPaletteAreThere) {
  Write("Warm = #111111 #222222\nSet1 = Warm #333333\nSet2 = #222222 #111111 #444444\n",
        "Toy([0-9]+)_(.+).png = $2.png 4x6 Set1>Set$1\nToy1_Kite.png = Kite.png 9x9\n");
  const SharedDrawing* const second = FindSharedDrawing("toy2_KITE.png");
  ASSERT_TRUE(second);
  // $1 is 2, so Set1>Set2 pairs the colours by position. The first two swap, which needs each to
  // be replaced just once, and #555555 is in neither palette and stays.
  EXPECT_EQ(second->Recolored("#111111 #222222 #333333 #555555"), "#222222 #111111 #444444 #555555");
  EXPECT_EQ(FindImage("Toy2_Kite.png").size, (Point{4, 6}));
  EXPECT_EQ(FindImage("Toy1_Kite.png").size, (Point{9, 9})) << "its own row comes first";
  EXPECT_FALSE(FindSharedDrawing("Toy3_Kite.png"));
  EXPECT_FALSE(FindSharedDrawing("Toy2_Yoyo.png"));
  EXPECT_THAT(TakeLogLines(), testing::IsEmpty());
}

TEST_F(SharedDrawingsTest, ARowBuildsOnAnotherButNotOnItself) {
  Write("", "A.png = Kite.png 4x4 #111111>#222222\nB.png = A.png #222222>#333333\nC.png = C.png\n");
  ASSERT_TRUE(FindSharedDrawing("B.png"));
  // #111111 becomes #222222 by A's row and then #333333 by B's.
  EXPECT_EQ(FindSharedDrawing("B.png")->Recolored("#111111 #222222"), "#333333 #333333");
  EXPECT_EQ(FindImage("B.png").size, (Point{4, 4}));
  EXPECT_FALSE(FindSharedDrawing("C.png"));
  EXPECT_EQ(TakeLogLines().size(), 1);
}

TEST_F(SharedDrawingsTest, ABrokenRowIsToldWithItsLine) {
  Write("One = #111111\nTwo = #111111 #222222\n",
        "A.png = Yoyo.png\nB.png = Kite.png One>Two\nC.png = Kite.png large\nD(.png = Kite.png\n"
        "EEE(E+)+.png = Kite.png\n");
  int line = 0;
  // The last name lacks .png, so the nested repetition can split its letters in a vast number of
  // ways before it fails.
  for (const std::string& name : std::vector<std::string>{"A.png", "B.png", "C.png", "D.png", std::string(200, 'E')}) {
    EXPECT_FALSE(FindSharedDrawing(name));
    EXPECT_THAT(TakeLogLines(), testing::ElementsAre(testing::HasSubstr("]:" + std::to_string(++line) + ":"))) << name;
  }
}

using GamesDrawingsTest = GameTest;

// Rows are read when they are first used, so a broken one would wait for a player.
TEST_F(GamesDrawingsTest, EverySingleRowGivesAPicture) {
  for (const KeyValueLine& line : ReadKeyValues(ReadAsset(PathOfFile("Shared.cfg")), "Shared.cfg")) {
    const bool isFamily = line.key.find('(') != line.key.npos;
    EXPECT_TRUE(isFamily || FindImage(line.key).hasFile) << line.key;
  }
}

}  // namespace
