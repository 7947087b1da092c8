/*
 * Builds one seat's gun from pooled objects, places it on the screen and runs its short timed
 * states. Init gives back what the gun still holds, takes a barrel and a base, binds the parts
 * found on the barrel and then positions both; after that UpdateGun moves the state on by one step
 * per call. The gun type and the base key are remembered when the objects are taken, because the
 * seat's equipment may have changed by the time they go back.
 */
#include "room/guns/ZQ_GunBase.h"

#include "app/effects/SpriteAnim.h"
#include "app/motion/TimedLife.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/rules/Guns.h"
#include "engine/core/Log.h"
#include "engine/motion/Moves.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/hud/ZQ_SelectPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/input/MouseInputControl.h"

namespace {

using PokerUtil::AutoDisappear;

constexpr float kBaseScale = 0.01f;  // bases are drawn in pixels
constexpr Vec3 kTilt{60, 0, 0};      // of the barrel in the energy room

// How long the muzzle flashes last, in seconds.
constexpr float kFlashLife = 0.15f;
constexpr float kViolentFlashLife = 0.1f;
constexpr float k3DFlashLife = 0.5f;

void SetActiveIfThere(GameObject* object, bool active) {
  if (object) object->SetActive(active);
}

// Reuses a timer that the flash already has, as a pooled barrel can come back with one from its
// last use.
Ref<AutoDisappear> HideAfter(GameObject* flash, float seconds) {
  if (!flash) return nullptr;
  const Ref<AutoDisappear> timer = flash->GetOrAdd<AutoDisappear>();
  timer->fLife = seconds;
  return timer;
}

}  // namespace

ZQ_GunBase::ZQ_GunBase() : m_inputControl(std::make_shared<MouseInputControl>()) {}

void ZQ_GunBase::SetAssetGunPool(Ref<GameObject> pool) {
  REPLACEABLE(this, pool);
  m_poolOjb = pool;
}

void ZQ_GunBase::Init(int iBetValue, bool bSelf, int iPos, int iDisplayPos, GameObject& parentObj) {
  REPLACEABLE(this, iBetValue, bSelf, iPos, iDisplayPos, parentObj);
  m_iPos = iPos;
  m_iDisplayPos = iDisplayPos;
  m_parentObj = &parentObj;
  m_bSelf = bSelf;
  if (!m_selfGunContain) m_selfGunContain = GameObject::Create("Gun");
  m_selfGunContain->name = fmt::format("Gun_{}", iPos);
  m_selfGunContain->SetParent(&parentObj, Keep::Local);
  m_selfGunContain->SetLocalPosition(Vec3(0));

  // One that splits or is whole again keeps its aim, unless its seat has changed the row meanwhile.
  const std::optional<float> aim = m_gunBody ? std::optional(BarrelAngle()) : std::nullopt;
  // Init can run again on a gun that still has its parts. InitGunRes takes a barrel only when
  // there is none, so without this the old one would stay. The aim is read above because the
  // barrel is gone after this line.
  DestroyGunRes();
  InitGunRes();
  if (aim && LimitedAim(*aim) == *aim) TurnTo(*aim);
  m_status = ENTER;
  InitGunExtraRes();
  ChangeSeat(m_iDisplayPos);
  m_inputControl = std::make_shared<MouseInputControl>();
  GunInit();
}

void ZQ_GunBase::GunInit() {
  REPLACEABLE(this);
  for (const auto& gun : ZQ_SpecialGunProfiles::m_listSpecialGunAttri) {
    const std::vector<std::string>& names = gun->m_listSkeletonGunMessage;
    // Three names are read below, so a shorter list is skipped. try_emplace leaves entries from an
    // earlier Init alone, along with the figure they may already hold.
    if (gun->m_iIsSkeletonGun != 1 || names.size() < 3) continue;
    m_gunsDic.try_emplace(gun->m_iGunType,
                          GunInfo{.m_attackName = names[0], .m_idleName = names[1], .m_skeletonTransPath = names[2]});
  }
}

