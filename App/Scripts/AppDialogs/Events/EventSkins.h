// The Level Lab, the Burst tournament and King of the Mountain have the same dialogs, each event in a skin of its own.
// Here are the skins, and the parts that those dialogs share. Places count from the middle of a dialog's upper edge.
#pragma once

#include <string>

#include "Host/Actor/Actor.h"
#include "Host/Managers/Events/TimedEvent.h"

struct EventSkin {
  // A child and what it shows; no name where the event has none.
  struct Part {
    const char* name = nullptr;
    const char* shows = nullptr;
  };

  const TimedEvent* manager;
  const char* frame;
  const char *xmasFlag, *campaignFlag;
  Part title, scenery, mascot;
  const char* ribbon;
  const char *textColor, *titleColor, *ribbonTextColor, *rowColor;
  double rowHeight;
  const char* highlight;  // behind the player's row
  const char* award;      // the picture of a tier, with %s for its metal

  std::string Named(const char* what) const { return manager->kind.name + std::string(what); }
};
extern const EventSkin kLabSkin, kBurstSkin, kMountainSkin;

inline bool IsLab(const EventSkin& skin) { return &skin == &kLabSkin; }

// Tiers count from 1 to 3; any other number is none.
inline bool IsTier(int tier) { return tier >= 1 && tier <= 3; }
const char* MetalOf(int tier);
std::string AwardOf(const EventSkin& skin, int tier);
void PlayTierSound(int tier);

// The large dialog with the event's frame, scenery and flag, and these properties.
Value EventDialog(const EventSkin& skin, const Value& more);
void ChooseFlagAgain(const Actor& dialog, const EventSkin& skin);

// These add a child to a dialog's template and return the template.
Value WithTitle(const EventSkin& skin, const Value& dialog);
Value WithMascot(const EventSkin& skin, const Value& dialog);

Value EventMascot(const char* image);
Value EventHeading(const char* key, const char* color);
Value EventText(const char* key, double y, double size, const Value& color, const Value& more = {});
Value EventPicture(const Value& image, double y, const Value& more = {});  // by its middle
Value EventRibbon(const EventSkin& skin, double y);
Value CountdownBox(const EventSkin& skin, double y, double size);
Value EventCloseButton();
Value EventActionButton(const char* key, const Value& more = {});  // it closes its dialog
Value EventBlueButton(const char* key, const char* image, Point offset);

// An amount in its circle, and how it is filled in: the icon and the circle may lie anywhere in the holder.
Value PrizeIcon(double size, const Value& alignment, Point offset);
Value PrizeQuantityCircle(const Value& alignment, Point offset);
Value PrizeBadge(double size, const Value& alignment, Point offset);  // the Lab's, with both
void ShowPrize(const Actor& holder, const std::string& thing, int amount);

// Brings an actor in from half again its size.
void SwishIn(const Actor& actor, double milliseconds);
