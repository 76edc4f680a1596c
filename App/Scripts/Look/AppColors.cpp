// The game's colours, by the names that templates and scripts use.

#include "Host/Actor/Colors.h"
#include "Host/Core/Globals.h"
#include "Host/System/Module.h"

// Registers the game's named colours while the module loads, so that templates and scripts can
// give a colour as plain text, the way the label templates ask for "Rillane_DarkBrown". The load
// step walks a constant table and hands each row to DefineColor. It then builds a second, separate
// set for particles, with components as fractions, and stores it in the global ColorParticleNames.
// Nothing here looks a colour up again: the spelling of a name is the only link to its users, so a
// renamed row still compiles while the texts that ask for the old name no longer match it.
MODULE(AppColors)

namespace {

// One named colour. It is a plain aggregate without constructors, which is what lets the table
// below be written as bare braces and be constexpr; the braces fill the fields by position, so the
// name has to stay first and the colour second. The unnamed namespace keeps this type private to
// its source file, and so AppFonts.cpp can have a Row with quite different fields without a clash
// between the two.
struct Row {
  // The key under which the colour is registered. It points to a string literal, which lives as
  // long as the program, so nobody has to own or free it. Upper and lower case count: the table
  // holds "Pink" as 255, 160, 190 and "pink" as 255, 150, 200. AppScoreFlash.cpp spells out the
  // ScoreFlash names in a table of its own, so those must be changed in both places together.
  const char* name;
  // Red, green and blue as whole numbers from 0 to 255, with no alpha in the rows. This is another
  // scale than that of the particle colours further down, where 1 is the full strength. Rows can't
  // refer to each other, so a shared colour is written out again: 61, 45, 21 stands under
  // Rillane_DarkBrown, Button_textColor, DialogButton_textColor and DialogText_textColor, and a
  // change to one of them leaves the other three as they were.
  Color color;
};

// Several shades lie a fixed step apart, which helps when a base colour is changed: Rillane_Tan is
// 214, 172, 98 and Rillane_DarkTan is 50 less in each component, 164, 122, 48. Rillane_Purple and
// Rillane_DarkerPurple differ by the same 50, but not all pairs do. The three sets of lands don't
// hold the same names: only the A_ set has a LightBlue, and the set without a prefix has no
// DarkPurple. Code that puts a prefix before a land's colour can't count on finding each colour in
// each set.
constexpr Row kColors[] = {
    // The interface
    {"DarkBlue",                     {  0,   0,  64}},  {"Rillane_White",                {250, 243, 219}},
    {"Rillane_Grey",                 { 80,  80,  80}},  {"Rillane_Black",                { 40,  40,  40}},
    {"Rillane_Shadow",               { 10,  10,  10}},  {"Rillane_Gold",                 {244, 206,  40}},
    {"Rillane_DarkBrown",            { 61,  45,  21}},  {"Rillane_MediumBrown",          {111,  95,  71}},
    {"Rillane_LightBrown",           {161, 145, 121}},  {"Rillane_RedBrown",             {143,  62,  32}},
    {"Rillane_UI_Green",             { 92, 150,  38}},  {"Rillane_SignTextBrown",        {135,  47,  18}},
    {"Rillane_SignTextBrownNew",     { 94,  50,  17}},  {"Rillane_SignText_L24",         { 40,  78,  13}},
    {"Rillane_SignTextGold",         {226, 180,  22}},  {"Rillane_BrownRed",             {199,  72,  23}},
    {"Rillane_Canvas_Blue",          { 58, 101, 154}},  {"Rillane_Canvas_Red",           {184,  30,  28}},
    {"Sign_Brown",                   {102,  85,  62}},  {"Sign_DarkBrown",               { 52,  35,  12}},
    {"Panel_DarkBrown",              {135, 108,  78}},  {"Panel_LightBrown",             {219, 185, 122}},
    {"Panel_ShadowBrown",            {115,  92,  65}},  {"Panel_Cyan",                   {142, 210, 203}},
    {"Panel_DarkCyan",               { 62, 139, 134}},  {"Panel_LightCyan",              {204, 239, 234}},
    {"Rillane_TreasureStamp_Blue",   {  0, 160, 177}},  {"Blue_Shine",                   {190, 230, 255}},
    {"Rillane_CheckGreen_highlight", {174, 255, 125}},  {"Rillane_CheckGreen",           {146, 236,  61}},
    {"Rillane_CheckGreen_dark",      {124, 252,   0}},  {"Rillane_CheckGreen_shadow",    { 47, 107,  12}},
    {"Rillane_Tan",                  {214, 172,  98}},  {"Rillane_DarkTan",              {164, 122,  48}},
    {"Rillane_LightTan",             {230, 199, 136}},  {"Rillane_Cyan",                 {120, 209, 184}},
    {"Rillane_DarkCyan",             { 54, 141, 120}},  {"Rillane_LightGreen",           {199, 197,  49}},
    {"Rillane_DarkPink",             {174,  45,  62}},  {"Rillane_DarkerPink",           { 94,   5,  22}},
    {"Rillane_Orange",               {238, 140,  42}},  {"Rillane_GreenBlue",            { 61, 137, 102}},
    {"Rillane_DarkerGreenBlue",      { 11,  87,  52}},  {"Rillane_Yellow",               {220, 166,  31}},
    {"Rillane_DarkOrange",           {201,  96,  20}},  {"Rillane_Pink",                 {236, 128, 156}},
    {"Rillane_Purple",               {127,  94, 165}},  {"Rillane_DarkerPurple",         { 77,  44, 115}},
    {"Rillane_DarkCyan2",            { 62, 155, 150}},  {"Rillane_DarkerCyan2",          { 12, 105, 100}},
    {"Rillane_LightGreen2",          {181, 219, 112}},  {"Rillane_LightOrange",          {255, 190, 112}},
    {"Rillane_BrightYellow",         {255, 255,   0}},  {"Rillane_DarkGreen",            { 22, 105,  13}},
    {"Rillane_GreyBlue",             {163, 195, 230}},  {"Rillane_LighterTan",           {255, 235, 194}},
    {"Rillane_MediumGrey",           {191, 191, 191}},  {"Rillane_PaleGold",             {245, 220, 115}},

    // Light and strong ones
    {"Seven_Blue",                   {  0, 122, 255}},  {"Seven_SkyBlue",                {102, 196, 242}},
    {"Seven_LightBlue",              {154, 216, 250}},  {"Seven_Green",                  { 76, 200,  92}},
    {"Seven_Green2",                 { 60, 176,  80}},  {"Seven_Green3",                 { 46, 150,  68}},
    {"Seven_SoftGreen",              {158, 222, 150}},  {"Seven_LightGreen",             {190, 240, 170}},
    {"Seven_DeepGreen",              { 24, 112,  52}},  {"Seven_DarkHotPink",            {198,  28,  84}},
    {"Seven_HotPink",                {250,  62, 112}},  {"Seven_Indigo",                 { 84,  80, 204}},
    {"Seven_Cyan",                   { 64, 200, 214}},  {"Seven_Yellow",                 {255, 208,  26}},
    {"Seven_Purple",                 {168,  92, 216}},  {"Seven_DeepPurple",             {106,  44, 150}},

    // The lands, in three sets
    {"Rillane_Land_Green",           { 98, 158,  48}},  {"Rillane_Land_Blue",            { 46, 116, 178}},
    {"Rillane_Land_Purple",          {122,  78, 160}},  {"Rillane_Land_Gold",            {206, 156,  36}},
    {"Rillane_Land_Orange",          {220, 118,  36}},  {"Rillane_Land_DarkPink",        {184,  60, 104}},
    {"Rillane_Land_DarkRed",         {158,  38,  32}},  {"Rillane_Land_MildBlue",        {112, 160, 196}},
    {"A_Rillane_Land_Green",         {122, 180,  70}},  {"A_Rillane_Land_LightBlue",     {120, 190, 226}},
    {"A_Rillane_Land_Blue",          { 64, 136, 200}},  {"A_Rillane_Land_Purple",        {142,  98, 182}},
    {"A_Rillane_Land_Gold",          {226, 178,  58}},  {"A_Rillane_Land_Orange",        {236, 140,  58}},
    {"A_Rillane_Land_DarkPink",      {204,  82, 126}},  {"A_Rillane_Land_DarkRed",       {178,  56,  48}},
    {"A_Rillane_Land_MildBlue",      {134, 180, 212}},  {"A_Rillane_Land_DarkPurple",    { 88,  52, 126}},
    {"Old_Rillane_Land_Green",       { 84, 134,  44}},  {"Old_Rillane_Land_Blue",        { 40,  98, 150}},
    {"Old_Rillane_Land_Purple",      {104,  66, 136}},  {"Old_Rillane_Land_Gold",        {178, 134,  32}},
    {"Old_Rillane_Land_Orange",      {190, 100,  32}},  {"Old_Rillane_Land_DarkPink",    {158,  52,  88}},
    {"Old_Rillane_Land_DarkRed",     {134,  32,  28}},  {"Old_Rillane_Land_MildBlue",    { 96, 138, 168}},
    {"Old_Rillane_Land_DarkPurple",  { 70,  40, 102}},

    // Themes
    {"Rillane_LightBlue",            { 50, 175, 255}},  {"Rillane_DarkBlue",             {  0,  67, 137}},
    {"Pink",                         {255, 160, 190}},  {"RockAndRollPlum",              {110,  36,  84}},
    {"RockAndRollBrick",             {160,  60,  44}},  {"ScaryYellow",                  {232, 216,  72}},
    {"PatternBrown",                 {126,  88,  50}},  {"PatternGreen",                 { 88, 140,  60}},
    {"QuickChangePurple",            {136,  72, 172}},  {"VisionaryBrown",               {118,  76,  42}},
    {"VisionaryTeal",                { 40, 138, 132}},  {"StarStruckBlue",               { 36,  88, 168}},
    {"StarStruckLightCyan",          {176, 238, 240}},  {"StarStruckCyan",               { 84, 206, 214}},
    {"FactorBlue",                   { 44, 108, 190}},  {"PowerYellow",                  {250, 214,  48}},
    {"SkyHighRed",                   {222,  64,  50}},  {"SkyHighDarkRed",               {150,  30,  26}},
    {"EscapeYellow",                 {240, 200,  60}},

    // Browns, golds and pale tints
    {"BlackBrown",                   { 34,  24,  14}},  {"AtlantisBrown",                { 98,  72,  48}},
    {"DarkBrown",                    { 72,  48,  24}},  {"MutedBlackBrown",              { 52,  42,  34}},
    {"Brown",                        {200, 150, 100}},  {"BlackGold",                    { 86,  66,  16}},
    {"DarkOrange",                   {210, 104,  16}},  {"DeepRed",                      {170,  24,  24}},
    {"DarkDeepRed",                  {110,  12,  14}},  {"LightGold",                    {250, 226, 140}},
    {"LightOrange",                  {255, 204, 140}},  {"AquaGreen",                    { 94, 206, 170}},
    {"BabyBlue",                     {170, 214, 246}},  {"Cream",                        {255, 246, 222}},
    {"LightGreen",                   {200, 255, 200}},  {"LightRed",                     {255, 200, 200}},
    {"LightYellow",                  {255, 255, 200}},

    // Texts
    {"Button_textColor",             { 61,  45,  21}},  {"Button_textRolloverColor",     {250, 243, 219}},
    {"DialogButton_textColor",       { 61,  45,  21}},  {"DialogButton_textRolloverColor", {250, 243, 219}},
    {"DialogTitle_textColor",        {255, 255, 255}},  {"DialogText_textColor",         { 61,  45,  21}},
    {"Blackish",                     { 24,  22,  20}},  {"DarkYellow",                   {190, 150,  20}},

    // Particles
    {"blue",                         {  0, 150, 255}},  {"green",                        {124, 252,   0}},
    {"gray",                         {150, 150, 150}},  {"purple",                       {170,  60, 210}},
    {"orange",                       {255, 150,  20}},  {"pink",                         {255, 150, 200}},
    {"red",                          {255,  60,  50}},  {"gold",                         {255, 214,  64}},
    {"white",                        {255, 255, 255}},  {"rainbow",                      {255, 110, 220}},

    // The states of buttons
    {"ButtonUp",                     {240, 222, 180}},  {"ButtonNull",                   {170, 160, 146}},
    {"ButtonOver",                   {255, 240, 206}},  {"ButtonDown",                   {214, 190, 142}},
    {"ButtonShadow",                 { 70,  52,  30}},  {"MenuBlue",                     { 70, 130, 190}},

    // Score flashes and others
    {"ZUD_Rillane_Gold",             {250, 210,  70}},  {"ZUD_Rillane_DarkBlue",         {  0,  24,  96}},
    {"ScoreFlash_Blue_Special",      {  1, 122, 173}},  {"ScoreFlash_Green_Special",     { 18, 153,  19}},
    {"ScoreFlash_Red_Special",       {219,  48,  51}},  {"ScoreFlash_Blue",              {109, 233, 255}},
    {"ScoreFlash_Green",             {  1, 255,   2}},  {"ScoreFlash_Red",               {255,  85,  81}},
    {"ScoreFlash_Purple",            {226, 150, 255}},  {"ScoreFlash_Yellow",            {255, 236,  92}},
    {"ScoreFlash_Orange",            {255, 169,   0}},  {"TreasureCave_ItemBrown",       {111,  65,  34}},
    {"NewOverlay",                   { 13,  28,  40}},
};

// The components are fractions of 1. There is an alpha only where `startingAlpha` was set before.
Value ParticleColor(double red, double green, double blue) {
  // startingAlpha is read anew at each call, and the calls all come from the load step below. The
  // alpha is therefore fixed at that moment: a script that sets the global later doesn't change
  // the tables already built. Each call returns a table of its own, so the particle colours share
  // no state. The components go in as given, with no check or clamping, and the caller has to keep
  // them between 0 and 1; 0.5 corresponds to about 128 in the table above.
  return Table{{"alpha", Globals().Get("startingAlpha")}, {"red", red}, {"green", green}, {"blue", blue}};
}

}  // namespace

// The two parts don't depend on each other, since the particle colours are not computed from the
// rows. The same ten lower-case names occur in both with different values: "blue" is 0, 150, 255
// as a named colour but pure blue, 0, 0, 1, as a particle. A new particle colour that should also
// work as a named colour thus needs an entry in both places. Set stores a whole new table under
// ColorParticleNames and doesn't add to one that was there before. "rainbow" is a single flat
// purple here, not a series of colours.
ON_LOAD {
  for (const Row& row : kColors) DefineColor(row.name, row.color);

  Globals().Set("ColorParticleNames", Table{
      {"blue",    ParticleColor(0, 0, 1)},
      {"green",   ParticleColor(0, 1, 0)},
      {"gray",    ParticleColor(0.5, 0.5, 0.5)},
      {"orange",  ParticleColor(1, 0.5, 0)},
      {"purple",  ParticleColor(0.5, 0, 0.5)},
      {"pink",    ParticleColor(1, 0.8, 0.9)},
      {"red",     ParticleColor(1, 0, 0)},
      {"gold",    ParticleColor(1, 0.9, 0)},
      {"white",   ParticleColor(1, 1, 1)},
      {"rainbow", ParticleColor(0.7, 0, 0.7)},
  });
}
