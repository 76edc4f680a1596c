/*
 * Builds sets of specials, safes, totems, starstones and color mixes with the level scripts' own
 * functions and compares the resulting tables with expected text. Chain, Looks and Names flatten
 * nested records into short strings, so that a whole structure is checked in one comparison. Lists
 * count from 1, as in the scripts. Faults are read from the log, and reading empties it, so each
 * check of the log covers what came since the last one.
 */
#include "App/Scripts/Levels/FeatureSet.h"

#include <algorithm>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "OrvoEngine/Scripts/Utility.h"
#include "Tests/GameTest.h"

class FeatureSetTest : public GameTest {};

namespace {

// The names of a list of mixes with those of their pieces' successors.
std::string Chain(const Value& mixes) {
  // Writes one line for each mix: its name, then "flags>successor" for each piece. "Safe1_Step0
  // 2>Safe1_Step1" is a mix with one piece of flags 2. A mix without pieces leaves just its name.
  std::string text;
  for (const Value& mix : mixes.AsRecord().List()) {
    text += mix["name"].String();
    for (const Value& piece : mix.AsRecord().List()) {
      // Shows the first successor alone; further ones don't appear in the text.
      text += " " + NumberText(piece["matchFlags"].Number()) + ">" + ToText(piece["spawnTypes"][1]);
    }
    text += "\n";
  }
  return text;
}

// Skins and icons of the pieces, one to a line.
std::string Looks(const Value& mixes) {
  std::string text;
  for (const Value& mix : mixes.AsRecord().List()) {
    // Takes the first piece of each mix as its face.
    text += ToText(mix[1]["skinVariant"]) + " " + ToText(mix[1]["icon"]) + "\n";
  }
  return text;
}

std::string Names(const Value& entries) {
  std::string text;
  // Leaves a blank after each name, hence the blank at the end of the expected text.
  for (const Value& entry : entries.AsRecord().List()) text += ToText(entry["entryName"]) + " ";
  return text;
}

}  // namespace

TEST_F(FeatureSetTest, SetsJoinAndDifferByTheirNames) {
  // The repeated "A" must count once.
  const Value a = PieceSpecials::New(List{"A", "B", "A"}), b = PieceSpecials::New(List{"B", "C"});
  EXPECT_EQ(PieceSpecials::ToString(a), "{A, B}");
  EXPECT_EQ(ToText(PieceSpecials::Union(a, b)), "{A, B, C}");
  EXPECT_EQ(ToText(PieceSpecials::Subtraction(a, b)), "{A}");
  EXPECT_EQ(ToText(PieceSpecials::Intersect(a, b)), "{B}");
  EXPECT_TRUE(PieceSpecials::IsEmpty(PieceSpecials::Subtraction(a, a)));
  EXPECT_TRUE(PieceSpecials::Equals(a, PieceSpecials::New(List{"B", "A"})));
  // A number is no set, but comparing with it is simply false: the empty log below proves that it
  // raises no fault.
  EXPECT_FALSE(PieceSpecials::Equals(a, 0));
  EXPECT_EQ(Log(), "");
  // A copy has the operations as members, but not the mark.
  const Value copy = DeepCopy(a);
  // Equality goes by the contents, so the missing mark doesn't matter here, while IsEmpty insists
  // on it.
  EXPECT_TRUE(PieceSpecials::Equals(a, copy));
  EXPECT_FALSE(copy["IsEmpty"].Call({copy}));
  EXPECT_EQ(Log(), "fault: Error: PieceSpecials.IsEmpty: attempt to `IsEmpty' a non-PieceSpecials value\n");
  // The 0 that stands for no specials is no set.
  EXPECT_THROW(PieceSpecials::Intersect(PieceSpecials::New({}), 0), Error);
  EXPECT_EQ(
      Log(),
      "fault: Error: PieceSpecials.Intersect: attempt to `intersect' a PieceSpecials with a non-PieceSpecials value\n");
}

TEST_F(FeatureSetTest, TheMarkOfSetsCarriesTheirOperators) {
  FindGlobal("TestPieceSpecials").Call({});
  EXPECT_EQ(Log(), "{One, Two, Three}\n{Three, Four}\n{One, Two, Three, Four}\n{One, Two}\n{One, Two, Three, Four}\n");
}

