#pragma once

#include <optional>
#include <stdexcept>

#include "net/XConvert.h"

// Between records and their bytes. The game itself uses `XConvert`.
class DZPK_Util {
 public:
  // Filled up with zeros; throws when the record is larger.
  template <WireRecord T>
  static Bytes StructToBytes(const T& structObj, int size) {
    if (size < int{sizeof structObj}) throw std::length_error("a record is larger than its block");
    Bytes bytes = XConvert::ToByte(structObj);
    bytes.resize(size);
    return bytes;
  }

  template <WireRecord T>
  static std::optional<T> BytesToStruct(const Bytes& bytes) {
    return bytes.size() < sizeof(T) ? std::nullopt : std::optional(XConvert::ToObject<T>(bytes));
  }

  // Copies a record out of the bytes and drops it, and so only throws when they are too few.
  template <WireRecord T>
  static void MarshalCopy(const Bytes& bytes) {
    if (!BytesToStruct<T>(bytes)) throw std::length_error("the bytes hold no whole record");
  }

  // Into the first four bytes, the lowest first; false when there aren't so many.
  static bool ConvertIntToByteArray(int32_t m, Bytes& array) {
    if (array.size() < sizeof m) return false;
    XConvert::Write(m, array.data());
    return true;
  }
};
