/*
 * Turns spawn records into live fish. A record is copied out of its pooled object, held back if
 * its type has a configured delay, checked against early kills and room rules, and passed to
 * Launch, which takes an idle fish or makes a new one, sets it up and adds it to m_lisFishs. Local
 * records skip the kill list and the entry rules and go straight to Launch. Outside 3D rooms
 * Launch also keeps m_lisFishs in layer order, and the searches and exits work on that same list.
 * FishDead fills deadFish and Create uses it up, so a kill that arrives before its fish cancels
 * that fish.
 */
#include <algorithm>

#include "data/FishMetaInfo.h"
#include "data/config/ConfigManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/tables/Tables.h"
#include "engine/motion/Tweens.h"
#include "engine/reflect/ClassInfo.h"
#include "engine/reflect/Replaceable.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "models/room/FishSocket.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/ZQ_GameMain.h"
#include "room/bonus/firelord/ZQ_FireLordZhuaZhuaLePanel.h"
#include "room/bosses/floating/ZQ_HealthFloatFish.h"
#include "room/bosses/floating/ZQ_PufferKing.h"
#include "room/bosses/floating/Zq_GoldChanChuNew.h"
#include "room/bosses/timelines/ZQ_TimeLinePerformFish.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/coming/FishComingManager.h"
#include "room/fish/entity/ComponentFish.h"
#include "room/fish/kinds/ZQ_Egg.h"
#include "room/fish/kinds/ZQ_GroupFish.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/fish/tracks/ITrackUpdater.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

// Only records whose model isn't loaded count towards this, so one step may create many fish of
// loaded types.
constexpr int kMostNewModelsAStep = 3;
constexpr int kOldShowFish[] = {FishTypes::g_iBigOctopus, FishTypes::g_iGoldDragon, FishTypes::g_iMagicCattle,
                                FishTypes::g_iWealthGod, FishTypes::g_iGaintSeaHorse};
constexpr int kStandInForButterflyFish = 12;
// From here on, a thousand types are other fish with a health bar.
constexpr int kHealthFishBase = 2000;
// Exclusive, so the range covers 2000 to 2999.
constexpr int kHealthFishEnd = 3000;
constexpr int kMiddleLayer = 1;
constexpr float kMachineSpecialScale = 0.8f;
constexpr int kPreloadedRobotId = 5000;
constexpr int kSecretRealmOpen = 2;

// A fish that has lived longer than this would only be seen leaving.
constexpr int kLastFrameOfSmallSnake = 1700;
constexpr int kLastFrameOfBigSnake = 2200;
constexpr int kLastFrameOfKunOpera = 1499;

bool Lists(const auto& list, const auto& item) {
  return std::find(std::begin(list), std::end(list), item) != std::end(list);
}

// An entry with a value other than 1 counts as not loaded, just like a missing one.
bool IsModelLoaded(int fishType) {
  const auto found = ZQ_FishBase::resMap.find(fishType);
  return found != ZQ_FishBase::resMap.end() && found->second == 1;
}

// For a type that no class is registered for.
std::shared_ptr<IFishEntity> MakeWithoutClass(int fishType) {
  if (TbFishBaseConfig::Instance->IsPerformFish(fishType)) return std::make_shared<ZQ_TimeLinePerformFish>();
  return std::make_shared<ZQ_FishBase>();
}

// The copy must be taken before the record goes back, because the moved pointer can't be read
// afterwards and the record is no longer ours.
FishGeneralInfo CopyAndReturn(std::shared_ptr<FishGeneralInfo> record) {
  const FishGeneralInfo copy = *record;
  ZQ_GameContain::Instance()->ReturnFishGeneral(std::move(record));
  return copy;
}

// A component fish is free once nothing holds its life, and an older fish answers for itself. A
// fish of neither kind is free as long as it isn't null.
bool IsReusable(const Ref<IFishEntity>& fish) {
  if (const auto component = fish.As<ComponentFish>()) return !component->life.IsHeld();
  const Ref<ZQ_FishBase> older = fish.As<ZQ_FishBase>();
  return older ? older->IsReusable() : fish != nullptr;
}

void UndoSetUp(IFishEntity& fish) {
  if (auto* older = dynamic_cast<ZQ_FishBase*>(&fish)) return older->UndoSetUp();
  if (const Ref<GameObject> root = fish.GetRootNode()) root->Destroy();
}

