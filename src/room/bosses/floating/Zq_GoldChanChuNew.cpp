/*
 * Moves a fish along the bottom in hops, five to a leg, and turns it round at the end. SetFishInfo
 * lays out the two legs; NormalUpdate then has UpdateLocalTrack turn the step count into a place,
 * with Progress leaving out the rests. The fish type can be swapped through FloatingType, while
 * the swim layer stays that of type 78.
 */
#include "room/bosses/floating/Zq_GoldChanChuNew.h"

#include "data/FishMetaInfo.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/bosses/BossHabits.h"
#include "room/bosses/PhaseEffects.h"
#include "room/fish/DepthPlace.h"
#include "room/fish/ZQ_FishAnimManage.h"

namespace {

constexpr int kToad = 78;
const FishMetaInfo kFishTypes(std::type_identity<Zq_GoldChanChuNew>(), {kToad});

const std::vector<Vec3> kStarts = {{-11, -98, 0}, {11, -98, 0}};
const std::vector<Vec3> kEnds = {{11, -98, 0}, {-11, -98, 0}};
const std::vector<Vec3> kHeadings = {{0, 90, 0}, {0, -90, 0}};
// Five hops of 91 steps. Each moves for 55 of them, and 5 * 55 = 275 moving steps at 0.08 give 22,
// the way from -11 to 11. A change to the hop, the stride or the ends needs the others to follow.
constexpr float kStepsOfLeg = 455;
constexpr float kStride = 0.08f;

}  // namespace

void Zq_GoldChanChuNew::ChangeFishType() {
  REPLACEABLE(this);
  type_.TakeTypeOfModel(m_iFishType);
}

void Zq_GoldChanChuNew::RevertFishType() {
  REPLACEABLE(this);
  type_.TakeOwnType(m_iFishType);
}

std::string Zq_GoldChanChuNew::GetKey() {
  REPLACEABLE(this);
  return FloatingType::KeyOf(m_iFishType);
}

ZQ_FishBase::FishLayer Zq_GoldChanChuNew::GetSwimLayer() {
  REPLACEABLE(this);
  // ChangeFishType may have altered m_iFishType, so 78 stands in during the base's call and the
  // present type is put back afterwards.
  const int ownType = std::exchange(m_iFishType, kToad);
  const FishLayer layer = ZQ_FishBase::GetSwimLayer();
  m_iFishType = ownType;
  return layer;
}

bool Zq_GoldChanChuNew::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!PacedClips::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  arrStartPos = kStarts;
  arrEndPos = kEnds;
  arrRot = kHeadings;
  m_fOneTrackFrame = kStepsOfLeg;
  if (!BeginWay(*this, kStride)) return Refuse();
  m_effect = m_pFishBodyInfo->Find("eff");
  ShowEffect(m_effect, ZQ_GlobalData::GetQualityIsMagnificent());
  return true;
}

void Zq_GoldChanChuNew::NormalUpdate() {
  REPLACEABLE(this);
  ZQ_FishBase::NormalUpdate();
  if (IsDeadOrLeaving()) return;
  UpdateLocalTrack();
  PlaceAtDepthInFlatRoom(*this);
}

void Zq_GoldChanChuNew::PlayMoveAni() {
  REPLACEABLE(this);
  Animations().Stop(*this, false);
  Animations().Play(*this, "swim0");
}

float Zq_GoldChanChuNew::Progress() const {
  const int rest = oneJumpFram - moveFrame;
  const bool moves = ToInt(m_fNormalUpdateCountNum) % oneJumpFram < moveFrame;
  // While it hops, the rests of earlier hops are taken off: step 100 is in hop 1 and gives 100 -
  // 36 = 64. In a rest the value stands still: step 70 gives 55. This reads jump, which must be up
  // to date.
  return moves ? m_fNormalUpdateCountNum - static_cast<float>(jump * rest) : static_cast<float>(moveFrame * (jump + 1));
}

void Zq_GoldChanChuNew::UpdateLocalTrack() {
  REPLACEABLE(this);
  jump = ToInt(m_fNormalUpdateCountNum) / oneJumpFram;
  if (std::exchange(lastJump, jump) != jump) PlayMoveAni();
  m_fMoveX = m_fSpeed * (m_StartPos.x > m_EndPos.x ? -1 : 1) * (Progress() - m_fCutUpdate);
  m_fMoveZ = m_fMoveX * m_fMoveAngle;

  const Vec3 place = m_StartPos + Vec3(m_fMoveX, 0, m_fMoveZ);
  const bool turned = myPlay && myPlay->IsNeedAdjustPos();
  m_pFishBodyInfo->SetPosition(turned ? place * Vec3(-1, 1, -1) : place);
  m_pFishBodyInfo->SetLocalEuler(turned ? arrRot.at(Remainder(m_iChangeCount, arrRot.size())) : m_Rot);

  if (std::abs(m_fMoveX) <= std::abs(m_EndPos.x - m_StartPos.x)) return;
  // The leg's distance is overrun. Another leg starts if at least 455 steps remain; otherwise a
  // cycling fish begins its count anew and any other leaves.
  if (m_iExistFrames - m_fNormalUpdateCountNum >= kStepsOfLeg) {
    SetLocalTrackInfo(m_fNormalUpdateCountNum - static_cast<float>(jump * (oneJumpFram - moveFrame)), m_fSpeed);
  } else if (m_bCycle) {
    m_fNormalUpdateCountNum = 0;
  } else {
    HandleOutBoard();
  }
}

void Zq_GoldChanChuNew::FishOutBoardUpdate() {
  REPLACEABLE(this);
  ZQ_FishBase::FishOutBoardUpdate();
  ShowEffect(m_effect, false);
}

void Zq_GoldChanChuNew::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_FishBase::HandleDead(bMan, iExtraMoney);
  ShowEffect(m_effect, false);
}
