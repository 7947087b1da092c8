/*
 * Runs a prize show as a chain of delayed calls. GetAward stores the award and splits it into one
 * amount for each wheel; ShowPanel then opens the panel, moves it to the seat and starts Rotate.
 * When a wheel stops, NextRotate adds its amount, sends numbers flying and either turns the next
 * wheel or leads to RotateOver, which hides the panel and pays. The flag unpaid_ spans the time
 * from award to payment, so an award that is cut short by another is still paid.
 */
#include "room/bosses/fairydragon/ZQ_FairyDragonTurntablePanel.h"

#include "app/sound/PlaySound.h"
#include "assets/OldGameObjectPool.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/prizes/ZQ_FairyDragonProfiles.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "room/bonus/BonusEndings.h"
#include "room/bosses/PhaseEffects.h"
#include "ui/widgets/UILabelNumberAni.h"

using Panel = ZQ_FairyDragonTurntablePanel;

namespace {

constexpr char kWheelNames[] = {'D', 'Z', 'X'};
constexpr float kPanelHeight = 70;
constexpr int kFullTurns = 6;

constexpr double kSecondsUntilShown = 1.5;
constexpr double kSecondsUntilMove = 1.5;
constexpr double kSecondsUntilSpin = 2.5;
constexpr double kSecondsUntilAllLit = 0.8;
// After an ingot the count starts this much later, and the next wheel is put off by the same time.
constexpr double kIngotDelay = 1;
constexpr double kSecondsBetweenSpins = 1.2;
constexpr double kSecondsUntilEnd = 3;
constexpr double kSecondsUntilEndOfIngot = 3.5;
constexpr double kSecondsBetweenNumbers = 0.2;
constexpr float kSecondsOfCount = 2;
constexpr double kSecondsUntilBurst = 1.2;
constexpr double kSecondsOfHiding = 1;

const std::string kFlyingNumber = "eff_num_fly";

}  // namespace

Panel::Look Panel::Look::Of(const UILabel& label) {
  return {label.GradientTop(), label.GradientBottom(), label.EffectColor()};
}

void Panel::Look::ApplyTo(UILabel& label) const {
  label.SetGradientTop(top);
  label.SetGradientBottom(bottom);
  label.SetEffectColor(rim);
}

void Panel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanelNew::Start();
  root_ = gameObject->Find("root");
  for (int level = 0; level < kWheels; ++level) FindWheel(level);
  // Has to be read before the first Show, since ShowPerLayerAward gives every number, this last
  // one included, the plain look of its wheel's first slot.
  lit_ = Look::Of(*wheels_[0].slots.back().number);
  OldGameObjectPool::AddPrefab(*root_->Find("eff_fly/eff_num_fly"));
  burstEffect_ = root_->Find("eff_fly/eff_num_baodian");
  appearEffect_ = gameObject->FindDeep("eff_longpan_chuxian");
  pos = ZQ_GlobalData::GetPanelPos(kPanelHeight);
  Hide();
}

void Panel::FindWheel(int level) {
  Wheel& wheel = wheels_[level];
  // The wheel's letter picks its effects: level 0 looks below "eff_longpan_zhuanpan_D/".
  const std::string effects = fmt::format("eff_longpan_zhuanpan_{}/", kWheelNames[level]);
  wheel.ingotEffect = root_->Find(effects + "eff_yaobao");
  wheel.numberEffect = root_->Find(effects + "eff_beishu");
  wheel.disk = std::array{rotate_0, rotate_1, rotate_2}[level]->gameObject->Find("zp");
  wheel.turning = wheel.disk->Get<RotationTween>();
  wheel.goldIcon = std::array{gold_icon_0, gold_icon_1, gold_icon_2}[level];
  for (int i = 0; i < perLayerNum[level]; ++i) {
    wheel.slots.push_back(
        {wheel.disk->Find<UILabel>(fmt::format("num_{}", i)), wheel.disk->Find<UISprite>(fmt::format("select_{}", i))});
  }
  wheel.look = Look::Of(*wheel.slots.front().number);
}

// The order matters: the old show is stopped first, then its award is paid while the fields still
// describe it, and only then are they overwritten. Paying later would give the new award to the
// old seat's account of the show.
void Panel::GetAward(int gold, int bet, int displayPos, int fishType) {
  REPLACEABLE(this, gold, bet, displayPos, fishType);
  ResetAndHide();
  if (unpaid_) ShowZhuanPan();
  unpaid_ = true;
  m_iGold = gold;
  m_iShowBet = bet;
  m_iDisplayPos = displayPos;
  m_iFishType = fishType;
  goldList = ZQ_FairyDragonProfiles::GetGoldList(gold);
  // All three count through one show: the wheel in turn, the gold added so far and the next number
  // to fly.
  rotateIndex = nowGold = flyIndex = 0;
  ReturnFlyEff();
  root_->SetLocalPosition(Vec3(0));
  // The hidden panel's own calls run on.
  Later(&Panel::ShowPanel, kSecondsUntilShown);
}

