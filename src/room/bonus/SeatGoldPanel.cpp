/*
 * Shows what the other seats' players are doing: a waiting sign, and then the gold they won. A
 * derived panel calls FindBoxes first, which fills the lists that everything else uses.
 * DisplayGold starts a timer for the seat, and bIsPlaying tells whether iHideID still matters.
 * Nothing here hides the gold or clears that flag when the time is up, so this is left to the
 * callback.
 */
#include "room/bonus/SeatGoldPanel.h"

#include "app/TimerManager.h"
#include "app/sound/MusicManage.h"
#include "app/util/GlobalMethod.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "models/room/ZQ_GameTableItem.h"

namespace {

constexpr float kGoldSeconds = 3;

}  // namespace

bool SeatGoldPanel::IsSeat(int seat) { return ZQ_GameTableItem::IsRoomSeat(seat); }

void SeatGoldPanel::FindBoxes(std::string_view signName, const Places& goldPlaces, const Places& signPlaces) {
  const auto place = [](GameObject& box, Vec3 at) {
    box.SetLocalPosition(at);
    box.SetActive(false);
  };
  // Every seat needs both of its boxes in the template, as they are used without a check.
  for (int seat = 0; seat < ZQ_GameTableItem::kSeats; ++seat) {
    playerGoldContant[seat] = gameObject->Find(fmt::format("zhuanpan_part/zhuanpan_{}", seat));
    playerGoldLab[seat] = playerGoldContant[seat]->Find<UILabel>("root/money_lab");
    playerWaitContant[seat] = gameObject->Find(fmt::format("part/{}{}", signName, seat));
    place(*playerGoldContant[seat], goldPlaces[seat]);
    place(*playerWaitContant[seat], signPlaces[seat]);
  }
}

void SeatGoldPanel::ShowWait(int iPos) {
  REPLACEABLE(this, iPos);
  if (!IsSeat(iPos)) return;
  Show();
  playerWaitContant[iPos]->Restart();
}

// The seat isn't checked here, so callers have to test it with IsSeat before.
void SeatGoldPanel::DisplayGold(int seat, int64_t gold, const Action& end) {
  Show();
  playerGoldContant[seat]->Restart();
  // The factor is for the label only; the callback is given no amount.
  playerGoldLab[seat]->SetText(GlobalMethod::GetGoldNumString(gold * ZQ_GlobalData::CLIENT_BET, "，"));
  // A new win drops the old timer and its callback. With wins at 0 and 2 seconds, the gold shows
  // until second 5.
  if (std::exchange(bIsPlaying[seat], true)) TimerManager::GetInstance().CancelEvent(iHideID[seat]);
  iHideID[seat] = TimerManager::GetInstance().AddEvent(end, kGoldSeconds);
  MusicManage::Play2DEffMusic("zhuanpan/zhuanpanshow");
}

// The gold that still shows was the leaver's, and mustn't reach the next player's counter.
void SeatGoldPanel::RemovePlayer(int iPos) {
  REPLACEABLE(this, iPos);
  if (!IsSeat(iPos)) return;
  // The flag is cleared along with the timer, so the seat's next win doesn't cancel an outdated
  // one.
  if (std::exchange(bIsPlaying[iPos], false)) TimerManager::GetInstance().CancelEvent(iHideID[iPos]);
  playerGoldContant[iPos]->SetActive(false);
  playerWaitContant[iPos]->SetActive(false);
}
