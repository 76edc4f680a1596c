// The templates of pieces, `Gems_<Kind>GamePieceView`, and of what is hung on them. The board's scripts choose their
// effects by the flags `is<Kind>`, and change a piece's look by applying another of these. Which piece gets which
// stands in PieceLooks.cpp.

#include <sstream>

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Play/Splashes.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Format.h"
#include "Host/Core/Random.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Script.h"

// Registers by name the templates from which pieces and their decorations are made. When the
// module loads, a table of plain pieces and one function for each family with skins or stages feed
// DefinePiece, which builds the names that Look in PieceLooks.cpp puts together again. Icons and
// splashes are registered in the same way, while auras, coats and countdowns are templates of
// their own, made from small shared helpers. Many parts start hidden or paused and wait for a
// script to show them. A kind or an entry renamed here must be renamed where it is asked for.
MODULE(AppGameViews)

TEMPLATE(GamePieceView) {
  // The size holds whatever picture is set later, so a new look never changes how much room a
  // piece takes.
  return Table{{"resource", "Actor"}, {"size", {50, 50}}, {"resizeOnSetImage", false}};
}

namespace {

// The flags are words with spaces between them.
void DefinePiece(const std::string& kind, const std::string& image, const std::string& flags, const Value& more = {}) {
  // The flags are set after `more`, so a flag wins over an entry of the same name. The reading
  // skips spaces at either end, and an empty string sets no flag, which lets callers join words
  // without care.
  const Value piece = With(Table{{"resource", "Actor"}, {"image", image}}, more);
  std::istringstream words(flags);
  for (std::string flag; words >> flag;) piece.Set(flag, true);
  DefineTemplate("Gems_" + kind + "GamePieceView", piece);
}

// Lies behind the piece and begins to turn once it is spawned. The speed is captured by value,
// since the function runs long after this one has returned.
Value Aura(const char* image, double alpha, double speed) {
  return PlacedImage(image, Center, {}, Table{
      {"alpha", alpha},
      {"zorder", -1},
      {"OnPostSpawn", [speed](Actor self) { RotateAtSpeed(self, Revolutions(speed)); }},
  });
}

// `effect` is the file's name without its ending. The trail gives off nothing until it is resumed.
Value PausedTrail(const std::string& effect) {
  return Table{{"class", "hgeParticleSystemActor"}, {"file", effect + ".orvo_particle"}, {"alignment", Center},
               {"paused", true}};
}

// At 56 it stands out by 3 on each side of a piece of 50, so a rim is seen although it lies
// behind. It starts hidden.
Value Glow(const char* image = "Glow.png") {
  return Hidden(PlacedImage(image, Center, {}, Table{{"size", {56, 56}}, {"zorder", -1}}));
}

// For what fills its cell.
Value GlowInFront() {
  return With(Glow(), Table{{"zorder", 4}, {"shaderType", "SHADERTYPE_ADDITIVEALPHABLEND"}});
}

// Pieces that need no more than a picture and flags. The gem has no picture here, because Look
// passes the one of its colour. Acorn and Discoball bear the coconut's flag, so whatever goes by
// the flags treats the three alike.
constexpr struct {
  const char *kind, *image, *flags;
} kPlainPieces[] = {
    {"Gem", "", "isGem"},
    {"Diamond", "Diamond.png", "isDiamond"},
    {"Key", "KeyGem.png", "isKey"},
    {"Crate", "Crate.png", "isCrate"},
    {"Steel", "Steel.png", ""},
    {"Fence", "Fence.png", ""},
    {"GoldBar", "GoldBar.png", "isGoldBar"},
    {"Cannonball", "SteelBoulder.png", "isCannonball"},
    {"BedRock", "BedRock.png", "isBedRock"},
    {"Barrel", "Boulder.png", "isBarrel"},
    {"Barrel2", "Boulder_Hard.png", "isBarrel2"},
    {"MarsBoulder", "MarsBoulder.png", "isMarsBarrel"},
    {"MarsBoulder2", "MarsBoulder_Hard.png", "isMarsBarrel2"},
    {"OpalBoulder", "Boulder_Opal.png", "isOpalBarrel"},
    {"RealBarrel", "Barrel.png", "isRealBarrel"},
    {"RealBarrel2", "Barrel_Hard.png", "isRealBarrel2"},
    {"Chest", "Chest.png", "isChest"},
    {"MarsChest", "Chest_Mars.png", "isMarsChest"},
    {"OpalChest", "Chest_Opal.png", "isOpalChest"},
    {"PartyChest", "Chest_Party.png", "isPartyChest"},
    {"Coconut", "Coconut.png", "isCoconut"},
    {"Acorn", "Acorn.png", "isCoconut"},
    {"Discoball", "Discoball.png", "isCoconut"},
    {"Lock", "Lock_Opal.png", "isLocked"},
    {"OpalLock", "Lock_Opal.png", "isLocked isOpalLock"},
    {"Laser", "Laser_Wild.png", "isLaser"},
};

void DefineGiftBoxes() {
  // Ordered by the hits that are left, from one to three, so the untouched box comes last.
  constexpr const char* kStages[] = {"giftbox_click2", "giftbox_click1", "giftbox_start"};
  constexpr struct {
    const char *skin, *ending, *flag;
  } kSkins[] = {{"", "", ""}, {"Spooky", "_spooky", "isSpookyBox"}, {"Nature", "_nature", "isNatureBox"}};
  for (const auto& [skin, ending, flag] : kSkins) {
    for (int hits = 1; hits <= 3; ++hits) {
      const std::string box = "GiftBox" + (hits > 1 ? std::to_string(hits) : "");
      // For Spooky with 2 hits this defines SpookyGiftBox2 with giftbox_click1_spooky.png and the
      // flags isGiftBox2 and isSpookyBox. The plain skin leaves a space at the end of the flags,
      // which does no harm.
      DefinePiece(skin + box, Format("%s%s.png", {kStages[hits - 1], ending}), "is" + box + " " + flag,
                  Table{{"matchColor", "Brown"}});
    }
  }
}

// A target with lights around it. Its pie is halved with the last hit but one.
void DefineLockedGifts() {
  for (const std::string skin : {"", "Jungle", "Golden"}) {
    // There are three stages but two pictures, so stages 2 and 3 share LockedGift2. The pie is
    // full at both and half at stage 1. The flag leaves out the digit 1, though the template's
    // name has it.
    for (int hits = 1; hits <= 3; ++hits) {
      const auto mark = [](const char* image) { return Filling(image); };
      DefinePiece(Format("%sLockedGift%d", {skin, hits}),
                  Format("LockedGift%d%s.png", {std::min(hits, 2), skin.empty() ? "" : "_" + skin}),
                  "isLocked isGiftBox" + (hits > 1 ? std::to_string(hits) : ""), Table{
          {"Target", PlacedImage("", Center, {0, 6}, Table{
              {"size", {22, 22}},
              {"PieFull", With(mark("Target_PieFull.png"), Table{{"visible", hits > 1}})},
              {"PieHalf", With(mark("Target_PieHalf.png"), Table{{"visible", hits == 1}})},
          })},
          {"FrameOn", Hidden(mark("slot_highlight_Yellow.png"))},
          {"FrameOff", mark("")},
      });
    }
  }
}

// A toggle starts with the picture of the switch that is off and is told apart by its flag. The
// jungle's lit switch is called SwitchToggleOn, and Switch in PieceLooks.cpp makes the same
// exception.
void DefineSwitches() {
  for (const std::string skin : {"", "Dungeon", "Egypt", "Japan", "Jungle", "Silver", "Space", "Whimsy", "Wood"}) {
    const std::string image = "Switch_" + (skin.empty() ? "" : skin + "_");
    DefinePiece(skin + (skin == "Jungle" ? "SwitchToggleOn" : "SwitchOn"), image + "On.png", "isSwitch");
    DefinePiece(skin + "SwitchOff", image + "Off.png", "isSwitch");
    DefinePiece(skin + "SwitchToggle", image + "Off.png", "isSwitch isToggle");
  }
}

void DefineMakers() {
  constexpr struct {
    const char *skin, *image;
  } kMakers[] = {{"", "Maker.png"}, {"Dark", "Maker_Dark.png"}, {"Whimsy", "Maker_Whimsy.png"},
                 {"Space", "Maker_Space_Flip.png"}, {"Japan", "Maker_42_Flip.png"}};
  for (const auto& [skin, image] : kMakers) {
    // A string_view compares the letters; two bare char pointers would compare addresses.
    const bool isDrawnFlipped = std::string_view(skin) == "Japan";
    // The picture is turned over when the wanted direction differs from the drawn one. For Japan
    // it is therefore the plain maker that is flipped, and the flipped one that is shown as drawn.
    for (const bool isFlipped : {false, true}) {
      DefinePiece(std::string(skin) + (isFlipped ? "FlippedMaker" : "Maker"), image, "isMaker", Table{
          {"matchColor", "Brown"}, {"imageFlipY", isFlipped != isDrawnFlipped}, {"zorder", 10}, {"layer", 2}});
    }
  }
}

// `marks` names the look whose doors are laid over these for an express. Without it the decoration
// repeats the door's own picture, so the entry exists for all elevators.
void DefineElevator(const std::string& kind, const std::string& look, const char* marks, const char* flags) {
  // The door's position takes back that of its container: 7 - 7 and 14 - 14 are both 0. If the
  // container is moved, the doors must be moved by the opposite amount.
  const auto door = [&](const char* side) -> Value {
    return Table{
        {"resource", "Actor"},
        {"image", Format("Elevator_%s_Door_%s.png", {look, side})},
        {"position", {-7, -14}},
        {"ExpressDecoration", Filling(Format("Elevator_%s_Door_%s.png", {marks ? marks : look, side}))},
    };
  };
  DefinePiece(kind, "Elevator_" + look + ".png", flags, Table{
      {"DoorsContainer", Table{{"resource", "Actor"}, {"position", {7, 14}}, {"size", {36, 32}},
                               {"LeftDoor", door("Left")}, {"RightDoor", door("Right")}}}});
}

void DefineLava() {
  DefinePiece("Lava", "Lava.png", "isLava", Table{{"Glow", Glow()}});
  // Stages are numbered from 1, as Hits(3) counts them. The sparkles are hidden at first, and
  // MultiLavaLoop finds them by these names.
  for (int stage = 1; stage <= 3; ++stage) {
    const Value lava = Table{{"multiLavaStage", stage}, {"Glow", Glow()}, {"scripts", {"MultiLavaLoop"}}};
    for (const std::string sparkle : {"MultiLavaSparkle1", "MultiLavaSparkle2", "MultiLavaSparkle3"}) {
      lava.Set(sparkle, Hidden(Filling(sparkle + ".png")));
    }
    DefinePiece(Format("MultiLava%d", {stage}), Format("MultiLava%d.png", {stage}), "isLava isMultiLava", lava);
  }
}

// The holders have no picture yet; the looks fill them in by the same names. Each call of gem()
// builds a new table, so the two holders don't share one. MatchedGem stays hidden until the stone
// is matched.
Value Starstone() {
  const auto gem = [] { return PlacedImage("", Center, {}, Table{{"size", {28, 28}}, {"resizeOnSetImage", false}}); };
  return Table{{"StarGlow", Hidden(Filling("StarGem_Glow_Matched.png"))}, {"GemHolder", gem()},
               {"MatchedGem", Hidden(gem())}};
}

}  // namespace

