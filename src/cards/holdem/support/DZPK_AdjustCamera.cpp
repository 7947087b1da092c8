/*
 * Sets the camera's size once at start: on 1024x768 it becomes 1.778 / 1.333 = 1.333, while wider
 * screens leave it alone.
 */
#include "cards/holdem/support/DZPK_AdjustCamera.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "engine/scene/GameObject.h"

void DZPK_AdjustCamera::Start() {
  dirvice_width = Screen::Width();
  dirvice_height = Screen::Height();
  const float designed = stand_width / stand_height;
  if (Screen::Aspect() < designed) gameObject->Get<Camera>()->orthographicSize = designed / Screen::Aspect();
}
