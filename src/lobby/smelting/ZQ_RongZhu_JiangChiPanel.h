/*
 * Declares one panel and the rows it lists. A row keeps its own copy of the TreasureConfig that
 * Reset is given, so GetPropID doesn't depend on the list handed to RefreshData staying alive. The
 * panel holds its rows in shared pointers, and the scroll positions of the first and last page
 * beside them.
 */
#pragma once

#include <memory>
#include <vector>

#include "lobby/smelting/SmeltingPanel.h"
#include "net/records/lobby/SmeltingRecords.h"

class UILabel;
class UIScrollView;
class UISprite;
class UITexture;

class RongZhu_JiangChi_Item : public SmeltingRow {
 public:
  TreasureConfig m_config;
  Ref<UISprite> m_propSprite;
  Ref<UILabel> m_propDes;
  Ref<GameObject> m_propBg;

  explicit RongZhu_JiangChi_Item(GameObject& row);
  void Reset(const TreasureConfig& config);
  void UpdateView();
  int GetPropID() const { return m_config.PropID; }
  // This is the row's background, not the sprite with the prop's picture.
  GameObject* GetSprObj() const { return m_propBg.Get(); }
};

// Shows what a draw can bring, three prizes to a line, and the chosen one large.
class ZQ_RongZhu_JiangChiPanel : public SmeltingPanel {
 public:
  static inline Ref<ZQ_RongZhu_JiangChiPanel> m_instance;

  Ref<UILabel> lab_GunName;
  Ref<UILabel> lab_JiangChiTip;
  Ref<UITexture> tex_Gun;
  Ref<UISprite> btn_Close;
  Ref<UISprite> btn_NextPage;
  Ref<UIScrollView> Content;

  std::vector<std::shared_ptr<RongZhu_JiangChi_Item>> m_propItems;
  int m_currentSelectedPropIndex = 0;
  Vec3 BeginPos{0};
  Vec3 EndPos{0};  // where the last page begins

  static Ref<ZQ_RongZhu_JiangChiPanel> GetInstance();
  void Start() override;

  void Show() override;
  void Hide() override;
  void RefreshData(const std::vector<TreasureConfig>& propConfigs);
  void SelectPropItem(int index);
  void OnClick(GameObject& pressed) override;

 private:
  void UpdateView();
  void ShowPrize(int propId);
};
