/*
 * Carries a fish through its lives: SetFishInfo resets it for a new one, BindFishGo attaches the
 * template, and Update and LogicUpdate drive first the components and then the state machine.
 * Changes of phase go through SetFishStatus, which looks up the node for a status in the map built
 * by Awake. The object is kept when a life ends, so whatever belongs to one life has to be cleared
 * or overwritten in SetFishInfo. KillEntity is the end of the component itself.
 */
#include "room/fish/entity/ComponentFish.h"

#include <algorithm>

#include "data/tables/TbFishBaseConfig.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/ClassInfo.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameFishData.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/camera/CameraService.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/entity/FishBuffUpdater.h"
#include "room/fish/entity/FishBuffs.h"
#include "room/fish/entity/FishDeadStates.h"
#include "room/fish/render/FishRenderer.h"
#include "room/fish/tracks/TrackFollower.h"
#include "room/schedule/FishGeneralInfo.h"

namespace {

template <class Node>
void Fill(std::shared_ptr<IFishStateNode>& slot) {
  // A node that a subclass has already chosen stays.
  if (!slot) slot = std::make_shared<Node>();
}

std::string NameOf(FishStatus status) {
  const EnumInfo::Item* item = EnumInfo::Find("FishStatus")->FindItem(status);
  // A value the enum table doesn't know is given as its number, so the error text can still be
  // built.
  return item ? item->name : std::to_string(status);
}

}  // namespace

void DefaultFishStateDefine::CheckState() {
  REPLACEABLE(this);
  Fill<DefaultFishStateLoading>(LoadingState);
  Fill<DefaultFishStateEnterScreen>(EnterScreenState);
  Fill<DefaultFishStateNormal>(NormalState);
  Fill<DefaultFishStateLeaveScreen>(LeaveScreenState);
  Fill<DefaultFishStateDead>(DeadState);
  Fill<DefaultFishStateRecycle>(RecycleState);
}

void DefaultFishStateDefine::AddState(FishStateMachine& machine) {
  REPLACEABLE(this, machine);
  // Both this and GetStatusNameMap fill the slots first, so either may be called first. The second
  // call finds them full and works with the same nodes.
  CheckState();
  for (const auto& node : {LoadingState, EnterScreenState, NormalState, LeaveScreenState, DeadState, RecycleState}) {
    machine.AddNode(node);
  }
}

DefaultFishStateDefine::StatusNames DefaultFishStateDefine::GetStatusNameMap() {
  REPLACEABLE(this);
  CheckState();
  const auto name = FishStateMachine::NameOf;
  return {{LOADING, name(*LoadingState)},           {ENTER_SCREEN_STATUS, name(*EnterScreenState)},
          {NORMAL_FISH_STATUS, name(*NormalState)}, {FISH_OUT_BOARD_STATUS, name(*LeaveScreenState)},
          {DEAD_FISH_STATUS, name(*DeadState)},     {FISH_DESTROY_STATUS, name(*RecycleState)}};
}

void ComponentFish::Awake() {
  REPLACEABLE(this);
  _stateMachine.Owner = this;
  DefaultFishStateDefine states = ChooseStates();
  states.AddState(_stateMachine);
  // Taken from the same define that filled the machine, so each name in the map belongs to a node
  // the machine has.
  _stateNameMap = states.GetStatusNameMap();
}

DefaultFishStateDefine ComponentFish::GetStateDefine() {
  REPLACEABLE(this);
  return {};
}

void ComponentFish::OnPlayFishStateMachine() { REPLACEABLE(this); }

bool ComponentFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  _extraDropInfo.clear();
  _extraMoney = 0;
  gameObject->SetActive(true);
  gameObject->SetParent(&parentObj, Keep::Local);
  gameObject->ResetLocal();
  // The object is already active here, so it is kept out of view until something gives it a real
  // place.
  gameObject->SetLocalPosition(kOutOfSight);
  const int type = fishGeneralInfo.iFishType;
  // The data and the table are set before the components are reset and the loading node is
  // entered, since GetSpeed and Hit, among others, read them.
  _entityData = {type, TbFishBaseConfig::Instance->GetFishGoldNum(type), fishGeneralInfo.iMainID,
                 fishGeneralInfo.iSubID};
  _tableItem = GDUtil::GameTableItem();
  ResetComponents(fishGeneralInfo);
  // A change of status only counts if it differs from the last one. The field starts as
  // NORMAL_FISH_STATUS, so LOADING is a real change in the first life too.
  Status(LOADING);
  OnPlayFishStateMachine();
  return true;
}

void ComponentFish::ResetComponents(const FishGeneralInfo& fishGeneralInfo) {
  for (const auto& component : GetFishComponents()) component->OnFishResetInfo(*this, fishGeneralInfo);
}

