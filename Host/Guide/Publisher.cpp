/*
 * Shows the publisher's pages by their translated titles and remembers that the player went to the
 * rating page. That one mark, "Rating", decides whether the rate button may be shown, and
 * ShowRatingsPromptIfDue asks for it too. The functions are published as PENNLOW.
 */
#include "Host/Guide/Publisher.h"

#include "Host/Actor/Events.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Table.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/StandIn.h"

void Publisher::ShowMoreGames() { ShowOutsidePage(Translated("Page.MoreGames")); }
void Publisher::ShowTellAFriend() { ShowOutsidePage(Translated("Page.TellAFriend")); }
void Publisher::ShowTerms() { ShowOutsidePage(Translated("Terms of Use")); }
void Publisher::ShowPrivacy() { ShowOutsidePage(Translated("Privacy Policy")); }
// The language stands behind the title: "de" gives the translated word followed by " (de)".
void Publisher::ShowSupport(std::string language) { ShowOutsidePage(Translated("Support") + " (" + language + ")"); }

bool Publisher::Rating_CanShowMainMenuRateButton() { return !HasSeen("Prompts", "Rating"); }

void Publisher::Rating_MainMenuRateApp() {
  ShowOutsidePage(Translated("Page.Rating"));
  // Set as soon as the page is shown, whether or not a rating follows, and before the event, so
  // that whoever hears the event finds the mark in place.
  SetSeen("Prompts", "Rating", true);
  EventHub().PostEvent("ORVO_PLW_EVENT", Table{{"plwData", Table{{"plwEventType", "RatingAlertClosed"}}}});
}

static const Publish publishing(
    "PENNLOW",
    {
        {"ShowMoreGames", Publisher::ShowMoreGames},
        {"ShowTellAFriend", Publisher::ShowTellAFriend},
        {"ShowTerms", Publisher::ShowTerms},
        {"ShowPrivacy", Publisher::ShowPrivacy},
        {"ShowSupport", Publisher::ShowSupport},
        {"Rating_CanShowMainMenuRateButton", Publisher::Rating_CanShowMainMenuRateButton},
        {"Rating_MainMenuRateApp", Publisher::Rating_MainMenuRateApp},
    });
