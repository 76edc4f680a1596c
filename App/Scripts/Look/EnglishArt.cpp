/*
 * Swaps pictures that hold English words for blank ones when the game runs in another language,
 * both for buttons as they wake and for the stamp. Both rest on ShouldUseArt, so picture and label
 * switch together.
 */
#include "App/Scripts/Look/EnglishArt.h"

#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/System/Module.h"
#include "Host/System/ModuleFiles.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

FUNCTION(bool, ShouldUseArt) { return IsGameInEnglish(); }

// For a button with such a picture, when it is built.
FUNCTION(void, LocalizedButtonOnAwake, Actor button) {
  if (ShouldUseArt()) {
    button.text = "";
    return;
  }
  // The blank picture is found by name alone: "Play.png" becomes "Play_Blank.png". If there is
  // none, a general blank button stands in.
  const std::string image = Value(button.image).String(), blank = image.substr(0, image.rfind(".png")) + "_Blank.png";
  if (!HasResourceInfo(blank)) {
    logprintf("WARNING in Scripts.LocalizedButtonOnAwake: Unable to find image: \"%s\", using placeholder instead\n",
              {blank});
  }
  button.image = HasResourceInfo(blank) ? blank : "Button_Play_More_big_Blank.png";
}

// It stands to the right of the label that holds it.
TEMPLATE(BestStamp) {
  // The alignTo given here replaces the MidLeft that PlacedImage sets, which puts the stamp's left
  // edge at its parent's right edge.
  return PlacedImage(bestImage(), MidLeft, {0, -2}, Table{
      {"alignTo", MidRight},
      {"bestLabel", PlacedText("Label", "Best", Center, {}, Table{
          {"fgColor", "White"},
          {"shadowColor", "Rillane_SignTextBrown"},
          {"shadowOffset", {1, 1}},
          {"font", FontOfSize("DialogBoldFont", 12)},
          {"widthLimit", 34},
          {"rotationAngle", Degrees(-30)},
          {"visible", !ShouldUseArt()},
      })},
  });
}
