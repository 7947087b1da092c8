#include "data/fishdata/ZQ_FishTrackData.h"

#include <cmath>

#include "data/fishdata/Packing.h"

namespace {

constexpr float kFlatScale = 100;
constexpr float kFlatReach = 32;
constexpr float kFlatPlaneY = -98;
constexpr float kSpatialScale = 90;

auto FlatLists(auto& data) {
  return std::tie(data.m_lisTrackAndSize1, data.m_lisTrackAndSize2, data.m_lisTrackAndSize3, data.m_lisdata1,
                  data.m_lisdata2, data.m_lisdata3);
}

auto SpatialLists(auto& data) {
  return std::tie(data.lisType, data.lisPointCount, data.lisX, data.lisY, data.lisZ, data.lisAngle);
}

bool WriteFlatPoint(const TrackPointDef& point, std::vector<uint8_t>& bytes) {
  if (!(std::abs(point.fX) <= kFlatReach && std::abs(point.fZ) <= kFlatReach)) {
    Log::Error("t.ix:{} t.iy:{}", point.fX, point.fZ);
    return false;
  }
  const float angle = point.dAngleValue < 0 ? point.dAngleValue + 360 : point.dAngleValue;
  if (!(angle >= 0 && angle * kFlatScale < packing::kHalfRange)) {
    Log::Error("a flat track can't hold the angle {}", point.dAngleValue);
    return false;
  }
  for (const float value : {point.fX, point.fZ, angle}) {
    const auto pair = ZQ_FishTrackData::ConvertShortToByteArray(static_cast<int>(value * kFlatScale));
    bytes.insert(bytes.end(), pair.begin(), pair.end());
  }
  return true;
}

bool WriteFlatSet(int number, const TrackTable& tracks, std::vector<int>& heads, std::vector<uint8_t>& bytes) {
  for (const auto& [id, track] : tracks) {
    if (!packing::AppendHead(heads, id, track->vTrackPoint.size(), number)) return false;
    for (const TrackPointDef& point : track->vTrackPoint) {
      if (!WriteFlatPoint(point, bytes)) return false;
    }
  }
  Log::Info("Data Check{} size:{}", number, tracks.size());
  return true;
}

void ReadFlatSet(const std::vector<int>& heads, const std::vector<uint8_t>& bytes, TrackTable& tracks) {
  size_t at = 0;
  const auto next = [&] {
    at += 2;
    return ZQ_FishTrackData::ConvertByteToUshort(bytes.at(at - 2), bytes.at(at - 1));
  };
  for (const int head : heads) {
    const auto track = std::make_shared<VectorTrackInfo>(packing::Low(head));
    for (int i = 0; i < packing::Low(head); ++i) {
      const int16_t x = next();
      const int16_t z = next();
      track->vTrackPoint.push_back({x / kFlatScale, kFlatPlaneY, z / kFlatScale, next() / kFlatScale});
    }
    packing::AddEntry(tracks, packing::High(head), track);
  }
}

bool WriteSpatial(float value, std::vector<int16_t>& list) {
  const float scaled = value * kSpatialScale;
  if (!(std::abs(scaled) < INT16_MAX + 1)) return false;
  list.push_back(static_cast<int16_t>(scaled));
  return true;
}

}  // namespace

const TrackPointDef TrackPointDef::Default;

std::string TrackPointDef::ToString() const {
  return fmt::format("fx:{}  fy:{}  fz:{}  dAngleValue:{}", fX, fY, fZ, dAngleValue);
}

std::shared_ptr<ZQ_FishTrackData> ZQ_FishTrackData::Decode(std::string_view bytes) {
  const auto data = std::make_shared<ZQ_FishTrackData>();
  packing::Decode(bytes, "flat tracks", FlatLists(*data));
  return data;
}

std::string ZQ_FishTrackData::Encode() const { return packing::Encode("flat tracks", FlatLists(*this)); }

bool ZQ_FishTrackData::Compression(const TrackTable& big, const TrackTable& small, const TrackTable& grampus) {
  packing::Clear(FlatLists(*this));
  return WriteFlatSet(1, big, m_lisTrackAndSize1, m_lisdata1) &&
         WriteFlatSet(2, small, m_lisTrackAndSize2, m_lisdata2) &&
         WriteFlatSet(3, grampus, m_lisTrackAndSize3, m_lisdata3);
}

bool ZQ_FishTrackData::Decompression(TrackTable& big, TrackTable& small, TrackTable& grampus) const {
  const auto read = [&] {
    ReadFlatSet(m_lisTrackAndSize1, m_lisdata1, big);
    ReadFlatSet(m_lisTrackAndSize2, m_lisdata2, small);
    ReadFlatSet(m_lisTrackAndSize3, m_lisdata3, grampus);
  };
  return packing::ReadInto(name, read, big, small, grampus);
}

std::shared_ptr<ZQ_FishTrack3dData> ZQ_FishTrack3dData::Decode(std::string_view bytes) {
  const auto data = std::make_shared<ZQ_FishTrack3dData>();
  packing::Decode(bytes, "3D tracks", SpatialLists(*data));
  return data;
}

std::string ZQ_FishTrack3dData::Encode() const { return packing::Encode("3D tracks", SpatialLists(*this)); }

bool ZQ_FishTrack3dData::Compression(const TrackTable& dicData) {
  packing::Clear(SpatialLists(*this));
  for (const auto& [id, track] : dicData) {
    const size_t count = track->vTrackPoint.size();
    if (id < 0 || id >= packing::kHalfRange || count >= packing::kHalfRange) {
      Log::Error("a 3D track can't have the id {} and {} points", id, count);
      return false;
    }
    lisType.push_back(id);
    lisPointCount.push_back(count);
    for (const TrackPointDef& point : track->vTrackPoint) {
      if (WriteSpatial(point.fX, lisX) && WriteSpatial(point.fY, lisY) && WriteSpatial(point.fZ, lisZ) &&
          WriteSpatial(point.dAngleValue, lisAngle)) {
        continue;
      }
      Log::Error("the 3D track {} can't hold the point {}", id, point.ToString());
      return false;
    }
  }
  return true;
}

bool ZQ_FishTrack3dData::Decompression(TrackTable& dicData) const {
  const auto read = [&] {
    size_t at = 0;
    for (size_t i = 0; i < lisType.size(); ++i) {
      const auto track = std::make_shared<VectorTrackInfo>(lisPointCount.at(i));
      for (const size_t end = at + lisPointCount[i]; at < end; ++at) {
        track->vTrackPoint.push_back({lisX.at(at) / kSpatialScale, lisY.at(at) / kSpatialScale,
                                      lisZ.at(at) / kSpatialScale, lisAngle.at(at) / kSpatialScale});
      }
      packing::AddEntry(dicData, lisType[i], track);
    }
  };
  return packing::ReadInto(name, read, dicData);
}
