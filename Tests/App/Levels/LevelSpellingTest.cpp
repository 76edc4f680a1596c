// Level data carries along what nobody knows, so a misspelt word in it would be silent. Here are the words that mean
// something, and every written level is held against them.
#include <gmock/gmock.h>

#include <regex>

#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Patterns/LevelPatterns.h"
#include "App/Scripts/Levels/Patterns/SharedPatterns.h"
#include "Host/Board/Definition.h"
#include "Host/Core/Globals.h"
#include "Tests/GameTest.h"
#include "Tests/Spelling.h"

namespace {

// The words of one kind, as a regular expression.
class Words {
 public:
  // Groups in the expressions serve only to join alternatives, so nosubs spares the captures.
  Words(const char* kind, const std::string& words) : kind(kind), words_(words, std::regex::nosubs) {}

  // The whole word must match, not a part of it. Each different word is matched once: try_emplace
  // adds it with false, and only a new one goes through the expression.
  bool Has(const std::string& word) const {
    const auto [known, isNew] = answers_.try_emplace(word);
    if (isNew) known->second = std::regex_match(word, words_);
    return known->second;
  }

  // Stands in the message, as in "unknown flag hasStnes".
  const char* const kind;

 private:
  std::regex words_;
  // Mutable because the word lists are constants and Has must still remember its answers.
  mutable std::map<std::string, bool> answers_;
};

// The keys at the top of a definition. What lies below Features, goals and Properties has lists of
// its own.
const Words kDefinitionFields(
    "field",
    "levelName|resource|hidden|introScript|outtroScript|onlyShowCutsceneOnce|Features|tricks|boosts|Properties|goals|"
    "expectedScore|ownPatterns|timeLimitInSeconds");

const Words kFlags(
    "flag",
    "(large|regular|normal)Board|splashMode|modeSpins[0-9]+|gemTypes[1-6]|treasureChest|missingSquares|has("
    "Amber|Balloons|Barrels|BarrelsOfFun|Bedrock|Bombs|Boomerangs|Boulders|Chests|Coconuts|ColoredKeyGems|Coverage|"
    "Crates|DarkGems|Elevators|Fences|FloorBombs|GemEaters|GiftBoxes|Ice|IceMakers|InedibleGems|JailedSquares|Lasers|"
    "Lava|Links|LockedGifts|LockedLasers|Locks|Makers|MarkedGems|MissingReels|MissingSquares|OrangeGems|PatternGems|"
    "Portals|Rings|Safes|Steel|SteelBoulders|SteelGlass|Stones|Switches|Targets|Torches|Tornadoes|Totems|Treasure|"
    "VaultKeys|VineGenerators|Vines|WingedGems)");

// Alternatives carry the capital along: "(additionalI|i)nitialPatterns" takes initialPatterns and
// additionalInitialPatterns, but not additionalinitialPatterns.
const Words kProperties(
    "property",
    "(additionalI|i)nitialPatterns|(additionalN|n)amedPatterns|(additionalR|r)egularPlacements|additionalNamedMixes|"
    "(board|reel)(PieceMix|Mixes)|(addTo|override|multiply)(Board|Reel)PieceMix|spawnGemOnBreak|"
    "(useM|m)issing(Squares|Reels)|(useS|s)teelGlass|steelGlassVariant|patternsAreSpreaders|patternSkin|portals|"
    "spreadSpeed_(Ice|Vines|Lava)|gemsMoveDiagonally|endGameProperties");

// Of mixes, events, entries, pieces and filters.
const Words kFields(
    "field",
    "name|delay|events|cooldowns|shuffle|weight|frequencies|inactiveForInitialPlacement|"
    "eventType|count|comparator|gemType|newDelay|targetMix|reset|patterns|incrementGoal|cool[dD]own|setCooldowns|"
    "patternName|isPatternSet|entryName|(replace|add|clear)Pieces|filter|retry|randomAdditionalPositions|"
    "matchFlags|anyOneMatchFlag|specials|(piece|cancel|spread|augment|has)Specials|spawn(Below)?Types|isGemSpawner|"
    "(cancelsS|s)kinVariant|wingVariant|icon|matchPatterns|extraHits|turnsToLoss|(initialT|t)urnsToVanish|"
    "(extra|total)Spawns|movement(s|Flags|Group)|matchRequirement|gemEater(Cooldown|Delay)?|"
    "spreadingPatternsDeadzones");

const Words kSkins(
    "skin",
    "Default|Acorn|Barrel|BedRock(_Vault)?|CasinoSafe|Cobweb|ColorBarrel|Discoball|Dragonfly|IceMaker|Lantern|Nature2?|"
    "Opal|RealBarrel|RopeFence|SharkEater|Silver|Spooky|Stone|WaterAmber|Mars(Boulder|Chest|Stone)|"
    "LockedGift_Jungle(Gold)?|LockedLaser[HV](_Rotating)?|(Dungeon|Jungle|Whimsy)?Laser[HV]|"
    "(Construction|Magic|Mine)(Fancy|Freight)?Elevator|"
    "(Dungeon|Egypt|Japan|Jungle|Rusty|Whimsy)(Steel|Maker|FlippedMaker)|"
    "(Casino|Dungeon|Egypt|Japan|Jungle|Opal|Silver|Space|Whimsy|Wood)?Switch[1-3]?_(On|Off|Toggle)|"
    "Link[1-6](_Jailed)?|Totem(End|Curve|T|Line|Cross|Torch)[1-4](_Correct|_Immobile)?");

// The first alternative is empty, so an icon may be given as an empty text.
const Words kIcons(
    "icon",
    "|Icon_(Blank[1-3]|Gem(Blue|Green|Purple|Red|Yellow|Orange)(_Vault)?|GoalTarget|Jackhammer|Maker_(On|Off)|Marked|"
    "PickAxe|TotemRight[0-9]+|TotemWrong|VaultKey)");

const Words kPortals("portal", "Portal(Entrance|Exit)_(1|Aqua|Blue|Green|Purple|Red|Yellow)");

std::vector<Value> ListOf(const Value& list) { return As<std::vector<Value>>(list); }

// "applySkinVariant" switches "skinVariant".
std::string WithoutSwitch(std::string key) {
  constexpr std::string_view kApply = "apply";
  // A bare "apply" stays as it is, for nothing would be left whose first letter could be lowered.
  if (!key.starts_with(kApply) || key == kApply) return key;
  key.erase(0, kApply.size());
  key[0] = static_cast<char>(std::tolower(key[0]));
  return key;
}

// Siblings differ in a number, a capital or their last letter: "_Stones1", "_LaserH", "_Link1a".
bool LooksLikeASlip(std::string_view a, std::string_view b) {
  const auto [inA, inB] = std::ranges::mismatch(a, b);
  // At most one letter is left in both from the first difference on, so these are siblings. This
  // must come before the iterators are read below: when one name is the other plus a letter, one
  // of them is at its end.
  if (a.end() - inA <= 1 && b.end() - inB <= 1) return false;
  // A digit or capital at the first difference also marks siblings, as in "_Link1a" and "_Link2a".
  // "_Stnes" and "_Stones" part at "n" and "o", both small, and count as a slip.
  return IsOneLetterAway(a, b) && std::islower(*inA) && std::islower(*inB);
}

// Reads one level and returns its slips as messages. The pattern names gathered on the way are not
// cleared, so every level needs a new Proofreader, or names of one level would be held against
// those of another.
class Proofreader {
 public:
  std::vector<std::string> Read(const Value& level) {
    CheckKeys(level, kDefinitionFields);
    CheckKeys(level["Features"], kFlags);
    CheckFields(level["goals"]["main"]);
    const Value properties = level["Properties"];
    // For the level itself both arguments are the same. The end game below is checked as
    // properties of its own, but with the level's beside them, because its factors may refer to
    // pieces of the level.
    CheckProperties(properties, properties);
    if (const Value endGame = properties["endGameProperties"]) {
      CheckProperties(endGame, properties);
      CheckReplaced(endGame, properties, "additionalNamedMixes", "name");
      CheckReplaced(endGame, properties, "additionalNamedPatterns", "entryName");
    }
    // Must come last, since the checks above gather the pattern names that it compares.
    CheckPatternNames(level);
    return std::move(slips_);
  }

