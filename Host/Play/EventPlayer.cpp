/*
 * Turns the events of a command into scripts and keeps the book in step with them. Events are cut
 * into steps; each step begins the scripts of its cause, then the falls, and waits for both before
 * the next. Scripts begun through Begin gather in running_, and pieces whose look must change
 * afterwards in redress_; AwaitStep empties both. The score, the hit pieces and the key gem are
 * gathered across steps until AnnounceScore tells them together.
 */
#include "Host/Play/EventPlayer.h"

#include <map>

#include "Host/Core/Guarded.h"
#include "Host/Play/Scripts.h"
#include "Host/Screen/DialogObject.h"

using board::Cell;
using board::kSlotRow;
using board::Piece;

void EventPlayer::Play(const board::Events& events) {
  for (const Step& step : CutIntoSteps(events)) {
    while (IsGamePaused()) NextTick();
    // Guarded by itself, so that trouble in one step doesn't keep the later ones from being told.
    Guarded("Telling a step", [&] { Play(step); });  // the audit mends the picture
  }
  // Tells what no spin or phase has announced on the way. If one has, nothing is gained since and
  // the call does nothing.
  Guarded("Telling the score", [&] { AnnounceScore(); });
}

// Where one event is the whole cause, it must stand first and be of the kind that the step claims,
// or std::get throws. The other kinds may hold several events and pick out their own.
void EventPlayer::BeginCause(const Step& step) {
  const board::Events& cause = step.cause;
  // clang-format off
  switch (step.kind) {
    case Step::Spin:       return Spin(std::get<board::Spun>(cause[0]));
    case Step::Refusal:    return Refuse(std::get<board::Refused>(cause[0]));
    case Step::Cover:      return Cover(std::get<board::Covered>(cause[0]));
    case Step::Match:      return Match(std::get<board::Match>(cause[0]));
    case Step::Patterns:   return ApplyPatterns(std::get<board::PatternsApplied>(cause[0]).patterns);
    case Step::Phase:      return EnterPhase(std::get<board::PhaseChanged>(cause[0]));
    case Step::Bites:      return Bite(step);
    case Step::Flights:    return Fly(EventsOf<board::Swapped>(cause));
    case Step::Changes:    return Change(step);
    case Step::Bombs:      return CountBombs(EventsOf<board::CountedDown>(cause));
    case Step::ExtraSpins: return SpendExtraSpins(step);
    case Step::Notes:      return Note(cause);
  }
  // clang-format on
}

void EventPlayer::Play(const Step& step) {
  const board::Events& cause = step.cause;
  // Set back before any script begins, so that no delay from an earlier step holds up this one's
  // falls.
  views_["GlobalDropDelay"] = 0;
  BeginCause(step);
  // Begun without waiting for the cause's scripts that came through Begin, so both run side by
  // side and are awaited together.
  Drop(step.falls);
  AwaitStep();
  for (const board::Scored& scored : EventsOf<board::Scored>(cause)) score_ = scored.score;
  // The squares of a match change only once its animation is over. Those of ApplyPatterns are laid
  // at the start of their step.
  if (step.kind == Step::Match) LaySquares(std::get<board::Match>(cause[0]).patterns);
  // Bombs are armed after the wait, when their fall has ended. The script gets the view and the
  // new count, and the step doesn't wait for it.
  for (const board::Armed& armed : EventsOf<board::Armed>(step.falls)) {
    BoardView::Entry& bomb = board_.EntryOf(armed.piece.id);
    bomb.piece = armed.piece;
    StartScript(views_, "UpdateFloorBombState", {bomb.view, armed.piece.turnsToLoss});
  }
}

// What starts here holds up the end of the step. Effects that may run on into the next step use
// StartScript directly.
void EventPlayer::Begin(const char* script, std::vector<Value> arguments) {
  running_.push_back(StartScript(views_, script, std::move(arguments)));
}

