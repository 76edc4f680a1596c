#include "Host/Script/Fiber.h"

#include <cxxabi.h>
#include <sys/mman.h>
#include <unistd.h>

#include <boost/context/fiber.hpp>
#include <new>
#include <vector>

#include "Host/Core/Error.h"

#if defined(__SANITIZE_ADDRESS__)
#include <sanitizer/common_interface_defs.h>
#endif

namespace {

namespace context = boost::context;

// A stack with a guard page below it, so that one that overflows ends the program where it happens and
// does not damage another one.
struct GuardedStack {
  static constexpr size_t kSize = 256 * 1024;

  context::stack_context allocate() {
    const size_t page = static_cast<size_t>(sysconf(_SC_PAGESIZE));
    void* memory =
        mmap(nullptr, kSize + page, PROT_READ | PROT_WRITE, MAP_PRIVATE | MAP_ANONYMOUS | MAP_NORESERVE, -1, 0);
    if (memory == MAP_FAILED) throw std::bad_alloc();
    mprotect(memory, page, PROT_NONE);
    context::stack_context stack;
    stack.size = kSize;
    stack.sp = static_cast<char*>(memory) + page + kSize;
    return stack;
  }
  void deallocate(context::stack_context& stack) {
    const size_t page = static_cast<size_t>(sysconf(_SC_PAGESIZE));
    munmap(static_cast<char*>(stack.sp) - stack.size - page, stack.size + page);
  }
};

// What the C++ runtime knows of the exceptions in flight belongs to a stack, not to the thread.
struct ExceptionState {
  void* caught = nullptr;
  unsigned int uncaught = 0;

  void SwapWithRuntime() { std::swap(*this, *reinterpret_cast<ExceptionState*>(abi::__cxa_get_globals())); }
};

// Tells the address sanitizer which stack is in use.
class StackSwitch {
 public:
#if defined(__SANITIZE_ADDRESS__)
  void Leave(const void* bottom, size_t size) { __sanitizer_start_switch_fiber(&fake_, bottom, size); }
  void Return(const void** bottom, size_t* size) { __sanitizer_finish_switch_fiber(fake_, bottom, size); }

 private:
  void* fake_ = nullptr;
#else
  void Leave(const void*, size_t) {}
  void Return(const void**, size_t*) {}
#endif
};

Fiber* current = nullptr;

}  // namespace

struct Fiber::Worker {
  context::fiber self;     // where to go on, while it stands still
  context::fiber resumer;  // who waits for it, while it runs
  const void* stackBottom = nullptr;
  const void* resumerBottom = nullptr;
  size_t resumerSize = 0;
  ExceptionState exceptions;
  StackSwitch stackSwitch;
  void (*body)(void*) = nullptr;
  void* argument = nullptr;
  bool ended = false;

  static std::vector<Worker*>& Idle() {
    static auto& idle = *new std::vector<Worker*>;  // lives as long as the program
    return idle;
  }

  Worker() {
    GuardedStack stack;
    const context::stack_context memory = stack.allocate();
    stackBottom = static_cast<char*>(memory.sp) - memory.size;
    self = context::fiber(std::allocator_arg, context::preallocated(memory.sp, memory.size, memory), stack,
                          [this](context::fiber&& caller) { return Work(std::move(caller)); });
  }

  context::fiber Work(context::fiber&& caller) {
    stackSwitch.Return(&resumerBottom, &resumerSize);
    resumer = std::move(caller);
    for (;;) {
      body(argument);
      ended = true;
      GiveBack();
    }
  }

  void GiveBack() {
    stackSwitch.Leave(resumerBottom, resumerSize);
    resumer = std::move(resumer).resume();
    stackSwitch.Return(&resumerBottom, &resumerSize);
  }
};

Fiber::Fiber(void (*body)(void*), void* argument) {
  if (Worker::Idle().empty()) {
    worker_ = new Worker;
  } else {
    worker_ = Worker::Idle().back();
    Worker::Idle().pop_back();
  }
  worker_->body = body;
  worker_->argument = argument;
  worker_->ended = false;
}

Fiber::~Fiber() { Worker::Idle().push_back(worker_); }

void Fiber::Resume() {
  Fiber* const outer = std::exchange(current, this);
  StackSwitch stackSwitch;
  worker_->exceptions.SwapWithRuntime();
  stackSwitch.Leave(worker_->stackBottom, GuardedStack::kSize);
  worker_->self = std::move(worker_->self).resume();
  stackSwitch.Return(nullptr, nullptr);
  worker_->exceptions.SwapWithRuntime();
  current = outer;
}

void Fiber::Pause() {
  if (!current) throw Error("Fiber::Pause was called outside any fiber");
  current->worker_->GiveBack();
}

bool Fiber::HasEnded() const { return worker_->ended; }
