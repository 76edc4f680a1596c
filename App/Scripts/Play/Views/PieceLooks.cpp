// How a piece of the board's model looks. What would be left of it without its coat gives the body, by the first row
// that fits; coat, burst, icon and countdown are hung on that.

#include <algorithm>

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Splashes.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Format.h"
#include "Host/Core/Log.h"
#include "Host/Play/Scripts.h"
#include "Host/System/Module.h"

// Turns a piece of the board's model into an actor. BuildPieceView first works out which specials
// the piece has without its coat, and the first row of kBodies that fits them yields a table
// naming the body's templates. That one table then passes through AddColor, AddCoat, AddBurst,
// AddIcon and AddCountdowns, which write further entries into it, and is made into an actor at the
// end. The order counts, since later steps read what earlier ones wrote, such as the picture that
// Darken copies or the emblem that a bomb pushes aside.
MODULE(AppGameViews)

namespace {

using namespace board;

// A piece as the rows see it.
struct Bare {
  // Cancelled bits are taken away first and augmented ones added after, so a bit in both stays
  // set. Specials 0110 with cancelSpecials 0010 and augmentSpecials 1000 give 1100.
  explicit Bare(const Piece& whole)
      : piece(whole), specials((whole.specials & ~whole.cancelSpecials) | whole.augmentSpecials) {}

  // All the bits asked for must be set, while Bursts is content with one of its bits. To rule out
  // several specials, test them one by one: !Is(a | b) also holds when just one of the two is
  // missing.
  bool Is(Specials all) const { return (specials & all) == all; }
  // Finds the word anywhere in the skin's name, so "Totem" is found in "TotemTorch", too. A test
  // for the longer word has to come before one for the shorter.
  bool HasSkin(std::string_view part) const { return piece.skinVariant.Text().find(part) != std::string::npos; }
  bool HasColor() const { return piece.matchFlags != 0; }
  bool Bursts() const { return (specials & kBursts) != 0; }
  bool Holds() const { return !piece.spawnTypes.IsEmpty() || piece.isGemSpawner; }
  // The final hit counts as well, so extraHits 0 gives 1. `most` is the number of stages that are
  // drawn: extraHits 5 with most 3 gives 3.
  int Hits(int most) const { return std::min(piece.extraHits + 1, most); }
  // One hit has no digit, as in "Barrel" and "Barrel2". Kinds that number their first stage, such
  // as LockedGift1, use Hits instead.
  std::string Stage(int most) const { return Hits(most) > 1 ? std::to_string(Hits(most)) : ""; }

  // "" for a piece without a colour, or with several.
  std::string Color() const {
    // The place of the lowest set bit is the index of the name: flags 0100 give 2. That holds for
    // a single bit only, hence HasOneColor, and the bound keeps a bit past the named colours from
    // reading beyond the table.
    const int number = std::countr_zero(piece.matchFlags);
    return piece.HasOneColor() && number < kGemColors ? kGemColorNames[number] : "";
  }

  // The first of these words that its skin holds, or "".
  std::string Skin(std::initializer_list<const char*> words) const {
    // The order of the words decides, not their place in the skin, so a caller lists first what
    // shall win.
    const auto found = std::ranges::find_if(words, [&](const char* word) { return HasSkin(word); });
    return found == words.end() ? "" : *found;
  }

