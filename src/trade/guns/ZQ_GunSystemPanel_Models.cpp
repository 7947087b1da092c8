/*
 * Makes the models of guns, wings, shots and nets that the panel shows, and keeps them by id so
 * that a second showing only switches them on. ShowGunEff and ShowWingEff put away the former
 * model, take the next from its cache or build it, and leave it in nowGunEff or nowWingEff for the
 * methods that follow. GunDisplay reads the cached gun, so ShowGunEff has to come first; it looks
 * up the moving parts and hands them to the endless routine ShowNewGunFire. ResetCoroutine ends
 * that firing and clears its shot and net.
 */
#include "app/effects/EffectData.h"
#include "app/util/Delay.h"
#include "assets/AssetsUtil.h"
#include "assets/ZQ_GunRes.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/rules/Guns.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UITexture.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "ui/effects/UIEffectController.h"

using Common::Util::DelayController;

namespace {

constexpr Vec3 kUpright{270, 0, 0};  // models lie flat, with their muzzle ahead
constexpr float kGunScale = 100;
constexpr Vec3 kGunPlace{0, -70, -1};
constexpr int kGunDepth = 5;
// Higher than kGunDepth, so that shots and nets are drawn over the gun.
constexpr int kEffectDepth = 10;
constexpr float kUsualWingDelay = 2;
constexpr int kShownFiring = 2;
constexpr const char* kAppear = "appear_2";
constexpr const char* kFallbackNet = "net_1000_prefab";

struct Fit {
  std::vector<int> guns;
  float scale = 0;   // 0 keeps that of all guns
  float height = 0;  // 0 keeps their place
};
// The first row that lists a gun wins, so a gun belongs in one row only.
const std::vector<Fit> kFits = {
    {{1101}, 90},
    {{1104}, 120},
    {{1208, 1209}, 0, -30},
    {{1210, 1409, 1411, 1415}, 0, -50},
    {{1301, 1302, 1304, 1404, 1410, 1420}, 0, -60},
    {{1405, 1424, 1425, 1426, 1428, 1431, 1437}, 110},
    {{1422}, 110, -50},
    {{1427}, 110, -60},
    {{1429}, 110, -30},
    {{1430, 1432}, 110, -100},
};

// Empty, and unlogged, when there is no such template.
Ref<GameObject> Make(const std::string& key, GameObject& parent) {
  return AssetsUtil::ContainsKey(key) ? AssetsUtil::Instantiate(key, &parent) : nullptr;
}

void HideIfThere(const Ref<GameObject>& object) {
  if (object) object->SetActive(false);
}

// The body that recoils, wherever the model has it.
Ref<GameObject> BodyOf(const GameObject& barrel) {
  // The first path that exists is taken; the last two differ only in how the body is spelled.
  for (const char* path : {"gun1", "paoshen/gunInfo_1/gun1", "paoshen/gunInfo_1/gun_1"}) {
    if (const Ref<GameObject> body = barrel.Find(path)) return body;
  }
  return nullptr;
}

}  // namespace

void ZQ_GunSystemPanel::ShowGunAndWing() {
  REPLACEABLE(this);
  texGun->SetVisible(true);
  texWing->SetVisible(true);
}

void ZQ_GunSystemPanel::HideGunAndWing() {
  REPLACEABLE(this);
  texGun->SetVisible(false);
  texWing->SetVisible(false);
  // Hiding the widgets isn't enough: shots and nets hang under panels of their own, and the firing
  // would go on there.
  ResetCoroutine();
  HideUpgradeContent();
}

void ZQ_GunSystemPanel::ResetCoroutine() {
  REPLACEABLE(this);
  m_coroutineShotMove.Stop();
  // A stopped ShotMove doesn't reach its end, where it would put the shot away itself.
  HideIfThere(nowShotEff);
  HideNetEff();
  for (const RoutineHandle& routine : {m_coroutineA, m_coroutineB, m_coroutineC, m_coroutineD}) routine.Stop();
}

void ZQ_GunSystemPanel::HideNetEff() {
  REPLACEABLE(this);
  HideIfThere(nowNetEff);
  nowNetEff = nullptr;
}

