// What the scripts of the play screen say again and again.
#pragma once

#include <functional>
#include <initializer_list>
#include <string>
#include <vector>

#include "App/Scripts/Play/AppGameAnimations.h"
#include "Host/Actor/Actor.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Sounds.h"

inline double Slowed(double milliseconds) { return milliseconds * Timing("DemoAnimationSlowingFactor"); }

using Words = std::initializer_list<const char*>;

void ParticlesAt(const Actor& actor, Words effects, Point offset = {});  // they stay where it is now

// Slides to a place in the parent, and sleeps until it is there.
void MoveAndWait(const Actor& actor, Point position, double milliseconds);

// A movement that ends where it began: the actor is drawn beside its place, from one offset to the next, and keeps the
// place itself. So no slide disturbs it, and it disturbs none.
struct Leg {
  Point offset;
  double milliseconds;
};
void Jolt(const Actor& actor, std::initializer_list<Leg> legs);

// Where an actor must stand in its parent to be at that point of the screen.
Point PlaceFor(const Actor& actor, Point global);

// Of a grid of cells. None where the grid has no such cell.
Actor CellAt(const Actor& cells, int x, int y);

// The views named "<prefix>_<x>_<y>" in a layer, such as the gem eaters.
std::vector<Actor> ViewsOnCells(const Actor& layer, std::string_view prefix);

// The tree `AllGameViews` of a play screen, from the screen or anything on it.
inline Actor ViewsOf(const Actor& actor) { return actor.screen().FindChild("AllGameViews"); }

// It stays on the screen between spins.
bool HasSmallSpinButton();

// The screen that shows the board's views.
inline Actor GameScreenOf(const Actor& views) { return views.parent().parent(); }

// A word over the board: its picture in English, its text in the other languages.
struct Word {
  const char* image;
  const char* text;  // a key of the string tables
};

// Starts the word, which stays so long and then leaves over the "top" or "bottom" edge.
void FlashWord(const Actor& views, Word word, double milliseconds, const char* edge = "top");

// Lets the word that was just started wobble or shake by that script, once it has its full size.
void MoveFlashWord(const Actor& views, const char* script);

// Starts a function as a script of that name, and takes its first step. It ends with the actor at the latest;
// null when that is gone already.
Ref<ScriptObject> RunAs(const Actor& actor, const char* name, std::function<void()> body, const Value& tag = {});

// The same, and waits for its end: for steps that must stop when the actor is destroyed in between.
void WhileItLives(const Actor& actor, std::function<void()> body);
