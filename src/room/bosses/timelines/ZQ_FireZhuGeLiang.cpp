/*
 * Plays the death of fish type 1588 as waves of gold, two bursts to a wave. HideFishObj starts
 * loading the ship, BeginShow hides the body, and LaunchShip hooks onto the ship's animator, whose
 * updates count loops and send a gold event at each burst. The same object listens for that event
 * and shows the next point of the win. After the last loop DismissShip either ends the show or
 * plays the timeline, so SplitWin must have set performBombCount before the ship is launched.
 */
#include "room/bosses/timelines/ZQ_FireZhuGeLiang.h"

#include <algorithm>

#include "app/sound/PlaySound.h"
#include "assets/PrefabAssetRef.h"
#include "data/FishMetaInfo.h"
#include "engine/motion/clips/TimelinePlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Layers.h"
#include "room/fish/DepthPlace.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/fish/ZQ_FishEffControl.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/FishScorePanel.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/shows/animator/AnimatorEventBus.h"

using namespace EventTypes;

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_FireZhuGeLiang>(), {1588});

constexpr Vec3 kPlace{0, -99.3f, 17.8f};
constexpr Vec3 kHeading{0, 180, 0};

constexpr const char* kShip = "eff_tx_huochuan 1_prefab";
constexpr const char* kShipState = "1588_eff_tx_huochuan";

constexpr int kMostWaves = 8;  // that a list of the kill's record has room for
constexpr int kMostLoops = 6;
constexpr int kWavesOfLongShow = 5;  // which changes its music,
constexpr int kHalfThatChangesMusic = 6;

// Seconds into a loop: its sound, and its two bursts
constexpr float kMoments[] = {0, 0.8f, 2};

std::shared_ptr<AssetHandle> BeginLoading(const std::string& key) {
  return AssetHandle::LoadAsync(key, AssetKind::Of<Template>());
}

// Completes the load and makes an object from it. The object takes over the handle, which ties the
// hold on the asset to the object's life. A null handle or an asset of another kind gives null,
// and callers must expect that.
Ref<GameObject> Finish(std::shared_ptr<AssetHandle> handle) {
  if (!handle) return nullptr;
  handle->Complete();
  const auto source = std::dynamic_pointer_cast<Template>(handle->GetAsset());
  if (!source) return nullptr;
  const Ref<GameObject> object = source->Instantiate();
  object->Add<PrefabAssetRef>()->SetPrefabAssetRef(std::move(handle));
  return object;
}

}  // namespace

bool ZQ_FireZhuGeLiang::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  mHaveEnterAnim = mHaveOutBoardAnim = true;
  // The body is moved right below, so a failed base call has to return first.
  if (!ScoredTimeLineFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  m_pFishBodyInfo->SetLocalPosition(kPlace);
  m_pFishBodyInfo->SetLocalEuler(kHeading);
  PlaceAtDepth(*this);
  bNeedHideAimIcon = true;
  mTimeLineName = "eff_dead_1588_timeline_prefab";
  SetAppearEffShow(true);
  ShowEffect(LeaveEffect(), false);
  m_eventFishStartLeave.Add({this, &ZQ_FireZhuGeLiang::ShowOnlyLeaveEffect});
  return true;
}

void ZQ_FireZhuGeLiang::SetAppearEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  ScoredTimeLineFish::SetAppearEffShow(bShow);
  if (bShow) PlaySound("1588_appear");
}

void ZQ_FireZhuGeLiang::SetStandbyEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  ScoredTimeLineFish::SetStandbyEffShow(bShow);
  const std::string voice = fmt::format("1588_standby{0}", m_iCurAnimIndex);
  bShow ? PlaySound(voice) : StopSound(voice);
}

// Two halves to a wave.
const std::vector<int>& ZQ_FireZhuGeLiang::SplitWin(const SpecialFishInfo& kill) {
  // The clamp keeps the loop within the record's lists and turns a count of 0 into one wave. Two
  // waves of 300 and 500 become 150, 150, 250, 250.
  performBombCount = std::clamp<int>(kill.notice.iFishValues1[0], 1, kMostWaves);
  performPerTimeValues.clear();
  for (int i = 0; i < performBombCount; ++i)
    performPerTimeValues.insert(performPerTimeValues.end(), 2, kill.notice.iFishValues2[i] / 2);
  return performPerTimeValues;
}

// Six waves are six loops and nothing more; seven are six loops and the timeline; eight are seven
// loops and the timeline.
bool ZQ_FireZhuGeLiang::HasFinale() const { return performBombCount > kMostLoops; }

void ZQ_FireZhuGeLiang::AddEventListener() {
  REPLACEABLE(this);
  ScoredTimeLineFish::AddEventListener();
  show.Listen<TimeLineTransitionPerformStartEvent>({this, &ZQ_FireZhuGeLiang::OnReceiveTransitionPerformStartEvent});
  show.Listen<TimeLineTransitionPerformEndEvent>({this, &ZQ_FireZhuGeLiang::OnReceiveTransitionPerformEndEvent});
  show.Listen<TimeLineFishGoldBoomEvent>({this, &ZQ_FireZhuGeLiang::OnReveiveGoldBoomEvent});
}

// The ship and the finale load while they are waited for.
void ZQ_FireZhuGeLiang::LoadTimeLine() { REPLACEABLE(this); }

void ZQ_FireZhuGeLiang::PrepareTimeLine() { REPLACEABLE(this); }

void ZQ_FireZhuGeLiang::HideFishObj() {
  REPLACEABLE(this);
  // Loading begins here so that it can use the hide delay; LaunchShip completes what is left of
  // it.
  _performAssetHandle_1 = BeginLoading(kShip);
  show.AfterRealTime(mHideModelDelay, {this, &ZQ_FireZhuGeLiang::BeginShow});
}

