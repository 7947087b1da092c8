/*
 * Counts up the winnings on labels that hand over to one another, moves their group between its
 * start place, the centre and the winner's seat, and holds the kill that is still to be paid.
 * Start finds the widgets and must have run before Init, which clears the panel for a new show.
 * Owe stores the kill, and Pay hands it on once, either when the score reaches the seat or early
 * through Settle. Init and a Settle that still owes raise show_, which cancels callbacks wrapped
 * by OfThisShow. Moves of the group share move_, so a new one replaces the last.
 */
#include "room/bosses/monkeyking/ZQ_SunWuKongScorePanel.h"

#include "app/TaskManager.h"
#include "app/effects/EffectData.h"
#include "app/motion/AnimationUtil.h"
#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "assets/AssetsUtil.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/bosses/PhaseEffects.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "ui/kit/RollSounds.h"
#include "ui/widgets/UILabelNumberAni.h"

using Common::UITool::UILabelNumberAni;
using EventTypes::OnTimeLineJumpEvent;

namespace {

constexpr Vec3 kStartPlace{0, -150, 0};
constexpr Vec3 kCenter{0, 0, 0};
constexpr float kEnlarged = 2;
// Passed as the seat when the killer can't be found any more.
constexpr int kNobody = -1;

// Seconds
constexpr float kMove = 0.6f;
constexpr float kBeforeBottom = 2;
constexpr float kToSeat = 1;
constexpr float kVanish = 0.4f;
constexpr float kAwakeningRoll = 5;
constexpr float kAwakeningStays = 5.5f;

void Roll(UILabel& label, int score, float seconds, Action onFinish) {
  UILabelNumberAni::ChangeNumberTo(score, label, seconds, std::move(onFinish));
}

// Null when the asset can't be found.
std::shared_ptr<Curve> CurveNamed(const std::string& key) {
  const auto asset = AssetsUtil::GetAsset<CurveAssets>(key);
  return asset ? asset->GetAnimationCurve() : nullptr;
}

}  // namespace

// The counting clip sits on the parent, while the fade clip sits on the item itself. The label
// must be found before Reset, which writes to it.
void ZQ_SunWuKongScorePanel::ScoreItem::Init(GameObject& item) {
  REPLACEABLE(this, item);
  root = &item;
  root->SetActive(false);
  scoreAnim = root->Parent()->Get<ClipPlayer>();
  scoreAnim->Stop();
  scoreLabel = root->Find<UILabel>("qtds_nub_clj");
  Reset();
  eff_score = root->Find("eff_tx");
  fadeAnim = root->Get<ClipPlayer>();
}

void ZQ_SunWuKongScorePanel::ScoreItem::Reset() {
  REPLACEABLE(this);
  scoreLabel->SetText("0");
}

void ZQ_SunWuKongScorePanel::ScoreItem::SetActive(bool show) {
  REPLACEABLE(this, show);
  if (root->ActiveSelf() != show) root->SetActive(show);
}

void ZQ_SunWuKongScorePanel::ScoreItem::SetAnim(bool play) {
  REPLACEABLE(this, play);
  if (play) {
    scoreAnim->Play();
    return;
  }
  // A stopped clip may leave the item at a scale halfway through its beat, so the scale goes back
  // to 1.
  scoreAnim->Stop();
  root->SetLocalScale(Vec3(1));
}

void ZQ_SunWuKongScorePanel::ScoreItem::SetShowEff() {
  REPLACEABLE(this);
  RestartEffect(eff_score);
}

void ZQ_SunWuKongScorePanel::ScoreItem::SetShowFadeEff(bool show) {
  REPLACEABLE(this, show);
  // An item may do without a fade clip, and then this does nothing.
  if (!fadeAnim) return;
  fadeAnim->Stop();
  fadeAnim->Play(show ? "eff_190_score" : "eff_190_score_r");
}

void ZQ_SunWuKongScorePanel::CriticalHitItem::Init(GameObject& item) {
  REPLACEABLE(this, item);
  _root = &item;
  _animation = item.Find<ClipPlayer>("baoji_part");
  // The animated part stays active for good; showing and hiding is done on the root above it.
  _animation->gameObject->SetActive(true);
  _root->SetActive(false);
}

void ZQ_SunWuKongScorePanel::CriticalHitItem::CriticalHitSuccess(Action onFinish) {
  REPLACEABLE(this, onFinish);
  Play("eff_Baoji_Part_cg", std::move(onFinish));
}

