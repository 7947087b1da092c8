/*
 * Plays fish clips in two ways, chosen by whether the fish has a clip player or an animator. Such
 * a fish gets a `ZQ_FishAnimation` record, which remembers its clip and speed while the player
 * does the moving. Any other gets a `ZQ_FishAnimInfo` record, whose baked frames are stepped from
 * `Update`. A fish must be registered before its frame lists can play, and clearing it moves its
 * record to an idle list for reuse. Records are looked up by main and sub id, but retired by the
 * fish's own address.
 */
#include "room/fish/ZQ_FishAnimManage.h"

#include <algorithm>

#include "data/fishdata/ZQ_FishAnimData.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/RoomClock.h"
#include "room/fish/kinds/ZQ_ModelFish.h"
#include "ui/kit/ZQ_AnimatorUtil.h"

namespace {

constexpr int kLoopingWrap = 2;
constexpr float kFadeShare = 0.1f;  // of the state that an animator leaves
constexpr int kLongestInterval = 1'000'000;

template <class Record>
using Records = std::vector<std::shared_ptr<Record>>;

// Takes the record that has been idle longest, or makes one. Only the owner is set here; the other
// fields keep the previous fish's values until the caller resets them.
template <class Record>
Record& Enlist(ZQ_FishBase& fish, Records<Record>& idle, Records<Record>& live) {
  if (idle.empty()) {
    live.push_back(std::make_shared<Record>());
  } else {
    live.push_back(std::move(idle.front()));
    // The move has left an empty pointer at the front, which must not stay in the idle list.
    idle.erase(idle.begin());
  }
  live.back()->m_fishBase = &fish;
  return *live.back();
}

// Its own record, even when another fish has the same ids: they come round again with every tollgate.
template <class Record>
void Retire(const ZQ_FishBase& fish, Records<Record>& live, Records<Record>& idle) {
  const auto own = std::ranges::find_if(live, [&](const auto& record) { return record->m_fishBase.Get() == &fish; });
  if (own == live.end()) return;
  idle.push_back(std::move(*own));
  live.erase(own);
}

// Goes by ids and not by address, so two live fish with the same pair share the answer. A record
// without an owner is passed over.
template <class Record>
Ref<Record> FindRecord(const ZQ_FishBase& fish, const Records<Record>& live) {
  for (const auto& record : live) {
    const ZQ_FishBase* owner = record->m_fishBase;
    if (owner && owner->m_iMainID == fish.m_iMainID && owner->m_iSubID == fish.m_iSubID) return record.get();
  }
  return nullptr;
}

// Decides which list holds the fish's record. The answer must be the same at `Register` and at
// `Clear`, or the record is sought in the wrong list and stays live.
bool HasPlayer(const ZQ_FishBase& fish) { return fish.m_pAnimation || fish.m_pAnimator; }

// False if there is no player or it lacks the clip, so callers use it as a test too.
bool SetClipSpeed(ClipPlayer* player, const std::string& name, float speed) {
  const Ref<ClipState> clip = player ? player->State(name) : nullptr;
  if (clip) clip->speed = speed;
  return clip;
}

// Only an arrival, which begins out of sight, may leap from what was played before.
void PlayOn(ClipPlayer* player, const std::string& name, const std::string& next, float speed) {
  if (!SetClipSpeed(player, name, speed)) return;
  player->CrossFade(name, name.starts_with("appear") ? 0 : ClipPlayer::kDefaultFade);
  if (SetClipSpeed(player, next, speed)) player->PlayQueued(next);
}

void PlayOn(StateAnimator& animator, const std::string& name, const std::string& next, float speed) {
  // `Stop` switches the animator off, so it has to be switched on again here.
  animator.SetEnabled(true);
  animator.speed = speed;
  animator.Play(name, 0);
  if (!next.empty()) animator.CrossFade(next, kFadeShare * animator.ClipLength(name));
}

// Null for a type without baked frames. `IndexOf` accepts that null, so the two can be chained.
const ZQ_FishAnimData* FramesOf(const ZQ_FishBase& fish) {
  const auto found = ZQ_FishAnimManage::m_dicFishAnimData.find(fish.m_iFishType);
  return found == ZQ_FishAnimManage::m_dicFishAnimData.end() ? nullptr : found->second.get();
}

// The position found here also indexes `verties`, `wrapModes`, `time` and a record's intervals, so
// these must keep the order of `animNames`.
std::optional<int> IndexOf(const ZQ_FishAnimData* data, const std::string& name) {
  if (!data) return {};
  const auto found = std::ranges::find(data->animNames, name);
  if (found == data->animNames.end()) return {};
  return found - data->animNames.begin();
}

// Drops the follow-up clip as well, so a clip that was itself a follow-up has none after it.
void StartFrames(ZQ_FishAnimInfo& record, const ZQ_FishAnimData& data, int clip) {
  record.m_curAnimName = data.animNames[clip];
  record.m_nextAnimName.clear();
  record.m_curAnimNameIndex = clip;
  record.m_curAnimIndex = 0;
  // Adds only missing entries, at one step a frame; intervals that `ChangeSpeed` has set outlive a
  // change of clip.
  record.m_lisAnimInteral.resize(data.animNames.size(), 1);
  record.m_curAnimInteral = record.m_lisAnimInteral[clip];
}

// With 3 frames the last index is 2. On reaching 3, a looping clip goes back to 0 and never gets
// to its follow-up; another clip hands over to the follow-up's frame 0, or stops if there is none.
void ShowNextFrame(ZQ_FishAnimInfo& record, const ZQ_FishAnimData& data) {
  if (++record.m_curAnimIndex >= std::ssize(data.verties.at(record.m_curAnimNameIndex))) {
    if (data.wrapModes.at(record.m_curAnimNameIndex) == kLoopingWrap) {
      record.m_curAnimIndex = 0;
    } else if (const auto next = IndexOf(&data, record.m_nextAnimName)) {
      StartFrames(record, data, *next);
    } else {
      record.m_bStop = true;
      // The index is now one past the last frame, so it must not reach the read below. The mesh
      // keeps the vertices written last.
      return;
    }
  }
  if (record.m_mesh) record.m_mesh->vertices = data.verties.at(record.m_curAnimNameIndex).at(record.m_curAnimIndex);
}

}  // namespace

