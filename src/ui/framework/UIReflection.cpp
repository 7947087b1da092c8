/*
 * Finds a class by the last part of a dotted name, checks its direct bases and attaches a
 * component of it. The version for a list reuses a component that is already there and passes over
 * unknown names silently. The version for one panel warns about them and attaches a new component
 * at each call.
 */
#include "ui/framework/UIReflection.h"

#include "engine/core/Strings.h"
#include "engine/reflect/ClassInfo.h"
#include "engine/widgets/UIPanel.h"

namespace {

const ClassInfo* ClassNamed(const std::string& dottedName) {
  return ClassInfo::Find(str::Split(dottedName, '.').back());
}

bool IsPanelClass(const ClassInfo& type, const std::string& shownName) {
  const auto isPanel = [](std::string_view base) { return base == "BasePanel" || base == "PopUpPanel"; };
  if (std::ranges::any_of(type.baseNames, isPanel)) return true;
  Log::Warning("{}is not extends BasePanel", shownName);
  return false;
}

Ref<Component> ComponentOfClass(GameObject& object, const ClassInfo& type) {
  for (const Ref<Component>& held : object.GetAll<Component>()) {
    const Component& component = *held;
    // typeid gives the dynamic type, so a held subclass does not count as the class itself.
    if (typeid(component) == *type.id) return held;
  }
  return &object.Attach(CreateComponent(type.name));
}

}  // namespace

std::vector<Ref<Component>> UIReflection::UIViewAddScript(const std::vector<Ref<UIPanel>>& panels,
                                                          const std::string& nameSpace) {
  std::vector<Ref<Component>> components;
  for (const Ref<UIPanel>& panel : panels) {
    const std::string name = nameSpace + "." + panel->Name();
    // The suffix goes only for the lookup; a warning still shows the full name.
    const ClassInfo* type = ClassNamed(str::Replace(name, "_prefab", ""));
    if (type && IsPanelClass(*type, name)) components.push_back(ComponentOfClass(*panel->gameObject, *type));
  }
  return components;
}

Ref<Component> UIReflection::UIViewAddScript(UIPanel& panel, const std::string& className) {
  const ClassInfo* type = ClassNamed(className);
  if (!type) Log::Warning("{}is not exists", className);
  // The null test comes first because IsPanelClass needs a class.
  if (!type || !IsPanelClass(*type, className)) return nullptr;
  return &panel.gameObject->Attach(CreateComponent(type->name));
}
