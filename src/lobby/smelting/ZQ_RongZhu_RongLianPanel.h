#pragma once

#include <memory>
#include <vector>

#include "lobby/smelting/SmeltingPanel.h"
#include "net/Wire.h"
#include "net/records/lobby/SmeltingRecords.h"

class UIGrid;
class UILabel;
class UISlider;
class UISprite;

// A prop that can be melted, and how many of it the chosen amount of coins takes.
class RongZhu_PropItem : public SmeltingRow {
 public:
  RongLianPropConfig m_config;
  int MaxNum = 0;  // how many the player has
  int m_selectedNum = 0;
  Ref<UISprite> m_propSprite;
  Ref<UILabel> m_lab_PropNum;

  explicit RongZhu_PropItem(GameObject& row);
  void Reset(const RongLianPropConfig& config, int maxNum);
  void SetPropNumByZB(int zbNum);
  void UpdateView();
  int GetPropPrice() const { return m_config.PropValue; }
  int GetPropID() const { return m_config.PropID; }
  GameObject* GetSprObj() const;
};

// Melts props into casting coins, up to so many coins a day. The player chooses an amount of coins, in steps of what
// one of the chosen prop yields.
class ZQ_RongZhu_RongLianPanel : public SmeltingPanel {
 public:
  static inline Ref<ZQ_RongZhu_RongLianPanel> m_instance;

  Ref<UILabel> lab_Zb_Num;
  Ref<UILabel> lab_Tip_0;
  Ref<UILabel> lab_SelectNum;
  Ref<UILabel> lab_PlayerPropNum;
  Ref<UISprite> btn_RongLian;
  Ref<UISprite> btn_Close;
  Ref<UISprite> btn_Add;
  Ref<UISprite> btn_Sub;
  Ref<UISlider> slider_propNum;
  Ref<UISprite> spr_prop_Bg;
  Ref<UISprite> spr_Prop_Thumb;
  Ref<UISprite> spr_PlayerProp;
  Ref<UIGrid> propContent;

  int m_zhuBiNum = 0;     // coins that the player has
  int m_zhuBiMaxNum = 0;  // the most that a day yields
  int m_zhuBiNums = 0;    // what today has yielded
  int m_selectedZhuBi = 0;
  std::vector<RongLianPropConfig> m_configs;
  std::vector<std::shared_ptr<RongZhu_PropItem>> m_propItems;
  int m_currentSelectedPropIndex = 0;
  int m_sliderStep = 1;
  std::vector<RongLianPropData> m_lastSendReqData;

  // It is made hidden.
  static Ref<ZQ_RongZhu_RongLianPanel> GetInstance();
  // Two of the channels have no melting.
  static bool IsOffered();
  void Start() override;
  void OnEnable() override;
  void OnDisable() override;

  void Show() override;
  void Hide() override;
  void RefreshData(int zhuBiNum, int zhuBiMax, int zhuBiNums, const std::vector<RongLianPropConfig>& propConfigs);
  void ChangeSelectedNum(int n);
  void RongLian();
  void OnClick(GameObject& pressed) override;

  void SendRongLianPropReq(const std::vector<RongLianPropData>& data);
  void HandleRongLianInfo(int msgType, const Bytes& data);

 private:
  int Allowance() const { return m_zhuBiMaxNum - m_zhuBiNums; }
  RongZhu_PropItem* CurrentItem() const;
  void OnSliderReleased();
  void Choose(int index);
  void ChooseAmount(int coins);
  void TakeCoins(int count);
  void TakeBelongings();

  void UpdateView();
  void ShowSlider();
  void ShowButton(UISprite& button, const std::string& picture, bool possible);
};
