#include "testing/bench/Allocations.h"

#include <cstddef>

namespace {

thread_local int64_t allocations = 0;

}  // namespace

int64_t AllocationCount() { return allocations; }

// These take the place of the C library's functions in the benchmarks' program, and hand the work on to them.
extern "C" {

void* __libc_malloc(size_t size);
void* __libc_calloc(size_t count, size_t size);
void* __libc_realloc(void* block, size_t size);

void* malloc(size_t size) noexcept {
  ++allocations;
  return __libc_malloc(size);
}

void* calloc(size_t count, size_t size) noexcept {
  ++allocations;
  return __libc_calloc(count, size);
}

void* realloc(void* block, size_t size) noexcept {
  ++allocations;
  return __libc_realloc(block, size);
}
}
