// Music as text. Each word takes one step of time: a note (C4 is the middle C; F#5, Bb3), several that sound together
// (C4+E4), "-" to hold what sounds, or "." for silence. Bar lines, "|", take no time. What can't be read is an Error.
#pragma once

#include <string>
#include <vector>

#include "Tools/Sounds/Instruments.h"

std::vector<std::string> WordsOf(const std::string& text);

Wave Play(const Instrument& instrument, double secondsPerStep, const std::string& notes);

// A figure in notes, over a chord such as "F", "Bb" or "Dm". In a figure 1, 3 and 5 are the chord's tones in that
// octave, and 8 the first once more, an octave higher.
std::string OverChord(const std::string& figure, const std::string& chord, int octave);