void ComponentFish::BindFishGo(GameObject& fishGo) {
  REPLACEABLE(this, fishGo);
  _prefabNode = &fishGo;
  _prefabInfo = fishGo.Get<IFishPrefabInfo>();
  _fishRenderer = fishGo.GetOrAdd<DefaultFishRenderer>();
  _fishRenderer->Init(*this);
  // The components are told last because they reach the template through the fish:
  // FishAnimatorController, for one, asks for GetFishPrefabInfo in this call.
  for (const auto& component : GetFishComponents()) component->OnFishLoaded();
}

Object* ComponentFish::FishComponentAt(int index) {
  const FishComponents& components = GetFishComponents();
  // An index past the end gives null, and so does a component that isn't an Object.
  return index < std::ssize(components) ? dynamic_cast<Object*>(components[index].get()) : nullptr;
}

// The status is noted first, since entering a node may lead straight on to the next.
void ComponentFish::SetFishStatus(FishStatus targetState) {
  REPLACEABLE(this, targetState);
  const bool isOver = _status == DEAD_FISH_STATUS || _status == FISH_DESTROY_STATUS;
  // Setting the current status again does nothing, so its node isn't entered twice.
  if (targetState == _status || (targetState == FISH_OUT_BOARD_STATUS && isOver)) return;
  const auto node = std::ranges::find_if(_stateNameMap, [=](const auto& pair) { return pair.first == targetState; });
  if (node == _stateNameMap.end()) {
    // Thrown before anything is changed, so the fish goes on in the status it had.
    throw std::invalid_argument(fmt::format("targetState:{0} is not a valid fish status", NameOf(targetState)));
  }
  _status = targetState;
  // The first status of all has to start the machine; later ones switch from the node that is
  // running.
  _stateMachine.CurrentNode().empty() ? _stateMachine.Run(node->second) : _stateMachine.ChangeState(node->second);
  // Asks the parameter and not _status, which a nested change may have moved on by now. If
  // entering one node leads to FISH_DESTROY_STATUS, the inner call ends the life and the outer one
  // doesn't end it again.
  if (targetState == FISH_DESTROY_STATUS) life.End();
}

void ComponentFish::Update() {
  REPLACEABLE(this);
  for (const auto& component : GetFishComponents()) component->OnMonoUpdate();
  _stateMachine.MonoUpdate();
  // The wanted state is kept in the fish and handed over here, so it can be set before there is a
  // renderer. Equal states are skipped.
  if (_fishRenderer && _fishRenderer->GetCurrentState() != rendererState_)
    _fishRenderer->SetRenderState(rendererState_);
  // Comes last so that the points take in any movement made by the components and nodes in this
  // frame.
  ProjectOutline();
}

void ComponentFish::ProjectOutline() {
  const Ref<Camera> camera = CameraService::MainCamera();
  // Without a template or a camera the points of the last projection stay as they are.
  if (!_prefabInfo || !camera) return;
  const IFishCollisionInfo& outline = *_prefabInfo->GetInfo<IFishCollisionInfo>();
  _lisCollisionPoint.resize(outline.GetCollisionPointCount());
  for (int i = 0; i < std::ssize(_lisCollisionPoint); ++i) {
    const Vec3 pixel = camera->WorldToScreenPoint(outline.GetCollisionPointPos(i));
    // Screen pixels as whole numbers, in the order of the template's points.
    _lisCollisionPoint[i] = {ToInt(pixel.x), ToInt(pixel.y)};
  }
}

void ComponentFish::LogicUpdate() {
  REPLACEABLE(this);
  for (const auto& component : GetFishComponents()) component->OnLogicUpdate();
  _stateMachine.LogicUpdate();
}

void ComponentFish::Hit() {
  REPLACEABLE(this);
  if (_status != NORMAL_FISH_STATUS) return;
  // A paused fish shows no flash, even though its status may still be normal.
  if (_tableItem->m_fishSpeStatusData->GetPause(_entityData.MainID, _entityData.SubID)) return;
  if (auto* buffs = GetFishComponent<IFishBuffUpdater>()) buffs->AddBuff<HitBuff>();
}

void ComponentFish::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  // A second call for the same death ends here, so neither the money nor the record of the kill is
  // taken twice.
  if (_status == DEAD_FISH_STATUS) return;
  gameObject->SetActive(true);  // it may have finished leaving in this very step, and a death needs frames
  // Noted before the status changes, so that the dead node can already read it through
  // GetExtraMoney.
  _extraMoney = iExtraMoney;
  Status(DEAD_FISH_STATUS);
  RecordDeadInfo();
}

void ComponentFish::RecordDeadInfo() {
  REPLACEABLE(this);
  RecordKillOf(*this);
}

