// Every dialog, help bubble and developer's screen, as pictures to look at: see Tests/README.md.

#include <regex>

#include "App/Scripts/Texts/Translations.h"
#include "Host/Board/Levels.h"
#include "Host/Console/Console.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Journey/EndGameStats.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Shop/Packs.h"
#include "Host/Play/AutoPlayer.h"
#include "Host/Play/Hud.h"
#include "Host/Play/Outing.h"
#include "Host/Play/Scripts.h"
#include "Host/Screen/NoteManager.h"
#include "Host/Services/PlatformGames.h"
#include "Host/System/Settings.h"
#include "Host/System/TimeOfDay.h"
#include "Host/Widgets/LabelObject.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "OrvoEngine/Scripts/Script.h"
#include "Tests/EventDays.h"
#include "Tests/Map/OnMapTest.h"
#include "Tests/Pictures.h"
#include "Tests/Screen/Faults.h"

namespace {

// Counts the number up from 1 until the kind fits. When the entries run out first, the spot
// returned has no entry, so the kind has to occur among them.
LevelSpot FirstEventSpot(GameKind kind) {
  LevelSpot spot{1, 1};
  while (spot.Entry() && spot.Kind() != kind) ++spot.number;
  return spot;
}

// Each dialog is opened where a player meets it, with the bars of that screen. A new one gets a row in the test of that
// place: its template, the data that it is opened with, and a name for its picture.
class DialogGalleryTest : public OnMapTest {
 protected:
  // Runs before the destructor of the base, so the dialogs that a test leaves open go through the
  // same check of their cross as those closed between two pictures.
  ~DialogGalleryTest() override { LeaveByTheCross(); }

  // At the topmost dialog, or the screen when there is none.
  static void Look(const std::string& picture) {
    // Lets the dialog come to rest. The picture has to be taken before the countdowns are checked,
    // because that check moves the device time on by a minute; a test with many pictures therefore
    // ends well after the time it began at.
    Wait(1500);
    LookAt(CurrentScreenObject()->Front(), picture);
    ExpectRunningCountdowns(picture);
  }

  // Saves a picture of what is on the screen but looks for faults in the given part. It waits for
  // nothing, so it also serves where a passing state is to be caught.
  static void LookAt(const Actor& part, const std::string& picture) {
    SavePicture(picture);
    EXPECT_THAT(FaultsOf(part), testing::IsEmpty()) << picture;
  }

  // Notes the times on the screen, moves the clock and expects none of them to be there still. A
  // countdown at 2:10 in hours and minutes shows 2:09 after the extra minute; one that stands
  // still shows the same text and fails.
  static void ExpectRunningCountdowns(const std::string& picture) {
    const std::set<std::string> before = TimesInSight();
    SetDeviceTime(DeviceTime() + 60);  // some show no seconds
    Wait(1000);
    for (const std::string& time : TimesInSight()) EXPECT_FALSE(before.contains(time)) << picture << ": " << time;
  }

  // Without those that are over.
  static std::set<std::string> TimesInSight() {
    // A time is a number followed by one or more groups of a colon and two digits. One made up of
    // zeros and colons alone, such as 0:00, has nothing left to count and is dropped, while 10:00
    // stays because of its 1.
    static const std::regex time("[0-9]+(:[0-9][0-9])+"), over("[0:]+");
    const std::string texts = TextsIn(CurrentScreen());
    std::set<std::string> times(std::sregex_token_iterator(texts.begin(), texts.end(), time), {});
    std::erase_if(times, [](const std::string& found) { return std::regex_match(found, over); });
    return times;
  }

  // Closes what is open first, so the dialog stands alone over the screen. For a dialog on top of
  // another, LookAtNextDialog follows this call.
  static void LookAtDialog(const std::string& picture, const char* dialog, const std::vector<Value>& data = {}) {
    LeaveByTheCross();
    LookAtNextDialog(picture, dialog, data);
  }

  // Over those that are open.
  static void LookAtNextDialog(const std::string& picture, const char* dialog, const std::vector<Value>& data = {}) {
    CurrentScreenObject()->StartDialog(dialog, dialog, false, data);
    Look(picture);
  }

  // With the bars of a game.
  static void PlayALevel() {
    PlayLevel(PlayRequest::For(12, 1));
    AutoPlayer().AwaitTurn();
  }

  // A new screen, without the dialog that is open.
  static void GoTo(const char* screen) {
    LeaveByTheCross();
    SwitchToScreen(screen);
    // The map can open dialogs by itself on arrival, and they would lie over the one to be
    // pictured. On other screens there is no map and nothing to dismiss.
    if (TheMap()) DismissAll();
  }

