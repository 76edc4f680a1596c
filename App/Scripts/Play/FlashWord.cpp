// The large word that pops up over the board and slides away: art in English, text in the other languages.

#include "App/Scripts/Look/EnglishArt.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppGameAnimations)

namespace {

Actor ShowWord(const Actor& views, const std::string& image, const std::string& text, double width) {
  const Actor word = views.FindChild("FlashWord"), label = word["localizedLabel"];
  const bool isArt = (ShouldUseArt() && !image.empty()) || text.empty();
  for (const auto& earlier : views.GetTaggedScripts("FlashWord")) earlier->Kill();  // it would take this one along
  RequireScript("GoodJobWord").tags = {"FlashWord", "GoodJobWord"};
  word.KillAllScripts();
  word.rotationAngle = Degrees(0);
  word.image = isArt ? image : "";
  word.alignmentOffset = Point(word.alignmentOffset);  // back from its way out
  label.text = isArt ? "" : text;
  label.wrapLimit = width;
  label.widthLimit = width;
  word.extraScale = {1, 1};
  ScaleIn(word, Point{0, 0}, 250);
  return word;
}

void SlideAway(const Actor& word, const Value& direction) { SlideOff(word, 200, direction, "wait"); }

}  // namespace

SCRIPT(GoodJobWord, Actor views, std::string image, std::string text, double holdTime, Value direction) {
  const Actor word = ShowWord(views, image, text, 290);
  ScriptDelay(holdTime);
  SlideAway(word, direction);
}

SCRIPT(GoodJobWord_withSqueeze, Actor views, std::string image, std::string text, double holdTime, Value direction) {
  const Actor word = ShowWord(views, image, text, 250);
  MoveFlashWord(views, "Squeeze");
  ScriptDelay(holdTime);
  SlideAway(word, direction);
}
