/*
 * Runs a fish's death as a chain of delayed calls and timeline events. `Perform` holds the fish's
 * life, claims what it needs from the room through `show`, fetches the timeline and queues the
 * banner; two seconds after the banner's turn, `OnShowPerform` readies and plays the timeline.
 * From then on events drive the blasts, and the end event leads through `OnPerformEnd` and
 * `OnHidePanel` to `LetGo`, which releases the life half a second later. If the life ends sooner,
 * `CutShort` gives everything back at once. If no timeline is found, `EndWithoutTimeline` sets off
 * the blasts itself and joins the same ending.
 */
#include "room/shows/TimelinePerformance.h"

#include "engine/draw/Camera.h"
#include "engine/motion/clips/TimelinePlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/hits/AreaBlast.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/banners/ZQ_SpecialBossComePanel.h"
#include "room/hud/scores/FishScorePanel.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/shows/JumpFlows.h"
#include "room/shows/OverlayFade.h"
#include "room/shows/timeline/TimeLineEventHandler.h"

using namespace EventTypes;

namespace {

constexpr Vec3 kStage{10'000, 0, 0};

// Seconds
constexpr float kOverlayLead = 0.5f;
constexpr float kBannerSeconds = 2;

// A long show changes its music at one of its first bursts.
constexpr int kBurstsOfLongShow = 5;
constexpr int kBurstThatChangesMusic = 3;

Ref<TimelinePlayer> PlayerIn(GameObject* timeline) { return timeline ? timeline->GetBelow<TimelinePlayer>() : nullptr; }

}  // namespace

void TimelinePerformance::Perform(IFishEntity& fish, FishLife& life, const std::vector<int>& burstValues) {
  if (heldLife_) return;  // it has been told of the same death twice
  heldLife_ = &life;
  life.Hold();
  life.AtEnd({this, &TimelinePerformance::CutShort});
  // This must come before the seat, the listeners and the delays are claimed, because `Begin`
  // first ends whatever an earlier show still has.
  show.Begin(fish.GetFishEntityData());
  killerSeat = fish.DeadPos();
  killingBet = fish.LastBetValue();
  mCurExplosionTimes = 0;
  deadPlayer = show.CountAtSeat(killerSeat);
  AddEventListener();
  OpenScorePanel(burstValues);
  DelayShowPanel();
  HideFishObj();
  LoadTimeLine();
  PrepareTimeLine();
  show.BlockPopUps(true);
}

// The life is ending by itself here, so the pointer is dropped without a `Release`. `show.End`
// also cancels the pending delays, so no later step runs on a finished show.
void TimelinePerformance::CutShort() {
  heldLife_ = nullptr;
  deadPlayer = nullptr;
  mBgmName.clear();
  RecycleTimeLineObj();
  show.End();
}

Ref<ITimeLinePerformResource> TimelinePerformance::TimeLinePerformResource() {
  REPLACEABLE(this);
  return &resource_;
}

Ref<ITimeLinePerformJumpFlow> TimelinePerformance::TimeLinePerformJumpFlow() {
  REPLACEABLE(this);
  return nullptr;
}

bool TimelinePerformance::ShowSpecialUI() {
  REPLACEABLE(this);
  return true;
}

bool TimelinePerformance::UIMaskFadeAnimation() {
  REPLACEABLE(this);
  return true;
}

bool TimelinePerformance::CheckPosCanExplosion(Vec3 pos) {
  REPLACEABLE(this, pos);
  return true;
}

void TimelinePerformance::AddEventListener() {
  REPLACEABLE(this);
  // Clearing first keeps a repeated call from hearing each event twice.
  show.StopListening();
  show.Listen<TimeLineFishGoldBoomEvent>({this, &TimelinePerformance::OnExplodingGold});
  show.Listen<TimeLineFishPerformStartEvent>({this, &TimelinePerformance::OnPerformStart});
  show.Listen<TimeLineFishPerformEndEvent>({this, &TimelinePerformance::OnPerformEnd});
  show.Listen<TimeLineFishLastPerformEvent>({this, &TimelinePerformance::OnLastPerform});
}

void TimelinePerformance::RemoveEventListener() {
  REPLACEABLE(this);
  show.StopListening();
}

void TimelinePerformance::OpenScorePanel(const std::vector<int>& burstValues) {
  const int mainId = show.Fish().MainID;
  mFishPanel = ZQ_UIMediator::Instance()->BombFishPanel()->ShowPanel(mainId, show.Fish().FishID, killerSeat, killingBet,
                                                                     burstValues, mainId);
}

void TimelinePerformance::DelayShowPanel() {
  REPLACEABLE(this);
  const float delay = SetDelayShowPanel();
  show.AfterRealTime(delay, {this, &TimelinePerformance::OnShowPanel});
  // The overlay leads the banner by half a second: a delay of 2 starts it at 1.5. With the default
  // delay of 0 the result is -0.5, which `AfterRealTime` raises to 0, so both are due together.
  show.AfterRealTime(delay - kOverlayLead, {this, &TimelinePerformance::ShowUIEff});
}

float TimelinePerformance::SetDelayShowPanel() {
  REPLACEABLE(this);
  return 0;
}

void TimelinePerformance::HideFishObj() {
  REPLACEABLE(this);
  show.AfterRealTime(0, {this, &TimelinePerformance::PlayDeadGold});
}

void TimelinePerformance::PlayDeadGold() {
  REPLACEABLE(this);
  SetGoldPosition();
}

void TimelinePerformance::SetGoldPosition() {
  REPLACEABLE(this);
  const Ref<GameObject> model = Model();
  // The body is looked up by the fish's numeric id as its node name. If there is no model or no
  // such node, `DeadPosition` keeps its former value.
  const Ref<GameObject> body = model ? model->FindDeep(std::to_string(show.Fish().FishID)) : nullptr;
  if (body) DeadPosition = body->Position();
}

void TimelinePerformance::LoadTimeLine() {
  REPLACEABLE(this);
  // The name outlives the show, so once it is filled, later deaths fetch by it and don't ask the
  // supplier again.
  if (mTimeLineName.empty()) {
    m_TimeLineObj = TimeLinePerformResource()->GetTimeLineObj(show.Fish().FishID);
    mTimeLineName = TimeLinePerformResource()->GetTimeLineAssetKey();
  } else {
    m_TimeLineObj = ZQ_GameContain::Instance()->GetGameObject(mTimeLineName);
  }
  if (!m_TimeLineObj) {
    Log::Error("m_TimeLineObj is null  没有找到timeline物体");
    // The ending is delayed because `Perform` is still running. Ended at once, the show would lift
    // the pop-up block first, and the last line of `Perform` would then set it again.
    return show.AfterRealTime(0, {this, &TimelinePerformance::EndWithoutTimeline});
  }
  m_TimeLineObj->SetActive(true);  // so that its parts wake
  m_TimeLineObj->SetActive(false);
}

// The server pays a burst when its blast is reported.
void TimelinePerformance::EndWithoutTimeline() {
  // This drops the banner and the start of the timeline, which are still queued. It has to precede
  // `OnPerformEnd`, whose own delays take down the mask and release the life.
  show.CancelDelays();
  // Counting goes on from the blasts already made: with five bombs and none exploded, five follow
  // in one go. They bypass `OnExplodingGold`, so the music doesn't change.
  for (; mCurExplosionTimes < BombCount(); ++mCurExplosionTimes) SerialExplosion();
  OnPerformEnd(show.EndEvent());
}

// Runs twice in a show: once at the death, and again in `OnShowPerform` after the jump list may
// have been replaced, so that the graph is built from the final data.
void TimelinePerformance::PrepareTimeLine() {
  REPLACEABLE(this);
  if (const Ref<TimelinePlayer> player = PlayerIn(m_TimeLineObj)) player->RebuildGraph();
}

void TimelinePerformance::ShowUIEff() { REPLACEABLE(this); }

void TimelinePerformance::FadeAnimationEvent(bool shown) {
  REPLACEABLE(this, shown);
  if (UIMask) FadeOverlay(*UIMask, shown);
}

void TimelinePerformance::OnShowPanel() {
  REPLACEABLE(this);
  if (m_isShowOldSpecialBossComePanel) ShowBanner();
  // The wait is the same when the banner is switched off.
  show.AfterRealTime(kBannerSeconds, {this, &TimelinePerformance::OnShowPerform});
  if (bEffectFishMusic) SwitchMusic(TimelineShow::kOpeningMusic);
}

void TimelinePerformance::ShowBanner() const {
  ZQ_UIMediator::Instance()->SpecialBossComePanel()->BossFishCome(show.Fish().FishID, {});
}

void TimelinePerformance::SwitchMusic(const std::string& name) {
  mBgmName = name;
  show.PlayMusic(name);
}

// The order matters: the handlers must be found before the jump flow and the stamp can use them,
// and the graph must be rebuilt after the jumps are set. Playing comes after the stamp, since
// events that don't name this fish are filtered out by `show`.
void TimelinePerformance::OnShowPerform() {
  REPLACEABLE(this);
  SetTimeLineHandler();
  SetFishInfoToTimeLine();
  SetTimeLineObj();
  SetJumpFlow();
  PrepareTimeLine();
  SetSendEvent();
  PlayTimeLine();
  ShowBgMaskPanel(true);
  ShowFishPanel();
}

void TimelinePerformance::SetTimeLineHandler() {
  REPLACEABLE(this);
  if (!m_TimeLineObj) return;
  m_TimeLineJumpHandler = m_TimeLineObj->GetBelow<TimeLineJumpHandler>(Search::All);
  m_TimeLineEventHandler = m_TimeLineObj->GetBelow<TimeLineEventHandler>(Search::All);
  if (m_TimeLineEventHandler) m_TimeLineEventHandler->SetAllSentEvent(true);
}

void TimelinePerformance::SetFishInfoToTimeLine() { REPLACEABLE(this); }

void TimelinePerformance::SetTimeLineObj() {
  REPLACEABLE(this);
  if (m_TimeLineObj) m_TimeLineObj->SetPosition(kStage);
}

void TimelinePerformance::SetJumpFlow() {
  REPLACEABLE(this);
  const Ref<ITimeLinePerformJumpFlow> flow = TimeLinePerformJumpFlow();
  if (!flow || !m_TimeLineJumpHandler) return;
  // The flow is told the number of bursts before it is asked for the jumps.
  flow->SetBoomCount(BombCount());
  m_TimeLineJumpHandler->OverrideJumpDataList(flow->GetJumpFlow(m_TimeLineJumpHandler->GetJumpDataList()));
}

void TimelinePerformance::SetSendEvent() {
  REPLACEABLE(this);
  if (m_TimeLineObj) show.Stamp(m_TimeLineEventHandler);
}

void TimelinePerformance::PlayTimeLine() {
  REPLACEABLE(this);
  if (m_TimeLineObj) m_TimeLineObj->SetActive(true);
  if (const Ref<TimelinePlayer> player = PlayerIn(m_TimeLineObj)) player->Play();
}

void TimelinePerformance::ShowBgMaskPanel(bool shown) {
  REPLACEABLE(this, shown);
  // A show without the special UI leaves both the mask and the cameras alone, at its start as at
  // its end.
  if (!ShowSpecialUI()) return;
  show.ShowMask(shown);
  StackCamera(shown);
}

void TimelinePerformance::StackCamera(bool shown) {
  if (!shown) return show.UnstackCamera();
  const Ref<Camera> camera = show.StackCameraOf(m_TimeLineObj);
  // An object that is already set is kept, so a boss can choose its own. Without exactly one
  // camera in the timeline, nothing is stacked and the field stays as it is.
  if (camera && !m_CameraShakeObj) m_CameraShakeObj = camera->gameObject;
}

void TimelinePerformance::ShowFishPanel() { REPLACEABLE(this); }

void TimelinePerformance::OnPerformStart(const TimeLineFishPerformStartEvent& data) { REPLACEABLE(this, data); }

void TimelinePerformance::OnLastPerform(const TimeLineFishLastPerformEvent& data) { REPLACEABLE(this, data); }

void TimelinePerformance::OnExplodingGold(const TimeLineFishGoldBoomEvent& data) {
  REPLACEABLE(this, data);
  SerialExplosion();
  // The blast is counted after it has gone off. With five bombs the third blast switches the
  // music; with four the opening music plays on.
  if (++mCurExplosionTimes == kBurstThatChangesMusic && BombCount() >= kBurstsOfLongShow) {
    SwitchMusic(TimelineShow::kMiddleMusic);
  }
}

void TimelinePerformance::SerialExplosion() {
  REPLACEABLE(this);
  show.Explode(killerSeat,
               {.centre = AreaBlast::MiddleOfTable(), .radius = m_iRadius, .accepts = [this](IFishEntity& fish) {
                  return CheckPosCanExplosion(fish.GetRootNode()->Position());
                }});
}

// The listeners go before the closing delays start, so a second end event can't run the ending
// again.
void TimelinePerformance::OnPerformEnd(const TimeLineFishPerformEndEvent& data) {
  REPLACEABLE(this, data);
  RecycleTimeLineObj();
  RemoveEventListener();
  OnHidePanel();
}

void TimelinePerformance::RecycleTimeLineObj() {
  REPLACEABLE(this);
  // The member is emptied first, so the object goes back once even if `CutShort` follows a normal
  // end. The room may already be gone, hence the check of `driver`.
  const Ref<GameObject> timeline = std::exchange(m_TimeLineObj, nullptr);
  const Ref<ZQ_GameContain> driver = ZQ_GameContain::Instance();
  if (timeline && driver) driver->ReturnGameObject(mTimeLineName, timeline, false);
}

void TimelinePerformance::OnHidePanel() {
  REPLACEABLE(this);
  deadPlayer = nullptr;
  show.ReleaseSeat();
  HideFishPanel();
  // The life is held while the mask lingers. `HideFishPanel` has queued the mask's removal with
  // the same delay just before, and releasing the life earlier could cut the show short.
  show.AfterRealTime(TimelineShow::kMaskLingers, {this, &TimelinePerformance::LetGo});
}

void TimelinePerformance::HideFishPanel() {
  REPLACEABLE(this);
  if (ShowSpecialUI()) {
    // Either the overlay fades out, or it is switched off at once when the fade is declined.
    if (UIMask) UIMaskFadeAnimation() ? FadeAnimationEvent(false) : UIMask->SetActive(false);
    show.AfterRealTime(TimelineShow::kMaskLingers, {&show, [this] { ShowBgMaskPanel(false); }});
  }
  if (bEffectFishMusic) {
    show.FinishMusic();
    mBgmName.clear();
  }
  show.BlockPopUps(false);
}

void TimelinePerformance::LetGo() {
  // The pointer is cleared before the release, so if that ends the life, `CutShort` finds nothing
  // held. A later `Perform` is accepted again from here on.
  if (FishLife* life = std::exchange(heldLife_, nullptr)) life->Release();
}
