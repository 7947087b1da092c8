#pragma once

#include "ui/framework/BasePanel.h"

class UIButton;
class UILabel;
class UISprite;

struct GameGetAwardStruct {
  static constexpr int kNothingFlies = 3;

  int type = 0;
  std::vector<int> awardId;  // 0 is gold
  std::vector<int64_t> awardNum;
};

// Shows what the player has been given in the room, and flies it to the seat when that is confirmed. Of more than eight
// awards it shows the first, and flies all. Only scripts make it.
class ZQ_GameGetAwardPanel : public BasePanel {
 public:
  Ref<UIButton> confirm_btn;
  Ref<UISprite> award_spr0, award_spr1, award_spr2, award_spr3, award_spr4, award_spr5, award_spr6, award_spr7;
  Ref<UILabel> award_num_lab_0, award_num_lab_1, award_num_lab_2, award_num_lab_3;
  Ref<UILabel> award_num_lab_4, award_num_lab_5, award_num_lab_6, award_num_lab_7;
  Ref<UISprite> mask;
  std::vector<Vec3> oldPos;  // of the slots in the template: two rows of four
  std::vector<Ref<GameObject>> awardList;
  std::vector<Ref<UISprite>> awardSprs;
  std::vector<Ref<UILabel>> awardLabs;
  std::vector<Vec3> sprPos;  // of the slots as they are laid out
  int m_iLottType = 0;
  std::vector<int> m_iAwardId;
  std::vector<int64_t> m_iAwardNum;
  Ref<GameObject> m_effCaidai;  // the confetti
  int bangBangBangIndex = 0;    // the next slot to pop in
  bool bStarted = false;
  Callback<void()> completeFun;

  void Start() override;
  void Display(const GameGetAwardStruct& getAward, Callback<void()> complete);
  void showSingle();
  void ShowNum();
  void ShowReceive();
  std::string getSprLink(int id) const;

  void OnClick(GameObject& go) override;
  void addPropGeneralInfo(int id, int64_t amount, Vec3 start);
  void Complete();
  void OnLottOver();
  void HidePanel();

 private:
  int AwardCount() const;
  int ShownCount() const;
  void LayOut();
  void PlaceRow(int row, int firstSlot, int count);
};