void EventPlayer::AwaitStep() {
  // The list is emptied before the wait, so scripts of a step that failed are not awaited again in
  // the next.
  for (const Ref<ScriptObject>& script : std::exchange(running_, {})) AwaitEnd(script);
  // Scripts may start others that running_ doesn't know of; those that matter are found by their
  // tags.
  for (const char* tag : {matchAnimationTag, "AnimationShouldBlockGameEnd"}) {
    while (views_.HasTaggedScript(tag)) NextTick();
  }
  // Views are rebuilt only now, since the animations were still working on the old ones. A piece
  // may have left the book in the meantime and is then passed over.
  for (const uint32_t id : std::exchange(redress_, {})) {
    // The copy is needed: Rebuild strikes the entry, and a reference to its piece would dangle
    // while the new view is built.
    if (board_.Book().contains(id)) board_.Rebuild(Piece(board_.EntryOf(id).piece));
  }
}

void EventPlayer::Spin(const board::Spun& spun) {
  // Copies, as the entries are struck below while their views and ids are still in use.
  std::vector<BoardView::Entry> leftovers;
  for (int x = 0; x < board::kMostColumns; ++x) {
    if (const BoardView::Entry* entry = board_.EntryAt({x, kSlotRow})) leftovers.push_back(*entry);
  }
  // What the last move earned is told before the new spin begins.
  AnnounceScore();
  hud_.ShowSpins(spun.spinsLeft);
  hud_.ShowMultiplier(spun.multiplier);
  if (spun.kind == board::SpinKind::Paid) StartScript(views_.screen(), "SlideSpinButtonUpThenSlideDownAndAway");
  // Left by an earlier Notes step and taken out here, so one saver serves one spin.
  if (const auto saver = std::exchange(saver_, std::nullopt)) {
    hud_.HideSaver(saver->left);
    AwaitScript(views_, "Spin_Fairy", {saver->left, leftovers.at(0).view, spun.multiplier});
  } else {
    AwaitScript(views_, "Spin_Present", {spun.kind == board::SpinKind::Free, "Playing", spun.multiplier});
  }
  // Only after the spin's script, which may have been handed one of these views. They must be gone
  // from the book before the new gems take the same places.
  for (const BoardView::Entry& leftover : leftovers) {
    leftover.view.Destroy();
    board_.Retire(leftover.piece.id);
  }
  for (int x = 0; x < board::kMostColumns; ++x) {
    const Piece& gem = spun.slots[x];
    if (gem) Begin("Piece_Present", {board_.Build(gem, {x, kSlotRow}), gem.Is(board::kSplashes), true, x});
  }
}

void EventPlayer::Refuse(const board::Refused& refused) {
  using enum board::Refusal;
  const int column = refused.cell.x;
  if (refused.reason == NoMatch || refused.reason == CantBeCovered || refused.reason == SteelGlass) {
    // The last argument is false for NoMatch alone and true for the two reasons that lie in the
    // covered piece.
    Begin("AnimateFalseMove",
          {board_.ViewAt(refused.cell), board_.ViewAt({column, kSlotRow}), column, refused.reason != NoMatch});
  } else if (refused.reason == NoSlotGem) {
    const Actor highlight = views_["AllColumnHighlights"].children().at(column);
    StartScript(views_, "BadMove_NoSlotPiece_Animation", {highlight, column});
  } else if (refused.reason == SpinNeeded) {
    StartScript(views_, "BadMove_SpinNeeded_Animation");
  }
}

