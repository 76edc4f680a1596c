/*
 * Checks how players are loaded from their card files, saved, upgraded, replaced and rescued. The
 * fixture gives each test an empty data folder, where cards are written by hand or by the game,
 * spoiled, and loaded again with LoadPlayers. What the game made of it shows in ThePlayer, in the
 * files, in the log and in the notices for the player. A new player owns 50 gold and each Trade
 * here saves at once, so the amount found after loading tells which save was read. Disk stands in
 * for disks that are full, lose power or have no links.
 */
#include "Host/Managers/Player/Players.h"

#include <gmock/gmock.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Journey/Journey.h"
#include "Host/Managers/Player/CardFiles.h"
#include "Host/Managers/Player/PlayerCard.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/System/Device.h"
#include "Host/System/Files.h"
#include "Host/System/Notices.h"
#include "Host/System/Saving.h"
#include "Host/System/Settings.h"
#include "Host/System/TimeOfDay.h"
#include "OrvoEngine/Scripts/Player.h"
#include "Tests/Disk.h"
#include "Tests/GameTest.h"

using testing::HasSubstr;

namespace {

// Each test has a data folder of its own.
class Cards : public GameTest {
 protected:
  Cards() : usualFolder_(DataFolder()), folder_(usualFolder_ + "/cards") {
    std::filesystem::create_directories(folder_);
    SetDataFolder(folder_);
  }
  // LoadPlayers comes last, since it depends on the folder, on UpdatePlayer and on the setting,
  // all of which tests here change.
  ~Cards() override {
    std::filesystem::remove_all(folder_);
    SetDataFolder(usualFolder_);
    Globals().Set("UpdatePlayer", {});
    Config().Set("current_player_1_guid", {});
    LoadPlayers();
  }

  static std::string Path(int index) { return GetPlayerCardFullPath(index); }
  // Asks for the player on each call, so it also gives the right record after another LoadPlayers.
  static Record& Player1() { return ThePlayer().AsValue().AsRecord(); }
  // Reads the file and not the player in memory, so it shows what was really saved. The card must
  // exist and be readable.
  static Value SavedGold() { return ReadCard(*ReadDataFile(Path(1)))["rillane"]["Possessions"]["Gold"]; }
  static void WriteCard(int index, const Value& player) {
    WriteDataFile(Path(index), CardText(Table{{"rillane", player}}));
  }

 private:
  const std::string usualFolder_;
  const std::string folder_;
};

}  // namespace

TEST_F(Cards, MakeNewPlayersWhereThereAreNone) {
  LoadPlayers();
  EXPECT_THAT(Log(), HasSubstr("Couldn't load card file for player 4."));
  EXPECT_GT(Player1().Get("guid").Number(), 1000);
  EXPECT_TRUE(IsCardEmpty(&Player1()));
  EXPECT_TRUE(Player1().Get("CardUpdates").IsNone());
}

TEST_F(Cards, KeepWhatAPlayerReachedAndWhatOtherSitesKeepOfHim) {
  WriteDataFile(Path(1), CardText(Table{{"elsewhere", Table{{"Name", "Ada"}}}}));
  LoadPlayers();
  Trade({.gives = {{"Gold", 12}}});
  Wait(32);
  ClearThePlayer();
  Trade({.gives = {{"Gold", 7}}});
  Wait(32);
  LoadPlayers();
  // A cleared player starts with 50 again, so 50 + 7 = 57, and the 12 from before are gone.
  EXPECT_EQ(ThePlayer().Owned("Gold"), 57);
  EXPECT_EQ(ReadCard(*ReadDataFile(Path(1)))["elsewhere"]["Name"], Value("Ada"));
}