void SetDepth(IFishEntity& fish, int depth) {
  if (auto* older = dynamic_cast<ZQ_FishBase*>(&fish)) return older->SetFishDepth(depth);
  if (ITrackUpdater* updater = fish.GetFishComponent<ITrackUpdater>()) updater->SetDepth(depth);
}

// The component is attached to a fresh node named after the type number. A registered class that
// isn't an IFishEntity ends in an exception and not in a null fish.
Ref<IFishEntity> MakeComponentFish(const FishMetaInfo& kind, int fishType) {
  const Ref<GameObject> node = GameObject::Create(std::to_string(fishType));
  if (auto* fish = dynamic_cast<IFishEntity*>(&node->Attach(CreateComponent(kind.ClassName())))) return fish;
  throw std::logic_error(kind.ClassName() + " is no fish");
}

// False as well while there is no room or no coming manager, so the caller then treats the fish as
// not queued.
bool IsBannerQueued(int fishType) {
  const auto main = ZQ_GameMain::GetInstance();
  return main && main->FishComingManager() && main->FishComingManager()->ContainsFishID(fishType);
}

}  // namespace

std::optional<FishGeneralInfo> ZQ_FishContain::TakeQueuedRecord() {
  std::shared_ptr<FishGeneralInfo> record = ZQ_GameContain::Instance()->GetFishGeneral();
  if (!record) return {};
  return CopyAndReturn(std::move(record));
}

void ZQ_FishContain::CreateQueuedFish() {
  // The loop ends when the queue is empty or after the third record with an unloaded model. With
  // seven loaded and two unloaded types waiting, all nine are taken in one step. A record that is
  // refused later still counts if its model wasn't loaded.
  for (int newModels = 0; newModels < kMostNewModelsAStep;) {
    std::optional<FishGeneralInfo> record = TakeQueuedRecord();
    if (!record) return;
    // Asked before the creation, which may itself change the answer.
    if (!IsModelLoaded(record->iFishType)) ++newModels;
    const bool comes = MayEnter(*record);  // asked first, since a boss that comes alone lets none in after it
    // CreateWhenDue stands first in the condition so that it runs even when the fish may not
    // enter. Create then still gets the chance to strike a matching early kill off deadFish.
    if (CreateWhenDue(*record, &ZQ_FishContain::Create) && comes) Announce(*record);
  }
}

// Takes over the record and returns it to the pool before any check, so an unknown type doesn't
// leak it. Local fish are made by AddLocalFishBase, so neither deadFish nor MayEnter can hold them
// back.
void ZQ_FishContain::CreateLocalFish(std::shared_ptr<FishGeneralInfo> record) {
  REPLACEABLE(this, record);
  if (!record) return;
  FishGeneralInfo copy = CopyAndReturn(std::move(record));
  if (!TbFishBaseConfig::Instance->ContainsFishByID(copy.iFishType)) {
    return Log::Error("要创建的本地鱼种不存在，fishType={}", copy.iFishType);
  }
  if (CreateWhenDue(copy, &ZQ_FishContain::AddLocalFishBase)) Announce(copy);
}

// Returns whether the fish is worth announcing. A delayed fish yields true before it exists, and
// its maker may still refuse it when the delay is over. Component fish are made at once even if
// their row has a delay.
bool ZQ_FishContain::CreateWhenDue(FishGeneralInfo& record, Maker make) {
  const auto row = TbFishBaseConfig::Instance->GetOrDefault(record.iFishType);
  if (row && row->DelayCreateTime > 0 && !IsComponentFish(record.iFishType)) {
    // The action keeps its own copy of the record, since the caller's is a local that is gone when
    // the delay ends. It is mutable because the makers take the record by a reference they may
    // write to.
    const Action later{this, [this, make, record]() mutable { (this->*make)(record); }};
    Tweens::Delay(row->DelayCreateTime, later).SetUnscaled().SetTarget(this);
    return true;
  }
  // The makers return nothing, so success is read from the list: if it grows from 12 to 13 the
  // fish came in, and if it stays at 12 it was refused or its set-up failed.
  const size_t fishBefore = m_lisFishs.size();
  (this->*make)(record);
  return m_lisFishs.size() > fishBefore;
}

// At once, even for a delayed fish: the delay is there for its banner.
void ZQ_FishContain::Announce(const FishGeneralInfo& record) {
  EventUtils::Dispatch(EventTypes::CreateFishEvent{record.iFishType, record.iMainID, record.iSubID});
}

