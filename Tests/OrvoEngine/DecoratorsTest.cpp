/*
 * Puts decorated buttons on a screen and changes what they watch: a stored setting or the sign-in.
 * Each button is hooked up by the Init call in its OnPostSpawn, and from then on its look is
 * compared after the change. Sign-in changes get 5 s of game time to arrive.
 */
#include "Host/Managers/Account/Authentication.h"
#include "Host/System/Settings.h"
#include "Tests/Widgets/ScreenTest.h"

using DecoratorsTest = ScreenTest;

TEST_F(DecoratorsTest, AViewFollowsItsSettingAlone) {
  const Actor view = Add(
      "view", Table{
                  {"resources", {"Button", "ConfigKeyAwareView"}},
                  {"configKey", "ViewTest"},
                  {"configKeyAwareProperties", Table{{"on", Table{{"alpha", 10}}}, {"_default", Table{{"alpha", 20}}}}},
                  {"OnPostSpawn", [](Actor self) { self.Call("InitConfigKeyAwareView"); }},
              });
  EXPECT_EQ(view.alpha, 20.0);
  CONFIG::Store("ViewTest", "on");
  EXPECT_EQ(view.alpha, 10.0);
  // A mark that would be overwritten if a change of another key applied the properties again.
  view.alpha = 99;
  CONFIG::Store("AnotherKey", "on");
  EXPECT_EQ(view.alpha, 99.0);
  // Storing nothing brings the _default entry back.
  CONFIG::Store("ViewTest", {});
  EXPECT_EQ(view.alpha, 20.0);
}

TEST_F(DecoratorsTest, AConnectButtonFollowsTheSignIn) {
  const Actor button =
      Add("button", Table{
                        {"resources", {"Button", "FacebookConnectDecorator"}},
                        {"size", {100, 40}},
                        {"OnPostSpawn", [](Actor self) { self.Call("InitFacebookConnectDecorator"); }},
                    });
  const auto look = [&] {
    return std::string(button.text) + (button.active ? " active" : "") + (button.visible ? " visible" : "");
  };
  EXPECT_EQ(look(), "Connect active visible");
  Tap(button);
  EXPECT_EQ(look(), "Connecting visible");
  Wait(5000);
  // Once connected, the button is neither active nor visible, though its text has changed.
  EXPECT_EQ(look(), "Log out");
  // The same call that connects in the next test signs out here, as the player is already
  // connected.
  RaveConnect();
  Wait(5000);
  EXPECT_EQ(look(), "Connect active visible");
}

TEST_F(DecoratorsTest, AControlIsLeftAloneOffTheScreenAndWithoutAppearanceUpdates) {
  const auto control = [](bool updates) -> Value {
    return Table{
        {"resources", {"Button", "AuthenticationAwareDecorator"}},
        {"enableAppearanceUpdates", updates},
        {"visibleWhenConnected", false},
        {"connectText", "never shown"},
        {"OnPostSpawn", [](Actor self) { self.Call("InitAuthenticationAwareDecorator"); }},
    };
  };
  const Actor shown = Add("shown", control(true)), fixed = Add("fixed", control(false));
  // Made without Add, so it is on no screen: it keeps its look when the sign-in changes, and must
  // be destroyed by hand.
  const Actor aside = CreateInstance(control(true));
  RaveConnect();
  Wait(5000);
  EXPECT_FALSE(shown.visible);
  EXPECT_TRUE(fixed.visible);
  EXPECT_TRUE(aside.visible);
  RaveConnect();
  Wait(5000);
  EXPECT_TRUE(shown.visible);
  EXPECT_EQ(std::string(shown.text), "");
  aside.Destroy();
}