 private:
  void Note(const std::string& what, const std::string& word) { slips_.push_back(what + " " + word); }

  void Check(const std::string& word, const Words& words) {
    if (!words.Has(word)) Note(std::string("unknown ") + words.kind, word);
  }

  void CheckKeys(const Value& record, const Words& words) {
    record.AsRecord().VisitKeyed([&](const Value& key, const Value&) { Check(key.String(), words); });
  }

  // Goes down through records within records. Keys that are no text are places in a list; they
  // aren't checked, but what they hold is.
  void CheckFields(const Value& value) {
    if (!value.IsRecord()) return;
    for (const auto& [key, field] : value.AsRecord().Entries()) {
      const std::string name = key.IsText() ? key.String() : "";
      if (key.IsText()) Check(WithoutSwitch(name), kFields);
      if (name.ends_with("Variant") && field.IsText()) Check(field.String(), kSkins);
      if (name == "icon") Check(field.String(), kIcons);
      if (name == "patternName") patterns_.insert(field.String());
      // Without its first letter the ending fits both "specials" and longer names such as
      // "pieceSpecials".
      if (!name.ends_with("pecials")) CheckFields(field);  // the board checks those
    }
  }

  void CheckProperties(const Value& properties, const Value& levelProperties) {
    CheckKeys(properties, kProperties);
    properties.AsRecord().VisitKeyed([&](const Value& key, const Value& value) {
      // A text directly among the properties is taken for a skin, as with patternSkin.
      if (value.IsText()) Check(value.String(), kSkins);
      // Read passes the end game to this method separately; going into it here would note its
      // slips twice.
      if (key != Value("endGameProperties")) CheckFields(value);
    });
    for (const Value& portal : ListOf(properties["portals"])) {
      // Items 3 and 4 name the entrance and the exit, so one wrong colour gives two messages.
      for (const int end : {3, 4}) Check(portal[end].String(), kPortals);
    }
    for (const std::string mix : {"Board", "Reel"}) CheckFactors(mix, properties, levelProperties);
  }

