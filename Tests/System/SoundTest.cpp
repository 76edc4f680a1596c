/*
 * Tests the sounds and the music against SDL_mixer itself: what the game's functions ask for is
 * checked by the state of the channels and of the music. The fixture opens a driver that nobody
 * hears, and one test changes to a driver that writes to a file to measure what was mixed. Fades
 * run in real time while the game's own time passes in Wait, so a test may need both. The last
 * tests look at the sound files: which name leads to which file, and how loud each is.
 */
#include "Host/System/Sound.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <cmath>
#include <fstream>
#include <set>
#include <span>

#include "Host/Core/Assets.h"
#include "Host/Core/Log.h"
#include "Host/Screen/DialogObject.h"
#include "Host/System/Files.h"
#include "Host/System/Settings.h"
#include "Host/System/SoundNames.h"
#include "Tests/GameTest.h"
#include "Tests/Graphics/TestPictures.h"

namespace {

// At 44,100 samples a second for each side, 0.4 * 44,100 = 17,640.
constexpr size_t kMoment = 17'640;  // samples of 0.4 s

// Two of these weigh a sound as the ear does, which hears what is high louder than what is low (ITU-R BS.1770).
struct Filter {
  // The first three weigh the newest value and the two before it on the way out, the other two
  // what is fed back.
  double now, last, before, back, backBefore;
  // The last two values fed back. They carry over from call to call, so a filter serves one sound
  // only and needs its samples in order.
  double one = 0, two = 0;

  double operator()(double sample) {
    const double next = sample - back * one - backBefore * two;
    const double heard = now * next + last * one + before * two;
    // Shifts the memory by one sample: two gets what one held, and one gets the new value.
    two = std::exchange(one, next);
    return heard;
  }
};

}  // namespace

class SoundTest : public GameTest {
 protected:
  SoundTest() { Open("dummy"); }
  ~SoundTest() override { Close(); }

  static void Open(const char* driver) {
    // SDL reads this when the audio starts, so it must be set before.
    setenv("SDL_AUDIODRIVER", driver, 1);
    SDL_InitSubSystem(SDL_INIT_AUDIO);
    OpenSound();
  }
  static void Close() {
    // The mixer is closed while the audio it runs on is still there.
    CloseSound();
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
  }
  // Waits for the one before to fade out, which takes real time.
  static void Change(const char* music) {
    LoopSoundAsMusic(music);
    // Gives up after 100 * 10 ms, so that a fade that never ends fails the test instead of hanging
    // it.
    for (int tries = 0; tries < 100 && Mix_FadingMusic() == MIX_FADING_OUT; ++tries) SDL_Delay(10);
    // The next music begins in a later frame, after the fade.
    Wait(32);
  }

  // The mean level of 0.4 s, in decibels.
  static double LoudestMoment(const std::string& file) {
    const std::string content = ReadAsset(PathOfFile(file));
    // SDL reads out of content without a copy, so content must outlive the loading. The mixer
    // converts the sound to the format of the open device, and the cast below relies on that being
    // float.
    Mix_Chunk* const chunk = Mix_LoadWAV_RW(SDL_RWFromConstMem(content.data(), int(content.size())), 1);
    const std::span samples(reinterpret_cast<const float*>(chunk->abuf), chunk->alen / sizeof(float));
    // These numbers belong to 44,100 samples a second, and another rate needs others.
    Filter shelf{1.53084123, -2.65097999, 1.16907908, -1.66365511, 0.71259543};
    // The first three add up to 0, so a constant offset in the file does not count as loudness.
    Filter pass{1, -2, 1, -1.98916967, 0.98919904};
    // Running sums of the squares, with silence put before the sound. The difference of two sums
    // that lie kMoment apart is the energy of that stretch, and a sound shorter than 0.4 s is
    // measured too.
    std::vector<double> sums(kMoment, 0);
    for (size_t i = 0; i < samples.size(); i += 2) {  // both sides are alike
      const double heard = pass(shelf(samples[i]));
      sums.push_back(sums.back() + heard * heard);
    }
    Mix_FreeChunk(chunk);
    double loudest = 0;
    for (size_t end = kMoment; end < sums.size(); ++end) loudest = std::max(loudest, sums[end] - sums[end - kMoment]);
    // Divides by the whole stretch even for a short sound, so a click of 0.04 s comes out 10
    // decibels lower than the same level held for 0.4 s.
    return 10 * std::log10(loudest / kMoment);
  }

  // Without what fades out.
  static int CountPlaying() {
    int count = 0;
    // With -1 the mixer only tells how many channels there are. Paused ones count as playing here.
    for (int channel = Mix_AllocateChannels(-1) - 1; channel >= 0; --channel) {
      count += Mix_Playing(channel) && Mix_FadingChannel(channel) != MIX_FADING_OUT;
    }
    return count;
  }
};

