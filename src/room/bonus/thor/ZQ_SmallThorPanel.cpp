#include "room/bonus/thor/ZQ_SmallThorPanel.h"

#include "app/TimerManager.h"
#include "app/sound/MusicManage.h"
#include "app/util/GlobalMethod.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/model/ZQ_GameTableItem.h"

namespace {

constexpr float kHeight = 160;
constexpr float kGoldSeconds = 3;

bool IsSeat(int seat) { return ZQ_GameTableItem::IsRoomSeat(seat); }

}  // namespace

void ZQ_SmallThorPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  const std::array<Vec3, 4> places = ZQ_GlobalData::GetPanelPos(kHeight);
  for (int seat = 0; seat < ZQ_GameTableItem::kSeats; ++seat) {
    playerGoldContant[seat] = gameObject->Find(fmt::format("zhuanpan_part/zhuanpan_{}", seat));
    playerGoldLab[seat] = playerGoldContant[seat]->Find<UILabel>("root/money_lab");
    playerWaitContant[seat] = gameObject->Find(fmt::format("part/part_{}", seat));
    for (const auto& box : {playerGoldContant[seat], playerWaitContant[seat]}) {
      box->SetLocalPosition(places[seat]);
      box->SetActive(false);
    }
  }
}

void ZQ_SmallThorPanel::ShowWait(int iPos) {
  REPLACEABLE(this, iPos);
  if (!IsSeat(iPos)) return;
  Show();
  playerWaitContant[iPos]->Restart();
}

void ZQ_SmallThorPanel::GetGold(int totalBet, int shotBet, int iPos, int fishType) {
  REPLACEABLE(this, totalBet, shotBet, iPos, fishType);
  if (!IsSeat(iPos)) return;
  m_iTotalBet = totalBet;
  m_iShotBet = shotBet;
  m_iFishType = fishType;
  playerWaitContant[iPos]->SetActive(false);
  const int64_t gold = int64_t{totalBet} * shotBet;
  if (gold <= 0) return;

  if (bIsPlaying[iPos]) Credit(iPos);
  Show();
  playerGoldContant[iPos]->Restart();
  playerGoldLab[iPos]->SetText(GlobalMethod::GetGoldNumString(gold * ZQ_GlobalData::CLIENT_BET, "，"));
  gold_[iPos] = gold;
  bIsPlaying[iPos] = true;
  const Action end{this, [this, iPos] {
                     Credit(iPos);
                     EndGold(iPos);
                   }};
  iHideID[iPos] = TimerManager::GetInstance().AddEvent(end, kGoldSeconds);
  MusicManage::Play2DEffMusic("zhuanpan/zhuanpanshow");
}

void ZQ_SmallThorPanel::Credit(int seat) {
  TimerManager::GetInstance().CancelEvent(iHideID[seat]);
  ZQ_UIMediator::Instance()->PlayMainPanel()->AddMoney(std::exchange(gold_[seat], 0), seat);
}

void ZQ_SmallThorPanel::EndGold(int seat) {
  playerGoldContant[seat]->SetActive(false);
  bIsPlaying[seat] = false;
}

// The gold that still shows was the leaver's, and mustn't reach the next player's counter.
void ZQ_SmallThorPanel::RemovePlayer(int iRemovePos) {
  REPLACEABLE(this, iRemovePos);
  if (!IsSeat(iRemovePos)) return;
  if (bIsPlaying[iRemovePos]) TimerManager::GetInstance().CancelEvent(iHideID[iRemovePos]);
  EndGold(iRemovePos);
  playerWaitContant[iRemovePos]->SetActive(false);
}
