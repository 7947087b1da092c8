#pragma once

#include <memory>
#include <string>
#include <vector>

#include "ui/framework/PopUpPanel.h"

class SafeObjPropInfo;
class UIButton;
class UIInput;
class UILabel;
class UIScrollView;
class UISprite;
struct PropDescription;

// The safe box, which the server keeps. Gold goes in and out by a dialog of its own, a prop by a press on it: out at
// once, in by way of the present panel.
class ZQ_LbSafePanel : public PopUpPanel {
 public:
  // The check of the second password that is under way is for a deposit.
  static inline bool waitForOpen = false;

  Ref<UIButton> close_btn;
  Ref<UIButton> in_btn;
  Ref<UIButton> out_btn;
  Ref<UIButton> close_btn2;  // these two of the gold's dialog
  Ref<UIButton> ok_btn;
  Ref<UILabel> money_lab;
  Ref<UILabel> input_lab;
  Ref<UILabel> title_spr;
  Ref<UILabel> title_spr_2;
  Ref<UISprite> right_item;  // what the bag's cells are copied from, and the safe's
  Ref<UISprite> left_item;
  Ref<UIInput> input;
  Ref<GameObject> inandout_panel;
  Ref<UIScrollView> leftScrollView;   // the safe
  Ref<UIScrollView> rightScrollView;  // the bag

  bool autoOpen = false;  // it opens once the list of props has come
  bool m_bIsin = false;   // the dialog is for a deposit
  int selectItemId = -1;
  int selectType = -1;  // a `SafeObjPropInfo::Side`
  std::vector<int> safeItems;
  std::vector<int> playerItems;
  std::vector<std::shared_ptr<SafeObjPropInfo>> safeList;
  std::vector<std::shared_ptr<SafeObjPropInfo>> bagList;

  void Start() override;
  void ShowPanel();
  void AutoShowPanel();
  void HidePanel();
  void reFlashUI();
  void reFlashSafe();
  void reFlashBag();
  void CreateOnePageGoodsInfo();
  void createBagObj();
  void createSafeObj();
  void OnClick(GameObject& pressed) override;
  int GetSelectPropID() const { return selectItemId; }
  int getSelectPropType() const { return selectType; }
  // Whether today lies within the jigsaw activity, as the scripts ask.
  bool IsShowJigsawByTime();

 private:
  using Cells = std::vector<std::shared_ptr<SafeObjPropInfo>>;

  void AddCell(Cells& cells, int side, const UISprite& original, UIScrollView& view, Vec2 step, float left);
  static void Fill(Cells& cells, const std::vector<int>& ids, const Action& addCell);
  void OpenGoldDialog(bool isDeposit);
  void MoveGold();
  void PressCell(const SafeObjPropInfo& cell);
  void Withdraw(const PropDescription& prop);
  void Deposit(const PropDescription& prop);
};
