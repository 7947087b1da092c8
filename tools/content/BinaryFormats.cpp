/*
 * Turns JSON descriptions into the bytes of the game's data files. `Encode` looks the format up by
 * name and calls its function, which reads the JSON into the structures of the game and hands them
 * to the matching writer. The readers are built from a few shared helpers that reject bad numbers
 * and repeated ids by throwing. Two of the formats, the index and the rows of a table, come out of
 * one common pass over the same rows.
 */
#include "BinaryFormats.h"

#include <fmt/format.h>

#include <limits>
#include <map>
#include <stdexcept>

#include "data/fishdata/ScheduleData.h"
#include "data/fishdata/XorTable.h"
#include "data/fishdata/ZQ_FishTrackData.h"
#include "data/tables/ByteBuf.h"
#include "data/tables/TableRows.h"
#include "engine/core/OrderedMap.h"

namespace formats {
namespace {

// A whole number that fits `T`; 0 when the member is absent.
template <class T = int>
T Whole(const Json& record, const char* member) {
  const Json value = record.value(member, Json(0));
  const double number = value.get<double>();
  // The range is checked before the cast, since casting a double that is out of range is
  // undefined. For uint16_t, 70000 fails here, while 2.5 passes and fails at the comparison with
  // its cast value.
  const bool fits = number >= std::numeric_limits<T>::min() && number <= std::numeric_limits<T>::max();
  if (!fits || number != static_cast<T>(number)) {
    throw std::out_of_range(fmt::format("{} can't be {}", member, value.dump()));
  }
  return static_cast<T>(number);
}

// Applies `read` to each item and keeps their order. The call inside decltype is not run; it just
// names the element type.
template <class Read>
auto ListOf(const Json& items, Read read) {
  std::vector<decltype(read(items))> list;
  for (const Json& item : items) list.push_back(read(item));
  return list;
}

template <class Read>
auto ById(const Json& entries, Read read) {
  OrderedMap<int, decltype(read(entries))> table;
  for (const Json& entry : entries) {
    // An entry without an id gets 0, so two of them are reported as the id 0 being there twice.
    const int id = Whole(entry, "id");
    if (!table.Add(id, read(entry))) throw std::invalid_argument(fmt::format("the id {} is there twice", id));
  }
  return table;
}

// Fills a new `Data` from the arguments and gives its encoded bytes. A refusal by the writer
// becomes an exception, so no half-filled data is encoded.
template <class Data, class... Arguments>
std::string Compressed(const Arguments&... arguments) {
  Data data;
  if (!data.Compression(arguments...)) throw std::invalid_argument("the writer refuses it");
  return data.Encode();
}

TrackPointDef ReadPoint(const Json& point) {
  return {point.value("x", 0.f), point.value("y", 0.f), point.value("z", 0.f), point.value("angle", 0.f)};
}

TrackTable ReadTracks(const Json& tracks) {
  return ById(tracks, [](const Json& entry) {
    const auto track = std::make_shared<VectorTrackInfo>();
    track->vTrackPoint = ListOf(entry.at("points"), ReadPoint);
    return track;
  });
}

std::string FlatTracks(const Json& sets) {
  // A set that is absent becomes an empty table and is no fault.
  const auto set = [&](const char* name) { return ReadTracks(sets.value(name, Json::array())); };
  return Compressed<ZQ_FishTrackData>(set("big"), set("small"), set("grampus"));
}

std::string SpatialTracks(const Json& tracks) { return Compressed<ZQ_FishTrack3dData>(ReadTracks(tracks)); }

ScriptFrameDef ReadMember(const Json& member) {
  // Shares the reading of the coordinates with the track points; an angle given here is dropped.
  const TrackPointDef offset = ReadPoint(member);
  return {.bBigFish = member.value("big", false),
          .iActFrameIndex = Whole<uint16_t>(member, "frame"),
          .iTrackID = Whole<uint16_t>(member, "track"),
          .iFishType = Whole<uint16_t>(member, "fish"),
          .fX = offset.fX,
          .fY = offset.fY,
          .fZ = offset.fZ};
}

// The dimension is a template argument so that both variants fit the one-argument function type of
// `kFormats`.
template <bool is3D>
std::string Scripts(const Json& scripts) {
  const auto members = [](const Json& script) { return ListOf(script.at("members"), ReadMember); };
  return Compressed<ZQ_FishScriptData>(ById(scripts, members), is3D);
}

FishInSwatchDef ReadSwatchEntry(const Json& entry) {
  const auto number = [&](const char* member) { return Whole<uint16_t>(entry, member); };
  // An entry takes one of two shapes. Without "script" it names a fish and its track. With it, the
  // formation type stands in place of the fish, the script number in place of the track, and the
  // track follows as a fifth value; a "fish" member is then not read.
  if (!entry.contains("script")) return {number("main"), number("fish"), number("frame"), number("track")};
  return {number("main"), FishInSwatchDef::kFormationType, number("frame"), number("script"), number("track")};
}

std::string Swatches(const Json& swatches) {
  const auto entries = [](const Json& swatch) { return ListOf(swatch.at("entries"), ReadSwatchEntry); };
  return Compressed<ZQ_FishRandSwatchData>(ById(swatches, entries));
}

// These numbers are read as int, so unlike those of a swatch entry they may be negative.
FishInLineupDef ReadGroup(const Json& group) {
  return {Whole(group, "script"), Whole(group, "frame"), Whole(group, "main")};
}

LineupInfoDef ReadWindow(const Json& window) {
  return {Whole(window, "first"), Whole(window, "last"), ListOf(window.at("groups"), ReadGroup)};
}

std::string Lineups(const Json& lineups) {
  const auto windows = [](const Json& lineup) { return ListOf(lineup.at("windows"), ReadWindow); };
  return Compressed<ZQ_FishLineUpData>(ById(lineups, windows));
}

TollGateInfoDef ReadTollGate(const Json& gate) {
  return {Whole(gate, "back"), Whole(gate, "seconds"), Whole(gate, "next"), Whole(gate, "swatch"),
          Whole(gate, "lineup")};
}

std::string TollGates(const Json& gates) { return Compressed<ZQ_FishTollGateData>(ById(gates, ReadTollGate)); }

std::string Scrambled(const Json& source) {
  return XorTable::FromHex(source.at("table").get<std::string>()).Scramble(source.at("text"));
}

struct BinaryTableFiles {
  ByteBuf index;
  ByteBuf data;
};

// Takes its own copy of the members and erases each one that it has read. What is left over names
// no field of the row, so a misspelt name is reported instead of ignored. A field that is absent
// keeps the value the row was constructed with.
template <class Row>
Row ReadRow(Json members) {
  Row row;
  for (const TableRow::StoredField& field : row.StoredFields()) {
    if (!members.contains(field.name)) continue;
    const auto read = [&](auto* value) {
      // Integers go through `Whole`, so a fraction or a number that is too large is refused here
      // as well.
      if constexpr (std::is_same_v<decltype(value), int*>) {
        *value = Whole(members, field.name);
      } else {
        members[field.name].get_to(*value);
      }
    };
    std::visit(read, field.value);
    members.erase(field.name);
  }
  if (!members.empty()) throw std::invalid_argument("a row has no such fields: " + members.dump());
  return row;
}

// Writes the rows one after another and an index of where each one begins. The index holds the
// count, then a key and an offset for each row. If the first row takes 12 bytes, the first two
// offsets are 0 and 12.
template <class Row>
BinaryTableFiles WriteRows(const Json& rows) {
  BinaryTableFiles files;
  OrderedMap<std::decay_t<decltype(Row().Key())>, int> offsets;
  for (Row& row : ListOf(rows, ReadRow<Row>)) {
    // The size before the row is written is the row's offset, so this has to come before
    // `Serialize`.
    if (!offsets.Add(row.Key(), files.data.Bytes().size())) throw std::invalid_argument("twice: " + row.ToString());
    row.Serialize(files.data);
  }
  files.index.Write(static_cast<int>(offsets.size()));
  for (const auto& [key, offset] : offsets) {
    files.index.Write(key);
    files.index.Write(offset);
  }
  return files;
}

// Builds both files and gives the one that the template argument picks. The index and the rows fit
// together only if both are encoded from the same rows in the same order.
template <ByteBuf BinaryTableFiles::*file>
std::string BinaryTable(const Json& table) {
  const std::map<std::string, BinaryTableFiles (*)(const Json&)> writers = {
      {"FishBaseConfig", WriteRows<FishBaseConfig>},
      {"FishComingConfig", WriteRows<FishComingConfig>},
      {"DeviceInfo", WriteRows<DeviceInfo>},
  };
  return (writers.at(table.at("rowClass"))(table.at("rows")).*file).Bytes();
}

const std::map<std::string, std::string (*)(const Json&)> kFormats = {
    {"tracks", FlatTracks},
    {"tracks3d", SpatialTracks},
    {"scripts", Scripts<false>},
    {"scripts3d", Scripts<true>},
    {"swatches", Swatches},
    {"lineups", Lineups},
    {"tollgates", TollGates},
    {"scrambled", Scrambled},
    {"index", BinaryTable<&BinaryTableFiles::index>},
    {"rows", BinaryTable<&BinaryTableFiles::data>},
};

}  // namespace

bool Has(const std::string& name) { return kFormats.contains(name); }

// Throws std::out_of_range for an unknown name; `Has` tells beforehand.
std::string Encode(const std::string& name, const Json& value) { return kFormats.at(name)(value); }

}  // namespace formats
