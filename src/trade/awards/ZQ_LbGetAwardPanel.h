#pragma once

#include <string>
#include <vector>

#include "net/records/lobby/GetAwardStruct.h"
#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/BasePanel.h"

class UILabel;
class UISprite;
class UITexture;

// The festive way to show up to ten awards, with streamers, which scripts use. Like the award pop-up, it credits
// nothing.
class ZQ_LbGetAwardPanel : public BasePanel {
 public:
  Ref<UISprite> mask;
  Ref<UITexture> result_bg;
  Ref<UISprite> confirm_btn;
  // The three notices: a bonus in percent, gold that was made up, and weapons that became fragments.
  Ref<UISprite> xianglu_bg;
  Ref<UILabel> xianglu_add_num_lab;
  Ref<UISprite> zhanhun_bg;
  Ref<UILabel> zhanhun_add_num_lab;
  Ref<UISprite> weapon_convert_bg;
  Ref<GameObject> m_effCaidai;
  std::vector<Ref<GameObject>> awardList;
  std::vector<Ref<UISprite>> awardSprs;
  std::vector<Ref<UILabel>> awardLabs;
  std::vector<Ref<UISprite>> awardBgs;

  Vec3 m_v3CenterPos{0, 17, 0};
  int distance = 0;
  int m_iLottType = 0;
  std::vector<int> m_iAwardId;
  std::vector<int> m_iAwardNum;
  std::vector<Vec3> sprPos;
  bool bStarted = false;
  MessageCallBack completeFun;

  void Start() override;
  void Display(const GetAwardStruct& getAward, MessageCallBack complete, bool showItemAnim);
  static std::string getSprLink(int propId);
  Routine PlayItemAnim();
  void OnClick(GameObject& go) override;
  void addPropGeneralInfo(int propId, int64_t propNum, Vec3 startPos);
  void OnLottOver();
  void Complete();
  void HidePanel();

 private:
  void ShowNotice(const GetAwardStruct& award);
  void LayOut();
  void FillSlot(size_t slot);
  void ShowSlots(size_t count);
  void FlyInLobby();
  void FlyInRoom();
};
