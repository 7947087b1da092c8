#pragma once

#include "net/RecordReader.h"

class Value;

// The reply that carries a JSON text: the two numbers, then `lenOfJson` bytes without padding.
struct HandleMsgJsonRes {
  int32_t ret = 0;
  int32_t lenOfJson = 0;
  std::string jsonStr;
};

// Records to bytes and back, on any thread. A message of several records is read with a `RecordReader`.
class XConvert {
 public:
  // Records, vectors of records and runs of bytes, back to back: `ToByte(head, players)`.
  template <class... Parts>
  static Bytes ToByte(const Parts&... parts) {
    Bytes bytes;
    (AppendTo(bytes, parts), ...);
    return bytes;
  }

  // For scripts: a record, bytes, or a list of either.
  static Bytes ToByte(const Value& obj);

  template <WireRecord T>
  static void AppendTo(Bytes& bytes, const T& record) {
    bytes.resize(bytes.size() + sizeof record);
    Write(record, &bytes[bytes.size() - sizeof record]);
  }
  template <WireRecord T>
  static void AppendTo(Bytes& bytes, const std::vector<T>& records) {
    for (const T& record : records) AppendTo(bytes, record);
  }
  static void AppendTo(Bytes& bytes, const Bytes& more) { Append(bytes, more); }
  static void AppendTo(Bytes& bytes, ByteView more) { Append(bytes, more); }
  static void AppendTo(Bytes& bytes, const HandleMsgJsonRes& reply);

  static Bytes Join(const std::vector<Bytes>& records);

  // Writes `sizeof record` bytes.
  template <WireRecord T>
  static void Write(const T& record, uint8_t* out) {
    if constexpr (std::has_unique_object_representations_v<T>) {
      std::memcpy(out, &record, sizeof record);
    } else {
      CopyMasked(&record, RecordLayout::Of<T>().Mask(), sizeof record, out);
    }
  }

  // Bytes that end early are logged as an error, and the record has the fields that fitted.
  template <class T>
  static T ToObject(ByteView bytes) {
    if constexpr (WireRecord<T>) {
      return RecordReader(bytes).Read<T>();
    } else {
      int offset = 0;
      return ToObject<T>(bytes, offset);
    }
  }
  // Reads at `offset` and moves it past the record.
  template <class T>
  static T ToObject(ByteView bytes, int& offset) {
    RecordReader reader(bytes, offset);
    T record;
    if constexpr (std::is_same_v<T, HandleMsgJsonRes>) {
      record = ReadJsonReply(reader);
    } else {
      record = reader.Read<T>();
    }
    offset = reader.Offset();
    return record;
  }

  // Fills a record that exists, where an empty text leaves the old one. Throws when the bytes end early.
  template <WireRecord T>
  static void ParseObject(T& record, ByteView bytes) {
    int offset = 0;
    ParseObject(record, bytes, offset);
  }
  template <WireRecord T>
  static void ParseObject(T& record, ByteView bytes, int& offset) {
    ParseFields(RecordLayout::Of<T>(), &record, bytes, offset, typeid(T));
    offset += sizeof record;
  }

  // For scripts. Gives the offset behind the record.
  static int ParseObject(const Value& record, ByteView bytes, int offset = 0);

  template <WireRecord T>
  static constexpr int GetObjectSize() {
    return sizeof(T);
  }
  template <WireRecord T>
  static constexpr int GetAlignSize() {
    return alignof(T);
  }

  // The text in `length` bytes at `offset`, which moves on by the length rounded up to `alignment`. Throws when the
  // bytes don't hold it.
  static std::string ParseStrFromByte(const Bytes& bytes, int& offset, int length, int alignment);
  // Both give the text before its first NUL.
  static std::string GetStringWithoutZero(const std::string& text);
  static std::string ByteArray2Str(const std::string& text);
  // Money that travels as two halves; `needRevent` reverses the bytes of each.
  static int64_t ChangeHighAndLow(uint32_t sourceLow, uint32_t sourceHigh, bool needRevent);

 private:
  static void CopyMasked(const void* __restrict record, const uint8_t* __restrict mask, size_t size,
                         uint8_t* __restrict out) {
    using Word [[gnu::may_alias, gnu::aligned(1)]] = uint32_t;
    const size_t words = size / sizeof(Word);
    for (size_t i = 0; i < words; ++i) {
      reinterpret_cast<Word*>(out)[i] = static_cast<const Word*>(record)[i] & reinterpret_cast<const Word*>(mask)[i];
    }
    for (size_t i = words * sizeof(Word); i < size; ++i) out[i] = static_cast<const uint8_t*>(record)[i] & mask[i];
  }
  static HandleMsgJsonRes ReadJsonReply(RecordReader& reader);
  static void ParseFields(const RecordLayout& layout, void* record, ByteView bytes, int offset,
                          const std::type_info& type);
};
