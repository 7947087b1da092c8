/*
 * Brings the server's mission messages to the panels of the room. Start and finish notices arrive
 * through the route table, for the own seat only, and become banners, match points and updates of
 * the task panel. The guide task handlers read their records themselves and drop a message that
 * doesn't yield a whole one.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/MissionRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/hud/HudRoutes.h"
#include "room/matches/ZQ_FreeMatchBoardPanel.h"
#include "room/matches/ZQ_MatchBoardPanel.h"
#include "room/missions/ZQ_NewGuideTaskPanel.h"
#include "room/missions/ZQ_TaskPanel.h"
#include "room/missions/ZQ_TaskStartPanel.h"

namespace {

using Type = ZQ_GameUdpMsgType;

struct Missions : HudHandler {
  void MissionStarted(const MissionStart&) {
    // Only the banner waits while a score task is on; the task panel begins at once either way.
    me.m_bInScoreTask ? ui.TaskStartPanel()->DelayTaskStart() : ui.TaskStartPanel()->TaskStart();
    ui.TaskPanel()->TaskBegin();
  }

  void MissionFinished(const MissionFinishNotice& notice) {
    // Any flag but 1 counts as failure, and the match boards then get no points.
    if (notice.cResultFlag != 1) {
      ui.TaskStartPanel()->ShowPanel(ZQ_TaskStartPanel::kFailed, false);
      return ui.TaskPanel()->OnTaskFailed();
    }
    if (room.m_bIsFreeMatchRoom) {
      ui.FreeMatchBoardPanel()->OnTaskSuccess(notice.iAddMatchPointNum);
    } else {
      ui.MatchBoardPanel()->OnTaskSuccess(notice.iAddMatchPointNum);
    }
    ui.TaskStartPanel()->ShowPanel(ZQ_TaskStartPanel::kCompleted, false);
    ui.TaskPanel()->OnTaskSuccess();
  }
};

const HudRoutes kRoutes = {
    {Type::UDP_MISSION_START_NOTICE, &Missions::MissionStarted, HudRoute::kOwnSeatOnly},
    {Type::UDP_MISSION_FINISH_NOTICE, &Missions::MissionFinished, HudRoute::kOwnSeatOnly},
};

}  // namespace

void ZQ_UIMediator::HandleNewGuideTaskBeginNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  auto notice = RecordReader(pMsg).ReadWhole<NewGuideTaskBeginNotice>();
  if (!notice) return;
  // The loop variable is a reference, so the types are converted inside the notice itself, which
  // the panel then gets with client types.
  for (int32_t& fishType : notice->iKillFishType) fishType = ZQ_GlobalData::GET_CLIENT_FISH_TYPE(fishType);
  NewGuideTaskPanel()->TaskBegin(*notice);
}

void ZQ_UIMediator::HandleNewGuideTaskProgressNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto notice = RecordReader(pMsg).ReadWhole<NewGuideTaskNotice>();
  if (notice) NewGuideTaskPanel()->TaskProgress(*notice);
}

void ZQ_UIMediator::HandleNewGuideAddTaskNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  auto notice = RecordReader(pMsg).ReadWhole<AddNewGuideTaskNotice>();
  if (!notice) return;
  notice->iKillFishType = ZQ_GlobalData::GET_CLIENT_FISH_TYPE(notice->iKillFishType);
  NewGuideTaskPanel()->AddTask(*notice);
}
