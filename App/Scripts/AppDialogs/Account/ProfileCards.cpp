/*
 * Lays out two kinds of card for a list, star cards and stamp cards, and fills them with what the
 * player has reached. The templates build frames with blank labels; the Preshow scripts then look
 * up a rank or an award in the global records and write it into the parts, which they find by
 * name. Both kinds share the progress bar. A star card has a back for a rank still to be won and a
 * front for one that is won, while a stamp card changes its one side. A number or name without a
 * record throws an error.
 */
#include "App/Scripts/AppDialogs/Account/ProfileCards.h"

#include <algorithm>

#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(AppDialogs)

namespace {

constexpr Point kCard = {286, 136};  // the list shows two, and the head of a third
constexpr double kGap = 6;

// The filling lies on the well, and its `fullWidth` is what it has when the goal is reached.
Value ProgressBar(const std::string& well, Point size, const char* color, const Value& more = {}) {
  // The rim comes off both sides: a well of 164 by 26 gets a filling 18 high with a fullWidth of
  // 156. The width itself begins at 0 and waits for ShowProgress. The extra table is laid over
  // last, so a caller can move the bar or hang labels on it.
  constexpr double kRim = 4;
  return With(PlacedImage(well + ".png", BottomLeft, {16, -18}, Table{
      {"size", size},
      {"BarFilling", Placed("Actor", MidLeft, {kRim, 0}, Table{
          {"color", color},
          {"size", {0, size.y - 2 * kRim}},
          {"fullWidth", size.x - 2 * kRim},
      })},
      {"Stroke", PlacedImage(well + "_Stroke.png", Center, {}, Table{{"size", size}, {"zorder", 1}})},
  }), more);
}

// The share is clamped, so going beyond the goal does not push the filling out of its well. A goal
// of 0 or less counts as reached, which also avoids a division by zero. With 30 of 40 and a
// fullWidth of 156 the filling becomes 117 wide.
void ShowProgress(const Actor& card, double reached, double goal) {
  const Actor filling = card.FindChild("BarFilling");
  filling.width = filling["fullWidth"].Number() * (goal > 0 ? std::clamp(reached / goal, 0.0, 1.0) : 1);
}

// The extra table wins over the offset given here, which lets BackCover and StampCardView move the
// title.
Value CardTitle(double widthLimit, const Value& more = {}) {
  return With(Placed("AppTitleDialogLabel", TopLeft, {18, 12},
                     Table{{"font", FontOfSize("DialogTitleFont", 25)}, {"widthLimit", widthLimit}}), more);
}

Value Paragraph(const char* alignment, Point offset, Point room) {
  return Placed("AppDialogTinyLabel", alignment, offset, Wrapped(room.x, room.y, Table{{"centerWrap", false}}));
}

// Holds what both sides have alike. Each side has its own RequirementValue, so ShowStarCard has to
// write the number twice.
Value Cover(const char* image, const Value& children) {
  return With(PlacedImage(image, Center, {}, Table{
      {"size", kCard},
      {"StarIcon", PlacedImage("StarCardBack_Star_Full.png", BottomRight, {-12, -12}, Table{
          {"size", {54, 54}},
          {"RequirementValue", Placed("AppDialogLabel", Center, {0, 2}, Table{{"fontSize", 16}, {"widthLimit", 28}})},
      })},
  }), children);
}

// Its content keeps so far from the left edge.
Value BackCover(double margin) {
  // The margin also narrows the content, so its right edge stays put: 18 gives a title of 220 and
  // a bar of 198, while 74 gives 164 and 142. The title then ends at 238 and the bar at 214 in
  // both cases.
  return Cover("StarCardBack_New.png", Table{
      {"zorder", 4},
      {"visible", false},
      {"TitleLabel", CardTitle(238 - margin, Table{
          {"alignmentOffset", {margin, 12}},
          {"fgColor", "Rillane_White"},
          {"shadowColor", "ZUD_Rillane_DarkBlue"},
          {"shadowOffset", {2, 2}},
          {"shadowAlpha", 255},
          {"highlightColor", "ZUD_Rillane_DarkBlue"},
          {"highlightAlpha", 255},
      })},
      {"CheckMark_Empty", PlacedImage("StarCardBack_Check_Empty.png", TopRight, {-14, 14})},
      {"ProgressBar", ProgressBar("StarCardBack_InfoWell_Blue", {216 - margin, 30}, "Rillane_Gold",
                                  Table{{"alignmentOffset", {margin - 2, -18}}})},
  });
}

// The reward's icon keeps its 55 by 55 when ShowStarCard sets the picture, because
// resizeOnSetImage is off.
Value FrontCover() {
  return Cover("StarCardFront.png", Table{
      {"CheckMark_Full", PlacedImage("StarCardBack_Check_Full.png", TopRight, {-14, 14})},
      {"RankTitle", CardTitle(220)},
      {"rewardPanel", Placed("Actor", TopLeft, {18, 44}, Table{
          {"size", {250, 80}},
          {"rewardTitle", Placed("AppDialogDataLabel_smaller", TopLeft, Point{}, Table{{"widthLimit", 250}})},
          {"rewardIcon", Placed("Actor", BottomLeft, {0, -4}, Table{{"resizeOnSetImage", false}, {"size", {55, 55}}})},
          {"rewardText", Paragraph(MidLeft, {62, 12}, {136, 54})},
      })},
  });
}

// The card begins hidden, so its blank labels are not seen; ShowStarCard makes it visible as its
// last step.
Value Card(double backMargin) {
  return Table{
      {"resource", "Actor"},
      {"size", kCard},
      {"MarginBottom", kGap},
      {"visible", false},
      {"backCover", BackCover(backMargin)},
      {"frontCover", FrontCover()},
  };
}

// A large star with the number of those that are still to be won, above small ones. In French the words come first.
Value StarColumn() {
  const auto star = [](const char* image, double side, double y, const Value& more = {}) {
    return With(PlacedImage(image, MidTop, {0, y}, Table{{"size", {side, side}}}), more);
  };
  // The two labels change places by their offsets alone: in French the words are at -6 and the
  // number at 10, elsewhere the number is at -5 and the words at 11.
  const bool wordsComeFirst = Language() == "fr";
  // The column reaches from 12 to 66, which the margin of 74 in StarRankCardWithMeter keeps clear.
  // Its zorder of 5 puts it over the back cover, which has 4.
  const Value column = Placed("Actor", MidLeft, {12, 0}, Table{{"size", {54, 128}}, {"zorder", 5}});
  column.Set("Star1", star("StarBlueBig.png", 54, 0, Table{
      {"requirementLabel", Placed("AppDialogTinyLabel", Center, {0, wordsComeFirst ? 10.0 : -5.0}, Table{
          {"font", FontOfSize("DialogBoldFont", 17)},
          {"fgColor", "DarkBlue"},
          {"widthLimit", 26},
      })},
      {"togoLabel", PlacedText("AppDialogTinyLabel", "TO GO", Center, {0, wordsComeFirst ? -6.0 : 11.0}, Table{
          {"font", FontOfSize("DialogBoldFont", 9)},
          {"fgColor", "DarkBlue"},
          {"widthLimit", 32},
      })},
  }));
  // The small stars follow where the large one ends, at 54, 72, 90 and 108; the last ends at 126,
  // just within the column's height of 128.
  for (int number = 2; number <= 5; ++number) {
    column.Set(Format("Star%d", {number}), star("StarBlueSmall.png", 18, 18.0 * (number + 1)));
  }
  return column;
}

// Gives a key for STRINGS. A type that is neither Highest nor Count falls through to the last
// caption.
const char* ProgressCaption(const Value& progressType) {
  return progressType == "Highest" ? "Your Best:" : progressType == "Count" ? "Count:" : "You Have:";
}

}  // namespace

