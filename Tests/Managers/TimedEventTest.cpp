/*
 * Runs the three weekly events, levelLab, burstTournament and kingOfTheMountain, through their
 * rounds: who may join, how games become scores, where the player ranks, and how prizes are
 * claimed. Most tests call Join, which wins enough levels, waits for a round and signs in; Count
 * then adds a game, posts the score and waits for the answer. Scores and claims are kept on the
 * player's card, so several tests load the players again to see what was really saved. The crate
 * on the path, which also lasts for a round, is tested last.
 */
#include "Host/Managers/Events/TimedEvent.h"

#include <algorithm>

#include "Host/Board/Commands.h"
#include "Host/Board/Goals.h"
#include "Host/Board/Levels.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Board/Start.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Events/EventGame.h"
#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Play/PlayStats.h"
#include "Host/System/Settings.h"
#include "Tests/EventDays.h"
#include "Tests/GameTest.h"

namespace {

class Events : public GameTest {
 protected:
  static void WinUpTo(int last) {
    for (int level = 1; level <= last; ++level) ThePlayer().KeepResult({level}, {1, 100});
  }
  static void Join(const TimedEvent& event) {
    // With 34 levels won all three events are open, as the table in the first test shows.
    WinUpTo(34);
    WaitForRoundOf(event);
    SignIn();
    Wait(1000);
  }
  static int Count(const TimedEvent& event, int flag, const GameReport& report) {
    // The return value is what this game added, which may be 0, and not the whole score.
    const int earned = event.CountGame(TimedEvent::Round(), flag, report);
    event.PostScore(TimedEvent::Round());
    Wait(400);
    return earned;
  }
  static int Rank(const TimedEvent& event) {
    const std::optional<Standing> player = event.PlayersStanding(TimedEvent::Round());
    // Without a standing the rank is 99, beyond the whole field, so it counts as a bad week.
    return player ? player->rank : 99;
  }
  static int Gold() { return ThePlayer().Owned("Gold"); }

  // The simple player's game at a flag, on the model alone.
  static void PlayFor(const TimedEvent& event, int flag, uint64_t seed) {
    const std::string name = event.SpotOf(flag).Entry()["definitionName"].String();
    // The seed makes a game repeatable, so the ranks measured below don't change from run to run.
    board::Game game = board::NewGame(board::FindLevel(name), {.seed = seed});
    GameReport report{};
    while (game.phase == board::Phase::Playing) {
      const auto cell = board::BestMove(game);
      // When no move is found the board is spun instead, so the loop goes on until the game is won
      // or lost.
      Tally(report, cell ? board::Play(game, *cell) : board::Spin(game));
    }
    report.result = {board::Stars(game), static_cast<int>(game.score)};
    // A lost game adds nothing to the score.
    if (game.won) Count(event, flag, report);
  }

  const TimedEvent &lab = levelLab, &burst = burstTournament, &mountain = kingOfTheMountain;
};

}  // namespace

TEST_F(Events, OneRunsAtATimeForThoseWhoHaveComeFarEnough) {
  const auto week = [&] {
    std::string on;
    for (int day = 0; day < 7; ++day) {
      WaitForWeekday(day);
      // Each day ends with a dot, so two events on one day would show as two letters before it.
      on += std::string(lab.IsOn() ? "L" : "") + (burst.IsOn() ? "B" : "") + (mountain.IsOn() ? "M" : "") + ".";
    }
    return on;
  };
  // The rows must rise, because levels once won stay won.
  const std::pair<int, const char*> rows[] = {
      {18, "......."}, {19, "L.L......"}, {25, "L.L.B.B...."}, {34, "L.L.B.B.M.M.M."}};
  for (const auto& [won, expected] : rows) {
    WinUpTo(won);
    EXPECT_EQ(week(), expected) << won;
  }
  // The last week() stopped on day 6, when the lab is over and the mountain has half a day left.
  EXPECT_EQ(lab.GetTimeRemainingText(false), "00:00:00");
  EXPECT_EQ(mountain.GetTimeRemainingText(true), "12:00:00");
  WaitForRoundOf(mountain);
  // Both texts tell the same time: 2 days and 12 hours are 60 hours.
  EXPECT_EQ(mountain.GetTimeRemainingText(true), "2d 12:00");
  EXPECT_EQ(mountain.GetTimeRemainingText(false), "60:00:00");
}

