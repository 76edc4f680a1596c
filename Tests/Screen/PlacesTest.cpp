// What lies in front of what, where things are, and what becomes of fades and dead handles.

#include <algorithm>

#include "Host/Actor/Drawing.h"
#include "Host/Screen/DialogObject.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "Tests/Widgets/ScreenTest.h"

namespace {

class PlacesTest : public ScreenTest {
 protected:
  // class and size are written last, so they win over the same keys in more. The tests below count
  // on the size of 100 by 100.
  static Value Area(const Value& more) {
    const Value area = more;
    area.Set("class", "Actor");
    area.Set("size", Point{100, 100});
    return area;
  }

  Actor Open(const char* name, const Value& properties) const {
    properties.Set("class", "Dialog");
    properties.Set("introScriptName", "");
    Define(name, properties);
    return root.StartDialog(name, name);
  }

  static bool IsInFront(const Actor& actor, const Actor& other) {
    // The list runs from front to back, so the smaller place is in front. An actor that isn't in
    // the list gets the place after its end and so counts as behind those that are in it.
    const auto order = FrontToBack(*CurrentScreenObject(), {1, 1});
    const auto place = [&](const Actor& of) { return std::ranges::find(order, &of.object(), &Ref<ActorObject>::get); };
    return place(actor) < place(other);
  }
};

}  // namespace

// The reward at layer 2020 is above the bar at 1005, though the older dialog itself is below it.
// Once the newer dialog is open, it lies in front of that reward and of the bar, in spite of its
// own layer of 3.
TEST_F(PlacesTest, OnlyTheTopmostDialogReachesAboveTheScreensLayers) {
  const Actor bar = Add("bar", Area(Table{{"layer", 1005}}));
  const Actor older = Open("Older", Table{{"zorder", 9}, {"reward", Area(Table{{"layer", 2020}})}});
  EXPECT_TRUE(IsInFront(older["reward"], bar));
  EXPECT_TRUE(IsInFront(bar, older));

  const Actor newer = Open("Newer", Table{{"layer", 3}, {"enableVisibleUnderlay", true}});
  EXPECT_TRUE(IsInFront(newer, older["reward"]));
  // The newer dialog is itself among the children and can't be in front of itself.
  for (const Actor& child : root.screen().children()) EXPECT_TRUE(child == newer || IsInFront(newer, child));
}

// The dialog lies at (100, 200), so the part's own coordinates are shifted against the screen's. A
// slide to x -100 within the dialog would leave the part at 0 to 100 on the screen, in full view;
// it has to go on to -200.
TEST_F(PlacesTest, WhatSlidesOffInADialogLeavesTheScreen) {
  const Actor dialog = Open("Small", Table{{"size", {100, 100}}, {"position", {100, 200}}, {"part", Area(Table{})}});
  for (const char* edge : {"top", "bottom", "left", "right"}) {
    dialog["part"].position = {0, 0};
    Run([&] { SlideOff(dialog["part"], 100, edge); });
    Wait(100);
    const Point seen = dialog["part"].GlobalRect().Common({{}, ScreenSize()}).size;
    // The product is enough, as a slide to one side empties only one of the two lengths.
    EXPECT_EQ(seen.x * seen.y, 0) << edge;
  }
}

TEST_F(PlacesTest, AStoppedFadeEndsWithANewAlphaAndHidingCancelsNoDestruction) {
  const Actor actor = Add("actor", Area(Table{}));
  FadeOut(actor, 100);
  Wait(50);
  // The fade is stopped halfway, at 50 of 100 ms. The wait goes beyond its planned end, where a
  // fade still at work would have hidden the actor, and a factor of 1 means that nothing of the
  // half fade dims the new alpha.
  StopFade(actor);
  actor.alpha = 200;
  Wait(100);
  EXPECT_TRUE(actor.visible);
  EXPECT_EQ(actor.object().FadeFactor(), 1);

  FadeOutAndDestroy(actor, 100);
  actor.visible = false;
  actor.visible = true;
  Wait(100);
  EXPECT_FALSE(actor);
}

