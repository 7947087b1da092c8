/*
 * Gives each living object a mark with a unique serial, by which others can tell whether it still
 * exists. Marks are recycled through a locked pool, while serials only count up from 1.
 */
#include "engine/core/Object.h"

#include <cxxabi.h>

#include <deque>
#include <memory>
#include <mutex>
#include <stdexcept>
#include <vector>

namespace {

struct MarkPool {
  std::mutex mutex;
  // A deque, because growing at its end leaves the addresses of earlier marks valid.
  std::deque<LifeMark> marks;
  std::vector<LifeMark*> spare;
  uint64_t lastSerial = 0;
};

// Never freed, since static references are read while the program ends.
MarkPool& Pool() {
  static MarkPool& pool = *new MarkPool;
  return pool;
}

}  // namespace

Object::Object() {
  MarkPool& pool = Pool();
  const std::lock_guard lock(pool.mutex);
  if (pool.spare.empty()) pool.spare.push_back(&pool.marks.emplace_back());
  mark_ = pool.spare.back();
  pool.spare.pop_back();
  mark_->serial = serial_ = ++pool.lastSerial;
}

Object::~Object() {
  MarkPool& pool = Pool();
  const std::lock_guard lock(pool.mutex);
  // Zero is never handed out as a serial, so it matches no object.
  mark_->serial = 0;
  pool.spare.push_back(mark_);
}

std::string TypeName(const std::type_info& type) {
  const std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), free);
  return name ? name.get() : type.name();
}

void ThrowEmptyRef(const std::type_info& pointerType) {
  std::string name = TypeName(pointerType);
  // Drops the asterisk that ends a pointer type's name.
  name.pop_back();
  throw std::runtime_error("used a missing or destroyed " + name);
}
