/*
 * Tests how templates turn into actors: how a template's own fields, its bases and its patches are
 * merged, when names are looked up, and what happens when a template is broken. Define stores a
 * template under a name, CreateInstance builds an actor from a name or a table, and the tests read
 * the merged properties back. The last ones go through all classes or all resources of the game,
 * so they also cover templates and properties that are added later. FindMisspelt serves the last
 * test.
 */
#include "Host/Actor/Template.h"

#include <gmock/gmock.h>

#include <algorithm>

#include "Host/Actor/ActorClass.h"
#include "Host/Actor/Drawing.h"
#include "Host/Core/Error.h"
#include "Host/Graphics/Canvas.h"
#include "Host/Screen/ScreenObject.h"
#include "Tests/GameTest.h"
#include "Tests/Spelling.h"

namespace {

// The class may come from a base, so it is asked for through TemplateValue and not read from the
// table itself. A patch says "override" in place of a class, so there is no class to check its
// keys against, and it is left out with the fonts and margins.
bool IsOfAnActor(const Value& properties) {
  const Value className = TemplateValue(properties, "class");
  return className && className != "Font" && className != "Margins" && className != "Object" && className != "override";
}

// Keys of a template, and of those in it, that look like a misspelt property of their class.
void FindMisspelt(const std::string& path, const Value& properties, std::vector<std::string>& found) {
  const ActorClass& actorClass = TemplateClass(properties);
  for (const Record::Entry& entry : properties.AsRecord().Entries()) {
    if (!entry.key.IsText()) continue;
    const std::string place = path + "." + entry.key.String();
    if (IsTemplate(entry.value)) {
      // A template in a field is checked against its own class, and the key that holds it is not
      // checked at all, since a child may have any name.
      if (IsOfAnActor(entry.value)) FindMisspelt(place, entry.value, found);
      continue;
    }
    const bool isNoSlip = entry.key == "border" || entry.key == "images";  // a child, and the frames of a mouth
    if (actorClass.FindProperty(entry.key) || isNoSlip) continue;
    // A key that is no property is allowed, because actors carry fields of their own, such as
    // "kind" above a plate. It is reported just when it comes close to a property of the class or
    // of one of its bases: "alpho" in the arrow of a Panel would give "Panel.arrow.alpho looks
    // like alpha".
    for (const ActorClass* above = &actorClass; above; above = above->base) {
      for (const Property& property : above->properties) {
        if (IsOneLetterAway(entry.key.View(), property.name)) found.push_back(place + " looks like " + property.name);
      }
    }
  }
}

}  // namespace

class TemplateTest : public GameTest {};

TEST_F(TemplateTest, LaterBasesAndOwnFieldsWin) {
  Define("Plate", Table{{"class", "Actor"}, {"alpha", 10}, {"kind", "plate"}, {"zorder", 1}});
  Define("Shiny", Table{{"resource", "Base"}, {"alpha", 20}, {"shine", 5}});
  Define("Sign", Table{{"resources", {"Plate", "Shiny"}}, {"zorder", 3}});
  const Actor sign = CreateInstance("Sign");
  // Both bases give an alpha, and Shiny is named after Plate, so 20 beats 10. The template's own
  // zorder beats the 1 of Plate, and fields that just one base gives come through from either.
  EXPECT_EQ(sign.alpha, 20.0);
  EXPECT_EQ(sign.zorder, 3);
  EXPECT_EQ(sign["kind"].String(), "plate");
  EXPECT_EQ(sign["shine"].Number(), 5);
}

