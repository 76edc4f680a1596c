// The game's fonts.

#include "Host/Actor/Template.h"
#include "Host/System/Module.h"

// Defines the game's fonts as templates while the module loads, one from each row of a constant
// table. A row names its base, its font file and its size, and other templates then ask for the
// font by its name.
MODULE(AppFonts)

namespace {

constexpr const char* kPlain = "dabd____.ttf";
constexpr const char* kReading = "Qlassik_TB.ttf";
constexpr const char* kPainted = "Dozize_Rariroz.ida";

struct Row {
  const char* name;
  // The template to inherit from, either the engine's or one from this table. MapButtonFont, for
  // example, goes through ButtonBubbleFontSmall and AppDefaultFont to Font.
  const char* base;
  const char* file;
  int size;
};

// Three of them take the place of the engine's fonts of the same name.
constexpr Row kFonts[] = {
    {"AppDefaultFont",           "Font",                  kPlain,   20},
    {"AppGameFont",              "Font",                  kReading, 20},
    {"AppButtonFont",            "AppDefaultFont",        kPainted, 20},
    {"AppMenuButtonFont",        "AppDefaultFont",        kPainted, 20},
    {"DialogFont",               "AppDefaultFont",        kReading, 26},
    {"DialogTitleFont",          "AppDefaultFont",        kPainted, 40},
    {"DialogTitleFont_big",      "AppDefaultFont",        kPainted, 50},
    {"DialogTitleFont_bigger",   "AppDefaultFont",        kPainted, 60},
    {"DialogTitleFont_small",    "AppDefaultFont",        kPainted, 34},
    {"DialogTitleFont_smaller",  "AppDefaultFont",        kPainted, 30},
    {"DialogBoldFont",           "AppDefaultFont",        kPainted, 28},
    {"AppDialogTitleFont",       "DialogFont",            kPainted, 32},
    {"RillaneEndGameDialogFont", "DialogFont",            kReading, 26},
    {"NoteBubbleFont",           "Font",                  kReading, 22},
    {"CutsceneBubbleFont",       "Font",                  kReading, 22},
    {"ButtonBubbleFontSmall",    "AppDefaultFont",        kPlain,   24},
    {"MessageBoxFont",           "AppDefaultFont",        kPlain,   24},
    {"MapButtonFont",            "ButtonBubbleFontSmall", kPainted, 24},
    {"GameLabelFont",            "AppDefaultFont",        kReading, 16},
};

}  // namespace

// Rows are defined from top to bottom, and a base from this table stands above the fonts built on
// it. Each row sets its own file and size, so a changed size in AppDefaultFont doesn't reach its
// heirs.
ON_LOAD {
  for (const Row& font : kFonts) {
    DefineTemplate(font.name, Table{
        {"name", font.name},
        {"resource", font.base},
        {"fontName", font.file},
        {"fontSize", font.size},
    });
  }
}
