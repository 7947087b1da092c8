/*
 * Gathers the components below the root once, then goes through the holder's reflected fields and
 * fills those that qualify.
 */
#include "ui/framework/BindWidgets.h"

#include "app/util/FirstNamed.h"
#include "engine/reflect/ClassInfo.h"
#include "engine/scene/GameObject.h"

void BindWidgets(Object& holder, GameObject& root) {
  const std::vector<Ref<Component>> components = root.GetAllBelow<Component>(Search::All);
  for (const auto& [field, address] : Instance::Of(holder).Fields()) {
    const TypeInfo& type = *field->type;
    if (!field->isPublic || type.kind != TypeKind::Ref || !std::string_view(type.target).starts_with("UI")) continue;
    // A field without a match keeps its value, while one with a match is overwritten even if it
    // was set before.
    if (const Ref<Component> found = FirstNamed(components, *field)) WriteTarget(type, address, found);
  }
}
