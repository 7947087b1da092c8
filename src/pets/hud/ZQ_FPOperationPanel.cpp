/*
 * Runs the button bar of the aquarium: it passes presses on as messages, shows how much food is
 * left and decides which buttons can be seen. ShowSelf and ShowOther set the buttons for the
 * player's own or a visited aquarium, and Update then adjusts the harvest and food buttons to the
 * state of the pets. The food button goes through OfferFoodIf, CheckHideFishFood and
 * HideFishFoodBtn, which share one delayed call so that it stays while food is in the water or the
 * feeding clip plays.
 */
#include "pets/hud/ZQ_FPOperationPanel.h"

#include "data/profiles/pets/ZQ_PetPropProfiles.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/InsideMsgUtil.h"
#include "pets/hud/PanelFrame.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "pets/tank/ZQ_FishPetContain.h"
#include "pets/tank/ZQ_FishPetFoodContain.h"
#include "pets/tank/ZQ_PetBase.h"

using pets::Me;

namespace {

constexpr double kFirstRefresh = 0.1;
constexpr double kBetweenRefreshes = 0.5;
constexpr double kFoodReturnSeconds = 2;  // the button stays for the pellets that fly back to it
constexpr int kDigitWidth = 8;
constexpr int kBadgeMargins = 18;

bool IsFoodInWater() { return !ZQ_FishPetFoodContain::Instance()->m_dicFood.empty(); }

bool IsAnyPetRipe() {
  return std::ranges::any_of(ZQ_FishPetContain::Instance()->GetAllCurPet(),
                             [](const auto& entry) { return entry.second->GetCurPetStatus() == HARVEST_STATUS; });
}

}  // namespace

void ZQ_FPOperationPanel::Start() {
  if (mBaseStarted) return;
  BasePanel::Start();
  feed_mouse = gameObject->FindDeep("feed_mouse");
  m_aniFeed = feed_mouse->Find<ClipPlayer>("feed_mouse_spr");
  feed_mouse_close_spr = feed_mouse->Find<UISprite>("feed_mouse_spr/1");
  feed_mouse_open_spr = feed_mouse->Find<UISprite>("feed_mouse_spr/2");
  feed_mouse->SetActive(false);
  m_packScaleTween = backpack_bg_spr->gameObject->Get<ScaleTween>();
  // Reset and switched off, so that the backpack keeps still until AddProp replays the tween.
  m_packScaleTween->ResetToBeginning();
  m_packScaleTween->SetEnabled(false);
  Hide();
}

bool ZQ_FPOperationPanel::SetMoveTween(float& offsetX, float& offsetY, float& duration, int& method) {
  offsetX = 150;
  offsetY = 0;
  duration = 0.8f;
  method = kLinear;
  return true;
}

void ZQ_FPOperationPanel::Init() {
  Repeat(&ZQ_FPOperationPanel::RefreshData, kFirstRefresh, kBetweenRefreshes);
  // Init can run again, so the effect is added once and then reused.
  if (!m_effBackpack) m_effBackpack = pets::AddEffect("eff_FP_beibao_prefab", *backpack_btn->gameObject);
  EnterScene();
}

void ZQ_FPOperationPanel::HidePanel() {
  OnStopFeeding();
  if (m_status == ENTERING_SCREEN) m_status = ALREADY_ENTER_SCREEN;  // so that it turns round
  LeaveScene();
}

void ZQ_FPOperationPanel::RefreshData() {
  const int count = Me().GetFishFoodNum();
  food_num_lab->SetText(count != 0 ? std::to_string(count) : "");
  food_num_bg_spr->SetVisible(count != 0);
  // The badge grows with the number: 5 gives 8 + 18 = 26, and 120 gives 24 + 18 = 42.
  food_num_bg_spr->SetWidth(kDigitWidth * food_num_lab->Text().size() + kBadgeMargins);
}

void ZQ_FPOperationPanel::AddProp(int iPropId) {
  // An id without a pet prop profile doesn't go to the backpack's animation.
  if (!ZQ_PetPropProfiles::GetPetPropAttri(iPropId)) return;
  m_packScaleTween->Replay();
  m_effBackpack->Restart();
}

