/*
 * Counts up a prize in step with a timeline whose text markers drive it. `ShowPanel` stores the
 * award, splits it into bursts and starts the timeline; "rise_" adds a burst, "riseScale_" resizes
 * the gold and "end" sends it to the seat, after which hiding and payment are scheduled. `unpaid_`
 * is true until `ShowZhuanPan` pays or `RemovePlayer` drops the award, and both report the end of
 * the fish's show.
 */
#include "room/bosses/peachtree/ZQ_PanTaoTreePanel.h"

#include "app/effects/EffectUtil.h"
#include "app/util/GlobalMethod.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/TimelinePlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Layers.h"
#include "engine/widgets/UILabel.h"
#include "room/bonus/BonusEndings.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "room/shows/timeline/TimeLineEventHandler.h"
#include "ui/kit/RollSounds.h"
#include "ui/widgets/UILabelNumberAni.h"

using Common::UITool::UILabelNumberAni;

namespace {

constexpr int kBursts = 3;
constexpr float kSecondsOfOpeningMusic = 7;
constexpr double kSecondsUntilHiding = 0.5;
constexpr double kSecondsOfHiding = 0.7;
constexpr double kSecondsUntilWheel = 1.1;
const std::string kTimes = "倍";

// What follows a marker's name, in seconds or as a factor.
std::optional<float> NumberAfter(const std::string& content, std::string_view name) {
  if (!content.starts_with(name)) return std::nullopt;
  return std::strtof(content.c_str() + name.size(), nullptr);
}

}  // namespace

void ZQ_PanTaoTreePanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanelNew::Start();
  show_.checkData = {this, &ZQ_PanTaoTreePanel::CheckData};
  mTimeLinePlayable = gameObject->Get<TimelinePlayer>();
  mTimeLineEventHandler = gameObject->Get<TimeLineEventHandler>();
  mTimeLineEventHandler->SetAllSentEvent(true);
  goldTrans = gameObject->Find("root/eff_tx_x");
  startPos = goldTrans->LocalPosition();
  m_aniGold = goldTrans->Get<ClipPlayer>();
  tweenPosition = goldTrans->Get<PositionTween>();
  // Set once for all shows, so `EndNow` only has to switch the tween off.
  tweenPosition->finished.Set({this, &ZQ_PanTaoTreePanel::OnMoveFinished});
  tweenScale = GoldLabel->gameObject->Get<ScaleTween>();
  Hide();
}

void ZQ_PanTaoTreePanel::OnDestroy() {
  // The show listens with callbacks into this panel, so it ends before the panel goes.
  show_.End();
  BasePanelNew::OnDestroy();
}

void ZQ_PanTaoTreePanel::ShowPanel(int totalBet, int shotBet, int displayPos, int fishType, int mainId, int subId) {
  REPLACEABLE(this, totalBet, shotBet, displayPos, fishType, mainId, subId);
  // `EndNow` cancels the old show's pending payment, and the old award is then paid directly. Both
  // must come before the fields take the new award.
  EndNow();
  if (unpaid_) ShowZhuanPan();
  unpaid_ = true;
  mTotalBet = totalBet;
  mShotBet = shotBet;
  m_iDisplayPos = displayPos;
  m_iFishType = fishType;
  m_iMainID = mainId;
  m_iSubID = subId;
  show_.Begin({fishType, 0, mainId, subId});
  SetSendEvent();
  AddEventListener();
  // Nine parts for three bursts: each burst is given two to four ninths of the total, so 90 splits
  // into bursts of 20 to 40. The limits are computed in 64 bits, as four times the total may
  // overflow an `int`.
  const int parts = kBursts * splitNum;
  mGoldList =
      GlobalMethod::RandomSplit(totalBet, kBursts, int64_t{2} * totalBet / parts, int64_t{4} * totalBet / parts, 1);
  // Puts the labels and the gold back before the panel is seen, as the last show left them at its
  // final numbers and at a seat.
  Reset();
  Show();
  EffectUtil::SetLayerAll(*gameObject->Find("root/Mx"), LayerNamed("GameUIFish"));
  mTimeLinePlayable->Play();
  show_.PlayMusic(TimelineShow::kOpeningMusic);
  show_.After(kSecondsOfOpeningMusic, {this, &ZQ_PanTaoTreePanel::QuickenMusic});
}

void ZQ_PanTaoTreePanel::SetSendEvent() {
  REPLACEABLE(this);
  show_.Stamp(mTimeLineEventHandler);
}

void ZQ_PanTaoTreePanel::AddEventListener() {
  REPLACEABLE(this);
  show_.Listen<EventTypes::TimeLineFishCustomEvent>({this, &ZQ_PanTaoTreePanel::OnReceiveCustomEvent});
}

void ZQ_PanTaoTreePanel::RemoveEventListener() {
  REPLACEABLE(this);
  show_.StopListening();
}

