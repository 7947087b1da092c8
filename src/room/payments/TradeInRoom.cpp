#include "models/room/FishSocket.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/pool/ZQ_AwardPoolPanel.h"
#include "room/hud/pool/ZQ_PoChanGuide.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/missions/ZQ_TaskPanel.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "trade/TradeScene.h"
#include "trade/awards/ZQ_GetAwardPanel.h"

namespace {

void Tell(const std::string& message, const Value& content = {}) {
  if (GDUtil::GameGlobalParam()) room::Raise(message, content);
}

class TradeInRoom final : public TradeScene {
 public:
  TradeInRoom() { room_ = this; }

  Ref<ZQ_GetAwardPanel> AwardPanel() override {
    const Ref<ZQ_UIMediator> hud = ZQ_UIMediator::Instance();
    return hud ? hud->GetAwardPanel() : nullptr;
  }
  WaitingWindow& PaymentWindow() override { return Window(); }
  void TakePurchase() override { Window().OnQuibPointBuyItemSuccess(); }
  void OpenShopAgain(bool onGems) override {
    if (onGems) return Window().ShowRedGemCrgeNew(ZQ_InfullPanel::GemCrgeType::ReOpen, {});
    Window().ShowMoneyCrgeNew(ZQ_InfullPanel::MoneyCrgeType::ReOpen, {});
  }
  bool OffersGifts() const override { return true; }
  void PauseFire(bool paused) override {
    Tell(ZQ_GameUdpGunCommand::SET_PAUSE_FIRE, paused);
    if (paused) Tell(ZQ_GameUdpGunCommand::CLEAR_SELF_SHOT);
  }

  void ShowTip(const std::string& text) override { ShowRoomTip(text); }
  void ShowGems(int gems) override {
    const auto seat = GDUtil::GamePlayerNode();
    if (seat) ZQ_UIMediator::Instance()->PlayMainPanel()->ResetGem(gems, seat->m_iDisplayPos);
  }
  void ShowWaysToGold() override {
    ZQ_UIMediator& hud = *ZQ_UIMediator::Instance();
    if (!hud.PlaneInfoPanel()->GetIsInPoCan()) return;
    if (hud.TaskPanel()->GetIsMoneyGuide()) return hud.PoChanGuide()->ShowTaskGuide();
    if (hud.AwardPoolPanel()->ShowPoChanGuide()) return;
    hud.LockBetPanel()->ShowPoChanGuide();
  }

 private:
  static ZQ_InfullPanel& Window() { return *ZQ_UIMediator::Instance()->InfullPanel(); }
};

TradeInRoom tradeInRoom;

}  // namespace
