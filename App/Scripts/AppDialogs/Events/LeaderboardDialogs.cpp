// A ranked event's full standings, one tier at a time. Who opens the dialog may pass the round; else it is the present.

#include "App/Scripts/AppDialogs/Events/Standings.h"
#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "Host/Widgets/ScrollableAreaObject.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

namespace {

// Has to agree with the number of TierButtons in the template and with the entries of kEventPrizes
// that ShowTier indexes.
constexpr int kTiers = 3;
constexpr int kNeighbours = 6;  // on either side of a player without a tier

// For tier 2 this looks up Tier2Button inside ButtonArea, so the names in the template must keep
// that pattern.
Actor TierButtonOf(const Actor& dialog, int tier) { return dialog["ButtonArea"][Format("Tier%dButton", {tier})]; }

// The list opens where the player's row is to be seen.
void ListRanks(const Actor& dialog, const EventSkin& skin, int first, int last) {
  ScrollableAreaObject& list = ListOf(dialog);
  // The same list is filled again for each choice of tier, so the old rows have to go first.
  list.RemoveRows();
  double playersY = 0;
  for (const Standing& standing : skin.manager->Standings(dialog["round"].Integer())) {
    // Both bounds are included. A first below 1 does no harm, since it is only compared with, as
    // when rank 4 without a tier would ask for -2 to 10.
    if (standing.rank < first || standing.rank > last) continue;
    const Actor row = AddRow(dialog, skin.Named("LeaderboardRow"));
    FillStandingsRow(row, standing);
    if (!standing.isPlayer) continue;
    // Takes the size of the finished row and lies beneath its texts through the negative zorder.
    const Value behindRow = Table{{"size", Point(row.size)}, {"zorder", -1}};
    row["HighlightBackground"] = PlacedImage(skin.highlight, Center, {}, behindRow);
    playersY = row.position.y;
  }
  // Aims for the row in the middle of the list: if the height is 270 and the row's y is 400, the
  // position is 135 - 400 = -265. If the player isn't among the rows, playersY is still 0.
  list.SetScrollPosition({0, list.Height() / 2 - playersY});
}

// Passing 0 matches no button and so unchecks all three.
void Check(const Actor& dialog, int checked) {
  for (int tier = 1; tier <= kTiers; ++tier) TierButtonOf(dialog, tier).Call("SetChecked", {tier == checked});
}

// Expects a tier from 1 to 3, as it indexes kEventPrizes with tier - 1.
void ShowTier(const Actor& dialog, const EventSkin& skin, int tier) {
  Check(dialog, tier);
  // Stored even before the standings have arrived, so that a tier pressed during the loading is
  // the one shown when they do.
  dialog["tier"] = tier;
  if (!dialog["isLoaded"]) return;
  dialog["LoadingLabel"].visible = false;
  ListRanks(dialog, skin, kEventPrizes[tier - 1].firstRank, kEventPrizes[tier - 1].lastRank);
}

void ShowPlayer(const Actor& dialog, const EventSkin& skin) {
  if (!dialog["isLoaded"]) return;
  const std::optional<Standing> player = skin.manager->PlayersStanding(dialog["round"].Integer());
  // A player with a tier is shown in that tier's list, with its button checked. Zero stands both
  // for no standing and for a rank without a tier.
  if (const int tier = player ? PrizeOfRank(player->rank).tier : 0) return ShowTier(dialog, skin, tier);
  Check(dialog, 0);
  // The loading label serves a second time, as the notice for a player without a standing;
  // ShowTier hides it again.
  dialog["LoadingLabel"].text = STRINGS("Unranked");
  dialog["LoadingLabel"].visible = !player;
  // Rank 50 lists ranks 44 to 56. Without a standing, the range 0 to 0 merely empties the list.
  if (player) ListRanks(dialog, skin, player->rank - kNeighbours, player->rank + kNeighbours);
  else ListRanks(dialog, skin, 0, 0);
}

DialogClass::Behaviour Leaderboard(const EventSkin& skin) {
  // Makes a handler for each button. The tier is captured by value because it is a parameter that
  // is gone once shows returns; the skin is a constant and can be held by reference.
  const auto shows = [&skin](int tier) { return [&skin, tier](Actor dialog) { ShowTier(dialog, skin, tier); }; };
  return {
      .open = [&skin](Actor dialog, Value round) {
        // Kept on the dialog because later presses of the buttons read the round from there.
        dialog["round"] = round ? round : Value(TimedEvent::Round());
        LoadStandings(dialog, skin, [dialog, &skin] {
          // Must be set before ShowTier, which otherwise returns without listing anything. The
          // tier is the template's 1 unless another button was pressed in the meantime.
          dialog["isLoaded"] = true;
          ShowTier(dialog, skin, dialog["tier"].Integer());
        });
      },
      .buttons = {
          {"Tier1Button", shows(1)},
          {"Tier2Button", shows(2)},
          {"Tier3Button", shows(3)},
          {"MeButton", [&skin](Actor dialog) { ShowPlayer(dialog, skin); }},
      },
  };
}

const DialogClass labLeaderboard("LabEventLeaderboardDialog", Leaderboard(kLabSkin));
const DialogClass burstLeaderboard("BurstTournamentLeaderboardDialog", Leaderboard(kBurstSkin));
const DialogClass mountainLeaderboard("VadILeaderboardDialog", Leaderboard(kMountainSkin));

// Places count from 1 and lie 60 apart, so place 1 is at x = 0 and place 4, the player's own
// button, at 180.
Value StripButton(int place, const std::string& image, const std::string& text) {
  return Placed("AppButtonSmall", MidLeft, Point{60.0 * (place - 1), 0}, Table{
      {"image", image},
      {"useFrames", false},
      {"text", text},
      {"font", FontOfSize("AppButtonFont", 15)},
      {"textWidthLimit", 48},
      {"textColor", "Rillane_DarkBrown"},
      {"textAlignmentOffset", {0, -2}},
  });
}

// The checked one looks pressed in. The Lab's have a star for a name.
Value TierButton(const EventSkin& skin, int tier) {
  const Value button = IsLab(skin) ? StripButton(tier, Format("Button_Tier%d.png", {tier}), "")
                                   : StripButton(tier, Format("Button_BurstTier%s.png", {MetalOf(tier)}),
                                                 STRINGS(MetalOf(tier)));
  // Tier 1 starts out checked, in step with the dialog's own tier of 1. SetChecked only stores the
  // state and leaves the drawing to UpdateVisibility, which also runs after spawning so that the
  // first look fits the state.
  return With(button, Table{
      {"checked", tier == 1},
      {"GetChecked", [](Actor self) { return static_cast<bool>(self["checked"]); }},
      {"SetChecked", [](Actor self, bool isChecked) {
         self["checked"] = isChecked;
         self.Call("UpdateVisibility");
       }},
      {"UpdateVisibility", [tier](Actor self) {
         const bool isChecked = static_cast<bool>(self["checked"]);
         // The flag serves as the frame number: 1 when checked, 0 when not.
         self.frame = isChecked;
         self["textShadowColor"] = !isChecked ? "White" : tier == 2 ? "Rillane_MediumGrey" : "Rillane_LighterTan";
         self["textAlignmentOffset"] = Point{0, isChecked ? 2.0 : -2.0};
       }},
      {"OnPostSpawn", [](Actor self) { self.Call("UpdateVisibility"); }},
  });
}

// The lists all end at the same height.
Value LeaderboardDialog(const EventSkin& skin, double listY, const Value& frame) {
  // The height follows from the lower end at 394: a list at 124 is 270 high, one at 128 is 266 and
  // one at 154 is 240.
  return With(EventDialog(skin, frame), Table{
      {"tier", 1},
      {"CancelButton", EventCloseButton()},
      {"TitleText", EventHeading("LEADERS", skin.titleColor)},
      {"ButtonArea", EventPicture("", 92, Table{
          {"size", {kStandingsWidth, 40}},
          {"Tier1Button", TierButton(skin, 1)},
          {"Tier2Button", TierButton(skin, 2)},
          {"Tier3Button", TierButton(skin, 3)},
          {"MeButton", StripButton(4, "Button_Me.png", STRINGS("Me!"))},
      })},
      {"ScrollableArea", EventList(listY, 394 - listY)},
      {"LoadingLabel", StandingsLoadingLabel(skin, 210)},
  });
}

}  // namespace

// ScrollLines gets the same start and height as the list, so the two have to be changed together.
TEMPLATE(LabEventLeaderboardDialog) { return LeaderboardDialog(kLabSkin, 124, ScrollLines(124, 270)); }

TEMPLATE(BurstTournamentLeaderboardDialog) {
  return LeaderboardDialog(kBurstSkin, 128, Table{{"CheckeredFlag", EventRibbon(kBurstSkin, 92)}});
}

TEMPLATE(VadILeaderboardDialog) {
  return LeaderboardDialog(kMountainSkin, 154, Table{
      {"RedRibbon", EventPicture("Mountain_RedRibbon_Thin.png", 134)},
      {"CountdownBox", CountdownBox(kMountainSkin, 132, 22)},
  });
}
