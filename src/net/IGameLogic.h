#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Value.h"
#include "net/Wire.h"

// What a dispatch centre hands on. `pMsg` has its head at its start, if its channel has one, and `iLen` is its size.
class IMsgHandler {
 public:
  virtual ~IMsgHandler() = default;
  virtual void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) {}
  virtual void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {}
};

class IGameLogic : public IMsgHandler {
 public:
  virtual void UpdateFiftyMs() {}
  // Called on mediators when their centre is destroyed.
  virtual void Dispose() {}
};

// The receivers of a dispatch centre: the commands change the models, then the mediators show the change. A plain one
// is `class X : public Object, public IGameLogicCommand`, made with `make_shared` and owned by its centres.
class IGameLogicCommand : public IGameLogic {};
class IGameLogicMediator : public IGameLogic {};

using CommandList = std::vector<std::shared_ptr<IGameLogicCommand>>;
using MediatorList = std::vector<std::shared_ptr<IGameLogicMediator>>;

// Stands in a centre's list for a receiver that the scene owns, and does nothing once that component is gone.
std::shared_ptr<IGameLogicCommand> Borrowed(IGameLogicCommand* component);
std::shared_ptr<IGameLogicMediator> Borrowed(IGameLogicMediator* component);
