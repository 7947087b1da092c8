#pragma once

#include <array>
#include <memory>
#include <vector>

#include "lobby/welfare/TaskList.h"
#include "net/records/lobby/GetAwardStruct.h"
#include "net/records/lobby/TaskKind.h"
#include "ui/framework/PopUpPanel.h"

class ClipPlayer;
class ShowTaskInfo;
class UIAtlas;
class UIGrid;
class UILabel;
class UIScrollView;
class UISprite;
class UITexture;
class UIWidget;

// The welfare centre's page of the day's and the week's tasks. Finished tasks give points, which open four boxes in
// turn. The lists come from the global state, which the lobby's command has brought up to date before this panel hears
// of it.
class ZQ_LbTaskPanel : public PopUpPanel, public TaskKind {
 public:
  Ref<UIScrollView> taskShowPanel;
  Ref<UIGrid> taskgrid;
  Ref<UISprite> task_render;
  Ref<UITexture> loading_tex;
  Ref<UILabel> myActPt;
  Ref<UILabel> point_des_spr_total_lab;
  Ref<UISprite> boxProgressBar;
  Ref<UISprite> daily_task_bg_spr;
  Ref<UISprite> week_task_bg_spr;
  Ref<UISprite> daily_task_lab_spr;
  Ref<UISprite> week_task_lab_spr;

  int m_iCurShowTask = -1;   // 0 for the day's tasks, 1 for the week's
  int m_iDailyGetData = -1;  // these two are 1 once the server has told of the tasks
  int m_iWeekGetData = -1;
  int curCanGetDailyAward = 0;  // what waits to be claimed
  int curCanGetWeekAward = 0;
  int isSendMsg = -1;  // the box that is being claimed
  GetAwardStruct lastAward;
  std::vector<Vec3> lastPos;  // from where the claimed awards set out, on the layer that they fly on
  std::shared_ptr<UIAtlas> atlasAb;
  std::vector<std::shared_ptr<ShowTaskInfo>> m_listShowTaskInfo;

  // The bar's widths: box i has the stretch from the number at 2i to the next.
  std::array<int, 2 * TaskList::kBoxes> boxBar{0, 120, 145, 240, 280, 375, 415, 530};
  int targetLength = 0;
  int fackCurLength = 0;
  int everyLength = 0;
  int tagetPesent = 1;  // the steps in which the bar moves

  void Start() override;
  void OnDestroy() override;
  void UpdateTabBtnShow();
  void Display();
  void HidePanel();
  // With the whole centre: their leave tweens would still cover where the player is led.
  void HideAtOnce();
  void changeShowTaskStats(int num);
  void changeTab(int nextState);
  void InitData(int showType);
  // Counts what can be claimed on that view, and shows it if it is the present one. `reflashType` 0 sorts its rows
  // anew.
  void reflash(int reflashType, int showType);
  void UpdateHongDian();
  void OnClick(GameObject& pressed) override;
  void OnPress(GameObject& object, bool down) override;
  void onTaskGoToComplete(int taskType, int taskParams);
  void ReceiveTaskAward(const std::vector<int>& iAwardId, const std::vector<int>& iAwardNum, int isBox);

  // Rows.
  bool IsDailyTaskRenderShow(const INewTaskMsg& task) const;
  bool IsWeekTaskRenderShow(const INewTaskMsg& task) const;
  // Below 0 when the first comes first.
  static int sortNewDailyTaskMsg(const INewTaskMsg& first, const INewTaskMsg& second);
  static int sortNewWeekTaskMsg(const INewTaskMsg& first, const INewTaskMsg& second);
  void CreateObjTaskInfo(int taskType);
  void resetPos();

  // _Boxes.cpp
  void slowGlow();
  void delayEffFun();
  void delayOpen();

 private:
  struct Box {
    Ref<GameObject> closed;
    Ref<UIWidget> opened;
    Ref<GameObject> burst;
    Ref<ClipPlayer> opening;
    Ref<RotationTween> shake;
    Ref<GameObject> mark;
    Ref<UILabel> points;
    Ref<GameObject> tip;
    Ref<GameObject> glow;
    Ref<GameObject> rays;
  };

  void Update() override;
  TaskList Shown() const { return TaskList(m_iCurShowTask > 0); }
  bool IsShown(bool isWeekly, const INewTaskMsg& task) const;
  bool HasRow(bool isWeekly, const INewTaskMsg& task) const;
  void ShowLoading(bool isLoading);
  void AskForTasks();
  void ShowRows(const TaskList& list);
  void RefreshRows();
  void ClickRow(const ShowTaskInfo& row);
  void Fly(int awardId, int awardNum);

  void FindBoxes();
  void ShowBoxes(const TaskList& list);
  void RestBox(const Box& box);
  void AimBar(const TaskList& list);
  int BarWidthFor(const TaskList& list) const;
  int LeastBarWidth() const;
  void SetBarWidth(int width);
  void PlayBoxSound();
  void ClickBox(int box);
  void PresentBox();
  bool IsClaimingBox();

  std::array<Box, TaskList::kBoxes> boxes_;
  bool isLoading_ = false;
  int dayEnd_ = 0;  // of the day whose tasks it has asked for
};
