/*
 * Turns the weights of timeline clips into sounds, camera shakes and playing speed. Each track
 * makes a mixer, whose Evaluate reads the clips' behaviours from its inputs. The shake mixer
 * shares one data object with the camera service and changes its magnitude in place. The speed
 * mixer writes CurrentSpeed into the bound Z1_TimeLineSpeedController, which advances its player
 * by hand at that speed.
 */
#include "room/shows/timeline/EffectTracks.h"

#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "engine/core/Clock.h"
#include "room/camera/CameraShakeService.h"

namespace {

constexpr float kStandstill = 0.01f;

}  // namespace

std::unique_ptr<ClipBehaviour> AudioControllerClip::MakeBehaviour() const {
  // The behaviour is a copy, so its play flags don't mark the clip itself.
  return std::make_unique<AudioControllerPlayableBehaviour>(playClip);
}

std::unique_ptr<TrackMixer> AudioControllerTrack::MakeMixer() const {
  return std::make_unique<AudioControllerMixerBehaviour>();
}

// A clip that fills its whole section is entered again by the jump back, without ever having been left.
void AudioControllerMixerBehaviour::Evaluate(TimelinePlayer& player, GameObject*) {
  const double previous = std::exchange(lastTime_, player.Time());
  for (const MixerInput& input : inputs) {
    auto* sound = input.As<AudioControllerPlayableBehaviour>();
    if (!sound) continue;
    // If a section from 2 to 5 repeats, time goes from about 5 to exactly 2, the clip's start.
    // Clearing the flag there lets the sound play again, unless playOnce has used it up.
    if (input.weight < 1 || (previous > lastTime_ && lastTime_ == input.clip->start)) sound->isPlaying = false;
    if (input.weight < 1 || sound->havePlayed || sound->isPlaying) continue;
    sound->havePlayed = sound->playOnce;
    // Set even if the audio mixer isn't ready, so a sound missed then isn't made up for later in
    // the clip.
    sound->isPlaying = true;
    if (SoundManager::GetInstance().IsInitAudioMixer()) PlaySound(sound->audioClip);
  }
}

std::unique_ptr<TrackMixer> CameraShakeTrack::MakeMixer() const {
  return std::make_unique<CameraShakeMixerBehaviour>();
}

void CameraShakeMixerBehaviour::OnGraphStart(TimelinePlayer&) {
  _shakeData = std::make_shared<TimelineCameraShakeData>();
}

void CameraShakeMixerBehaviour::Evaluate(TimelinePlayer&, GameObject*) {
  bool active = false;
  // The sum starts afresh on each evaluation: magnitudes 2 and 4 at weight 0.5 each give 3.
  _shakeData->Magnitude = 0;
  for (const MixerInput& input : inputs) {
    const auto* shake = input.As<CameraShakeBehaviour>();
    if (!shake || input.weight <= 0) continue;
    active = true;
    _shakeData->Magnitude += input.weight * shake->Magnitude;
  }
  // The service is told only of a start or an end; between them just the shared magnitude changes.
  if (active == _isShaking) return;
  if (!_service) _service = CameraShakeService::Find();
  if (!_service) return;
  // Changed only once there is a service, so that without one the next evaluation tries again.
  _isShaking = active;
  active ? _service->DoShake(_shakeData) : _service->DoCancelShake(_shakeData);
}

void CameraShakeMixerBehaviour::OnPause(TimelinePlayer&) {
  // The shake stays registered at zero strength, and the next evaluation fills the magnitude in
  // again.
  if (_shakeData) _shakeData->Magnitude = 0;
}

void CameraShakeMixerBehaviour::OnGraphStop(TimelinePlayer&) {
  // The service is told which shake to cancel by its data, so this comes before the data is
  // dropped.
  if (_service) _service->DoCancelShake(_shakeData);
  _isShaking = false;
  _shakeData = nullptr;
}

void Z1_TimeLineSpeedController::Awake() { _playableDirector = gameObject->Get<TimelinePlayer>(); }

void Z1_TimeLineSpeedController::OnEnable() {
  if (!_playableDirector) return;
  // With a manual clock the player moves only by the Advance in Drive. The old settings are kept
  // for OnDisable.
  _originUpdateMode = std::exchange(_playableDirector->clock, TimelineClock::Manual);
  originWrap_ = std::exchange(_playableDirector->wrap, TimelineWrap::None);
  _duration = _playableDirector->Duration();
}

void Z1_TimeLineSpeedController::OnDisable() {
  if (!_playableDirector) return;
  _playableDirector->clock = _originUpdateMode;
  _playableDirector->wrap = originWrap_;
}

void Z1_TimeLineSpeedController::Drive(TimelineCtrlUpdateMode phase) {
  // All three engine phases call this, and only the chosen one passes, so time isn't advanced more
  // than once over.
  if (phase != UpdateMode || !_playableDirector) return;
  TimelinePlayer& player = *_playableDirector;
  if (player.GetState() != TimelinePlayer::State::Playing) return;
  // The end is tested before advancing, so the stop comes in a later call than the one that
  // reached it.
  player.Time() >= _duration ? player.Stop() : player.Advance(Clock::Delta() * CurrentSpeed);
}

std::unique_ptr<TrackMixer> SpeedControlTrack::MakeMixer() const {
  return std::make_unique<SpeedControlMixerBehaviour>();
}

void SpeedControlMixerBehaviour::Evaluate(TimelinePlayer&, GameObject* bound) {
  m_trackBinding = bound ? bound->Get<Z1_TimeLineSpeedController>() : nullptr;
  if (!m_trackBinding) return;
  // The controller's own speed must be read before the first write below replaces it.
  if (!std::exchange(m_firstFrameHappened, true)) m_defaultSpeed = m_trackBinding->CurrentSpeed;
  float speed = m_defaultSpeed;
  for (const MixerInput& input : inputs) {
    // From a default of 1, a clip of speed 3 at weight 0.5 gives 1 + 0.5 * 2 = 2. At full weight
    // the default cancels out.
    if (const auto* pace = input.As<SpeedControlBehaviour>()) speed += input.weight * (pace->Speed - m_defaultSpeed);
  }
  // Such a speed is refused, and the controller keeps the one it had.
  if (speed <= kStandstill) return Log::Error("Timeline的播放速度不能小于等于0.01！！");
  m_trackBinding->CurrentSpeed = speed;
}

void SpeedControlMixerBehaviour::OnDestroy(TimelinePlayer&) {
  // The speed is given back only if it was recorded, and clearing the flag makes a later
  // evaluation record it anew.
  if (std::exchange(m_firstFrameHappened, false) && m_trackBinding) m_trackBinding->CurrentSpeed = m_defaultSpeed;
}