void ZQ_FishAnimManage::Init() { REPLACEABLE(this); }

void ZQ_FishAnimManage::Register(ZQ_FishBase& fishBase) {
  REPLACEABLE(this, fishBase);
  HasPlayer(fishBase) ? RegisterAnim(fishBase) : RegisterCacheAnim(fishBase);
}

void ZQ_FishAnimManage::RegisterAnim(ZQ_FishBase& fishBase) {
  REPLACEABLE(this, fishBase);
  ZQ_FishAnimation& record = Enlist(fishBase, m_lisIdleFishAnimation, m_lisFishAnimation);
  record.m_bStop = false;
  // An empty name means that nothing has been played yet; `ChangeSpeed` then only stores the speed
  // for the first clip.
  record.m_curAnimName.clear();
}

void ZQ_FishAnimManage::RegisterCacheAnim(ZQ_FishBase& fishBase) {
  REPLACEABLE(this, fishBase);
  ZQ_FishAnimInfo& record = Enlist(fishBase, m_lisIdleFishAnimInfo, m_lisFishAnimInfo);
  record.m_curAnimIndex = 0;
  record.m_curAnimInteral = 1;
  record.m_iUpdateCount = 0;
  record.m_curAnimName.clear();
  // With no clip and the stop flag set, `UpdateAnim` passes over the record until `PlayFrames` has
  // run.
  record.m_bStop = true;
  // The mesh is taken over only here, so the fish must have it before it is registered; without
  // one, frames are counted but no vertices are written.
  record.m_mesh = fishBase.m_mesh;
  const ZQ_FishAnimData* data = FramesOf(fishBase);
  // Wipes the intervals that a reused record brings along from another fish, perhaps of another
  // type with more or fewer clips.
  record.m_lisAnimInteral.assign(data ? data->animNames.size() : 0, 1);
  fishBase.m_pAnimationInfo = &record;
}

