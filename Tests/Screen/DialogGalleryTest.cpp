// Every dialog, help bubble and developer's screen, as pictures to look at: see Tests/README.md.

#include "Host/Console/Console.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Journey/EndGameStats.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Shop/Packs.h"
#include "Host/Play/Scripts.h"
#include "Host/Screen/NoteManager.h"
#include "Host/Services/PlatformGames.h"
#include "Host/System/Settings.h"
#include "Host/System/TimeOfDay.h"
#include "Host/Widgets/ButtonObject.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "Tests/EventDays.h"
#include "Tests/Map/OnMapTest.h"
#include "Tests/Pictures.h"

namespace {

// A text or a button, where the player sees it.
struct Piece {
  Actor actor;
  Rect place;
};

// Without the empty lines before and after it.
Rect PlaceOfText(const Actor& label) {
  const std::string text = label.text;
  const size_t above = text.find_first_not_of('\n'), below = text.size() - 1 - text.find_last_not_of('\n');
  const Rect all = label.GlobalRect();
  label.text = "x";
  const double line = label.height;
  label.text = text;
  const double room = all.size.y - line * static_cast<double>(above + below);
  return {all.position + Point{0, line * static_cast<double>(above)}, {all.size.x, std::max(room, 0.0)}};
}

bool IsWithin(Rect part, Rect whole) {
  const Point seen = part.Common(whole).size;
  return seen.x > part.size.x - 1 && seen.y > part.size.y - 1;
}

// Of a list, the rows that are whole in view.
void Collect(const Actor& actor, std::vector<Piece>& pieces) {
  if (!actor.visible) return;
  const bool isRow = actor.parent() && actor.parent().name == Value("scrollableBackground");
  if (isRow && !IsWithin(actor.GlobalRect(), actor.parent().parent().GlobalRect())) return;
  const ActorClass& kind = *actor.object().actorClass;
  if (kind.IsA(LabelObject::kClass) && !std::string(actor.text).empty()) pieces.push_back({actor, PlaceOfText(actor)});
  if (kind.IsA(ButtonObject::kClass) && actor.object().ImageFrameCount() > 0) {
    pieces.push_back({actor, actor.GlobalRect()});
  }
  for (const Actor& child : actor.children()) Collect(child, pieces);
}

// Lines of text have some air around them, which may be shared.
bool Overlap(Rect a, Rect b) {
  const Point common = a.Common(b).size;
  return common.x > 3 && common.y > 3;
}

// A button's own text, or that of a badge on it.
bool LiesOn(const Piece& piece, const Piece& holder) {
  const Actor parent = piece.actor.parent();
  return parent == holder.actor || (parent.parent() == holder.actor && IsWithin(piece.place, holder.place));
}

// What a template holds until it is filled, a format that was never filled, or a key such as "Shop.Confirm".
bool IsPlaceholder(const std::string& text) {
  for (const char* whole : {"???", "-1", "000", "Title", "test text"}) {
    if (text == whole) return true;
  }
  for (const char* part : {"%s", "%d", "%1%", "${"}) {
    if (text.find(part) != text.npos) return true;
  }
  const size_t dot = text.find('.');
  return dot != text.npos && text.find(' ') == text.npos && text[dot + 1] >= 'A' && text[dot + 1] <= 'Z';
}

std::string Describe(const Piece& piece) { return piece.actor.parent().object().Text() + "/" + ToText(piece.actor); }

LevelSpot FirstEventSpot(GameKind kind) {
  LevelSpot spot{1, 1};
  while (spot.Entry() && spot.Kind() != kind) ++spot.number;
  return spot;
}

class DialogGalleryTest : public OnMapTest {
 protected:
  // Every text and button is whole on the screen and clear of the others, but for a button and what lies on it.
  // No text is a placeholder.
  static void Look(const std::string& picture) {
    SCOPED_TRACE(picture);
    Wait(1500);
    SavePicture(picture);
    std::vector<Piece> pieces;
    Collect(CurrentScreen(), pieces);
    EXPECT_FALSE(pieces.empty());
    for (auto piece = pieces.begin(); piece != pieces.end(); ++piece) {
      EXPECT_TRUE(IsWithin(piece->place, {{}, ScreenSize()})) << Describe(*piece);
      EXPECT_FALSE(IsPlaceholder(ToText(piece->actor["text"]))) << Describe(*piece);
      for (auto before = pieces.begin(); before != piece; ++before) {
        const bool liesOnIt = LiesOn(*piece, *before);
        EXPECT_TRUE(liesOnIt ? IsWithin(piece->place, before->place) : !Overlap(piece->place, before->place))
            << Describe(*piece) << " and " << Describe(*before);
      }
    }
  }

