#pragma once

#include <memory>
#include <vector>

#include "ui/framework/BasePanel.h"

class UIAtlas;
class UIButton;
class UILabel;
class UISprite;
class UITexture;

// The cargo ship's order: the goods that it wants, the rewards to choose from, and its captain's hints. While the ship
// sails the order can be changed, and once it is in the goods can be delivered.
class ZQ_FPShipTaskPanel : public BasePanel {
 public:
  static constexpr const char* ON_SHIP_TASK_FINISH = "onShipTaskFinish";  // carries a list of `FishPetPropInfoDef`

  Ref<UIButton> close_btn;
  Ref<UISprite> close_bg_spr;
  Ref<UIButton> confirm_btn;
  Ref<UIButton> change_btn;
  Ref<UILabel> change_lab;
  Ref<UILabel> change_tips_lab;
  Ref<UILabel> time_lab;
  Ref<UILabel> hour_lab;
  Ref<UILabel> minute_lab;
  Ref<UILabel> second_lab;

  // Goods.
  std::vector<Ref<UISprite>> lisCostFishSpr;
  std::vector<Ref<UILabel>> lisCostFishLab;
  std::shared_ptr<UIAtlas> fishPetToolsAtlas;
  std::shared_ptr<UIAtlas> fishPetAtlas;

  // Rewards.
  std::vector<Ref<GameObject>> lisTransAward;
  std::vector<Ref<UISprite>> lisAwardPropSpr;
  std::vector<Ref<UILabel>> lisAwardPropLab;
  std::vector<Ref<UISprite>> lisAwardBgSpr;  // frames the chosen one
  Ref<UISprite> award_lab_spr;               // the caption over a single reward
  Ref<UISprite> chosen_award_lab_spr;        // and over several
  Ref<UISprite> select_spr;                  // these two ask for a choice
  Ref<UISprite> choose_tips_spr;
  Ref<GameObject> extra_award_part;
  Ref<UISprite> extra_award_spr;
  Ref<UILabel> extra_award_lab;
  Ref<UISprite> extra_award_bg_spr;

  // They sparkle on a changed order.
  std::vector<Ref<GameObject>> m_listEffIcon;
  std::vector<Ref<GameObject>> m_listEffAwardIcon;

  // Tool tips: for a name, and for the sources of a prop.
  Ref<UISprite> tips_spr;
  Ref<UISprite> tips_bg_spr;
  Ref<UILabel> tips_lab;
  Ref<UILabel> prop_tip_lab;
  Ref<UISprite> prop_tips_bg_spr;

  // The captain.
  Ref<UITexture> say_tex;
  Ref<GameObject> say_spr;
  Ref<UILabel> say_lab;
  int m_iTips = -1;

  void Start() override;
  void ShowPanel();
  void HidePanel();
  void OnGetNewTask() { HidePanel(); }
  void OnRefreshTask();

  void RefreshData();
  void CountGoods();
  void RefreshTime();
  void RefreshSay();
  void PlayTipsAnim();

  void TryFinishTask();
  void ConfirmChange();

  void OnClick(GameObject& pressed) override;
  void OnHover(GameObject& object, bool over) override;
  void OnPress(GameObject& object, bool down) override;

 private:
  void FindSlots();
  Ref<GameObject> AddSparkle(GameObject& parent);
  void ShowGood(int slot);
  void ShowRewards();
  void ShowReward(int slot, int propId, int count);
  void DressChangeButton();
  void ChooseReward(int slot);
  void AskForChoice(bool ask);
  void AskToChange();
  void HideTips();
  void ShowGoodTip(int slot);
  void ShowNameTip(const std::string& name, const Component& picture, Vec2 offset);
};
