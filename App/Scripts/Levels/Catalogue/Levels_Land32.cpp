// Land 32: switches that change what makers do.
#include "App/Scripts/Levels/Lasers.h"
#include "App/Scripts/Levels/Levels.h"

// Builds three levels in which pieces, mixes and entries find each other by name: a switch names
// the mix that follows it and the entry it sets off, and a maker or a barrel names the mix it
// draws from. Most of these names are put together in loops, so a changed prefix must change at
// each use. The barrel level is built from two weight tables, whose column numbers are the
// positions in kBarrelMixes.
MODULE(Levels_Land32)

// A row of switches goes when all of them are on at once.
LEVEL(DucksinaRow, .title = "Ducks in a Row", .board = Board::Unsaid, .spins = 5, .gems = 4,
      .features = "hasMakers hasSwitches", .stars = {300000, 700000, 1100000}, .expectedScore = 100000) {
  for (int row = 1; row <= 3; ++row) {
    const std::string k = std::to_string(row), skin = "WhimsySwitch" + k, clear = "Clear Row " + k;
    // The count is the size of the whole row, 2, 4 or 6 switches, and must agree with the letters
    // drawn in the picture below.
    const EventData allOn = Population("equals", 2 * row, PieceData().SkinVariant(skin + "_On")).NewDelay(0);
    // Each of the two mixes names the other as its successor, so a flipped switch can be flipped
    // back.
    level.Mix("TurnOn" + k).Delay(0).Add(Switch(skin + "_On", "TurnOff" + k).Name("Switch_On" + k));
    level.Mix("TurnOff" + k)
        .Delay(0)
        .Event(allOn.Patterns({clear + " Left", clear + " Right"}))
        .Add(Switch(skin + "_Off", "TurnOn" + k).Name("Switch_Off" + k));
    // Both halves need an entry, as the event above names a left and a right pattern for the row.
    for (const std::string half : {"Left", "Right"}) {
      level.Entry(clear + " " + half, "_Row" + k + half, Nothing);
      level.Put("_Row" + k + half, "TurnOff" + k);
    }
  }
  level.Mix("MakerMix").Each({1, 2, 3, 4}, PieceData().Weight(3)).Each({Wild});
  level.Picture({"m....m",
                 "..aA..",
                 "......",
                 ".bbBB.",
                 "......",
                 "......",
                 "cccCCC"},
                {{"m", "_Makers", Maker("MakerMix", "WhimsyMaker")}, {"a", "_Row1Left"}, {"A", "_Row1Right"},
                 {"b", "_Row2Left"}, {"B", "_Row2Right"}, {"c", "_Row3Left"}, {"C", "_Row3Right"}});
  level.GemsRemain("Switch").Filter(With(Specials::Stone)).Verb("");
}

// Each flip gives the makers the next colour of the rainbow, and what they make falls slantwise through the portals.
LEVEL(RainbowCycle, .title = "Rainbow Twister", .spins = 5, .gems = 6,
      .features = "hasSwitches hasMakers hasPortals hasLasers", .stars = {1500000, 2500000, 4000000},
      .expectedScore = 100000) {
  constexpr int kCycle[] = {Red, Orange, Yellow, Green, Blue, Purple};
  const auto makerOf = [](const std::string& color) { return Maker(color, "WhimsyMaker").Icon("Icon_Gem" + color); };
  // The flip sets off the entry called `color`, which replaces the makers, and the mix of the next
  // colour supplies the following switch.
  const auto switchOf = [](const std::string& color, const std::string& next) {
    return Switch("WhimsySwitch_Toggle", next + "Switch", color);
  };
  const PieceData laser = Laser(kAcross, "Laser", "WhimsyLaserH").Color(Wild);
  level.EndGame().Mix("Laser").Delay(0).Add(Disarmed(laser).Name("Laser"));
  for (int i = 0; i < 6; ++i) {
    const std::string color = ColorName(kCycle[i]);
    const PieceData gem = Gem(kCycle[i]).Name(color).Weight(5);
    level.Entry(color, "_Makers", makerOf(color));
    level.Mix(color).Add(gem).Each({kCycle[i]}, With(Specials::AreaSplash).Name("*Burst"));
    // The remainder closes the ring: for i = 5, Purple, (5 + 1) % 6 is 0, so its switch leads to
    // Red.
    level.Mix(color + "Switch").Add(switchOf(color, ColorName(kCycle[(i + 1) % 6])).Name(color));
    level.EndGame().Mix(color).Add(gem);
  }
  level.Mix("Laser").Add(laser.Name("Laser"));
  level.Picture({".mm.mm.",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "hh....h"}, {{"m", "_Makers", makerOf("Red")}, {"h", "_Lasers"}});
  // The makers start on Red, so the first switch already carries Orange and hands over to
  // YellowSwitch.
  level.Put({3, 7}, switchOf("Orange", "Yellow"));
  level.Put("_Lasers", laser);
  for (int x = 0; x < 7; ++x) {
    // A gem that enters at (0, 1) comes out at (1, 2), and one from (6, 3) at (0, 4), since the
    // column wraps round at 7.
    for (int y = 1; y <= 5; ++y) level.Portal(Point(x, y), Point((x + 1) % 7, y + 1), "1");
  }
  level.GetGem(40, "Switch").Filter(With(Specials::Stone));
}

