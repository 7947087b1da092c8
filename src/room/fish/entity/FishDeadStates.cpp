/*
 * Takes a killed component fish from the kill to its payout. Without a show, OnEnter drops the
 * gold and the next OnMonoUpdate destroys the fish. With one, the drop info is queued, the fish
 * trembles and bursts into coins, and DefaultFishStateDead then starts the gameplay or pays
 * without it. OnMonoUpdate waits for _isDead, which the derived states set for a fish with a show.
 * The life held in OnEnter is released when the coins are over.
 */
#include "room/fish/entity/FishDeadStates.h"

#include "app/motion/ShakeTransform.h"
#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "assets/GameObjectPool.h"
#include "data/tables/TbFishBaseConfig.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/ZQ_DropPanel.h"
#include "room/fish/FishDrops.h"
#include "room/fish/entity/ComponentFish.h"
#include "room/fish/entity/FishAnimatorController.h"
#include "room/fish/entity/FishGameplayCtrl.h"
#include "room/fish/render/FishRenderer.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/fish/tracks/ITrackUpdater.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/shots/Sights.h"

namespace {

constexpr float kBurstSeconds = 2;

void ShowAmongDrops(GameObject& effect, Vec3 inWater) {
  const ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  // The scale is read before the change of parent and put back after it; a scale of zero becomes
  // one, or the effect would be invisible.
  const Vec3 scale = effect.LocalScale();
  effect.SetParent(ZQ_UIMediator::Instance()->DropPanel()->gameObject, Keep::Local);
  effect.SetPosition(
      {Vec2(driver.m_uiCamera->ScreenToWorldPoint(driver.m_fishCamera->WorldToScreenPoint(inWater))), 0});
  effect.SetLocalScale(scale == Vec3(0) ? Vec3(1) : scale);
  effect.SetActive(true);
}

}  // namespace

void FishStateDead::OnEnter() {
  REPLACEABLE(this);
  // Leaving Freeze also keeps a FreezeBuff that is removed later from starting the track again, as
  // its OnBuffRemove acts only in that state.
  _fish->RendererState(FishRendererStates::Normal);
  _fish->Status(DEAD_FISH_STATUS);
  Track().SetPause(true);
  // Must be set before the calls below: HasShow looks the id up in the table, and the gold and the
  // drops use it too.
  _fishID = _fish->GetFishEntityData().FishID;
  _isDead = !HasShow();
  RecordDeadInfo(*_fish);
  if (HasShow()) PrepareShow();
  HandleDrop(*_fish);
  PlaySound("game_com_fishdead_M");
  if (!HasShow()) return;
  // Matched by the Release in the timer of PlayGoldEff, so each path from here has to reach that
  // timer.
  _fish->life.Hold();
  PlayShakeGoldBurstEff(*_fish);
  // A freeze may have left the animator paused.
  Animator().IsPaused(false);
}

void FishStateDead::OnMonoUpdate() {
  REPLACEABLE(this);
  if (!_isDead) return;
  HandleRealDead(*_fish);
  _fish->Status(FISH_DESTROY_STATUS);
}

void FishStateDead::OnExit() {
  REPLACEABLE(this);
  _isDead = false;
  Animator().IsPaused(false);
}

bool FishStateDead::HasShow() const {
  return TbFishBaseConfig::Instance->IsUIFish(_fishID) || TbFishBaseConfig::Instance->IsPerformFish(_fishID);
}

void FishStateDead::RecordDeadInfo(IFishEntity& fish) {
  REPLACEABLE(this, fish);
  RecordKillOf(fish);
  _gold = fish.TableItem()->m_bIsLastFreeTax ? TbFishBaseConfig::Instance->GetFishGoldNumWithoutTax(_fishID)
                                             : fish.GetFishEntityData().Gold;
}

void FishStateDead::HandleDrop(IFishEntity& fish) {
  REPLACEABLE(this, fish);
  // No gold falls here for a fish with a show; its info waits in ZQ_FishContain until the coins
  // are over.
  if (HasShow()) return ZQ_FishContain::m_instance->AddWaitDropFishInfo(fish);
  const Vec3 at = fish_drops::CanvasPoint(fish_drops::ScreenPointOf(fish.GetRootNode()));
  fish_drops::DropGold(_deadInfo, {at, _lastPos, _shotID, _fishID}, _lastBetValue, _gold, fish.GetExtraMoney(),
                       _deadInfo.bIsKilledBySpeFish);
  DropItemsOf(fish, at);
}

void FishStateDead::PlayShakeGoldBurstEff(IFishEntity& fish) {
  REPLACEABLE(this, fish);
  const Ref<GameObject> body = fish.GetPrefabNode();
  // Without a body there is nothing to shake, so the coins come at once.
  if (!body) return PlayGoldEff(fish);
  body->GetOrAdd<ShakeTransform>()->Begin({_fish, [this] { PlayGoldEff(*_fish); }});
}

