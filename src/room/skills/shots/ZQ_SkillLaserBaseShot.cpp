/*
 * Runs a seat's beam through its states: lit, narrowing, hidden, and lit again by a later shot.
 * Init builds and lights it, OnShot keeps it alive, and UpdateShot then takes the outline, checks
 * the time, follows the gun and fades, in that order. The own beam ends by counting steps, another
 * seat's by its player's laser status. CollisionObject adds flashes to `m_listNet`, and those that
 * run out wait in `m_listNetIdle` to be used again.
 */
#include "room/skills/shots/ZQ_SkillLaserBaseShot.h"

#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "assets/ZQ_GunRes.h"
#include "engine/content/Template.h"
#include "engine/draw/Camera.h"
#include "engine/draw/LineRenderer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/ShotRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/hits/ZQ_FishCollision.h"
#include "room/shots/Sights.h"
#include "room/shots/ZQ_ShotBase.h"

namespace {

constexpr const char* kHum = "shot_laser";
constexpr float kFullWidth = 2;
constexpr float kNarrowingAStep = 0.5f;
constexpr int kFlashSteps = 5;
constexpr float kDepthOfGuns = 98;  // before their camera

CollisionPoint Between(CollisionPoint a, CollisionPoint b) { return {(a.x + b.x) / 2, (a.y + b.y) / 2}; }

}  // namespace

void ZQ_SkillLaserBaseShot::Init(const ShotGeneralInfo& shotGeneral, GameObject& parentObj) {
  REPLACEABLE(this, shotGeneral, parentObj);
  m_iPos = shotGeneral.iPos;
  m_bSelf = IsOwnSeat(m_iPos);
  m_iShowTime = 0;
  m_shotObj = ZQ_GameContain::Instance()->GetGameObject(ZQ_GunRes::GetGunShotPath(shotGeneral.iGunID, false, true));
  m_shotObj->SetParent(&parentObj, Keep::Local);
  m_shotObj->SetLocalScale(Vec3(1));
  Place(shotGeneral.fAngle, shotGeneral.position);

  m_netObj = m_shotObj->Find("net");
  if (m_netObj) m_netObj->SetActive(false);
  for (const std::string& name : ZQ_ShotBase::s_collsionStrs) {
    const Ref<GameObject> corner = m_shotObj->Find(name);
    // The corners are taken in the order of their names up to the first that is missing, because
    // the centre line pairs them by index.
    if (!corner) break;
    m_lisCollsion3dPoint.push_back(corner);
  }
  m_shotLine = {m_shotObj->Find<LineRenderer>("shot/line_1"), m_shotObj->Find<LineRenderer>("shot/line_2")};
  ShowLaser();
}

void ZQ_SkillLaserBaseShot::OnShot(const ShotGeneralInfo& shotGeneral) {
  REPLACEABLE(this, shotGeneral);
  m_iShowTime = 0;
  // A beam that is still lit needs only its time set back, since CheckPos keeps it at the gun. One
  // that fades or is hidden has to be lit and placed anew.
  if (m_iStatus < kFading) return;
  ShowLaser();
  Place(shotGeneral.fAngle, shotGeneral.position);
}

void ZQ_SkillLaserBaseShot::ShowLaser() {
  REPLACEABLE(this);
  // The last fade left the lines narrowed, down to 0 if it ran to its end.
  SetWidth(kFullWidth);
  m_lisCollisionPoint.clear();  // where it shone the last time
  m_shotObj->SetActive(true);
  m_iStatus = kShown;
  if (m_bSelf) SoundManager::GetInstance().PlayLoopEffectMusic(kHum);
}

void ZQ_SkillLaserBaseShot::Place(float angle, Vec3 position) {
  m_shotObj->SetLocalEuler({0, angle, 0});
  m_shotObj->SetPosition(position);
}

