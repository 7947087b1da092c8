/*
 * Applies playback speeds to clips and particle systems. Clip speeds are set once or again
 * whenever the wanted speed changes, while a particle system is changed only on the first start,
 * because its times are divided in place.
 */
#include "app/effects/EffectTiming.h"

#include "engine/core/Log.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/scene/GameObject.h"

namespace {

constexpr float kSpeedTolerance = 0.001f;

}  // namespace

void AniSpeed::Start() {
  Log::Info("AniSpeed Start");
  const Ref<ClipPlayer> player = gameObject->Find<ClipPlayer>(Name());
  if (!player) return;
  for (const char* clip : {"swim0", "dead0"}) {
    if (const Ref<ClipState> state = player->State(clip)) state->speed = speed;
  }
}

void AniSpeedControl::Update() {
  // Compares with the speed applied last, so the clips are touched only after a real change.
  if (std::abs(m_fAniSetSpeed - m_fAniUseSpeed) > kSpeedTolerance) Apply();
}

void AniSpeedControl::Apply() {
  const Ref<ClipPlayer> player = gameObject->GetBelow<ClipPlayer>();
  if (!player) return;
  for (const std::string& clip : player->ClipNames()) player->State(clip)->speed = m_fAniSetSpeed;
  // Recorded only when a player was found, so a changed speed is tried again each frame until
  // then.
  m_fAniUseSpeed = m_fAniSetSpeed;
}

void ParticleSpeed::Start() {
  if (std::exchange(hadSet, true)) return;
  ApplyTo(*gameObject);
  if (!effect_children) return;
  for (int i = gameObject->ChildCount() - 1; i >= 0; --i) ApplyTo(*gameObject->Child(i));
}

void ParticleSpeed::ApplyTo(GameObject& object) {
  ps = object.Get<ParticleSystem>();
  if (!ps) return;
  ps->simulationSpeed = speed;
  // At speed 0 the times stay as they are, which avoids a division by zero. At speed 2, a start
  // delay of 4 becomes 2.
  if (speed == 0) return;
  if (!ps->IsPlaying()) ps->duration /= speed;
  ps->startDelay /= speed;
}