void ComponentFish::LateHandleDrop() {
  REPLACEABLE(this);
  DropItemsOf(*this, Vec3(0));
}

void ComponentFish::KillEntity() {
  REPLACEABLE(this);
  // The life ends first, then the components let go while the fish still exists, and only then is
  // the component destroyed. Reaching FISH_DESTROY_STATUS, by contrast, leaves the component there
  // for another life.
  life.EndNow();
  for (const auto& component : GetFishComponents()) component->OnDestroy();
  DestroyComponent();
}

uint32_t ComponentFish::TotalBet() const {
  REPLACEABLE(this);
  return m_iTotalBet;
}

void ComponentFish::TotalBet(uint32_t bet) {
  REPLACEABLE(this, bet);
  m_iTotalBet = bet;
}

int ComponentFish::ShotBet() const {
  REPLACEABLE(this);
  return m_ShotBet;
}

void ComponentFish::ShotBet(int bet) {
  REPLACEABLE(this, bet);
  m_ShotBet = bet;
}

bool ComponentFish::IsLocalFish() const {
  REPLACEABLE(this);
  return isLocal_;
}

void ComponentFish::IsLocalFish(bool local) {
  REPLACEABLE(this, local);
  isLocal_ = local;
}

int64_t ComponentFish::LastBetValue() const {
  REPLACEABLE(this);
  return _lastBetValue;
}

void ComponentFish::LastBetValue(int64_t bet) {
  REPLACEABLE(this, bet);
  _lastBetValue = bet;
}

Ref<ZQ_GameTableItem> ComponentFish::TableItem() const {
  REPLACEABLE(this);
  return _tableItem;
}

void ComponentFish::TableItem(Ref<ZQ_GameTableItem> table) {
  REPLACEABLE(this, table);
  _tableItem = table;
}

int ComponentFish::DeadPos() const {
  REPLACEABLE(this);
  return _lastPos;
}

void ComponentFish::DeadPos(int seat) {
  REPLACEABLE(this, seat);
  _lastPos = seat;
}

FishStatus ComponentFish::Status() const {
  REPLACEABLE(this);
  return _status;
}

void ComponentFish::Status(FishStatus status) {
  REPLACEABLE(this, status);
  SetFishStatus(status);
}

FishRendererStates ComponentFish::RendererState() const {
  REPLACEABLE(this);
  return rendererState_;
}

void ComponentFish::RendererState(FishRendererStates state) {
  REPLACEABLE(this, state);
  // Only notes the wish. The renderer follows at the next Update.
  rendererState_ = state;
}

Ref<GameObject> ComponentFish::GetRootNode() const {
  REPLACEABLE(this);
  return gameObject;
}

Ref<GameObject> ComponentFish::GetPrefabNode() const {
  REPLACEABLE(this);
  return _prefabNode;
}

Ref<IFishPrefabInfo> ComponentFish::GetFishPrefabInfo() {
  REPLACEABLE(this);
  return _prefabInfo;
}

FishEntityData ComponentFish::GetFishEntityData() const {
  REPLACEABLE(this);
  return _entityData;
}

int64_t ComponentFish::GetExtraMoney() const {
  REPLACEABLE(this);
  return _extraMoney;
}

void ComponentFish::AddExtraDrop(const LogicFishExtraDropInfo& drop) {
  REPLACEABLE(this, drop);
  _extraDropInfo.push_back(drop);
}

std::vector<LogicFishExtraDropInfo>& ComponentFish::GetExtraDropList() {
  REPLACEABLE(this);
  // This is the list itself, so callers can alter its entries. It is emptied at the start of the
  // next life.
  return _extraDropInfo;
}

void ComponentFish::HandleDropByLocal(int64_t iExtraMoney, int numbFishMainId) {
  REPLACEABLE(this, iExtraMoney, numbFishMainId);
}

const CollisionOutline& ComponentFish::GetCollision() {
  REPLACEABLE(this);
  // As of the last projection in Update, so it can be a frame old.
  return _lisCollisionPoint;
}

bool ComponentFish::CanBeLocked() {
  REPLACEABLE(this);
  // False while the fish loads, enters, leaves or is dead.
  return _status == NORMAL_FISH_STATUS;
}

bool ComponentFish::CanBeExplosion() {
  REPLACEABLE(this);
  return _status == NORMAL_FISH_STATUS;
}

bool ComponentFish::NeedRound() {
  REPLACEABLE(this);
  return true;
}

float ComponentFish::GetSpeed() {
  REPLACEABLE(this);
  // The speed is kept by the table for the pair of IDs and not by the fish, so SetFishInfo must
  // have run first.
  return _tableItem->m_fishSpeStatusData->GetSpeed(_entityData.MainID, _entityData.SubID);
}
