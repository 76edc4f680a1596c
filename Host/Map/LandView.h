// One land of the map as actors: its sign, gate, levels, tunnels and cave, and the paths between them.
#pragma once

#include "Host/Actor/Actor.h"
#include "Host/Map/LandLayout.h"

class LandView {
 public:
  LandView(const Actor& content, int land);

  // As the player's card has it. The gate stays shut, and all behind it, until the token has passed.
  void ShowCard(PathPlace token) const;

  // A tunnel or cave that has opened looks closed until this.
  void Reveal(LevelSpot spot) const;

  Actor ActorOf(LevelSpot spot) const;  // the cave for a level in it
  Actor Gate() const { return actor["Gate"]; }
  Actor Sign() const { return actor["Sign"]; }
  Actor Clouds() const { return actor["Clouds"]; }  // none unless its art is still to be downloaded

  const LandLayout& layout;
  const Actor actor;

 private:
  Actor Add(const char* templateName, LevelSpot spot) const;
  void AddLevels() const;
  void AddSideLevels() const;
  void ShowGate(bool isShut) const;
  void ShowLevel(LevelSpot spot, bool isOpen) const;
  void ShowSideLevel(LevelSpot spot, bool isOpen) const;
};

// Of the button of a level, tunnel or cave; number 0 for any other.
LevelSpot SpotOf(const Actor& button);
