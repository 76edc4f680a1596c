// The block with a level's three stars and, on a ribbon below them, its objective.

#include "App/Scripts/AppDialogs/Level/GoalPanel.h"

#include "App/Scripts/Look/GameKinds.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Font.h"

// The templates build the panel with its optional parts hidden, and the functions below fill those
// in and show them once a dialog exists. kStarPlaces ties the two together: the template names and
// places the goals from it, and StarGoalOf finds them again by the same names. A dialog must hold
// the panel as GoalPanel inside its MainPanel, since the functions reach it by that path.
MODULE(AppDialogs)

namespace {

constexpr double kCupScale = 0.45;
constexpr double kChestWidth = 70;

// The rows stand in the order of the stars, because star - 1 is the index. The gold is a square
// with sides of goldSide.
struct StarPlace {
  const char* name;
  Point offset;
  const char* gold;
  double goldSide;
};
constexpr StarPlace kStarPlaces[] = {
    {"StarGoal1", {-84, 14}, "Gold_1bar.png", 44},
    {"StarGoal2", {0, 3}, "Gold_3bars.png", 42},
    {"StarGoal3", {84, 14}, "Gold_5bars.png", 42},
};

Value Objective(double y, double fontSize, const Value& more = {}) {
  // The mark's left edge sits 3 beyond the right end of the line. It stays hidden until the end
  // dialog pops it up.
  const auto mark = [](const char* image) {
    return Hidden(PlacedImage(image, MidLeft, {3, 0}, Table{{"alignTo", MidRight}, {"size", {20, 20}}}));
  };
  // What the caller passes goes on last, so it can replace defaults such as the wrapping.
  return Placed("StartQuestGameDialogLabel", Center, {0, y}, With(Wrapped(200, 39, Table{
      {"alignTo", MidTop},
      {"font", FontOfSize("DialogTitleFont", fontSize)},
      {"Check", mark("Check_small.png")},
      {"X", mark("X.png")},
  }), more));
}

}  // namespace

TEMPLATE(StarBig) {
  return Placed("DialogButton", Center, Point{}, Table{{"image", "StarBig.png"}, {"useFrames", false}, {"zorder", 2}});
}

// Has no picture of its own; ShowDiscoveryPiece supplies one and makes it visible.
TEMPLATE(StarWorker) {
  return Hidden(Placed("Button", Center, {-16, -16}, Table{
      {"alignTo", BottomRight},
      {"useFrames", false},
      {"maxDimensions", {32, 32}},
      {"zorder", 15},
  }));
}

TEMPLATE(StarGold) { return Hidden(Placed("Actor", Center, {0, 5}, Table{{"zorder", 4}})); }

TEMPLATE(StarQuickQuestPiece) {
  return Hidden(Placed("Actor", TopRight, {0, 0}, Table{
      {"size", {24, 24}},
      {"zorder", 5},
      {"scripts", {"DialogButtonGroove"}},
      {"Piece", Placed("Actor", Center)},
  }));
}

// The order in depth is the star at 2, the flying star at 3 and the gold at 4, so a flying star
// passes over the button but under the gold.
TEMPLATE(StarGoal) {
  return Placed("Actor", MidTop, Point{}, Table{
      {"size", {72, 72}},
      {"Star", Table{
          {"resource", "StarBig"},
          {"Worker", Table{{"resource", "StarWorker"}}},
          {"QuickQuestPiece", Table{{"resource", "StarQuickQuestPiece"}}},
          {"ChestShadow", Hidden(PlacedImage("treasureCave_chest_Shadow.png", MidBottom, {0, 7},
                                             Table{{"zorder", -1}}))},
      }},
      {"FlyingStar", Hidden(PlacedImage("StarBig.png", Center, {}, Table{{"zorder", 3}}))},
      {"Gold", Table{{"resource", "StarGold"}}},
  });
}

