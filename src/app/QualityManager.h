#pragma once

#include <vector>

#include "engine/core/Object.h"

enum class QualityLevel : int { Low, Medium, High };

// Implemented by `Object`s.
class IQualityListener {
 public:
  virtual ~IQualityListener() = default;
  // The level that it applied last.
  virtual QualityLevel CheckQualityLevel() = 0;
  virtual void OnQualityChange(QualityLevel targetLevel) = 0;
};

// The picture quality, which is saved for each user and acts only through its listeners.
class QualityManager {
 public:
  static constexpr const char* QUALITY_PREFS_KEY = "ZQ_Quality_Prefs_Key";

  // Takes the user's saved level, else the one that suits the device.
  static void InitQuality();
  static void ChangeQualityLevel(QualityLevel targetLevel);
  // By the player's own hand, which nobody offers to change again.
  static void Choose(QualityLevel level);
  static bool IsChosen();
  static QualityLevel GetCurrentQuality() { return _currentQualityLevel; }

  // With `isForceChange`, the listener is told the present level at once.
  static void AddListener(Ref<IQualityListener> listener, bool isForceChange);
  static void RemoveListener(Ref<IQualityListener> listener);
  static bool ContainsListener(Ref<IQualityListener> listener);
  static void RemoveAllListener() { QualityListeners.clear(); }

  static void SetPhysics2DSetting(bool flag);
  static void SetPhysicsSetting(bool flag);

 private:
  static inline std::vector<Ref<IQualityListener>> QualityListeners;
  static inline QualityLevel _currentQualityLevel = QualityLevel::High;
};
