// A call on a stack of its own, which can stand still in its middle and go on later. Scripts run in
// fibers, so that they read from top to bottom and wait wherever they like.
#pragma once

class Fiber {
 public:
  // Starts nothing yet. A finished fiber's stack serves the next one.
  Fiber(void (*body)(void*), void* argument);
  ~Fiber();  // it must not have started, or have ended
  Fiber(const Fiber&) = delete;

  // Goes on until the body pauses or ends. May be called from within another fiber.
  void Resume();
  // Called from within the body: gives control back to whoever resumed it.
  static void Pause();

  bool HasEnded() const;

 private:
  struct Worker;
  Worker* worker_;
};