// Runs as the module loads, since a piece can be built only from templates that are already
// registered.
ON_LOAD {
  for (const auto& [kind, image, flags] : kPlainPieces) DefinePiece(kind, image, flags);
  for (int hits = 1; hits <= 4; ++hits) {
    // The template's name ends in an underscore and the flag does not: StoneHit2_ has the picture
    // Stone_2.png and the flag isStoneHit2.
    for (const std::string stone : {"Stone", "MarsStone"}) {
      const std::string stage = Format("%sHit%d", {stone, hits});
      DefinePiece(stage + "_", Format("%s_%d.png", {stone, hits}), "is" + stage);
    }
  }
  DefineGiftBoxes();
  DefineLockedGifts();
  DefineSwitches();
  DefineMakers();
  DefineLava();
  DefineElevator("Elevator_Fancy_", "Fancy", nullptr, "isElevator isFancy");
  DefineElevator("Elevator_Fancy_Express_", "Fancy", "Express", "isElevator isFancy");
  DefineElevator("Elevator_Freight_", "Freight", nullptr, "isElevator");
  DefineElevator("Elevator_Freight_Express_", "Freight", "Express", "isElevator");
  DefineElevator("Mine_Elevator_Freight_", "Mining", nullptr, "isElevator");
  DefinePiece("Wildcard", "Wildgem.png", "isGem", Table{{"scripts", {"WildGemImageCycle"}}});
  DefinePiece("WildcardSuperGem", "SuperWildGem.png", "isGem isSuper", Table{{"scripts", {"SuperWildGemImageCycle"}}});
  DefinePiece("Link", "StarGem_Back.png", "isLink", Starstone());
  DefinePiece("JailedLink", "StarGem_Back.png", "isJailedLink",
              With(Starstone(), Table{{"Bars", Filling("Jail.png", Table{{"zorder", 3}})}}));
  DefinePiece("LockedLaser", "Laser_Locked.png", "isLockedLaser", Table{{"Glow", Glow("Laser_Wild.png")}});
  DefinePiece("EmptyBalloon", "Balloon_Rainbow.png", "isEmptyBalloon", Table{{"Glow", Glow("Lantern.png")}});
  DefinePiece("Totem", "Totem.png", "isTotem", Table{{"Glow", GlowInFront()}});
  DefinePiece("Torch", "Torch_Off.png", "isTorch", Table{{"Glow", GlowInFront()}});
  DefinePiece("Vault", "Safe_Open.png", "isBedRock isVault", Table{{"Front", Filling("Vault.png")}});
  DefinePiece("Safe", "Safe.png", "isSafe", Table{
      {"openImage", "Safe_Open.png"},
      {"Dial", Filling("Safe_Dial.png", Table{{"extraScale", 1.5}})},
      {"GemHolder", PlacedImage("", Center, {}, Table{{"size", {24, 24}}, {"zorder", 1}})},
  });
  DefinePiece("Boomerang", "BoomerangOverlay.png", "isBoomerang", Table{
      {"matchColor", "Brown"},
      {"GemBack", PlacedImage("BoomerangDiamond.png", Center, {}, Table{{"zorder", -1}})},
      {"Aura", With(Aura("Boomerang_Rays.png", 150, 0.05), Table{{"zorder", -2}})},
      {"Trail", PausedTrail("BoomerangTrail")},
  });
}

