/*
 * Writes the catalogue `HelpScripts`. The small functions build an aim, a table that says where a
 * bubble points and how it looks, and each of them can wrap another's result. AddBubble joins an
 * aim to a text and files it by category and key, AddBubbles does so for many rows, and AddTour
 * files a list instead.
 */
#include "App/Scripts/Help/Bubbles.h"

#include "Host/Core/Globals.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(Help)

TEMPLATE(LargeNoteBubbleNoClose) {
  return Table{
      {"resource", "AppNoteBubble"},
      {"BubbleCloseButton", Table{{"class", "override"}, {"image", ""}, {"active", false}}},
      {"MainTextContainer", Table{{"class", "override"}, {"active", false}}},
  };
}

Value Nowhere() { return Table{{"resourceName", "AppNoteBubble"}, {"direction", BUBBLE_POINT_NONE}}; }

Value At(const Value& target, int direction, const char* point, Point offset) {
  return Table{{"resourceName", "AppNoteBubble"}, {"direction", direction}, {"alignmentTarget", target},
               {"alignmentPoint", point}, {"offset", offset}};
}

Value AtTag(const char* tag, const char* point, Point offset) {
  return At(Table{{"tag", tag}}, BUBBLE_POINT_VERTICAL, point, offset);
}

Value WithOkay(const Value& aim) { return With(aim, Table{{"button_states", BUBBLE_OKAY_BUTTON_ON}}); }
Value Buttonless(const Value& aim) { return With(aim, Table{{"button_states", BUBBLE_ALL_BUTTONS_OFF}}); }
Value Drawn(const char* bubble, const Value& aim) { return With(aim, Table{{"resourceName", bubble}}); }
Value Alone(const Value& aim) { return Drawn("AppNoteBubble_noCharacter", aim); }

void AddBubble(const char* category, const std::string& key, const Value& aim, const std::string& text) {
  Record& catalogue = GlobalRecord("HelpScripts");
  // Made only once, so several calls can add to the same category.
  if (!catalogue.Get(category)) catalogue.Set(category, new Record);
  catalogue.Get(category).Set(key, With(Table{{"text", text}}, aim));
}

void AddBubbles(const char* category, const Value& aim, std::initializer_list<Bubbles> rows) {
  for (const Bubbles& row : rows) {
    // An aim left empty falls back to the category's. Unlike AddBubble, which takes finished text,
    // this looks the text up.
    for (const std::string& key : row.keys) AddBubble(category, key, row.aim ? row.aim : aim, STRINGS(row.text));
  }
}

void AddTour(const char* category, std::initializer_list<std::pair<const char*, Value>> stops) {
  const Value tour = new Record;
  for (const auto& [text, aim] : stops) tour.AsRecord().Append(With(aim, Table{{"text", STRINGS(text)}}));
  // Sets the whole category, where AddBubble would add to it.
  GlobalRecord("HelpScripts").Set(category, tour);
}
