// What only developers call.

#include <gmock/gmock.h>

#include "Host/Console/Console.h"
#include "Host/Core/Globals.h"
#include "OrvoEngine/Scripts/Script.h"
#include "Tests/Widgets/ScreenTest.h"

class MapToolsTest : public ScreenTest {};

TEST_F(MapToolsTest, ZoomingKeepsItsLimitsAndSnapsToTheNearestStep) {
  const Actor map = Add("map", Table{{"resource", "Actor"}, {"minScale", 0.5}});
  // Each case starts at 0.75. ZoomBy 0.5 would give 1.25 and is held at 1, and ZoomBy -0.5 would
  // give 0.25 and is held at minScale. ZoomSnap 0.15 ends at 1 and not at 0.9, while -0.125 ends
  // exactly at 0.625.
  const std::tuple<const char*, double, double> cases[] = {
      {"ZoomBy", 0.5, 1},
      {"ZoomBy", -0.5, 0.5},
      {"ZoomTo", 0.6, 0.6},
      {"ZoomSnap", 0.15, 1},
      {"ZoomSnap", -0.125, 0.625}};
  for (const auto& [script, argument, scale] : cases) {
    map.extraScale = {0.75, 0.75};
    RunScriptWithParams(map, script, argument);
    Wait(300);
    EXPECT_DOUBLE_EQ(map.extraScale.x, scale) << script << " " << argument;
  }
}

TEST_F(MapToolsTest, AMapComesToRestInTheMiddleOrAtItsLimit) {
  const Actor map =
      Add("map", Table{{"resource", "Actor"},
                       {"position", {40, -900}},
                       {"scrolling", false},
                       {"foreground", Table{{"resource", "Actor"}, {"size", {100, 1000}}}}});
  RunScriptWithParams(map, "MoveMapToRest", root);
  Wait(300);
  // Half the screen's width less 50, half of the foreground's 100, puts the map in the middle,
  // whatever x it had.
  EXPECT_EQ(Point(map.position), Point(ScreenSize() * Point{0.5, 1} - Point{50, 1080}));
}

TEST_F(MapToolsTest, RecordsAsText) {
  // Keys that count up from 1 are left out, so 7 needs its brackets, as does a key with a space.
  // Text with double quotes is put in single ones, and only text with both kinds gets escapes.
  const std::pair<Value, const char*> cases[] = {
      {Table{}, "{}"},
      {Table{{1, 1}, {2, "a"}, {"x", true}, {7, Table{{"a b", 0.5}}}}, R"({1,"a",x=true,[7]={["a b"]=0.5}})"},
      {List{"He said \"hi\"", "it's \"so\"\n"}, R"({'He said "hi"',"it's \"so\"\n"})"},
  };
  for (const auto& [record, text] : cases) EXPECT_EQ(FindGlobal("table.tostring").Call({record}).String(), text);
}

TEST_F(MapToolsTest, ASimulationRecommendsRisingScoresForTheStars) {
  RunConsoleLine("call SimulateLevel \"BossBattle\" 8");
  Wait(200);
  const std::string log = Log();
  // The score is the third number after the label. If the numbers can't be read it stays 0, which
  // fails the first comparison below.
  const auto scoreAfter = [&](const std::string& label) {
    std::istringstream line(log.substr(log.find(label) + label.size()));
    double fraction = 0, done = 0, score = 0;
    line >> fraction >> done >> score;
    return score;
  };
  ASSERT_THAT(log, testing::HasSubstr("GOAL SETTINGS RECOMMENDED"));
  EXPECT_GT(scoreAfter("Star 1: "), 0);
  EXPECT_GT(scoreAfter("Star 3: "), scoreAfter("Star 1: "));
}