void ZQ_SunWuKongScorePanel::CriticalHitItem::CriticalHitFailed(Action onFinish) {
  REPLACEABLE(this, onFinish);
  Play("eff_Baoji_Part_sb", std::move(onFinish));
}

// The root is hidden before onFinish runs. ShowCriticalHitEff wraps only onFinish, so the root is
// hidden at the clip's end even if another show has begun and the rest is dropped.
void ZQ_SunWuKongScorePanel::CriticalHitItem::Play(const std::string& clip, Action onFinish) {
  _root->SetActive(true);
  const Action finish = [root = _root, onFinish] {
    root->SetActive(false);
    onFinish();
  };
  Common::Util::Task(AnimationUtil::PlayAndWaitForAnimFinish(_animation, clip, finish));
}

void ZQ_SunWuKongScorePanel::Start() {
  REPLACEABLE(this);
  // A second run would hide a panel that may be in the middle of a show, so only the first does
  // any work.
  if (std::exchange(mHaveStarted, true)) return;
  gameObject->SetActive(false);
  scoreItemRoot = gameObject->Find("lian_ji_part");
  comboItem.Init(*scoreItemRoot->Find("combo_part"));
  superComboItem.Init(*scoreItemRoot->Find("super_combo_part"));
  criticalHitItem.Init(*gameObject->Find("baoji"));
  awakeningItem = scoreItemRoot->Find("jue_xing_part");
  awakeningLabel = awakeningItem->Find<UILabel>("jue_xing_part_1/qtds_nub_jx");
  bgItem = gameObject->Find("bg");
  popUpAnimationCurve = CurveNamed("PopUp_asset");
  punchDisAppearCurve = CurveNamed("PunchDisappear_asset");
}

void ZQ_SunWuKongScorePanel::OnDestroy() {
  REPLACEABLE(this);
  RemoveEventListener();
}

void ZQ_SunWuKongScorePanel::AddEventListener() {
  REPLACEABLE(this);
  RemoveEventListener();  // an awakening ends without `Hide`
  EventUtils::AddListener<OnTimeLineJumpEvent>({this, &ZQ_SunWuKongScorePanel::OnTimeLineJump});
}

void ZQ_SunWuKongScorePanel::RemoveEventListener() {
  REPLACEABLE(this);
  EventUtils::RemoveListener<OnTimeLineJumpEvent>({this, &ZQ_SunWuKongScorePanel::OnTimeLineJump});
}

void ZQ_SunWuKongScorePanel::OnTimeLineJump(const OnTimeLineJumpEvent& event) {
  REPLACEABLE(this, event);
  // Jumps of other timelines are ignored; _sender is the jump handler that Init was given.
  if (!(event.sender == _sender)) return;
  const std::string& section = event.jumpClipName;
  if (section == "B_End" || section == "B1B2_End") ShowBgItem(true);
  if (section == "swk_b1" || section == "swk_b2" || section == "swk_cg") ShowBgItem(false);
}

void ZQ_SunWuKongScorePanel::Owe(std::shared_ptr<SpecialFishInfo> kill, Action stopShow) {
  // The last kill must be settled before the new one is stored, or Settle would pay the new one at
  // once and stop its show.
  Settle();
  unpaid_ = std::move(kill);
  stopShow_ = std::move(stopShow);
}

void ZQ_SunWuKongScorePanel::Settle() {
  // The stop action is taken out before it is called, so it runs once even if stopping leads back
  // here.
  std::exchange(stopShow_, {})();
  if (!unpaid_) return;
  // Rolls, waits and moves of the ended show may still have callbacks to come. Raising show_ turns
  // those wrapped by OfThisShow into nothing, so that a late arrival can't pay or hide the next
  // show.
  ++show_;
  move_.Kill();
  Pay();
  Hide();
}

void ZQ_SunWuKongScorePanel::RemovePlayer(int seat) {
  if (unpaid_ && unpaid_->notice.cPos == seat) Settle();
}

void ZQ_SunWuKongScorePanel::Pay() {
  // Emptying unpaid_ first makes a second call harmless: whichever of the arrival and Settle comes
  // first pays, and the other finds nothing.
  const auto kill = std::exchange(unpaid_, nullptr);
  if (!kill) return;
  const KillSpecialFishDetailhNoticeDef& notice = kill->notice;
  const int seat = ZQ_FishContain::m_instance->KillerOf(notice.iMainID, notice.cPos) ? notice.cPos : kNobody;
  ZQ_UIMediator::Instance()->ShowGoldWithZhuanPan(notice.iTotalBet, notice.iShotBet, seat, kill->fishType,
                                                  notice.iMainID);
}

