#pragma once

#include <map>
#include <memory>
#include <vector>

#include "lobby/smelting/SmeltingPanel.h"
#include "net/Wire.h"
#include "net/records/lobby/SmeltingRecords.h"

class UIEffectController;
class UILabel;
class UIScrollView;
class UISprite;

// Wings on offer, with a small model of them.
class RongZhu_Shop_Item : public SmeltingRow {
 public:
  ShopConfig m_config;
  int m_position = 0;  // in the server's list, which may hold wings that aren't shown
  Ref<UISprite> m_itemName;
  Ref<UILabel> m_itemNum;
  Ref<GameObject> m_propBg;
  Ref<GameObject> m_wingPrefab;
  bool m_dirty = true;

  explicit RongZhu_Shop_Item(GameObject& row);
  void Reset(const ShopConfig& config);
  void UpdateView();
  int GetPropPrice() const { return m_config.Price; }
  int GetPropID() const { return m_config.PropId; }
  GameObject* GetSprObj() const { return m_propBg.Get(); }

 private:
  void ShowModel();
};

// Sells wings for crystal cores, and shows the chosen ones large.
class ZQ_RongZhu_ShopPanel : public SmeltingPanel {
 public:
  static constexpr int kNoRow = -1;
  static inline Ref<ZQ_RongZhu_ShopPanel> m_instance;

  Ref<UILabel> lab_JinHeNum;
  Ref<UILabel> lab_BtnContent;
  Ref<UISprite> btn_Close;
  Ref<UISprite> btn_NextPage;
  Ref<UISprite> btn_BuyItem;
  Ref<UIScrollView> ShopContent;
  Ref<GameObject> m_wingView;
  Ref<UIEffectController> m_wingViewEffectCtrl;

  int m_coreNum = 0;
  std::vector<std::shared_ptr<RongZhu_Shop_Item>> m_propItems;
  int m_currentSelectedPropIndex = kNoRow;
  int m_lastSelectedPropIndex = kNoRow;
  std::map<int, Ref<GameObject>> m_wingDic;  // the large models, by the wings' ids
  Vec3 m_beginPos{0};
  Vec3 m_endPos{0};

  static Ref<ZQ_RongZhu_ShopPanel> GetInstance();
  void Start() override;
  void OnEnable() override;
  void OnDisable() override;

  void Show() override;
  void Hide() override;
  void RefreshData(int coreNum, const std::vector<ShopConfig>& propConfigs);
  void SelectPropItem(int index);
  void OnClick(GameObject& pressed) override;

  // `index` is the position in the server's list.
  void SendExchangeCoreReq(int index);
  void HandleCoreExchangeInfo(int msgType, const Bytes& data);

 private:
  void AskToBuy();
  void TakeBalance();
  void UpdateView();
  void ShowWings(int wingId);
};