TEMPLATE(GoalPanel) {
  const Value panel = Placed("Actor", MidTop, {0, 50}, Table{
      {"size", {313, 165}},
      {"ObjectiveBanner", PlacedImage("Dialog_LevelLaunchAndEnd_Banner.png", MidTop, {0, 88},
                                      Table{{"size", {286, 44}}, {"zorder", -1}})},
      {"LevelObjective", Objective(106, 20, Table{
          {"wrapLimit", 0},  // in one line, if that is large enough to read
          {"widthLimit", 224},
          {"fgColor", "White"},
          {"shadowColor", "Black"},
          {"shadowOffset", {1, 1}},
          {"shadowAlpha", 110},
      })},
      {"LevelObjective2", Objective(136, 18, Table{{"widthLimit", 168}})},
      {"Requirement", Placed("Actor", MidTop, {0, 155}, Table{
          {"Text", Placed("StartQuestGameDialogLabel", Center, Point{}, Table{
              {"font", FontOfSize("DialogFont", 14)},
              {"fgColor", "Rillane_MediumBrown"},
              {"widthLimit", 270},
          })},
      })},
  });
  // The gold's picture and size come from the table too, but it stays hidden until ShowHeldStars
  // decides.
  for (const StarPlace& place : kStarPlaces) {
    panel.Set(place.name, Placed("StarGoal", MidTop, place.offset, Table{
        {"Gold", Table{{"image", place.gold}, {"size", {place.goldSide, place.goldSide}}}},
    }));
  }
  return panel;
}

// Keeps each goal's x and gives all three the same y: heights of 14, 3 and 14 become 10.
Value ChestsInARow() {
  const Value panel = new Record;
  for (const StarPlace& place : kStarPlaces) panel.Set(place.name, Table{{"alignmentOffset", {place.offset.x, 10}}});
  return Table{{"GoalPanel", panel}};
}

Actor GoalPanelOf(const Actor& dialog) { return dialog["MainPanel"]["GoalPanel"]; }
// The star must be 1, 2 or 3, as it indexes the table unchecked.
Actor StarGoalOf(const Actor& dialog, int star) { return GoalPanelOf(dialog)[kStarPlaces[star - 1].name]; }

void ShowStar(const Actor& dialog, GameKind kind, int star, bool isWon) {
  const Actor button = StarGoalOf(dialog, star)["Star"];
  button.image = GoalImage(kind, star, isWon);
  if (kind != GameKind::TreasureCave) return;
  // A chest's picture is fitted to a width of 70 after it is set, so this has to follow each
  // change of image.
  button.FitImageToWidth(kChestWidth);
  button["ChestShadow"].visible = true;
}

// What a chest holds is a surprise.
void ShowHeldStars(const Actor& dialog, GameKind kind, int held) {
  const bool showsGold = Config().Get("GoldEnabled") == true && kind != GameKind::TreasureCave;
  for (int star = 1; star <= 3; ++star) {
    ShowStar(dialog, kind, star, star <= held);
    // With 1 star held, the gold shows on stars 2 and 3; with 3 held, on none.
    StarGoalOf(dialog, star)["Gold"].visible = showsGold && star > held;
  }
}

void ShowQuickQuestCup(const Actor& dialog, int held, bool isComplete) {
  // With 0 held the cup goes on star 1. With 3 held, held + 1 would be 4, so the limit keeps it on
  // star 3.
  const Actor cup = StarGoalOf(dialog, std::min(held + 1, 3))["Star"]["QuickQuestPiece"];
  cup["Piece"].image = QuickQuest::GetImagePath(isComplete, kCupScale);
  cup.visible = true;
}

void ShowDiscoveryPiece(const Actor& dialog, LevelSpot spot) {
  // Without a piece the worker stays hidden, as the template made it.
  if (!PieceAt(spot)) return;
  const Actor worker = StarGoalOf(dialog, 1)["Star"]["Worker"];
  worker.image = PieceImageAt(spot);
  worker.visible = true;
}
