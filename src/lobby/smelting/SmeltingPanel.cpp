/*
 * Holds what the smelter's lists and panels share: marking and removing rows, reporting the close,
 * loading the row's template and paging.
 */
#include "lobby/smelting/SmeltingPanel.h"

#include "assets/AssetsUtil.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "trade/guns/ZQ_GunSystemPanel.h"

SmeltingRow::SmeltingRow(GameObject& row) : m_itemObj(&row), m_propSelected(row.FindDeep("spr_Selected")) {}

void SmeltingRow::Select() {
  REPLACEABLE(this);
  m_propSelected->SetActive(true);
}

void SmeltingRow::Unselect() {
  REPLACEABLE(this);
  m_propSelected->SetActive(false);
}

void SmeltingRow::Release() {
  REPLACEABLE(this);
  m_itemObj->Destroy();
}

void SmeltingPanel::Hide() {
  BasePanelNew::Hide();
  // The callback is taken out before it runs, so neither a nested `Hide` nor the later `OnDestroy`
  // calls it again.
  std::exchange(CloseCallBack, {})();
}

void SmeltingPanel::OnDestroy() { std::exchange(CloseCallBack, {})(); }

void SmeltingPanel::LoadItem(const std::string& key, const std::string& complaint) {
  if (AssetsUtil::ContainsKey(key)) m_itemPrefab = AssetsUtil::GetAsset<Template>(key);
  if (!m_itemPrefab) Log::Error("{}", complaint);
}

GameObject* SmeltingPanel::Root() { return ZQ_GunSystemPanel::GetInstance()->root; }

void SmeltingPanel::TurnPage(UIScrollView& list, float page, Vec3 end) {
  constexpr float kSpringStrength = 8;
  const Vec3 next = list.gameObject->LocalPosition() + Vec3(0, page, 0);
  // A list moves on as its y grows: from 100 with a page of 300 and an end at 350, it stops at 350
  // instead of 400.
  list.SpringTo(next.y > end.y ? end : next, kSpringStrength);
}
