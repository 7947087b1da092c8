/*
 * Reads and writes values in a byte buffer at a moving position. Every read goes through
 * `TakeUpTo`, which gives at most what is left, and every write through `Write`, which grows the
 * buffer as needed. Numbers are copied in the machine's own byte order, so the little-endian
 * format relies on a little-endian machine.
 */
#include "app/files/DataStreams.h"

#include "engine/core/Strings.h"

void ByteStream::MoveTo(int64_t position) {
  if (position < 0 || position > std::numeric_limits<int32_t>::max()) {
    throw std::out_of_range(fmt::format("a stream has no position {}", position));
  }
  position_ = position;
}

namespace Common::Util {

DataInputStream::DataInputStream(const Bytes& bs, int offset) {
  m_ms = bs;
  MoveTo(offset);
}

ByteView DataInputStream::TakeUpTo(size_t count) {
  // The position may lie past the end, where `subspan` must not start, so it is clamped to give an
  // empty rest.
  const ByteView rest = ByteView(m_ms).subspan(std::min<size_t>(position_, m_ms.size()));
  const ByteView taken = rest.first(std::min(count, rest.size()));
  position_ += taken.size();
  return taken;
}

template <class Number>
Number DataInputStream::Read() {
  std::array<uint8_t, sizeof(Number)> bytes;
  // Bytes that the buffer can't supply keep this value: an `int32_t` with only 01 00 left reads as
  // 0xFFFF0001, or -65535.
  bytes.fill(0xFF);
  std::ranges::copy(TakeUpTo(bytes.size()), bytes.begin());
  return std::bit_cast<Number>(bytes);
}

int32_t DataInputStream::ReadInt() { return Read<int32_t>(); }
uint32_t DataInputStream::ReadUInt() { return Read<uint32_t>(); }
int64_t DataInputStream::ReadLong() { return Read<int64_t>(); }
uint64_t DataInputStream::ReadULong() { return Read<uint64_t>(); }
int16_t DataInputStream::ReadShort() { return Read<int16_t>(); }
uint16_t DataInputStream::ReadUShort() { return Read<uint16_t>(); }
float DataInputStream::ReadFloat() { return Read<float>(); }
double DataInputStream::ReadDouble() { return Read<double>(); }
uint8_t DataInputStream::ReadByte() { return Read<uint8_t>(); }
int8_t DataInputStream::ReadSByte() { return Read<int8_t>(); }

std::string DataInputStream::ReadString(int len) {
  if (len < 0) throw std::invalid_argument("a text can't have a negative width");
  const ByteView field = TakeUpTo(len);
  // The text stops at the first zero byte, yet the position has already passed the whole field.
  return str::Encode(str::Decode(getStringWithoutZero({field.begin(), field.end()})));
}

Bytes DataInputStream::ReadToEnd() {
  const ByteView rest = TakeUpTo(m_ms.size());
  return {rest.begin(), rest.end()};
}

void DataOutputStream::WriteString(const std::string& sz, int len) {
  // This also catches a negative width, since even an empty text is longer.
  if (std::ssize(sz) > len) throw std::invalid_argument(fmt::format("{} bytes don't fit into {}", sz.size(), len));
  std::string field = sz;
  field.resize(len);
  Write(field.data(), field.size());
}

void DataOutputStream::Write(const void* bytes, size_t count) {
  const int64_t start = position_;
  // Moves before the buffer is touched, so a position out of range throws with nothing changed.
  MoveTo(start + count);
  if (position_ > std::ssize(m_ms)) m_ms.resize(position_);
  std::copy_n(static_cast<const uint8_t*>(bytes), count, m_ms.begin() + start);
}

}  // namespace Common::Util