// The filters for queued fish only. Whatever passes them still has to satisfy MayEnter in
// AddFishBase.
void ZQ_FishContain::Create(FishGeneralInfo& record) {
  REPLACEABLE(this, record);
  const int type = record.iFishType;
  // Type and both ids go into the comparison. The kill is removed when it matches, so it cancels
  // one record and a later fish with the same ids can come in.
  const auto kill = std::ranges::find(deadFish, FishInfo{type, record.iMainID, record.iSubID});
  if (kill != deadFish.end()) {
    deadFish.erase(kill);
    return;
  }
  // Subtracting the base catches the variants with a health bar: a type of 2000 + g_iGoldDragon is
  // dropped just as g_iGoldDragon is.
  if (IsOldShowFish(type) || IsOldShowFish(type - kHealthFishBase) || IsShieldFish(type)) return;
  if (ZQ_GlobalData::m_serverRoomType == ROOM_PLANE && type == FishTypes::g_iBigScreenBomb) return;
  // This writes to the caller's record, so a fish made at once is also announced as type 12.
  if (type == FishTypes::g_iButterflyFish) record.iFishType = kStandInForButterflyFish;
  AddFishBase(record);
}

bool ZQ_FishContain::IsOldShowFish(int fishType) {
  REPLACEABLE(fishType);
  return Lists(kOldShowFish, fishType);
}

// Works as a list of exceptions: with the flag set, each type that isn't listed is kept out, and
// with the flag clear none is.
bool ZQ_FishContain::IsShieldFish(int fishType) const {
  REPLACEABLE(this, fishType);
  return m_bShieldFish && !Lists(m_listUnShieldFishType, fishType);
}

// This list decides two things that must agree: such a fish is built as a component on a node, and
// it is never delayed.
bool ZQ_FishContain::IsComponentFish(int fishType) const { return Lists(_newFish, fishType); }

// The list changes its meaning with the mode. In show mode the result is true for types that
// aren't listed, otherwise for those that are.
bool ZQ_FishContain::TestHideFish(const FishGeneralInfo& record, const std::vector<int>& types, bool bShowMode) {
  REPLACEABLE(record, types, bShowMode);
  return bShowMode != Lists(types, record.iFishType);
}

void ZQ_FishContain::CheckNeedShowFishComingPanel(const FishGeneralInfo& record) {
  REPLACEABLE(record);
  EventTypes::ShowFishUIPanelEvent event;
  event.fishType = record.iFishType;
  EventUtils::Dispatch(event);
}

// Changes nothing, so it can be asked more than once for a record. Queued fish pass through it
// twice, once for the announcement and once in AddFishBase.
bool ZQ_FishContain::MayEnter(const FishGeneralInfo& record) const {
  if (m_bNeedStopFishCreate || (ZQ_GlobalData::s_bIsNewer && ZQ_GlobalData::needNewerGuider != 0)) return false;

  const int age = record.iNowFrameIndex;
  switch (record.iFishType) {
    case FishTypes::g_iSmallFlySnakeFish:
      // The small snake stays out while the big one is in the room. The age limit is inclusive:
      // frame 1700 still enters and 1701 doesn't.
      if (GetFishByTypeOne(FishTypes::g_iFlySnakeFish) || age > kLastFrameOfSmallSnake) return false;
      break;
    case FishTypes::g_iFlySnakeFish:
      Log::Info("BigSnakeNowFrame:{}", age);
      if (age > kLastFrameOfBigSnake) return false;
      break;
    case FishTypes::m_sc_iHDKunOpera:
      if (age > kLastFrameOfKunOpera) return false;
      break;
    case FishTypes::g_iFireLord:
      // Existing may give null when the panel isn't there, and then nothing holds the fish back.
      if (const auto game = ZQ_UIMediator::Instance()->Existing<ZQ_FireLordZhuaZhuaLePanel>();
          game && (game->IsClawShown() || game->IsBannerShown()))
        return false;
      break;
  }

  const Ref<ZQ_GameTableItem> table = GDUtil::GameTableItem();
  const bool in3D = ZQ_GlobalData::Is3DRoom();
  // In 3D rooms forest energy fish need a scene status of 2 or more. At 0 or 1 they are refused,
  // while other types go on to the boss check.
  if (in3D && globalParam->IsForestEnergyFish(record.iFishType) && table->m_iSpecialSceneStatus < kSecretRealmOpen) {
    return false;
  }
  // A boss status above 0 closes 3D and energy rooms to newcomers of every type. Other rooms
  // ignore it.
  return table->m_iSpecialBossStatus <= 0 || !(in3D || ZQ_GlobalData::IsEnergyRoom());
}

