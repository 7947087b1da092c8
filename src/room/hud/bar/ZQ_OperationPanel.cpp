/*
 * Builds the bar's widgets, runs its clock and turns taps and long presses into requests. Start
 * binds the sixteen slots into arrays that share one index, and Init, which needs those widgets,
 * starts the clock that Update drives in steps of 200 ms. A step counts the cool-downs down, lets
 * idle slots go on with automatic use through the same OnClick that a tap takes, and refreshes
 * counts, skills and warheads. OnClick finds the slot and ClickSlot passes it to the prop or skill
 * handlers, while m_iLastPropClick remembers it for a purchase that is confirmed later.
 */
#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "engine/host/Preferences.h"
#include "models/room/Me.h"
#include "models/room/RoomClock.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/BarHandling.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/hud/tips/ZQ_GameTipPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace operation_bar;

namespace {

// Indexed by Slot, so an entry's place is its meaning: one put in the middle would shift the items
// of all later buttons. Props and skills share the array, and ClickSlot decides by slot which
// handler gets the number.
constexpr ZQ_OperationPanel::PerSlot<int> kItems{
    Props::m_sc_iLockFishCardID,
    Props::m_sc_iLockScreenCardID,
    Props::m_sc_iGourdID,
    SKILL_VIOLENT_ONE,
    SKILL_TWO_SHOT,
    Props::m_sc_iNukeCardID,
    Props::m_sc_iBronzeGunBase,
    Props::m_sc_iSliveGunBase,
    Props::m_sc_iGoldGunBase,
    Props::m_sc_iWhiteGoldGunBase,
    Props::m_sc_iLuckyPotionID,
    SKILL_LIGHT,
    SKILL_LASER,
    Props::m_sc_iTreasureMapID,
    0,
    SKILL_STORM,
};

constexpr int kStepMs = 200;
constexpr int kRestMsAfterAuto = 1000;
constexpr double kSecondsUntilSeen = 3;       // behind the loading screen
constexpr int64_t kLongestStallMs = 600'000;  // outlasts every cool-down, so more needn't be made up for
// 1200 steps of 200 ms are 240 s, or four minutes.
constexpr int kStepsUntilNotification = 1200;
constexpr float kLongPressSeconds = 0.8f;
constexpr Vec3 kNotchLift{0, 20, 0};
constexpr int kCentsForTreasureMap = 50'000;

Ref<GameObject> AddEffect(const std::string& key, const Ref<GameObject>& parent) {
  const Ref<GameObject> effect = AssetsUtil::Instantiate(key, parent);
  effect->ResetLocal();
  return effect;
}

void PlaceBubble(GameObject& bubble, Vec3 beside, bool toTheRight) {
  const float side = toTheRight ? 1 : -1;
  bubble.SetLocalPosition(beside + Vec3(165 * side, 0, 0));
  GameObject& arrow = *bubble.Find("arrow");
  arrow.SetEuler({0, 0, -90 * side});
  arrow.SetLocalPosition({-100 * side, 0, 0});
}

}  // namespace

Ref<ZQ_OperationPanel> ZQ_OperationPanel::OfRoom() {
  const auto& mediator = ZQ_UIMediator::g_sUIMediator;
  return mediator ? mediator->OperationPanel() : nullptr;
}

GameObject& ZQ_OperationPanel::Button(int slot) const { return *m_PropBtns.at(slot)->gameObject; }

void ZQ_OperationPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  SetVisible(false);
  m_PropID = kItems;
  m_PropNums.fill(-1);

  // The fold-out has to be bound first because BindSlot looks for slots 5 to 10 in it, and the
  // marks and bars below reach their widgets through the buttons that BindSlot has stored.
  BindWarheadPart();
  for (int slot = 0; slot < MAX_BTNS; ++slot) BindSlot(slot);
  m_BombLockSpr = Button(kNuke).Find<UISprite>("skill_lock");
  BindSkillMarks();
  BindEnergyBars();
  prop_des_spr->SetVisible(false);

  if (!Global::IsNotch()) return;
  for (int slot = 0; slot < kRegularSlots; ++slot)
    Button(slot).SetLocalPosition(Button(slot).LocalPosition() + kNotchLift);
}

