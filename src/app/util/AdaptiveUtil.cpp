/*
 * Fits the camera once, at `Start`, so `InitOrthographic` must come first. Size 5 designed for
 * aspect 1.5 becomes 3.75 at aspect 2.
 */
#include "app/util/AdaptiveUtil.h"

#include "engine/core/Log.h"
#include "engine/draw/Camera.h"

void AdaptiveUtil::InitOrthographic(float fSize, float fASpect) {
  m_fOrthographicSize = fSize;
  m_fOrthographicAspect = fASpect;
  Log::Info("m_fOrthographicSize = {}", fSize);
  Log::Info("m_fOrthographicAspect = {}", fASpect);
}

void AdaptiveUtil::Start() { m_camera->orthographicSize = GetOrthographicSize(m_camera->Aspect()); }
