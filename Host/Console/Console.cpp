/*
 * Runs text commands that inspect and drive the game: they read and set values, open screens,
 * click, and play levels with or without a screen. RunConsoleLine cuts off the command's name,
 * finds it in the table and passes the rest on as values, in which actor names are already looked
 * up. Each command returns its answer as text, empty when there is nothing to say, and reports
 * failure by throwing. RunConsole turns these exceptions into error lines and goes on, while
 * RunConsoleLines lets the first one through.
 */
#include "Host/Console/Console.h"

#include <istream>
#include <ostream>
#include <sstream>

#include "Host/Actor/Template.h"
#include "Host/Board/Goals.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Board/Start.h"
#include "Host/Console/Monkey.h"
#include "Host/Console/Walker.h"
#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Function.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Random.h"
#include "Host/Core/ReadValue.h"
#include "Host/Game.h"
#include "Host/Play/AutoPlayer.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Widgets/Input.h"

namespace {

// The canvas that RunConsole was given, null outside its run. It belongs to the caller.
Canvas* shown = nullptr;

// Throws where no screen is shown, so the commands that use it need no check of their own.
ScreenObject& Screen() {
  if (!CurrentScreenObject()) throw Error("no screen is shown");
  return *CurrentScreenObject();
}

// A name with dots is a path, for `get` and `set`.
Value FindActorNamed(std::string_view name) {
  // The name comes without its @, which is put back here so that Get and FindPlace recognize the
  // path as an actor's.
  if (name.find('.') != name.npos) return "@" + std::string(name);
  ScreenObject* const screen = CurrentScreenObject();
  // The screen's own name is compared first, then its children are searched.
  ActorObject* found = screen ? screen->name == Value(name) ? screen : screen->FindChild(name, true) : nullptr;
  if (!found) throw Error("there is no actor " + std::string(name) + " on the current screen");
  return found;
}

// The reference points into the list of arguments and is good only as long as that list.
const Value& Argument(const std::vector<Value>& arguments, size_t position) {
  if (position >= arguments.size()) throw Error("an argument is missing");
  return arguments[position];
}

Value Optional(const std::vector<Value>& arguments, size_t position) {
  return position < arguments.size() ? arguments[position] : Value();
}

// The limit keeps the start within the list: position 2 of a single argument gives an empty list
// instead of reading past the end.
std::vector<Value> From(const std::vector<Value>& arguments, size_t position) {
  return {arguments.begin() + static_cast<long>(std::min(position, arguments.size())), arguments.end()};
}

// Without a seed it is 1, so the same line repeats the same draws.
uint64_t SeedAt(const std::vector<Value>& arguments, size_t position) {
  return position < arguments.size() ? static_cast<uint64_t>(arguments[position].Integer()) : 1;
}

ActorObject& ActorOf(const Value& value) {
  // A value that is no object gives null here as well, and so ends in the same error as an object
  // of another class.
  auto* const actor = dynamic_cast<ActorObject*>(value.ObjectOrNull());
  if (!actor) throw Error(Literal(value) + " is no actor");
  return *actor;
}

// The second result is printed only if there is one.
std::string PrintResults(const Results& results) {
  return Literal(results.first) + (results.second.IsNone() ? "" : ", " + Literal(results.second));
}

// A function that is registered by name, or a method of something that is: LIVES_MGR.CanPurchaseLives.
std::string Call(const std::vector<Value>& arguments) {
  const std::string name = Argument(arguments, 0).String();
  const Value function = FindGlobal(name);
  if (!function.IsFunction()) throw Error("there is no function " + name);
  // Everything after the function's name goes to it as parameters.
  const std::vector<Value> parameters = From(arguments, 1);
  return PrintResults(function.AsFunction().Call(parameters));
}

// A key that reads as a number is looked up as a number: the last part of @Name.list.2 asks for
// entry 2, not for an entry named by the text "2".
Value KeyOf(const std::string& key) {
  const std::optional<double> number = ReadNumber(key);
  return number ? Value(*number) : Value(key);
}

// @Name.position reads from an actor, everything else from the global names.
struct Place {
  // What holds the entry: the global table, a global value, an actor, or a value reached through
  // an actor.
  Value holder;
  std::string key;
};

// Cuts the path at its last dot and finds the holder first. For @Door.frame.x the key is x and the
// holder @Door.frame, which is itself a path. The inner call gives the actor Door with the key
// frame, and reading that entry yields the holder of x.
Place FindPlace(const std::string& path) {
  const size_t dot = path.rfind('.');
  if (dot == path.npos) return {&Globals(), path};
  const std::string holder = path.substr(0, dot), key = path.substr(dot + 1);
  // A global holder may have dots of its own, which FindGlobal deals with.
  if (holder[0] != '@') return {FindGlobal(holder), key};
  if (holder.find('.') == holder.npos) return {FindActorNamed(holder.substr(1)), key};
  const Place above = FindPlace(holder);
  // Only the last step is left unread, so that Get can read it and Set can write it.
  return {above.holder[KeyOf(above.key)], key};
}

std::string Get(const std::vector<Value>& arguments) {
  const Value& path = Argument(arguments, 0);
  // An argument that isn't text, such as an actor named without a dot, is already the value to
  // print.
  if (!path.IsText()) return Literal(path);
  if (!path.View().starts_with('@')) return Literal(FindGlobal(path.View()));
  const Place place = FindPlace(path.String());
  // A missing holder prints as no value instead of being asked for an entry.
  return Literal(place.holder.IsNone() ? Value() : place.holder[KeyOf(place.key)]);
}

std::string Set(const std::vector<Value>& arguments) {
  const Place place = FindPlace(Argument(arguments, 0).String());
  // Refuses to replace a whole record at the top level, as code that holds the old one would go on
  // using it. With a path such as A.b the holder is A, so setting an entry passes.
  if (place.holder == Value(&Globals()) && Globals().Get(place.key).IsRecord()) {
    throw Error("the game holds on to " + place.key + "; only its entries can be set");
  }
  place.holder.Set(KeyOf(place.key), Argument(arguments, 1));
  return "";
}

std::string Count(const std::vector<Value>& arguments) {
  const Value record = FindGlobal(Argument(arguments, 0).String());
  return std::to_string(record.AsRecord().Length()) + ", " + std::to_string(record.AsRecord().Count());
}

// Rounds to one decimal place: an alpha of 0.25 is listed as 0.3.
std::string Number(double value) { return NumberText(std::round(value * 10) / 10); }

// Writes the actor's line before those of its children, each level two spaces further in. An actor
// whose name is no text is listed as a dash.
void ListTree(const ActorObject& actor, int depth, std::ostream& output) {
  const Rect place = actor.GlobalRect();
  output << std::string(static_cast<size_t>(depth) * 2, ' ') << (actor.name.IsText() ? actor.name.String() : "-") << " "
         << actor.actorClass->name << " " << Number(place.position.x) << " " << Number(place.position.y) << " "
         << Number(place.size.x) << " " << Number(place.size.y) << " alpha " << Number(actor.Alpha())
         << (actor.Visible() ? "" : " hidden");
  // Not every class has this property, so it is looked up by name. Its getter takes an actor that
  // isn't const, hence the cast.
  const Property* text = actor.actorClass->FindProperty("text");
  if (text) output << " " << Literal(text->get(const_cast<ActorObject&>(actor)));
  output << "\n";
  for (const Ref<ActorObject>& child : actor.Children()) ListTree(*child, depth + 1, output);
}

std::string Tree(const std::vector<Value>& arguments) {
  std::ostringstream output;
  ListTree(arguments.empty() ? Screen() : ActorOf(arguments[0]), 0, output);
  std::string text = output.str();
  // Drops the last line break. The text can't be empty, since the root always writes a line.
  text.pop_back();
  return text;
}

std::string Shot(const std::vector<Value>& arguments) {
  // Without a canvas from RunConsole the game is drawn on one in memory, which lives until the
  // picture is saved.
  const std::unique_ptr<Canvas> own = shown ? nullptr : Canvas::InMemory(ScreenSize(), 2);
  Canvas& canvas = shown ? *shown : *own;
  DrawGame(canvas);
  const std::string path = Argument(arguments, 0).String();
  if (!canvas.SavePicture(path)) throw Error("the picture " + path + " was not written");
  return "";
}

std::string Click(const std::vector<Value>& arguments) {
  const Value& target = Argument(arguments, 0);
  // A name finds only visible actors, while an actor passed with @ is taken even when it is
  // hidden.
  ActorObject* const actor =
      target.IsText() ? Screen().FindChild(target, true, /*onlyVisible=*/true) : &ActorOf(target);
  if (!actor) throw Error("there is no visible actor " + Literal(target));
  // The click goes to a point on the screen, the actor's center, and not to the actor itself.
  ClickAt(actor->GlobalPoint("Center"));
  return "";
}

std::string Key(const std::vector<Value>& arguments) {
  SendKey(KeyNamed(ToText(Argument(arguments, 0))));
  return "";
}

std::string Wait(const std::vector<Value>& arguments) {
  Clock::Advance(FromMilliseconds(Argument(arguments, 0).Number()));
  return "";
}

// Has no effect on the games of `play`, which draw from a random source of their own with its own
// seed.
std::string Seed(const std::vector<Value>& arguments) {
  SeedRandom(static_cast<uint64_t>(Argument(arguments, 0).Integer()));
  return "";
}

std::string Run(const std::vector<Value>& arguments) {
  // The script comes first in the command and the actor second. Whatever follows is passed to the
  // script.
  StartScript(ActorOf(Argument(arguments, 1)), Argument(arguments, 0), From(arguments, 2));
  return "";
}

std::string TellLog(const std::vector<Value>&) {
  std::string text;
  for (const std::string& line : TakeLogLines()) text += (text.empty() ? "" : "\n") + line;
  return text;
}

std::string ShowScreen(const std::vector<Value>& arguments) {
  // The message can read the first argument directly, because Argument has already made sure that
  // it exists.
  if (!SwitchToScreen(Argument(arguments, 0))) throw Error("there is no screen " + Literal(arguments[0]));
  return "";
}

std::string OpenDialog(const std::vector<Value>& arguments) {
  // The dialog's name may be left out, but data can only follow a name, as it starts at the third
  // argument.
  if (!Screen().StartDialog(Argument(arguments, 0), Optional(arguments, 1), false, From(arguments, 2))) {
    throw Error("the dialog " + Literal(arguments[0]) + " did not open");
  }
  return "";
}

std::string OutcomeOf(const board::Game& game) {
  const int stars = board::Stars(game);
  if (game.won) return "won with " + std::to_string(stars) + (stars == 1 ? " star" : " stars");
  // Every phase but Playing counts as lost when the game isn't won, so a game that is merely out
  // of spins does too.
  return game.phase == board::Phase::Playing ? "not over" : "lost";
}

// Counts as free whatever spin wasn't paid, those of tricks included: 12 taken and 10 paid give 2
// free. The total of spins is left out for a level without a limit.
std::string DescribeGame(const board::Game& game) {
  std::ostringstream text;
  const int spins = game.definition->spins;
  text << OutcomeOf(game) << ": spins " << game.spinsPaid
       << (spins == board::kEndlessSpins ? "" : " of " + std::to_string(spins)) << " and "
       << game.spinsTaken - game.spinsPaid << " free, moves " << game.moves << ", score " << game.score
       << ", goal left " << (game.won ? 0 : board::GoalLeft(game));
  return text.str();
}

// Plays on the rules alone, without opening a screen.
std::string Play(const std::vector<Value>& arguments) {
  const std::shared_ptr<const board::Definition> level = PlayRequest::For(Argument(arguments, 0), 0).Rules();
  // A star in place of the seed asks for a series of games. CountWon gets no limit of wins here,
  // so it plays them all, with the seeds from 1 on.
  if (Optional(arguments, 1) == Value("*")) {
    const int games = Argument(arguments, 2).Integer();
    if (games < 1) throw Error("cannot play " + std::to_string(games) + " games");
    return "won " + std::to_string(board::CountWon(level, games)) + " of " + std::to_string(games);
  }
  board::Game game = board::NewGame(level, {.seed = SeedAt(arguments, 1)});
  board::PlayToTheEnd(game);
  return DescribeGame(game);
}

// Unlike `play`, this only opens the level and leaves the moves to later commands.
std::string OpenLevel(const std::vector<Value>& arguments) {
  PlayLevel(PlayRequest::For(Argument(arguments, 0), SeedAt(arguments, 1)));
  return "";
}

std::string Tap(const std::vector<Value>& arguments) {
  AutoPlayer().Tap({Argument(arguments, 0).Integer(), Argument(arguments, 1).Integer()});
  return "";
}

std::string AutoPlay(const std::vector<Value>& arguments) {
  // Plays the game that is on the screen, so a level has to be open.
  const AutoPlayer player;
  if (arguments.empty()) player.PlayToTheEnd();
  else
    for (int left = arguments[0].Integer(); player.AwaitTurn() && left > 0; --left) player.PlayOne();
  return DescribeGame(player.Game());
}

std::string Walk(const std::vector<Value>& arguments) {
  const int level = Argument(arguments, 0).Integer();
  Walker walker;
  walker.WinUpTo(level);
  return Format("reached level %d: %d games played, %d lost", {level, walker.Games(), walker.Losses()});
}

std::string Monkey(const std::vector<Value>& arguments) {
  RunMonkey(Argument(arguments, 0).Integer(), SeedAt(arguments, 1));
  return "";
}

// Declared ahead because the table names it and its body reads the table.
std::string Help(const std::vector<Value>&);

// The arguments passed to run don't include the command's name. The use text serves only for
// `help`.
struct Command {
  const char* name;
  const char* use;
  std::string (*run)(const std::vector<Value>& arguments);
};

// The order here is the order in which `help` lists them. A new command needs just a function and
// an entry.
const Command commands[] = {
    {"screen", "NAME", ShowScreen},
    {"dialog", "TEMPLATE [NAME DATA...]", OpenDialog},
    {"wait", "MS", Wait},
    {"click", "NAME", Click},
    {"key", "NAME", Key},
    {"seed", "N", Seed},
    {"call", "FUNCTION ARG...", Call},
    {"run", "SCRIPT @ACTOR ARG...", Run},
    {"get", "PATH", Get},
    {"set", "PATH VALUE", Set},
    {"count", "PATH: the length of the list part, and the number of all entries", Count},
    {"tree", "[@ACTOR]: name, class, x y w h on the screen, alpha, hidden, text", Tree},
    {"shot", "FILE.png", Shot},
    {"play", "NAME|NUMBER [SEED], or NAME|NUMBER * GAMES: how many games a simple player wins", Play},
    {"level", "NAME|NUMBER [SEED]: opens its play screen", OpenLevel},
    {"tap", "X Y: clicks that cell; row -1 is the slots'", Tap},
    {"autoplay", "[COMMANDS]: plays so many on the screen, or to the end", AutoPlay},
    {"walk", "NUMBER: goes on by clicks until that level of the main path is won", Walk},
    {"monkey", "STEPS [SEED]: taps, drags and types at random", Monkey},
    {"log", "the lines since the last call", TellLog},
    {"help", "", Help},
};

std::string Help(const std::vector<Value>&) {
  std::string text;
  for (const Command& command : commands) {
    text += (text.empty() ? "" : "\n") + std::string(command.name) + " " + command.use;
  }
  return text;
}

}  // namespace

