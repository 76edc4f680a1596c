#include "Host/Guide/Publisher.h"

#include "Host/Actor/Events.h"
#include "Host/Core/PublishMethods.h"
#include "Host/Core/Table.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/StandIn.h"

namespace {

Publisher publisher;

}  // namespace

Publisher* PENNLOW = &publisher;

void Publisher::ShowMoreGames() const { ShowOutsidePage(Translated("Page.MoreGames")); }
void Publisher::ShowTellAFriend() const { ShowOutsidePage(Translated("Page.TellAFriend")); }
void Publisher::ShowTerms() const { ShowOutsidePage(Translated("Terms of Use")); }
void Publisher::ShowPrivacy() const { ShowOutsidePage(Translated("Privacy Policy")); }
void Publisher::ShowSupport(std::string language) const {
  ShowOutsidePage(Translated("Support") + " (" + language + ")");
}

bool Publisher::Rating_CanShowMainMenuRateButton() const { return !HasSeen("Prompts", "Rating"); }

void Publisher::Rating_MainMenuRateApp() const {
  ShowOutsidePage(Translated("Page.Rating"));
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
