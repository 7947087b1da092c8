/*
 * Creates the super-scene and energy-scene panels on demand, and passes two server answers on to
 * the room chooser. A room-list answer refreshes the chooser's rows only if that panel already
 * exists, while a table answer displays it anew only while it is meant to be showing.
 */
#include "engine/reflect/Replaceable.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/rooms/ZQ_LbChooseEnergyScenePanel.h"
#include "lobby/rooms/ZQ_LbChooseRoomPanel.h"
#include "lobby/rooms/ZQ_LbSuperScenePanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/RecordReader.h"
#include "net/records/lobby/ServerRecords.h"
#include "net/session/GDUtil.h"
#include "ui/framework/PanelRecipe.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyMediatorRoutes kRoutes = {
    {Type::GET_ROOM_LIST_INFO, &ZQ_LbMainMediator::HandleGetRoomListInfoRes},
};

}  // namespace

Ref<ZQ_LbSuperScenePanel> ZQ_LbMainMediator::SuperScenePanel() {
  REPLACEABLE(this);
  // Start and Init, in that order, run only when Fill gives back a component; otherwise the stored
  // panel is returned as it is.
  if (const Ref<Component> made = PanelRecipe().Fill(m_pLbSuperScenePanel, *this, m_centerAnchor)) {
    made->Start();
    m_pLbSuperScenePanel->Init();
  }
  return m_pLbSuperScenePanel;
}

Ref<ZQ_LbChooseEnergyScenePanel> ZQ_LbMainMediator::LbChooseEnergyScenePanel() {
  REPLACEABLE(this);
  if (const Ref<Component> made = PanelRecipe().Fill(m_lbChooseEnergyScenePanel, *this, m_centerAnchor)) {
    made->Start();
    m_lbChooseEnergyScenePanel->Init();
  }
  return m_lbChooseEnergyScenePanel;
}

void ZQ_LbMainMediator::HandleGetRoomListInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto head = RecordReader(pMsg).ReadWhole<RoomListInfoResDef>();
  if (!head || head->iResult != 0 || !m_pLbChooseRoomPanel) return;
  // Rows come first, so that ResetPos springs back and lays out the list in its new length.
  m_pLbChooseRoomPanel->RefreshServerInfo();
  m_pLbChooseRoomPanel->ResetPos();
}

void ZQ_LbMainMediator::HandleClientRoomTableRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // An answer that was still under way when the chooser closed must not open it again.
  if (GDUtil::LobbyPlayerNode()->m_bShowChooseRoom) ChooseRoomPanel()->Display(false);
}
