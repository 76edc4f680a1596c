/*
 * Turns the text of a scene file into scenes, holding one current line at a time. The usual
 * setting comes first; named settings start from a copy of it, and a scene takes a copy of the
 * setting it chooses, which it may then change. Each step of a scene goes through a rehearsal that
 * rejects what the cast can't play. Mistakes are thrown where they are noticed and get their file
 * name and line number at the very end, so a check has to happen before the reader moves on.
 */
#include "App/Scripts/Cutscenes/SceneFile.h"

#include <algorithm>
#include <map>
#include <set>

#include "App/Scripts/Cutscenes/Cast.h"
#include "App/Scripts/Cutscenes/Directions.h"
#include "Host/Core/Error.h"
#include "Host/Core/KeyValueFile.h"

namespace {

constexpr std::string_view kHeading = "== ";
// Starts with kHeading too, so it must be tried first; otherwise a setting would be read as a
// scene.
constexpr std::string_view kSettingHeading = "== setting ";

// What scenes share.
struct Setting {
  std::vector<std::string> cast;
  std::vector<Role> roles;  // also of those who are not in this cast
  std::vector<SceneStep> opening, closing;

  // Adds a role with nothing but its name when there is none yet, so castings may stand before or
  // after the `Cast` line. The reference points into a vector that the next call may grow, so use
  // it at once.
  Role& RoleOf(std::string_view name) {
    if (!IsCastName(name)) throw Error('"' + std::string(name) + "\" is no name of the cast");
    const auto found = std::ranges::find(roles, name, &Role::name);
    return found != roles.end() ? *found : roles.emplace_back(Role{std::string(name)});
  }
};

// Without a match the text stays as it was, so several beginnings can be tried in turn.
bool TakeBeginning(std::string_view& text, std::string_view beginning) {
  if (!text.starts_with(beginning)) return false;
  text.remove_prefix(beginning.size());
  return true;
}

// Whether it was a line about the cast.
bool ReadCasting(std::string_view key, std::string_view value, Setting& setting) {
  // Replaces the whole list, while the roles collected so far remain for whoever is still cast.
  if (key == "Cast") setting.cast = ReadCastNames(value);
  else if (key == "Mirrored") setting.RoleOf(value).isMirrored = true;
  else if (key == "Hanging") setting.RoleOf(value).hangs = true;
  else if (TakeBeginning(key, "Place of ")) setting.RoleOf(key).place = ReadPlace(value);
  else if (TakeBeginning(key, "Bubble of ")) setting.RoleOf(key).bubble = ReadPlace(value);
  else return false;
  return true;
}

// Follows a scene step by step, to find what can't be played.
class Rehearsal {
 public:
  explicit Rehearsal(const std::vector<std::string>& cast) : cast_(cast) {}

  void Take(const SceneStep& step) {
    if (step.who.empty()) return;
    RequireInCast(step.who);
    switch (step.action) {
      case SceneStep::Enter:
      case SceneStep::FadeIn:
      case SceneStep::SparkleIn:
        if (!onStage_.insert(step.who).second) throw Error(step.who + " comes, but is on the stage already");
        break;
      case SceneStep::Leave:
      case SceneStep::FadeOut:
        // Erasing a name that isn't there does nothing, so an exit is accepted from anybody in the
        // cast.
        onStage_.erase(step.who);
        break;
      case SceneStep::Say:
        if (IsProp(step.who)) throw Error(step.who + " has no mouth");
        if (!onStage_.contains(step.who)) throw Error(step.who + " speaks, but is not on the stage");
        break;
      case SceneStep::PutJarDown:
        if (step.who != "Hummingbird") throw Error(step.who + " has no jar");
        RequireInCast("HummingbirdJar");
        break;
      default:
        break;
    }
  }

 private:
  void RequireInCast(const std::string& name) const {
    if (std::ranges::find(cast_, name) == cast_.end()) throw Error(name + " is not in this scene's cast");
  }

  // Not a copy: the caller's list must outlive the rehearsal.
  const std::vector<std::string>& cast_;
  std::set<std::string> onStage_;
};

// A file is a row of sections: the usual setting, other settings, and scenes.
class Reader {
 public:
  explicit Reader(std::string_view content) : rest_(content) { NextLine(); }

  std::vector<Scene> ReadAll() {
    // Whatever stands above the first heading. A file that starts with a heading gets an empty
    // usual setting.
    usual_ = ReadSetting({});
    std::vector<Scene> scenes;
    while (!line_.empty()) {
      if (TakeBeginning(line_, kSettingHeading)) {
        // The name must be taken before NextLine replaces the line. It is a view into the file's
        // content, which therefore has to outlive the reader. A second setting of the same name
        // overwrites the first.
        Setting& setting = settings_[line_];
        NextLine();
        setting = ReadSetting(usual_);
      } else {
        scenes.push_back(ReadHeading(scenes));
        ReadScene(scenes.back());
      }
    }
    return scenes;
  }

  int LineNumber() const { return number_; }

 private:
  // At the end of the file the line is empty.
  void NextLine() {
    line_ = {};
    while (!rest_.empty() && (line_.empty() || line_[0] == '#')) {
      line_ = TakeUntil(rest_, "\n");
      // For a blank line the search gives npos, and npos + 1 is 0, so the line becomes empty and
      // the loop goes on.
      line_ = line_.substr(0, line_.find_last_not_of(" \t\r") + 1);
      ++number_;
    }
    // When the file ends with a comment, the loop stops on it; cleared, it counts as the end.
    if (line_.starts_with('#')) line_ = {};
  }