void ZQ_FishAnimManage::Clear(ZQ_FishBase& fishBase) {
  REPLACEABLE(this, fishBase);
  HasPlayer(fishBase) ? ClearAnim(fishBase) : ClearAnimCache(fishBase);
}

void ZQ_FishAnimManage::ClearAnim(ZQ_FishBase& fishBase) {
  REPLACEABLE(this, fishBase);
  Retire(fishBase, m_lisFishAnimation, m_lisIdleFishAnimation);
  // `HasPlayer` looks at this field, so the record has to be retired first. Without an animator,
  // the fish counts as one on frame lists until a player is set again.
  fishBase.m_pAnimation = nullptr;
}

void ZQ_FishAnimManage::ClearAnimCache(ZQ_FishBase& fishBase) {
  REPLACEABLE(this, fishBase);
  Retire(fishBase, m_lisFishAnimInfo, m_lisIdleFishAnimInfo);
  fishBase.m_pAnimationInfo = nullptr;
}

void ZQ_FishAnimManage::Play(ZQ_FishBase& fishBase, const std::string& animName, const std::string& nextAnimName) {
  REPLACEABLE(this, fishBase, animName, nextAnimName);
  if (animName.empty()) return Log::Error("animName is not null");
  HasPlayer(fishBase) ? PlayClip(fishBase, animName, nextAnimName) : PlayFrames(fishBase, animName, nextAnimName);
}

void ZQ_FishAnimManage::PlayClip(ZQ_FishBase& fish, const std::string& name, const std::string& next) {
  const bool known =
      fish.m_pAnimation ? fish.m_pAnimation->Has(name) : ZQ_AnimatorUtil::IsContainClip(fish.m_pAnimator, name);
  // Leaves before the record is touched, so `GetCurAnimName` keeps its last answer.
  if (!known) return;

  float speed = 1;
  if (const Ref<ZQ_FishAnimation> record = GetFishAnimation(fish)) {
    record->m_curAnimName = name;
    record->m_bStop = false;
    // The remembered speed is given to the new clip, because a clip player keeps a speed for each
    // clip and not one for all.
    speed = record->m_fSpeed;
  }
  if (fish.m_pAnimation) {
    PlayOn(fish.m_pAnimation, name, next, speed);
  } else {
    PlayOn(*fish.m_pAnimator, name, next, speed);
  }
  // The effect player is optional and follows with the same clip and speed; `SetClipSpeed` turns a
  // null player away.
  PlayOn(fish.m_pAnimationeff, name, next, speed);
}

void ZQ_FishAnimManage::PlayFrames(ZQ_FishBase& fish, const std::string& name, const std::string& next) {
  const ZQ_FishAnimData* data = FramesOf(fish);
  if (!data) return;
  const std::optional<int> clip = IndexOf(data, name);
  if (!clip) return Log::Error("fishType:{} {} is not exists", fish.m_iFishType, name);
  const Ref<ZQ_FishAnimInfo> record = GetFishAnimInfo(fish);
  if (!record) return;
  StartFrames(*record, *data, *clip);
  // Must come after `StartFrames`, which clears the follow-up.
  record->m_nextAnimName = next;
  // Starting from 0 gives the first frame its full time: at an interval of 3, the frame changes on
  // the third step.
  record->m_iUpdateCount = 0;
  record->m_bStop = false;
}

