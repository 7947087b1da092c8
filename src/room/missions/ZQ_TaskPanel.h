#pragma once

#include <array>
#include <memory>

#include "net/records/room/MissionRecords.h"
#include "room/hud/top/ZQ_TopControlPanel.h"
#include "room/net/RoomModels.h"
#include "ui/framework/BasePanel.h"

class UILabel;
class UITexture;

// The card of goals at the top of a room: in the matches the timed mission, and in the classic rooms the newcomer's
// tasks, which follow one another.
class ZQ_TaskPanel : public BasePanel, public TopControlInterface, public RoomModels {
 public:
  static constexpr int kRows = 3;
  enum Mode : int { MATCH_MISSION = -1, NEWCOMER_TASK = 1 };
  enum Step : int { SHOWN = -1, COMPLETE, CLAIMABLE, CLAIMED };

  // The mission's card
  Ref<UILabel> award_point_lab;
  std::array<Ref<UISprite>, kRows> m_TaskFishSprs;
  std::array<Ref<UILabel>, kRows> m_CurFishLabs;
  std::array<Ref<UILabel>, kRows> m_NeedFishLabs;
  std::array<Ref<UILabel>, kRows> m_slashLabs;
  bool canShowPanel = true;
  Ref<GameObject> eff_task_show;
  Ref<UITexture> bg_glow;
  Ref<AlphaTween> eff_tweenAlp_glow;
  Ref<PositionTween> eff_tweenPos_show;
  bool sendingMsg = false;
  std::shared_ptr<MissionStart> m_CurTask;
  Ref<UILabel> time_lab;
  Ref<GameObject> Task;
  Ref<GameObject> eff_add_jifen;
  int m_iTimeLimit = 0;  // seconds left

  // The newcomer's card
  Ref<GameObject> NewPlayerTask;
  Ref<UILabel> awardNumLab;
  Ref<UISprite> awardSpr;
  Ref<UISprite> lottSpr;
  Ref<UILabel> taskNumLab;
  Ref<UILabel> curNum_lab;
  Ref<UILabel> needNum_lab;
  Ref<UISprite> awardFishBar;
  Ref<UISprite> compelete_spr;
  Ref<ScaleTween> compelete_sprShow;
  bool isCompeleteSprShow = false;
  Ref<UISprite> click_getAward_btn;
  Ref<GameObject> taskText;
  Ref<GameObject> normalObj;
  Ref<GameObject> eff_JL_TX;
  Ref<GameObject> prop_guide;  // points at the skill that the task asks for
  int isNewPlayerTask = MATCH_MISSION;
  int newPlayerTaskStep = SHOWN;
  int isGoToShowPanel = -1;  // 1 while the next task is on its way in
  bool bMoneyGuide = false;
  int iAutoGetAwardId = 0;
  bool bIsWaitingAutoGet = false;
  bool bStarted = false;
  Vec3 newPlayerTaskPos{0};
  Ref<PositionTween> m_newPlayerTaskTweenPosition;
  Ref<GameObject> newPlayer_btn;
  bool m_bCurExtend = false;
  bool IsShowPlayerTask = false;

  void Start() override;
  void OnClick(GameObject& go) override;
  void MissionInit(GameObject& card);
  void ShowPanel();
  void HidePanel();
  void TaskEnd();
  void BossCome();
  void BossGone();

  // The matches' missions
  void MatchAdjust();
  void TaskBegin();
  void CheckTaskProcess();
  void OnTaskSuccess();
  void OnTaskFailed();
  void ShowAddPointEff();
  void UpdateTime();
  void MatchOver();

  // The newcomer's tasks
  void NewPlayerTaskAdjust();
  void StartNewPlayerTask();
  void UpdateNextTask();
  void laterCallIn();
  void onNewPlayerTaskUpdate();
  void HandleExtend(bool extend);
  void RefreshUI();
  void ChangeToGetAward();
  void GetAwardShowUp();
  void getAwardBtn(bool needPushNewer);
  void onGetAward();
  void onDropAward();
  bool GetIsMoneyGuide() const;
  void ShowThisTop() override;
  void HideThisTop() override;

 private:
  void ForgetMission();
  void SetStamp(bool shown);
  bool MayShowTask() const;
  bool IsComplete() const;
  bool GivesTicket() const;
  void ShowTaskText();
  void PointAtSkill();
  void ShowProgress();
  void ShowAward();
  void LogGlow();
  void ClaimByItself();
};
