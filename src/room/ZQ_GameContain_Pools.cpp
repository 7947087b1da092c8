/*
 * Keeps what the room would otherwise create again and again. Creation records go round: a
 * producer takes an idle one, fills it and queues it, and a container pops it and gives it back.
 * Scene objects, golds and bombs have no waiting queue; they go straight from use to an idle
 * queue, sorted by key or type. Records are reset when taken, while the others come back as they
 * were left.
 */
#include "app/motion/TransforUtil.h"
#include "assets/AssetsUtil.h"
#include "data/global/GlobalHooks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Log.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/drops/ZQ_SingleBomb.h"
#include "room/drops/ZQ_SingleGold.h"
#include "room/schedule/FishGeneralInfo.h"
#include "room/shots/GeneralInfos.h"

namespace {

constexpr int kRewardShotId = 600;

// Installed as the program starts, when there is no room yet. The driver is therefore looked up at
// each call, which also follows a change of room, and there is no pool while there is no driver.
const auto kPool = global_hooks::roomPool.Install([] {
  const Ref<ZQ_GameContain> driver = ZQ_GameContain::Instance();
  return driver ? driver->GameObjectPool() : nullptr;
});

template <class Record>
std::shared_ptr<Record> TakeIdle(RingQueue<std::shared_ptr<Record>>& idle) {
  // Whoever gave the record back must have let go of it, since the next taker resets and refills
  // the same object.
  std::shared_ptr<Record> record = idle.Empty() ? std::make_shared<Record>() : idle.Pop();
  record->Rest();
  return record;
}

// Skips an empty record, which the queue's reader would take for the end of the queue.
template <class Record>
void Enqueue(RingQueue<std::shared_ptr<Record>>& queue, std::shared_ptr<Record> record) {
  if (record) queue.Push(std::move(record));
}

int DisplayKindOfReward(int propId, int propNum) {
  constexpr int kMostOfSmallGold = 3000;
  // 3000 pieces still go without the burst, and 3001 get kind 0.
  if (propId == ZQ_PropManage::g_iVoskPoint) return propNum > kMostOfSmallGold ? 0 : PropGeneralInfo::kWithoutBurst;
  return propId == ZQ_PropManage::g_iRedGemID ? 0 : 1;
}

}  // namespace

std::shared_ptr<FishGeneralInfo> ZQ_GameContain::GetIdleFishGeneral() {
  REPLACEABLE(this);
  return TakeIdle(m_queIdleFishGenerals);
}

void ZQ_GameContain::AddFishGeneral(std::shared_ptr<FishGeneralInfo> info, FishSource generalType) {
  REPLACEABLE(this, info, generalType);
  // The type is read before `Enqueue` could skip an empty record, so the test is needed here as
  // well.
  if (!info) return;
  // Converted on the way in, so that the queue holds client types. A record must come with its
  // unconverted type and be added once, or it would be converted twice.
  info->iFishType = ZQ_GlobalData::GET_CLIENT_FISH_TYPE(info->iFishType);
  const bool inSpecialScene = GDUtil::GameTableItem()->m_iSpecialSceneStatus != 0;
  // During a special scene no fish is to come from the record, so it goes straight back to the
  // idle ones instead of being lost.
  Enqueue(inSpecialScene ? m_queIdleFishGenerals : m_queFishGenerals, std::move(info));
}

std::shared_ptr<FishGeneralInfo> ZQ_GameContain::GetFishGeneral() {
  REPLACEABLE(this);
  return m_queFishGenerals.Pop();
}

// Give each record back once: if it were queued twice, two takers would fill the same object.
void ZQ_GameContain::ReturnFishGeneral(std::shared_ptr<FishGeneralInfo> info) {
  REPLACEABLE(this, info);
  Enqueue(m_queIdleFishGenerals, std::move(info));
}

// Waiting records are dropped, not moved to the idle queue, so later takers may have to create new
// ones. The idle queue stays as it is.
void ZQ_GameContain::ClearFishGeneral() {
  REPLACEABLE(this);
  m_queFishGenerals.Clear();
}