// What a gem steals or unlocks stays with its view, for the effects of the match that follows.
void EventPlayer::Cover(const board::Covered& covered) {
  const Cell cell = covered.cell;
  // Both views are fetched up front, since the covered piece may be struck below and EntryOf would
  // then throw.
  const Actor gem = board_.EntryOf(covered.slotPiece.id).view, under = board_.EntryOf(covered.covered.id).view;
  AwaitScript(views_, "Piece_Flyup", {gem, board_.CenterOf(cell), cell.x});
  board_.EntryOf(covered.slotPiece.id).place = cell;
  // The two change places: the covered piece stays in the book, now at the slot, and so must not
  // be retired. A later SlotChanged event builds its view there.
  if (covered.slotPiece.Is(board::StealOnCover)) {
    board_.EntryOf(covered.covered.id).place = {cell.x, kSlotRow};
    gem["coveredPiece"] = under;
    under["returnColumn"] = cell.x;
    return;
  }
  // Gone from the book, but its view lives on. An unlocked one gets RemovePieceAnimation; a locked
  // one gets RemoveLockAnimation, unless it hands something over, in which case it is left to the
  // gem that refers to it.
  board_.Retire(covered.covered.id);
  const bool handsOver = covered.covered.Is(board::TransferOnCover);
  if (handsOver) gem["coveredPiece"] = under;
  if (!under["isLocked"]) StartScript(views_, "RemovePieceAnimation", {under});
  else if (!handsOver) StartScript(views_, "RemoveLockAnimation", {under});
}

void EventPlayer::Match(const board::Match& match) {
  for (const board::HitPiece& hit : match.pieces) {
    BoardView::Entry& entry = board_.EntryOf(hit.piece.id);
    // A gem whose specials have changed without a covered piece to show for it gets its new look
    // before the match plays.
    const bool hasTakenOverBurst = entry.piece.specials != hit.piece.specials && !entry.view["coveredPiece"];
    if (hasTakenOverBurst) board_.Rebuild(hit.piece);
    if (!hit.Stays()) continue;
    // A piece that stays is booked as its successor at once, but keeps its view for the animation
    // and is redressed after it.
    board_.EntryOf(hit.piece.id).piece = hit.successor;
    redress_.push_back(hit.piece.id);
  }
  // Made before anything is retired, since it finds the views through the book and would get none
  // for a struck piece.
  MatchReport report = ReportMatch(match, board_.Views());
  for (const board::HitPiece& hit : match.pieces) {
    if (!hit.Stays()) board_.Retire(hit.piece.id);
  }
  Book(match.patterns);
  // Added up, not set, because one move may bring several matches before the score is announced.
  hitPieces_ += static_cast<int>(match.pieces.size());
  hasKeyGem_ |= report.isKeyGemMatch;
  Begin("MasterMatchAnimation", {Carried(std::move(report))});
}

void EventPlayer::ApplyPatterns(const std::vector<board::AppliedPattern>& patterns) {
  std::vector<board::AppliedPattern> seen = patterns;
  // Patterns that change no piece have nothing to animate, but their squares are laid all the
  // same.
  std::erase_if(seen, [](const board::AppliedPattern& pattern) { return pattern.changes.empty(); });
  LaySquares(patterns);
  if (seen.empty()) return;
  Begin("ApplyPatternsAnimation", {Carried(ReportPatterns(seen, board_.Views()))});
  Book(seen);
}

// The added pieces are in the book since their views were built.
void EventPlayer::Book(const std::vector<board::AppliedPattern>& patterns) {
  for (const board::AppliedPattern& pattern : patterns) {
    for (const auto& [cell, removed, added] : pattern.changes) {
      // With the same id on both sides, Build has already replaced the entry, and retiring it
      // would strike the new piece.
      if (removed.id != added.id) board_.Retire(removed.id);
    }
  }
}

void EventPlayer::LaySquares(const std::vector<board::AppliedPattern>& patterns) {
  for (const board::AppliedPattern& pattern : patterns) {
    for (const auto& [cell, coverage] : pattern.coverage) board_.LaySquare(cell, coverage);
  }
}

