#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/core/Object.h"
#include "engine/scene/Component.h"

// What stays the same when an object gets another parent.
enum class Keep { Local, World };
// Whether a search enters inactive objects.
enum class Search { Active, All };

inline constexpr int kUILayer = 5;

// A node of the scene: a name, a place, children and components. It belongs to the scene; others hold a `Ref`.
// Searches give a `Ref` too, so that using what wasn't found throws.
class GameObject final : public Object {
 public:
  std::string name;
  std::string tag;
  int layer = 0;

  // A child takes its parent's layer.
  static Ref<GameObject> Create(std::string name, GameObject* parent = nullptr);
  GameObject(const GameObject&) = delete;
  ~GameObject() override;

  // It leaves the tree and every reference to it, its children and components reads as empty at once. `OnDisable` and
  // `OnDestroy` follow at the end of the frame, with those references good once more; then the memory goes.
  void Destroy();
  void DestroyAfter(double seconds);
  // The same, with the two handlers called at once.
  void DestroyNow();
  void DestroyChildren();
  // Makes it a root that outlives scene loads.
  void KeepAcrossScenes();

  bool ActiveSelf() const { return activeSelf_; }
  bool ActiveInHierarchy() const { return active_; }
  void SetActive(bool active);
  // Off and on again, which restarts the effects below it.
  void Restart();
  void SetLayerOfTree(int newLayer);

  Ref<GameObject> Parent() const { return parent_; }
  Ref<GameObject> Root();
  void SetParent(GameObject* parent, Keep keep);
  int ChildCount() const { return children_.size(); }
  Ref<GameObject> Child(int index) const { return children_.at(index).get(); }
  // A copy, so that the walk may change the tree.
  std::vector<Ref<GameObject>> Children() const;
  int SiblingIndex() const;
  void SetSiblingIndex(int index);
  void SetAsLastSibling();
  // True for itself too.
  bool IsBelow(const GameObject& ancestor) const;
  std::string Path() const;

  // For click handlers: whether this is that object, or carries that component. False for a missing one.
  bool Is(const GameObject* object) const { return object == this; }
  bool Is(const Component* component) const { return component && component->gameObject == this; }

  // The child at "a/b/c", active or not.
  Ref<GameObject> Find(std::string_view path) const;
  // The first descendant of that name, depth first, active or not.
  Ref<GameObject> FindDeep(std::string_view wanted) const;

  Vec3 LocalPosition() const { return position_; }
  Quat LocalRotation() const { return rotation_; }
  Vec3 LocalEuler() const { return ToEuler(rotation_); }
  Vec3 LocalScale() const { return scale_; }
  void SetLocalPosition(Vec3 position);
  void SetLocalRotation(Quat rotation);
  void SetLocalEuler(Vec3 degrees) { SetLocalRotation(FromEuler(degrees)); }
  void SetLocalScale(Vec3 scale);
  // At its parent's origin, unturned, at scale 1.
  void ResetLocal();

  Vec3 Position() const { return Vec3(LocalToWorld()[3]); }
  Quat Rotation() const;
  Vec3 Euler() const { return ToEuler(Rotation()); }
  Vec3 WorldScale() const;
  Vec3 Forward() const { return Rotation() * kForward; }
  Vec3 Up() const { return Rotation() * kUp; }
  Vec3 Right() const { return Rotation() * kRight; }
  void SetPosition(Vec3 position);
  void SetRotation(Quat rotation);
  void SetEuler(Vec3 degrees) { SetRotation(FromEuler(degrees)); }
  void SetForward(Vec3 direction) { SetRotation(LookRotation(direction)); }
  void LookAt(Vec3 target, Vec3 up = kUp);
  // Turns it about its own axes.
  void Rotate(Vec3 degrees) { SetLocalRotation(rotation_ * FromEuler(degrees)); }

  const Mat4& LocalToWorld() const;
  Vec3 PointToWorld(Vec3 local) const { return Vec3(LocalToWorld() * Vec4(local, 1)); }
  Vec3 PointToLocal(Vec3 world) const;
  Vec3 DirectionToWorld(Vec3 local) const { return Rotation() * local; }
  Vec3 DirectionToLocal(Vec3 world) const { return glm::conjugate(Rotation()) * world; }

  // On an active object the new component wakes at once.
  template <class T>
  Ref<T> Add() {
    return static_cast<T*>(&Attach(std::unique_ptr<Component>(new T)));
  }
  Component& Attach(std::unique_ptr<Component> component);
  // For those who build a whole tree before any of it may wake.
  Component& AttachAsleep(std::unique_ptr<Component> component);
  static void Wake(const std::vector<Component*>& components);
  template <class T>
  Ref<T> GetOrAdd() {
    const Ref<T> found = Get<T>();
    return found ? found : Add<T>();
  }

  // `T` is a component class, a base of one, or an interface. The searches below and above include this object.
  template <class T>
  Ref<T> Get() const {
    for (const auto& component : components_) {
      if (T* found = dynamic_cast<T*>(component.get())) return found;
    }
    return nullptr;
  }
  template <class T>
  std::vector<Ref<T>> GetAll() const {
    std::vector<Ref<T>> all;
    for (const auto& component : components_) {
      if (T* found = dynamic_cast<T*>(component.get())) all.push_back(found);
    }
    return all;
  }
  template <class T>
  Ref<T> GetBelow(Search search = Search::Active) {
    Ref<T> found;
    Walk(search, [&](GameObject& object) { return !(found = object.Get<T>()); });
    return found;
  }
  template <class T>
  std::vector<Ref<T>> GetAllBelow(Search search = Search::Active) {
    std::vector<Ref<T>> all;
    Walk(search, [&](GameObject& object) {
      for (const Ref<T>& found : object.GetAll<T>()) all.push_back(found);
      return true;
    });
    return all;
  }
  template <class T>
  Ref<T> GetAbove() const {
    const Ref<T> found = Get<T>();
    return found || !parent_ ? found : parent_->GetAbove<T>();
  }
  // The `T` on the child at `path`; empty when either is missing.
  template <class T>
  Ref<T> Find(std::string_view path) const {
    const Ref<GameObject> child = Find(path);
    return child ? child->Get<T>() : nullptr;
  }

  // Visits this object, active or not, and then its descendants depth first, until `visit` answers false. The visit
  // must leave the tree as it is.
  template <class Visit>
  bool Walk(Search search, Visit&& visit) {
    if (!visit(*this)) return false;
    for (const auto& child : children_) {
      if ((search == Search::All || child->activeSelf_) && !child->Walk(search, visit)) return false;
    }
    return true;
  }

 private:
  friend class Component;
  friend class Scene;
  using Owned = std::vector<std::unique_ptr<GameObject>>;

  GameObject() = default;
  static Owned& Roots();
  static void FinishDestroyed();
  Owned& Siblings() const { return parent_ ? parent_->children_ : Roots(); }
  std::unique_ptr<GameObject> Detach();
  void RemoveComponent(Component& component);
  void RefreshActivity();
  void SetTreeGone(bool gone);
  void Finish();
  void Moved();

  GameObject* parent_ = nullptr;
  Owned children_;
  std::vector<std::unique_ptr<Component>> components_;
  Vec3 position_{0};
  Quat rotation_{1, 0, 0, 0};
  Vec3 scale_{1};
  mutable Mat4 localToWorld_{1};
  mutable bool moved_ = true;
  bool activeSelf_ = true;
  bool active_ = true;
  bool kept_ = false;
  bool doomed_ = false;
};