std::shared_ptr<ShotGeneralInfo> ZQ_GameContain::GetIdleShotGeneral() {
  REPLACEABLE(this);
  return TakeIdle(m_queIdleShotGenerals);
}

void ZQ_GameContain::AddShotGeneral(std::shared_ptr<ShotGeneralInfo> info) {
  REPLACEABLE(this, info);
  Enqueue(m_queShotGenerals, std::move(info));
}

// The oldest comes first, so shots are created in the order in which they were added.
std::shared_ptr<ShotGeneralInfo> ZQ_GameContain::GetShotGeneral() {
  REPLACEABLE(this);
  return m_queShotGenerals.Pop();
}

void ZQ_GameContain::ReturnShotGeneral(std::shared_ptr<ShotGeneralInfo> info) {
  REPLACEABLE(this, info);
  Enqueue(m_queIdleShotGenerals, std::move(info));
}

void ZQ_GameContain::ClearShotGeneral() {
  REPLACEABLE(this);
  m_queShotGenerals.Clear();
}

std::shared_ptr<NetGeneralInfo> ZQ_GameContain::GetIdleNetGeneral() {
  REPLACEABLE(this);
  return TakeIdle(m_queIdleNetGenerals);
}

void ZQ_GameContain::AddNetGeneral(std::shared_ptr<NetGeneralInfo> info) {
  REPLACEABLE(this, info);
  Enqueue(m_queNetGenerals, std::move(info));
}

std::shared_ptr<NetGeneralInfo> ZQ_GameContain::GetNetGeneral() {
  REPLACEABLE(this);
  return m_queNetGenerals.Pop();
}

void ZQ_GameContain::ReturnNetGeneral(std::shared_ptr<NetGeneralInfo> info) {
  REPLACEABLE(this, info);
  Enqueue(m_queIdleNetGenerals, std::move(info));
}

// Affects only nets not yet created; records that a container has already popped are still its own
// to return.
void ZQ_GameContain::ClearNetGeneral() {
  REPLACEABLE(this);
  m_queNetGenerals.Clear();
}

std::shared_ptr<PropGeneralInfo> ZQ_GameContain::GetIdlePropGeneral() {
  REPLACEABLE(this);
  return TakeIdle(m_queIdlePropGenerals);
}

void ZQ_GameContain::AddPropGeneralInfo(std::shared_ptr<PropGeneralInfo> info) {
  REPLACEABLE(this, info);
  Enqueue(m_quePropGenerals, std::move(info));
}

std::shared_ptr<PropGeneralInfo> ZQ_GameContain::GetPropGeneralInfo() {
  REPLACEABLE(this);
  return m_quePropGenerals.Pop();
}

void ZQ_GameContain::ReturnPropGeneral(std::shared_ptr<PropGeneralInfo> info) {
  REPLACEABLE(this, info);
  Enqueue(m_queIdlePropGenerals, std::move(info));
}

// There is no idle queue for these, so the caller brings its own record, and nothing keeps it once
// its reader lets go.
void ZQ_GameContain::AddSupportGeneralInfo(std::shared_ptr<SupportGeneralInfo> info) {
  REPLACEABLE(this, info);
  Enqueue(m_queSupportGenerals, std::move(info));
}

std::shared_ptr<SupportGeneralInfo> ZQ_GameContain::GetSupportGeneralInfo() {
  REPLACEABLE(this);
  return m_queSupportGenerals.Pop();
}

void ZQ_GameContain::ClearSupportGeneralInfo() {
  REPLACEABLE(this);
  m_queSupportGenerals.Clear();
}

