#pragma once

#include <array>
#include <memory>
#include <string>
#include <vector>

#include "ui/framework/PopUpPanel.h"

class ObjPropInfo;
class UIButton;
class UIGrid;
class UILabel;
class UIPanel;
class UIScrollView;
class UISlider;
class UISprite;
struct PropDescription;

// The backpack: a grid of the player's props, and beside it what the chosen one is and what can be done with it.
class ZQ_LbBackPackPanel : public PopUpPanel {
 public:
  static constexpr int m_iPropNormalCol = 4;
  static constexpr int m_iPropNormalRow = 4;

  Ref<UIGrid> goodsTable;
  Ref<GameObject> singleGoods;  // what the cells are copied from
  Ref<UIPanel> goodsShowPanel;  // scrolls the grid
  Ref<UISlider> scrollBar;
  Ref<GameObject> show_detail;
  Ref<UILabel> goods_name_lab;
  Ref<UILabel> goods_des_lab;
  Ref<UILabel> goods_time_lab;
  Ref<UILabel> skill_level_lab;
  Ref<UISprite> select_prop_spr;
  Ref<UIButton> BtnUse;
  Ref<UIButton> BtnSell;
  Ref<UIButton> BtnDecompose;
  Ref<UIButton> BtnPresent;
  Ref<UIButton> BtnExchange;
  Ref<UIButton> BtnLearn;
  Ref<UIButton> BtnMerge;
  Ref<UIButton> BtnMail;
  Ref<UIButton> BtnEffective;  // on the coupon that is chosen already
  Ref<UIButton> close_btn;
  Ref<GameObject> btnUse_redPoint;
  Ref<UISprite> BtnPresent_Spri;  // the captions of these two are pictures
  Ref<UISprite> BtnMail_Spri;

  std::vector<std::shared_ptr<ObjPropInfo>> m_listObjPropInfo;  // every cell that was ever needed
  std::vector<int> m_listPropID;                                // what the first of them show
  int m_iSelectPropID = 0;
  uint32_t m_iSelectUUID = 0;
  int m_iSelectIndex = 0;
  bool needUpdateFrame = true;  // false while a merge plays, whose counts are to change only at its end
  int openTime = 0;             // the list starts at its top only the first time
  std::array<Vec3, 3> m_vecBtnPos{{{-378, -253, 0}, {-274, -253, 0}, {-170, -253, 0}}};
  int m_iTimeEvent = 0;
  bool needAutoOpen = false;  // it opens once the lists of props and weapons have come

  void Start() override;
  void SetVisible(bool bVisible);
  void OnPress(GameObject& object, bool down) override;
  void OnClick(GameObject& pressed) override;
  int GetOnePagePropNum() const { return m_iPropNormalCol * m_iPropNormalRow; }

  // Lists what the player has now. `bIntiPosition` is for the opening.
  void RefrushPropInfo(bool bIntiPosition);
  void jumpToStart();
  void laterShow();
  void ChooseFisrtGoods();

  // _Detail.cpp
  int GetSelectPropID() const { return m_iSelectPropID; }
  uint32_t GetSelectUUID() const { return m_iSelectUUID; }
  void SelectProp(int iPropID, uint32_t iUUID, bool bAuto);
  void HideChoosePropShowInfo();
  void SetBtnShow(int iPropID, uint32_t iUUID);
  std::string GetTimeLabel(int lastTime);
  bool IsOverdue(int lastTime);
  void seasonCoupsProcess(int propId);

  // _Actions.cpp: what an alert's confirmation sends.
  void ConfirmSell();
  void ComfirmDecompose();
  void checkLearnBtn();
  void ComfirmExchangeVB();

  // The fewest pieces of a prop that is given away in batches.
  static int GetSendCount(int propId);
  // What the player has of a prop. All prop boxes count as one.
  static int CountOf(int propId);

 private:
  enum class Sending { Present, Mail };

  void Update() override;
  UIScrollView& View() const;
  void ScrollByBar();
  void AddCell();
  void ListProps();
  bool SelectionIsGone() const;

  void ShowText(const PropDescription& prop);
  void ShowIcon(const PropDescription& prop);
  void ShowExpiry();
  std::vector<Ref<UIButton>> ButtonsOf(const PropDescription& prop) const;

  void Sell(const PropDescription& prop);
  void Send(const PropDescription& prop, Sending kind);
  void StartSending(bool needsPassword);
  void Use(const PropDescription& prop);
  void UseByRule(const PropDescription& prop);
  void UseHammerParts();
  void OpenGuns();
  void Decompose(const PropDescription& prop);
  void Learn(const PropDescription& prop);
  void Merge(const PropDescription& prop);
  void ExchangeCoins();
};
