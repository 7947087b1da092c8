/*
 * Lets a player choose within a countdown and then counts up the win part by part. `ShowHuaBan`
 * settles the show before and opens the panel; `ShowPanel` stores the award, splits it and starts
 * the countdown, and a press or its end leads to `ShowSelect`, which tells the fish. `AddSmall`,
 * `AddMiddle` and `AddBig` each use up one part, and `Finish` schedules hiding and payment.
 * `mZhuBaJieFish` is the fish being shown, null from `Finish` on, and `unpaid_` lets each award be
 * paid only once.
 */
#include "room/bosses/pigpick/ZQ_ZhuBaJiePanel.h"

#include <algorithm>

#include "app/sound/PlaySound.h"
#include "app/util/GlobalMethod.h"
#include "engine/core/Random.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/TimelinePlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Layers.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UIWindow.h"
#include "room/bonus/BonusEndings.h"
#include "room/bosses/PhaseEffects.h"
#include "room/bosses/pigpick/ZQ_ZhuBaJieTimeLine.h"
#include "room/drops/ZQ_DropPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/shows/timeline/TimeLineUtil.h"
#include "ui/kit/RollSounds.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"
#include "ui/widgets/UILabelNumberAni.h"

using Common::UITool::UILabelNumberAni;

namespace {

using Panel = ZQ_ZhuBaJiePanel;

const std::string kTimes = "倍";
constexpr float kRestingSize = 0.7f;

// Seconds
constexpr double kSelectMusicLingers = 1.5;
constexpr double kBeforeHiding = 1;
constexpr double kBeforePayment = 1.6;
constexpr double kHiding = 0.7;

// Into parts between two and four thirds of the average.
std::vector<int> SplitAbout(int total, int parts) {
  // 12 in 4 parts has an average of 3 and gives parts from 2 to 4. `parts` must not be 0.
  return GlobalMethod::RandomSplit(total, parts, int64_t{2} * total / (3 * parts), int64_t{4} * total / (3 * parts), 1);
}

// Takes the part out of the list, so the rest still adds up to the whole less this part. The list
// must not be empty.
int TakeFirst(std::vector<int>& parts) {
  const int first = parts.front();
  parts.erase(parts.begin());
  return first;
}

}  // namespace

void ZQ_ZhuBaJiePanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanelNew::Start();
  mPlayAbleList = gameObject->Get<PlayableAssetList>();
  mTimeLinePlayable = gameObject->GetBelow<TimelinePlayer>(Search::All);
  effHuaBan = gameObject->Find("root/eff_huaban");
  effGold = gameObject->Find("root/eff_gold");
  effDianJi = gameObject->Find("root/eff_dianji");
  goldTrans = gameObject->Find("root/gold");
  m_aniGoldTrans = goldTrans->Get<ClipPlayer>();
  tweenScale = goldTrans->Get<ScaleTween>();
  tweenPosition = goldTrans->Get<PositionTween>();
  startPos = goldTrans->LocalPosition();
  m_aniGold = labGold->gameObject->Get<ClipPlayer>();
  gameObject->SetActive(false);
  gameObject->SetLayerOfTree(LayerNamed("TopUI"));
  // Has to follow the line above, which sets the layer of the whole tree and would overwrite this
  // one.
  zbj_btn_xt_1->gameObject->Parent()->SetLayerOfTree(LayerNamed("UI"));
}

void ZQ_ZhuBaJiePanel::ShowHuaBan() {
  REPLACEABLE(this);
  // Pays an award that is still open, even one whose payment `Finish` has already scheduled; the
  // pending call is then cancelled with the others.
  PayNow();
  CancelAllLater();
  StopRollSound();
  ShowEffects({effDianJi, effGold}, false);
  ShowEffect(effHuaBan, true);
  // Stopped before place and size are set, so that a running clip can't change them again.
  m_aniGoldTrans->Stop();
  goldTrans->SetLocalPosition(startPos);
  goldTrans->SetLocalScale(Vec3(kRestingSize));
  goldTrans->SetActive(false);
  UIGivesWay::CloseAll();
  Show();
  CoverRoom(true);
}

// It shows without its own dimming, which is for waiting.
void ZQ_ZhuBaJiePanel::CoverRoom(bool covered) {
  const Ref<ZQ_LbScreenColliderPanel> cover = ZQ_UIMediator::Instance()->ScreenColliderPanel();
  // One below this panel, so that the cover takes the presses meant for the room but not those on
  // the choices.
  cover->m_pSelfPanel->depth = gameObject->Get<UIPanel>()->depth - 1;
  cover->mask->SetVisible(false);
  covered ? cover->Show() : cover->Hide();
}