void ZQ_OperationPanel::BindWarheadPart() {
  m_NuclearPart = gameObject->Find("nuclear_part");
  m_NuclearButtonPart = m_NuclearPart->Find("nuclear_button_part");
  m_arrowSprTween = arrow_spr->gameObject->Get<PositionTween>();
  nuclear_bg_spr = m_NuclearButtonPart->Find<UISprite>("bg");
  m_nulcearBgTween = nuclear_bg_spr->gameObject->Get<ScaleTween>();
  dantou_guild = m_NuclearPart->Find<UILabel>("dantou_guild");
  dantou_guild->SetVisible(false);
}

void ZQ_OperationPanel::BindSlot(int slot) {
  if (slot == kMagicLamp) {
    m_PropBtns[slot] = magic_lamp_btn;
    m_PropMaskSprs[slot] = magic_lamp_mask;
    m_PropNumLabs[slot] = magic_lamp_num;
    return;
  }
  const GameObject& holder = slot >= kNuke && slot <= kPotion ? *m_NuclearButtonPart : *gameObject;
  const Ref<GameObject> button = holder.Find(fmt::format("prop_btn_{}", slot));
  m_PropBtns[slot] = button->Get<UIButton>();
  m_PropMaskSprs[slot] = button->Find<UISprite>(fmt::format("prop_mask_{}", slot));
  AddClick(button);
  AddClick(m_PropMaskSprs[slot]->gameObject);
  // No price or number is bound for the storm, so those references stay empty and mustn't be used
  // for it. The lamp above gets a number but no price.
  if (slot == kStorm) return;
  m_PropPriceSprs[slot] = button->Find<UISprite>("prop_price");
  m_PropPriceLabs[slot] = button->Find<UILabel>("prop_price/price_lab");
  m_PropNumLabs[slot] = button->Find<UILabel>("prop_num");
}

void ZQ_OperationPanel::BindSkillMarks() {
  for (const int slot : kAutoSlots) {
    m_propAutoUseEff[slot] = Button(slot).Find(fmt::format("eff_kuang_{}", slot));
    m_propAutoUseEff[slot]->SetActive(false);
  }
  for (int i = 0; i < 2; ++i) {
    const GameObject& button = Button(kViolent + i);
    m_SkillLockSpr[i] = button.Find<UISprite>("skill_lock");
    m_SkillLev1Spr[i] = button.Find<UISprite>("skill_lv1");
    m_SkillLev2Spr[i] = button.Find<UISprite>("skill_lv2");
    m_SkillLev3Spr[i] = button.Find<UISprite>("skill_lv3");
    m_SkillFreeSpr[i] = button.Find<UISprite>("free_spr");
    m_SkillFreeSpr[2 + i] = Button(kLightning + i).Find<UISprite>("free_spr");
  }
}

void ZQ_OperationPanel::BindEnergyBars() {
  for (size_t i = 0; i < kEnergySlots.size(); ++i) {
    const GameObject& button = Button(kEnergySlots[i]);
    // The storm borrows the lightning's effect: slots 11 and 15 load eff_btn_11_prefab, and slot
    // 12 loads eff_btn_12_prefab.
    const int look = kEnergySlots[i] == kLaser ? kLaser : kLightning;
    m_GunSkillBarSpr[i] = button.Find<UISprite>("bar_spr");
    m_propBtnEff[i] = AddEffect(fmt::format("eff_btn_{}_prefab", look), button.Find("prop_prop"));
    const Ref<GameObject> power = AddEffect("eff_gunSkill_power_prefab", m_GunSkillBarSpr[i]->gameObject);
    m_skillPowerEff[i] = power->Find("eff_fly");
    m_gunSkillBarEff[i] = power->Find("glow");
    for (const auto& effect : {m_propBtnEff[i], m_skillPowerEff[i], m_gunSkillBarEff[i]}) effect->SetActive(false);
  }
}

