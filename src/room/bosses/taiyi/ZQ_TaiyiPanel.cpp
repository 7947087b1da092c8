/*
 * Plays a prize as a fight between two models, in which each skill pays a share into a combo
 * counter and a gold counter. GetAward draws the skills, resets the stage and schedules
 * StartAction. PlayNext then starts one skill at a time, and each skill starts PlayNext again when
 * it is done. After the last one, PlayLeave leads through the gold panel's flight and
 * HideGoldPanel to RemovePanel, which makes the real payment. unpaid_ is true from GetAward until
 * HideAll, and PayNow uses it to settle a running award early.
 */
#include "room/bosses/taiyi/ZQ_TaiyiPanel.h"

#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Random.h"
#include "engine/draw/Camera.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "room/ZQ_GameContain.h"
#include "room/bonus/BonusEndings.h"
#include "room/bosses/PhaseEffects.h"
#include "room/camera/CameraService.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/fish/FishDrops.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "ui/widgets/UILabelNumberAni.h"

using Common::UITool::UILabelNumberAni;

namespace {

constexpr double kSecondsUntilShown = 1.5;
constexpr double kSecondsBeforeThird = 1;
constexpr double kSecondsBeforeLeave = 1;
constexpr double kSecondsUntilRivalJoins = 1;  // in the second skill
constexpr double kSecondsOfThirdsWindUp = 0.5;
constexpr double kSecondsAfterPayment = 0.8;
constexpr double kSecondsAfterThird = 1.6;
constexpr double kSecondsUntilGoldRises = 2;
constexpr double kSecondsUntilGoldHides = 0.5;
constexpr double kSecondsOfHiding = 0.6;
constexpr float kSecondsOfCount = 0.5f;
constexpr float kComboStaysAfterCount = 0.5f;
constexpr float kComboStaysAfterLastWave = 1;

// Without it, a product of 28.99999 would be cut to 28 instead of 29, and a skill that just fits
// the budget could be turned away.
constexpr float kRounding = 1e-4f;  // the shares are floats, and add up to the whole
constexpr int kComboOfAStyle = 100;
constexpr Vec3 kBesideRival{75, 180, 0};
constexpr Vec3 kCoinsBesideRival{60, 0, 0};

const std::string kRolling = "com_number_roll_b_M";
const std::string kComboClip = "eff_ui_QL_leijia";
const std::string kGoldClip = "eff_ui_js_leijia";

// A clip stopped midway can leave the object at an odd size, so the scale goes back to 1. One that
// isn't playing is left alone.
void StopAndRestoreSize(ClipPlayer& clips) {
  if (!clips.IsPlaying()) return;
  clips.Stop();
  clips.gameObject->SetLocalScale(Vec3(1));
}

}  // namespace

void ZQ_TaiyiPanel::Start() {
  REPLACEABLE(this);
  // A second run would add the combo styles to m_arrComboShow again.
  if (mBaseStarted) return;
  BasePanelNew::Start();
  m_sprSkillTitle = gameObject->Find<UISprite>("skillName");
  const Ref<GameObject> combo = gameObject->Find("comboNode/root");
  comboScale_ = combo->Get<ScaleTween>();
  comboAlpha_ = combo->Get<AlphaTween>();
  comboNumber_ = combo->Child(0)->Get<UILabel>();
  comboClips_ = combo->Find<ClipPlayer>("labNum");
  // Child 0 holds the number, so the styles start at child 1.
  for (int i = 1; i < combo->ChildCount(); ++i) m_arrComboShow.push_back(combo->Child(i));
  m_goGoldBg = gameObject->Find("goldShow");
  goldNumber_ = m_goGoldBg->FindDeep("GoldNum")->Get<UILabel>();
  goldClips_ = m_goGoldBg->Get<ClipPlayer>();
  // Kept as the home of the gold panel, because PlayLeave flies it off towards a seat and
  // ResetPanel has to bring it back.
  goldPlace_ = m_goGoldBg->LocalPosition();
  m_goGoldBg->Get<PositionTween>()->finished.Set({this, &ZQ_TaiyiPanel::OnMoveFinished});
  Hide();
}

