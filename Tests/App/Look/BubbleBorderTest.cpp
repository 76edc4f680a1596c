/*
 * Puts a border around an actor through the script function MakeBubbleBorder, then resizes the
 * actor and reads sizes and alphas back from the border's named parts.
 */
#include "Host/Core/Globals.h"
#include "Tests/GameTest.h"

class BubbleBorderTest : public GameTest {
 protected:
  // With corners of 40 by 40 and edges 8 thick.
  BubbleBorderTest() : actor(CreateInstance(Table{{"class", "Actor"}, {"size", {100, 60}}})) {
    FindGlobal("MakeBubbleBorder")
        .Call({actor, Table{
                          {"all", Table{{"size", {40, 40}}, {"alpha", 100}}},
                          {"topEdge", Table{{"height", 8}, {"alpha", 200}}},
                          {"root", Table{{"alpha", 50}}},
                      }});
    border = actor["Border"];
  }

  const Actor actor;
  Actor border;
};

TEST_F(BubbleBorderTest, FollowsTheSizeOfItsActor) {
  // Edges get the actor's side less 40, so 100 by 60 gives 60 and 20. A width of 101 leaves 61,
  // which is expected as 62. An actor smaller than a corner keeps a border of 40 by 40 with edges
  // of no length.
  constexpr struct {
    Point actor, border, edges;
  } cases[] = {{{30, 30}, {40, 40}, {0, 0}}, {{101, 60}, {101, 60}, {62, 20}}, {{100, 60}, {100, 60}, {60, 20}}};
  for (const auto& expected : cases) {
    actor.size = expected.actor;
    EXPECT_EQ(border.size, expected.border);
    EXPECT_EQ(border["topEdge"].width, expected.edges.x);
    EXPECT_EQ(border["bottomEdge"].width, expected.edges.x);
    EXPECT_EQ(border["leftEdge"].height, expected.edges.y);
    EXPECT_EQ(border["rightEdge"].height, expected.edges.y);
  }
}

TEST_F(BubbleBorderTest, APieceTakesItsOwnPropertiesOverThoseForAll) {
  EXPECT_EQ(border.alpha, 50.0);
  EXPECT_EQ(border["topEdge"].alpha, 200.0);
  EXPECT_EQ(border["bottomEdge"].alpha, 100.0);
}
