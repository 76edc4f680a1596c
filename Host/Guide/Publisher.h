// The publisher's own pages and its request for a rating. The pages lie outside the game.
#pragma once

#include <string>

class Publisher {
 public:
  void ShowMoreGames() const;
  void ShowTellAFriend() const;
  void ShowTerms() const;
  void ShowPrivacy() const;
  void ShowSupport(std::string language) const;

  // A player is asked once.
  bool Rating_CanShowMainMenuRateButton() const;
  void Rating_MainMenuRateApp() const;
};

extern Publisher* PENNLOW;
