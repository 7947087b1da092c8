#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/core/Object.h"

class FishStateMachine;

// One phase of a component fish's life.
class IFishStateNode {
 public:
  virtual ~IFishStateNode() = default;

  // Once, when it is added.
  virtual void OnCreate(FishStateMachine& machine) = 0;
  virtual void OnEnter() = 0;
  virtual void OnLogicUpdate() = 0;
  virtual void OnMonoUpdate() = 0;
  virtual void OnExit() = 0;
};

// Holds at most one node of each class, under the name of that class. A node may ask for a change from any of its
// operations but `OnExit`, and the change runs at once.
class FishStateMachine : public Object {
 public:
  Ref<Object> Owner;

  FishStateMachine() = default;
  explicit FishStateMachine(Object* owner) : Owner(owner) {}

  static std::string NameOf(const IFishStateNode& node) { return TypeName(typeid(node)); }

  void AddNode(std::shared_ptr<IFishStateNode> stateNode);
  // Throws when there is no such node, which `ChangeState` only logs.
  void Run(const std::string& entryNode);
  void ChangeState(const std::string& nodeName);
  template <class Node>
  void AddNode() {
    AddNode(std::make_shared<Node>());
  }
  template <class Node>
  void Run() {
    Run(TypeName(typeid(Node)));
  }
  template <class Node>
  void ChangeState() {
    ChangeState(TypeName(typeid(Node)));
  }

  std::shared_ptr<IFishStateNode> TryGetNode(const std::string& nodeName) const;
  // Both are empty before `Run`.
  std::string CurrentNode() const;
  std::string PreviousNode() const;

  void LogicUpdate();
  void MonoUpdate();

 private:
  std::map<std::string, std::shared_ptr<IFishStateNode>> _nodes;
  std::shared_ptr<IFishStateNode> _curNode;
  std::shared_ptr<IFishStateNode> _preNode;
};
