// The rows of the standings, and the small area that shows the first three and the player.

#include "App/Scripts/AppDialogs/Events/Standings.h"

#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Services/StandIn.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Localization.h"

// Gives each ranked event a standings row, a smaller row with a tier badge, and an area of four
// small rows. An area stays empty until its dialog calls `Load`; this goes through
// `LoadStandings`, which sends the waiting score, asks the service, and calls back to fill the
// area once the answer is yes. The skin chooses colours, names and manager, so one set of
// functions serves all three events. The loading label doubles as the place for the failure
// message.
MODULE(AppDialogs)

namespace {

constexpr int kRowsOfArea = 4;
constexpr double kRowPitch = 25;

// In a width of 237 the rank takes 5 to 45, the name 48 to 144 and the score 152 to 232, so wider
// limits would soon make the labels overlap.
Value Row(const EventSkin& skin) {
  const auto label = [&](const char* alignment, double x, double width) {
    return Placed("AppDialogSmallLabel", alignment, Point{x, 0},
                  Table{{"fontSize", 15}, {"fgColor", skin.rowColor}, {"widthLimit", width}});
  };
  return Table{
      {"resource", "Actor"},
      {"size", {kStandingsWidth, skin.rowHeight}},
      {"RankLabel", label(MidLeft, 5, 40)},
      {"NameLabel", label(MidLeft, 48, 96)},
      {"ScoreLabel", label(MidRight, -5, 80)},
  };
}

// Derives from the event's full row and changes only what differs. The score moves from -5 to -12
// and so ends at 225, which leaves room for the badge that starts at 230.
Value MiniRow(const EventSkin& skin) {
  return Table{
      {"resource", skin.Named("LeaderboardRow")},
      {"alignment", MidTop},
      {"ScoreLabel", Table{{"alignmentOffset", {-12, 0}}}},
      {"TierIcon", Hidden(PlacedImage("TierBadge_Gold.png", MidLeft, {-7, 0}, Table{
          {"alignTo", MidRight},
          {"TierLabel", EventText("", 10, 15, "Black")},
      }))},
  };
}

// The row is added to the area and moved to its place before its centre is read, as the highlight
// is laid on that centre.
void AddMiniRow(const Actor& area, const EventSkin& skin, const Standing& standing, double y) {
  const Actor row = CreateInstance(skin.Named("MiniLeaderboardRow"));
  area.AddChild(row);
  row.alignmentOffset = {0, y};
  FillStandingsRow(row, standing);
  // Tier 0 means that the rank wins nothing, and the badge stays hidden.
  if (const int tier = PrizeOfRank(standing.rank).tier) {
    row["TierIcon"].visible = true;
    row["TierIcon"].image = Format("TierBadge_%s.png", {MetalOf(tier)});
    row["TierIcon"]["TierLabel"].text = std::to_string(tier);
  }
  if (!standing.isPlayer) return;
  area["HighlightBackground"].visible = true;
  area["HighlightBackground"].center = row.center;
}

void FillArea(const Actor& area, const EventSkin& skin, int64_t round) {
  std::vector<Standing> shown = skin.manager->Standings(round);
  // Cuts a long list and fills up a short one, so there are always four entries and `back()` below
  // is valid even when no standing came.
  shown.resize(kRowsOfArea);
  const std::optional<Standing> player = skin.manager->PlayersStanding(round);
  // A player in the first four is already shown. One at rank 17, say, takes the fourth row, so he
  // sees himself below the first three.
  if (player && player->rank > kRowsOfArea) shown.back() = *player;
  for (int i = 0; i < kRowsOfArea; ++i) AddMiniRow(area, skin, shown[i], i * kRowPitch);
}

// Its dialog calls `Load` with the round.
Value Area(const EventSkin& skin) {
  return Table{
      {"resource", "Actor"},
      {"size", {kStandingsWidth, 0}},
      {"HighlightBackground", Table{{"resource", "Actor"}, {"image", skin.highlight}, {"visible", false}}},
      {"LoadingLabel", StandingsLoadingLabel(skin, 45)},
      {"Load", [&skin](Actor self, int round) {
         LoadStandings(self, skin, [self, &skin, round] { FillArea(self, skin, round); });
       }},
  };
}

}  // namespace

// The names must be those that `skin.Named` yields, since the small rows and the areas look their
// templates up that way.
TEMPLATE(LabEventLeaderboardRow) { return Row(kLabSkin); }
TEMPLATE(BurstTournamentLeaderboardRow) { return Row(kBurstSkin); }
TEMPLATE(VadILeaderboardRow) { return Row(kMountainSkin); }

TEMPLATE(LabEventMiniLeaderboardRow) { return MiniRow(kLabSkin); }
TEMPLATE(BurstTournamentMiniLeaderboardRow) { return MiniRow(kBurstSkin); }
TEMPLATE(VadIMiniLeaderboardRow) { return MiniRow(kMountainSkin); }

TEMPLATE(LabEventLeaderboardArea) { return Area(kLabSkin); }
TEMPLATE(BurstTournamentLeaderboardArea) { return Area(kBurstSkin); }
TEMPLATE(VadILeaderboardArea) { return Area(kMountainSkin); }

void LoadStandings(const Actor& holder, const EventSkin& skin, const std::function<void()>& show) {
  skin.manager->PostScore(TimedEvent::Round());  // one that still waits is in the answer then
  Request(Service::Scores, [holder, show](Answer answer) {
    // The dialog may have been closed before the answer came; then there is nothing left to fill.
    if (!holder) return;
    const Actor label = holder["LoadingLabel"];
    label.visible = answer != Answer::Yes;
    if (answer == Answer::Yes) show();
    else label.text = STRINGS("StandingsNotLoaded");
  });
}

// The owner must keep it under the name `LoadingLabel`, where the answer looks for it. Its zorder
// of 4 puts it in front of the list from `EventList`, which has 3.
Value StandingsLoadingLabel(const EventSkin& skin, double y) {
  return EventText("Loading", y, 24, skin.textColor, Wrapped(225, 80, Table{{"zorder", 4}}));
}

// Serves full and small rows alike, because the small one inherits these three labels.
void FillStandingsRow(const Actor& row, const Standing& standing) {
  row["RankLabel"].text = RankText(standing.rank);
  row["NameLabel"].text = standing.name;
  row["ScoreLabel"].text = Int2Comma(standing.score);
}

Value EventList(double y, double height) { return ScrollList(y, {kStandingsWidth, height}, Table{{"zorder", 3}}); }

// Each line stands 4 outside the list: for y 100 and height 200 they are at 96 and 304.
Value ScrollLines(double y, double height) {
  return Table{
      {"topScrollBorder", EventPicture("LabLevel_ScrollLine.png", y - 4)},
      {"bottomScrollBorder", EventPicture("LabLevel_ScrollLine.png", y + height + 4)},
  };
}
