/*
 * Moves the player's token along the path and checks how it travels, where it ends and what it
 * wears. A move runs as a script on the opened map and is watched tick by tick, because the hiding
 * and the dirt can be seen only while it lasts. If the screen is changed during a move, the token
 * has to start again from its old place. The costumes are tried on a token of its own, without a
 * map.
 */
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/System/Settings.h"
#include "Tests/Map/OnMapTest.h"

class TokenTest : public OnMapTest {};

TEST_F(TokenTest, ItDigsOrWalksToTheNextPlaceAndLeavesNothingBehind) {
  const struct {
    PathPlace to;
    // The place {11, true} is a gate and {11} the level of the same number, so each of them has
    // its own move.
    bool digs;
  } cases[] = {{{4}, false}, {{5}, true}, {{11, true}, true}, {{11}, true}, {{650}, true}, {{1000}, false}};
  for (const auto& [to, digs] : cases) {
    SCOPED_TRACE(to.level);
    OpenAt(to.level);
    const PathPlace from = to.Previous();
    const Actor token = Find("PlayerToken");
    bool wasHidden = false, threwDirt = false;
    Actor dirt;
    {
      // The map counts as busy until the end of this block, so the checks after the move are
      // covered too.
      const MapView::Busy busy(*TheMap());
      const Ref<ScriptObject> move = Run([&] { TheMap()->MoveToken(from, to); }, TheMap());
      // The dirt is looked for in the land the token leaves, which need not be the one it reaches.
      dirt = TheMap()->Land(LandOfLevel(from.level)).actor["dirtLayer"];
      for (; !move->HasEnded(); Wait(32)) {
        wasHidden |= !token.visible;
        threwDirt |= !dirt.children().empty();
      }
      // Both are compared with the case, so a walk that hides the token or throws dirt fails as
      // well.
      EXPECT_EQ(wasHidden, digs);
      EXPECT_EQ(threwDirt, digs);
      EXPECT_TRUE(token.visible && token["PlayerPicture"].visible);
      EXPECT_EQ(Point(token.position) + token.object().drawnOffset, TokenPosition(to));
      EXPECT_EQ(TokenAt(), to);
      // The gate shows only while the token stands at it, and must be gone when the level behind
      // is the goal.
      EXPECT_EQ(TheMap()->Land(LandOfLevel(to.level)).Gate().visible, to.isGate);
      Wait(1000);
      EXPECT_TRUE(dirt.children().empty() && Find("dirtPath").children().empty());
    }
  }
}

TEST_F(TokenTest, AMapThatIsLeftInTheMiddleOfAMoveShowsItAgain) {
  OpenAt(4);
  // A star in level 4 makes the move to level 5 due when the map is next shown.
  ThePlayer().KeepResult({4}, {.stars = 1});
  SwitchToScreen("MapScreen");
  Wait(500);
  // If the move were over by now, the second switch would interrupt nothing.
  ASSERT_TRUE(TheMap()->IsBusy());
  SwitchToScreen("MapScreen");
  EXPECT_EQ(Point(Find("PlayerToken").position), TokenPosition({4}));
  DismissAll();
  EXPECT_EQ(Point(Find("PlayerToken").position), TokenPosition({5}));
}

TEST_F(TokenTest, ItsCostumeFollowsTheSeasonAndTheStory) {
  constexpr int kLevel = 0, kGate = 1;
  // A gate lags behind the levels: gate 25 has the plain figure, while the first level of land 25
  // has the space costume, which gate 26 keeps. Santa changes level 1 but not land 25, whereas
  // Wolfman wins there too.
  const struct {
    const char* season;
    int type, index;
    const char* image;
    bool hasRadio = true;
  } cases[] = {
      {"", kLevel, FirstLevelOfLand(25), "Dedizo_Map_Space.png"},
      {"", kGate, 25, "Character_Explorer.png"},
      {"", kGate, 26, "Dedizo_Map_Space.png"},
      {"", kLevel, 557, "Character_Explorer.png"},
      {"", kLevel, 558, "Dedizo_Pirate_Small.png"},
      {"", kGate, 51, "Character_Explorer.png"},
      {"", kGate, 65, "Rad_Azuvizurev_Map.png", false},
      {"", kLevel, 1325, "Fox_InSpace_Map.png", false},
      {"", kLevel, 1326, "Dedizo_Map_Space.png"},
      {"", kGate, 101, "Dedizo_Map_Disco@2x.png"},
      {"Santa", kLevel, 1, "Character_Explorer_xmas.png"},
      {"Santa", kLevel, FirstLevelOfLand(25), "Dedizo_Map_Space.png"},
      {"Wolfman", kLevel, FirstLevelOfLand(25), "Character_Explorer_WEREWOLF.png"},
      {"Frankenstein", kLevel, FirstLevelOfLand(55), "Rad_Azuvizurev_Map_Halloween.png", false},
  };
  const Actor token = Add("token", Table{{"resource", "PlayerToken"}});
  for (const auto& [season, type, index, image, hasRadio] : cases) {
    Config().Set("DedizoCostume", season);
    token.Call("DressFor", {Table{{"type", type}, {"index", index}}});
    EXPECT_EQ(ToText(token["CharacterMarker"].image), image) << season << index;
    EXPECT_EQ(token["CharacterMarker"]["Radio"].visible, hasRadio) << season << index;
  }
}