TEST_F(Cards, OfAnotherBuildAreCopiedThenUpgraded) {
  const std::string build = std::to_string(BuildNumber());
  struct Case {
    Value version;
    std::string inFileName, inUpdates;
  };
  // The version becomes part of a file name, so slashes are replaced there: "../../x" turns into
  // ".._.._x". CardUpdates keeps the text as it was.
  const Case cases[] = {{100, "100", "100"}, {{}, "nil", "nil"}, {"../../x", ".._.._x", "../../x"}};
  for (const Case& each : cases) {
    const std::string old =
        CardText(Table{{"rillane", Table{{"guid", 5000}, {"Name", "Ada"}, {"Card_Version", each.version}}}});
    WriteDataFile(Path(1), old);
    LoadPlayers();
    EXPECT_EQ(Player1().Get("Name"), Value("Ada"));
    EXPECT_EQ(Player1().Get("Card_Version"), Value(BuildNumber()));
    EXPECT_EQ(Player1().Get("CardUpdates")[1], Value(each.inUpdates + "-" + build));
    EXPECT_EQ(ReadDataFile(Path(1) + ".BackupFromUpgrade_" + each.inFileName + "-" + build), old);
  }
}

TEST_F(Cards, AreUpgradedThoughTheCopyAndTheGamesUpgradeFail) {
  WriteCard(1, Table{{"guid", 5000}, {"Card_Version", 100}});
  // A folder that already bears the name of the copy makes the copying fail.
  std::filesystem::create_directory(Path(1) + ".BackupFromUpgrade_100-" + std::to_string(BuildNumber()));
  // The error names the version that the game's upgrade gets to see, which must still be the old
  // 100.
  Globals().Set("UpdatePlayer", MakeFunction([](Value player, Value) {
                  throw Error("version " + ToText(player["Card_Version"]) + " is too old");
                }));
  LoadPlayers();
  const std::string log = Log();
  EXPECT_THAT(log, HasSubstr("ERROR BACKING UP PLAYER CARD:\n\told file: " + Path(1)));
  EXPECT_THAT(log, HasSubstr("\terror: CopyFile failed: "));
  EXPECT_THAT(log, HasSubstr("Error applying app-specific player card updates: version 100 is too old"));
  // Both failures are logged, yet the card counts as upgraded to this build.
  EXPECT_EQ(Player1().Get("Card_Version"), Value(BuildNumber()));
}

TEST_F(Cards, OfThisBuildAreNotCopied) {
  WriteCard(1, CreatePlayer({}));
  LoadPlayers();
  EXPECT_EQ(Literal(Player1().Get("CardUpdates")), "{}");
  // A single entry in the folder is the card itself, so no copy was made.
  EXPECT_EQ(std::distance(std::filesystem::directory_iterator(DataFolder()), {}), 1);
}

TEST_F(Cards, WithADamagedOrDoubledIdAreSavedAllTheSame) {
  // A text in place of a number is the damaged id; 5000 on both cards is the doubled one. Neither
  // card may be lost or take the other's place.
  for (const Value& guid : {Value("none"), Value(5000)}) {
    WriteCard(1, Table{{"guid", guid}, {"Name", "Ada"}});
    WriteCard(2, Table{{"guid", guid}, {"Name", "Bo"}});
    LoadPlayers();
    Trade({.gives = {{"Gold", 3}}});
    SavePlayers();
    EXPECT_EQ(SavedGold(), Value(53));
    EXPECT_EQ(ReadCard(*ReadDataFile(Path(2)))["rillane"]["Name"], Value("Bo"));
  }
}

TEST_F(Cards, GiveTheFirstSlotToThePlayerThatTheSettingNames) {
  WriteCard(1, Table{{"guid", 5001}, {"Name", "Ada"}});
  WriteCard(3, Table{{"guid", 5003}, {"Name", "Cy"}});
  // What a dummy reaches would be lost at the next start.
  const std::pair<Value, const char*> cases[] = {{5003, "Cy"}, {5004, "Ada"}, {"5003", "Ada"}, {2, "Ada"}};
  // The number 5003 brings up the third card. An id that no card has, the same id as text and the
  // number 2 all leave the first card's player in place.
  for (const auto& [guid, name] : cases) {
    Config().Set("current_player_1_guid", guid);
    LoadPlayers();
    EXPECT_EQ(ThePlayer().Name(), name) << Literal(guid);
  }
}