void ZQ_SunWuKongScorePanel::Init(Value sender) {
  REPLACEABLE(this, sender);
  // From here on, callbacks made for an earlier show no longer run, even if its score had already
  // been paid.
  ++show_;
  comboItem.Reset();
  superComboItem.Reset();
  _hasSwitchToSuperCombo = false;
  gameObject->SetActive(false);
  comboItem.SetActive(false);
  superComboItem.SetActive(false);
  awakeningItem->SetActive(false);
  bgItem->SetActive(false);
  ResetScoreItemTransform();
  AddEventListener();
  _sender = std::move(sender);
}

void ZQ_SunWuKongScorePanel::ChangeScore(int curScore, float duration) {
  REPLACEABLE(this, curScore, duration);
  // The first step of a show finds the panel hidden and brings it up together with the combo
  // counter. Later steps only roll the number on.
  if (!gameObject->ActiveSelf()) {
    comboItem.SetActive(true);
    Show();
  }
  comboItem.SetAnim(true);
  BeginRollSound();
  Roll(*comboItem.scoreLabel, curScore, duration, OfThisShow({this, [this] {
                                                                comboItem.SetAnim(false);
                                                                EndRollSound();
                                                              }}));
}

void ZQ_SunWuKongScorePanel::ChangeSuperScore(int curScore, float duration, bool fadeEff, Action onFinish) {
  REPLACEABLE(this, curScore, duration, fadeEff, onFinish);
  // Only the first call after Init swaps the combo counter for the super combo one. The panel
  // itself isn't shown here; that is left to an earlier ChangeScore.
  if (!std::exchange(_hasSwitchToSuperCombo, true)) {
    comboItem.SetActive(false);
    superComboItem.SetActive(true);
  }
  superComboItem.SetAnim(true);
  superComboItem.SetShowEff();
  // Each step plays the reverse clip first, which undoes a fade from an earlier step. With fadeEff
  // the fade follows once the number has stopped.
  superComboItem.SetShowFadeEff(false);
  BeginRollSound();
  Roll(*superComboItem.scoreLabel, curScore, duration, OfThisShow({this, [=, this] {
                                                                     superComboItem.SetAnim(false);
                                                                     if (fadeEff) superComboItem.SetShowFadeEff(true);
                                                                     EndRollSound();
                                                                     onFinish();
                                                                   }}));
}

void ZQ_SunWuKongScorePanel::ChangeAwakeningScore(int curScore, Action onFinish) {
  REPLACEABLE(this, curScore, onFinish);
  superComboItem.SetActive(false);
  CenterDisplayScoreItem();
  // The awakening label takes over the number last seen on the super combo counter, so the change
  // of labels doesn't show as a jump in the score.
  awakeningLabel->SetText(superComboItem.scoreLabel->Text());
  awakeningItem->SetActive(true);
  BeginRollSound();
  PlaySound("swk_awakening");
  // The timeline pauses the music as the awakening phase begins, and it comes back with the roll.
  SoundManager::GetInstance().ResumeMusic();
  Roll(*awakeningLabel, curScore, kAwakeningRoll, OfThisShow({this, [=, this] {
                                                                EndRollSound();
                                                                // The roll takes 5 seconds and the result stays for
                                                                // 5.5 more, so onFinish comes 10.5 seconds after the
                                                                // call, unless another show has begun by then.
                                                                Later(OfThisShow(onFinish), kAwakeningStays);
                                                              }}));
}

void ZQ_SunWuKongScorePanel::ShowCriticalHitEff(bool success, Action onFinish) {
  REPLACEABLE(this, success, onFinish);
  PlaySound("swk_b_end");
  const Action finish = OfThisShow(onFinish);
  success ? criticalHitItem.CriticalHitSuccess(finish) : criticalHitItem.CriticalHitFailed(finish);
}

