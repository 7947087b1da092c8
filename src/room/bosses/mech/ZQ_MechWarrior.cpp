/*
 * Lands a boss with an appearance clip before it swims, and leaves its prize to a panel.
 * SetFishInfo gathers the effects and calls Land for a fish that is at most 8 steps old; an older
 * one skips the landing. Land sets the entering status, and EnterScreenUpdate counts enterTime
 * down before it starts swim0 and restores the normal status. On death the ordinary drop is given
 * 0, and the sum goes out with the event that HandleRealDead raises.
 */
#include "room/bosses/mech/ZQ_MechWarrior.h"

#include "app/motion/TransforUtil.h"
#include "data/FishMetaInfo.h"
#include "data/global/RoomTypes.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/FishSocket.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "room/bonus/mech/ZQ_GunDamPanel.h"
#include "room/bosses/PhaseEffects.h"
#include "room/fish/ZQ_FishAnimManage.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_MechWarrior>(), {490});

constexpr const char* kAppearing = "eff_490_appear";
constexpr float kEffectSpeed = 0.5f;
constexpr Vec3 kPlaceInFactory{0, -90, 6};
constexpr Vec3 kPlace{0, -98, -0.92f};

constexpr int kLatestFreshArrival = 8;
constexpr int kStepsThatLandingLeads = 34;
constexpr int kTrackWithLateStart = 7601;
constexpr float kLateStart = 3;

}  // namespace

bool ZQ_MechWarrior::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_Egg::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  Log::Info("ZQ_MechWarrior create!!!  {}", m_fNormalUpdateCountNum);
  enterTime = 0;
  appear_eff = HiddenEffect(*m_pFishBodyInfo, kAppearing);
  left_foot = TransforUtil::GetBone("foot_eff_0", m_pFishBodyInfo, true);
  right_foot = TransforUtil::GetBone("foot_eff_1", m_pFishBodyInfo, true);
  const Ref<ClipPlayer> clips = appear_eff ? appear_eff->Get<ClipPlayer>() : nullptr;
  if (clips && clips->Has(kAppearing)) clips->State(kAppearing)->speed = kEffectSpeed;
  if (m_fNormalUpdateCountNum <= kLatestFreshArrival) Land();
  return true;
}

void ZQ_MechWarrior::Land() {
  // Swimming takes over 34 steps before the clip's end: a clip of 200 steps gives 166. If the
  // result is 0 or less, the first EnterScreenUpdate ends the landing.
  enterTime = ToInt(Animations().GetAnimTime(*this, "appear0") * kUnitsPerSecond) - kStepsThatLandingLeads;
  m_pFishBodyInfo->SetLocalPosition(globalParam->m_iRoomType == ROOM_MACHINE ? kPlaceInFactory : kPlace);
  // This can only move the count forward: 1 becomes 3, while 5 stays 5.
  if (m_iTrackID == kTrackWithLateStart) m_fNormalUpdateCountNum = std::max(m_fNormalUpdateCountNum, kLateStart);
  m_fishStatus = ENTER_SCREEN_STATUS;
  Animations().Play(*this, "appear0");
  ShowEffects({left_foot, right_foot}, false);
}

void ZQ_MechWarrior::EnterScreenUpdate() {
  REPLACEABLE(this);
  if (--enterTime > 0) return;
  ShowEffects({left_foot, right_foot}, true);
  Animations().Play(*this, "swim0");
  ShowEffect(appear_eff, false);
  m_fishStatus = NORMAL_FISH_STATUS;
}

void ZQ_MechWarrior::HandleDrop(int64_t iExtraMoney) {
  REPLACEABLE(this, iExtraMoney);
  ZQ_Egg::HandleDrop(0);
}

void ZQ_MechWarrior::HandleRealDead() {
  REPLACEABLE(this);
  ZQ_Egg::HandleRealDead();
  // The values go as a plain list, so whoever handles the event must read them in this order.
  room::Raise(ZQ_GunDamPanel::SHOW_MECH_WARRIOR_FISH_PANEL, Value::ListOf(m_iLastBetValue, m_iExtraMoney, m_iMainID));
}

void ZQ_MechWarrior::showAppear() {
  REPLACEABLE(this);
  if (appear_eff) ShowEffect(appear_eff->Find("Bip001"), true);
}