void ZQ_FishAnimManage::Stop(ZQ_FishBase& fishBase, bool bInit) {
  REPLACEABLE(this, fishBase, bInit);
  // `bInit` makes no difference to a fish with a player. Its record keeps the clip name, and only
  // the stop flag changes.
  if (HasPlayer(fishBase)) {
    fishBase.m_pAnimation ? fishBase.m_pAnimation->Stop() : fishBase.m_pAnimator->SetEnabled(false);
    if (fishBase.m_pAnimationeff) fishBase.m_pAnimationeff->Stop();
    if (const Ref<ZQ_FishAnimation> record = GetFishAnimation(fishBase)) record->m_bStop = true;
    return;
  }
  const Ref<ZQ_FishAnimInfo> record = GetFishAnimInfo(fishBase);
  if (!record) return;
  record->m_bStop = true;
  if (!bInit) return;
  record->m_curAnimIndex = 0;
  record->m_curAnimInteral = 1;
  record->m_iUpdateCount = 0;
  record->m_curAnimName.clear();
}

void ZQ_FishAnimManage::ChangeSpeed(ZQ_FishBase& fishBase, float speed) {
  REPLACEABLE(this, fishBase, speed);
  // The speed is stored even if no clip has been played, and `PlayClip` picks it up later.
  if (const Ref<ZQ_FishAnimation> record = HasPlayer(fishBase) ? GetFishAnimation(fishBase) : nullptr) {
    record->m_fSpeed = speed;
    if (const std::string& clip = record->m_curAnimName; !clip.empty()) {
      if (!fishBase.m_pAnimation) {
        fishBase.m_pAnimator->speed = speed;
      } else if (!SetClipSpeed(fishBase.m_pAnimation, clip, speed)) {
        Log::Error("fishBase.m_pAnimation[animation.m_curAnimName]=null:{},{}", fishBase.m_iFishType, clip);
      }
      SetClipSpeed(fishBase.m_pAnimationeff, clip, speed);
    }
  }
  // Frame lists have no speed of their own, so it is written as an interval for each clip of the
  // type.
  if (const ZQ_FishAnimData* data = fishBase.m_pAnimation ? nullptr : FramesOf(fishBase)) {
    for (const std::string& clip : data->animNames) ChangeSpeed(fishBase, clip, speed);
  }
}

void ZQ_FishAnimManage::ChangeSpeed(ZQ_FishBase& fishBase, const std::string& animName, float speed) {
  REPLACEABLE(this, fishBase, animName, speed);
  // The interval below is 1 / speed, so 0 can't be expressed. It is ignored for a clip player too.
  if (speed == 0) return;
  if (fishBase.m_pAnimation) {
    if (const Ref<ZQ_FishAnimation> record = GetFishAnimation(fishBase)) record->m_fSpeed = speed;
    SetClipSpeed(fishBase.m_pAnimation, animName, speed);
    SetClipSpeed(fishBase.m_pAnimationeff, animName, speed);
    return;
  }
  const Ref<ZQ_FishAnimInfo> record = GetFishAnimInfo(fishBase);
  const std::optional<int> clip = IndexOf(FramesOf(fishBase), animName);
  if (!record || !clip || *clip >= std::ssize(record->m_lisAnimInteral)) return;
  // Speed 0.5 gives 2 steps a frame and 0.25 gives 4. Anything above 1 ends at 1, the fastest
  // there is, and the upper bound keeps tiny speeds within an int. `StartFrames` copies the value,
  // so it counts from the clip's next start.
  record->m_lisAnimInteral[*clip] = ToInt(std::clamp<float>(1 / speed, 1, kLongestInterval));
}

float ZQ_FishAnimManage::GetAnimTime(ZQ_FishBase& fishBase, const std::string& animName) {
  REPLACEABLE(this, fishBase, animName);
  if (const auto* model = dynamic_cast<ZQ_ModelFish*>(&fishBase)) return model->DEAD_TIME;
  if (fishBase.m_pAnimation) {
    if (fishBase.m_pAnimation->Has(animName)) return fishBase.m_pAnimation->Length(animName);
  } else if (ZQ_AnimatorUtil::IsContainClip(fishBase.m_pAnimator, animName)) {
    return ZQ_AnimatorUtil::GetClipLength(fishBase.m_pAnimator, animName);
  }
  // Also reached when the fish's player lacks the clip. If the frame lists don't know it either,
  // the answer is 0.
  const ZQ_FishAnimData* data = FramesOf(fishBase);
  const std::optional<int> clip = IndexOf(data, animName);
  return clip ? data->time.at(*clip) : 0;
}

