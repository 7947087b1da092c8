#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/content/Template.h"
#include "engine/widgets/layout/UIGrid.h"
#include "ui/framework/BasePanelNew.h"
#include "ui/framework/PanelRecipe.h"

class UIScrollView;
class UITexture;

// A row of a list, of which one at a time is marked.
class SmeltingRow {
 public:
  Ref<GameObject> m_itemObj;
  Ref<GameObject> m_propSelected;

  explicit SmeltingRow(GameObject& row);
  virtual ~SmeltingRow() = default;
  void Select();
  void Unselect();
  // Removes it from its list.
  void Release();
};

// What the panels share that the smelter opens over itself.
class SmeltingPanel : public BasePanelNew {
 public:
  Action CloseCallBack;                    // called once, when the panel closes or goes
  std::shared_ptr<Template> m_itemPrefab;  // of a row

  void Hide() override;
  void OnDestroy() override;

  // Below the panel of the player's guns, like the smelter itself. A missing template throws.
  template <class Panel>
  static Ref<Panel> Provide(Ref<Panel>& instance, const std::string& name) {
    if (!instance) PanelRecipe{.name = name, .z = kInFront}.CreateInto(instance, Root());
    if (!instance) throw std::runtime_error("Panel not found => " + name);
    return instance;
  }
  static GameObject* Root();
  static constexpr float kInFront = -80;

 protected:
  // Logs `complaint` when there is no such template.
  void LoadItem(const std::string& key, const std::string& complaint);
  // Gives the list so many rows. `prepare` is called with each new one.
  template <class Row, class Prepare>
  void FitRows(std::vector<std::shared_ptr<Row>>& rows, size_t count, GameObject& list, Prepare prepare) {
    if (!m_itemPrefab) throw std::runtime_error(Name() + " has no template for its rows");
    for (; rows.size() > count; rows.pop_back()) rows.back()->Release();
    while (rows.size() < count) {
      const Ref<GameObject> object = m_itemPrefab->Instantiate(&list);
      object->name = m_itemPrefab->name;
      prepare(*rows.emplace_back(std::make_shared<Row>(*object)));
    }
    list.Get<UIGrid>()->RepositionLater();
  }
  // Glides on by a page, but no farther than `end`.
  static void TurnPage(UIScrollView& list, float page, Vec3 end);
};

// The place of the row that has been pressed; -1 for anything else.
template <class Row>
int RowOf(const std::vector<std::shared_ptr<Row>>& rows, const GameObject& pressed) {
  const auto found = std::ranges::find_if(rows, [&](const auto& row) { return pressed.Is(row->GetSprObj()); });
  return found == rows.end() ? -1 : found - rows.begin();
}

// Whether `index` is one of the rows.
template <class Row>
bool HasRow(const std::vector<std::shared_ptr<Row>>& rows, int index) {
  return index >= 0 && index < std::ssize(rows);
}
