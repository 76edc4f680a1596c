/*
 * Stands in for the publisher's services: most methods only show an outside page that is described
 * by a text. The two Rating methods work together through the seen mark "Rating" under "Prompts",
 * which one sets and the other reads to decide about the button.
 */
#include "Host/Services/Publisher.h"

#include "Host/Actor/Events.h"
#include "Host/Core/Table.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Managers/PublishMethods.h"
#include "Host/Managers/Showing.h"

namespace {

Publisher publisher;

}  // namespace

Publisher* PENNLOW = &publisher;

void Publisher::ShowMoreGames() const { ShowOutsidePage("more games"); }
void Publisher::ShowTellAFriend() const { ShowOutsidePage("tell a friend"); }
void Publisher::ShowTerms() const { ShowOutsidePage("terms of service"); }
void Publisher::ShowPrivacy() const { ShowOutsidePage("privacy policy"); }
void Publisher::ShowSupport(std::string language) const { ShowOutsidePage("support in the language " + language); }

bool Publisher::Rating_CanShowMainMenuRateButton() const { return !HasSeen("Prompts", "Rating"); }

// The mark is set before the event is posted, so an observer that asks
// Rating_CanShowMainMenuRateButton in response already gets false.
void Publisher::Rating_MainMenuRateApp() const {
  ShowOutsidePage("rate this game");
  SetSeen("Prompts", "Rating", true);
  PostEvent(EventHub(), "ORVO_PLW_EVENT", Table{{"plwData", Table{{"plwEventType", "RatingAlertClosed"}}}});
}

static const PublishMethods<Publisher> publishing(
    "PENNLOW", PENNLOW,
    {
        {"ShowMoreGames", &Publisher::ShowMoreGames},
        {"ShowTellAFriend", &Publisher::ShowTellAFriend},
        {"ShowTerms", &Publisher::ShowTerms},
        {"ShowPrivacy", &Publisher::ShowPrivacy},
        {"ShowSupport", &Publisher::ShowSupport},
        {"Rating_CanShowMainMenuRateButton", &Publisher::Rating_CanShowMainMenuRateButton},
        {"Rating_MainMenuRateApp", &Publisher::Rating_MainMenuRateApp},
    });