void Panel::ShowPanel() {
  REPLACEABLE(this);
  Show();
  PlayMusic("show");
  Later(&Panel::PlayMove, kSecondsUntilMove);
  Later(&Panel::Rotate, kSecondsUntilSpin);
}

void Panel::Show() {
  REPLACEABLE(this);
  BasePanelNew::Show();
  for (int level = 0; level < kWheels; ++level) {
    ShowPerLayerAward(level, true);
    ShowEffects({wheels_[level].ingotEffect, wheels_[level].numberEffect}, false);
  }
  root_->Get<ClipPlayer>()->Replay("ZQ_FairyDragonTurntablePanel_cx");
  RestartEffect(appearEffect_);
  total_num_bg->SetVisible(true);
  total_num->SetText("0");
}

// With common set, the last slot shows the ingot icon in place of its number. Slots beyond the
// profile's list read 0, and the disk goes back to angle 0, from which CalculateAngle measures.
void Panel::ShowPerLayerAward(int level, bool common) {
  REPLACEABLE(this, level, common);
  const Wheel& wheel = wheels_.at(level);
  wheel.slots.back().number->SetVisible(!common);
  wheel.goldIcon->SetVisible(common);
  const std::vector<int> values = ZQ_FairyDragonProfiles::GetList(level);
  for (size_t i = 0; i < wheel.slots.size(); ++i) {
    wheel.slots[i].number->SetText(i < values.size() ? values[i] : 0);
    wheel.look.ApplyTo(*wheel.slots[i].number);
    wheel.slots[i].light->SetVisible(false);
  }
  wheel.disk->SetLocalEuler(Vec3(0));
}

void Panel::PlayMove() {
  REPLACEABLE(this);
  PositionTween& moving = *root_->Get<PositionTween>();
  // Starts from wherever the root is now; GetAward has put it back to the origin.
  moving.from = root_->LocalPosition();
  moving.to = pos.at(m_iDisplayPos);
  moving.Replay();
  ScaleTween& growing = *root_->Get<ScaleTween>();
  growing.from = root_->LocalScale();
  growing.to = Vec3(1);
  growing.Replay();
}

// Finds the slot that shows the wheel's amount and the angle that brings it to the stop. On the
// wheel of 8 slots each takes 45 degrees, so index 2 gives 3 * 45 = 135. The division is exact for
// 8, 6 and 3 slots; a count that does not divide 360 would be cut to whole degrees. It fails when
// there are no more wheels or amounts, or when no slot holds the amount.
bool Panel::CalculateAngle() {
  REPLACEABLE(this);
  if (rotateIndex >= kWheels || rotateIndex >= std::ssize(goldList)) return false;
  const std::vector<int> values = ZQ_FairyDragonProfiles::GetList(rotateIndex);
  const auto slot = std::ranges::find(values, goldList[rotateIndex]);
  index = slot - values.begin();
  if (slot == values.end() || index >= perLayerNum[rotateIndex]) return false;
  // The last value in the profile's list is the ingot, which NextRotate treats differently from a
  // plain number.
  YuanBaoRotate = index + 1 == std::ssize(values);
  angel = (index + 1) * (360 / perLayerNum[rotateIndex]);
  return true;
}

void Panel::Rotate() {
  REPLACEABLE(this);
  // An amount that cannot be shown ends the show here, and RotateOver still pays the full m_iGold.
  if (!CalculateAngle()) return RotateOver();
  PlayMusic(fmt::format("rotate_{}", rotateIndex));
  RotationTween& turning = *wheels_[rotateIndex].turning;
  // The whole turns only lengthen the spin: an angle of 135 becomes 135 + 6 * 360 = 2295, which
  // rests at the same place.
  turning.to = {0, 0, angel + 360 * kFullTurns};
  turning.finished.Set({this, &Panel::NextRotate});
  turning.Replay();
}

// Called when the wheel's tween ends. After a plain number the count starts at once and the next
// wheel turns 1.2 seconds later; after an ingot these become 1 and 2.2 seconds. The last wheel
// leads to RotateOver after 3 seconds, or 3.5 with an ingot.
void Panel::NextRotate() {
  REPLACEABLE(this);
  const Wheel& wheel = wheels_[rotateIndex];
  nowGold += goldList[rotateIndex];
  const double delay = YuanBaoRotate ? kIngotDelay : 0;
  PlayMusic(YuanBaoRotate ? "stop_yuanbao" : "stop_number");
  RestartEffect(YuanBaoRotate ? wheel.ingotEffect : wheel.numberEffect);
  if (YuanBaoRotate) {
    Later(&Panel::ShowAllSelect, kSecondsUntilAllLit);
  } else {
    LightSlot(wheel.slots[index]);
    // The list keeps the numbers of earlier wheels, and flyIndex goes on from where it stood, so
    // only the newly added ones take off.
    Repeat(&Panel::FlyEff, 0, kSecondsBetweenNumbers);
  }
  Later(&Panel::AddNum, delay);
  if (rotateIndex + 1 < std::ssize(goldList)) return Later(&Panel::TurnNextWheel, delay + kSecondsBetweenSpins);
  Later(&Panel::RotateOver, YuanBaoRotate ? kSecondsUntilEndOfIngot : kSecondsUntilEnd);
}

