// Whom the player competes with. They are made up, and their names say so.
#pragma once

#include <array>

// Lists the made-up names that stand for competitors. Their order matters, because the
// leaderboards take six by position, from "Dario (bot)" to "Ines (bot)"; a name put in before
// these changes who appears. The names are hashed for scores as well, so renaming one of them
// changes its results.
inline constexpr std::array kRivals = {
    "Ada (bot)",  "Bruno (bot)",  "Chiyo (bot)", "Dario (bot)", "Edith (bot)", "Finn (bot)",  "Greta (bot)",
    "Hugo (bot)", "Ines (bot)",   "Jonas (bot)", "Kaya (bot)",  "Levi (bot)",  "Mona (bot)",  "Nils (bot)",
    "Olga (bot)", "Pablo (bot)",  "Rosa (bot)",  "Sven (bot)",  "Tilda (bot)", "Yuki (bot)",  "Amir (bot)",
    "Bea (bot)",  "Chen (bot)",   "Dora (bot)",  "Emil (bot)",  "Freya (bot)", "Gus (bot)",   "Hana (bot)",
    "Igor (bot)", "Jade (bot)",   "Kofi (bot)",  "Lena (bot)",  "Milo (bot)",  "Nora (bot)",  "Omar (bot)",
    "Pia (bot)",  "Quinn (bot)",  "Ravi (bot)",  "Suki (bot)",  "Theo (bot)",  "Uma (bot)",   "Vera (bot)",
    "Wim (bot)",  "Ximena (bot)", "Yara (bot)",  "Zeno (bot)",  "Alba (bot)",  "Boris (bot)", "Cleo (bot)",
    "Dev (bot)",  "Elsa (bot)",   "Farid (bot)", "Gina (bot)",  "Hal (bot)",   "Ida (bot)",   "Jun (bot)",
    "Kim (bot)",  "Luis (bot)",   "Maya (bot)",  "Noel (bot)"};