namespace {

// What the barrels of ThingsThatYouSee hold: six mixes from the best to the worst, and two for the gifts among that.
constexpr const char* kBarrelMixes[] = {"GreatSpawn",    "GoodSpawn", "OkaySpawn", "BadSpawn",
                                        "TerribleSpawn", "LastSpawn", "OkayBonus", "BadBonus"};
constexpr int kSpawnMixes = 6;

// Adds the pieces that have no set of colours. The weight rows hold six numbers, so `column` must
// be below kSpawnMixes; the two bonus mixes must not come here.
void AddSinglePieces(MixData& mix, int column) {
  constexpr board::Specials kEverySplash = Specials::AreaSplash | Specials::HorizontalSplash | Specials::VerticalSplash;
  // Columns 0 to 2 fill their gifts from OkayBonus, columns 3 to 5 from BadBonus.
  const char* bonus = column < kSpawnMixes / 2 ? "OkayBonus" : "BadBonus";
  // A weight of 0 leaves the piece out. Numbers missing at the end of a row count as 0, so
  // HVABurst_WildSuper with its {1} goes into GreatSpawn alone.
  const struct {
    const char* name;
    int weights[kSpawnMixes];
    PieceData piece;
  } rows[] = {
      {"Stone",       {2, 2, 7, 0, 0, 0},  Stone()},
      {"Stone2",      {1, 1, 4, 0, 0, 0},  Stone(1)},
      {"Stone3",      {0, 0, 0, 5, 5, 5},  Stone(2)},
      {"Stone4",      {0, 0, 0, 5, 5, 5},  Stone(3)},
      {"Present",     {1, 1, 7, 0, 0, 0},  Stone().SpawnTypes(bonus)},
      {"Present2",    {1, 1, 4, 0, 0, 0},  Stone(1).SpawnTypes(bonus)},
      {"Present3",    {0, 0, 0, 5, 5, 5},  Stone(2).SpawnTypes(bonus)},
      {"Coconut",     {2, 2, 7, 5, 5, 10}, Coconut(bonus)},
      {"BarrelOfFun", {2, 2, 7, 5, 5, 5},  Barrel(bonus)},
      {"Boulder",     {2, 2, 7, 0, 0, 0},  Barrel()},
      {"Boulder2",    {2, 2, 7, 0, 0, 0},  Barrel().ExtraHits(1)},
      {"Treasure",    {2, 2, 7, 5, 5, 10}, Chest()},
      {"Lock",        {1, 1, 2, 5, 5, 10}, Lock()},
      {"Lava",        {0, 1, 2, 3, 5, 20}, Lava()},
      {"HVABurst_WildSuper", {1}, Gem(Wild).Specials(Specials::ClearKeyColorOnMatch | kEverySplash)},
  };
  for (const auto& [name, weights, piece] : rows) {
    if (weights[column]) mix.Add(piece.Name(name).Weight(weights[column]));
  }
}

// Adds the pieces that come in five colours and wild, for all eight columns. Rows with six numbers
// stay out of both bonus mixes; those with seven reach OkayBonus but not BadBonus.
void AddColorSets(MixData& mix, int column) {
  constexpr board::Specials H = Specials::HorizontalSplash, V = Specials::VerticalSplash, A = Specials::AreaSplash;
  const struct {
    const char* name;
    PieceData piece;
    double colors[std::size(kBarrelMixes)];  // the weight of the five together
    double wild[std::size(kBarrelMixes)];
  } rows[] = {
      {"Vines_*",    Vines(),         {0, 1,  1, 2,  4,   16},         {0,   .25, .25, .25,  .25,   .25}},
      {"Ice_*",      Ice(),           {0, 1,  1, 2,  4,   16},         {0,   .25, .25, .25,  .25,   .25}},
      {"Amber_*",    Amber(),         {1, 1,  7, 4,  4,   4},          {.25, .25, 3,   .25,  .25,   .25}},
      {"Balloon_*",  Balloon(),       {1, 1,  1, 4,  4,   4},          {.25, .25, .25, .25,  .25,   .25}},
      {"Bomb_*",     Bomb(10),        {1, 1,  1, 4,  4,   16},         {.25, .25, .25, 1,    .25,   .25}},
      {"HVABurst_*", With(H | V | A), {5, 3,  1, .5, 0,   0,   3},     {2,   1,   .25, .125, 0,     0,     1}},
      {"HABurst_*",  With(H | A),     {6, 4,  1, .5, .25, .25, 4},     {3,   2,   .25, .125, .0625, .0625, 1}},
      {"VABurst_*",  With(V | A),     {6, 4,  1, .5, .25, .25, 4},     {3,   2,   .25, .125, .0625, .0625, 1}},
      {"HVBurst_*",  With(H | V),     {8, 5,  1, .5, .25, .25, 5},     {4,   3,   .25, .125, .0625, .0625, 2}},
      {"HBurst_*",   With(H),         {0, 12, 4, 2,  1,   1,   12, 4}, {0,   4,   2,   .5,   .25,   .25,   3, 1}},
      {"VBurst_*",   With(V),         {0, 12, 4, 2,  1,   1,   12, 4}, {0,   4,   2,   .5,   .25,   .25,   3, 1}},
      {"ABurst_*",   With(A),         {0, 12, 4, 2,  1,   1,   12, 4}, {0,   4,   2,   .5,   .25,   .25,   3, 1}},
  };
  for (const auto& [name, piece, colors, wild] : rows) {
    // The colour weight alone decides: where it is 0, the wild piece is skipped too.
    if (colors[column] == 0) continue;
    // The weight is shared out, so HBurst in GoodSpawn gives each colour 12 / 5 = 2.4, next to a
    // wild of 4.
    mix.Each({1, 2, 3, 4, 5}, piece.Name(name).Weight(colors[column] / 5));
    mix.Each({Wild}, piece.Name(name).Weight(wild[column]));
  }
}

}  // namespace

