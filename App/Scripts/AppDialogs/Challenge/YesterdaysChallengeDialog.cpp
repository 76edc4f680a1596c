// Who won yesterday's challenge. The first time it is revealed line by line, like a slot machine that comes to rest.

#include "App/Scripts/AppDialogs/Challenge/ChallengeDialog.h"
#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/AppDialogs/Kit/SignIn.h"
#include "App/Scripts/AppDialogs/Level/Panels.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Services/Social.h"
#include "Host/System/Sound.h"
#include "Host/System/TimeOfDay.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Sounds.h"

// Shows the winner of yesterday's challenge, either at once or as a staged reveal. Fill runs on
// opening, puts in the texts and stores `newToday`, which both scripts then read. When it is set,
// Preshow leaves the lines hidden and Present brings them on one after another; otherwise Preshow
// shows them and Present does nothing. The spinning sound runs as a loop, so each way out of the
// reveal has to stop it.
MODULE(AppDialogs)

namespace {

constexpr const char* kSpinning = "slot_machine_spin_loop_02.ogg";
// The lines become the children 1 to 4 of the panel, and the template and both scripts loop over
// the array's size. A fifth would stand at 169, close to the winner's name at 176.
constexpr const char* kAnnouncement[] = {"And the winner...", "of yesterday's...", "Rillane Daily Challenge...",
                                         "was..."};

std::string NameOf(const std::string& piece) { return "ChallengeDialog_ResultsText" + piece; }
Actor Piece(const Actor& dialog, const std::string& piece) { return dialog["MainPanel"][NameOf(piece)]; }

// The congratulation is left out on purpose of these three, as it belongs to the end of the reveal
// alone.
void ShowWinner(const Actor& dialog) {
  for (const char* piece : {"_winner", "_winner_picture", "_winner_score"}) Piece(dialog, piece).visible = true;
}

void Fill(Actor dialog) {
  const Leaderboard board = LeaderboardOfChallenge(Today() - 1);
  const TopScore winner = TopScores(board).front();
  Piece(dialog, "_winner").text = winner.name;
  Piece(dialog, "_winner_picture").Call("SetPhotoName", {PhotoOf(winner.name)});
  Piece(dialog, "_winner_score").text = Int2Comma(winner.score);
  // Kept in the dialog for Share, so the text matches the winner on display.
  dialog["textToShare"] = Format(STRINGS("ChallengeResultsShareFormat"), {winner.name, Int2Comma(winner.score)});
  ShowLeaderboard(dialog, board);

  // Asked once and stored, so that Preshow and Present act on the same answer.
  dialog["newToday"] = DailyChallenge::SeeResultsOfYesterday();
}

void Share(Actor dialog) {
  Analytics_Brag();
  ShareText(dialog["textToShare"].String(), "ChallengeResults");
}

const DialogClass resultsDialog("YesterdaysChallengeDialog", {
    .open = Fill,
    .buttons = {{"shareScoreButton", Share}},
    .close = [](Actor dialog) { dialog.KillTaggedScripts("Present_YesterdaysChallengeDialog"); },
});

// Lines start out hidden, and Preshow or Present makes them visible.
Value Line(const char* base, const char* key, double y, double fontSize) {
  return PlacedText(base, key, Center, {0, y},
                    Table{{"alignTo", MidTop}, {"fontSize", fontSize}, {"widthLimit", 270}, {"visible", false}});
}

void Wait(double milliseconds) { ScriptDelay(milliseconds, "DialogTimers"); }

}  // namespace

TEMPLATE(YesterdaysChallengeDialog) {
  const Value panel = Table{
      {"titleText", DialogHeading("Challenge Results")},
      {NameOf("_winner"), Line("AppDialogBoldLabel", "No Results Yet...", 176, 26)},
      {NameOf("_winner_picture"), Hidden(FramedPhoto("PlayerPic_Empty.png", 40, MidTop, {0, 196}))},
      {NameOf("_winner_score"), Line("AppDialogBoldLabel", "", 254, 24)},
      {NameOf("_congrats"), Line("AppDialogBoldLabel", "RIGHT ON!", 284, 24)},
      {"shareScoreButton", PlacedText("DialogSmallerButton", "Share", MidBottom, {0, -12})},
  };
  for (size_t line = 1; line <= std::size(kAnnouncement); ++line) {
    // Lines are counted from 1 for their names and from 0 in the array. They stand 25 apart, at
    // 69, 94, 119 and 144.
    panel.Set(NameOf(std::to_string(line)), Line("AppDialogDataLabel", kAnnouncement[line - 1], 44.0 + 25 * line, 20));
  }
  return TwoPanelDialog(panel, "TopTenPanel_Challenge", Table{
      {"class", "YesterdaysChallengeDialog"},
      {"introScriptName", "SlideOnTwoPanelsDialog"},
      {"dialogExitScriptName", "SlideOffTwoPanelsDialog"},
  });
}

// The side panel lists the scores and would give the winner away, so it is hidden before a reveal.
SCRIPT(Preshow_YesterdaysChallengeDialog, Actor dialog) {
  dialog["TopTenPanel"].visible = !dialog["newToday"];
  if (dialog["newToday"]) return;
  for (size_t line = 1; line <= std::size(kAnnouncement); ++line) Piece(dialog, std::to_string(line)).visible = true;
  ShowWinner(dialog);
}

// Needed when the dialog goes before Present has reached its own StopSound.
SCRIPT(Leave_YesterdaysChallengeDialog, Actor) { StopSound(kSpinning); }

SCRIPT(Present_YesterdaysChallengeDialog, Actor dialog) {
  if (!dialog["newToday"]) return;
  dialog["TopTenPanel"].visible = false;
  PlaySound(kSpinning);
  for (size_t line = 1; line <= std::size(kAnnouncement); ++line) {
    Wait(500);
    PlaySound(Format("slot_machine_bet_%d.ogg", {12 + line}));
    Piece(dialog, std::to_string(line)).visible = true;
  }
  Wait(1000);
  // The winner appears three seconds in, after four waits of 500 ms and one of 1000. The loop
  // stops first, so that the sound of the reels stopping takes over from it.
  StopSound(kSpinning);
  PlaySounds({"slot_machine_spin_stop_05.ogg", "slot_machine_bet_all_03.ogg", "pop_sparkle_01.ogg"});
  ShowWinner(dialog);
  FireEffects(dialog, Piece(dialog, "_winner"), {"StarToss1.smaller", "SparkleBurst1"});
  CorrectedPop(Piece(dialog, "_winner"), PopTo({1.1, 1.1}, 100, 50));
  Wait(500);
  PlaySound("slot_machine_spin_04_short.ogg");
  FireEffects(dialog, Piece(dialog, "_winner_score"), {"Shine2"});
  Wait(1000);
  CheerWithConfetti(dialog);
  Wait(1000);
  PlaySound("slot_machine_win_08.ogg");
  Piece(dialog, "_congrats").visible = true;
  // Only now, with the winner known, does the list of scores slide in.
  SlideOn(dialog["TopTenPanel"], 150, "bottom", "wait");
}
