/*
 * Tests the pet shop, the backpack, the exchange counter and the top-up from the outside, by
 * pressing widgets and reading their texts. Purchases are checked against Kept(), the local
 * server's record, and props against Me(), the client's copy; a test that changes one in mid-visit
 * changes the other too. The top-up tests share a fixture that opens the payment page and can pay
 * at a moment of their choice: during the wait, after it, or after leaving the aquarium. They
 * check that the payment is announced in each case.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "engine/host/WebRequest.h"
#include "engine/input/Input.h"
#include "engine/widgets/UIDriver.h"
#include "engine/widgets/UILabel.h"
#include "net/InsideMsgUtil.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/scene/ZQ_FishPetMain.h"
#include "pets/shop/ZQ_FPBuyFishPanel.h"
#include "pets/shop/ZQ_FPExchangePanel.h"
#include "pets/shop/ZQ_FPInfullPanel.h"
#include "pets/shop/ZQ_FPShopPanel.h"
#include "testing/InAquarium.h"
#include "trade/payments/ZQ_InfullManager.h"

namespace {

using pets::Me;
using testing::HasSubstr;

class PetShops : public BeforeAquarium {
 protected:
  // The point is looked up once, so the release lands where the press did. The half second
  // afterwards lets the page settle.
  static void Hold(std::string_view name, double seconds) {
    const Vec2 point = UIDriver::PointOn(name);
    Input::FeedPointer(point, true);
    RunSeconds(seconds);
    Input::FeedPointer(point, false);
    RunSeconds(0.5);
  }
};

// Pets cost 100 apiece at the first place, and there is room for five more.
TEST_F(PetShops, TheShopSellsWithinLevelMoneyAndRoom) {
  SetLevel(2);
  Kept().money = 170;
  EnterAquarium();
  PressAndWait("shop_btn");
  EXPECT_EQ(TextOf("fish_pet_part/page_lab"), "1/2");
  EXPECT_FALSE(Shows("fish_pet_part/left_btn"));
  EXPECT_EQ(TextOf("pet_item_5/lock_lab"), "3级解锁");
  EXPECT_FALSE(CanPress("pet_item_5/buy_btn"));
  Press("pet_item_4/buy_btn");
  EXPECT_EQ(TakeAlert(), "需要200渔币才能购买！");

  // Held, the button counts on until money or room ends.
  for (const auto& [money, most] : {std::pair{399, "3"}, {5000, "5"}}) {
    // 399 pays for three at 100 each, so money sets the limit. 5000 would pay for 50, so the five
    // free places do.
    Me().m_iFishMoney = Kept().money = money;
    PressAndWait("pet_item_0/buy_btn");
    // A press counts at once and then every 0.2 seconds, which makes about seven steps in 1.3
    // seconds, more than either limit needs.
    Hold("plus_btn", 1.3);
    EXPECT_EQ(TextOf("buy_num_lab"), most);
    EXPECT_FALSE(CanPress("plus_btn"));
    // After the second round the panel stays open for the purchase below.
    if (money == 399) PressAndWait("ZQ_FPBuyFishPanel_prefab/dialog/close_btn");
  }
  // Shorter than the 0.2 seconds between repeats, so each hold makes one step: 5 to 4 and back to
  // 5, for 500.
  Hold("minus_btn", 0.1);
  Hold("plus_btn", 0.1);
  EXPECT_EQ(TextOf("ZQ_FPBuyFishPanel_prefab/cost_lab"), "500");
  PressAndWait("ZQ_FPBuyFishPanel_prefab/buy_btn");
  EXPECT_EQ(TextOf("ZQ_FPAwardPanel_prefab/tips_lab"), "鱼缸的容量不足了，小丑鱼将直接放入仓库");
  ExpectAgreement();
  // The five bought join the two pets that were there. That fills the capacity, so the next
  // attempt is refused at once.
  EXPECT_EQ(Kept().kept.size(), 7);
  Press("pet_item_0/buy_btn");
  EXPECT_EQ(TakeAlert(), "仓库已满，不能购买！");

  // Opens the shop on the page that has pet 161, here the last one, which isn't full.
  Panels().m_pFPShopPanel->ShowPetShop(161);
  EXPECT_TRUE(Shows("pet_item_2/arrow_spr"));
  EXPECT_FALSE(Shows("pet_item_5"));
  EXPECT_FALSE(Shows("fish_pet_part/right_btn"));
  SavePicture("pets_shop_page_2");
}

TEST_F(PetShops, TheBackpackLeadsToTheExchangeWhichTakesOnlyWhatIsEnough) {
  Kept().props = {{386, 10}, {411, 2}, {413, 4}, {433, 2}};
  EnterAquarium();
  PressAndWait("backpack_btn");
  EXPECT_EQ(TextOf("prop_name_lab"), "月光石");
  EXPECT_TRUE(Shows("prop_cell_3/empty_spr"));  // the food has no cell
  Press("prop_cell_1");
  EXPECT_EQ(TextOf("prop_name_lab"), "贝壳");
  EXPECT_EQ(TextOf("prop_limit_lab"), "上限：999");
  // The server's record, the client's count and the open page are each told. The page must then
  // show three moonstones and still have the shell chosen.
  ++Kept().props[433];
  Me().AddFishPetProp({433, 1});
  Panels().OnAddProp(433);
  EXPECT_EQ(TextOf("prop_cell_0/prop_num_lab") + TextOf("prop_name_lab"), "3贝壳");
  EXPECT_FALSE(Shows("send_btn"));
  SavePicture("pets_backpack");

  PressAndWait("prop_info/exchange_btn");
  EXPECT_EQ(TextOf("exchange_item_0/name_lab"), "普通鱼食×20");
  EXPECT_EQ(TextOf("exchange_item_0/material_lab_0"), "2/3");
  EXPECT_FALSE(Shows("exchange_item_0/material_spr_1"));
  Press("exchange_item_0/exchange_btn");
  EXPECT_EQ(TakeAlert(), "道具不足，不能兑换！");
  // Hovering is enough for the tip, which names the material and where it comes from.
  for (const auto& [material, tip] : {std::pair{"material_spr_0", "[ffff00]月光石[-]\n来源：\n普通鱼随机产出\n"},
                                      {"material_spr_1", "[ffff00]海星[-]\n来源：\n蝴蝶鱼\n狮子鱼\n小鲸鱼\n"}}) {
    Input::FeedPointer(UIDriver::PointOn(fmt::format("exchange_item_2/{}", material)), false);
    RunFrames(3);
    EXPECT_EQ(TextOf("fish_tip_lab"), tip);
  }
  Strike(Key::Back);
  RunSeconds(0.5);
  PressAndWait("ZQ_FPOperationPanel_prefab/exchange_btn");
  EXPECT_FALSE(Shows("fish_tip_lab"));
  Press("exchange_item_2/material_spr_1");
  EXPECT_TRUE(Shows("fish_tip_lab"));  // the mouse is still there
  SavePicture("pets_exchange");
  PressAndWait("exchange_item_2/exchange_btn");
  ZQ_FPExchangePanel& exchange = *Panels().m_pFPExchangePanel;
  // Turned to while the last exchange is still to be acknowledged. The offer for 435 needs two of
  // prop 434, which that exchange brings, so the label has to go from 0/2 to 1/2 without
  // reopening.
  exchange.ShowPanelByGainId(435);
  EXPECT_EQ(TextOf("exchange_item_0/material_lab_0"), "0/2");
  ExpectAgreement();
  EXPECT_EQ(Me().PropCount(434), 1);
  EXPECT_EQ(TextOf("exchange_item_0/material_lab_0"), "1/2") << "it has arrived while the page is open";

  // The guide finds its offer whatever page was left open.
  exchange.ShowPanelByGainId(607);
  RunSeconds(0.3);
  EXPECT_TRUE(Shows("exchange_item_0/arrow_spr"));
  EXPECT_FALSE(Shows("exchange_item_1"));
  SavePicture("pets_exchange_page_2");
  exchange.ShowExchangeGuide();
  EXPECT_EQ(TextOf("exchange_item_2/name_lab"), "5万金币");
}

// Order opens the payment page and has to come before Pay, which reads its address.
class PetTopUp : public PetShops {
 protected:
  // From the lobby, which keeps the player's points meanwhile.
  void Order() {
    ZQ_InfullManager::GetInstance().Init();
    EnterLobby();
    EnterAquarium();
    Press("fish_money_add_btn");
    TakeAlert();
    // The page opens some time after the press. A failed ASSERT ends this method alone, not the
    // test that called it.
    ASSERT_TRUE(RunUntil([&] { return !openedPages.empty(); }));
  }
  // Stands in for the player paying: the confirming address differs from the page's in its path
  // and keeps the parameters.
  void Pay() { WebRequest::Get(str::Replace(openedPages.at(0), "/pay?", "/pay/confirm?")); }
  // For payments that the aquarium didn't wait for: the lobby's shop must find them. The 6 points
  // announced are 600 in the balance, which counts in hundredths.
  void ExpectShopToFindPayment() {
    Pay();
    LeaveAquarium();
    Press("shop_btn");
    RunSeconds(1);
    EXPECT_EQ(AlertText(), "充值成功，获得6点券");
    EXPECT_EQ(Player().m_iQuibPoint(), 600);
  }
};

TEST_F(PetTopUp, WaitsForItsPaymentOrGivesUp) {
  Order();
  ZQ_FPInfullPanel& waiting = *Find<ZQ_FPInfullPanel>("ZQ_FPInfullPanel");
  EXPECT_THAT(openedPages[0], HasSubstr(fmt::format("?appid={}&param=12201|{}|0|1|", Settings::Get("pay_page_app_id"),
                                                    user.account.id)));
  RunSeconds(5);
  EXPECT_TRUE(Shows("count_lab"));
  SavePicture("pets_top_up");
  // Paid while the panel still waits, so it has to notice by itself and close.
  Pay();
  ASSERT_TRUE(RunUntil([] { return !Shows("count_lab"); }));
  EXPECT_EQ(user.account.points, 600);
  EXPECT_THAT(TakeAlert(), HasSubstr("充值成功，获得6点券\n"));
  EXPECT_EQ(ZQ_GlobalData::g_iTotalInfullNum, user.account.rechargeTotal);

  // A wait that ends in failure: the window can't be closed meanwhile, and can be again once the
  // failure is told.
  waiting.OnInfull(7);
  EXPECT_FALSE(ZQ_FishPetMain::GetInstance()->m_bCanCloseWindow);
  RunSeconds(0.5);
  EXPECT_EQ(TextOf("count_lab"), "3");
  EXPECT_THAT(TakeAlert(), HasSubstr("充值失败"));
  EXPECT_TRUE(ZQ_FishPetMain::GetInstance()->m_bCanCloseWindow);

  const int days = ZQ_GlobalData::g_iMonthCardRemainDays;
  // Item 10 is the month card, which adds 30 days to those remaining.
  waiting.m_iItemId = 10;
  waiting.OnInfullSuccess(0, 0, 500, 5, 0);
  EXPECT_THAT(TakeAlert(), HasSubstr("[ffff00]500[ffffff]金币,[ffff00]5[ffffff]钻石"));
  EXPECT_EQ(ZQ_GlobalData::g_iMonthCardRemainDays, days + 30);
  waiting.OnInfullSuccess(0, 100'000, 0, 0, 0);  // to a higher VIP level
  EXPECT_EQ(AlertText(), "");

  LeaveAquarium();
  EXPECT_EQ(Player().m_iQuibPoint(), user.account.points);
  // Makes the lobby log in afresh, which is when missed payments are announced. This one was
  // announced already, so there must be no alert.
  ZQ_GlobalData::g_bAuthenSuccess = false;
  EnterLobby();
  EXPECT_EQ(AlertText(), "") << "what has been announced isn't again";
}

TEST_F(PetTopUp, WhatIsPaidForTooLateIsFoundByTheShopOfTheLobby) {
  Order();
  // Longer than the panel waits, so the failure is reported before the payment is made.
  RunSeconds(65);
  EXPECT_THAT(TakeAlert(), HasSubstr("充值失败"));
  ExpectShopToFindPayment();
}

TEST_F(PetTopUp, EscapeEndsTheWaitAndAPaymentIsFoundAllTheSame) {
  Order();
  RunSeconds(2);
  Strike(Key::Back);
  EXPECT_FALSE(Shows("ZQ_FPInfullPanel"));
  // Past the time at which a running wait would have failed: after Escape no such alert may come.
  RunSeconds(65);
  EXPECT_EQ(AlertText(), "");
  ExpectShopToFindPayment();
}

TEST_F(PetTopUp, WhatIsPaidForAfterTheGameIsAnnouncedAtTheNextLogin) {
  Order();
  RunSeconds(65);
  // Takes the failure away, so that the alert read at the end is the one from the login.
  TakeAlert();
  LeaveAquarium();
  // Paid after leaving and without a visit to the lobby's shop, so the login is the first to find
  // it.
  Pay();
  ZQ_GlobalData::g_bAuthenSuccess = false;
  EnterLobby();
  EXPECT_THAT(AlertText(), HasSubstr("已为您补发6点券"));
}

}  // namespace
