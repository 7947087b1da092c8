#pragma once

#include <cstdint>

// How often this thread has asked for heap memory so far: through `new`, from Lua or inside a library.
int64_t AllocationCount();