  // All dialogs, with those that they open on their way out. Some have no cross. The map may always have more to show.
  static void LeaveByTheCross() {
    // True while the topmost dialog is still on its way in; a tap on its cross could miss until it
    // is there.
    const auto isComing = [] { return Top() && !CurrentScreenObject()->TopDialog()->IsThere(); };
    // At most twenty dialogs are closed, so that a screen that keeps opening new ones can't hold
    // the test for ever.
    for (int turn = 0; Top() && turn < 20; ++turn) {
      for (int time = 0; isComing() && time < 2000; time += 40) Wait(40);
      // Read again after the wait, in which the dialog may have gone or another one may have come.
      const Actor dialog = Top();
      if (!dialog) return;
      if (const Actor cross = Seen("CancelButton") ? Seen("CancelButton") : Seen("XButton")) {
        Tap(cross);
        Wait(600);
        // Closing counts as done when the dialog no longer exists or says that it is stopped.
        EXPECT_TRUE(!dialog || dialog.Call("IsStopped")) << TopName() << " can't be closed";
      }
      // Serves those without a cross, and also takes away one whose cross failed, so that the
      // failure is reported and the loop still gets on.
      CurrentScreenObject()->StopDialog(dialog);
      Wait(40);
    }
  }
};

}  // namespace

TEST_F(DialogGalleryTest, DialogsBeforeAndAfterEachKindOfLevel) {
  const struct {
    const char *kind, *variant;
    LevelSpot spot;
  } rows[] = {
      {"Level", "", {2, 12}},
      {"LabEvent", "", FirstEventSpot(GameKind::LabEvent)},
      {"VadIEvent", "", FirstEventSpot(GameKind::Mountain)},
      {"TreasureCave", "_TreasureCave", {6, 12}},
  };
  // Pictures an end dialog with made-up results. The nine seconds come before the wait in Look, so
  // that it is seen in its final state. The stars decide the name: with 0 it ends in -lost, with 2
  // in -won.
  const auto lookAtEnd = [](const char* look, const std::string& name, const EndGameStats& stats) {
    LeaveByTheCross();
    CurrentScreenObject()->StartDialog(look, name, false, {Carried(stats)});
    Wait(9000);
    Look("end-" + name + (stats.stars ? "-won" : "-lost"));
  };
  OpenAt(45);
  for (const auto& [kind, variant, spot] : rows) {
    // The result is kept before the start dialog opens, which thus shows a level that was already
    // played with one star.
    ThePlayer().KeepResult(spot, {.stars = 1});
    GoTo(spot.Kind() == GameKind::Mountain ? "VadIMapScreen" : "MapScreen");
    ShowStartDialog(spot);
    Look(std::string("start-") + kind);
  }
  // From here on the dialogs open over the play screen, where a game ends, and no longer over a
  // map.
  PlayALevel();
  for (const auto& [kind, variant, spot] : rows) {
    for (const int stars : {0, 2}) {
      lookAtEnd(*variant ? "RillaneEndGameDialog_TreasureCave" : "RillaneEndGameDialog_Level",
                std::string("GameOverDialog_") + kind,
                {.kind = spot.Kind(),
                 .spot = spot,
                 .levelName = "Underground Infiltration",
                 .mainGoalText = "Collect 120 Treasure Chests",
                 .starScores = {150'000, 900'000, 2'000'000},
                 .score = 1'234'560,
                 .stars = stars,
                 .newStars = stars,
                 .oldSpecialGems = {{"SpecialRed", 1}, {"SpecialBlue", 2}, {"SpecialGreen", 3}}});
    }
  }
  lookAtEnd("RillaneEndGameDialog_Challenge", "GameOverDialog",
            {.kind = GameKind::Challenge,
             .challengeDay = Today(),
             .starScores = {150'000, 900'000, 2'000'000},
             .score = 1'234'560,
             .stars = 2,
             .newStars = 2});
}

// They differ in length more than other texts.
TEST_F(DialogGalleryTest, NameAndGoalOfEveryLevel) {
  OpenAt(45);
  // One dialog serves for all levels: its two labels get the texts of one level after the other,
  // which spares opening a dialog for each.
  LookAtDialog("map-start", "StartQuestGameDialog", {22});
  const auto check = [](const char* label, const std::string& text) {
    const Actor shown = Seen(label);
    shown.text = text;
    // The scale tells how far the label had to shrink its text to fit, so a name or goal that is
    // too long falls below the smallest size allowed. The cast to a reference throws if the part
    // is no label.
    EXPECT_GE(dynamic_cast<LabelObject&>(shown.object()).TextScale(), kSmallestText) << text;
  };
  for (const Value& level : GlobalRecord("Levels").List()) {
    const std::string name = level["definitionName"].String();
    const Value definition = GlobalRecord("LevelDefs").Get(name);
    check("LevelName", LevelTitle(ToText(definition["levelName"])));
    check("LevelObjective", GoalText(definition, *board::FindLevel(name)).Task());
  }
}

