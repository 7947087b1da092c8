/*
 * Runs a shot that stays in place. `SetShotInfo` unpacks up to eight places from the shot's extra
 * data and puts ice at each, and `Move` then shows the patches in that order. Once more than half
 * of them show, `CollisionObject` lets an own shot gather the fish around all its places and send
 * them in one message. `Destroy` hands the ice back, and that has to happen before the shot is set
 * up again.
 */
#include "room/shots/ZQ_FreezeShotBase.h"

#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/text/ZQ_GlobalMethod.h"
#include "engine/core/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Layers.h"
#include "models/room/FishSocket.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/IFishEntity.h"
#include "room/fish/hits/ZQ_FishCollision.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/shots/HitRecord.h"
#include "room/shots/Sights.h"

namespace {

constexpr float kPlane = ZQ_GunContain::kGunHeight;
constexpr float kMachineRoomLift = 13;
constexpr int kBitsOfPlace = 4;
constexpr int kTimeOfFrame = 25;
constexpr int kStepsOfMelting = 40;
constexpr int kScreenWidthsToRadius = 10;
constexpr int kPercentThatEscape = 75;  // of the fish that may
constexpr int kCountedOnly = 101;       // the server expects no record for a fish of this type

bool Freezes(int fishType) {
  if (ZQ_GameGlobalParam::UnableToFreeze(fishType)) return false;
  // A fish that can't escape is taken without a draw. One that can is taken only from 75 up, so
  // about one time in four.
  return !ZQ_GameGlobalParam::IsCanMissFreeze(fishType) || Random::Range(0, 100) >= kPercentThatEscape;
}

}  // namespace

// Place n is entry n - 1. Places 2 and 3 share a point, as do 9 to 11, and these repeats must
// stay, or every later number would mean another place.
const std::array<Vec3, 14> ZQ_FreezeShotBase::s_freezePos{{
    {-7.5f, kPlane, 2.2f},
    {-3.5f, kPlane, 2.5f},
    {-3.5f, kPlane, 2.5f},
    {0, kPlane, 1.5f},
    {4, kPlane, 2.2f},
    {-5, kPlane, -3.6f},
    {-0.8f, kPlane, -3.7f},
    {3.2f, kPlane, -2.1f},
    {7.4f, kPlane, -3.7f},
    {7.4f, kPlane, -3.7f},
    {7.4f, kPlane, -3.7f},
    {2.6f, kPlane, -0.6f},
    {6, kPlane, -0.3f},
    {-6.7f, kPlane, -1},
}};

void ZQ_FreezeShotBase::SetShotInfo(const ShotGeneralInfo& shotGeneral, GameObject& parentObj,
                                    ShotClassType shotClassType) {
  REPLACEABLE(this, shotGeneral, parentObj, shotClassType);
  // `std::exchange` gives back the old flag, so `KeepModels` runs only at the first use of this
  // object.
  if (!std::exchange(m_bInit, true)) KeepModels();
  BeginLife(shotGeneral);
  m_iShotClassType = shotClassType;
  m_iShotType = shotGeneral.shotType;
  m_iGunID = shotGeneral.iGunID;  // these two only choose its idle list
  m_iShotLevel = shotGeneral.iShotLevel;
  m_destroyTime = kStepsOfMelting;
  m_bCollision = false;
  m_iExplosionIndex = 0;

  m_explosioinPos.clear();
  // Four bits for each place, lowest first: 0x52 gives place 2 and then place 5. A zero below
  // other digits is skipped, as is 15, which has no entry in the table. The loop ends when only
  // zeros are left.
  for (uint32_t places = shotGeneral.uiExtraData; places != 0; places >>= kBitsOfPlace) {
    const int number = places % (1 << kBitsOfPlace);
    if (number >= 1 && number <= std::ssize(s_freezePos)) PlaceIce(number, parentObj);
  }
  PlaySound("game_use_freeze_ST");
}

void ZQ_FreezeShotBase::PlaceIce(int number, GameObject& parent) {
  const Ref<GameObject> ice = ZQ_GameContain::Instance()->GetGameObject(m_assetPath);
  if (ZQ_GlobalData::Is3DRoom()) ZQ_GlobalMethod::SetLayer(ice, LayerNamed("GameGun"));
  const float lift = ZQ_GlobalData::m_serverRoomType == ROOM_MACHINE ? kMachineRoomLift : 0;
  ice->SetParent(&parent, Keep::Local);
  ice->SetLocalPosition(s_freezePos[number - 1] + kUp * lift);
  // Both lists grow together here but are emptied apart: this one at the next `SetShotInfo`,
  // `m_explosion` in `Destroy`.
  m_explosioinPos.push_back(number);
  m_explosion.push_back(ice);
}

