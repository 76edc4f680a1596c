// The window library keeps a little memory to the end. Everything else that leaks is ours.
extern "C" const char* __lsan_default_suppressions();
extern "C" const char* __lsan_default_suppressions() { return "leak:libSDL2\nleak:libdbus\n"; }
