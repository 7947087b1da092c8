#pragma once

#include <array>
#include <memory>

#include "ui/framework/PopUpPanel.h"

class UILabel;
class UISprite;
class UITexture;
class ZQ_GamePlayerNode;
struct LottAttribute;

// The award-fish lottery: the player's pool, the level that its gold has reached, and the six prizes of each level.
class ZQ_LottPanel : public PopUpPanel {
 public:
  static constexpr int kTabs = 6;
  static constexpr int kPrizes = 6;

  Ref<UILabel> confirmLottLev_lab;  // what the bar below it leads to
  Ref<UISprite> awardProgressBg_spr;
  Ref<UISprite> progress_spr;
  Ref<UILabel> curGoldNum_lab;
  Ref<UILabel> confirmTip_lab;
  Ref<UILabel> confirmTip_lab2;  // for the levels that the pool has passed
  Ref<UILabel> curProgressNum_lab;
  Ref<UILabel> needProgressNum_lab;
  Ref<UISprite> confirm_btn;
  Ref<UISprite> cancel_btn;
  Ref<GameObject> m_objTopObj;
  Ref<GameObject> m_objCenterObj;
  Ref<GameObject> m_objAwardObj;
  Ref<GameObject> m_objBg;
  Ref<UITexture> select_eff;
  std::array<Ref<UISprite>, kTabs> m_arrLottSpr;
  std::array<Ref<UILabel>, kTabs> m_arrLottTextSpr;
  std::array<Ref<UISprite>, kPrizes> m_arrPropBg;
  std::array<Ref<UISprite>, kPrizes> m_arrPropSpr;
  std::array<Ref<UILabel>, kPrizes> m_arrPropNumLab;
  int m_iShowLottLev = -2;
  Ref<GameObject> m_objPropDesTip;
  Ref<UILabel> PropTitle;
  Ref<UILabel> PropDes;
  std::shared_ptr<LottAttribute> tLottAttribute;  // of the shown level
  Ref<ZQ_GamePlayerNode> playerNode;

  ZQ_LottPanel();
  void Start() override;

  void ShowPanel();
  void OnCatchAwardFish();
  void UpdateLottData();
  void SetLottLevl(int iLevel);
  void SetLottProgress(int iLevel);

  void OnClick(GameObject& go) override;
  void OnConfirm();
  void GoToChooseLott();
  void ShowTip(int iIndex);
  void HideTip();

  // The ends of the row of tabs have pictures of their own.
  static int GetSpriteUse(int iIndex);
  static int getSpriteDiffer(int iIndex);
  static std::string GetLottLevelText(int iIndex);
  static void SetNormalText(UILabel& label);
  static void SetSpecialText(UILabel& label);
  static void SetSelectText(UILabel& label);

 private:
  int ReachedLevel() const;
  int HighestLevel() const;
  int FirstLevel() const;  // the gun's owners are spared the lowest
  bool HasEnoughFish() const;
  void ShowTabs();
  void ShowPrizes();
  void ShowProgress(const std::string& goal, int64_t current, int64_t needed, bool inGold);
};