void ZQ_FPOperationPanel::ShowSelf() { ShowOwnButtons(true); }

void ZQ_FPOperationPanel::ShowOther() {
  // Update leaves the food button alone on a ranked visit, so hiding it once here is enough.
  if (Me().m_iVisitType == pets::kVisitRanked) fish_food_btn->SetVisible(false);
  ShowOwnButtons(false);
}

void ZQ_FPOperationPanel::ShowOwnButtons(bool show) {
  // The food button isn't among these, because it can also be wanted in a friend's aquarium.
  for (const auto& button : {backpack_btn, exchange_btn, pic_btn, shop_btn, return_btn, harvest_btn}) {
    button->SetVisible(show);
  }
}

void ZQ_FPOperationPanel::OnClick(GameObject& pressed) {
  if (Me().m_bHideMenu) return;
  if (pressed.Is(shop_btn)) {
    InsideMsgUtil::SendInsideMsg(FP_CALL_FISH_SEED_SHOP_PANEL, 0);
  } else if (pressed.Is(backpack_btn)) {
    InsideMsgUtil::SendInsideMsg(FP_CALL_BACKPACK_PANEL);
  } else if (pressed.Is(fish_food_btn)) {
    PressFood();
  } else if (pressed.Is(pic_btn)) {
    InsideMsgUtil::SendInsideMsg(FP_CALL_FISH_TYPE_PANEL);
  } else if (pressed.Is(exchange_btn)) {
    InsideMsgUtil::SendInsideMsg(FP_CALL_EXCHANGE_PANEL);
  } else if (pressed.Is(return_btn)) {
    ZQ_FPMainMediator::Instance()->m_pFPSendingMsgPanel->OnLeave();
  } else if (pressed.Is(harvest_btn)) {
    InsideMsgUtil::SendInsideMsg(FP_AUTO_HARVEST);
  }
}

// Goes through OnClick, so a hidden menu blocks this call as it blocks a real press.
void ZQ_FPOperationPanel::ClickFoodBtn() { OnClick(*fish_food_btn->gameObject); }

void ZQ_FPOperationPanel::Update() {
  const ZQ_FPPlayerNode& me = Me();
  if (!me.IsVisiting()) {
    // Overrides what ShowOwnButtons set: in the player's own aquarium the button is there just
    // while some pet is ripe.
    harvest_btn->SetVisible(IsAnyPetRipe());
    OfferFoodIf(me.IsPetInBowlHungry());
  } else if (me.m_iVisitType == pets::kVisitFriend) {
    const bool mayHelp = me.MayHelp();
    if (mayHelp && !me.m_dicOtherFishPet.contains(me.m_iCurVisitUserId)) return;  // the pets are yet to come
    OfferFoodIf(mayHelp && me.IsVisitedPetHungry());
  }
}

void ZQ_FPOperationPanel::OfferFoodIf(bool wanted) {
  if (!wanted) return CheckHideFishFood();
  // A pet may become hungry again during the two seconds of a delayed hide, which would otherwise
  // take the button away.
  CancelLater(&ZQ_FPOperationPanel::HideFishFoodBtn);
  fish_food_btn->SetVisible(true);
}

// Update comes here as long as no food is wanted. With pellets in the water they are sent back and
// the hide is put off by two seconds; once they have gone, a pending hide is left to run its time.
// With none pending, the button is hidden at once.
void ZQ_FPOperationPanel::CheckHideFishFood() {
  if (!IsFoodInWater() || m_aniFeed->IsPlaying()) {
    if (!IsPending(&ZQ_FPOperationPanel::HideFishFoodBtn)) HideFishFoodBtn();
    return;
  }
  ZQ_FishPetFoodContain::Instance()->FlyAwayFood();
  Reschedule(&ZQ_FPOperationPanel::HideFishFoodBtn, kFoodReturnSeconds);
}

void ZQ_FPOperationPanel::HideFishFoodBtn() {
  // Checked again because feeding may have started since the hide was scheduled. The button then
  // stays, and a later Update decides anew.
  if (IsFoodInWater() || m_aniFeed->IsPlaying()) return CancelLater(&ZQ_FPOperationPanel::HideFishFoodBtn);
  fish_food_btn->SetVisible(false);
}
