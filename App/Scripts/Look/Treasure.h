// How gold and special gems burst out of where they were hidden, and reach their counters.
#pragma once

#include "Host/Actor/Actor.h"
#include "Host/Managers/Road/SpecialGems.h"

// For "Gold" and the kinds of special gems a toss and a burst of their colour, for anything else its toss. Without a
// layer they play on the screen's.
void TossTreasure(const Actor& from, const std::string& thing, const Value& particleLayer = {});

// The button of that kind takes its picture and a total. A setting keeps it hidden until the player has met the kind.
Actor ShowOnGemsBar(const Actor& bar, const GemOnBar& gem, double total);

// Of what flies there: above the bars.
inline constexpr int kFlightLayer = 2020;

struct Landing {
  const char* effect = "StarToss1.bigger.yellow.less";
  const char* sound = "coin_magic_06.ogg";
  double popOut = 250, popBack = 100;  // of the counter
};

// The end of a flight with a trail: the counter takes the new total with a pop, and its bar bounces. It waits for the
// pop.
void LandOnCounter(const Actor& flier, const Actor& counter, double newTotal, const Actor& bar,
                   const Value& particleLayer, const Landing& landing = {});

// A counter of the screen's top bar, such as that of "GoldButton". While it is held, it shows what its holder tells
// it, not what the player owns.
class HeldCounter {
 public:
  HeldCounter(const Actor& dialog, const char* bar, const char* button, int value);
  HeldCounter(const HeldCounter&) = delete;
  ~HeldCounter();

  Actor Bar() const { return counter_.parent().parent(); }
  const Actor& Counter() const { return counter_; }
  int Add(int amount) { return value_ += amount; }  // the new total, which the caller shows

 private:
  Actor counter_;
  Value ownTick_;
  int value_;
};
