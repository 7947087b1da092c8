#pragma once

#include <string>
#include <vector>

#include "script/UILuaBehavior.h"
#include "ui/framework/UIBasePanel.h"
#include "ui/framework/UIPanelInfo.h"
#include "ui/framework/WidgetBasePanel.h"
#include "ui/framework/WidgetPanelInfo.h"

class Template;

// In all of these `T` is the deriving class, and names its template in a public static field:
//   class ZQ_LoginTipPanel : public WidgetSingletonPanel<ZQ_LoginTipPanel> {
//    public:
//     static inline const WidgetPanelInfo kInfo{"ZQ_LoginTipPanel_prefab"};
// `GetInstance` makes the instance when there is none, or logs why it can't and gives an empty reference.

// Their work that doesn't depend on the class. A null `info` is the error of a class that declares none.
class SingletonObjects {
 public:
  static Ref<GameObject> MakeUnderManagersAnchor(const WidgetPanelInfo* info, const std::type_info& type);
  static Ref<GameObject> MakeUnderNamedAnchor(const WidgetPanelInfo* info, const std::type_info& type);
  static Ref<GameObject> MakeOnCanvas(const UIPanelInfo* info, const std::type_info& type);
  static Ref<GameObject> MakeLasting(const WidgetPrefabInfo* info, const std::type_info& type);
  static Ref<GameObject> MakeLasting(const UIPrefabInfo* info, const std::type_info& type);
  static Ref<GameObject> MakeItem(const std::shared_ptr<Template>& source, const std::type_info& type);
  static int DepthOf(GameObject& panel);
};

// The one instance of a behaviour, on an object that was made for it.
template <class T, class Behaviour>
class SingleBehaviour : public Behaviour {
 public:
  static bool CheckIsInstantiate() { return s_ist; }
  static bool CheckIsActive() { return s_ist && s_ist->gameObject->ActiveSelf(); }

 protected:
  template <class Info>
  static const Info* Declared() {
    if constexpr (requires { T::kInfo; }) return &T::kInfo;
    return nullptr;
  }
  static void Prepare() {
    s_ist->AutoBinding();
    static_cast<Behaviour&>(*s_ist).BeforeAwake();
  }

  static inline Ref<T> s_ist;
};

// A panel under the `WidgetManager`'s anchor. Open it in the frame in which it is made, or it hides itself.
template <class T>
class WidgetSingletonPanel : public SingleBehaviour<T, WidgetBasePanel> {
  using Single = SingleBehaviour<T, WidgetBasePanel>;

 public:
  static Ref<T> GetInstance() {
    if (Single::s_ist) return Single::s_ist;
    const auto object =
        SingletonObjects::MakeUnderManagersAnchor(Single::template Declared<WidgetPanelInfo>(), typeid(T));
    if (!object) return nullptr;
    Single::s_ist = object->template Add<T>();
    Single::s_ist->SORT_ORDER = SingletonObjects::DepthOf(*object);
    Single::Prepare();
    return Single::s_ist;
  }
  static void ReleaseInstance() {
    if (Single::s_ist) Single::s_ist->gameObject->Destroy();
  }
};

namespace Common::Tools {

// The same under the anchor that its info names, in the lobby and in a room.
template <class T>
class WidgetSingletonPanel : public SingleBehaviour<T, WidgetBasePanel> {
  using Single = SingleBehaviour<T, WidgetBasePanel>;

 public:
  static Ref<T> GetInstance() {
    if (Single::s_ist) return Single::s_ist;
    const WidgetPanelInfo* info = Single::template Declared<WidgetPanelInfo>();
    const auto object = SingletonObjects::MakeUnderNamedAnchor(info, typeid(T));
    if (!object) return nullptr;
    Single::s_ist = object->template Add<T>();
    Single::s_ist->SORT_ORDER = info->SortingOrder();
    Single::Prepare();
    return Single::s_ist;
  }
};

}  // namespace Common::Tools

// A panel on a canvas of its own, under the `UIManager`'s anchor. It starts hidden. A missing template throws.
template <class T>
class UISingletonPanel : public SingleBehaviour<T, UIBasePanel> {
  using Single = SingleBehaviour<T, UIBasePanel>;

 public:
  static Ref<T> GetInstance() {
    if (Single::s_ist) return Single::s_ist;
    const UIPanelInfo* info = Single::template Declared<UIPanelInfo>();
    const auto object = SingletonObjects::MakeOnCanvas(info, typeid(T));
    if (!object) return nullptr;
    Single::s_ist = object->template Add<T>();
    Single::s_ist->TakeOrderAndMask(*info);
    Single::Prepare();
    return Single::s_ist;
  }
};

// An object outside the interface that outlives scenes until it is released.
template <class T, class Behaviour, class Info>
class SingletonPrefab : public SingleBehaviour<T, Behaviour> {
  using Single = SingleBehaviour<T, Behaviour>;

 public:
  static Ref<T> GetInstance() {
    if (Single::s_ist) return Single::s_ist;
    s_go = SingletonObjects::MakeLasting(Single::template Declared<Info>(), typeid(T));
    if (!s_go) return nullptr;
    Single::s_ist = s_go->template Add<T>();
    Single::Prepare();
    return Single::s_ist;
  }
  static void ReleaseInstance() {
    if (s_go) s_go->Destroy();
  }

 private:
  static inline Ref<GameObject> s_go;
};

template <class T>
class WidgetSingletonPrefab : public SingletonPrefab<T, WidgetLuaBehavior, WidgetPrefabInfo> {};
template <class T>
class UISingletonPrefab : public SingletonPrefab<T, UILuaBehavior, UIPrefabInfo> {};

// A pooled row of a list. `T` has a `static void StaticInit()`, open to this class, that sets `s_goPrefab`.
template <class T>
class UIPoolItem : public UILuaBehavior {
 public:
  // The one that was freed last, still inactive and without a parent; else a new one.
  static Ref<T> GetFreeItem() {
    std::erase(s_freeItemStack, nullptr);  // they go with their scene
    if (s_freeItemStack.empty()) {
      if (!s_goPrefab) T::StaticInit();
      return SingletonObjects::MakeItem(s_goPrefab, typeid(T))->template Add<T>();
    }
    const Ref<T> item = s_freeItemStack.back();
    s_freeItemStack.pop_back();
    return item;
  }
  static void SetItemFree(Ref<T> item) {
    item->gameObject->SetParent(nullptr, Keep::Local);
    item->gameObject->SetActive(false);
    s_freeItemStack.push_back(item);
  }
  static void Clean() {
    for (const Ref<T>& item : std::exchange(s_freeItemStack, {})) {
      if (item) item->gameObject->Destroy();
    }
  }

 protected:
  static inline std::shared_ptr<Template> s_goPrefab;

 private:
  static inline std::vector<Ref<T>> s_freeItemStack;
};
