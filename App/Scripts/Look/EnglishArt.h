// Pictures with English words in them serve in English; the other languages get a blank one and a label.
#pragma once

bool ShouldUseArt();

inline const char* bestImage() { return ShouldUseArt() ? "best.png" : "Burst_Blank.png"; }
inline const char* dailyBestImage() { return ShouldUseArt() ? "dailybest.png" : "Burst_BlankBlue.png"; }
