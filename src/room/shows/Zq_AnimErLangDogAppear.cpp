/*
 * Plays a short show: a burst, a light thrown along a curve to each end position, then the removal
 * of the whole effect. InstantiateAnim stores the positions and the callback, which Start and the
 * first Update read. That first Update, in state 1, shows the burst and throws the lights. Each
 * landing comes back through OnTackEnd, and the last one starts state 2, in which Update counts
 * frames until OnAnimEnd.
 */
#include "room/shows/Zq_AnimErLangDogAppear.h"

#include "app/motion/TimedLife.h"
#include "assets/AssetsUtil.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/reflect/Replaceable.h"
#include "ui/widgets/BezierMove.h"

using Common::UITool::BezierMove;

namespace {

constexpr float kHeightOfFlight = 4.5f;
constexpr int kLingeringFrames = 20;

// Seconds
constexpr float kFlight = 0.6f;
constexpr float kGlowing = 0.8f;
// Longer than kFlight, so that a light is still there to report its landing.
constexpr float kLifeOfLight = 1.2f;
constexpr float kGoesAfter = 1.5f;

}  // namespace

Ref<Zq_AnimErLangDogAppear> Zq_AnimErLangDogAppear::InstantiateAnim(GameObject& transParent,
                                                                    std::vector<Vec3> listEndPos,
                                                                    Callback<void(int)> callBackTrackEnd) {
  REPLACEABLE(transParent, listEndPos, callBackTrackEnd);
  const std::string key = "Zq_AnimErLangDogAppear_prefab";
  const Ref<GameObject> effect = AssetsUtil::ContainsKey(key) ? AssetsUtil::Instantiate(key, &transParent) : nullptr;
  if (!effect) return nullptr;
  effect->name = "Zq_AnimErLangDogAppear";
  const Ref<Zq_AnimErLangDogAppear> dog = effect->GetOrAdd<Zq_AnimErLangDogAppear>();
  dog->m_listEndPos = std::move(listEndPos);
  dog->m_callBackTrackEnd = std::move(callBackTrackEnd);
  return dog;
}

void Zq_AnimErLangDogAppear::Start() {
  eff_prop = gameObject->Find("eff_prop");
  eff_erlang_dog_appear = gameObject->Find("eff_erlang_dog_appear");
  eff_prop->SetActive(false);
  eff_erlang_dog_appear->SetActive(false);
  m_iState = 1;
  // Without positions no landing would ever start state 2, so the removal is ordered here. The
  // burst still shows, since the state stays 1.
  if (m_listEndPos.empty()) OnAnimEnd();
}

void Zq_AnimErLangDogAppear::Update() {
  const int frame = m_iUpdateFram++;
  if (m_iState == 1 && frame == 0) {
    OnBombAnim();
    OnDropTrack();
  }
  // OnTackEnd sets the count back to 0, so the 20th update of state 2 has frame 19 and passes. The
  // equality lets this happen once.
  if (m_iState == 2 && frame + 1 == kLingeringFrames) OnAnimEnd();
}

void Zq_AnimErLangDogAppear::OnBombAnim() {
  REPLACEABLE(this);
  eff_prop->SetActive(true);
}

void Zq_AnimErLangDogAppear::OnDropTrack() {
  REPLACEABLE(this);
  m_iTrackEndIndex = 0;
  for (const Vec3& end : m_listEndPos) Throw(end);
}

void Zq_AnimErLangDogAppear::Throw(Vec3 end) {
  const Ref<GameObject> light = Clone(*eff_erlang_dog_appear, gameObject);
  light->SetLocalPosition(Vec3(0));
  // The middle point lies on the far side of the start: an end of (3, 0, 1) gives (-1.5, 4.5,
  // -0.5), so the light first swings away from its goal.
  BezierMove::AddBezierMove(*light, Vec3(0), {-end.x / 2, kHeightOfFlight, -end.z / 2}, end, true, kFlight,
                            BezierMove::Ease::InOutQuad, {this, &Zq_AnimErLangDogAppear::OnTackEnd});
  if (const Ref<ParticleSystem> glow = light->GetBelow<ParticleSystem>(Search::All)) glow->duration = kGlowing;
  light->SetActive(true);
  light->Add<NewAutoDestroy>()->fLife = kLifeOfLight;
}

void Zq_AnimErLangDogAppear::OnTackEnd() {
  REPLACEABLE(this);
  // The callback gets the order of arrival, from 0, not the index of the position.
  const int arrival = m_iTrackEndIndex++;
  if (m_callBackTrackEnd) m_callBackTrackEnd(arrival);
  if (m_iTrackEndIndex < std::ssize(m_listEndPos)) return;
  m_iUpdateFram = 0;
  m_iState = 2;
}

void Zq_AnimErLangDogAppear::OnAnimEnd() {
  REPLACEABLE(this);
  gameObject->DestroyAfter(kGoesAfter);
}
