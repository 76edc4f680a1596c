// The level order as the tables that scripts read: `Levels`, `SideLevels`, `LevelDefs` and the index of names.

#include <algorithm>
#include <memory>
#include <set>

#include "App/Scripts/Levels/Definitions.h"
#include "App/Scripts/Levels/Generated/GeneratedLevels.h"
#include "App/Scripts/Levels/Generated/Titles.h"
#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Order/LandMap.h"
#include "App/Scripts/Levels/Order/LevelOrder.h"
#include "App/Scripts/Texts/Translations.h"
#include "Host/Board/LevelSettings.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(Map)

namespace {

// The function runs when the record is read, after its caller has returned, so what it needs must
// be captured by value or held by a shared pointer.
Value Later(std::function<Value()> make) { return Record::MadeLater(std::move(make)).get(); }

const char* CopyScreen(const Spot& spot) {
  return spot.kind == SpotKind::TreasureCave ? "GameScreen_TreasureCaveLevel" : "GameScreen_LabLevel";
}

// Of the definition that the spot plays, or plays a copy of.
const LevelHead& HeadAt(const Spot& spot) {
  // A copy is looked up by its source, since its own name, such as "Lab1_TreasureCave", need not
  // belong to any level module.
  const LevelHead* head = FindLevelHead(spot.IsCopy() ? spot.source : spot.definitionName);
  if (!head) throw Error(spot.definitionName + " is a copy of " + spot.source + ", but there is no such level");
  return *head;
}

// A copy has a screen of its own, and none of its source's scenes.
Value CopyOf(const Spot& spot) {
  // The fields are set on a copy, so the source keeps its own screen and scenes. The source must
  // be defined by the time this runs.
  const Value copy = GlobalRecord("LevelDefs_Original").Get(spot.source).AsRecord().Copy().get();
  copy.Set("resource", CopyScreen(spot));
  copy.Set("hidden", true);
  copy.Set("introScript", "");
  copy.Set("outtroScript", "");
  return copy;
}

// Starts from the land's screen, which a copy replaces with its own, and a level off the main path
// with its hidden screen if it has one. The board's size comes last and applies to all of them: a
// large level in land 12 gets "GameScreen_Land12_large", and a rerun of it
// "GameScreen_LabLevel_large".
std::string ScreenOf(const Spot& spot) {
  const LevelHead& head = HeadAt(spot);
  std::string screen = "GameScreen_Land" + std::to_string(spot.land);
  if (spot.IsCopy()) screen = CopyScreen(spot);
  else if (spot.kind != SpotKind::MainPath && head.hiddenScreen) screen = head.hiddenScreen;
  return head.board == Board::Large ? screen + "_large" : screen;
}

Value LevelSpotEntry(const Spot& spot) {
  const bool isOnPath = spot.kind == SpotKind::MainPath;
  const Value land = Lands::GetLand(spot.land);
  const Value entry = Table{
      {"definitionName", spot.definitionName},
      {"landNumber", spot.land},
      {"slotImage", land["slotImage"]},
      {"cellImage", land["cellImage"]},
      {"gameScreenResource", ScreenOf(spot)},
      {isOnPath ? "levelNumber" : "indexInLand", spot.number},
  };
  // Off the main path the number counts within the land, hence the other key above, and this one
  // tells at which main path level the spot branches off.
  if (!isOnPath) entry.Set("branchOrigin", spot.branchOrigin);
  if (spot.IsCopy()) {
    entry.Set("alias", spot.source);
    entry.Set("numericAlias", spot.source);
  }
  if (spot.kind == SpotKind::StaffPick) entry.Set("isStaffPick", true);
  return entry;
}

// A definition of a level module wins over a generated one, but not over a copy.
void Define(const Spot& spot) {
  const bool isDefined = FindLevelHead(spot.definitionName);
  if (spot.IsCopy()) {
    if (isDefined) LogLine("The level " + spot.definitionName + " is replaced by a copy of " + spot.source);
    // The spot is captured by value, because it may belong to a temporary order that is gone when
    // the copy is made.
    AddDefinition("LevelDefs_Original", spot.definitionName, [spot] { return CopyOf(spot); });
  } else if (!isDefined) {
    GenerateLevel(spot);
  }
}

// Spots are numbered from 1 in list order, so an entry's position in the record equals its spot's
// number.
Value EntriesOf(const std::vector<Spot>& spots) {
  const Value entries = new Record;
  for (const Spot& spot : spots) entries.AsRecord().Append(Later([spot] { return LevelSpotEntry(spot); }));
  return entries;
}

// Of two spots with one name, the later stays.
Value IndexOf(const LevelOrder& order) {
  const Value index = new Record;
  order.Visit([&](const Spot& spot) {
    // The third value tells how to read the first: {3, 1, false} is level 3 of the main path, {3,
    // 1, true} the third side spot of land 1. Side spots are visited last, so they win over main
    // path levels of the same name.
    index.Set(spot.definitionName, List{spot.number, spot.land, spot.kind != SpotKind::MainPath});
  });
  return index;
}

// What scripts change in the copies leaves the levels as they were written.
void PublishCopies() {
  // Publishes just the names that the originals hold at this moment, so every level must have been
  // defined before.
  SetGlobal("LevelDefs", new Record);
  const Ref<Record> originals = &GlobalRecord("LevelDefs_Original");
  originals->VisitKeyed([&](const Value& name, const Value&) {
    // The copy has to be deep: with a shallow one, a change in a nested table would reach the
    // original.
    AddDefinition("LevelDefs", name, [originals, name] { return DeepCopy(originals->Get(name)); });
  });
}

std::vector<std::string> TitlesLackingIn(const std::string& language) {
  // Several levels may share a title. The set names it once, and in sorted order.
  std::set<std::string> lacking;
  MakeLevelOrder(FindGlobal("TotalLands").Integer()).Visit([&](const Spot& spot) {
    if (spot.IsCopy()) return;
    const std::string& name = spot.definitionName;
    const std::string title = FindBlueprint(name) ? TitleOf(spot) : WrittenTitle(name, HeadAt(spot));
    if (!HasLevelTitle(title, language)) lacking.insert(title);
  });
  return {lacking.begin(), lacking.end()};
}

// The constant exists for its initializer, which registers the function. The number of lands is
// read later, when the function is called.
const bool tellsOfMissingTitles = AddToMissingTexts(TitlesLackingIn);

}  // namespace

