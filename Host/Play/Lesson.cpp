/*
 * Leads the player through a plan of steps that ask for a tap, a spin, a match or a trick. Lead
 * works through the steps until one has touches to wait for, then returns. Takes judges each wish
 * against the touch at the front, and Hear moves the plan on once a command's events arrive. Moves
 * are first tried on a copy of the game, to see if they work and what they hit. Skipping sets a
 * flag that the waiting code looks at, and End clears up and goes through the gifts.
 */
#include "Host/Play/Lesson.h"

#include <algorithm>

#include "Host/Board/Commands.h"
#include "Host/Board/Plays.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Board/Tricks.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Powerups.h"
#include "Host/Play/Steps.h"
#include "Host/Screen/Showing.h"

using board::Cell;
using Ask = LessonStep::Ask;

namespace {

// What a command that was tried on a copy of the game hits, without the splashes that follow a match.
std::vector<Cell> CellsHitBy(const board::Events& events) {
  std::vector<Cell> cells;
  const std::vector<board::Match> matches = EventsOf<board::Match>(events);
  if (matches.empty()) return cells;
  // The hammer's pieces all count, whatever their stage; for other matches only pieces first hit
  // in stage 1 do.
  const bool isHammer = matches[0].kind == board::Reason::Hammer;
  for (const board::HitPiece& piece : matches[0].pieces) {
    if (isHammer || piece.hits[0].stage == 1) cells.push_back(piece.cell);
  }
  return cells;
}

bool IsSame(const Wish& a, const Wish& b) { return a.kind == b.kind && a.place == b.place && a.trick == b.trick; }

}  // namespace

void Lesson::Open() {
  input_.guide = this;
  SetSeen("Lessons", std::to_string(plan_.level));
  const auto lends = std::ranges::find(plan_.steps, Ask::Trick, &LessonStep::ask);
  // Set before ShowTricks, which adds the lent trick to the number on its button.
  if (lends != plan_.steps.end()) hud_.lentTrick = lends->trick;
  hud_.ShowTricks();
  StartScript(views_, "Preshow_Tutorial");
  Begin();
}

// Skip lets the step's scripts run out, so that none of them leaves its work half done.
void Lesson::Begin() {
  // Open begins the first step and Lead comes to it again, so the flag keeps a step's scripts from
  // running twice. Advance resets it.
  if (std::exchange(hasBegun_, true)) return;
  const auto pieceViewAt = [this](Point cell) { return board_.ViewAt({int(cell.x), int(cell.y)}); };
  const Value controller = Table{{"FindGamePieceViewAt", MakeFunction(pieceViewAt)}};
  for (const Value& script : Step().scripts) AwaitScript(views_, script, {controller});
}

void Lesson::Advance() {
  Clear();
  ++place_;
  hasBegun_ = false;
}

// A step whose move is impossible ends at once.
void Lesson::Lead() {
  for (; IsOn(); Advance()) {
    // A plan played to its end and a skipped one both count as done; a level that ends in between
    // doesn't.
    if (isSkipped_ || place_ == plan_.steps.size()) SetSeen("LessonsDone", std::to_string(plan_.level));
    if (isSkipped_ || place_ == plan_.steps.size() || game_.phase != board::Phase::Playing) return End();
    // When the gift isn't given, the whole step is passed over, scripts and all.
    if (!Step().gift.empty() && !GiveGift(Step())) continue;
    Begin();
    // Begin waits for scripts, and Skip may have been tapped meanwhile.
    if (isSkipped_) return End();
    if (Step().ask == Ask::Tap) AwaitTap();
    touches_ = Touches();
    // With touches to wait for, control goes back to the caller. An empty list, as after a tap
    // step, lets the loop advance.
    if (!touches_.empty()) return;
  }
}

void Lesson::Hear(const board::Events& events) {
  // The list must hold at least one event, as the first tells what the command was. A refused
  // command leaves the step as it is.
  if (!IsOn() || std::holds_alternative<board::Refused>(events[0])) return;
  if (game_.phase == board::Phase::Over) return End();
  Clear();
  // The step stays on, and the next Lead works out its touches anew, now with gems on the board.
  if (Step().ask != Ask::Spin && std::holds_alternative<board::Spun>(events[0])) return;  // it only brought the gems
  if (Step().ask == Ask::Trick) {
    // The loan is good for one use; without this the button would still count the trick.
    hud_.lentTrick.clear();
    hud_.ShowTricks();
    SetSeen("IntroduceTrick", Step().trick);
  }
  for (const Value& key : Step().introduces) SetSeen("gameIntroduceFeature", key.View());
  if (Step().answer) StartScript(views_, Step().answer);
  Advance();
}

void Lesson::End() {
  if (!IsOn()) return;
  input_.guide = nullptr;
  Clear();
  // Runs over the whole plan, so that gifts of steps the player never reached are offered too.
  for (const LessonStep& step : plan_.steps) {
    if (!step.gift.empty()) GiveGift(step);
  }
  hud_.lentTrick.clear();
  hud_.ShowTricks();
  for (const char* script : {"Intro_LetsGo", "Cleanup_Tutorial"}) StartScript(views_, script);
  views_.screen().Call("StartGameMusic");
}

bool Lesson::GiveGift(const LessonStep& step) const {
  if (!GiveInLesson(plan_.level, step.gift)) return false;
  hud_.ShowTricks();
  return true;
}

void Lesson::AwaitTap() {
  Show(Step().texts[0], Step().shows, Step().cells);
  const Ref<ScriptObject> showing = StartScript(views_, "Tutorial_ShowNextButton");
  // The flag is reset here, so a tap from before the button was shown doesn't count. A skip ends
  // the wait as well.
  for (wasTapped_ = false; !wasTapped_ && !isSkipped_;) NextTick();
  showing->Kill();
  StartScript(views_, "Tutorial_HideNextButton");
}

