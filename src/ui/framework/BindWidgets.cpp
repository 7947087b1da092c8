#include "ui/framework/BindWidgets.h"

#include "engine/reflect/ClassInfo.h"
#include "engine/scene/GameObject.h"

void BindWidgets(Object& holder, GameObject& root) {
  const std::vector<Ref<Component>> components = root.GetAllBelow<Component>(Search::All);
  const Instance self = Instance::Of(holder);
  for (const ClassInfo* owner : self.type->Lineage()) {
    for (const FieldInfo& field : owner->fields) {
      const TypeInfo& type = *field.type;
      if (!field.isPublic || type.kind != TypeKind::Ref || !std::string_view(type.target).starts_with("UI")) continue;
      const auto found = std::ranges::find_if(components, [&](const Ref<Component>& candidate) {
        const Component& component = *candidate;
        return component.Name() == field.name && TypeName(typeid(component)) == type.target;
      });
      if (found != components.end()) WriteTarget(type, field.Address(self.As(*owner->id)), found->Get());
    }
  }
}