TEST_F(DialogGalleryTest, StockDialogs) {
  GoTo("MenuScreen");
  // The rows mix Latin, Japanese and Cyrillic text, one of them with a photo and one checked, and
  // serve for both dialogs that show a list of people.
  const Value rows = List{
      Table{{"title", "Ada"}, {"text", "Sent you a life!"}},
      Table{{"title", "Bruno Beispieler"}, {"text", "Needs your help to go on."}, {"checked", true}},
      Table{{"title", "山田太郎"}, {"text", "ライフを贈りました。"}, {"photo", "photoPlayer.female.png"}},
      Table{{"title", "Дарья"}, {"text", "Уровень 140"}},
  };
  LookAtDialog("dialog-quit", "AreYouSureQuitDialog");
  LookAtDialog("dialog-quit-unsaved", "AreYouSureQuitDialog", {false});
  LookAtDialog("dialog-messages", "MessagesDialog", {rows});
  LookAtDialog("dialog-friends", "PlayerSelectorDialog", {rows});
  LookAtDialog("dialog-gift-refused", "CouldNotAcceptGiftDialog");

  // A template made up for this test, which puts a label for entering a name and one for a profile
  // into a dialog so that they can be looked at.
  Define("DialogOfLabels",
         Table{{"resources", {"Dialog", "GameTipDialog"}},
               {"title", ""},
               {"image", "bkgDialogLarge.png"},
               {"alignment", Center},
               {"enterName", Table{{"resource", "EnterNameLabel"}}},
               {"profile", Table{{"resource", "ProfileLabel"}, {"text", "Profile 1"}}}});
  LookAtDialog("dialog-labels", "DialogOfLabels");
}

TEST_F(DialogGalleryTest, DialogsOfTheMenu) {
  const struct {
    const char *picture, *dialog;
    std::vector<Value> data;
  } rows[] = {
      {"options", "OptionsDialog"},
      {"reset", "ConfirmPlayerDeletionDialog"},
      {"licences", "LibraryLicensesDialog"},
      {"player", "PlayerDialog"},
      {"edit-player", "EditPlayerDialog"},
      {"award", "AwardDialog", {"BigScore"}},
      {"tips", "TipsDialog"},
      {"support", "TechSupportDialog"},
      {"diagnostics", "SendAppDiagnosticsDialog"},
      {"delete-1", "AccountDeleteConfirmPanel"},
      {"delete-2", "AccountDeleteDoubleCheckPanel"},
      {"delete-3", "AccountDeleteTakeSomeTimePanel"},
      {"share", "ShareDialog"},
      {"share-limited", "LimitedShareDialog"},
      {"invite", "InviteFriendsDialog"},
      {"beat-this", "BeatThisDialog", {"Ada", 125000, "Can you do better?"}},
      {"saved-game", "LoadSavedGameDialog", {"Level 12"}},
      {"to-do", "TodoDialog"},
      {"sheet-notice", "StandInDialog", {STRINGS("Notice.CardUnread")}},
      {"sheet-question", "StandInDialog", {STRINGS("StandIn.SignIn"), MakeFunction([] {})}},
  };
  Debug_ReachLevel(45);
  GoTo("MenuScreen");
  Look("menu");
  Tap(Find("toptenButton"));
  Wait(1500);
  // The leaderboard is a part of the menu that is shown and hidden, not a dialog on top. So it is
  // looked at directly, closed by its own button, and checked by its visibility.
  LookAt(Find("leaderboard"), "menu-leaderboard");
  Tap(Find("leaderboard")["Board"]["CancelButton"]);
  EXPECT_FALSE(Find("leaderboard").visible);
  for (const auto& row : rows) LookAtDialog(std::string("menu-") + row.picture, row.dialog, row.data);
}

TEST_F(DialogGalleryTest, DialogsOfTheMap) {
  OpenAt(45);
  for (const char* dialog : {"OptionsDialog", "ShopDialog", "NewsDialog", "RillanePlayerDialog", "GoldDialog",
                             "GetMoreLivesDialog", "PowerupWheelDialog", "QuestCompleteDialog"}) {
    LookAtDialog(std::string("map-") + dialog, dialog);
  }
  LookAtDialog("map-summary", "RillaneEndGameDialog");
}