void ZQ_FireZhuGeLiang::BeginShow() {
  ShowBgMaskPanel(true);
  SwitchMusic(TimelineShow::kOpeningMusic);
  HideBody();
  // HideBody has already destroyed a fish whose death is not shown here, so no ship may be
  // launched for it.
  if (CheckClientVisibility()) LaunchShip();
}

void ZQ_FireZhuGeLiang::LaunchShip() {
  _animatorLoopCount = _fishGoldBoomFlag = 0;
  _performObj_1 = life.Own(Finish(std::exchange(_performAssetHandle_1, nullptr)));
  if (mFishPanel) mFishPanel->Show();
  if (HasFinale()) _performAssetHandle_2 = BeginLoading(mTimeLineName);
  shipEvents_ = _performObj_1 ? _performObj_1->GetBelow<AnimatorEventBus>() : nullptr;
  // With no ship or no event bus, no loop would be counted, so the show goes straight on to its
  // finale or its end.
  if (!shipEvents_) return DismissShip();
  shipEvents_->OnStateUpdate.Add({this, &ZQ_FireZhuGeLiang::OnStateUpdate});
}

void ZQ_FireZhuGeLiang::OnStateUpdate(StateAnimator& animator, const AnimatorStateInfo& state, int layer,
                                      int loopCount) {
  REPLACEABLE(this, animator, state, layer, loopCount);
  if (state.name != kShipState) return;
  // Gives the seconds into the present loop: a normalizedTime of 2.25 with loopCount 2 and a
  // length of 4 is 1 second.
  PassMomentOfLoop((state.normalizedTime - static_cast<float>(loopCount)) * state.length);
  if (loopCount <= _animatorLoopCount) return;
  _animatorLoopCount = loopCount;
  _fishGoldBoomFlag = 0;
  // HasFinale counts as 1 here because the timeline shows the last wave: seven waves stop after
  // six loops, five waves after five.
  if (_animatorLoopCount < performBombCount - HasFinale()) return;
  // Unhooked at once, so that later updates cannot ask for DismissShip again.
  shipEvents_->OnStateUpdate.Remove({this, &ZQ_FireZhuGeLiang::OnStateUpdate});
  show.AfterRealTime(0, {this, &ZQ_FireZhuGeLiang::DismissShip});  // not from within its own animation
}

void ZQ_FireZhuGeLiang::PassMomentOfLoop(float seconds) {
  // At most one moment passes per call, in order. At 1 second with one moment passed, 0.8 is
  // reached and a burst is sent, while the burst at 2 waits for a later update.
  if (_fishGoldBoomFlag >= std::ssize(kMoments) || seconds < kMoments[_fishGoldBoomFlag]) return;
  if (_fishGoldBoomFlag++ == 0) {
    PlaySound("1588_dead_1");
  } else {
    // The end event serves here just for its ids, which mark the burst as this fish's.
    const TimeLineFishPerformEndEvent own = show.EndEvent();
    EventUtils::Dispatch(TimeLineFishGoldBoomEvent(own.fishType, own.mainid, own.subid));
  }
}

void ZQ_FireZhuGeLiang::DismissShip() {
  ShowEffect(_performObj_1, false);
  HasFinale() ? PlayFinale() : EventUtils::Dispatch(show.EndEvent());
}

void ZQ_FireZhuGeLiang::PlayFinale() {
  // If the load failed, null is passed on: AdoptTimeLine then leaves no player, and PlayTimeLine
  // ends the show at once.
  RealLoadTimeLine(life.Own(Finish(std::exchange(_performAssetHandle_2, nullptr))));
  RealPrepareTimeLine();
  ZQ_TimeLineUIFish::PlayTimeLine();  // panel, mask and music have come with the ship
}

void ZQ_FireZhuGeLiang::RealLoadTimeLine(Ref<GameObject> obj) {
  REPLACEABLE(this, obj);
  mTimeLineObj = obj;
  AdoptTimeLine();
}

void ZQ_FireZhuGeLiang::RealPrepareTimeLine() {
  REPLACEABLE(this);
  ZQ_TimeLineUIFish::PrepareTimeLine();
}

void ZQ_FireZhuGeLiang::OnReveiveGoldBoomEvent(const TimeLineFishGoldBoomEvent& data) {
  REPLACEABLE(this, data);
  // Checked before ShowPoint, so the burst at hand is not counted yet. Six halves are three waves,
  // which puts the change at the first half of the fourth; a show of fewer than five waves keeps
  // its music.
  if (PointsShown() == kHalfThatChangesMusic && performBombCount >= kWavesOfLongShow)
    SwitchMusic(TimelineShow::kMiddleMusic);
  ShowPoint();
}

void ZQ_FireZhuGeLiang::OnReceiveTransitionPerformStartEvent(const TimeLineTransitionPerformStartEvent& data) {
  REPLACEABLE(this, data);
  // Kept in a member so that the end event puts the parent of this same panel back on the UI
  // layer.
  m_fishScorePanel = ZQ_UIMediator::Instance()->BombFishPanel()->GetFishPanel(m_iMainID);
  if (m_fishScorePanel) m_fishScorePanel->gameObject->Parent()->layer = LayerNamed("Default");
}

void ZQ_FireZhuGeLiang::OnReceiveTransitionPerformEndEvent(const TimeLineTransitionPerformEndEvent& data) {
  REPLACEABLE(this, data);
  if (m_fishScorePanel) m_fishScorePanel->gameObject->Parent()->layer = LayerNamed("UI");
}

void ZQ_FireZhuGeLiang::RecycleTimeLineObj() {
  REPLACEABLE(this);
  ScoredTimeLineFish::RecycleTimeLineObj();
  life.Free(std::exchange(_performObj_1, nullptr));
}
