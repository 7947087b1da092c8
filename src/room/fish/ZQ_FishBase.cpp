/*
 * Gives the plain answers about a fish: its stored values, its identity, its hit points and the
 * state that its renderer shows. Most methods read or write one field. Some are bare defaults,
 * returning null or 0 or doing nothing, for subclasses to override. Setting the status is the
 * exception: it goes through `SetFishStatus` and not straight to the field.
 */
#include "room/fish/ZQ_FishBase.h"

#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/render/FishRenderer.h"
#include "room/schedule/ZQ_FishTrack.h"

namespace {

constexpr int kFirstLampTrack = 7117;
constexpr int kLastLampTrack = 7120;

// Fish whose hit points aren't their score.
constexpr std::pair<int, int> kHitPoints[] = {{27, 150}, {29, 600}, {32, 1000}, {55, 1000}, {57, 1000}};

}  // namespace

// The player node is fetched once, here. `IsKilledByMe` relies on it and answers false when it is
// null.
ZQ_FishBase::ZQ_FishBase() : myPlay(GDUtil::GamePlayerNode()), m_trackFish(std::make_shared<ZQ_FishTrack>()) {
  REPLACEABLE(this);
}

uint32_t ZQ_FishBase::TotalBet() const {
  REPLACEABLE(this);
  return m_iTotalBet;
}

void ZQ_FishBase::TotalBet(uint32_t bet) {
  REPLACEABLE(this, bet);
  m_iTotalBet = bet;
}

int ZQ_FishBase::ShotBet() const {
  REPLACEABLE(this);
  return m_ShotBet;
}

void ZQ_FishBase::ShotBet(int bet) {
  REPLACEABLE(this, bet);
  m_ShotBet = bet;
}

bool ZQ_FishBase::IsLocalFish() const {
  REPLACEABLE(this);
  return bIsLocalFish;
}

void ZQ_FishBase::IsLocalFish(bool local) {
  REPLACEABLE(this, local);
  bIsLocalFish = local;
}

int64_t ZQ_FishBase::LastBetValue() const {
  REPLACEABLE(this);
  return m_iLastBetValue;
}

void ZQ_FishBase::LastBetValue(int64_t bet) {
  REPLACEABLE(this, bet);
  m_iLastBetValue = bet;
}

Ref<ZQ_GameTableItem> ZQ_FishBase::TableItem() const {
  REPLACEABLE(this);
  return tableItem;
}

void ZQ_FishBase::TableItem(Ref<ZQ_GameTableItem> table) {
  REPLACEABLE(this, table);
  tableItem = table;
}

// Reads `m_iLastPos`, which is kept until the next death, and not `m_iDeadPos`, which belongs to
// one life.
int ZQ_FishBase::DeadPos() const {
  REPLACEABLE(this);
  return m_iLastPos;
}

void ZQ_FishBase::DeadPos(int seat) {
  REPLACEABLE(this, seat);
  m_iLastPos = seat;
}

FishRendererStates ZQ_FishBase::RendererState() const {
  REPLACEABLE(this);
  return rendererState_;
}

void ZQ_FishBase::RendererState(FishRendererStates state) {
  REPLACEABLE(this, state);
  // Nothing changes on screen; `ShowState` is what reaches the renderer.
  rendererState_ = state;
}

FishStatus ZQ_FishBase::Status() const {
  REPLACEABLE(this);
  return m_fishStatus;
}

FishStatus ZQ_FishBase::GetFishStatus() const {
  REPLACEABLE(this);
  return m_fishStatus;
}

Ref<GameObject> ZQ_FishBase::GetRootNode() const {
  REPLACEABLE(this);
  return m_pFishBodyInfo;
}

// The plain fish has no prefab node to offer, so callers must expect null. Its body comes from
// `GetRootNode`.
Ref<GameObject> ZQ_FishBase::GetPrefabNode() const {
  REPLACEABLE(this);
  return nullptr;
}

Ref<IFishPrefabInfo> ZQ_FishBase::GetFishPrefabInfo() {
  REPLACEABLE(this);
  return mPrefabInfo;
}

FishEntityData ZQ_FishBase::GetFishEntityData() const {
  REPLACEABLE(this);
  return _entityData;
}