TEST_F(Events, EachCountsByItsOwnMeasure) {
  Join(lab);
  // The lab keeps the best single score, so the 7000 after the 9000 changes nothing.
  for (const int score : {5000, 9000, 7000}) Count(lab, 1, {.result = {1, score}});
  EXPECT_EQ(lab.Score(), 9000);

  for (int game = 0; game < 2; ++game) Count(burst, 1, {.result = {1, 100}, .burstsMade = 3, .endGameBursts = 2});
  // Bursts add up over games, those at the end of a game included: 2 * (3 + 2) = 10.
  EXPECT_EQ(burst.Score(), 10);

  // The mountain counts new stars for each flag: 2, then none, then the third one, and 1 at the
  // next flag, 4 in all. Flags 1 and 2 are won, so 3 is open.
  EXPECT_EQ(Count(mountain, 1, {.result = {2, 100}}), 2);
  EXPECT_EQ(Count(mountain, 1, {.result = {1, 100}}), 0);
  EXPECT_EQ(Count(mountain, 1, {.result = {3, 100}}), 1);
  EXPECT_EQ(Count(mountain, 2, {.result = {1, 100}}), 1);
  EXPECT_EQ(mountain.Score(), 4);
  EXPECT_EQ(mountain.HighestOpenFlag(), 3);
  WaitDays(7);
  EXPECT_EQ(mountain.HighestOpenFlag(), 1);
}