TEST_F(Cards, LeaveAClearedOrReplacedPlayerNowhere) {
  WriteCard(3, Table{{"guid", 5003}});
  LoadPlayers();
  // Player 3 goes to the second current slot, so the clearing by index below must also reach that
  // slot.
  SetCurrentPlayerByPlayerIndex(3, 2);
  // The new player has to replace the old one in the current slot, while the old id leads nowhere.
  const Value fresh = FindGlobal("PlayerManager_ClearPlayerByIndex").Call({{}, "rillane", 3});
  EXPECT_EQ(FindGlobal("Players.current.2"), fresh);
  EXPECT_FALSE(FindGlobal("MultiSitePlayerTables.5003.rillane"));
  // With true a missing player gives an empty result, with false it is an error.
  EXPECT_FALSE(GetPlayerWithGuid(5003, true));
  EXPECT_THROW(GetPlayerWithGuid(5003, false), Error);

  // The replacement bears the same id, so a lookup by that id must now find it and not the player
  // it replaced.
  const Value other = CreatePlayer(Table{{"guid", fresh["guid"]}});
  FindGlobal("ReplacePlayerTable").Call({fresh, other});
  EXPECT_EQ(FindGlobal("Players.current.2"), other);
  EXPECT_EQ(FindGlobal("MultiSitePlayerTables")[fresh["guid"]]["rillane"], other);
  EXPECT_EQ(GetPlayerWithGuid(fresh["guid"], false), other);
}

TEST_F(Cards, ThatAreDamagedAreSetAsideAndTheSaveBeforeStepsIn) {
  LoadPlayers();
  // The saves hold 51, 52 and 53 gold, which leaves 52 in the save before.
  for (int save = 0; save < 3; ++save) Trade({.gives = {{"Gold", 1}}});
  // The key holds an escape character, which must not get into the log as it is.
  const std::string damaged = "Rillane player card, format 1\n{\"\x1b[2J\" = 77}";
  // The first rescue uses up the save before, so the second round finds none and begins a new
  // player with 50. Its damaged card gets the next free number and doesn't overwrite the first.
  for (const bool hasSaveBefore : {true, false}) {
    WriteDataFile(Path(1), damaged);
    LoadPlayers();
    EXPECT_THAT(Log(), testing::AllOf(HasSubstr("its record of the site"), testing::Not(HasSubstr("\x1b"))));
    EXPECT_THAT(TakeNotices(), testing::ElementsAre(hasSaveBefore ? "Notice.CardBefore" : "Notice.CardSetAside"));
    EXPECT_EQ(ThePlayer().Owned("Gold"), hasSaveBefore ? 52 : 50);
    EXPECT_EQ(ReadDataFile(Path(1) + (hasSaveBefore ? ".damaged1" : ".damaged2")), damaged);
  }
  SavePlayers();
  EXPECT_TRUE(ReadCard(*ReadDataFile(Path(1)))["rillane"]["guid"]);
}

TEST_F(Cards, ThatAreDamagedConcernTheirPlayerAlone) {
  LoadPlayers();
  WriteDataFile(Path(2), "damaged");
  WriteDataFile(Path(3), "Rillane player card, format 3, checksum 5666521821a3b632\n{}");
  LoadPlayers();
  // The first player's card is sound, so the player is told nothing; the faults of the other two
  // go to the log alone.
  EXPECT_THAT(TakeNotices(), testing::IsEmpty());
  ExpectFault("player2.card is damaged");
  ExpectFault("player3.card is left as it is");
}