void FishStateDead::PlayGoldEff(IFishEntity& fish) {
  REPLACEABLE(this, fish);
  if (const Ref<GameObject> body = fish.GetPrefabNode()) body->SetActive(false);
  FishLife& life = _fish->life;
  const Ref<GameObject> coins = life.Borrow("eff_jinbi_baochu_dead_prefab");
  if (coins) ShowAmongDrops(*coins, Sights::AimPointOn(fish));
  PlaySound("jinbi_baochu_boss");
  // Started even when no coins could be borrowed, since the end of the show and the Release hang
  // on it. Release comes last because OnGoldEffOver still uses the fish.
  life.After(kBurstSeconds, {this, [this, &life, coins] {
                               life.Free(coins);
                               OnGoldEffOver(*_fish);
                               life.Release();
                             }});
}

void FishStateDead::OnGoldEffOver(IFishEntity& fish) { REPLACEABLE(this, fish); }

void FishStateDead::HandleRealDead(IFishEntity& fish) {
  REPLACEABLE(this, fish);
  // An own kill of a wheel fish is only counted; the other branch is for kills by others.
  if (IsOwnKill()) {
    fish_drops::CountOwnKill(_fishID);
  } else if (IfShowSpeFishZhunpan()) {
    fish_drops::TellOfWheelFish(_lastPos, _fishID);
  }
}

bool FishStateDead::IfShowSpeFishZhunpan() const {
  REPLACEABLE(this);
  return fish_drops::IsWheelFish(_fishID);
}

// Fish 12 looks for "12_GamePlay_prefab", first in the pool and then among the assets. Finding
// none is allowed: the controller stays null and OnGoldEffOver pays without a show.
void DefaultFishStateDead::PrepareShow() {
  const std::string key = fmt::format("{0}_GamePlay_prefab", _fishID);
  Ref<GameObject> object = ZQ_GameContain::Instance()->GameObjectPool()->Get(key, nullptr);
  if (!object && AssetsUtil::ContainsKey(key)) object = AssetsUtil::Instantiate(key);
  if (object) object->SetActive(true);
  _gameplayCtrl = object ? object->Get<IFishGameplayCtrl>() : nullptr;
  if (_gameplayCtrl) Guarded(key, [&] { _gameplayCtrl->Prepare(_fish->GetFishEntityData()); });
}

void DefaultFishStateDead::OnGoldEffOver(IFishEntity& fish) {
  REPLACEABLE(this, fish);
  // Lets the next OnMonoUpdate destroy the fish while the gameplay goes on without it.
  _isDead = true;
  const Ref<IFishGameplayCtrl> gameplay = std::exchange(_gameplayCtrl, nullptr);
  const auto kill = ZQ_FishContain::m_instance->PopSpecialFishInfo(fish.GetFishEntityData().MainID);
  if (!kill) Log::Error("Error Empty SpecialFishInfo For FishType {0} ...", _fishID);
  if (kill) kill->FishEntity = &fish;
  // Once started, the gameplay has charge of the rest. A missing kill, a missing controller or a
  // failed start falls through to the plain payout.
  if (kill && gameplay && Guarded("a fish's gameplay", [&] { gameplay->StartGameplayProcess(kill); })) return;
  if (gameplay) ReturnGameplayToPool(*gameplay.As<Component>()->gameObject);
  PayWithoutShow();
}

// The seat's model has had the gold since the kill.
void DefaultFishStateDead::PayWithoutShow() {
  // Extra money counts in units of the bet, like the gold: 20 extra and 100 gold at a bet value of
  // 50 make 6000.
  const int64_t gold = (_fish->GetExtraMoney() + _gold) * _lastBetValue;
  const int mainId = _fish->GetFishEntityData().MainID;
  const Ref<ZQ_GamePlayerNode> killer = ZQ_FishContain::m_instance->KillerOf(mainId, _lastPos);
  if (killer && gold > 0) ZQ_UIMediator::Instance()->PlayMainPanel()->AddMoney(gold, killer->m_iDisplayPos);
  // Runs even when there is no killer or no gold to show, so the special fish is still reported as
  // over.
  ZQ_FishContain::m_instance->HandleSpecialFishShowEnd(_fishID, mainId);
}

void TimeLineFishStateDead::PlayGoldEff(IFishEntity& fish) {
  REPLACEABLE(this, fish);
  // Set before the coins, so the fish can be destroyed while their timer still runs under the held
  // life.
  _isDead = true;
  FishStateDead::PlayGoldEff(fish);
}