  // `mix` is "Board" or "Reel".
  void CheckFactors(const std::string& mix, const Value& properties, const Value& levelProperties) {
    // Gathers the names that a factor can apply to: the default gems, then the pieces of the mix,
    // its additions and its override, both here and in the level. A factor for any other name
    // would change nothing.
    std::set<std::string> pieces;
    for (const board::MixElement& gem : board::DefaultReelMix(Orange).elements) pieces.insert(gem.name.Text());
    // For "Board" the keys become boardPieceMix, addToBoardPieceMix and overrideBoardPieceMix;
    // only the first begins with a small letter.
    for (const std::string& key : {std::string(mix == "Board" ? "board" : "reel"), "addTo" + mix, "override" + mix}) {
      for (const Value& holder : {properties, levelProperties}) {
        for (const Value& piece : ListOf(holder.AsRecord().Get(key + "PieceMix"))) pieces.insert(ToText(piece["name"]));
      }
    }
    for (const Value& factor : ListOf(properties.AsRecord().Get("multiply" + mix + "PieceMix"))) {
      if (!pieces.contains(ToText(factor["name"]))) Note("factor for no piece", ToText(factor["name"]));
    }
  }

  // The end game replaces by name. What else it has must be used by something of its own.
  void CheckReplaced(const Value& endGame, const Value& properties, const char* list, const char* key) {
    for (const Value& part : ListOf(endGame[list])) {
      const Value name = part[key];
      const bool isMeant = name == "SpawnTotem3";  // of a test level, to try what comes of it
      // The level's properties include the end game, so a name is found at least once, in the part
      // itself. A second occurrence means that something else bears or uses it. Parts without a
      // name replace nothing and pass.
      if (name && !isMeant && Occurrences(properties, name) == 1) Note("end game replaces no", name.String());
    }
  }

