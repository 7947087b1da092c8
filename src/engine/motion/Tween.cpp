/*
 * Passes each operation on a handle to the pooled state behind it. With looks the state up,
 * changes it if it is still the handle's own and alive, and gives the handle back so that calls
 * can be chained. The sequence calls only place members and lengthen the duration; running them is
 * left to TweenState.
 */
#include "engine/motion/Tween.h"

#include "engine/motion/TweenState.h"

// A reused state has a new serial, so an old handle to it finds nothing instead of changing
// somebody else's tween.
TweenState* Tween::State() const { return state_ && state_->serial == serial_ && state_->IsAlive() ? state_ : nullptr; }

template <class Change>
Tween Tween::With(Change change) const {
  if (TweenState* state = State()) change(*state);
  return *this;
}

bool Tween::IsPlaying() const { return IsAlive() && !state_->paused; }
float Tween::Duration() const { return IsAlive() ? state_->Total() : 0; }
float Tween::Elapsed() const { return IsAlive() ? state_->position : 0; }

Tween Tween::SetEase(Ease ease) const {
  return With([&](TweenState& state) {
    state.ease = ease;
    // A curve goes before the ease when the value is shaped, so one set earlier would hide the new
    // ease.
    state.curve = nullptr;
  });
}

Tween Tween::SetCurve(std::shared_ptr<Curve> curve) const {
  return With([&](TweenState& state) { state.curve = std::move(curve); });
}

Tween Tween::SetDelay(float seconds) const {
  return With([&](TweenState& state) { state.delay = seconds > 0 ? seconds : 0; });
}

Tween Tween::SetLoops(int count, LoopType type) const {
  return With([&](TweenState& state) {
    // A negative count makes the total endless; 0 would make it empty, and becomes 1.
    state.loops = count == 0 ? 1 : count;
    state.loopType = type;
  });
}

Tween Tween::SetRelative() const {
  return With([](TweenState& state) { state.relative = true; });
}

Tween Tween::SetFrom() const {
  return With([](TweenState& state) {
    // The present value must be read before the swap, as a later Prepare would overwrite `from`.
    // With 3 now and 8 as the end, it runs from 8 to 3, and the silent seek shows 8 at once.
    // SetRelative has to come earlier, because Prepare works only once.
    state.Prepare();
    std::swap(state.from, state.to);
    std::swap(state.fromInteger, state.toInteger);
    state.Seek(-1, true);
  });
}

Tween Tween::SetUnscaled(bool unscaled) const {
  return With([&](TweenState& state) { state.unscaled = unscaled; });
}

Tween Tween::SetTarget(const Object* target) const {
  return With([&](TweenState& state) {
    state.target = target;
    state.targetLife = WatchOf(target);
  });
}

Tween Tween::KeepAlive() const {
  return With([](TweenState& state) { state.keepAlive = true; });
}

Tween Tween::OnStart(Action call) const {
  return With([&](TweenState& state) { state.onStart = std::move(call); });
}

Tween Tween::OnUpdate(Action call) const {
  return With([&](TweenState& state) { state.onUpdate = std::move(call); });
}

Tween Tween::OnLoop(Action call) const {
  return With([&](TweenState& state) { state.onLoop = std::move(call); });
}

Tween Tween::OnComplete(Action call) const {
  return With([&](TweenState& state) { state.onComplete = std::move(call); });
}

Tween Tween::OnRewind(Action call) const {
  return With([&](TweenState& state) { state.onRewind = std::move(call); });
}

void Tween::Pause() const {
  With([](TweenState& state) { state.paused = true; });
}

void Tween::Play() const {
  // Stays paused where nothing is left to play: at the start when backward, at the end when
  // forward.
  With([](TweenState& state) { state.paused = state.backward ? state.position <= 0 : state.completed; });
}

void Tween::PlayForward() const {
  With([](TweenState& state) { state.backward = false; }).Play();
}

void Tween::PlayBackward() const {
  With([](TweenState& state) { state.backward = true; }).Play();
}

void Tween::Rewind() const {
  With([](TweenState& state) {
    // An unprepared tween has shown nothing yet, and seeking it would read its start value too
    // early.
    if (state.prepared) state.Seek(-1, true);
    state.waited = 0;
    state.paused = true;
  });
}

void Tween::Restart() const {
  Rewind();
  PlayForward();
}

void Tween::Complete() const {
  With([](TweenState& state) {
    // A completed tween that was kept alive would otherwise call its completion a second time.
    if (state.loops < 0 || state.nested || state.completed) return;
    state.Prepare();  // which may settle its duration
    state.Seek(state.Total());
  });
}

void Tween::Kill(bool complete) const {
  if (complete) Complete();
  With([](TweenState& state) { state.Kill(); });
}

Tween Tween::Append(Tween tween) const {
  return With([&](TweenState& state) {
    // Noted before Adopt lengthens the duration, so that Join finds the same start. After
    // appending 2 seconds and then 1, this is 2, and a joined tween also starts at 2.
    state.lastAppendedAt = state.duration;
    state.Adopt(tween, state.duration);
  });
}

Tween Tween::Join(Tween tween) const {
  return With([&](TweenState& state) { state.Adopt(tween, state.lastAppendedAt); });
}

Tween Tween::Insert(float time, Tween tween) const {
  return With([&](TweenState& state) { state.Adopt(tween, std::max(time, 0.f)); });
}

Tween Tween::AppendInterval(float seconds) const {
  return With([&](TweenState& state) {
    // A Join after this starts together with the pause, not after it.
    state.lastAppendedAt = state.duration;
    state.duration += std::max(seconds, 0.f);
  });
}

// Asks first, so that no loose tween is made for a sequence that is gone.
Tween Tween::AppendCallback(Action call) const { return IsAlive() ? Append(Tweens::Delay(0, std::move(call))) : *this; }
