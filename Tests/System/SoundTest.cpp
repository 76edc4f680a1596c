#include "Host/System/Sound.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <cmath>
#include <fstream>
#include <set>

#include "Host/Screen/DialogObject.h"
#include "Host/System/Files.h"
#include "Host/System/Settings.h"
#include "Host/System/SoundNames.h"
#include "Tests/GameTest.h"
#include "Tests/Graphics/TestPictures.h"

class SoundTest : public GameTest {
 protected:
  SoundTest() { Open("dummy"); }
  ~SoundTest() override { Close(); }

  static void Open(const char* driver) {
    setenv("SDL_AUDIODRIVER", driver, 1);
    SDL_InitSubSystem(SDL_INIT_AUDIO);
    OpenSound();
  }
  static void Close() {
    CloseSound();
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
  }
  // Without what fades out.
  static int CountPlaying() {
    int count = 0;
    for (int channel = Mix_AllocateChannels(-1) - 1; channel >= 0; --channel) {
      count += Mix_Playing(channel) && Mix_FadingChannel(channel) != MIX_FADING_OUT;
    }
    return count;
  }
};

TEST_F(SoundTest, WhatSoundsTogetherIsLoudAndNeverCutOff) {
  const std::string record = DataFolder() + "/heard";
  Close();
  setenv("SDL_DISKAUDIOFILE", record.c_str(), 1);
  Open("disk");
  for (const char* effect : {"Win3.ogg", "fanfare.ogg", "coin.ogg", "metal.ogg", "magic.ogg", "click.ogg"}) {
    for (int copy = 0; copy < 5; ++copy) PlaySound(effect);
  }
  EXPECT_EQ(CountPlaying(), 6);
  SDL_Delay(300);
  Close();
  std::ifstream file(record, std::ios::binary);
  float peak = 0;
  for (float sample; file.read(reinterpret_cast<char*>(&sample), sizeof sample);)
    peak = std::max(peak, std::abs(sample));
  EXPECT_LE(peak, 1);
  EXPECT_GT(peak, 0.9);
}

TEST_F(SoundTest, StoppingEndsOnlyWhatPlaysUnderThatName) {
  PlaySound("glossy_click_05.ogg");  // the two are heard as the same file
  Wait(32);
  PlaySound("glossy_click_05.ogg");
  LoopSound("Click3.ogg");
  EXPECT_EQ(CountPlaying(), 3);
  StopSound("glossy_click_05.ogg");
  EXPECT_EQ(CountPlaying(), 1);
  StopSound("never_played.ogg");
  StopSound("Click3.ogg");
  EXPECT_EQ(CountPlaying(), 0);
}

TEST_F(SoundTest, ALoopWaitsForTheDeviceAndForTheGame) {
  CloseSound();
  LoopSound("Click3.ogg");
  OpenSound();
  EXPECT_TRUE(IsPlaying("Click3.ogg"));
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

TEST_F(SoundTest, MusicThatCannotBeReadIsFollowedByTheNext) {
  LoopSoundAsMusic("Rillane_Map.mp3");
  std::filesystem::remove(AddImageFile("Gone.ogg", ""));
  EXPECT_ANY_THROW(LoopSoundAsMusic("Gone.ogg"));
  LoopSoundAsMusic("Rillane_Theme.mp3");
  EXPECT_TRUE(Mix_PlayingMusic());
}

TEST_F(SoundTest, WhatHumsBeforeAPauseIsSilentInIt) {
  LoopSound("Click3.ogg");
  Wait(32);
  PauseGame();
  Wait(32);
  LoopSound("Click6.ogg");  // a dialog's own
  for (const bool standsStill : {true, false}) PauseSounds(standsStill);
  Wait(32);
  EXPECT_EQ(Mix_Paused(-1), 1);
  ResumeGame();
  Wait(32);
  EXPECT_EQ(Mix_Paused(-1), 0);
  StopLoopingSounds();
}

TEST_F(SoundTest, TheVolumesFollowTheirSettings) {
  const Value sounds = Config().Get("sfx_volume"), music = Config().Get("music_volume");
  Config().Set("sfx_volume", 50);
  Config().Set("music_volume", 0);
  LoopSoundAsMusic("Rillane_Theme.mp3");
  Wait(32);
  EXPECT_EQ(Mix_Volume(0, -1), MIX_MAX_VOLUME / 2);
  EXPECT_EQ(Mix_VolumeMusic(-1), 0);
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
  EXPECT_EQ(Log(), "fault: There is no sound quux.ogg.\n");
}

TEST_F(SoundTest, CuesOfDifferentMeaningSoundDifferent) {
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
    EXPECT_EQ((std::set<std::string>{"", PathOfSound(one), PathOfSound(twin)}).size(), 3) << one;
  }
}

TEST_F(SoundTest, MenuMapPlayAndLossHaveALongTuneEach) {
  std::set<std::string> heard = {""};
  for (const char* tune : {"Rillane_Theme.mp3", "Rillane_Map.mp3", "Rillane_Game_loop.mp3", "Rillane_Lost.mp3"}) {
    EXPECT_TRUE(heard.insert(PathOfSound(tune)).second) << tune;
    LoopSoundAsMusic(tune);
    EXPECT_GE(Mix_MusicDuration(nullptr), 60) << tune;
  }
}