// Neighbours don't change in step.
SCRIPT(MultiLavaLoop, Actor lava) {
  // Counts from 0 so that the step can be taken modulo 3, while the entries are numbered from 1.
  // Adding 1 or 2 never leads back to the same sparkle: from 2 it goes to 0 or 1. The old one
  // fades out while the new one fades in, and a round waits 500 + 500.
  const auto sparkle = [&](int number) -> Actor { return lava[Format("MultiLavaSparkle%d", {number + 1})]; };
  int shown = RandomInteger(0, 2);
  sparkle(shown).visible = true;
  ScriptDelay(RandomInteger(1, 1000));
  for (;;) {
    ScriptDelay(500);
    FadeOutNoChildren(sparkle(shown), 500);
    shown = (shown + RandomInteger(1, 2)) % 3;
    FadeInNoChildren(sparkle(shown), 500);
    ScriptDelay(500);
  }
}

// Icons. Level data names their templates, which hang on a piece as its `IconDecoration`.

TEMPLATE(IconDecoration) { return Aura("DiamondAura.png", 100, 0.04); }

// AddIcon looks these up by the full name and logs a fault for one it doesn't find. That is why
// even icons without a picture, like Blank1, are defined.
ON_LOAD {
  const auto define = [](const std::string& name, const std::string& image, double size, const Value& more = {}) {
    // `more` is laid over the size and the zorder, so an icon can change either. At zorder 3 it
    // lies above the splash decorations, which have 2.
    DefineTemplate("Icon_" + name,
        PlacedImage(image, Center, {}, With(Table{{"size", {size, size}}, {"zorder", 3}}, more)));
  };
  const Value tool = Table{{"IconDecoration", Table{{"resource", "IconDecoration"}, {"size", {50, 50}}}}};
  define("PickAxe", "Icon_PickAxe.png", 30, tool);
  define("Jackhammer", "Icon_Jackhammer.png", 30, tool);
  define("VaultKey", "Pickaxe_key.png", 30, tool);
  define("GoalTarget", "", 30, Table{{"scripts", {"SparkleLoop"}}});
  define("Marked", "Icon_Marked.png", 34);
  define("Maker_On", "Icon_On.png", 18);
  define("Maker_Off", "Icon_Off.png", 18);
  for (const char* unseen : {"Key", "Blank1", "Blank2", "Blank3"}) define(unseen, "", 25);
  for (const std::string color : {"Blue", "Green", "Purple", "Red", "Yellow", "Orange"}) {
    // Both names show the same gem, so level data can tell the vault's apart while the player sees
    // no difference.
    for (const char* place : {"", "_Vault"}) define("Gem" + color + place, "Gem" + color + ".png", 25);
  }
}

