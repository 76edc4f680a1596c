// The system's events of mouse, finger and keyboard, as the game's input.
#pragma once

#include <SDL.h>

class Canvas;

// The canvas tells where in the window the screen lies. Events that are no input are ignored.
void SendInput(const SDL_Event& event, const Canvas& canvas);

// Shows what an input method puts together beside the box that it goes to.
void FollowTextBox(const Canvas& canvas);
