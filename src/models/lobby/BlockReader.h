#pragma once

#include "net/RecordReader.h"
#include "net/records/lobby/CommonRecords.h"

// Reads one block of a lobby reply at the running offset, and leaves that offset where it stopped: at the end of the
// reply, when the block was cut or a count lied.
class BlockReader : public RecordReader {
 public:
  BlockReader(const Bytes& reply, int& offset)
      : RecordReader(reply, std::min<int64_t>(offset, reply.size())), runningOffset_(offset) {}
  BlockReader(const BlockReader&) = delete;
  ~BlockReader() { runningOffset_ = Offset(); }

  bool AtEnd() const { return Left() == 0; }
  int Number() { return Read<CheckHaveNext>().size; }

  // A count and that many records.
  template <WireRecord T>
  std::vector<T> List() {
    return ReadList<T>(Number());
  }

  // Nothing, and an error in the log, when the record is cut.
  template <WireRecord T>
  std::optional<T> Whole() {
    return ReadWhole<T>();
  }

 private:
  int& runningOffset_;
};

// The first record of a reply that reports success, with `offset` moved past it. A refusal may end after its result.
template <WireRecord T>
std::optional<T> SuccessOf(const Bytes& reply, int& offset) {
  if (RecordReader(reply).TryRead<int32_t>().value_or(0) != 0) return std::nullopt;
  return BlockReader(reply, offset).Whole<T>();
}

template <WireRecord T>
std::optional<T> SuccessOf(const Bytes& reply) {
  int offset = 0;
  return SuccessOf<T>(reply, offset);
}