// The pieces of one maker come out one after the other.
void EventPlayer::Drop(const board::Events& falls) {
  // Counts by maker how many pieces have come out in this step.
  std::map<uint32_t, int> made;
  for (const board::Moved& move : EventsOf<board::Moved>(falls)) {
    double delay = 0;
    if (move.isNew) {
      // Without a maker the piece is built for row -2, above the board; the next line puts its
      // view where the fall begins. The place is only passing, as move.to replaces it below.
      const Actor view = board_.Build(move.piece, move.maker ? move.from : Cell{move.from.x, -2});
      view.center = board_.CenterOf(move.from);
      if (move.maker) {
        // Each piece waits until the one before has fallen a cell. With cells of 80 and a speed of
        // 400, the third waits 2 * 80 / 400 * 1000 = 400, and the first not at all.
        delay = made[move.maker]++ * board_.CellHeight() / kFallSpeed * 1000;
        StartScript(board_.EntryOf(move.maker).view, "ShakeMaker", {delay});
      }
      StartScript(view, "DontShowUntilDrop", {delay});
    }
    BoardView::Entry& entry = board_.EntryOf(move.piece.id);
    // The book has the piece at its goal from the start of the fall, while the view is still on
    // its way.
    entry.place = move.to;
    Fall fall = {AsPoint(move.from), AsPoint(move.to), board_.CenterOf(move.to)};
    if (move.throughPortal) {
      // The fall gets the centers of both ends and a second view that isn't in the book, so
      // lookups go on finding entry.view alone.
      fall.portal = {board_.CenterOf(move.from), board_.CenterOf(board_.PortalExit(move.from)),
                     board_.BuildCopy(move.piece, move.from)};
    }
    Begin("Piece_Drop", {entry.view, Carried(fall), delay});
  }
}

void EventPlayer::Bite(const Step& step) {
  const Value& skin = board_.EaterSkin();
  std::map<int, board::EaterChanged> eaters;  // one that bites and needs no rest tells no change
  for (const board::Event& event : step.cause) {
    if (const auto* bite = std::get_if<board::Bitten>(&event)) {
      const Actor eater = board_.EaterFor(bite->cell), view = board_.ViewAt(bite->cell);
      if (bite->piece) Begin("GemEater", {view, skin, eater});
      else StartScript(views_, "GemEaterAttempt", {eater, !view, skin});
      board_.Retire(bite->piece.id);
      // Stands for a bite that tells no change. An EaterChanged for the same cell that comes later
      // replaces it: with 2 turns left the update gets 2, otherwise 0.
      if (bite->piece) eaters[bite->cell.Index()] = {bite->cell, 0};
    } else if (const auto* change = std::get_if<board::EaterChanged>(&event)) {
      eaters[change->cell.Index()] = *change;
    } else if (const auto* count = std::get_if<board::CountedDown>(&event)) {
      BoardView::Entry& entry = board_.EntryOf(count->piece.id);
      entry.piece = count->piece;
      Begin("TornadoCountDown", {entry.view, count->piece.initialTurnsToVanish, count->turns});
    } else if (const auto* gone = std::get_if<board::Vanished>(&event)) {
      Begin("Tornado", {board_.EntryOf(gone->piece.id).view});
      board_.Retire(gone->piece.id);
    }
  }
  // Done after all events are read, so each eater is updated once, with its last state.
  for (const auto& [index, change] : eaters) {
    if (change.isGone) board_.EaterFor(change.cell).Destroy();
    else StartScript(views_, "GemEaterUpdate", {board_.EaterFor(change.cell), change.turnsLeft, skin});
  }
}

