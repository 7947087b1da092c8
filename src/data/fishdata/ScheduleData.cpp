/*
 * Converts the four schedule tables, for scripts, swatches, lineups and tollgates, to flat lists
 * of numbers and back. Compression() fills an object's lists, Encode() writes them out as bytes,
 * Decode() rebuilds the object from those bytes, and Decompression() turns its lists into a table
 * again. Nested data is laid end to end, with counts kept apart, so a reader has to consume items
 * in exactly the order in which they were written. Readers use at() throughout for the item lists:
 * a list that is too short throws, and ReadInto() then logs it, restores the caller's table and
 * returns false.
 */
#include "data/fishdata/ScheduleData.h"

#include <numeric>

#include "data/fishdata/Packing.h"

namespace {

using packing::High;
using packing::Low;
using packing::Pack;

// Offsets are stored in hundredths, 1.5 as 150. Being a float, it keeps the fraction when reading
// divides: 25 / kOffsetScale is 0.25.
constexpr float kOffsetScale = 100;
// The numbers by which the log tells the writers apart.
constexpr int kScriptSet = 4;
constexpr int kSwatchSet = 5;

// The order in this tuple is the order in the file, for writing and reading alike. Swapping two
// lists would make existing files load into the wrong ones without an error. Taking auto& lets it
// serve the const Encode() too.
auto ScriptLists(auto& data) {
  return std::tie(data.m_lisIndex, data.m_lisBigFishActFrameIndex, data.m_iTrackIDFishType, data.m_iX, data.m_iY,
                  data.m_iz);
}

auto SwatchLists(auto& data) {
  return std::tie(data.m_lisIndexAndSize, data.m_lisMainIDActFrame, data.m_lisFishType, data.m_listTrackOrSrciptId,
                  data.m_listExistFramesOrTrack);
}

auto LineupLists(auto& data) {
  return std::tie(data.m_lisIndex, data.m_lisLineupNum, data.m_lisStarFrame, data.m_lisEndFrame,
                  data.m_lisFishInLineupNum, data.m_lisFishInLineupContent);
}

auto TollGateLists(auto& data) {
  return std::tie(data.m_iIndex, data.m_iTollGateBackID, data.m_iTollGateConTime, data.m_iNextTollGateID,
                  data.m_iFishRandSwatchID, data.m_iFishFixedLinupID);
}

// Gives each head entry's id its items, which `readItem` makes from their positions in the item lists.
template <class Item, class ReadItem>
bool ReadLists(const Asset& asset, const std::vector<int>& heads, OrderedMap<int, std::vector<Item>>& table,
               ReadItem readItem) {
  const auto read = [&] {
    // Runs on across all heads, since the items of all ids lie end to end. Heads of (2, two
    // items), (1, none) and (3, one item) give id 2 the positions 0 and 1, id 1 an empty list and
    // id 3 position 2.
    size_t at = 0;
    for (const int head : heads) {
      std::vector<Item> items;
      while (items.size() < Low(head)) items.push_back(readItem(at++));
      // The high half is read as signed, so ids come back unchanged from -32768 to 32767. An id
      // that is there twice throws and undoes the whole reading.
      packing::AddEntry(table, High(head), std::move(items));
    }
  };
  return packing::ReadInto(asset.name, read, table);
}

// The 64-bit start value sets the type of the running total; a plain 0 would add up in int and
// could overflow.
int64_t Sum(const std::vector<int>& list) { return std::accumulate(list.begin(), list.end(), int64_t{0}); }

}  // namespace

// Only splits the bytes into lists, and throws when they name another kind. Whether the lists fit
// together shows in Decompression().
std::shared_ptr<ZQ_FishScriptData> ZQ_FishScriptData::Decode(std::string_view bytes) {
  const auto data = std::make_shared<ZQ_FishScriptData>();
  packing::Decode(bytes, "scripts", ScriptLists(*data));
  return data;
}

std::string ZQ_FishScriptData::Encode() const { return packing::Encode("scripts", ScriptLists(*this)); }

