#pragma once

// The system's headers, without the macros that would rename our own methods.

#ifndef NOMINMAX
#define NOMINMAX
#endif
#include <windows.h>
// This one needs the one above.
#include <shellapi.h>

#undef CallWindowProc
#undef DefWindowProc
#undef GetWindowLong
#undef PostMessage
#undef SendMessage
#undef SetWindowLong
