/*
 * Measures the cost of the wire code against plain memory copies that move the same bytes. One
 * pair sends a padded record to bytes and back. The other cuts a prebuilt stream of frames into
 * receive-sized pieces and passes them through the socket stages, the inbox and the dispatcher to
 * a handler that counts them. The stream is built before the timed loop on both sides, so only the
 * handling is timed.
 */
#include "net/DispatcherInitInfo.h"
#include "net/Inbox.h"
#include "net/InsideMsgUtil.h"
#include "net/socket/SocketStages.h"
#include "testing/bench/Comparison.h"

namespace {

// It has padding, which must go out as zeros.
struct Shot {
  uint8_t type = 0;
  int16_t seat = 0;
  BigEndian<int32_t> user;
  float angle = 0;
  uint8_t gun = 0;
  std::array<int32_t, 3> targets{};
  Text<7> tag;
};
// One byte of padding follows `type` so that `seat` is even, and three follow `gun` so that
// `targets` starts at 16. It ends at 28, which leaves 8 bytes for `tag` and the padding behind it.
WIRE_SIZE(Shot, 36);

void RecordOutAndIn(benchmark::State& state) {
  Shot sent;
  Bytes wire(sizeof sent);
  for (auto _ : state) {
    // The address escapes here, so together with the clobber below the compiler has to assume that
    // the record is read and changed elsewhere, and can't drop the copies.
    benchmark::DoNotOptimize(&sent);
    XConvert::Write(sent, wire.data());
    benchmark::ClobberMemory();
    const auto received = XConvert::ToObject<Shot>(wire);
    benchmark::DoNotOptimize(&received);
  }
}

void CopyTwice(benchmark::State& state) {
  Shot sent, received;
  Bytes wire(sizeof sent);
  for (auto _ : state) {
    benchmark::DoNotOptimize(&sent);
    std::memcpy(wire.data(), &sent, sizeof sent);
    benchmark::ClobberMemory();
    std::memcpy(&received, wire.data(), sizeof received);
    benchmark::DoNotOptimize(&received);
  }
}

const Comparison record("a 36-byte record out and in", 3, Timed(RecordOutAndIn), Timed(CopyTwice));

constexpr int kFrames = 100'000;
constexpr size_t kReceiveSize = 4096;
constexpr size_t kFrameSize = DefaultDataPack::HEADER_SIZE + sizeof(Shot);

struct Counter : IGameLogicCommand {
  int count = 0;
  void HandleNetMsg(int, const Bytes&, int, const std::string&) override { ++count; }
};

Bytes Stream() {
  Bytes stream;
  const Bytes frame = DefaultDataPack().Pack(Bytes(sizeof(Shot)), false);
  for (int i = 0; i < kFrames; ++i) Append(stream, frame);
  return stream;
}

// All that lies between the socket's receive call and the handler, on one thread.
void StreamToHandler(benchmark::State& state) {
  const Bytes stream = Stream();
  const DispatcherInitInfo defaults;
  SocketStages stages{defaults.m_aesDec, defaults.m_dataBale, defaults.m_logicDataBale};
  const auto counter = std::make_shared<Counter>();
  BaseHandleMsgDispatcher fanOut({}, {counter}, "room");
  Inbox inbox;
  Bytes received;
  std::vector<Decompression> messages;
  for (auto _ : state) {
    // A piece may end inside a frame, so the stages have to carry the rest over to the next piece.
    // The step uses the size of `received`, which must still be that of the piece just handled.
    for (ByteView rest = stream; !rest.empty(); rest = rest.subspan(received.size())) {
      received.assign(rest.begin(), rest.begin() + std::min(kReceiveSize, rest.size()));
      stages.Unpack(received, received.size(), messages);
      inbox.PutMsgs(messages);
      while (const auto next = inbox.TakeMsg()) fanOut.HandleMsgDispatcher(next->iMsgType, next->pMsg, next->iLen);
    }
    // Setting the count back to 0 lets each round be checked alone; a frame delivered twice fails
    // here as well as a lost one.
    if (std::exchange(counter->count, 0) != kFrames) throw std::logic_error("frames were lost");
  }
}

void CopyEachPayload(benchmark::State& state) {
  const Bytes stream = Stream();
  for (auto _ : state) {
    // The loop ends on equality, so the stream must be a whole number of frames of `kFrameSize`
    // bytes.
    for (const uint8_t* frame = stream.data(); frame != stream.data() + stream.size(); frame += kFrameSize) {
      Bytes payload(frame + DefaultDataPack::HEADER_SIZE, frame + kFrameSize);
      benchmark::DoNotOptimize(payload);
    }
  }
}

const Comparison stream("a stream of 100,000 small frames to a handler", 6, Timed(StreamToHandler),
                        Timed(CopyEachPayload));

}  // namespace