TEST_F(DialogGalleryTest, TimedEvents) {
  const auto look = [](const std::string& dialog, const std::string& variant, const std::vector<Value>& data = {}) {
    LeaveByTheCross();
    CurrentScreenObject()->StartDialog(dialog, dialog, false, data);
    Wait(3500);
    Look("event-" + dialog + variant);
  };
  for (int level = 1; level < 35; ++level) ThePlayer().KeepResult({level}, {1, 100});
  for (const TimedEvent* event : {&levelLab, &burstTournament, &kingOfTheMountain}) {
    const std::string name = event->kind.name;
    // The round has to be running before the screen is built. The pictures of a signed-out player
    // come first, as those after SignIn need him to have a place in the standings.
    WaitForRoundOf(*event);
    GoTo(event == &kingOfTheMountain ? "VadIMapScreen" : "MapScreen");
    SignOut();
    look(event->kind.welcomeDialog, "");
    look(name + "IntroDialog", "-signed-out");
    look(name + "PrizeDialog", "-unranked");
    SignIn();
    Wait(1000);
    // Adds as many points as the entry at index 7 has, so that the player stands among the others
    // and not below them.
    event->AddScore(event->Standings(TimedEvent::Round())[7].score);
    for (const char* dialog : {"IntroDialog", "PrizeDialog", "LeaderboardDialog"}) look(name + dialog, "");
    // The leaderboard is the last dialog of the loop above and therefore still open; the button
    // belongs to it.
    Tap(CurrentScreen().FindChild("MeButton"));
    Look("event-" + name + "LeaderboardDialog-me");
    for (const char* result : {"success", "error", "noProgress"}) {
      // The claim dialog of the lab takes nine values and those of the two other events take six.
      // In both lists the result comes first.
      const std::vector<Value> lab = {result, "Score", 1234567, 2, "Gold", 25, 8, 1234567, 1000};
      look(name + "ClaimDialog", std::string("-") + result,
           event == &levelLab ? lab : std::vector<Value>{result, 2, 2, 8, 12, 10});
    }
    look(name + "ResultsDialog", "-won", {true, 2, "Gold", 25});
    look(name + "ResultsDialog", "-lost", {false});
  }
  PlayALevel();
  look("BurstTournamentContinueDialog", "", {7});
  GoTo("MapScreen");
  GiftsOnPath::Renew();
  for (const char* dialog : {"GoPEventWelcomeDialog", "GoPEventLockedDialog", "GoPEventClaimDialog"}) look(dialog, "");
  // The claim dialog is the last of the row above and still open. The level of the crate is passed
  // beneath it, and the tap on its button then opens the gifts.
  ThePlayer().KeepResult({GiftsOnPath::CrateLevel()}, {1, 100});
  Tap(CurrentScreen().FindChild("OKButton"));
  Wait(700);  // before the gifts fly
  // Look would wait another 1.5 seconds and miss this moment.
  LookAt(Top(), "event-GoPEventClaimDialog-open");
}

TEST_F(DialogGalleryTest, ShopAndOffers) {
  OpenAt(45);
  for (const Pack* pack : kPacks) pack->StartIfDue();
  Wait(1000);  // their offers come from above the screen, where nothing can be tapped
  for (const char* dialog : {"GoldDialog", "ShopDialog", "NewsDialog", "DailyDealDialog", "BuyPowerupDialog_Store",
                             "WelcomePackDialog", "OfferPackDialogA", "OfferPackDialogB_OfferPack_02",
                             "OfferPackDialogC_OfferPack_03", "GiftPackAreYouSureYouWantToHideDialog"}) {
    LookAtDialog(std::string("shop-") + dialog, dialog);
  }
  LookAtDialog("shop-gift-pack", "BuyPowerupDialog_GiftPack", {"GiftPack"});
  LookAtDialog("shop-gold-gift", "PennlowGoldGiftDialog", {20});
  LookAtDialog("shop-star-card", "StarCardWonDialog", {1});
  // An answer leads away from the question, so the dialog is opened anew for the second one.
  for (const std::string answer : {"YesButton", "NoButton"}) {
    LookAtDialog("shop-ratings", "RatingsPromptDialog");
    Tap(CurrentScreen().FindChild(answer));
    Look("shop-ratings-" + answer);
  }
  LookAtDialog("shop-powerups", "ShopDialog");
  Tap(CurrentScreen().FindChild("FilterButton4"));
  Look("shop-powerups");
}

