#include "engine/core/Recycled.h"

std::pmr::memory_resource& RecycledMemory() {
#if __has_feature(address_sanitizer)
  return *std::pmr::new_delete_resource();  // it must see every block come and go
#else
  static auto& pool = *new std::pmr::synchronized_pool_resource;  // never freed: static objects give back late
  return pool;
#endif
}
