/*
 * Stands in for a socket and for the handler of its announcements at once, so one object shows
 * both directions. Nothing is sent: `types` grows with each message, while `last` holds only the
 * newest one's bytes.
 */
#pragma once

#include "net/DispatcherUtil.h"
#include "net/InsideMsgUtil.h"

// Keeps what goes out on the fish socket, and what is announced under its key.
class FishSocketSpy : public IDispatcher, public IHandleMsgDispatcher {
 public:
  std::vector<int> types;
  Bytes last;
  std::vector<std::string> announced;
  bool closed = false;

  bool Connect(const std::string&, uint32_t) override { return true; }
  bool Connect(const std::string&, const std::string&) override { return true; }
  void Close() override { closed = true; }
  std::optional<Decompression> GetMsg() override { return {}; }
  std::optional<SocketStatusInfo> GetSocketStatus() override { return {}; }
  int Send(Bytes message, int type) override {
    types.push_back(type);
    last = std::move(message);
    return 0;
  }

  void HandleMsgDispatcher(int, const Bytes&, int) override {}
  void ClearGameLogic() override {}
  const std::string& GetKey() const override { return key_; }
  // Makes one line of each announcement: "name" with the integer 3 becomes "name 3", and with the
  // list 3, 4 "name 3 4". Content of other kinds leaves the bare name.
  void HandleInteralMsgDispatcher(const std::string& name, const Value& content) override {
    std::string line = name;
    if (content.GetKind() == Value::Kind::Integer) line += " " + content.ToString();
    if (content.GetKind() == Value::Kind::List) {
      for (const Value& item : content.Items()) line += " " + item.ToString();
    }
    announced.push_back(line);
  }

 private:
  // Has to match the address and port that `FishTest` sets for the fish socket.
  const std::string key_ = "10.0.0.1:9002";
};