TEST_F(Cards, ThatAreDamagedKeepTheSaveBeforeWhereverTheRescueIsCutShort) {
  const std::string before = Path(1) + ".previous";
  // Each row changes the folder after the card was damaged, as if an earlier rescue or save had
  // stopped halfway. The two trades save 51 and then 52 gold, so 51 means that the save before was
  // found and 50 that a new player had to begin.
  const struct {
    std::function<void()> cutShort;
    const char* notice;
    int gold;
  } rows[] = {
      {[&] { std::filesystem::create_hard_link(Path(1), Path(1) + ".damaged1"); }, "Notice.CardBefore", 51},
      // A repair of the disk took the card away.
      {[&] { std::filesystem::remove(Path(1)); }, "Notice.CardBefore", 51},
      // Killed while a save was kept, and damaged later: both names are one file.
      {[&] { std::filesystem::remove(before), std::filesystem::create_hard_link(Path(1), before); },
       "Notice.CardSetAside", 50},
      // The save before can't take the place: nothing is written over either.
      {[&] { std::filesystem::remove(before), std::filesystem::create_directory(before); }, "Notice.CardUnread", 50},
  };
  for (const auto& [cutShort, notice, gold] : rows) {
    // Each row starts with an empty folder; remove_all also takes the directory that the last row
    // makes.
    for (const auto& file : std::filesystem::directory_iterator(DataFolder())) std::filesystem::remove_all(file);
    LoadPlayers();
    for (int save = 0; save < 2; ++save) Trade({.gives = {{"Gold", 1}}});
    WriteDataFile(Path(1), "damaged");
    cutShort();
    LoadPlayers();
    EXPECT_THAT(TakeNotices(), testing::ElementsAre(notice));
    EXPECT_EQ(ThePlayer().Owned("Gold"), gold);
    // Notices and log lines of this row would otherwise count for the next.
    ForgetNotices();
    ForgetLog();
  }
  // The folder is still as the last row left it. Saving must not put the new player over a card
  // that could be neither read nor set aside.
  SavePlayers();
  EXPECT_EQ(ReadDataFile(Path(1)), "damaged");
  EXPECT_TRUE(std::filesystem::exists(before));
}

TEST_F(Cards, AreOnTheDiskAsSoonAsTheyAreSaved) {
  LoadPlayers();
  Disk disk;
  for (int gold = 51; gold < 54; ++gold) {
    Trade({.gives = {{"Gold", 1}}});
    // No save is asked for between the trade and the cut, so the trade itself must have brought
    // the card to the disk.
    disk.CutPower();
    LoadPlayers();
    EXPECT_EQ(ThePlayer().Owned("Gold"), gold);
  }
}

TEST_F(Cards, HaveASaveBeforeAlsoOnADiskWithoutLinks) {
  LoadPlayers();
  Disk disk;
  // The save before can't be kept as a second link to the same file here, so it has to come about
  // in another way.
  disk.hasLinks = false;
  for (int save = 0; save < 3; ++save) Trade({.gives = {{"Gold", 1}}});
  // The cut shows that the save before had reached the disk as well, not just the card.
  disk.CutPower();
  WriteDataFile(Path(1), "damaged");
  LoadPlayers();
  EXPECT_THAT(Log(), HasSubstr("The save before takes the place of " + Path(1)));
  // The damaged card held 53, the save before it 52.
  EXPECT_EQ(ThePlayer().Owned("Gold"), 52);
  EXPECT_EQ(ReadDataFile(Path(1) + ".damaged1"), "damaged");
}

TEST_F(Cards, ThatThePlayerPutElsewhereStayThereWithTheirRights) {
  const std::filesystem::path target = DataFolder() + "/mine.card";
  LoadPlayers();
  SavePlayers();
  std::filesystem::rename(Path(1), target);
  // The card's usual path is now a link. A save that simply put a new file there would replace the
  // link and leave the player's own file out of date.
  std::filesystem::create_symlink(target, Path(1));
  // The file may only be read, yet the save must get through and leave these rights as they were.
  std::filesystem::permissions(target, std::filesystem::perms::owner_read);
  Trade({.gives = {{"Gold", 1}}});
  EXPECT_TRUE(std::filesystem::is_symlink(Path(1)));
  EXPECT_EQ(std::filesystem::status(target).permissions(), std::filesystem::perms::owner_read);
  EXPECT_EQ(SavedGold(), Value(51));
}

