/*
 * Checks how PLAYER_MGR loads, saves, upgrades and rescues the card files of its players. The
 * fixture moves the data folder to an empty one, where the tests write cards by hand, call Load
 * and then compare the record in memory with the files on disk. The last test kills a process
 * while it saves, over and over, to see that a card is left whole.
 */
#include "Host/Managers/PlayerManager.h"

#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>

#include "Host/Core/Globals.h"
#include "Host/Managers/PlayerCard.h"
#include "Host/System/Device.h"
#include "Host/System/Files.h"
#include "OrvoEngine/Scripts/Player.h"
#include "Tests/GameTest.h"

namespace {

// Each test has a data folder of its own.
class Cards : public GameTest {
 protected:
  // folder_ is built from usualFolder_, which works because usualFolder_ is declared first.
  Cards() : usualFolder_(DataFolder()), folder_(usualFolder_ + "/cards") {
    std::filesystem::create_directories(folder_);
    SetDataFolder(folder_);
  }
  // The usual folder is set again before Load, so that later tests find its players and not those
  // of the removed folder.
  ~Cards() override {
    std::filesystem::remove_all(folder_);
    SetDataFolder(usualFolder_);
    PLAYER_MGR->Load();
  }

  static std::string Path(int index) { return PLAYER_MGR->GetPlayerCardFullPath(index); }
  static Record& Player1() { return PLAYER_MGR->GetCurrentPlayer(1)->record(); }

 private:
  const std::string usualFolder_;
  const std::string folder_;
};

}  // namespace

TEST_F(Cards, MakeNewPlayersWhereThereAreNone) {
  PLAYER_MGR->Load();
  EXPECT_NE(Log().find("Couldn't load card file for player 4."), std::string::npos);
  EXPECT_GT(Player1().Get("guid").Number(), 1000);
  EXPECT_TRUE(IsCardEmpty(&Player1()));
  EXPECT_TRUE(Player1().Get("CardUpdates").IsNone());
}

TEST_F(Cards, KeepWhatAPlayerReachedAndWhatOtherSitesKeepOfHim) {
  // This card has a record of another site but none of ours, so the player is new while the file
  // is not.
  WriteDataFile(Path(1), CardText(Table{{"elsewhere", Table{{"Name", "Ada"}}}}));
  PLAYER_MGR->Load();
  PLAYER_MGR->GetCurrentPlayer(1)->Give("Gold", 12);
  Wait(32);
  PLAYER_MGR->ClearCurrentPlayer();
  PLAYER_MGR->GetCurrentPlayer(1)->Give("Gold", 7);
  Wait(32);
  PLAYER_MGR->Load();
  // The 12 went with the cleared player; without the clearing it would be 19.
  EXPECT_EQ(PLAYER_MGR->GetCurrentPlayer(1)->Owned("Gold"), 7);
  EXPECT_EQ(ReadCard(*ReadDataFile(Path(1)))["elsewhere"]["Name"], Value("Ada"));
}

TEST_F(Cards, OfAnotherBuildAreCopiedThenUpgraded) {
  const std::string build = std::to_string(BuildNumber());
  struct Case {
    Value version;
    std::string inFileName, inUpdates;
  };
  // A number, no version at all, and a text that would lead out of the folder: its slashes become
  // underscores in the file name, but CardUpdates keeps it unchanged.
  const Case cases[] = {{100, "100", "100"}, {{}, "nil", "nil"}, {"../../x", ".._.._x", "../../x"}};
  for (const Case& each : cases) {
    const std::string old =
        CardText(Table{{"rillane", Table{{"guid", 5000}, {"Name", "Ada"}, {"Card_Version", each.version}}}});
    WriteDataFile(Path(1), old);
    PLAYER_MGR->Load();
    EXPECT_EQ(Player1().Get("Name"), Value("Ada"));
    EXPECT_EQ(Player1().Get("Card_Version"), Value(BuildNumber()));
    EXPECT_EQ(Player1().Get("CardUpdates")[1], Value(each.inUpdates + "-" + build));
    // The copy equals the old text to the byte, so it was made before the upgrade changed the
    // card.
    EXPECT_EQ(ReadDataFile(Path(1) + ".BackupFromUpgrade_" + each.inFileName + "-" + build), old);
  }
}

TEST_F(Cards, ThatCantBeReadAreSetAside) {
  WriteDataFile(Path(1), "Rillane player card, format 1\n{rillane = {guid = 77");
  PLAYER_MGR->Load();
  EXPECT_NE(Log().find("a brace is not closed"), std::string::npos);
  // Saving writes a new card in the old place, and the damaged text must be kept under its own
  // name.
  PLAYER_MGR->Save();
  EXPECT_EQ(ReadDataFile(Path(1) + ".damaged1"), "Rillane player card, format 1\n{rillane = {guid = 77");
  EXPECT_TRUE(ReadCard(*ReadDataFile(Path(1)))["rillane"]["guid"]);
}

TEST_F(Cards, SurviveAnEndInTheMiddleOfSaving) {
  PLAYER_MGR->Load();
  int gold = 0;
  for (int round = 0; round < 20; ++round) {
    const pid_t child = fork();
    if (child == 0) {
      // The child saves without a pause until it is killed, and never returns to the test.
      for (;;) {
        PLAYER_MGR->GetCurrentPlayer(1)->Give("Gold", 1);
        PLAYER_MGR->Save();
      }
    }
    // The delay grows from 2 ms to 15.3 ms in the last round, so that the end meets the saving at
    // different points.
    usleep(static_cast<useconds_t>(2000 + 700 * round));
    kill(child, SIGKILL);
    // Once the child is gone nothing writes to the folder any more, and Load sees a settled state.
    waitpid(child, nullptr, 0);
    PLAYER_MGR->Load();
    ASSERT_EQ(Log().find("set aside"), std::string::npos);
    // A later round may not fall behind an earlier one, as the child went on from the gold loaded
    // here.
    ASSERT_GE(PLAYER_MGR->GetCurrentPlayer(1)->Owned("Gold"), gold);
    gold = PLAYER_MGR->GetCurrentPlayer(1)->Owned("Gold");
  }
  // Without this the test would also pass if no save had ever come through.
  EXPECT_GT(gold, 0);
}