TEST_F(PlacesTest, ATurnedActorHasARectangleAroundItAndTakesClicks) {
  const Actor actor = Add("actor", Area(Table{{"rotationAngle", Degrees(45)}}));
  // A square of 100 turned by 45 degrees is 100 * (cos 45 + sin 45) = 141.4 wide. The point (2, 2)
  // lies in the unturned square but outside the turned one: it is 48 off the middle both ways, 96
  // together, and the turned edge is at 70.7.
  EXPECT_NEAR(actor.GlobalRect().size.x, 141.4, 0.1);
  EXPECT_TRUE(actor.CollidesWithGlobalPoint({50, 50}));
  EXPECT_FALSE(actor.CollidesWithGlobalPoint({2, 2}));
}

TEST_F(PlacesTest, ANonrectangularActorIsHitOnlyOnItsPicture) {
  const Actor gem = Add("gem", Table{{"class", "Actor"}, {"image", "GemBlue.png"}, {"isNonrectangular", true}});
  EXPECT_TRUE(gem.CollidesWithGlobalPoint({25, 25}));
  EXPECT_FALSE(gem.CollidesWithGlobalPoint({0.5, 0.5}));
}

TEST_F(PlacesTest, APatchKeepsTheSizeAndAPositionBeatsAnInheritedAlignment) {
  Define("Holder", Table{{"class", "Actor"}, {"icon", Area(Table{{"alignment", Center}})}});
  // The patch names only image and position. The size must stay 100 by 100 rather than follow the
  // picture, and (3, 4) must win although Center comes from the template.
  const Actor holder =
      Add("holder", Table{{"resource", "Holder"}, {"icon", Table{{"image", "GemBlue.png"}, {"position", {3, 4}}}}});
  EXPECT_EQ(Point(holder["icon"].size), (Point{100, 100}));
  EXPECT_EQ(Point(holder["icon"].position), (Point{3, 4}));
  EXPECT_EQ(Add("free", Area(Table{{"position", {3, 4}}, {"alignment", NoAlignment}})).position.x, 3);
}

TEST_F(PlacesTest, BothListsOfScriptsRunAndAnUnknownOneCostsOnlyItself) {
  // The unknown script stands first, so JelloLoop shows that the rest of its list still runs, and
  // WiggleLoop that the other list does.
  const Actor actor =
      Add("actor", Area(Table{{"scripts", {"NoSuchScript", "JelloLoop"}}, {"addScriptsDeprecated", {"WiggleLoop"}}}));
  EXPECT_TRUE(actor.HasTaggedScript("JelloLoop"));
  EXPECT_TRUE(actor.HasTaggedScript("WiggleLoop"));
  ExpectFault("NoSuchScript");
}

TEST_F(PlacesTest, ActorsShareNeitherListsNorChildrenOfOneName) {
  Define("Pair", Table{{"class", "Actor"},
                       {"numbers", {1, 2}},
                       {"children", {Area(Table{{"name", "twin"}}), Area(Table{{"name", "twin"}})}}});
  const Actor first = CreateInstance("Pair"), second = CreateInstance("Pair");
  // Appends to the actor's own list in place, not to a copy.
  first["numbers"].AsValue().AsRecord().Append(3);
  EXPECT_EQ(first["numbers"].AsValue().AsRecord().Length(), 3u);
  EXPECT_EQ(second["numbers"].AsValue().AsRecord().Length(), 2u);
  EXPECT_EQ(first.children().size(), 2u);
}

TEST_F(PlacesTest, TheChildrenOfADeadHandleAreDeadToo) {
  const Actor actor = Add("actor", Area(Table{{"label", Table{{"resource", "Label"}}}}));
  actor.Destroy();
  // A read through the dead child gives an empty text, a write is dropped, and the misuse is
  // logged as a fault instead of thrown.
  EXPECT_EQ(std::string(actor["label"].text), "");
  actor["label"].visible = false;
  actor.FindChild("label").text = "late";
  ExpectFault("destroyed");
}
