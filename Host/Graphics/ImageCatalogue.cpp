/*
 * Gives a picture name its size, look, sign and number of frames by trying a table of shell
 * patterns from top to bottom. The first row that fits wins, so a narrow pattern has to stand
 * above a wide one that would also take its names: "btn*close*" above "btn*", "*dialog*small*"
 * above "*dialog*". The last row takes whatever is left. The rows are constant, so FindInCatalogue
 * can hand out a reference into the table.
 */
#include "Host/Graphics/ImageCatalogue.h"

#include <fnmatch.h>

namespace {

// clang-format off
constexpr CatalogueRow kRows[] = {
    {"*.jpg",            {384, 568}, Look::Scene},
    {"*background*",     {384, 568}, Look::Scene},

    {"btn_exit*",        {36, 36},   Look::Button, "cross",    4},
    {"btn*close*",       {36, 36},   Look::Button, "cross",    4},
    {"*closebutton*",    {36, 36},   Look::Button, "cross",    4},
    {"*help*",           {40, 40},   Look::Button, "question", 4},
    {"btn*",             {44, 44},   Look::Button, "",         4},
    {"button*small*",    {80, 36},   Look::Button, "",         4},
    {"button*long*",     {180, 48},  Look::Button, "",         4},
    {"*button*",         {126, 44},  Look::Button, "",         4},

    {"*line.*",          {260, 2},   Look::Card},
    {"*dialog*small*",   {325, 335}, Look::Card},
    {"*dialog*medium*",  {325, 360}, Look::Card},
    {"*banner*",         {290, 50},  Look::Card},
    {"*ribbon*",         {290, 50},  Look::Card},
    {"*bubble*",         {200, 100}, Look::Card},
    {"*panel*",          {290, 90},  Look::Card},
    {"*box*",            {290, 90},  Look::Card},
    {"*tag*",            {84, 44},   Look::Card},
    {"hud_*",            {100, 34},  Look::Card},
    {"dialog_*",         {60, 60}},
    {"*dialog*",         {325, 425}, Look::Card},

    {"*gem*_small*",     {25, 25},   Look::Gem},
    {"*gem*_88*",        {44, 44},   Look::Gem},
    {"*gem*",            {50, 50},   Look::Gem},

    {"*glow*",           {70, 70},   Look::Glow},
    {"*light*",          {200, 200}, Look::Glow},
    {"*aura*",           {70, 70},   Look::Glow},
    {"*effect*",         {100, 50},  Look::Glow},
    {"*sparkle*",        {32, 32},   Look::Glow},

    {"*star*",           {40, 40},   Look::Plain,  "star"},
    {"*heart*",          {40, 40},   Look::Plain,  "heart"},
    {"*lives*",          {40, 40},   Look::Plain,  "heart"},
    {"*medal*",          {44, 44},   Look::Plain,  "medal"},
    {"*crown*",          {44, 44},   Look::Plain,  "crown"},
    {"*flask*",          {44, 56},   Look::Plain,  "flask"},
    {"*chest*",          {60, 56},   Look::Plain,  "chest"},
    {"*flag*",           {60, 80},   Look::Plain,  "flag"},
    {"*check*",          {32, 32},   Look::Plain,  "check"},
    {"*arrow*",          {40, 40},   Look::Plain,  "arrow"},
    {"gold_*",           {55, 40},   Look::Plain,  "bar"},

    {"icon*",            {40, 40}},
    {"*",                {60, 60}},
};
// clang-format on

}  // namespace

// "btn_close.png" passes the rows down to "btn*close*" and gets 36 x 36, four frames and a cross.
// "BTN_CLOSE.PNG" would slip through to "*", as the match heeds case.
const CatalogueRow& FindInCatalogue(const std::string& name) {
  // The loop doesn't count rows: only the pattern "*" is sure to end it, so that row must stay,
  // and stay last.
  const CatalogueRow* row = kRows;
  while (fnmatch(row->pattern, name.c_str(), 0) != 0) ++row;
  return *row;
}
