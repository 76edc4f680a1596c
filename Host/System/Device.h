// Which device the game runs on: a row of a table of families, chosen at the start.
#pragma once

#include <string>
#include <vector>

#include "Host/Core/Geometry.h"

struct DeviceFamily {
  const char* name;
  Point screenSize;  // in points, upright
};

const std::vector<DeviceFamily>& DeviceFamilies();
const DeviceFamily& Device();
bool ChooseDevice(const std::string& name);  // false for an unknown one

bool IsAndroid();
bool IsAndroidShort();
bool IsAndroidWithNotch();
bool IsIPhone();
bool IsIPhone4();
bool IsIPhone5();
bool IsIPhone6();
bool IsIPhone6Plus();
bool IsIPhoneX();
bool IsIPad();
bool IsIPadHalfSizingActive();
bool IsMac();
bool IsWindows();
bool Use2XAppAssets();

// Which kind of build this is. Developer builds are neither release nor beta.
bool IsAppDistributionPublicRelease();
bool IsAppDistributionPublicBeta();
bool IsDebugUIAllowed();  // only in developer builds, and only when it was asked for
void AllowDebugUI(bool allowed);
bool IsGooglePlay();
std::string GetVersionAsString();
int BuildNumber();

// By their codes. Any other that the player prefers counts as English.
std::vector<std::string> SupportedLanguages();
std::string GetUserPreferredSupportedLanguageCode();
void ChooseLanguage(const std::string& code);

// For the next start. The language is chosen before the settings are read, so it has a file of its own.
void KeepLanguage(const std::string& code);
void ChooseKeptLanguage();
