#pragma once

#include "room/hud/LeftActColumn.h"
#include "room/hud/top/ZQ_SmallBtnContainer.h"
#include "ui/framework/BasePanel.h"

class UILabel;
class ZQ_GamePlayerNode;

// The fold-out at the left of the room with the player's award pool, which leads to the lottery. The newcomer's task
// and the buttons of the two matches stand with it.
class ZQ_AwardPoolPanel : public BasePanel {
 public:
  Ref<UISprite> control;          // the handle
  Ref<UISprite> contain;          // what folds out
  Ref<UISprite> needFishContain;  // shown while award fish are short
  Ref<UISprite> awardFishBar;
  Ref<UILabel> award_fish_lab;
  Ref<UILabel> click_lott_lab;
  Ref<UILabel> gold_num_lab;
  Ref<UILabel> curAwardFishNum_lab;
  Ref<UILabel> needAwardFishNum_lab;
  Ref<GameObject> eff_Award;

  Ref<UISprite> match_spr;
  Ref<UISprite> curState_spr;
  Ref<UISprite> free_match_spr;
  Ref<UISprite> free_curState_spr;
  Ref<PositionTween> m_tweenPosMatch;

  Ref<UILabel> cur_task_lab;
  Ref<UILabel> need_task_lab;
  Ref<UILabel> task_name_lab;
  Ref<UILabel> click_task_lott_lab;
  Ref<UISprite> task_progress_spr;
  Ref<UISprite> taskContain;
  Ref<GameObject> eff_newerTask;

  std::shared_ptr<ZQ_SmallBtnContainer::BtnUnionInfo> unionButton;  // only scripts set it
  bool m_bCurExtend = false;
  int m_iCurGoldNumInLab = 0;
  int m_iShowGoldNum = 0;  // where the count ends
  int m_iAddGoldOnce = 0;
  bool bStarted = false;

  void Start() override;
  void Init();
  void BindLuaScript();
  void OnDestroy() override;

  void HandleExtend(bool bIsExtend);
  void HideAwardPool();
  void UpdateAwardPool();
  void UpdateGoldNum();
  bool ShowPoChanGuide();  // false when no draw is possible

  void ShowNewerTaskOrMatch();
  void UpdateNewerTaskProgess();

  void OnPress(GameObject& go, bool pressed) override;
  void OnClick(GameObject& go) override;
  void ClickMatchButton();
  void SetCurMatchStatus(int iStatus);
  void SetFreeMatchCurStatus(int iStatus);
  void StopMatchTween();

  void MatchAdjust();
  void PowerAdjust();
  void FastMatchAdjust();
  void FreeMatchAdjust();

 private:
  bool CanDraw() const;
  void PlayFolding(bool outward);
  void ShowFishCaught();
  void OpenLottery();
  void OpenMatch();
  void OpenFreeMatch();
  void HidePool();

  LeftActColumn column_;
  Ref<GameObject> newerTask_;
};
