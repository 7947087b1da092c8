/*
 * Runs one badge for each seat, which shows the fish, its name and the gold for a few seconds. A
 * payout passes the seat check in ZQ_BombFishSmallPanel and goes to that seat's SmallPanelItem,
 * which fills the badge and starts two timers: one plays the closing clip, the other hides the
 * badge. A new payout replaces one still on show and starts both timers again. Gun effects are
 * created once for each skin and kept.
 */
#include "room/hud/scores/ZQ_BombFishSmallPanel.h"

#include "app/TimerManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/rules/Guns.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/ShownMoney.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/hud/scores/ScoreParts.h"

using namespace score_parts;

namespace {

constexpr float kHeightOfBadges = 137;
constexpr int kGunWithPlainBadge = 1409;
constexpr float kClosesAfter = 3;
// This leaves the closing clip 0.4 seconds before the badge disappears.
constexpr float kHiddenAfter = 3.4f;

// A gun without a wheel of its own borrows the first gun's look, and so does 1409 even if it has
// one.
int SkinOf(int gunId) { return HasOwnWheel(gunId) && gunId != kGunWithPlainBadge ? gunId : rules::kFirstGun; }

}  // namespace

SmallPanelItem::SmallPanelItem(GameObject& badge, int seat)
    : playerGoldContant(&badge),
      playerGoldLab(badge.Find<UILabel>("money_lab")),
      m_effTweenScaleZhuanPan(badge.Get<ScaleTween>()),
      m_arrCloseAni(badge.Get<ClipPlayer>()),
      nameSprArr(badge.Find<UISprite>("bg_spr/name")),
      IconSprArr(badge.Find<UISprite>("fish_spr")) {
  badge.SetActive(false);
  Place(seat);
  // The effect is created ahead of the first payout if somebody with a gun already sits here.
  GetZhuanPanEff(badge, seat);
}

void SmallPanelItem::Place(int seat) {
  playerGoldContant->SetLocalPosition(ZQ_GlobalData::GetPanelPos(kHeightOfBadges).at(seat));
}

// It is placed anew, since the player may have changed sides.
void SmallPanelItem::GetGold(int64_t lMoney, int iPos, int fishType) {
  REPLACEABLE(this, lMoney, iPos, fishType);
  GetZhuanPanEff(*playerGoldContant, iPos);
  Place(iPos);
  // The last payout may be closing just now, and its clip would go on shrinking or fading the new
  // one.
  m_arrCloseAni->Stop();
  playerGoldContant->Restart();
  ShowFishPicture(*IconSprArr, fishType);
  ShowFishName(*nameSprArr, fishType);
  m_effTweenScaleZhuanPan->Replay();
  playerGoldLab->SetVisible(true);
  playerGoldLab->SetText(Grouped(AsShown(lMoney)));

  TimerManager& timers = TimerManager::GetInstance();
  // Without this the timers of the last payout would close the new one early: a payout at second 2
  // would vanish at 3.4 instead of 5.4.
  timers.CancelEvent(iHideAniID);
  timers.CancelEvent(iHideID);
  iHideAniID = timers.AddEvent({this, &SmallPanelItem::BeginToClose}, kClosesAfter);
  iHideID = timers.AddEvent({this, &SmallPanelItem::Hide}, kHiddenAfter);
  bIsPlaying = true;
  PlayStartSounds();
}

void SmallPanelItem::GetZhuanPanEff(GameObject& badge, int seat) {
  REPLACEABLE(this, badge, seat);
  const int gun = GunOfSeat(seat);
  if (gun == 0) return;
  const int skin = SkinOf(gun);
  // A reference into a std::map stays valid when the lookup below adds another key. A failed
  // creation leaves the entry empty, so the next payout tries again.
  Ref<GameObject>& effect = mEffObjDict[skin];
  if (!effect) effect = MakeGunSkinEffect(GunSkinEffectKey(skin), skin, badge);
  if (!effect) return;
  // The skin before is switched off first. If it is the same one, it is simply restarted; the
  // starting id 0 has no effect to switch off.
  if (const Ref<GameObject> last = mEffObjDict[std::exchange(mCurEffId, skin)]) last->SetActive(false);
  effect->Restart();
}

void SmallPanelItem::BeginToClose() { m_arrCloseAni->Play(); }

void SmallPanelItem::Hide() {
  REPLACEABLE(this);
  if (playerGoldContant) playerGoldContant->SetActive(false);
  StopStartSounds();
  bIsPlaying = false;
}

void ZQ_BombFishSmallPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  for (int seat = 0; seat < ZQ_GameTableItem::kSeats; ++seat) {
    // The order of creation makes the list index the seat number, which the methods below rely on.
    mSmallPanelItemList.push_back(
        std::make_shared<SmallPanelItem>(*gameObject->Find(fmt::format("zhuanpan_{}", seat)), seat));
  }
}

void ZQ_BombFishSmallPanel::GetGold(int64_t lMoney, int iPos, int fishType) {
  REPLACEABLE(this, lMoney, iPos, fishType);
  // Zero and negative amounts open no badge.
  if (lMoney > 0 && ZQ_GameTableItem::IsRoomSeat(iPos)) mSmallPanelItemList[iPos]->GetGold(lMoney, iPos, fishType);
}

void ZQ_BombFishSmallPanel::Hide(int iPos) {
  REPLACEABLE(this, iPos);
  if (ZQ_GameTableItem::IsRoomSeat(iPos)) mSmallPanelItemList[iPos]->Hide();
}

bool ZQ_BombFishSmallPanel::IsShownAt(int seat) const {
  return ZQ_GameTableItem::IsRoomSeat(seat) && mSmallPanelItemList[seat]->bIsPlaying;
}
