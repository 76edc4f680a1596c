/*
 * Goes through the kinds of things that wait to be shown on the map, and hands KeepToShow the name
 * of each kind with a test for a single entry. The tests ask the game's own tables whether the
 * land, prize, template or award still exists, or just check the shape of the entry.
 */
#include "Host/Map/UnknownShows.h"

#include "Host/Actor/Template.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Managers/Road/Powerups.h"
#include "Host/Managers/Shop/Wheel.h"

namespace {

bool IsPiece(const Value& piece) {
  // Pieces count from 1: of 5 pieces, 1 to 5 pass, 0 and 6 don't. An unknown land gives no
  // discovery, so that is tested before PieceCount.
  const std::optional<Discovery> discovery = Discovery::OfLand(CountIn(piece, 1));
  const int number = CountIn(piece, 2);
  return discovery && number >= 1 && number <= discovery->PieceCount();
}

bool IsSpot(const Value& spot) {
  return static_cast<bool>(LevelSpot{CountIn(spot, "number"), CountIn(spot, "sideLand")}.Entry());
}

// Slots count from 0: with 8 prizes, 0 to 7 pass and 8 does not.
bool IsPrize(const Value& slot) {
  return slot.IsNumber() && slot.Number() >= 0 && slot.Number() < static_cast<double>(WheelPrizes().size());
}

bool IsIn(const char* table, const Value& key) { return key && GlobalRecord(table).Get(key); }

// The tests are plain function pointers, so a lambda here can't capture anything.
constexpr struct {
  const char* name;
  bool (*isKnown)(const Value& what);
} kKinds[] = {
    {"Claim", [](const Value& claim) { return claim.IsRecord() && claim["gems"].IsRecord(); }},
    {"Piece", IsPiece},
    {"Tunnel", IsSpot},
    {"DigOffer",
     [](const Value& offer) { return offer.IsRecord() && offer[1].IsText() && IsPowerup(offer[1].View()); }},
    {"WheelPrize", IsPrize},
    {"Scene", [](const Value& scene) { return scene.IsRecord() && scene[1].IsText() && scene[2].IsNumber(); }},
    {"Milestone", [](const Value& dialog) { return FindTemplate(dialog).IsRecord(); }},
    {"Award", [](const Value& award) { return IsIn("AwardList", award); }},
    {"StarCard", [](const Value& card) { return IsIn("StarRank", card); }},
    {"Streak", [](const Value& day) { return day.IsNumber(); }},
    {"SignInGold", [](const Value& gold) { return gold.IsNumber(); }},
};

}  // namespace

void DropUnknownShows() {
  for (const auto& kind : kKinds) KeepToShow(kind.name, kind.isKnown);
}
