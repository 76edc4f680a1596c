// The game's own words for some of the news, each with a picture and a button that does what the named control does.
// Host/Guide/NewsFeed.h tells them when they are due, among all others.

#include "Host/Core/Globals.h"
#include "Host/System/Module.h"

MODULE(NewsFeed)

// Makes the list anew, without what readers changed in it.
FUNCTION(void, UpdateNewsFeed) {
  Globals().Set("NewsFeed", List{
      Table{
          {"index", 1},
          {"title", "New Daily Challenge"},
          {"description", "Can you beat the new daily challenge?"},
          {"image", "Medal_big_gold.png"},
          {"buttonText", "Play"},
          {"action", "StartChallengeButton"},
      },
      Table{
          {"index", 2},
          {"title", "Yesterday's Results"},
          {"description", "Here are the results from yesterday's Daily Challenge. Did you win?"},
          {"image", "Medal_big_gold.png"},
          {"buttonText", "View"},
          {"action", "ResultsButton"},
      },
      Table{
          {"index", 3},
          {"title", "Spin Wheel"},
          {"description", "You have a new wheel spin!"},
          {"image", "Wheel.png"},
          {"buttonText", "Spin"},
          {"action", "PowerupWheelButton"},
      },
      Table{
          {"index", 4},
          {"title", "New Rillane Shop!"},
          {"description", "Check out our new shop!"},
          {"image", "Dedizo_Customer_Support.png"},
          {"buttonText", "View"},
          {"action", "ShopButton"},
      },
  });
}

ON_LOAD { UpdateNewsFeed(); }
