// How the dialog after a level plays its result: first what was won, then the verdict. The buttons work all along, and
// closing the dialog ends it.

#include <algorithm>

#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/AppDialogs/Level/GoalPanel.h"
#include "App/Scripts/AppDialogs/Level/Presentation.h"
#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Look/Treasure.h"
#include "Host/Core/Format.h"
#include "Host/Guide/Prompts.h"
#include "Host/Managers/Journey/EndGameStats.h"
#include "Host/Managers/Journey/Journey.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/Play/Scripts.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

// Each row of kPresentations registers one script, and all of them run Present: reveal the prizes,
// mark the objectives, close with the verdict, then cheer or mourn. The steps share one
// EndGameStats, which they read but don't change. HeldCounters start the bar from the old totals,
// so that what flies up can be counted in. Many steps pause with ScriptDelay or AwaitScript, so
// their order is also the order on the screen.
MODULE(AppDialogs)

namespace {

bool IsBeaten(const EndGameStats& stats) { return stats.stars > 0; }
// A score equal to the old best doesn't count as a new one.
bool IsNewBest(const EndGameStats& stats) { return stats.score > stats.oldPersonalBest; }
bool IsGoldOn() { return Config().Get("GoldEnabled") == true; }

// In a lost game the stars that its score reached light up too.
int StarsReached(const EndGameStats& stats) {
  // A beaten game counts the stars it was given, not the goals its score reached.
  if (IsBeaten(stats)) return stats.stars;
  // With goals of 1000, 2000 and 3000, a lost score of 2500 gives 2. Callers light stars 1 to that
  // number, so the goals must rise from star to star.
  return static_cast<int>(std::ranges::count_if(stats.starScores, [&](int goal) { return stats.score >= goal; }));
}

// The reveal steps make their HeldCounters before this wait, so the old amounts are set while the
// panels come on.
void LetPanelsArrive() { ScriptDelay(500, "DialogTimers"); }

// What was won

void TakePiece(const Actor& dialog, int star) { ScaleTo(StarGoalOf(dialog, star)["Star"]["Worker"], Point{0, 0}, 150); }

void LightStars(const Actor& dialog, const EndGameStats& stats, HeldCounter& gold, double pause) {
  // Stars from earlier games light up again too; what sets the new ones apart is the pay below.
  for (int star = 1; star <= StarsReached(stats); ++star) {
    ShowStar(dialog, stats.kind, star, true);
    LightStar(dialog, star, star > 1 || stats.kind != GameKind::Level);
    // With 1 star held and 3 won, stars 2 and 3 are new. In a lost game none is, so no gold flies
    // and no piece is taken, however many stars light up.
    const bool isNew = IsBeaten(stats) && star > stats.oldStars;
    if (isNew) TakePiece(dialog, star);
    // The caller's pause applies just to stars that pay no gold.
    if (isNew && IsGoldOn()) FlyGold(dialog, star, gold, Journey::GoldForStar(star));
    else ScriptDelay(pause);
  }
}

// Only the main path and its tunnels add to his total.
void RevealStars(const Actor& dialog, const EndGameStats& stats) {
  const bool counts = stats.spot.Entry() && stats.spot.sideLand != 1;
  // The total in currentStars already includes the gain, so the counter has to start below it.
  // With 50 stars now, 1 old and 3 new on this spot, it starts at 48 and stars 2 and 3 fly to it.
  // Where nothing counts, added is 0 and the loop below doesn't run.
  const int added = counts ? stats.newStars - stats.oldStars : 0;
  HeldCounter gold(dialog, "TopBar", "GoldButton", stats.oldGold);
  HeldCounter stars(dialog, "TopBar", "StarCardRankButton", stats.currentStars - added);
  LetPanelsArrive();
  LightStars(dialog, stats, gold, 50);
  for (int star = stats.oldStars + 1; star <= stats.oldStars + added; ++star) FlyStar(dialog, star, stars);
}

// On the mountain the bar puts his crowns in place of the stars when it comes on.
void RevealFlasksOrCrowns(const Actor& dialog, const EndGameStats& stats) {
  // Nothing flies to this counter here, so it starts at the present total.
  const HeldCounter stars(dialog, "TopBar", "StarCardRankButton", stats.currentStars);
  HeldCounter gold(dialog, "TopBar", "GoldButton", stats.oldGold);
  LetPanelsArrive();
  LightStars(dialog, stats, gold, 500);
}

// The actor's name on the screen, and the scripts that bring it on and take it off.
struct Bar {
  const char *name, *show, *hide;
};
constexpr Bar kGoldBar = {"TopBar", "ShowTopBarWithStarsFromDialog", "HideTopBarWithStarsFromDialog"};
constexpr Bar kGemsBar = {"TopBar_SpecialGems", "ShowSpecialGemsTopBarFromDialog", "HideSpecialGemsTopBarFromDialog"};

// Each bar is checked first, so calling this again for the next chest of the same sort does
// nothing. The old bar's script is awaited before the wanted bar comes on.
void SwapBars(const Actor& dialog, const Bar& away, const Bar& wanted) {
  if (dialog.screen().FindChild(away.name).visible) AwaitScript(dialog, away.hide);
  if (!dialog.screen().FindChild(wanted.name).visible) AwaitScript(dialog, wanted.show);
}

// The caller passes the counter that belongs to the bar now showing, since the flash script is
// given that bar and counter as its target. Awaiting the script keeps the next chest closed until
// it has finished.
void OpenChest(const Actor& dialog, int chest, const char* color, int amount, HeldCounter& held) {
  const Actor goal = StarGoalOf(dialog, chest);
  ShowStar(dialog, GameKind::TreasureCave, chest, true);
  PlaySound("trunk_wooden_close_03.ogg");
  LightStar(dialog, chest, true);
  AwaitScript(goal["Gold"], "MiniChestScoreFlash",
              {goal["Star"], dialog, std::to_string(amount), color, held.Add(amount), held.Bar(), held.Counter(),
               chest});
}

void RevealChests(const Actor& dialog, const EndGameStats& stats) {
  HeldCounter gold(dialog, kGoldBar.name, "GoldButton", stats.oldGold);
  const HeldCounter stars(dialog, kGoldBar.name, "StarCardRankButton", stats.currentStars);
  const Actor gemsBar = dialog.screen().FindChild(kGemsBar.name);
  // The gems bar gets the old amounts of all its kinds now, because a chest further down may bring
  // it on.
  for (const GemOnBar& gem : kGemsOnBar) ShowOnGemsBar(gemsBar, gem, stats.oldSpecialGems.at(gem.kind));
  LetPanelsArrive();
  // Without gold no chest is opened, not even one with gems.
  if (!IsGoldOn()) return;
  // With 1 chest held and 3 won, chests 2 and 3 open. A lost game has 0 stars, so none does.
  for (int chest = stats.oldStars + 1; chest <= stats.stars; ++chest) {
    const Goods reward = Caves::InChest(stats.spot, chest);
    // A reward that isn't among the gems of the bar is treated as gold.
    if (const auto gem = std::ranges::find(kGemsOnBar, reward.thing, &GemOnBar::kind); gem != std::end(kGemsOnBar)) {
      HeldCounter gems(dialog, kGemsBar.name, gem->button, stats.oldSpecialGems.at(reward.thing));
      StarGoalOf(dialog, chest)["Gold"].image = "Gem" + reward.thing + ".png";
      SwapBars(dialog, kGoldBar, kGemsBar);
      OpenChest(dialog, chest, gem->color, reward.amount, gems);
    } else {
      SwapBars(dialog, kGemsBar, kGoldBar);
      OpenChest(dialog, chest, "Yellow", reward.amount, gold);
    }
  }
}

// The verdict

void MarkObjective(const Actor& line, bool isMet) {
  // Both marks start hidden beside the line, as the goal panel builds them; one of the two pops
  // up.
  PlaySound(isMet ? "BlingBling.ogg" : "OING_A.ogg");
  Pop(line[isMet ? "Check" : "X"]);
}

void StampBest(const Actor& dialog, const EndGameStats& stats, const char* effect) {
  const Actor best = dialog["MainPanel"]["personalBest"];
  best.text = Int2Comma(stats.score);
  PopWithBurst(dialog, best["bestStamp"], effect);
  // A lost game can set a best score too, but then it is stamped without the boom.
  if (IsBeaten(stats)) PlaySound("Rillane_Boom.ogg");
}

void Cheer(const Actor& dialog, const EndGameStats& stats) {
  constexpr VoiceLine kLines[] = {{4, "Rillane_Outrageous.ogg"}, {3, "Rillane_Amazing.ogg"},
                                  {2, "Rillane_Fantastic.ogg"}, {1, "Rillane_Awesome.ogg"}};
  const Actor explorer = dialog["MainPanel"]["DialogCharacter"];
  explorer.image = "Character_Explorer.png";
  ScaleIn(explorer, Point{0, 0}, 200);
  ScriptDelay(1000, "DialogTimers");
  // A new best has its own line. Otherwise Exclaim chooses from the score and the first star's
  // goal.
  if (IsNewBest(stats)) PlaySound("Rillane_RightOn.ogg");
  else Exclaim(stats.score, stats.starScores[0], kLines);
  if (stats.kind == GameKind::Level || stats.kind == GameKind::TreasureCave) explorer.AddScript("DialogButtonGroove");
}

// The star on the button goes back to its unwon picture, and a copy laid over it falls away. The
// sparkle's loop is stopped before the sparkle is removed. Stars run from 1 to 3, as they index
// kTurns: star 2 makes a quarter turn, -0.25.
void DropStar(const Actor& dialog, int star) {
  constexpr double kTurns[] = {0.25, -0.25, 0.15};
  const Actor button = StarGoalOf(dialog, star)["Star"];
  ShowStar(dialog, GameKind::Level, star, false);
  button.KillTaggedScripts("SparkleLoop");
  button["sparkle"] = nullptr;
  button["FakeStar"] = PlacedImage("StarBig.png", Center, {}, Table{{"layer", 2000}});
  RotateTo(button["FakeStar"], Revolutions(kTurns[star - 1]), 500);
  SlideOff(button["FakeStar"], 500, "bottom");
}

// Of the stars that lit up in vain, only a level's fall.
void Mourn(const Actor& dialog, const EndGameStats& stats) {
  dialog["MainPanel"]["DialogCharacter"].image = "Character_Explorer_sad1.png";
  PlaySound("soft_lose_02.ogg");
  ScriptDelay(500);
  if (StarsReached(stats) > stats.oldStars) PlaySound("sci_fi_lose_02.ogg");
  if (stats.kind == GameKind::Level) {
    // Stars held from before stay. With 1 held and 2 reached, just star 2 falls.
    for (int star = stats.oldStars + 1; star <= StarsReached(stats); ++star) DropStar(dialog, star);
    // Longer than the 500 that a copy takes to turn and slide off, so it is out of sight before it
    // is removed. The loop after it clears all three buttons, whether a star fell there or not.
    ScriptDelay(750);
    for (int star = 1; star <= 3; ++star) StarGoalOf(dialog, star)["Star"]["FakeStar"] = nullptr;
  }
  PlaySound("Rillane_Aw.ogg");
}

// A new best is stamped after a lost game too, but check and confetti need a win.
void CloseQuickly(const Actor& dialog, const EndGameStats& stats) {
  if (IsBeaten(stats)) {
    PlaySound("slot_machine_win_19.ogg");
    PopCheck(dialog, dialog["MainPanel"]["check"]);
  }
  if (IsNewBest(stats)) StampBest(dialog, stats, "StarBurst2");
  if (!IsBeaten(stats)) return;
  PlaySound("air_cannon_pressure_release_02.ogg");
  FireConfetti(dialog, GoalPanelOf(dialog)["ObjectiveBanner"]);
}

void CloseSlowly(const Actor& dialog, const EndGameStats& stats) {
  if (IsBeaten(stats)) BringCheckSlowly(dialog, dialog["MainPanel"]["check"]);
  if (IsNewBest(stats)) {
    StampBest(dialog, stats, "StarBurst_Blue_Small");
    // After a win the stamp gets more time before the next sound.
    ScriptDelay(IsBeaten(stats) ? 450 : 150);
  }
  if (IsBeaten(stats)) PlaySound("slot_machine_win_24.ogg");
}

// Each of them decides by itself whether it asks anything.
void PromptAfterWin(int level) {
  // Level 12 asks under the key "BeatLevel12".
  PromptForUserNotificationRegistration("BeatLevel" + std::to_string(level));
  RatingsPromptDialog_ShowIfConditionsAreMet();
}

// Both steps take the same arguments, so a row can pair any reveal with any close.
struct Presentation {
  using Step = void (*)(const Actor&, const EndGameStats&);
  const char* name;
  Step reveal, close;
};
constexpr Presentation kPresentations[] = {
    {"Present_GameOverDialog_Level", RevealStars, CloseQuickly},
    {"Present_GameOverDialog_LabEvent", RevealFlasksOrCrowns, CloseSlowly},
    {"Present_GameOverDialog_VadIEvent", RevealFlasksOrCrowns, CloseSlowly},
    {"Present_GameOverDialog_TreasureCave", RevealChests, CloseSlowly},
};

void Present(const Presentation& how, const Actor& dialog, const EndGameStats& stats) {
  how.reveal(dialog, stats);
  MarkObjective(GoalPanelOf(dialog)["LevelObjective"], IsBeaten(stats));
  const Actor score = GoalPanelOf(dialog)["LevelObjective2"];
  // Meeting the first star's score is enough here, so a lost game can show an X on the first line
  // and a check on this one.
  if (score.visible) MarkObjective(score, StarsReached(stats) > 0);
  how.close(dialog, stats);
  if (IsBeaten(stats)) Cheer(dialog, stats);
  else Mourn(dialog, stats);
  const Actor next = dialog["MainPanel"]["MapButton_big"];  // in some events also after a lost game
  if (next.visible) next.AddScript("DialogButtonGroove");
  LoopSoundAsMusic("Rillane_GameOverMusic.mp3");
  if (IsBeaten(stats)) PromptAfterWin(stats.spot.number);
}

}  // namespace

ON_LOAD {
  for (const Presentation& row : kPresentations) {
    // The row is captured by reference and used long after loading. That works because
    // kPresentations lives as long as the program; a local table would leave the scripts with a
    // dangling reference.
    DefineScript(row.name, MakeFunction([&row](Actor dialog, Carried<EndGameStats> stats) {
                   Present(row, dialog, *stats);
                 }));
  }
}
