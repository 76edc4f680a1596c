// What the dialog "Rillane Today" lists: whatever of the game's offers, quests and events is on, and the daily spin.
#pragma once

#include <string>
#include <vector>

#include "Host/Core/Record.h"

struct FeedItem {
  std::string uid;      // also the template of its row
  std::string section;  // key of a text
  bool canBeHidden;
};

class NewsFeedManager {
 public:
  std::vector<FeedItem> Items() const;  // section by section

  // What was read counts as unread again the next day.
  bool IsUnread(std::string uid) const;
  void MarkRead(std::string uid);
  void HideFeedItem(std::string uid, bool forToday);  // until tomorrow, or for good

  std::string GetTimeToNextSpinString() const;

 private:
  Record& Stored(const char* section) const;
};

extern NewsFeedManager* NF_MGR;
