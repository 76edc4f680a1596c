/*
 * Checks the game's texts in all its languages: that translations exist, keep their placeholders,
 * stand in the right language and break their lines well. The tests read the rows of
 * LocStringTable directly, or switch the game's language with an InLanguage object and ask for
 * finished titles and lines. Such an object sets the language for its scope, so whatever depends
 * on it must be done before it goes.
 */
#include <algorithm>
#include <cctype>
#include <map>
#include <regex>
#include <set>
#include <sstream>

#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Texts/Translations.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Events/TimedEvent.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "Tests/App/InLanguage.h"
#include "Tests/GameTest.h"

class StringTablesTest : public GameTest {
 protected:
  // Those with a name may stand in any order. "All things" may be "each thing".
  static std::string Placeholders(const std::string& text) {
    // Placeholders with a number or a format must keep their order, so they are joined as they
    // come. Named ones are sorted and put at the end: "{b} %d {a}" and "{a} {b} %d" both give
    // "%d{a}{b}".
    static const std::regex kPlaceholder(R"(%[0-9]%|%[0-9.]*[sdf]|(\{\w+\}))");
    std::string found;
    std::multiset<std::string> named;
    for (std::sregex_iterator match(text.begin(), text.end(), kPlaceholder), end; match != end; ++match) {
      if ((*match)[1].matched) named.insert(match->str() == "{thing}" ? "{things}" : match->str());
      else found += match->str();
    }
    for (const std::string& name : named) found += name;
    return found;
  }

  // What the scenes say, and the levels' titles.
  static std::vector<std::string> LinesAndTitles(const std::string& language) {
    const InLanguage spoken(language);
    std::vector<std::string> files = {"Titles"}, texts;
    for (int land = 1; land <= kPlannedLands; ++land) files.push_back("Land" + std::to_string(land));
    for (const std::string& file : files) {
      for (const std::string& english : EnglishTexts(file)) texts.push_back(Translation(file, english));
    }
    return texts;
  }

  // A blank that breaks the line before a mark looks like one that doesn't. After a sentence, "…" begins the next.
  static bool MayBreakBeforeMark(const std::string& text) {
    for (const std::string mark : {" …", " !", " ?", " :", " ;", " »"}) {
      for (size_t at = text.find(mark); at != text.npos; at = text.find(mark, at + 1)) {
        // Only a mark behind a letter or digit counts: "Look !" is caught at the blank, while in
        // "Look. …" the full stop comes before it. The cast is needed because isalnum is undefined
        // for negative values, which the bytes of accented letters can be as plain chars.
        if (at > 0 && std::isalnum(static_cast<unsigned char>(text[at - 1]))) return true;
      }
    }
    return false;
  }
};

TEST_F(StringTablesTest, TranslationsKeepThePlaceholdersOfTheEnglishText) {
  const Value tables = FindGlobal("LocStringTable");
  for (const std::string& language : OtherLanguages()) {
    for (const Record::Entry& row : tables[language].AsRecord().Entries()) {
      const Value english = tables["en"][row.key];
      // Where English has no row of its own, the key is the English text.
      EXPECT_EQ(Placeholders(row.value.String()), Placeholders((english ? english : row.key).String()))
          << language << ": " << row.key.String();
    }
  }
}

TEST_F(StringTablesTest, EveryLandsNameIsTranslated) {
  for (const Value& land : GlobalRecord("Lands").List()) {
    EXPECT_TRUE(FindGlobal("LocStringTable.ja")[land["landName"]]) << ToText(land["landName"]);
  }
}

TEST_F(StringTablesTest, EveryWordOfAGoalIsTranslated) {
  std::set<std::string> words;
  for (const std::string& name : WrittenLevels()) {
    const Value goal = GlobalRecord("LevelDefs_Original").Get(name)["goals"]["main"];
    for (int i = 3; i <= 6; ++i) {  // behind the kind and the count
      if (goal[i].IsText() && goal[i] != "") words.insert(goal[i].String());
    }
  }
  // Makes sure that the search through the goals found words at all, since the loops below would
  // pass with an empty set.
  ASSERT_TRUE(words.contains("Chests") && words.contains("Drop"));
  const Value tables = FindGlobal("LocStringTable");
  for (const std::string& word : words) {
    for (const std::string& language : OtherLanguages()) {
      EXPECT_TRUE(tables[language][word]) << language << ": " << word;
    }
    // A word with a dot in it is a key that no player should read, so it needs a row in English
    // too. Others, such as "Chests", are their own English text.
    const bool isPlainEnglish = word.find('.') == word.npos;
    EXPECT_TRUE(isPlainEnglish || tables["en"][word]) << "en: " << word;
  }
}