TEST_F(Cards, ThatAreNewerOrOutOfReachStayAsTheyAre) {
  const std::string newer = "Rillane player card, format 3, checksum 5666521821a3b632\n{}";
  WriteDataFile(Path(1), newer);
  std::filesystem::remove(Path(2));
  std::filesystem::create_directory(Path(2));  // reading it fails, whatever rights the test has
  // Opening a pipe for reading normally waits for a writer, and none comes here, so loading must
  // not get stuck on it.
  mkfifo(Path(3).c_str(), 0600);
  // The link leads to nothing, but it is still something the player put there and no free place
  // for a new card.
  std::filesystem::create_symlink("/nowhere", Path(4));
  LoadPlayers();
  // The trade sets off a save, which must leave all four paths alone.
  Trade({.gives = {{"Gold", 1}}});
  EXPECT_EQ(ReadDataFile(Path(1)), newer);
  EXPECT_TRUE(std::filesystem::is_directory(Path(2)));
  EXPECT_TRUE(std::filesystem::is_fifo(Path(3)));
  EXPECT_TRUE(std::filesystem::is_symlink(Path(4)));
  EXPECT_THAT(TakeNotices(), testing::ElementsAre("Notice.CardNewer"));
  ExpectFault("is left as it is");
}

TEST_F(Cards, ThatCantBeWrittenAreTriedAgainAndThePlayerIsToldWheneverItBegins) {
  LoadPlayers();
  Disk disk;
  // The second round shows that the player is told again when the trouble returns after a save
  // that worked.
  for (int gold = 51; gold < 53; ++gold) {
    disk.isFull = true;
    Trade({.gives = {{"Gold", 1}}});
    // Several tries may fail in this time, but they must lead to one notice and not to one each.
    Wait(5000);
    EXPECT_THAT(TakeNotices(), testing::ElementsAre("Notice.NotSaved"));
    ExpectFault("Saving the card of player 1 failed");
    disk.isFull = false;
    // The game stands still while the player makes room in another window.
    SetDeviceTime(DeviceTime() + 3);
    // There is room again and the clock has moved on, so the pending save is made up for without
    // another trade.
    Saving::Continue();
    EXPECT_EQ(SavedGold(), Value(gold));
    ForgetLog();
  }
}

// As a number, nan is below no threshold and would earn every award.
TEST_F(Cards, WithNonsenseForNumbersEarnNothing) {
  WriteDataFile(Path(1), "Rillane player card, format 1\n{rillane = {Statistics = {topScore = nan, games = inf}}}");
  LoadPlayers();
  // A comparison with nan is false, so a plain check for a higher score would leave nan in place.
  // The 700 must take over as the top score.
  Journey::Settle({.spot = {1}, .result = {1, 700}});
  EXPECT_FALSE(NextToShow("Award"));
  EXPECT_EQ(StatisticOf("topScore"), 700);
}

TEST_F(Cards, SurviveAnEndInTheMiddleOfSaving) {
  LoadPlayers();
  int gold = 0;
  // On a busy machine it takes longer until a save comes through.
  for (int round = 0; round < 20 || (gold <= 50 && round < 500); ++round) {
    const pid_t child = fork();
    if (child == 0) {
      // The child saves in an endless loop and ends only when it is killed, so it doesn't run the
      // rest of the test.
      for (;;) {
        Trade({.gives = {{"Gold", 1}}});
        SavePlayers();
      }
    }
    // The delay grows by 0.7 ms a round, so the end falls on different moments of a save.
    usleep(static_cast<useconds_t>(2000 + 700 * round));
    kill(child, SIGKILL);
    // Waiting for the child makes sure that it writes nothing more while the cards are loaded.
    waitpid(child, nullptr, 0);
    LoadPlayers();
    // A card set aside would mean that the kill had left half a file under the card's name.
    ASSERT_EQ(Log().find("set aside"), std::string::npos);
    // The child starts from the gold loaded last, so a smaller amount would mean that a finished
    // save was lost.
    ASSERT_GE(ThePlayer().Owned("Gold"), gold);
    gold = ThePlayer().Owned("Gold");
  }
  EXPECT_GT(gold, 50);
}
