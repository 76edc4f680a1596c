// The developers' controls in the map's lower right corner: they move the player along the path without playing.

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/MapScreen/MapParts.h"
#include "App/Scripts/MapScreen/Token.h"
#include "Host/Core/Error.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Map/MapView.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(MapScreen)

namespace {

int ReachedLevel() { return ThePlayer().ReachedLevel(); }

// Every level before it is won then, and none from it on.
void StandAt(int wanted) {
  // Buttons may ask for a level beyond either end. Going back from level 1 asks for 0 and ends at
  // 1 again.
  const int level = std::clamp(wanted, 1, LastLevelOfLand(TotalLands()));
  // From level 12 back to 10 this clears the results of 12, 11 and 10; on the way forward it
  // clears nothing. It has to come before the new level is set, since it starts from the old one.
  for (int taken = ReachedLevel(); taken >= level; --taken) ThePlayer().Section("LevelResults").Set(taken, {});
  Debug_ReachLevel(level);
  TheMap()->ShowCard();
  TheMap()->ScrollToToken();
}

// The level before the reached one picks the land, so a player who already stands at a gate goes
// to the gate before it. If a land begins at level 21, level 20 counts and leads to the start of
// the previous land.
void GoBackToGate(Actor) { StandAt(FirstLevelOfLand(LandOfLevel(std::max(ReachedLevel() - 1, 1)))); }

// The name is the key under which DeveloperControls adds the button and ToggleControls finds it
// again. The action is a plain function pointer, so its lambda can't capture anything.
struct Control {
  const char* name;
  const char* image;
  Point offset;
  const char* shortcutKey;
  void (*act)(Actor button);
};
// Offsets count from the lower right corner: a smaller x is further left, a smaller y higher up.
constexpr Control kControls[] = {
    {"NextLevelButton", "btnRightArrow.png", {-74, -145}, "", [](Actor) { StandAt(ReachedLevel() + 1); }},
    {"NextGateButton", "btnRightChapterArrow.png", {-114, -145}, "",
     [](Actor) { StandAt(FirstLevelOfLand(LandOfLevel(ReachedLevel()) + 1)); }},
    {"PreviousLevelButton", "btnLeftArrow.png", {-74, -100}, "", [](Actor) { StandAt(ReachedLevel() - 1); }},
    {"PreviousGateButton", "btnLeftChapterArrow.png", {-114, -100}, "", GoBackToGate},
    {"UnlockLevelsButton", "FeatureLock.png", {-74, -190}, "", [](Actor) { StandAt(LastLevelOfLand(TotalLands())); }},
    {"ClearChallengeButton", "ResetButton.png", {-74, -235}, "x", [](Actor) { DailyChallenge::ForgetToday(); }},
    {"RandomizeChallengeButton", "RefreshButton.png", {-74, -285}, "r", [](Actor) { DailyChallenge::Swap(); }},
    {"DialogButton", "HelpButton.png", {-74, -335}, "", [](Actor self) { self.screen().Call("ShowHelp"); }},
};

// On an iPhone X everything stands 50 higher, so an offset of -145 becomes -195.
Value Look(const char* image, Point offset, bool visible, const Value& click) {
  return Placed("AppButton", BottomRight, offset - Point{0, IsIPhoneX() ? 50.0 : 0.0}, Table{
      {"image", image},
      {"alpha", 160},
      {"layer", 11},
      {"visible", visible},
      {"OnButtonClick", click},
  });
}

void ToggleControls(Actor keys) {
  // One button speaks for all of them, so they appear and vanish together.
  const bool areShown = keys.parent()["NextLevelButton"].visible;
  for (const Control& control : kControls) keys.parent()[control.name].visible = !areShown;
}

}  // namespace

// Every control but the keys button starts hidden, and that one is visible only where the debug UI
// is allowed. Its click shows or hides the others, which are its siblings.
Value DeveloperControls() {
  const Value controls = Table{
      {"DebugKeysButton", With(Look("DebugKeys.png", {-74, -62}, IsDebugUIAllowed(), OwnClick(ToggleControls)),
                               Table{{"shortcutKey", "?"}})},
  };
  for (const Control& control : kControls) {
    controls.Set(control.name, With(Look(control.image, control.offset, false, OwnClick(control.act)),
                                    Table{{"shortcutKey", control.shortcutKey}}));
  }
  return controls;
}

// For pictures of the lands alone: the options' "Show/Hide UI" takes away all that lies over them, and gives it back.
SCRIPT(HideMapUI, Actor root) {
  if (!IsDebugUIAllowed()) return;
  const std::set<std::string> lands = {"LandMap", "hgeParticleLayer", "scoreFlashLayer", "loadingLayer", "Shield"};
  // Each round covers one spell of hiding. The list holds just what this script hid, so parts that
  // were invisible before stay so when the rest returns.
  for (;; ScriptBreak()) {
    std::vector<Actor> hidden;
    // Looks through the children again after each break, so a part that appears meanwhile is
    // hidden too.
    for (; Config().Get("HideMapUI"); ScriptBreak()) {
      for (const Actor& part : root.children()) {
        if (!part.visible || lands.contains(ToText(part.name))) continue;
        part.visible = false;
        hidden.push_back(part);
      }
    }
    for (const Actor& part : hidden) {
      // A part may have gone while it was hidden.
      if (part) part.visible = true;
    }
  }
}

// Moves the token a level on each time, and leaves the player's card alone.
SCRIPT(TestMoveAlongPath, Actor screen) {
  const int from = screen.FindChild("CharacterMarker")["levelNumber"].Integer();
  // Uses the map without asking whether there is one, so it may be called only after the check
  // below.
  const auto actorOf = [](int level) { return TheMap()->Land(LandOfLevel(level)).ActorOf({level}); };
  if (!TheMap() || from == 0) throw Error("the token must stand at a level of the map");
  // Held until the script leaves this scope, also when the move throws.
  const MapView::Busy busy(*TheMap());
  MoveTokenToNextSpot(screen, {ProgressSpot::Level, from}, actorOf(from), {ProgressSpot::Level, from + 1},
                      actorOf(from + 1));
}
