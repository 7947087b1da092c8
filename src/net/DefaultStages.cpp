/*
 * Implements the default head, socket frame and hexadecimal text of messages. On the socket,
 * `PushData` takes bytes in whatever pieces they arrive, first completes the frame held in
 * `buffer`, then cuts whole frames straight from the input and keeps the rest. Finished payloads
 * wait in `list` until `GetData` takes them in order of arrival.
 */
#include "net/DefaultStages.h"

#include <stdexcept>

#include "engine/core/Hashes.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "net/HeadOf.h"

namespace {

struct FrameHeader {
  uint8_t version = MESSAGE_VER;
  uint8_t plain = 1;
  BigEndian<int16_t> total;
};
WIRE_SIZE(FrameHeader, DefaultDataPack::HEADER_SIZE);

// The length of the frame that starts here, header included.
size_t FrameLength(ByteView start) {
  FrameHeader header;
  std::memcpy(&header, start.data(), sizeof header);
  if (header.version != MESSAGE_VER) throw std::runtime_error(fmt::format("a frame of version {}", header.version));
  if (header.total < DefaultDataPack::HEADER_SIZE) {
    throw std::runtime_error(fmt::format("a frame of length {}", header.total));
  }
  return header.total;
}

// Moves bytes over until `held` has `size` of them, and tells whether it has.
bool FillUp(Bytes& held, size_t size, ByteView& received) {
  // The inner `min` keeps the unsigned subtraction from wrapping when `held` is already long
  // enough. With 3 bytes held, 4 wanted and 10 received, one byte moves over and 9 remain.
  const size_t count = std::min(size - std::min(size, held.size()), received.size());
  Append(held, received.first(count));
  received = received.subspan(count);
  return held.size() >= size;
}

}  // namespace

void DefaultLogicPacker::Pack(Bytes& pData, int iMsgType) {
  // Starts from the head already in the message, so its other fields survive. A message shorter
  // than the head throws.
  auto head = HeadOf<MsgHeadDef>(pData);
  head.cVersion = MESSAGE_VER;
  head.cMsgType = iMsgType;
  XConvert::Write(head, pData.data());
}

int DefaultLogicPacker::UnPack(const Bytes& pData) { return HeadOf<MsgHeadDef>(pData).cMsgType; }

Bytes DefaultDataPack::Pack(const Bytes& data, bool bEncrypt) {
  // The length counts the header too, so the largest payload is 32767 - 4 = 32763 bytes.
  // `bEncrypt` only sets the flag; the payload is copied as it is.
  const size_t total = data.size() + HEADER_SIZE;
  if (total > kLongestFrame) throw std::length_error(fmt::format("{} bytes don't fit in a frame", data.size()));
  return XConvert::ToByte(FrameHeader{.plain = !bEncrypt, .total = total}, data);
}

// Returns how many payloads are waiting, older ones included, or -1 once the stream is broken.
// Payloads cut before the failure can still be fetched.
int DefaultDataPack::PushData(const Bytes& data, int iLen) {
  if (broken_) return -1;
  try {
    if (iLen < 0 || iLen > std::ssize(data)) throw std::out_of_range("more bytes are counted than given");
    ByteView received(data.data(), iLen);
    if (!buffer.empty()) FinishHeldFrame(received);
    CutFrames(received);
    return list.size();
  } catch (const std::exception& failure) {
    Log::Info("NetConnection.OnRead, exp: {}", failure.what());
    broken_ = true;
    return -1;
  }
}

void DefaultDataPack::FinishHeldFrame(ByteView& received) {
  // The length can be read only once the header is complete, hence two steps. If either falls
  // short, all input has moved into `buffer` and `received` is empty, so `CutFrames` adds nothing.
  if (!FillUp(buffer, HEADER_SIZE, received) || !FillUp(buffer, FrameLength(buffer), received)) return;
  list.emplace_back(buffer.begin() + HEADER_SIZE, buffer.end());
  buffer.clear();
}

void DefaultDataPack::CutFrames(ByteView received) {
  while (received.size() >= HEADER_SIZE) {
    const size_t total = FrameLength(received);
    if (received.size() < total) break;
    list.emplace_back(received.data() + HEADER_SIZE, received.data() + total);
    received = received.subspan(total);
  }
  // What is left is less than one frame, and the next `PushData` completes it.
  Append(buffer, received);
}

std::optional<Bytes> DefaultDataPack::GetData() {
  if (list.empty()) return std::nullopt;
  std::optional<Bytes> payload = std::move(list.front());
  list.pop_front();
  return payload;
}

std::string DefaultHttpDataPack::Pack(const Bytes& bytes) {
  std::string text;
  text.reserve(2 * bytes.size());
  for (const uint8_t byte : bytes) text.append(strTable[byte / 16]).append(strTable[byte % 16]);
  return text;
}

Bytes DefaultHttpDataPack::unPack(const std::string& data) {
  // Rounds down to whole pairs: of five digits, the last is dropped.
  const std::string_view digits = str::Trim(data);
  return CopyOf(AsBytes(hex::Decode(digits.substr(0, digits.size() / 2 * 2)).value_or("")));
}