void ZQ_FishContain::AddFishBase(FishGeneralInfo& record) {
  REPLACEABLE(this, record);
  if (MayEnter(record)) Launch(record, false);
}

void ZQ_FishContain::AddLocalFishBase(FishGeneralInfo& record) {
  REPLACEABLE(this, record);
  Launch(record, true);
}

void ZQ_FishContain::Launch(const FishGeneralInfo& record, bool local) {
  const Ref<IFishEntity> fish = TakeIdleOrNew(record.iFishType);
  // Set on each launch and before SetFishInfo, because a reused fish may still carry the flag from
  // its earlier life.
  fish->IsLocalFish(local);
  // A fish whose set-up fails never reaches m_lisFishs, so no search finds it and no event is
  // raised for it.
  if (!fish->SetFishInfo(record, LayerFor(record.iFishType))) {
    UndoSetUp(*fish);
    // Undoing the set-up destroys the root node of a component fish, and the fish may go with it.
    // Only one that is still there is kept for reuse.
    if (fish) m_dicIdleFishBase[record.iFishType].push_back(fish);
    return;
  }
  // Appended at the end because SortByLayer takes the last entry for the new one.
  m_lisFishs.push_back(fish);
  if (!ZQ_GlobalData::Is3DRoom()) SortByLayer();

  const int type = fish->GetFishEntityData().FishID;
  TellIfItHasAShow(type, true);
  if (ZQ_GameGlobalParam::CheckIsMachineSpeFish(record.iFishType)) {
    fish->GetRootNode()->SetLocalScale(Vec3(kMachineSpecialScale));
  }
  // For a server fish the event is left out while the coming manager has its type queued. A local
  // fish doesn't wait for that queue.
  if (IsAnnouncedByRoom(type) && (local || !IsBannerQueued(type))) {
    room::Raise(SPE_FISH_COMING, record.iFishType);
  }
  if (CountsAsAwardFish(*fish, type)) ++GDUtil::GameTableItem()->m_iCurAwardFishNum;
}

// A special fish of this room that has no banner of its own.
bool ZQ_FishContain::IsAnnouncedByRoom(int fishType) const {
  if (fishType == 0 || TbFishComingConfig::Instance->ContainsKey(fishType)) return false;
  const auto room = ZQ_RoomProfiles::GetRoomAttri(globalParam->m_iRoomType);
  return room && Lists(room->m_listSpeFishId, fishType);
}

// Looks for the first idle fish of exactly this type and makes a new one if none is free. The one
// found leaves the idle list at once, so it can't be handed out twice.
Ref<IFishEntity> ZQ_FishContain::TakeIdleOrNew(int fishType) {
  FishList& idle = m_dicIdleFishBase[fishType];
  const auto found = std::ranges::find_if(idle, [this](const Ref<IFishEntity>& fish) {
    // A fish whose drops are still to come isn't reused, or it would drop those of its new life.
    return IsReusable(fish) && !Lists(m_listWaitDropFishInfo, fish);
  });
  if (found == idle.end()) return GetFishClass(fishType);
  const Ref<IFishEntity> fish = *found;
  idle.erase(found);
  return fish;
}

// The family comes first, then the registered class, then the plain fallback. A type that belongs
// to a family therefore never uses its registered class.
Ref<IFishEntity> ZQ_FishContain::GetFishClass(int fishType) {
  REPLACEABLE(this, fishType);
  std::shared_ptr<IFishEntity> fish = MakeByFamily(fishType);
  if (!fish) {
    const FishMetaInfo* registered = ConfigManager::Instance()->GetFishClassTypeByID(fishType);
    // Leaves before owned_ is filled, since this fish is a component that belongs to its node and
    // has no shared pointer.
    if (registered && IsComponentFish(fishType)) return MakeComponentFish(*registered, fishType);
    fish = registered ? registered->Make() : MakeWithoutClass(fishType);
  }
  // The caller gets a Ref made from the plain pointer. The shared pointer is kept here so that the
  // fish doesn't end with this function.
  owned_.push_back(fish);
  return fish.get();
}

// Null for a type that is of none of the families.
std::shared_ptr<IFishEntity> ZQ_FishContain::MakeByFamily(int fishType) const {
  if (fishType == kHealthFishBase + FishTypes::g_iHermitCrab) {
    return std::make_shared<Zq_GoldChanChuNew>();
  }
  if (fishType == kHealthFishBase + FishTypes::g_iPufferKing && !ZQ_GlobalData::IsSuperRoom()) {
    return std::make_shared<ZQ_PufferKing>();
  }
  if (fishType >= kHealthFishBase && fishType < kHealthFishEnd) return std::make_shared<ZQ_HealthFloatFish>();
  if (globalParam->IsFishGroup(fishType)) return std::make_shared<ZQ_GroupFish>();
  if (globalParam->IsFishEgg(fishType)) return std::make_shared<ZQ_Egg>();
  return nullptr;
}

