/*
 * Shows for three seconds, over a seat, what was won there. Start finds the badges by seat number,
 * places them and hides them. GetGold then fills one, replays its tween and sets a timer that
 * calls Hide for that seat. Timers and flags are kept by seat, so badges come and go
 * independently.
 */
#include "room/jackpot/ZQ_JackpotLottSmallPanel.h"

#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "app/util/GlobalMethod.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/ZQ_GameTableItem.h"
#include "ui/kit/Widgets.h"

using Global = ZQ_GlobalData;

namespace {

constexpr float kHeightOfBadges = 137;
constexpr float kSecondsShown = 3;

}  // namespace

void ZQ_JackpotLottSmallPanel::Start() {
  REPLACEABLE(this);
  // The flag is set by the very call that tests it, so a repeated Start can't hide a badge that is
  // on show.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  for (int seat = 0; seat < kSeats; ++seat) {
    GameObject& badge = *gameObject->FindDeep(fmt::format("zhuanpan_{}", seat));
    playerGoldContant[seat] = &badge;
    playerGoldLab[seat] = badge.FindDeep("money_lab")->Get<UILabel>();
    m_effTweenScaleZhuanPan[seat] = badge.Get<ScaleTween>();
    nameSprArr[seat] = badge.Find<UISprite>("bg_spr/name");
    IconSprArr[seat] = badge.Find<UISprite>("eff_zhuanpan_1000/man_spr");
    badge.SetLocalPosition(Global::GetPanelPos(kHeightOfBadges)[seat]);
    badge.SetActive(false);
  }
}

void ZQ_JackpotLottSmallPanel::GetGold(int64_t lMoney, int iPos, int lotterType) {
  REPLACEABLE(this, lMoney, iPos, lotterType);
  // The seat is an index into the arrays below, so it has to be checked before anything is
  // touched.
  if (lMoney < 1 || !ZQ_GameTableItem::IsRoomSeat(iPos)) return;
  playerGoldContant[iPos]->Restart();
  IconSprArr[iPos]->SetVisible(lotterType != 0);
  ShowPicture(*nameSprArr[iPos], fmt::format("jackpot_{}", lotterType));
  m_effTweenScaleZhuanPan[iPos]->Replay();
  playerGoldLab[iPos]->SetText(GlobalMethod::GetGoldNumString(lMoney * Global::CLIENT_BET, "，"));
  TimerManager& timers = TimerManager::GetInstance();
  // Without this, a badge filled again at second 2 would be hidden by the first timer at second 3
  // instead of at second 5.
  timers.CancelEvent(iHideID[iPos]);
  iHideID[iPos] = timers.AddEvent(TimerCallback(this, [this, iPos] { Hide(iPos); }), kSecondsShown);
  bIsPlaying[iPos] = true;
  PlaySound("zhuanpanshow");
  SoundManager::GetInstance().PlayAudioItemChangeVolume("CoinLightMove", 0.3f);
}

void ZQ_JackpotLottSmallPanel::Hide(int iPos) {
  REPLACEABLE(this, iPos);
  if (!ZQ_GameTableItem::IsRoomSeat(iPos)) return;
  playerGoldContant[iPos]->SetActive(false);
  bIsPlaying[iPos] = false;
}
