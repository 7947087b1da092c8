#pragma once

#include <memory_resource>

// Memory that is kept for the next user when it is given back. It is open to every thread.
std::pmr::memory_resource& RecycledMemory();

// A base for small things that come and go many times a second: once warm, making one asks nothing of the heap.
class Recycled {
 public:
  static void* operator new(size_t size) { return RecycledMemory().allocate(size); }
  static void operator delete(void* block, size_t size) { RecycledMemory().deallocate(block, size); }
};