  // Counts values at any depth that equal the text; keys don't count.
  static int Occurrences(const Value& value, const Value& text) {
    if (!value.IsRecord()) return value == text;
    int count = 0;
    for (const Record::Entry& entry : value.AsRecord().Entries()) count += Occurrences(entry.value, text);
    return count;
  }

  // A misspelt pattern is drawn like any other, so it shows only beside the one that was meant.
  void CheckPatternNames(const Value& level) {
    for (const std::string& name : patterns_) {
      for (const std::string& other : patterns_) {
        // The order of the names lets each pair through once and keeps a name from being compared
        // with itself.
        if (name >= other || !LooksLikeASlip(name, other) || FindSharedPattern(name)) continue;
        // Look-alikes pass only if the level gives both; otherwise one may be a misspelling of the
        // other.
        if (!GivenPattern(level, name) || !GivenPattern(level, other)) Note(name + " beside", other);
      }
    }
    if (const Value own = level[kOwnPatterns]) {
      own.AsRecord().VisitKeyed([&](const Value& name, const Value&) {
        // Cells drawn under a name that no entry asks for would never be laid, which hints at a
        // slip in either name.
        if (!patterns_.contains(name.String())) Note("cells for the unused pattern", name.String());
      });
    }
  }

  std::set<std::string> patterns_;
  std::vector<std::string> slips_;
};

class LevelSpellingTest : public GameTest {};

TEST_F(LevelSpellingTest, WrittenLevelsHaveNoSlips) {
  for (const std::string& name : WrittenLevels()) {
    EXPECT_THAT(Proofreader().Read(GlobalRecord("LevelDefs_Original").Get(name)), testing::IsEmpty()) << name;
  }
}

// Eleven slips give twelve messages, as the portal is noted at both ends. Right words stand beside
// some wrong ones to show that they pass: "_Stones2" is a sibling of "_Stones", Wild is a piece of
// the reels, and the end game's Gifts replaces a mix of the level.
TEST_F(LevelSpellingTest, EachKindOfSlipIsNamed) {
  Level level("Slips", {.land = 5, .spins = 5, .gems = 5, .features = "hasStnes", .stars = {1, 2, 3}});
  level.Set("expectedScor", 1);
  level.Property("spreadSpeed_Lva", {1});
  level.Put("_Stones", Stone().SkinVariant("MarsStne"));
  level.Put("_Stones2", Stone().Icon("Icon_Markd"));
  level.Mix("Gifts").Add(Stone().With("extraHit", 1));
  level.Entry("Clear", "_Stnes", Nothing);
  level.Picture("_Chests", {"...X..."});
  level.Portal({0, 1}, {1, 0}, "Pink");
  level.MultiplyReelPieceMix().Add(Gem(Wild).Name("Wild")).Add(Gem(Wild).Name("Wilds"));
  level.EndGame().Mix("Gifts").Delay(-1);
  level.EndGame().Mix("Gift").Delay(-1);
  EXPECT_THAT(Proofreader().Read(level.Definition()),
              testing::UnorderedElementsAre(
                  "unknown flag hasStnes", "unknown field expectedScor", "unknown property spreadSpeed_Lva",
                  "unknown skin MarsStne", "unknown icon Icon_Markd", "unknown field extraHit",
                  "Slips_Stnes beside Slips_Stones", "cells for the unused pattern Slips_Chests",
                  "unknown portal PortalEntrance_Pink", "unknown portal PortalExit_Pink", "factor for no piece Wilds",
                  "end game replaces no Gift"));
}

}  // namespace
