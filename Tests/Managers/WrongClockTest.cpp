// A clock that was ahead or behind for a while, with everything used meanwhile that comes again by itself.
#include <algorithm>
#include <functional>

#include "Host/Guide/AccountPrompts.h"
#include "Host/Guide/NewsFeed.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Managers/Account/Gifts.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Events/DailyDeal.h"
#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Shop/Packs.h"
#include "Host/Managers/Shop/Videos.h"
#include "Host/Managers/Shop/Wheel.h"
#include "Tests/Widgets/ScreenTest.h"

namespace {

constexpr Seconds kHour = 60 * 60, kYear = 365 * kDay;

class WrongClock : public ScreenTest {
 protected:
  WrongClock() { Debug_ReachLevel(40); }

  // The game is closed, and started again after that time by the device's clock.
  static void CloseFor(Seconds time) {
    // The card is saved by the old clock and read by the new one, which is how the game meets a
    // wrong clock after a start.
    SavePlayers();
    SetDeviceTime(DeviceTime() + time);
    LoadPlayers();
    // The map asks at once.
    lives.IsInfinite();
    QuickQuest::IsOn();
  }
};

}  // namespace

TEST_F(WrongClock, LetsNobodyWaitOnceItIsRightAgain) {
  // The discovery can be bought only with all its pieces won and enough gold. It is asserted,
  // because its row below depends on it.
  Trade({.gives = {{"Gold", 1000}}});
  const Discovery discovery = *Discovery::OfLand(2);
  for (int piece = 1; piece <= discovery.PieceCount(); ++piece) {
    ThePlayer().KeepResult(discovery.SpotOfPiece(piece), {1, 100});
  }
  ASSERT_EQ(discovery.Buy(1), Traded::Done);
  // Each row pairs a thing that is used up while the clock is wrong with a check that it can be
  // had again, or in the case of infinite lives, that they have ended.
  const struct {
    const char* what;
    std::function<void()> use;
    std::function<bool()> isThere;
  } rows[] = {
      {"lives",
       [] {
         for (int life = 0; life < 5; ++life) lives.Spend();
       },
       [] { return lives.Count() == 5; }},
      {"infinite lives", [] { lives.MakeInfinite(60); }, [] { return !lives.IsInfinite(); }},
      {"wheel", [] { SpinWheel(); }, [] { return TimeToNextSpin() == 0; }},
      {"videos",
       [] {
         // The Wait in the loop's last part lets one video end before the next is asked for.
         for (int video = 0; video < 3; ++video, Wait(2000)) WatchVideo([](bool) {});
       },
       CanWatchVideo},
      {"deal", [] { Trade({.once = DealOfToday().once}); }, IsDailyDealOn},
      {"friends", [] { AskFriendsForLives([](bool) {}); }, [] { return !HasAskedFriendsToday(); }},
      {"gift", [] { Gifting_TrySendingFreeLife("Ada"); },
       [] { return !Gifting_HasUserIDBeenGiftedRecently("Gift_FreeLife", "Ada"); }},
      {"quest", [] { QuickQuest::Renew(); }, [] { return QuickQuest::Renew(); }},
      {"crate", [] { GiftsOnPath::Renew(); }, [] { return GiftsOnPath::Renew(), GiftsOnPath::IsOn(); }},
      {"pack", [] { giftPack.StartIfDue(); }, [] { return !giftPack.IsOn() || giftPack.StartIfDue(); }},
      {"news", [] { NewsFeed::MarkRead("NewsItem_Shop"); }, [] { return NewsFeed::IsUnread("NewsItem_Shop"); }},
      {"discovery", [&] { discovery.Harvest(); }, [&] { return discovery.CanHarvest(); }},
      {"prompt", [] { SignOut(), ShowSharePrompt(); }, [] { return SignOut(), ShowSharePrompt(); }},
  };
  for (const Seconds error : {kYear, -kYear}) {
    // The row for the prompt has signed the player out in the round before.
    SignIn();
    Wait(2000);
    CloseFor(error);
    for (const auto& row : rows) row.use();
    // Answers still on their way must arrive before the game is closed.
    Wait(3000);
    CloseFor(-error);
    // Two days by the right clock are enough for everything here to come back. Anything bound to
    // the wrong date would stay away for up to a year.
    CloseFor(2 * kDay);
    for (const auto& row : rows) EXPECT_TRUE(row.isThere()) << row.what << " after an error of " << error;
  }
}