TEST_F(DialogGalleryTest, DialogsOverOthers) {
  const struct {
    const char *below, *dialog;
    std::vector<Value> data;
  } rows[] = {
      {"ShopDialog", "ConfirmGoldPurchaseDialog", {"InfiniteLives", 120, 36}},
      {"ShopDialog", "GoldDialog_WithMessage", {12}},
      {"ShopDialog", "ThanksForBuyingDialog", {"Gold", 12000}},
      {"StartQuestGameDialog", "BuyPowerupDialog", {"StartBurst"}},
      {"StartQuestGameDialog", "NoMoreLivesDialog"},
      {"GetMoreLivesDialog", "BuyPowerupDialog_MultiplePricePointsForInfiniteLives"},
      {"UnlockMoreLevelsDialog", "UnlockNowDialog"},
      {"OptionsDialog", "TechSupportDialog"},
      {"OptionsDialog", "RillaneGameTipsDialog"},
  };
  // Takes the lives before the screen opens, for the rows about a player who has none left.
  Trade({.takes = {{"Lives", 5}}});
  OpenAt(45);
  for (const auto& [below, dialog, data] : rows) {
    LookAtDialog(below, below);
    // The lower dialog stays open, and the picture is named after both, such as
    // ShopDialog-GoldDialog_WithMessage.
    LookAtNextDialog(Format("%s-%s", {below, dialog}), dialog, data);
  }
}

TEST_F(DialogGalleryTest, EveryKindOfNews) {
  Debug_ReachLevel(45);
  QuickQuest::Renew();
  const std::vector<std::vector<std::string>> pages = {
      {"DailySpin", "DailySpinConnect", "DailySpinWait"},
      {"DailyChallengePlay", "DailyChallengeResults", "QuickQuest"},
      {"PlayLevel", "FriendsStuck", "DailyDeal"},
      {"Shop"},
      {"WelcomePack", "OfferPack", "GoPEvent"},
      {"LabEvent", "BurstTournamentEvent", "VadIEvent"},
      {"DailyChallengePlay_GooglePlay", "DailyChallengeResults_GooglePlay", "GiftPack"}};
  for (const auto& kinds : pages) {
    SwitchToScreen("EmptyScreen");
    // exchange returns the old height and stores the next, so the items of a page stand at 20, 160
    // and 300. A fourth would begin at 440. The picture is named after the first item of its page.
    for (double y = 20; const std::string& kind : kinds) {
      CurrentScreen()[kind] = Table{{"resource", "NewsItem_" + kind}, {"position", {15, std::exchange(y, y + 140)}}};
    }
    Look("news-" + kinds[0]);
  }
}

TEST_F(DialogGalleryTest, FindsAndCaves) {
  const auto look = [](const std::string& picture, const char* dialog, const std::vector<Value>& data = {}) {
    LookAtDialog("finds-" + picture, dialog, data);
  };
  OpenAt(100);
  const Discovery discovery = Discovery::OfLand(3).value();
  // A piece counts as found once the level that holds it has a result.
  const auto findPiece = [&](int piece) { ThePlayer().KeepResult(discovery.SpotOfPiece(piece), {1, 100}); };
  // The order of the steps matters, since each picture needs the state reached so far: one piece
  // is too few, all three allow the building to be unlocked, and after the first purchase the same
  // dialog offers the upgrade.
  findPiece(1);
  look("lacking", "NotEnoughExplorersDialog", {3});
  findPiece(2);
  findPiece(3);
  look("unlock", "BuyBuildingDialog", {3});
  discovery.Buy(1);
  look("upgrade", "BuyBuildingDialog", {3});
  look("exhausted", "OutOfResourcesDialog", {3});

  const Value before = Table{{"SpecialRed", 0}, {"SpecialBlue", 0}, {"SpecialGreen", 0}};
  const Value all = Table{{"SpecialRed", 35}, {"SpecialBlue", 8}, {"SpecialGreen", 1200}};
  // Makes the data of a claim. The old counts are zero, so the gems passed in are the whole gain,
  // and the same pieces serve as those found and those placed.
  const auto claim = [&](const Value& gems, const Value& pieces) -> Value {
    return Table{
        {"newSpecialGems", gems}, {"oldSpecialGems", before}, {"workers", pieces}, {"workerPlacement", pieces}};
  };
  look("claim-gems", "ClaimDialog", {claim(Table{{"SpecialBlue", 15}}, List{})});
  look("claim-all", "ClaimDialog", {claim(all, List{discovery.entry()["workers"][1][4]})});
  look("gold", "GoldDialog_DigSpot", {"Gold", 3});
  look("offer", "BuyPowerupDialog_DigSpot", {"SuperMatch", 4});

  look("jump", "JumpDialog");
  look("cave-welcome", "WelcomeToTreasureCaveDialog");
  // One level of cave 6 is done, which shows a cave in progress. Further down, every level of cave
  // 5 gets three stars, so that its prize can be claimed.
  ThePlayer().KeepResult(CaveLevelsOf(6)[0], {3, 100});
  look("cave", "TreasureCaveDialog", {6});
  Tap(CurrentScreen().FindChild("ViewPrizesButton"));
  // Takes away the cave dialog beneath, so that the preview of the prizes is looked at alone.
  CurrentScreen().StopDialog("TreasureCaveDialog");
  Look("finds-cave-preview");
  for (const LevelSpot spot : CaveLevelsOf(5)) ThePlayer().KeepResult(spot, {3, 100});
  look("cave-jump", "JumpTreasureCaveDialog");
  look("cave-won", "TreasureCaveDialog", {5});
  Tap(CurrentScreen().FindChild("ClaimButton"));
  Wait(2000);
  Look("finds-cave-prize");
}

