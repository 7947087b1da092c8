#pragma once

#include "engine/core/Hashes.h"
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

// What a notice board shows. `Head` holds their number, and each `Record` is followed by its text.
struct BoardNotice {
  std::string_view title;
  std::string_view text;
};
inline constexpr const char* kNoticeDate = "2025-01-01";  // of their last change

template <WireRecord Head, WireRecord Record, size_t kCount>
HttpAnswer NoticePage(const BoardNotice (&notices)[kCount]) {
  Bytes list = XConvert::ToByte(Head{kCount});
  for (const auto& [title, text] : notices) {
    Append(list, XConvert::ToByte(Record{title, kNoticeDate, static_cast<int32_t>(text.size())}, AsBytes(text)));
  }
  return {hex::EncodeUpper(AsText(list))};
}

}  // namespace localserver
