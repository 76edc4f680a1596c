/*
 * Copies the nonzero figures of the graded levels into the "Constants" record as the module loads,
 * one entry for each level and setting.
 */
#include "App/Scripts/Levels/Grades.h"

#include "Host/Board/LevelSettings.h"
#include "Host/Core/Globals.h"
#include "Host/System/Module.h"

MODULE(Levels)

std::span<const Grade> Grades() {
  static constexpr Grade kRows[] = {
#include "App/Scripts/Levels/Grades.inc"
  };
  return kRows;
}

ON_LOAD {
  Record& constants = GlobalRecord("Constants");
  for (const Grade& grade : Grades()) {
    const auto set = [&](const char* figure, int value) {
      // A row with thousands[0] of 25 sets "stars1" to 25000; a 0 writes nothing.
      if (value > 0) constants.Set(board::LevelSetting(grade.level, figure), value);
    };
    set("numSpins", grade.spins);
    set("wilds", grade.wilds);
    set("stars1", 1000 * grade.thousands[0]);
    set("stars2", 1000 * grade.thousands[1]);
    set("stars3", 1000 * grade.thousands[2]);
  }
}
