/*
 * Matches the auction results of other seats with the king kong deaths that this client has shown.
 * ShowWait marks the seat and counts the death, while AddNotice queues the price, which may come
 * before or after it. Both start a repeated look at the queue, where Settle uses up one counted
 * death to roll out one result. The looking goes on until the queue is empty and all seats are
 * idle, and then the panel hides itself.
 */
#include "room/bonus/kingkong/ZQ_SmallKingKongPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "models/room/FishTypes.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/fish/shoal/ZQ_FishContain.h"

namespace {

using Panel = ZQ_SmallKingKongPanel;

constexpr float kHeight = 175;
constexpr double kFirstLook = 3;
constexpr double kBetweenLooks = 0.5;

}  // namespace

void ZQ_SmallKingKongPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(m_bStart, true)) return;
  BasePanel::Start();
  for (int seat = 0; seat < ZQ_GameTableItem::kSeats; ++seat) {
    const auto item = items.emplace_back(std::make_shared<SeatResult>());
    item->m_obj = gameObject->Find(fmt::format("part_{}", seat));
    item->amount = item->m_obj->Find<UILabel>("bg/bet");
    item->waitingSign = item->m_obj->Find("bg/wait_spr");
    item->Reset();
  }
  Hide();
}

void ZQ_SmallKingKongPanel::LookAgain(double delay) {
  Show();
  // Without this, a second death or result would add another repeating look beside the first.
  CancelLater(&Panel::Look);
  Repeat(&Panel::Look, delay, kBetweenLooks);
}

// The place depends on the side of the table that the player has taken.
void ZQ_SmallKingKongPanel::ShowWait(int iPos) {
  REPLACEABLE(this, iPos);
  if (!ZQ_GameTableItem::IsRoomSeat(iPos)) return;
  LookAgain(kFirstLook);
  items[iPos]->m_obj->SetLocalPosition(ZQ_GlobalData::GetPanelPos(kHeight).at(iPos));
  if (items[iPos]->Wait(iPos)) ++deathsSeen_[iPos];
}

void ZQ_SmallKingKongPanel::AddNotice(const KingKongShowPanelReqDef& notice) {
  REPLACEABLE(this, notice);
  Log::Info("[AddNotice]pos: {}", notice.cPos);
  m_lisNotice.push_back(notice);
  LookAgain(0);
}

bool ZQ_SmallKingKongPanel::CheckShowPanel() {
  REPLACEABLE(this);
  if (m_lisNotice.empty()) {
    const auto isIdle = [](const auto& item) { return item->state == IDLE; };
    if (!std::ranges::all_of(items, isIdle)) return false;
    CancelLater(&Panel::Look);
    Hide();
    return false;
  }
  // The predicate does more than test: Settle starts the roll and lowers the seat's count of
  // deaths. What it refuses stays queued for the next look, half a second later.
  std::erase_if(m_lisNotice, [this](const KingKongShowPanelReqDef& notice) { return Settle(notice); });
  return true;
}

// False while it must wait: for the result before it, or for a death that a client which has stalled is still to show.
// Whoever came after the death has the gold already.
bool ZQ_SmallKingKongPanel::Settle(const KingKongShowPanelReqDef& result) {
  if (!ZQ_GameTableItem::IsRoomSeat(result.cPos)) return true;
  SeatResult& item = *items[result.cPos];
  if (item.state == SHOWSCORE) return false;
  int& deathsSeen = deathsSeen_[result.cPos];
  if (deathsSeen == 0) {
    return !ZQ_FishContain::m_instance->GetFishByMainIDAndType(result.iMianId, FishTypes::g_iRuinKingKong);
  }
  // One death pays for one result. After two deaths at a seat, the first result lowers the count
  // to 1, and the second still finds a death to match.
  --deathsSeen;
  item.Roll(result.usShotBet, result.iTotalBet, ZQ_GlobalData::CLIENT_BET * result.usShotBet * result.iTotalBet);
  return true;
}

void ZQ_SmallKingKongPanel::RemovePlayer(int iRemovePos) {
  REPLACEABLE(this, iRemovePos);
  if (!ZQ_GameTableItem::IsRoomSeat(iRemovePos)) return;
  Log::Info("smallKingKong_setActive-false");
  items[iRemovePos]->Reset();
  // With the count at 0, a result still queued for this seat no longer rolls, and Settle drops it
  // once its fish is gone.
  deathsSeen_[iRemovePos] = 0;
}
