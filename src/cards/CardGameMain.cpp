#include "cards/CardGameMain.h"

#include "app/GlobalData.h"
#include "app/sound/MusicManage.h"
#include "cards/CardGameParams.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "engine/input/Input.h"
#include "engine/widgets/UIEventRouter.h"
#include "net/cards/CardSockets.h"
#include "net/session/BulletGameLogic.h"
#include "net/session/KXBaseGameLogic.h"

void CardGameLife::SetUpSockets(int testUserId, std::shared_ptr<IGameLogicMediator> mediator) {
  if (GlobalData::m_strIp.empty()) {
    card_sockets::UseTestServer(Settings::Get("card_test_address"), str::Parse<int>(Settings::Get("card_test_port")),
                                testUserId, Settings::Get("card_test_token"));
  } else {
    card_sockets::UseServerFromLobby();
  }
  m_mainInitInfo = card_sockets::Main();
  m_mainCommandList.push_back(std::make_shared<KXBaseGameLogic>());
  m_mainMediatorList.push_back(std::move(mediator));
  m_backupImmediatelyLinkEnable = true;
  m_bullInitInfo = card_sockets::Bulletins();
  m_bullCommandList.push_back(std::make_shared<KXBulletGameLogic>());
}

void CardGameLife::Update() {
  SceneLife::Update();
  if (Input::KeyDown(Key::Back) && !UIEventRouter::GoBack()) AskToLeave();
}

void CardGameLife::OnDestroy() {
  SceneLife::OnDestroy();  // closes both sockets
  MusicManage::Destroy();
  CardGameParams::bLinkServer = false;
}