void ZQ_GunBase::Destroy() {
  REPLACEABLE(this);
  for (const auto& [status, effect] : m_dicStatus) {
    if (effect) effect->Destroy();
  }
  m_dicStatus.clear();
  while (!myShotEff.empty()) ReturnOldestFireEff();
  // The pooled barrel and base hang under the container, so they have to leave it before it is
  // destroyed below.
  DestroyGunRes();
  if (m_aim) m_aim->Destroy();
  if (m_selfGunContain) m_selfGunContain->Destroy();
  m_status = DESTROY;
}

void ZQ_GunBase::UpdateGun() {
  REPLACEABLE(this);
  if (m_status == CHANGE_GUN) {
    UpdateChangeGunStatus();
  } else if (m_status == ATTACK) {
    UpdateAttackStatus();
  } else if (m_status == ENTER && ++m_iCurEnterTime >= m_iEnterTime) {
    // m_iEnterTime starts at 0, and unless it is raised the first step after Init already ends the
    // entrance.
    m_status = NORMAL;
    Raise(ENTER_FINALY, m_iPos);
  }
}

// With the default of 4 steps, step 0 shrinks the barrel to half, step 1 plays the recoil, step 2
// restores the size and step 3 ends the change. The last step restores the size too, so a shorter
// time can't leave the barrel small. The count goes on without a barrel, so the gun still gets
// back to NORMAL.
void ZQ_GunBase::UpdateChangeGunStatus() {
  REPLACEABLE(this);
  const int step = m_iCurChangeGunTime++;
  const bool last = m_iCurChangeGunTime >= m_iChangeGunTime;
  if (last) m_status = NORMAL;
  if (!m_gunBody) return;
  if (step == 0) m_gunBody->SetLocalScale(Vec3(0.5f));
  if (step == 1) PlayGunActionTake();
  if (last) Moves::Stop(*m_gunBody);
  if (step == 2 || last) m_gunBody->SetLocalScale(Vec3(1));
}

void ZQ_GunBase::UpdateAttackStatus() {
  if (++m_iCurAttackTime < m_iAttackTime) return;
  // Set before the laser test, so that a laser shot skips the animations without leaving the gun
  // in ATTACK.
  m_status = NORMAL;
  if (room::Me().m_iLaserShotStatus == 1) return;
  PlayGunActionTake();
  PlayShotFireAnim();
}

void ZQ_GunBase::ChangeBet() {
  REPLACEABLE(this);
  m_status = CHANGE_GUN;
  // A change during a change starts the animation over.
  m_iCurChangeGunTime = 0;
}

void ZQ_GunBase::Hide() {
  REPLACEABLE(this);
  for (const Ref<GameObject>& part : {m_gunBody, m_gunBaseBody, m_aim}) SetActiveIfThere(part, false);
  // ShowGun returns at once in this status, so Show doesn't bring the gun back. The objects stay
  // with the gun and are not returned to the pool.
  m_status = DESTROY;
  SetEnabled(false);
}

void ZQ_GunBase::Show() {
  REPLACEABLE(this);
  ShowGun();
}

void ZQ_GunBase::ShowGun() {
  REPLACEABLE(this);
  if (m_status == DESTROY) return;
  SetEnabled(true);
  SetActiveIfThere(m_gunBody, true);
  // The side guns of a split share the spot of the main one, so only its base shows.
  SetActiveIfThere(m_gunBaseBody, m_iVirtualPos == kMainGun);
  InitAniComponent();
  if (m_status != SPLIT) m_status = NORMAL;
}

std::optional<int> ZQ_GunBase::EquippedGun() const {
  const Ref<ZQ_GamePlayerNode> seat = PlayerAt(m_iPos);
  if (!seat || seat->m_equipmentWeapons.empty()) return std::nullopt;
  return seat->m_equipmentWeapons.front().sPropID;
}

