#include "app/motion/TransUtil.h"

#include "app/util/EventSystems.h"
#include "app/util/FirstNamed.h"
#include "app/util/GameObjectUtil.h"
#include "app/util/UIEventSystemListener.h"
#include "engine/core/Log.h"
#include "engine/draw/LineRenderer.h"
#include "engine/draw/Screen.h"
#include "engine/input/BoxCollider.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/ClassInfo.h"
#include "engine/scene/Layers.h"
#include "engine/widgets/UIEventListener.h"
#include "engine/widgets/UIWidget.h"

namespace {

// Gives the components that it has bound.
std::vector<Ref<Component>> BindFields(Component& behaviour) {
  const std::vector<Ref<Component>> candidates = behaviour.gameObject->GetAllBelow<Component>(Search::All);
  std::vector<Ref<Component>> bound;
  for (const auto& [field, address] : Instance::Of(behaviour).Fields()) {
    if (field->isPublic || field->isConst || field->type->kind != TypeKind::Ref) continue;
    const Ref<Component> found = FirstNamed(candidates, *field);
    if (!found) continue;
    WriteTarget(*field->type, address, found);
    bound.push_back(found);
  }
  return bound;
}

bool IsGraphicThatTakesHits(const Ref<Component>& component) {
  const Ref<BoxCollider> collider = component->gameObject->Get<BoxCollider>();
  return component.As<UIWidget>() && collider && collider->Enabled();
}

Vec2 ScreenToLocal(Vec2 pixels, const Camera& camera, const GameObject& space) {
  return space.PointToLocal(camera.ScreenToWorldPoint({pixels, 0}));
}

}  // namespace

Ref<GameObject> TransUtil::GetChild(const GameObject& root, const std::string& childName) {
  if (const Ref<GameObject> direct = root.Find(childName)) return direct;
  for (int i = 0; i < root.ChildCount(); ++i) {
    if (const Ref<GameObject> deeper = GetChild(*root.Child(i), childName)) return deeper;
  }
  return nullptr;
}

Ref<Component> TransUtil::GetComponent(const GameObject& root, const std::string& childName,
                                       const std::string& typeName) {
  const Ref<GameObject> child = GetChild(root, childName);
  const ClassInfo* type = ClassInfo::Find(typeName);
  if (!child || !type) return nullptr;
  for (const Ref<Component>& component : child->GetAll<Component>()) {
    if (Instance::Of(*component).As(*type->id)) return component;
  }
  return nullptr;
}

void TransUtil::SetParentThenSetPosAndRotAnScaleToDefault(GameObject& object, GameObject* parent) {
  object.SetParent(parent, Keep::Local);
  object.ResetLocal();
}

void TransUtil::SetLayer(GameObject& root, const std::string& layerName) {
  const int layer = LayerNamed(layerName);
  if (layer == kNoLayer) return Log::Error("there is no layer \"{}\"", layerName);
  SetLayer(root, layer);
}

void TransUtil::SetTag(GameObject& root, const std::string& tag) {
  root.Walk(Search::All, [&](GameObject& object) {
    object.tag = tag;
    return true;
  });
}

void TransUtil::ClearTrailRenderer(GameObject& root) {
  for (const Ref<TrailRenderer>& trail : root.GetAllBelow<TrailRenderer>(Search::All)) trail->Clear();
}

void TransUtil::AutoBindingFields(Component& behaviour) { BindFields(behaviour); }

void TransUtil::AutoBindingFieldsAndGraphics(Component& behaviour, IUIEventSystem* receiver) {
  for (const Ref<Component>& bound : BindFields(behaviour)) {
    if (IsGraphicThatTakesHits(bound)) RegisterGraphicEvent(*bound->gameObject, receiver);
  }
}

void TransUtil::AutoBindingGraphics(Component& behaviour, IUIEventSystem* receiver) {
  for (const Ref<UIWidget>& graphic : behaviour.gameObject->GetAllBelow<UIWidget>(Search::All)) {
    if (IsGraphicThatTakesHits(graphic)) RegisterGraphicEvent(*graphic->gameObject, receiver);
  }
}

void TransUtil::RegisterGraphicEvent(GameObject& object, IUIEventSystem* receiver) {
  UIEventSystemListener& listener = UIEventSystemListener::Get(object);
  listener.onClick.Set({receiver, &IUIEventSystem::OnEventClick});
  listener.onHover.Set({receiver, &IUIEventSystem::OnEventHover});
  listener.onPress.Set({receiver, &IUIEventSystem::OnEventPress});
  listener.onBeginDrag.Set({receiver, &IUIEventSystem::OnEventBeginDrag});
  listener.onEndDrag.Set({receiver, &IUIEventSystem::OnEventEndDrag});
  listener.onDrag.Set({receiver, &IUIEventSystem::OnEventDrag});
  listener.onScroll.Set({receiver, &IUIEventSystem::OnEventScroll});
}

void TransUtil::AutoBindingFieldsAndColliders(Component& behaviour, IWidgetEventSystem* receiver) {
  for (const Ref<Component>& bound : BindFields(behaviour)) RegisterColliderEvent(*bound->gameObject, receiver);
}

void TransUtil::AutoBindingColliders(Component& behaviour, IWidgetEventSystem* receiver) {
  for (const Ref<BoxCollider>& collider : behaviour.gameObject->GetAllBelow<BoxCollider>(Search::All)) {
    if (collider->Enabled()) RegisterColliderEvent(*collider->gameObject, receiver);
  }
}

void TransUtil::RegisterColliderEvent(GameObject& object, IWidgetEventSystem* receiver) {
  if (!object.Get<BoxCollider>()) return;
  UIEventListener& listener = UIEventListener::Get(object);
  listener.onClick.Set({receiver, &IWidgetEventSystem::OnEventClick});
  listener.onPress.Set({receiver, &IWidgetEventSystem::OnEventPress});
  listener.onHover.Set({receiver, &IWidgetEventSystem::OnEventHover});
  listener.onDrag.Set({receiver, &IWidgetEventSystem::OnEventDrag});
}

TextureSprite TransUtil::Texture2DToSprite(const std::shared_ptr<Texture>& texture) {
  if (!texture) throw std::invalid_argument("a sprite needs a texture");
  return {texture, {0, 0, texture->Size().x, texture->Size().y}};
}

Vec2 TransUtil::ScreenLeftBottomToLocal(const Camera& camera, const GameObject& space) {
  return ScreenToLocal(Vec2(0), camera, space);
}

Vec2 TransUtil::ScreenRightTopToLocal(const Camera& camera, const GameObject& space) {
  return ScreenToLocal(Screen::Size(), camera, space);
}

void TransUtil::PlayAnimation(ClipPlayer& ani, const std::string& strClipName, float speed, bool forward) {
  if (!ani.Has(strClipName) || !GameObjectUtil::TryPlayAni(ani, strClipName, speed, forward)) {
    Log::Error("Play Animation Error! strClipName:{}", strClipName);
  }
}
