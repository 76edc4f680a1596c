/*
 * Turns chained calls into records of named fields. The field methods go through With, which
 * changes a copy, so a piece can be kept and extended in several ways. The functions for kinds of
 * pieces start from an empty piece and share a few helpers: Colorless for obstacles, Coat for what
 * lies over a gem, Spawning for an optional mix. Leaving a field out matters, since a pattern
 * entry then doesn't touch it and a filter doesn't ask for it.
 */
#include "App/Scripts/Levels/LevelPieces.h"

PieceData::PieceData() : record_(new Record) {}
PieceData::PieceData(const Value& record) : record_(record) {}
PieceData::PieceData(const PieceData& other) = default;
PieceData::~PieceData() = default;

// A Value refers to its record, so setting the field on record_ itself would alter the piece that
// the call started from. If the key is there already, the new value replaces the old one.
PieceData PieceData::With(const char* key, const Value& value) const {
  const Value changed = record_.AsRecord().Copy().get();
  changed.Set(key, value);
  return PieceData(changed);
}

// Only the first "*" is replaced: "Gem*" with Blue gives "GemBlue". A name without one comes back
// unchanged.
std::string WithColor(std::string name, int color) {
  if (const size_t star = name.find('*'); star != name.npos) name.replace(star, 1, ColorName(color));
  return name;
}

// A text becomes a list of one, "A" turning into {"A"}; anything else passes as it is.
Value NameList(Node names) {
  const Value value = std::move(names);
  return value.IsText() ? Value(List{value}) : value;
}

PieceData PieceData::Name(const std::string& name) const { return With("name", name); }
PieceData PieceData::Weight(double weight) const { return With("weight", weight); }
// The :: picks the free function that turns a colour into flags; without it the name would mean
// the member.
PieceData PieceData::Color(int color) const { return MatchFlags(::MatchFlags(color)); }
PieceData PieceData::MatchFlags(board::Colors flags) const { return With("matchFlags", flags); }
PieceData PieceData::AnyOneMatchFlag() const { return With("anyOneMatchFlag", true); }
PieceData PieceData::Specials(board::Specials specials) const { return With("specials", SpecialsValue(specials)); }
// Specials() replaces what the piece has, while this adds: a laser with HorizontalSplash that gets
// VerticalSplash here keeps both and stays a laser. A splash of 0 returns the piece unchanged.
PieceData PieceData::Bursting(board::Specials splash) const {
  return splash ? With("specials", PieceSpecials::Union(record_["specials"], SpecialsValue(splash))) : *this;
}
PieceData PieceData::CancelSpecials(board::Specials specials) const {
  return With("cancelSpecials", SpecialsValue(specials));
}
PieceData PieceData::SpreadSpecials(board::Specials specials) const {
  return With("spreadSpecials", SpecialsValue(specials));
}
PieceData PieceData::AugmentSpecials(board::Specials specials) const {
  return With("augmentSpecials", SpecialsValue(specials));
}
PieceData PieceData::SpawnTypes(Node mixes) const { return With("spawnTypes", NameList(mixes)); }
PieceData PieceData::SpawnBelowTypes(Node mixes) const { return With("spawnBelowTypes", NameList(mixes)); }
PieceData PieceData::MatchPatterns(Node entries) const { return With("matchPatterns", NameList(entries)); }
PieceData PieceData::IsGemSpawner() const { return With("isGemSpawner", true); }
PieceData PieceData::SkinVariant(const std::string& skin) const { return With("skinVariant", skin); }
PieceData PieceData::CancelsSkinVariant(const std::string& skin) const { return With("cancelsSkinVariant", skin); }
PieceData PieceData::Icon(const std::string& icon) const { return With("icon", icon); }
PieceData PieceData::Ringed() const { return Icon("Icon_Marked"); }
PieceData PieceData::ExtraHits(int hits) const { return With("extraHits", hits); }
PieceData PieceData::TurnsToLoss(int turns) const { return With("turnsToLoss", turns); }
PieceData PieceData::TurnsToVanish(int turns) const {
  return With("turnsToVanish", turns).With("initialTurnsToVanish", turns);
}
PieceData PieceData::ExtraSpawns(int step) const { return With("extraSpawns", step); }
PieceData PieceData::TotalSpawns(int steps) const { return With("totalSpawns", steps); }

