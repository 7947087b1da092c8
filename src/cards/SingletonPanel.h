#pragma once

#include <optional>
#include <string>

#include "ui/framework/BasePanelU5.h"

// Where a `SingletonPanel` comes from and where it is put.
struct SingletonPanelInfo {
  std::string m_path;          // the key of its template
  Ref<GameObject> m_parentGo;  // without one, the object "Anchor"
  Vec3 m_localPosition{0};
  Vec3 m_localRotation{0};
  Vec3 m_localScale{1};

  SingletonPanelInfo(std::string path, GameObject* parent = nullptr) : m_path(std::move(path)), m_parentGo(parent) {}

  // The panel's object in its place, inactive.
  Ref<GameObject> CreateObject() const;
};

struct DZPK_SingletonPanelInfo : SingletonPanelInfo {
  DZPK_SingletonPanelInfo(std::string path, int iZ, GameObject* parent = nullptr)
      : SingletonPanelInfo(std::move(path), parent) {
    m_localPosition.z = iZ;
  }
};

// A panel of a card game that exists once in its scene. `T` is the deriving class, and `Base` what it has in common
// with a panel of another game. The main script says where each comes from before anybody asks for it:
//   KXDDZ_GameBetPanel::s_panelInfo = SingletonPanelInfo("KXDDZ_GameBetPanel_prefab");
template <class T, class Base>
class SingletonPanelOver : public Base {
 public:
  static inline Ref<T> s_ist;
  static inline std::optional<SingletonPanelInfo> s_panelInfo;

  // Makes the panel, hidden, when the scene has none. Throws when it has no info or its template is missing.
  static Ref<T> GetInstance() {
    if (s_ist) return s_ist;
    s_ist = s_panelInfo.value().CreateObject()->template GetOrAdd<T>();
    static_cast<BasePanelU5&>(*s_ist).InitBase();
    return s_ist;
  }

  virtual void Display() { this->gameObject->SetActive(true); }
};

// `Base` is no default argument, since scripts would see nothing of a panel above one.
template <class T>
class SingletonPanel : public SingletonPanelOver<T, BasePanelU5> {};

template <class T>
using DZPK_SingletonPanel = SingletonPanel<T>;