TEMPLATE(StarRankCard) { return Card(18); }
TEMPLATE(StarRankCard_RillanePlayerDialog) { return Table{{"resource", "StarRankCard"}}; }

// For the next one, which tells how many stars are to go.
TEMPLATE(StarRankCardWithMeter) { return With(Card(74), Table{{"StarColumn", StarColumn()}}); }

// Fills both covers whatever the number of stars, then shows one of them. It may be called again
// for the same card, since each call sets every text and visibility anew.
void ShowStarCard(const Actor& card, int number, double stars) {
  const Value rank = GlobalRecord("StarRank").Get(number);
  // A missing rank gives an empty Value here, so one test below catches both a missing rank and a
  // missing reward before any field is used.
  const Value reward = rank ? GlobalRecord("StarRewards").Get(rank["reward"]) : Value();
  if (!reward) throw Error("there is no star card " + std::to_string(number) + " with a reward");
  const double requirement = rank["requirement"].Number();
  const Actor back = card["backCover"], front = card["frontCover"];
  ShowProgress(card, stars, requirement);
  back["TitleLabel"].text = Format(STRINGS("Card %d"), {number});
  front["RankTitle"].text = rank["name"];
  front.FindChild("rewardTitle").text = Format(STRINGS("RewardFMT"), {reward["name"]});
  front.FindChild("rewardIcon").image = reward["image"];
  front.FindChild("rewardText").text = reward["description"];
  for (const Actor& cover : {back, front}) cover.FindChild("RequirementValue").text = ToText(requirement);
  // The two conditions are opposites, so just one cover shows: for a requirement of 50, 49 stars
  // show the back and 50 the front.
  back.visible = stars < requirement;
  front.visible = stars >= requirement;
  // Only the card with the meter has this column. It is visible with the back cover alone, so the
  // number seen is above 0: 40 stars of 50 leave 10.
  if (const Actor column = card["StarColumn"]) {
    column.visible = back.visible;
    column.FindChild("requirementLabel").text = ToText(requirement - stars);
  }
  card.visible = true;
}

