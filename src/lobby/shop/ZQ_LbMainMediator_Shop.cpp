#include "engine/reflect/Replaceable.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"

void ZQ_LbMainMediator::onBuyItem(int iIndex, int itemID, int itemNum, int gemNum, int goldNum) {
  REPLACEABLE(this, iIndex, itemID, itemNum, gemNum, goldNum);
  PENDING(ZQ_LbMainMediator, "onBuyItem");
}

void ZQ_LbMainMediator::onMoneyRenewGun(int itemID) {
  REPLACEABLE(this, itemID);
  PENDING(ZQ_LbMainMediator, "onMoneyRenewGun");
}

void ZQ_LbMainMediator::OnMoneyRenewGunDiscount(int itemID) {
  REPLACEABLE(this, itemID);
  PENDING(ZQ_LbMainMediator, "OnMoneyRenewGunDiscount");
}

void ZQ_LbMainMediator::OnShopPanelClose() {
  REPLACEABLE(this);
  PENDING(ZQ_LbMainMediator, "OnShopPanelClose");
}

void ZQ_LbMainMediator::OnVipInfull() {
  REPLACEABLE(this);
  PENDING(ZQ_LbMainMediator, "OnVipInfull");
}

void ZQ_LbMainMediator::ShowCrgeGemPanel() {
  REPLACEABLE(this);
  PENDING(ZQ_LbMainMediator, "ShowCrgeGemPanel");
}

void ZQ_LbMainMediator::CrgeMoney() {
  REPLACEABLE(this);
  PENDING(ZQ_LbMainMediator, "CrgeMoney");
}
