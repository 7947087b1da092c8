/*
 * Searches the components in their given order, comparing the name and the dynamic type.
 */
#include "app/util/FirstNamed.h"

#include "engine/reflect/ClassInfo.h"

Ref<Component> FirstNamed(const std::vector<Ref<Component>>& components, const FieldInfo& field) {
  const ClassInfo* wanted = field.type->Class();
  // A field whose type has no class can't be bound.
  if (!wanted) return nullptr;
  const auto found = std::ranges::find_if(components, [&](const Ref<Component>& candidate) {
    // Dereferenced unchecked, so the list must hold no null.
    const Component& component = *candidate;
    return component.Name() == field.name && typeid(component) == *wanted->id;
  });
  return found == components.end() ? nullptr : *found;
}
