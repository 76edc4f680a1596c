// The map as it scrolls: the lands near the view, and the player's token on them.
#pragma once

#include <map>

#include "Host/Map/LandView.h"
#include "Host/Screen/ScreenObject.h"

class MapView : public ScreenObject {
 public:
  // While one exists the map takes no tap and no drag, and keeps the lands that it has built. Dialogs and bubbles work.
  class Busy {
   public:
    explicit Busy(MapView& map) : map_(&map) { map_->CountBusy(1); }
    Busy(const Busy&) = delete;
    ~Busy() { map_->CountBusy(-1); }

   private:
    Ref<MapView> map_;
  };
  bool IsBusy() const { return busy_ > 0; }

  // Whether the map's queue may have something to show: since the card has changed, until it finds nothing more.
  bool isQueueAwake = true;

  // Nothing is open, and nothing is still to come.
  bool IsAtRest() const { return !IsBusy() && !TopDialog() && !hadDialog_ && !isQueueAwake; }

  // These bring it to the middle of the screen at once.
  void ScrollTo(LevelSpot spot);
  void ScrollTo(int land, Rect rect);
  void ScrollToToken();

  // The middle of the screen: its height on the map, and its land.
  double HeightInView() const;
  int LandInView() const;

  // Builds it if need be. Far from the view it goes again with the next tick, unless the map is busy.
  LandView& Land(int land);

  // Where the token stands, as it is shown.
  PathPlace TokenPlace() const { return tokenAt_; }

  // What the player has to tap to go on: the level or gate beside the token, or while the token is out of view the
  // button that leads back to it. None after the last level.
  Actor NextStep();

  // Shows the player's card as it is now. That happens by itself whenever the last dialog has closed.
  void ShowCard();

  // Glides back to what was in view before something else was shown.
  void ReturnTo(double height);

  // For a running script; they return when all was shown.
  void MoveToken(PathPlace from, PathPlace to);  // one step. From a gate, which opens first; from level 0, the ground
  void ShowOpened(LevelSpot spot);               // a tunnel or a cave

  void OnShown() override;
  void OnTick() override;

 private:
  enum class Side { None, Above, Below };

  // Places and heights count on the whole map.
  Rect View() const;
  bool IsInPlainView(double y) const;
  Point ScrolledTo(double y) const;
  void CenterOn(double y);
  void KeepLandsNearView();
  void ShowReturnButton();

  void PutToken(PathPlace place);
  void ShowFriends();
  Actor ActorOf(PathPlace place);
  void CountBusy(int change);

  Actor area_, content_, token_;
  std::map<int, LandView> lands_;
  PathPlace tokenAt_;
  Side returnButtonPoints_ = Side::None;
  int busy_ = 0;
  bool hadDialog_ = false;
};

// Null on any other screen.
MapView* TheMap();
