/*
 * Takes a warhead through THROW, EXPLOSION and COLLISIONED by the room's clock. SetSupportInfo
 * shows the launch in the interface and the attack effect at the target, and Update turns to
 * EXPLOSION once the flight is over. The next CollisionObject call reports the hit of an own
 * warhead and moves on to COLLISIONED. Update ends the warhead from that state alone, so
 * CollisionObject has to be called for other seats' warheads too.
 */
#include "room/skills/support/ZQ_SupportBullet.h"

#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/ZQ_GameContain.h"
#include "room/ZQ_GameMain.h"
#include "room/camera/ZQ_CameraMediator.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/shots/HitRecord.h"
#include "room/skills/support/ZQ_SupportBulletPanel.h"

namespace {

using Props = ZQ_PropManage;

// From the plane of the guns to where the room's fish swim.
float HeightOfFish() {
  switch (ZQ_GlobalData::m_serverRoomType) {
    case ROOM_FOREST:
      return 12.5f;
    case ROOM_RUIN_PALACE:
    case ROOM_RONGYAN:
      return 7;
    case ROOM_GAOJI:
      return -3.5f;
    case ROOM_ZHONGJI:
    case ROOM_WATER_MARGIN:
    case ROOM_PANDA:
    case ROOM_YAOCHI:
    case ROOM_XINGYUN:
    case ROOM_CHIBI:
      return -2;
    default:
      return -2.5f;
  }
}

// In a flat room the target is named as the camera of the fish shows it, and the guns' has a wider view.
Vec3 WidenedForGuns(Vec3 target) {
  if (ZQ_GlobalData::Is3DRoom()) return target;
  const ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  // With orthographic sizes of 12 for the guns and 10 for the fish, a target at x 5 moves to x 6.
  // The height keeps its value.
  const float widening = driver.m_gunCamera->orthographicSize / driver.m_fishCamera->orthographicSize;
  return target * Vec3(widening, 1, widening);
}

}  // namespace

void ZQ_SupportBullet::SetSupportInfo(const SupportGeneralInfo& supportGeneralInfo, GameObject& parent) {
  REPLACEABLE(this, supportGeneralInfo, parent);
  // A reused warhead still stands at COLLISIONED from its last throw.
  mineStatus = THROW;
  ZQ_SupportBase::SetSupportInfo(supportGeneralInfo, parent);
  m_iAimFishType = supportGeneralInfo.iAimFishType;
  m_iAimFishMainID = supportGeneralInfo.iAimFishMainID;
  m_iAimFishSubID = supportGeneralInfo.iAimFishSubID;

  ZQ_UIMediator& hud = *ZQ_UIMediator::Instance();
  hud.PlaneInfoPanel()->ShowSupportBullet(m_iPropId, m_iPos);
  m_body = hud.SupportBulletPanel()->GetShowEff(m_iPropId, m_iPos);
  if (m_body) m_body->SetActive(true);
  // DestoryRes makes the matching call with false.
  ZQ_GameMain::GetInstance()->m_cm->onTopChange(true);

  // The base has just stored the raw target. Both corrections must be done before ShowPooled
  // places the effect there.
  m_aimPos = WidenedForGuns(m_aimPos);
  m_aimPos.y += HeightOfFish();
  m_throwTime = RoomNowMs();
  ScheduleSounds();
  m_mineEffect = ShowPooled(AttackKey(), m_aimPos);
}

std::string ZQ_SupportBullet::AttackKey() const { return fmt::format("eff_prop_{}_attack_prefab", m_iPropId); }

// In milliseconds, for comparison with the room's clock.
int ZQ_SupportBullet::GetThrowLastTime() const {
  REPLACEABLE(this);
  switch (m_iPropId) {
    case Props::m_sc_iWhiteGoldGunBase:
    case Props::m_sc_iBronzeGunBase:
    case Props::m_sc_iSliveGunBase:
      return 1200;
    case Props::m_sc_iGoldGunBase:
      return 1900;
    default:
      return m_throwLastTime;
  }
}

void ZQ_SupportBullet::ScheduleSounds() {
  TimerManager& timers = TimerManager::GetInstance();
  // The timer takes seconds, so 1200 becomes 1.2. An integer division would cut it to 1.
  timers.AddEvent(Action(this, &ZQ_SupportBullet::PlayCenterMusic), GetThrowLastTime() / 1000.f);
  // At 1 second this comes before the same prop's centre sound, which waits 1.9 seconds.
  if (m_iPropId == Props::m_sc_iGoldGunBase) timers.AddEvent(Action(this, &ZQ_SupportBullet::PlayAddMusic), 1);
}

void ZQ_SupportBullet::PlayCenterMusic() {
  REPLACEABLE(this);
  PlaySound(fmt::format("prop_{}_center", m_iPropId));
}

void ZQ_SupportBullet::PlayAddMusic() {
  REPLACEABLE(this);
  PlaySound(fmt::format("prop_{}_cx", m_iPropId));
}

void ZQ_SupportBullet::Update() {
  REPLACEABLE(this);
  ZQ_SupportBase::Update();
  const int64_t now = RoomNowMs();
  // A default prop thrown at 5000 explodes in the first step after 6000. If that step is at 6050,
  // the effects stay until the first step after 10050.
  if (mineStatus == THROW && now - m_throwTime > GetThrowLastTime()) {
    mineStatus = EXPLOSION;
    m_explosionTime = now;
  } else if (mineStatus == COLLISIONED && now - m_explosionTime > m_explosionLastTime) {
    DestoryRes();
  }
}

// The objects passed in don't matter, as the target was fixed at the throw. The result is true
// just once per throw, and only for an own warhead.
bool ZQ_SupportBullet::CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) {
  REPLACEABLE(this, bumpedObjs);
  if (mineStatus != EXPLOSION) return false;
  if (m_bSelf) ReportHit();
  mineStatus = COLLISIONED;
  return m_bSelf;
}

void ZQ_SupportBullet::ReportHit() const {
  constexpr int kType = ZQ_GameUdpMsgType::UDP_BOMB_FISH_REQ;
  // The head announces one fish, whose hit record goes along with it. The casts keep the low 16
  // bits, so a shot id of 65537 is sent as 1.
  const BombFishReq head{.cMsgType = kType,
                         .cPosAndcNum = BombFishReq::PackSeatAndFish(m_iPos, 1),
                         .sPropId = static_cast<uint16_t>(m_iPropId),
                         .cShotId = static_cast<uint16_t>(room::Me().GetShotMainID())};
  room::Send(kType, XConvert::ToByte(head, HitRecordOf(m_iAimFishType, m_iAimFishMainID, m_iAimFishSubID)));
}

void ZQ_SupportBullet::DestoryRes() {
  REPLACEABLE(this);
  ZQ_GameMain::GetInstance()->m_cm->onTopChange(false);
  ZQ_UIMediator::Instance()->SupportBulletPanel()->HideEff(m_iPropId, m_iPos, std::exchange(m_body, nullptr));
  // The key is built from m_iPropId again, so the prop must not change between the throw and this
  // return. Emptying both references keeps a reused warhead from touching objects that are back in
  // a pool.
  ZQ_GameContain::Instance()->ReturnGameObject(AttackKey(), std::exchange(m_mineEffect, nullptr));
  m_status = DESTROY;
}

// The body is part of the interface, and keeps its layer.
void ZQ_SupportBullet::SetBodyLayer(int layer) {
  REPLACEABLE(this, layer);
  if (m_mineEffect) m_mineEffect->SetLayerOfTree(layer);
}
