// Size, frames and look of the pictures that have no file. A picture gets one by a row in
// ImageCatalogue.cpp.
#pragma once

#include <string>

#include "Host/Graphics/Geometry.h"

// What a stand-in is drawn on, or as.
enum class Look {
  Plate,   // a button; its frames are active, disabled, highlighted, pressed
  Disc,    // the same, round
  Sign,    // the same, of wood
  Card,    // a panel
  Pill,    // a counter's background
  Cell,    // a square of the board
  Frame,   // an outline
  Scene,   // a background
  Gem,     // each colour has a shape of its own
  Person,  // parts like eyes and mouths fit on bodies of the same size
  Word,    // large letters
  Glow,
  Dots,  // turning while something loads
  Shadow,
  Plain,  // only the sign; without one, a disc with the picture's name
};

struct CatalogueRow {
  const char* pattern;  // in lower case; * stands for anything
  Point size;           // of one frame, in screen points
  Look look = Look::Plain;
  const char* sign = "";  // of those in StandIns.cpp, drawn in the middle
  int frames = 1;
  const char* text = "";  // written over it
};

// The first row whose pattern fits the name, in lower case and with its ending.
const CatalogueRow& FindInCatalogue(const std::string& name);
