#include "Host/Play/GameScreenObject.h"

#include <climits>

#include "Host/Board/Levels.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Guide/Help.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Player/Awards.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Sound.h"

using G = GameScreenObject;

const ActorClass GameScreenObject::kClass("GameScreen", &ScreenObject::kClass, NewActor<G>, {},
                                          {MethodRow<&G::StartGameMusic>("StartGameMusic"),
                                           MethodRow<&G::ShowHelp>("ShowHelp"), MethodRow<&G::GoMenu>("GoMenu")});

void GameScreenObject::Play(const PlayRequest& request) {
  flow_ = std::make_shared<LevelFlow>(this, request);
  RunAsFlow(&LevelFlow::Run);
}

void GameScreenObject::RunAsFlow(void (LevelFlow::*body)()) {
  if (script_) script_->Kill();
  const Value script = MakeFunction([flow = flow_, body] { (*flow.*body)(); });
  script_ = ScriptObject::Start(*this, {.script = script, .name = "LevelFlow", .withNextTick = true});
}

bool GameScreenObject::OnClickWithin(ActorObject& button) {
  if (!flow_) return false;
  if (button.FreeField("cellPosition") && flow_->MayCutShort()) {
    RunAsFlow(&LevelFlow::CutShort);
    return true;
  }
  if (flow_->Teaching().Click(button) || flow_->Input().Click(button)) return true;
  if (button.name != "MenuButton") return false;
  ShowDialog("OptionsDialog", {}, true);
  return true;
}

// The flow holds the screen, so the screen lets go of it.
void GameScreenObject::OnDestroyed() {
  StopLoopingSounds();
  flow_.reset();
  script_ = nullptr;
}

void GameScreenObject::StartGameMusic() {
  if (!std::exchange(hasMusic_, true)) LoopSoundAsMusic("Rillane_Game_loop.mp3");
}

void GameScreenObject::ShowHelp() { ShowTour("gameHelp"); }

void GameScreenObject::GoMenu() {
  const auto leave = [self = Ref<GameScreenObject>(this)](bool goesOn) {
    const bool isOn = self->flow_ && self->flow_->Game().phase != board::Phase::Over;
    if (goesOn && isOn) self->RunAsFlow(&LevelFlow::Leave);
  };
  AskOnSheet(Translated("ConfirmLeaveLevel"), leave, "Yes");
}

PlayRequest PlayRequest::For(const Value& level, uint64_t seed) {
  const LevelSpot spot = level.IsNumber() ? LevelSpot{level.Integer()} : LevelSpot::Of(level.View());
  const Value name = level.IsNumber() && spot.Entry() ? spot.Entry()["definitionName"] : level;
  const PlayRequest request{.definitionName = ToText(name), .spot = spot, .start = {.seed = seed}};
  if (!request.Definition().IsRecord()) throw Error("there is no level " + ToText(level));
  return request;
}

Value PlayRequest::Definition() const { return GlobalRecord("LevelDefs").Get(definitionName); }

std::shared_ptr<const board::Definition> PlayRequest::Rules() const {
  const auto rules = challengeDay ? DailyChallenge::GameOf(*challengeDay).rules : board::FindLevel(definitionName);
  if (!rules) throw Error("there is no level " + definitionName);
  return rules;
}

void PlayLevel(const PlayRequest& request) {
  const Value spot = request.spot.Entry(), definition = request.Definition();
  const bool isLarge = static_cast<bool>(definition["Features"]["largeBoard"]);
  const Value screen = spot ? spot["gameScreenResource"] : ToText(definition["resource"]) + (isLarge ? "_large" : "");
  auto* const shown = SwitchToScreen(screen) ? dynamic_cast<GameScreenObject*>(CurrentScreenObject()) : nullptr;
  if (!shown) throw Error("the level " + request.definitionName + " has no play screen " + ToText(screen));
  EnterLevel(request.spot);
  shown->Play(request);
}

void StartLevel(Value level) {
  PlayRequest request = PlayRequest::For(level, RandomInteger(1, INT_MAX));
  request.start.rankBonus = BonusScore();
  PlayLevel(request);
}

static const Publish publishing{{"StartLevel", StartLevel}};