bool ZQ_FishScriptData::Compression(const ScriptTable& script, bool b3D) {
  // Empties the lists so that an object can be used again; otherwise the new heads would follow
  // the old ones.
  packing::Clear(ScriptLists(*this));
  for (const auto& [id, members] : script) {
    // The head takes the count before the members are written. A refusal ends the writing with the
    // earlier entries still in the lists, so after false the object should not be encoded.
    if (!packing::AppendHead(m_lisIndex, id, members.size(), kScriptSet)) return false;
    for (const ScriptFrameDef& member : members) {
      // The flag goes into the high half: a big fish with frame 7 gives 65536 + 7 = 65543. The low
      // value has to lie within 0 and 65535, or its upper bits would mix with the flag.
      m_lisBigFishActFrameIndex.push_back(Pack(member.bBigFish, member.iActFrameIndex));
      m_iTrackIDFishType.push_back(Pack(member.iTrackID, member.iFishType));
      m_iX.push_back(member.fX * kOffsetScale);
      // Flat scripts leave this list empty, which saves a number for each member.
      if (b3D) m_iY.push_back(member.fY * kOffsetScale);
      m_iz.push_back(member.fZ * kOffsetScale);
    }
  }
  return true;
}

bool ZQ_FishScriptData::Decompression(ScriptTable& script, bool b3D) const {
  // b3D has to match the writing. If it is true for a script asset without heights, the first
  // member already throws. The track id is cast to unsigned because High() keeps the sign: 40000
  // would otherwise come out as -25536.
  return ReadLists(*this, m_lisIndex, script, [&](size_t at) {
    return ScriptFrameDef{
        .bBigFish = High(m_lisBigFishActFrameIndex.at(at)) == 1,
        .iActFrameIndex = Low(m_lisBigFishActFrameIndex.at(at)),
        .iTrackID = static_cast<uint16_t>(High(m_iTrackIDFishType.at(at))),
        .iFishType = Low(m_iTrackIDFishType.at(at)),
        .fX = m_iX.at(at) / kOffsetScale,
        .fY = b3D ? m_iY.at(at) / kOffsetScale : 0,
        .fZ = m_iz.at(at) / kOffsetScale,
    };
  });
}

std::shared_ptr<ZQ_FishRandSwatchData> ZQ_FishRandSwatchData::Decode(std::string_view bytes) {
  const auto data = std::make_shared<ZQ_FishRandSwatchData>();
  packing::Decode(bytes, "swatches", SwatchLists(*data));
  return data;
}

std::string ZQ_FishRandSwatchData::Encode() const { return packing::Encode("swatches", SwatchLists(*this)); }

bool ZQ_FishRandSwatchData::Compression(const SwatchTable& randSwatch) {
  packing::Clear(SwatchLists(*this));
  int64_t idsAndFrames = 0;
  for (const auto& [id, swatch] : randSwatch) {
    if (!packing::AppendHead(m_lisIndexAndSize, id, swatch.size(), kSwatchSet)) return false;
    for (const FishInSwatchDef& fish : swatch) {
      m_lisMainIDActFrame.push_back(Pack(fish.iMainID, fish.iActFrame));
      m_lisFishType.push_back(fish.iFishType);
      m_listTrackOrSrciptId.push_back(fish.iTrackOrScriptID);
      m_listExistFramesOrTrack.push_back(fish.iExistFramesOrTrack);
      // Added up here because the list holds ids and frames packed together, and a sum of packed
      // numbers would not be the sum of their parts.
      idsAndFrames += fish.iMainID + fish.iActFrame;
    }
  }
  // The totals in the log make two tables comparable at a glance. For two entries of main id,
  // type, frame, track and last field 60000, 100, 50000, 3, 4 and 1, 2, 3, 4, 5, they are 102, 7
  // and 9, with 110122 overall.
  const int64_t types = Sum(m_lisFishType);
  const int64_t tracks = Sum(m_listTrackOrSrciptId);
  const int64_t groupTracks = Sum(m_listExistFramesOrTrack);
  Log::Info("Data Check5 size:{} sum1:{} aa:{} bb:{} cc:{}", randSwatch.size(),
            idsAndFrames + types + tracks + groupTracks, types, tracks, groupTracks);
  return true;
}

bool ZQ_FishRandSwatchData::Decompression(SwatchTable& randSwatch) const {
  // Though three of the lists hold whole ints, each value is read through its low 16 bits. Only 0
  // to 65535 comes back unchanged; 70000 would become 4464.
  return ReadLists(*this, m_lisIndexAndSize, randSwatch, [&](size_t at) {
    return FishInSwatchDef{
        .iMainID = static_cast<uint16_t>(High(m_lisMainIDActFrame.at(at))),
        .iFishType = Low(m_lisFishType.at(at)),
        .iActFrame = Low(m_lisMainIDActFrame.at(at)),
        .iTrackOrScriptID = Low(m_listTrackOrSrciptId.at(at)),
        .iExistFramesOrTrack = Low(m_listExistFramesOrTrack.at(at)),
    };
  });
}

std::shared_ptr<ZQ_FishLineUpData> ZQ_FishLineUpData::Decode(std::string_view bytes) {
  const auto data = std::make_shared<ZQ_FishLineUpData>();
  packing::Decode(bytes, "lineups", LineupLists(*data));
  return data;
}