TEST_F(StringTablesTest, NoLanguageLacksAText) {
  const InLanguage anew("en");
  const auto missing = [](const std::string& language) { return Literal(FindGlobal("MissingTexts").Call({language})); };
  for (const std::string& language : SupportedLanguages()) {
    EXPECT_EQ(missing(language), "{}") << language;
  }
  // Added only after the loop above, which expects nothing to be missing. French then lacks both
  // texts, but English only the one with a dot, as "Mind the gap" speaks for itself.
  STRINGS("Mind the gap");
  STRINGS("Gap.Warning");
  ExpectFault("The language en lacks the text \"Gap.Warning\"");
  EXPECT_EQ(missing("fr"), R"({"Gap.Warning", "Mind the gap"})");
  EXPECT_EQ(missing("en"), R"({"Gap.Warning"})");
}

TEST_F(StringTablesTest, ATitlesNumberStaysApartFromItInEveryLanguage) {
  for (const std::string& language : SupportedLanguages()) {
    const InLanguage spoken(language);
    EXPECT_EQ(LevelTitle("Safe in the Lab 2"), LevelTitle("Safe in the Lab") + " 2");
  }
}

TEST_F(StringTablesTest, ALevelOfDevelopersKeepsItsEnglishTitleWithoutAFault) {
  const InLanguage spoken("de");
  EXPECT_EQ(LevelTitle("Time Test"), "Time Test");
}

// They are told apart by letters that others lack.
TEST_F(StringTablesTest, NoLineOrTitleStandsInAnotherLanguagesPlace) {
  const std::map<std::string, std::string> letters = {
      {"de", "ä ö ü ß"},
      {"es", "á é í ó ú ü ¡ ¿"},
      {"fr", "à â ç è é ê ë î ï ô û ù œ æ"},
      {"it", "à è é ì ò ù"},
      {"ja", "い う か が す た て と な に の は を ん"},
      {"ru", "а е и н о т"},
  };
  for (const auto& [language, own] : letters) {
    std::set<std::string> foreign;
    for (const auto& [other, text] : letters) {
      std::istringstream stream(text);
      for (std::string letter; stream >> letter;) {
        // A letter is foreign only if the language doesn't use it as well: "ü" in a French line is
        // no sign of German, but in an Italian one it is.
        if (own.find(letter) == own.npos) foreign.insert(letter);
      }
    }
    for (const std::string& text : LinesAndTitles(language)) {
      const auto isIn = [&](const std::string& letter) { return text.find(letter) != text.npos; };
      EXPECT_TRUE(std::ranges::none_of(foreign, isIn)) << language << ": " << text;
    }
  }
}

TEST_F(StringTablesTest, NoLineBeginsWithAPunctuationMark) {
  for (const std::string& language : OtherLanguages()) {
    std::vector<std::string> texts = LinesAndTitles(language);
    for (const Record::Entry& row : FindGlobal("LocStringTable")[language].AsRecord().Entries()) {
      texts.push_back(row.value.String());
    }
    for (const std::string& text : texts) EXPECT_FALSE(MayBreakBeforeMark(text)) << language << ": " << text;
  }
}

TEST_F(StringTablesTest, ANamelessPlayersNameAndHisRankAreThoseOfTheLanguage) {
  {
    const InLanguage german("de");
    EXPECT_EQ(ThePlayer().Name(), "Spieler");
    // The first dot parts the thousands and the second makes it an ordinal number.
    EXPECT_EQ(RankText(1200), "1.200.");
    ThePlayer().SetName(" Spieler ");
  }
  EXPECT_EQ(ThePlayer().Name(), "Player");
}
