/*
 * Builds the actors of one land once, and then dresses them as often as the player's card changes.
 * The constructor creates sign, gate, levels and side levels at the places of the LandLayout,
 * joins them with paths, and enters the token's path points in records of the content. ShowCard
 * sets pictures, locks, stars and sockets on the same actors, so it can be called again at any
 * time. Names made by NameOf tie a LevelSpot to its actor, and SpotOf leads back from a button.
 */
#include "Host/Map/LandView.h"

#include <algorithm>
#include <numbers>

#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Lands/LandPictures.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Managers/Road/Gates.h"
#include "Host/Map/DigSpotView.h"
#include "Host/Map/DiscoveryView.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/Downloads.h"
#include "Host/Widgets/ButtonObject.h"

namespace {

// Add gives the name and ActorOf looks it up, so both must use this. Level 3 of land 12's tunnels
// is Tunnel_12_3, while all levels of its cave share Cave_12.
std::string NameOf(LevelSpot spot) {
  if (spot.IsCaveLevel()) return Format("Cave_%d", {spot.sideLand});
  return spot.sideLand ? Format("Tunnel_%d_%d", {spot.sideLand, spot.number}) : Format("Level_%d", {spot.number});
}

// From the spot's middle. A long way takes several pieces, which would look odd if they were stretched so far.
void LayPath(const Actor& spot, Point way) {
  constexpr double kPieceLength = 95;
  const double length = Distance(way, {});
  // At least one piece, however short the way. A length of 200 gives round(2.1) = 2 pieces of 100
  // each.
  const int pieces = std::max(1, static_cast<int>(std::round(length / kPieceLength)));
  for (int i = 0; i < pieces; ++i) {
    const Actor piece = CreateInstance("Path");
    piece.height = length / pieces;
    piece.alignmentOffset = Point(spot.size) * 0.5 + way * (static_cast<double>(i) / pieces);
    // With y counting down, a way straight up gives 0 degrees, and one to the right 90.
    piece.rotationAngle = Degrees(std::atan2(way.x, -way.y) * 180 / std::numbers::pi);
    spot["PathContainer"].AddChild(piece);
  }
}

// The token's one point on its way to a place lies halfway from the place before.
void EnterPathPoint(const Actor& content, PathPlace place) {
  const int land = LandOfLevel(place.level);
  // Counted from the land's corner, not the map's, though the place before may lie in the land
  // below.
  const Point halfway = (TokenPosition(place.Previous()) + TokenPosition(place)) * 0.5 - LandPosition(land);
  // MapView::OnShown must have put the records there before the first land is built.
  const Value paths = content[place.isGate ? "GatePathLocations" : "LevelPathLocations"]["PathLocations"];
  paths.Set(place.isGate ? land : place.level, List{halfway});
}

void ShowResult(const Actor& button, LevelSpot spot) {
  const int stars = ThePlayer().ResultOf(spot).stars;
  button["Stars"].visible = stars > 0;
  int star = 0;
  // With two stars the first two pictures are lit and the third is off.
  for (const Actor& picture : button["Stars"].children()) {
    picture.image = ++star <= stars ? "StarSmall.png" : "StarSmall_off.png";
  }
  button["PickAxe"].visible = HoldsPiece(spot);
}

const char* CavePicture(int land, bool isOpen) {
  if (!isOpen) return "treasureCave_icon_locked.png";
  return Caves::IsCompleted(land) ? "treasureCave_icon_completed.png" : "treasureCave_icon_unlocked.png";
}

// ShowCard keeps such a spot closed. MapQueue::ShowOpened takes the entry off the list only after
// the reveal, and from then on ShowCard draws the spot open.
bool WaitsToBeRevealed(LevelSpot spot) {
  return std::ranges::any_of(AllToShow("Tunnel"), [&](const Value& opened) {
    return opened.IsRecord() && opened["number"] == spot.number && opened["sideLand"] == spot.sideLand;
  });
}

}  // namespace

LandView::LandView(const Actor& content, int land) : layout(LandLayout::Of(land)), actor(CreateInstance("Land")) {
  actor.name = Format("Land_%d", {land});
  actor["landNumber"] = land;
  actor.position = LandPosition(land);
  actor.size = {LandLayout::kWidth, layout.height};
  // Must come before AddLevels, which reaches the content through the actor's parent.
  content.AddChild(actor);

  Sign().position = layout.sign.position;
  Sign().text = Translated(GlobalRecord("Lands").Get(land)["landName"].View());
  // The sign stands where the path enters the land, so the path runs from there to the first
  // level. A land needs at least one level for this.
  LayPath(Sign(), CenterOf(layout.levels.front()) - CenterOf(layout.sign));
  Gate().position = layout.gate.position;
  // Land 1 has no gate, so it gets neither a picture nor a path point for one.
  if (land > 1) {
    Gate().image = PictureOfLand("Gate_%d.png", land);
    EnterPathPoint(content, {FirstLevelOfLand(land), true});
  }
  AddLevels();
  AddSideLevels();
}

