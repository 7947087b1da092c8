#pragma once

// The switches of a physics world. They are kept and read back; colliders always follow their objects at once.
struct PhysicsSettings {
  bool autoSimulation = true;
  bool autoSyncTransforms = false;

  static PhysicsSettings flat;
  static PhysicsSettings spatial;
};

inline PhysicsSettings PhysicsSettings::flat;
inline PhysicsSettings PhysicsSettings::spatial;
