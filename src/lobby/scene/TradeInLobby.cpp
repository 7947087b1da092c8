/*
 * Connects the trade code to the lobby: its overrides pass calls on to the lobby's panels and
 * requests. One global object of the class registers itself in lobby_ when it is built, so users
 * reach it as a TradeScene and need not know this type. Most overrides look their panel up through
 * Lobby() at the time of the call and so need a running lobby.
 */
#include "data/global/ZQ_GlobalData.h"
#include "lobby/account/ZQ_LbInformationPanel.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/home/ZQ_LbStartPanel_H5.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/panels/ZQ_LbBgPanel.h"
#include "lobby/panels/ZQ_LbTipsPanel.h"
#include "lobby/payments/ZQ_LbInfullPanel.h"
#include "lobby/rooms/ZQ_LbSuperScenePanel.h"
#include "lobby/scene/Lobby.h"
#include "lobby/shop/OpenShop.h"
#include "net/records/lobby/SessionRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/TradeScene.h"
#include "trade/awards/ZQ_GetAwardPanel.h"

using lobby::Lobby;

namespace {

constexpr int kSecondsForMakeUp = 20;

class TradeInLobby final : public TradeScene {
 public:
  TradeInLobby() { lobby_ = this; }

  // Goes through Instance and not Lobby(), so that outside the lobby the caller gets a null panel
  // instead of an exception.
  Ref<ZQ_GetAwardPanel> AwardPanel() override {
    const Ref<ZQ_LbMainMediator> mediator = ZQ_LbMainMediator::Instance();
    return mediator ? mediator->GetAwardPanel() : nullptr;
  }
  WaitingWindow& PaymentWindow() override { return *Lobby().InfullPanel(); }
  // The first reply has the safe box and the piggy bank, the second the VIP level.
  void AskForProperty() override {
    ZQ_LbHttpMsgReq::AskQuietly(ZQ_LbMsgType::ON_QUIT_GAME, OnQuitGameReqMsg{});
    ZQ_LbHttpMsgReq::AskQuietly(ZQ_LbMsgType::ON_BACK_GAME, OnBackGameReq{});
  }
  void OpenShopAgain(bool onGems) override { lobby::OpenShop(onGems); }
  bool OffersGifts() const override { return true; }
  void CancelOffers() override { Lobby().LbTopMenuPanel()->CancelLuaPop(); }

  void ShowTip(const std::string& text) override { Lobby().TipsPanel()->DisplayMainTips(text); }
  void ShowGems(int gems) override { Lobby().PlayMainPanel()->SetGem(gems); }
  void ShowVipLevel() override {
    Lobby().PlayMainPanel()->SetVIPSprite();
    Lobby().InformationPanel()->SetVIPSprite();
  }
  // The tiles of the rooms unlock with the bet.
  void ShowHighestBet() override {
    Lobby().ChooseScenePanel()->reflashBet();
    Lobby().LbStartPanelH5()->reflashBet();
    // The locks of this panel are checked again just while its scene is the current one; the two
    // panels above are refreshed in any case.
    if (ZQ_GlobalData::g_sceneType == SUPER_SCENE) Lobby().SuperScenePanel()->CheckLock();
  }
  void MarkSale(bool isOn) override { Lobby().PlayMainPanel()->SetShowRedDot(isOn); }
  void ShowModes() override {
    Lobby().LbStartPanelH5()->ShowPanel(true, false);
    Lobby().PlayMainPanel()->ShowChooseScene(true);
    Lobby().BgPanel()->PlayDimBg(false);
    Lobby().LeftMenuPanel()->ChangeView();
  }

  void BindAccount() override { Lobby().LeftMenuPanel()->OnBindAccount(); }
  void MakeUpOrder(const std::string& orderNo) override { Lobby().InfullPanel()->ReInfull(kSecondsForMakeUp, orderNo); }
};

// Nothing here uses it by name, as its constructor does the work. If a linker left this object
// file out of a static library, the registration would be lost with it.
TradeInLobby tradeInLobby;

}  // namespace
