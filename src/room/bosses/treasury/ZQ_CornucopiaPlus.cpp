/*
 * Shows the death of fish type 176 as a pot that glides to the centre, grows in stages and bursts.
 * SetTimeFrame lays out the steps at which the stages, the final burst and the end come. PlayDead
 * pays the killer and fills _performGold, ToCenter moves the fish and at its arrival swaps it for
 * the borrowed _performObj, and PlayLoopEff and PlayFinalEff show the gold first and change the
 * pot 1.2 seconds later. PlayDead must precede PlayLoopEff, which reads _performGold. PutPotAway
 * gives the pot back.
 */
#include "room/bosses/treasury/ZQ_CornucopiaPlus.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_CornucopiaPlus>(), {176});

const std::string kPot = "176_sf";
const std::string kCoins = "176_sf/eff_tx/eff_tx_jinbi/eff_jinbi_";
const std::string kSpray = "176_sf/eff_tx/176_tx/Bone001/eff_tx_jibipenyong_";
constexpr int kPictures = 4;  // of the pot's stages; the first has no spray

// Steps
constexpr int kGlides = 30;
constexpr int kScoreAppears = 35;
constexpr int kEndAfterBurst = 40;

// Seconds
constexpr float kBlink = 0.25f;
constexpr float kPictureAfterGold = 1.2f;
constexpr float kGrows = 1;
constexpr float kGoneAfter = 3;

constexpr float kGrowth = 0.3f;  // in a stage
constexpr float kQuickening = 0.1f;
constexpr Vec3 kTilt{50, 0, 0};

}  // namespace

bool ZQ_CornucopiaPlus::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_DeathEffectFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  InitEffObj();
  // ToCenter tweens both the body and its root, so tweens left from an earlier life are stopped
  // before this one starts.
  Tweens::Kill(m_pFishBodyInfo);
  if (const Ref<GameObject> root = m_pFishBodyInfo->Find("root")) Tweens::Kill(root);
  _performGold.clear();
  _seq.Kill();
  bEffectFishMusic = false;
  m_eMaskType = EffectFishMaskType::MASK_TYPE_FISH;
  return true;
}

void ZQ_CornucopiaPlus::InitEffObj() {
  REPLACEABLE(this);
  _EffStandby0 = m_pFishBodyInfo->Find("root/176_tx/Bone001/eff_tx_standy0");
  _EffStandby1 = m_pFishBodyInfo->Find("root/176_tx/Bone001/eff_tx_standy1");
  const Ref<GameObject> light = m_pFishBodyInfo->Find("root/176/Bone001/eff_tx_ct");
  if (!light) return;
  // Kept dark for the first quarter second of a life, then lit by an unscaled timer.
  light->SetActive(false);
  life.AfterUnscaled(kBlink, {light, [light] { light->SetActive(true); }});
}

void ZQ_CornucopiaPlus::OnPlaySwimAnim() {
  REPLACEABLE(this);
  ZQ_DeathEffectFish::OnPlaySwimAnim();
  HideEff();
}

// The index has moved on to the next clip already.
void ZQ_CornucopiaPlus::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  ZQ_DeathEffectFish::OnPlayStandbyAnim();
  // An index past the end of the list also selects _EffStandby1.
  const bool first =
      m_iCurAnimIndex < std::ssize(m_lisStandByAniName) && m_lisStandByAniName[m_iCurAnimIndex] == "standby0";
  ShowEffect(first ? _EffStandby0 : _EffStandby1, true);
}

void ZQ_CornucopiaPlus::HideEff() {
  REPLACEABLE(this);
  ShowEffects({_EffStandby0, _EffStandby1}, false);
}

bool ZQ_CornucopiaPlus::ShowSpecialUI() {
  REPLACEABLE(this);
  return true;
}

bool ZQ_CornucopiaPlus::UIMaskFadeAnimation() {
  REPLACEABLE(this);
  return true;
}