void ZQ_TaiyiPanel::OnDestroy() {
  show_.End();
  BasePanelNew::OnDestroy();
}

void ZQ_TaiyiPanel::AddCallBack(Action action) {
  REPLACEABLE(this, action);
  // The award still running is paid with its own callback before the new one takes that place.
  PayNow();
  CallBack = std::move(action);
}

void ZQ_TaiyiPanel::GetAward(Ref<GameObject> parent, int gold, int gunBet, int displayPos, int fishType) {
  REPLACEABLE(this, parent, gold, gunBet, displayPos, fishType);
  // Covers callers that set no callback first. After AddCallBack nothing is owed and this does
  // nothing.
  PayNow();
  unpaid_ = true;
  m_iGold = gold;
  m_iGunBet = gunBet;
  m_iDisPlayPos = displayPos;
  m_iFishType = fishType;
  m_listPlayList = DrawSkills();
  PrepareStage(parent);
  ResetPanel();
  // The hidden panel's own calls run on.
  Later(&ZQ_TaiyiPanel::StartAction, kSecondsUntilShown);
}

// What the least number of plays and the third skill leave over is spent at random. The least plays are then put in
// between, and the third skill comes last.
std::vector<int> ZQ_TaiyiPanel::DrawSkills() const {
  std::vector<int> skills;
  // With shares of 0.1, 0.2 and 0.3 and one least play each of the first two skills, 1 - 0.1 - 0.2
  // - 0.3 leaves 0.4 for random plays.
  const float budget = 1 - m_iSkillBet1 * m_iMinSkillTime1 - m_iSkillBet2 * m_iMinSkillTime2 - m_iSkillBet3 + kRounding;
  float spent = 0;
  int count = m_iMinSkillTime1 + m_iMinSkillTime2;
  // Ends when another first skill no longer fits or the plays reach the maximum. The count starts
  // at the least plays, so a least of 2 and a maximum of 5 allow 3 random ones. The third skill
  // isn't counted.
  while (spent + m_iSkillBet1 <= budget && count++ < m_iMaxSkillPlayTime) {
    // The second skill is drawn only where its share still fits; otherwise the first is taken.
    const bool second = spent + m_iSkillBet2 <= budget && Random::Range(0, 2) == 1;
    skills.push_back(second ? 2 : 1);
    spent += second ? m_iSkillBet2 : m_iSkillBet1;
  }
  const auto putIn = [&](int skill, int times) {
    for (int i = 0; i < times; ++i) {
      // The upper end is excluded, so a play goes in before an existing entry and never after the
      // last one. An empty list takes it at 0.
      const int place = skills.empty() ? 0 : Random::Range(0, static_cast<int>(skills.size()));
      skills.insert(skills.begin() + place, skill);
    }
  };
  putIn(1, m_iMinSkillTime1);
  putIn(2, m_iMinSkillTime2);
  skills.push_back(3);
  return skills;
}

void ZQ_TaiyiPanel::PrepareStage(Ref<GameObject> parent) {
  // The stage is loaded once and kept for later awards. If loading fails, the show goes on with
  // empty actors, which is why the methods below check them.
  if (stage_) return;
  stage_ = ZQ_GameContain::Instance()->GetGameObject("eff_1527_show_prefab");
  if (!stage_) return;
  stage_->SetParent(parent, Keep::Local);
  taiyi_ = FindActor("1527");
  rival_ = FindActor("1521");
  for (size_t i = 0; i < effects_.size(); ++i) effects_[i] = stage_->Find(fmt::format("eff_tx_{}", i + 1));
  // The rival's place in the world is turned into a place on the canvas, from which the later
  // coins start.
  const Vec3 pixel = CameraService::MainCamera()->WorldToScreenPoint(rival_.place);
  m_vSGBPanelPos = fish_drops::CanvasPoint(pixel) + kBesideRival;
  stage_->SetActive(false);
}

