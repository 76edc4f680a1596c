// What the dialog "Rillane Today" lists: whatever of the game's offers, quests and events is on, and the daily spin.
#pragma once

#include <string>
#include <vector>

struct FeedItem {
  std::string uid;      // also the template of its row
  std::string section;  // key of a text
  bool canBeHidden;
};

namespace NewsFeed {

std::vector<FeedItem> Items();  // section by section

// What was read counts as unread again the next day.
bool IsUnread(const std::string& uid);
void MarkRead(const std::string& uid);
void HideFeedItem(std::string uid, bool forToday);  // until tomorrow, or for good

}  // namespace NewsFeed