  bool IsInSection() const { return !line_.empty() && !line_.starts_with(kHeading); }
  bool IsAtDirections() const { return line_.starts_with('['); }

  void ReadCastings(Setting& setting) {
    for (; IsInSection(); NextLine()) {
      // A copy, because TakeUntil shortens what it reads from. A line that is no casting is then
      // still whole for the next reader.
      std::string_view value = line_;
      const std::string_view key = TakeUntil(value, ": ");
      if (!ReadCasting(key, value, setting)) return;
    }
  }

  void ReadSteps(std::vector<SceneStep>& steps) const {
    if (IsAtDirections()) {
      if (!line_.ends_with(']')) throw Error("a bracket is not closed");
      return ReadDirections(line_.substr(1, line_.size() - 2), steps);
    }
    std::string_view text = line_;
    const std::string_view who = TakeUntil(text, ": ");
    if (text.empty()) throw Error("this is neither a [direction] nor a line like \"Dedizo: Hello!\"");
    steps.push_back({SceneStep::Say, std::string(who), std::string(text)});
  }

  std::vector<SceneStep> ReadDirectionLines() {
    std::vector<SceneStep> steps;
    for (; IsAtDirections(); NextLine()) ReadSteps(steps);
    return steps;
  }

  Setting ReadSetting(Setting setting) {
    ReadCastings(setting);
    // A setting with castings alone keeps the opening and closing it was copied with.
    if (!IsInSection()) return setting;
    setting.opening = ReadDirectionLines();
    if (line_ != "...") throw Error("a setting needs \"...\" where its scenes' lines go");
    NextLine();
    setting.closing = ReadDirectionLines();
    if (IsInSection()) throw Error("a setting ends with its closing directions");
    return setting;
  }

  Scene ReadHeading(const std::vector<Scene>& earlier) const {
    // "== Land1_Intro, before HipHop" gives the name Land1_Intro, the time "before" and the level
    // HipHop.
    std::string_view level = line_.substr(kHeading.size());
    const std::string name(TakeUntil(level, ", "));
    const std::string_view time = TakeUntil(level, " ");
    if ((time != "before" && time != "after") || level.empty()) {
      throw Error(name + " needs its level, as in \", before HipHop\" or \", after HipHop\"");
    }
    if (std::ranges::count(earlier, name, &Scene::name)) throw Error("the scene " + name + " stands twice");
    return {name, std::string(level), time == "before" ? SceneTime::Intro : SceneTime::Outtro};
  }

  void ReadAbout(Scene& scene) {
    if (!TakeBeginning(line_, "About: ")) return;
    scene.aboutLine = number_;
    while (!line_.empty()) scene.about.emplace_back(TakeUntil(line_, ", "));
    // The loop has used up the line, and an empty line would pass for the end of the file.
    NextLine();
  }

  Setting ChooseSetting() {
    if (!TakeBeginning(line_, "Setting: ")) return usual_;
    const auto found = settings_.find(line_);
    if (found == settings_.end()) throw Error("no setting \"" + std::string(line_) + "\" stands above");
    NextLine();
    // Returns a copy, so a scene's own castings don't reach the scenes after it.
    return found->second;
  }

  void ReadScene(Scene& scene) {
    NextLine();
    ReadAbout(scene);
    Setting setting = ChooseSetting();
    ReadCastings(setting);
    if (!IsInSection()) throw Error("nothing happens in " + scene.name);
    // Only now are roles matched with the cast: those of others are dropped, and a member without
    // castings gets a bare role.
    for (const std::string& name : setting.cast) scene.cast.push_back(setting.RoleOf(name));

    // Each step is tried while its line is the current one, so that a mistake is told where it stands.
    Rehearsal rehearsal(setting.cast);
    std::vector<SceneStep>& steps = scene.steps;
    // A scene that begins with directions of its own goes without the setting's opening.
    if (!IsAtDirections()) steps = std::move(setting.opening);
    for (size_t tried = 0; IsInSection(); NextLine()) {
      ReadSteps(steps);
      // The closing follows only a spoken last line; a scene that ends with directions ends its
      // own way. It is added before the rehearsal below, so that it is tried too.
      if (steps.back().action == SceneStep::Say && IsAtEndOfSection()) {
        steps.insert(steps.end(), setting.closing.begin(), setting.closing.end());
      }
      // With two opening steps and a first spoken line, three steps are tried on that line, and
      // the next line goes on from the fourth.
      for (; tried < steps.size(); ++tried) rehearsal.Take(steps[tried]);
    }
  }

  bool IsAtEndOfSection() {
    // All three are put back together; with the number left ahead, a mistake would be told for the
    // wrong line.
    const auto here = std::tuple(rest_, line_, number_);
    NextLine();
    const bool isAtEnd = !IsInSection();
    std::tie(rest_, line_, number_) = here;
    return isAtEnd;
  }

  std::string_view rest_, line_;
  int number_ = 0;
  Setting usual_;
  std::map<std::string_view, Setting> settings_;
};

}  // namespace

std::vector<Scene> ReadSceneFile(std::string_view content, std::string_view fileName) {
  // Stands outside the `try`, so that the handler can still ask it for the line.
  Reader reader(content);
  try {
    return reader.ReadAll();
  } catch (const Error& error) {
    throw Error(LineProblem(fileName, reader.LineNumber(), error.what()));
  }
}
