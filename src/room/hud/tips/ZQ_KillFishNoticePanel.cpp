/*
 * Marks the other players' seats while a special fish is pending there, and ends the wait with or
 * without a payout. ShowWaitSpr raises the marker of a seat; HideAndGetGold lowers it and passes
 * the win to PayWithBadge, while Hide only lowers it. The markers are indexed by seat, so Init
 * must have filled the list in seat order before these are called.
 */
#include "room/hud/tips/ZQ_KillFishNoticePanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Template.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/bonus/BonusEndings.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace {

constexpr float kHeightOfMarkers = 137;

}  // namespace

ZQ_KillFishNoticePanel::NoticeItem::NoticeItem(GameObject& go, int seatIndex)
    : parentTrans(&go),
      fishSpr(go.Find<UISprite>("fish_spr")),
      waitAnimation(go.Find<ClipPlayer>("wait_text")),
      seat_(seatIndex) {
  Place();
  go.SetActive(false);
}

void ZQ_KillFishNoticePanel::NoticeItem::Place() {
  parentTrans->SetLocalPosition(ZQ_GlobalData::GetPanelPos(kHeightOfMarkers).at(seat_));
}

// It is placed anew, since the panel may have been made before the player's side of the table was known.
void ZQ_KillFishNoticePanel::NoticeItem::ShowWaitSpr(int fishType) {
  REPLACEABLE(this, fishType);
  Place();
  // The atlas is set first, since the sprite is named within it, and the size is fitted last, to
  // the sprite chosen.
  fishSpr->SetAtlas(ZQ_AtlasManager::GetInstance().GetTaskFishUIAtlas(fishType));
  fishSpr->SetSpriteName(fmt::format("taskFish_{}", fishType));
  fishSpr->MakePixelPerfect();
  fishSpr->SetVisible(true);
  waitAnimation->SetVisible(true);
  parentTrans->SetActive(true);
  waitAnimation->Play();
}

void ZQ_KillFishNoticePanel::NoticeItem::HideItem(int totalBet, int shotBet, uint8_t seatPos, int fishType) {
  REPLACEABLE(this, totalBet, shotBet, seatPos, fishType);
  Hide(seatPos);
  Log::Info("totalBet: {0}, shotBet: {1}, seatPos: {2}, fishType: {3}", totalBet, shotBet, seatPos, fishType);
  // Widened before the product: 50000 times 50000 is 2500000000, more than a 32-bit int holds.
  bonus_endings::PayWithBadge(int64_t{totalBet} * shotBet, seatPos, fishType);
}

void ZQ_KillFishNoticePanel::NoticeItem::Hide(int seatPos) {
  REPLACEABLE(this, seatPos);
  parentTrans->SetActive(false);
}

void ZQ_KillFishNoticePanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(mHasInitialized, true)) return;
  BasePanel::Start();
  Init();
}

void ZQ_KillFishNoticePanel::Init() {
  REPLACEABLE(this);
  itemPrefab = gameObject->Find("item_0");
  // The object already in the panel serves seat 0 itself. Its marker is made before the copies,
  // which are thus taken from an object already hidden.
  mSmallItemList = {std::make_shared<NoticeItem>(*itemPrefab, 0)};
  for (int seat = 1; seat < ZQ_GameTableItem::kSeats; ++seat) {
    const Ref<GameObject> marker = Clone(*itemPrefab, gameObject);
    marker->name = fmt::format("item_{0}", seat);
    mSmallItemList.push_back(std::make_shared<NoticeItem>(*marker, seat));
  }
}

void ZQ_KillFishNoticePanel::ShowWaitSpr(std::shared_ptr<SpecialFishInfo> specialFishInfo) {
  REPLACEABLE(this, specialFishInfo);
  if (!specialFishInfo) return;
  const int seat = specialFishInfo->notice.cPos;
  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  // No marker is raised without a killer found for this fish and seat, nor for the player's own
  // seat.
  if (!ZQ_FishContain::m_instance->KillerOf(specialFishInfo->notice.iMainID, seat) || ui.IsOwnSeat(seat)) return;
  mSmallItemList[seat]->ShowWaitSpr(specialFishInfo->fishType);
}

void ZQ_KillFishNoticePanel::HideAndGetGold(int totalBet, int shotBet, uint8_t seatPos, int fishType) {
  REPLACEABLE(this, totalBet, shotBet, seatPos, fishType);
  // A number that is no room seat is dropped whole: no marker is hidden and nothing is paid.
  if (ZQ_GameTableItem::IsRoomSeat(seatPos)) mSmallItemList[seatPos]->HideItem(totalBet, shotBet, seatPos, fishType);
}

void ZQ_KillFishNoticePanel::Hide(int seatPos) {
  REPLACEABLE(this, seatPos);
  if (ZQ_GameTableItem::IsRoomSeat(seatPos)) mSmallItemList[seatPos]->Hide(seatPos);
}
