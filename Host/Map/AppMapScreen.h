// The map's screen: a MapView whose things can be tapped, and the queue of what happens on it by itself. Its look, its
// buttons and its animations are the module MapScreen.
#pragma once

#include "Host/Map/MapQueue.h"
#include "Host/Map/MapView.h"

class AppMapScreen : public MapView {
 public:
  static const ActorClass kClass;

  void OnShown() override;
  void OnTick() override;
  bool OnClickWithin(ActorObject& button) override;

 private:
  // For scripts, dialogs and buttons, by name.
  void DoQuit();
  void GoMenu() { Leave("Quit"); }
  void GoToLevel(int number, std::optional<int> sideLand);
  void GoToDiscovery(int land);
  void GoToNextStep();
  void OnMapButton();
  void ShowShareSequence();
  void ShowHelp();

  void TapToken();  // as the level or gate beside it

  MapQueue queue_{*this};
};