TEST_F(DialogGalleryTest, DialogsOfTheJourney) {
  OpenAt(3);
  LookAtDialog("gate-first", "UnlockMoreLevelsDialog");
  OpenAt(35);
  LookAtDialog("gate-far", "UnlockMoreLevelsDialog");
  ThePlayer().KeepResult({35}, {.stars = 1});
  QuickQuest::Renew();
  // Gives the quest some progress to show, with a game on the first of its levels.
  QuickQuest::CountGame({QuickQuest::Levels()[0].number}, 3);
  // Leaves results for the day before yesterday and for yesterday, two days in a row, which the
  // pictures of the streak and of yesterday's challenge build on.
  for (const int day : {-2, -1}) DailyChallenge::Count(Today() + day, {-day, 1'234'560});
  for (const std::string dialog :
       {"UnlockMoreLevelsDialog", "UnlockNowDialog", "AskFriendsDialog_levels", "Land50Dialog", "Land100Dialog",
        "Level500Dialog", "Level1000Dialog", "Level3000Dialog", "QuickQuestDialog", "ChallengeDialog",
        "ChallengeDialog_GooglePlay"}) {
    LookAtDialog(dialog, dialog.c_str());
  }
  LookAtDialog("streak", "StreakDialog");
  LookAtDialog("streak-reward", "DailyChallengeStreakRewardDialog", {3});
  LookAtDialog("challenge-results", "YesterdaysChallengeDialog");
  // The same dialog is checked once more after five seconds, when what it plays has gone further.
  Wait(5000);
  Look("challenge-results");
}

TEST_F(DialogGalleryTest, EveryPageOfCreditsAndTips) {
  GoTo("MenuScreen");
  // The counts have to match the dialogs: a page added there is not looked at until its number is
  // raised here.
  for (const auto& [dialog, pages] : {std::pair{"CreditsDialog", 14}, {"RillaneGameTipsDialog", 13}}) {
    LookAtDialog(std::string(dialog) + "-1", dialog);
    for (int page = 2; page <= pages; ++page) {
      Tap(CurrentScreen().FindChild("NextButton"));
      Look(std::string(dialog) + "-" + std::to_string(page));
    }
  }
}

TEST_F(DialogGalleryTest, LivesPowerupsAndTheAccount) {
  const struct {
    const char* dialog;
    std::vector<Value> data;
    std::vector<const char*> clicks;  // each leads to another picture
  } rows[] = {
      {"NoMoreLivesDialog"},
      {"NoMoreLivesDialog", {"Tickets"}},
      {"GetMoreLivesDialog"},
      {"NotificationsDialog"},
      {"MoreLivesNowDialog"},
      {"BuyPowerupDialog", {"MultiplierBonus"}},
      {"BuyPowerupDialog_MultiplePricePoints", {"SuperMatch"}},
      {"BuyPowerupDialog_MultiplePricePointsForLives"},
      {"BuyPowerupDialog_MultiplePricePointsForInfiniteLives"},
      {"BuyPowerupDialog_ForTickets"},
      {"RingStoreDialog"},
      {"UsePowerupDialog", {"Shifter"}},
      {"FreePowerupDialog", {"MultiplierBonus", 3}},
      {"PowerupUnlockedDialog", {"StartBurst"}},
      {"RewardedVideoPowerupWheelDialog"},
      {"RewardedVideoContinueDialog"},
      {"RillanePlayerDialog", {}, {"AwardButton", "TreasureCaveButton"}},
      {"WelcomeToStarCardRankDialog"},
      {"WelcomeToDailyChallengeDialog"},
      {"WelcomeToDailyChallengeDialog_GooglePlay"},
      {"LoginPromptDialog"},
      {"LoginRepromptDialog"},
      {"ThanksForConnectingDialog"},
      {"ConnectUpsellDialog"},
      {"DownloadProgressDialog", {3}, {"titleText"}},
      {"DownloadProgressDialog_Spontaneous", {3}, {"titleText"}},
      {"DownloadProgressDialog_NewContent", {3}},
      {"AprilFoolsFixDialog", {}, {"FixMeButtonNegative"}},
      {"UpgradeRequiredPrompt"},
      {"DebugLanguageDialog"},
      {"RateLevelDialog", {"RingPuzzle"}},
      {"AreYouSureQuitDialog_Android"},
      {"InviteFriendsSelectionDialog"},
      {"PowerupWheelDialog", {}, {"facebookConnectButton"}},
      {"InviteFriendsSelectionDialog"},
      {"AskFriendsDialog", {}, {"AskFriendsButton"}},
      {"MessagesDialog"},
      {"FriendsStuckDialog"},
  };
  Config().Set("LocalNotifications_AllowedForFullLives", true);
  // Makes downloads fail, so that their progress dialogs can be pictured without a real transfer.
  Config().Set("StandIn_Download", "Fail");
  Trade({.takes = {{"Lives", 5}, {"Tickets", 5}}});
  ThePlayer().Section("Possessions").Set("Gold", -1);
  RaiseStatistic("stars", 12);
  OpenAt(45);
  int number = 10;
  // The number rises with each picture, so a dialog that occurs twice gets two names. It begins at
  // 11 and stays at two digits, which makes the files sort in the order of the run. The player's
  // dialog, in the seventeenth row, takes 27, and its two clicks take 28 and 29.
  const auto picture = [&](const char* dialog) { return Format("account-%d-%s", {++number, dialog}); };
  for (const auto& row : rows) {
    LookAtDialog(picture(row.dialog), row.dialog, row.data);
    for (const char* button : row.clicks) {
      // The buttons of a row are tapped one after the other in the same dialog, so a later one
      // must still be in sight after those before it.
      Tap(CurrentScreen().FindVisibleChild(button));
      Wait(500);
      Look(picture(row.dialog));
    }
  }
}

