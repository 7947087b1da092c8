#pragma once

#include <typeinfo>
#include <vector>

#include "engine/scene/GameObject.h"

// The work of `MonoSingleton` that doesn't depend on the class.
class SingletonSearch {
 public:
  using Test = bool (*)(Component& component);

  // The first active component that passes the test; the objects of any others are destroyed.
  static Ref<Component> KeepFirst(Test test, const std::type_info& type);
  static void DestroyAll(Test test);
  static Ref<GameObject> MakeCarrier(const std::type_info& type);
};

// The one instance of a component: the one that stands in the scene, else a new one on an object that outlives scenes.
template <class T>
class MonoSingleton : public Component {
 public:
  static T& GetInstance() {
    if (!s_ist) s_ist = SingletonSearch::KeepFirst(IsOne, typeid(T)).template As<T>();
    if (!s_ist) {
      const Ref<GameObject> carrier = SingletonSearch::MakeCarrier(typeid(T));
      std::unique_ptr<T> instance(new T);
      s_ist = instance.get();  // before it wakes, since it may ask for itself then
      carrier->Attach(std::move(instance));
    }
    return *s_ist;
  }

  static bool CheckInstance() { return s_ist; }

  static void ReleaseInstance() {
    if (!s_ist) return;
    if constexpr (requires { s_ist->Clean(); }) s_ist->Clean();
    if (s_ist) s_ist->gameObject->DestroyNow();
    SingletonSearch::DestroyAll(IsOne);
    s_ist = nullptr;
  }
  static void DeleteInstance() { ReleaseInstance(); }

 private:
  static bool IsOne(Component& component) { return dynamic_cast<T*>(&component); }

  static inline Ref<T> s_ist;
};

namespace Framework::Manager {
using ::MonoSingleton;
}
namespace Common::Util {
using ::MonoSingleton;
}