void ZQ_OperationPanel::Init() {
  REPLACEABLE(this);
  setSpr5 = true;
  // Until this replaces the -1, Update takes no steps, so no cool-down or refresh runs on a bar
  // that isn't set up.
  m_iLastTime = RoomNowMs();
  SetVisible(true);
  isInFreeGame = globalParam()->m_bIsFreeMatchRoom;
  isInPowerGame = globalParam()->IsPowerRoom();

  UpdatePropNum();
  RefreshSkill();
  UpdateFiveMs();
  InitNBomberPanel();
  CheckNBomberShow();
  guidePlayerPrefs = fmt::format("isshowdantouguide{}", Global::m_iUserId);
  ShowDanTouGuide();

  // The mere presence of the key counts, whatever its value: this user has then declined the
  // question for the slot.
  for (int slot = 0; slot < kRegularSlots; ++slot) m_bShowBuyPropTip[slot] = !Preferences::HasKey(NoTipKey(slot));
  for (int i = 0; i < 2; ++i) m_SkillFreeSpr[i]->SetSpriteName("lw_game_word_ty");
  magic_lamp_btn->SetVisible(false);
  Button(kTreasureMap).SetActive(false);
  showDrop = -1;
  CancelLater(&ZQ_OperationPanel::TellOfOverdueGear);
  Repeat(&ZQ_OperationPanel::TellOfOverdueGear, kSecondsUntilSeen, 1);

  // Nukes aren't for sale here, so their price reads as a count of none.
  m_PropPriceLabs[kNuke]->SetText("0");
  m_PropPriceLabs[kNuke]->gameObject->SetLocalPosition({-22, 0, 0});
  m_PropPriceSprs[kNuke]->SetSpriteName("");
  m_PropPriceSprs[kNuke]->gameObject->Find<UISprite>("price_icon")->SetAlpha(0);
}

void ZQ_OperationPanel::Update() {
  REPLACEABLE(this);
  if (m_iLastTime != -1) {
    const int64_t now = RoomNowMs();
    // After an hour's stall the clock moves to ten minutes ago, so the loop below runs 3000 steps
    // at most.
    m_iLastTime = std::max(m_iLastTime, now - kLongestStallMs);
    // Whole steps are taken and the rest is kept for later frames: 450 ms give two steps and leave
    // 50 ms.
    while (now - m_iLastTime >= kStepMs) {
      m_iLastTime += kStepMs;
      UpdateFiveMs();
      if (showDrop >= 0 && Global::dropState == 0) ++showDrop;
    }
  }
  WatchNewcomer();
}

void ZQ_OperationPanel::WatchNewcomer() {
  if (Global::dropState != 0) return;
  // The count starts from -1 alone, once the player isn't a newcomer who is being guided. A
  // running count isn't set back, and -2 stays as it is.
  if (showDrop == -1 && !(Global::s_bIsNewer && tableItem()->m_bNewerGuiding)) showDrop = 0;
  if (showDrop >= kStepsUntilNotification) pushNewer();
}

void ZQ_OperationPanel::UpdateFiveMs() {
  REPLACEABLE(this);
  const bool paused = tableItem()->m_bNewerGuiding && tableItem()->m_bNewerPause;
  for (int slot = 0; slot < MAX_BTNS; ++slot) StepCoolDown(slot, paused);
  // Cool-downs go first, since UpdatePropNum chooses between price and mask by the time that is
  // left.
  UpdatePropNum();
  RefreshSkill();
  CheckNBomberShow();
}

// Takes one step off a slot's cool-down. With 400 ms left of 1000 it leaves 200 and a mask filled
// to 0.2; the next step reaches 0 and goes straight on to the idle part. A pause holds the time
// still, yet a slot that is already at 0 passes through.
void ZQ_OperationPanel::StepCoolDown(int slot, bool paused) {
  int& left = m_arrPropCdTime[slot];
  UISprite& mask = *m_PropMaskSprs[slot];
  if (!paused && left > 0) left -= kStepMs;
  if (left > 0) {
    mask.SetVisible(true);
    mask.SetFillAmount(static_cast<float>(left) / fullCoolDowns_[slot]);
    return;
  }
  const ZQ_GamePlayerNode& me = room::Me();
  // The end of the lock's cool-down isn't enough by itself: while the seat has the lock status and
  // bContainVIPSkillStatus() is false, automatic use waits for the running lock to end.
  const bool stillLocked = slot == kLock && !me.bContainVIPSkillStatus() &&
                           me.m_dicLogicGunStatus.Find(ZQ_GameGlobalParam::GUNBASE_LOCKFISH_STATUS);
  if (!stillLocked) {
    // Set before AutoUseProp, because its click may find fire paused, and OnClick then ends the
    // automatic use of the slot named here.
    m_iCurrentClickPropIndex = slot;
    AutoUseProp(slot);
  }
  // Until the next automatic use, a tap still ends it.
  mask.SetFillAmount(0);
  mask.SetVisible(slot < kRegularSlots && m_iAutoUsePropStates[slot] == 1);
  m_iPropIdInUse[slot] = 0;
}

