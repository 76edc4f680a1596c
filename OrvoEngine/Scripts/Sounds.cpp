/*
 * Plays the sounds of a list, one call to PlaySound per name.
 */
#include "OrvoEngine/Scripts/Sounds.h"

#include "Host/System/Sound.h"

void PlaySounds(std::initializer_list<const char*> fileNames) {
  for (const char* fileName : fileNames) PlaySound(fileName);
}
