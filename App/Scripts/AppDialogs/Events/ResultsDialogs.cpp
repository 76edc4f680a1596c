// When a round is over: the prize that the player has won, or a word of comfort. Either way its button ends the round
// for him; until then the result waits on his card.

#include "App/Scripts/AppDialogs/Events/EventSkins.h"
#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/MapScreen/Winnings.h"
#include "Host/Core/Format.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

// Builds the results dialogs of the three ranked events, plays the scene of winning or losing in
// them, and claims the prize. A template lays out both outcomes with their parts hidden; the
// `Present_` script of the same name then brings in one side step by step, with delays between. On
// the way `Offer` notes thing and amount on the prize pictures, and `Claim` reads these notes back
// when a button is clicked. The Lab shows one prize on its claim button, while the other two share
// `TrophyDialog`, with up to five prizes around a trophy.
MODULE(AppDialogs)

namespace {

// Bounds the loops that build, fill and collect the reward items and sizes the table of places, so
// a larger number also needs a new row there.
constexpr size_t kMostPrizes = 5;

// By the number of prizes, from the middle of the dialog.
constexpr Point kPrizePlaces[kMostPrizes][kMostPrizes] = {
    {{0, -100}},
    {{-36, -100}, {36, -100}},
    {{0, -114}, {-54, -94}, {54, -94}},
    {{-36, -104}, {36, -104}, {-86, -46}, {86, -46}},
    {{0, -114}, {-54, -94}, {54, -94}, {-88, -44}, {88, -44}},
};

// Counts from 0 outside and from 1 in the name: index 0 is `RewardItem1`. Template, scene and
// claim must all get the name from here, or they miss each other's pictures.
std::string RewardItem(size_t index) { return "RewardItem" + std::to_string(index + 1); }

// A prize's picture keeps what it stands for.
void Offer(const Actor& picture, const Value& thing, const Value& amount) {
  // `Claim` passes over a picture that has no `thing`, so a prize that was never offered is not
  // sent home.
  picture["thing"] = thing;
  picture["amount"] = amount;
}

// Tells the manager first, then sends home the pictures that `Offer` has marked. After a loss none
// is marked, so the click only ends the round.
void Claim(const Actor& dialog, const EventSkin& skin) {
  skin.manager->ClaimPrize();
  // The Lab's prize hangs on `PrizeIcon`, the other dialogs' on the reward items. Names that a
  // dialog lacks are expected in this list, and the test in the loop below skips them.
  std::vector<Actor> pictures = {dialog.FindChild("PrizeIcon")};
  for (size_t i = 0; i < kMostPrizes; ++i) pictures.push_back(dialog.FindChild(RewardItem(i)));
  for (const Actor& picture : pictures) {
    if (picture && picture["thing"]) SendHome(picture, {picture["thing"].String(), picture["amount"].Integer()});
  }
}

// This runs while the constants below are being built, so it only takes a reference to the skin.
// The manager is not read until the dialog opens or a button is clicked.
DialogClass::Behaviour Results(const EventSkin& skin) {
  const auto claim = [&skin](Actor dialog) { Claim(dialog, skin); };
  return {
      .open = [&skin](Actor dialog) {
        // Of the three templates only the Lab's has a `LeaderboardArea`; the others have nothing
        // to load.
        if (!IsLab(skin)) return;
        // The standings are those of the round whose prize still waits. If none waits, the current
        // round is taken.
        dialog["LeaderboardArea"].Call("Load", {skin.manager->UnclaimedRound().value_or(TimedEvent::Round())});
      },
      .buttons = {
          {"ClaimButton", claim},
          {"OkayButton", claim},
          {"CancelButton", claim},
          {"LeadersButton", [&skin] { skin.manager->ShowLeaderboardDialog(true); }},
      },
  };
}

// The name ties the behaviour to the template and to the `Present_` script further down, so the
// three must be changed together.
const DialogClass labResults("LabEventResultsDialog", Results(kLabSkin));
const DialogClass burstResults("BurstTournamentResultsDialog", Results(kBurstSkin));
const DialogClass mountainResults("VadIResultsDialog", Results(kMountainSkin));

// Hidden from the start, since the player must not claim before the scene is over; `OfferClaim`
// brings it in. `more` is laid over the common look, which is how the Lab moves it and puts its
// prize on it.
Value ClaimButton(const Value& more = {}) {
  const Value layer = Table{{"class", "hgeParticleLayer"}, {"zorder", 10}};
  return Hidden(With(EventActionButton("Claim", Table{{"hgeParticles", layer}}), more));
}

// What the tournament's and the mountain's differ in.
struct Trophies {
  // Keys of the texts: the two titles, then the two lines that a loser reads below his title.
  const char *winnerKey, *loserKey, *tooLittleKey, *comfortKey;
  // `trophy` is what the winner's side starts with, and the scene may change it; `blankTrophy`
  // stays as it is on the loser's side.
  const char *trophy, *blankTrophy;
};

// Winner's and loser's side lie at the same height, 216, and both start hidden, so a script must
// show exactly one of them.
Value TrophyDialog(const EventSkin& skin, const Trophies& look) {
  // Both trophies keep this size: with `resizeOnSetImage` off, a picture that the scene sets later
  // does not change it.
  const Value large = Table{{"size", {130, 126}}, {"resizeOnSetImage", false}};
  const Value winner = EventPicture("", 216, Table{
      {"TrophyGlow", Hidden(EventPicture("Trophy_Glow.png", -72, Table{{"size", {190, 190}}}))},
      {"ResultTrophy", Hidden(EventPicture(look.trophy, 44, large))},
  });
  // All five items are made in advance, without picture or place. `ShowPrizes` fills as many as
  // there are prizes and leaves the rest hidden.
  for (size_t i = 0; i < kMostPrizes; ++i) {
    const Value circle = PrizeQuantityCircle(BottomRight, {6, 4});
    winner.Set(RewardItem(i), Hidden(EventPicture("", 0, Table{{"zorder", 2}, {"PrizeQuantityCircle", circle}})));
  }
  return EventDialog(skin, Table{
      {"WinnerTitleLabel", Hidden(EventHeading(look.winnerKey, skin.titleColor))},
      {"LoserTitleLabel", Hidden(EventHeading(look.loserKey, skin.titleColor))},
      {"WinnerBackground", Hidden(winner)},
      {"LoserBackground", Hidden(EventPicture("", 216, Table{
          {"ResultLabel1", EventText(look.tooLittleKey, -102, 30, skin.textColor, Wrapped(230, 80))},
          {"ResultLabel3", EventText(look.comfortKey, -40, 24, skin.textColor)},
          {"ResultTrophy", EventPicture(look.blankTrophy, 52, large)},
      }))},
      {"ClaimButton", ClaimButton()},
      {"OkayButton", Hidden(EventActionButton("Okay", Table{{"escapeKey", true}, {"shortcutKey", "C"}}))},
  });
}

// The label is hidden apart from its panel, so that the scene can show the panel first and let the
// words swish in after it.
Value LabPanel(const char* image, const char* key, double size) {
  const Value label = Hidden(EventText(key, 27, size, "White", Wrapped(220, 50)));
  return Hidden(EventPicture(image, 114, Table{{"ResultLabel", label}}));
}

// The delay holds up the calling script, so what follows it appears half a second after the sound.
void Begin() {
  PlaySound("carnival_game_win_ding_11.ogg");
  ScriptDelay(500, "DialogTimers");
}

// Returns after the short delay, while the scene goes on; what the caller does next comes after
// the second sound.
void Reveal(const Actor& actor) {
  PlaySound("swish10.ogg");
  SwishIn(actor, 150);
  ScriptDelay(100, "DialogTimers");
  PlaySound("card_deal01_fast.ogg");
}

// The last step of a won scene. Prizes should be on their pictures by now, because from here on
// the player can click.
void OfferClaim(const Actor& button, int tier) {
  PlayTierSound(tier);
  Pop(button);
  PlaySound("card_deal01_fast.ogg");
  FireEffects(button, button, {"StarToss1.bigger.yellow", "SparkleBurst1", "Shine1"});
}

// Names and amounts in turn, as far as both are there.
void ShowPrizes(const Actor& group, const std::vector<Value>& pairs) {
  // Counts the pairs up to the first gap. Seven values make three pairs at most; if the second
  // amount is missing, only the first prize counts, and later ones are left out even if they are
  // complete.
  size_t count = 0;
  while (count < std::min(kMostPrizes, pairs.size() / 2) && pairs[2 * count] && pairs[2 * count + 1]) ++count;
  for (size_t i = 0; i < count; ++i) {
    const Actor item = group[RewardItem(i)];
    item.image = PrizeImageOf(pairs[2 * i].View());
    Offer(item, pairs[2 * i], pairs[2 * i + 1]);
    // The row depends on how many prizes there are. With four, the first goes to {-36, -104} and
    // the last to {86, -46}; a single one goes to {0, -100}. With none the loop does not run, so
    // the row is never sought at -1.
    item.alignmentOffset = kPrizePlaces[count - 1][i];
    item.FindChild("PrizeQuantityLabel").text = ToText(pairs[2 * i + 1]);
    SwishIn(item, 150);
  }
}

// The trophy may change its picture when the prizes come, as a chest does that opens.
void PresentWin(const Actor& dialog, int tier, const Rest& prizes, const std::string& openTrophy = "") {
  // The group has to be visible before its parts are revealed, since a child of a hidden actor
  // would not be seen.
  const Actor group = dialog["WinnerBackground"];
  dialog["WinnerTitleLabel"].visible = true;
  Begin();
  group.visible = true;
  ScriptDelay(250, "DialogTimers");
  Reveal(group["ResultTrophy"]);
  group["TrophyGlow"].visible = true;
  ScriptDelay(500, "DialogTimers");
  // By now the closed trophy has been on view for half a second, so the change is noticed, and the
  // prizes come right after it.
  if (!openTrophy.empty()) group["ResultTrophy"].image = openTrophy;
  ShowPrizes(group, prizes.values);
  OfferClaim(dialog["ClaimButton"], tier);
}

// Has no prizes to offer; `OkayButton` comes last, and its click goes through `Claim` like the
// winner's.
void PresentLoss(const Actor& dialog) {
  dialog["LoserTitleLabel"].visible = true;
  Begin();
  dialog["LoserBackground"].visible = true;
  ScriptDelay(250, "DialogTimers");
  PlaySound("Rillane_Aw.ogg");
  Pop(dialog["OkayButton"]);
}

// Does not call `Begin`, unlike `PresentLoss`, because the Lab's script has already done so for
// both outcomes.
void PresentLabLoss(const Actor& dialog) {
  // The cross is shown here because the claim button stays hidden after a loss, and it is the
  // cross that ends the round.
  dialog["CancelButton"].visible = dialog["LoserBackground"].visible = true;
  ScriptDelay(500, "DialogTimers");
  Reveal(dialog["LoserBackground"]["ResultLabel"]);
  ScriptDelay(350, "DialogTimers");
  PlaySound("Rillane_Aw.ogg");
  FadeIn(dialog["EmptyPrizeActor"], 250);
}

}  // namespace