TEST_F(Events, AFewGamesReachTheMiddleOfTheFieldAndSeldomItsTop) {
  constexpr int kWeeks = 11;
  Join(lab);
  for (const TimedEvent* event : {&lab, &burst, &mountain}) {
    std::vector<int> ranks;
    for (int week = 0; week < kWeeks; ++week) {
      // A fixed start gives every run the same weeks. Each event goes through them anew, so the
      // clock jumps back when the next event begins.
      SetDeviceTime(1'800'000'000 + week * 7 * kDay);
      WaitForRoundOf(*event);
      const int games = event == &lab ? 3 : 6;
      // On the mountain the next open flag is played, because stars won before don't count again.
      for (int game = 0; game < games; ++game)
        PlayFor(*event, event == &mountain ? mountain.HighestOpenFlag() : 1, 100 + game);
      ranks.push_back(Rank(*event));
    }
    std::ranges::sort(ranks);
    // Of 11 sorted ranks, the fourth must be outside the top three, so at most three weeks get
    // there. The sixth is the median and must lie from 11 to 40.
    EXPECT_GT(ranks[kWeeks / 3], 3) << event->kind.name;
    EXPECT_GT(ranks[kWeeks / 2], 10) << event->kind.name;
    EXPECT_LE(ranks[kWeeks / 2], 40) << event->kind.name;
    if (event != &burst) continue;
    // Whatever its level, no week is lost or won from the start.
    EXPECT_GT(ranks.front(), 3);
    EXPECT_LE(ranks.back(), 50);
  }
}

TEST_F(Events, ThePlayerWinsATieAndThoseBehindMoveDown) {
  Join(mountain);
  // The field has a rival with 15 points too. The player is put before that one, who moves to rank
  // 2.
  mountain.AddScore(15);
  const std::vector<Standing> standings = mountain.Standings(TimedEvent::Round());
  EXPECT_TRUE(standings[0].isPlayer);
  EXPECT_EQ(standings[1].score, 15);
  EXPECT_EQ(standings[1].rank, 2);
  EXPECT_EQ(standings.back().rank, 61);
  EXPECT_EQ(mountain.GetRankText(), "#1");
}

TEST_F(Events, APrizeWaitsForItsClaimAndIsPaidOnce) {
  Join(mountain);
  const int gold = Gold();
  mountain.AddScore(15);
  mountain.ClaimPrize();
  EXPECT_EQ(Gold(), gold) << "the round is still on";
  WaitDays(7);
  mountain.AddScore(9);
  WaitDays(700);
  SavePlayers();
  // Two rounds wait by now. Each claim pays one of them, 50 and then 10, and the third finds
  // nothing. Loading before and after shows that ClaimPrize saves by itself.
  for (const int paid : {50, 60, 60}) {
    LoadPlayers();
    mountain.ClaimPrize();
    LoadPlayers();
    EXPECT_EQ(Gold(), gold + paid);
  }
  EXPECT_FALSE(mountain.UnclaimedRound());
}

TEST_F(Events, ARoundGoesOnOnceTheClockIsRightAgain) {
  Join(lab);
  lab.AddScore(2'000'000'000);
  const int gold = ThePlayer().Owned("Gold");
  // The claim is made while the clock is two days ahead. Once it is back the round is on again,
  // and a new score earns a further 50.
  for (const int paid : {50, 100}) {
    WaitDays(2);
    lab.ClaimPrize();
    EXPECT_EQ(ThePlayer().Owned("Gold"), gold + paid);
    WaitDays(-2);
    EXPECT_TRUE(lab.IsOn());
    lab.AddScore(2'000'000'000);
  }
}

TEST_F(Events, AScoreThatCouldNotBePostedWaitsOnTheCard) {
  Join(burst);
  Config().Set("StandIn_Scores", "Fail");
  Count(burst, 1, {.result = {1, 100}, .burstsMade = 50});
  EXPECT_EQ(burst.GetRankText(), "");

  Config().Set("StandIn_Scores", {});
  SignOut();
  // Signed out, nothing can be posted, so the score has to stay on the card for later.
  PostEventScores();
  Wait(1000);
  EXPECT_EQ(burst.GetRankText(), "");

  SignIn();
  Wait(1000);
  LoadPlayers();
  PostEventScores();
  // Posting twice must not count the score twice.
  PostEventScores();
  Wait(1000);
  EXPECT_EQ(burst.GetRankText(), "#1");
  EXPECT_EQ(burst.Score(), 50);
}

TEST_F(Events, ACrateLiesAheadForARoundAndOnceWonWaitsUntilItIsOpened) {
  const auto crateAfter = [&](int won, int days) {
    WinUpTo(won);
    WaitDays(days);
    GiftsOnPath::Renew();
    // A crate level of 0 means that there is no crate.
    return GiftsOnPath::CrateLevel();
  };
  EXPECT_EQ(crateAfter(10, 0), 0);
  // The crate lies four levels ahead: 11 + 4 = 15. It stays there when level 12 is won, and moves
  // to 12 + 4 = 16 in a later round.
  EXPECT_EQ(crateAfter(11, 0), 15);
  EXPECT_FALSE(GiftsOnPath::OpenCrate());
  EXPECT_EQ(crateAfter(12, 0), 15);
  EXPECT_EQ(crateAfter(12, 4), 16);
  // Level 16 is won now, so the crate waits even for 40 days instead of being replaced.
  EXPECT_EQ(crateAfter(16, 40), 16);

  const int gold = Gold();
  EXPECT_TRUE(GiftsOnPath::OpenCrate());
  LoadPlayers();
  EXPECT_FALSE(GiftsOnPath::OpenCrate());
  EXPECT_EQ(Gold(), gold + 10);
  EXPECT_EQ(ThePlayer().Owned("Hammer"), 1);

  const int last = LastLevelOfLand(TotalLands());
  // Four levels ahead would be beyond the end of the road, so the last level takes the crate.
  EXPECT_EQ(crateAfter(last - 2, 4), last);
  WinUpTo(last);
  EXPECT_TRUE(GiftsOnPath::OpenCrate());
  EXPECT_EQ(crateAfter(last, 4), 0);
}
