/*
 * Keeps the tweens in one pool and runs them. StepAll visits the running states once a frame, Step
 * turns frame time into a position, and Seek prepares the start value, passes loops, shows the
 * result and calls back. A sequence is a state with members, which it seeks instead of writing a
 * value. Callbacks may kill the tween they belong to, so IsAlive is asked again after them; a
 * killed state has serial 0 and returns to the free list at the end of StepAll.
 */
#include "engine/motion/TweenState.h"

#include "engine/core/Clock.h"
#include "engine/motion/Curve.h"
#include "engine/scene/Frame.h"

namespace {

// So that the rounding of frame times never costs a frame.
constexpr double kNearEnd = 1e-5;
// A step that passes more loops than this leaves the rest out.
constexpr int64_t kMostLoopsAStep = 1000;

struct Pool {
  // A deque leaves its elements in place when it grows, so plain pointers to them stay valid.
  std::deque<TweenState> states;
  std::vector<TweenState*> running;
  std::vector<TweenState*> free;
  uint64_t lastSerial = 0;
};

// Never destroyed, since static handles may outlive it.
Pool& ThePool() {
  static Pool& pool = *new Pool;
  return pool;
}

}  // namespace

TweenState& TweenState::Start(const TweenKind& kind, float seconds) {
  Pool& pool = ThePool();
  // The pool never shrinks, so this registers the step just once.
  if (pool.states.empty()) Frame::On(Frame::Phase::Tween).Add(&TweenState::StepAll);
  if (pool.free.empty()) pool.free.push_back(&pool.states.emplace_back());
  TweenState& state = *pool.free.back();
  pool.free.pop_back();
  pool.running.push_back(&state);
  state.serial = ++pool.lastSerial;
  state.kind = &kind;
  state.duration = seconds > 0 ? seconds : 0;
  return state;
}

TweenState& TweenState::Start(const TweenKind& kind, GameObject& object, Vec3 to, float seconds) {
  TweenState& state = Start(kind, seconds);
  state.object = &object;
  state.target = &object;
  state.targetLife = object.Watch();
  state.to = Vec4(to, 0);
  state.hasObject = true;
  return state;
}

const std::vector<TweenState*>& TweenState::All() { return ThePool().running; }

void TweenState::StepAll() {
  Pool& pool = ThePool();
  // The count is taken beforehand, so tweens started by callbacks wait for the next step. The
  // index also survives the vector growing meanwhile.
  for (size_t i = 0, count = pool.running.size(); i < count; ++i) {
    TweenState& state = *pool.running[i];
    if (!state.IsAlive() || !Guarded("a tween", [&] { state.Step(); })) state.Kill();
  }
  std::erase_if(pool.running, [&](TweenState* state) {
    if (state->serial != 0) return false;
    state->Reset();
    pool.free.push_back(state);
    return true;
  });
}

void TweenState::Reset() {
  static_cast<TweenSettings&>(*this) = {};
  points.clear();
  samples.clear();
  members.clear();
}

bool TweenState::IsAlive() const { return serial != 0 && (!target || targetLife.Alive()) && (!hasObject || object); }

double TweenState::Total() const { return loops < 0 ? HUGE_VAL : duration * loops; }

void TweenState::Kill() {
  serial = 0;
  for (const Member& member : members) member.tween.Kill();
}

void TweenState::Prepare() {
  if (std::exchange(prepared, true)) return;
  if (kind->read) from = written = kind->read(*this);
  // A start of 3 and an amount of 2 give an end of 5.
  if (relative) to += from;
  if (kind->begin) kind->begin(*this);
}

void TweenState::Adopt(Tween member, double start) {
  TweenState* state = Of(member);
  // A nested sequence takes no more members, since its length has already been counted in its
  // parent.
  if (!state || state == this || state->nested || nested) return;
  state->nested = true;
  state->loops = std::max(state->loops, 1);
  // A member's delay becomes part of its place: put at 2 with a delay of 0.5 and a length of 1, it
  // starts at 2.5 and the sequence lasts at least 3.5.
  start += state->delay;
  const auto behind =
      std::find_if(members.begin(), members.end(), [&](const Member& own) { return own.start > start; });
  // Members stay sorted by start, which both loops of SeekMembers rely on; equal starts keep their
  // order of adoption.
  members.insert(behind, {member, start});
  duration = std::max(duration, start + state->Total());
}