std::string ZQ_FishLineUpData::Encode() const { return packing::Encode("lineups", LineupLists(*this)); }

bool ZQ_FishLineUpData::Compression(const LineupTable& lineUpData) {
  for (const auto& [id, windows] : lineUpData) {
    // Id and count get a list each instead of sharing one number, so there is no 16-bit limit to
    // check and ids such as 70000 fit.
    m_lisIndex.push_back(id);
    m_lisLineupNum.push_back(windows.size());
    for (const LineupInfoDef& window : windows) {
      m_lisStarFrame.push_back(window.iStartFrame);
      m_lisEndFrame.push_back(window.iEndFrame);
      m_lisFishInLineupNum.push_back(window.vcFishLineup.size());
      // Each group adds three numbers in a fixed order, which the reader relies on, as nothing in
      // the list marks where a group begins.
      for (const auto& [script, frame, mainId] : window.vcFishLineup) {
        m_lisFishInLineupContent.insert(m_lisFishInLineupContent.end(), {script, frame, mainId});
      }
    }
  }
  return true;
}

bool ZQ_FishLineUpData::Decompression(LineupTable& lineUpData) const {
  // Lives outside the window reader because the groups of all windows share one list, and each
  // window goes on where the last one stopped.
  size_t contentAt = 0;
  const auto next = [&] { return m_lisFishInLineupContent.at(contentAt++); };
  const auto readWindow = [&](size_t at) {
    LineupInfoDef window{m_lisStarFrame.at(at), m_lisEndFrame.at(at)};
    // The braces matter: they guarantee that the three calls run from left to right, so script,
    // frame and main id land in their own fields. Arguments in parentheses would have no such
    // order.
    for (int i = 0; i < m_lisFishInLineupNum.at(at); ++i) window.vcFishLineup.push_back({next(), next(), next()});
    return window;
  };
  const auto read = [&] {
    // Counts windows across all lineups. If the first has two windows and the second has one, the
    // second starts at position 2.
    size_t windowAt = 0;
    for (size_t k = 0; k < m_lisIndex.size(); ++k) {
      std::vector<LineupInfoDef> windows;
      for (int i = 0; i < m_lisLineupNum.at(k); ++i) windows.push_back(readWindow(windowAt++));
      packing::AddEntry(lineUpData, m_lisIndex[k], std::move(windows));
    }
  };
  return packing::ReadInto(name, read, lineUpData);
}

std::shared_ptr<ZQ_FishTollGateData> ZQ_FishTollGateData::Decode(std::string_view bytes) {
  const auto data = std::make_shared<ZQ_FishTollGateData>();
  packing::Decode(bytes, "tollgates", TollGateLists(*data));
  return data;
}

std::string ZQ_FishTollGateData::Encode() const { return packing::Encode("tollgates", TollGateLists(*this)); }

// A gate has a fixed number of fields, so no counts are needed: the same position in all six lists
// belongs to one gate.
bool ZQ_FishTollGateData::Compression(const TollGateTable& tollGate) {
  packing::Clear(TollGateLists(*this));
  for (const auto& [id, gate] : tollGate) {
    m_iIndex.push_back(id);
    m_iTollGateBackID.push_back(gate.iTollGateBackID);
    m_iTollGateConTime.push_back(gate.iTollGateConTime);
    m_iNextTollGateID.push_back(gate.iNextTollGateID);
    m_iFishRandSwatchID.push_back(gate.iFishRandSwatchID);
    m_iFishFixedLinupID.push_back(gate.iFishFixedLinupID);
  }
  // Covers the ids too: a single gate 1 with the fields 2, 3, 4, 5 and 6 gives 21.
  const int64_t sum = std::apply([](const auto&... list) { return (Sum(list) + ...); }, TollGateLists(*this));
  Log::Info("Data Check6 size:{} sum1:{}", tollGate.size(), sum);
  return true;
}

bool ZQ_FishTollGateData::Decompression(TollGateTable& tollGate) const {
  const auto read = [&] {
    // The list of ids sets the number of gates. A shorter field list throws, and surplus numbers
    // in a longer one are ignored.
    for (size_t i = 0; i < m_iIndex.size(); ++i) {
      packing::AddEntry(tollGate, m_iIndex[i],
                        {m_iTollGateBackID.at(i), m_iTollGateConTime.at(i), m_iNextTollGateID.at(i),
                         m_iFishRandSwatchID.at(i), m_iFishFixedLinupID.at(i)});
    }
  };
  return packing::ReadInto(name, read, tollGate);
}
