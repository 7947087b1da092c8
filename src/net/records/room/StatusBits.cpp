/*
 * Packs the duration and the extra data of timed gun and fish statuses into integers and unpacks
 * them again. Each `Pack` and its `Unpack` go through the same field constants, so a layout
 * changes for both directions at once.
 */
#include "net/records/room/StatusBits.h"

#include <algorithm>
#include <cstdlib>

#include "net/records/BitField.h"

namespace {

constexpr BitField kCount{0, 7}, kInMinutes{7, 1};
constexpr int kSecondsAMinute = 60;

// Each pair is lowest bit and width; the ten fields fill all 32 bits without overlap.
constexpr BitField kSeat{30, 2}, kGunStatus{23, 7}, kInterval{17, 6}, kBloodRises{16, 1}, kBlood{10, 6}, kSkills{9, 1},
    kCards{8, 1}, kShots{7, 1}, kGunChange{6, 1}, kLevelTenths{0, 6};
constexpr int kTenths = 10;

constexpr BitField kFishStatus{25, 7}, kStops{24, 1}, kSlowSteps{21, 3}, kFastSteps{18, 3}, kBulletsPass{17, 1};

}  // namespace

uint8_t StatusDuration::Pack(int seconds) {
  if (seconds <= kMostSeconds) return kCount.With(std::max(seconds, 0));
  // 200 seconds become 3 minutes with the minutes bit set, which unpack as 180. The count stops at
  // 127 minutes, and negative times became 0 above.
  return kInMinutes.With(true) | kCount.With(std::min(seconds / kSecondsAMinute, kMostSeconds));
}

int StatusDuration::Unpack(uint8_t packed) { return kCount.In(packed) * (kInMinutes.In(packed) ? kSecondsAMinute : 1); }

uint32_t GunStatusBits::Pack() const {
  // The blood change travels as a sign bit and a magnitude: -5 is stored as 5 with `kBloodRises`
  // clear.
  return kSeat.With(seat) | kGunStatus.With(status) | kInterval.With(framesBetweenBloodChanges) |
         kBloodRises.With(bloodChange > 0) | kBlood.With(std::abs(bloodChange)) | kSkills.With(allowsSkills) |
         kCards.With(allowsCards) | kShots.With(allowsShots) | kGunChange.With(allowsGunChange) |
         kLevelTenths.With(gunLevel * kTenths);
}

GunStatusBits GunStatusBits::Unpack(uint32_t packed) {
  return {.seat = kSeat.In(packed),
          .status = kGunStatus.In(packed),
          .gunLevel = kLevelTenths.In(packed) / kTenths,
          .bloodChange = kBlood.In(packed) * (kBloodRises.In(packed) ? 1 : -1),
          .framesBetweenBloodChanges = kInterval.In(packed),
          .allowsSkills = kSkills.In(packed) != 0,
          .allowsCards = kCards.In(packed) != 0,
          .allowsShots = kShots.In(packed) != 0,
          .allowsGunChange = kGunChange.In(packed) != 0};
}

uint32_t FishStatusBits::Pack() const {
  return kFishStatus.With(status) | kStops.With(stops) | kSlowSteps.With(slowSteps) | kFastSteps.With(fastSteps) |
         kBulletsPass.With(letsBulletsPass);
}

FishStatusBits FishStatusBits::Unpack(uint32_t packed) {
  return {.status = kFishStatus.In(packed),
          .stops = kStops.In(packed) != 0,
          .slowSteps = kSlowSteps.In(packed),
          .fastSteps = kFastSteps.In(packed),
          .letsBulletsPass = kBulletsPass.In(packed) != 0};
}
