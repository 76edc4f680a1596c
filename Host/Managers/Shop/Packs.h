// Packs of gold that are on offer for a limited time: the welcome pack for new players, the power pack and the offer
// pack, which come again. Each has a button on the map until the player hides it or buys the pack.
#pragma once

#include <string>

#include "Host/Managers/Player/CardRecord.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/System/TimeOfDay.h"

class Pack {
 public:
  // What tells the packs apart.
  struct Kind {
    const char* name;    // on the player's card, and of the action that opens its dialog
    const char* title;   // key of a text
    const char* image;   // of its button
    const char* dialog;  // null: the variants of the offer pack's dialog, in turn
    int firstLevel;      // that the player must have reached
    Seconds lasts;
    Seconds comesEvery;  // 0: once
    int gold;
    const char* percentMore;  // the setting that says how much gold comes on top; null: none
    double price;
  };
  explicit Pack(const Kind& kind) : kind(kind) {}
  const Kind kind;

  // For the map's queue: a pack's time runs only from its turn on, when the player sees it.
  bool StartIfDue() const;

  bool IsOn() const;
  bool DoShow() const;  // its button on the map
  void Hide() const;
  void ShowDialog() const;

  int PercentMore() const;
  int Gold() const;  // with that

  // What its price buys without the pack, and by how much its gold is cheaper in it.
  int RegularGold() const;
  int PercentOff() const;

  std::string GetTimeRemainingText() const;
  std::string GetTitleText() const;
  std::string GetPriceText() const;  // "" until the store has answered
  std::string GetPreDiscountPriceText() const;

  // The gold comes once the store has been paid. A pack is sold only while it is on, and once each time.
  void Purchase() const;

 private:
  CardRecord Stored() const;
  Seconds Start() const;  // of its time; 0 before the first
  std::string DialogName() const;
  Once ThisTime() const;
};

extern const Pack welcomePack, giftPack, offerPack;
constexpr const Pack* kPacks[] = {&welcomePack, &giftPack, &offerPack};

// For an offer that ran out while its dialog was open.
void TellThatOfferIsOver();