TEST_F(SoundTest, WhatSoundsTogetherIsLoudAndNeverCutOff) {
  const std::vector<std::string> effects = {
      "Win3.ogg",  "fanfare.ogg", "coin.ogg",  "metal.ogg", "magic.ogg", "boom.ogg",   "triumph.ogg", "zap.ogg",
      "bonus.ogg", "burst.ogg",   "start.ogg", "cheer.ogg", "horn.ogg",  "praise.ogg", "thud.ogg"};
  for (const std::string& effect : effects) PlaySound(effect);  // what is loaded already begins at once
  Wait(64);
  const std::string record = DataFolder() + "/heard";
  // The driver can only be changed while the audio is shut down.
  Close();
  // The disk driver writes the mixed samples to this file instead of to a device.
  setenv("SDL_DISKAUDIOFILE", record.c_str(), 1);
  Open("disk");
  for (const std::string& effect : effects) {
    for (int copy = 0; copy < 5; ++copy) PlaySound(effect);
  }
  // Five copies asked for at the same moment sound as one, so 75 calls take 15 channels and none
  // of the effects is dropped.
  EXPECT_EQ(CountPlaying(), std::ssize(effects));
  // The driver mixes on a thread of its own, which the game's Wait would not give any time.
  SDL_Delay(300);
  Close();
  std::ifstream file(record, std::ios::binary);
  float peak = 0;
  for (float sample; file.read(reinterpret_cast<char*>(&sample), sizeof sample);)
    peak = std::max(peak, std::abs(sample));
  // Beyond 1 a device would clip the wave. The lower bound shows that the effects were not simply
  // made quiet.
  EXPECT_LE(peak, 1);
  EXPECT_GT(peak, 0.9);
}

TEST_F(SoundTest, StoppingEndsOnlyWhatPlaysUnderThatName) {
  PlaySound("Rillane_Jackpot.ogg");
  // Without a pause between them the two would count as one.
  Wait(64);
  PlaySound("Rillane_Jackpot.ogg");
  LoopSound("slot_machine_jackpot_05.ogg");  // heard as the same file
  EXPECT_EQ(CountPlaying(), 3);
  // Ends both that were started under this name and leaves the loop, though that plays the same
  // file.
  StopSound("Rillane_Jackpot.ogg");
  EXPECT_EQ(CountPlaying(), 1);
  StopSound("never_played.ogg");
  StopSound("slot_machine_jackpot_05.ogg");
  EXPECT_EQ(CountPlaying(), 0);
}

TEST_F(SoundTest, OneFileDoesNotStutter) {
  for (const char* name : {"Mystical_EnergyGlowLoop.ogg", "Magical_EnergyLoop01.ogg"}) LoopSound(name);
  for (int starts = 0; starts < 3; ++starts, Wait(32)) PlaySound("Rillane_Jackpot.ogg");
  // The two loops share a file and take one channel. Of three starts that lie 32 apart two are
  // heard.
  EXPECT_EQ(CountPlaying(), 1 + 2);
  StopLoopingSounds();
}

TEST_F(SoundTest, ALoopWaitsForTheDeviceAndForTheGame) {
  CloseSound();
  // There is no device now, so the wish is kept until OpenSound.
  LoopSound("Click3.ogg");
  OpenSound();
  EXPECT_TRUE(IsPlaying("Click3.ogg"));
  PauseSounds(true);
  EXPECT_EQ(Mix_Paused(-1), 1);
  CloseSound();
  Wait(64);  // or the loop would not begin again
  OpenSound();
  // The pause also has to reach the loop that began anew with the device.
  PauseSounds(true);
  EXPECT_EQ(Mix_Paused(-1), 1);
  PauseSounds(false);
  EXPECT_EQ(Mix_Paused(-1), 0);
  StopSound("Click3.ogg");
}

TEST_F(SoundTest, TheMusicWaitsForTheDevice) {
  CloseSound();
  LoopSoundAsMusic("Rillane_Map.mp3");
  OpenSound();
  EXPECT_TRUE(Mix_PlayingMusic());
  EXPECT_EQ(CurrentMusic(), "Rillane_Map.mp3");
}

TEST_F(SoundTest, MusicFadesOutBeforeTheNextBegins) {
  Change("Rillane_Map.mp3");
  LoopSoundAsMusic("Rillane_GoodJob.mp3");  // the same file
  // The music goes on without a break, since the new name leads to the file that plays already.
  EXPECT_EQ(Mix_FadingMusic(), MIX_NO_FADING);
  LoopSoundAsMusic("Rillane_Theme.mp3");
  EXPECT_EQ(Mix_FadingMusic(), MIX_FADING_OUT);
  Change("");
  EXPECT_FALSE(Mix_PlayingMusic());
}

TEST_F(SoundTest, MusicThatCannotBeReadIsFollowedByTheNext) {
  // The file is made and removed again, so reading it must fail.
  std::filesystem::remove(AddImageFile("Gone.ogg", ""));
  for (const char* before : {"", "Rillane_Map.mp3"}) {  // it begins at once, or when that has faded out
    // Or the second round would be content with the fault of the first.
    ForgetLog();
    Change(before);
    Change("Gone.ogg");
    ExpectFault("Gone.ogg");
    Change("Rillane_Theme.mp3");
    EXPECT_TRUE(Mix_PlayingMusic());
  }
}

