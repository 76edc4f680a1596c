/*
 * Turns written music into sound. Play takes the words that WordsOf finds, lets each word's place
 * in the list set its start time, and sums the tones of its notes into one wave at the pitches
 * from PitchOf. OverChord comes a stage earlier: it rewrites a figure as note text that Play can
 * read.
 */
#include "Tools/Sounds/Notation.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <sstream>

#include "Host/Core/Error.h"

namespace {

constexpr const char* kSharps[] = {"C", "C#", "D", "D#", "E", "F", "F#", "G", "G#", "A", "A#", "B"};
constexpr const char* kFlats[] = {"C", "Db", "D", "Eb", "E", "F", "Gb", "G", "Ab", "A", "Bb", "B"};

int SemitonesAboveC(const std::string& name) {
  for (int i = 0; i < 12; ++i) {
    if (name == kSharps[i] || name == kFlats[i]) return i;
  }
  throw Error("there is no note \"" + name + "\"");
}

// Counts semitones up from C0 and compares with A4, twelve to a doubling: C4 is 48, nine below
// A4's 57, so about 261.6 Hz. The octave is the last character alone, one digit.
double PitchOf(const std::string& note) {
  constexpr int kA4 = 4 * 12 + 9;
  const int semitones = SemitonesAboveC(note.substr(0, note.size() - 1)) + 12 * (note.back() - '0');
  return 440 * std::exp2((semitones - kA4) / 12.0);
}

}  // namespace

std::vector<std::string> WordsOf(const std::string& text) {
  std::istringstream stream(text);
  std::vector<std::string> words(std::istream_iterator<std::string>(stream), {});
  std::erase(words, "|");
  return words;
}

Wave Play(const Instrument& instrument, double secondsPerStep, const std::string& notes) {
  const std::vector<std::string> words = WordsOf(notes);
  Wave wave;
  for (size_t step = 0; step < words.size(); ++step) {
    if (words[step] == "-" || words[step] == ".") continue;
    // Holds are counted into the note that began them, and the outer loop then skips them. Bar
    // lines are already gone, so a hold can cross one.
    size_t steps = 1;
    while (step + steps < words.size() && words[step + steps] == "-") ++steps;
    const double accent = step % 2 == 0 ? 1 : 0.85;
    std::istringstream together(words[step]);
    for (std::string note; std::getline(together, note, '+');) {
      AddTo(wave, Tone(instrument, PitchOf(note), steps * secondsPerStep), step * secondsPerStep, accent);
    }
  }
  return wave;
}

std::string OverChord(const std::string& figure, const std::string& chord, int octave) {
  constexpr std::string_view kDegrees = "1358";
  constexpr int kFirstLowRoot = 7;  // the chords from G on lie below the octave's C, so that all stay close together
  const bool isMinor = chord.ends_with('m');
  const int root = SemitonesAboveC(chord.substr(0, chord.size() - isMinor));
  const int intervals[] = {0, isMinor ? 3 : 4, 7, 12};
  std::string notes;
  for (const char sign : figure) {
    if (const size_t degree = kDegrees.find(sign); degree != kDegrees.npos) {
      // Dm in octave 4: its 3 is 48 + 2 + 3 = 53, F4. Bb has root 10, so its 1 drops to 46,
      // written A#3, which PitchOf reads just as well.
      const int note = 12 * (octave - (root >= kFirstLowRoot)) + root + intervals[degree];
      notes += kSharps[note % 12] + std::to_string(note / 12);
    } else {
      notes += sign;
    }
  }
  return notes;
}