void Panel::TurnNextWheel() {
  ++rotateIndex;
  Rotate();
}

// The flying number is placed over the slot but kept inactive, so that it waits unseen for its
// turn in FlyEff.
void Panel::LightSlot(const Slot& slot) {
  slot.light->SetVisible(true);
  lit_.ApplyTo(*slot.number);
  const Ref<GameObject> flying = OldGameObjectPool::GetGameObject(kFlyingNumber, root_->Find("eff_fly"));
  flying->SetParent(root_->Find("eff_fly"), Keep::Local);
  flying->SetPosition(slot.number->gameObject->Position());
  flying->SetActive(false);
  effFlyList.push_back(flying);
}

void Panel::ShowAllSelect() {
  REPLACEABLE(this);
  const Wheel& wheel = wheels_[rotateIndex];
  // Queued from the last slot to the first. On the wheel of 8 slots, numbers leaving 0.2 seconds
  // apart have all left 1.4 seconds after the first.
  for (int i = std::ssize(wheel.slots) - 1; i >= 0; --i) LightSlot(wheel.slots[i]);
  Repeat(&Panel::FlyEff, 0, kSecondsBetweenNumbers);
}

void Panel::FlyEff() {
  REPLACEABLE(this);
  // Once the queue is used up the repeating call ends itself; a later stop starts it again.
  if (flyIndex >= std::ssize(effFlyList)) return CancelLater(&Panel::FlyEff);
  GameObject& flying = *effFlyList[flyIndex++];
  flying.SetActive(true);
  PositionTween& way = *flying.Get<PositionTween>();
  // The start is read at launch, because a pooled number still holds the way of its last flight.
  way.from = flying.LocalPosition();
  way.Replay();
}

void Panel::AddNum() {
  REPLACEABLE(this);
  PlayMusic("number");
  // nowGold is the running total including this wheel, not the wheel's own amount.
  Common::UITool::UILabelNumberAni::Add(*total_num, nowGold, kSecondsOfCount);
  Later(&Panel::ShowNumBaoDian, kSecondsUntilBurst);
  Later(&Panel::PlayNumberStopMusic, kSecondsOfCount);
}

void Panel::ShowNumBaoDian() {
  REPLACEABLE(this);
  RestartEffect(burstEffect_);
}

void Panel::PlayNumberStopMusic() {
  REPLACEABLE(this);
  PlayMusic("number_stop");
}

void Panel::PlayMusic(const std::string& name) {
  REPLACEABLE(this, name);
  PlaySound("LongPan_" + name);
}

// Pays as soon as the closing clip starts; the panel itself hides a second later.
void Panel::RotateOver() {
  REPLACEABLE(this);
  PlayHide();
  ShowZhuanPan();
  ReturnFlyEff();
}

void Panel::PlayHide() {
  REPLACEABLE(this);
  root_->Get<ClipPlayer>()->Replay("ZQ_FairyDragonTurntablePanel_xs");
  HideAfter(kSecondsOfHiding);
}

void Panel::ReturnFlyEff() {
  REPLACEABLE(this);
  // Stops the launches before the list is emptied. Exchanging the list leaves it empty, so a
  // second call returns nothing twice.
  CancelLater(&Panel::FlyEff);
  for (const Ref<GameObject>& flying : std::exchange(effFlyList, {})) {
    if (flying) OldGameObjectPool::ReturnGameObject(kFlyingNumber, flying);
  }
}

void Panel::ShowZhuanPan() {
  REPLACEABLE(this);
  // Cleared before the listeners and the payment run, so nothing they start finds this award still
  // due.
  unpaid_ = false;
  OnClose();
  bonus_endings::PayWithWheel(m_iGold, m_iShowBet, m_iDisplayPos, m_iFishType);
}

// Stops the tweens and delayed calls of a running show. The finished listeners are cleared so that
// a halted wheel cannot call NextRotate. It leaves unpaid_ alone, since GetAward still has to read
// it.
void Panel::ResetAndHide() {
  REPLACEABLE(this);
  root_->Get<PositionTween>()->SetEnabled(false);
  root_->Get<ScaleTween>()->SetEnabled(false);
  for (const Wheel& wheel : wheels_) {
    wheel.turning->finished.Clear();
    wheel.turning->SetEnabled(false);
  }
  ReturnFlyEff();
  CancelAllLater();
  Hide();
}

void Panel::RemovePlayer(int seat) {
  REPLACEABLE(this, seat);
  // Only the seat whose award is pending matters. That award is dropped without payment, and
  // clearing the flag keeps the next GetAward from paying it.
  if (seat != m_iDisplayPos || !unpaid_) return;
  unpaid_ = false;
  ResetAndHide();
}
