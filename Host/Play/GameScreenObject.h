// The class of the play screen, whichever land's template built it. It is built anew for every game.
#pragma once

#include <memory>

#include "Host/Play/LevelFlow.h"
#include "Host/Play/Scripts.h"
#include "Host/Screen/ScreenObject.h"

class GameScreenObject : public ScreenObject {
 public:
  static const ActorClass kClass;

  void Play(Carried<PlayRequest> request);
  std::shared_ptr<LevelFlow> Flow() const { return flow_; }  // null on a screen that was only shown
  bool IsLevelOn() const;                                    // and would be lost if the player left

  Value HookName() const override { return "GameScreen"; }
  bool OnClickWithin(ActorObject& button) override;
  void OnDestroyed() override;

  void StartGameMusic();
  void ShowHelp();
  void GiveUp();  // the level, if one is on; it is booked with the next tick
  void GoMenu();  // the same, at any moment, when the player confirms it

 private:
  void RunAsFlow(void (LevelFlow::*body)());

  std::shared_ptr<LevelFlow> flow_;
  Ref<ScriptObject> script_;
  bool hasMusic_ = false;
};