TEST_F(DialogGalleryTest, SigningIn) {
  GoTo("MenuScreen");
  LookAtDialog("login-authenticating", "LoginProgressDialog");
  // The console changes the dialog that is already open, so Look is used here; LookAtDialog would
  // close it and start afresh.
  RunConsoleLine("call EditLoginProgress loginFailed");
  Look("login-failed");
  for (const std::string field : {"needsLogout", "needsLogoutThenLogin", "needsLogin"}) {
    RunConsoleLine("call EditLoginProgress playerChoice " + field);
    Look("login-" + field);
  }
  RunConsoleLine("call EditStop");
}

TEST_F(DialogGalleryTest, HelpBubbles) {
  const std::string brief = STRINGS("You have a new wheel spin!");
  const std::string lengthy = STRINGS(
      "We were unable to connect you to the Rillane Network at this time.\n\n"
      "Please check your network connection and try again, or try again later.");
  const Point size = ScreenSize();
  // The places lie close to the edges or in the middle, to show whether a bubble stays on the
  // screen. With size - Point{60, 60} the target is as far from the far corner as {60, 60} is from
  // the near one.
  const struct {
    const char* picture;
    const char* bubble;
    std::string text;
    Point place;
    int direction, buttons;
  } rows[] = {
      {"up", "AppNoteBubble", brief, {60, 60}, BUBBLE_POINT_VERTICAL, BUBBLE_ALL_BUTTONS_ON},
      {"down", "AppNoteBubble", brief, size - Point{60, 60}, BUBBLE_POINT_VERTICAL, BUBBLE_OKAY_BUTTON_ON},
      {"left", "AppNoteBubble", brief, {12, 200}, BUBBLE_POINT_LEFT, BUBBLE_BACK_BUTTON_OFF},
      {"right", "AppNoteBubble", brief, size - Point{12, 40}, BUBBLE_POINT_RIGHT, BUBBLE_NEXT_BUTTON_OFF},
      {"long", "AppNoteBubble_noCharacter", lengthy, size * 0.5, BUBBLE_POINT_NONE, BUBBLE_ALL_BUTTONS_ON},
      {"large", "LargeNoteBubble", brief, size * 0.5, BUBBLE_POINT_DOWN, BUBBLE_ALL_BUTTONS_OFF},
      {"small", "SmallNoteBubble", brief, size * 0.5 - Point{0, 100}, BUBBLE_POINT_NONE, BUBBLE_ALL_BUTTONS_OFF},
      {"small-okay", "SmallNoteBubbleWithOkay", brief, size * 0.5 - Point{0, 100}, BUBBLE_POINT_NONE,
       BUBBLE_OKAY_BUTTON_ON},
  };
  for (const auto& row : rows) {
    const Value entry = Table{
        {"text", row.text},           {"resourceName", row.bubble},   {"position", row.place},
        {"direction", row.direction}, {"button_states", row.buttons},
    };
    // A new screen takes away the bubble and the target of the row before.
    SwitchToScreen("EmptyScreen");
    // A small red square marks the very point that the bubble is given, so the picture shows
    // whether its tip meets it.
    CurrentScreen()["target"] = Table{{"resource", "Actor"}, {"color", "Red"}, {"size", {6, 6}}, {"center", row.place}};
    ShowHelp("ShowHelpBubbleSequence", {{List{entry}}});
    Look(std::string("bubble-") + row.picture);
  }
}

