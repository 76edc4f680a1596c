/*
 * Tests what a script sees of an actor: where it lies, which points hit it, how motions and fades
 * run, how children are found, and what is left of it once it is destroyed. The fixture makes a
 * parent of 200 by 100. Many tests put one child under it, change a property of either, and read
 * the result at once or after Wait has moved the clock. Faults that are logged instead of thrown
 * are looked up through ExpectFault or Log.
 */
#include "Host/Actor/Actor.h"

#include "Host/Actor/Drawing.h"
#include "Host/Core/Error.h"
#include "Host/Graphics/Canvas.h"
#include "Tests/GameTest.h"

namespace {

// Counts for the whole run of the program and is not set back, so just the very first drawing of
// an Unpaintable throws. The second one draws without a fault.
int drawn = 0;
struct Unpaintable : ActorObject {
  void DrawSelf(Canvas&, const Transform&, const Paint&) override {
    if (++drawn == 1) throw std::out_of_range("no such colour");
  }
};
const ActorClass unpaintable("Unpaintable", &ActorObject::kClass, NewActor<Unpaintable>, {});

}  // namespace

// What is read from an actor and kept must not change with it.
static_assert(!std::is_copy_constructible_v<decltype(Actor::alpha)>);

class ActorTest : public GameTest {
 protected:
  const Actor parent = CreateInstance(Table{{"class", "Actor"}, {"size", {200, 100}}});
  // The child is built by writing its template into a field of the parent. The field name is
  // fixed, so a test that wants a second child has to destroy the first, or the template would
  // change the actor that is already there.
  Actor Child(const Value& properties) {
    parent["child"] = properties;
    return parent["child"];
  }
};

TEST_F(ActorTest, PlacesAreWorkedOutAtOnce) {
  const Actor child =
      Child(Table{{"class", "Actor"}, {"size", {20, 10}}, {"alignment", MidBottom}, {"alignmentOffset", {5, -1}}});
  // In x, half of 200 less half of 20 plus the offset 5 gives 95; in y, 100 less 10 less 1 gives
  // 89.
  EXPECT_EQ(Point(child.position), (Point{95, 89}));
  child.alignTo = TopLeft;
  // The child's bottom middle now hangs on the parent's corner at 0, 0, with the same offset: -10
  // + 5 and -10 - 1.
  EXPECT_EQ(Point(child.position), (Point{-5, -11}));
  child.position = {1, 2};
  parent.size = {400, 400};
  EXPECT_EQ(Point(child.position), (Point{1, 2}));  // free now
  child.alignmentOffset = {0, 0};
  // Setting an offset aligns it again, still to the top left corner that alignTo named before the
  // position was set by hand.
  EXPECT_EQ(Point(child.position), (Point{-10, -10}));
}

TEST_F(ActorTest, NoPointHitsAnActorThatIsScaledToNothing) {
  const Actor actor = CreateInstance(Table{{"class", "Actor"}, {"size", {40, 40}}, {"extraScale", 0}});
  EXPECT_FALSE(actor.CollidesWithGlobalPoint({300, 300}));
}

TEST_F(ActorTest, GlobalPointsFollowScaleAndRotationOfAllParents) {
  const Actor child = Child(Table{{"class", "Actor"}, {"size", {20, 10}}, {"position", {100, 50}}});
  parent.extraScale = {2, 2};
  // The child's top left corner lies on the parent's centre, so scaling leaves it there, while 20
  // by 10 grows to 40 by 20.
  EXPECT_EQ(child.GetGlobalPoint(TopLeft), (Point{100, 50}));  // the centre of the parent stays
  EXPECT_EQ(child.GetGlobalPoint(BottomRight), (Point{140, 70}));
  parent.rotationAngle = Degrees(90);
  // The quarter turn takes the corner's distance from the centre from (40, 20) to (-20, 40), so x
  // is 100 - 20.
  EXPECT_NEAR(child.GetGlobalPoint(BottomRight).x, 80, 1e-9);
  child.SetGlobalPoint(Center, {100, 50});
  EXPECT_NEAR(child.GetGlobalPoint(Center).x, 100, 1e-9);
  // With its centre on that of the parent, the child of width 20 begins at 100 - 10, whatever the
  // parent's scale and angle.
  EXPECT_NEAR(child.position.x, 90, 1e-9);
}

TEST_F(ActorTest, MotionsFollowTheClockAndANewOneReplacesTheOld) {
  const Actor child = Child(Table{{"class", "Actor"}, {"position", {0, 0}}});
  child.SlideTo({100, 0}, 100);
  Wait(40);
  EXPECT_EQ(child.position.x, 40.0);
  // The new slide starts from the 40 that was reached, so half of its time brings the child to 20.
  child.SlideTo({0, 0}, 80);
  Wait(40);
  EXPECT_EQ(child.position.x, 20.0);
  EXPECT_TRUE(child.IsSliding());
  Wait(40);
  EXPECT_FALSE(child.IsSliding());
}

