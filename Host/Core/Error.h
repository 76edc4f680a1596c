// What is thrown when the game is asked for something that can't be done. Its text names the
// function or thing that was asked and the value that was wrong.
#pragma once

#include <stdexcept>

class Error : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};
