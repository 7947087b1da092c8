/*
 * Answers questions about the platform from `Device`. The editor counts both as a mobile version
 * and as a platform with a mouse.
 */
#include "app/util/CommonUtil.h"

#include "engine/host/Device.h"

bool CommonUtil::IsMobileVersion() { return Device::IsPhone() || Device::IsEditor(); }

bool CommonUtil::IsMouseClickPlatform() {
  return Device::platform == RuntimePlatform::Linux || Device::platform == RuntimePlatform::Windows ||
         Device::IsEditor();
}

bool CommonUtil::IsArdMobile() { return Device::IsAndroid(); }