PieceData PieceData::MatchRequirement(int matches) const { return With("matchRequirement", matches); }
PieceData PieceData::GemEater(int cooldown, int delay) const {
  return With("gemEater", true).With("gemEaterCooldown", cooldown).With("gemEaterDelay", delay);
}
PieceData PieceData::SpreadingPatternsDeadzones() const { return With("spreadingPatternsDeadzones", true); }

// A key of its own keeps this apart from Specials(), so one filter can carry both.
PieceData PieceData::HasSpecials(board::Specials specials) const {
  return With("hasSpecials", List{SpecialsValue(specials)});
}
// Shares its key with TurnsToLoss, with true in place of a number of turns; of the two, the later
// call holds.
PieceData PieceData::HasCountdown() const { return With("turnsToLoss", true); }
PieceData PieceData::Retry() const { return With("retry", true); }

PieceData With(board::Specials specials) { return PieceData().Specials(specials); }
// Asks for the cancelSpecials that Coat writes and leaves the specials open, so a coated gem may
// have further ones.
PieceData WithCoat(board::Specials specials) { return PieceData().CancelSpecials(specials); }

namespace {

// Match flags of 0 are written out, so in a pattern entry the piece loses the colour of the gem
// there. An empty skin writes no field.
PieceData Colorless(board::Specials specials, const std::string& skin = "") {
  const PieceData piece = With(specials).MatchFlags(0);
  return skin.empty() ? piece : piece.SkinVariant(skin);
}

PieceData Spawning(const PieceData& piece, const std::string& mix) {
  return mix.empty() ? piece : piece.SpawnTypes(mix);
}

// The same special is given and named as the one to cancel. No match flags are set, which is what
// lets the gem keep its colour.
PieceData Coat(board::Specials specials) { return With(specials).CancelSpecials(specials); }

}  // namespace

PieceData Gem(int color) { return PieceData().Color(color); }
PieceData AnyGem(board::Colors flags) { return PieceData().MatchFlags(flags).AnyOneMatchFlag(); }
PieceData SuperWild() { return Gem(Wild).Specials(Specials::ClearKeyColorOnMatch); }
// VaultKey(Red) asks for the match pattern "Remove Red". The level has to list one of that name
// among its additionalNamedPatterns, where the level verifier looks for it.
PieceData VaultKey(int color) {
  return Gem(color)
      .Specials(Specials::CantCover)
      .Icon("Icon_VaultKey")
      .MatchPatterns("Remove " + std::string(ColorName(color)));
}

// With 0 the field is left out, so Stone() as a filter doesn't ask for a number of hits.
PieceData Stone(int extraHits) {
  const PieceData stone = Colorless(Specials::Stone);
  return extraHits ? stone.ExtraHits(extraHits) : stone;
}
PieceData Rock(int extraHits) { return Stone(extraHits).SkinVariant("Stone"); }
PieceData Crate() { return Colorless(Specials::Crates); }
PieceData Steel(const std::string& skin) { return Colorless(Specials::Steel, skin); }
PieceData Fence(const std::string& skin) { return Colorless(Specials::Fence, skin); }
PieceData GiftBox(const std::string& spawnMix, const std::string& skin, int extraHits) {
  return Stone(extraHits).SkinVariant(skin).SpawnTypes(spawnMix);
}
PieceData Lock() { return Colorless(Specials::Lock); }
PieceData Barrel(const std::string& spawnMix) { return Spawning(Colorless(Specials::Barrels), spawnMix); }
PieceData LockedGift(const std::string& spawnMix) { return Spawning(Colorless(Specials::Locked_Gift), spawnMix); }
PieceData Maker(Node mixes, const std::string& skin) { return Colorless(Specials::Steel, skin).SpawnBelowTypes(mixes); }
// Writes spawnBelowTypes as Maker does; only the special turns the direction round.
PieceData FlippedMaker(Node mixes, const std::string& skin) {
  return Colorless(Specials::FlippedMaker, skin).SpawnBelowTypes(mixes);
}
PieceData VineGenerator() { return Colorless(Specials::VineGenerator).CancelSpecials(Specials::Vines); }
PieceData Lava() { return Colorless(Specials::Lava); }
PieceData MultiLava() { return Colorless(Specials::MultiLava); }
PieceData Switch(const std::string& skin, const std::string& spawnMix, Node matchPatterns) {
  const PieceData piece = Spawning(Colorless(Specials::Stone, skin), spawnMix);
  return matchPatterns ? piece.MatchPatterns(matchPatterns) : piece;
}