void ZQ_CornucopiaPlus::SetTimeFrame() {
  REPLACEABLE(this);
  ShowModelFrame = kGlides;
  m_arrBombTempFrameIndex = {kScoreAppears};
  // With three random bombs and the default times the list is 35, 55, 110, 165; the final burst
  // then comes at 220 and the panel goes at 260.
  for (int i = 0; i < m_iRandomBombCount; ++i) {
    m_arrBombTempFrameIndex.push_back(kScoreAppears + m_iApeareTime1 + m_iDurationTime1 * i);
  }
  finalBombFrame = m_arrBombTempFrameIndex.back() + m_iDurationTime1;
  HidePanelFram = finalBombFrame + kEndAfterBurst;
}

void ZQ_CornucopiaPlus::PlayDead() {
  REPLACEABLE(this);
  Animations().Play(*this, "dead0");
  // The server has paid it, too. The counter follows at the end.
  if (const auto killer = tableItem->PlayerAt(m_iDeadPos)) killer->AddMoney(m_iPerformGold);
  // A prize of 1000 with two random bombs gives shares of 333 and totals of 333, 666 and 999.
  // PlayFinalEff shows m_iPerformGold itself, so the lost 1 comes back there.
  for (int i = 1; i <= m_iRandomBombCount + 1; ++i) _performGold.push_back(i * Share());
}

void ZQ_CornucopiaPlus::ToCenter() {
  REPLACEABLE(this);
  Tweens::Kill(m_pFishBodyInfo);
  const auto aims = mPrefabInfo->GetInfo<IFishAutoFireInfo>();
  const Ref<GameObject> aim = aims ? aims->GetAutoFireTrans() : nullptr;
  const Vec2 from = (aim ? aim : m_pFishBodyInfo)->Position();
  // _centerDistance is a speed here: 250 units away at 100 a second gives 2.5 seconds. The root's
  // move and tilt below use the same time, so both finish together.
  const float seconds = glm::distance(Vec2(_centerPosition), from) / _centerDistance;
  life.Keep(Tweens::LocalMove(*m_pFishBodyInfo, _centerPosition, seconds)
                .OnComplete({this, &ZQ_CornucopiaPlus::PutPotOnScreen}));
  PlaySound("176_appear");
  const Ref<GameObject> root = m_pFishBodyInfo->Find("root");
  if (!root) return;
  _seq = life.Keep(Tweens::Sequence()
                       .Append(Tweens::LocalMove(*root, Vec3(0), seconds))
                       .Join(Tweens::LocalRotate(*root, kTilt, seconds)));
}

void ZQ_CornucopiaPlus::PutPotOnScreen() {
  m_pFishBodyInfo->SetActive(false);
  _performObj = life.Borrow("eff_176_dead_prefab");
  if (!_performObj) return;
  _performObj->SetActive(true);
  _performObj->SetParent(m_pFishBodyInfo->Parent(), Keep::Local);
  // Set after the parent, because keeping the local values would otherwise move the pot with its
  // new parent.
  _performObj->SetPosition(m_pFishBodyInfo->Position());
  InitPerform();
  PerformPlayAnimation("standy2", 1, true);
  PlaySound("176_bg");
}

// Null until the pot is on screen and after it has been put away, so callers must expect null.
Ref<GameObject> ZQ_CornucopiaPlus::Part(const std::string& path) const {
  return _performObj ? _performObj->Find(path) : nullptr;
}

void ZQ_CornucopiaPlus::InitPerform() {
  REPLACEABLE(this);
  ResetScale();
  ShowEffects({Part("176_sf/176"), Part("176_sf/eff_tx/176_tx/Bone001/eff_tx_ct")}, true);
  ShowEffect(Part("eff_jinbi_dead"), false);
  HidePerformEff();
}

void ZQ_CornucopiaPlus::ResetScale() {
  REPLACEABLE(this);
  const Ref<GameObject> pot = Part(kPot);
  if (!pot) return;
  Tweens::Kill(pot);
  pot->SetLocalScale(Vec3(_initScale));
}

