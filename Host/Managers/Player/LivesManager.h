// The lives that a level costs when it is lost, and the tickets that take their place in the mountain event.
#pragma once

#include <string>

#include "Host/Managers/Player/Refill.h"
#include "Host/Managers/Player/Rings.h"

class LivesManager {
 public:
  int CountAvailableLives() const { return lives.Count(); }
  bool HasLives() const { return HasInfiniteLives() || lives.Count() > 0; }
  bool IsNewLifePending() const { return lives.IsPending(); }
  std::string DescribeTimeToNextLife() const;  // "29:59"
  std::string DescribeTimeToAnyLives() const;  // "" when there are some
  bool HasInfiniteLives() const { return lives.IsInfinite(); }
  std::string DescribeTimeToInfiniteLivesEnd() const;
  bool CanPurchaseLives() const { return lives.IsPending() && !HasInfiniteLives(); }

  Refill lives{"Lives", 5, 30 * 60, kLifeRing};
};

class TicketsManager {
 public:
  int CountAvailableTickets() const { return tickets.Count(); }
  bool HasTickets() const { return HasInfiniteTickets() || tickets.Count() > 0; }
  bool IsNewTicketPending() const { return tickets.IsPending(); }
  std::string DescribeTimeToNextTicket() const;
  std::string DescribeTimeToAnyTickets() const;
  bool HasInfiniteTickets() const { return tickets.IsInfinite(); }
  std::string DescribeTimeToInfiniteTicketsEnd() const;

  // While the player is on the event's mountain or in one of its levels.
  bool IsTicketModeEnabled() const { return isTicketModeEnabled; }
  bool isTicketModeEnabled = false;

  Refill tickets{"Tickets", 5, 60 * 60};
};

extern LivesManager* LIVES_MGR;
extern TicketsManager* TICKETS_MGR;
