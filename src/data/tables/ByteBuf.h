#pragma once

#include <cstdint>
#include <string>
#include <string_view>

// The bytes of a binary table, read from a position or written at the end. A read past the end throws.
// An integer takes one to five bytes, high byte first; the leading one-bits of the first tell how many follow.
class ByteBuf {
 public:
  ByteBuf() = default;
  explicit ByteBuf(std::string_view bytes) : bytes_(bytes) {}

  const std::string& Bytes() const { return bytes_; }
  size_t Remaining() const { return bytes_.size() - position_; }
  void Seek(int position);

  void Read(int& value);
  void Read(bool& value);
  void Read(float& value);
  void Read(std::string& value);
  template <class T>
  T Read() {
    T value{};
    Read(value);
    return value;
  }

  void Write(int value);
  void Write(bool value);
  void Write(float value);
  void Write(const std::string& value);

 private:
  std::string_view Take(size_t count);

  std::string bytes_;
  size_t position_ = 0;
};