PieceData Chest() { return Colorless(Specials::Treasure); }
PieceData Coconut(const std::string& spawnMix) { return Spawning(Colorless(Specials::Coconut), spawnMix); }
PieceData FancyElevator() { return Colorless(Specials::FancyElevator); }
PieceData FreightElevator(const std::string& spawnMix) {
  return Spawning(Colorless(Specials::FreightElevator), spawnMix);
}

PieceData Jail() { return Coat(Specials::Jailed); }
PieceData DoubleJail() { return Jail().ExtraHits(1); }
PieceData Amber() { return Coat(Specials::Amber); }
PieceData Dew() { return Amber().CancelsSkinVariant("WaterAmber"); }
PieceData Vines() { return Coat(Specials::Vines); }
// Not made by Coat: the special goes into spreadSpecials alone, so With and WithCoat, which ask
// for other fields, don't describe it.
PieceData Ice() { return PieceData().SpreadSpecials(Specials::Ice); }
PieceData Balloon() { return Coat(Specials::Balloon); }
PieceData Lantern() { return Balloon().SkinVariant("Lantern"); }
PieceData DarkCloud() { return Coat(Specials::SappedGem); }
PieceData Armor() { return Coat(Specials::Inedible_Bar); }

namespace {

// One step up with each move.
PieceData Flying(const PieceData& piece) {
  // The list of movements has a single step: nothing sideways, and -1 for one row up.
  return piece.With("movementFlags", RillaneMovements_Winged).With("movements", List{{0, -1}}).With("movementGroup", 0);
}

}  // namespace

PieceData Wings() { return Flying(Coat(Specials::Winged)); }
// Only the wings are named in cancelSpecials. Winged(Specials::Stone) has both specials, and the
// stone is not among what is cancelled.
PieceData Winged(board::Specials obstacle) {
  return Flying(Colorless(Specials::Winged_Obstacle | obstacle).CancelSpecials(Specials::Winged_Obstacle));
}

PieceData Bomb(int turns) { return With(Specials::Valuable | Specials::CantCover).TurnsToLoss(turns); }
PieceData FloorBomb() { return With(Specials::FloorBomb); }
PieceData Laser(board::Specials splash, const std::string& spawnMix, const std::string& skin) {
  const PieceData laser = With(Specials::Laser | splash).SpawnTypes(spawnMix);
  return skin.empty() ? laser : laser.SkinVariant(skin);
}
// Match flags start at 0 here, unlike in Laser; a later Color() replaces them.
PieceData LockedLaser(board::Specials splash, const std::string& spawnMix, const std::string& skin) {
  return Colorless(Specials::Locked_Laser | splash, skin).SpawnTypes(spawnMix);
}
PieceData ColorBarrel(const std::string& spawnMix) {
  return With(Specials::ColorBarrels).SkinVariant("ColorBarrel").SpawnTypes(spawnMix);
}
PieceData Boomerang() { return With(Specials::Boomerang); }

PieceData Ring() { return PieceData().Ringed(); }
PieceData Coverage(int matches) { return PieceData().MatchRequirement(matches); }
PieceData Eater(int cooldown, int delay) { return PieceData().GemEater(cooldown, delay); }
