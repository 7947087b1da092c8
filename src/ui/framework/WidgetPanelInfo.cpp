/*
 * Turns a panel's description into a sorting order, a parent and a place under it.
 */
#include "ui/framework/WidgetPanelInfo.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIPanel.h"
#include "ui/framework/ClipPanel.h"

int WidgetPanelInfo::SortingOrder() const { return m_order * ClipPanel::kOrderStep; }

Ref<GameObject> WidgetPanelInfo::FindAnchor() const {
  const Ref<GameObject> anchor = Scene::Find(m_anchor.empty() ? "CenterAnchor" : m_anchor);
  return anchor || ZQ_GlobalData::GAME_STATE() != GameState::Game ? anchor : Scene::Find("GameUI (Clone)");
}

Ref<GameObject> WidgetPanelInfo::FindAnchorOfGameState() const {
  const GameState state = ZQ_GlobalData::GAME_STATE();
  return state == GameState::Lobby || state == GameState::Game ? FindAnchor() : nullptr;
}

void WidgetPanelInfo::Place(GameObject& object, GameObject* parent) const {
  if (parent) {
    // The local position and scale stay, so the template's own offsets count from the new parent.
    object.SetParent(parent, Keep::Local);
    // A camera that draws the parent's layer then draws the whole panel too.
    object.SetLayerOfTree(parent->layer);
  }
  // The template needs a draw panel on or below its root.
  const Ref<UIPanel> panel = object.GetBelow<UIPanel>();
  panel->useSortingOrder = m_useSettingOrder;
  panel->sortingOrder = SortingOrder();
}