TEMPLATE(LabEventResultsDialog) {
  // The claim button starts with the picture of tier 3, which stays if the script gets no valid
  // tier. The cross is hidden until a loss, so a winner leaves by the claim button.
  return WithTitle(kLabSkin, EventDialog(kLabSkin, Table{
      {"CancelButton", Hidden(EventCloseButton())},
      {"DescriptionLabel", EventText(levelLab.kind.metricDescription, 73, 18, "White")},
      {"WinnerBackground", LabPanel("Dialog_LabLevel_Erased.png", "WINNER!!!", 36)},
      {"LoserBackground", LabPanel("Dialog_LabLevel_ErasedBig.png", "Try Again Next Time!", 26)},
      {"ClaimButton", ClaimButton(Table{
          {"image", "Button_Winner_Tier3.png"},
          {"alignment", MidTop},
          {"alignTo", MidTop},
          {"alignmentOffset", {0, 146}},
          {"font", FontOfSize("AppButtonFont", 24)},
          {"textWidthLimit", 104},
          {"textAlignmentOffset", {0, 24}},
          {"PrizeIcon", PrizeIcon(48, MidTop, {0, 8})},
          {"PrizeQuantityCircle", PrizeQuantityCircle(MidTop, {32, 28})},
      })},
      {"EmptyPrizeActor", Hidden(EventPicture("Badge_TryAgain.png", 196))},
      {"LeadersButton", EventBlueButton("LEADERS", "Button_Leader.png", {0, 274})},
      {"LeaderboardArea", Placed("LabEventLeaderboardArea", MidTop, Point{0, 303})},
  }));
}

