// Special gems and pieces of a discovery that were found. They are booked already; Claim lets the gems fly to their
// counters and celebrates the pieces. The dialog gets a record with
//
//   newSpecialGems, oldSpecialGems    the totals of the kinds found, by kind
//   allSpecialGems                    the totals of all kinds
//   workers, workerPlacement          the pieces, and the look of each on the map

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/Look/Treasure.h"
#include "App/Scripts/MapScreen/Celebrations.h"
#include "Host/System/Settings.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Interpolate.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Sounds.h"
#include "OrvoEngine/Scripts/Utility.h"

// Shows up to three rows of gems and three pieces, and empties them when the player claims. The
// template makes all places hidden, and Preshow_ClaimDialog fills and shows the ones needed and
// sets the top bar to the old totals. Claim starts DoClaim, which flies the gems row by row,
// celebrates the pieces and closes the dialog. It gets no record: it goes by what the filling left
// behind, newQuantity on a row's label and the visibility of a piece.
MODULE(AppDialogs)

namespace {

// kBelowRows in FillPieces has an entry for each number of rows from 0 to this, so it must grow
// along with it.
constexpr int kPlaces = 3;  // for kinds of gems, and for pieces
// The template hides these parts of a piece and CelebratePiece shows them, both by this list.
constexpr const char* kPieceHalo[] = {"DropShadow", "SpinningGlow", "SpinningGlow2"};
constexpr double kFlightTime = 150;

// Places count from 1: GemTypeContainer1 to GemTypeContainer3.
std::string Numbered(const char* name, int number) { return name + std::to_string(number); }

// Answers an empty actor when the screen has no such bar, so callers must test it.
Actor BarOf(const Actor& dialog) { return dialog.screen().FindChild("TopBar_SpecialGems"); }

// By the settings the bar shows every kind, those that he has met, or only those of this find.
void FillBar(const Actor& bar, const Value& stats) {
  const bool showsOthers = Config().Get("Map_ShowSpecialGemsWhenEncountered") || Config().Get("Map_ShowAllSpecialGems");
  for (const GemOnBar& gem : kGemsOnBar) {
    const Value before = stats["oldSpecialGems"][gem.kind];
    // A kind of this find starts from its old total, so that the landing gem can raise it. The
    // others show their present total.
    const Actor button = ShowOnGemsBar(bar, gem, (before ? before : stats["allSpecialGems"][gem.kind]).Number());
    if (!before && !showsOthers) button.visible = false;
  }
}

// Answers how many rows it has filled.
int FillRows(const Actor& dialog, const Value& stats) {
  int rows = 0;
  for (const GemOnBar& gem : kGemsOnBar) {
    const std::string kind = gem.kind;
    const Value total = stats["newSpecialGems"][kind];
    if (!total) continue;
    // The first name raises the count before the second is made, so both carry the same number.
    // Kinds that were not found don't raise it, which leaves no gaps between the rows.
    const Actor box = dialog[Numbered("GemTypeContainer", ++rows)], amount = dialog[Numbered("QuantityLabel", rows)];
    box["GemTypeImage"].image = "Gem" + kind + ".png";
    // The row shows what was found and not what he has: with 12 now and 9 before, it says 3.
    amount.score = total.Number() - stats["oldSpecialGems"][kind].Number();
    // Kept on the label for FlyGem, which doesn't get the record.
    amount["newQuantity"] = total;
    amount["barButton"] = gem.button;
    box.visible = amount.visible = true;
  }
  return rows;
}

// Alone the rows stand in the middle; three of them move together above a piece.
void PlaceRows(const Actor& dialog, int rows, bool hasPieces) {
  const bool isTight = hasPieces && rows == kPlaces;
  // Alone the rows are centred on -13: two of them stand at -40.5 and 14.5. With pieces they start
  // at -78, so three tight ones stand at -78, -37 and 4.
  const double step = isTight ? 41 : 55, top = hasPieces ? -78 : -13 - step * (rows - 1) / 2;
  for (int row = 1; row <= rows; ++row) {
    const Actor box = dialog[Numbered("GemTypeContainer", row)], amount = dialog[Numbered("QuantityLabel", row)];
    box.alignmentOffset = {96, top + step * (row - 1)};
    amount.alignmentOffset = {165, top + step * (row - 1)};
    if (!isTight) continue;
    box.size = {38, 38};
    amount["labelProperties"] = Table{{"font", FontOfSize("DialogTitleFont", 32)}};
  }
}

void FillPieces(const Actor& dialog, const Value& placements, int pieces, int rows) {
  // Indexed by the number of rows: the more there are, the lower the pieces stand.
  constexpr double kBelowRows[] = {-13, 15, 40, 54};
  for (int number = 1; number <= pieces; ++number) {
    const Actor piece = dialog[Numbered("Worker", number)];
    // The look from the map comes first, so that the place and the scale set after it hold in the
    // dialog.
    piece.ApplyProperties(placements[number]);
    // Centres the pieces 70 apart: three stand at -70, 0 and 70, two at -35 and 35. Dividing by
    // 2.0 keeps the half that an even number needs.
    piece.alignmentOffset = {70 * (number - (pieces + 1) / 2.0), kBelowRows[rows]};
    piece.extraScale = rows == 0 ? Point{2, 2} : Point{1.4, 1.4};
    piece.visible = true;
  }
}

void FlyGem(const Actor& dialog, int row) {
  const Actor box = dialog[Numbered("GemTypeContainer", row)], amount = dialog[Numbered("QuantityLabel", row)];
  const Actor bar = BarOf(dialog);
  // DoClaim calls this for all three rows; one that was not filled has no newQuantity and is
  // passed over here.
  if (!bar || !amount["newQuantity"]) return;
  const Actor button = bar[amount["barButton"]];
  AddTrail_dialog(box, "GoldSparkleTrail1");
  PlaySounds({"coin_magic_03.ogg", "swish05.ogg"});
  box.layer = kFlightLayer;
  amount.Call("SetScore", {0, false});
  ScaleTo(amount, Point{0, 0}, kFlightTime);
  ScaleTo(box, Point{0.25, 0.25}, kFlightTime);
  InterpolateGlobalPoint(box, Center, button.GetGlobalPoint(Center), kFlightTime);
  box["GemTypeImage"].alpha = 0;
  // The counter gets the new total and not the number that the row showed.
  LandOnCounter(box, button["NewMarker"], amount["newQuantity"].Number(), bar, dialog["hgeParticles"]);
}

void CelebratePiece(const Actor& piece) {
  // The growth is relative, since FillPieces gives a larger scale when there are no rows: 1.4
  // becomes 2.8, and 2 becomes 4.
  ScaleTo(piece, Point(piece.extraScale) * 2, 500, "wait");
  Celebrate(piece);
  for (const char* part : kPieceHalo) piece[part].visible = true;
  ScriptDelay(1000, "dialogTimers");
}

const DialogClass claimDialog("ClaimDialog", {
    .buttons = {{"claimButton", [](Actor dialog, Actor button) {
                   // Hidden at once, so that he can't claim twice while the gems fly.
                   button.visible = false;
                   // The celebration waits between its steps, so it runs as a script. That script
                   // closes the dialog at its end, which is why the button has buttonClosesDialog
                   // set to false.
                   dialog.AddScript("DoClaim");
                 }}},
});

}  // namespace

