#pragma once

#include "localserver/pages/Web.h"
#include "net/records/lobby/CommonRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"

// What the features of the lobby are written with.
namespace localserver {

// A count, and the records.
template <WireRecord T>
Bytes Counted(const std::vector<T>& records) {
  return XConvert::ToByte(CheckHaveNext{static_cast<int32_t>(records.size())}, records);
}

// So many blocks that hold nothing, or numbers that are 0.
inline Bytes Zeros(int count) { return Bytes(count * sizeof(int32_t)); }

// The day on which the notices last changed.
inline constexpr const char* kNoticeDate = "2025-01-01";

}  // namespace localserver
