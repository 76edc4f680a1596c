/*
 * Checks the text form of player cards: CardText writes a table of records, one for each site, and
 * ReadCard turns the text back into values or throws an Error that says why not. The tests cover a
 * full round trip, values that can't be written, damage to single bits and a table of broken
 * contents with their exact messages. No game is started and no file is touched; all of it happens
 * on strings.
 */
#include "Host/Managers/Player/PlayerCard.h"

#include <gtest/gtest.h>

#include "Host/Core/Error.h"
#include "Host/Core/Log.h"
#include "Host/Core/Record.h"
#include "Host/Core/Table.h"

TEST(PlayerCard, ReadsBackWhatItWrote) {
  // The keys and texts are chosen to look like the card's own syntax: quotes, braces, a backslash,
  // a word such as true, a digit, an equals sign.
  const Value records = Table{
      {"rillane", Table{{"Name", "Zoë \"the\\n\" = {1}, \n ]"},
                        {"scores", List{1, 2.5, -1e300}},
                        {"true", "false"},
                        {"5", "five"},
                        {"a b=", true},
                        {"@x", "@y"}}},
      {"other", Table{}}};
  // A number as a key must stay apart from a text of digits, as with "5" above.
  records["rillane"].Set(408, "a number as the key");
  const std::string text = CardText(records);
  const Value read = ReadCard(text);
  // Writing the read values once more compares the whole card at once.
  EXPECT_EQ(CardText(read), text);
  EXPECT_EQ(read["rillane"]["Name"], records["rillane"]["Name"]);
  EXPECT_EQ(read["rillane"][408], Value("a number as the key"));
  EXPECT_EQ(read["rillane"]["5"], Value("five"));
  EXPECT_EQ(read["rillane"]["true"], Value("false"));
}

TEST(PlayerCard, LeavesOutWhatNoFileCanHold) {
  const Value player = Table{{"Name", "Ada"}, {"Tick", [] {}}};
  // The table now holds itself, and writing it must still come to an end.
  player.Set("himself", player);
  // Empties the log, so that the two lines counted below belong to the function and the loop.
  TakeLogLines();
  const Value read = ReadCard(CardText(Table{{"rillane", player}}));
  EXPECT_EQ(read["rillane"]["Name"], Value("Ada"));
  EXPECT_TRUE(read["rillane"]["Tick"].IsNone());
  EXPECT_EQ(TakeLogLines().size(), 2u);
  // Undoes the loop before the value goes out of scope.
  player.Set("himself", {});
}

TEST(PlayerCard, ShowsThatASingleBitWasChanged) {
  const std::string card = CardText(Table{{"rillane", Table{{"Possessions", Table{{"Gold", 51}}}}}});
  for (size_t bit = 0; bit < card.size() * 8; ++bit) {
    std::string damaged = card;
    // Bit 19, for example, is bit 3 of byte 2: 19 / 8 = 2 and 19 % 8 = 3, so the mask is 1 << 3 =
    // 8.
    damaged[bit / 8] = static_cast<char>(damaged[bit / 8] ^ 1 << bit % 8);
    try {
      ReadCard(damaged);
      ADD_FAILURE() << "it was read: " << damaged;
    } catch (const NewerCard&) {
      // A newer card is left in place, so damage must not be mistaken for one.
      ADD_FAILURE() << "it passes for a newer one: " << damaged;
    } catch (const Error&) {
    }
  }
}

TEST(PlayerCard, SaysWhyAFileIsNoCardOfOurs) {
  // Format 1 is read without a checksum, so the broken bodies below get as far as the parser.
  const std::string title = "Rillane player card, format 1\n";
  const std::pair<std::string, const char*> cases[] = {
      {"", "it is empty"},
      {std::string(300, '\0'), "it is no player card"},
      {"<html>", "it is no player card"},
      {"Rillane player card, format 2\n{}", "its first line doesn't fit the rest"},
      {"Rillane player card, format 3\n{}", "its first line doesn't fit the rest"},
      {"Rillane player card, format 3, checksum 5666521821a3b632\n{}",
       "its format 3 is unknown to this version of the game"},
      {title, "it holds 0 values in place of one record"},
      {title + "{rillane = {Name = \"Ada\", ", "a brace is not closed"},
      {title + "{rillane = {Name = \"Ada", "a quote is not closed"},
      {title + "{rillane = 5}", "its record of the site \"rillane\" is 5"},
      {title + std::string(100'000, '{'), "braces stand in too many others"},
  };
  for (const auto& [content, reason] : cases) {
    try {
      ReadCard(content);
      ADD_FAILURE() << "it was read: " << content.substr(0, 60);
    } catch (const Error& error) {
      EXPECT_STREQ(error.what(), reason);
    }
  }
}
