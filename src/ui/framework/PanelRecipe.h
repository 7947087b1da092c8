#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/scene/GameObject.h"

// How a panel comes to life: instantiate, name, activate, put under an anchor, add the panel's class, start it.
//
//   Ref<ZQ_VipPanel> ZQ_VipPanel::GetInstance() { return PanelRecipe{"ZQ_VipPanel", -60}.Instance(m_instance); }
//   shop = PanelRecipe{"ZQ_ShopPanel"}.CreateHidden<ZQ_ShopPanel>(anchor);
//
// Each gives an empty reference when the template can't be loaded.
struct PanelRecipe {
  std::string name;        // of the object
  std::optional<float> z;  // with it the panel stands at (0, 0, z); without, where its template says
  std::vector<std::string> anchors{"Anchor", "GameUI(Clone)"};  // the first that exists is taken
  std::string key;                                              // of the template, where it isn't name + "_prefab"

  // The one panel of a class, made when `instance` is empty. It is stored before it starts. While it has no parent,
  // each call looks for an anchor again.
  template <class Panel>
  Ref<Panel> Instance(Ref<Panel>& instance) const {
    if (!instance) {
      CreateInto(instance, FindAnchor());
    } else if (!instance->gameObject->Parent()) {
      Attach(*instance->gameObject, FindAnchor());
    }
    return instance;
  }

  // For an owner that has the parent at hand. The panel is stored in `panel` before it starts.
  template <class Panel>
  void CreateInto(Ref<Panel>& panel, GameObject* parent) const {
    const Ref<GameObject> object = CreateObject(parent);
    if (!object) return;
    panel = object->Add<Panel>();
    static_cast<Component&>(*panel).Start();
  }
  template <class Panel>
  Ref<Panel> Create(GameObject* parent) const {
    Ref<Panel> panel;
    CreateInto(panel, parent);
    return panel;
  }
  template <class Panel>
  Ref<Panel> CreateHidden(GameObject* parent) const {
    const Ref<Panel> panel = Create<Panel>(parent);
    if (panel) panel->Hide();
    return panel;
  }

  // For a mediator, which keeps its panels in slots and has a `LoadPanel` that scripts may replace. Both fill an empty
  // slot. They find the panel's class by its name, which spares a mediator the headers of its dozens of panels. A
  // recipe without a name takes that of the class. `Provide` also starts the panel; `Fill` doesn't, and gives the panel
  // only if it is new.
  template <class Panel, class Mediator>
  Ref<Panel> Provide(Ref<Panel>& slot, Mediator& mediator, GameObject* parent) const {
    if (const Ref<Component> made = Fill(slot, mediator, parent)) made->Start();
    return slot;
  }
  template <class Panel, class Mediator>
  Ref<Component> Fill(Ref<Panel>& slot, Mediator& mediator, GameObject* parent) const {
    if (slot) return nullptr;
    const PanelRecipe named = NamedAfter(typeid(Panel*));
    return AddClass(typeid(Panel*), &slot, mediator.LoadPanel(named.Key(), named.name, parent));
  }
  static std::string ClassName(const std::type_info& pointerType);

  // The single steps, for panels that do something in between. Without a parent the object stays at the top.
  Ref<GameObject> FindAnchor() const;
  Ref<GameObject> CreateObject(GameObject* parent) const;
  void Attach(GameObject& object, GameObject* parent) const;
  // Like `CreateObject`, but always on the UI's layer, and a missing template is left for the caller to report.
  Ref<GameObject> TryCreateObject(GameObject* parent) const;

 private:
  std::string Key() const { return key.empty() ? name + "_prefab" : key; }
  PanelRecipe NamedAfter(const std::type_info& pointerType) const;
  static Ref<Component> AddClass(const std::type_info& pointerType, void* slot, GameObject* object);
};
