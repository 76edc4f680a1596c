// Help bubbles: the game shows them one at a time on the current screen, above its dialogs. Each points at a place,
// and goes when the player presses one of its buttons or taps anywhere else.
//
// What to show when is told by the scripts of OrvoEngine/Scripts/NoteManager.cpp, which ShowHelp runs.
#pragma once

#include <functional>
#include <string>

#include "Host/Actor/ActorObject.h"

// Which way a bubble's arrow points.
constexpr int BUBBLE_POINT_NONE = 0;
constexpr int BUBBLE_POINT_LEFT = 1;
constexpr int BUBBLE_POINT_RIGHT = 2;
constexpr int BUBBLE_POINT_DOWN = 3;
constexpr int BUBBLE_POINT_UP = 4;
constexpr int BUBBLE_POINT_VERTICAL = 5;    // up or down, by where there is room
constexpr int BUBBLE_POINT_HORIZONTAL = 6;  // left or right

// Which buttons it has. Without any, a tap on the text does.
constexpr int BUBBLE_ALL_BUTTONS_ON = 0;   // Back and Next
constexpr int BUBBLE_NEXT_BUTTON_OFF = 1;  // Back
constexpr int BUBBLE_BACK_BUTTON_OFF = 2;  // Next
constexpr int BUBBLE_ALL_BUTTONS_OFF = 3;
constexpr int BUBBLE_OKAY_BUTTON_ON = 4;  // Okay alone

class NoteManager final : public HostObject {
 public:
  // In place of the bubble that is up. The resource is the name of a template of the class "NoteBubble"; with any
  // other nothing is shown, and that is logged.
  void PointOutWithNext(const std::string& text, Point place, int direction, int buttonStates,
                        const Value& resourceName);
  bool IsNoteBubbleVisible() const;
  void HideNoteBubble();
  void CloseNoteBubble(const std::string& button);  // as if that were pressed

  // "backButton", "nextButton", "closeButton" or "okayButton": what closed the last bubble.
  std::string lastButtonPressed;
  bool isPointing = false;  // while a script waits for its bubble

  // Called once, when the player has closed the bubble that is up or another takes its place; not when the game ends.
  std::function<void()> whenGone;

  Value Get(const Value& key) override;  // the same by name, for the console
  std::string Text() const override { return "the note manager"; }

 private:
  Ref<ActorObject> bubble_;
};

NoteManager& NOTE_MGR();

// There is one note manager, so whatever stands in its place means this one: on the console, the actor that runs the
// script.
template <>
struct Converter<NoteManager*> {
  static NoteManager* From(const Value&) { return &NOTE_MGR(); }
};

// Runs one of those scripts on the current screen, with the note manager and the arguments.
void ShowHelp(std::string script, Rest arguments);