// In English they are pictures.
TEST_F(DialogGalleryTest, WordsOverTheBoard) {
  if (IsGameInEnglish()) return;
  PlayALevel();
  const auto look = [](const char* script, std::initializer_list<const char*> words) {
    for (const char* word : words) {
      // The translated word is shown, while the picture keeps the English one in its name, so that
      // the pictures of two languages can be compared.
      RunScriptWithParams(Find("AllGameViews"), script, "", STRINGS(word), 750, "bottom");
      Wait(600);
      // LookAt is used because Look waits longer, and a word that flashes up may be gone by then.
      LookAt(Find("FlashWord"), std::string("word-") + word);
    }
  };
  look("GoodJobWord", {"Let's go!", "Last Spin!", "Free Spin!", "SpinSaver", "MultiplierBonus", "StartBurst",
                       "Shifter!", "Super Match!", "Hammer!", "Make Wild!", "Gem Swipe!", "Mega Match!", "Spin Now!",
                       "GoodJobWord.Fantastic!", "Goal Complete!", "Game Over", "Jackpot!", "VIP Bonus!"});
  look("GoodJobWord_withSqueeze", {"Out Of Spins", "Out Of Ticks", "Floor Bomb Exploding"});
}

TEST_F(DialogGalleryTest, TheOfferOfMoreSpins) {
  // With the first star this far off, the game can't be won and plays on until its spins are used
  // up, which brings the offer.
  Config().Set("LevelDefs_ThingsThatYouSee_stars1", 2'500'000);  // out of reach
  PlayLevel(PlayRequest::For("ThingsThatYouSee", 1));
  const AutoPlayer player;
  while (player.Game().phase == board::Phase::Playing) player.PlayOne();
  player.AwaitTurn();
  const Actor panel = Find("NoMoreSpinsPanel");
  LookAt(panel, "out-of-spins");
  // The same panel also serves the other way of losing, so its texts are exchanged and the hidden
  // part is shown instead of a second game being played.
  panel.FindChild("titlePanel").text = STRINGS("BombGoingOff");
  panel.FindChild("nearMissPanel").visible = true;
  panel.FindChild("nearMissText").text = STRINGS("No more matches possible");
  LookAt(panel, "out-of-ticks");
}

TEST_F(DialogGalleryTest, PlatformButtonsAndFlashes) {
  // The button for adding friends depends on what the platform offers, so the features are set
  // before any button is made.
  Platform() = {.isReady = true, .features = {"GameCenterFeature_AddFriendUI"}};
  double y = 0;
  const auto add = [&](const char* name, const char* resource) {
    // The offset grows before it is used, so the five buttons stand at 50, 100, 150, 200 and 250
    // below the top.
    return Add(name, Table{{"resource", resource}, {"alignment", MidTop}, {"alignmentOffset", {0, y += 50}}});
  };
  add("leaderboards", "GameCenterButton");
  add("ready", "GameCenterLeaderboardUpdateButton").Call("SetAppearance", {"ready"});
  add("loading", "GameCenterLeaderboardUpdateButton").Call("SetAppearance", {"loading"});
  add("friends", "AddGameCenterFriendsButton");
  add("challenge", "ChallengeFriendsButton");
  RunConsoleLine(R"(call StartScoreFlash {text = "+250", color = "Red", position = {100, 400}})");
  RunConsoleLine(R"(call StartGraphicalScoreFlash {image = "Heart.png", position = {220, 400}})");
  Look("platform-buttons-and-flashes");
  // The platform is shared by the whole program, so it is set back for the tests that follow.
  Platform() = {};
}

TEST_F(DialogGalleryTest, ScreensOfDevelopers) {
  SwitchToScreen("DebugScreen");
  Look("screen-debug");
  RunConsoleLines("call EditSetBackground \"Bkg_sky.jpg\"\ncall Edit CreditsDialog");
  Look("screen-template-editor");
  // Ends the editing before the next screen is opened, so that nothing of it reaches the picture
  // of the particles.
  RunConsoleLines("call EditSetBackground\ncall EditStop");
  SwitchToScreen("ParticleEditorScreen");
  Look("screen-particles");
}
