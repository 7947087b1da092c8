/*
 * Runs the death show of fish type 161 on a timeline whose "Loop" part is repeated to fit the
 * number of bursts. SetJumpFlow works out the repeats, and events from the timeline then drive the
 * gold, the sounds and the camera shake. Two things outlast a single event and have to be undone:
 * the repeating loop sound, stopped by StopSeq, and the hold on the cameras, released by the
 * shake's end event or at the end of the fish's life.
 */
#include "room/bosses/timelines/ZQ_PoseidonTimeLine.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/Tweens.h"
#include "engine/reflect/Replaceable.h"
#include "room/ZQ_GameContain.h"
#include "room/shows/timeline/TimeLineJumpHandler.h"

using namespace EventTypes;

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_PoseidonTimeLine>(), {161});

constexpr const char* kLoopSound = "161_loop";
constexpr float kBetweenLoopSounds = 5;  // seconds
constexpr int kLoopSounds = 10;

constexpr int kBurstsWithoutLoop = 4;  // three before it, and one after
constexpr int kBurstsWithSound = 3;

void FollowShake(Ref<GameObject> camera, bool flag) {
  TimeLineFishCameraShakeSynEvent event;
  event.go = camera;
  event.flag = flag;
  EventUtils::Dispatch(event);
}

}  // namespace

bool ZQ_PoseidonTimeLine::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_TimeLinePerformFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  ShowEffect(m_pFishBodyInfo->Find("root/" + std::to_string(m_iFishType)), true);
  mCurExplosionTimes = 0;
  mTimeLineName = "eff_dead_161_timeline_prefab";
  return true;
}

// Whatever his row says.
void ZQ_PoseidonTimeLine::RegisterUpdateEvent() {
  REPLACEABLE(this);
  ZQ_GameContain::Instance()->OnUpdate.AddOnce({this, &ZQ_PoseidonTimeLine::UpdateTransform});
}

void ZQ_PoseidonTimeLine::HitUpdate() {
  REPLACEABLE(this);
  ZQ_TimeLinePerformFish::HitUpdate();
  if (CriesOut()) PlaySound("sound_monster_hurt_161N");
}

void ZQ_PoseidonTimeLine::AddEventListener() {
  REPLACEABLE(this);
  ZQ_TimeLinePerformFish::AddEventListener();
  show.Listen<TimeLineFishPerformLoopEvent>({this, &ZQ_PoseidonTimeLine::LoopGold});
  show.Listen<TimeLineFishLastPerformStartEvent>({this, &ZQ_PoseidonTimeLine::OnLastPerformStart});
  show.Listen<TimeLineFishCameraShakeStartEvent>({this, &ZQ_PoseidonTimeLine::TimeLineCameraShakeStart});
  show.Listen<TimeLineFishCameraShakeEndEvent>({this, &ZQ_PoseidonTimeLine::TimeLineCameraShakeEnd});
}

void ZQ_PoseidonTimeLine::SetGoldPosition() {
  REPLACEABLE(this);
  ZQ_TimeLinePerformFish::SetGoldPosition();
  // In a room that is not 3D the gold's origin is moved outwards and up: (10, 5) becomes (12, 13).
  if (!ZQ_GlobalData::Is3DRoom()) DeadPosition = {DeadPosition.x * 1.2f, DeadPosition.y + 8, DeadPosition.z};
}

// The second entry of the authored order is the loop's.
void ZQ_PoseidonTimeLine::SetJumpFlow() {
  REPLACEABLE(this);
  const Ref<TimeLineJumpHandler> order = m_TimeLineObj ? m_TimeLineObj->Get<TimeLineJumpHandler>() : nullptr;
  if (!order) return;
  // The authored loop entry has to go before the computed one is added, or both would apply.
  if (order->GetJumpDataNum() > 1) order->RemoveAtIndex(1);
  // The extra 1 is the first pass through the loop, which needs no jump. Ten bursts are three
  // before, six in the loop and one after, so the count is 5.
  order->AddJumpCount("Loop", performBombCount - kBurstsWithoutLoop - 1);
}

