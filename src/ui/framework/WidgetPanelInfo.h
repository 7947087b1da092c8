#pragma once

#include <string>

#include "engine/scene/GameObject.h"

// Where a panel's template is, and where the panel is to stand.
struct WidgetPanelInfo {
  std::string m_assetKey;
  int m_order = 0;
  std::string m_anchor = "CenterAnchor";
  bool m_useSettingOrder = false;

  explicit WidgetPanelInfo(const std::string& assetKey) : m_assetKey(assetKey) {}
  // The order counts only together with `useSettingOrder`.
  WidgetPanelInfo(const std::string& assetKey, int order, const char* anchor)
      : m_assetKey(assetKey), m_anchor(anchor) {}
  WidgetPanelInfo(const std::string& assetKey, int order, bool useSettingOrder)
      : m_assetKey(assetKey), m_order(useSettingOrder ? order : 0), m_useSettingOrder(useSettingOrder) {}

  int SortingOrder() const;
  // In a room, its interface stands in for a missing anchor.
  Ref<GameObject> FindAnchor() const;
  // The same in the lobby and in a room, and none anywhere else.
  Ref<GameObject> FindAnchorOfGameState() const;
  // Puts the object under the parent, if there is one, and gives its first draw panel the order.
  void Place(GameObject& object, GameObject* parent) const;
};

// Where the template of something that is no panel is.
struct WidgetPrefabInfo {
  std::string m_assetPath;
};
struct UIPrefabInfo {
  std::string m_assetPath;
};