TEMPLATE(BurstTournamentResultsDialog) {
  return WithMascot(kBurstSkin, TrophyDialog(kBurstSkin, {
      "BurstTournamentWinner", "BurstTournamentEventEnd", "BurstTournamentNotEnoughBursts", "BurstTournamentLoseLabel3",
      "Trophy_Gold.png", "TrophyBlank.png"}));
}

TEMPLATE(VadIResultsDialog) {
  // The gold chest is only the first picture; the script puts the chest of the player's own tier
  // in its place.
  return TrophyDialog(kMountainSkin, {
      "VadIWinner", "VadIEventEnd", "VadINotEnoughCrowns", "Try Again Next Time!",
      "Mountain_Chest_Gold.png", "Mountain_Chest_Lose.png"});
}

SCRIPT(Present_LabEventResultsDialog, Actor dialog, bool isWon, Value tier, Value consumable, Value amount) {
  Begin();
  if (!isWon) return PresentLabLoss(dialog);
  const Actor button = dialog["ClaimButton"];
  dialog["WinnerBackground"].visible = true;
  ScriptDelay(250, "DialogTimers");
  Reveal(dialog["WinnerBackground"]["ResultLabel"]);
  ScriptDelay(500, "DialogTimers");
  // The tier becomes part of a file name: 2 gives `Button_Winner_Tier2.png`. Anything that
  // `IsTier` rejects keeps the template's picture.
  if (IsTier(tier.Integer())) button.image = Format("Button_Winner_Tier%d.png", {tier});
  // An amount counts only together with its consumable; otherwise 0 is shown and nothing is
  // offered for `Claim` to send home.
  ShowPrize(button, ToText(consumable), consumable && amount ? amount.Integer() : 0);
  if (consumable && amount) Offer(button["PrizeIcon"], consumable, amount);
  OfferClaim(button, tier.Integer());
}

SCRIPT(Present_BurstTournamentResultsDialog, Actor dialog, bool isWon, Value tier, Rest prizes) {
  if (isWon) PresentWin(dialog, tier.Integer(), prizes);
  else PresentLoss(dialog);
}

SCRIPT(Present_VadIResultsDialog, Actor dialog, bool isWon, Value tier, Rest prizes) {
  if (!isWon) return PresentLoss(dialog);
  // Closed and open chest share this stem. For the metal Gold they are `Mountain_Chest_Gold.png`
  // and `Mountain_Chest_Gold_Open.png`.
  const std::string chest = std::string("Mountain_Chest_") + MetalOf(tier.Integer());
  // Must come before `PresentWin`, which makes the group visible and would reveal the template's
  // gold chest for other tiers too.
  dialog["WinnerBackground"]["ResultTrophy"].image = chest + ".png";
  PresentWin(dialog, tier.Integer(), prizes, chest + "_Open.png");
}