void ZQ_OperationPanel::ShowCount(int slot, int count) {
  if (std::exchange(m_PropNums[slot], count) != count) m_PropNumLabs[slot]->SetText(count);
}

void ZQ_OperationPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (room::Me().m_bIsPauseFire) return StopAuto(m_iCurrentClickPropIndex);
  // Warheads, the potion and the fold-out's own buttons leave it at -1, for which ConfirmBuyProp
  // does nothing.
  m_iLastPropClick = -1;
  if (go.Is(nuclear_spr)) {
    HandleNuclearPartExtend(!m_NuclearButtonPart->ActiveSelf());
    HideGuide();
    return PlayButtonSound();
  }
  if (go.Is(arrow_spr)) {
    HandleNuclearPartExtend(false);
    return PlayButtonSound();
  }
  for (int slot = 0; slot < MAX_BTNS; ++slot) {
    if (go.Is(m_PropBtns[slot]) && m_arrPropCdTime[slot] <= 0) return ClickSlot(slot);
    // A cooling slot ignores its button, so its mask is what reacts. After a long press the mask
    // takes no tap, since the release would end the automatic use that the press has just begun.
    if (go.Is(m_PropMaskSprs[slot]) && !m_bIsPressed && !heldLong_) return TapMask(slot);
  }
}

void ZQ_OperationPanel::TapMask(int slot) {
  if (slot < kRegularSlots && IsInAutomaticUse(slot)) {  // or the second tap of a double one would use a card
    // During this rest the button takes no tap. A longer cool-down is kept: 300 becomes 1000,
    // while 4000 stays.
    m_arrPropCdTime[slot] = std::max(m_arrPropCdTime[slot], kRestMsAfterAuto);
  }
  StopAuto(slot);
}

void ZQ_OperationPanel::ClickSlot(int slot) {
  if (slot == kMagicLamp) return;
  if (slot == kTreasureMap) return ClickTreasureMap();
  // The tests go by slot number and their order matters. 14 and 13 have left above, so this takes
  // 11, 12 and 15; the potion at 10 must then come before the warheads at 6 to 9, and the nuke at
  // 5 ends up with the regular slots.
  if (slot >= kLightning) {
    m_iLastPropClick = slot;
    return HandleOperationSkill(m_PropID[slot]);
  }
  if (slot == kPotion) {
    HandleUseLuckyPotion();
  } else if (slot >= kBronzeWarhead) {
    HandleUseSupportBullet(m_PropID[slot]);
  } else {
    ClickRegularSlot(slot);
  }
  ShowPropDes(0, false);
}

void ZQ_OperationPanel::ClickRegularSlot(int slot) {
  // The long press's own click passes, as m_bIsPressed is true for it. Later clicks on that slot
  // are dropped until the answer, so they send no second request.
  if (slot == heldSlot_ && !m_bIsPressed && IsAnswerAwaited()) return;  // the long press ends before its answer comes
  m_iLastPropClick = slot;
  if (slot == kViolent) return HandleOperationSkill(getViolentId());
  if (slot == kClone) return HandleOperationSkill(getAvatarId());
  if (slot == kLock && CheckSkillCD()) {
    StopAuto(kLock);
    return ShowRoomTip("正在锁定状态中，暂时不能使用锁定！");
  }
  HandleOperationProp(m_PropID[slot]);
  PlaySound("game_use_lock_M");
  if (slot == kLock) ZQ_UIMediator::Instance()->GameTipPanel()->OnTipOperation(ZQ_GameTipPanel::kUsedLock);
}

void ZQ_OperationPanel::ClickTreasureMap() {
  if (!globalParam()->IsPowerRoom()) return ShowAlert("藏宝图只能在海底派对房间内使用！");
  if (Global::g_iTotalInfullNum < kCentsForTreasureMap) return ShowAlert("充值达到500元开启存放功能！");
  PlayButtonSound();
}

