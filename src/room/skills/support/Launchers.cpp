/*
 * Sets up, moves and returns the two pooled objects that stand at a seat: the silo and the
 * ordnance on it. An Init first takes the seat, because the helpers that place and turn the parts
 * read it, and then fetches the ordnance and the silo. The nuke's parts are animated through a
 * chain of moves, the mine's silo by a call to PlayAni. Taking down happens in two stages: the
 * ordnance goes back at once, and the silo after a delayed callback.
 */
#include "room/skills/support/Launchers.h"

#include "app/TimerManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/Moves.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Layers.h"
#include "room/ZQ_GameContain.h"
#include "room/guns/ZQ_GunContain.h"

namespace {

constexpr const char* kSiloKey = "gunBase2_prefab";
constexpr Vec3 kSiloRetreat{0, 0, -1.2f};
constexpr float kRetreatSeconds = 0.5f;
constexpr float kSecondsToReturn = 0.6f;

// The nuke's warhead, from its place on the silo.
constexpr Vec3 kSunk{0, -0.7f, -0.587f};
constexpr Vec3 kRaised{0, 0.465f, 0.39f};

Ref<GameObject> TakeFromPool(const std::string& key, Vec3 place, GameObject& parent, Keep keep) {
  const Ref<GameObject> object = ZQ_GameContain::Instance()->GetGameObject(key);
  // With no parent, the local position is also the world position. The keep argument then decides
  // what place means: with Keep::Local it becomes an offset from the new parent, with Keep::World
  // it stays a point in the world.
  object->SetParent(nullptr, Keep::Local);
  object->SetLocalPosition(place);
  object->SetParent(&parent, keep);
  object->SetActive(true);
  return object;
}

void GiveBack(const std::string& key, Ref<GameObject> object) {
  if (!object) return;
  // A move still running would otherwise go on shifting the object after its return to the pool.
  Moves::Stop(*object);
  ZQ_GameContain::Instance()->ReturnGameObject(key, object);
}

}  // namespace

void LauncherGun::TakeSeat(bool isOwn, int seat, int displayPos, GameObject& parent) {
  m_iPos = seat;
  m_iDisplayPos = displayPos;
  m_parentObj = &parent;
  m_bSelf = isOwn;
}

// Only the depth is mirrored for a seat that is turned round. The silo's retreat of -1.2 becomes
// +1.2 there, while height and sideways offset stay the same.
Vec3 LauncherGun::FromSeat(Vec3 way) const {
  const float ahead = IsNeedChangeRotation() ? -1 : 1;
  return ZQ_GunContain::m_arrGunPos.at(m_iDisplayPos) + way * Vec3(1, 1, ahead);
}

void LauncherGun::FaceTheSea(GameObject& part) const { part.SetLocalEuler({0, IsNeedChangeRotation() ? 180.f : 0, 0}); }

void LauncherGun::SetUpOrdnance(Vec3 place, int layer, Keep keep) {
  m_gunBody = TakeFromPool(ordnanceKey_, place, *m_parentObj, keep);
  m_gunBody->SetLayerOfTree(layer);
  FaceTheSea(*m_gunBody);
}

void LauncherGun::SetUpSilo(Vec3 place, Keep keep) {
  m_gunBaseBody = TakeFromPool(kSiloKey, place, *m_parentObj, keep);
  m_pAniInfo = m_gunBaseBody->GetBelow<ClipPlayer>();
  FaceTheSea(*m_gunBaseBody);
  m_pAniInfo->Play();  // closes one that was open when it was given back
  m_pAniInfo->Sample();
  m_pAniInfo->Stop();
}

void LauncherGun::UpdateGun() { REPLACEABLE(this); }

void LauncherGun::DestroyGunBody() {
  REPLACEABLE(this);
  // The exchange empties the member first, so a second call finds null and gives nothing back
  // twice.
  GiveBack(ordnanceKey_, std::exchange(m_gunBody, nullptr));
}

