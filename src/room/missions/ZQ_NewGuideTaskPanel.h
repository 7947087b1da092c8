#pragma once

#include <array>
#include <deque>
#include <memory>
#include <optional>

#include "net/records/room/MissionRecords.h"
#include "room/hud/top/ZQ_TopControlPanel.h"
#include "ui/framework/BasePanel.h"

class ClipPlayer;
class UIAtlas;
class UIButton;
class UILabel;
class UISprite;
class ZQ_GameGlobalParam;
class ZQ_GamePlayerNode;

// A task of the strip, and what it awards.
struct oneTaskInfo {
  int iAwardPropId = 0;
  int iAwardPropNum = 0;
  int iTaskType = GUIDE_TASK_NONE;
  int iKillFishType = 0;  // for `GUIDE_TASK_CATCH_KIND`
  int iKillFishNum = 0;   // or the bet to unlock
};

// Five tasks on a road of sweets in two rows. A small fish eats its way to the award of the current one, the first row
// to the right and the second one back.
class ZQ_NewGuideTaskPanel : public BasePanel, public TopControlInterface {
 public:
  static constexpr int kSlots = 5;
  static constexpr int kCandiesInARow = 14;

  Ref<GameObject> GuideTask;
  Ref<ClipPlayer> guideTaskAni;
  Ref<GameObject> GuideTaskBg;
  Ref<GameObject> m_transFish;
  Ref<ZQ_GamePlayerNode> mySelf;
  Vec3 m_vecFishStartPos{0};
  Vec3 m_vecFishBeginPos{0};
  float GUIDE_TASK_MOVE_LEN = 0;  // from there to the current slot; negative in the second row
  Vec3 m_vecFishDestPos{0};
  float fFishSpeed = 50;  // a second
  int m_iLineIndex = 1;
  int m_iCurTaskIndex = 0;
  bool m_bFishSwimming = false;
  bool m_bWaitForAni = false;
  int m_iCurTaskProgress = 0;  // percent
  std::deque<NewGuideTaskNotice> m_listNewGuideTaskNotice;
  std::optional<NewGuideTaskNotice> m_curProgress;
  std::array<Ref<UISprite>, kCandiesInARow> m_oneListFish;
  std::array<Ref<UISprite>, kCandiesInARow> m_TwoListFish;
  std::array<Ref<UISprite>, kSlots> m_spriGuideProp;
  std::array<Ref<UIButton>, kSlots> m_spriPropBtn;
  std::array<Ref<GameObject>, kSlots> m_listDianDian;  // mark the slots that are done
  std::array<oneTaskInfo, kSlots> m_listTaskInfo;
  std::deque<oneTaskInfo> m_listTaskInfoNext;  // wait for a free slot
  Ref<UISprite> awardspr_0;
  Ref<UISprite> awardspr_1;
  Ref<UISprite> awardspr_2;
  Ref<UISprite> awardspr_3;
  Ref<UISprite> awardspr_4;
  Ref<UISprite> tips;
  Ref<UILabel> taskinfolab;
  std::shared_ptr<UIAtlas> panelAtlas;
  bool m_bFirstProcess = false;
  Ref<ZQ_GameGlobalParam> globalParam;
  bool bStarted = false;

  void Start() override;
  void OnPress(GameObject& go, bool state) override;

  void TaskBegin(const NewGuideTaskBeginNotice& notice);
  void TaskProgress(const NewGuideTaskNotice& notice);
  void AddTask(const AddNewGuideTaskNotice& notice);
  void OnEffAniEnd();
  void ShowThisTop() override;
  void HideThisTop() override;
  void CheckTaskNotice();
  void ProgressBegin();
  void RefreshCandyState();
  void ProgressEnd();
  void TaskEnd();
  void UpdateCurTaskIndex();
  void testFunc();

 private:
  void Update() override;
  void BindRow(std::array<Ref<UISprite>, kCandiesInARow>& row, int first);
  void RefreshButtons(float fishX);
  void DropAward();
  void TakeNextTask();
  void GoToSlot(int slot);
  void LeaveRow(int lastSlot);
  void WaitForAnimation(double seconds);
  void ShowTask(int slot);
  void ShowTarget(UISprite& candy, const oneTaskInfo& task);
  void ShowTip(const oneTaskInfo& task);
  std::array<Ref<UISprite>, kCandiesInARow>& CurrentRow();
  float ButtonX(int slot) const;
  bool IsInFirstRow() const { return m_iLineIndex == 1; }
};