ZQ_TaiyiPanel::Actor ZQ_TaiyiPanel::FindActor(const std::string& name) const {
  const Ref<GameObject> model = stage_->Find(name);
  // The clip player is searched for under the model by the same name as the model itself.
  const Actor actor{model->Get<PositionTween>(), model->Find<ClipPlayer>(name), model->Position()};
  actor.moving->worldSpace = true;
  // The actor enters from the side: with a place at x = 2 and a move of 5 it starts at x = -3.
  // PlayLeave runs the same path backwards.
  actor.moving->from = actor.place - Vec3(m_fModelMovePosx, 0, 0);
  actor.moving->to = actor.place;
  return actor;
}

void ZQ_TaiyiPanel::Place(const Actor& actor) const {
  if (!actor.moving) return;
  // Switched off at factor 0, the tween waits at its start until StartGame plays it forward.
  actor.moving->SetEnabled(false);
  actor.moving->SetFactor(0);
}

void ZQ_TaiyiPanel::ResetPanel() {
  REPLACEABLE(this);
  for (const Ref<GameObject>& effect : effects_) ShowEffect(effect, false);
  PlayAnimation(taiyi_.clips, "swim0", "");
  PlayAnimation(rival_.clips, "idle", "");
  Place(taiyi_);
  Place(rival_);
  m_goGoldBg->SetLocalPosition(goldPlace_);
  m_goGoldBg->SetLocalScale(Vec3(1));
  // Both counts must be 0 before PlayNext runs, since the third skill pays the prize less this
  // combo and the index picks the skill.
  m_iNowComboNum = 0;
  m_iCurPlayIndex = 0;
  ShowComboStyle(0);
  goldNumber_->SetText("0");
  comboNumber_->SetText("0");
  m_sprSkillTitle->SetSpriteName("");
}

void ZQ_TaiyiPanel::StartAction() {
  REPLACEABLE(this);
  Show();
  StartGame();
}

void ZQ_TaiyiPanel::Show() {
  REPLACEABLE(this);
  BasePanelNew::Show();
  ShowEffect(stage_, true);
}

void ZQ_TaiyiPanel::StartGame() {
  REPLACEABLE(this);
  ShowBgMaskPanelColor();
  for (const Actor& actor : {taiyi_, rival_}) {
    if (actor.moving) actor.moving->PlayForward();
  }
  // The combo stays invisible until the first payment replays its tween.
  comboAlpha_->SetCurrent(0);
  m_goGoldBg->SetActive(true);
  goldClips_->Replay("eff_ui_js_cx");
  PlaySound("1527_appear");
  show_.PlayMusic(TimelineShow::kOpeningMusic);
  StartRoutine(&ZQ_TaiyiPanel::PlayNext);
}

void ZQ_TaiyiPanel::ShowBgMaskPanelColor() {
  REPLACEABLE(this);
  show_.ShowMask(true);
}

// The index moves on before the skill starts, so the PlayNext that ends the skill finds the
// following one. For the list 1, 2, 3, the first three calls start skills and the fourth leaves.
Routine ZQ_TaiyiPanel::PlayNext() {
  if (m_iCurPlayIndex == 0) co_await Wait::Seconds(m_fSkillDelay);
  const int index = m_iCurPlayIndex++;
  if (index >= std::ssize(m_listPlayList)) {
    co_await Wait::Seconds(kSecondsBeforeLeave);
    PlayLeave();
  } else if (m_listPlayList[index] == 1) {
    StartRoutine(&ZQ_TaiyiPanel::PlaySkill1);
  } else if (m_listPlayList[index] == 2) {
    StartRoutine(&ZQ_TaiyiPanel::PlaySkill2);
  } else {
    co_await Wait::Seconds(kSecondsBeforeThird);
    StartRoutine(&ZQ_TaiyiPanel::PlaySkill3);
  }
}