Actor LandView::Add(const char* templateName, LevelSpot spot) const {
  const Actor added = CreateInstance(templateName);
  added.name = NameOf(spot);
  // SpotOf reads these two fields to learn what a tapped button stands for.
  added["number"] = spot.number;
  added["sideLand"] = spot.sideLand;
  added.position = layout.RectOf(spot).position;
  added.size = layout.RectOf(spot).size;
  actor.AddChild(added);
  return added;
}

void LandView::AddLevels() const {
  const int last = LastLevelOfLand(layout.land);
  for (int level = FirstLevelOfLand(layout.land); level <= last; ++level) {
    const Actor spot = Add("DefaultLevelProperties", {level});
    spot["MainButton"].text = std::to_string(level);
    EnterPathPoint(actor.parent(), {level});
    // The last level has no path onwards, since the way into the next land is drawn from that
    // land's sign.
    if (level < last) LayPath(spot, CenterOf(layout.RectOf({level + 1})) - spot.center);
  }
}

void LandView::AddSideLevels() const {
  for (const LevelSpot side : SideSpotsOf(layout.land)) {
    const Actor spot = Add(side.IsTunnel() ? "SecretTunnel" : "TreasureCave", side);
    spot.zorder = -side.number;  // its path ends under what it hangs on
    if (side.IsTunnel()) spot["MainButton"].text = Format("%d-%d", {layout.land, side.number});
    LayPath(spot, CenterOf(layout.RectOf(HangsOn(side))) - spot.center);
  }
}

Actor LandView::ActorOf(LevelSpot spot) const { return actor[NameOf(spot)]; }

void LandView::ShowCard(PathPlace token) const {
  const int first = FirstLevelOfLand(layout.land);
  // For a land that begins with level 21, the token at level 20 or at the gate of 21 leaves it
  // shut; at level 21 itself it is open. The token decides, not the card, so that the gate is
  // still there to burst when the token comes to it.
  const bool isShut = layout.land > 1 && (token.level < first || token == PathPlace{first, true});
  ShowGate(isShut);
  // An empty value takes the clouds away once the land's art is there.
  actor["Clouds"] = NeedsDownload(layout.land) ? Resource("Clouds") : Value();
  for (int level = first; level <= LastLevelOfLand(layout.land); ++level)
    ShowLevel({level}, !isShut && IsOpen({level}));
  // Side levels go by the card alone, even behind a shut gate.
  for (const LevelSpot side : SideSpotsOf(layout.land)) ShowSideLevel(side, IsOpen(side) && !WaitsToBeRevealed(side));
  ShowDiscovery(actor, layout);
  ShowDigSpot(actor, layout.land);
}

// Passes over the list that WaitsToBeRevealed looks at, where the spot still stands during its
// show.
void LandView::Reveal(LevelSpot spot) const { ShowSideLevel(spot, true); }

// A gate that was paid for keeps its gems until it bursts.
void LandView::ShowGate(bool isShut) const {
  Gate().visible = isShut;
  Sign().visible = !isShut;
  if (!isShut) return;
  const std::vector<Goods> costs = Gates::CostOf(layout.land);
  // The card opens the land as soon as the gate is paid, while the token may still stand before
  // it.
  const bool isPaid = layout.land <= ThePlayer().OpenLand();
  for (const Actor& socket : Gate()["Sockets"].children()) {
    const auto cost = std::ranges::find(costs, socket["kind"].String(), &Goods::thing);
    // A socket whose kind this gate does not ask for is hidden.
    socket.visible = cost != costs.end();
    // Where the kind is not asked for, cost points past the end; socket.visible comes first so
    // that it is not read then.
    for (const Actor& part : socket.children())
      part.visible = socket.visible && (isPaid || Gates::IsSocketFilled(*cost));
  }
}

void LandView::ShowLevel(LevelSpot spot, bool isOpen) const {
  const Actor button = ActorOf(spot)["MainButton"];
  button.frame = isOpen ? DefaultButtonFrame_Active : DefaultButtonFrame_Disabled;
  button["Lock"].visible = !isOpen;
  // Independent of the lock: a shut level can show a cup too.
  button["QuestCup"].visible = QuickQuest::StarToWin({spot.number}) > 0;
  ShowResult(button, spot);
}

void LandView::ShowSideLevel(LevelSpot spot, bool isOpen) const {
  const Actor button = ActorOf(spot)["MainButton"];
  if (spot.IsTunnel()) {
    // The land's number goes into either picture name, so each land has its own pair of tunnel
    // pictures.
    button.image = PictureOfLand(isOpen ? "Tunnel_%d.png" : "Tunnel_%d_locked.png", layout.land);
    ShowResult(button, spot);
  } else {
    button.image = CavePicture(layout.land, isOpen);
    button["Prize"].visible = Caves::IsPrizeWaiting(layout.land);
  }
}

// The spot is the button's parent, on which Add left the numbers. Levels count from 1, so 0 is
// free to mean none.
LevelSpot SpotOf(const Actor& button) {
  const Actor spot = button.parent();
  return spot["number"] ? LevelSpot{spot["number"].Integer(), spot["sideLand"].Integer()} : LevelSpot{};
}
