// The short sounds. Those with notes keep to C major, like the tune that is played under them.

#include "Tools/Sounds/Notation.h"
#include "Tools/Sounds/Sounds.h"

namespace {

// Ends the row of a sound that repeats. Main writes such a wave at its full length, where it trims
// the others, so that the loop keeps its time.
constexpr bool kLoops = true;

// The noise follows the pitch, from three times down to twice as high, so that high and low knocks
// have the same character: at 520 it slides from 1560 to 1040. It is over after 0.03 seconds, and
// the wood rings on alone.
Wave Knock(double pitch) { return Mix({Tone(kWood, pitch, 0.1), 0.4 * Burst(3 * pitch, 2 * pitch, 0.03)}); }
// The drum falls by an octave, from 150 to 75 for the thud, while the noise keeps its own pitches
// however deep the drum is.
Wave Thump(double pitch) { return Mix({Glide(kDrum, pitch, pitch / 2, 0.2), 0.5 * Burst(700, 250, 0.12)}); }
// Without a room, unlike the bells on the same instrument, so that a coin stays short and dry.
Wave Coin(const char* notes) { return Play(kChime, 0.07, notes); }
// The step is the time from one note to the next in seconds. A chime rings on for 0.35 seconds,
// far longer than the steps used here, so the notes run into each other.
Wave Bells(double step, const char* notes) { return InRoom(Play(kChime, step, notes)); }
Wave Mallets(double step, const char* notes) { return InRoom(Play(kMarimba, step, notes)); }
// Brass and chime play the same notes at the same step, so they stay together, and they are mixed
// first so that one room holds both.
Wave Trumpets(double step, const char* notes) {
  return InRoom(Mix({Play(kBrass, step, notes), 0.4 * Play(kChime, step, notes)}));
}

// The number of teeth should be even: high and low knocks take turns, and with an odd number two
// high ones would meet where the loop starts again. With 12 teeth in 0.8 seconds there is one
// every 0.067 seconds, and the last, a low one, starts at 0.733.
Wave Ratchet(int teeth, double seconds) {
  Wave wave;
  // Multiplied before it is divided, as `i / teeth` would be a division of whole numbers and put
  // each tooth at 0.
  for (int i = 0; i < teeth; ++i) AddTo(wave, Knock(i % 2 ? 620 : 780), i * seconds / teeth);
  return Loop(seconds, wave);
}

// Slots from the left to the right, matches in a row, and scores that add up, climb a scale.
void AddLadders(std::vector<Sound>& sounds) {
  // Five notes to the octave, without F and B, so that notes two places apart sound well together.
  // The ladders reach up to the last of these twelve, so a longer ladder needs a longer scale.
  const std::vector<std::string> scale = WordsOf("G4 A4 C5 D5 E5 G5 A5 C6 D6 E6 G6 A6");
  for (int i = 0; i < 5; ++i) {
    // Starts at the sixth note: Click1 is G5 and Click5 is E6.
    sounds.push_back({"Click" + std::to_string(i + 1), -21, Play(kWood, 0.03, scale[i + 5])});
  }
  for (int i = 0; i < 9; ++i) {
    // The names count from 3, the notes from the bottom of the scale: Win3 plays G4 and C5 one
    // after the other, Win11 D6 and G6.
    sounds.push_back({"Win" + std::to_string(i + 3), -25, Play(kMarimba, 0.06, scale[i] + " " + scale[i + 2])});
  }
  for (int i = 0; i < 10; ++i) {
    // The same pairs as above, but joined by a plus into one chord, and one rung further: score1
    // is G4 with C5, score10 is E6 with A6, the end of the scale.
    sounds.push_back({"score" + std::to_string(i + 1), -26, Play(kChime, 0.2, scale[i] + "+" + scale[i + 2])});
  }
}

}  // namespace