TEST_F(TemplateTest, ANewPictureBringsItsSizeUnlessTheTemplateKeepsItsOwn) {
  // The size of the picture is measured on an actor that has nothing else, so the test does not
  // depend on the file's real size.
  const Point pictureSize = CreateInstance(Table{{"class", "Actor"}, {"image", "HelpButton.png"}}).size;
  Define("Plate", Table{{"class", "Actor"}, {"size", {7, 9}}});
  Define("Slot", Table{{"resource", "Plate"}, {"resizeOnSetImage", false}});
  // The size of 7 by 9 belongs to the base and the image to the template above it, so the
  // picture's size wins. It would not if resizeOnSetImage were off, or if the same template also
  // gave a size.
  EXPECT_EQ(CreateInstance(Table{{"resource", "Plate"}, {"image", "HelpButton.png"}}).size, pictureSize);
  EXPECT_EQ(CreateInstance(Table{{"resource", "Slot"}, {"image", "HelpButton.png"}}).size, (Point{7, 9}));
  EXPECT_EQ(
      CreateInstance(Table{{"resource", "Plate"}, {"image", "HelpButton.png"}, {"size", {4, 5}}}).size, (Point{4, 5}));
}

TEST_F(TemplateTest, WhatATemplateGivesWinsOverItsBasesOtherWordsForIt) {
  // Each field here says in other words what the template below says: width against size,
  // alignment against x, desiredImage against image. Merging by key alone would keep both, and the
  // base's could then win.
  Define("Plate", Table{{"class", "Actor"}, {"width", 100}, {"alignment", MidBottom}, {"desiredImage", "Check.png"}});
  const Actor holder = CreateInstance(Table{{"class", "Actor"}, {"size", {400, 400}}});
  holder["sized"] = Table{{"resource", "Plate"}, {"image", "HelpButton.png"}, {"size", {10, 10}}, {"x", 7}};
  EXPECT_EQ(holder["sized"].size, (Point{10, 10}));
  // The alignment of the base would have put it at (400 - 10) / 2 = 195.
  EXPECT_EQ(holder["sized"].position.x, 7.0);
  EXPECT_EQ(Value(holder["sized"].image), "HelpButton.png");
}

TEST_F(TemplateTest, WhatCannotBeBuiltLeavesNoScriptBehind) {
  const int before = ScriptObject::CountAlive();
  // The script never ends by itself, so it leaves the count of living scripts only when its actor
  // is taken down.
  const Value runs = List{MakeFunction([] {
    while (true) NextTick();
  })};
  const Value broken = Table{{"class", "Actor"}, {"extraScale", "nonsense"}};
  // The parent and its script are fine; the child is what fails. The error must take down what was
  // already built around it.
  EXPECT_THROW(CreateInstance(Table{{"class", "Actor"}, {"scripts", runs}, {"broken", broken}}), Error);
  const Actor gone = CreateInstance("Actor");
  const Actor late = CreateInstance(Table{{"class", "Actor"}, {"scripts", runs}});
  gone.object().Destroy();
  // Goes through the objects, below the handles. An actor that is handed to a destroyed parent
  // must not keep its scripts running either.
  gone.object().AddChild(&late.object());
  Wait(100);
  EXPECT_EQ(ScriptObject::CountAlive(), before);
}

TEST_F(TemplateTest, AListWithinAListBelongsToEachActorAlone) {
  Define("Row", Table{{"class", "Actor"}, {"seats", {{1, 2}}}});
  // Lists count from 1, so this changes the first seat of the first row. The next Row still reads
  // 1 there, so the inner list is copied for each actor and not shared with the template.
  CreateInstance("Row")["seats"].AsValue()[1].Set(1, 5);
  EXPECT_EQ(CreateInstance("Row")["seats"].AsValue()[1][1], 1);
}

