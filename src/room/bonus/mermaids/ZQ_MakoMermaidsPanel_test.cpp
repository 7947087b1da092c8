/*
 * Plays the shell shop in a room against the local server. The server makes an offer, the panel is
 * driven by presses or direct calls, and the gold of the account or the player is compared with
 * what the prize should bring. Shells are left to chance unless a test forces the outcome.
 */
#include "room/bonus/mermaids/ZQ_MakoMermaidsPanel.h"

#include "engine/widgets/UILabel.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "localserver/room/bosses/mermaid/ShellShop.h"
#include "localserver/room/play/Gunner.h"
#include "room/bonus/mermaids/ZQ_MermaidsTreasurePanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/shows/ClearOfShows.h"
#include "testing/InRoom.h"

namespace {

constexpr int kBet = 10;
// The lowest price is 20 times the bet, here 200.
constexpr int kCheapest = 20 * kBet;
constexpr int kTripled = 2;  // the outcome that triples the price

class ShellShopGame : public InRoom {
 protected:
  static ZQ_MakoMermaidsPanel& Panel() { return *ZQ_UIMediator::Instance()->MakoMermaidsPanel(); }
  localserver::ShellShop& ShopOnServer() { return MeOnServer().Get<localserver::ShellShop>(); }

  // Two frames let the offer reach the panel, which is then opened by hand instead of by the
  // queue.
  void OpenShop() {
    ShopOnServer().Offer(kBet);
    RunFrames(2);
    ASSERT_TRUE(Panel().CheckShowPanel());
    RunSeconds(1);
  }
  // Relies on the question being shown, so it works only until this user has confirmed a purchase
  // once.
  void BuyCheapest() {
    Press("shellItem0/btnBuy");
    RunSeconds(0.5);
    Press("ZQ_AlertPanel/alert_confirm_btn");
  }
};

TEST_F(ShellShopGame, AnOfferThatABossBlocksStaysStored) {
  ShopOnServer().Offer(kBet);
  RunFrames(2);
  EventUtils::Dispatch(EventTypes::BlockUIPopUpEvent{true});
  EXPECT_FALSE(Panel().CheckShowPanel());
  EventUtils::Dispatch(EventTypes::BlockUIPopUpEvent{false});
  EXPECT_TRUE(Panel().CheckShowPanel());
  // The offer was used up by the call before.
  EXPECT_FALSE(Panel().CheckShowPanel());
}

TEST_F(ShellShopGame, ARefusedPurchaseLeavesTheShopOpen) {
  OpenShop();
  EXPECT_TRUE(ClearOfShows::AutoPlayRests());
  // The panel knows nothing of this, so the purchase below is sent and refused.
  ShopOnServer().Buy(0);  // the server takes the offer back
  BuyCheapest();
  RunSeconds(1);
  const int timing = Panel().timing;
  RunSeconds(2);
  // The clock runs again, and at its normal pace: two seconds, two counts.
  EXPECT_EQ(Panel().timing, timing - 2);
  Press("btnRule");
  Panel().CancelBuy();  // as the clock does
  EXPECT_TRUE(RunUntil([] { return !Shows("ZQ_MakoMermaidsPanel"); }, 2));
  EXPECT_FALSE(Shows("ZQ_MermaidsRulePanel"));
  ExpectAgreement();
}

// The close button works again while the shell opens; and a second press on a shell must not sell another.
TEST_F(ShellShopGame, AShopThatIsClosedWhileItsShellOpensStillPays) {
  server.chance.Of("shells").ForceAlways(kTripled);
  const int64_t before = user.account.gold;
  OpenShop();
  BuyCheapest();
  RunSeconds(0.5);
  // Called directly to get past the buttons; the result already received must stop it before it
  // asks.
  Panel().BuyItem(2);
  EXPECT_FALSE(Shows("ZQ_AlertPanel"));
  Panel().CancelBuy();
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_MermaidsTreasurePanel"); }, 4));
  // The price of 200 is gone and three times as much comes back: -200 + 600 = 400, or twice the
  // price.
  EXPECT_TRUE(RunUntil([&] { return user.account.gold == before + 2 * kCheapest; }, 12));
  ExpectAgreement(5);
  OpenShop();
  // The delayed hiding of the first shop must not hit the second.
  EXPECT_TRUE(CanPress("btnClose")) << "the next one stays open";
}

TEST_F(ShellShopGame, WhoLeavesBeforeHisPearlHasShownIsPaidOnce) {
  server.chance.Of("shells").ForceAlways(kTripled);
  const int64_t before = user.account.gold;
  OpenShop();
  BuyCheapest();
  RunSeconds(1);
  // At this point only the price has been taken; leaving brings the full 600.
  EXPECT_EQ(user.account.gold, before - kCheapest);
  LeaveRoom();
  EXPECT_EQ(user.account.gold, before + 2 * kCheapest);
}

TEST_F(ShellShopGame, AnAwardWithoutAPictureIsPaidAllTheSame) {
  ZQ_MermaidsTreasurePanel& treasure = *ZQ_UIMediator::Instance()->MermaidsTreasurePanel();
  const int64_t before = Me().getMoney();
  // No purchase comes first, so no price is taken off, and 500 percent of 100 is a clear gain of
  // 500.
  treasure.ShowPanel({.usAwardBet = 500, .uiPrice = 100}, 0);
  EXPECT_TRUE(RunUntil([&] { return !treasure.gameObject->ActiveSelf(); }, 5));
  EXPECT_EQ(Me().getMoney(), before + 500);
}

}  // namespace
