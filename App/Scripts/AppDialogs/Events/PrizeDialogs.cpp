// A ranked event's prizes by rank, under the player's own standing and what that would win.

#include "App/Scripts/AppDialogs/Events/Standings.h"
#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "App/Scripts/AppDialogs/Kit/TimeLeft.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

namespace {

constexpr double kListY = 220, kListHeight = 175;

// The rows of the three events differ in layout but share the names used here, so one function can
// fill them all.
void AddPrizeRow(const Actor& dialog, const EventSkin& skin, const EventPrize& prize) {
  const Actor row = AddRow(dialog, skin.Named("PrizeRow"));
  row["PrizeActor"].image = AwardOf(skin, prize.tier);
  ShowPrize(row, prize.thing, prize.amount);
  row["RanksLabel"].text = Format(STRINGS("EventRanksFormat"), {prize.firstRank, prize.lastRank});
  // Only the Lab's row has a TierLabel; the others tell the tier by the picture alone.
  if (IsLab(skin)) row["TierLabel"].text = STRINGS(MetalOf(prize.tier));
}

void Fill(const Actor& dialog, const EventSkin& skin) {
  for (const EventPrize& prize : kEventPrizes) AddPrizeRow(dialog, skin, prize);
  const std::optional<Standing> player = skin.manager->PlayersStanding(TimedEvent::Round());
  // Both panels start hidden in the template, and exactly one of them is made visible.
  const Actor panel = dialog[player ? "RankedBackground" : "UnrankedBackground"];
  panel.visible = true;
  // The panel for an unranked player is complete in the template and needs no filling.
  if (!player) return;
  // A ranked player may still have no tier. AwardOf then gives the try-again badge, and on a plain
  // dialog PrizeLabel isn't written, since MetalOf would wrongly answer Gold.
  const EventPrize prize = PrizeOfRank(player->rank);
  FillStandingsRow(panel["LeaderboardRow"], *player);
  panel["PrizeActor"].image = AwardOf(skin, prize.tier);
  if (IsLab(skin)) ShowPrize(panel, prize.thing, prize.amount);
  else if (prize.tier > 0) panel.FindChild("PrizeLabel").text = STRINGS(MetalOf(prize.tier));
}

const DialogClass labPrizes("LabEventPrizeDialog", {.open = [](Actor dialog) { Fill(dialog, kLabSkin); }});
const DialogClass burstPrizes("BurstTournamentPrizeDialog", {.open = [](Actor dialog) { Fill(dialog, kBurstSkin); }});
const DialogClass mountainPrizes("VadIPrizeDialog", {.open = [](Actor dialog) { Fill(dialog, kMountainSkin); }});

Value RowText(const EventSkin& skin, Point offset, double width) {
  return Placed("AppDialogLabel", MidLeft, offset,
                Table{{"fontSize", 20}, {"fgColor", skin.textColor}, {"widthLimit", width}});
}

Value PrizeDialog(const EventSkin& skin, const Value& ranked, const Value& more) {
  // The Lab shows its try-again badge, the other two a faded and enlarged bronze award.
  const Value noPrize = IsLab(skin) ? EventPicture(AwardOf(skin, 0), 0)
                                    : EventPicture(AwardOf(skin, 3), 0, Table{{"alpha", 110}, {"extraScale", 1.4}});
  // The row has to be a direct child of the panel, because Fill reaches it by index and not by
  // search. Its template is the event's name followed by LeaderboardRow.
  ranked.Set("LeaderboardRow", Placed(skin.Named("LeaderboardRow").c_str(), MidBottom, Point{0, -8}));
  return With(EventDialog(skin, more), Table{
      {"CancelButton", EventCloseButton()},
      {"TitleText", EventHeading("PRIZES", skin.titleColor)},
      {"UnrankedBackground", Hidden(EventPicture("", 130, Table{
          {"EmptyPrizeActor", noPrize},
          {"MessageLabel", EventText("Unranked", 54, 20, skin.textColor)},
      }))},
      {"RankedBackground", Hidden(ranked)},
      {"ScrollableArea", EventList(kListY, kListHeight)},
  });
}

// The tournament's and the mountain's, whose medals and crowns stand beside the prize.
Value PlainRow(const EventSkin& skin) {
  // The circle is a child of the icon here and so keeps to the icon's corner. ShowPrize still
  // finds it, as it searches the whole row.
  return Table{
      {"resource", "Actor"},
      {"image", "BurstTournamentClaim_SmallLine.png"},
      {"MarginBottom", 6},
      {"PrizeActor", PlacedImage(AwardOf(skin, 1), MidLeft, {6, 0})},
      {"RanksLabel", RowText(skin, {64, 0}, 104)},
      {"PrizeIcon", With(PrizeIcon(46, MidRight, {-20, 0}),
                         Table{{"PrizeQuantityCircle", PrizeQuantityCircle(BottomRight, {14, 0})}})},
  };
}

// Fill replaces the award's picture, and the fixed size of 64 by 60 holds whichever one it sets.
// The first tier's award is there only until then.
Value PlainDialog(const EventSkin& skin) {
  const Value ranked = EventPicture("", 136, Table{
      {"size", {250, 130}},
      {"PrizeActor", EventPicture(AwardOf(skin, 1), 30, Table{{"size", {64, 60}}, {"resizeOnSetImage", false}})},
      {"PrizeLabel", EventText("", 80, 24, skin.textColor)},
  });
  // EventPicture places by the middle, so the panel goes to 220 + 175 / 2 = 307.5, the middle of
  // the list.
  return PrizeDialog(skin, ranked, Table{{"scrollPanel", EventPicture("Burst_Panel.png", kListY + kListHeight / 2)}});
}

}  // namespace

// The badge brings the icon and the circle that ShowPrize looks for. The two labels lie 12 above
// and 12 below the row's middle.
TEMPLATE(LabEventPrizeRow) {
  return Table{
      {"resource", "Actor"},
      {"image", "LabLevelClaim_SmallLine.png"},
      {"MarginBottom", 6},
      {"PrizeActor", PrizeBadge(50, MidLeft, {6, 0})},
      {"TierLabel", RowText(kLabSkin, {82, -12}, 144)},
      {"RanksLabel", RowText(kLabSkin, {82, 12}, 144)},
  };
}
TEMPLATE(BurstTournamentPrizeRow) { return PlainRow(kBurstSkin); }
TEMPLATE(VadIPrizeRow) { return PlainRow(kMountainSkin); }

TEMPLATE(LabEventPrizeDialog) {
  // The badge must be called PrizeActor, as Fill sets its picture by that name and then has
  // ShowPrize fill its icon and circle.
  const Value ranked = EventPicture("Dialog_LabLevel_ErasedBig02.png", 146,
                                    Table{{"PrizeActor", PrizeBadge(80, MidTop, {0, 7})}});
  // The lines use the list's own constants and so follow it when it is moved. The countdown asks
  // the Lab's manager directly, so its lambda captures nothing.
  return PrizeDialog(kLabSkin, ranked, With(ScrollLines(kListY, kListHeight), Table{
      {"TimeRemainingLabel", TimeLeft(EventText("", 68, 20, "White", Table{{"widthLimit", 200}}), [] {
         return STRINGS("Awarded in ") + levelLab.GetTimeRemainingText(false);
       })},
  }));
}
TEMPLATE(BurstTournamentPrizeDialog) { return PlainDialog(kBurstSkin); }
TEMPLATE(VadIPrizeDialog) { return PlainDialog(kMountainSkin); }
