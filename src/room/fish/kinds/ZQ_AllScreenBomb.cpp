#include "room/fish/kinds/ZQ_AllScreenBomb.h"

#include "app/sound/SoundManager.h"
#include "assets/AssetsUtil.h"
#include "data/FishMetaInfo.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "engine/reflect/Replaceable.h"
#include "net/DispatcherUtil.h"
#include "net/records/room/HitRecords.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/FishUtil.h"
#include "room/fish/ZQ_FishCollision.h"
#include "room/model/ZQ_GameGlobalParam.h"
#include "room/model/ZQ_GamePlayerNode.h"
#include "room/model/ZQ_GameTableItem.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_AllScreenBomb>(), {29, 529});

constexpr int kEffectLead = 41;  // steps for which the effect builds up before the blast
constexpr int kCanvasWidth = 1200;
constexpr size_t kMostVictims = 20;
constexpr const char* kBlastKey = "eff_dead_29_prefab";

}  // namespace

bool ZQ_AllScreenBomb::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  return ZQ_FishBase::SetFishInfo(fishGeneralInfo, parentObj);
}

void ZQ_AllScreenBomb::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_FishBase::HandleDead(bMan, iExtraMoney);
  // After a delayed death the table's last kill may be someone else's.
  m_iDeadPos = m_iLastPos;
}

void ZQ_AllScreenBomb::DeadUpdate() {
  REPLACEABLE(this);
  const int step = ++m_iCurDeadTime;
  const int blast = std::max(DeathSteps(), 1);
  if (step >= blast + m_iExplosionEffTime) {
    m_fishStatus = FISH_DESTROY_STATUS;
    Destory();
  } else if (step == blast - kEffectLead) {
    ShowBlast();
  } else if (step == blast) {
    m_pFishBodyInfo->SetActive(false);
    Explosion();
  }
}

void ZQ_AllScreenBomb::ShowBlast() {
  if (!AssetsUtil::ContainsKey(kBlastKey)) return;
  m_explsionObj = life.Own(AssetsUtil::Instantiate(kBlastKey, m_pFishBodyInfo->Parent()));
  if (!m_explsionObj) return;
  m_explsionObj->SetLayerOfTree(m_pFishBodyInfo->layer);
  m_explsionObj->SetLocalPosition(m_pFishBodyInfo->LocalPosition());
  m_explsionObj->SetActive(true);
}

void ZQ_AllScreenBomb::Explosion() {
  REPLACEABLE(this);
  SoundManager::GetInstance().PlayAudioItem("fishdead_29");
  if (!myPlay || m_iDeadPos != myPlay->m_iTableNumExtra) return;
  std::vector<Ref<IFishEntity>> victims = FishInReach();
  Report(FishUtil::GetFishListByGoldValue(victims));
}

std::vector<Ref<IFishEntity>> ZQ_AllScreenBomb::FishInReach() const {
  const ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  const Vec3 pixel = driver.m_fishCamera->WorldToScreenPoint(m_pFishBodyInfo->Position());
  const CollisionPoint centre(ToInt(pixel.x), ToInt(pixel.y));
  const int radius = m_iRadius * Screen::Width() / kCanvasWidth;

  std::vector<Ref<IFishEntity>> found;
  for (const Ref<IFishEntity>& fish : driver.GetFishs()) {
    const FishEntityData data = fish->GetFishEntityData();
    const auto shape = fish.As<ZQ_IBumped>();
    if (ZQ_GameGlobalParam::IsOutAOE(data.FishID) || data.Gold <= 0 || !shape) continue;
    if (ZQ_FishCollision::PtInCircle(shape->GetCollision(), centre, radius)) found.push_back(fish);
    if (found.size() == kMostVictims) break;
  }
  return found;
}

void ZQ_AllScreenBomb::Report(const std::vector<Ref<IFishEntity>>& victims) const {
  const PerformBombReq request{.cPos = static_cast<uint8_t>(myPlay->m_iTableNumExtra),
                               .cFishCount = static_cast<uint8_t>(victims.size()),
                               .iMainID = m_iMainID,
                               .iSubID = m_iSubID};
  std::vector<UdpShotDeadFishInfoDef> records;
  for (const Ref<IFishEntity>& fish : victims) {
    const FishEntityData data = fish->GetFishEntityData();
    records.push_back({.sFishType = static_cast<uint16_t>(ZQ_GlobalData::GET_SERVER_FISH_TYPE(data.FishID)),
                       .cFishSubID = static_cast<uint8_t>(data.SubID),
                       .iFishMainID = static_cast<uint32_t>(data.MainID)});
  }
  DispatcherUtil::SendMsg(request.cMsgType, XConvert::ToByte(request, records), globalParam->m_strFishChildKey);
}

void ZQ_AllScreenBomb::Destory() {
  REPLACEABLE(this);
  life.Free(m_explsionObj);
  ZQ_FishBase::Destory();
}