void LauncherGun::Destroy() {
  REPLACEABLE(this);
  DestroyGunBody();
  if (m_gunBaseBody) {
    Moves::Stop(*m_gunBaseBody);
    Moves::MoveTo(*m_gunBaseBody, FromSeat(kSiloRetreat), {.time = kRetreatSeconds, .space = Space::Local});
  }
  // The silo is captured beside the gun because its member can't be reached once the component is
  // gone. While the gun lives, DestroyFinally returns the silo and also sets the status. The delay
  // of 0.6 seconds outlasts the retreat of 0.5, so the silo isn't taken away in mid-move.
  const Action finish = [gun = Ref<LauncherGun>(this), silo = m_gunBaseBody] {
    gun ? gun->DestroyFinally() : GiveBack(kSiloKey, silo);
  };
  TimerManager::GetInstance().AddEvent(finish, kSecondsToReturn);
}

void LauncherGun::DestroyFinally() {
  REPLACEABLE(this);
  GiveBack(kSiloKey, std::exchange(m_gunBaseBody, nullptr));
  m_status = DESTROY;
}

void ZQ_Nuclear::Init(int iBetValue, bool bSelf, int iPos, int iDisplayPos, GameObject& parentObj) {
  REPLACEABLE(this, iBetValue, bSelf, iPos, iDisplayPos, parentObj);
  TakeSeat(bSelf, iPos, iDisplayPos, parentObj);
  const Vec3 place = ZQ_GunContain::m_arrGunPos.at(iDisplayPos);
  // With the default offset the warhead starts 0.4 below the gun's place, and TweenCallBack raises
  // it to 0.765 above. It is hidden until then, and on other players' seats this method never
  // shows it.
  SetUpOrdnance(FromSeat(m_nuclearOffset + kSunk), LayerNamed("GameGun"), Keep::Local);
  m_gunBody->SetLocalScale(Vec3(2));
  m_gunBody->SetActive(false);
  m_gunBody->FindDeep("effect_zhangdouji")->SetActive(false);
  SetUpSilo(place, Keep::Local);
  if (!bSelf) return;
  // The silo already stands at this place, so the move covers no distance and its one second
  // serves as the wait before TweenCallBack.
  Moves::MoveTo(
      *m_gunBaseBody, place,
      {.time = 1, .ease = Ease::Linear, .space = Space::Local, .onComplete = {this, &ZQ_Nuclear::TweenCallBack}});
}

void ZQ_Nuclear::TweenCallBack() {
  REPLACEABLE(this);
  m_pAniInfo->Play();
  // A launch within that second has already given the warhead back through DestroyGunBody. The
  // silo still opens, but there is nothing left to raise.
  if (!m_gunBody) return;
  m_gunBody->SetActive(true);
  Moves::MoveTo(*m_gunBody, FromSeat(m_nuclearOffset + kRaised),
                {.time = 1, .ease = Ease::Linear, .space = Space::Local});
}

void ZQ_Mine::Init(int iBetValue, bool bSelf, int iPos, int iDisplayPos, GameObject& parentObj) {
  REPLACEABLE(this, iBetValue, bSelf, iPos, iDisplayPos, parentObj);
  TakeSeat(bSelf, iPos, iDisplayPos, parentObj);
  // Unlike the nuke's, these places are points in the world, hence Keep::World for both parts.
  SetUpOrdnance(ZQ_GunContain::m_arrSiloPos.at(iDisplayPos) + m_mineOffset, LayerNamed("GunEffect"), Keep::World);
  for (const Ref<ClipPlayer>& player : m_gunBody->GetAllBelow<ClipPlayer>()) player->Stop();
  const auto& places = ZQ_GlobalData::IsEnergyRoom() ? ZQ_GunContain::m_arrGunPosParty : ZQ_GunContain::m_arrGunPos;
  SetUpSilo(places.at(iDisplayPos), Keep::World);
  // This has to follow SetUpSilo, which finds the clip player. Playing once keeps the opening from
  // looping when PlayAni starts it.
  m_pAniInfo->State("open")->wrap = Wrap::Once;
}

void ZQ_Mine::PlayAni() {
  REPLACEABLE(this);
  // At half speed the opening takes twice the clip's own length.
  m_pAniInfo->State("open")->speed = 0.5f;
  m_pAniInfo->Play();
}
