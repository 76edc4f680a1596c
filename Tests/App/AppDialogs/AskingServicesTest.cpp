// Each place that asks a service outside, with each answer that it can get.

#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/DigSpots.h"
#include "Host/Managers/Road/Gates.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Shop/Packs.h"
#include "Host/Managers/Shop/Wheel.h"
#include "Host/Play/Outing.h"
#include "Host/Services/Network.h"
#include "Host/System/Settings.h"
#include "Tests/App/AppDialogs/ClickingTest.h"
#include "Tests/EventDays.h"

namespace {

using Step = std::function<void()>;

// One row of a table that TryAll works through. `got` is read before and after the question, so it
// has to give the same number again as long as the answer is no.
struct Place {
  const char* name;
  Step open;                 // before each try
  const char* button;        // that asks; none where opening does
  std::function<int()> got;  // rises by `gain` with a yes
  int gain = 1;
  const char* failure = nullptr;  // a part of what it says then, unless that is what its service says
};

class AskingServicesTest : public ClickingTest {
 protected:
  // Far enough into the game for the dialogs and levels that the tests open.
  AskingServicesTest() { Debug_ReachLevel(45); }
  // Brings the network back even when a test ends in the middle of a try.
  ~AskingServicesTest() override { SetNetworkStatus("AvailableViaWiFiOrLAN"); }

  // Gives a step that can be run again for each answer. It copies its arguments, because the list
  // of clicks is gone by the time it runs.
  static Step Opens(const char* dialog, const std::vector<const char*>& clicks = {}) {
    return [=] {
      Open(dialog);
      Click(clicks, 1200);
    };
  }
  static std::function<int()> CountOf(const char* thing) {
    return [thing] { return Owned(thing); };
  }
  // Gives 1 or 0, so the default gain of 1 fits. What it looks for must be gone before the next
  // try, which Leave sees to.
  static std::function<int()> Shows(const char* name) {
    return [name] { return Seen(name) ? 1 : 0; };
  }

  static void Connect() {
    SignIn();
    Wait(1000);
  }

  // The yes comes last, so it also shows that nothing was left waiting.
  static void TryAll(const std::string& service, const char* failure, const std::vector<Place>& places) {
    for (const Place& place : places) {
      // After "Cancel" no message is expected, since the player broke it off himself. The other
      // three that fail must say so.
      for (const std::string answer : {"Cancel", "Fail", "Silent", "Offline", "Yes"}) {
        // The brackets make a std::string first; two plain character pointers could not be added.
        SCOPED_TRACE(place.name + (": " + answer));
        Try(place, "StandIn_" + service, answer);
        if (answer != "Cancel" && answer != "Yes") {
          EXPECT_THAT(TextsIn(Top()), testing::HasSubstr(place.failure ? place.failure : failure));
        }
        Leave();
      }
    }
  }

