/*
 * Turns boards drawn as letters into games and back, and picks commands for tests that play whole
 * games. Lay marks the missing squares, starts a game, writes the drawn pieces over what the level
 * laid and deals the slots; Picture reads the board back. PieceOf and LetterOf share the tables of
 * gems and obstacles, so that a letter means the same both ways.
 */
#include "Tests/Board/Boards.h"

#include <algorithm>

#include "Host/Board/Goals.h"
#include "Host/Board/Plays.h"
#include "Host/Board/Tricks.h"

namespace board {
namespace {

// A letter's place is its colour bit: P is at 2, and 1 << 2 is 4, Purple.
constexpr std::string_view kGems = "BGPRYO";

struct Obstacle {
  char letter;
  Specials specials;
};
constexpr Obstacle kObstacles[] = {{'s', kStone}, {'#', kSteel}, {'c', kChest}, {'l', kLava}};

char LetterOf(const Piece& piece) {
  if (!piece) return '.';
  if (piece.matchFlags == kWild) return 'W';
  // A jailed gem shows its colour, not its jail, as colour is asked before specials.
  if (piece.HasOneColor()) return kGems.at(std::countr_zero(piece.matchFlags));
  for (const Obstacle& obstacle : kObstacles) {
    if (piece.specials == obstacle.specials) return obstacle.letter;
  }
  return '*';
}

}  // namespace

Definition StillLevel() {
  Definition level = PlainLevel(5, false);
  level.boardMix.elements.clear();
  // No filter and 1000 to get: whatever is collected counts, yet a small board stays short of the
  // goal.
  level.goal = {GoalKind::GetGem, 1000};
  return level;
}

Piece PieceOf(char letter) {
  static uint32_t id = 1000000;
  Piece piece;
  piece.id = ++id;
  if (letter == 'W') piece.matchFlags = kWild;
  if (const size_t color = kGems.find(letter); color != kGems.npos) piece.matchFlags = 1u << color;
  for (const Obstacle& obstacle : kObstacles) {
    if (letter == obstacle.letter) piece.specials = obstacle.specials;
  }
  return piece;
}

Game Lay(Definition level, const Rows& rows, const std::string& slots) {
  Cells missing;
  for (int y = 0; y < level.Rows(); ++y) {
    for (int x = 0; x < level.Columns(); ++x) {
      if (rows.at(y).at(x) == ' ') missing.Add({x, y});
    }
  }
  level.missingSquares = {missing};
  Game game = NewGame(std::make_shared<const Definition>(std::move(level)), {.seed = 1});
  for (Cell cell : game.present) {
    const char letter = rows.at(cell.y).at(cell.x);
    if (letter != '?') game.pieces[cell] = letter == '.' ? Piece() : PieceOf(letter);
  }
  game.spinsTaken = 1;
  Deal(game, slots);
  TestGoal(game);  // from now on there has been something to clear
  return game;
}

void Deal(Game& game, const std::string& slots) {
  game.played = game.dealt = 0;
  // Slots beyond the end of the string are emptied too.
  for (int x = 0; x < kMostColumns; ++x) {
    game.slots[x] = {};
    if (x >= static_cast<int>(slots.size()) || slots[x] == '.') continue;
    game.slots[x] = PieceOf(slots[x]);
    ++game.dealt;
  }
}

Events GiveCommand(Game& game, int number) {
  if (number >= 60 && game.definition->spins == kEndlessSpins) return CallTime(game);
  if (game.phase == Phase::OutOfSpins) return number < 60 ? Continue(game) : Finish(game);
  if (number % 7 == 3) {
    // Numbers 3, 10, 17 and so on to 52 go through tricks 0 to 7.
    const Trick trick = static_cast<Trick>(number / 7 % 8);
    std::vector<Cell> targets = Targets(game, trick);
    // The Shifter gets up to two targets and other tricks one; there may be none.
    targets.resize(std::min<size_t>(targets.size(), trick == Trick::Shifter ? 2 : 1));
    return UseTrick(game, trick, targets);
  }
  const Cells plays = Plays(game);
  return plays.IsEmpty() ? Spin(game) : Play(game, plays.At(number % plays.Count()));
}

Rows Picture(const Game& game) {
  Rows rows(game.definition->Rows(), std::string(game.definition->Columns(), ' '));
  for (Cell cell : game.present) rows[cell.y][cell.x] = LetterOf(game.pieces[cell]);
  return rows;
}

}  // namespace board