// Auras and splashes

TEMPLATE(SuperMatchGemDecoration) { return Aura("SuperAura.png", 255, 0.05); }
// The three splashes look alike here but need a name each, because Hang uses the name both for the
// template and for the entry.
TEMPLATE(VerticalSplashAura) { return Aura("SuperAura.png", 255, 0.05); }
TEMPLATE(HorizontalSplashAura) { return Aura("SuperAura.png", 255, 0.05); }
TEMPLATE(AreaSplashAura) { return Aura("SuperAura.png", 255, 0.05); }
// Fainter and slower than the aura of a burst. The body of the diamond and that of the key take
// theirs as the entry "Aura", so it is there whatever the coat.
TEMPLATE(DiamondGemDecoration) { return Aura("DiamondAura.png", 100, 0.04); }
TEMPLATE(KeyGemDecoration) { return Aura("DiamondAura.png", 100, 0.04); }

// The overlay lights up when the gem is set off.
ON_LOAD {
  for (const Splash& splash : kSplashKinds) {
    // The same picture as the decoration below it, added to its light at alpha 100, so showing it
    // brightens the icon without changing its shape.
    const Value overlay = Filling(splash.icon, Table{{"alpha", 100}, {"shaderType", "SHADERTYPE_ADDITIVEALPHABLEND"}});
    DefineRow(splash.decoration, PlacedImage(splash.icon, Center, {}, Table{
        {"size", {36, 36}}, {"resizeOnSetImage", false}, {"zorder", 2}, {"Overlay", Hidden(overlay)}}));
  }
}

