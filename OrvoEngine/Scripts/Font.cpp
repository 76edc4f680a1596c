// The engine's fonts. The game defines some of the names anew.

#include "OrvoEngine/Scripts/Font.h"

#include "Host/Actor/Template.h"
#include "Host/System/Module.h"

// Registers fonts as templates that build on one another. Font supplies the class and the fallback
// file and size; each named font overrides those two, and FontOfSize derives from a named font by
// changing the size alone.
MODULE(Font)

Value FontOfSize(std::string_view font, double size) { return Table{{"resource", font}, {"fontSize", size}}; }

// Keeps the words in the order given; without words the result is an empty record.
FUNCTION(Value, FontStyle, Rest words) {
  const Value style = new Record;
  for (const Value& word : words.values) style.AsRecord().Append(word);
  return style;
}

TEMPLATE(Font) {
  return Table{{"resource", "Object"}, {"class", "Font"}, {"fontName", "fult____.ttf"}, {"fontSize", 16}};
}

ON_LOAD {
  constexpr const char* light = "fult____.ttf";
  constexpr const char* bold = "fubd____.ttf";
  constexpr const char* mono = "Inconsolata.ttf";
  const struct {
    const char* name;
    const char* file;
    double size;
  } rows[] = {
      {"ButtonFont",            bold,  22},
      {"ButtonFontSmall",       bold,  18},
      {"DialogLabelFont",       bold,  26},
      {"CreditsLabelFont",      bold,  26},
      {"DialogTitleFont",       bold,  32},
      {"DialogTitleFont2",      bold,  42},
      {"GameCompleteTitleFont", bold,  32},
      {"GameCompleteTextFont",  bold,  26},
      {"LabelFontLight",        bold,  18},
      {"LabelFontMedium",       bold,  20},
      {"LabelFontLarge",        bold,  24},
      {"MainFontLight",         light, 18},
      {"MainFontMedium",        bold,  36},
      {"CardDataFont",          bold,  20},
      {"InfoTextFont",          light, 20},
      {"NoteBubbleFont",        light, 18},
      {"ButtonBubbleFontSmall", light, 18},
      {"ParseIDFont",           mono,  26},
  };
  for (const auto& row : rows) {
    // Since each row becomes a template of its own, it can serve as a resource in turn:
    // FontOfSize("DialogLabelFont", 20) keeps the bold file and replaces the 26 by 20.
    DefineTemplate(row.name, Table{
        {"resource", "Font"},
        {"name", row.name},
        {"fontName", row.file},
        {"fontSize", row.size},
    });
  }
}
