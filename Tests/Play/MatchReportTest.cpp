/*
 * Plays a move on a hand-laid board, turns the match among its events into a report and checks
 * which views the report names. The map from piece id to view stands in for the screen: a test
 * fills it with Show before the move, and the report finds old pieces there and adds the new ones
 * it has built. A view that is to be compared after the move is therefore copied beforehand or
 * looked up by id.
 */
#include "Host/Play/MatchReport.h"

#include <algorithm>
#include <map>

#include "Host/Board/Tricks.h"
#include "Tests/Board/Boards.h"
#include "Tests/GameTest.h"

namespace board {
namespace {

class BoardMatchReport : public GameTest {
 protected:
  // Every piece that stands on the board or in a slot gets a view.
  void Show(const Game& game) {
    for (Cell cell : game.present) Build(game.pieces[cell]);
    for (const Piece& gem : game.slots) Build(gem);
  }

  // Takes the first Match among the events. The lookup by at() throws for a piece that has no
  // view, so a report that asks for an unknown one fails the test.
  MatchReport Report(const Events& events) {
    return ReportMatch(Of<Match>(events).at(0), {.find = [&](const Piece& piece) { return views_.at(piece.id); },
                                                 .build = [&](const Piece& piece, Cell) { return Build(piece); }});
  }

  static const MatchedPieceRecord& RecordAt(const MatchReport& report, Cell cell) {
    const auto found = std::ranges::find(report.matchedPieces, cell, &MatchedPieceRecord::boardCoordinate);
    // When no record has this cell, the index equals the size and at() throws, instead of reading
    // past the end.
    return report.matchedPieces.at(found - report.matchedPieces.begin());
  }

  // Building a piece again replaces the view under its id.
  Actor Build(const Piece& piece) { return views_[piece.id] = CreateInstance(Table{{"class", "Actor"}}); }

  std::map<uint32_t, Actor> views_;
};

TEST_F(BoardMatchReport, NamesOldViewsAndNewOnes) {
  Definition level = StillLevel();
  level.gemsMoveDiagonally = false;
  Game game = Lay(level, {"......", "......", "......", "......", "......", "BBBBs.", "BBBBGP"}, "BR....");
  Piece& jailed = At(game, 3, 6);
  Piece& doubleJailed = At(game, 2, 6);
  jailed.specials = jailed.cancelSpecials = doubleJailed.specials = doubleJailed.cancelSpecials = kJail;
  doubleJailed.extraHits = 1;
  // One of three is made before the move and this match makes the second, so 3 - 2 = 1 remains in
  // the record.
  game.coverage[{1, 6}] = {.needed = 3, .made = 1};
  Show(game);
  const Actor jailView = views_.at(jailed.id);

  const MatchReport report = Report(Play(game, {0, 6}));
  EXPECT_TRUE(RecordAt(report, {3, 6}).pieceView == jailView);
  EXPECT_FALSE(RecordAt(report, {3, 6}).extraData.spawnedPieceView) << "a gem survives the loss of its coat";
  EXPECT_EQ(RecordAt(report, {3, 6}).extraData.hitsRequired, 2);
  EXPECT_EQ(RecordAt(report, {2, 6}).extraData.hitsRequired, 3);
  EXPECT_FALSE(RecordAt(report, {2, 6}).extraData.spawnedPieceView);

  const Actor burstView = views_.at(At(game, 0, 6).id);
  for (const MatchedPieceRecord& record : report.matchedPieces) {
    // The s beside the group is the one record that must not name the view of the piece now
    // standing at {0, 6}.
    const bool isStone = record.boardCoordinate == Cell{4, 5};
    EXPECT_EQ(record.extraData.createdPieceView == burstView, !isStone);
    EXPECT_EQ(record.extraData.matchProgress.has_value(), (record.boardCoordinate == Cell{1, 6}));
  }
  EXPECT_EQ(RecordAt(report, {1, 6}).extraData.matchProgress->remainingMatches, 1);
}

// A pick-axe that names a pattern which the match doesn't hold would stay on the screen for ever.
TEST_F(BoardMatchReport, AHammeredSwitchNamesOnlyPatternsThatWereApplied) {
  Definition level = StillLevel();
  level.namedPatterns = {{.entryName = "Clear", .pattern = {Cells{{5, 6}}}, .clearPieces = true}};
  Game game = Lay(level, {"......", "......", "......", "......", "......", "......", "s....G"}, "");
  At(game, 0, 6).matchPatterns = {"Unknown", "Clear"};
  // The hit of the hammer comes on top of these two, which gives the 3 hits expected below.
  At(game, 0, 6).extraHits = 2;
  Show(game);
  const Actor gemView = views_.at(At(game, 5, 6).id);

  const MatchReport report = Report(UseTrick(game, Trick::Hammer, {{0, 6}}));
  const MatchedPieceRecord& lever = report.matchedPieces.at(0);
  EXPECT_EQ(lever.extraData.patterns, std::vector<Name>{"Clear"});
  EXPECT_EQ(lever.extraData.matchReasons.size(), 1u);
  EXPECT_EQ(lever.numberOfHits, 3);
  EXPECT_TRUE(lever.extraData.gemswipeStart);
  const AppliedPatternRecord& pattern = report.matchPatterns.at(0);
  EXPECT_TRUE(pattern.applyingPieces.at(0).pieceView == lever.pieceView);
  EXPECT_TRUE(pattern.removedPieces.at(0).pieceView == gemView);
  EXPECT_EQ(pattern.addedPieces.at(0).id, 0u);
}

}  // namespace
}  // namespace board
