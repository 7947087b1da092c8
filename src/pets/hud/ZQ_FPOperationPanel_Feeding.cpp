/*
 * Turns a press of the food button into pellets in the water, or into an offer to buy food when
 * there is none. A press leads from PressFood through ChangeToFeed to OnFeedind, which shakes the
 * bag and books AddFishFood for the moment the pellets fall. That takes them from the stock,
 * announces them, and books OnStopFeeding for the end of the clip. The steps share the food's id,
 * its place and the clip's time.
 */
#include "app/sound/PlaySound.h"
#include "data/global/GlobalHelpers.h"
#include "engine/core/Random.h"
#include "engine/draw/Screen.h"
#include "engine/host/Preferences.h"
#include "engine/input/Input.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UISprite.h"
#include "net/InsideMsgUtil.h"
#include "pets/hud/PanelFrame.h"
#include "pets/hud/ZQ_FPOperationPanel.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/protocol/ZQ_FPHttpMsgReq.h"
#include "pets/protocol/ZQ_FPMsgType.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "pets/tank/ZQ_FishPetFoodContain.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using pets::Me;
using pets::Tip;

namespace {

// The question in OfferToBuyFood spells out this price, so the two must change together.
constexpr int kBagPrice = 100;
constexpr const char* kBuyUnaskedKey = "NoTipAgainForBuyFood";
constexpr const char* kNoneHungryTip = "该好友的鱼儿都饱啦，先去帮别的好友吧！";

constexpr const char* kShakeClip = "eff_FP_fish_feed";
// Seconds into that clip.
constexpr float kBagTipped = 0.35f;
constexpr float kPelletsFall = 0.5f;

constexpr int kMostPellets = 5;
constexpr int kShakesAtOnePlace = 4;
constexpr int kNearestDrop = 18;
constexpr int kFarthestDrop = 21;

// Looks at both the queued shop requests and the one being sent, so that quick presses on an empty
// stock don't order a second bag.
bool IsBuying() {
  return !ZQ_FPMainMediator::Instance()->m_pFPSendingMsgPanel->m_listShopReq.empty() ||
         ZQ_FPHttpMsgReq::MsgTypeWhetherSendReq(ZQ_FPMsgType::AQUARIUM_SHOP_REQ);
}

}  // namespace

void ZQ_FPOperationPanel::PressFood() {
  PlaySound("feed_fish");
  // This doesn't return: the steps below still run, and with none of the food in stock OnFeedind
  // hides the bag again at once.
  if (Me().GetFishFoodNum() == 0) OfferToBuyFood();
  if (!Me().IsVisiting()) {
    if (Me().IsPetInBowlHungry()) ChangeToFeed();
    return;
  }
  if (!Me().IsHelpUsedUp() && Me().IsVisitedPetHungry()) return ChangeToFeed();
  Tip(Me().IsHelpUsedUp() ? pets::kHelpUsedUpTip : kNoneHungryTip);
  ZQ_FishPetFoodContain::Instance()->FlyAwayFood();
}

void ZQ_FPOperationPanel::OfferToBuyFood() {
  if (IsBuying()) return;
  // Only the key's presence counts, not the value stored with it.
  if (Preferences::HasKey(global_data::UserKey(kBuyUnaskedKey))) return ConfirmBuyFood();
  ZQ_AlertPanel::GetInstance()->Display("是否花费100鱼币购买10个鱼食", "", {this, &ZQ_FPOperationPanel::ConfirmBuyFood},
                                        true, {}, kAlertSeconds, {}, true,
                                        {this, &ZQ_FPOperationPanel::OnSelectNoTipAgain}, true, false);
}

void ZQ_FPOperationPanel::ConfirmBuyFood() {
  if (Me().m_iFishMoney < kBagPrice) {
    ShowAlert("鱼币不足，快去养鱼获得鱼币吧！");
    return;
  }
  InsideMsgUtil::SendInsideMsg(
      ZQ_FPSendingMsgPanel::SEND_SHOP_REQ,
      AquariumShopReqDef{.iItemType = pets::kBuyFood, .iItemID = pets::kPlainFood, .iItemNum = 1});
}

