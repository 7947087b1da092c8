#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "ui/framework/PopUpPanel.h"

class UISprite;
class UITexture;
class UIWidget;
class ZQ_GamePlayerNode;

// Congratulates a player who has just unlocked the entry bet of a higher room, and offers to go there.
class ZQ_NextRoomPanel : public PopUpPanel {
 public:
  enum class EnterType { BetValueReachAndGoldReachNext, GoldReachCurMax, BetValueReachCurMax };

  Ref<UITexture> moster_spr;  // the room's picture
  Ref<UISprite> roomname_spr;
  // The line for each `EnterType`.
  Ref<UISprite> congratulation;
  Ref<UISprite> hongyundangtou;
  Ref<UISprite> paobeishangxian;
  Ref<UIWidget> coins;
  Ref<UISprite> btn_spr;  // goes there
  Ref<UISprite> close_btn;

  Action closeCallBack;
  // Each of these two reasons is given once in a visit.
  bool m_bGoldReachMaxFirstTime = true;
  bool m_bBetValueReachMaxFirstTime = true;
  // The ladder of rooms, and the names of their pictures.
  std::vector<int> m_arrShowRoomType;
  std::vector<std::string> m_roomNameList;
  Ref<ZQ_GamePlayerNode> myPlayTemp;

  void Start() override;
  // The callback runs if the advice is shown and turned down.
  void CheckIfNextRoom(Action callBack = {});
  void ShowPanel(int iRoomIndex, EnterType enterType, Action callBack = {});
  void CheckOtherGoldReachMax(int64_t AddGoldNum);
  void SwitchCongratulationText(const Ref<UISprite>& line);
  void Hide() override;
  void OnClick(GameObject& go) override;
  void CallScaleTween(WidgetTween& tween) override;

 private:
  // False when that reason has been given before.
  bool ShowReason(EnterType enterType);
  void ShowRoom(const std::string& name);
};
