// Step 6: the award, and the way into a real room.

#include "app/sound/PlaySound.h"
#include "data/global/RoomTypes.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/tutorial/Line_NewerGuide.h"
#include "room/tutorial/NewerGuideSteps.h"
#include "room/tutorial/Step_GetAward.h"
#include "room/tutorial/Tutorial.h"

namespace Kelvaro::Common::GuidanceSystem {

namespace {

using Props = ZQ_PropManage;

constexpr int kCards = 10;  // of each kind; the server grants them in the first real room

}  // namespace

Routine NewerGuideStep_6::Guide() {
  // Cleared before the branch, so the tutorial is marked as no longer needed for those who skipped
  // as well as for those who finished.
  ZQ_GlobalData::s_bNeedNewerGuide = false;
  if (m_Line->JumpNewerGuide) {
    tutorial::Report(tutorial::kSkipped);
    co_await Wait::Seconds(1);
  } else {
    co_await TakeAward();
  }
  tutorial::Report(tutorial::kLeft);
  Leave();
}

// Shows two panels in turn: the closing words with a button, then the game's award pop-up. Input
// is opened for each only after it has appeared, and closed as soon as it is answered.
Routine NewerGuideStep_6::TakeAward() {
  const Ref<Step_GetAwardPanel> panel =
      Step_GetAwardPanel::Init("恭喜您完成了新手引导，让我们进入超爽捕鱼之旅吧", Props::m_sc_iLockScreenCardID,
                               Props::m_sc_iLockFishCardID, kCards, kCards);
  PlaySound("NewerGuide_5");
  co_await panel->ShowPanel();
  tutorial::AllowInput(true);
  co_await panel->WaitClick();
  tutorial::Report(tutorial::kAwardTaken);
  tutorial::AllowInput(false);
  co_await panel->WaitHide();
  // The pop-up repeats the ids and counts given to the first panel. A change to one must be made
  // in the other too.
  const auto award = Step_GetAward::Init(std::make_shared<GetAwardStruct>(
      GetAwardStruct{.type = GetAwardStruct::kGift,
                     .awardId = {Props::m_sc_iLockScreenCardID, Props::m_sc_iLockFishCardID},
                     .awardNum = {kCards, kCards}}));
  co_await award->ShowPanel();
  tutorial::AllowInput(true);
  co_await award->WaitClose();
  tutorial::AllowInput(false);
  // Holds the step for the pop-up's last seconds, so that the room is not switched while they run.
  co_await award->Guide();
}

// Shared by the played and the jumped ending. Progress and the leaving flag are set before the
// switch, which comes last.
void NewerGuideStep_6::Leave() {
  tutorial::StoreStep(6);
  room::Me().CheckNewerLeaveDirct();
  ZQ_GlobalData::g_bIsLeaveNewerGuide = true;
  ZQ_GlobalData::SwitchRoom(ROOM_XINSHOU);
}

// Goes straight to the room: no award is shown and nothing is reported.
void NewerGuideStep_6::JumpGuide() {
  REPLACEABLE(this);
  ZQ_GlobalData::s_bNeedNewerGuide = false;
  Leave();
}

}  // namespace Kelvaro::Common::GuidanceSystem
