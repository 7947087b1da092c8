/*
 * Carries a component fish from loading through its entrance, swimming and exit to its recycling.
 * The nodes don't name one another: on entry a node sets the status that belongs to it, and when
 * its phase is over it sets the next one on the fish. Phases are timed in seconds through the
 * shared _currentTime or read from the fish's position on its track. The exits put the timers back
 * to zero, because a node can be entered again.
 */
#include "room/fish/entity/FishStates.h"

#include "assets/PrefabAssetRef.h"
#include "data/tables/TbFishBaseConfig.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "events/EventTypes.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/entity/ComponentFish.h"
#include "room/fish/entity/FishAnimatorController.h"
#include "room/fish/entity/FishBuffUpdater.h"
#include "room/fish/render/FishRenderer.h"
#include "room/fish/tracks/ITrackUpdater.h"

namespace {

constexpr float kFadeSeconds = 0.3f;
// In track frames, not seconds: a track of 100 frames that isn't a cycle is left at frame 94.
constexpr int kFadeSteps = 6;

std::shared_ptr<FishBaseConfig> RowOf(const IFishEntity& fish) {
  return TbFishBaseConfig::Instance->GetOrDefault(fish.GetFishEntityData().FishID);
}

void RemoveAllBuffs(IFishEntity& fish) {
  if (auto* buffs = fish.GetFishComponent<IFishBuffUpdater>()) buffs->RemoveAllBuff();
}

template <class Part>
Part& PartOf(IFishEntity& fish) {
  if (Part* part = fish.GetFishComponent<Part>()) return *part;
  throw std::logic_error("the fish has no " + TypeName(typeid(Part)));
}

}  // namespace

void FishStateNode::OnCreate(FishStateMachine& machine) {
  REPLACEABLE(this, machine);
  // The machine's owner must be set before nodes are added, as it is read only here.
  _fish = machine.Owner.As<ComponentFish>();
}

void FishStateNode::OnLogicUpdate() { REPLACEABLE(this); }

void FishStateNode::OnMonoUpdate() { REPLACEABLE(this); }

void FishStateNode::OnExit() {
  REPLACEABLE(this);
  // An override in a state that uses HasLasted must reset this too, or the next entry starts with
  // the old time.
  _currentTime = 0;
}

ITrackUpdater& FishStateNode::Track() const { return PartOf<ITrackUpdater>(*_fish); }

IFishAnimatorController& FishStateNode::Animator() const { return PartOf<IFishAnimatorController>(*_fish); }

float FishStateNode::SecondsOnTrack() const { return Track().GetCurrentFrame() * kRoomStepSeconds; }

float FishStateNode::CreationDelay() const {
  const auto row = RowOf(*_fish);
  return row ? row->DelayCreateTime : 0;
}

// Each call adds a frame's time, so a state may call it just once per update.
bool FishStateNode::HasLasted(float seconds) { return (_currentTime += Clock::Delta()) >= seconds; }

void DefaultFishStateLoading::OnEnter() {
  REPLACEABLE(this);
  const int type = _fish->GetFishEntityData().FishID;
  _delayTime = CreationDelay();
  _fish->Status(LOADING);
  // A body left from an earlier life is used again and only hidden; otherwise the load starts now
  // and is finished later.
  if (const Ref<GameObject> body = _fish->GetPrefabNode()) {
    body->SetActive(false);
  } else {
    _fishAssetHandle = AssetHandle::LoadAsync(fmt::format("{}_prefab", type), AssetKind::Of<Template>());
  }
  // Time already spent on the track counts towards the delay: with a delay of 2 s and a track at
  // 0.5 s, 1.5 s remain. If nothing remains, the fish enters at once and no banner event is sent.
  _currentTime = SecondsOnTrack();
  if (_currentTime >= _delayTime) return EnterScreen();
  EventUtils::Dispatch(EventTypes::ShowFishUIPanelEvent{.fishType = type});
}

void DefaultFishStateLoading::OnMonoUpdate() {
  REPLACEABLE(this);
  // Taken first, so the delay runs on while the asset still loads.
  const bool due = HasLasted(_delayTime);
  if (_fishAssetHandle && _fishAssetHandle->IsDone()) {
    OnPrefabLoaded();
    if (const Ref<GameObject> body = _fish->GetPrefabNode()) body->SetActive(false);
  }
  if (due) EnterScreen();
}

void DefaultFishStateLoading::EnterScreen() {
  // Waits for a load that is still going; if there is no body even then, the fish is destroyed
  // instead of shown.
  OnPrefabLoaded();
  _fish->Status(_fish->GetPrefabNode() ? ENTER_SCREEN_STATUS : FISH_DESTROY_STATUS);
}

void DefaultFishStateLoading::OnExit() {
  REPLACEABLE(this);
  OnPrefabLoaded();
  if (const Ref<GameObject> body = _fish->GetPrefabNode()) body->SetActive(true);
  _currentTime = 0;
}

// Waits for the load if it must.
void DefaultFishStateLoading::OnPrefabLoaded() {
  REPLACEABLE(this);
  // Taking the handle out makes later calls return at once, so one load makes no more than one
  // body.
  const std::shared_ptr<AssetHandle> handle = std::exchange(_fishAssetHandle, nullptr);
  if (!handle || _fish->GetPrefabNode()) return;
  handle->Complete();
  const auto source = std::dynamic_pointer_cast<Template>(handle->GetAsset());
  if (!source) return Log::Error("fish {} has no template", _fish->GetFishEntityData().FishID);
  const Ref<GameObject> body = source->Instantiate(_fish->GetRootNode());
  body->SetLocalPosition(Vec3(0));
  body->SetLocalEuler(Vec3(0));
  body->Add<PrefabAssetRef>()->SetPrefabAssetRef(handle);
  if (!body->Get<IFishPrefabInfo>()) body->Add<FishPrefabInfo>();
  _fish->BindFishGo(*body);
}

