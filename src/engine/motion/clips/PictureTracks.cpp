/*
 * Recomputes what the bound object shows from the player's time at each evaluation. One mixer
 * samples clips onto the object, and when time runs back it undoes those that had begun and lets
 * them play forward again. The other switches the object on and off. Both compare the time with
 * that of their last evaluation to notice a step back.
 */
#include "engine/motion/clips/PictureTracks.h"

#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/TimelinePlayer.h"

namespace {

class MotionMixer : public TrackMixer {
 public:
  explicit MotionMixer(bool keepsPose) : keepsPose_(keepsPose) {}

  void OnCreate(TimelinePlayer&, GameObject* bound) override {
    for (const MixerInput& input : inputs) {
      const auto* motion = dynamic_cast<const MotionClip*>(input.clip);
      const std::shared_ptr<Clip> clip = motion && bound ? ClipOf(*motion, *bound) : nullptr;
      if (clip) motions_.push_back({&input, motion->speed, std::make_unique<ClipState>(clip->name, clip, *bound)});
    }
  }

  void Evaluate(TimelinePlayer& player, GameObject*) override {
    const double time = player.Time();
    if (time < std::exchange(lastTime_, time)) Undo();
    for (Motion& motion : motions_) {
      const TimelineClip& clip = *motion.input->clip;
      if (motion.finished || time < clip.start) continue;
      const bool wasRunning = std::exchange(motion.begun, true);
      motion.finished = time >= clip.End();
      ClipState& state = *motion.state;
      // Advances by the distance from where the state stands, so one step makes good any jump: a
      // clip from 2 at speed 2, first met at time 4 with its state at 0, advances by 4.
      state.Advance(std::min(time - clip.start, clip.duration) * motion.speed - state.time);
      // The last sample counts in full or, if the clip eases out, not at all. Finished clips are
      // skipped from then on.
      state.Sample(motion.finished ? clip.easeOut <= 0 : motion.input->weight);
      // A clip that one step jumps over whole is still sampled once, but sends no events.
      if (wasRunning || !motion.finished) state.SendEvents();
    }
  }

  void OnDestroy(TimelinePlayer&) override {
    if (!keepsPose_) Undo();
  }

 private:
  struct Motion {
    // Points into `inputs`, which must not grow or shrink after OnCreate.
    const MixerInput* input;
    float speed;
    std::unique_ptr<ClipState> state;
    bool begun = false;
    bool finished = false;
  };

  static std::shared_ptr<Clip> ClipOf(const MotionClip& motion, const GameObject& bound) {
    if (motion.clip) return motion.clip;
    const Ref<ClipPlayer> player = bound.Get<ClipPlayer>();
    std::shared_ptr<Clip> clip = player ? FindClip(player->clips, motion.clipName) : nullptr;
    if (!clip) Log::Error("{} has no clip {} for its timeline", bound.Path(), motion.clipName);
    return clip;
  }

  void Undo() {
    for (Motion& motion : motions_) {
      if (!std::exchange(motion.begun, false)) continue;
      motion.finished = false;
      motion.state->RestorePose();
      motion.state->Rewind();
    }
  }

  const bool keepsPose_;
  std::vector<Motion> motions_;
  double lastTime_ = 0;
};

class SwitchMixer : public TrackMixer {
 public:
  explicit SwitchMixer(bool restarts) : restarts_(restarts) {}

  void Evaluate(TimelinePlayer& player, GameObject* bound) override {
    if (!bound) return;
    // Taken at the first evaluation, before this mixer changes anything.
    if (!object_) wasActive_ = bound->ActiveSelf();
    object_ = bound;
    const TimelineClip* within = nullptr;
    for (const MixerInput& input : inputs) {
      if (input.weight > 0) within = input.clip;
    }
    const bool entered = std::exchange(within_, within) != within;
    const bool wentBack = player.Time() < std::exchange(lastTime_, player.Time());
    // Switching off first makes the next line a real activation, even when play goes straight from
    // one clip into another.
    if (restarts_ && (entered || wentBack)) bound->SetActive(false);
    bound->SetActive(within != nullptr);
  }

  void OnDestroy(TimelinePlayer&) override {
    if (object_) object_->SetActive(wasActive_);
  }

 private:
  const bool restarts_;
  Ref<GameObject> object_;
  bool wasActive_ = false;
  const TimelineClip* within_ = nullptr;
  double lastTime_ = 0;
};

}  // namespace

std::unique_ptr<TrackMixer> MotionTrack::MakeMixer() const { return std::make_unique<MotionMixer>(keepsPose); }

std::unique_ptr<TrackMixer> SwitchTrack::MakeMixer() const { return std::make_unique<SwitchMixer>(restarts); }