std::string ZQ_GunBase::GetGunPath(int iGunId) const {
  REPLACEABLE(this, iGunId);
  const std::string key = fmt::format("gun_barrel_{}_prefab", iGunId);
  // A gun without a barrel asset of its own gets the one of gun 1000.
  return AssetsUtil::ContainsKey(key) ? key : "gun_barrel_1000_prefab";
}

std::string ZQ_GunBase::GetGunBaseKey() {
  REPLACEABLE(this);
  const Ref<ZQ_GamePlayerNode> seat = PlayerAt(m_iPos);
  return fmt::format("gunBase_{}_game_prefab", seat ? seat->m_iEquipGunSeatPropId : 0);
}

// Without a player on the seat nothing is taken, and the barrel and base stay null.
void ZQ_GunBase::InitGunRes() {
  REPLACEABLE(this);
  if (!PlayerAt(m_iPos)) return;
  const float facing = IsNeedChangeRotation() ? 180 : 0;
  if (!m_gunBody) {
    TakeBarrel(ZQ_GlobalData::IsEnergyRoomNewUI() ? TiltedPart() : *m_selfGunContain);
    m_gunBody->SetLocalEuler({0, facing, 0});
    BindBarrel();
  }
  TakeBase();
  m_gunBaseBody->SetLocalEuler({90, facing, 0});
  MirrorBaseOnTopRow();
  BindSkillGlow();
}

GameObject& ZQ_GunBase::TiltedPart() {
  Ref<GameObject> part = m_selfGunContain->Find("3DPart");
  if (!part) part = GameObject::Create("3DPart", m_selfGunContain);
  // The tilt sits on a parent, which leaves the barrel's own rotation free for the aim.
  // BarrelMount therefore moves this parent in the energy room.
  part->SetLocalEuler(kTilt);
  return *part;
}

GameObject& ZQ_GunBase::BarrelMount() const {
  return ZQ_GlobalData::IsEnergyRoomNewUI() ? *m_gunBody->Parent() : *m_gunBody;
}

void ZQ_GunBase::TakeBarrel(GameObject& parent) {
  // Remembered because DestroyGunRes works out the pool key from it, when the seat may already
  // have another gun equipped.
  m_iLastGunType = EquippedGun().value_or(rules::kFirstGun);
  m_gunBody = ZQ_GameContain::Instance()->GetGameObject(GetGunPath(m_iLastGunType));
  m_gunBody->SetParent(&parent, Keep::Local);
  m_gunBody->ResetLocal();
}

void ZQ_GunBase::TakeBase() {
  m_gunBaseBodyKey = GetGunBaseKey();
  m_gunBaseBody = ZQ_GameContain::Instance()->GetGameObject(m_gunBaseBodyKey, "gunBase_0_prefab");
  m_gunBaseBody->SetParent(m_selfGunContain, Keep::Local);
}

void ZQ_GunBase::MirrorBaseOnTopRow() {
  m_gunBaseBody->SetLocalScale({kBaseScale, kBaseScale, IsNeedChangeRotation() ? -kBaseScale : kBaseScale});
}

void ZQ_GunBase::BindBarrel() {
  // Has to come first: it finds out whether this is a new gun, and that decides the name searched
  // for below.
  InitAniComponent();
  m_gunInfo = m_gunBody->FindDeep(m_bUseNewGun ? "gunInfo" : "gunInfo_plane");
  AppointExtraView();
}

void ZQ_GunBase::BindSkillGlow() {
  const bool glows = m_gunInfo && ZQ_SpecialGunProfiles::GetEquipmentActiveSkill(m_iLastGunType) > 0;
  m_gunInfoSkillEff = glows ? m_gunInfo->Find("gunInfo_jn") : nullptr;
  SetActiveIfThere(m_gunInfoSkillEff, false);
}

