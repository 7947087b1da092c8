#include "trade/TradeScene.h"

#include "data/global/ZQ_GlobalData.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/payments/waiting/ZQ_InfullCommonPanel.h"

TradeScene& TradeScene::Current() {
  static TradeScene elsewhere;
  if (ZQ_GlobalData::IsInLobby()) return *lobby_;
  return ZQ_GlobalData::IsInZQGame() ? *room_ : elsewhere;
}

Ref<ZQ_GetAwardPanel> TradeScene::AwardPanel() { return nullptr; }

WaitingWindow& TradeScene::PaymentWindow() { return *ZQ_InfullCommonPanel::GetInstance(); }

// A card game's window stays as it is, and the game is asked to read the player's account again.
void TradeScene::TakePurchase() {
  ZQ_InfullCommonPanel::GetInstance()->RequireAccountInfo();
  ZQ_InfullCommonPanel::RefreshBalance();
}
