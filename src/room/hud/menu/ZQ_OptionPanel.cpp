/*
 * Slides the room's menu strip in and out and sends clicks on its buttons to the panels they open.
 * Start builds the slide and leaves the menu hidden, and Init shows it unfolded. From then on
 * m_bExtend holds the strip's state, which Slide changes together with the tween, and a countdown
 * that clicks and presses restart ends in CheckHide, which folds the strip. Leaving the room and
 * testing whether the seat's gold allows another table also go through here.
 */
#include "room/hud/menu/ZQ_OptionPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/RoomExit.h"
#include "room/ZQ_GameMain.h"
#include "room/energy/ZQ_PowerExchangePanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/menu/ZQ_AwardFishPanel.h"
#include "room/hud/menu/ZQ_GameSettingsPanel.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "room/switching/ZQ_RoomSwitchPanel.h"
#include "trade/offers/ZQ_GameLuaBrige.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/PanelSounds.h"

namespace {

using Global = ZQ_GlobalData;

constexpr Vec3 kFolded{-1000, 0, 0};
constexpr Vec3 kUnfolded{-505, 0, 0};
constexpr float kSlideSeconds = 0.2f;
constexpr Vec3 kLiftWithoutUpperSeats{0, 60, 0};

// The reason why the player can't switch rooms now; empty when there is none.
std::string WhatForbidsSwitching(const ZQ_GamePlayerNode& seat) {
  const int room = Global::m_serverRoomType;
  const int64_t gold = seat.GetRealGold();
  const int64_t least = ZQ_RoomProfiles::GetInitiativeGoldMin(room);
  if (gold == 0) return "金币不足";
  // The minimum is compared in the seat's own units and multiplied by CLIENT_BET for the text:
  // with CLIENT_BET at 10, a minimum of 500 reads 5000. Holding exactly the minimum passes.
  if (gold < least) return fmt::format("金币需要大于{}\n才可切换", least * Global::CLIENT_BET);
  if (gold > Global::MAX_MONEY) return "金币高于房间进入限制\n无法切换";
  if (!ZQ_RoomProfiles::CheckRoomUpLimit(room, seat.m_iCurMaxBetValue_Sever, gold))
    return "您已超过进入该房间的条件!\n无法切换";
  return "";
}

}  // namespace

void ZQ_OptionPanel::Awake() {
  REPLACEABLE(this);
  gameObject->SetLocalScale({-1, 1, 1});
}

void ZQ_OptionPanel::Start() {
  REPLACEABLE(this);
  // A second run would add another tween and lift the parts again, as the lift is relative.
  if (mBaseStarted) return;
  BasePanelNew::Start();
  SetVisible(false);
  AddSlide();
  if (!Global::IsDoubleSideRoom()) {
    for (GameObject* part : {arrowControl->gameObject, gameObject->Find("mask").Get()})
      part->SetLocalPosition(part->LocalPosition() + kLiftWithoutUpperSeats);
  }
  // Recharge decides by the same test what the button does, so picture and action have to change
  // together.
  const bool exchanges = globalParam()->IsPowerRoom();
  zhuanhuan_spr->SetVisible(exchanges);
  rechare_spr->SetVisible(!exchanges);
}

void ZQ_OptionPanel::AddSlide() {
  GameObject& strip = *gameObject->Find("mask/move_part");
  tweenPosition = strip.Add<PositionTween>();
  tweenPosition->from = gameObject->LocalPosition() + kFolded;
  tweenPosition->to = kUnfolded;
  tweenPosition->duration = kSlideSeconds;
  tweenPosition->SetEnabled(false);
  // The tween is off until the first Slide, so the strip is put at its folded end by hand.
  strip.SetLocalPosition(tweenPosition->from);
}

void ZQ_OptionPanel::Init() {
  REPLACEABLE(this);
  SetVisible(true);
  Slide(true);
  Global::ifSwitchRoomNotLoad = false;
  Global::ifSwitchRoom = false;
  ZQ_GameLuaBrige::GetInstance()->ShowRebornGiftsIcon();
  // Slide has just set m_bExtend, so for a newcomer CheckHide folds the strip again at once, while
  // others get HIDE_TIME seconds.
  Global::s_bIsNewer ? CheckHide() : FoldLater();
}

