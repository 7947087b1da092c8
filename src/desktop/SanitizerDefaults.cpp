// How the checked build's programs run, unless the environment says otherwise.

// The leak check crashes on the thread-local storage of the graphics drivers when it follows it. Undefined behaviour is
// an illegal instruction, whose line is told too.
extern "C" const char* __asan_default_options() { return "intercept_tls_get_addr=0:handle_sigill=1"; }

// The desktop's message bus keeps a buffer for good, which would fail every windowed run under the sanitizers.
extern "C" const char* __lsan_default_suppressions() { return "leak:libdbus-1"; }