void ZQ_PoseidonTimeLine::ShowBgMaskPanel(bool shown) {
  REPLACEABLE(this, shown);
  // This override brings up no mask; it just switches the camera stacking.
  StackCamera(shown);
}

void ZQ_PoseidonTimeLine::OnPerformStart(const TimeLineFishPerformStartEvent& data) {
  REPLACEABLE(this, data);
  PlaySound("161_start");
  mCurExplosionTimes = 0;
  // Kills a sequence left from an earlier start, or two of them would repeat the sound side by
  // side.
  StopSeq();
  LoopPlayAudio161();
}

void ZQ_PoseidonTimeLine::LoopPlayAudio161() {
  REPLACEABLE(this);
  PlaySound(kLoopSound);
  // The first sound has just been played, and the sequence adds ten more at 5, 10 and so on up to
  // 50 seconds, in unscaled time, unless StopSeq ends it sooner.
  perSq = life.Keep(Tweens::Sequence()
                        .AppendInterval(kBetweenLoopSounds)
                        .AppendCallback({this, [] { PlaySound(kLoopSound); }})
                        .SetLoops(kLoopSounds)
                        .SetUnscaled());
}

void ZQ_PoseidonTimeLine::StopSeq() {
  REPLACEABLE(this);
  if (!perSq) return;
  // Killing the sequence prevents further repeats but does not silence the one already sounding.
  StopSound(kLoopSound);
  perSq.Kill();
}

void ZQ_PoseidonTimeLine::LoopGold(const TimeLineFishPerformLoopEvent& data) {
  REPLACEABLE(this, data);
  if (!m_TimeLineObj) return Log::Warning("m_TimeLineObj timeline物体已经被至null或被删除");
  SerialExplosion();
  PlaySound("161_4");
}

void ZQ_PoseidonTimeLine::OnExplodingGold(const TimeLineFishGoldBoomEvent& data) {
  REPLACEABLE(this, data);
  ZQ_TimeLinePerformFish::OnExplodingGold(data);
  // The count is read after the base has handled the burst. A count of 2 plays "161_2"; above 3
  // there is no sound from here, and LoopGold plays its own.
  if (mCurExplosionTimes <= kBurstsWithSound) PlaySound("161_" + std::to_string(mCurExplosionTimes));
}

void ZQ_PoseidonTimeLine::OnLastPerformStart(const TimeLineFishLastPerformStartEvent& data) {
  REPLACEABLE(this, data);
  PlaySound("161_last");
}

void ZQ_PoseidonTimeLine::TimeLineCameraShakeStart(const TimeLineFishCameraShakeStartEvent& data) {
  REPLACEABLE(this, data);
  if (!m_CameraShakeObj) return;
  FollowShake(m_CameraShakeObj, true);
  leadsCameras_ = true;
  // Registered once the cameras have been told to follow, so that the end of this life releases
  // them even if the shake's end event does not come.
  life.AtEnd({this, &ZQ_PoseidonTimeLine::LetCamerasGo});
}

// A show that is cut short would leave them aside.
void ZQ_PoseidonTimeLine::LetCamerasGo() {
  // The exchange lets this act once, and not at all when the shake has ended in the usual way. It
  // passes no camera, since the show's own may be gone by then.
  if (std::exchange(leadsCameras_, false)) FollowShake(nullptr, false);
}

void ZQ_PoseidonTimeLine::TimeLineCameraShakeEnd(const TimeLineFishCameraShakeEndEvent& data) {
  REPLACEABLE(this, data);
  // Cleared so that LetCamerasGo does not send a second release later.
  leadsCameras_ = false;
  FollowShake(m_CameraShakeObj, false);
}

void ZQ_PoseidonTimeLine::OnPerformEnd(const TimeLineFishPerformEndEvent& data) {
  REPLACEABLE(this, data);
  ZQ_TimeLinePerformFish::OnPerformEnd(data);
  StopSeq();
}