// Looks up the muzzle parts again after each change of barrel, as the old references belong to an
// object that went back to the pool. A barrel without m_fireEff leaves early, but only after the
// flash fields have been overwritten, so none of them still points at the former barrel.
void ZQ_GunBase::AppointExtraView() {
  REPLACEABLE(this);
  fire = m_gunBody->FindDeep("fire");
  fire2 = m_gunBody->FindDeep("fire2");
  m_fireEff = m_gunBody->FindDeep("m_fireEff");
  m_fireEffKB = m_fireEff ? m_gunBody->FindDeep("m_fireEffKB") : nullptr;
  m_autofireDisappear = HideAfter(m_fireEff, Is3DGun() ? k3DFlashLife : kFlashLife);
  m_autofireKBDisappear = HideAfter(m_fireEffKB, kViolentFlashLife);
  m_gunfire = {};
  m_fireEffAnim = nullptr;
  if (!m_fireEff) return Log::Info("no fireEff!ipos: {}", m_iPos);

  if (Is3DGun()) {
    m_gunfire = {m_fireEff->Find("gunfire_1"), m_fireEff->Find("gunfire_2")};
  } else {
    m_gunfire[0] = m_fireEff->Find("gunfire");
    const Ref<GameObject> flash = m_fireEff->FindDeep("gunfire");
    m_fireEffAnim = flash ? flash->Get<ZQ_SpriteAnim>() : nullptr;
    if (m_fireEffAnim) m_fireEffAnim->Rest();
  }
  HideGunFire();
  m_autofireDisappear->Rest();
  m_fireEff->SetActive(false);
  SetActiveIfThere(m_fireEffKB, false);
}

void ZQ_GunBase::InitAniComponent() {
  REPLACEABLE(this);
  // Calling this again is cheap once the clip player is found. ReturnBarrel clears it, which makes
  // the next barrel get its own search.
  if (m_pAniInfo || !m_gunBody) return;
  m_pAniInfo = m_gunBody->Find<ClipPlayer>("gun_scale/gunInfo_plane");
  if (!m_pAniInfo) {
    const auto first = m_gunBody->Find<ClipPlayer>("gun_scale/gunInfo/gunInfo_1");
    const auto second = m_gunBody->Find<ClipPlayer>("gun_scale/gunInfo/gunInfo_2");
    if (!first || !second) return;
    m_pAniInfo1 = first;
    m_pAniInfo2 = second;
    m_bUseNewGun = true;
    if (const auto recoil = first->State(kNewRecoilClip)) recoil->wrap = Wrap::Once;
  }
  if (Is3DGun()) return;
  // The time is shared by all guns, so only the first clip found sets it. At 50 ms a step, a clip
  // of 0.5 s gives 10 steps. The 3D gun has left above and doesn't take part.
  if (m_iAttackTime == 0) {
    m_iAttackTime = StepsOf(m_pAniInfo ? m_pAniInfo->Length(kRecoilClip) : m_pAniInfo1->Length(kNewRecoilClip));
  }
  m_iCurAttackTime = 0;
}

int ZQ_GunBase::StepsOf(float seconds) { return ToInt(seconds * 1000 / ZQ_GameGlobalParam::FRAME_TIME); }

void ZQ_GunBase::InitGunExtraRes() {
  REPLACEABLE(this);
  // Only the own gun has a marker, and one from an earlier Init is kept.
  if (!m_bSelf || m_aim) return;
  const Ref<ZQ_UIMediator> hud = ZQ_UIMediator::Instance();
  if (const auto panel = hud ? hud->SelectPanel() : nullptr) SelectPanel = panel->gameObject;
  m_aim = AssetsUtil::Instantiate("baiozhi_suoding_prefab", SelectPanel);
  m_aim->SetActive(false);
}

void ZQ_GunBase::DestroyGunRes() {
  REPLACEABLE(this);
  if (m_gunBody) ReturnBarrel(GetGunPath(m_iLastGunType));
  if (m_gunBaseBody) ReturnToPool(m_gunBaseBodyKey, m_gunBaseBody);
}