// A file of winged pieces pushes one gem on several times. It slides once, from its first cell to its last.
void EventPlayer::Fly(const std::vector<board::Swapped>& swaps) {
  struct Way {
    Cell from;
    int group;
  };
  std::map<uint32_t, Way> ways;
  const auto move = [&](uint32_t id, Cell to, int group) {
    // The first call for an id keeps its starting cell and group; later ones only move the place
    // on. A gem pushed from column 5 to 4 and then to 3 has 5 in its Way and 3 in the book.
    ways.try_emplace(id, Way{std::exchange(board_.EntryOf(id).place, to), group});
  };
  for (const board::Swapped& swap : swaps) {
    move(swap.mover.id, swap.to, 0);
    if (swap.displaced) move(swap.displaced, swap.from, 1);
  }
  // The slides wait for this script. There must be at least one swap, and the places in the book
  // are the final ones by now.
  AwaitScript(views_, "MovementReadiness", {board_.EntryOf(swaps[0].mover.id).view});
  for (const auto& [id, way] : ways) {
    const BoardView::Entry& entry = board_.EntryOf(id);
    Begin("MoverSlide", {entry.view, board_.CenterOf(entry.place), way.group, AsPoint(entry.place), AsPoint(way.from)});
  }
}

void EventPlayer::Change(const Step& step) {
  for (const board::Changed& change : EventsOf<board::Changed>(step.cause)) {
    const Piece& piece = change.piece;
    // These changes are played on the old view, so it is kept and redressed after the step. For
    // all others the new view is built at once and presented.
    if (change.fromIce || piece.Is(board::SpreadAndConsume | board::SpreadCancelSpecials)) {
      board_.EntryOf(piece.id).piece = piece;
      redress_.push_back(piece.id);
      Begin("PieceChangedScript", {board_.EntryOf(piece.id).view, Carried(change)});
    } else {
      Begin("Piece_Present", {board_.Rebuild(piece), false, false, change.cell.x});
    }
  }
  for (const auto& [column, piece] : EventsOf<board::SlotChanged>(step.cause)) {
    if (!piece) continue;
    // Compared before MoveToSlot, which overwrites the booked piece. A gem that comes to the slot
    // with the same flags is put there without being presented again.
    const bool isChanged = board_.EntryOf(piece.id).piece.matchFlags != piece.matchFlags;
    board_.MoveToSlot(piece, column);
    if (isChanged) Begin("Piece_Present", {board_.EntryOf(piece.id).view, false, false, column});
  }
  for (const auto& [cell, coverage] : EventsOf<board::CoverageSpread>(step.cause)) {
    board_.LaySquare(cell, coverage);
    StartScript(views_, "SpreadPatternsAnimation", {board_.Square(cell)});
  }
}

void EventPlayer::CountBombs(const std::vector<board::CountedDown>& counts) {
  for (const board::CountedDown& count : counts) {
    BoardView::Entry& entry = board_.EntryOf(count.piece.id);
    // Brings the booked count level with the game's, while the script sees to the count on the
    // view.
    entry.piece = count.piece;
    Begin("BombCountDown", {entry.view, count.turns});
  }
}

void EventPlayer::EnterPhase(const board::PhaseChanged& change) {
  AnnounceScore();
  if (change.phase == board::Phase::OutOfSpins) {
    // Read before the last line of the method sets it anew, so the scene isn't played twice for
    // one running out.
    const bool isKnown = stats_["isOutOfSpins"] == true;  // a trick was used in vain
    // Spins are left, but a bomb keeps them from being used, so this gets a scene of its own.
    const bool hasVainSpins = hud_.Spins() > 0 && change.soonestBomb != 0;
    // The stats are filled in before the scripts start, so that these can read them.
    stats_.Set("hasVainSpins", hasVainSpins);
    stats_.Set("soonestBomb", change.soonestBomb);
    stats_.Set("isNearMiss", change.nearMiss);
    stats_.Set("nearMissText", hud_.Goal().NearMiss(hud_.GoalLeft()));
    if (!isKnown && hasVainSpins) Begin("Present_VainSpins", {});
    else if (!isKnown) Begin("Present_OutOfSpins", {change.soonestBomb, change.isFloorBomb});
  } else if (change.phase == board::Phase::EndGameBurstGems) {
    Begin("Present_Begin_EndGame_BurstGems_Initial", {});
  } else if (change.phase == board::Phase::Over && change.won) {
    AwaitScript(views_.screen(), "Leave_GameOverAnimation");
  }
  // Set for every phase, so that it is cleared when the game goes on. Note reads it to pick the
  // callout for new spins.
  stats_.Set("isOutOfSpins", change.phase == board::Phase::OutOfSpins);
}