bool Lesson::Click(const Actor& button) {
  if (button.name == Value("TutorialNextButton")) wasTapped_ = true;
  else if (button.name == Value("TutorialSkipButton")) Skip();
  else return false;
  return true;
}

void Lesson::Skip() {
  if (!IsOn()) return;
  // Lead and AwaitTap see the flag and end by themselves; the lesson isn't ended here, in the
  // midst of their work.
  isSkipped_ = true;
  views_["TutorialSkipButton"].visible = false;
  if (const Actor goal = views_["GoalFlash"]) goal["wasClicked"] = true;  // it goes at a tap anywhere
  Clear();
  input_.Interrupt();
}

// What the step asks for

// None where the button's sign is enough.
std::string Lesson::TextOfSpin() const {
  constexpr int kLastAboutSpins = 2;
  if (Step().ask == Ask::Spin && !Step().texts.empty()) return Step().texts[0];
  // Levels 1 and 2 explain the spin even when the step is about something else.
  return plan_.level <= kLastAboutSpins ? "Lesson.Spin" : "";
}

std::deque<Lesson::Touch> Lesson::Touches() const {
  const Ask ask = Step().ask;
  if (ask == Ask::Nothing || ask == Ask::Tap) return {};
  // A trick needs one spin taken, a match needs something to play; until then the spin is asked
  // for first.
  const bool needsGems = ask == Ask::Trick ? game_.spinsTaken == 0 : board::Plays(game_).IsEmpty();
  if (needsGems) return {{{Wish::Spin}, TextOfSpin()}};
  // There is already something to play, so a step that asks for a spin has nothing left to ask.
  if (ask == Ask::Spin) return {};
  return ask == Ask::Match ? TouchesOfMatch() : TouchesOfTrick();
}

std::deque<Lesson::Touch> Lesson::TouchesOfMatch() const {
  // Touches comes here only when there are plays, so there is a best move to dereference.
  const Cell cell = Step().cells.empty() ? *board::BestMove(game_) : Step().cells[0];
  if (!board::Plays(game_).Has(cell)) return {};
  board::Game trial = game_;
  return {{{Wish::Tap, cell}, Step().texts[0], CellsHitBy(board::Play(trial, cell))}};
}

std::deque<Lesson::Touch> Lesson::TouchesOfTrick() const {
  board::Game trial = game_;
  const board::Events events = board::UseTrick(trial, board::TrickNamed(Step().trick).value(), Step().cells);
  // The count of tricks used didn't rise on the copy, so the trick can't be done here and the step
  // is dropped.
  if (trial.tricksUsed == game_.tricksUsed) return {};
  std::deque<Touch> touches = {{{.kind = Wish::Trick, .trick = Step().trick}, Step().texts[0]}};
  for (const Cell cell : Step().cells) {
    // The first text belongs to the button and the following ones to the cells: two cells need
    // three texts, and at() throws if one is missing.
    touches.push_back({{Wish::Tap, cell}, Step().texts.at(touches.size()), CellsHitBy(events)});
  }
  return touches;
}

// The pointer only suggests one then.
bool Lesson::TakesAnyMatch() const {
  return Step().ask == Ask::Match && Step().cells.empty() && touches_.front().wish.kind == Wish::Tap;
}

Actor Lesson::ActorOf(const Wish& wish) const {
  if (wish.kind == Wish::Tap) return board_.CellView(wish.place);
  return wish.kind == Wish::Trick ? hud_.TrickButton(wish.trick) : Actor(views_["SpinButton"]);
}

void Lesson::OnAsking() {
  // What is on show stays until Clear empties shown_, so repeated calls don't restart the script.
  if (shown_ || isSkipped_) return;
  const Touch& touch = touches_.front();
  pointed_ = ActorOf(touch.wish);
  if (!touch.text.empty()) Show(touch.text, TakesAnyMatch() ? Value("Everything") : Value(), touch.bright);
}

bool Lesson::Takes(const Wish& wish) {
  if (isSkipped_ || wish.kind == Wish::DebugEnd) return true;
  if (wish.isEarly) return false;
  // Any tap on the board will do here, and the touch stays in the list, since the tap may not be a
  // match.
  if (TakesAnyMatch()) return wish.kind == Wish::Tap;
  if (wish.kind != Wish::GiveUpTrick && !IsSame(wish, touches_.front().wish)) return false;
  // The next touch moves to the front, as from a trick's button to its first cell, and Clear lets
  // OnAsking show it.
  touches_.pop_front();
  Clear();
  return true;
}

// What the player sees of it

void Lesson::Show(const std::string& text, const Value& shows, const std::vector<Cell>& bright) {
  const Value cells = new Record;
  for (const Cell cell : bright) cells.AsRecord().Append(board_.CellView(cell));
  const bool playsSlotGem = pointed_ && Step().ask == Ask::Match && touches_.front().wish.kind == Wish::Tap;
  // The slot is in the same column as the cell to tap.
  const Actor slot = playsSlotGem ? board_.CellView({touches_.front().wish.place.x, board::kSlotRow}) : Actor();
  shown_ = Table{{"text", Translated(text)}, {"pointed", pointed_}, {"shows", shows},
                 {"cells", cells},           {"slot", slot},        {"celebrates", !Step().gift.empty()}};
  StartScript(views_, "Tutorial_ShowStep", {shown_});
}

void Lesson::Clear() {
  pointed_ = {};
  // The exchange empties shown_, so a second Clear starts no script.
  if (shown_) StartScript(views_, "Tutorial_ClearStep", {std::exchange(shown_, {})});
}