bool ZQ_FishAnimManage::isPlay(ZQ_FishBase& fishBase, const std::string& clipName) {
  REPLACEABLE(this, fishBase, clipName);
  if (fishBase.m_pAnimation) return fishBase.m_pAnimation->IsPlaying();
  // A fish on frame lists has no animator, so it gets false even while its frames run; `GetBStop`
  // tells more about it.
  return fishBase.m_pAnimator && fishBase.m_pAnimator->Enabled() &&
         ZQ_AnimatorUtil::ClipIsPlaying(fishBase.m_pAnimator, clipName);
}

float ZQ_FishAnimManage::GetSpeed(ZQ_FishBase& fishBase) {
  REPLACEABLE(this, fishBase);
  const Ref<ZQ_FishAnimation> record = fishBase.m_pAnimation ? GetFishAnimation(fishBase) : nullptr;
  return record ? record->m_fSpeed : 1;
}

std::string ZQ_FishAnimManage::GetCurAnimName(ZQ_FishBase& fishBase) {
  REPLACEABLE(this, fishBase);
  const auto nameIn = [](const auto& record) { return record ? record->m_curAnimName : std::string(); };
  return HasPlayer(fishBase) ? nameIn(GetFishAnimation(fishBase)) : nameIn(GetFishAnimInfo(fishBase));
}

bool ZQ_FishAnimManage::GetBStop(ZQ_FishBase& fishBase) {
  REPLACEABLE(this, fishBase);
  // A fish without a record counts as not stopped.
  const auto stopped = [](const auto& record) { return record && record->m_bStop; };
  return HasPlayer(fishBase) ? stopped(GetFishAnimation(fishBase)) : stopped(GetFishAnimInfo(fishBase));
}

Ref<ZQ_FishAnimation> ZQ_FishAnimManage::GetFishAnimation(ZQ_FishBase& fishBase) {
  REPLACEABLE(this, fishBase);
  return FindRecord(fishBase, m_lisFishAnimation);
}

Ref<ZQ_FishAnimInfo> ZQ_FishAnimManage::GetFishAnimInfo(ZQ_FishBase& fishBase) {
  REPLACEABLE(this, fishBase);
  return FindRecord(fishBase, m_lisFishAnimInfo);
}

void ZQ_FishAnimManage::Update() {
  REPLACEABLE(this);
  const int64_t now = RoomNowMs();
  // The first call only sets the clock.
  if (m_iLastTime == 0) {
    m_iLastTime = now;
  } else if (now - m_iLastTime >= m_frameTime) {
    // Moves on by one step and not to `now`, so the rest carries over. Called at 1000, 1050 and
    // 1100, the mark goes to 1034 and then 1068. A call makes one step at most, and a longer delay
    // is made up over the next calls.
    m_iLastTime += m_frameTime;
    UpdateAnim();
  }
}

void ZQ_FishAnimManage::UpdateAnim() {
  REPLACEABLE(this);
  for (const auto& record : m_lisFishAnimInfo) {
    if (record->m_curAnimName.empty() || record->m_bStop || !record->m_fishBase) continue;
    // At an interval of 3, counts 1 and 2 are passed over and 3 shows a frame. The interval is
    // never below 1, so there is always something to divide by.
    if (Remainder(++record->m_iUpdateCount, record->m_curAnimInteral) != 0) continue;
    if (const ZQ_FishAnimData* data = FramesOf(*record->m_fishBase)) ShowNextFrame(*record, *data);
  }
}