TEST_F(FeatureSetTest, PublishesWhatLevelDataNames) {
  // The underscore at the end of the prefix keeps the two families apart: "RillanePieceSpecial_"
  // doesn't match names that begin with "RillanePieceSpecials_".
  const auto count = [](std::string_view prefix) {
    return std::ranges::count_if(
        Globals().KeyedEntries(), [&](const Record::Entry& global) { return global.key.View().starts_with(prefix); });
  };
  EXPECT_EQ(count("RillanePieceSpecial_"), 32 + 1);  // and None
  EXPECT_EQ(count("RillanePieceSpecials_"), 54);
  // All 32 bits, so a wildcard shares a bit with any color.
  EXPECT_EQ(FindGlobal("RillaneMatchFlags_Wildcard"), Value(4294967295));
  // Color n has bit n - 1: the sixth is 1 << 5, which is 0x20.
  EXPECT_EQ(FindGlobal("RillaneMatchFlags_CommonPiece6"), Value(0x20));
  EXPECT_EQ(ToText(FindGlobal("RillanePieceSpecials_Balloon")), "{CantCover, FallUp}");
  EXPECT_TRUE(PieceSpecials::IsEmpty(FindGlobal("RillanePieceSpecial_None")));
  EXPECT_EQ(FindGlobal("RillanePieceSpecials_Amber_boulder"), FindGlobal("RillanePieceSpecial_DontMoveDown"));
  EXPECT_EQ(Specials::Stone, Specials::Crates | Specials::BlockSplash);
  EXPECT_EQ(Specials::Treasure, Specials::Coconut | Specials::Valuable);
}

TEST_F(FeatureSetTest, SafesLeadFromStepToStepToTheirPrize) {
  // Colors become flags on the way: 2, 1 and 4 give 2, 1 and 8. Each step leads to the next, and
  // the last to the prize.
  EXPECT_EQ(Chain(MakeFixedSafe(List{2, 1, 4}, "Safe1", "Prize")),
            "Safe1_Step0 2>Safe1_Step1\n"
            "Safe1_Step1 1>Safe1_Step2\n"
            "Safe1_Step2 8>Prize\n");
  // Each color of a step leads to a variant of the next step that lacks this color. Color 1 opens
  // Step1_1, which holds the flags 2 and 4 but not 1, so the same color is never asked for twice
  // running.
  const Value random = MakeRandomSafe(List{{1, 2}, {1, 2, 3}}, "Safe2", List{"A", "B"});
  EXPECT_EQ(Chain(random),
            "Safe2_Step0 1>Safe2_Step1_1 2>Safe2_Step1_2\n"
            "Safe2_Step1 1>A 2>A 4>A\n"
            "Safe2_Step1_1 2>A 4>A\n"
            "Safe2_Step1_2 1>A 4>A\n");
  EXPECT_EQ(random[1][1]["specials"], SpecialsValue(Specials::Safe));
  // Mix 2 is Safe2_Step1, the last step; being one match from the prize makes it valuable too.
  EXPECT_EQ(random[2][1]["specials"], SpecialsValue(Specials::Safe | Specials::Valuable));
  // What turns the dial.
  EXPECT_EQ(random[1][1]["extraSpawns"], Value(1));
  EXPECT_EQ(random[3][1]["extraSpawns"], Value(2));
  EXPECT_EQ(random[1][1]["totalSpawns"], Value(2));
  // With color 1 alone in both steps, the variant without it has no pieces left. It is still
  // listed, by its name.
  EXPECT_EQ(Chain(MakeRandomSafe(List{{1}, {1}}, "S", "A")), "S_Step0 1>S_Step1_1\nS_Step1 1>A\nS_Step1_1\n");
}

TEST_F(FeatureSetTest, TotemsShowWhenTheyAreRight) {
  // A line looks the same after half a turn, so with stage 1 as the right one stage 3 is right
  // too. The last argument picks the number of the icon.
  EXPECT_EQ(Looks(MakeTotem("Line", 1, "T", 2)),
            "TotemLine1_Correct Icon_TotemRight2\nTotemLine2 Icon_TotemWrong\n"
            "TotemLine3_Correct Icon_TotemRight2\nTotemLine4 Icon_TotemWrong\n");
  // A torch has one right stage out of four, and its skin gets no "_Correct".
  EXPECT_EQ(Looks(MakeTotem("Torch", 4, "T", 1)),
            "TotemTorch1 Icon_TotemWrong\nTotemTorch2 Icon_TotemWrong\n"
            "TotemTorch3 Icon_TotemWrong\nTotemTorch4 Icon_TotemRight1\n");
  // A cross looks alike from all sides, so no turn can make it wrong.
  EXPECT_EQ(Looks(MakeTotem("Cross", 1, "T", 1)),
            "TotemCross1 Icon_TotemRight1\nTotemCross2 Icon_TotemRight1\n"
            "TotemCross3 Icon_TotemRight1\nTotemCross4 Icon_TotemRight1\n");
  // With false as the last argument there is one stage instead of four, and its successor is
  // itself: this totem can't be turned.
  const Value fixed = MakeTotem("End", 3, "T", 1, false);
  EXPECT_EQ(Looks(fixed), "TotemEnd3_Immobile Icon_TotemRight1\n");
  EXPECT_EQ(Chain(fixed), "T_stage3 0>T_stage3\n");
  // An unknown type gives an empty list and a fault, and doesn't throw.
  EXPECT_EQ(MakeTotem("Spiral", 1, "T", 1).AsRecord().Length(), 0u);
  EXPECT_EQ(Log(), "fault: Invalid totem type\n");
}

