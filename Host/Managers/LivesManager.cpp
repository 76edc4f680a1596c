/*
 * Turns the waiting times of lives and tickets into countdown texts and publishes both managers'
 * methods under names that begin with LIVES_MGR or TICKETS_MGR. There is one object of each
 * manager, reached from elsewhere through the global pointers. The two halves mirror each other,
 * so a change to the texts of one usually has its counterpart in the other.
 */
#include "Host/Managers/LivesManager.h"

#include "Host/Managers/PublishMethods.h"
#include "Host/Managers/TimeText.h"

namespace {

LivesManager livesManager;
TicketsManager ticketsManager;

}  // namespace

// Other code and the table below go through these pointers, as the objects themselves are local to
// this file.
LivesManager* LIVES_MGR = &livesManager;
TicketsManager* TICKETS_MGR = &ticketsManager;

std::string LivesManager::DescribeTimeToNextLife() const { return Countdown(lives.TimeToNext()); }
// Empty as soon as there is a life to play with, even if a further one is still on its way;
// DescribeTimeToNextLife gives the countdown in either case.
std::string LivesManager::DescribeTimeToAnyLives() const { return HasLives() ? "" : DescribeTimeToNextLife(); }
std::string LivesManager::DescribeTimeToInfiniteLivesEnd() const { return Countdown(lives.TimeToInfiniteEnd()); }

std::string TicketsManager::DescribeTimeToNextTicket() const { return Countdown(tickets.TimeToNext()); }
std::string TicketsManager::DescribeTimeToAnyTickets() const { return HasTickets() ? "" : DescribeTimeToNextTicket(); }
std::string TicketsManager::DescribeTimeToInfiniteTicketsEnd() const { return Countdown(tickets.TimeToInfiniteEnd()); }

// The strings are the names that callers by name depend on, so renaming a method in C++ must leave
// its string alone. The table stands below the pointers because objects of one file are set up
// from top to bottom, and the methods are bound through them.
static const Publish publishing{
    {"LIVES_MGR.CountAvailableLives", MethodOf(LIVES_MGR, &LivesManager::CountAvailableLives)},
    {"LIVES_MGR.HasLives", MethodOf(LIVES_MGR, &LivesManager::HasLives)},
    {"LIVES_MGR.IsNewLifePending", MethodOf(LIVES_MGR, &LivesManager::IsNewLifePending)},
    {"LIVES_MGR.DescribeTimeToNextLife", MethodOf(LIVES_MGR, &LivesManager::DescribeTimeToNextLife)},
    {"LIVES_MGR.DescribeTimeToAnyLives", MethodOf(LIVES_MGR, &LivesManager::DescribeTimeToAnyLives)},
    {"LIVES_MGR.HasInfiniteLives", MethodOf(LIVES_MGR, &LivesManager::HasInfiniteLives)},
    {"LIVES_MGR.DescribeTimeToInfiniteLivesEnd", MethodOf(LIVES_MGR, &LivesManager::DescribeTimeToInfiniteLivesEnd)},
    {"LIVES_MGR.CanPurchaseLives", MethodOf(LIVES_MGR, &LivesManager::CanPurchaseLives)},
    {"TICKETS_MGR.CountAvailableTickets", MethodOf(TICKETS_MGR, &TicketsManager::CountAvailableTickets)},
    {"TICKETS_MGR.HasTickets", MethodOf(TICKETS_MGR, &TicketsManager::HasTickets)},
    {"TICKETS_MGR.IsNewTicketPending", MethodOf(TICKETS_MGR, &TicketsManager::IsNewTicketPending)},
    {"TICKETS_MGR.DescribeTimeToNextTicket", MethodOf(TICKETS_MGR, &TicketsManager::DescribeTimeToNextTicket)},
    {"TICKETS_MGR.DescribeTimeToAnyTickets", MethodOf(TICKETS_MGR, &TicketsManager::DescribeTimeToAnyTickets)},
    {"TICKETS_MGR.HasInfiniteTickets", MethodOf(TICKETS_MGR, &TicketsManager::HasInfiniteTickets)},
    {"TICKETS_MGR.DescribeTimeToInfiniteTicketsEnd", MethodOf(TICKETS_MGR, &TicketsManager::DescribeTimeToInfiniteTicketsEnd)},
    {"TICKETS_MGR.IsTicketModeEnabled", MethodOf(TICKETS_MGR, &TicketsManager::IsTicketModeEnabled)},
};
