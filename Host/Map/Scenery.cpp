/*
 * Composes what lies under a land's levels as one list of pictures: road, cliff with stairs,
 * planted things, and clouds over the last land. The layout gives the stops of the road, and the
 * finished road then tells the planter where nothing may stand. The planter tries random places
 * and keeps the foot of each thing off the road and off every other foot. Its random numbers start
 * from the land's number, so the result repeats only while the word lists, the sizes of the
 * pictures and the order of the draws stay the same.
 */
#include "Host/Map/Scenery.h"

#include <algorithm>
#include <sstream>

#include "Host/Core/Globals.h"
#include "Host/Core/Random.h"
#include "Host/Map/DigSpotView.h"
#include "Host/Map/LandLayout.h"

namespace {

// The words are drawings of App/Images/Scenery, and one that stands twice comes twice as often. A look's colours are in
// Palettes.cfg.
struct LandLook {
  const char* landmarks;
  const char* things;
  const char* trifles;
  // Only rows with a fourth entry replace this. The word becomes part of a file name, such as
  // Look19_Paving.png.
  const char* ground = "Ground";
};

constexpr const char* kPaved = "Paving";

// clang-format off
constexpr LandLook kLooks[] = {
    // 1
    {"Cottage Pond Grove Grove",           "Oak Oak Bush Sheep Fence Poplar",           "Flowers Flowers Tuft"},
    {"Pond Boat Pines Pond Cottage",       "Pine Pine Bush Rock Poplar",                "Tuft Flowers Pebbles"},
    {"Grove Mountain Pines",               "Oak Pine Poplar Bush Crystals",             "Mushrooms Flowers Tuft"},
    {"Pool Mesa Cart",                     "Crystals Crystals Stalagmites Rock",        "Glitter Pebbles Mushrooms"},
    {"Waterfall Grove Hut",                "Palm Palm Fern Fern Bush",                  "Flowers Tuft"},
    {"Ziggurat Columns Pool",              "Palm Palm Fern Torch Rock",                 "Tuft Pebbles Flowers"},
    {"Volcano Pool Mesa",                  "DeadTree Rock Stalagmites",                 "Crater Pebbles Bones"},
    {"Mountain Igloo Cottage",             "SnowPine SnowPine SnowPine Snowman Rock",   "Glitter Pebbles"},
    {"Boat Hut Pool",                      "Palm Palm Parasol Rock",                    "Shells Shells Tuft"},
    {"Pyramid Columns Pyramid",            "Palm Dune Dune Torch",                      "Pebbles Bones"},
    // 11
    {"Pagoda Pond",                        "Bamboo Bamboo Bamboo Lantern Rock",         "Flowers Tuft Leaves"},
    {"Mountain Mountain Cottage Pines",    "Pine Pine Sheep Rock",                      "Flowers Tuft Pebbles"},
    {"Temple Columns Fountain",            "Poplar Poplar Columns Bush Rock",           "Flowers Tuft Pebbles"},
    {"Mesa Wall Mesa",                     "Hedge Hedge Cactus Rock",                   "Pebbles Tuft"},
    {"Pond Tent Pool",                     "Palm Palm Dune Barrels",                    "Pebbles Tuft"},
    {"Grove Cottage Grove Pond",           "Oak Oak Poplar Bush Pumpkins",              "Leaves Leaves Mushrooms"},
    {"Hut Pool Mesa",                      "Acacia Acacia Bush Rock",                   "Tuft Tuft Bones"},
    {"Castle Fountain Tent",               "Oak Poplar Hedge Bush",                     "Flowers Tuft"},
    {"Houses Boat Houses Fountain",        "Houses Lamp Poplar Barrels",                "Flowers Pebbles", kPaved},
    {"Saloon Mesa Saloon",                 "Cactus Cactus Barrels Fence Rock",          "Bones Tuft Pebbles"},
    // 21
    {"Wall Mountain Wall Pagoda",          "Pine Pine Bamboo Rock",                     "Tuft Flowers"},
    {"Pines Pines Pond Cottage",           "Pine Pine Pine Fern Rock",                  "Mushrooms Tuft"},
    {"Fountain Grove Pond",                "Oak Hedge Bush Fence",                      "Flowers Flowers Mushrooms"},
    {"Igloo Mountain Pool",                "SnowPine SnowPine Lamp Snowman",            "Glitter Glitter Pebbles"},
    {"Dome Mesa",                          "Dish Crystals Rock Crater",                 "Crater Glitter Pebbles"},
    {"Volcano Pool Pool",                  "Palm Fern Fern DeadTree",                   "Bones Tuft"},
    {"Balloon Castle Rainbow",             "Cloud Cloud Oak Balloon",                   "Flowers Tuft"},
    {"Boat Hut Pool",                      "Parasol Parasol Palm Palm",                 "Shells Pebbles"},
    {"Mesa Cart Saloon",                   "Cart Stalagmites Lamp Barrels Rock",        "Glitter Pebbles"},
    {"Wall Castle Pool",                   "Torch Torch Barrels Columns",               "Bones Pebbles", kPaved},
    // 31
    {"StandingStones Pool StandingStones", "Rock Oak Sheep Crystals",                   "Tuft Glitter Flowers"},
    {"Factory Factory Crane",              "Gear Gear Barrels Lamp",                    "Cones Pebbles", kPaved},
    {"Temple Fountain Houses",             "Hedge Poplar Lamp Crystals",                "Glitter Flowers", kPaved},
    {"Boat Hut Waterfall",                 "Palm Palm Barrels Fern",                    "Shells Bones"},
    {"Dome Pines Pool",                    "Pine Pine Dish Lamp",                       "Glitter Tuft"},
    {"Tent FerrisWheel Boat",              "Tent Balloon Parasol Bush",                 "Flowers Tuft"},
    {"Mesa Mesa Pool",                     "Acacia Oak DeadTree Rock",                  "Tuft Bones"},
    {"Waterfall Grove Fountain",           "Spotlight Palm Fern Lamp",                  "Glitter Flowers"},
    {"Towers Towers Fountain",             "Towers Houses Lamp Poplar",                 "Glitter Flowers", kPaved},
    {"Cottage Mesa Saloon",                "Fence Cactus DeadTree Sheep",               "Tuft Leaves"},
    // 41
    {"Temple Ziggurat Tent",               "Columns Torch Torch Rock",                  "Bones Pebbles"},
    {"Pagoda Mountain Pond",               "Oak Oak Lantern Lantern",                   "Leaves Flowers"},
    {"Dome Mesa Dome",                     "Dish Rock Stalagmites",                     "Crater Crater Pebbles"},
    {"Manor FerrisWheel Tent",             "DeadTree Oak Pumpkins Lamp Fence",          "Mushrooms Leaves Tuft"},
    {"Waterfall Pines Mountain",           "Pine Oak Fern Fern",                        "Mushrooms Flowers Tuft"},
    {"Castle Mountain Rainbow",            "Cloud Cloud Crystals",                      "Glitter"},
    {"Castle Cottage Grove",               "Oak Oak Cart Bush",                         "Glitter Mushrooms Tuft"},
    {"Rainbow Grove Pond",                 "Sheep Sheep Fence Oak Bush",                "Flowers Tuft"},
    {"Crane Towers Factory",               "Barrels Fence Gear Rock",                   "Cones Pebbles", kPaved},
    {"DanceFloor DanceFloor Fountain",     "Speaker Spotlight Balloon",                 "Glitter", kPaved},
};
// clang-format on

constexpr double kMargin = 50;  // scenery goes on beside the land, as far as any screen shows
// Both keep ground bare: after the first land, planting starts 26 points above the lower border,
// where the cliff begins, and in every land it ends 30 points below the upper one.
constexpr double kCliffAboveBorder = 26, kStairsBelowBorder = 30;
constexpr double kGroundUnderClouds = 100;

// Edges that merely meet share no area and don't count, so things may stand side by side.
bool Overlap(Rect a, Rect b) {
  const Point shared = a.Common(b).size;
  return shared.x > 0 && shared.y > 0;
}

// Goes from the bottom up, as Road needs it, so the layout has to list its levels in that order
// too. After the first land the road begins 13 points above the border, under the cliff that is
// drawn over it later. It ends 30 points below the top, or on the last land at the top of the
// extra ground, at -100.
std::vector<Point> StopsOfRoad(const LandLayout& layout, double top, double bottom) {
  const double middle = LandLayout::kWidth / 2;
  std::vector<Point> stops{
      {middle, layout.land == 1 ? bottom : layout.height - kCliffAboveBorder / 2}, CenterOf(layout.gate)};
  for (const Rect& level : layout.levels) stops.push_back(CenterOf(level));
  stops.push_back({middle, top < 0 ? top : kStairsBelowBorder});
  return stops;
}

// The stepping stones on the ways to the tunnels and the cave.
std::vector<Point> SideWaysOf(const LandLayout& layout) {
  constexpr int kStonesPerWay = 10;
  std::vector<Point> stones;
  for (const LevelSpot side : SideSpotsOf(layout.land)) {
    const Point from = CenterOf(layout.RectOf(side)), to = CenterOf(layout.RectOf(HangsOn(side)));
    // The first stone lies on the side spot itself and the last at nine tenths of the way, so the
    // spot that it hangs on gets none.
    for (int i = 0; i < kStonesPerWay; ++i) stones.push_back(from + (to - from) * (double(i) / kStonesPerWay));
  }
  return stones;
}

// How the three kinds of scenery are spread.
struct Planting {
  const char* LandLook::*words;
  double step;    // one is tried at every so many points of the way up
  double margin;  // how far it may stand beside the land
  double crown;   // the part of its height that may hide, or be hidden by, another thing
  bool isFlat;    // it may lie under what the map shows
};

// Landmarks come first, while there is most room, and the others fill what is left. Planting from
// 574 up to 30 tries 4 heights for landmarks, 25 for things and 19 for trifles; fewer stand in the
// end where no place is found.
constexpr Planting kPlantings[] = {
    {&LandLook::landmarks, 150, 16, 0.1, false},
    {&LandLook::things, 22, kMargin, 0.45, false},
    {&LandLook::trifles, 30, 20, 0, true},
};

// One planter has to serve all the plantings of a land, since it remembers the ground taken and
// goes on with the same random numbers. It keeps references to the layout and the road, which must
// outlive it.
class Planter {
 public:
  Planter(const LandLayout& layout, const Road& road, double bottom)
      : layout_(layout),
        road_(road),
        sideWays_(SideWaysOf(layout)),
        finds_(PlacesOfFinds(layout.land)),
        bottom_(bottom),
        random_(layout.land) {}

