#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"

MODULE(Notifications)

// A badge for what is new on a button: with a number once it has one.
TEMPLATE(NotificationCircle) {
  return Table{
      {"resource", "ScoreCounter"},
      {"class", "NotificationCircle"},
      {"image", "NumberMarker.png"},
      {"labelProperties",
       Table{{"resource", "Label"}, {"fgColor", "White"}, {"font", FontOfSize("ButtonFont", 15)}, {"widthLimit", 19}}},
  };
}