SCRIPT(Preshow_StarRankCard, Actor card, int index, double stars) { ShowStarCard(card, index, stars); }

// The check mark and the bar lie in the same corner, and ShowAward shows one of them. AmountLabel
// needs its zorder of 2 to stand over the bar's stroke, which has 1.
TEMPLATE(StampCardView) {
  return Table{
      {"resource", "Actor"},
      {"MarginBottom", kGap},
      {"image", "StarCardFront.png"},
      {"size", kCard},
      {"Title", CardTitle(250, Table{{"alignmentOffset", {18, 6}}})},
      {"DescriptionLabel", Paragraph(TopLeft, {18, 38}, {162, 42})},
      {"ProgressBar", ProgressBar("StarCardBack_InfoWell_Brown", {164, 26}, "Rillane_UI_Green", Table{
          {"alignmentOffset", {16, -12}},
          {"ProgressLabel", Placed("AppDialogTinyLabel", BottomLeft, {2, -1},
                                   Table{{"alignTo", TopLeft}, {"widthLimit", 150}})},
          {"AmountLabel", Placed("AppDialogLabel", Center, Point{}, Table{
              {"fontSize", 18},
              {"fgColor", "Rillane_White"},
              {"shadowColor", "Rillane_DarkBrown"},
              {"zorder", 2},
          })},
      })},
      {"AwardStamp", Placed("Actor", BottomRight, {-10, -16}, Table{{"rotationAngle", Degrees(5)}})},
      {"CheckMark", PlacedImage("Check.png", BottomLeft, {16, -18}, Table{
          {"TestLabel", PlacedText("AppDialogLabel", "COMPLETED!", MidLeft, {4, 0},
                                   Table{{"alignTo", MidRight}, {"fontSize", 20}, {"widthLimit", 126}})},
      })},
  };
}

// A won card is opaque and has the check mark; one still to be won is dimmed, its stamp more than
// the rest, and has the bar.
void ShowAward(const Actor& card, const Value& award, bool isWon, double progress) {
  const Actor stamp = card["AwardStamp"], bar = card["ProgressBar"];
  card["Title"].text = award["fullName"];
  card["DescriptionLabel"].text = trim(award["description"].String());
  stamp.image = award["visualProperties"]["image"];
  stamp["StampLabel"] = award["visualProperties"]["StampLabel"];
  // The label is set on the stamp first and then read back as an actor, so that the look for won
  // or lacking can be applied to it. Where there is no label, the step is skipped.
  if (const Actor number = stamp["StampLabel"]) {
    const Value look = award[isWon ? "haveProperties" : "lackProperties"]["StampLabel"];
    for (const char* property : {"alpha", "shadowAlpha"}) number[property] = look[property];
  }
  stamp.alpha = isWon ? 255 : 150;
  card.alpha = isWon ? 255 : 180;
  card["CheckMark"].visible = isWon;
  bar.visible = !isWon;
  // Ends here for a won award: the bar is hidden, so its caption, amount and filling are left as
  // they are.
  if (isWon) return stamp.AddScript("SparkleRandomly");
  bar["ProgressLabel"].text = STRINGS(ProgressCaption(award["progressType"]));
  bar["AmountLabel"].text = Int2Comma(progress);
  // Only the filling is clamped to the goal; AmountLabel above tells the whole progress.
  ShowProgress(card, progress, award["requiredLevels"][1].Number());
}

// Whether the award is won is the caller's word, and it is not compared with the progress.
SCRIPT(Preshow_StampCardView, Actor view, bool hasAward, Value stampName, double progressValue) {
  const Value award = GlobalRecord("AwardList").Get(stampName);
  if (!award) throw Error("there is no award " + Literal(stampName));
  ShowAward(view, award, hasAward, progressValue);
}
