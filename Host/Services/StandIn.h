// The services outside the game are stood in for on this device. Before one answers, the sheet tells the player so.
//
// The setting "StandIn_<Service>", read at each request, answers in the player's place: "Yes", "Cancel", "Fail",
// "Other" (a sign-in to another player's account) or "Silent" (no answer, which fails after ten seconds). Offline all
// fail.
#pragma once

#include <functional>
#include <string>

enum class Service { Store, SignIn, Friends, Video, Scores, Support, Inbox, Download };
enum class Answer { Yes, Cancel, Fail, Other };

// `done` is called once, later. `started` comes before it, when the request is on its way. A failure has been shown,
// unless the service has a dialog of its own for that.
void Request(Service service, std::function<void(Answer)> done, std::function<void()> started = {});

// Tells which page, by its name or address, would open.
void ShowOutsidePage(std::string_view what);
void OpenWebPage(std::string address);  // "orvo:Name" is the game's own dialog "NameDialog"