// Each step of the multiplier is an entry, with the gem that it arms, if there was one left.
void EventPlayer::SpendExtraSpins(const Step& step) {
  const Value entries = new Record;
  // Refers to the record last appended to entries, so what is set on it shows up in the list. A
  // Changed event must therefore come after its MultiplierChanged.
  Value entry;
  for (const board::Event& event : step.cause) {
    if (std::holds_alternative<board::MultiplierChanged>(event)) entries.AsRecord().Append(entry = new Record);
    const auto* change = std::get_if<board::Changed>(&event);
    if (!change) continue;
    // Leaves just the bit that is new: from binary 001 to 101 gives 100, whose place, 2, is the
    // index of its name.
    const board::Specials gained = change->piece.specials & ~change->oldSpecials;
    board_.EntryOf(change->piece.id).piece = change->piece;
    // The new look waits until the script below has ended, as it works with the old view.
    redress_.push_back(change->piece.id);
    entry.Set("pieceView", board_.EntryOf(change->piece.id).view);
    entry.Set("specials", board::SpecialNames()[std::countr_zero(gained)]);
  }
  AnnounceScore();
  // No step of the multiplier means that there is nothing to present.
  if (!entry) return;
  const size_t spins = EventsOf<board::SpinsChanged>(step.cause).size();
  const size_t savers = EventsOf<board::SaverUsed>(step.cause).size();
  AwaitScript(views_, "Present_Begin_EndGame_ExtraSpins", {spins, savers, hud_.Multiplier(), entries});
  hud_.ShowSpins(0, nullptr);
}

void EventPlayer::Note(const board::Events& events) {
  for (const board::GoalChanged& goal : EventsOf<board::GoalChanged>(events)) hud_.ShowGoal(goal.left);
  for (const board::SpinsChanged& spins : EventsOf<board::SpinsChanged>(events)) {
    hud_.ShowSpins(spins.left, stats_["isOutOfSpins"] ? "CalloutSpinsChanging_bought" : "CalloutSpinsChanging");
  }
  // Kept for the next Spin, which plays the saver's scene instead of the usual one.
  for (const board::SaverUsed& saver : EventsOf<board::SaverUsed>(events)) saver_ = saver;
  for (const board::RankBonus& rank : EventsOf<board::RankBonus>(events)) {
    // The script needs the score from before the bonus, so score_ is raised only afterwards. The
    // bonus still counts as gained at the next announcement.
    AwaitScript(views_, "Present_StarCardRankBonus", {score_, rank.bonus, rank.score});
    score_ = rank.score;
    hud_.ScoreLabel().Call("SetScore", {score_, false});
  }
}

// Once for a move, a trick or a phase of the end game, however many matches it had.
void EventPlayer::AnnounceScore() {
  // The exchange marks the score as announced in the same stroke: from 500 to 1200 gives 700, and
  // a second call gives 0.
  const int64_t gained = score_ - std::exchange(announcedScore_, score_);
  // Without a gain, the hit pieces and the key gem are kept for the next announcement, since they
  // are reset only in the call below.
  if (gained <= 0) return;
  hud_.TickOffBeatenScores(score_);
  StartScript(views_, "Scored",
              {gained, std::exchange(hitPieces_, 0), false, false, std::exchange(hasKeyGem_, false), views_.screen(),
               score_, stats_, stats_["isLevelGame"], stats_["isLabEventGame"], stats_["isTreasureCaveLevel"],
               stats_["isKingOfTheMountainGame"]});
}