  // The kinds take turns.
  void Plant(const Planting& planting, const std::vector<const ImageInfo*>& kinds) {
    // `kinds` must not be empty, as the turn is taken modulo its size. Starting at 1, the list Oak
    // Oak Bush gives Oak, Bush, Oak, Oak.
    size_t turn = random_.Below(kinds.size());
    for (double y = bottom_; y > kStairsBelowBorder; y -= planting.step) {
      // A kind that found no place keeps its turn for the next height, so wide pictures aren't
      // skipped just because they are harder to fit in.
      if (TryToPlant(planting, *kinds[turn % kinds.size()], y)) ++turn;
    }
  }

  std::vector<PlacedPicture> FromBackToFront() {
    // What has its bottom edge lower on the map stands nearer and is drawn later. Things that end
    // at the same height stay in the order of planting.
    std::ranges::stable_sort(planted_, {}, [](auto& thing) { return thing.position.y + thing.image->size.y; });
    return planted_;
  }

 private:
  bool TryToPlant(const Planting& planting, const ImageInfo& image, double y) {
    constexpr int kTries = 20;
    // The left edge may fall anywhere from `margin` outside the land's left side to where the
    // picture's right edge is `margin` outside the right side.
    const double room = LandLayout::kWidth + 2 * planting.margin - image.size.x;
    for (int i = 0; i < kTries; ++i) {
      const double left = random_.Fraction() * room - planting.margin;
      // The bottom edge lands within one step above y. For y 500, a step of 22 and a picture 60
      // high, the top falls between 418 and 440.
      const double top = y - image.size.y - random_.Fraction() * planting.step;
      const Rect place{{std::round(left), std::round(top)}, image.size};
      const Point crown{0, place.size.y * planting.crown};
      // With a crown of 0.45, a tree 100 high keeps only its lower 55 points to itself.
      const Rect foot{place.position + crown, place.size - crown};
      // Only the foot needs ground of its own, but the whole picture, crown included, must leave
      // the map's spots in view unless it is flat.
      if (!HasGround(foot) || (!planting.isFlat && IsInTheWay(place))) continue;
      planted_.push_back({&image, place.position});
      taken_.push_back(foot);
      return true;
    }
    // After 20 misses this height stays bare, so a crowded land can't hold up the loop.
    return false;
  }

