/*
 * Flies a lamp from the thrower's gun outwards and then to the target, and replaces it with a
 * burst. SetSupportInfo takes the lamp from the pool and starts both legs of the flight. After
 * that the base's step count decides: Burst hides the lamp, and End gives both objects back.
 */
#include "room/skills/support/ZQ_SupportGuard.h"

#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Log.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/motion/Moves.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/net/ZQ_MusicMediator.h"
#include "room/skills/support/ThrowPoints.h"

namespace {

constexpr const char* kBurstKey = "eff_shendeng_prop_prefab";
constexpr float kOutwardReach = 15;
constexpr float kLegSeconds = 0.5f;  // out, and back to the target
// Must not be less than kStepsUntilBurst, or the lamp would end without bursting.
constexpr int kLastStep = 90;

}  // namespace

ZQ_SupportGuard::ZQ_SupportGuard(int propId) {
  if (propId == ZQ_PropManage::m_sc_iPurpleGourdID || propId == ZQ_PropManage::m_sc_iTreasureMapID) {
    resPath = "shendeng_prop3D_465_prefab";
  }
}

void ZQ_SupportGuard::SetSupportInfo(const SupportGeneralInfo& supportGeneralInfo, GameObject& parent) {
  REPLACEABLE(this, supportGeneralInfo, parent);
  ZQ_SupportBase::SetSupportInfo(supportGeneralInfo, parent);
  const std::optional<int> displayPos = DisplayPosOfThrower();
  if (displayPos) m_body = ShowPooled(resPath, ZQ_GunContain::m_arrGunPos[*displayPos]);
  // End leaves m_body empty, so this one test catches a missing gun as well as a missing template,
  // even in a reused lamp.
  if (!m_body) return Destroy();

  const Vec2 shift = throw_points::ShiftIn(ZQ_GlobalData::m_serverRoomType);
  // The shift lies in the plane of the sea, so its y is added to z. Fly reads the result.
  m_aimPos += Vec3(shift.x, 0, shift.y);
  Fly(*displayPos);
  particleSystem = m_body->FindDeep("lizi1")->Get<ParticleSystem>();
  particleSystem->Clear();
  PlaySound("game_use_hulu_bullet_ST");
}

// The guns' places are indexed by display position, not by seat, so the seat has to be translated
// through its player.
std::optional<int> ZQ_SupportGuard::DisplayPosOfThrower() const {
  const Ref<ZQ_GamePlayerNode> thrower = PlayerAt(m_iPos);
  if (thrower && ZQ_GameTableItem::IsRoomSeat(thrower->m_iDisplayPos)) return thrower->m_iDisplayPos;
  if (ZQ_GameTableItem::IsRoomSeat(m_iPos)) {
    Log::Warning("SetSupportInfo m_iPos error! 2 -- >{}", m_iPos);
  } else {
    Log::Warning("SetSupportInfo m_iPos error! {}", m_iPos);
  }
  return std::nullopt;
}

void ZQ_SupportGuard::Fly(int displayPos) {
  const bool fromTheTop = displayPos >= 2 && ZQ_GlobalData::IsDoubleSideRoom();
  // In a double-sided room, display positions 2 and 3 go 15 against kForward. Elsewhere they go 15
  // along it like the others.
  const Vec3 turningPoint = m_body->Position() + kForward * (fromTheTop ? -kOutwardReach : kOutwardReach);
  Moves::MoveTo(*m_body, turningPoint, {.time = kLegSeconds, .ease = Ease::Linear, .faceAhead = true});
  // Both moves are started now, and the delay holds this one back until the first leg is over.
  Moves::MoveTo(*m_body, m_aimPos,
                {.time = kLegSeconds, .delay = kLegSeconds, .ease = Ease::Linear, .faceAhead = true});
}

void ZQ_SupportGuard::Update() {
  REPLACEABLE(this);
  // A lamp that failed to start has no body, which Burst would need.
  if (m_status == DESTROY) return;
  ZQ_SupportBase::Update();
  // The count grows by exactly one per call, so an equality test meets each moment once.
  if (m_iCurFrame == throw_points::kStepsUntilBurst) Burst();
  if (m_iCurFrame == kLastStep) End();
}

void ZQ_SupportGuard::Burst() {
  // The burst appears where the lamp really is, which may be short of the target.
  m_bombEff = ShowPooled(kBurstKey, m_body->LocalPosition());
  Moves::Stop(*m_body);  // steps that are made up for can overtake the flight
  m_body->SetActive(false);
  if (ZQ_MusicMediator::IsCanPlayDropMusic()) PlaySound("game_use_hulu_ST");
}

void ZQ_SupportGuard::End() {
  m_status = DESTROY;
  ZQ_GameContain::Instance()->ReturnGameObject(kBurstKey, std::exchange(m_bombEff, nullptr));
  ZQ_GameContain::Instance()->ReturnGameObject(resPath, std::exchange(m_body, nullptr));
}