void ZQ_FPOperationPanel::OnSelectNoTipAgain() { global_data::StoreForUser(kBuyUnaskedKey, 1); }

void ZQ_FPOperationPanel::ChangeToFeed() {
  m_iCurFoodId = pets::kPlainFood;
  feed_mouse->SetActive(true);
  feed_mouse_close_spr->SetSpriteName(pets::PropSprite(m_iCurFoodId) + "_c");
  feed_mouse_open_spr->SetSpriteName(pets::PropSprite(m_iCurFoodId) + "_o");
  OnFeedind();
}

// A press while the bag is tipped shakes it again where it is.
void ZQ_FPOperationPanel::OnFeedind() {
  if (Me().PropCount(m_iCurFoodId) <= 0) return OnStopFeeding();
  if (Me().IsVisiting() && !Me().IsVisitedPetHungry()) {
    Tip(kNoneHungryTip);
    return OnStopFeeding();
  }
  m_aniFeed->Play(kShakeClip);
  float& time = m_aniFeed->State(kShakeClip)->time;
  // `time` refers into the clip's state, so writing it moves the clip. From 0.6 it goes back to
  // 0.35, and the pellets fall 0.15 seconds later; a fresh shake at 0 takes the full 0.5.
  const bool shakesAgain = time > kBagTipped;
  if (shakesAgain) {
    time = kBagTipped;
    m_aniFeed->Sample();
    // Counting from 0, three quick presses make 1, 2 and 3 and keep the place; the fourth comes
    // round to 0 and moves the bag.
    m_iFeedPosTimes = (m_iFeedPosTimes + 1) % kShakesAtOnePlace;
  }
  if (!shakesAgain || m_iFeedPosTimes == 0) ChangeFeedPos();
  // Otherwise the stop booked by the last drop could hide the bag in the middle of this shake.
  CancelLater(&ZQ_FPOperationPanel::OnStopFeeding);
  Later(&ZQ_FPOperationPanel::AddFishFood, kPelletsFall - time);
}

void ZQ_FPOperationPanel::ChangeFeedPos() {
  const int width = Screen::Width();
  const int height = Screen::Height();
  // A screen of 1000 by 800 gives x from about 200 to 800 and y from about 400 to 700.
  m_vecFoodPos = Vec3{Random::Range(width / 5, 4 * width / 5), Random::Range(height / 2, 7 * height / 8),
                      Random::Range(kNearestDrop, kFarthestDrop + 1)};
  PlaceBag(m_vecFoodPos);
}

void ZQ_FPOperationPanel::UpdateFeedMouse() { PlaceBag(Input::PointerPosition()); }

// The panel counts from the top right corner.
void ZQ_FPOperationPanel::PlaceBag(Vec2 pixel) {
  feed_mouse->SetLocalPosition({pets::PixelsToFrame(pixel) - pets::kPanelFrame, 0});
}

// The server hears only of the pellets that are eaten.
void ZQ_FPOperationPanel::AddFishFood() {
  // Asked again here, as the stock may have shrunk since the press.
  const int stock = Me().PropCount(m_iCurFoodId);
  if (stock < 1) return OnStopFeeding();
  m_iCurFoodNum = std::min(stock, kMostPellets);
  Me().UseFishPetProp({m_iCurFoodId, m_iCurFoodNum});
  InsideMsgUtil::SendInsideMsg(FP_FEEDING, Value::ListOf(m_iCurFoodId, m_iCurFoodNum, m_vecFoodPos));
  const ClipState& shake = *m_aniFeed->State(kShakeClip);
  Reschedule(&ZQ_FPOperationPanel::OnStopFeeding, shake.Length() - shake.time);
}

void ZQ_FPOperationPanel::OnStopFeeding() {
  feed_mouse->SetActive(false);
  if (std::exchange(m_bGuiding, false)) InsideMsgUtil::SendInsideMsg(FP_CANCEL_FEED_GUIDE);
}

void ZQ_FPOperationPanel::FeedGuideOver() {
  // Clearing the flag first keeps OnStopFeeding from reporting the guide as cancelled.
  m_bGuiding = false;
  OnStopFeeding();
}
