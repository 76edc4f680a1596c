// The token's way from one spot to the next: it digs, out of sight, or it walks.

#include "App/Scripts/MapScreen/Celebrations.h"
#include "App/Scripts/MapScreen/DirtTrail.h"
#include "App/Scripts/MapScreen/Token.h"
#include "Host/Map/LandLayout.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Sounds.h"

// Moves the token from spot to spot and returns when it has arrived, so scripts can simply go on
// with the next step. MoveTokenToNextSpot works out the rest point and the route, dresses the
// token and then has it walk or dig. Both ways share MoveAlongPath; when digging, the actor
// dirtPath makes the trip while the token waits unseen at its goal. Positions are those of the
// whole map, so what is stored relative to a land is shifted first.
MODULE(MapScreen)

// From y1 at mu = 0 to y2 at mu = 1.
FUNCTION(double, HermiteInterpolate, double y0, double y1, double y2, double y3, double mu, double tension,
         double bias) {
  // With tension and bias 0 this is half the way from the point before to the point after: 0, 10,
  // 20 give 10. The outer values y0 and y3 count only through these slopes.
  const auto slope = [&](double before, double here, double after) {
    return ((here - before) * (1 + bias) + (after - here) * (1 - bias)) * (1 - tension) / 2;
  };
  const double mu2 = mu * mu, mu3 = mu2 * mu;
  return (2 * mu3 - 3 * mu2 + 1) * y1 + (mu3 - 2 * mu2 + mu) * slope(y0, y1, y2) + (mu3 - mu2) * slope(y1, y2, y3) +
         (3 * mu2 - 2 * mu3) * y2;
}

namespace {

// That makes 25 steps a segment. Each segment takes the same time whatever its length, so widely
// spaced points mean a faster move.
constexpr double kSegmentTime = 250, kStepTime = 10;  // milliseconds
constexpr Point kAboveCurve{0, -15};
constexpr Point kMascotsFeet{26, 34};  // from the token's position

using Route = std::vector<Point>;

Point OnMap(const Actor& actor) {
  // Adds up positions through the parents and stops at the land, the actor with a landNumber. An
  // actor that isn't within a land must not be passed.
  const bool isLand = static_cast<bool>(actor["landNumber"]);
  return isLand ? Point(actor.position) : OnMap(actor.parent()) + actor.position;
}

Value PathLocations(const Actor& paths, int number, const Actor& spotActor) {
  const Value points = new Record;
  for (const Value& point : paths["PathLocations"].AsValue()[number].AsRecord().List()) {
    // The stored points are relative to the land, so the spot has to be a direct child of it. The
    // sums go into a new record, and the stored ones stay as they are.
    points.AsRecord().Append(As<Point>(point) + spotActor.parent().position);
  }
  return points;
}

}  // namespace

// The points between the ends of the way to a level or gate.
FUNCTION(Value, GetLevelPathLocations, Actor screen, int level, Actor spotActor) {
  return PathLocations(screen.FindChild("LevelPathLocations"), level, spotActor);
}
FUNCTION(Value, GetGatePathLocations, Actor screen, int land, Actor gate) {
  return PathLocations(screen.FindChild("GatePathLocations"), land, gate);
}

namespace {

Route RouteTo(const Actor& screen, ProgressSpot spot, const Actor& spotActor) {
  const auto get = spot.type == ProgressSpot::Gate ? GetGatePathLocations : GetLevelPathLocations;
  const Value points = get(screen, spot.index, spotActor);
  Route route;
  for (const Value& point : points.AsRecord().List()) route.push_back(As<Point>(point));
  return route;
}

// In a smooth curve, which leaves and arrives as if it went straight on.
void MoveAlongPath(const Actor& actor, Point start, Route points, Point end) {
  // The curve needs a neighbour beyond each end, so the nearest point is mirrored: start (0, 0)
  // and first point (10, 20) give (-10, -20). There must be at least one point between the ends.
  points.insert(points.begin(), {start * 2 - points.front(), start});
  points.insert(points.end(), {end, end * 2 - points.back()});
  // Each four points in a row draw the segment between the middle two, so one point between the
  // ends makes two segments.
  for (auto p = points.begin(); p + 3 != points.end(); ++p) {
    for (double time = 0; time < kSegmentTime; time += kStepTime) {
      const double mu = time / kSegmentTime;
      actor.position = kAboveCurve + Point{HermiteInterpolate(p[0].x, p[1].x, p[2].x, p[3].x, mu, 0, 0),
                                           HermiteInterpolate(p[0].y, p[1].y, p[2].y, p[3].y, mu, 0, 0)};
      ScriptDelay(kStepTime);
    }
  }
  // The last step of a segment is at 240 of 250, so the exact end has to be set here.
  actor.position = kAboveCurve + end;
}

void Vanish(const Actor& actor) { PopOut(actor, PopTo({1.25, 1.25}, 50, 100)); }

void Arrive(const Actor& actor) {
  PlayPathCompleteSounds();
  PopIn(actor, PopTo({1.25, 1.25}, 100, 50));
  // As long as the pop's two parts together, 100 and 50.
  ScriptDelay(150);
}

void Dig(const Actor& token, Point start, const Actor& land, Route points, Point end, const Actor& toActor) {
  const Actor screen = token.screen(), digger = screen.FindChild("dirtPath");
  if (token.visible) Vanish(token);
  // Moved while hidden, so that it appears at the goal.
  token.position = end;
  // The scroll runs as a script of its own beside the digging. With 3 points the digging takes
  // about 4 * 250 = 1000, and the scroll ends at about 200 + 1150 = 1350.
  AddScriptWithParams(screen, "DelayedScrollToNextSpot", 200, points.size() * kSegmentTime + 400, toActor);
  digger.position = start + kAboveCurve;
  // The points are meant for the token's position, but the digger moves at the height of the feet;
  // the end is shifted alike.
  for (Point& point : points) point = point + kMascotsFeet;
  {
    // The block ends the trail's life before the token appears.
    const DirtTrail trail(digger, land);
    MoveAlongPath(digger, start, points, end + kMascotsFeet);
  }
  Arrive(token);
}

void Walk(const Actor& token, const Route& points, Point end) {
  Vanish(token["PlayerPicture"]);
  token.RunScript("BounceWhileMoving");
  // MoveAlongPath raises everything by kAboveCurve. Taking that off both ends lets the token leave
  // from where it stands and stop exactly at its rest point.
  MoveAlongPath(token, token.position - kAboveCurve, points, end - kAboveCurve);
  token.KillTaggedScripts("BounceWhileMoving");
  // The bounce may be stopped in mid-air, so the offset it left is cleared.
  token.object().drawnOffset = {};
  Arrive(token["PlayerPicture"]);
}

// Also a move that is cut short falls silent.
struct MoveSounds {
  MoveSounds() { PlaySounds({"Rillane_SFX_MatchCoins.ogg", kMoveSound}); }
  ~MoveSounds() { StopSound(kMoveSound); }
};

}  // namespace

