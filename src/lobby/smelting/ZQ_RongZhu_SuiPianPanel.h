#pragma once

#include <memory>
#include <vector>

#include "lobby/smelting/SmeltingPanel.h"
#include "net/Wire.h"
#include "net/records/lobby/SmeltingRecords.h"
#include "requests/AwaitedReply.h"

class UILabel;
class UIScrollView;
class UISprite;
class UITexture;

// A gun on offer for its fragments.
class RongZhu_Fragment_Item : public SmeltingRow {
 public:
  FragmentConfig m_config;
  Ref<UILabel> m_itemName;
  Ref<UILabel> m_itemData;
  Ref<UITexture> m_texGun;
  Ref<GameObject> m_propBg;
  Ref<GameObject> m_btn;
  Ref<UISprite> m_fragmentIcon;
  Ref<UILabel> m_btnContent;
  int m_fragmentNum = 0;  // that the player had at the last update

  explicit RongZhu_Fragment_Item(GameObject& row);
  void Reset(const FragmentConfig& config);
  void UpdateView();
  int GetFragmentNum() const { return m_fragmentNum; }
  int GetPrice() const { return m_config.Price; }
  int GetPropID() const { return m_config.PropId; }
  GameObject* GetSprObj() const { return m_propBg.Get(); }
  GameObject* GetBtnObj() const { return m_btn.Get(); }
};

// Exchanges fragments of guns for the guns, which last some days.
class ZQ_RongZhu_SuiPianPanel : public SmeltingPanel {
 public:
  static inline Ref<ZQ_RongZhu_SuiPianPanel> m_instance;

  Ref<UIScrollView> Content;
  Ref<UISprite> btn_Close;

  std::vector<std::shared_ptr<RongZhu_Fragment_Item>> m_propItems;
  int m_currentSelectedPropIndex = -1;  // of the last exchange
  bool m_runnning = false;              // an exchange is under way, and no press counts

  static Ref<ZQ_RongZhu_SuiPianPanel> GetInstance();
  void Start() override;
  void OnEnable() override;
  void OnDisable() override;

  void Hide() override;
  void RefreshData(const std::vector<FragmentConfig>& propConfigs);
  void OnClick(GameObject& pressed) override;

  void SendExchangeReq(int index);
  void HandleFragmentExchangeInfo(int msgType, const Bytes& data);

 private:
  void AskToExchange(int index);
  void Update() override;
  void StopRunning();
  void TakeBelongings();
  void UpdateView();

  AwaitedReply awaited_;
};
