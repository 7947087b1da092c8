#pragma once

#include <memory>
#include <typeindex>
#include <unordered_map>

#include "engine/core/Object.h"

// A reference for each class of panel, empty at first. The classes need only be declared.
class PanelSlots {
 public:
  // Stays valid while other slots are added.
  template <class Panel>
  Ref<Panel>& Of() {
    return *static_cast<Ref<Panel>*>(Find(
        typeid(Ref<Panel>), []() -> void* { return new Ref<Panel>; },
        [](void* slot) { delete static_cast<Ref<Panel>*>(slot); }));
  }

 private:
  void* Find(const std::type_info& type, void* (*make)(), void (*destroy)(void*)) {
    std::shared_ptr<void>& slot = slots_[type];
    if (!slot) slot.reset(make(), destroy);
    return slot.get();
  }

  std::unordered_map<std::type_index, std::shared_ptr<void>> slots_;
};