// Wild barrels hold a bit of everything, and the more of them are opened the worse it gets.
LEVEL(ThingsThatYouSee, .title = "Kitchen Sink", .board = Board::Regular, .spins = 5, .gems = 5,
      .features = "hasChests hasBarrelsOfFun hasBarrels hasLocks hasStones hasLava hasVines hasAmber hasIce hasBombs "
                  "hasBalloons hasCoconuts hasGiftBoxes", .stars = {2500000, 2800000, 5000000},
      .expectedScore = 100000) {
  // Collects the names of the six spawn mixes from best to worst; the loop must have filled it
  // before the barrel takes it below.
  const Value chain = new Record;
  for (int column = 0; column < int(std::size(kBarrelMixes)); ++column) {
    MixData mix = level.Mix(kBarrelMixes[column]);
    // The events fall at 5, 10, 15, 20 and 25 pieces for the first five mixes. LastSpawn gets
    // none, so no count ends it.
    if (column < kSpawnMixes - 1) mix.Event(EmitCount(5 * (column + 1)).NewDelay(-1));
    if (column < kSpawnMixes) {
      AddSinglePieces(mix, column);
      chain.AsRecord().Append(kBarrelMixes[column]);
    }
    AddColorSets(mix, column);
  }
  const PieceData barrel = PieceData().Name("Colored Barrel");
  level.AddToBoardPieceMix().Add(barrel.Color(Wild).Specials(Specials::ColorBarrels).SpawnTypes(chain).Weight(16));
  // Uses the same piece name as the line above, with a factor of 0 in place of the weight of 16.
  level.EndGame().MultiplyBoardPieceMix().Add(barrel.Weight(0));
  level.Finish();
}
