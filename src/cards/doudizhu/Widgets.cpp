#include "cards/doudizhu/Widgets.h"

#include "app/sound/SoundManager.h"
#include "engine/input/BoxCollider.h"
#include "engine/motion/TweenGroup.h"
#include "engine/reflect/ClassInfo.h"

namespace KXDDZ {

void BindWidgets(Object& holder, GameObject& root) {
  const std::vector<Ref<Component>> components = root.GetAllBelow<Component>(Search::All);
  const Instance self = Instance::Of(holder);
  for (const FieldInfo& field : self.type->fields) {
    if (!field.isPublic || field.type->kind != TypeKind::Ref) continue;
    const std::string_view wanted = field.type->target;
    if (!wanted.starts_with("UI")) continue;
    const auto found = std::ranges::find_if(components, [&](const Ref<Component>& candidate) {
      const Component& component = *candidate;
      return component.Name() == field.name && TypeName(typeid(component)) == wanted;
    });
    if (found != components.end()) WriteTarget(*field.type, field.Address(self.As(*self.type->id)), found->Get());
  }
}

Vec3 PlaceOf(const Component& widget) { return widget.gameObject->LocalPosition(); }

void SetTouchable(Component& widget, bool touchable) { widget.gameObject->Get<BoxCollider>()->SetEnabled(touchable); }

void Replay(TweenGroup& tweens, bool forward) {
  tweens.Reset();
  tweens.Play(forward);
}

int64_t NumberOn(const UILabel& label) { return str::TryParse<int64_t>(label.Text()).value_or(0); }

std::string AmountText(float amount) { return fmt::format("{:.7G}", amount); }

float Share(int64_t part, int64_t whole) { return whole > 0 ? static_cast<float>(part) / whole : 1; }

void PlaySound(const std::string& key) { SoundManager::GetInstance().PlayAudioItem(key); }

void PlayMusic(const std::string& key) { SoundManager::GetInstance().PlayAudioItem(key, true); }

}  // namespace KXDDZ
