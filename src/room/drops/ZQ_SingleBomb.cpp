/*
 * Plays one burst on the step counter of its owner. The constructor takes the object and hides it,
 * Update shows it at m_iAppearCount and ends it at m_iDoneCount, and the callback tells the owner.
 */
#include "room/drops/ZQ_SingleBomb.h"

#include "app/sound/PlaySound.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/camera/CameraShakers.h"

namespace {

// The templates of the bursts, by `SingleBombType`.
constexpr std::array kKeys{
    "eff_jinbi_baochu_01_prefab",      "eff_jinbi_baochu_01_prefab",      "eff_jinbi_baochu_02_prefab",
    "eff_jinbi_baochu_03_prefab",      "eff_jinbi_baochu_05_prefab",      "eff_jinbi_baochu_dead_prefab",
    "eff_jinbi_baochu_1_magic_prefab", "eff_jinbi_baochu_2_magic_prefab", "eff_jinbi_baochu_3_magic_prefab",
    "eff_jinbi_burst_1_prefab",        "eff_jinbi_burst_2_prefab",        "eff_jinbi_burst_3_prefab",
};

bool ShakesMainCamera(int roomType) { return roomType != 13 && roomType != 14 && roomType != 19; }

}  // namespace

ZQ_SingleBomb::ZQ_SingleBomb(SingleBombType eBombType)
    : m_eBombType(eBombType),
      m_go(ZQ_GameContain::Instance()->GetGameObject(kKeys.at(static_cast<size_t>(eBombType)))),
      m_vOriginScale(m_go->LocalScale()) {
  Hide();
  if (const auto shake = m_go->Find<Skarn_CameraShake>("zp")) {
    shake->IsUseMainCamera = ShakesMainCamera(GDUtil::GameGlobalParam()->m_iRoomType);
  }
  REPLACEABLE(this, eBombType);
}

void ZQ_SingleBomb::Update(int iUpdateCount) {
  REPLACEABLE(this, iUpdateCount);
  // Both counts are matched exactly, so the owner must pass every step. With 4 and 30 the burst
  // shows on step 4 and ends on step 30; with equal counts it would only appear.
  if (iUpdateCount == m_iAppearCount) {
    if (m_bPlayAuido) PlaySound("getbox");
    m_go->SetLocalPosition(m_vStartPos);
    m_go->SetLocalScale(m_vOriginScale);
    m_go->SetActive(true);
  } else if (iUpdateCount == m_iDoneCount) {
    DoneCallback();
  }
}

void ZQ_SingleBomb::DoneCallback() {
  REPLACEABLE(this);
  Hide();
  m_doneCallback();
}

void ZQ_SingleBomb::Hide() {
  m_go->SetLocalScale(Vec3(0));
  m_go->SetActive(false);
}