// Coats

namespace {

// Zorder 3 puts a coat above the body and above a splash decoration at 2. `more` can override it.
Value Coat(const char* image, const Value& more = {}) { return Filling(image, With(Table{{"zorder", 3}}, more)); }

}  // namespace

TEMPLATE(JailedGemDecoration) { return Coat("Jail.png"); }
TEMPLATE(DoubleJailedGemDecoration) { return Coat("DoubleJail.png"); }
// The piece inside is shrunk to 0.7, and 1 / 0.7 makes up for it, so the bars fill the cell around
// a smaller gem. The factor must follow the one in AddCoat.
TEMPLATE(InedibleBarGemDecoration) { return Coat("ArmoredGem.png", Table{{"extraScale", 1 / 0.7}}); }
TEMPLATE(VinesGemDecoration) { return Coat("Vines.png", Table{{"Glow", Glow()}}); }
TEMPLATE(IceGemDecoration) { return Coat("Ice.png"); }
TEMPLATE(AmberGemDecoration) { return Coat("Amber.png"); }
// Undoes the 0.8 that AddCoat sets for this coat: 0.8 * 1.25 = 1.
TEMPLATE(WaterAmberGemDecoration) { return Coat("WaterAmber.png", Table{{"extraScale", 1 / 0.8}}); }