void ZQ_GunSystemPanel::ShowGunEff(int gunId) {
  REPLACEABLE(this, gunId);
  HideIfThere(nowGunEff);
  texGun->SetEnabled(false);
  nowGunEff = gunEffs[gunId];
  // A gun without a template leaves its entry empty: nothing is shown, GunDisplay does nothing for
  // it, and the next showing asks for the template again.
  if (!nowGunEff) nowGunEff = Make(fmt::format("gun_barrel_{}_prefab", gunId), *texGun->gameObject);
  if (!nowGunEff) return;
  // The entry is still empty only for a model that was made just now. Cached ones skip this, or
  // each showing would add another UIEffectController.
  if (!gunEffs[gunId]) {
    nowGunEff->SetLocalScale(Vec3(kGunScale));
    nowGunEff->SetLocalEuler(kUpright);
    nowGunEff->SetLocalPosition(kGunPlace);
    HideIfThere(nowGunEff->Find("gun_scale/m_fireEff"));
    nowGunEff->SetLayerOfTree(texGun->gameObject->layer);
    nowGunEff->Add<UIEffectController>()->Depth = kGunDepth;
    // Comes after the usual scale and place, because it reads the scale back and may replace both.
    GunPosFit(gunId, *nowGunEff);
    gunEffs[gunId] = nowGunEff;
  }
  nowGunEff->SetActive(true);
}

// Starts from the scale the model has, the 100 of ShowGunEff, and lets a row of kFits change it.
// Gun 1101 ends at 90 in the usual place, 1210 keeps 100 and moves up from -70 to -50, and 1422
// gets both 110 and -50.
void ZQ_GunSystemPanel::GunPosFit(int gunId, GameObject& model) {
  REPLACEABLE(this, gunId, model);
  m_fNowGunScale = model.LocalScale().x;
  const auto fit = std::ranges::find_if(kFits, [=](const Fit& row) { return std::ranges::count(row.guns, gunId) > 0; });
  if (fit == kFits.end()) return;
  if (fit->scale > 0) m_fNowGunScale = fit->scale;
  model.SetLocalScale(Vec3(m_fNowGunScale));
  if (fit->height != 0) model.SetLocalPosition({0, fit->height, 0});
}

// Returns null if the wing has no template; the animator is then null too, and GetDelay falls back
// on the usual wait.
Ref<GameObject> ZQ_GunSystemPanel::ShowWingEff(int wingId) {
  REPLACEABLE(this, wingId);
  if (nowWingEff) {
    nowWingEff->SetActive(false);
    // Needs no check: a wing gets its DelayController below, in the same call that first makes it
    // current.
    nowWingEff->Get<DelayController>()->StopDelay();
  }
  nowWingEff = wingEffs[wingId];
  if (!nowWingEff) nowWingEff = Make(fmt::format("gunBase_{}_lobby_prefab", wingId), *texWing->gameObject);
  nowWingAnimator = nullptr;
  if (!nowWingEff) return nullptr;
  if (!wingEffs[wingId]) {
    nowWingEff->GetOrAdd<DelayController>();
    nowWingEff->SetLocalScale(Vec3(1));
    nowWingEff->SetLayerOfTree(texWing->gameObject->layer);
    wingEffs[wingId] = nowWingEff;
    wingAnimators[wingId] = nowWingEff->Find<StateAnimator>(fmt::format("gunBase_{}", wingId));
  }
  nowWingAnimator = wingAnimators[wingId];
  nowWingEff->SetActive(true);
  // Set at each showing, so a wing from the cache makes its entrance again.
  if (nowWingAnimator) nowWingAnimator->SetTrigger(kAppear);
  return nowWingEff;
}

// A wing's template may bring its own delay. Both the gun's appearance and the first shot of
// ShowNewGunFire wait for it, so a gun doesn't fire before it is seen.
float ZQ_GunSystemPanel::GetDelay() {
  REPLACEABLE(this);
  const Ref<ParamFloat> delay = nowWingEff ? nowWingEff->Get<ParamFloat>() : nullptr;
  return delay ? delay->m_fParam : kUsualWingDelay;
}

