/*
 * Answers from the animator's clip and state lists without changing them. The checks for a missing
 * animator come first in each condition, so nothing after them touches a null pointer.
 */
#include "ui/kit/ZQ_AnimatorUtil.h"

#include "engine/motion/clips/StateAnimator.h"

float ZQ_AnimatorUtil::GetClipLength(StateAnimator* ani, const std::string& name) {
  return IsContainClip(ani, name) ? ani->ClipLength(name) : 0;
}

bool ZQ_AnimatorUtil::IsContainClip(StateAnimator* ani, const std::string& name) {
  return ani && !name.empty() && FindClip(ani->clips, name);
}

int ZQ_AnimatorUtil::GetClipCount(StateAnimator* ani) { return ani ? ani->clips.size() : 0; }

bool ZQ_AnimatorUtil::ClipIsPlaying(StateAnimator* ani, const std::string& name) {
  if (!ani || name.empty() || !ani->Enabled() || ani->Current().name != name) return false;
  // Being current isn't enough: a state with speed 0 or less counts as not playing.
  const auto state = std::ranges::find(ani->states, name, &AnimatorState::name);
  return state == ani->states.end() || state->speed > 0;  // a clip that no state names runs at speed 1
}