// Hangs behind the piece, larger than it: 1.6 * 0.7 comes to 1.12 of its size. AddCoat replaces
// the picture by the lantern or by the balloon of the piece's colour.
TEMPLATE(BalloonsGemDecoration) {
  return PlacedImage("Balloon_Rainbow.png", Center, {0, 3}, Table{
      {"extraScale", 1.6}, {"zorder", -1}, {"Glow", Glow("Lantern.png")}});
}

// The wings are an entry of their own, so a variant can change their picture and keep position,
// frame and blur.
TEMPLATE(WingedGemDecoration_Immobile) {
  return PlacedImage("Winged_Net.png", Center, {}, Table{
      {"zorder", 3},
      {"actualWings", PlacedImage("Wings.png", Center, {0, -6}, Table{
          {"alignTo", MidTop}, {"frame", 1}, {"motionBlur", Hidden(PlacedImage("Wings_MotionBlur.png", Center))}})},
  });
}

// Adds to the still form nothing but the trail, which waits paused.
TEMPLATE(WingedGemDecoration) {
  return Table{{"resource", "WingedGemDecoration_Immobile"}, {"particles", PausedTrail("WingSparkleTrail")}};
}

// Each wait covers the fade before it. The second is 100 longer, so the aura stays at full
// strength for a moment before it fades again.
SCRIPT(PulseAura, Actor aura) {
  for (;;) {
    FadeOut(aura, 600);
    ScriptDelay(600);
    FadeIn(aura, 600);
    ScriptDelay(700);
  }
}

// Countdowns. They are smaller than the gem, whose colour must stay in sight.

namespace {

// `more` is laid over these entries, which is how the tornado turns the same label into its
// shadow.
Value TurnsLabel(Point offset, const Value& more = {}) {
  return Placed("Label", Center, offset, With(Table{
      {"font", FontOfSize("AppDefaultFont", 18)},
      {"widthLimit", 22},
      {"layer", 1},
      {"fgColor", "White"},
      {"shadowColor", "Black"},
      {"highlightColor", "Black"},
      {"highlightAlpha", 100},
  }, more));
}

// The label must be called TurnsLabel whatever the bomb. With zorder 2 the bomb stays below the
// emblem that AddCountdowns moves to 3.
Value Bomb(const char* image, Point offset, const Value& label) {
  return PlacedImage(image, Center, offset, Table{
      {"size", {36, 36}}, {"resizeOnSetImage", false}, {"zorder", 2}, {"TurnsLabel", label}});
}

}  // namespace

// The label's offset cancels the bomb's, so the number stands in the middle of the piece though
// the bomb is drawn a little aside.
TEMPLATE(BombDecoration) { return Bomb("Bomb.png", {2, -2}, TurnsLabel({-2, 2})); }
// The label is there but hidden, so the floor bomb has the same parts as the other one and shows
// no number at first.
TEMPLATE(FloorBombDecoration) { return Bomb("Floorbomb.png", {}, Hidden(TurnsLabel({}))); }

// All three stages are present from the start with only the first visible, so a change of stage is
// a change of visibility. The shadow lies one point further along both axes than the number.
TEMPLATE(TornadoDecoration_Front) {
  const auto stage = [](const char* image) { return Filling(image, Table{{"alpha", 220}}); };
  return Filling("", Table{
      {"zorder", 4},
      {"Tornado1", stage("Tornado_Hit1.png")},
      {"Tornado2", Hidden(stage("Tornado_Hit2.png"))},
      {"Tornado3", Hidden(stage("Tornado_Hit3.png"))},
      {"TurnsLabelShadow", TurnsLabel({14, 13}, Table{{"fgColor", "Black"}, {"alpha", 200}})},
      {"TurnsLabel", TurnsLabel({13, 12}, Table{{"outlineWidth", 1.5}})},
  });
}

// The half behind the piece. AddCountdowns hangs it together with the front, but it stays hidden
// until it is shown from elsewhere.
TEMPLATE(TornadoDecoration_Back) { return Hidden(Filling("Tornado1.png", Table{{"zorder", -1}})); }