void ZQ_TaiyiPanel::BeginSkill(int skill) {
  PlaySound(fmt::format("1527_show{}", skill));
  PlayAnimation(taiyi_.clips, fmt::format("show{}", skill), "swim0");
  // Skills count from 1 and effects_ from 0.
  RestartEffect(effects_.at(skill - 1));
}

Routine ZQ_TaiyiPanel::PlaySkill1() {
  BeginSkill(1);
  PlayAnimation(rival_.clips, "show1", "idle");
  co_await Wait::Seconds(m_fSkillComboTime1);
  Pay(m_iSkillBet1, Vec3(0));
  co_await Wait::Seconds(kSecondsAfterPayment);
  StartRoutine(&ZQ_TaiyiPanel::PlayNext);
}

Routine ZQ_TaiyiPanel::PlaySkill2() {
  BeginSkill(2);
  co_await Wait::Seconds(kSecondsUntilRivalJoins);
  PlayAnimation(rival_.clips, "show2", "idle");
  // The second already waited is taken off, so the payment still falls m_fSkillComboTime2 after
  // the start. A time of 2.5 makes 1 + 1.5.
  co_await Wait::Seconds(m_fSkillComboTime2 - kSecondsUntilRivalJoins);
  Pay(m_iSkillBet2, m_vSGBPanelPos + kCoinsBesideRival);
  co_await Wait::Seconds(kSecondsAfterPayment);
  StartRoutine(&ZQ_TaiyiPanel::PlayNext);
}

Routine ZQ_TaiyiPanel::PlaySkill3() {
  // Takes what the earlier skills left, so parts lost to rounding down are made up here. Of 105,
  // shares of 0.1 and 0.2 pay 10 and 21, and 74 remain.
  const int surplus = m_iGold - m_iNowComboNum;
  const double rolling = m_fSkillComboTime4 - kSecondsOfThirdsWindUp;
  BeginSkill(3);
  ShowSkillName("skill_tfzl");
  co_await Wait::Seconds(kSecondsOfThirdsWindUp);
  GetBet(surplus, rolling, true);
  PlayAnimation(rival_.clips, "show3", "idle");
  co_await Wait::Seconds(rolling);
  // The combo has been raised by GetBet and now equals the whole prize. The product is made in 64
  // bits.
  StartRoutine(&ZQ_TaiyiPanel::GoldRise, int64_t{m_iNowComboNum} * m_iGunBet, kSecondsOfCount);
  AddGold(surplus, m_vSGBPanelPos);
  co_await Wait::Seconds(kSecondsAfterThird);
  StartRoutine(&ZQ_TaiyiPanel::PlayNext);
}

void ZQ_TaiyiPanel::Pay(float share, Vec3 place) {
  const int part = share * m_iGold + kRounding;
  // Raises the combo first, because the gold counter's target on the next line is the new total
  // and not just this part.
  GetBet(part, kSecondsOfCount, false);
  StartRoutine(&ZQ_TaiyiPanel::GoldRise, int64_t{m_iNowComboNum} * m_iGunBet, kSecondsOfCount);
  AddGold(part, place);
}

void ZQ_TaiyiPanel::GetBet(int num, float duration, bool useAniLab) {
  REPLACEABLE(this, num, duration, useAniLab);
  RaiseCombo(num, duration);
  if (useAniLab) comboClips_->Play(kComboClip);
  // Moves the stop to the end of this count, so that an earlier count's stop doesn't cut it short.
  Reschedule(&ZQ_TaiyiPanel::ComboAnimStop, duration);
  // Counted from the replay: a count of 0.5 seconds leaves the number standing for 1 second before
  // it fades.
  comboAlpha_->delay = duration + kComboStaysAfterCount;
  comboScale_->Replay();
  comboAlpha_->Replay();
}

