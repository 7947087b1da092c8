#pragma once

// Little-endian numbers and UTF-8 texts of a fixed width, for scripts. A negative width, a text that is too long for
// its width and a position before the start all throw, and leave the stream as it was.

#include <cstdint>
#include <string>

#include "net/Wire.h"

class ByteStream {
 protected:
  void MoveTo(int64_t position);

  Bytes m_ms;
  int64_t position_ = 0;  // may lie past the end
};

namespace Common::Util {

// Past the end, numbers are filled with 0xFF and texts end.
class DataInputStream : public ByteStream {
 public:
  DataInputStream(const Bytes& bs, int offset);

  int32_t ReadInt();
  uint32_t ReadUInt();
  int64_t ReadLong();
  uint64_t ReadULong();
  int16_t ReadShort();
  uint16_t ReadUShort();
  float ReadFloat();
  double ReadDouble();
  uint8_t ReadByte();
  int8_t ReadSByte();
  std::string ReadString(int len);
  void ReadEmpty(int len) { MoveTo(position_ + len); }
  Bytes ReadToEnd();

  static std::string getStringWithoutZero(const std::string& source) { return source.c_str(); }

 private:
  ByteView TakeUpTo(size_t count);
  template <class Number>
  Number Read();
};

class DataOutputStream : public ByteStream {
 public:
  void WriteInt(int32_t i) { Write(&i, sizeof i); }
  void WriteUInt(uint32_t ui) { Write(&ui, sizeof ui); }
  void WriteLong(int64_t l) { Write(&l, sizeof l); }
  void WriteULong(uint64_t ul) { Write(&ul, sizeof ul); }
  void WriteShort(int16_t s) { Write(&s, sizeof s); }
  void WriteUShort(uint16_t us) { Write(&us, sizeof us); }
  void WriteFloat(float f) { Write(&f, sizeof f); }
  void WriteDouble(double d) { Write(&d, sizeof d); }
  void WriteByte(uint8_t b) { Write(&b, sizeof b); }
  void WriteSByte(int8_t sb) { Write(&sb, sizeof sb); }
  void WriteString(const std::string& sz, int len);
  void WriteEmpty(int len) { WriteString("", len); }
  void WriteBytes(const Bytes& bs) { Write(bs.data(), bs.size()); }
  Bytes ToByteArray() const { return m_ms; }

 private:
  void Write(const void* bytes, size_t count);
};

}  // namespace Common::Util

// The same, with a position that can be read and set.
namespace Framework::EXT {

class DataInputStream : public Common::Util::DataInputStream {
 public:
  DataInputStream(const Bytes& bs, int offset) : Common::Util::DataInputStream(bs, offset) {}

  int64_t Position() const { return position_; }
  void RelocatePosition(int64_t position) { MoveTo(position); }

  static std::string GetStringWithoutZero(const std::string& source) { return getStringWithoutZero(source); }
};

class DataOutputStream : public Common::Util::DataOutputStream {
 public:
  int64_t Position() const { return position_; }
  // Writing then overwrites; a gap past the end is filled with zeros.
  void RelocatePosition(int64_t position) { MoveTo(position); }
};

}  // namespace Framework::EXT
