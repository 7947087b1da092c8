#pragma once

#include "localserver/pages/Web.h"
#include "net/records/lobby/CommonRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"

// The blocks that several of the lobby's replies share.
namespace localserver {

// A count, and the records.
template <WireRecord T>
Bytes Counted(const std::vector<T>& records) {
  return XConvert::ToByte(CheckHaveNext{static_cast<int32_t>(records.size())}, records);
}

// So many blocks that hold nothing, or numbers that are 0.
inline Bytes Zeros(int count) { return Bytes(count * sizeof(int32_t)); }

Bytes WeaponsBlock(const Account& account);
// With the gems, so that the lobby never keeps a figure of its own.
Bytes PropsBlock(const Account& account);
Bytes RoomsBlock(LocalServer& server);

// The prop id of the wings that it wears, or 0.
int EquippedWings(const Account& account);

// The day on which the notices last changed.
inline constexpr const char* kNoticeDate = "2025-01-01";

}  // namespace localserver
