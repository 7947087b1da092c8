#pragma once

#include <algorithm>
#include <optional>
#include <typeinfo>

#include "net/RecordLayout.h"

// Reads the records of a message one after the other, and never more than the bytes hold. Any thread may have one.
//   RecordReader reader(pMsg);
//   const auto head = reader.Read<PlayerInfoNoticeDef>();
//   for (const auto& player : reader.ReadList<PlayerInfoResExtraDef>(head.cPlayerNum)) ...
// Reading past the end is logged as an error, once, unless the reader is quiet; `Failed` tells either way.
class RecordReader {
 public:
  explicit RecordReader(ByteView bytes) : bytes_(bytes) {}
  RecordReader(ByteView bytes, int64_t offset) : bytes_(bytes) { Seek(offset); }
  // For bytes that are expected to be bad at times, such as a server gets.
  static RecordReader Quiet(ByteView bytes);

  // When the bytes end early, the record has the fields that fitted.
  template <WireRecord T>
  T Read() {
    T record{};
    if (Left() >= sizeof record) {
      TakeWhole(&record, sizeof record);
    } else {
      TakeFields(RecordLayout::Of<T>(), &record, sizeof record, typeid(T));
    }
    return record;
  }

  // Nothing when the bytes end early, or did before.
  template <WireRecord T>
  std::optional<T> ReadWhole() {
    const T record = Read<T>();
    return failed_ ? std::nullopt : std::optional(record);
  }

  // Nothing, and no error, when the bytes don't hold another one: for what a message may or may not end with.
  template <WireRecord T>
  std::optional<T> TryRead() {
    if (Left() < sizeof(T) && Left() < RecordLayout::Of<T>().End()) return std::nullopt;
    return Read<T>();
  }

  // `count` records, or the whole ones that there are. A count below 1 gives none.
  template <WireRecord T>
  std::vector<T> ReadList(int64_t count) {
    std::vector<T> list;
    while (std::ssize(list) < count) {
      const std::optional<T> record = TryRead<T>();
      if (!record) {
        Fail(typeid(T));
        break;
      }
      list.push_back(*record);
    }
    return list;
  }

  // Both are empty when the length is negative or too great. A text ends at its first NUL.
  ByteView ReadBytes(int64_t length);
  std::string ReadText(int64_t length);

  void Seek(int64_t offset);
  void Skip(int64_t length) { ReadBytes(length); }
  size_t Offset() const { return offset_; }
  size_t Left() const { return bytes_.size() - offset_; }
  ByteView Rest() const { return bytes_.subspan(offset_); }
  bool Failed() const { return failed_; }

 private:
  void TakeWhole(void* record, size_t size) {
    std::memcpy(record, bytes_.data() + offset_, size);
    offset_ += size;
  }
  void TakeFields(const RecordLayout& layout, void* record, size_t size, const std::type_info& type);
  void Fail(const std::type_info& type);
  void Fail(std::string_view what);

  ByteView bytes_;
  size_t offset_ = 0;
  bool quiet_ = false;
  bool failed_ = false;
};

inline void RecordReader::Seek(int64_t offset) {
  if (offset < 0 || offset > std::ssize(bytes_)) return Fail("an offset");
  offset_ = offset;
}