void ZQ_CornucopiaPlus::HidePerformEff() {
  REPLACEABLE(this);
  for (int i = 1; i <= kPictures; ++i) {
    ShowEffects({Part(kCoins + std::to_string(i)), Part(kSpray + std::to_string(i))}, false);
  }
}

void ZQ_CornucopiaPlus::PerformPlayAnimation(const std::string& name, float speed, bool play) {
  REPLACEABLE(this, name, speed, play);
  if (!_performObj) return;
  for (const Ref<ClipPlayer>& player : _performObj->GetAllBelow<ClipPlayer>()) {
    play ? void(player->Play(name)) : player->Stop();
    if (const Ref<ClipState> clip = player->State(name)) clip->speed = play ? speed : 1;
  }
}

void ZQ_CornucopiaPlus::SetPerformAnimationSpeed(const std::string& name, float speed) {
  REPLACEABLE(this, name, speed);
  PerformPlayAnimation(name, speed, true);
}

void ZQ_CornucopiaPlus::PlayLoopEff(int index) {
  REPLACEABLE(this, index);
  // It is still gliding.
  if (!_performObj) return Log::Error("_performObj == null");
  life.AfterUnscaled(kPictureAfterGold, {this, [=, this] { Grow(index); }});
  // Stages count from 1 and the list from 0; at() throws where PlayDead stored no total for the
  // stage.
  ShowGold(_performGold.at(index - 1));
}

void ZQ_CornucopiaPlus::Grow(int stage) {
  const Ref<GameObject> pot = Part(kPot);
  if (!pot) return;
  // A growth still running would pull at the same scale as the new one.
  Tweens::Kill(pot);
  // Stage 3 grows to 1.1 + 0.3 * 3 = 2.0 and plays at speed 1.2. The pictures stop at 4, while
  // scale, speed and sound go on with the stage.
  life.Keep(Tweens::Scale(*pot, Vec3(_initScale + kGrowth * static_cast<float>(stage)), kGrows));
  const std::string picture = std::to_string(std::min(stage, kPictures));
  RestartEffects({Part(kSpray + picture), Part(kCoins + picture)});
  SetPerformAnimationSpeed("standy2", 1 + kQuickening * static_cast<float>(stage - 1));
  PlaySound("176_" + std::to_string(stage));
}

void ZQ_CornucopiaPlus::ShowGold(int64_t total) {
  ZQ_BombFishPanel& panel = *ZQ_UIMediator::Instance()->BombFishPanel();
  // A share of 250 in 12 payments gives 20 each, 240 together; SetTotalGold then sets the exact
  // total, whatever the division has dropped.
  for (int i = 0; i < addCounts; ++i) panel.CheckAddTotalGoldPoint(Share() / addCounts, 1, m_iMainID, false);
  panel.SetTotalGold(m_iMainID, total);
}

void ZQ_CornucopiaPlus::PlayFinalEff() {
  REPLACEABLE(this);
  HideEff();
  life.AfterUnscaled(kPictureAfterGold, {this, &ZQ_CornucopiaPlus::Burst});
  ShowGold(m_iPerformGold);
  // Released again in PutPotAway; the timer below therefore has to run, or the hold would stay.
  life.Hold();  // the burst outlasts the fish
  life.AfterUnscaled(kGoneAfter, {this, &ZQ_CornucopiaPlus::PutPotAway});
}

void ZQ_CornucopiaPlus::Burst() {
  PerformPlayAnimation("", 1, false);  // before the burst is there, whose rays turn by clips of their own
  ShowEffect(Part("eff_jinbi_dead"), true);
  ShowEffects({Part("176_sf/176"), Part("176_sf/eff_tx/176_tx/176/Bone001/eff_tx_ct")}, false);
  HidePerformEff();
  StopSound("176_bg");
  PlaySound("176_5");
}

void ZQ_CornucopiaPlus::PutPotAway() {
  // The scale is reset through _performObj, so this has to come before the field is emptied.
  ResetScale();
  life.Free(std::exchange(_performObj, nullptr));
  life.Release();
}

void ZQ_CornucopiaPlus::FinishEff() {
  REPLACEABLE(this);
  HideEff();
}