  static void LookAtDialog(const std::string& picture, const char* dialog, const std::vector<Value>& data = {}) {
    SwitchToScreen("EmptyScreen");
    CurrentScreenObject()->StartDialog(dialog, dialog, false, data);
    Look(picture);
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
  for (const auto& [kind, variant, spot] : rows) {
    ThePlayer().KeepResult(spot, {.stars = 1});
    LookAtDialog(std::string("start-") + kind, (std::string("StartQuestGameDialog") + variant).c_str(),
                 {spot.number, spot.sideLand});
    for (const int stars : {0, 2}) {
      const EndGameStats stats{
          .kind = spot.Kind(),
          .spot = spot,
          .levelName = "Underground Infiltration",
          .mainGoalText = "Collect 120 Treasure Chests",
          .starScores = {150'000, 900'000, 2'000'000},
          .score = 1'234'560,
          .stars = stars,
          .newStars = stars,
          .oldSpecialGems = {{"SpecialRed", 1}, {"SpecialBlue", 2}, {"SpecialGreen", 3}}};
      SwitchToScreen("EmptyScreen");
      for (const char* bar : {"TopBar", "TopBar_SpecialGems"}) {
        CurrentScreen()[bar] = Table{{"resource", bar}, {"visible", false}};
      }
      CurrentScreenObject()->StartDialog(*variant ? "RillaneEndGameDialog_TreasureCave" : "RillaneEndGameDialog_Level",
                                         std::string("GameOverDialog_") + kind, false, {Carried(stats)});
      Wait(9000);
      Look(std::string("end-") + kind + (stars ? "-won" : "-lost"));
    }
  }
}

// A dialog shares the screen with what the map's bars keep within reach.
TEST_F(DialogGalleryTest, DialogsBetweenTheBarsOfTheMap) {
  OpenAt(45);
  for (const char* dialog : {"OptionsDialog", "ShopDialog", "NewsDialog", "RillanePlayerDialog", "GoldDialog",
                             "GetMoreLivesDialog", "PowerupWheelDialog"}) {
    SCOPED_TRACE(dialog);
    Open(dialog);
    SavePicture(std::string("map-") + dialog);
    std::vector<Piece> pieces;
    Collect(Top(), pieces);
    for (const char* name : {"LivesButton", "GoldButton", "NavigationBar"}) {
      const Actor bar = Find(name);
      if (!IsWithinReach(bar.object())) continue;
      for (const Piece& piece : pieces) {
        EXPECT_FALSE(Overlap(piece.place, bar.GlobalRect())) << Describe(piece) << " and " << name;
      }
    }
    Tap(Seen("CancelButton") ? Seen("CancelButton") : Seen("XButton"));
    Wait(1000);
    EXPECT_EQ(TopName(), "");
  }
}

TEST_F(DialogGalleryTest, StockDialogs) {
  const Value rows = List{
      Table{{"title", "Ada"}, {"text", "Sent you a life!"}},
      Table{{"title", "Bruno von Beispielhausen"}, {"text", "Needs your help to go on."}, {"checked", true}},
      Table{{"title", "山田太郎"}, {"text", "ライフを贈りました。"}, {"photo", "photoPlayer.female.png"}},
      Table{{"title", "Дарья"}, {"text", "Уровень 140"}},
  };
  LookAtDialog("dialog-quit", "AreYouSureQuitDialog");
  LookAtDialog("dialog-quit-unsaved", "AreYouSureQuitDialog", {false});
  LookAtDialog("dialog-messages", "MessagesDialog", {rows});
  LookAtDialog("dialog-friends", "PlayerSelectorDialog", {rows});
  LookAtDialog("dialog-gift-refused", "CouldNotAcceptGiftDialog");

  Define("DialogOfLabels",
         Table{{"resources", {"Dialog", "GameTipDialog"}},
               {"title", ""},
               {"image", "bkgDialogLarge.png"},
               {"alignment", Center},
               {"enterName", Table{{"resource", "EnterNameLabel"}}},
               {"profile", Table{{"resource", "ProfileLabel"}, {"text", "Profile 1"}}}});
  LookAtDialog("dialog-labels", "DialogOfLabels");
}

// A new dialog of the game gets a row here: its picture's name, its template, and the data that it is opened with.
TEST_F(DialogGalleryTest, DialogsOfTheGame) {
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
      {"summary", "RillaneEndGameDialog"},
      {"start", "StartQuestGameDialog", {22}},
      {"quest-complete", "QuestCompleteDialog"},
      {"beat-this", "BeatThisDialog", {"Ada", 125000, "Can you do better?"}},
      {"saved-game", "LoadSavedGameDialog", {"Level 12"}},
      {"to-do", "TodoDialog"},
      {"sheet-notice", "StandInDialog", {STRINGS("Notice.CardUnread")}},
      {"sheet-question", "StandInDialog", {STRINGS("StandIn.SignIn"), MakeFunction([] {})}},
  };
  for (const auto& row : rows) LookAtDialog(std::string("dialog-") + row.picture, row.dialog, row.data);
}

TEST_F(DialogGalleryTest, TimedEvents) {
  const auto look = [](const std::string& dialog, const std::string& variant, const std::vector<Value>& data = {}) {
    SwitchToScreen("EmptyScreen");
    CurrentScreenObject()->StartDialog(dialog, dialog, false, data);
    Wait(3500);
    Look("event-" + dialog + variant);
  };
  for (int level = 1; level < 35; ++level) ThePlayer().KeepResult({level}, {1, 100});
  for (const TimedEvent* event : {&levelLab, &burstTournament, &kingOfTheMountain}) {
    const std::string name = event->kind.name;
    WaitForRoundOf(*event);
    SignOut();
    look(event->kind.welcomeDialog, "");
    look(name + "IntroDialog", "-signed-out");
    look(name + "PrizeDialog", "-unranked");
    SignIn();
    Wait(1000);
    event->AddScore(event->Standings(TimedEvent::Round())[7].score);
    for (const char* dialog : {"IntroDialog", "PrizeDialog", "LeaderboardDialog"}) look(name + dialog, "");
    Tap(CurrentScreen().FindChild("MeButton"));
    Look("event-" + name + "LeaderboardDialog-me");
    for (const char* result : {"success", "error", "noProgress"}) {
      const std::vector<Value> lab = {result, "Score", 1234567, 2, "Gold", 25, 8, 1234567, 1000};
      look(name + "ClaimDialog", std::string("-") + result,
           event == &levelLab ? lab : std::vector<Value>{result, 2, 2, 8, 12, 10});
    }
    look(name + "ResultsDialog", "-won", {true, 2, "Gold", 25});
    look(name + "ResultsDialog", "-lost", {false});
  }
  look("BurstTournamentContinueDialog", "", {7});
  GiftsOnPath::Renew();
  for (const char* dialog : {"GoPEventWelcomeDialog", "GoPEventLockedDialog", "GoPEventClaimDialog"}) look(dialog, "");
  ThePlayer().KeepResult({GiftsOnPath::CrateLevel()}, {1, 100});
  Tap(CurrentScreen().FindChild("OKButton"));
  Look("event-GoPEventClaimDialog-open");
}

TEST_F(DialogGalleryTest, ShopAndOffers) {
  Debug_ReachLevel(45);
  for (const Pack* pack : kPacks) pack->StartIfDue();
  for (const char* dialog : {"GoldDialog", "ShopDialog", "NewsDialog", "DailyDealDialog", "BuyPowerupDialog_Store",
                             "WelcomePackDialog", "OfferPackDialogA", "OfferPackDialogB_OfferPack_02",
                             "OfferPackDialogC_OfferPack_03", "GiftPackAreYouSureYouWantToHideDialog"}) {
    LookAtDialog(std::string("shop-") + dialog, dialog);
  }
  LookAtDialog("shop-gift-pack", "BuyPowerupDialog_GiftPack", {"GiftPack"});
  LookAtDialog("shop-too-little-gold", "GoldDialog_WithMessage", {12});
  LookAtDialog("shop-confirmation", "ConfirmGoldPurchaseDialog", {"InfiniteLives", 120, 36});
  LookAtDialog("shop-thanks", "ThanksForBuyingDialog", {"Gold", 12000});
  LookAtDialog("shop-gold-gift", "PennlowGoldGiftDialog", {20});
  LookAtDialog("shop-star-card", "StarCardWonDialog", {1});
  for (const std::string answer : {"YesButton", "NoButton"}) {
    LookAtDialog("shop-ratings", "RatingsPromptDialog");
    Tap(CurrentScreen().FindChild(answer));
    Look("shop-ratings-" + answer);
  }
  LookAtDialog("shop-powerups", "ShopDialog");
  Tap(CurrentScreen().FindChild("FilterButton4"));
  Look("shop-powerups");
}

TEST_F(DialogGalleryTest, EveryKindOfNews) {
  Debug_ReachLevel(45);
  QuickQuest::Renew();
  const std::vector<std::vector<std::string>> pages = {
      {"DailySpin", "DailySpinConnect", "DailySpinWait"},
      {"DailyChallengePlay", "DailyChallengeResults", "QuickQuest"},
      {"PlayLevel", "FriendsStuck", "DailyDeal"},
      {"WelcomePack", "OfferPack", "GoPEvent"},
      {"LabEvent", "BurstTournamentEvent", "VadIEvent"},
      {"DailyChallengePlay_GooglePlay", "DailyChallengeResults_GooglePlay", "GiftPack"}};
  for (const auto& kinds : pages) {
    SwitchToScreen("EmptyScreen");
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
  Debug_ReachLevel(100);
  const Discovery discovery = Discovery::OfLand(3).value();
  const auto findPiece = [&](int piece) { ThePlayer().KeepResult(discovery.SpotOfPiece(piece), {1, 100}); };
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
  ThePlayer().KeepResult(CaveLevelsOf(6)[0], {3, 100});
  look("cave", "TreasureCaveDialog", {6});
  Tap(CurrentScreen().FindChild("ViewPrizesButton"));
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
  Debug_ReachLevel(35);
  LookAtDialog("gate-far", "UnlockMoreLevelsDialog");
  ThePlayer().KeepResult({35}, {.stars = 1});
  QuickQuest::Renew();
  QuickQuest::CountGame({QuickQuest::Levels()[0].number}, 3);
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
  Wait(5000);
  Look("challenge-results");
}

TEST_F(DialogGalleryTest, EveryPageOfCreditsAndTips) {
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
      {"PowerupWheelDialog", {}, {"facebookConnectButton"}},
      {"InviteFriendsSelectionDialog", {}, {"SignInButton"}},
      {"AskFriendsDialog", {}, {"AskFriendsButton"}},
      {"MessagesDialog"},
      {"FriendsStuckDialog"},
  };
  Config().Set("LocalNotifications_AllowedForFullLives", true);
  Config().Set("StandIn_Download", "Fail");
  Trade({.takes = {{"Lives", 5}, {"Tickets", 5}}});
  ThePlayer().Section("Possessions").Set("Gold", -1);
  RaiseStatistic("stars", 12);
  int number = 10;
  const auto picture = [&](const char* dialog) { return Format("account-%d-%s", {++number, dialog}); };
  for (const auto& row : rows) {
    LookAtDialog(picture(row.dialog), row.dialog, row.data);
    for (const char* button : row.clicks) {
      Tap(CurrentScreen().FindVisibleChild(button));
      Wait(500);
      Look(picture(row.dialog));
    }
  }
}

TEST_F(DialogGalleryTest, SigningIn) {
  LookAtDialog("login-authenticating", "LoginProgressDialog");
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
    SwitchToScreen("EmptyScreen");
    CurrentScreen()["target"] = Table{{"resource", "Actor"}, {"color", "Red"}, {"size", {6, 6}}, {"center", row.place}};
    ShowHelp("ShowHelpBubbleSequence", {{List{entry}}});
    Look(std::string("bubble-") + row.picture);
  }
}

TEST_F(DialogGalleryTest, TheOfferOfMoreSpins) {
  const Actor panel = Add("panel", Table{{"resource", "NoMoreSpinsPanel"}, {"visible", true}});
  panel.FindChild("ContinueToken")["QuantityLabel"].Call("SetScore", {10, true});
  Look("out-of-spins");
}

TEST_F(DialogGalleryTest, PlatformButtonsAndFlashes) {
  Platform() = {.isReady = true, .features = {"GameCenterFeature_AddFriendUI"}};
  double y = 0;
  const auto add = [&](const char* name, const char* resource) {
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
  Platform() = {};
}

TEST_F(DialogGalleryTest, ScreensOfDevelopers) {
  SwitchToScreen("DebugScreen");
  Look("screen-debug");
  RunConsoleLines("call EditSetBackground \"Bkg_sky.jpg\"\ncall Edit CreditsDialog");
  Look("screen-template-editor");
  RunConsoleLines("call EditSetBackground\ncall EditStop");
  SwitchToScreen("ParticleEditorScreen");
  Look("screen-particles");
}
