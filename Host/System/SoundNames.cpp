/*
 * Finds the file that is heard for a sound's name. A file of that very name wins; otherwise the
 * name is brought into the plain form that the patterns are written for and tried against the
 * table from top to bottom. The table therefore reads as special cases followed by wider nets, and
 * a rule's place matters as much as its pattern. Nothing is remembered between calls, so each one
 * searches anew. PathToPlay in Sound.cpp takes an empty answer for silence and logs it.
 */
#include "Host/System/SoundNames.h"

#include <fnmatch.h>

#include "Host/Core/Assets.h"

namespace {

// A new rule has to stand above any wider one that would catch the same names. The name
// rillane_sfx_matchcoins_1.mp3 gives coins.ogg; were its rule below rillane_sfx*, it would give
// ding.ogg. Likewise rillane_gameover_2.mp3 is caught among the music and gives menu.ogg, while
// rillane_gameover_2.ogg passes that rule, reaches rillane_gameover* and gives gameover.ogg.
struct Rule {
  const char* pattern;  // for the name in lower case; * stands for anything
  // Goes straight to PathOfFile and is not matched against the rules again, so it has to be the
  // name of a file, not of another sound.
  const char* file;
};

// The first one whose pattern fits the name holds.
// clang-format off
constexpr Rule kRules[] = {
    // Music
    {"rillane_theme.mp3",       "menu.ogg"},
    {"rillane_map.mp3",         "map.ogg"},
    {"rillane_goodjob*.mp3",    "map.ogg"},
    {"rillane_game_loop.mp3",   "play.ogg"},
    {"rillane_gameover*.mp3",   "menu.ogg"},

    // What goes up, down or backwards
    {"*_lose*_quick_reverse*",  "rise.ogg"},
    {"*_lose*_reverse*",        "lose_back.ogg"},
    {"*_win*_reverse*",         "win_back.ogg"},
    {"sparkle*_reverse*",       "sparkle_back.ogg"},
    {"*_reverse*",              "whoosh_back.ogg"},
    {"magicwand_up*",           "magic_up.ogg"},
    {"beam_me_up*",             "magic_up.ogg"},
    {"magicwand_down*",         "magic_down.ogg"},
    {"move*_up.*",              "slide_up.ogg"},
    {"move*_down.*",            "slide_down.ogg"},
    {"*chargeup*",              "charge.ogg"},
    {"coin_magic_??_2.*",       "coin_higher.ogg"},
    {"coin_magic_??_7.*",       "coin_highest.ogg"},
    {"cleep*_d7.*",             "pop_low.ogg"},
    {"rillane_doop_1.*",        "pop_low.ogg"},

    // Loops
    {"*spin_loop*",             "reel.ogg"},
    {"*win_loop*",              "coinloop.ogg"},
    {"*energy*loop*",           "hum.ogg"},
    {"*loop*",                  "hum.ogg"},
    {"gamemachine*",            "reel.ogg"},

    // The game's voice
    {"rillane_boom*",           "boom.ogg"},
    {"rillane_aw.*",            "lose.ogg"},
    {"rillane_gameover*",       "gameover.ogg"},
    {"rillane_hammer*",         "metal.ogg"},
    {"rillane_chimes*",         "magic.ogg"},
    {"rillane_doop*",           "pop.ogg"},
    {"rillane_open*",           "whoosh.ogg"},
    {"rillane_sfx_matchcoins*", "coins.ogg"},
    {"rillane_sfx*",            "ding.ogg"},
    {"rillane_money*",          "coins.ogg"},
    {"rillane_jackpot*",        "fanfare.ogg"},
    {"rillane_letsgo*",         "start.ogg"},
    {"rillane_lastspin*",       "warning.ogg"},
    {"rillane_freespin*",       "freespin.ogg"},
    {"rillane_spinnow*",        "trick.ogg"},
    {"rillane_bonus*",          "bonus.ogg"},
    {"rillane_levelup*",        "bonus.ogg"},
    {"rillane_awesome*",        "triumph.ogg"},
    {"rillane_fantastic*",      "triumph.ogg"},
    {"rillane_outrageous*",     "triumph.ogg"},
    {"rillane_rillane*",        "triumph.ogg"},
    {"rillane_*",               "praise.ogg"},
    {"taxman*",                 "babble.ogg"},
    {"bunny_sad*",              "babble_sad.ogg"},
    {"bunny*",                  "babble.ogg"},
    {"lucky*",                  "babble.ogg"},

    // Buttons and small things
    {"tinyclick*",              "tick.ogg"},
    {"*rollover*",              "tick.ogg"},
    {"*dial*",                  "tick.ogg"},
    {"*click*",                 "click.ogg"},
    {"latch*",                  "click.ogg"},
    {"mouse_trap*",             "click.ogg"},
    {"*beep*",                  "ding.ogg"},
    {"*navigation*",            "ding.ogg"},
    {"gametip*",                "ding.ogg"},
    {"cleep*",                  "pop.ogg"},
    {"phat*",                   "pop.ogg"},
    {"chunka*",                 "stop.ogg"},
    {"oing*",                   "boing.ogg"},
    {"ahoog*",                  "horn.ogg"},

    // Rewards
    {"*sparkle*",               "sparkle.ogg"},
    {"*pop*",                   "pop.ogg"},
    {"*spin_stop*",             "stop.ogg"},
    {"*wheel_stop*",            "stop.ogg"},
    {"*_spin*",                 "reel.ogg"},
    {"sci_fi_lose_04.*",        "lose.ogg"},
    {"*_lose*",                 "fall.ogg"},
    {"*win_hit1*",              "burst.ogg"},
    {"*jackpot*",               "fanfare.ogg"},
    {"*win_ding*",              "ding.ogg"},
    {"slot_machine_win_03.*",   "ding.ogg"},
    {"slot_machine_win_08.*",   "ping.ogg"},
    {"slot_machine_win_2*",     "coins.ogg"},
    {"slot_machine_win*",       "win.ogg"},
    {"slot_machine_bet_01.*",   "Win7.ogg"},
    {"slot_machine_bet_02.*",   "Win8.ogg"},
    {"slot_machine_bet_03.*",   "Win9.ogg"},
    {"slot_machine_bet_13.*",   "score5.ogg"},
    {"slot_machine_bet_14.*",   "score6.ogg"},
    {"slot_machine_bet_15.*",   "score7.ogg"},
    {"slot_machine_bet_16.*",   "score8.ogg"},
    {"slot_machine_bet*",       "coin.ogg"},
    {"wind*",                   "gust.ogg"},
    {"win11_*",                 "Win11.ogg"},
    {"*coin*",                  "coin.ogg"},
    {"pickup*",                 "coin.ogg"},
    {"*crowd*",                 "cheer.ogg"},
    {"ring*",                   "ding.ogg"},
    {"*bell*",                  "bell.ogg"},
    {"bling*",                  "sparkle.ogg"},

    // Magic and air
    {"*shot*",                  "zap.ogg"},
    {"*zap*",                   "zap.ogg"},
    {"magic_absorb1*",          "absorb.ogg"},
    {"magic_collectorstop*",    "collected.ogg"},
    {"*magic*",                 "magic.ogg"},
    {"*swish*",                 "whoosh.ogg"},
    {"*whoosh*",                "whoosh.ogg"},
    {"*sweep*",                 "whoosh.ogg"},
    {"*flutter*",               "whoosh.ogg"},
    {"catapult*",               "whoosh.ogg"},
    {"*air_*",                  "whoosh.ogg"},
    {"card*",                   "card.ogg"},
    {"*paper*",                 "card.ogg"},

    // Things that break
    {"*canon*",                 "boom.ogg"},
    {"explo*",                  "boom.ogg"},
    {"low_frequency*",          "boom.ogg"},
    {"*rocks*",                 "rocks.ogg"},
    {"boulder*",                "rocks.ogg"},
    {"gravel*",                 "rocks.ogg"},
    {"*stone*",                 "thud.ogg"},
    {"shovel*",                 "thud.ogg"},
    {"hit_kick*",               "thud.ogg"},
    {"*wood*",                  "wood.ogg"},
    {"crate*",                  "wood.ogg"},
    {"twig*",                   "wood.ogg"},
    {"baseball*",               "wood.ogg"},
    {"*water*",                 "splash.ogg"},
    {"splash*",                 "splash.ogg"},
    {"*drip*",                  "pop.ogg"},
    {"*lava*",                  "fizz.ogg"},
    {"*torch*",                 "fizz.ogg"},
    {"ice_pick*",               "metal.ogg"},
    {"ice*",                    "glass.ogg"},
    {"vase*",                   "glass.ogg"},
    {"*bottle*",                "glass.ogg"},
    {"hit_*",                   "metal.ogg"},
    {"*metal*",                 "metal.ogg"},
    {"prison*",                 "metal.ogg"},
    {"*hammer*",                "metal.ogg"},
    {"bwv_drone*",              "hum.ogg"},
    {"*pulse*",                 "hum.ogg"},
};
// clang-format on

}  // namespace

std::string PathOfSound(std::string_view name) {
  if (std::string own = PathOfFile(name); !own.empty()) return own;
  // Without flags fnmatch tells capitals from small letters, so the raw name could miss its rule.
  // It also needs text that ends in a zero, which a string_view doesn't promise and this string
  // does.
  const std::string plain = PlainName(name);
  for (const Rule& rule : kRules) {
    // The search ends with the first fit, whatever PathOfFile answers; no wider rule further down
    // steps in when the file is missing.
    if (fnmatch(rule.pattern, plain.c_str(), 0) == 0) return PathOfFile(rule.file);
  }
  return "";
}
