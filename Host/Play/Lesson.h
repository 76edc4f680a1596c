// The teaching mode: it opens the level in its own way, and leads through the lesson's steps between the player's
// commands. While it is on, only what a step asks for is taken. It runs inside the level's script.
#pragma once

#include <deque>

#include "Host/Play/Hud.h"
#include "Host/Play/LessonPlan.h"
#include "Host/Play/PlayInput.h"

class Lesson final : private Guide {
 public:
  Lesson(const LessonPlan& plan, const Actor& views, const board::Game& game, const BoardView& board, Hud& hud,
         PlayInput& input)
      : plan_(plan), views_(views), game_(game), board_(board), hud_(hud), input_(input) {}

  bool IsOn() const { return input_.guide == this; }

  void Open();
  void Lead();                             // up to a step that asks for a command, or to the lesson's end
  void Hear(const board::Events& events);  // of a command, before they are played; it never waits
  void End();

  // False for a button that is not the lesson's.
  bool Click(const Actor& button);

  // What the pointer is on.
  Actor Pointed() const { return pointed_; }

 private:
  // One of the touches that make the command that is asked for.
  struct Touch {
    Wish wish;
    std::string text;
    std::vector<board::Cell> bright = {};
  };

  const LessonStep& Step() const { return plan_.steps[place_]; }
  void Begin();
  void Advance();
  void AwaitTap();
  void Skip();
  bool GiveGift(const LessonStep& step) const;

  std::string TextOfSpin() const;
  std::deque<Touch> Touches() const;
  std::deque<Touch> TouchesOfMatch() const;
  std::deque<Touch> TouchesOfTrick() const;
  bool TakesAnyMatch() const;
  Actor ActorOf(const Wish& wish) const;

  void OnAsking() override;
  bool Takes(const Wish& wish) override;

  void Show(const std::string& text, const Value& shows, const std::vector<board::Cell>& bright);
  void Clear();

  const LessonPlan& plan_;
  Actor views_;
  const board::Game& game_;
  const BoardView& board_;
  Hud& hud_;
  PlayInput& input_;

  size_t place_ = 0;
  std::deque<Touch> touches_;
  Value shown_;  // what the scripts were told of the step that is up
  Actor pointed_;
  bool hasBegun_ = false;  // the step's scripts have run
  bool wasTapped_ = false;
  bool isSkipped_ = false;
};
