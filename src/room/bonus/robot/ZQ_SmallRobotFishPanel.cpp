/*
 * Shows another seat's bomb game on a single banner: first a waiting text, then the score. Both
 * ShowWaitingText and AddNotice start a repeated look at the queued notices, and CheckShowPanel
 * hides the panel and ends the looks once the queue is empty and the banner idle.
 */
#include "room/bonus/robot/ZQ_SmallRobotFishPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "models/room/ZQ_GameTableItem.h"

namespace {

using Panel = ZQ_SmallRobotFishPanel;

constexpr float kHeight = 175;
constexpr double kFirstLook = 3;
constexpr double kBetweenLooks = 0.5;

}  // namespace

RobotFishBanner::RobotFishBanner(GameObject& bannerObj, int pos) {
  m_obj = &bannerObj;
  waitingSign = bannerObj.Find("text");
  amount = bannerObj.Find<UILabel>("score");
  m_iPos = pos;
  Reset();
}

void RobotFishBanner::ShowWaitingText(int cPos) {
  REPLACEABLE(this, cPos);
  Wait(cPos);
}

void RobotFishBanner::ShowScore(int shotBet, int goldBet) {
  REPLACEABLE(this, shotBet, goldBet);
  // Widened before the multiplication, as the product may not fit an int.
  Roll(shotBet, goldBet, int64_t{shotBet} * goldBet);
}

void RobotFishBanner::OnRemovePlayer() {
  REPLACEABLE(this);
  Reset();
}

void ZQ_SmallRobotFishPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(m_bStart, true)) return;
  BasePanel::Start();
  robotfishBanner = std::make_shared<RobotFishBanner>(*gameObject->Find("part_0"), -1);
  Hide();
}

void ZQ_SmallRobotFishPanel::LookAgain(double delay) {
  Show();
  // The old looks are cancelled, so the new delay takes their place.
  CancelLater(&Panel::Look);
  Repeat(&Panel::Look, delay, kBetweenLooks);
}

void ZQ_SmallRobotFishPanel::SetBannerPos(int iPos) {
  REPLACEABLE(this, iPos);
  if (!ZQ_GameTableItem::IsRoomSeat(iPos)) return Log::Warning("Invalid Position....");
  robotfishBanner->m_obj->SetLocalPosition(ZQ_GlobalData::GetPanelPos(kHeight).at(iPos));
}

void ZQ_SmallRobotFishPanel::ShowWaitingText(int cPos) {
  REPLACEABLE(this, cPos);
  SetBannerPos(cPos);
  LookAgain(kFirstLook);
  robotfishBanner->ShowWaitingText(cPos);
}

void ZQ_SmallRobotFishPanel::AddNotice(const RobotFishShowSmallPanelReqDef& notice) {
  REPLACEABLE(this, notice);
  // A score that no waiting banner asks for is dropped, not queued.
  if (robotfishBanner->BannerState() != SHOWTEXT) return;
  m_lisNotice.push_back(notice);
  LookAgain(0);
}

bool ZQ_SmallRobotFishPanel::CheckShowPanel() {
  REPLACEABLE(this);
  if (m_lisNotice.empty()) {
    // While the banner waits or shows a score, the looks go on.
    if (robotfishBanner->BannerState() != IDLE) return false;
    CancelLater(&Panel::Look);
    Hide();
    return false;
  }
  // A notice leaves the queue only when the banner takes it. The state is asked again for each, so
  // those that find it no longer waiting stay for a later look.
  std::erase_if(m_lisNotice, [this](const RobotFishShowSmallPanelReqDef& notice) {
    if (robotfishBanner->BannerState() != SHOWTEXT) return false;
    robotfishBanner->ShowScore(notice.iShotBet, notice.iTotalBet);
    return true;
  });
  return true;
}

void ZQ_SmallRobotFishPanel::RemovePlayer(int iPos) {
  REPLACEABLE(this, iPos);
  if (robotfishBanner->ShowPosition() == iPos) robotfishBanner->OnRemovePlayer();
}