void ZQ_SunWuKongScorePanel::MoveToCenter(int curScore, float duration, bool fadeEff, bool needShowSuperScore) {
  REPLACEABLE(this, curScore, duration, fadeEff, needShowSuperScore);
  const Tween sequence = Tweens::Sequence();
  sequence.Append(Tweens::LocalMove(*scoreItemRoot, kCenter, kMove).SetEase(Ease::InOutSine));
  sequence.Join(Tweens::Scale(*scoreItemRoot, Vec3(kEnlarged), kMove).SetCurve(popUpAnimationCurve));
  if (needShowSuperScore) {
    // The super score starts rolling only when the group has arrived, 0.6 seconds after the move
    // began.
    sequence.AppendCallback({this, [=, this] { ChangeSuperScore(curScore, duration, fadeEff, {}); }});
  }
  StartMove(sequence);
}

void ZQ_SunWuKongScorePanel::MoveToBottom() {
  REPLACEABLE(this);
  const Tween sequence = Tweens::Sequence();
  sequence.AppendInterval(kBeforeBottom);
  sequence.Append(Tweens::LocalMove(*scoreItemRoot, kStartPlace, kMove).SetEase(Ease::InOutSine));
  StartMove(sequence);
  // The scale drops to 1 at once, while the group still waits its 2 seconds. StartMove has already
  // killed the previous move, so that can't enlarge the group again.
  scoreItemRoot->SetLocalScale(Vec3(1));
}

// The group travels for 1 second and shrinks to nothing in 0.4, and then onFinish runs. If the
// awakening item hangs at (0, -40, 0) and the seat is at (300, -200, 0), the group first goes to
// (300, -160, 0), which puts the item right on the seat.
void ZQ_SunWuKongScorePanel::MoveToPlayer(int cPos, Action onFinish) {
  REPLACEABLE(this, cPos, onFinish);
  const Vec3 seat = ZQ_UIMediator::Instance()->ZhuanpanPanel()->getPostion(cPos);
  // An awakened score stands below the group's middle, and yet arrives and vanishes at the seat.
  const Vec3 below = awakeningItem->ActiveSelf() ? awakeningItem->LocalPosition() : Vec3(0);
  const Tween sequence = Tweens::Sequence();
  sequence.Append(Tweens::LocalMove(*scoreItemRoot, seat - below, kToSeat).SetEase(Ease::InOutSine));
  sequence.Append(Tweens::Scale(*scoreItemRoot, Vec3(0), kVanish).SetCurve(punchDisAppearCurve));
  // As the group shrinks, the item's offset shrinks with it, so the group moves on to the seat to
  // make up for it. Both tweens need the same curve and time: halfway, the group has gained half
  // the offset and the item has lost half.
  sequence.Join(Tweens::LocalMove(*scoreItemRoot, seat, kVanish).SetCurve(punchDisAppearCurve));
  sequence.AppendCallback(OfThisShow(onFinish));
  StartMove(sequence);
}

void ZQ_SunWuKongScorePanel::CenterDisplayScoreItem() {
  REPLACEABLE(this);
  Place(kCenter);
}

void ZQ_SunWuKongScorePanel::ResetScoreItemTransform() {
  REPLACEABLE(this);
  Place(kStartPlace);
}

void ZQ_SunWuKongScorePanel::Place(Vec3 position) {
  // A move still running would overwrite the position and scale set here.
  move_.Kill();
  scoreItemRoot->SetLocalPosition(position);
  scoreItemRoot->SetLocalScale(Vec3(1));
}

void ZQ_SunWuKongScorePanel::StartMove(Tween sequence) {
  // Two moves at once would fight over the group's position and scale. A killed one leaves the
  // group where it was.
  move_.Kill();
  move_ = sequence.SetTarget(this);
}

// One that is hidden would flash up as it began to fade.
void ZQ_SunWuKongScorePanel::ShowBgItem(bool show) {
  REPLACEABLE(this, show);
  if (!show && !bgItem->ActiveSelf()) return;
  bgItem->SetActive(true);
  bgItem->Get<ClipPlayer>()->Replay(show ? "190bg_cx" : "190bg_xs");
}

void ZQ_SunWuKongScorePanel::Hide() {
  REPLACEABLE(this);
  BasePanel::Hide();
  StopRollSound();
  comboItem.Reset();
  superComboItem.Reset();
  RemoveEventListener();
}

Action ZQ_SunWuKongScorePanel::OfThisShow(Action call) {
  // The number of the show is copied now and compared when the call comes. An action made in show
  // 4 does nothing once Settle or Init has made it 5, and its onFinish is dropped with it.
  return {this, [call, show = show_, this] {
            if (show == show_) call();
          }};
}
