/*
 * Reads a level's lesson from the tables into a flat list of steps, with the pieces and the boost
 * that it starts from. `For` decides whether there is a lesson at all, and an empty list of steps
 * stands for none. `Deal` then lays the plan over the start of the game, and hands that back
 * unchanged when there are no steps. A word or mark that the tables don't define throws.
 */
#include "Host/Play/LessonPlan.h"

#include <algorithm>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Play/Outing.h"
#include "Host/System/Settings.h"

namespace {

LessonStep::Ask AskNamed(const Value& name) {
  using enum LessonStep::Ask;
  if (name.IsNone()) return Nothing;
  // The first pair gives the list its type, which the bare braces after it take.
  for (const auto& [text, ask] : {std::pair{"tap", Tap}, {"spin", Spin}, {"match", Match}, {"trick", Trick}}) {
    if (name == text) return ask;
  }
  throw Error("no step of a lesson ends with " + Literal(name));
}

std::string TextOrEmpty(const Value& value) { return value ? value.String() : ""; }

LessonStep ReadStep(const Value& record) {
  LessonStep step{
      .scripts = As<std::vector<Value>>(record["scripts"]),
      .ask = AskNamed(record["ends"]),
      .texts = {},
      .cells = {},
      .shows = record["shows"],
      .trick = TextOrEmpty(record["trick"]),
      .gift = TextOrEmpty(record["gift"]),
      .answer = record["answer"],
      .introduces = As<std::vector<Value>>(record["introduces"])};
  for (const Value& text : As<std::vector<Value>>(record["texts"])) step.texts.push_back(text.String());
  for (const Value& cell : As<std::vector<Value>>(record["cells"])) {
    const Point place = As<Point>(cell);
    step.cells.push_back({int(place.x), int(place.y)});
  }
  return step;
}

// A slot holds a step, a list of slots, or the text "Skipped".
void AddSteps(std::vector<LessonStep>& steps, const Value& slot) {
  if (slot == "Skipped") return;
  // Only a list has an entry 1; a step has named fields. Nested lists are flattened in order, so
  // {a, {b, "Skipped"}, c} gives a, b, c.
  if (!slot[1]) return steps.push_back(ReadStep(slot));
  for (const Value& inner : slot.AsRecord().List()) AddSteps(steps, inner);
}

// The place of a mark is its column: "..a" in row 2 hands over one piece, at {2, 2}, and nothing
// for the dots.
void AddPieces(std::vector<board::HandedPiece>& pieces, std::string_view marks, int row) {
  for (int x = 0; x < std::ssize(marks); ++x) {
    if (marks[x] == '.') continue;
    const Value piece = GlobalRecord("TutorialPieces").Get(marks.substr(x, 1));
    if (!piece) throw Error("a lesson's deal has the unknown piece " + Literal(marks.substr(x, 1)));
    pieces.push_back({{x, row},
                      {.matchFlags = static_cast<board::Colors>(piece["matchFlags"].Number()),
                       .specials = static_cast<board::Specials>(piece["specials"].Number())}});
  }
}

}  // namespace

LessonPlan LessonPlan::For(const PlayRequest& request) {
  const LevelSpot spot = request.spot;
  const std::string key = "Level" + std::to_string(spot.number);
  // The key holds the number alone, so a side land's level would otherwise get the lesson of the
  // main level with its number.
  const Value slots = spot.sideLand ? Value() : GlobalRecord("TeachingModeTable").Get(key);
  const bool isKnown = ThePlayer().ResultOf(spot).stars > 0 || HasSeen("LessonsDone", std::to_string(spot.number));
  // The setting brings back a lesson that is known, but can't make one where the table has none.
  if (!slots || (isKnown && Config().Get("AlwaysShowTutorial") != true)) return {};
  LessonPlan plan;
  plan.level = spot.number;
  AddSteps(plan.steps, slots);
  const Value deal = GlobalRecord("TutorialDeals").Get(key);
  // The steps stand without a deal, too; pieces and boost then stay empty.
  if (!deal) return plan;
  int row = 0;
  for (const Value& marks : As<std::vector<Value>>(deal["rows"])) AddPieces(plan.pieces, marks.View(), row++);
  AddPieces(plan.pieces, deal["slots"].View(), board::kSlotRow);
  if (deal["boost"]) plan.boost = BoostNamed(deal["boost"].String());
  return plan;
}

// Only the first try has the fixed seed, so that nobody is stuck with a game that he has lost.
board::Start LessonPlan::Deal(board::Start start) const {
  if (steps.empty()) return start;
  if (!HasSeen("Lessons", std::to_string(level))) {
    // Doubled, since the number itself would leave the first lesson no yellow gems to play at its end.
    start.seed = 2 * FindGlobal("FirstTimeUser_GameSeed").Integer();
  }
  start.handedPieces = pieces;
  if (!boost) return start;
  // Taken out first, so that a boost the player brought isn't there twice: {a, b} with the
  // lesson's a becomes {b, a}.
  std::erase(start.boosts, *boost);
  if (boost != board::Boost::StartBurst) start.boosts.push_back(*boost);  // its gems are among the pieces
  return start;
}
