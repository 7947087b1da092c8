#pragma once

#include <string>

#include "engine/core/Callback.h"

class WaitingWindow;
class ZQ_GetAwardPanel;

// What shop, payments, forges and awards ask of the scene over which they are open. The lobby and the rooms each say
// how (TradeInLobby.cpp, TradeInRoom.cpp); this class itself serves the card games, where most of it doesn't exist.
class TradeScene {
 public:
  static TradeScene& Current();
  virtual ~TradeScene() = default;

  virtual Ref<ZQ_GetAwardPanel> AwardPanel();  // may be empty
  virtual WaitingWindow& PaymentWindow();
  // Asks quietly for all that the player owns, because what is shown may be out of date.
  virtual void AskForProperty() {}
  // The server has confirmed a purchase for points.
  virtual void TakePurchase();
  virtual void OpenShopAgain(bool onGems) {}
  virtual void CancelOffers() {}
  // Whether the shop has its gifts here, too.
  virtual bool OffersGifts() const { return false; }
  // Pausing also takes the own bullets off the screen.
  virtual void PauseFire(bool paused) {}

  virtual void ShowTip(const std::string& text) {}
  virtual void ShowGems(int gems) {}
  virtual void ShowVipLevel() {}
  virtual void ShowHighestBet() {}
  virtual void MarkSale(bool isOn) {}
  // To a player who has left the shop without the gold for a shot.
  virtual void ShowWaysToGold() {}
  virtual void ShowModes() {}

  virtual void BindAccount() {}
  // Waits for the payment of an order that was made in an earlier session.
  virtual void MakeUpOrder(const std::string& orderNo) {}

 protected:
  TradeScene() = default;

  static inline constinit TradeScene* lobby_ = nullptr;
  static inline constinit TradeScene* room_ = nullptr;
};