  // The feet of earlier plantings count as well, so a trifle can lie behind a landmark's crown but
  // not under its foot.
  bool HasGround(Rect foot) const {
    return foot.position.y >= kStairsBelowBorder && !road_.Touches(foot) &&
           std::ranges::none_of(taken_, [&](Rect other) { return Overlap(other, foot); });
  }

  bool IsInTheWay(Rect place) const {
    const Rect land{{}, {LandLayout::kWidth, layout_.height}};
    // The layout is asked only about the part on the land, since a thing may stick out by its
    // margin.
    return std::ranges::any_of(sideWays_, [&](Point stone) { return place.Contains(stone); }) ||
           std::ranges::any_of(finds_, [&](Rect find) { return Overlap(place, find); }) ||
           (Overlap(place, land) && !layout_.IsFree(place.Common(land)));
  }

  const LandLayout& layout_;
  const Road& road_;
  std::vector<Point> sideWays_;
  std::vector<Rect> finds_;
  double bottom_;
  Random random_;
  std::vector<PlacedPicture> planted_;
  std::vector<Rect> taken_;
};

// A repeated word gives the same picture twice in the list, and as Plant goes round the list in a
// circle, that is what doubles its share.
std::vector<const ImageInfo*> PicturesOf(const std::string& look, const char* words) {
  std::vector<const ImageInfo*> pictures;
  std::istringstream names(words);
  for (std::string name; names >> name;) pictures.push_back(&FindImage(look + "_" + name + ".png"));
  return pictures;
}

// Each land lies a step higher than the one before.
void AddCliff(std::vector<PlacedPicture>& pictures, const std::string& look, double border) {
  const ImageInfo& cliff = FindImage(look + "_Cliff.png");
  const ImageInfo& stairs = FindImage(look + "_Stairs.png");
  const double top = border - kCliffAboveBorder;
  // The tiles go on until the right margin is covered, so the last may stick out. The stairs come
  // after them to lie on top, in the middle, where the road starts.
  for (double x = -kMargin; x < LandLayout::kWidth + kMargin; x += cliff.size.x) pictures.push_back({&cliff, {x, top}});
  pictures.push_back({&stairs, {(LandLayout::kWidth - stairs.size.x) / 2, top}});
}

}  // namespace

