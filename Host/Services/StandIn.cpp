/*
 * Answers requests to outside services from a fixed table, after a delay on the game's clock. A
 * setting for the service answers at once in the player's place. Without one, a service that needs
 * no question, or was explained earlier, gets "Yes", and otherwise the sheet asks first. All of
 * these but a refusal on the sheet end in one sending step, which looks at the network when the
 * answer is due, not when the request is made.
 */
#include "Host/Services/StandIn.h"

#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Screen/Showing.h"
#include "Host/Script/Clock.h"
#include "Host/Services/Network.h"
#include "Host/System/Settings.h"

namespace {

constexpr int kPatience = 10'000;

enum class Asks { Always, Once, Never };

// The sheet says "StandIn.<name>" before, and "StandIn.<name>.Failed" after a failure, unless the caller has a better
// place for that.
struct Row {
  const char* name;
  int milliseconds;
  Asks asks;
  bool tellsOfFailure;
};
// In the order of `Service`. The inbox shares the friends' setting.
// clang-format off
constexpr Row kServices[] = {
    {"Store",    1000, Asks::Always, true},
    {"SignIn",   800,  Asks::Once,   false},
    {"Friends",  1500, Asks::Once,   true},
    {"Video",    3000, Asks::Always, true},
    {"Scores",   300,  Asks::Never,  false},
    {"Support",  800,  Asks::Always, true},
    {"Friends",  300,  Asks::Once,   false},
    {"Download", 3000, Asks::Never,  false},
};
// clang-format on

Answer AnswerNamed(const Value& setting) {
  if (setting == "Yes") return Answer::Yes;
  if (setting == "Cancel") return Answer::Cancel;
  if (setting == "Other") return Answer::Other;
  if (setting != "Fail" && setting != "Silent") LogFault("A stand-in knows no answer " + Literal(setting) + ".");
  return Answer::Fail;
}

void Send(const Row& row, const Value& setting, const std::function<void(Answer)>& done,
          const std::function<void()>& started) {
  if (started) started();
  // The row can be held by reference because the table lives as long as the program. "Silent"
  // differs from "Fail" just in its wait: 10,000 milliseconds instead of the row's own.
  Clock::CallLater(FromMilliseconds(setting == "Silent" ? kPatience : row.milliseconds), [&row, setting, done] {
    const Answer answer = IsOnline() ? AnswerNamed(setting) : Answer::Fail;
    if (answer == Answer::Fail && row.tellsOfFailure) TellOnSheet(Translated(Format("StandIn.%s.Failed", {row.name})));
    done(answer);
  });
}

}  // namespace

void Request(Service service, std::function<void(Answer)> done, std::function<void()> started) {
  // The enum's value is the index, so a new service needs its row at the same place in the table.
  const Row& row = kServices[static_cast<int>(service)];
  const std::string key = std::string("StandIn_") + row.name;
  // Inbox and Friends both make the key "StandIn_Friends", so explaining one also spares the
  // player the question for the other.
  if (const Value setting = Config().Get(key)) return Send(row, setting, done, started);
  if (row.asks == Asks::Never || Config().Get(key + "_WasExplained")) return Send(row, "Yes", done, started);
  AskOnSheet(Translated(std::string("StandIn.") + row.name), [&row, key, done, started](bool goesOn) {
    // Even a refusal goes through the clock, so that `done` doesn't run inside the sheet's own
    // callback. `started` isn't called then.
    if (!goesOn) return Clock::CallLater(0, [done] { done(Answer::Cancel); });
    if (row.asks == Asks::Once) {
      Config().Set(key + "_WasExplained", true);
      WriteConfig();
    }
    Send(row, "Yes", done, started);
  });
}

void ShowOutsidePage(std::string_view what) { TellOnSheet(Format(Translated("StandIn.Page"), {what})); }

void OpenWebPage(std::string address) {
  constexpr std::string_view kOwn = "orvo:";
  // "orvo:Help" opens "HelpDialog".
  if (address.starts_with(kOwn)) ShowDialog(address.substr(kOwn.size()) + "Dialog");
  else ShowOutsidePage(address);
}

static const Publish publishing{{"OpenWebPage", OpenWebPage}};