void ZQ_OptionPanel::Slide(bool out) {
  tweenPosition->Play(out);
  m_bExtend = out;
}

void ZQ_OptionPanel::FoldLater() { Reschedule(&ZQ_OptionPanel::CheckHide, HIDE_TIME); }

void ZQ_OptionPanel::CheckHide() {
  REPLACEABLE(this);
  // The countdown may run out while the strip is already folded or the panel is inactive; then
  // nothing moves.
  if (m_bExtend && gameObject->ActiveSelf()) Slide(false);
}

// The strip doesn't slide from under a press.
void ZQ_OptionPanel::OnPress(GameObject& go, bool pressed) {
  if (pressed) FoldLater();
}

void ZQ_OptionPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  FoldLater();
  if (go.Is(fish_table_btn)) {
    ZQ_OperationPanel::FoldWarheadsIn();
    ZQ_UIMediator::Instance()->AwardFishPanel()->ShowPanel(true);
  } else if (go.Is(leave_btn)) {
    LeaveGame(true);
  } else if (go.Is(music_btn)) {
    ZQ_UIMediator::Instance()->GameSettingsPane()->ShowPanel();
  } else if (go.Is(arrowControl)) {
    Toggle();
  } else if (go.Is(rechare_btn)) {
    Recharge();
  } else if (go.Is(switch_btn)) {
    ZQ_UIMediator::Instance()->RoomSwitchPanel()->Show();
  }
}

void ZQ_OptionPanel::Toggle() {
  // OnClick has just restarted the countdown. Folding cancels it, while unfolding lets it run, so
  // the strip folds again after HIDE_TIME.
  m_bExtend ? CancelLater(&ZQ_OptionPanel::CheckHide) : ZQ_OperationPanel::FoldWarheadsIn();
  Slide(!m_bExtend);
  PlayButtonSound();
}

void ZQ_OptionPanel::Recharge() {
  const ZQ_GamePlayerNode& me = room::Me();
  if (!globalParam()->IsPowerRoom()) {
    ZQ_UIMediator::Instance()->InfullPanel()->ShowMoneyCrgeNew(ZQ_InfullPanel::MoneyCrgeType::Option, {});
  } else if (me.m_bAutoFire && me.m_iCurExistsShot > 0) {
    ShowRoomTip("请先关闭自动开炮，再兑换魔法石！");
  } else if ((me.bUsingSkill() || me.bUsingLock()) && me.m_iCurExistsShot > 0) {
    ShowRoomTip("技能使用中，请稍后兑换魔法石！");
  } else {
    ZQ_UIMediator::Instance()->PowerExchangePanel()->Display();
  }
}

void ZQ_OptionPanel::LeaveGame(bool showTips) {
  REPLACEABLE(this, showTips);
  // A true answer leaves everything below undone; the exit has been handed over with the question.
  if (room_exit::AskInBonusTime(ZQ_AlertPanel::exitGameFun)) return;
  ZQ_OperationPanel::FoldWarheadsIn();
  Global::g_bShowChangRoomAlert = false;
  room::Me().CheckNewerLeaveDirct();
  showTips ? room_exit::AskToLeave({this, &ZQ_OptionPanel::LoadOnlineGiftPanel}) : ZQ_AlertPanel::exitGameFun();
}

void ZQ_OptionPanel::LeaveForSmallGame(const std::string& code) {
  Log::Info("LuaCallBackEnterSmallGame {}", code);
  // Stored before leaving, as LeaveGame(false) can go straight to the exit without asking.
  Global::strLastEnterSmallGameModule = code;
  LeaveGame(false);
}

void ZQ_OptionPanel::LoadOnlineGiftPanel() {
  REPLACEABLE(this);
  ZQ_GameMain::GetInstance()->LoadOnlineGiftPanel();
}

bool ZQ_OptionPanel::CheckSwitchRoom() {
  REPLACEABLE(this);
  const std::string refusal = WhatForbidsSwitching(room::Me());
  if (!refusal.empty()) ShowAlert(refusal);
  return refusal.empty();
}
