/*
 * Answers the three tween questions of a panel from the tweens handed to `StartOnce`: one that was
 * given fills the parameters and yields true, one that wasn't yields false and leaves them as they
 * came.
 */
#include "ui/framework/PopUpPanel.h"

#include "engine/reflect/Replaceable.h"

bool PopUpPanel::SetMoveTween(float& offsetX, float& offsetY, float& duration, int& method) {
  REPLACEABLE(this, offsetX, offsetY, duration, method);
  if (!slide_) return false;
  offsetX = slide_->from.x;
  offsetY = slide_->from.y;
  duration = slide_->seconds;
  method = slide_->method;
  return true;
}

bool PopUpPanel::SetScaleTween(float& scaleX, float& scaleY, float& duration, int& method) {
  REPLACEABLE(this, scaleX, scaleY, duration, method);
  if (!grow_) return false;
  // One number serves both axes: the default 0.5 gives a starting scale of (0.5, 0.5).
  scaleX = scaleY = grow_->from;
  duration = grow_->seconds;
  method = grow_->method;
  return true;
}

bool PopUpPanel::SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) {
  REPLACEABLE(this, startAlpha, endAlpha, duration, method);
  if (!fade_) return false;
  startAlpha = fade_->from;
  endAlpha = fade_->to;
  duration = fade_->seconds;
  method = fade_->method;
  return true;
}