void TweenState::Step() {
  if (nested || paused || (isMove && !object->ActiveInHierarchy())) return;
  const double seconds = unscaled ? Clock::UnscaledDelta() : Clock::Delta();
  if (backward) {
    paused = position - seconds <= kNearEnd;
    // Unlike 0, -1 lies before members that start at 0, so these are rewound as well.
    Seek(paused ? -1 : position - seconds);
    if (paused && IsAlive()) onRewind();
    return;
  }
  const double missing = delay - waited;
  waited += std::min(seconds, missing);
  // With 0.1 of the delay missing, a step of 0.25 moves the position by the remaining 0.15.
  if (seconds + kNearEnd >= missing) Seek(position + std::max(seconds - missing, 0.0));
}

void TweenState::Seek(double time, bool silent) {
  Prepare();
  if (!silent && !std::exchange(started, true)) onStart();
  const bool wasCompleted = std::exchange(completed, time + kNearEnd >= Total());
  position = completed ? Total() : std::max(time, 0.0);

  // With a duration of 2, position 5 is halfway through loop 2. Three such loops complete at 6,
  // which stays in loop 2 and shows its end, not the start of a loop 3.
  const int64_t wantedLoop = completed ? loops - 1 : duration > 0 ? int64_t(position / duration) : 0;
  if (!IsAlive() || !PassLoops(wantedLoop, silent)) return;
  if (time < 0) {
    if (members.empty()) Show(0, silent);
    SeekMembers(time, silent);
  } else {
    Show(completed || duration == 0 ? 1 : position / duration - loop, silent);
  }
  if (silent || !IsAlive()) return;
  onUpdate();
  if (completed && IsAlive() && !(wasCompleted && nested)) Finish();
}

// False when a callback has ended the tween.
bool TweenState::PassLoops(int64_t wanted, bool silent) {
  loop = std::max(loop, wanted - kMostLoopsAStep);
  while (loop < wanted) {
    if (!members.empty()) Show(1, silent);
    // The next loop starts from rewound members, but a yoyo runs back from where they are.
    if (loopType != LoopType::Yoyo) SeekMembers(-1, true);
    ++loop;
    if (!silent) onLoop();
    if (!IsAlive()) return false;
  }
  // This also takes the tween back to an earlier loop, without callbacks.
  loop = wanted;
  return true;
}

void TweenState::Show(float fraction, bool silent) {
  const bool returning = loopType == LoopType::Yoyo && loop % 2 == 1;
  // At a quarter of a returning loop, the shape is read at 0.75.
  float progress = Shaped(returning ? 1 - fraction : fraction);
  if (!members.empty()) return SeekMembers(progress * duration, silent);
  if (loopType == LoopType::Incremental) progress += loop;
  if (kind->show) return kind->show(*this, progress);
  if (kind->write) kind->write(*this, Between(progress));
}

float TweenState::Shaped(float fraction) const {
  if (curve) return curve->Evaluate(fraction * curve->EndTime());
  return fraction <= 0 || fraction >= 1 ? Clamp01(fraction) : Eased(ease, fraction);
}

// First undoes, latest first, what lies behind `time`; then plays what has begun by then.
void TweenState::SeekMembers(double time, bool silent) {
  for (size_t i = members.size(); i-- > 0 && members[i].start > time + kNearEnd;) {
    TweenState* member = Of(members[i].tween);
    if (member && (member->completed || member->position > 0)) member->Seek(-1, true);
  }
  for (size_t i = 0; i < members.size() && members[i].start <= time + kNearEnd && IsAlive(); ++i) {
    TweenState* member = Of(members[i].tween);
    const double ownTime = std::max(time - members[i].start, 0.0);
    // A member that is past its end is left alone, so its callbacks do not run again.
    if (member && !(member->completed && ownTime + kNearEnd >= member->Total())) member->Seek(ownTime, silent);
  }
}

void TweenState::Finish() {
  // Pausing comes before the callbacks, so a kept tween can be restarted from its own completion.
  // A nested one is neither paused nor killed, as its sequence may play it again.
  if (!nested) paused = true;
  // Kill leaves the callbacks in place until the state is reset, so the calls below still work,
  // though handles already find the tween gone.
  if (!nested && !keepAlive) Kill();
  onLoop();
  onComplete();
}
