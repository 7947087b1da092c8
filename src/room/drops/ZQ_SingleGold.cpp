/*
 * Flies one coin from a kill to its target, on the owner's step counter. InitRes must come first,
 * as it borrows the object that Update then shows at m_iAppearCount and sends off at m_iFlyCount.
 * The end of the flight runs DoneCallback, which returns the object, so each new flight needs
 * InitRes again.
 */
#include "room/drops/ZQ_SingleGold.h"

#include "app/sound/PlaySound.h"
#include "engine/motion/Tweens.h"
#include "engine/reflect/Replaceable.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/drops/ZQ_SingleBomb.h"
#include "room/net/ZQ_MusicMediator.h"
#include "ui/effects/UIEffectController.h"

namespace {

constexpr float kEnlargement = 1.7f;
constexpr int kMostCoinsOfSmallWin = 7;

const char* KeyOf(SingleGoldType kind) {
  switch (kind) {
    case SingleGoldType::GOLD_SILVER:
      return "gold_2_prefab";
    case SingleGoldType::GOLD_MATCH:
      return "gold_4_prefab";
    case SingleGoldType::GOLD_ENERGY:
      return "gold_5_prefab";
    default:
      return "gold_3_prefab";
  }
}

}  // namespace

ZQ_SingleGold::ZQ_SingleGold(SingleGoldType eGoldType) : m_eGoldType(eGoldType), m_key(KeyOf(eGoldType)) {
  REPLACEABLE(this, eGoldType);
}

void ZQ_SingleGold::InitRes() {
  REPLACEABLE(this);
  m_go = ZQ_GameContain::Instance()->GetGameObject(m_key);
  // Learned once, before the scale is zeroed on the next line; later flights reuse it.
  if (m_vOriginSize == Vec3(0)) m_vOriginSize = m_go->LocalScale();
  m_go->SetLocalScale(Vec3(0));
  m_goldEffController = m_go->Get<UIEffectController>();
  m_go->SetActive(true);
}

void ZQ_SingleGold::Update(int iUpdateCount) {
  REPLACEABLE(this, iUpdateCount);
  if (iUpdateCount == m_iAppearCount) Appear();
  if (iUpdateCount == m_iFlyCount) Fly();
}

void ZQ_SingleGold::Appear() {
  m_go->SetLocalScale(m_vOriginSize * (m_iShowType == PropGeneralInfo::kEnlarged ? kEnlargement : 1));
  m_go->SetLocalPosition(m_vStartPos);
  Tweens::PunchPosition(*m_go, s_vecPunch, 2, 3, 0).SetEase(Ease::Linear);
  // Only the first coin of a kill makes the sound, chosen by the size of the win: 7 coins play the
  // second one, 8 the first.
  if (m_iIndex != 0 || !MaySound()) return;
  PlaySound(m_iTotalCount > kMostCoinsOfSmallWin ? "gold_appear_A" : "gold_appear_B");
}

void ZQ_SingleGold::Fly() {
  // Stops the bounce, which would otherwise move the same position as the flight.
  Tweens::Kill(m_go);
  // Speed is constant, so time follows distance: 450 units at 900 a second take half a second.
  const float seconds = glm::distance(m_go->LocalPosition(), m_vEndPos) / ZQ_SingleBomb::s_iFlySpeed;
  Tweens::LocalMove(*m_go, m_vEndPos, seconds)
      .SetEase(Ease::InOutQuad)
      .OnComplete({this, &ZQ_SingleGold::DoneCallback});
}

void ZQ_SingleGold::DoneCallback() {
  REPLACEABLE(this);
  Tweens::Kill(m_go);
  // The next coin to take this object may be a new one, which learns its size from it.
  m_go->SetLocalScale(m_vOriginSize);
  ZQ_GameContain::Instance()->ReturnGameObject(m_key, std::exchange(m_go, nullptr));
  if (MaySound()) PlaySound("game_coin");
  // Emptied before the call, so a new callback set during it isn't wiped out afterwards.
  std::exchange(m_doneCallback, nullptr)();
}

bool ZQ_SingleGold::MaySound() const { return m_bPlayAuido && ZQ_MusicMediator::IsCanPlayDropMusic(); }
