#include "App/Scripts/Levels/Recipes.h"

MixData AddInColors(MixData mix, int colors, const std::string& name, const PieceData& piece) {
  for (int color = Blue; color <= colors; ++color) mix.Add(piece.Color(color).Name(WithColor(name, color)));
  return mix;
}

std::string KeyMix(Level& level, int color) {
  const std::string name = std::string(ColorName(color)) + "Key";
  level.Mix(name).Delay(0).Add(VaultKey(color).Name(name));
  return name;
}

void FallingBarrels(Level& level, int colors, const std::string& mix) {
  const PieceData barrel = With(Specials::ColorBarrels).IsGemSpawner().SpawnTypes(mix);
  AddInColors(level.AddToBoardPieceMix(), colors, "* Barrel", barrel);
}

PieceData ReturningSwitch(Level& level, const std::string& mix, const std::string& name, const std::string& skin,
                          Node entries) {
  const PieceData piece = Switch(skin, mix, entries);
  level.Mix(mix).Delay(0).Add(piece.Name(name));
  return piece;
}

Value SafeSteps(int steps, int colors, int first) {
  const Value any = new Record;
  for (int color = Blue; color <= colors; ++color) any.AsRecord().Append(color);
  const Value list = new Record;
  for (int step = 0; step < steps; ++step) list.AsRecord().Append(step == 0 && first ? Value(List{first}) : any);
  return list;
}

void PutRandomSafe(Level& level, const std::string& mix, Place place, Node colorsOfSteps, const std::string& prize) {
  level.RandomSafe(mix, colorsOfSteps, prize);
  level.Put(place, mix + "_Step0");
}

void PutFixedSafe(Level& level, const std::string& mix, Place place, Node colors, const std::string& prize) {
  level.FixedSafe(mix, colors, prize);
  level.Put(place, mix + "_Step0");
}

void SharedTorches(Level& level, int mixes, std::initializer_list<SharedTorch> torches) {
  for (int mix = 1; mix <= mixes; ++mix) level.TotemMixes("Torch", 4, "Torch" + std::to_string(mix), 1);
  for (const SharedTorch& torch : torches) {
    level.Put(torch.place, "Torch" + std::to_string(torch.mix) + "_stage" + std::to_string(torch.start));
  }
  level.TotemDriver(1, int(torches.size()));
}

PieceData DiscoBall(const std::string& spawnMix) { return Coconut(spawnMix).SkinVariant("Discoball"); }
PieceData MarsStone(int extraHits) { return Stone(extraHits).SkinVariant("MarsStone"); }

PieceData InTornado(const PieceData& piece, board::Specials specials, int turns) {
  return piece.Specials(specials | Specials::Tornado).TurnsToVanish(turns);
}
