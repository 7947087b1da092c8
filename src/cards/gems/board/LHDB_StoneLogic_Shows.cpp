// What is seen and heard when a kill stone flies, and when a group is cleared.

#include "assets/AssetsUtil.h"
#include "cards/gems/LHDB_Sound.h"
#include "cards/gems/actions/ActManager.h"
#include "cards/gems/board/LHDB_StoneLogic.h"
#include "cards/gems/board/LHDB_WdtOre.h"
#include "engine/content/Template.h"
#include "engine/core/Log.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/widgets/UISprite.h"

namespace {

// A flying stone is drawn at the higher depth, and ExplodeKillStone puts it back to the resting
// one.
constexpr int kRestingDepth = 20;
constexpr int kFlyingDepth = 40;
constexpr float kArcHeight = 200;
constexpr float kArcPeak = 0.8f;  // how far along the way the arc is pulled up

// Seconds
constexpr float kFlight = 0.8f;
// The lock lasts 0.1 s longer than the flight, so ExplodeKillStone, due at 0.8 s, has its turn
// before the lock ends at 0.9 s.
constexpr float kFlightAndHit = 0.9f;
constexpr float kBurst = 0.5f;
constexpr float kBetweenLights = 0.15f;
constexpr float kSmallEffectLife = 1.6f;
constexpr float kBigEffectLife = 2;

// The part of a stone's explosion that circles it while it waits to burst.
constexpr std::string_view kCircling = "chanrao";

// Takes null, because ShowEffect gives null when there is no template for the key.
void DestroyAfter(GameObject* effect, float seconds) {
  if (effect) effect->DestroyAfter(seconds);
}

// Silences the whole explosion, then restarts the circling systems in a loop. What is cleared here
// is played from its beginning by Burst.
void OnlyCircle(GameObject& effect) {
  for (const Ref<ParticleSystem>& system : effect.GetAllBelow<ParticleSystem>()) {
    system->Stop(false);
    system->Clear(false);
    if (system->Name() != kCircling) continue;
    system->loop = true;
    system->Play(false);
  }
}

// The circling systems lose their loop before all are played, so they run out with the rest
// instead of going on until the object is destroyed.
void Burst(GameObject& effect) {
  for (const Ref<ParticleSystem>& system : effect.GetAllBelow<ParticleSystem>()) {
    if (system->Name().find(kCircling) != std::string::npos) {
      system->Stop(false);
      system->loop = false;
    }
    system->Play(false);
  }
  effect.DestroyAfter(kBigEffectLife);
}

}  // namespace

// Only the first flies; the others vanish when it hits.
void LHDB_StoneLogic::FlyKillStone() {
  // Needs a stone in m_dispeKill and an ore left on the present line: front() has no test for an
  // empty group, and GetWaitKillOre gives null when no ore is left.
  LHDB_Stone& stone = *m_dispeKill.vcStones.front();
  const Vec3 start = stone.gameObject->LocalPosition();
  const Vec3 end = m_pOreLable->GetWaitKillOre()->gameObject->LocalPosition();
  // The control point bends the path but doesn't lie on it. From (0, 0) to an ore at (175, -214)
  // it is (140, 200): 0.8 of the way across, and 200 above the higher end.
  const Vec3 control{Lerp(start.x, end.x, kArcPeak), std::max(start.y, end.y) + kArcHeight, 0};
  stone.Sprite()->SetDepth(kFlyingDepth);
  stone.gameObject->SetLocalEuler(Vec3(0));
  // The callback holds a plain reference, so the stone must live until the flight is over.
  stone.m_actManager->Run(ActBezierMove(start, control, end, true, kFlight, ActBezierMove::Ease::Linear),
                          ActCallBack({this, [this, &stone] { ExplodeKillStone(stone); }}));
  stone.m_actManager->AddToSpawn(std::make_shared<ActRotateTo>(kFlight, Vec3(0, 0, 360), true));
  LHDB_Sound::PlayEffect(LHDB_Sound::EFT_KILL_FLY);
  LHDB_Sound::PlayEffect(LHDB_Sound::EFT_KILL_BOMB, kFlight);
  LockUntil(TM_ORE_DISPE_ANIM_END, kFlightAndHit);
}

void LHDB_StoneLogic::ExplodeKillStone(LHDB_Stone& stone) {
  DestroyAfter(ShowEffect(GetEffKillBombPrefab(m_iCurLevel), stone.gameObject->LocalPosition()), kBigEffectLife);
  // GetNewStone resets a reused stone's angle and colour but not its depth, so the depth has to be
  // restored here.
  stone.Sprite()->SetDepth(kRestingDepth);
  stone.gameObject->SetLocalEuler(Vec3(0));
  stone.SetVisible(false);
}