TEST_F(SoundTest, WhatHumsBeforeAPauseIsSilentInIt) {
  LoopSound("Click3.ogg");
  Wait(32);
  PauseGame();
  Wait(32);
  LoopSound("Click6.ogg");  // a dialog's own
  // Pausing and resuming the sounds as a whole must not wake the loop that the paused game holds
  // silent. Of the two loops just one is paused afterwards.
  for (const bool standsStill : {true, false}) PauseSounds(standsStill);
  Wait(32);
  EXPECT_EQ(Mix_Paused(-1), 1);
  ResumeGame();
  Wait(32);
  EXPECT_EQ(Mix_Paused(-1), 0);
  StopLoopingSounds();
}

TEST_F(SoundTest, TheVolumesFollowTheirSettings) {
  // Kept to be put back at the end, since the settings outlive the test.
  const Value sounds = Config().Get("sfx_volume"), music = Config().Get("music_volume");
  Config().Set("sfx_volume", 50);
  Config().Set("music_volume", 0);
  Change("Rillane_Theme.mp3");
  EXPECT_EQ(Mix_Volume(0, -1), MIX_MAX_VOLUME / 2);
  EXPECT_EQ(Mix_VolumeMusic(-1), 0);
  // At volume 0 the music still runs, only silently.
  EXPECT_TRUE(Mix_PlayingMusic());
  Config().Set("sfx_volume", sounds);
  Config().Set("music_volume", music);
}

TEST_F(SoundTest, ALoopEndsAlsoWhileSoundsAreOff) {
  const Value sounds = Config().Get("sfx_volume");
  Config().Set("sfx_volume", 0);
  Wait(32);
  LoopSound("Click3.ogg");
  StopSound("Click3.ogg");
  EXPECT_EQ(CountPlaying(), 0);
  Config().Set("sfx_volume", sounds);
}

TEST_F(SoundTest, AMissingSoundIsSilentAndLoggedOnce) {
  for (int i = 0; i < 2; ++i) PlaySound("quux.ogg");
  PlaySound("");
  EXPECT_EQ(Mix_Playing(-1), 0);
  // The second try adds no line, and the empty name is no fault.
  EXPECT_EQ(Log(), "fault: There is no sound quux.ogg.\n");
}

TEST_F(SoundTest, CuesOfDifferentMeaningSoundDifferent) {
  // With the empty path in the set from the start, a cue without a file fails just as one whose
  // file was heard before.
  std::set<std::string> heard = {""};
  for (const char* cue : {"Rillane_LetsGo.ogg", "Rillane_LastSpin2.ogg", "Rillane_FreeSpin2.ogg", "Rillane_Yeah.ogg",
                          "Rillane_Outrageous.ogg", "Rillane_SpinNow.ogg", "Rillane_Bonus.ogg", "Rillane_Jackpot.ogg",
                          "Rillane_GameOver.ogg", "Win3.ogg", "Win11.ogg"}) {
    EXPECT_TRUE(heard.insert(PathOfSound(cue)).second) << cue;
  }
}

TEST_F(SoundTest, WhatGoesUpDownOrBackwardsDoesNotSoundLikeItsTwin) {
  for (const auto& [one, twin] :
       {std::pair{"Move2_up.ogg", "Move2_down.ogg"},
        {"magicwand_up5.ogg", "magicwand_down5.ogg"},
        {"coin_magic_03_2.ogg", "coin_magic_03_7.ogg"},
        {"sci_fi_lose_04_reverse.ogg", "sci_fi_lose_04.ogg"},
        {"slot_machine_win_23_reverse.ogg", "slot_machine_win_23.ogg"},
        {"sparkle_little_reverse.ogg", "sparkle_little.ogg"},
        {"Rillane_Open_SFX_10_reversed.ogg", "Rillane_Open_SFX_10.ogg"}}) {
    // Three different paths mean that both names have a file and that it is not the same one.
    EXPECT_EQ((std::set<std::string>{"", PathOfSound(one), PathOfSound(twin)}).size(), 3) << one;
  }
}

TEST_F(SoundTest, MenuMapAndPlayHaveALongTuneEach) {
  std::set<std::string> heard = {""};
  for (const char* tune : {"Rillane_Theme.mp3", "Rillane_Map.mp3", "Rillane_Game_loop.mp3"}) {
    EXPECT_TRUE(heard.insert(PathOfSound(tune)).second) << tune;
    Change(tune);
    // Asks for the seconds of the music that plays now, so the change has to be over.
    EXPECT_GE(Mix_MusicDuration(nullptr), 60) << tune;
  }
}

TEST_F(SoundTest, EffectsAccompanyTheMusicInsteadOfDrowningIt) {
  const double music = LoudestMoment("play.ogg");
  for (const std::string& name : FilesBelow("App/Sounds")) {
    if (std::set<std::string>{"play.ogg", "map.ogg", "menu.ogg"}.contains(name)) continue;
    // With music at -20 decibels an effect has to lie between -36 and -20.
    const double effect = LoudestMoment(name) - music;
    EXPECT_LT(effect, 0) << name;
    EXPECT_GT(effect, -16) << name;
  }
}
