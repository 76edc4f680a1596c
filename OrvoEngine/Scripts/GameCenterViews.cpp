// Buttons for the leaderboards and friends of the platform. They stay hidden where it has none.

#include "Host/Actor/Actor.h"
#include "Host/Services/PlatformGames.h"
#include "Host/System/Module.h"
#include "Host/Widgets/ButtonObject.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Utility.h"

// Two kinds of button share one look here. Those of class GameCenterButton ask the platform on
// every tick whether to be visible and active. The leaderboard refresh button is a plain Button,
// so it stays hidden until someone calls its SetAppearance method. ButtonWithIcon joins the shared
// look with what each template adds.
MODULE(GameCenterViews)

namespace {

// A long button with the platform's sign before its text, and whatever else it has of its own.
Value ButtonWithIcon(const char* base, const std::string& text, const Value& own) {
  // The icon takes up x 8 to 28 at the left end, so the centred text is moved 12 to the right to
  // make room.
  const Value look = Table{
      {"resource", base},
      {"image", "Button.small.long.png"},
      {"text", text},
      {"font", FontOfSize("ButtonFont", 12)},
      {"textDisabledColor", "#505050"},
      {"textWidthLimit", 88},
      {"textAlignment", Center},
      {"textAlignmentOffset", {12, 0}},
      {"visible", false},
      {"icon", Table{
          {"resource", "Actor"},
          {"image", "GameCenterButton.png"},
          {"size", {20, 20}},
          {"alignment", MidLeft},
          {"alignmentOffset", {8, 0}},
      }},
  };
  return JoinTables({{look, own}});
}

// "loading" or "ready"; anything else hides the button.
void SetAppearance(Actor self, Value appearance) {
  const bool isLoading = appearance == "loading";
  self.visible = isLoading || appearance == "ready";
  // A hidden button keeps its old text, icon and indicator; the next "loading" or "ready" sets
  // them all again.
  if (!self.visible) return;
  self.text = self[isLoading ? "textIfLoading" : "textIfAvailable"].AsValue();
  // While scores load, the button shows its loading text but cannot be clicked.
  self.active = !isLoading;
  self["icon"].frame = isLoading ? DefaultButtonFrame_Disabled : DefaultButtonFrame_Active;
  self["activityIndicator"].visible = isLoading;
}

}  // namespace

TEMPLATE(GameCenterButton) {
  return Table{
      {"resource", "Button"},
      {"class", "GameCenterButton"},
      {"image", "GameCenterButton.png"},
      {"font", FontOfSize("ButtonFont", 10)},
      {"visible", false},
      {"alwaysUseClickOffset", true},
  };
}

TEMPLATE(GameCenterLeaderboardUpdateButton) {
  return ButtonWithIcon("Button", STRINGS("Refresh Scores"), Table{
      {"textIfAvailable", STRINGS("Refresh Scores")},
      {"textIfLoading", STRINGS("Scores Loading...")},
      {"activityIndicator", Table{
          {"resource", "ActivityIndicator_Circles_20x20"},
          {"alignment", MidRight},
          {"alignmentOffset", {24, 0}},
          {"visible", false},
      }},
      {"SetAppearance", SetAppearance},
  });
}

// Without its feature this button disappears, whereas ChallengeFriendsButton stays visible and
// merely goes inactive.
TEMPLATE(AddGameCenterFriendsButton) {
  return ButtonWithIcon("GameCenterButton", STRINGS("Add Friends"), Table{
      {"hideUnlessGameCenterFeatures", List{"GameCenterFeature_AddFriendUI"}},
      {"HandleGameCenterReadyClick", OrvoGameCenter_ShowFriendAddUI},
  });
}

TEMPLATE(ChallengeFriendsButton) {
  return ButtonWithIcon("GameCenterButton", STRINGS("Challenge Friends"), Table{
      {"disableUnlessGameCenterFeatures", List{"GameCenterFeature_ScoreChallenges"}},
  });
}

// A button of the platform's leaderboards, shown where there are any. Its lists `hideUnlessGameCenterFeatures` and
// `disableUnlessGameCenterFeatures` name what the platform must offer besides.

namespace {

class GameCenterButtonObject final : public ButtonObject {
 public:
  static const ActorClass kClass;

  void OnBuilt() override {
    ButtonObject::OnBuilt();
    // The platform's state is polled, so without ticks the button would stay hidden as its
    // template made it.
    NeedTicks();
  }
  void OnTick() override {
    // Being ready is required even of a button that names no features. Both properties are set
    // anew each tick, so a value assigned from outside does not last.
    SetVisible(Platform().isReady && Platform().Offers(FreeField("hideUnlessGameCenterFeatures")));
    active = Platform().Offers(FreeField("disableUnlessGameCenterFeatures"));
  }

 protected:
  void OnClicked() override {
    // The method is optional: ChallengeFriendsButton has none, so a click on it does nothing here.
    // Readiness is checked again at the click rather than taken from the last tick.
    if (Platform().isReady && HasMethod("HandleGameCenterReadyClick")) Call("HandleGameCenterReadyClick", {});
  }
};

// Ties the name that templates give as their `class` to this type, with ButtonObject's class as
// its parent.
const ActorClass GameCenterButtonObject::kClass("GameCenterButton", &ButtonObject::kClass,
                                                NewActor<GameCenterButtonObject>, {});

}  // namespace
