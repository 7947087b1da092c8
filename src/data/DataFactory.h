#pragma once

#include <cstdint>
#include <deque>
#include <memory>
#include <mutex>
#include <typeindex>
#include <unordered_map>

#include "engine/core/Callback.h"
#include "engine/core/Value.h"

// Reusable plain objects: for each type a queue, which hands out the one that has waited longest.
class DataFactory {
 public:
  // Hooks for diagnostics.
  static inline Callback<void(const Value&)> onGetEvent;
  static inline Callback<void(const Value&)> onReleaseEvent;
  static inline Callback<void(const Value& lastDropped, int left, int resident)> onClearEvent;

  template <class T>
  static std::shared_ptr<T> Get() {
    const Value pooled = TakeOrOpenPool(typeid(T));
    return pooled.IsNothing() ? std::make_shared<T>() : pooled.As<std::shared_ptr<T>>();
  }
  // Nothing when the type has no pool; throws when its pool is empty.
  static Value GetByType(std::type_index type);

  // Takes a `shared_ptr`. Only types that `Get` was asked for are kept.
  static void Release(const Value& obj);
  // Empties a string or a string stream.
  static void Reset(const Value& obj);

  // How many a trimming leaves.
  template <class T>
  static void SetResideCount(uint8_t count) {
    const std::lock_guard lock(_mutex);
    classObjectCount[typeid(T)] = count;
  }
  template <class T>
  static void ForceClear() {
    _ClearByKey(typeid(T));
  }
  static void Clear();
  static void _ClearByKey(std::type_index key);
  static void Dispose();

 private:
  static Value TakeOrOpenPool(std::type_index type);

  static inline std::recursive_mutex _mutex;
  static inline std::unordered_map<std::type_index, std::deque<Value>> m_ClassObjectDic;
  static inline std::unordered_map<std::type_index, uint8_t> classObjectCount;
};