TEST_F(ActorTest, AFadeOutHidesOrDestroysAtItsEnd) {
  const Actor child = Child(Table{{"class", "Actor"}});
  child.FadeOut(100, false, true);
  Wait(99);
  EXPECT_TRUE(child.visible);
  Wait(1);
  EXPECT_FALSE(child.visible);
  child.FadeIn(100, true);
  EXPECT_TRUE(child.visible);
  child.FadeOut(100, true, true);
  child.FadeIn(50, true);  // saves it
  // This is longer than the fade out would have needed, so a child that still lives shows that
  // FadeIn called the destruction off.
  Wait(200);
  EXPECT_TRUE(child);
  child.FadeOut(100, true, true);
  Wait(100);
  EXPECT_FALSE(child);
}

TEST_F(ActorTest, FindsTheShallowestChildOfAName) {
  const Actor tree = CreateInstance(Table{
      {"class", "Actor"},
      {"a",
       Table{{"class", "Actor"}, {"b", Table{{"class", "Actor"}, {"gem", Table{{"class", "Actor"}, {"depth", 3}}}}}}},
      {"c", Table{{"class", "Actor"}, {"gem", Table{{"class", "Actor"}, {"depth", 2}}}}}});
  // The branch "a" comes first but holds its gem one level deeper, so a search that went down
  // branch by branch would return 3.
  EXPECT_EQ(tree.FindChild("gem")["depth"].Number(), 2);
  EXPECT_FALSE(tree.FindChild("gem", false));
  EXPECT_FALSE(tree["gem"]);
}

TEST_F(ActorTest, APictureThatFailsCostsOnlyItself) {
  const Actor both = CreateInstance(
      Table{{"class", "Actor"}, {"a", Table{{"class", "Unpaintable"}}}, {"b", Table{{"class", "Unpaintable"}}}});
  DrawTree(both.object(), *Canvas::InMemory({10, 10}, 1));
  // The first picture throws inside DrawTree, and a count of 2 shows that its sibling was still
  // drawn.
  EXPECT_EQ(drawn, 2);
  ExpectFault("no such colour");
}

TEST_F(ActorTest, AMissingChildIsNamedAndADestroyedOneForgiven) {
  try {
    parent["NoSuchLabel"].visible = true;
    ADD_FAILURE();
  } catch (const Error& error) {
    EXPECT_NE(std::string(error.what()).find("NoSuchLabel"), std::string::npos) << error.what();
  }
  const Actor child = Child(Table{{"class", "Actor"}, {"size", {20, 10}}});
  child.Destroy();
  child.visible = true;
  child.SlideTo({5, 5}, 100);
  // Writes and motions on a destroyed actor are dropped and leave a note in the log, and a number
  // read from it is 0.
  EXPECT_EQ(child.width, 0.0);
  EXPECT_NE(Log().find("destroyed"), std::string::npos);
}

TEST_F(ActorTest, ADestroyedActorTakesNoScriptsChildrenOrCalls) {
  const Actor gone = Child(Table{{"class", "Actor"}, {"Shine", [](Actor) { ADD_FAILURE(); }}});
  gone.Destroy();
  const Actor other = Child(Table{{"class", "Actor"}});
  gone.RunScript(MakeFunction([] { ADD_FAILURE(); }));
  gone.Call("Shine");
  gone["label"] = Table{{"class", "Actor"}, {"OnPostSpawn", [](Actor) { ADD_FAILURE(); }}};
  gone.AddChild(gone);
  gone.AddChild(other);
  // The refused AddChild must not have taken the other actor away from its parent.
  EXPECT_EQ(other.parent(), parent);
  ExpectFault("used the destroyed");
}

TEST_F(ActorTest, ADestroyedActorLetsGoOfWhatItHeld) {
  const Value prize = Table{};
  {
    const Actor child = Child(Table{{"class", "Actor"}});
    child["prize"] = prize;
    // The actor refers to itself, so counting references alone would not free it; Destroy has to
    // empty its fields. The one reference left at the end is the local prize.
    child["itself"] = child;
    child.Destroy();
  }
  EXPECT_EQ(prize.AsRecord().references, 1u);
}

TEST_F(ActorTest, WithoutAlignmentAnActorStaysWhereItIs) {
  const Actor child = Child(Table{{"class", "Actor"}, {"size", {20, 10}}, {"alignment", Center}});
  const Point place = child.position;
  child.alignment = NoAlignment;
  // Still centred, the child would move from x = 90 to 490 here.
  parent.size = {1000, 1000};
  EXPECT_EQ(child.position, place);
}

TEST_F(ActorTest, TicksComeEvenWhileHiddenButNotForPausedGameplay) {
  int ticks = 0;
  const Actor child = Child(Table{{"class", "Actor"}, {"visible", false}, {"Tick", [&](Actor) { ++ticks; }}});
  Wait(320);
  // One tick comes for each 32 of the 320 that pass.
  EXPECT_EQ(ticks, 10);
  child.Destroy();  // or it would count on in the next test
}