  // A reference, so the piece must outlive this object.
  const Piece& piece;
  // The specials without the coat. What the piece has at present stays in piece.specials, which
  // AddCoat and AddCountdowns also read.
  Specials specials;
};

// GamePieceView brings the common size, the second template the picture and the flags. `kind` must
// be, to the letter, a name that PieceViews.cpp gives to DefinePiece, with its trailing underscore
// where it has one.
Value Look(const std::string& kind, const Value& more = {}) {
  return With(Table{{"resources", {"GamePieceView", "Gems_" + kind + "GamePieceView"}}}, more);
}

// A small gem, for things whose colour alone would tell what they match.
Value Emblem(const Bare& bare, Point offset = {}, double size = 22) {
  // Without match flags there is nothing to tell, and the entry stays empty. Flags that name no
  // single colour get the wild gem.
  if (!bare.HasColor()) return {};
  const std::string image = bare.Color().empty() ? "Wildgem.png" : "Gem" + bare.Color() + ".png";
  return PlacedImage(image, Center, offset, Table{{"size", {size, size}}, {"zorder", 1}});
}

// Empty if there is no single colour to name, so that no file name with a missing colour is made
// up.
Value InItsColor(const Bare& bare, const std::string& thing) {
  return bare.Color().empty() ? Value() : Value(thing + "_" + bare.Color() + ".png");
}

// The whole of matchFlags is compared, so a piece that matches diamonds among other things is not
// drawn as a diamond but goes on to the wildcards.
Value Gem(const Bare& bare) {
  if (bare.piece.matchFlags == kDiamond) {
    return Look("Diamond", Table{{"tag", "DIAMOND"}, {"Aura", Resource("DiamondGemDecoration")}});
  }
  if (bare.piece.matchFlags == kKeyGem) {
    return Look("Key", Table{{"tag", "KEY"}, {"Aura", Resource("KeyGemDecoration")}});
  }
  // One of the kColorClears bits is enough for the super gem.
  if (bare.Color().empty()) return Look(bare.specials & kColorClears ? "WildcardSuperGem" : "Wildcard");
  // AddColor knows a plain gem by this very file name. Change the two together.
  return Look("Gem", Table{{"image", "Gem" + bare.Color() + ".png"}});
}

// A digit from 1 to 4 anywhere in the skin is the stage, and a skin without one is at stage 1. As
// the words are single digits, stoi cannot fail.
int StageOfTotem(const Bare& bare) {
  const std::string digit = bare.Skin({"1", "2", "3", "4"});
  return digit.empty() ? 1 : std::stoi(digit);
}

// Its flame grows with its stage.
Value Torch(const Bare& bare) {
  const int stage = StageOfTotem(bare);
  // Stages 1 to 4 give an alpha of 0, 45, 90 and 255: unlit, two faint steps, then the full flame.
  const Value flame = Filling("Torch_On.png", Table{{"alpha", stage == 4 ? 255 : 45 * (stage - 1)}});
  return Look("Torch", Table{{"skinVariant", bare.piece.skinVariant.Text()}, {"Flame", flame}});
}

// Its groove makes a quarter turn with each stage, and glows where it stands right.
Value Totem(const Bare& bare) {
  // "TotemT" is also the beginning of "TotemTorch", but the torches' row in kBodies comes first. A
  // skin without one of these shapes is a cross.
  const std::string shape = bare.Skin({"TotemEnd", "TotemCurve", "TotemLine", "TotemT"});
  const bool isRight = bare.piece.icon.Text().starts_with("Icon_TotemRight");
  const std::string groove = (shape.empty() ? "TotemCross" : shape) + (isRight ? "_Correct.png" : ".png");
  return Look("Totem", Table{
      {"image", bare.HasSkin("Immobile") ? "Totem_Immobile.png" : "Totem.png"},
      {"Groove", Filling(groove, Table{{"rotationAngle", Degrees(90 * (StageOfTotem(bare) - 1)).AsValue()}})},
  });
}

// "Toggle" is asked before "_On", so a skin with both words is a toggle. The jungle's lit switch
// has a name of its own, just as DefineSwitches registers it.
Value Switch(const Bare& bare) {
  const std::string skin = bare.Skin({"Dungeon", "Egypt", "Japan", "Jungle", "Silver", "Space", "Whimsy", "Wood"});
  const char* const on = skin == "Jungle" ? "ToggleOn" : "On";
  return Look(skin + "Switch" + (bare.HasSkin("Toggle") ? "Toggle" : bare.HasSkin("_On") ? on : "Off"),
              Table{{"skinVariant", skin}});
}

// Compared as a whole: a single special more than kFreeStarstone puts the stone behind bars.
Value Starstone(const Bare& bare) {
  const std::string gem = bare.Color().empty() ? "Wildgem" : "Gem" + bare.Color();
  return Look(bare.specials == kFreeStarstone ? "Link" : "JailedLink", Table{
      {"linkNumber", bare.piece.matchFlags},
      {"GemHolder", Table{{"image", gem + ".png"}}},
      {"MatchedGem", Table{{"image", gem + (bare.Color().empty() ? ".png" : "_Lit.png")}}},
  });
}

// Mobile means an express here, not wings, which is why AddCoat leaves pieces with MatchAtTop out.
// The mine's elevator has one look for both.
Value Elevator(const Bare& bare) {
  const std::string express = bare.Is(Mobile) ? "Express_" : "";
  if (bare.Is(Valuable)) return Look("Elevator_Fancy_" + express, Table{{"isMagicElevator", bare.HasSkin("Magic")}});
  return Look(bare.HasSkin("Mine") ? "Mine_Elevator_Freight_" : "Elevator_Freight_" + express);
}

Value Maker(const Bare& bare) {
  return Look(bare.Skin({"Dark", "Whimsy", "Space", "Japan"}) + (bare.Is(FallUp) ? "FlippedMaker" : "Maker"));
}

Value Cargo(const Bare& bare) {
  if (bare.Is(Valuable)) return Look(bare.Skin({"Mars", "Opal", "Party"}) + "Chest");
  const std::string shell = bare.Skin({"Acorn", "Discoball"});
  return Look(shell.empty() ? "Coconut" : shell, Table{{"skinVariant", shell}});
}

// "Gold" also finds "Golden", and the template's name uses the longer word. Each stage has its
// number, from LockedGift1 to LockedGift3.
Value LockedGift(const Bare& bare) {
  const std::string skin = bare.HasSkin("Gold") ? "Golden" : bare.Skin({"Jungle"});
  return Look(skin + "LockedGift" + std::to_string(bare.Hits(3)), Table{{"skinVariant", skin}});
}

// The arrows tell where it fires.
Value Laser(const Bare& bare) {
  // Both directions are tested first, since a laser that has both would also pass the test for the
  // vertical one. What has neither of these looks horizontal.
  const char* const arrows = bare.Is(HorizontalSplash | VerticalSplash) ? "Plus.png"
                             : bare.Is(VerticalSplash)                  ? "Vertical.png"
                                                                        : "Horizontal.png";
  // AddBurst takes the entry "Arrows" as the sign of a laser and hangs no splash on it, so it must
  // be set for the locked kind, too.
  const Value marks = Table{{"Arrows", Filling(arrows)}, {"Emblem", Emblem(bare)}};
  if (bare.Is(TransferOnCover)) {
    return Look("LockedLaser", With(marks, Table{{"skinVariant", bare.piece.skinVariant.Text()}}));
  }
  const std::string color = bare.Color().empty() ? "Wild" : bare.Color();
  const std::string image = bare.Skin({"Dungeon", "Jungle", "Whimsy"}) + "Laser_" + color + ".png";
  return Look("Laser", With(marks, Table{{"image", image}, {"laserColor", color}}));
}

Value Lock(const Bare& bare) {
  return Look(bare.HasSkin("Opal") ? "OpalLock" : "Lock",
              Table{{"image", InItsColor(bare, "Lock")}, {"Emblem", Emblem(bare, {0, 6})}});
}

// The dial turns by the share of steps before the present one: step 3 of 4 gives 360 * 2 / 4 = 180
// degrees. Steps 0 and 1 both leave it upright, and a safe without steps is kept from a division
// by zero.
Value Safe(const Bare& bare) {
  const std::string skin = bare.Skin({"Casino", "Opal", "Jungle"});
  const int steps = bare.piece.totalSpawns, step = bare.piece.extraSpawns;
  return Look("Safe", Table{
      {"image", skin.empty() ? "Safe.png" : skin == "Opal" ? "Safe_Opal.png" : "Safe_Golden.png"},
      {"skinVariant", skin},
      {"isLastSafe", bare.Is(Valuable)},
      {"extraSpawns", step},
      {"totalSpawns", steps},
      {"Dial", Table{{"rotationAngle", Degrees(steps > 0 ? 360.0 * std::max(0, step - 1) / steps : 0).AsValue()}}},
      {"GemHolder", Table{{"IconDecoration", Emblem(bare)}}},
  });
}

// Gives the entries without a template, because they serve twice: for the empty balloon as a body,
// and for the balloon that AddCoat hangs on a piece. A lantern has no coloured picture, so its
// colour is told by balloonColor alone.
Value Balloon(const Bare& bare) {
  const bool isLantern = bare.HasSkin("Lantern");
  return Table{{"image", isLantern ? Value("Lantern.png") : InItsColor(bare, "Balloon")},
               {"skinVariant", isLantern ? "Lantern" : ""}, {"balloonColor", bare.Color()}};
}

// Replaces just the picture inside the decoration's `actualWings`. Other variants keep the one
// from the template.
Value Wings(const Piece& piece) {
  if (piece.wingVariant != Name("Dragonfly")) return {};
  return Table{{"actualWings", Table{{"image", "Wings_Dragonfly.png"}}}};
}

// Each test narrows what the next may assume: after the cannonball the piece is fixed, and after
// the fence it stops splashes.
Value Steel(const Bare& bare) {
  if (bare.HasSkin("BedRock")) return Look(bare.HasSkin("Vault") ? "Vault" : "BedRock");
  if (!bare.Is(DontMoveDown)) return Look("Cannonball");
  if (!bare.Is(BlockSplash)) return Look("Fence");
  if (bare.Is(Valuable) && bare.piece.turnsToVanish < 0) return Look("GoldBar");  // a tornado's are valuable, too
  // A frozen piece that spreads is not taken for an ice maker, unless its skin says so. The ice
  // maker's picture then replaces that of the skin.
  const bool makesIce = (bare.piece.spreadSpecials != 0 && !bare.piece.iced) || bare.HasSkin("IceMaker");
  const std::string skin = bare.Skin({"Dungeon", "Egypt", "Japan", "Rusty"});
  return Look("Steel", Table{{"image", makesIce ? "IceMaker.png" : skin + "Steel.png"}});
}

// Spooky and Nature are boxes even when they hold nothing. Others are boxes if they hold something
// and their skin doesn't call them stone. Boxes leave out the digit of stage 1, while stones run
// from StoneHit1_ to StoneHit4_.
Value Stone(const Bare& bare) {
  const std::string box = bare.Skin({"Spooky", "Nature"});
  if (!box.empty() || (bare.Holds() && !bare.HasSkin("Stone"))) return Look(box + "GiftBox" + bare.Stage(3));
  return Look(bare.Skin({"Mars"}) + "StoneHit" + std::to_string(bare.Hits(4)) + "_");
}

// The names mislead: the template "Barrel" shows a boulder, and "RealBarrel" a barrel. The opal
// boulder has no second stage.
Value Boulder(const Bare& bare) {
  if (bare.HasSkin("Opal")) return Look("OpalBoulder");
  const bool isBarrel = bare.Holds() || bare.HasSkin("Barrel");
  return Look((bare.HasSkin("Mars") ? "MarsBoulder" : isBarrel ? "RealBarrel" : "Barrel") + bare.Stage(2));
}

using B = const Bare&;

// The first fit wins, so the narrow rows stand above the wide ones. TotemTorch must precede Totem,
// and Laser must precede LockedGift, since a locked laser has TransferOnCover as well. Gem takes
// whatever has match flags, so the rows below it see only pieces without them. A new row belongs
// above the first one that would also accept its pieces.
constexpr struct {
  bool (*fits)(B);
  Value (*look)(B);
} kBodies[] = {
    {[](B b) { return b.Is(SpreadAndConsume); },
     [](B b) { return Look(b.Is(Valuable) ? "MultiLava" + std::to_string(b.Hits(3)) : "Lava"); }},
    {[](B b) { return b.HasSkin("TotemTorch"); }, Torch},
    {[](B b) { return b.HasSkin("Totem"); }, Totem},
    {[](B b) { return b.HasSkin("Switch"); }, Switch},
    {[](B b) { return b.specials == kFreeStarstone || b.HasSkin("Link"); }, Starstone},
    {[](B b) { return b.Is(StealOnCover); }, [](B) { return Look("Boomerang"); }},
    {[](B b) { return !b.piece.spawnBelowTypes.IsEmpty() || (b.HasSkin("Maker") && !b.HasSkin("Ice")); }, Maker},
    {[](B b) { return b.Is(MatchAtTop); }, Elevator},
    {[](B b) { return b.Is(MatchAtBottom); }, Cargo},
    {[](B b) { return b.Bursts() && b.Is(DontMoveDown | ForbidClearEverything) && !b.Is(AlwaysSpreadAdjacent); },
     Laser},
    {[](B b) { return b.Is(TransferOnCover); }, LockedGift},
    {[](B b) { return b.Is(DontMoveDown | SplashImmune) && !b.Is(CantCover); }, Lock},
    {[](B b) { return b.HasColor() && b.Is(DontMoveDown | SplashImmune); }, Safe},
    {[](B b) { return b.HasColor() && b.Is(ForbidClearEverything); },
     [](B b) { return Look("RealBarrel" + b.Stage(2), Table{{"image", InItsColor(b, "Barrel")}}); }},
    {[](B b) { return b.Is(FallUp) && !b.Is(SplashImmune) && !b.Is(SpreadAdjacent); },
     [](B b) { return Look("EmptyBalloon", With(Balloon(b), Table{{"Emblem", Emblem(b, {0, -4})}})); }},
    {[](B b) { return b.HasColor(); }, Gem},
    {[](B b) { return b.Is(SplashImmune); }, Steel},
    {[](B b) { return b.Is(DontMoveDown | BlockSplash); }, Stone},
    {[](B b) { return b.Is(DontMoveDown); }, [](B) { return Look("Crate"); }},
    {[](B b) { return b.Is(CantCover) || b.piece.HasCoat(); }, Boulder},
};

// A piece with match flags fits the row of Gem at the latest, so only one without them can get
// past the loop. It is logged and drawn as a boulder, so that the board still has a view for it.
Value Body(const Bare& bare) {
  for (const auto& [fits, look] : kBodies) {
    if (fits(bare)) return look(bare);
  }
  LogFault(Format("A piece without a color, with the specials %d and the skin \"%s\", has no look.",
                  {bare.specials, bare.piece.skinVariant.Text()}));
  return Look("Barrel");
}

// The name serves both as the template and as the entry under which the decoration hangs, so
// hanging the same one twice replaces it. `look` is a handle: though it is const, Set changes the
// table that the caller holds.
void Hang(const Value& look, const char* decoration, const char* flag = nullptr, const Value& more = {}) {
  look.Set(decoration, With(Table{{"resource", decoration}}, more));
  if (flag) look.Set(flag, true);
}

// Only noted here. BuildPieceView multiplies it into the scale of the finished view.
void Shrink(const Value& look, double factor) { look.Set("coatScale", factor); }

// Reads the picture through TemplateValue, as a diamond, for one, names it only in its template.
// It is read after AddColor, so a special gem keeps its special picture. The piece's own picture
// becomes invisible, and smaller or hidden copies stand in for it.
void Darken(const Value& look) {
  const Value image = TemplateValue(look, "image");
  look.Set("isSappedGem", true);
  look.Set("alpha", 0);
  const Value aura = Filling("Sapped_Aura.png", Table{{"scripts", {"PulseAura"}}});
  look.Set("Overlay", Filling("Sapped.png", Table{{"zorder", -1}, {"Aura", aura}}));
  look.Set("RegularGem", Filling(image, Table{{"extraScale", 0.6}, {"alpha", 200}}));
  look.Set("BrightGem", Hidden(Filling(image, Table{{"shaderType", "SHADERTYPE_ADDITIVEALPHABLEND"}})));
}

// Ice over another coat shows only the ice, since one hit breaks all that it finds.
void AddCoat(const Value& look, const Bare& bare) {
  // One coat is shown, the first that fits. Ice, vines and darkness leave at once, and the chain
  // after them ends with the jail, which is what remains for a coat on a piece with match flags.
  const Piece& piece = bare.piece;
  const Specials coat = piece.cancelSpecials;
  if (piece.iced) return Hang(look, "IceGemDecoration", "isIce");
  // Vines may lie in the coat or in the piece's own specials, so both are asked.
  if ((coat | piece.specials) & SpreadCancelSpecials) return Hang(look, "VinesGemDecoration", "isVines");
  if (coat & AlwaysSpreadAdjacent) return Darken(look);
  if (coat & FallUp) {
    Hang(look, "BalloonsGemDecoration", "isBalloons", Balloon(bare));
    Shrink(look, 0.7);
  } else if ((coat & Mobile) || (bare.Is(Mobile) && !bare.Is(MatchAtTop))) {
    // Wings can be the coat or belong to the bare piece itself.
    Hang(look, "WingedGemDecoration", "isWinged", Wings(piece));
    Shrink(look, 0.7);
  } else if (coat & Inedible) {
    // The entry has another name than its template, which Hang could not do.
    look.Set("InedibleBarDecoration", Table{{"resource", "InedibleBarGemDecoration"}});
    look.Set("isInedible", true);
    Shrink(look, 0.7);
  } else if (coat && piece.cancelsSkinVariant == Name("WaterAmber")) {
    Hang(look, "WaterAmberGemDecoration", "isAmber");
    Shrink(look, 0.8);
  } else if ((coat & SpreadAdjacent) || (coat && !bare.HasColor())) {
    Hang(look, "AmberGemDecoration", "isAmber");
  } else if (coat) {
    // With hits to spare the jail is a double one, and the flag tells the scripts which of the two
    // it is.
    const bool isDouble = piece.extraHits > 0;
    Hang(look, isDouble ? "DoubleJailedGemDecoration" : "JailedGemDecoration", isDouble ? "isJailed2" : "isJailed");
  }
}

// The aura tells that the next hit sets it off.
void AddBurst(const Value& look, const Bare& bare) {
  const Value aura = Table{{"visible", !bare.piece.HasCoat() && bare.piece.extraHits == 0}};
  if (bare.specials & kColorClears) Hang(look, "SuperMatchGemDecoration", nullptr, aura);
  // The burst bits must equal those of a row exactly. A piece that doesn't burst, or in a way the
  // table doesn't list, gets no decoration, and the end of the table is never read.
  const auto splash = std::ranges::find(kSplashKinds, bare.specials & kBursts, &Splash::specials);
  if (splash == std::end(kSplashKinds) || look["Arrows"]) return;
  Hang(look, splash->decoration);
  Hang(look, splash->aura, nullptr, aura);
  look.Set("isVerticalSplash", splash->Is(VerticalSplash));
  look.Set("isHorizontalSplash", splash->Is(HorizontalSplash));
  look.Set("isAreaSplash", splash->Is(AreaSplash));
}

void AddIcon(const Value& look, const Bare& bare) {
  const std::string& icon = bare.piece.icon.Text();
  if (icon.empty() || icon.starts_with("Icon_Totem")) return;  // those only mark what the rules count
  if (icon == "Icon_GoalTarget" && !bare.HasColor()) return;   // an obstacle was laid on the gem
  // The name comes from outside this code, so one that is unknown is logged, and the piece is
  // built without an icon.
  if (!FindTemplate(icon)) return LogFault("There is no icon " + icon + " for a piece.");
  look.Set("IconDecoration", Resource(icon));
  look.Set("isMarkedGem", icon == "Icon_Marked");
  look.Set("isGoalTarget", icon == "Icon_GoalTarget");
  look.Set("isVaultKey", icon == "Icon_VaultKey");
  // The vault key and the jackhammer count as pickaxes, too, so a vault key carries both flags.
  look.Set("isPickAxe", icon == "Icon_VaultKey" || icon == "Icon_PickAxe" || icon == "Icon_Jackhammer");
}

void AddCountdowns(const Value& look, const Bare& bare) {
  const Piece& piece = bare.piece;
  // A count of 0 is still a countdown; below 0 there is none. The new emblem is smaller, sits off
  // the centre, and has zorder 3 where the bomb has 2.
  if (piece.turnsToLoss >= 0 && look["Emblem"]) {  // the bomb would hide it, and with it the colour
    look.Set("Emblem", With(Emblem(bare, {13, 13}, 20), Table{{"zorder", 3}}));
  }
  // The floor bomb goes first, so a piece with both is shown as one. Its special is read from the
  // piece as it is, coat or no coat.
  if (piece.specials & ExplodeAtBottom) Hang(look, "FloorBombDecoration", "isFloorBomb");
  else if (piece.turnsToLoss >= 0) Hang(look, "BombDecoration", "isBomb");
  if (piece.turnsToVanish < 0) return;
  Hang(look, "TornadoDecoration_Front", "isTornado");
  Hang(look, "TornadoDecoration_Back");
}

void AddColor(const Value& look, const Bare& bare, bool isSpecial) {
  const std::string color = bare.Color();
  if (color.empty()) return;
  look.Set("matchColor", color);
  if (!isSpecial) return;
  look.Set("specialType", "Special" + color);
  // Only a body that still shows the plain gem changes its picture. A lock or a safe of that
  // colour keeps its own and gets no more than specialType.
  if (TemplateValue(look, "image") != Value("Gem" + color + ".png")) return;
  look.Set("isSpecial", true);
  look.Set("image", "GemSpecial" + color + ".png");
  look.Set("Emblem", Emblem(bare, {13, 13}, 20));
}

}  // namespace

// `isSpecial` where gems of its colour yield special gems. `scale` is that of a piece without a coat in its place.
FUNCTION(Actor, BuildPieceView, Carried<Piece> piece, bool isSpecial, double scale) {
  // `bare` refers to the piece that the parameter holds, which lasts until the function returns.
  const Bare bare(*piece);
  const Value look = Body(bare);
  AddColor(look, bare, isSpecial);
  AddCoat(look, bare);
  AddBurst(look, bare);
  AddIcon(look, bare);
  AddCountdowns(look, bare);
  const Actor view = CreateInstance(look);
  // A piece at scale 0.9 in a balloon rests at 0.9 * 0.7 = 0.63. The value is stored before
  // RestScale is asked for the view's scale.
  view["restScale"] = scale * (look["coatScale"] ? look["coatScale"].Number() : 1);
  view.extraScale = RestScale(view);
  // The turns are shown on the finished actor, as the decorations are mere table entries until
  // then.
  if (piece->turnsToLoss >= 0) ShowBombAtRest(view, piece->turnsToLoss, piece->justArmed);
  if (piece->turnsToVanish >= 0) ShowTornadoAtRest(view, piece->initialTurnsToVanish, piece->turnsToVanish);
  return view;
}
