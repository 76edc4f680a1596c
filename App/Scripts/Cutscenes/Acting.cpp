/*
 * Moves a character's mouth while it talks and shows its moods. The pictures, sounds and times are
 * read from the character's own properties, so one set of scripts serves different rigs. MakeSad
 * and its siblings only start the script that the character names for that mood; the _Default
 * scripts here are ready to be named so. Moods share the tag Acting, by which a new one ends the
 * one before.
 */
#include "App/Scripts/Cutscenes/Acting.h"

#include "Host/Core/Random.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(Cutscenes)

namespace {

constexpr int kSilentFlaps = 10;
constexpr double kMoodTime = 1000;

void Flap(const Actor& character, const Actor& mouth) {
  mouth.image = RandomArrayElement(character["mouthImages"]);
  ScriptDelay(RandomInteger(character["mouthDelayMin"].Integer(), character["mouthDelayMax"].Integer()));
}

// Passes also when another one takes its place.
struct Mood {
  // The old picture is read before the body of the constructor changes it. This relies on mouth
  // being declared ahead of before.
  Mood(const Actor& character, const char* picture) : mouth(character.FindChild("Mouth")), before(mouth.image) {
    mouth.image = character[picture];
  }
  ~Mood() { mouth.image = before; }

  Actor mouth;
  Value before;
};

// Without a time the mood stays.
void ShowMood(const Actor& character, const char* picture, double milliseconds) {
  // A delay of 0 keeps the mood for good, while a missing delay gives kMoodTime.
  if (milliseconds <= 0) {
    character.FindChild("Mouth").image = character[picture];
    return;
  }
  const Mood mood(character, picture);
  ScriptDelay(milliseconds);
}

void Act(const Actor& character, const char* script) {
  // Tested before the kill, so a character without this script keeps its present mood.
  if (!character || !character[script]) return;
  character.KillTaggedScripts("Acting");
  character.AddScript(character[script], "Acting");
}

}  // namespace

FUNCTION(void, GenericBabble, Actor character) {
  const Actor mouth = character.FindChild("Mouth");
  if (character["babbleSounds"]) {
    const std::string voice = RandomArrayElement(character["babbleSounds"]).String();
    character["currentBabble"] = voice;
    // The sound is asked after only between flaps, so the mouth can move on for up to one delay
    // after it ends.
    for (PlaySound(voice); IsPlaying(voice);) Flap(character, mouth);
  } else {
    for (int flap = 0; flap < kSilentFlaps; ++flap) Flap(character, mouth);
  }
  mouth.image = character[character["currentEmote"] ? "currentEmote" : "mouthDefault"];
}

SCRIPT(MakeSad_Default, Actor character, std::optional<double> delay) {
  ShowMood(character, "mouthSad", delay.value_or(kMoodTime));
}

SCRIPT(MakeSmile_Default, Actor character, std::optional<double> delay) {
  ShowMood(character, "mouthSmile", delay.value_or(kMoodTime));
}

SCRIPT(MakeGlad_Default, Actor character, std::optional<double> delay) { Script_MakeSmile_Default(character, delay); }

SCRIPT(MakeScared_Default, Actor character) {
  const Mood mood(character, "mouthScared");
  const struct Place {
    ~Place() { character.position = home; }
    Actor character;
    Point home = character.position;
  } place{character};
  // Offsets count from home, so the shakes do not add up to a drift. Ten rounds of two steps take
  // 1200 ms.
  const auto step = [&](double x) {
    character.SlideTo(place.home + Point{x, 0}, 60);
    ScriptDelay(60);
  };
  for (int shake = 0; shake < 10; ++shake) {
    step(-2);
    step(2);
  }
  step(0);
  ScriptDelay(kMoodTime);
}

FUNCTION(void, MakeSad, Actor character) { Act(character, "sadScript"); }
FUNCTION(void, MakeGlad, Actor character) { Act(character, "gladScript"); }
FUNCTION(void, MakeSmile, Actor character) { Act(character, "smileScript"); }
FUNCTION(void, MakeScared, Actor character) { Act(character, "scaredScript"); }