TEMPLATE(ClaimDialog) {
  const Value dialog = AsSmall(TitledDialog("Found!", Table{
      {"alignmentOffset", Layout({.iphoneX = {0, 190}, .android = {0, 0}, .pc = {0, 0}, .otherwise = {0, 110}})},
      {"introScriptName", "DropDialog_SpecialGems"},
      {"dialogExitScriptName", "RaiseDialog_SpecialGems"},
      {"DialogInsert", PlacedImage("Dialog_Filler_A.png", Center, {0, -13}, Table{{"size", {250, 190}}})},
  }, ClaimFoot("claimButton", "Claim", Table{{"buttonClosesDialog", false}, {"clickSound", "coin_magic_05.ogg"}})));
  for (int place = 1; place <= kPlaces; ++place) {
    dialog.Set(Numbered("GemTypeContainer", place), Placed("Actor", MidLeft, Point{}, Table{
        {"size", {50, 50}},
        {"alpha", 0},
        {"visible", false},
        {"GemTypeImage", Table{{"resource", "Actor"}, {"autoFillParent", true}, {"resizeOnSetImage", false}}},
    }));
    dialog.Set(Numbered("QuantityLabel", place), Placed("ScoreCounter", MidLeft, Point{}, Table{
        {"useCurrency", false},
        {"useComma", true},
        {"zorder", 1},
        {"visible", false},
        {"labelProperties", Table{{"resource", "AppTitleDialogLabel"}, {"widthLimit", 110}}},
    }));
    const Value piece = Table{{"resource", "DiscoveryPiece_Map"}, {"visible", false}, {"zorder", 2}};
    for (const char* part : kPieceHalo) piece.Set(part, Table{{"visible", false}});
    dialog.Set(Numbered("Worker", place), piece);
  }
  return dialog;
}

SCRIPT(Preshow_ClaimDialog, Actor dialog, Value stats) {
  const int rows = FillRows(dialog, stats);
  // There are only kPlaces actors for pieces, so those past the third aren't shown.
  const int pieces = std::min(static_cast<int>(stats["workers"].AsRecord().Length()), kPlaces);
  // FillRows has to come before this, because its count decides where both the rows and the pieces
  // stand.
  PlaceRows(dialog, rows, pieces > 0);
  FillPieces(dialog, stats["workerPlacement"], pieces, rows);
  if (const Actor bar = BarOf(dialog)) FillBar(bar, stats);
}

SCRIPT(DoClaim, Actor dialog) {
  PlaySound("slot_machine_win_19.ogg");
  for (int row = 1; row <= kPlaces; ++row) FlyGem(dialog, row);
  for (int number = 1; number <= kPlaces; ++number) {
    // CelebratePiece waits before it returns, so the pieces take their turn one after another.
    if (const Actor piece = dialog[Numbered("Worker", number)]; piece.visible) CelebratePiece(piece);
  }
  dialog.Call("Close");
}