void ZQ_OperationPanel::OnPress(GameObject& go, bool pressed) {
  REPLACEABLE(this, go, pressed);
  m_bIsPressed = false;
  TimerManager& timers = TimerManager::GetInstance();
  // Press and release both cancel the timer, so a release within 0.8 s leaves a plain tap. A
  // release doesn't touch heldLong_, because a click that follows still has to see it; the next
  // press clears it.
  timers.CancelEvent(std::exchange(iLongPressEvent, -1));
  if (!pressed) return;
  heldLong_ = false;
  if (!IsAnswerAwaited()) heldSlot_ = -1;
  iLongPressEvent =
      timers.AddEvent({this, [this, held = Ref<GameObject>(&go)] { OnLongPress(*held); }}, kLongPressSeconds);
}

void ZQ_OperationPanel::OnLongPress(GameObject& go) {
  heldLong_ = true;
  for (const int slot : kAutoSlots) {
    // On a mask, automatic use begins at once and without a request. On a button the click makes
    // its request first, and SetUseEffById begins automatic use when the server agrees.
    if (go.Is(m_PropMaskSprs[slot])) return SetAutoEffByIndex(slot, true, true);
    if (go.Is(m_PropBtns[slot])) {
      m_bIsPressed = true;
      heldSlot_ = slot;
      return OnClick(go);
    }
  }
}

void ZQ_OperationPanel::UpdateRegularSkill() {
  REPLACEABLE(this);
  GameObject& gourd = Button(kGourd);
  if (HasColumnLayout()) {
    for (int slot = 0; slot < kRegularSlots; ++slot) Button(slot).SetLocalPosition(m_RegularSkillPos[slot]);
    return PlaceBubble(*prop_des_spr->gameObject, gourd.LocalPosition(), false);
  }
  // The gourd leaves the row for the last place, which is above the warheads.
  constexpr int kOrder[] = {kLock, kFreeze, kViolent, kClone, kGourd};
  // The places go to slots 0, 1, 3, 4 and 2, so the third position is the violent button's and the
  // fifth the gourd's.
  for (int place = 0; place < kRegularSlots; ++place) Button(kOrder[place]).SetLocalPosition(m_RegularSkillPos[place]);
  gourd.SetLocalScale(Vec3(0.65f));
  gourd.Find("prop_prop")->SetLocalScale(Vec3(1));
  Button(kClone).SetLocalScale(Vec3(0.8f));

  const bool atRight = ZQ_GameTableItem::IsRightSlot(room::Me().m_iDisplayPos);
  // The bubble is placed before the gourd is raised, so it keeps the height of the place itself.
  PlaceBubble(*prop_des_spr->gameObject, gourd.LocalPosition(), !atRight);
  gourd.SetLocalPosition(gourd.LocalPosition() + Vec3(0, atRight ? 43 : 32.8f, 0));
}

void ZQ_OperationPanel::ShowPropDes(int iProp, bool bIsShow) {
  REPLACEABLE(this, iProp, bIsShow);
  CancelLater(&ZQ_OperationPanel::ShowPropNow);
}

void ZQ_OperationPanel::ShowPropNow() {
  REPLACEABLE(this);
  CancelLater(&ZQ_OperationPanel::ShowPropNow);
  if (m_bIsNeedShowPropDes) prop_des_spr->SetVisible(true);
}

Vec3 ZQ_OperationPanel::GetLockBtnPos() const {
  REPLACEABLE(this);
  return Button(kLock).Position();
}

Vec3 ZQ_OperationPanel::GetIceBtnPos() const {
  REPLACEABLE(this);
  return Button(kFreeze).Position();
}

Vec3 ZQ_OperationPanel::GetGourdBtnPos() const {
  REPLACEABLE(this);
  return Button(kGourd).Position();
}

Vec3 ZQ_OperationPanel::GetViolentBtnPos() const {
  REPLACEABLE(this);
  return Button(kViolent).Position();
}

Vec3 ZQ_OperationPanel::GetCloneBtnPos() const {
  REPLACEABLE(this);
  return Button(kClone).Position();
}

Vec3 ZQ_OperationPanel::GetArtifactBtnPos() const {
  REPLACEABLE(this);
  return m_NuclearPart->Position();
}

void ZQ_OperationPanel::onSignFreeGame() { REPLACEABLE(this); }

void ZQ_OperationPanel::onFreeGameOver() { REPLACEABLE(this); }
