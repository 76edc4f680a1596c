// Starstones that are all hit in one move are joined by lines of light, which burst and come back as a constellation
// at the level's end. One that is hit alone only flickers.

#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "Host/Script/Clock.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Draws the lines between linked stones at match time and stores some of them for the end of the
// level. ConnectLinks drives it: AddConnectors pairs the stones, PulseLinkLine keeps each line
// throbbing during the wait, then ExplodeLinkLine bursts it while bonuses are paid and the pieces
// finished. Stored lines are hidden and not destroyed, because the lists in
// EndGameConstellationActors, which are set up on load, still refer to them. SpinLink stands apart
// and animates a single stone.
MODULE(AppMatchAnimations)

namespace {

constexpr int kStarstoneBonus = 1000;

Actor AddConnector(const Actor& views, const Staged& from, const Staged& to) {
  // The vector runs from `to` to `from`, so half of it added to `to` gives the middle. From
  // (130,140) to (100,100) it is (30,40): the line is 50 long, lies at about 53 degrees and is
  // centred on (115,120).
  const Point line = from.globalCenter - to.globalCenter;
  const Actor connector = CreateInstance(Table{
      {"resource", "Actor"},
      {"image", "StarGem_Connector.png"},
      {"size", {std::hypot(line.x, line.y), from.pieceView["isJailedLink"] ? 10 : 25}},
      {"rotationAngle", Degrees(std::atan2(line.y, line.x) * 180 / M_PI).AsValue()},
      {"layer", 1},
      {"scripts", {"PulseLinkLine"}},
  });
  views["AllMatchAnimations"].AddChild(connector);
  connector.SetGlobalPoint(Center, to.globalCenter + line * 0.5);
  FadeIn(connector, Slowed(150));
  return connector;
}

void KeepForConstellation(const Actor& connector, std::initializer_list<Point> ends) {
  // Each call adds one connector and a hidden point for each end, so a stone that is in several
  // pairs gets several points on the same spot.
  FindGlobal("EndGameConstellationActors.Connectors").AsRecord().Append(connector);
  for (const Point end : ends) {
    const Actor point = CreateInstance(Table{
        {"resource", "Actor"}, {"image", "StarGem_Glow_Matched.png"}, {"visible", false}, {"layer", 2}});
    connector.parent().AddChild(point);
    point.SetGlobalPoint(Center, end);
    FindGlobal("EndGameConstellationActors.Points").AsRecord().Append(point);
  }
}

std::vector<Actor> AddConnectors(const Actor& views, const std::vector<StagedRef>& links) {
  std::vector<Actor> connectors;
  for (auto first = links.begin(); first != links.end(); ++first) {
    // Starting at first + 1 takes each pair once and no stone with itself. Three stones with the
    // same linkNumber give 3 connectors, and four give 6.
    for (auto second = first + 1; second != links.end(); ++second) {
      const Staged &from = **first, &to = **second;
      if (from.pieceView["linkNumber"].AsValue() != to.pieceView["linkNumber"].AsValue()) continue;
      connectors.push_back(AddConnector(views, from, to));
      if (from.pieceView["isLink"]) KeepForConstellation(connectors.back(), {from.globalCenter, to.globalCenter});
    }
  }
  return connectors;
}

}  // namespace

ON_LOAD {
  for (const char* list : {"Points", "Connectors"}) GlobalRecord("EndGameConstellationActors").Set(list, new Record);
}

void ConnectLinks(const Actor& views, const std::vector<StagedRef>& links) {
  if (links.empty()) return;
  const std::vector<Actor> connectors = AddConnectors(views, links);
  // The lines stay up, pulsing, for this wait; the script goes on to the burst only afterwards.
  ScriptDelay(Slowed(linkAnimationTime - 200));
  PlaySounds({"particle_canon_01a.ogg", "tinkle_click_03.ogg", "magicgenie.ogg"});
  for (const char* sound : {kLinkLoop, "beam_me_up.ogg"}) StopSound(sound);
  for (const Actor& connector : connectors) connector.AddScript("ExplodeLinkLine");
  for (const StagedRef& link : links) {
    if (link->pieceView["isLink"]) PayBonus(views, link->pieceView, kStarstoneBonus);
    FinishArmedPiece(views, *link);
  }
}

SCRIPT(PulseLinkLine, Actor line) {
  for (;;) PopToRest(line, {1, 1.8}, Slowed(150), Slowed(150));
}

// The longer the line, the more particles.
SCRIPT(ExplodeLinkLine, Actor line) {
  const Emitter burst = AddParticles(line, "LinkConnector")["info"].AsValue();
  const Value info = burst;
  for (const char* parameter : {"nEmission", "fStartPosXOffsetMin", "fStartPosXOffsetMax"}) {
    burst.Set(parameter, info[parameter].Number() * line.width / 100);
  }
  line.object().RampAlpha(0, 10 * TICK_INTERVAL);
  ScriptDelay(10 * TICK_INTERVAL + Slowed(1850));
  line.visible = false;
  // PulseLinkLine loops forever, so it has to be killed here or it would go on scaling a hidden
  // line.
  line.KillTaggedScripts("PulseLinkLine");
}

SCRIPT(SpinLink, Actor link) {
  const Actor glow = link["StarGlow"], lit = link["MatchedGem"];
  const auto scaleGems = [&](double scale, double time) {
    for (const Actor& gem : {Actor(link["GemHolder"]), lit}) ScaleTo(gem, Point{scale, scale}, Slowed(time));
  };
  PlaySound("tinkle_rollover_06.ogg");
  link.AddScript("ShakeSlide");
  FadeIn(lit, Slowed(200));
  scaleGems(1.1, 250);
  glow.visible = static_cast<bool>(link["isLink"]);
  RotateAtSpeed(glow, Revolutions(16 / Slowed(1)), Slowed(1500));
  ScaleTo(glow, Point{0, 0}, Slowed(1500));
  ScriptDelay(Slowed(250));
  FadeOut(lit, Slowed(600));
  scaleGems(1, 600);
  // With the 250 before it this makes 1500, the time that the glow needs to turn and shrink to
  // nothing. Only then is it hidden and its scale put back to 1, ready for another run.
  ScriptDelay(Slowed(1250));
  glow.visible = false;
  glow.extraScale = {1, 1};
}