int ZQ_FishContain::GetFishOldLayer(int fishType) {
  REPLACEABLE(fishType);
  const auto row = TbFishBaseConfig::Instance->GetOrDefault(fishType);
  return row ? row->OldLayer : 0;
}

GameObject& ZQ_FishContain::LayerFor(int fishType) const {
  // The layer is unsigned, so a negative OldLayer turns into a huge number and falls back to layer
  // 0 like one that is too large. With three containers, 5 and -1 both give 0. There must be at
  // least one container, or at() throws.
  const size_t layer = ZQ_GlobalData::Is3DRoom() ? GetFishOldLayer(fishType) : kMiddleLayer;
  return *m_lisFishContains.at(layer < m_lisFishContains.size() ? layer : 0);
}

// For older fish a swim layer of Bottom or Top overrides the table with its lowest or highest key.
// The rest use OrderLayer, or 1 if they have no row.
int ZQ_FishContain::FishLayerCompKeySelect(IFishEntity& fish) {
  REPLACEABLE(fish);
  if (auto* older = dynamic_cast<ZQ_FishBase*>(&fish)) {
    const auto layer = older->GetSwimLayer();
    if (layer == TbFishBaseConfig::FishLayer::Bottom) return TbFishBaseConfig::GetMinLayerOfFish();
    if (layer == TbFishBaseConfig::FishLayer::Top) return TbFishBaseConfig::GetMaxLayerOfFish();
  }
  const auto row = TbFishBaseConfig::Instance->GetOrDefault(fish.GetFishEntityData().FishID);
  return row ? row->OrderLayer : 1;
}

// A fish keeps its layer while it lives, so the others are in order already.
void ZQ_FishContain::SortByLayer() {
  const auto keyOf = [](const Ref<IFishEntity>& fish) { return FishLayerCompKeySelect(*fish); };
  const auto newest = m_lisFishs.end() - 1;
  const auto place = std::ranges::upper_bound(m_lisFishs.begin(), newest, keyOf(*newest), std::greater(), keyOf);
  std::rotate(place, newest, m_lisFishs.end());
  // Everything behind the newcomer has moved by one, so the depths are dealt out again from 1. The
  // highest key gets the smallest depth.
  for (size_t i = 0; i < m_lisFishs.size(); ++i) SetDepth(*m_lisFishs[i], i + 1);
}

void ZQ_FishContain::PrepareCreateFish() {
  REPLACEABLE(this);
  TbFishBaseConfig& catalogue = *TbFishBaseConfig::Instance;
  if (ZQ_GlobalData::IsRongYanRoom() && catalogue.ContainsFishByID(FishTypes::g_iFireLord)) {
    // The body is loaded and handed straight to the pool under its path, so no fish is created for
    // it.
    ZQ_GameContain::Instance()->ReturnGameObject(ZQ_FishBase::GetFishPath(FishTypes::g_iFireLord),
                                                 ZQ_FishBase::PreloadFishBody(FishTypes::g_iFireLord));
  }
  if (globalParam->m_iRoomType == ROOM_MACHINE && catalogue.ContainsFishByID(FishTypes::g_iMachineRobotFish))
    PreloadRobot();
}

// A robot that sees the flag only loads its model. The next step makes it idle, ready for the real one.
void ZQ_FishContain::PreloadRobot() {
  // A robot that is already live makes the preload needless, and it would also be the one found
  // and destroyed below.
  if (GetFishByTypeOne(FishTypes::g_iMachineRobotFish)) return;
  FishGeneralInfo record{.iFishType = FishTypes::g_iMachineRobotFish, .iMainID = kPreloadedRobotId};
  globalParam->m_bIsPreloadingModel = true;
  AddFishBase(record);
  globalParam->m_bIsPreloadingModel = false;  // a robot that was refused has left it set
  // Null if the robot was refused or its set-up failed, and then there is nothing to take down.
  if (const auto robot = GetFishByTypeOne(FishTypes::g_iMachineRobotFish).As<ZQ_FishBase>()) {
    robot->m_fishStatus = FISH_DESTROY_STATUS;
    robot->Destory();
  }
}