TEST_F(WrongClock, EndsNoStreak) {
  // Three days are counted, and the clock then moves on to the fourth, which isn't played yet.
  for (int day = 0; day < 3; ++day, CloseFor(kDay)) DailyChallenge::Count(Today(), {1, 1000});
  for (const Seconds error : {kYear, -kYear}) {
    CloseFor(error);
    // This game is counted on a date a year away, and must neither break the streak nor lengthen
    // it: today is still its fourth day.
    DailyChallenge::Count(Today(), {1, 1000});
    CloseFor(-error);
    EXPECT_EQ(DailyChallenge::DayOfStreak(Today()), 4);
  }
}

TEST_F(WrongClock, TakesNothingOfWhatRunsHoweverOftenItIsBehind) {
  for (const Seconds behind : {kHour / 4, kHour, kYear}) {
    for (const int minutes : {1, 20}) {
      lives.MakeInfinite(2 * kHour);
      // The clock falls behind twice during one span of infinite lives, and some minutes are
      // played each time.
      for (int time = 0; time < 2; ++time) {
        CloseFor(-behind);
        for (int minute = 0; minute < minutes; ++minute) CloseFor(60);
        CloseFor(behind);
      }
      int left = 0;
      for (; lives.IsInfinite(); CloseFor(60)) ++left;
      // Just the minutes really played may be missing: 120 - 2 * 1 = 118, or 120 - 2 * 20 = 80.
      // Counting down to the end also clears the way for the next round, as a purchase would add
      // to what is left.
      EXPECT_EQ(left, 120 - 2 * minutes) << "after " << behind << " seconds behind";
    }
  }
}

TEST_F(WrongClock, StopsNothingThatRunsWhenItIsBehindAgain) {
  lives.MakeInfinite(2 * kHour);
  // The clock ends up a year behind, and the two hours must still run in full from there.
  for (const Seconds error : {-kYear, kYear, -kYear}) CloseFor(error);
  int minutes = 0;
  // The limit of 300 minutes keeps the test from running for a year if the end stayed at the old
  // date.
  for (; lives.IsInfinite() && minutes < 5 * 60; CloseFor(60)) ++minutes;
  EXPECT_EQ(minutes, 120);
}

TEST_F(WrongClock, GivesWhatRunsItsTimeOnceWhenItIsSetRight) {
  for (const Seconds ahead : {kHour / 2, 3 * kHour, kYear}) {
    // The lives and the quest both begin by a clock that is ahead, so their ends lie too far in
    // the future once it is set right.
    CloseFor(ahead);
    lives.MakeInfinite(kHour);
    QuickQuest::Renew();
    const int level = QuickQuest::Levels()[0].number;
    QuickQuest::CountGame({level}, 3);
    CloseFor(-ahead);
    EXPECT_TRUE(QuickQuest::IsOn() && QuickQuest::Levels()[0].isWon);
    int minutes = 0;
    // All 300 minutes are looked at, instead of stopping at the first end, so that a second
    // stretch of infinite lives would be counted too.
    for (int minute = 0; minute < 5 * 60; ++minute, CloseFor(60)) minutes += lives.IsInfinite();
    EXPECT_EQ(minutes, 60) << "after an hour that was bought " << ahead << " seconds ahead";
    // Five hours have passed since the clock was set right, so this goes to the moment at which
    // the lives were bought. With half an hour or three hours that is already over, and the time
    // is 0.
    CloseFor(std::max<Seconds>(0, ahead - 5 * kHour));
    EXPECT_FALSE(lives.IsInfinite()) << "when the clock comes there again";
    // The quest of this round must be over before the next round starts its own.
    CloseFor(2 * kDay);
  }
}