void ZQ_SkillLaserBaseShot::SetWidth(float width) {
  m_lineWidth = width;
  for (const Ref<LineRenderer>& line : m_shotLine) {
    if (line) line->startWidth = line->endWidth = width;
  }
}

void ZQ_SkillLaserBaseShot::UpdateShot() {
  REPLACEABLE(this);
  // Comes before CheckPos, so the outline is that of the place where the last step left the beam.
  ComputeCollisionPoint();
  CheckShowTime();
  CheckPos();
  UpdateDisappear();
}

bool ZQ_SkillLaserBaseShot::HasCentreLine() const { return m_lisCollisionPoint.size() >= 4; }

void ZQ_SkillLaserBaseShot::ComputeCollisionPoint() {
  REPLACEABLE(this);
  if (m_iStatus != kShown) return;
  const Camera& camera = *ZQ_GameContain::Instance()->m_gunCamera;
  CollisionOutline& points = m_lisCollisionPoint;
  points.clear();
  for (const Ref<GameObject>& corner : m_lisCollsion3dPoint)
    points.push_back(Sights::PixelOf(camera, corner->Position()));
  // Corners 0 and 1 are the far end and 2 and 3 the muzzle's: corners at x 100 and 120 give a
  // centre at 110. Fewer than four corners leave no centre line.
  if (HasCentreLine()) m_centerCollisionPoint = {Between(points[0], points[1]), Between(points[2], points[3])};
}

void ZQ_SkillLaserBaseShot::CheckShowTime() {
  REPLACEABLE(this);
  if (m_iStatus != kShown) return;
  if (!m_bSelf) {
    const Ref<ZQ_GamePlayerNode> shooter = PlayerAt(m_iPos);
    // A player who has left counts as one who stopped firing. Other seats' beams have no flashes
    // to age, so the return skips that.
    if (!shooter || shooter->m_iLaserShotStatus == 0) Disappear();
    return;
  }
  // OnShot sets the count back to 0, so this is reached at the 20th step without a new shot.
  if (++m_iShowTime >= MAX_SHOW_TIME) {
    Disappear();
    TellTableOfEnd();
  }
  AgeFlashes(1);
}

void ZQ_SkillLaserBaseShot::TellTableOfEnd() {
  room::Me().m_iLaserShotStatus = 0;
  const ContinueShotNoticeDef notice{.cPos = static_cast<uint8_t>(m_iPos), .cStatus = ContinueShotNoticeDef::kEnds};
  room::Send(ZQ_GameUdpMsgType::UDP_CONTINUED_SHOT_STATUS, notice);
}

void ZQ_SkillLaserBaseShot::CheckPos() {
  REPLACEABLE(this);
  if (m_iStatus != kShown) return;
  // Both start with the beam's present values, so whatever the call leaves unchanged stays as it
  // is.
  float angle = m_shotObj->LocalEuler().y;
  Vec3 position = m_shotObj->Position();
  ZQ_GameContain::Instance()->GetGunFirePointInfo(m_iPos, angle, position);
  Place(angle, position);
}

void ZQ_SkillLaserBaseShot::Disappear() {
  REPLACEABLE(this);
  m_iStatus = kFading;
  if (m_bSelf) StopSound(kHum);
  // When called from UpdateShot, the fade goes on in the same step: 2 becomes 1.5 here and 1 at
  // the end of the step.
  UpdateDisappear();
  // One more than a flash's full time, so that even a new one drops from 5 to -1. At 0 it would
  // stay lit, as flashes age only while the beam is shown.
  AgeFlashes(kFlashSteps + 1);
}

void ZQ_SkillLaserBaseShot::UpdateDisappear() {
  REPLACEABLE(this);
  if (m_iStatus != kFading) return;
  SetWidth(m_lineWidth - kNarrowingAStep);
  if (m_lineWidth > 0) return;
  m_iStatus = kHidden;
  m_shotObj->SetActive(false);
  if (m_bSelf) MusicManage::Stop2DEffMusicLoop();
}

