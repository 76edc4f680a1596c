// The map: it scrolls over the lands, builds those near the view, answers taps on them and moves the token. Its look,
// its buttons and its animations are the module MapScreen.
#pragma once

#include <map>

#include "Host/Map/LandView.h"
#include "Host/Map/MapQueue.h"
#include "Host/Screen/ScreenObject.h"

class AppMapScreen : public ScreenObject {
 public:
  static const ActorClass kClass;

  // While one exists the map takes no tap and no drag, and keeps the lands that it has built. Dialogs and bubbles work.
  class Busy {
   public:
    explicit Busy(AppMapScreen& map) : map_(&map) { map_->CountBusy(1); }
    Busy(const Busy&) = delete;
    ~Busy() { map_->CountBusy(-1); }

   private:
    Ref<AppMapScreen> map_;
  };
  bool IsBusy() const { return busy_ > 0; }

  // Nothing is open, and nothing is still to come.
  bool IsAtRest() const { return !IsBusy() && !TopDialog() && !hadDialog_ && queue_.IsAsleep(); }

  // These bring it to the middle of the screen at once.
  void ScrollTo(LevelSpot spot);
  void ScrollTo(int land, Rect rect);
  void ScrollToToken();

  // Opens its dialog, or tells why it is closed.
  void Tap(LevelSpot spot);

  // Builds it if need be. Far from the view it goes again with the next tick, unless the map is busy.
  LandView& Land(int land);

  // Shows the player's card as it is now. That happens by itself whenever the last dialog has closed.
  void ShowCard();

  // For a running script; they return when all was shown.
  void MoveToken(PathPlace from, PathPlace to);  // one step. From a gate, which opens first; from level 0, the ground
  void ShowOpened(LevelSpot spot);               // a tunnel or a cave

  void OnShown() override;
  void OnTick() override;
  bool OnClickWithin(ActorObject& button) override;

 private:
  enum class Side { None, Above, Below };

  // For scripts, dialogs and buttons, by name.
  void DoQuit();
  void GoMenu() { Leave("Quit"); }
  void GoToLevel(int number);
  void OnMapButton();
  void ShowShareSequence();
  void ShowHelp();

  // Places and heights count on the whole map.
  Rect View() const;
  bool IsInPlainView(double y) const;
  void CenterOn(double y);
  void KeepLandsNearView();
  void ShowReturnButton();

  void PutToken(PathPlace place);
  Actor ActorOf(PathPlace place);
  void CountBusy(int change);
  void TapGate(int land);

  Actor area_, content_, token_;
  std::map<int, LandView> lands_;
  MapQueue queue_{*this};
  PathPlace tokenAt_;  // as it is shown
  Side returnButtonPoints_ = Side::None;
  int busy_ = 0;
  bool hadDialog_ = false;
};

// Null on any other screen.
AppMapScreen* TheMap();