void ZQ_TaiyiPanel::GetBetLastWave(int num, float duration) {
  REPLACEABLE(this, num, duration);
  RaiseCombo(num, duration);
  comboClips_->Play(kComboClip);
  comboAlpha_->delay = kComboStaysAfterLastWave;
  // Unlike in GetBet, the tweens are only wound back here. TestLastWave starts them once the
  // number has finished rolling.
  comboScale_->ResetToBeginning();
  comboAlpha_->ResetToBeginning();
  Later(&ZQ_TaiyiPanel::TestLastWave, duration);
}

void ZQ_TaiyiPanel::TestLastWave() {
  REPLACEABLE(this);
  ComboAnimStop();
  comboScale_->PlayForward();
  comboAlpha_->PlayForward();
}

void ZQ_TaiyiPanel::RaiseCombo(int num, float duration) {
  m_iNowComboNum += num;
  // A combo of 250 picks style 2. Higher numbers than there are styles keep the last one.
  ShowComboStyle(m_iNowComboNum / kComboOfAStyle);
  UILabelNumberAni::Add(*comboNumber_, m_iNowComboNum, duration);
  PlaySound(kRolling);
}

void ZQ_TaiyiPanel::ShowComboStyle(int index) {
  m_iNowComboShowIndex = std::min<int>(index, m_arrComboShow.size() - 1);
  for (int i = 0; i < std::ssize(m_arrComboShow); ++i) m_arrComboShow[i]->SetActive(i == m_iNowComboShowIndex);
}

void ZQ_TaiyiPanel::ComboAnimStop() {
  REPLACEABLE(this);
  StopSound(kRolling);
  PlaySound("com_number_roll_stop_b_M");
  StopAndRestoreSize(*comboClips_);
}

Routine ZQ_TaiyiPanel::GoldRise(int64_t targetGold, float duration) {
  // The gold counter lags behind the combo. The target was passed in as a value, so a later
  // payment during the wait doesn't change it.
  co_await Wait::Seconds(kSecondsUntilGoldRises);
  // CLIENT_BET scales only the number on the label, not what RemovePanel pays.
  UILabelNumberAni::Add(*goldNumber_, targetGold * ZQ_GlobalData::CLIENT_BET, duration, true);
  goldClips_->Play(kGoldClip);
  Reschedule(&ZQ_TaiyiPanel::GoldShowPanelAniStop, duration);
}

void ZQ_TaiyiPanel::GoldShowPanelAniStop() {
  REPLACEABLE(this);
  StopAndRestoreSize(*goldClips_);
}

void ZQ_TaiyiPanel::ShowSkillName(const std::string& spriteName) {
  REPLACEABLE(this, spriteName);
  m_sprSkillTitle->SetSpriteName(spriteName);
  m_sprSkillTitle->SetVisible(true);
  m_sprSkillTitle->gameObject->Get<ScaleTween>()->Replay();
  m_sprSkillTitle->gameObject->Get<AlphaTween>()->Replay();
}

// Only for show: the counter gets the whole prize at the end.
void ZQ_TaiyiPanel::AddGold(int deltaGold, Vec3 pos) {
  REPLACEABLE(this, deltaGold, pos);
  const auto drop = ZQ_GameContain::Instance()->GetIdlePropGeneral();
  drop->position = pos;
  // The drop carries the part in multiples and the bet separately, further down.
  drop->iPropNum = deltaGold;
  drop->iPos = m_iDisPlayPos;
  drop->m_iExtraData = PropGeneralInfo::kEnlarged;
  drop->m_bIsDelayShow = false;
  drop->bIsKilledBySpeFish = true;
  drop->m_bIsShowInUI = true;
  drop->iBetValue = m_iGunBet;
  drop->iKillerID = m_iFishType;
  ZQ_GameContain::Instance()->AddPropGeneralInfo(drop);
}

