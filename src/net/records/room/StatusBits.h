#pragma once

#include <cstdint>

// The bit fields of the notices that start a timed status, packed and unpacked in one place.

// `cContinuedTime` of both notices: up to 127 seconds, or so many minutes.
struct StatusDuration {
  static constexpr int kMostSeconds = 127;

  // Longer times are cut to whole minutes.
  static uint8_t Pack(int seconds);
  static int Unpack(uint8_t packed);
};

// `iExtraData` of `GunStatusAppearNoticeDef`.
struct GunStatusBits {
  int seat = 0;
  int status = 0;
  int gunLevel = 1;  // the gun fires so many times its bet
  int bloodChange = 0;
  int framesBetweenBloodChanges = 0;
  bool allowsSkills = true;
  bool allowsCards = true;
  bool allowsShots = true;
  bool allowsGunChange = true;

  uint32_t Pack() const;
  static GunStatusBits Unpack(uint32_t packed);
};

// `iExtraData` of `FishStatusAppearNoticeDef`.
struct FishStatusBits {
  int status = 0;
  bool stops = false;
  int slowSteps = 0;
  int fastSteps = 0;
  bool letsBulletsPass = false;

  uint32_t Pack() const;
  static FishStatusBits Unpack(uint32_t packed);
};