const CollisionOutline& ZQ_SkillLaserBaseShot::GetCollision() const {
  // The result is a reference, so the empty outline has to outlive the call.
  static const CollisionOutline kNone;
  return m_iStatus < kFading ? m_lisCollisionPoint : kNone;
}

void ZQ_SkillLaserBaseShot::CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) {
  REPLACEABLE(this, bumpedObjs);
  // A beam just lit has no outline until its next update.
  if (m_iStatus != kShown || !m_bSelf || m_lisCollisionPoint.empty()) return;
  for (ZQ_IBumped* bumped : bumpedObjs) {
    if (!ZQ_FishCollision::TwoPolygonIntersect(bumped->GetCollision(), m_lisCollisionPoint)) continue;
    if (auto* fish = dynamic_cast<IFishEntity*>(bumped)) fish->Hit();
    AddNet(bumped->GetCollision());
  }
}

void ZQ_SkillLaserBaseShot::AddNet(const CollisionOutline& fishPoint) {
  REPLACEABLE(this, fishPoint);
  // No flash without a template, without four corners, or when the centre line misses the fish
  // that only the beam's edge touches.
  const std::optional<Vec2> entry = m_netObj && HasCentreLine() ? EntryInto(fishPoint) : std::nullopt;
  if (!entry) return;
  LaserNet& flash = m_listNet.emplace_back(TakeFlash());
  flash.iShowTime = kFlashSteps;
  // The crossing is in pixels, so the depth is added to make a place in the world from it.
  flash.netObj->SetPosition(ZQ_GameContain::Instance()->m_gunCamera->ScreenToWorldPoint(Vec3(*entry, kDepthOfGuns)));
  flash.netObj->SetActive(true);
}

// Of the points at which the centre line crosses the outline, that nearest to the muzzle.
std::optional<Vec2> ZQ_SkillLaserBaseShot::EntryInto(const CollisionOutline& fish) const {
  const auto [tip, root] = m_centerCollisionPoint;
  const Vec2 muzzle(root.x, root.y);
  std::optional<Vec2> nearest;
  for (size_t i = 0; i < fish.size(); ++i) {
    CollisionPoint at;
    // The remainder closes the outline: with four corners the last edge runs from 3 back to 0.
    const int meeting = ZQ_FishCollision::GetTargetPt(fish[i], fish[(i + 1) % fish.size()], tip, root, at);
    if (meeting != ZQ_FishCollision::kSegmentsCross) continue;
    const Vec2 crossing(at.x, at.y);
    // A line through a fish crosses its outline on both sides; of crossings 300 and 340 pixels
    // from the muzzle, the one at 300 is kept.
    if (!nearest || glm::distance(crossing, muzzle) < glm::distance(*nearest, muzzle)) nearest = crossing;
  }
  return nearest;
}

LaserNet ZQ_SkillLaserBaseShot::TakeFlash() {
  if (m_listNetIdle.empty()) {
    // The copy is a child of the beam and is hidden with it.
    const Ref<GameObject> copy = Clone(*m_netObj, m_shotObj);
    copy->ResetLocal();
    return {.netObj = copy};
  }
  const LaserNet oldest = m_listNetIdle.front();
  m_listNetIdle.erase(m_listNetIdle.begin());
  return oldest;
}

void ZQ_SkillLaserBaseShot::AgeFlashes(int steps) {
  for (LaserNet& flash : m_listNet) {
    flash.iShowTime -= steps;
    // A flash at 0 stays lit for one more step and goes at -1.
    if (flash.iShowTime >= 0) continue;
    flash.netObj->SetActive(false);
    m_listNetIdle.push_back(flash);
  }
  // Erased after the loop, since erasing inside it would upset the iteration. The idle list
  // already holds the same objects.
  std::erase_if(m_listNet, [](const LaserNet& flash) { return flash.iShowTime < 0; });
}