void ZQ_ZhuBaJiePanel::ShowPanel(ZQ_ZhuBaJieTimeLine& fish, const std::array<int, 3>& goldNums, int totalBet,
                                 int shotBet, int displayPos, int fishType, int mainId) {
  REPLACEABLE(this, fish, goldNums, totalBet, shotBet, displayPos, fishType, mainId);
  // Must come before the fields are overwritten, as the payment reads them. The same fish is left
  // out, because `PayNow` would make it give way to itself.
  if (mZhuBaJieFish && mZhuBaJieFish.Get() != &fish) PayNow();  // killed within the second before
  m_bIsSelect = false;
  unpaid_ = true;
  mZhuBaJieFish = &fish;
  mTotalBet = totalBet;
  mShotBet = shotBet;
  m_iDisplayPos = displayPos;
  m_iFishType = fishType;
  m_iMianId = mainId;
  mComboNum = 0;
  // These are the numbers of big, middle and small parts, not amounts of gold.
  std::tie(mBigNum, mMiddleNum, mSmallNum) = std::tuple_cat(goldNums);
  RefreshCombonum();
  nowTime = totalTime;
  ShowSecondsLeft();
  // With two countdowns running, each second would count twice.
  CancelLater(&Panel::ShowTime);
  Repeat(&Panel::ShowTime, 1, 1);
  PlayTimeLine(0);
  SplitIntoParts();
}

// Splits the total so that all three lists together add up to it. Take 120 with 2 big, 3 middle
// and 4 small parts, and even splits: four parts of 30 leave two for the big list; the other 60 is
// split into four of 15, three of them middle; the last 15 is split into the 4 small parts. With
// no middle parts, the first part of the big split goes straight to the small ones.
void ZQ_ZhuBaJiePanel::SplitIntoParts() {
  mBigIndex = mMiddleIndex = mSmallIndex = 0;
  const bool hasMiddle = mMiddleNum > 0;
  mBigList = SplitAbout(mTotalBet, mBigNum + 1 + hasMiddle);
  mMiddleList.clear();
  int forSmall = TakeFirst(mBigList);
  if (hasMiddle) {
    mMiddleList = SplitAbout(forSmall + TakeFirst(mBigList), mMiddleNum + 1);
    forSmall = TakeFirst(mMiddleList);
  }
  mSmallList = SplitAbout(forSmall, mSmallNum);
}

void ZQ_ZhuBaJiePanel::RefreshCombonum() {
  REPLACEABLE(this);
  labGold->SetText(mComboNum);
}

void ZQ_ZhuBaJiePanel::PlayTimeLine(int index) {
  REPLACEABLE(this, index);
  if (mPlayAbleList && mTimeLinePlayable) mPlayAbleList->Play(*mTimeLinePlayable, index);
}

// The pick

void ZQ_ZhuBaJiePanel::ShowTime() {
  REPLACEABLE(this);
  --nowTime;
  ShowSecondsLeft();
  // When the time is up a random choice is made, and `ShowSelect` stops the countdown.
  if (nowTime < 1) ShowSelect(Random::Range(0, static_cast<int>(Choices().size())));
}

void ZQ_ZhuBaJiePanel::ShowSecondsLeft() { labCd->SetText(fmt::format("{}s", nowTime)); }

void ZQ_ZhuBaJiePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  const auto choices = Choices();
  // A press on anything but a choice is ignored.
  const auto choice = std::ranges::find_if(choices, [&](const Ref<UISprite>& sprite) { return pressed.Is(sprite); });
  if (choice != choices.end()) ShowSelect(static_cast<int>(choice - choices.begin()));
}

void ZQ_ZhuBaJiePanel::ShowSelect(int index) {
  REPLACEABLE(this, index);
  effDianJi->SetLocalPosition(Choices().at(index)->gameObject->LocalPosition());
  effDianJi->SetActive(true);
  // Only the first choice counts. A later press still moves the effect but doesn't reach the fish
  // again.
  if (std::exchange(m_bIsSelect, true)) return;
  CancelLater(&Panel::ShowTime);
  if (mZhuBaJieFish) mZhuBaJieFish->ShowSelect(index);
  Later(&Panel::StopSelectMusic, kSelectMusicLingers);
  PlaySound("com_button_M");
}