std::string RunConsoleLine(const std::string& line) {
  const size_t start = line.find_first_not_of(" \t\r");
  // Blank lines and lines that begin with # do nothing, so scripts of commands can hold remarks.
  if (start == line.npos || line[start] == '#') return "";
  // For a name with nothing after it the search finds no end, and the line's length takes its
  // place. Otherwise the substr for the arguments would throw on a plain `help`.
  const size_t end = std::min(line.find_first_of(" \t\r", start), line.size());
  const std::string name = line.substr(start, end - start);
  for (const Command& command : commands) {
    // The arguments are read only once the command is known, and all before it runs, so an actor
    // that can't be found stops the line before anything is changed.
    if (name == command.name) return command.run(ReadValues(line.substr(end), FindActorNamed));
  }
  throw Error("unknown command: " + name + "; `help` lists them");
}

// Drops the answers. A line that fails ends the run with its exception, and the lines after it are
// not carried out.
void RunConsoleLines(const std::string& lines) {
  std::istringstream input(lines);
  for (std::string line; std::getline(input, line);) RunConsoleLine(line);
}

bool RunConsole(std::istream& input, std::ostream& output, Canvas* canvas) {
  shown = canvas;
  bool allWell = true;
  // Ends with the input, or as soon as the output can't be written any more.
  for (std::string line; output && std::getline(input, line);) {
    try {
      const std::string answer = RunConsoleLine(line);
      // std::endl flushes, so whoever reads the output gets each answer before the next line is
      // read.
      if (!answer.empty()) output << answer << std::endl;
    } catch (const std::exception& error) {
      output << "error: " << error.what() << std::endl;
      // One failed line is enough for a result of false, though the lines after it still run.
      allWell = false;
    }
  }
  // The caller may destroy the canvas after this, and a later `shot` must not draw on it.
  shown = nullptr;
  return allWell;
}