TEST_F(TemplateTest, PatchesChangeInheritedChildrenToAnyDepthAndOtherClassesReplaceThem) {
  Define("Panel", Table{{"class", "Actor"},
                        {"arrow", Table{{"class", "Actor"},
                                        {"alpha", 50},
                                        {"size", {7, 9}},
                                        {"tip", Table{{"class", "Actor"}, {"zorder", 2}, {"alpha", 60}}}}}});
  // The override leaves the arrow's class and size alone. The tip inside names the class that it
  // already has, which changes it as well: alpha becomes 70 and zorder stays 2.
  Define("Patched", Table{{"resource", "Panel"},
                          {"arrow", Table{{"class", "override"}, {"tip", Table{{"class", "Actor"}, {"alpha", 70}}}}}});
  Define("Replaced", Table{{"resource", "Panel"}, {"arrow", Table{{"class", "Label"}, {"text", "!"}}}});
  Define("Without", Table{{"resource", "Panel"}, {"arrow", kNoChild}});
  const Actor arrow = CreateInstance("Patched")["arrow"];
  EXPECT_EQ(arrow.size.x, 7.0);
  EXPECT_EQ(arrow["tip"].zorder, 2);
  EXPECT_EQ(arrow["tip"].alpha, 70.0);
  EXPECT_EQ(CreateInstance("Panel")["arrow"]["tip"].alpha, 60.0);  // the base stays as it was
  // A Label is not an Actor by name, so it takes the place of the whole arrow, and the tip goes
  // with it.
  EXPECT_TRUE(CreateInstance("Replaced")["arrow"].children().empty());
  EXPECT_TRUE(CreateInstance("Without").children().empty());
}

TEST_F(TemplateTest, APatchChangesPartsOfAPropertyToAnyDepth) {
  Define("Price", Table{{"resource", "ScoreCounter"},
                        {"labelProperties", Table{{"font", "DialogTitleFont"}, {"widthLimit", 40}}}});
  Define("SmallPrice", Table{{"resource", "Price"},
                             {"labelProperties",
                              Table{{"class", "override"}, {"font", Table{{"class", "override"}, {"fontSize", 9}}}}}});
  // The return type matters: it turns the field into an Actor whose properties can be read.
  const auto label = [](const char* name) -> Actor { return CreateInstance(name)["labelProperties"]; };
  EXPECT_EQ(label("SmallPrice").fontSize, 9.0);
  // The font was given by name, and a patch of one part of it must keep that name as the base for
  // the rest.
  EXPECT_EQ(Value(label("SmallPrice").font)["resource"].String(), "DialogTitleFont");
  EXPECT_EQ(label("SmallPrice").widthLimit, 40.0);
  // The patch must not reach the Price that it was derived from.
  EXPECT_NE(label("Price").fontSize, 9.0);
}

TEST_F(TemplateTest, ALaterDefinitionReSkinsWhatNamesIt) {
  Define("Skin", Table{{"class", "Actor"}, {"alpha", 1}});
  Define("Wearer", Table{{"resource", "Skin"}});
  EXPECT_EQ(CreateInstance("Wearer").alpha, 1.0);
  // Wearer keeps the name of its base, not a copy, so the new Skin counts from the next
  // CreateInstance on.
  Define("Skin", Table{{"class", "Actor"}, {"alpha", 2}});
  EXPECT_EQ(CreateInstance("Wearer").alpha, 2.0);
}

TEST_F(TemplateTest, ATemplateInAFieldBuildsTheChildOrChangesIt) {
  const Actor holder = CreateInstance(Table{{"class", "Actor"}});
  holder["star"] = Table{{"class", "Actor"}, {"alpha", 30}, {"zorder", 4}};
  const Actor star = holder["star"];
  holder["star"] = Table{{"class", "Actor"}, {"alpha", 40}};
  // The template has the class of the child that is there, so the same actor is changed. What the
  // new template does not mention, here zorder, stays.
  EXPECT_EQ(holder["star"], star);
  EXPECT_EQ(star.alpha, 40.0);
  EXPECT_EQ(star.zorder, 4);
  holder["star"] = nullptr;
  EXPECT_FALSE(star);
  EXPECT_FALSE(holder["star"]);
}

TEST_F(TemplateTest, HooksRunWhenTheWholeTreeExistsChildrenFirst) {
  std::string order;
  // The plus sign is added when the actor already has a parent at the time its hook runs. The
  // outer actor has neither a name nor a parent, so it gives "nothing" without one.
  const auto note = [&](Actor self) { order += ToText(self.name) + (self.parent() ? "+ " : " "); };
  CreateInstance(
      Table{{"class", "Actor"}, {"OnPostSpawn", note}, {"inner", Table{{"class", "Actor"}, {"OnPostSpawn", note}}}});
  EXPECT_EQ(order, "inner+ nothing ");
}

