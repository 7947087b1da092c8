#include "app/motion/AnimationUtil.h"

#include "engine/motion/clips/ClipPlayer.h"

Routine AnimationUtil::PlayAndWaitForAnimFinish(Ref<ClipPlayer> player, Action onFinish) {
  player->Play();
  while (player && player->IsPlaying()) co_await Wait::NextFrame();
  if (player) onFinish();
}

Routine AnimationUtil::PlayAndWaitForAnimFinish(Ref<ClipPlayer> player, std::string clipName, Action onFinish) {
  player->Play(clipName);
  while (player && player->IsPlaying(clipName)) co_await Wait::NextFrame();
  if (player) onFinish();
}
