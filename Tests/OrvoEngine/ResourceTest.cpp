/*
 * Checks how a resource inherits from the templates that its resource or resources field names,
 * using three small definitions that the fixture makes: Plank builds on Wood, and Paint stands
 * alone.
 */
#include "OrvoEngine/Scripts/Resource.h"

#include "Host/Core/Error.h"
#include "Tests/GameTest.h"

class ResourceTest : public GameTest {
 protected:
  ResourceTest() {
    Define("Wood", Table{{"kind", "wood"}, {"weight", 3}});
    Define("Plank", Table{{"resource", "Wood"}, {"kind", "plank"}});
    Define("Paint", Table{{"kind", "paint"}, {"shine", true}});
  }
};

TEST_F(ResourceTest, FlatteningMergesTheBasesInTheirOrderAndPassesOverMissingOnes) {
  const Value sign = Table{{"resources", {"Plank", "NoSuchBase", "Paint"}}, {"weight", 4}};
  // Later bases overwrite earlier ones, so kind goes from wood to plank to paint, while the sign's
  // own weight 4 beats the 3 of Wood.
  EXPECT_EQ(Literal(FlattenResource(sign)), R"({kind = "paint", weight = 4, name = "Paint", shine = true})");
  // Flattening must not write into its input, which still has its own two fields.
  EXPECT_EQ(sign.AsRecord().Count(), 2u);
}

TEST_F(ResourceTest, WalksBeginWithTheDeepestBaseAndNeedEveryOne) {
  EXPECT_EQ(Literal(findKeysInResourceTree("kind", Table{{"resource", "Plank"}, {"kind", "sign"}})),
            R"({"wood", "plank", "sign"})");
  const Value list = GetFlattenedResourceList(Table{{"class", "Actor"}, {"resources", {"Plank", "Paint"}}});
  EXPECT_EQ(
      list.AsRecord().List(), (std::vector{Resource("Actor"), Resource("Wood"), Resource("Plank"), Resource("Paint")}));
  // Unlike flattening, a walk does not pass over a base that is missing.
  EXPECT_THROW(findKeysInResourceTree("kind", Table{{"resource", "NoSuchBase"}}), Error);
}