TEST_F(TemplateTest, BasesThatLeadBackToThemselvesAreAnError) {
  Define("Hen", Table{{"resource", "Egg"}});
  Define("Egg", Table{{"resource", "Hen"}});
  EXPECT_THROW(CreateInstance("Hen"), Error);
  // Building, applying to an actor that exists and looking up a single value each follow the
  // bases, so each has to notice the circle.
  EXPECT_THROW(CreateInstance("Actor").ApplyProperties(Resource("Hen")), Error);
  EXPECT_THROW(TemplateValue(Resource("Hen"), "image"), Error);
  // Here the circle runs through a child: each Hen would hold an Egg that is again a Hen, without
  // end.
  Define("Hen", Table{{"class", "Actor"}, {"egg", Table{{"resource", "Egg"}}}});
  EXPECT_THROW(CreateInstance("Hen"), Error);
  Define("Hen", Table{{"class", "Actor"}});
  // Egg still names Hen as its base, and works as soon as Hen no longer leads back.
  EXPECT_TRUE(CreateInstance("Egg"));
}

TEST_F(TemplateTest, APropertyThatCanOnlyBeReadIsAnError) {
  EXPECT_THROW(CreateInstance(Table{{"class", "Actor"}, {"imageFrameCount", 4}}), Error);
}

// Or else nothing could be drawn or clicked any more.
TEST_F(TemplateTest, AWrongValueIsRefusedOrDoesNoHarm) {
  const Value wrong[] = {5, "nonsense", true, Table{}, Table{{"fontSize", "large"}, {"left", "far"}}};
  const auto canvas = Canvas::InMemory({10, 10}, 1);
  for (const ActorClass* actorClass : ActorClass::All()) {
    if (actorClass->IsA(ScreenObject::kClass)) continue;
    for (const Property& property : actorClass->properties) {
      for (const Value& value : wrong) {
        Actor actor;
        try {
          // Text, an angle and a scale are given so that the drawing has something to work on when
          // the wrong value concerns one of them.
          actor = CreateInstance(
              Table{{"class", actorClass->name}, {"text", "Play"}, {"rotationAngle", 10}, {"extraScale", 2}});
          actor.object().Set(property.name, value);
        } catch (const std::exception&) {
          // To refuse the value with an exception is one of the two good outcomes. What was
          // accepted goes on to be drawn.
          continue;
        }
        EXPECT_NO_THROW(DrawTree(actor.object(), *canvas)) << property.name << " = " << Literal(value);
        actor.Destroy();
      }
    }
  }
  // DrawTree keeps the failure of a picture to itself and logs it, so the absence of an exception
  // above would not be enough.
  EXPECT_THAT(Log(), testing::Not(testing::HasSubstr("The picture of")));
}

TEST_F(TemplateTest, PropertiesBringChildrenWithoutNamesOneByOne) {
  const Actor row = CreateInstance("Actor");
  row.ApplyProperties(Table{{"children", List{Table{{"class", "Actor"}}, Table{{"class", "Actor"}}}}});
  EXPECT_EQ(row.children().size(), 2u);
}

TEST_F(TemplateTest, EveryTemplateOfTheGameCanBeBuilt) {
  for (const Record::Entry& entry : Resources().Entries()) {
    if (!IsOfAnActor(entry.value)) continue;
    EXPECT_NO_THROW(CreateInstance(entry.key)) << ToText(entry.key);
  }
}

TEST_F(TemplateTest, NoFieldIsAMisspeltProperty) {
  std::vector<std::string> found;
  for (const Record::Entry& entry : Resources().Entries()) {
    if (IsOfAnActor(entry.value)) FindMisspelt(ToText(entry.key), entry.value, found);
  }
  // Compared with an empty list, so that a failure prints all the misspelt places at once.
  EXPECT_EQ(found, std::vector<std::string>());
}