void ZQ_GunBase::ReturnBarrel(const std::string& key) {
  // They hang on the barrel, and are pooled under its gun's id.
  while (!myShotEff.empty()) ReturnOldestFireEff();
  // A change of bet may have been cut short with the barrel at half size, and the next user
  // shouldn't get it that way.
  m_gunBody->SetLocalScale(Vec3(1));
  ReturnToPool(key, m_gunBody);
  m_gunInfo = nullptr;
  m_pAniInfo = m_pAniInfo1 = m_pAniInfo2 = nullptr;
  m_pAnimator = m_pSpecialGunAni = nullptr;
  m_bUseNewGun = false;
}

// Clears the caller's reference as well, so the gun can't go on using the object or return it
// twice.
void ZQ_GunBase::ReturnToPool(const std::string& key, Ref<GameObject>& object) {
  object->SetParent(m_poolOjb, Keep::Local);
  ZQ_GameContain::Instance()->ReturnGameObject(key, object);
  object = nullptr;
}

void ZQ_GunBase::ReInitGunBody(bool bRocketShot) {
  REPLACEABLE(this, bRocketShot);
  const Ref<ZQ_GamePlayerNode> seat = PlayerAt(m_iPos);
  if (!m_gunBody || !seat) return;
  // Rotation and parent are read first, because ReturnBarrel clears m_gunBody. The new barrel then
  // takes over the aim of the old one.
  const Quat rotation = m_gunBody->LocalRotation();
  const Ref<GameObject> parent = m_gunBody->Parent();
  const auto isNamed = [&](const char* part) { return m_gunBody->name.find(part) != std::string::npos; };
  // The key comes from the object's name, since a rocket or rapid-fire barrel doesn't match the
  // path that m_iLastGunType gives.
  ReturnBarrel(isNamed("rocket_gun_barrel") ? "rocket_gun_barrel_prefab"
               : isNamed("rapidfire")       ? "gun_barrel_rapidfire_prefab"
                                            : GetGunPath(m_iLastGunType));
  TakeBarrel(*parent);
  m_gunBody->SetActive(true);
  m_gunBody->SetLocalRotation(rotation);
  BindBarrel();
  ChangeSeat(seat->m_iDisplayPos);
  if (!bRocketShot) BindSkillGlow();
}

void ZQ_GunBase::ReInitGunBase() {
  REPLACEABLE(this);
  // Nothing to do while the seat still has the base that shows.
  if (!m_gunBody || !m_gunBaseBody || m_gunBaseBodyKey == GetGunBaseKey()) return;
  ReturnToPool(m_gunBaseBodyKey, m_gunBaseBody);
  TakeBase();
  m_gunBaseBody->SetLocalPosition(BarrelMount().LocalPosition() + m_gunBaseOffset);
  m_gunBaseBody->SetActive(true);
  MirrorBaseOnTopRow();
  const Vec3 barrel = m_gunBody->LocalEuler();
  // The new base takes the barrel's present turn, so it doesn't jump to the starting direction.
  m_gunBaseBody->SetLocalEuler({90, barrel.y, barrel.z});
}

void ZQ_GunBase::DesplaySeatPos(int iDisplayPos) {
  REPLACEABLE(this, iDisplayPos);
  m_iDisplayPos = iDisplayPos;
  if (!m_gunBody || !m_gunBaseBody) return;
  // A seat that has no place on the screen yet shows its gun once it gets one.
  const bool placed = ZQ_GameTableItem::IsRoomSeat(iDisplayPos);
  m_gunBody->SetActive(placed);
  m_gunBaseBody->SetActive(placed);
  // Has to come before the lookup below, which uses the display seat as an index.
  if (!placed) return;
  m_gunPos = (ZQ_GlobalData::IsPartyRoom() ? ZQ_GunContain::m_arrGunPosParty : ZQ_GunContain::m_arrGunPos)[iDisplayPos];
  BarrelMount().SetLocalPosition(m_gunPos);
  m_gunBaseBody->SetLocalPosition(m_gunPos + m_gunBaseOffset);
}

void ZQ_GunBase::ChangeSeat(int iDisplayPos) {
  REPLACEABLE(this, iDisplayPos);
  DesplaySeatPos(iDisplayPos);
}