bool ZQ_PanTaoTreePanel::CheckData(const std::string& fishType, const std::string& mainId,
                                   const std::string& subId) const {
  REPLACEABLE(this, fishType, mainId, subId);
  return show_.IsOf(fishType, mainId, subId);
}

void ZQ_PanTaoTreePanel::OnReceiveCustomEvent(const EventTypes::TimeLineFishCustomEvent& event) {
  REPLACEABLE(this, event);
  OnCustomEvent(event.content);
}

void ZQ_PanTaoTreePanel::Reset() {
  mNumIndex = 0;
  mComboNum = 0;
  BetLabel->SetText("0" + kTimes);
  GoldLabel->SetText("0");
  GoldLabel->gameObject->SetLocalScale(Vec3(1));
  goldTrans->SetLocalPosition(startPos);
  goldTrans->SetLocalScale(Vec3(1));
}

void ZQ_PanTaoTreePanel::QuickenMusic() { show_.PlayMusic(TimelineShow::kMiddleMusic); }

void ZQ_PanTaoTreePanel::OnCustomEvent(const std::string& content) {
  REPLACEABLE(this, content);
  // "riseScale_" doesn't begin with "rise_", so the order of these checks is free.
  if (const auto seconds = NumberAfter(content, "rise_")) return RefreshCombonum(*seconds);
  if (content.starts_with("end")) return FinishPanel();
  if (const auto size = NumberAfter(content, "riseScale_")) ScaleGold(*size);
}

void ZQ_PanTaoTreePanel::RefreshCombonum(float seconds) {
  REPLACEABLE(this, seconds);
  BeginRollSound();
  // Replaces the stop that an earlier burst has scheduled, which would otherwise cut this burst's
  // sound short.
  Reschedule(&ZQ_PanTaoTreePanel::StopMusic, seconds);
  // A marker beyond the planned bursts rolls the sound but adds nothing.
  if (mNumIndex >= std::ssize(mGoldList)) return;
  // Bursts of 25, 35 and 30 show the multiples 25, 60 and 90. The gold label counts the matching
  // money in the same time.
  mComboNum += mGoldList[mNumIndex++];
  UILabelNumberAni::Add(*GoldLabel, ShownGold(), seconds, true);
  UILabelNumberAni::Add(*BetLabel, mComboNum, seconds, false, "", kTimes);
}

int64_t ZQ_PanTaoTreePanel::ShownGold() const { return int64_t{mComboNum} * mShotBet * ZQ_GlobalData::CLIENT_BET; }

void ZQ_PanTaoTreePanel::ScaleGold(float size) {
  // Starts from the present size, so a marker that comes during a resize causes no jump.
  tweenScale->from = tweenScale->Current();
  tweenScale->to = Vec3(size);
  tweenScale->Replay();
}

void ZQ_PanTaoTreePanel::StopMusic() {
  REPLACEABLE(this);
  EndRollSound();
}

void ZQ_PanTaoTreePanel::FinishPanel() {
  REPLACEABLE(this);
  tweenPosition->from = startPos;
  tweenPosition->to = ZQ_UIMediator::Instance()->ZhuanpanPanel()->PlaceBeyond(m_iDisplayPos);
  tweenPosition->Replay();
  show_.FinishMusic();
}

void ZQ_PanTaoTreePanel::OnMoveFinished() {
  REPLACEABLE(this);
  // Hiding starts at 0.5 seconds and takes 0.7, so the payment at 1.1 comes just before the panel
  // is gone.
  Later(&ZQ_PanTaoTreePanel::HidePanel, kSecondsUntilHiding);
  Later(&ZQ_PanTaoTreePanel::ShowZhuanPan, kSecondsUntilWheel);
}

void ZQ_PanTaoTreePanel::HidePanel() {
  REPLACEABLE(this);
  m_aniGold->Replay("zhubajie_xs");
  RemoveEventListener();
  HideAfter(kSecondsOfHiding);
}

void ZQ_PanTaoTreePanel::ShowZhuanPan() {
  REPLACEABLE(this);
  unpaid_ = false;
  bonus_endings::PayWithWheel(mTotalBet, mShotBet, m_iDisplayPos, m_iFishType);
  ZQ_FishContain::m_instance->HandleSpecialFishShowEnd(m_iFishType, m_iMainID);
}

// Stops everything that is under way but neither pays nor reports; that is left to the caller.
// With the tween off, a flight cut short doesn't get to schedule a payment.
void ZQ_PanTaoTreePanel::EndNow() {
  CancelAllLater();
  StopRollSound();
  tweenPosition->SetEnabled(false);
  show_.End();
  Hide();
}

void ZQ_PanTaoTreePanel::RemovePlayer(int seat) {
  REPLACEABLE(this, seat);
  // The award of a player who leaves is dropped unpaid, yet the end of the fish's show must still
  // be reported.
  if (seat != m_iDisplayPos || !unpaid_) return;
  unpaid_ = false;
  EndNow();
  ZQ_FishContain::m_instance->HandleSpecialFishShowEnd(m_iFishType, m_iMainID);
}