TEST_F(FeatureSetTest, DriversRemoveTheirGroupOnce) {
  const auto patterns = [](const Value& applied) {
    return Literal(MakeTotemMatchDriver(1, 4, applied)[1]["events"][1]["patterns"]);
  };
  // Three forms are accepted: nothing, one name or a list. The driver's own removal is added
  // unless the list names it already, as in the third case.
  EXPECT_EQ(patterns({}), R"({"Remove_Totem1"})");
  EXPECT_EQ(patterns("RemoveSteel"), R"({"RemoveSteel", "Remove_Totem1"})");
  EXPECT_EQ(patterns(List{"Remove_Totem1", "More"}), R"({"Remove_Totem1", "More"})");
}

// A switch applies the entries in this order, so each totem turns once.
TEST_F(FeatureSetTest, SwitchesTurnTotemsFromTheHighestStageDown) {
  // Stage 4 can't go straight to stage 1, or the later step from 1 to 2 would turn it again. It is
  // parked as TEMP, then 3 becomes 4, 2 becomes 3 and 1 becomes 2, and last TEMP becomes 1.
  const Value entries = MakeTotemRotatePatterns("Line", "T", "Spot_1_1", 4, 2);
  EXPECT_EQ(Names(entries),
            "RotateTo_T_stage2 RotateTo_T_stage3 RotateTo_T_stage4 RotateTo_T_TEMP "
            "RotateTo_T_stage1 ");
  // The fourth entry leads to TEMP, so its filter picks stage 4. Stage 4 is right for this line,
  // and the filter has to name the skin with "_Correct".
  EXPECT_EQ(entries[4]["filter"]["skinVariant"], Value("TotemLine4_Correct"));
  // These are the names in the order of use, which differs from the order of the entries above.
  EXPECT_EQ(Literal(GetTotemRotatePatterns({"T"})),
            R"({"RotateTo_T_TEMP", "RotateTo_T_stage4", "RotateTo_T_stage3", "RotateTo_T_stage2", )"
            R"("RotateTo_T_stage1"})");
}

TEST_F(FeatureSetTest, ColorsFillOneMixFromTheInsideOut) {
  const auto burst = [](const char* name, board::Specials specials) -> Value {
    // The 99 must not survive: each copy of the burst gets the flags of its own color.
    return Table{{"name", name}, {"specials", SpecialsValue(specials)}, {"matchFlags", 99}};
  };
  // The inner call's result is handed to the outer one, which appends to it. Color 4 gives flags 8
  // and color 7 all bits; both land behind the inner piece, in the same mix.
  const Value mixes = MakeColors("Bursts", {4, 7}, burst("v", Specials::VerticalSplash),
                                 MakeColors("Inner", {1}, burst("h", Specials::HorizontalSplash)));
  ASSERT_EQ(mixes.AsRecord().Length(), 1u);
  std::string pieces;
  for (const Value& piece : mixes[1].AsRecord().List()) {
    pieces += piece["name"].String() + " " + Literal(piece["matchFlags"]) + " ";
  }
  EXPECT_EQ(pieces, "Inner_h_Blue 1 Bursts_v_Red 8 Bursts_v_Wild 4294967295 ");
}

TEST_F(FeatureSetTest, AJailedStarstoneIsFreedBeforeItConnects) {
  const Value jailed = MakeStarstone("Stars", 2, true);
  // Names may hold blanks: the second line is the mix "Force Link 2" with a piece of flags 2 that
  // leads to "Link 2".
  EXPECT_EQ(Chain(jailed), "Stars 2>Stars\nForce Link 2 2>Link 2\nLink 2 2>Link 2\n");
  // The event waits until no "Stars" and no "Force Link 2" are left on the board.
  EXPECT_EQ(Literal(jailed[1]["events"]), R"({{eventType = "population", count = 0, comparator = "equals", )"
                                          R"(newDelay = -1, gemType = {spawnTypes = {"Stars", "Force Link 2"}}}})");
  EXPECT_FALSE(jailed[2]["events"]);  // always on, so that the last jailed one is freed too
  EXPECT_EQ(jailed[3]["events"][2]["newDelay"], Value(0));
  // Without a jail there is nothing to free, and the single mix is enough.
  EXPECT_EQ(Chain(MakeStarstone("Stars", 2)), "Stars 2>Stars\n");
}

TEST_F(FeatureSetTest, GoalTargetsReplaceTheirColor) {
  // The plain piece stays in the list with weight 0, and its twin with the target icon takes the
  // whole weight of 12.
  EXPECT_EQ(Literal(OverrideWithGoalTarget(7, 12)),
            R"({{name = "Wild", matchFlags = 4294967295, weight = 0}, )"
            R"({name = "WildGoalTargets", matchFlags = 4294967295, icon = "Icon_GoalTarget", )"
            R"(weight = 12}})");
  // 7, the wildcard, is the last color; a number beyond it gives an empty list.
  EXPECT_EQ(OverrideWithGoalTarget(8).AsRecord().Length(), 0u);
}
