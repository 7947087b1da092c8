#pragma once

#include <cstdint>

#include "data/fishdata/TrackRecords.h"
#include "engine/content/Asset.h"

// In both kinds of track asset, `Compression` logs what doesn't fit and answers false. `Decompression` adds to the
// tables; from damaged lists it adds nothing, logs, and answers false.

// Flat tracks in three sets: of big fish, of small fish and of whales.
class ZQ_FishTrackData : public Asset {
 public:
  // For each track, its id in the high half and its number of points in the low half.
  std::vector<int> m_lisTrackAndSize1;
  std::vector<int> m_lisTrackAndSize2;
  std::vector<int> m_lisTrackAndSize3;
  // For each point x, z and the angle, in hundredths and two bytes each.
  std::vector<uint8_t> m_lisdata1;
  std::vector<uint8_t> m_lisdata2;
  std::vector<uint8_t> m_lisdata3;

  static std::shared_ptr<ZQ_FishTrackData> Decode(std::string_view bytes);
  std::string Encode() const;

  bool Compression(const TrackTable& big, const TrackTable& small, const TrackTable& grampus);
  bool Decompression(TrackTable& big, TrackTable& small, TrackTable& grampus) const;

  // The low byte comes first.
  static std::vector<uint8_t> ConvertShortToByteArray(uint16_t value) { return {uint8_t(value), uint8_t(value >> 8)}; }
  static int16_t ConvertByteToShort(uint8_t t, uint8_t s) { return ConvertByteToUshort(t, s); }
  static uint16_t ConvertByteToUshort(uint8_t t, uint8_t s) { return s << 8 | t; }
  static int16_t ConvertByteArrayToShort(const std::vector<uint8_t>& bytes) { return ConvertByteArrayToUShort(bytes); }
  static uint16_t ConvertByteArrayToUShort(const std::vector<uint8_t>& bytes) {
    return ConvertByteToUshort(bytes.at(0), bytes.at(1));
  }
};

// Tracks through space.
class ZQ_FishTrack3dData : public Asset {
 public:
  // For each track.
  std::vector<uint16_t> lisType;
  std::vector<uint16_t> lisPointCount;
  // For each point, in ninetieths.
  std::vector<int16_t> lisX;
  std::vector<int16_t> lisY;
  std::vector<int16_t> lisZ;
  std::vector<int16_t> lisAngle;

  static std::shared_ptr<ZQ_FishTrack3dData> Decode(std::string_view bytes);
  std::string Encode() const;

  bool Compression(const TrackTable& dicData);
  bool Decompression(TrackTable& dicData) const;
};