void DefaultFishStateEnterScreen::OnEnter() {
  REPLACEABLE(this);
  _fish->Status(ENTER_SCREEN_STATUS);
  _fish->RendererState(FishRendererStates::FadeIn);
}

void DefaultFishStateEnterScreen::OnMonoUpdate() {
  REPLACEABLE(this);
  if (HasLasted(kFadeSeconds)) _fish->Status(NORMAL_FISH_STATUS);
}

void DefaultFishStateNormal::OnEnter() {
  REPLACEABLE(this);
  _fish->Status(NORMAL_FISH_STATUS);
  _fish->RendererState(FishRendererStates::Normal);
  Animator().PlaySwimAnim();
  _standByMaxDuration = Animator().GetStandByAnimMaxDuration();
  const auto row = RowOf(*_fish);
  _startCheckStandByTime = row ? row->ConvertAnimTime * kRoomStepSeconds : 0;
}

void DefaultFishStateNormal::OnLogicUpdate() {
  REPLACEABLE(this);
  const ITrackUpdater& track = Track();
  // A cycle track has no end to wait for, so such a fish leaves when the table's status says that
  // all fish leave.
  const bool leaves = track.IsCycleTrack() ? _fish->TableItem()->m_screenStatus == ZQ_GameTableItem::ALL_FISH_LEAVE
                                           : track.GetCurrentFrame() >= track.GetTotalFrames() - kFadeSteps;
  if (leaves) _fish->Status(FISH_OUT_BOARD_STATUS);
}

void DefaultFishStateNormal::OnMonoUpdate() {
  REPLACEABLE(this);
  IFishAnimatorController& animator = Animator();
  if (animator.IsPaused() || !animator.IsPlayingSwimAnim()) return;
  _currentSwimTime += Clock::Delta();
  if (_currentSwimTime < _startCheckStandByTime) return;
  // A failed roll or too short a rest of the track keeps the swim time, so the next frame tries
  // again.
  if (Random::Range(0, 100) >= _showStandbyRate || !HasTimeForStandBy()) return;
  _currentSwimTime = 0;
  animator.PlayStandByAnim();
}

bool DefaultFishStateNormal::HasTimeForStandBy() const {
  const ITrackUpdater& track = Track();
  const float secondsLeft = (track.GetTotalFrames() - track.GetCurrentFrame()) * kRoomStepSeconds;
  // One second of slack: a clip of 3 s may start while more than 2 s are left.
  return track.IsCycleTrack() || secondsLeft + 1 > _standByMaxDuration;
}

void DefaultFishStateNormal::OnExit() {
  REPLACEABLE(this);
  _currentSwimTime = 0;
  RemoveAllBuffs(*_fish);
}

void DefaultFishStateLeaveScreen::OnEnter() {
  REPLACEABLE(this);
  _fish->Status(FISH_OUT_BOARD_STATUS);
  _fish->RendererState(FishRendererStates::FadeOut);
}

void DefaultFishStateLeaveScreen::OnMonoUpdate() {
  REPLACEABLE(this);
  if (HasLasted(kFadeSeconds)) _fish->Status(FISH_DESTROY_STATUS);
}

void DefaultFishStateRecycle::OnEnter() {
  REPLACEABLE(this);
  _fish->Status(FISH_DESTROY_STATUS);
  // This and the steps below undo what a life can leave behind, such as the fade, the buffs and a
  // paused track, so that the next one starts without them.
  _fish->RendererState(FishRendererStates::Normal);
  RemoveAllBuffs(*_fish);
  Track().SetPause(false);
  _fish->GetRootNode()->SetActive(false);
}

void FishStateEnterScreenAnim::OnEnter() {
  REPLACEABLE(this);
  _fish->Status(ENTER_SCREEN_STATUS);
  Animator().PlayAppearAnim();
  // With a clip of 2 s and a delay of 1 s, a fish at 3 s or more on its track skips the clip and
  // goes straight to normal.
  if (SecondsOnTrack() < ClipLength() + CreationDelay()) return;
  Animator().SkipAppearAnim();
  _fish->Status(NORMAL_FISH_STATUS);
}

void FishStateEnterScreenAnim::OnMonoUpdate() {
  REPLACEABLE(this);
  if (HasLasted(ClipLength())) _fish->Status(NORMAL_FISH_STATUS);
}

// Here and below, a template without such a clip only loses the picture.
float FishStateEnterScreenAnim::ClipLength() const {
  IFishAnimatorController& animator = Animator();
  // Zero without a clip, which lets the next update end the state.
  return animator.GetAppearAnimMaxDuration() > 0 ? animator.GetAppearAnimDuration(animator.CurrentAnimIndex()) : 0;
}

void FishStateLeaveScreenAnim::OnEnter() {
  REPLACEABLE(this);
  _fish->Status(FISH_OUT_BOARD_STATUS);
  Animator().PlayLeaveAnim();
}

void FishStateLeaveScreenAnim::OnMonoUpdate() {
  REPLACEABLE(this);
  IFishAnimatorController& animator = Animator();
  const bool hasClip = animator.GetLeaveAnimMaxDuration() > 0;
  if (HasLasted(hasClip ? animator.GetLeaveAnimDuration(animator.CurrentAnimIndex()) : 0)) {
    _fish->Status(FISH_DESTROY_STATUS);
  }
}
