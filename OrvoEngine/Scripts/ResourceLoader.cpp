/*
 * Loads script modules in two phases: LoadAll compiles the entries of its lists into one vector
 * and then runs them in that order, so a compile failure is found before anything has run. Such a
 * failure comes back as false with a text, while one during a run is thrown as an Error that names
 * the module. On load the engine's own list goes into the global "EngineScriptFiles", in a form
 * that LoadAll can read.
 */
#include "OrvoEngine/Scripts/ResourceLoader.h"

#include "Host/Core/Assets.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"
#include "Host/System/ModuleFiles.h"
#include "Host/System/Performance.h"

MODULE(ResourceLoader)

namespace {

const std::string kRule = std::string(55, '-') + "\n";

// An entry of a list is a name, or a record with the name and the mark `optional`.
std::string NameOf(const Value& entry) { return entry.IsText() ? entry.String() : entry[1].String(); }
// A plain name is never optional, since the mark is looked up only in a record.
bool IsOptional(const Value& entry) { return entry.IsRecord() && entry["optional"]; }

// The digits behind `"]:` in a message, or nothing.
std::string LineNumber(const std::string& message) {
  const size_t mark = message.find("\"]:");
  if (mark == message.npos) return "";
  // From `"]:12: unexpected` this takes "12". When the digits run to the end of the message,
  // find_first_not_of gives npos, and substr cuts the huge count to what is left.
  return message.substr(mark + 3, message.find_first_not_of("0123456789", mark + 3) - (mark + 3));
}

std::string ErrorText(const std::string& name, const std::string& message) {
  std::string text = "\n" + kRule + "Compiling the script file failed: " + name + "\n";
  const std::string line = LineNumber(message);
  const std::string path = PathOfTextModule(name);
  // The place is written as path(12), and only when both the line and the path are known;
  // otherwise the message has to do.
  if (!line.empty() && !path.empty()) text += "\n" + DiskPath(path) + "(" + line + ")\n";
  return text + "\n" + message + "\n" + kRule;
}

// Adds the module's name to a failure, which the inner error need not mention. Something thrown
// that is no std::exception passes through without it.
void RunModule(const std::string& name, const std::function<void()>& run) {
  const PerformanceScope scope("Run:" + name);
  try {
    run();
  } catch (const std::exception& error) {
    throw Error("the module " + name + " failed: " + error.what());
  }
}

}  // namespace

FUNCTION(Results, LoadAll, Rest lists) {
  std::vector<std::pair<std::string, CompiledModule>> modules;
  for (const Value& list : lists.values) {
    for (const Value& entry : list.AsRecord().List()) {
      const std::string name = NameOf(entry);
      // Only absence is forgiven: an optional module that exists but does not compile still fails
      // the whole call.
      if (IsOptional(entry) && !HasResourceInfo(name)) continue;
      CompiledModule module = CompileScriptResource(name);
      if (!module.run) {
        // The failed name comes from the compiled module, as it may differ from the name of the
        // entry.
        const std::string text = ErrorText(module.failedName, module.message);
        LogLine(text);
        return {false, text};
      }
      modules.emplace_back(name, std::move(module));
    }
  }
  // An error here ends the loop: the modules before it have run and stay so, those behind it do
  // not run. An entry listed twice is also run twice.
  for (const auto& [name, module] : modules) RunModule(name, module.run);
  return {true, {}};
}

FUNCTION(void, LoadOptionally, std::string name) {
  // A missing name is passed over in silence, but an error from Load reaches the caller.
  if (HasResourceInfo(name)) Load(name);
}

// "ConstConfigFile" becomes "System_ConstConfigFile.cfg".
FUNCTION(std::string, GetSystemResourceName, std::string purpose) { return "System_" + purpose + ".cfg"; }

ON_LOAD {
  const auto optional = [](const std::string& name) -> Value { return Table{{1, name}, {"optional", true}}; };
  // Every module stands behind those whose templates it derives from.
  const Value files = List{
      "Script", "Utility", "Engine_Const.cfg", optional(GetSystemResourceName("ConstConfigFile")),
      "Engine_PlayerSpecificKeys.cfg", optional(GetSystemResourceName("PlayerSpecificConfigKeys")),
      optional("site.cfg"), "Debug", "Resource", "Localization", "EngineStrings", optional("AppStrings"), "AppURLs",
      "AppStoreIDs", "Object", "EventMap", "Enums", "Geometry", "Colors", "Keys", "Font", "Margins", "Actor", "Label",
      "Draggable", "Border", "Button", "TextBox", "Screen", "PlayerPicture", "Templates", "ListBox", "LinearFader",
      "Dialog", "CommonDialogs", "Particle", "Player", "NoteManager", "PlayerManager", "Rotator", "Scaler",
      "SplashScreen", "ScoreFlash", "BuilderScreen", "hgeparticle", "ParticleEditor", "ParticleEditorScreen",
      "ActivityIndicators", "GameCenterViews", "Interpolate", "Notifications", "TopScoreViewManager", "ScrollableArea",
      "Gifting", "ActorEditorScreen", "DebugScreen", optional("PlayerDefaults"), optional("DummyHighScores")};
  const Value entries = new Record;
  for (const Value& file : files.AsRecord().List()) {
    // Wraps a bare name into a list of one, so that each entry of the global is a record with its
    // name at 1, as the optional ones are.
    entries.AsRecord().Append(file.IsText() ? Value(List{file}) : file);
  }
  Globals().Set("EngineScriptFiles", entries);
}
