/*
 * Keeps the lobby's one mediator in a static shared pointer: `CreateInstance` fills it, `Instance`
 * hands out a reference to it, and `ReleaseInstance` empties it. The periodic update and the
 * disposal do nothing by themselves.
 */
#include "lobby/mediator/ZQ_LbMainMediator.h"

#include "engine/reflect/Replaceable.h"
#include "lobby/scene/ZQ_LobbyMain.h"
#include "net/session/GDUtil.h"

ZQ_LbMainMediator::ZQ_LbMainMediator(ZQ_LobbyMain* pLobbyMain)
    : m_pLobbyMain(pLobbyMain), pLBPlayerNode(GDUtil::LobbyPlayerNode()) {
  m_mMessageCallBackMap["onCrgeGemPanelAlertCallBack"] = {this, &ZQ_LbMainMediator::onCrgeGemPanelAlertCallBack};
  REPLACEABLE(this, pLobbyMain);
}

Ref<ZQ_LbMainMediator> ZQ_LbMainMediator::Instance() {
  REPLACEABLE();
  return g_sLbMainMediator.get();
}

std::shared_ptr<ZQ_LbMainMediator> ZQ_LbMainMediator::CreateInstance(ZQ_LobbyMain* pLobbyMain) {
  REPLACEABLE(pLobbyMain);
  if (!g_sLbMainMediator) g_sLbMainMediator = std::make_shared<ZQ_LbMainMediator>(pLobbyMain);
  // Done for an existing mediator too, so a later call with another scene rebinds it, while the
  // callback map and `pLBPlayerNode` stay as they were.
  g_sLbMainMediator->m_pLobbyMain = pLobbyMain;
  return g_sLbMainMediator;
}

// The scene's main script keeps the mediator until the scene ends, so this may be called from its own operations.
void ZQ_LbMainMediator::ReleaseInstance() {
  REPLACEABLE();
  g_sLbMainMediator = nullptr;
}

Ref<ZQ_LobbyMain> ZQ_LbMainMediator::GetLobbyMain() {
  REPLACEABLE(this);
  return m_pLobbyMain;
}

void ZQ_LbMainMediator::UpdateFiftyMs() { REPLACEABLE(this); }

void ZQ_LbMainMediator::Dispose() { REPLACEABLE(this); }