Point GetTokenRestPoint(ProgressSpot spot, const Actor& spotActor) {
  if (spot.type == ProgressSpot::NoSpot) return OnMap(spotActor);
  return OnMap(spotActor) + (spot.type == ProgressSpot::Gate ? kTokenAtGate : kTokenAtLevel);
}

void MoveTokenToNextSpot(const Actor& screen, ProgressSpot from, const Actor& fromActor, ProgressSpot to,
                         const Actor& toActor) {
  const Actor token = screen.FindChild("PlayerToken");
  const Point end = GetTokenRestPoint(to, toActor);
  const bool isOffPath = to.type == ProgressSpot::NoSpot;
  // No route is stored to a place off the path, so the point halfway serves as one, which gives a
  // straight line.
  const Route points =
      isOffPath ? Route{(GetTokenRestPoint(from, fromActor) + end) * 0.5} : RouteTo(screen, to, toActor);
  // A NoSpot has no level to dress for, so the token keeps the costume of the spot it leaves.
  DressToken(token, isOffPath ? from : to);
  // This needs a name: an unnamed object would stop the sound at once.
  const MoveSounds sounds;
  if (!GetMoveUnderGroundTo(to)) return Walk(token, points, end);
  const Point start = OnMap(fromActor) + (from.type == ProgressSpot::Gate ? Point{58, 110} : Point{0, 35});
  Dig(token, start, fromActor.parent(), points, end, toActor);
}

SCRIPT(BounceWhileMoving, Actor token) {
  constexpr int kHeight = 4;
  for (int tick = 1;; ++tick, ScriptBreak()) {
    // Goes from -1 at tick 1 up to -4 at tick 4 and back to 0 at tick 8. Only the drawing is
    // shifted, so it doesn't disturb the position that MoveAlongPath sets.
    token.object().drawnOffset.y = std::abs(tick % (2 * kHeight) - kHeight) - kHeight;
  }
}

// Brings it to the middle of the screen.
SCRIPT(DelayedScrollToNextSpot, Actor screen, double delay, double scrollTime, Actor spotActor) {
  ScriptDelay(delay);
  // On a screen 480 high, a spot at y 1000 needs a scroll position of 240 - 1000 = -760.
  const Point destination{0, ScreenSize().y / 2 - OnMap(spotActor).y};
  AwaitScript(screen.FindChild("LandMap")["ScrollableArea"], "AnimateToScrollPosition", {destination, scrollTime});
}

SCRIPT(Present_ShowProgressAnimation, Actor screen, ProgressSpot from, Actor fromActor, ProgressSpot to,
       Actor toActor) {
  MoveTokenToNextSpot(screen, from, fromActor, to, toActor);
  if (to.type == ProgressSpot::Level) WelcomeAt(toActor["MainButton"]);
  ScriptDelay(200);
}

SCRIPT(DigToFirstLevel, Actor screen, Actor startActor, Actor firstLevel) {
  // A hidden token skips the vanishing in Dig and is first seen when it pops in at the level.
  screen.FindChild("PlayerToken").visible = false;
  MoveTokenToNextSpot(screen, {ProgressSpot::Level, 0}, startActor, {ProgressSpot::Level, 1}, firstLevel);
}