 private:
  // Runs one place with one answer. The count is taken before anything opens, since for places
  // without a button the opening is already the question.
  static void Try(const Place& place, const std::string& setting, const std::string& answer) {
    const int before = place.got();
    // Offline, the service itself would say yes, so a failure can come from the network alone.
    Config().Set(setting, answer == "Offline" ? "Yes" : answer);
    if (place.button) place.open();
    // Taken after the dialog is open, because opening may change belongings by itself, as digging
    // up gold does.
    const std::string belongings = Belongings();
    if (answer == "Offline") SetNetworkStatus("NotAvailable");
    // Two taps must count as one: a second question would give twice the gain.
    if (place.button) TapTwice(Seen(place.button));
    else place.open();
    // A service that stays silent is given up on after a while, and this has to outlast that wait.
    Wait(answer == "Silent" ? 11'000 : 4000);
    SetNetworkStatus("AvailableViaWiFiOrLAN");
    EXPECT_EQ(place.got() - before, answer == "Yes" ? place.gain : 0);
    if (answer != "Yes") {
      EXPECT_EQ(Belongings(), belongings);
      // The button may be gone with its dialog. If it is still there, it must work again.
      const Actor button = place.button ? Seen(place.button) : Actor();
      EXPECT_TRUE(!button || button.active) << "he can't try again";
    }
  }

  // Puts everything that a failed question could have changed into one text, so a single
  // comparison finds a loss, a gift or an account that was half signed in.
  static std::string Belongings() {
    std::string all = AccountOfPlayer() + std::to_string(lives.Count());
    for (const char* section : {"Possessions", "Trades", "Inbox", "Videos"}) {
      all += Literal(ThePlayer().Section(section).AsValue());
    }
    return all;
  }

  static void Leave() {
    // The failure may lie in a dialog over the one that asked, so several are closed, with time
    // for each to go. Three turns must be enough.
    for (int turn = 0; turn < 3 && Top(); ++turn, Wait(600)) SendKey(KeyNamed("Escape"));
    EXPECT_EQ(TopName(), "");
  }
};

}  // namespace

TEST_F(AskingServicesTest, TheStore) {
  // The packs are offered for a time only, so they have to be started before their dialogs are
  // opened.
  for (const Pack* pack : kPacks) pack->StartIfDue();
  SwitchToScreen("EmptyScreen");
  const std::vector<Place> places = {
      {"gold", Opens("GoldDialog"), "GoldPackage1.PriceButton", CountOf("Gold"), 50},
      {"welcome pack", Opens("WelcomePackDialog"), "GetButton", CountOf("Gold"), 250},
      {"power pack", [] { Open("BuyPowerupDialog_GiftPack", {"GiftPack"}); }, "GetButton", CountOf("Gold"), 450},
      {"offer pack", Opens("OfferPackDialogA"), "GetButton", CountOf("Gold"), 1000},
      {"shop", Opens("ShopDialog"), "GoldPackage2.PriceButton", CountOf("Gold"), 100},
  };
  TryAll("Store", "Nothing was taken", places);
}

TEST_F(AskingServicesTest, TheSignIn) {
  // Without a running round the dialog of the lab event in the list would have nothing to show.
  WaitForRoundOf(levelLab);
  const std::pair<const char*, const char*> buttons[] = {
      {"OptionsDialog", "facebookConnectButton"},       {"LoginPromptDialog", "facebookConnectButton"},
      {"LoginRepromptDialog", "facebookConnectButton"}, {"ConnectUpsellDialog", "SignInButton"},
      {"LimitedShareDialog", "facebookConnectButton"},  {"InviteFriendsSelectionDialog", "SignInButton"},
      {"PowerupWheelDialog", "facebookConnectButton"},  {"AskFriendsDialog", "facebookConnectButton"},
      {"InviteFriendsDialog", "ConnectButton"},         {"LabEventIntroDialog", "ConnectButton"}};
  for (const auto& [dialog, button] : buttons) {
    TryAll("SignIn", "unable to connect", {{dialog, Opens(dialog), button, IsSignedIn}});
    // Each place needs a player who is signed out, or its count could not rise.
    SignOut();
  }
  // Ten sign-ins have succeeded by now, and the gold for connecting was paid for just one of them.
  EXPECT_EQ(Owned("Gold"), 70);
}

TEST_F(AskingServicesTest, TheSignInIsExplainedOnce) {
  Config().Set("StandIn_SignIn", {});
  for (const bool isFirst : {true, false}) {
    Open("LoginPromptDialog");
    Click({"facebookConnectButton"});
    // The explanation stands before the first sign-in alone. The second time one click has to be
    // enough, although the player signed out in between.
    if (isFirst) Click({"GoOnButton"});
    EXPECT_TRUE(IsSignedIn());
    SignOut();
  }
}

TEST_F(AskingServicesTest, Friends) {
  Connect();
  Debug_ReachLevel(LastLevelOfLand(5));
  // With a result in the last level of its land, the player stands before the gate that the last
  // place asks friends about.
  ThePlayer().KeepResult({LastLevelOfLand(5)}, {1, 100});
  const auto inInbox = [] { return static_cast<int>(Inbox().size()); };
  const auto countLives = [] { return lives.Count(); };
  // Looks for the label first, so that it is not read while no such text is on the screen.
  const auto isDelighted = [] { return Seen("text") && TextOf("text").find("delighted") != std::string::npos; };
  const std::vector<Place> places = {
      {"asking for lives", Opens("AskFriendsDialog"), "AskFriendsButton", inInbox, 3},
      {"inbox", Opens("MessagesDialog", {"CheckAllButton"}), "AcceptButton", countLives, 3, "gift"},
      {"helping", Opens("FriendsStuckDialog", {"CheckAllButton"}), "AcceptButton", [] { return !FriendInNeed(); }},
      {"inviting", Opens("InviteFriendsSelectionDialog", {"SelectAllCheckBox"}), "InviteButton", isDelighted},
      {"gate", Opens("AskFriendsDialog_levels"), "AskFriendsButton", Gates::HasAskedFriends},
  };
  TryAll("Friends", "can't be reached", places);
}

TEST_F(AskingServicesTest, Videos) {
  Connect();
  // Uses up the spin of the day, so that CanSpinWheel is false until a video gives another.
  SpinWheel();
  const auto digUpGold = [] {
    ThePlayer().Set("DigSpot", Table{{"thing", "Gold"}, {"level", 45}, {"number", 1}});
    DigSpots::Dig();
    // Dig has already paid the 3, and the count was read before that. Without taking them back,
    // the gold would have risen by 3 even after a no.
    Trade({.takes = {{"Gold", 3}}});  // what the find itself pays
    Open("GoldDialog_DigSpot", {"Gold", 3});
  };
  const std::vector<Place> places = {
      {"wheel", Opens("PowerupWheelDialog", {"WheelButton"}), "ViewPowerupWheelVideoButton", CanSpinWheel},
      {"continue", Opens("RewardedVideoContinueDialog"), "ContinueButton", CountOf("ContinueToken")},
      {"dig spot", digUpGold, "YesButton", CountOf("Gold"), 3},
  };
  TryAll("Video", "video didn't work", places);
}

TEST_F(AskingServicesTest, Support) {
  Connect();
  const std::vector<Place> places = {
      {"diagnostics", Opens("SendAppDiagnosticsDialog"), "SendInfoButtonA", Shows("UploadIDLabel")},
      {"deletion", Opens("AccountDeleteDoubleCheckPanel"), "YesDeleteButton", [] { return !IsSignedIn(); }},
  };
  TryAll("Support", "Nothing has changed", places);
}

TEST_F(AskingServicesTest, Scores) {
  Connect();
  WaitForRoundOf(levelLab);
  const std::vector<Place> places = {
      {"intro", Opens("LabEventIntroDialog"), nullptr, Shows("RankLabel")},
      {"leaders", Opens("LabEventLeaderboardDialog"), nullptr, Shows("RankLabel")},
      {"level", [] { ShowStartDialog({44}); }, nullptr, Shows("TopScoresScrollableArea.ScrollableArea")},
  };
  TryAll("Scores", "be loaded", places);
  // Counted only now, because the first place above opens the same dialog. Its yes could have
  // posted the score already, and then the posting below would have nothing to gain.
  levelLab.CountGame(TimedEvent::Round(), 1, {.result = {1, 5000}});
  const auto isPosted = [] { return levelLab.IsPosted(TimedEvent::Round()); };
  TryAll("Scores", "be loaded", {{"posting", Opens("LabEventIntroDialog"), nullptr, isPosted}});
}

TEST_F(AskingServicesTest, Downloads) {
  const std::vector<Place> places = {
      {"level", [] { ShowStartDialog({44}); }, nullptr, [] { return TopName() == "StartQuestGameDialog"; }},
  };
  TryAll("Download", "download didn't work", places);
}
