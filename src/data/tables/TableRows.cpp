/*
 * Reads, writes and prints binary table rows through the field list that each row type supplies.
 * `StoredFields` returns pointers into the row itself, so one list serves both as the source and
 * as the target, and its order fixes the byte layout. `std::visit` recovers a field's type, which
 * then selects the overload that handles it.
 */
#include "data/tables/TableRows.h"

#include <fmt/core.h>

#include "data/tables/ByteBuf.h"

namespace {

void ReadField(ByteBuf& bytes, auto& value) { bytes.Read(value); }
// A plain overload beats the `auto` one for this type. The enum is stored as an int.
void ReadField(ByteBuf& bytes, Performance& value) { value = static_cast<Performance>(bytes.Read<int>()); }

void WriteField(ByteBuf& bytes, const auto& value) { bytes.Write(value); }
void WriteField(ByteBuf& bytes, Performance value) { bytes.Write(static_cast<int>(value)); }

std::string FieldText(const auto& value) { return fmt::format("{}", value); }
std::string FieldText(bool value) { return value ? "True" : "False"; }
std::string FieldText(Performance value) {
  constexpr const char* kNames[] = {"Extreme", "High", "Middle", "Low", "ExtremelyLow"};
  const int number = static_cast<int>(value);
  // The values start at 1, hence the shift: 2 gives "High", while 0 and 6 print as numbers.
  return number >= 1 && number <= std::ssize(kNames) ? kNames[number - 1] : std::to_string(number);
}

}  // namespace

void TableRow::Deserialize(ByteBuf& bytes) {
  // No field is marked in the bytes, so a missing or extra entry in the list would shift what
  // follows.
  for (const StoredField& field : StoredFields()) std::visit([&](auto* to) { ReadField(bytes, *to); }, field.value);
}

void TableRow::Serialize(ByteBuf& bytes) {
  for (const StoredField& field : StoredFields())
    std::visit([&](auto* from) { WriteField(bytes, *from); }, field.value);
}

std::string TableRow::ToString() {
  std::string text = "{ ";
  for (const StoredField& field : StoredFields()) {
    // The last field gets its comma too: "{ ID:7,MaxBet:0,}".
    text += fmt::format("{}:{},", field.name, std::visit([](auto* value) { return FieldText(*value); }, field.value));
  }
  return text + "}";
}

std::vector<TableRow::StoredField> FishBaseConfig::StoredFields() {
  // Must keep the order of the stored data; the names are for `ToString`.
  return {
      {"ID", &ID},
      {"Name", &Name},
      {"Describe", &Describe},
      {"ConvertAnimTime", &ConvertAnimTime},
      {"AnimSpeed", &AnimSpeed},
      {"Score", &Score},
      {"MaxScore", &MaxScore},
      {"OrderLayer", &OrderLayer},
      {"SwimLayer", &SwimLayer},
      {"PerformLayer", &PerformLayer},
      {"OldLayer", &OldLayer},
      {"IsSpecial", &IsSpecial},
      {"FishKind", &FishKind},
      {"IsGroup", &IsGroup},
      {"DeadMusicRate", &DeadMusicRate},
      {"RotateWithModelAxis", &RotateWithModelAxis},
      {"KeepRotationAngle", &KeepRotationAngle},
      {"LocalTrackFish", &LocalTrackFish},
      {"IsPerformFish", &IsPerformFish},
      {"IsUIFish", &IsUIFish},
      {"NeedChangeBgm", &NeedChangeBgm},
      {"DelayCreateTime", &DelayCreateTime},
      {"LockScore", &LockScore},
  };
}

std::vector<TableRow::StoredField> FishComingConfig::StoredFields() { return {{"ID", &ID}, {"MaxBet", &MaxBet}}; }

std::vector<TableRow::StoredField> DeviceInfo::StoredFields() {
  return {{"GpuType", &GpuType}, {"Performance", &Performance}, {"Level", &Level}};
}
