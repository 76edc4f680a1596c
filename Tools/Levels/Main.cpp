// Lets the simple player try the levels out:
//
//   build/levels draw [LEVEL...]     chooses how written levels' own patterns are drawn (Patterns/LevelDrawings.inc)
//   build/levels tune [LEVEL...]     chooses the blueprints of generated levels (Generated/Blueprints.inc)
//   build/levels grade [LEVEL...]    mends spins and stars: in blueprints, and of written levels in Grades.inc
//   build/levels survey [LEVEL...]   tells how hard levels are, by games that the others didn't play
//   build/levels economy             tells what players earn and pay on their way, and where they are short
//
// Without names they take all levels. A change of the board's rules, of the pattern generator or of the themes calls
// for all in turn, with a build after each; tuning all takes about an hour of one core.

#include <iostream>
#include <map>

#include "Host/Game.h"
#include "Host/System/Settings.h"
#include "Tests/DataFolder.h"
#include "Tools/Levels/Commands.h"

int main(int count, char** arguments) {
  const std::map<std::string, void (*)(const LevelNames&)> commands = {
      {"draw", DrawWrittenLevels},
      {"tune", TuneGeneratedLevels},
      {"grade", GradeLevels},
      {"survey", SurveyLevels},
      {"economy", TellEconomy}};
  const auto command = count > 1 ? commands.find(arguments[1]) : commands.end();
  if (command == commands.end()) {
    std::cerr << "usage: levels draw|tune|grade|survey|economy [LEVEL...]" << std::endl;
    return 2;
  }
  try {
    const DataFolder data;
    // With these the game has every level that any setting can bring.
    Config().Set("ForceMaxLands", true);
    Config().Set("OldLand2", true);
    StartGame({.assets = REPOSITORY, .data = data.path, .firstScreen = ""});
    command->second({arguments + 2, arguments + count});
    EndGame();
    return 0;
  } catch (const std::exception& error) {
    std::cerr << error.what() << std::endl;
    return 1;
  }
}