void ZQ_GameContain::AddReward(int propId, int propNum, float x, float y, float z) {
  REPLACEABLE(this, propId, propNum, x, y, z);
  // Takes the same way as any other drop, so the reward appears with the next step of the drop
  // container, not at once.
  const std::shared_ptr<PropGeneralInfo> drop = GetIdlePropGeneral();
  drop->position = {x, y, z};
  drop->iPos = room::OwnSeat();
  drop->iPropId = propId;
  drop->iPropNum = propNum;
  drop->iBetValue = 1;
  drop->iShotId = kRewardShotId;
  // Worked out from the item and its number, as the record has just been reset and holds no kind
  // yet.
  drop->m_iExtraData = DisplayKindOfReward(propId, propNum);
  AddPropGeneralInfo(drop);
}

Ref<GameObject> ZQ_GameContain::GetGameObject(const std::string& key) {
  REPLACEABLE(this, key);
  if (key.empty()) return nullptr;
  // Creates an empty queue for a key that is new, even if no template turns out to exist.
  RingQueue<Ref<GameObject>>& idle = m_dicGOPool[key];
  while (!idle.Empty()) {
    if (const Ref<GameObject> object = idle.Pop()) return object;  // one may have gone with its parent
  }
  // An unknown key is passed over in silence, so that the overload with a backup can try one name
  // after another. Only an asset that exists but isn't a template is logged as an error.
  if (!AssetsUtil::ContainsKey(key)) return nullptr;
  if (const auto source = std::dynamic_pointer_cast<Template>(AssetsUtil::GetAsset(key))) return Instantiate(source);
  Log::Error("GetGameObject:{}", key);
  return nullptr;
}

Ref<GameObject> ZQ_GameContain::GetGameObject(const std::string& key, const std::string& backup) {
  REPLACEABLE(this, key, backup);
  const Ref<GameObject> object = GetGameObject(key);
  // The backup is looked up only when the first key gave nothing, and an empty backup ends in an
  // empty result.
  return object ? object : GetGameObject(backup);
}

// The key decides who gets the object next, so it must be one whose takers expect this kind of
// object.
void ZQ_GameContain::ReturnGameObject(const std::string& key, Ref<GameObject> object, bool bActive) {
  REPLACEABLE(this, key, object, bActive);
  RingQueue<Ref<GameObject>>& idle = m_dicGOPool[key];
  if (!object) return;
  // Taking an object doesn't switch it on again, so the taker has to do that unless it was
  // returned active.
  if (!bActive) object->SetActive(false);
  idle.Push(object);
}

std::shared_ptr<ZQ_SingleGold> ZQ_GameContain::GetSingleGold(SingleGoldType type) {
  REPLACEABLE(this, type);
  Queue<ZQ_SingleGold>& idle = m_dicSingleGoldPool[type];
  // The type matters only for a new one; an idle one already has it, being sorted by it.
  return idle.Empty() ? std::make_shared<ZQ_SingleGold>(type) : idle.Pop();
}

void ZQ_GameContain::ReturnSingleGold(std::shared_ptr<ZQ_SingleGold> gold) {
  REPLACEABLE(this, gold);
  // Sorted by the gold's own type, so it mustn't change while the gold is in use, or the gold
  // would end up among others.
  if (gold) m_dicSingleGoldPool[gold->m_eGoldType].Push(gold);
}

std::shared_ptr<ZQ_SingleBomb> ZQ_GameContain::GetSingleBomb(SingleBombType type) {
  REPLACEABLE(this, type);
  Queue<ZQ_SingleBomb>& idle = m_dicSingleBombPool[type];
  return idle.Empty() ? std::make_shared<ZQ_SingleBomb>(type) : idle.Pop();
}

void ZQ_GameContain::ReturnSingleBomb(std::shared_ptr<ZQ_SingleBomb> bomb) {
  REPLACEABLE(this, bomb);
  if (bomb) m_dicSingleBombPool[bomb->m_eBombType].Push(bomb);
}

// Only forgets the idle ones and destroys no scene object itself. Something still in use can be
// returned afterwards and starts a new queue.
void ZQ_GameContain::ClearObjectPool() {
  REPLACEABLE(this);
  TransforUtil::ClearMap();
  m_dicGOPool.clear();
  m_dicSingleGoldPool.clear();
  m_dicSingleBombPool.clear();
}
