#include "room/skills/ZQ_StormSkillSmallPanel.h"

#include "app/TimerManager.h"
#include "app/sound/MusicManage.h"
#include "app/util/GlobalMethod.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "net/session/GDUtil.h"
#include "room/hud/HudRoutes.h"
#include "room/model/ZQ_GamePlayerNode.h"
#include "room/model/ZQ_GameTableItem.h"

namespace {

constexpr int kSeats = ZQ_GameTableItem::kSeats;
constexpr float kGoldSeconds = 3;

// By the corner of the screen, from the bottom left against the clock.
constexpr Vec3 kGoldPlaces[] = {{-300, 0, 0}, {300, 0, 0}, {300, 320, 0}, {-300, 320, 0}};
constexpr Vec3 kCountPlaces[] = {{-300, -125, 0}, {300, -125, 0}, {300, 454, 0}, {-300, 454, 0}};
constexpr float kCountHeightInRow = -100;

bool IsSeat(int seat) { return ZQ_GameTableItem::IsRoomSeat(seat); }

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_StormSkillSmallPanel>});

}  // namespace

void ZQ_StormSkillSmallPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  SetVisible(false);
  Init();
}

void ZQ_StormSkillSmallPanel::Init() {
  REPLACEABLE(this);
  for (int seat = 0; seat < kSeats; ++seat) {
    playerGoldContant[seat] = gameObject->Find(fmt::format("zhuanpan_part/zhuanpan_{}", seat));
    playerGoldLab[seat] = playerGoldContant[seat]->Find<UILabel>("root/money_lab");
    playerWaitContant[seat] = gameObject->Find(fmt::format("part/part{}", seat));
    skillUseNum[seat] = playerWaitContant[seat]->Find<UILabel>("Num");
    RemovePlayer(seat);
    Place(seat);
  }
}

void ZQ_StormSkillSmallPanel::Place(int seat) {
  if (!ZQ_GlobalData::IsDoubleSideRoom()) {
    const float fromMiddle = seat - (kSeats - 1) / 2.f;
    return playerWaitContant[seat]->SetLocalPosition(
        {ZQ_GlobalData::GetScreenDistance() * fromMiddle, kCountHeightInRow, 0});
  }
  const int corner = GDUtil::myPlay()->m_iTableNumExtra < 2 ? seat : (seat + 2) % kSeats;
  playerGoldContant[seat]->SetLocalPosition(kGoldPlaces[corner]);
  playerWaitContant[seat]->SetLocalPosition(kCountPlaces[corner]);
}

void ZQ_StormSkillSmallPanel::ShowStormNum(int iPos, int num) {
  REPLACEABLE(this, iPos, num);
  if (!IsSeat(iPos)) return;
  SetVisible(true);
  playerWaitContant[iPos]->Restart();
  skillUseNum[iPos]->SetText(num);
}

void ZQ_StormSkillSmallPanel::HideSkillNum(int iPos) {
  REPLACEABLE(this, iPos);
  if (IsSeat(iPos)) playerWaitContant[iPos]->SetActive(false);
}

void ZQ_StormSkillSmallPanel::GetGold(int64_t lMoney, int iPos) {
  REPLACEABLE(this, lMoney, iPos);
  HideSkillNum(iPos);
  if (!IsSeat(iPos) || lMoney <= 0) return;
  SetVisible(true);
  playerGoldContant[iPos]->Restart();
  playerGoldLab[iPos]->SetText(GlobalMethod::GetGoldNumString(lMoney, "，"));

  // Also when the seat isn't playing: the timer of a player who has left may still run.
  TimerManager& timers = TimerManager::GetInstance();
  if (iHideID[iPos] != 0) timers.CancelEvent(iHideID[iPos]);
  const Action hide = [panel = Ref<ZQ_StormSkillSmallPanel>(this), lMoney, iPos] {
    if (panel) panel->Hide(lMoney, iPos);
  };
  iHideID[iPos] = timers.AddEvent(hide, kGoldSeconds, 1, false);
  bIsPlaying[iPos] = true;
  MusicManage::Play2DEffMusic("zhuanpan/zhuanpanshow", 0);
}

void ZQ_StormSkillSmallPanel::Hide(int64_t lMoney, int iPos) {
  REPLACEABLE(this, lMoney, iPos);
  if (!IsSeat(iPos)) return;
  playerGoldContant[iPos]->SetActive(false);
  bIsPlaying[iPos] = false;
}

void ZQ_StormSkillSmallPanel::RemovePlayer(int iPos) {
  REPLACEABLE(this, iPos);
  Hide(0, iPos);
  HideSkillNum(iPos);
}
