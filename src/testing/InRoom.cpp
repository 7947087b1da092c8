#include "testing/InRoom.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/scene/Scene.h"
#include "net/session/GDUtil.h"
#include "room/hud/ZQ_UIMediator.h"

void BeforeRoom::BeginToEnterRoom(int roomType) {
  if (Scene::ActiveName() != kLobbyScene) EnterLobby();
  ZQ_GlobalData::LBSetGlobalDate(&Player());
  ZQ_GlobalData::SwitchRoom(roomType);
  if (!RunUntil([] { return bool(ZQ_GameMain::GetInstance()); })) throw std::runtime_error("the room isn't open");
}

void BeforeRoom::EnterRoom(int roomType) {
  BeginToEnterRoom(roomType);
  if (!RunUntil([] { return ZQ_GlobalData::canChangeScence == 1; })) throw std::runtime_error("the loading never ends");
  if (!Me().m_bUdpLoginSuccess) throw std::runtime_error("the player isn't seated: " + AlertText());
  anchor = ZQ_UIMediator::Instance()->m_anchor;
  centerAnchor = ZQ_UIMediator::Instance()->m_centerAnchor;
  uiRoot = anchor->Root();
}

void BeforeRoom::LeaveRoom() {
  Main().ReturnLobby();
  EnterLobby();
}

ZQ_GamePlayerNode& BeforeRoom::Me() { return *GDUtil::GamePlayerNode(); }
ZQ_GameTableItem& BeforeRoom::Table() { return *GDUtil::GameTableItem(); }
ZQ_GameGlobalParam& BeforeRoom::Params() { return *GDUtil::GameGlobalParam(); }