void ZQ_GunSystemPanel::DelayShowGun() {
  REPLACEABLE(this);
  texGun->SetVisible(true);
}

// The wing has to be shown first, since the wait is read from nowWingEff.
void ZQ_GunSystemPanel::ShowGunAfterWing() {
  texGun->SetVisible(false);
  Reschedule(&ZQ_GunSystemPanel::DelayShowGun, GetDelay());
}

void ZQ_GunSystemPanel::GunDisplay(int gunId, bool isFirst) {
  REPLACEABLE(this, gunId, isFirst);
  // Done before the checks, so that choosing a gun that doesn't fire still silences the one before
  // it.
  ResetCoroutine();
  const Ref<GameObject> gun = gunEffs[gunId];
  const auto row = ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(gunId);
  if (!gun || !row || row->m_iGunShowState != kShownFiring) return;
  const Ref<GameObject> barrel = gun->Find("gun_scale/gunInfo/gunInfo_1");
  if (!barrel) return;
  const Ref<GameObject> body = BodyOf(*barrel);
  const Ref<StateAnimator> animator = body ? body->Get<StateAnimator>() : nullptr;
  // Looked for only where there is no animator, so at most one of the two drives the body. With
  // neither, the barrel's clip plays alone.
  const Ref<SkeletonPlayer> skeleton = body && !animator ? body->Get<SkeletonPlayer>() : nullptr;
  m_coroutineA = StartRoutine(ShowNewGunFire(gunId, barrel->Get<ClipPlayer>(), animator, skeleton,
                                             gun->Find("gun_scale/fire"), gun->Find("gun_scale/m_fireEff"), isFirst));
}

std::string ZQ_GunSystemPanel::GetShotAssetKey(int gunId) {
  REPLACEABLE(this, gunId);
  return ZQ_GunRes::GetGunShotPath(gunId, false, false);
}

std::string ZQ_GunSystemPanel::GetNetAssetKey(int gunId) {
  REPLACEABLE(this, gunId);
  return ZQ_GunRes::GetGunNetPath(gunId, false, false);
}

void ZQ_GunSystemPanel::PutOnStage(GameObject& effect, UIPanel& stage) {
  effect.SetLayerOfTree(stage.gameObject->layer);
  effect.SetLocalScale(Vec3(m_fNowGunScale));
  effect.SetLocalEuler(kUpright);
  effect.Add<UIEffectController>()->Depth = kEffectDepth;
}

Ref<GameObject> ZQ_GunSystemPanel::GetShot(int gunId) {
  REPLACEABLE(this, gunId);
  // A reference into the cache, so the assignment below also stores the new shot.
  Ref<GameObject>& shot = shotEffs[gunId];
  if (shot) return shot;
  shot = AssetsUtil::Instantiate(GetShotAssetKey(gunId), shotPanel->gameObject);
  PutOnStage(*shot, *shotPanel);
  const Ref<GameObject> body = shot->Find("shot");
  body->SetActive(true);
  // The body and its first child go to the root's origin, because Shoot and ShotMove place the
  // root only.
  body->SetLocalPosition(Vec3(0));
  if (body->ChildCount() > 0) body->Child(0)->SetLocalPosition(Vec3(0));
  HideIfThere(shot->Find("shot_KB"));
  HideIfThere(shot->Find("shot_KB2"));
  return shot;
}

Ref<GameObject> ZQ_GunSystemPanel::GetNet(int gunId) {
  REPLACEABLE(this, gunId);
  Ref<GameObject>& net = netEffs[gunId];
  if (net) return net;
  net = Make(GetNetAssetKey(gunId), *netPanel->gameObject);
  if (!net) net = AssetsUtil::Instantiate(kFallbackNet, netPanel->gameObject);
  PutOnStage(*net, *netPanel);
  return net;
}

// Accepts 1423, 1424 and 1425 besides the doubling gun. GunDisplay doesn't ask this; it goes by
// m_iGunShowState.
bool ZQ_GunSystemPanel::IsGunCanDisplay(int gunId) {
  REPLACEABLE(this, gunId);
  return gunId == rules::kDoublingGun || (gunId >= 1423 && gunId <= 1425);
}
