/*
 * Sets a user's quality level, stores it in the preferences and passes it on to the registered
 * listeners. `InitQuality` picks the level and hands it to `ChangeQualityLevel`, which is also
 * where `Choose` ends up. The keys are built from the current user id at each call, so that id has
 * to be set before the level is read or saved.
 */
#include "app/QualityManager.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/tables/Tables.h"
#include "engine/core/Log.h"
#include "engine/draw/GraphicsSettings.h"
#include "engine/host/Application.h"
#include "engine/host/Device.h"
#include "engine/host/Preferences.h"
#include "engine/input/PhysicsSettings.h"

namespace {

constexpr int kFrameRate = 30;

std::string UsersKey() { return QualityManager::QUALITY_PREFS_KEY + std::to_string(ZQ_GlobalData::m_iUserId); }
std::string ChoiceKey() { return UsersKey() + "_chosen"; }

QualityLevel LevelOfDevice() {
  const auto row = TbDeviceInfo::Instance ? TbDeviceInfo::Instance->GetOrDefault(Device::graphicsName) : nullptr;
  // Without a table, or for a graphics name that it doesn't list, the level is `Low`. `Medium` is
  // never picked here.
  return !row || row->Performance == Performance::Low ? QualityLevel::Low : QualityLevel::High;
}

void SetSimulated(PhysicsSettings& world, bool simulated) {
  // The two switches are set as opposites: false turns automatic simulation off and transform
  // syncing on. Nothing is written when the simulation switch already matches.
  if (world.autoSimulation != simulated) world = {.autoSimulation = simulated, .autoSyncTransforms = !simulated};
}

std::string NameOf(const IQualityListener& listener) { return TypeName(typeid(listener)); }

}  // namespace

void QualityManager::InitQuality() {
  Application::targetFrameRate = kFrameRate;
  GraphicsSettings::preset = GraphicsSettings::PresetNamed("QuibLow");
  SetPhysics2DSetting(false);
  SetPhysicsSetting(false);
  // The presence of the key decides, not its value, because a saved 0 is a real level, `Low`.
  // `ChangeQualityLevel` saves the result, so the device is consulted only while the user has no
  // entry.
  const std::string key = UsersKey();
  ChangeQualityLevel(Preferences::HasKey(key) ? static_cast<QualityLevel>(Preferences::GetInt(key)) : LevelOfDevice());
}

void QualityManager::ChangeQualityLevel(QualityLevel targetLevel) {
  _currentQualityLevel = targetLevel;
  GraphicsSettings::drawsWindowPixels = targetLevel == QualityLevel::High;
  Preferences::SetInt(UsersKey(), static_cast<int>(targetLevel));
  Preferences::Save();
  // A copy, since hiding an object takes its listeners off the list.
  for (IQualityListener* listener : std::vector(QualityListeners)) {
    // An earlier listener in this loop may have removed or destroyed this one. The copy still
    // lists it, so the live list is asked again.
    if (!ContainsListener(listener)) continue;
    // Taken before the call, since the listener may be gone by the time the error is logged.
    const std::string name = NameOf(*listener);
    try {
      listener->OnQualityChange(targetLevel);
    } catch (const std::exception& failure) {
      Log::Error("修改{0}品质时报错，请检查!{1}", name, failure.what());
    }
  }
}

void QualityManager::Choose(QualityLevel level) {
  Preferences::SetInt(ChoiceKey(), 1);
  ChangeQualityLevel(level);
}

bool QualityManager::IsChosen() { return Preferences::HasKey(ChoiceKey()); }

void QualityManager::AddListener(Ref<IQualityListener> listener, bool isForceChange) {
  if (ContainsListener(listener)) return Log::Error("容器中已有该对象{0}，请不要重复添加！", NameOf(*listener));
  // This call comes before the listener joins the list and isn't guarded, so an exception reaches
  // the caller and leaves the listener unregistered.
  if (isForceChange) listener->OnQualityChange(_currentQualityLevel);
  std::erase(QualityListeners, nullptr);
  QualityListeners.push_back(listener);
}

void QualityManager::RemoveListener(Ref<IQualityListener> listener) { std::erase(QualityListeners, listener.Get()); }

bool QualityManager::ContainsListener(Ref<IQualityListener> listener) {
  return listener && std::ranges::count(QualityListeners, listener.Get(), &Ref<IQualityListener>::Get) > 0;
}

void QualityManager::SetPhysics2DSetting(bool flag) { SetSimulated(PhysicsSettings::flat, flag); }
void QualityManager::SetPhysicsSetting(bool flag) { SetSimulated(PhysicsSettings::spatial, flag); }
