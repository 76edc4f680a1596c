// The music: each tune is a few verses with a chord to a bar, and a band that plays one figure over every chord. A step
// is a quaver.

#include "Host/Core/Error.h"
#include "Tools/Sounds/Notation.h"
#include "Tools/Sounds/Sounds.h"

namespace {

// The melody needs a full bar of steps for each chord: 8 chords at 8 steps a bar make 64 words,
// with rests and holds counted. Perform throws otherwise.
struct Verse {
  const char* chords;
  const char* melody;
};

// Both members are references, so what they name must outlive the tune. The verses are constants
// of this file, which do.
struct Solo {
  const Instrument& instrument;
  const Verse& verse;
};

// The figure is played afresh for each chord, so a "-" at its start would have nothing to hold,
// and a note can't be held into the next bar by it.
struct Accompanist {
  const Instrument& instrument;
  double level;  // against the melody
  int octave;
  const char* figure;  // one bar
};

// The solos follow one another, while the whole band plays under each of them. The band can't be
// empty, because its first figure sets the length of the bar.
struct Tune {
  const char* name;
  double loudness;
  double beatsPerMinute;
  std::vector<Solo> solos;
  std::vector<Accompanist> band;
};

// clang-format off
constexpr Verse
    kWelcome{"C G Am Em F C Dm G", R"(
        G4 - C5 D5 E5 - - G5  | D5 - - B4 G4 - . .    | A4 - C5 D5 E5 - - A5  | G5 - - E5 B4 - . .
        A4 - C5 F5 A5 - G5 F5 | E5 - G5 E5 C5 - . .   | D5 - E5 F5 A4 - C5 -  | B4 - - - D5 - . .)"},
    kWelcomeHome{"C G Am Em F G C C", R"(
        G4 - C5 D5 E5 - - G5  | D5 - - B4 G4 - . .    | A4 - C5 D5 E5 - - A5  | G5 - - E5 B4 - . .
        A5 - G5 F5 C5 - F5 A5 | G5 - F5 E5 D5 - B4 D5 | E5 - - D5 C5 - - -    | - - . . . . . .)"},
    kFarHills{"F G Em Am Dm Am D G", R"(
        A5 - - - A5 G5 F5 A5  | G5 - - - D5 - . .     | G5 - - - G5 E5 D5 G5  | E5 - - - C5 - . .
        F5 - - - F5 E5 D5 F5  | E5 - C5 - A4 - C5 E5  | F#5 - - - A5 - F#5 D5 | G5 - - - - - . .)"},

    kStroll{"F F Bb F Gm Dm G C F F Bb Gm F C F F", R"(
        C5 - F5 - G5 -   | A5 - - G5 F5 -   | D5 - F5 - Bb5 -  | A5 - - - . .
        G5 - - A5 Bb5 -  | A5 - F5 - D5 -   | D5 - G5 - B4 -   | C5 - - - . .
        C5 - F5 - G5 -   | A5 - - G5 F5 -   | D5 - F5 - A5 -   | Bb5 - - - G5 -
        A5 - - G5 F5 -   | G5 - C5 - E5 -   | F5 - - - - -     | - - . . . .)"},
    kValley{"Dm Dm Am Am Bb Bb F F Gm Gm Dm Dm Bb G C C", R"(
        A4 - D5 - E5 -   | F5 - - - A5 -    | E5 - - D5 C5 -   | A4 - - - . .
        Bb4 - D5 - F5 -  | Bb5 - - A5 G5 F5 | A5 - - - F5 -    | C5 - - - . .
        Bb4 - D5 - G5 -  | G5 - A5 - Bb5 -  | A5 - - G5 F5 -   | D5 - - - . .
        D5 - - E5 F5 -   | G5 - D5 - F5 -   | E5 - - - G5 -    | C5 - - - . .)"},

    kPondering{"Am F C G Am F Dm G", R"(
        A4 . C5 E5 . E5 D5 C5 | A4 - . C5 - . . .     | G4 . C5 E5 . G5 E5 C5 | D5 - . B4 - . . .
        A4 . C5 E5 . A5 G5 E5 | F5 - . C5 - . A4 C5   | D5 . F5 D5 . C5 A4 C5 | B4 - . G4 - . . .)"},
    kIdea{"C Em F C Dm Am F G", R"(
        E5 - - G5 - - E5 -    | B4 - - - . . G4 B4    | C5 - - F5 - - A5 -    | G5 - - - . . E5 G5
        A5 - - F5 - - D5 -    | E5 - - C5 - - A4 -    | A4 - C5 - F5 - E5 C5  | D5 - - - - - . .)"},
    kPause{"F G Em Am F G C Em", R"(
        C5 - - - A4 - - -     | B4 - - - D5 - - -     | G4 - - - B4 - - -     | C5 - - - - - . .
        A4 - - - F5 - - -     | D5 - - - B4 - - -     | C5 - - - E5 - - -     | B4 - - - - - . .)"};

// Within a tune, all figures must have as many steps as the first: 8 in "menu" and "play", 6 in
// "map". Perform measures the first one only, so a longer figure would run into the next chord.
// Over C, the harp's "1 5 8 5" in octave 4 becomes C4 G4 C5 G4.
std::vector<Tune> Repertoire() {
  return {
      {"menu", -20, 100,
       {{kFlute, kWelcome}, {kFlute, kWelcomeHome}, {kReed, kFarHills}, {kBell, kWelcomeHome}},
       {{kHarp,    0.26, 4, "1 5 8 5 3 5 8 5"},
        {kBass,    0.55, 3, "1 - - . 1 - 5 ."},
        {kStrings, 0.11, 4, "1+3+5 - - - - - - -"}}},
      {"map", -21, 138,
       {{kFlute, kStroll}, {kReed, kValley}, {kBell, kStroll}, {kFlute, kValley}},
       {{kHarp,    0.17, 4, ". . 3+5+8 . 3+5+8 ."},
        {kBass,    0.55, 3, "1 - - - . ."},
        {kStrings, 0.09, 4, "1+5 - - - - -"}}},
      {"play", -23, 104,
       {{kMarimba, kPondering}, {kFlute, kIdea}, {kMarimba, kPondering}, {kBell, kPause}, {kMarimba, kIdea}},
       {{kMarimba, 0.17, 4, ". 3+5 . 3+5 . . 3+5 ."},
        {kBass,    0.5,  3, "1 - . 1 . . 5 ."},
        {kStrings, 0.1,  4, "1+3+5 - - - - - - -"}}},
  };
}
// clang-format on

Sound Perform(const Tune& tune) {
  // A beat is two steps, so a step is half of 60 / beatsPerMinute: 0.3 seconds at 100.
  const double step = 30 / tune.beatsPerMinute;
  const size_t stepsPerBar = WordsOf(tune.band.front().figure).size();
  Wave wave;
  double time = 0;
  for (const auto& [instrument, verse] : tune.solos) {
    const std::vector<std::string> chords = WordsOf(verse.chords);
    // This compares totals and ignores where the bar lines stand. A missing step would shift the
    // rest of the melody against its chords.
    if (WordsOf(verse.melody).size() != chords.size() * stepsPerBar) {
      throw Error(std::string("the melody over \"") + verse.chords + "\" doesn't fill its bars");
    }
    // The solo is laid down whole at the verse's start, before time moves on through the chords
    // beneath it.
    AddTo(wave, Play(instrument, step, verse.melody), time);
    for (const std::string& chord : chords) {
      for (const Accompanist& player : tune.band) {
        AddTo(wave, Play(player.instrument, step, OverChord(player.figure, chord, player.octave)), time, player.level);
      }
      // Time moves by whole bars, whatever still rings, so the next verse starts right after the
      // last chord. In "menu" a bar is 8 * 0.3 = 2.4 seconds and a verse of 8 chords 19.2.
      time += stepsPerBar * step;
    }
  }
  // The room comes before the loop, so that its echoes past the end are also folded back to the
  // start. The loudness is handed on and not applied here.
  return {tune.name, tune.loudness, Loop(time, InRoom(wave, 0.35)), /*loops=*/true};
}

}  // namespace

std::vector<Sound> Tunes() {
  std::vector<Sound> sounds;
  for (const Tune& tune : Repertoire()) sounds.push_back(Perform(tune));
  return sounds;
}
