/*
 * Picks a window size for the size of the desktop and applies it together with a graphics preset.
 * The platform is asked at run time before anything changes, while the source of the desktop size
 * is settled at compile time. The choice itself is kept in pure functions of the desktop size,
 * apart from the screen.
 */
#include <algorithm>

#include "app/util/GlobalMethod.h"
#include "engine/draw/GraphicsSettings.h"
#include "engine/draw/Screen.h"
#include "engine/host/Device.h"

#ifdef _WIN32
#include "app/windows/EngineWindowMsg.h"
#endif

namespace {

using Extent = GlobalMethod::Extent;

constexpr int kPCQuality = 3;

Extent DesktopSize() {
#ifdef _WIN32
  return {EngineWindowMsg::GetSystemMetrics(EngineWindowMsg::kScreenWidth),
          EngineWindowMsg::GetSystemMetrics(EngineWindowMsg::kScreenHeight)};
#else
  return {Screen::Width(), Screen::Height()};
#endif
}

// Nothing needs switching on for the game to run in the background: on a desktop it always does.
void SetUpWindow(int quality, Extent size) {
  // Falls back to the last preset when there are fewer than the index asks for.
  GraphicsSettings::preset = std::min<int>(quality, GraphicsSettings::presetNames.size() - 1);
  Screen::SetSize(size.width, size.height);
}

}  // namespace

void GlobalMethod::SetResolution() {
  if (Device::platform == RuntimePlatform::Windows)
    SetUpWindow(GraphicsSettings::PresetNamed("QuibLow"), WindowFor(DesktopSize()));
}

void GlobalMethod::SetPCResolution() {
  if (Device::platform == RuntimePlatform::Windows) SetUpWindow(kPCQuality, PCWindowFor(DesktopSize()));
}

Extent GlobalMethod::WindowFor(Extent desktop) {
  // Both sides must be larger, so 1440 by 900 needs its own line below. A desktop of 1600 by 900
  // fails here on its height and gets 1200 by 720.
  if (desktop.width > 1440 && desktop.height > 900) return {1440, 862};
  if (desktop == Extent{1440, 900}) return {1280, 766};
  if (desktop.width > 1366 && desktop.height > 768) return {1200, 720};
  if (desktop == Extent{1366, 768}) return {1159, 695};
  return {1024, 614};
}

Extent GlobalMethod::PCWindowFor(Extent desktop) {
  constexpr std::pair<Extent, Extent> kByLeastDesktop[] = {
      {{4000, 2400}, {3500, 1800}}, {{3000, 1800}, {2625, 1350}}, {{2000, 1200}, {1750, 900}},
      {{1800, 1080}, {1575, 810}},  {{1440, 900}, {1400, 720}},   {{1366, 768}, {1330, 684}},
  };
  // The rows run from large to small, and the first that fits on both sides wins. 3840 by 1080 is
  // too low for the first three and takes 1575 by 810.
  for (const auto& [least, window] : kByLeastDesktop) {
    if (desktop.width >= least.width && desktop.height >= least.height) return window;
  }
  return {1024, 527};
}
