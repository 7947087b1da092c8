/*
 * Shows the numbers of a win with the tweens of their templates. ZQ_SingleNum loads its own
 * object, in advance through Preload or at the latest in Show, and reports through OnPlayOver when
 * its rise has ended. SingleRiseNum works on an object it is given and has no callback; its owner
 * polls IfShowOver instead.
 */
#include "room/drops/ZQ_SingleNum.h"

#include "assets/PrefabAssetRef.h"
#include "engine/motion/WidgetTween.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "room/ZQ_GameContain.h"

namespace {

constexpr float kFadeDelay = 1.2f;
constexpr float kSpecialFadeDelay = 2;
constexpr float kGainSeconds = 1.6f;

const char* KeyOf(SingleNumType kind) {
  if (kind == SingleNumType::NUM_SILVER) return "gold_num_2_prefab";
  return kind == SingleNumType::NUM_ENERGY ? "gold_num_3_prefab" : "gold_num_1_prefab";
}

// The limits belong to the larger size: 19 gives vP01, 20 gives vP02, and 200 or more gives vP05.
Vec3 ScaleFor(int64_t multiple) {
  if (multiple < 20) return ZQ_SingleNum::vP01;
  if (multiple < 50) return ZQ_SingleNum::vP02;
  if (multiple < 100) return ZQ_SingleNum::vP03;
  return multiple < 200 ? ZQ_SingleNum::vP04 : ZQ_SingleNum::vP05;
}

struct GainPace {
  float delay;
  Vec3 end;
  float growthSeconds;
};

// Levels 2 and 3 shorten the delay and the growth; any other value gets the slowest pace.
GainPace PaceAt(int speedUp) {
  if (speedUp == 3) return {0.1f, SingleRiseNum::s_vecV1, 0.1f};
  if (speedUp == 2) return {0.3f, SingleRiseNum::s_vecV2, 0.2f};
  return {0.5f, SingleRiseNum::s_vecV3, 0.4f};
}

}  // namespace

ZQ_SingleNum::ZQ_SingleNum(SingleNumType eNumType) : m_eNumType(eNumType), resKey(KeyOf(eNumType)) {
  REPLACEABLE(this, eNumType);
}

void ZQ_SingleNum::Preload() {
  REPLACEABLE(this);
  // Does nothing if the number exists or its load has begun, so it can be called repeatedly.
  if (!_numGo && !_preloadHandle) _preloadHandle = AssetHandle::LoadAsync(resKey, AssetKind::Of<Template>());
}

void ZQ_SingleNum::InitRes() {
  REPLACEABLE(this);
  if (_numGo) return;
  Preload();
  // Finishes a load still under way, since the template is needed on the next line. An early
  // Preload shortens this wait.
  _preloadHandle->Complete();
  _numGo = Instantiate(std::static_pointer_cast<Template>(_preloadHandle->GetAsset()));
  // The handle moves to the new object, which keeps the asset referenced, and this member is empty
  // again.
  _numGo->Add<PrefabAssetRef>()->SetPrefabAssetRef(std::exchange(_preloadHandle, nullptr));

  m_lab = _numGo->Get<UILabel>();
  m_tweenPos = _numGo->Get<PositionTween>();
  m_tweenAlpha = _numGo->Get<AlphaTween>();
  m_tweenScale = _numGo->Get<ScaleTween>();
  m_vOriginSize = _numGo->LocalScale();
  // Keeps the new number out of view until Show gives it a place.
  _numGo->SetPosition(ZQ_GameContain::s_vecOutScreen);
  m_tweenPos->finished.AddOnce({this, &ZQ_SingleNum::DoneCallback});
}

void ZQ_SingleNum::Show(GameObject& parent, int64_t iGoldVal, const std::string& sb, Vec3 showPos, bool bSpeKill) {
  REPLACEABLE(this, parent, iGoldVal, sb, showPos, bSpeKill);
  InitRes();
  // A number shown again under the same parent skips the move and the walk through its layers.
  if (_numGo->Parent() != &parent) {
    _numGo->SetParent(&parent, Keep::Local);
    _numGo->SetLayerOfTree(parent.layer);
  }
  _numGo->SetActive(true);
  m_lab->SetText(sb);

  m_tweenPos->from = showPos;
  m_tweenPos->to = showPos + vY53;
  m_tweenPos->Replay();
  // A special kill stays readable for 2 seconds before it fades instead of 1.2, and its size
  // ignores the value.
  m_tweenAlpha->delay = bSpeKill ? kSpecialFadeDelay : kFadeDelay;
  m_tweenAlpha->Replay();
  m_tweenScale->from = bSpeKill ? vP06 : vP00;
  m_tweenScale->to = bSpeKill ? vP05 : ScaleFor(iGoldVal);
  m_tweenScale->Replay();
}

// Call it after Show, which sets the final scale itself. Levels 1 to 3 pick vP07 to vP09; others
// change nothing.
void ZQ_SingleNum::SetScale(int scaleLevel) {
  REPLACEABLE(this, scaleLevel);
  if (scaleLevel >= 1 && scaleLevel <= 3) m_tweenScale->to = std::array{vP07, vP08, vP09}[scaleLevel - 1];
}

void ZQ_SingleNum::DoneCallback() {
  REPLACEABLE(this);
  // Listeners are told while the object is still active.
  OnPlayOver(*this);
  _numGo->SetActive(false);
}

// The first child must carry the label and the three tweens; they are looked up once and kept.
SingleRiseNum::SingleRiseNum(GameObject& go) : m_go(&go) {
  const Ref<GameObject> number = go.Child(0);
  m_lab = number->Get<UILabel>();
  m_tweenAlpha = number->Get<AlphaTween>();
  m_tweenPosition = number->Get<PositionTween>();
  m_tweenScale = number->Get<ScaleTween>();
  number->SetActive(true);
  REPLACEABLE(this, go);
}

void SingleRiseNum::Show(const std::string& strNumber, int iSpeedUpBet) {
  REPLACEABLE(this, strNumber, iSpeedUpBet);
  const GainPace pace = PaceAt(iSpeedUpBet);
  m_lab->SetText(strNumber);
  // Fade and rise share delay and duration, so they end together: at level 3 after 0.1 + 1.6 = 1.7
  // seconds, at the slowest after 2.1.
  m_tweenAlpha->duration = m_tweenPosition->duration = kGainSeconds;
  m_tweenAlpha->delay = m_tweenPosition->delay = pace.delay;
  m_tweenPosition->to = pace.end;
  m_tweenScale->duration = pace.growthSeconds;
  m_tweenAlpha->Replay();
  m_tweenPosition->Replay();
  m_tweenScale->Replay();
}

bool SingleRiseNum::IfShowOver() const {
  REPLACEABLE(this);
  // Relies on the alpha tween running down to zero; until then the number counts as showing.
  return m_lab->Alpha() <= 0;
}
