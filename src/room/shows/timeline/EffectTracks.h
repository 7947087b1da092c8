#pragma once

#include <memory>
#include <string>

#include "engine/motion/clips/TimelinePlayer.h"

class ICameraShakeService;
class TimelineCameraShakeData;

// The tracks of a show that sound, shake the cameras and change its pace.

class AudioControllerPlayableBehaviour : public ClipBehaviour {
 public:
  std::string audioClip;  // the key of a sound item
  bool playOnce = false;  // also when its section repeats
  bool havePlayed = false;
  bool isPlaying = false;
};

// Sounds when play enters it at full weight.
class AudioControllerClip : public TimelineClip {
 public:
  AudioControllerPlayableBehaviour playClip;

  std::unique_ptr<ClipBehaviour> MakeBehaviour() const override;
};

class AudioControllerMixerBehaviour : public TrackMixer {
 public:
  void Evaluate(TimelinePlayer& player, GameObject* bound) override;

 private:
  double lastTime_ = 0;
};

class AudioControllerTrack : public TimelineTrack {
 public:
  std::unique_ptr<TrackMixer> MakeMixer() const override;
};

class CameraShakeBehaviour : public ClipBehaviour {
 public:
  float Speed = 0;  // for authors
  float Magnitude = 0;
};

class CameraShakeClip : public TemplateClip<CameraShakeBehaviour> {};

// Shakes while any clip is weighted, as strongly as their weighted sum.
class CameraShakeMixerBehaviour : public TrackMixer {
 public:
  void OnGraphStart(TimelinePlayer& player) override;
  void Evaluate(TimelinePlayer& player, GameObject* bound) override;
  void OnPause(TimelinePlayer& player) override;
  void OnGraphStop(TimelinePlayer& player) override;

 private:
  bool _isShaking = false;
  std::shared_ptr<TimelineCameraShakeData> _shakeData;
  Ref<ICameraShakeService> _service;
};

class CameraShakeTrack : public TimelineTrack {
 public:
  std::unique_ptr<TrackMixer> MakeMixer() const override;
};

enum class TimelineCtrlUpdateMode { Update, LateUpdate, FixedUpdate };

// Takes over the clock of the player beside it while it is enabled, and stops it at its end instead of wrapping.
class Z1_TimeLineSpeedController : public Component {
 public:
  TimelineCtrlUpdateMode UpdateMode = TimelineCtrlUpdateMode::Update;
  float CurrentSpeed = 1;

  void Awake() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void FixedUpdate() override { Drive(TimelineCtrlUpdateMode::FixedUpdate); }
  void Update() override { Drive(TimelineCtrlUpdateMode::Update); }
  void LateUpdate() override { Drive(TimelineCtrlUpdateMode::LateUpdate); }
  void Drive(TimelineCtrlUpdateMode phase);

  Ref<TimelinePlayer> _playableDirector;
  TimelineClock _originUpdateMode = TimelineClock::Scaled;
  TimelineWrap originWrap_ = TimelineWrap::None;
  double _duration = 0;
};

class SpeedControlBehaviour : public ClipBehaviour {
 public:
  float Speed = 1;
};

class SpeedControlClip : public TemplateClip<SpeedControlBehaviour> {};

// Blends the speeds of its clips with the one that the bound controller had at first.
class SpeedControlMixerBehaviour : public TrackMixer {
 public:
  void Evaluate(TimelinePlayer& player, GameObject* bound) override;
  void OnDestroy(TimelinePlayer& player) override;

 private:
  Ref<Z1_TimeLineSpeedController> m_trackBinding;
  float m_defaultSpeed = 0;
  bool m_firstFrameHappened = false;
};

class SpeedControlTrack : public TimelineTrack {
 public:
  std::unique_ptr<TrackMixer> MakeMixer() const override;
};