// Definitions come first, then the tables of spots, then the published copies, which need the
// complete set of definitions. The order is held by a shared pointer because the records made
// later still read it after loading has ended.
ON_LOAD {
  const bool isOlderLand2 = static_cast<bool>(Config().Get("OldLand2"));
  const auto order = std::make_shared<LevelOrder>(MakeLevelOrder(FindGlobal("TotalLands").Integer(), isOlderLand2));
  // Treasure caves copy the newer land 2 in any case.
  if (isOlderLand2) std::ranges::for_each(MakeLevelOrder(2).levels, Define);
  order->Visit(Define);

  const Value sideLevels = new Record;
  for (size_t i = 0; i < order->sideLevels.size(); ++i) {
    // Captures the index along with the order, so that one land's list can be made without the
    // others. A land without side spots still gets a record, which keeps land n at position n.
    sideLevels.AsRecord().Append(Later([order, i] { return EntriesOf(order->sideLevels[i]); }));
  }
  SetGlobal("Level_Names_To_Spots", Later([order] { return IndexOf(*order); }));
  SetGlobal("Levels", Later([order] { return EntriesOf(order->levels); }));
  SetGlobal("SideLevels", sideLevels);
  PublishCopies();
  std::ranges::for_each(board::IdleLevelSettings(), LogFault);
}
