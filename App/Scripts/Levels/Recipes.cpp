/*
 * Builds pieces and mixes that many levels need, out of the steps of Level and PieceData. Some
 * functions only return a piece, while those that take the level also enter mixes or board pieces
 * into it. Mixes and pieces refer to each other by name, so the strings put together here must
 * match exactly.
 */
#include "App/Scripts/Levels/Recipes.h"

MixData AddInColors(MixData mix, int colors, const std::string& name, const PieceData& piece) {
  // The additions must reach the level's own mix through this copy of MixData, since
  // FallingBarrels ignores the returned value.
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
  // The switch spawns from `mix` and is then put into that same mix, which closes the circle. The
  // returned piece lacks the name given to the mix entry.
  const PieceData piece = Switch(skin, mix, entries);
  level.Mix(mix).Delay(0).Add(piece.Name(name));
  return piece;
}

void SharedTorches(Level& level, int mixes, std::initializer_list<SharedTorch> torches) {
  for (int mix = 1; mix <= mixes; ++mix) level.TotemMixes("Torch", 4, "Torch" + std::to_string(mix), 1);
  for (const SharedTorch& torch : torches) {
    // The name joins mix and stage: mix 2 at start 1 is "Torch2_stage1". `mix` therefore has to
    // lie between 1 and `mixes`, for which the loop above made the mixes.
    level.Put(torch.place, "Torch" + std::to_string(torch.mix) + "_stage" + std::to_string(torch.start));
  }
  level.TotemDriver(1, int(torches.size()));
}

PieceData DiscoBall(const std::string& spawnMix) { return Coconut(spawnMix).SkinVariant("Discoball"); }
PieceData MarsStone(int extraHits) { return Stone(extraHits).SkinVariant("MarsStone"); }

PieceData InTornado(const PieceData& piece, board::Specials specials, int turns) {
  // Tornado is joined to the given specials here, so callers don't pass it themselves.
  return piece.Specials(specials | Specials::Tornado).TurnsToVanish(turns);
}
