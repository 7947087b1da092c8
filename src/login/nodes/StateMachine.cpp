/*
 * Keeps the login's nodes by class and passes updates to the current one. Nodes stay in the map
 * when they are left, so their fields survive until the next entry.
 */
#include "login/nodes/StateMachine.h"

#include "engine/core/Log.h"
#include "login/ZQ_LoadingRoot.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "net/DispatcherInitInfo.h"
#include "net/DispatcherUtil.h"

void LoginStateContext::Clear() {
  NetworkReachability = Application::Reachability::None;
  // The key is read from the shared information, so this comes before the pointer is dropped.
  if (DispatcherInitInfo) DispatcherUtil::DestorySocketDispatcher(DispatcherInitInfo->m_dispatcherKey);
  DispatcherUtil::DestorySocketDispatcher(ZQ_LBGlobalParam::m_strRoomListKey);
  if (LoadingRoot) LoadingRoot->DestroyComponent();
  DispatcherInitInfo = nullptr;
}

void StateMachine::Add(const std::type_info& type, std::unique_ptr<LoginNode> node) {
  node->OnCreate(*this, context_);
  nodes_.emplace(type, std::move(node));
}

void StateMachine::ChangeTo(const std::type_info& type) {
  const auto next = nodes_.find(type);
  // Checked before OnExit, so an unknown class leaves the current node running.
  if (next == nodes_.end()) return Log::Error("The login has no node {}", TypeName(type));
  if (current_) current_->OnExit(context_);
  // Set before OnEnter, because a node may change the state from there, and the nested call must
  // then exit this node.
  current_ = next->second.get();
  current_->OnEnter(context_);
}

void StateMachine::Update() {
  if (current_) current_->OnUpdate(context_);
}
