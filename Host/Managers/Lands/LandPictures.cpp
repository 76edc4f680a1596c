/*
 * Looks up a land's picture number in a global table and puts it into the caller's file name
 * format.
 */
#include "Host/Managers/Lands/LandPictures.h"

#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"

std::string PictureOfLand(const char* format, int land) {
  return Format(format, {GlobalRecord("JumpGateLandImages").Get(land)});
}
