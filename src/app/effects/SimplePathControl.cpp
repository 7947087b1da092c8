/*
 * Turns releases of the pointer and the right button into commands for the path player of its
 * object.
 */
#include "app/effects/SimplePathControl.h"

#include "engine/input/Input.h"
#include "engine/motion/PathPlayer.h"
#include "engine/scene/GameObject.h"

void SimplePathControl::Start() { animator = gameObject->Get<PathPlayer>(); }

void SimplePathControl::Update() {
  if (!animator || !animator->path || !animator->target) return;
  if (Input::PointerUp()) animator->IsPlaying() ? animator->Pause() : animator->Play();
  // Checked second, so a restart wins when both come in one frame.
  if (Input::KeyUp(Key::RightButton)) {
    animator->Seek(0);
    animator->Play();
  }
}