Scenery Scenery::Of(int land) {
  const LandLayout& layout = LandLayout::Of(land);
  // The look's number counts from 1 and has to stay within the 50 rows. Two lands with the same
  // look still differ, as planting depends on the land's number.
  const int number = GlobalRecord("JumpGateLandImages").Get(land).Integer();
  const LandLook& row = kLooks[number - 1];
  const std::string look = "Look" + std::to_string(number);
  const bool isLast = land == TotalLands();

  Scenery scenery{.ground = &FindImage(look + "_" + row.ground + ".png"),
                  .top = isLast ? -kGroundUnderClouds : 0,
                  .bottom = layout.height + (land == 1 ? kGroundBelowLands : 0)};
  const Road road(StopsOfRoad(layout, scenery.top, scenery.bottom));
  // The last land's road ends at -100 instead of 30, so its upper pictures differ. The suffix
  // keeps them apart from those under the plain name when more lands come and this one is no
  // longer the last.
  scenery.pictures = road.Pictures("Road" + std::to_string(land) + (isLast ? "_last" : ""), look);
  if (land > 1) AddCliff(scenery.pictures, look, layout.height);

  Planter planter(layout, road, land == 1 ? scenery.bottom : layout.height - kCliffAboveBorder);
  // The order of the draws is part of the result: another planting put in front would move
  // everything after it.
  for (const Planting& planting : kPlantings) planter.Plant(planting, PicturesOf(look, row.*planting.words));
  std::ranges::copy(planter.FromBackToFront(), std::back_inserter(scenery.pictures));

  if (isLast) {
    const ImageInfo& clouds = FindImage("Map_Clouds.png");
    // At the end of the list, so the clouds cover whatever reaches up into them.
    scenery.pictures.push_back({&clouds, {(LandLayout::kWidth - clouds.size.x) / 2, -kCloudsAboveLands}});
  }
  return scenery;
}
