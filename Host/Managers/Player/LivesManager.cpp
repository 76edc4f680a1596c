/*
 * Makes one object for lives and one for tickets, turns their waiting times into text and
 * registers their methods under LIVES_MGR and TICKETS_MGR. The counting happens in the Refill
 * inside each object, and nothing here changes it. A text holds for the moment of the call, so a
 * countdown on the screen has to be asked for again.
 */
#include "Host/Managers/Player/LivesManager.h"

#include "Host/Core/PublishMethods.h"
#include "Host/Managers/Player/TimeText.h"

namespace {

LivesManager livesManager;
TicketsManager ticketsManager;

}  // namespace

// The registrations below read these pointers, so they have to be set by then.
LivesManager* LIVES_MGR = &livesManager;
TicketsManager* TICKETS_MGR = &ticketsManager;

std::string LivesManager::DescribeTimeToNextLife() const { return Countdown(lives.TimeToNext()); }
// HasLives is also true during an infinite period, so the text is empty then even with a count of
// 0.
std::string LivesManager::DescribeTimeToAnyLives() const { return HasLives() ? "" : DescribeTimeToNextLife(); }
std::string LivesManager::DescribeTimeToInfiniteLivesEnd() const { return Countdown(lives.TimeToInfiniteEnd()); }

std::string TicketsManager::DescribeTimeToNextTicket() const { return Countdown(tickets.TimeToNext()); }
std::string TicketsManager::DescribeTimeToAnyTickets() const { return HasTickets() ? "" : DescribeTimeToNextTicket(); }
// Without an infinite period Countdown gets 0.
std::string TicketsManager::DescribeTimeToInfiniteTicketsEnd() const { return Countdown(tickets.TimeToInfiniteEnd()); }

static const PublishMethods<LivesManager> publishingLives(
    "LIVES_MGR", LIVES_MGR,
    {
        {"CountAvailableLives", &LivesManager::CountAvailableLives},
        {"HasLives", &LivesManager::HasLives},
        {"IsNewLifePending", &LivesManager::IsNewLifePending},
        {"DescribeTimeToNextLife", &LivesManager::DescribeTimeToNextLife},
        {"DescribeTimeToAnyLives", &LivesManager::DescribeTimeToAnyLives},
        {"HasInfiniteLives", &LivesManager::HasInfiniteLives},
        {"DescribeTimeToInfiniteLivesEnd", &LivesManager::DescribeTimeToInfiniteLivesEnd},
        {"CanPurchaseLives", &LivesManager::CanPurchaseLives},
    });
// Tickets have no counterpart to CanPurchaseLives. IsTicketModeEnabled answers from a plain flag
// on the object, not from the player's record.
static const PublishMethods<TicketsManager> publishingTickets(
    "TICKETS_MGR", TICKETS_MGR,
    {
        {"CountAvailableTickets", &TicketsManager::CountAvailableTickets},
        {"HasTickets", &TicketsManager::HasTickets},
        {"IsNewTicketPending", &TicketsManager::IsNewTicketPending},
        {"DescribeTimeToNextTicket", &TicketsManager::DescribeTimeToNextTicket},
        {"DescribeTimeToAnyTickets", &TicketsManager::DescribeTimeToAnyTickets},
        {"HasInfiniteTickets", &TicketsManager::HasInfiniteTickets},
        {"DescribeTimeToInfiniteTicketsEnd", &TicketsManager::DescribeTimeToInfiniteTicketsEnd},
        {"IsTicketModeEnabled", &TicketsManager::IsTicketModeEnabled},
    });
