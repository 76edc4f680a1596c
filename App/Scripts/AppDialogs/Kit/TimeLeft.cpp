/*
 * Gives a label one handler for both spawn and tick, which writes read()'s result into its text.
 */
#include "App/Scripts/AppDialogs/Kit/TimeLeft.h"

#include "App/Scripts/Look/Placed.h"

Value TimeLeft(const Value& label, const std::function<std::string()>& read) {
  const auto show = [read](Actor self) { self.text = read(); };
  return With(label, Table{{"OnPostSpawn", show}, {"Tick", show}});
}
