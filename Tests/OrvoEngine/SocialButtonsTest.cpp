// The buttons for gifts and for the platform's leaderboards.

#include "Host/Managers/Account/Gifts.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Services/PlatformGames.h"
#include "Host/Services/Social.h"
#include "Host/System/Device.h"
#include "Tests/Widgets/ScreenTest.h"

namespace {

class SocialButtonsTest : public ScreenTest {
 protected:
  SocialButtonsTest() { ClearThePlayer(); }

  // As a row of a leaderboard has it.
  Actor AddGiftButton(const char* name) {
    // Spawning runs the controller's own set-up, and a click sends a life to whatever raveUserId
    // the controller holds at that moment, not to an id fixed here.
    const Value controller = Table{
        {"resource", "GiftButtonController"},
        {"OnPostSpawn", [](Actor self) { self.Call("InitGiftButtonController"); }},
        {"OnGiftClick", [](Actor self) { Gifting_TrySendingFreeLife(self["raveUserId"].String()); }},
    };
    const Value mark = Table{{"resource", "Actor"}, {"visible", false}};
    const Actor button =
        Add(name, Table{{"resource", "Button"}, {"controller", controller}, {"hasGiftedRecently", mark}});
    // The row of a friend both shows the button and gives the controller the raveUserId that
    // OnGiftClick reads, so it has to come before any click.
    button["controller"].Call("UpdateWithLeaderboardData", {Friend(name)});
    return button;
  }

  static Value Friend(const char* id) {
    return Table{{"isCurrentPlayer", false}, {"facebookUserID", id}, {"raveUserId", id}};
  }
};

}  // namespace

TEST_F(SocialButtonsTest, OnlyFriendsOnFacebookHaveAGiftButton) {
  const Actor button = AddGiftButton("ada");
  const Actor controller = button["controller"];
  // The rows that hide the button are the player's own, one whose id is "unknown" and one without
  // an id. After each the row of a friend brings the button back, so that the next row has to hide
  // it by itself.
  for (const Value& row : {Value(Table{{"isCurrentPlayer", true}, {"facebookUserID", "me"}}),
                           Value(Table{{"facebookUserID", "unknown"}}), Value(Table{{"isCurrentPlayer", false}})}) {
    controller.Call("UpdateWithLeaderboardData", {row});
    EXPECT_FALSE(button.visible) << Literal(row);
    controller.Call("UpdateWithLeaderboardData", {Friend("ada")});
    EXPECT_TRUE(button.visible);
  }

  controller.Call("ClearLeaderboardData");
  EXPECT_FALSE(button.visible);
  // Clearing hides the button but leaves the last id in the controller.
  EXPECT_EQ(controller["raveUserId"].String(), "ada");
}

TEST_F(SocialButtonsTest, AGiftGreysAllButtonsWhileItLeavesAndItsOwnAfterwards) {
  const Actor ada = AddGiftButton("ada"), ben = AddGiftButton("ben"), unmarked = AddGiftButton("cy");
  // Without its mark this button takes no part in the greying, as the check of unmarked.active
  // below shows.
  unmarked["hasGiftedRecently"].Destroy();
  ada.Call("Click");
  // The clicked button greys within the click itself, while the other one is looked at a tick
  // later.
  EXPECT_FALSE(ada.active);
  Wait(TICK_INTERVAL);
  EXPECT_FALSE(ben.active);
  EXPECT_TRUE(unmarked.active);
  // By now the gift has left: Ada's button stays grey and shows its mark, and Ben's is free again
  // without one.
  Wait(2000);
  EXPECT_FALSE(ada.active);
  EXPECT_TRUE(ada["hasGiftedRecently"].visible);
  EXPECT_TRUE(ben.active);
  EXPECT_FALSE(ben["hasGiftedRecently"].visible);
}

TEST_F(SocialButtonsTest, AControllerFollowsTheButtonThatHoldsIt) {
  const Actor first = AddGiftButton("ada"), second = Add("second", Table{{"resource", "Button"}});
  int clicks = 0;
  // A counter takes the place of the handler that sends a life, so the clicks have no other effect
  // here.
  first["controller"]["OnGiftClick"] = MakeFunction([&] { ++clicks; });
  // From here on the controller has to answer to its new parent, and a click on the old button
  // must no longer reach it.
  second.AddChild(first["controller"]);
  first.Call("Click");
  EXPECT_EQ(clicks, 0);
  second.Call("Click");
  EXPECT_EQ(clicks, 1);

  // On this device clearing does not hide the button, so the click after it still counts and
  // brings the total from 1 to 2. The usual device is chosen again before the check.
  ChooseDevice("pc");
  second["controller"].Call("ClearLeaderboardData");
  second.Call("Click");
  ChooseDevice("iphone4");
  EXPECT_EQ(clicks, 2);  // on Windows the button is left as it is
}

TEST_F(SocialButtonsTest, TheRefreshButtonTellsWhetherScoresAreLoading) {
  const Actor button = Add("refresh", Table{{"resource", "GameCenterLeaderboardUpdateButton"}});
  // Sets an appearance and gives back all that it may change, in the order visible, active, text,
  // frame of the icon, visibility of the activity indicator.
  const auto show = [&](const char* appearance) {
    button.Call("SetAppearance", {appearance});
    return std::tuple<bool, bool, std::string, int, bool>(
        button.visible, button.active, button.text, button["icon"].frame, button["activityIndicator"].visible);
  };
  EXPECT_FALSE(button.visible);
  EXPECT_EQ(show("loading"), std::tuple(true, false, "Scores Loading...", 1, true));
  // "gone" hides the button and makes it inactive, but text, icon and indicator keep what
  // "loading" gave them.
  EXPECT_EQ(show("gone"), std::tuple(false, false, "Scores Loading...", 1, true));
  EXPECT_EQ(show("ready"), std::tuple(true, true, "Refresh Scores", 0, false));
}

TEST_F(SocialButtonsTest, FriendsCanBeAddedWhereThePlatformOffersIt) {
  const Actor button = Add("add", Table{{"resource", "AddGameCenterFriendsButton"}});
  // Being ready is not enough: the button stays hidden until the platform also lists the feature.
  Platform().isReady = true;
  Wait(TICK_INTERVAL);
  EXPECT_FALSE(button.visible);
  Platform().features = {"GameCenterFeature_AddFriendUI"};
  Wait(TICK_INTERVAL);
  Tap(button);
  EXPECT_TRUE(root.IsDialogDisplaying("StandInDialog"));
  // Platform() is state that outlives the button, so it is set back to its defaults.
  Platform() = {};
}