int64_t ZQ_FishBase::GetExtraMoney() const {
  REPLACEABLE(this);
  return 0;
}

std::shared_ptr<ITrackUpdate> ZQ_FishBase::GetTrackUpdateItem() const {
  REPLACEABLE(this);
  return _trackUpdate;
}

Ref<FishRenderer> ZQ_FishBase::GetFishRenderer() const {
  REPLACEABLE(this);
  return FishRenderer;
}

float ZQ_FishBase::GetCurrentFrame() const {
  REPLACEABLE(this);
  return m_fNormalUpdateCountNum;
}

int ZQ_FishBase::GetLockScore() const {
  REPLACEABLE(this);
  return m_iLockGold;
}

void ZQ_FishBase::Status(FishStatus status) {
  REPLACEABLE(this, status);
  // The field must not be written directly here, or a dead fish could be made to start leaving.
  SetFishStatus(status);
}

void ZQ_FishBase::BindFishGo(GameObject& body) { REPLACEABLE(this, body); }

void ZQ_FishBase::HandleDropByLocal(int64_t iExtraMoney, int iKillerMainID) {
  REPLACEABLE(this, iExtraMoney, iKillerMainID);
}

std::vector<LogicFishExtraDropInfo>& ZQ_FishBase::GetExtraDropList() {
  REPLACEABLE(this);
  // One list serves all fish. Callers can write to it, so it is emptied on each call, and a
  // reference from an earlier call sees that too.
  static std::vector<LogicFishExtraDropInfo> none;
  none.clear();
  return none;
}

int ZQ_FishBase::GetHP() const {
  REPLACEABLE(this);
  // The list goes before the table: type 29 answers 600, while type 30 isn't listed and gets its
  // gold number from the configuration.
  for (const auto& [type, points] : kHitPoints) {
    if (type == m_iFishType) return points;
  }
  return TbFishBaseConfig::Instance->GetFishGoldNumInProFiles(m_iFishType, false);
}

bool ZQ_FishBase::IsMagicLampFish() const {
  REPLACEABLE(this);
  // Both ends count, so 7120 is a lamp track and 7121 is not.
  return m_iTrackID >= kFirstLampTrack && m_iTrackID <= kLastLampTrack;
}

bool ZQ_FishBase::CheckIsLockedFish(int iMainId, int iSubId) const {
  REPLACEABLE(this, iMainId, iSubId);
  return iMainId == m_iMainID && iSubId == m_iSubID;
}

bool ZQ_FishBase::CheckData(const std::string& fishType, const std::string& mainId, const std::string& subId) const {
  REPLACEABLE(this, fishType, mainId, subId);
  // The numbers are compared as text, so \"07\" doesn't match a type of 7.
  return fishType == std::to_string(m_iFishType) && mainId == std::to_string(m_iMainID) &&
         subId == std::to_string(m_iSubID);
}

bool ZQ_FishBase::IsDeadOrLeaving() const {
  return m_fishStatus == DEAD_FISH_STATUS || m_fishStatus == FISH_OUT_BOARD_STATUS ||
         m_fishStatus == FISH_DESTROY_STATUS;
}

// Goes by the seat that outlasts a life, so the answer holds until the next death.
bool ZQ_FishBase::IsKilledByMe() const { return myPlay && m_iLastPos == myPlay->m_iTableNumExtra; }

// Without a renderer this does nothing, and `ShowsState` answers false for every state.
void ZQ_FishBase::ShowState(FishRendererStates state) const {
  if (FishRenderer) FishRenderer->SetRenderState(state);
}

bool ZQ_FishBase::ShowsState(FishRendererStates state) const {
  return FishRenderer && FishRenderer->GetCurrentState() == state;
}

// `index` counts the body's components from 0 and must not be negative. One past the end gives
// null, as does a fish without a body.
Object* ZQ_FishBase::FishComponentAt(int index) {
  if (!m_pFishBodyInfo) return nullptr;
  const std::vector<Ref<Component>> components = m_pFishBodyInfo->GetAll<Component>();
  return index < std::ssize(components) ? components[index].Get() : nullptr;
}
