// All that is on for the player: his way on the map and what waits beside it, the events, and the offers, each with its
// condition and its words. It stands here once. The dialog "Rillane Today" lists what is news, and the menu's to-do
// list all but the offers; the map's buttons follow it.
#pragma once

#include <functional>
#include <span>
#include <string>
#include <vector>

struct News {
  std::string icon, title, description;
  std::string caption;  // of its button, a key of the texts; "" for none
  std::string action;   // what the button does, for PerformAction
  std::function<std::string()> countdown;
};

struct FeedItem {
  const char* uid;           // also the template of its row in the dialog, if it has one
  std::string_view section;  // of the dialog, a key of the texts; "" for what only the to-do list has
  bool (*isOn)();
  News (*tell)();
  bool canBeHidden = true;
};

namespace NewsFeed {

std::span<const FeedItem> AllItems();
const FeedItem& FindItem(std::string_view uid);  // an error for any other

// Those that are on, but for what he has hidden.
std::vector<FeedItem> Items();  // the dialog's
std::vector<FeedItem> ToDo();

// What was read counts as unread again the next day.
bool IsUnread(const std::string& uid);
void MarkRead(const std::string& uid);
void HideFeedItem(std::string uid, bool forToday);  // until tomorrow, or for good

}  // namespace NewsFeed

// What the present quick quest asks for.
std::string QuickQuestDescription();
