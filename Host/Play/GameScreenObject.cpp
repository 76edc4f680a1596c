/*
 * Ties the play screen to the level that runs on it. A request becomes a LevelFlow, whose methods
 * run as the screen's script, one at a time: starting the next kills the one before. Clicks go to
 * the flow's lesson and input before the screen looks at its own menu button.
 */
#include "Host/Play/GameScreenObject.h"

#include "Host/Guide/Help.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Sound.h"

using G = GameScreenObject;

const ActorClass GameScreenObject::kClass("GameScreen", &ScreenObject::kClass, NewActor<G>, {},
                                          {MethodRow<&G::Play>("Play"), MethodRow<&G::StartGameMusic>("StartGameMusic"),
                                           MethodRow<&G::ShowHelp>("ShowHelp"), MethodRow<&G::GoMenu>("GoMenu")});

void GameScreenObject::Play(Carried<PlayRequest> request) {
  flow_ = std::make_shared<LevelFlow>(this, *request);
  RunAsFlow(&LevelFlow::Run);
}

void GameScreenObject::RunAsFlow(void (LevelFlow::*body)()) {
  if (script_) script_->Kill();
  // The closure holds its own share of the flow, so the running body keeps its object even when
  // flow_ is reset.
  const Value script = MakeFunction([flow = flow_, body] { (*flow.*body)(); });
  script_ = ScriptObject::Start(*this, {.script = script, .name = "LevelFlow", .withNextTick = true});
}

bool GameScreenObject::OnClickWithin(ActorObject& button) {
  if (!flow_) return false;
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
  // The flag lets the loop start once per screen, however often it is called for.
  if (!std::exchange(hasMusic_, true)) LoopSoundAsMusic("Rillane_Game_loop.mp3");
}

void GameScreenObject::ShowHelp() { ShowTourOfScreen("gameHelp"); }

bool GameScreenObject::IsLevelOn() const { return flow_ && flow_->Game().phase != board::Phase::Over; }

void GameScreenObject::GiveUp() {
  if (IsLevelOn()) RunAsFlow(&LevelFlow::Leave);
}

void GameScreenObject::GoMenu() {
  // The reference keeps the screen for the answer, and GiveUp then checks again whether a level is
  // still on.
  const auto leave = [self = Ref<GameScreenObject>(this)](bool goesOn) {
    if (goesOn) self->GiveUp();
  };
  AskOnSheet(Translated("ConfirmLeaveLevel"), leave, "Yes");
}
