/*
 * Starting and stopping share one key, and the end stops the rolling before the arrival sound
 * plays.
 */
#include "ui/kit/RollSounds.h"

#include "app/sound/PlaySound.h"

namespace {

constexpr const char* kRolling = "com_number_roll_a_M";

}  // namespace

void BeginRollSound() { PlaySound(kRolling); }

void EndRollSound() {
  StopRollSound();
  PlaySound("com_number_roll_stop_a_M");
}

void StopRollSound() { StopSound(kRolling); }
