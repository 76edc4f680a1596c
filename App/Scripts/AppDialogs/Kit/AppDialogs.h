// The game's dialogs: what they share, and how they come and go.
#pragma once

#include "Host/Actor/Actor.h"
#include "Host/Script/Clock.h"

constexpr int DIALOG_SLIDE_SPEED = TICK_INTERVAL * 8;  // milliseconds, of dialogs and of the bars that come with them

// Where dialogs and their rows of buttons stand.
double DialogDropDownY();
constexpr double ScreenScaleFactor = 2;
constexpr double headerOffset = 60;
constexpr double LargeLonger_Dialog_Button_Y = -23;
constexpr double LargeLong_Dialog_Button_Y = -10;
constexpr double Dialog_Button_Y = -22.5;
constexpr double Dialog_Button_Right = 100, Dialog_Button_Left = -100;

// Pictures with English words in them serve in English; the other languages get a blank one and a label.
bool ShouldUseArt();
void LocalizedButtonOnAwake(Actor button);
inline const char* bestImage() { return ShouldUseArt() ? "best.png" : "Burst_Blank.png"; }
inline const char* dailyBestImage() { return ShouldUseArt() ? "dailybest.png" : "Burst_BlankBlue.png"; }

// A trail of particles that follows the actor, on its dialog's particle layer.
Actor AddTrail_dialog(Actor actor, std::string file);

// The title in a large dialog's head.
Value DialogHeading(const std::string& key);

// A button at a dialog's lower edge that closes it. `keys` are properties such as `enterKey`.
Value ClosingButton(const std::string& key, Point offset, const Value& keys);

// The same as "Okay" in the middle, which answers Enter, Escape and "o".
Value OkayButton(Point offset = {0, Dialog_Button_Y});

// The wooden frame and the large green button in it, for dialogs that ask one thing.
Value ButtonBevel();
Value BevelledButton(const std::string& key, const Value& more = {});

// So far from its parent's lower edge. It leaves once the player is signed in, and never signs him out.
Value SignInButton(double y, bool withFacebook, const Value& more = {});

// The plate beside a sign-in button that tells what the first sign-in pays.
Value GoldArea();

// A click handler for a button that opens that dialog over a paused game.
Value OpensDialog(const char* name);