void ZQ_FreezeShotBase::Move(float deltaTime) {
  REPLACEABLE(this, deltaTime);
  // The index is tested first, so the branch below can't read past the list. Each call adds 25 to
  // the time and a patch shows at multiples of 150, which makes one patch every six calls.
  if (m_iExplosionIndex >= std::ssize(m_explosion)) {
    SoonDestroy();
  } else if (m_iCurTime % m_iInteralExplosionTime == 0) {
    m_explosion[m_iExplosionIndex++]->SetActive(true);
  }
  m_iCurTime += kTimeOfFrame;
}

bool ZQ_FreezeShotBase::CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) {
  REPLACEABLE(this, bumpedObjs);
  // Whole-number division: of five patches the third is enough, as 3 > 5 / 2, and a single patch
  // counts as soon as it shows.
  const bool mostShow = m_iExplosionIndex > std::ssize(m_explosion) / 2;
  if (m_bSelf && !m_bCollision && !tableItem->m_bNewerGuiding && mostShow) {
    DetectCollision(bumpedObjs);
    m_bCollision = true;
  }
  return false;
}

void ZQ_FreezeShotBase::DetectCollision(const std::vector<ZQ_IBumped*>& bumpedObjs) {
  REPLACEABLE(this, bumpedObjs);
  const std::vector<FishEntityData> chosen = ChooseFish(bumpedObjs);
  // `cFishNum` counts every chosen fish, even one that gets no record below. Three chosen fish,
  // one of them of type `kCountedOnly`, give a count of 3 followed by two records.
  const UdpFreezeNetReqDef head{.cMsgType = ZQ_GameUdpMsgType::UDP_FREEZE_NET_REQ_MSG,
                                .cPos = static_cast<uint8_t>(myPlay->m_iTableNumExtra),
                                .cFishNum = static_cast<uint8_t>(chosen.size()),
                                .cShotID = static_cast<uint16_t>(m_iShotID)};
  Bytes message = XConvert::ToByte(head);
  for (const FishEntityData& fish : chosen) {
    if (fish.FishID != kCountedOnly) XConvert::AppendTo(message, HitRecordOf(fish.FishID, fish.MainID, fish.SubID));
  }
  room::Send(head.cMsgType, message);
  --myPlay->m_iCurExistsShot;
}

std::vector<FishEntityData> ZQ_FreezeShotBase::ChooseFish(const std::vector<ZQ_IBumped*>& bumpedObjs) const {
  // A tenth of the screen's width, so 192 on a screen 1920 wide. Fish are compared with the places
  // on the screen, not in the world.
  const int radius = Screen::Width() / kScreenWidthsToRadius;
  std::vector<FishEntityData> chosen;
  for (const int number : m_explosioinPos) {
    const CollisionPoint centre = Sights::PixelOf(*ZQ_GameContain::Instance()->m_gunCamera, s_freezePos.at(number - 1));
    for (ZQ_IBumped* bumped : bumpedObjs) {
      if (!bumped->CanBeExplosion() || !ZQ_FishCollision::PtInCircle(bumped->GetCollision(), centre, radius)) continue;
      const auto* fish = dynamic_cast<IFishEntity*>(bumped);
      // A full list ends nothing early; the remaining fish are just passed over, which keeps the
      // report within its limit.
      if (!fish || std::ssize(chosen) == kMostFishOfReport) continue;
      const auto isThisFish = [&](const FishEntityData& other) {
        return CheckIsLockedFish(*fish, other.MainID, other.SubID);
      };
      const FishEntityData data = fish->GetFishEntityData();
      // Circles can overlap, so a fish may turn up for several places but is listed once. The draw
      // comes last, so a fish already chosen isn't drawn for again.
      if (std::ranges::none_of(chosen, isThisFish) && Freezes(data.FishID)) chosen.push_back(data);
    }
  }
  return chosen;
}

void ZQ_FreezeShotBase::Destroy() {
  REPLACEABLE(this);
  // The ice goes back under the same path that `PlaceIce` took it from.
  for (const Ref<GameObject>& ice : m_explosion) ZQ_GameContain::Instance()->ReturnGameObject(m_assetPath, ice);
  m_explosion.clear();
  m_iShotStatus = DESTROY;
}
