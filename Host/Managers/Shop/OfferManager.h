// Offers for a limited time: the welcome pack for new players, the power pack and the offer pack, which come again.
// Each has a button on the map until the player hides it or buys the pack.
#pragma once

#include <array>
#include <string>

#include "Host/Core/Record.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/System/TimeOfDay.h"

class OfferManager {
 public:
  // What tells the offers apart.
  struct Kind {
    const char* name;    // under which a player's record keeps it
    const char* title;   // key of a text
    const char* image;   // of its button
    const char* dialog;  // null: the variants of the offer pack's dialog, in turn
    int firstLevel;      // that the player must have reached
    Seconds lasts;
    Seconds comesEvery;  // 0: once
    int regularGold, gold;
    double price;
    int percentOff;
  };
  explicit OfferManager(const Kind& kind) : kind_(kind) {}

  std::string Name() const { return kind_.name; }  // also that of the action which opens its dialog

  // For the map's queue: a pack's time runs only from its turn on, when the player sees it.
  bool StartIfDue();

  bool IsOn() const;
  bool DoShow() const;  // its button on the map
  bool HasBeenShown() const;
  bool ShouldShowDialog() const { return DoShow() && !HasBeenShown(); }
  void ShowDialog();  // from then on it counts as shown

  bool CanHide() const { return true; }
  void Hide();

  std::string GetTimeRemainingText() const;
  std::string GetButtonImage() const { return kind_.image; }
  std::string GetTitleText() const;

  std::string GetPriceText() const;  // "" until the store has answered
  std::string GetPreDiscountPriceText() const;
  int GetPercentOff() const { return kind_.percentOff; }
  std::string GetAmountOldText() const;
  std::string GetAmountNewText() const;

  // The gold comes once the store has been paid. A pack is sold only while it is on, and once each time.
  void Purchase();

 private:
  Record& Stored() const;
  std::string DialogName() const;
  Once ThisTime() const;
  void Mark(const char* field);

  const Kind kind_;
};

extern OfferManager* WP_MGR;
extern OfferManager* GP_MGR;
extern OfferManager* OP_MGR;
inline std::array<OfferManager*, 3> Packs() { return {WP_MGR, GP_MGR, OP_MGR}; }

// For an offer that ran out while its dialog was open.
void TellThatOfferIsOver();
