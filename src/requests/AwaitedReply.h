#pragma once

// For a panel that locks itself while a request is under way: it tells when no usable reply will come any more, because
// the request was dropped, refused or left without an answer.
//   awaited_.Begin(ZQ_LbMsgType::FORGE_GUN);       // once the request is out
//   awaited_.Arrived();                            // where the usable reply comes in
//   if (awaited_.TakeFailure()) forging = false;   // in `Update`
class AwaitedReply {
 public:
  void Begin(int msgType) { type_ = msgType; }
  void Arrived() { type_ = 0; }
  bool IsAwaited() const { return type_ != 0; }
  // True once for each failure.
  bool TakeFailure();

 private:
  int type_ = 0;  // 0 while nothing is awaited
};
