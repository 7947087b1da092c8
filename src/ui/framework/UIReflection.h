#pragma once

#include <string>
#include <vector>

#include "engine/core/Object.h"

class Component;
class UIPanel;

// Gives panels that were made from templates the classes that they are named after. Only a class that derives directly
// from `BasePanel` or `PopUpPanel` is taken. The part of a class's name before its last dot is passed over: classes
// have no namespaces.
class UIReflection {
 public:
  // "X_prefab" gets the class X unless it has it already. A panel whose name is no class's is left out.
  static std::vector<Ref<Component>> UIViewAddScript(const std::vector<Ref<UIPanel>>& panels,
                                                     const std::string& nameSpace);
  static Ref<Component> UIViewAddScript(UIPanel& panel, const std::string& className);
};