// A small group bursts at once.
void LHDB_StoneLogic::DispeLineAnim1() {
  // Needs at least one group. The place comes from the stone's row and column, not from where its
  // picture is.
  for (const Ref<LHDB_Stone>& stone : m_vcDispeLines.front().vcStones) {
    const Vec3 cell = m_pStoneLable->GetPosByRowCol(stone->m_iRow, stone->m_iCol);
    DestroyAfter(ShowEffect(GetEffStoneBombPrefab(m_iCurLevel, stone->m_typeID), cell), kSmallEffectLife);
  }
  if (m_iCurDispeCnt == 0) LHDB_Sound::PlayEffect(LHDB_Sound::EFT_BOMB_0);
  // The lock ends after 0.5 s while the effects live for 1.6 s, so they may still be fading when
  // the next step begins.
  LockUntil(TM_BOMB_ANIM_END, kBurst);
}

// A big group is lit stone by stone first.
void LHDB_StoneLogic::DispeLineAnim2() {
  if (!HasGroupToShow()) return;
  const auto& stones = m_vcDispeLines.front().vcStones;
  // Five stones light up at 0, 0.15, 0.3, 0.45 and 0.6 s, with a sound at every second one: 0, 0.3
  // and 0.6 s. The lock ends at 5 * 0.15 = 0.75 s, one interval after the last light.
  for (size_t i = 0; i < stones.size(); ++i) {
    LHDB_Stone& stone = *stones[i];
    stone.m_actManager->Run(ActDelayTime(i * kBetweenLights),
                            ActCallBack({this, [this, &stone] { LightStone(stone); }}));
    if (i % 2 == 0) LHDB_Sound::PlayEffect(LHDB_Sound::EFT_BOMB_0, i * kBetweenLights);
  }
  LockUntil(TM_DispeLineAnim2_sche_1, stones.size() * kBetweenLights);
}

// The glow is the stone's own explosion with all but its circling part held back. It gets no
// lifetime here, so it stays until CallDispeLineAnim2_sche_1 lets it burst.
void LHDB_StoneLogic::LightStone(LHDB_Stone& stone) {
  stone.m_objEffectLight =
      ShowEffect(GetEffStoneBombPrefab(m_iCurLevel, stone.m_typeID), stone.gameObject->LocalPosition());
  if (stone.m_objEffectLight) OnlyCircle(*stone.m_objEffectLight);
  // The lit background belongs to the cell, not to the glow: it stays until ShowHighStoneBg or
  // RemoveAllHighStoneBg hides it.
  CallBackShowHighBg(&stone);
}

void LHDB_StoneLogic::CallBackShowHighBg(LHDB_Stone* pSender) {
  if (pSender) m_pStoneLable->ShowHighStoneBg(pSender->m_iRow, pSender->m_iCol, true);
}

void LHDB_StoneLogic::CallDispeLineAnim2_sche_1() {
  if (!HasGroupToShow()) return;
  for (const Ref<LHDB_Stone>& stone : m_vcDispeLines.front().vcStones) {
    // A light that is still waiting must be dropped before the burst, or it would start a new glow
    // that nothing here ends.
    stone->m_actManager->RemoveAllAction();
    // The exchange leaves the stone without a glow, so a later use of the same stone can't reach
    // an effect that is about to be destroyed.
    if (const Ref<GameObject> light = std::exchange(stone->m_objEffectLight, nullptr)) Burst(*light);
  }
  LockUntil(TM_BOMB_ANIM_END, kBurst);
}

bool LHDB_StoneLogic::HasGroupToShow() const {
  if (m_vcDispeLines.empty()) Log::Error("DispeLineAnim2 error m_vcDispeLines.Count <= 0 ");
  return !m_vcDispeLines.empty();
}

std::shared_ptr<Template> LHDB_StoneLogic::GetEffKillBombPrefab(int iCurLv) {
  return Effect(fmt::format("eff_stonebaozha{}_prefab", iCurLv));
}

// Level 1 has its own set and the higher levels share the second: type 4 on level 3 gives
// "eff_baoshi2_4_prefab".
std::shared_ptr<Template> LHDB_StoneLogic::GetEffStoneBombPrefab(int iCurLv, int iStoneType) {
  return Effect(fmt::format("eff_baoshi{}_{}_prefab", iCurLv == 1 ? 1 : 2, iStoneType));
}

std::shared_ptr<Template> LHDB_StoneLogic::Effect(const std::string& key) {
  // The entry is made before the asset is fetched, and a null result stays in it, so a missing
  // effect is asked for only once.
  const auto [entry, isNew] = m_effectCache.try_emplace(key);
  if (isNew) entry->second = AssetsUtil::GetAsset<Template>(key);
  return entry->second;
}

// A stone of an unknown type has no effect, and is cleared without one.
Ref<GameObject> LHDB_StoneLogic::ShowEffect(const std::shared_ptr<Template>& effect, Vec3 place) {
  if (!effect) return nullptr;
  const Ref<GameObject> shown = effect->Instantiate(gameObject);
  shown->SetLocalPosition(place);
  shown->SetActive(true);
  return shown;
}
