/*
 * Runs one state node at a time out of a set keyed by class name. Nodes are added first, Run
 * enters one of them, and from then on both updates go to the current node until ChangeState swaps
 * it. Before Run the updates do nothing.
 */
#include "room/fish/entity/FishStateMachine.h"

#include <stdexcept>

#include "engine/reflect/Replaceable.h"

void FishStateMachine::AddNode(std::shared_ptr<IFishStateNode> stateNode) {
  REPLACEABLE(this, stateNode);
  if (!stateNode) throw std::invalid_argument("stateNode is missing");
  const std::string name = NameOf(*stateNode);
  if (_nodes.contains(name)) return Log::Error("State node already existed : {}", name);
  // Runs before the node is stored, so a node that looks itself up by name from here finds
  // nothing.
  stateNode->OnCreate(*this);
  _nodes[name] = std::move(stateNode);
}

void FishStateMachine::Run(const std::string& entryNode) {
  REPLACEABLE(this, entryNode);
  _curNode = _preNode = TryGetNode(entryNode);
  if (!_curNode) throw std::runtime_error("Not found entry node: " + entryNode);
  _curNode->OnEnter();
}

void FishStateMachine::ChangeState(const std::string& nodeName) {
  REPLACEABLE(this, nodeName);
  if (nodeName.empty()) throw std::invalid_argument("nodeName is missing");
  const std::shared_ptr<IFishStateNode> next = TryGetNode(nodeName);
  if (!next) return Log::Error("Can not found state node : {}", nodeName);
  // Asking for the current state neither restarts it nor touches the previous one.
  if (next == _curNode) return;
  _preNode = _curNode;
  if (_curNode) _curNode->OnExit();
  // Set before OnEnter, so that a change asked for from there leaves the new node and not the old
  // one again.
  _curNode = next;
  next->OnEnter();
}

std::shared_ptr<IFishStateNode> FishStateMachine::TryGetNode(const std::string& nodeName) const {
  REPLACEABLE(this, nodeName);
  const auto found = _nodes.find(nodeName);
  return found == _nodes.end() ? nullptr : found->second;
}

std::string FishStateMachine::CurrentNode() const {
  REPLACEABLE(this);
  return _curNode ? NameOf(*_curNode) : "";
}

std::string FishStateMachine::PreviousNode() const {
  REPLACEABLE(this);
  return _preNode ? NameOf(*_preNode) : "";
}

void FishStateMachine::LogicUpdate() {
  REPLACEABLE(this);
  if (_curNode) _curNode->OnLogicUpdate();
}

void FishStateMachine::MonoUpdate() {
  REPLACEABLE(this);
  if (_curNode) _curNode->OnMonoUpdate();
}
