#pragma once

#include "ui/framework/BasePanel.h"

class UIButton;
class UILabel;
class UISprite;
class UITexture;
struct AquariumOwner;

// On a visit: whose aquarium this is, the way to the next one of the same list, and the way home.
class ZQ_FPFriendPanel : public BasePanel {
 public:
  static constexpr const char* FP_RETURN_SELF = "fpReturnSelf";

  Ref<UITexture> portrait_tex;
  Ref<UILabel> name_lab;
  Ref<UILabel> charm_lab;
  Ref<UILabel> lv_lab;
  Ref<UISprite> help_spr;  // for a friend
  Ref<UILabel> help_lab;
  Ref<UISprite> rank_spr;  // for a player of the ranking
  Ref<UILabel> rank_lab;
  Ref<UIButton> left_btn;
  Ref<UIButton> right_btn;
  Ref<UIButton> return_btn;
  Ref<UIButton> message_btn;
  int m_iMaxVisitNum = 0;  // the last index of the list

  void Start() override;
  void DisplayFriend();
  void RefreshHelp();

  void OnClick(GameObject& pressed) override;

 private:
  void ShowOwner(const AquariumOwner& owner, int listLength);
  void StepBy(int step);
  void GoHome();
};
