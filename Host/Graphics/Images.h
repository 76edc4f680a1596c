// What an image name stands for: its size, its frames and how it looks. Names are looked up without
// regard to case or folder, and never fail: a name without a picture gets a plain one that shows the name.
//
// To add a picture, put an SVG or PNG file under App/Images, named like the templates name it, with
// whichever ending ("Btn_Exit.png" finds Btn_Exit.svg). Its own width and height are its size in
// screen points. A picture of several frames holds them side by side, all equally wide, and says so
// in its name: Btn_Exit@4.svg. A button has four: active, disabled, highlighted, pressed. An SVG
// may use paths, shapes, strokes, groups, transforms, and gradients placed in percent; text,
// filters, masks, clips, <use> and embedded pictures are not drawn.
//
// Names that share a drawing are rows of a table: see SharedDrawings.h.
#pragma once

#include <string>
#include <string_view>

#include "Host/Core/Assets.h"
#include "Host/Core/Geometry.h"
#include "Host/Graphics/Surface.h"

struct ImageInfo {
  Point size;  // of one frame, in screen points
  int frames = 1;
  bool hasFile = false;
  bool isPlaceholder = false;  // there is no such picture; it shows its name
  bool isBitmap = false;       // its file has a size of its own in pixels
  std::string name;            // as it was first asked for
};

// The same object for the same name as long as the program runs, so it serves as a handle too.
const ImageInfo& FindImage(std::string_view name);

// One frame for the canvas, sharp at that size in pixels. A bitmap comes in its own size.
Surface RasterizeImage(const ImageInfo& image, int frame, int width, int height);

// At a point given in parts of its width and height.
bool IsOpaqueAt(const ImageInfo& image, int frame, Point part);
