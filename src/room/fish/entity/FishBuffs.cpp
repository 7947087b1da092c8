/*
 * Carries out the hit flash and the freeze, and keeps idle buffs for reuse by class. BuffSystem
 * asks CanCreate before it starts a buff with OnBuffCreate, and ReturnBuff runs OnBuffRemove
 * before the buff is idle again. Both buffs show through the one renderer state of the fish, so a
 * hit is refused during a freeze and a freeze first removes a hit.
 */
#include "room/fish/entity/FishBuffs.h"

#include "app/TimerManager.h"
#include "assets/AssetsUtil.h"
#include "assets/GameObjectPool.h"
#include "engine/core/Clock.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/IFishEntity.h"
#include "room/fish/entity/FishAnimatorController.h"
#include "room/fish/entity/FishBuffUpdater.h"
#include "room/fish/render/FishRenderer.h"
#include "room/fish/tracks/ITrackUpdater.h"
#include "room/shots/Sights.h"
#include "room/shots/ZQ_ShotContain.h"

namespace {

const std::string kFreezeEffect = "skill_eff_dingping_prefab";
constexpr float kFreezeEffectSeconds = 2;

bool IsOfAFish(IBuffContext& context, const char* buff) {
  if (dynamic_cast<FishBuffContext*>(&context)) return true;
  Log::Error("{} can only be used in FishBuffContext", buff);
  return false;
}

// Throws std::bad_cast for another kind of context, so CanCreate has to ask IsOfAFish first.
IFishEntity& FishOf(IBuffContext& context) { return *dynamic_cast<FishBuffContext&>(context).Entity; }

void HoldStill(IFishEntity& fish, bool still) {
  fish.RendererState(still ? FishRendererStates::Freeze : FishRendererStates::Normal);
  if (auto* animator = fish.GetFishComponent<IFishAnimatorController>()) animator->IsPaused(still);
  if (auto* track = fish.GetFishComponent<ITrackUpdater>()) track->SetPause(still);
}

}  // namespace

bool HitBuff::CanCreate(IBuffContext& context) {
  if (!IsOfAFish(context, "HitBuff") || FishOf(context).Status() != NORMAL_FISH_STATUS) return false;
  const auto* buffs = FishOf(context).GetFishComponent<IFishBuffUpdater>();
  // A fish without a buff component can't be frozen by a buff, so it passes.
  return !buffs || !buffs->ContainsBuff<FreezeBuff>();
}

void HitBuff::OnBuffCreate(IBuffContext& context) {
  FishOf(context).RendererState(FishRendererStates::Hit);
  _duration = BUFF_DURATION;
}

// With a Delta of 0.04 the 0.1 runs to 0.06, 0.02 and -0.02, so the holder ends the buff at the
// third update.
void HitBuff::BuffUpdate(IBuffContext&) { _duration -= Clock::Delta(); }

void HitBuff::OnBuffRemove(IBuffContext& context) { FishOf(context).RendererState(FishRendererStates::Normal); }

bool FreezeBuff::CanCreate(IBuffContext& context) { return IsOfAFish(context, "FreezeBuff"); }

void FreezeBuff::OnBuffCreate(IBuffContext& context) {
  if (FishOf(context).Status() == NORMAL_FISH_STATUS) CreatFreezeBuff(FishOf(context));
}

// Tries again while the renderer isn't in Freeze, which covers a fish that wasn't yet swimming
// when it got the buff and a state that something else has changed.
void FreezeBuff::BuffUpdate(IBuffContext& context) {
  if (FishOf(context).RendererState() != FishRendererStates::Freeze) OnBuffCreate(context);
}

void FreezeBuff::OnBuffRemove(IBuffContext& context) {
  // If something else has already changed the state, as death does, the animator and the track are
  // left as they are.
  if (FishOf(context).RendererState() == FishRendererStates::Freeze) HoldStill(FishOf(context), false);
}

void FreezeBuff::CreatFreezeBuff(IFishEntity& fish) {
  // Has to come before HoldStill: removing the hit sets the renderer to Normal, which would undo
  // the freeze.
  if (auto* buffs = fish.GetFishComponent<IFishBuffUpdater>()) buffs->RemoveBuff<HitBuff>();
  HoldStill(fish, true);

  const ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  const Ref<GameObject> effect =
      GetFreezeEffObj(driver.m_shotContain ? driver.m_shotContain->m_shotContain : nullptr,
                      Sights::Carry(Sights::AimPointOn(fish), *driver.m_fishCamera, *driver.m_gunCamera));
  if (!effect) return;
  effect->SetActive(true);
  const Ref<GameObjectPool> pool = driver.GameObjectPool();
  // The effect goes back to the pool after 2 seconds, even if the fish stays frozen for longer.
  TimerManager::GetInstance().AddEvent({pool, [=] { pool->ReturnToPool(kFreezeEffect, effect); }},
                                       kFreezeEffectSeconds);
}

Ref<GameObject> FreezeBuff::GetFreezeEffObj(GameObject* parent, Vec3 worldPos) {
  Ref<GameObject> effect = ZQ_GameContain::Instance()->GameObjectPool()->Get(kFreezeEffect, parent);
  if (!effect) effect = AssetsUtil::Instantiate(kFreezeEffect, parent);
  if (effect) effect->SetPosition(worldPos);
  return effect;
}

std::shared_ptr<IBuffLogic> BuffSystem::GetBuff(BuffKind kind, IBuffContext& context) {
  std::vector<std::shared_ptr<IBuffLogic>>& idle = _buffs[kind.type];
  if (idle.empty()) idle.push_back(kind.make());
  // A refused buff stays in the idle list, so the next request finds it there.
  if (!idle.back()->CanCreate(context)) return nullptr;
  const std::shared_ptr<IBuffLogic> buff = std::move(idle.back());
  idle.pop_back();
  buff->OnBuffCreate(context);
  return buff;
}

void BuffSystem::ReturnBuff(std::shared_ptr<IBuffLogic> buff, IBuffContext& context) {
  if (!buff) return;
  buff->OnBuffRemove(context);
  KeepIdle(std::move(buff));
}

// Files the buff under its dynamic class, the key that BuffKind carries, and doesn't run
// OnBuffRemove. Add needs that for a duplicate: ending the second freeze of a frozen fish would
// let the fish go.
void BuffSystem::KeepIdle(std::shared_ptr<IBuffLogic> buff) {
  const IBuffLogic& logic = *buff;
  _buffs[typeid(logic)].push_back(std::move(buff));
}
