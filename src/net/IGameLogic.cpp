/*
 * Wraps a receiver that the caller holds by raw pointer in a shared object, so that it fits a
 * centre's list, and passes each call on for as long as the reference still finds its target.
 */
#include "net/IGameLogic.h"

namespace {

template <class Receiver>
class StandIn : public Receiver {
 public:
  explicit StandIn(Receiver* receiver) : receiver_(receiver) {}

  void HandleNetMsg(int type, const Bytes& message, int length, const std::string& key) override {
    if (receiver_) receiver_->HandleNetMsg(type, message, length, key);
  }
  void HandleInsideMsg(const std::string& name, const Value& content) override {
    if (receiver_) receiver_->HandleInsideMsg(name, content);
  }
  void UpdateFiftyMs() override {
    if (receiver_) receiver_->UpdateFiftyMs();
  }
  void Dispose() override {
    if (receiver_) receiver_->Dispose();
  }

 private:
  // Tested before each call, since the receiver may go while a list still holds this object.
  Ref<Receiver> receiver_;
};

}  // namespace

std::shared_ptr<IGameLogicCommand> Borrowed(IGameLogicCommand* component) {
  return std::make_shared<StandIn<IGameLogicCommand>>(component);
}

std::shared_ptr<IGameLogicMediator> Borrowed(IGameLogicMediator* component) {
  return std::make_shared<StandIn<IGameLogicMediator>>(component);
}
