#pragma once

#include <memory>
#include <string>

#include "engine/lua/LuaTable.h"
#include "lobby/welfare/WelfareRow.h"

class UIAtlas;
struct INewTaskMsg;
struct NewWeekTaskConfig;

// One row of the task page. The script "LL_TaskFuncs" may know more kinds of tasks than the tables here.
class ShowTaskInfo : public WelfareRow {
 public:
  enum View { kDaily = 1, kWeekly = 2 };

  Ref<UILabel> award_num_lab;
  Ref<UISprite> award_spr;
  Ref<UISprite> award_spr_load;  // this and `tag_spr_load` show pictures of the downloaded atlas
  Ref<UISprite> content_spr;
  Ref<UILabel> progress_lab;
  Ref<UISprite> progress_spr;
  Ref<UILabel> point_award_lab;
  Ref<UISprite> point_des_spr;
  Ref<UISprite> tag_spr;
  Ref<UISprite> tag_spr_load;
  Ref<UISprite> lott_spr;
  Ref<UISprite> arrow_up_spr;
  Ref<UISprite> task_render;

  Ref<GameObject> m_UnitObj;
  int m_iTaskId = 0;
  int m_iTaskType = 0;  // the view of the last refresh
  int subTaskType = 0;  // the kind of task that it shows
  std::shared_ptr<UIAtlas> abAtlas;

  LuaTable luaTable;
  LuaFunction luaGetTaskTag;
  LuaFunction luaGetTaskDesc;
  LuaFunction luaGetTaskAward;
  LuaFunction luaGoComplete;

  void SetDownLoadTaskIconAtlas(std::shared_ptr<UIAtlas> atlas);
  void Init(GameObject& go, int subTaskType);
  // Shows that task of that view, and gives 1 when it can be claimed now.
  int reflash(int taskType, int taskId);
  void onTaskGoComplete(int taskType);
  void Destory();

 private:
  void BindLuaScript();
  int Fill(const NewWeekTaskConfig& config, const INewTaskMsg& task);
  void ShowDescription(const NewWeekTaskConfig& config);
  void ShowAward(const NewWeekTaskConfig& config);
  void ShowPictures(const NewWeekTaskConfig& config, int awardId);
  int ShowProgress(const NewWeekTaskConfig& config, const INewTaskMsg& task);
  std::string DescriptionOf(const NewWeekTaskConfig& config);
  std::string TagOf(int taskType);
};