void ZQ_ZhuBaJiePanel::StopSelectMusic() {
  REPLACEABLE(this);
  StopSound("sound_zbj_select");
}

void ZQ_ZhuBaJiePanel::ShowHuaBanEff() {
  REPLACEABLE(this);
  CoverRoom(false);
  RestartEffect(effHuaBan);
}

// The parts of the win

void ZQ_ZhuBaJiePanel::AddSmall(float x, float y, float z, bool showEff) {
  REPLACEABLE(this, x, y, z, showEff);
  Add(mSmallList, mSmallIndex, {x, y, z}, 1, 1);
}

void ZQ_ZhuBaJiePanel::AddMiddle(float x, float y, float z, bool showEff) {
  REPLACEABLE(this, x, y, z, showEff);
  Add(mMiddleList, mMiddleIndex, {x, y, z}, 1, 1);
}

void ZQ_ZhuBaJiePanel::AddBig(float x, float y, float z, bool showEff) {
  REPLACEABLE(this, x, y, z, showEff);
  // A big part drops gold of size 3 and counts for two seconds, the others size 1 and one second.
  Add(mBigList, mBigIndex, {x, y, z}, 3, 2);
}

void ZQ_ZhuBaJiePanel::Add(const std::vector<int>& parts, int& index, Vec3 place, int size, float seconds) {
  // A call beyond the last part adds nothing, so the sum can't pass the total.
  if (index >= std::ssize(parts)) return;
  const int part = parts[index++];
  mComboNum += part;
  ZQ_UIMediator::Instance()->DropPanel()->AddGold(*gameObject, part, place, size);
  ShowGoldEff(place.x, place.y, place.z);
  m_aniGoldTrans->Replay("zhubajie_small_combo");
  // Parts that follow closely push the stop back, so sound and clip run on until the last of them
  // has been counted.
  Reschedule(&Panel::StopAni, seconds);
  BeginRollSound();
  UILabelNumberAni::Add(*labGold, mComboNum, seconds, false, "", kTimes);
}

void ZQ_ZhuBaJiePanel::ShowGoldEff(float x, float y, float z) {
  REPLACEABLE(this, x, y, z);
  PlaySound("zq_gold");
  effGold->SetLocalPosition({x, y, z});
  RestartEffect(effGold);
}

void ZQ_ZhuBaJiePanel::StopAni() {
  REPLACEABLE(this);
  StopRollSound();
  m_aniGoldTrans->Stop();
  // The clip may stop at any size, so the resting size is set by hand.
  goldTrans->SetLocalScale(Vec3(kRestingSize));
  m_aniGold->Replay("zhubajie_js");
}

// The closing steps

void ZQ_ZhuBaJiePanel::Finish() {
  REPLACEABLE(this);
  // Letting go of the fish also marks the show as finished, so a second call schedules nothing.
  if (!std::exchange(mZhuBaJieFish, nullptr)) return;
  CancelLater(&Panel::ShowTime);
  CoverRoom(false);
  Later(&Panel::HidePanel, kBeforeHiding);
  // The panel starts hiding after 1 second and is gone after 1.7; the payment comes at 1.6.
  Later(&Panel::ShowZhuanPan, kBeforePayment);
}

void ZQ_ZhuBaJiePanel::HidePanel() {
  REPLACEABLE(this);
  m_aniGoldTrans->Replay("zhubajie_xs");
  HideAfter(kHiding);
}

void ZQ_ZhuBaJiePanel::ShowZhuanPan() {
  REPLACEABLE(this);
  // Both the timer and `PayNow` lead here, and whichever comes second finds the flag cleared.
  if (!std::exchange(unpaid_, false)) return;
  bonus_endings::PayAndBroadcast(mTotalBet, mShotBet, m_iFishType, m_iMianId);
  const bool own = ZQ_UIMediator::Instance()->IsOwnSeat(m_iDisplayPos);
  if (own) bonus_endings::TellNews(mTotalBet, mShotBet, m_iFishType);
}

// The show of the win before ends too.
void ZQ_ZhuBaJiePanel::PayNow() {
  if (!unpaid_) return;
  // The field is emptied before the fish is told, so a `Finish` called during `GiveWay` would find
  // no fish and do nothing.
  if (const Ref<ZQ_ZhuBaJieTimeLine> fish = std::exchange(mZhuBaJieFish, nullptr)) fish->GiveWay();
  StopSelectMusic();
  ShowZhuanPan();
}