// Each row gives a name, a loudness, a wave and, for loops, the flag. Main makes the name into
// that of the file, so no two rows may share one. The length given to Loop has to fit what is
// played in it: the 16 notes of the coin loop at 0.075 seconds make up its 1.2 seconds.
std::vector<Sound> Effects() {
  // This wave and the next three are made ahead because each has two rows, one of them backwards.
  // Both breaths fall in pitch, so the reversed one rises.
  const Wave whoosh = Mix({Breath(1900, 500, 0.4), 0.6 * Breath(2400, 900, 0.25)});
  const Wave sparkle = Bells(0.045, "C6 G6 E6 C7 A6 E7");
  // Backwards gets the finished wave with its room, so in the reversed sound the echo swells up
  // before the notes, which then climb instead of falling.
  const Wave lose = InRoom(Play(kReed, 0.17, "G4 E4 D4 A3 - -"));
  const Wave win = Mallets(0.09, "C5 E5 G5 C6 . G5 C6+E6 - -");
  // clang-format off
  std::vector<Sound> sounds = {
      // Buttons and small things
      {"tick",         -24, Tone(kWood, 1900, 0.01)},
      {"click",        -21, Mix({Tone(kWood, 1050, 0.03), 0.3 * Burst(3000, 2000, 0.015)})},
      {"pop",          -24, Glide(kDrum, 420, 980, 0.05)},
      {"pop_low",      -24, Glide(kDrum, 280, 650, 0.06)},
      {"stop",         -24, Mix({Thump(210), 0.5 * Knock(520)})},
      {"card",         -23, Mix({Breath(1800, 4200, 0.08), After(0.06, Burst(2400, 1800, 0.04))})},
      {"boing",        -24, Mix({Glide(kHarp, 150, 440, 0.12), After(0.13, 0.5 * Glide(kHarp, 260, 440, 0.1))})},
      {"horn",         -24, Mix({Glide(kBrass, 196, 262, 0.14), After(0.17, Glide(kBrass, 330, 262, 0.24))})},
      {"babble",       -25, Mix({Glide(kReed, 330, 420, 0.06), After(0.12, Glide(kReed, 470, 350, 0.06)),
                                 After(0.23, Glide(kReed, 310, 370, 0.05)), After(0.34, Glide(kReed, 400, 520, 0.1))})},
      {"babble_sad",   -25, Mix({Glide(kReed, 330, 290, 0.14), After(0.2, Glide(kReed, 300, 250, 0.14)),
                                 After(0.42, Glide(kReed, 270, 200, 0.26))})},
      {"warning",      -24, Play(kReed, 0.09, "A5 E5 . A5 E5 -")},

      // Rewards
      {"ding",         -27, Play(kBell, 0.4, "G5+G6")},
      {"ping",         -27, Tone(kChime, 1568, 0.12)},
      {"bell",         -27, Mix({Play(kBell, 0.18, "C6 C6 C6 - -"), 0.4 * Play(kMetal, 0.18, "C6 C6 C6 - -")})},
      {"coin",         -26, Coin("G5+C6 G6 -")},
      {"coin_higher",  -26, Coin("A5+D6 A6 -")},
      {"coin_highest", -26, Coin("D6+G6 D7 -")},
      {"coins",        -31, Scatter(11, 0.6, Tone(kMetal, 2100, 0.02))},
      {"sparkle",      -28, sparkle},
      {"sparkle_back", -28, Backwards(sparkle)},
      {"praise",       -26, Mallets(0.08, "E5 G5 C6+E6 -")},
      {"start",        -26, Mallets(0.1, "G4 C5 E5 G5+C6 -")},
      {"trick",        -26, Bells(0.05, "A5 E5 C6 G5 E6 A6")},
      {"freespin",     -26, Bells(0.07, "G5 A5 C6 E6 . C6 G6 -")},
      {"bonus",        -26, Mallets(0.07, "C5 E5 G5 D5 G5 B5 E5 G5+C6 -")},
      {"win",          -27, win},
      {"win_back",     -26, Backwards(win)},
      {"triumph",      -25, Trumpets(0.1, "E4+G4 G4+C5 C5+E5 C5+E5+G5 - - -")},
      {"fanfare",      -24, Trumpets(0.12, "E4+C5 . E4+C5 G4+E5 C5+G5 - A4+F5 C5+A5 B4+G5 - D5+B5 - C4+E5+C6 - - - -")},
      {"cheer",        -28, InRoom(Mix({Scatter(70, 1.3, Burst(1700, 1300, 0.03)), 0.3 * Breath(700, 1100, 1.3),
                                        After(0.2, 0.1 * Glide(kFlute, 1500, 2300, 0.25))}), 0.5)},

      // Losses
      {"lose",         -25, lose},
      {"fall",         -25, Glide(kReed, 440, 262, 0.28)},
      {"rise",         -25, Glide(kReed, 262, 440, 0.28)},
      {"lose_back",    -25, Backwards(lose)},
      {"gameover",     -25, InRoom(Mix({Play(kReed, 0.2, "E5 - C5 A4 B4 - G#4 - A4 - - -"),
                                        0.5 * Play(kHarp, 0.8, "F3+C4 E3+B3 A2+E3+C4")}))},

      // Magic and air
      {"magic",        -27, Mix({Bells(0.06, "E5 A5 G5 D6 A5 E6 D6 A6"), 0.08 * Breath(3000, 5000, 0.7)})},
      {"absorb",       -27, Glide(kChime, 660, 1320, 0.1)},
      {"collected",    -27, Play(kChime, 0.05, "G5+C6 -")},
      {"magic_up",     -27, Bells(0.05, "C5 D5 E5 G5 A5 C6 D6 E6 G6 C7")},
      {"magic_down",   -27, Bells(0.05, "C7 G6 E6 D6 C6 A5 G5 E5 D5 C5")},
      {"slide_up",     -27, Mix({Glide(kFlute, 330, 784, 0.22), 0.3 * Breath(600, 2400, 0.3)})},
      {"slide_down",   -27, Mix({Glide(kFlute, 784, 330, 0.22), 0.3 * Breath(2400, 600, 0.3)})},
      {"zap",          -26, Mix({Glide(kBrass, 1900, 260, 0.16), 0.3 * Burst(4000, 1200, 0.15)})},
      {"whoosh",       -28, whoosh},
      {"whoosh_back",  -28, Backwards(whoosh)},
      {"gust",         -27, Mix({Breath(350, 900, 0.8), After(0.35, 0.7 * Breath(1100, 400, 0.8))})},

      // Things that break
      {"burst",        -24, Mix({Glide(kDrum, 260, 80, 0.2), Burst(2200, 500, 0.3), 0.5 * Tone(kChime, 784, 0.2)})},
      {"boom",         -23, Mix({Glide(kDrum, 130, 45, 0.4), Burst(900, 70, 0.8), 0.4 * Burst(2500, 600, 0.15)})},
      {"thud",         -23, Thump(150)},
      {"rocks",        -27, Mix({Thump(130), Scatter(14, 0.7, Mix({Burst(900, 400, 0.07), 0.3 * Knock(260)}))})},
      {"wood",         -25, Mix({Scatter(4, 0.14, Knock(340)), 0.5 * Burst(1500, 700, 0.15)})},
      {"metal",        -28, Mix({Tone(kMetal, 520, 0.25), 0.6 * Burst(3200, 2200, 0.04)})},
      {"glass",        -27, Mix({Scatter(7, 0.22, Tone(kMetal, 2700, 0.01)), Burst(4800, 3400, 0.14)})},
      {"splash",       -26, Mix({Burst(2200, 900, 0.4), 0.4 * Scatter(6, 0.32, Glide(kDrum, 500, 1200, 0.04))})},
      {"fizz",         -30, Mix({Burst(4600, 3000, 0.8), 0.5 * Scatter(12, 0.6, Burst(2000, 2000, 0.01))})},

      // Loops
      {"reel",         -31, Ratchet(12, 0.8), kLoops},
      {"coinloop",     -28, Loop(1.2, Play(kChime, 0.075, "C6 E6 G6 E6 D6 G6 A6 G6 C6 E6 G6 C7 A6 G6 E6 D6")), kLoops},
      {"hum",          -31, Loop(1.6, Play(kStrings, 1.6, "C3+G3")), kLoops},
      {"charge",       -28, Loop(0.9, Mix({Glide(kStrings, 196, 784, 0.9), 0.2 * Breath(500, 3000, 1)})), kLoops},
  };
  // clang-format on
  AddLadders(sounds);
  // The ladders stand behind the table: 5 clicks, 9 wins and 10 scores.
  return sounds;
}