void ZQ_TaiyiPanel::PlayAnimation(Ref<ClipPlayer> anim, const std::string& animName1, const std::string& animName2) {
  REPLACEABLE(this, anim, animName1, animName2);
  if (!anim) return;
  anim->Stop();
  anim->CrossFade(animName1);
  // With no second name, nothing is queued after the first clip.
  if (!animName2.empty()) anim->PlayQueued(animName2);
}

void ZQ_TaiyiPanel::PlayLeave() {
  REPLACEABLE(this);
  for (const Actor& actor : {taiyi_, rival_}) {
    if (actor.moving) actor.moving->PlayReverse();
  }
  show_.FinishMusic();
  // The goal depends on the winner's seat, so both ends are set for each flight. Its end calls
  // OnMoveFinished, which Start has attached.
  PositionTween& flight = *m_goGoldBg->Get<PositionTween>();
  flight.from = goldPlace_;
  flight.to = ZQ_UIMediator::Instance()->ZhuanpanPanel()->PlaceBeyond(m_iDisPlayPos);
  flight.Replay();
  m_goGoldBg->Get<ScaleTween>()->Replay();
  show_.ShowMask(false);
}

void ZQ_TaiyiPanel::OnMoveFinished() {
  REPLACEABLE(this);
  Later(&ZQ_TaiyiPanel::HideGoldPanel, kSecondsUntilGoldHides);
}

void ZQ_TaiyiPanel::HideGoldPanel() {
  REPLACEABLE(this);
  PlaySound("1527_leave");
  goldClips_->Replay("eff_ui_js_xs");
  // The gold panel gets 0.6 seconds for its closing clip. With the wait before it, the payment
  // comes 1.1 seconds after the landing.
  Later(&ZQ_TaiyiPanel::RemovePanel, kSecondsOfHiding);
}

void ZQ_TaiyiPanel::RemovePanel() {
  REPLACEABLE(this);
  // Comes before the payment and the callback, so that unpaid_ is already false and code they
  // reach can't pay the same award again through PayNow.
  HideAll();
  // A combo of 500 at a bet of 20 pays 10000 in one sum.
  bonus_endings::PayWithBadge(int64_t{m_iNowComboNum} * m_iGunBet, m_iDisPlayPos, m_iFishType);
  const bool own = ZQ_UIMediator::Instance()->IsOwnSeat(m_iDisPlayPos);
  if (own) bonus_endings::TellNews(m_iNowComboNum, m_iGunBet, m_iFishType);
  // The field is emptied before the call, so the callback runs once and a new one set meanwhile
  // isn't lost.
  std::exchange(CallBack, {})();
}

void ZQ_TaiyiPanel::HideAll() {
  unpaid_ = false;
  // Drops the steps still scheduled, which would otherwise act on the hidden panel or on the next
  // award.
  CancelAllLater();
  StopSound(kRolling);
  // A flight left running would still finish and schedule HideGoldPanel for an award that is over.
  m_goGoldBg->Get<PositionTween>()->SetEnabled(false);
  m_goGoldBg->Get<ScaleTween>()->SetEnabled(false);
  show_.End();
  ShowEffect(stage_, false);
  Hide();
}

// What the skills haven't paid yet comes with the rest.
void ZQ_TaiyiPanel::PayNow() {
  if (!unpaid_) return;
  // RemovePanel pays what the combo says, so it is set to the full prize even if only a few skills
  // have played.
  m_iNowComboNum = m_iGold;
  RemovePanel();
}

void ZQ_TaiyiPanel::RemovePlayer(int seat) {
  REPLACEABLE(this, seat);
  // Another seat's leaving changes nothing, nor does one after the award has been settled.
  if (seat != m_iDisPlayPos || !unpaid_) return;
  HideAll();
  // The show ends without a payment here, but the callback must still run, as ZQ_TaiYi ends its
  // camera event in it.
  std::exchange(CallBack, {})();
}
