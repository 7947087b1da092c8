/*
 * Describes the two sockets of a card game scene and cleans up behind them. SetUpSockets first
 * picks the server, from the lobby or from the settings, and then fills the main and the bulletin
 * socket's infos and commands. One of the main commands watches for a server that links but stays
 * silent. On destruction the state that outlives the scene is reset.
 */
#include "cards/CardGameMain.h"

#include "app/GlobalData.h"
#include "app/sound/MusicManage.h"
#include "cards/CardGameParams.h"
#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "engine/input/Input.h"
#include "engine/widgets/UIEventRouter.h"
#include "net/SocketStatusInfo.h"
#include "net/cards/CardSockets.h"
#include "net/session/BulletGameLogic.h"
#include "net/session/KXBaseGameLogic.h"
#include "ui/dialogs/ShowAlert.h"

namespace {

constexpr double kLongestSilence = 20;

// Leads back to the lobby when the server takes the first link and then never says a word. From its first one on, the
// games watch for themselves.
class SilenceWatch : public Object, public IGameLogicCommand {
 public:
  // A successful link starts the count and a lost one stops it.
  void HandleInsideMsg(const std::string& event, const Value&) override {
    if (event == SocketStatusInfo::SOCKET_LINK_SUCCESS) linkedAt_ = Clock::Now();
    if (event == SocketStatusInfo::SOCKET_NOT_LINK) linkedAt_.reset();
  }
  // Never taken back: one message ends the watch for as long as this object lives.
  void HandleNetMsg(int, const Bytes&, int, const std::string&) override { hasSpoken_ = true; }
  void UpdateFiftyMs() override {
    if (hasSpoken_ || !linkedAt_ || Clock::Now() - *linkedAt_ < kLongestSilence) return;
    // Cleared so that the alert comes once per link and not on each later tick. With a link at
    // second 100 it comes on the first tick from second 120 on.
    linkedAt_.reset();
    ShowAlert("服务器没有响应，请稍后再试", {.then = [] { GlobalData::SmallGameQuit(0); }});
  }

 private:
  std::optional<double> linkedAt_;
  bool hasSpoken_ = false;
};

}  // namespace

void CardGameLife::SetUpSockets(int testUserId, std::shared_ptr<IGameLogicMediator> mediator) {
  if (GlobalData::m_strIp.empty()) {
    card_sockets::UseTestServer(Settings::Get("card_test_address"), str::Parse<int>(Settings::Get("card_test_port")),
                                testUserId, Settings::Get("card_test_token"));
  } else {
    card_sockets::UseServerFromLobby();
  }
  m_mainInitInfo = card_sockets::Main();
  m_mainCommandList.push_back(std::make_shared<KXBaseGameLogic>());
  m_mainCommandList.push_back(std::make_shared<SilenceWatch>());
  m_mainMediatorList.push_back(std::move(mediator));
  m_backupImmediatelyLinkEnable = true;
  m_bullInitInfo = card_sockets::Bulletins();
  m_bullCommandList.push_back(std::make_shared<KXBulletGameLogic>());
}

void CardGameLife::Update() {
  SceneLife::Update();
  // An open view that can go back takes the key first; the game is asked to leave only when GoBack
  // reports that nothing did.
  if (Input::KeyDown(Key::Back) && !UIEventRouter::GoBack()) AskToLeave();
}

void CardGameLife::OnDestroy() {
  SceneLife::OnDestroy();  // closes both sockets
  MusicManage::Destroy();
  // The flag is static, so without this the next game would start out as linked.
  CardGameParams::bLinkServer = false;
}
