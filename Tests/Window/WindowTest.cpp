// The window itself, on a display that nobody sees, in real time.

#include "Host/Window/Window.h"

#include <SDL.h>
#include <unistd.h>

#include "Host/Game.h"
#include "OrvoEngine/Scripts/Script.h"
#include "Tests/Play/PlayTest.h"

namespace {

class WindowTest : public PlayTest {
 protected:
  WindowTest() {
    for (const char* driver : {"SDL_VIDEODRIVER", "SDL_AUDIODRIVER"}) setenv(driver, "dummy", 1);
  }
  ~WindowTest() override {
    alarm(0);
    StayInGame();
  }

  static void ClickCross() {
    SDL_Event event{.window = {.type = SDL_WINDOWEVENT, .windowID = 1, .event = SDL_WINDOWEVENT_CLOSE}};
    SDL_PushEvent(&event);
    ScriptDelay(300, "DialogTimers");
  }
};

}  // namespace

TEST_F(WindowTest, TheCrossAsksBeforeItEndsALevel) {
  Open(5);
  std::vector<std::string> seen;
  const auto player = Run([&] {
    const std::shared_ptr<void> end(nullptr, [](void*) { QuitGame(); });  // whatever happens
    ScriptDelay(300, "DialogTimers");
    ClickCross();
    seen.push_back(TextsIn(Top()));
    Tap(Seen("CancelButton"));
    ScriptDelay(1000, "DialogTimers");
    seen.push_back(TopName());
    ClickCross();
    ClickCross();
    seen.push_back("still open");
  });
  EXPECT_TRUE(RunWindow());
  EXPECT_THAT(seen, testing::ElementsAre(testing::HasSubstr("It counts as lost."), ""));
}
