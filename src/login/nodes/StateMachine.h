#pragma once

#include <map>
#include <memory>
#include <string>
#include <typeindex>
#include <vector>

#include "engine/core/Object.h"
#include "engine/host/Application.h"

class Component;
class StateMachine;
class ZQ_LoadingRoot;
struct DispatcherInitInfo;

// What the nodes of the login share.
struct LoginStateContext {
  std::string DefaultPackageName;
  Application::Reachability NetworkReachability = Application::Reachability::None;
  std::shared_ptr<::DispatcherInitInfo> DispatcherInitInfo;
  std::vector<std::string> AssetTags;  // the modules of the login scene
  Ref<ZQ_LoadingRoot> LoadingRoot;

  // Closes the dispatchers, and destroys the loading screen if it still holds it.
  void Clear();
};

// One stage of the login.
class LoginNode : public Object {
 public:
  virtual void OnCreate(StateMachine& machine, LoginStateContext& context) { _stateMachine = &machine; }
  virtual void OnEnter(LoginStateContext& context) {}
  virtual void OnUpdate(LoginStateContext& context) {}
  virtual void OnExit(LoginStateContext& context) {}

 protected:
  StateMachine* _stateMachine = nullptr;
};

// Holds one node of each class, of which one is current.
class StateMachine {
 public:
  StateMachine(Component& owner, LoginStateContext& context) : owner_(owner), context_(context) {}
  StateMachine(const StateMachine&) = delete;

  template <class... Nodes>
  void AddNodes() {
    (Add(typeid(Nodes), std::make_unique<Nodes>()), ...);
  }
  // Acts at once, also from inside a node.
  template <class Node>
  void ChangeState() {
    ChangeTo(typeid(Node));
  }
  void Update();

  Component& Owner() const { return owner_; }

 private:
  void Add(const std::type_info& type, std::unique_ptr<LoginNode> node);
  void ChangeTo(const std::type_info& type);

  Component& owner_;
  LoginStateContext& context_;
  std::map<std::type_index, std::unique_ptr<LoginNode>> nodes_;
  LoginNode* current_ = nullptr;
};
