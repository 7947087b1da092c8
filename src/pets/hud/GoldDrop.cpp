#include "pets/hud/GoldDrop.h"

#include "engine/core/Random.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Moves.h"
#include "net/InsideMsgUtil.h"
#include "pets/hud/PanelFrame.h"
#include "pets/model/PetRules.h"
#include "pets/scene/ZQ_FPMainMediator.h"

namespace FishPet {
namespace {

constexpr Vec2 kMoneyCounter{-410, 260};
constexpr int kLongestExtraDelay = 4;
constexpr float kCoinSpeed = 700;
constexpr const char* kBouncingCoins = "eff_jinbi_baochu1";
constexpr const char* kCoinParts[] = {kBouncingCoins, "eff_jinbi_baochu2"};

}  // namespace

void ZQ_PropBase::SetDropPropInfo(Vec3 vAppearPos, int iPropId, int iPropNum, GameObject& parent) {
  m_vAppearPos = vAppearPos;
  m_iPropId = iPropId;
  m_iPropNum = iPropNum;
  m_parent = &parent;
  m_dropPropObj = nullptr;
  m_iDropPropStatus = PROP_NORMAL;
}

void ZQ_PropBase::SetDropPropInfo(Vec3 vAppearPos, int iPropId, int iPropNum, GameObject& parent, Vec3 aimPos) {
  SetDropPropInfo(vAppearPos, iPropId, iPropNum, parent);
  AimAt(aimPos);
}

void ZQ_PropBase::AimAt(Vec2 place) { m_vAimPos = {place / Vec2(m_parent->LocalScale()), 0}; }

void ZQ_PropBase::Destroy() {
  if (m_dropPropObj) m_dropPropObj->Destroy();
  m_iDropPropStatus = DESTROY;
}

void ZQ_LbGold::SetDropPropInfo(Vec3 vAppearPos, int iPropId, int iPropNum, GameObject& parent) {
  ZQ_PropBase::SetDropPropInfo(vAppearPos, iPropId, iPropNum, parent);
  AimAt(kMoneyCounter);
  m_iReadyCurTime = m_iCurGoldJumpFinalNum = m_iCurArrivedGold = 0;
  m_iThisTimeReadyMaxTime = m_iReadyMaxTime + Random::Range(0, kLongestExtraDelay + 1);
  m_goldObj.clear();
  m_iCurJumFrame.clear();
}

void ZQ_LbGold::Update() {
  if (++m_iReadyCurTime < m_iThisTimeReadyMaxTime || m_iDropPropStatus != PROP_NORMAL) return;
  if (m_iReadyCurTime == m_iThisTimeReadyMaxTime) GeneralTotalGold();
  for (size_t i = 0; i < m_goldObj.size(); ++i) {
    if (++m_iCurJumFrame[i] != m_iGlodJumpMaxTime) continue;
    ChangeGold(*m_goldObj[i]);
    ++m_iCurGoldJumpFinalNum;
  }
}

void ZQ_LbGold::GeneralTotalGold() {
  m_bombEff = pets::AddEffect("eff_FP_jinbi_baochu_prefab", *m_parent);
  m_bombEff->SetLocalPosition(m_vAppearPos);
  for (const Ref<GameObject>& coin : m_bombEff->Find(kBouncingCoins)->Children()) {
    Moves::PunchPosition(*coin, {0, 0.3f, 0}, {.time = 2, .delay = 0.7f, .ease = Ease::Linear});
  }
  for (const char* part : kCoinParts) Append(m_goldObj, m_bombEff->Find(part)->Children());
  m_iCurJumFrame.resize(m_goldObj.size());
}

void ZQ_LbGold::ChangeGold(GameObject& coin) {
  for (const char* part : kCoinParts) {
    if (const auto jump = m_bombEff->Find<ClipPlayer>(part)) jump->SetEnabled(false);
  }
  coin.SetParent(m_parent, Keep::World);
  const Action arrive{this, &ZQ_LbGold::TweenCallBack};
  Moves::MoveTo(coin, m_vAimPos,
                {.speed = kCoinSpeed, .ease = Ease::Linear, .space = Space::Local, .onComplete = arrive});
  Moves::RotateBy(coin, {0, 1, 0}, {.time = 0.7f, .ease = Ease::Linear, .loops = -1});
}

void ZQ_LbGold::TweenCallBack() {
  if (m_iDropPropStatus != PROP_NORMAL || ++m_iCurArrivedGold < std::ssize(m_goldObj)) return;
  Destroy();
  InsideMsgUtil::SendInsideMsg(ZQ_FPMainMediator::ON_ADD_PROP, pets::kFishMoney);
}

void ZQ_LbGold::Destroy() {
  ZQ_PropBase::Destroy();
  for (const Ref<GameObject>& coin : std::exchange(m_goldObj, {})) {
    if (coin) coin->Destroy();
  }
  if (m_bombEff) m_bombEff->Destroy();
}

}  // namespace FishPet
