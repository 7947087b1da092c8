/*
 * Plays the shop, and the VIP, card and award panels around it, by pressing widgets by name,
 * letting simulated time run and then reading labels, the player's model and the account on the
 * local server. Tests on Shopping start before the lobby, so that they can prepare the account and
 * then call EnterLobby themselves; the one on InRoom starts at a table. Where a test crosses
 * midnight it skips a day and lets time run, which gives open panels the chance to notice the new
 * date.
 */
#include "trade/shop/ZQ_ShopPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/layout/UIGrid.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/shop/ZQ_LbShopDiscountConfirmPanel.h"
#include "lobby/vip/ZQ_LbVIPAwardPanel.h"
#include "localserver/Calendar.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "net/records/lobby/NobleRecords.h"
#include "net/records/lobby/PropRecords.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "testing/InRoom.h"
#include "trade/awards/ZQ_LbGetAwardPanel.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "trade/payments/points/ZQ_QuibPointManager.h"
#include "trade/shop/CommodityGear.h"
#include "trade/shop/CommodityPackages.h"
#include "trade/shop/ShopItemBase.h"
#include "trade/shop/ZQ_CrgePanel.h"
#include "trade/shop/ZQ_FirstCrgePanel.h"
#include "trade/vip/VipInfo.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/framework/PanelRecipe.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using Tab = ZQ_ShopPanel::ShopPanelItem;

class Shopping : public BeforeLobby {
 protected:
  static ZQ_ShopPanel& Shop() { return *ZQ_ShopPanel::GetInstance(); }
  // Relies on shopItems having the order of the tabs in ShopPanelItem; at() throws if a strip is
  // missing.
  static ShopItemBase& Strip(Tab tab) { return *Shop().shopItems.at(static_cast<size_t>(tab)); }
};

TEST_F(Shopping, CardsStateTheirRowsAndLeaveWithThem) {
  EnterLobby();
  // The rows are replaced before Display, so that the cards are made from them. The -100 in the
  // last one is the edge case: its card is expected to show no discount at all.
  ShopPanel_Model::commodityGoldCoins = {
      {511, 6, 120'000, 1, 0, 20, 3}, {512, 30, 60'000'000, 0, 0, 20, 2}, {513, 98, 500, 0, 0, -100, 1}};
  const std::array pictures{2, -1, -1, 4, -1, -1};
  for (size_t i = 0; i < pictures.size(); ++i)
    ZQ_InfullProfiles::m_lisQuibPointAttributes.at(i)->spriteIndex = pictures[i];
  // The total is in hundredths and the label in whole points: 12'345 gives 123, and the remaining
  // 45 are dropped.
  Shop().Display(false, 12'345, true);
  EXPECT_EQ(Shop().CurrentLevel_Count_Label->Text(), "123");

  std::vector<std::string> gold;
  for (const auto& card : Strip(Tab::GoldCoin).CommodityList) {
    const auto package = card.As<Commodity_GoldCoin>();
    // A card that isn't a Commodity_GoldCoin counts as a gift. The labels group digits by four, so
    // "10,0000" is 100'000 and "1000,0000" is 10'000'000.
    gold.push_back(!package                                      ? "gift"
                   : package->GoldCoinDiscountsObj->ActiveSelf() ? package->GoldCoinDiscountsLabel->Text()
                                                                 : "plain");
  }
  EXPECT_THAT(gold, ElementsAre("gift", "gift", "10,0000", "1000,0000", "plain"));

  // The reference cast throws if the first strip is of another type, which fails the test at once.
  auto& strip = dynamic_cast<Item_GoldCoin&>(Strip(Tab::GoldCoin));
  const InfullAttribute& fromTables = *ZQ_InfullProfiles::m_lisInfullAttribute.front();
  strip.CreateCommodityGoldCoin(fromTables, 0, &Shop(), *strip.ItemGrid->gameObject);
  strip.Refresh();
  // The card made by hand from the table's first row must still be the last one after the refresh.
  EXPECT_EQ(strip.CommodityList.back().As<Commodity_GoldCoin>()->itemID, fromTables.iItemId);

  std::string points;
  for (const auto& card : Strip(Tab::QuibPoint).CommodityList)
    points += card.As<Commodity_QuibPoint>()->QuibPointSprite->SpriteName().back();
  // One digit a card, the last of its sprite's name. Rows 0 and 3 show the 2 and the 4 that they
  // were given; the rows with -1 get a picture all the same, here 4, 4, 0 and 0.
  EXPECT_EQ(points, "244400");
  EXPECT_EQ(Strip(Tab::Diamond).CommodityList.at(4).As<Commodity_Diamond>()->DiamondPresentPercentRateLabel->Text(),
            "+15%");

  ZQ_InfullProfiles::m_listShowShopGunId = {1301};
  Shop().DisplayChooseGun(1301);
  RunSeconds(1);
  // With one gun on the list there must be one card, so none may be left from a longer list.
  EXPECT_EQ(Strip(Tab::Artillery).CommodityList.size(), 1u);
  EXPECT_EQ(Shop().Choose_Label->Text(), "炮台");
  // The same button opens the description and closes it again.
  for (const bool opens : {true, false}) {
    Press("Describe_Btn");
    EXPECT_EQ(Shows("Describe_Background"), opens);
    RunSeconds(0.4);
  }
  // The description is left open on purpose while Back closes the shop; it must not be there when
  // the shop opens again.
  Press("Describe_Btn");
  Strike(Key::Back);
  RunSeconds(0.5);
  Shop().DisplayChooseGun(1301);
  RunSeconds(1);
  EXPECT_FALSE(Shows("Describe_Background"));

  // Begins by expecting a closed description and ends with an open one. Calling it twice, with
  // another tab in between, therefore shows that changing the tab closes it.
  const auto askAboutWings = [] {
    Press("Item_Barbette");
    RunSeconds(0.5);
    EXPECT_FALSE(Shows("Describe_Background"));
    Press("Describe_Btn");
    EXPECT_TRUE(Shows("Describe_Background"));
  };
  askAboutWings();
  Press("Item_GoldCoin");
  RunSeconds(0.5);
  askAboutWings();
  Strike(Key::Back);
  RunSeconds(0.5);
  Shop().Display(false);
  EXPECT_FALSE(Shows("Describe_Background"));
}

TEST_F(Shopping, AGunThatWouldDoNothingIsSoldOnlyAfterAWarningAndNeverTwice) {
  constexpr int kDoublingGun = 1420;
  // The bet is set on the account before the lobby is entered, so that the player arrives with it.
  user.account.gunBet = 10'000;
  EnterLobby();
  Shop().BuyGunTip(kDoublingGun);
  EXPECT_THAT(AlertText(), HasSubstr("炮倍已经最高"));
  // Refusing the warning must not lead on to the purchase.
  AnswerAlert("alert_cance_top_btn");
  EXPECT_FALSE(Shows("ZQ_QuibPointPanel"));
  // At half the bet the gun has something to double, so the purchase opens without a warning.
  Player().m_iGunBetValue = 5000;
  Shop().BuyGunTip(kDoublingGun);
  EXPECT_EQ(AlertText(), "");
  EXPECT_TRUE(Shows("ZQ_QuibPointPanel"));

  localserver::Grant(user.account, kDoublingGun, localserver::kForEver);
  // Entering again lets the client learn of the grant, which was made on the server's side.
  EnterLobby();
  Shop().Display(0, Tab::Artillery);
  SavePicture("owned_for_good");
  for (const auto& card : Strip(Tab::Artillery).CommodityList) {
    const auto gun = card.As<Commodity_Artillery>();
    // Just the gun that is owned for good loses its button; the others must keep theirs.
    EXPECT_EQ(gun->BuyButton->ActiveSelf(), gun->GunID != kDoublingGun);
  }
}

TEST_F(Shopping, AShopThatIsShownWhileItClosesCanBeSeenFromItsFirstCardOn) {
  EnterLobby();
  int closes = 0;
  Shop().Display(false, 0, MessageCallBack([&] { ++closes; }), false);
  RunSeconds(0.5);
  // Scrolls to the far end, so that a position left over from before would show in the check
  // below.
  Shop().ShopContent->Get<UIScrollView>()->SetDragAmount(1, 0);
  Shop().SetVisible(false);
  // Comes while the closing that SetVisible has begun is still running, which must neither hide
  // the shop again nor leave it half faded.
  Shop().Display(true);
  RunSeconds(0.5);
  EXPECT_EQ(Shop().ShopContent->LocalPosition(), Vec3(0));
  EXPECT_EQ(Shop().gameObject->Get<UIPanel>()->Alpha(), 1);
  Press("Close_Btn");
  RunSeconds(0.5);
  EXPECT_FALSE(ZQ_ShopPanel::CheckIsActive());
  // The shop was told to close twice, yet the callback of the first Display may run just once.
  EXPECT_EQ(closes, 1);
}

TEST_F(Shopping, TheDaysGiftCanBeClaimedAgainAfterMidnight) {
  EnterLobby();
  Shop().Display(true);
  RunSeconds(0.5);
  // Taken once and used on all three days: the same card has to change its label, both after the
  // claim and after midnight.
  const auto gift = Strip(Tab::GoldCoin).CommodityList.front().As<Commodity_HeartwarmingGift>();
  for (int day = 1; day <= 3; ++day) {
    EXPECT_EQ(gift->GetButtonLabel->Text(), "领取");
    Press("Shop_Button_NoPointCount");
    ASSERT_TRUE(RunUntil([] { return Shows("ZQ_NewGetAwardPanel"); }, 5));
    RunSeconds(1);
    Press("ZQ_NewGetAwardPanel/confirm_btn");
    RunSeconds(1);
    EXPECT_EQ(gift->GetButtonLabel->Text(), "已领取");
    // What the client counted must agree with the account on the server.
    EXPECT_EQ(user.account.gold, Player().m_iMoney.gold);
    // The shop stays open over midnight, and two frames must be enough for the card to offer the
    // gift again.
    localserver::calendar::SkipADay();
    RunFrames(2);
  }
}

TEST_F(InRoom, TheSecondHalfOfADoubleClickOnTheDaysGiftIsNotRefused) {
  ZQ_ShopPanel::GetInstance()->Display(true);
  RunSeconds(0.5);
  // No time runs between the two presses, so the second comes before the reply to the first. It
  // must cause no alert, not even once the award is shown.
  Press("Shop_Button_NoPointCount");
  Press("Shop_Button_NoPointCount");
  ASSERT_TRUE(RunUntil([] { return Shows("ZQ_NewGetAwardPanel"); }, 5));
  RunSeconds(1);
  EXPECT_EQ(AlertText(), "");
}

TEST_F(Shopping, TheDiscountDialogOffersGoldOnlyWhereTheRowDoesAndRefusesWings) {
  EnterLobby();
  std::string chosen;
  ZQ_LbShopDiscountConfirmPanel& dialog = *Mediator().lbShopDiscountConfirmPanel();
  // The callbacks only note which button was chosen, so nothing is bought here.
  Shop().ShowRenewGunDiscountPanel(
      331, 1301, [&] { chosen += "points"; }, [&] { chosen += "gold"; });
  RunSeconds(0.1);
  EXPECT_EQ(TextOf("money_lab_1") + " " + TextOf("money_lab_2"), "20 16万");
  SavePicture("discount");
  Press("confirm_btn_2");
  EXPECT_EQ(chosen, "gold");
  // The same gun without gold: the second button has to go, though the display before had shown
  // it.
  dialog.Display(1301, false, {}, {});
  EXPECT_FALSE(Shows("confirm_btn_2"));
  Press("esc_button");
  // 616 is no gun of the shop, so the dialog answers with an alert.
  dialog.Display(616, true, {}, {});
  EXPECT_THAT(AlertText(), HasSubstr("非商城炮台"));
}

TEST_F(Shopping, TheCardOfAGunInTheSaleSellsAtTheDiscount) {
  constexpr int kLightning = 1301;
  for (int day = 0; day < 2; ++day) localserver::calendar::SkipADay();  // to Friday
  localserver::Recharge(user.account, 1000);
  // Points are held in hundredths, so this is 100 as the player reads it.
  localserver::Grant(user.account, localserver::kPoints, 10'000);
  EnterLobby();
  Shop().Display(0, Tab::GoldCoin);
  RunSeconds(0.5);
  // On Friday the tab has no red point. It must appear on Saturday while the shop stays open,
  // without another Display.
  EXPECT_FALSE(Shows("Item_Artillery/red_point"));
  localserver::calendar::SkipADay();
  RunSeconds(0.5);
  EXPECT_TRUE(Shows("Item_Artillery/red_point"));
  Shop().Display(0, Tab::Artillery);
  const auto& cards = Strip(Tab::Artillery).CommodityList;
  const auto card = std::ranges::find_if(
      cards, [](const auto& each) { return each.template As<Commodity_Artillery>()->GunID == kLightning; });
  Commodity_Artillery& gun = *(*card)->gameObject->Get<Commodity_Artillery>();
  EXPECT_EQ(gun.ArtilleryPrice->Text(), "24");
  SavePicture("sale");
  gun.OnClicked(*gun.BuyButton);
  RunSeconds(0.5);
  Press("confirm_button");
  EXPECT_TRUE(RunUntil([] { return !AlertText().empty(); }));
  EXPECT_THAT(AlertText(), HasSubstr("获得炮台"));
  // The card says 24, which is 2'400 in hundredths.
  EXPECT_EQ(user.account.points, 10'000 - 2'400);
}

TEST_F(Shopping, ThePanelsThatOnlyScriptsOpenHandOnWhatWasChosen) {
  EnterLobby();
  std::vector<int> chosen;
  // Both panels report to this hook, so chosen keeps the order of the two purchases.
  ZQ_CrgePanel::InfullFun = [&](int item) { chosen.push_back(item); };
  // Set before the list is made, since its labels multiply by it: times 10 is the amount with one
  // more 0, as the format below writes it.
  ZQ_GlobalData::CLIENT_BET = 10;
  ZQ_CrgePanel& list = *ZQ_CrgePanel::GetInstance();
  const CrgeInfo& first = list.m_listCrgeInfo.front();
  EXPECT_EQ(first.money_name_lab->Text(), fmt::format("{}0金币", first.infullAttribute->iMoneyNum));
  list.ShowVip(25'000);
  list.changePanel();
  RunSeconds(0.5);
  Press("btn_gem");
  RunSeconds(0.5);
  SavePicture("package_list");
  Press("goodsTable2/goodsInfo(Clone)/crge_btn");
  RunSeconds(0.5);

  const auto offer = PanelRecipe{"ZQ_FirstCrgePanel"}.Create<ZQ_FirstCrgePanel>(list.gameObject->Parent());
  offer->Init(ZQ_CrgePanel::InfullFun);
  offer->Display({});
  RunSeconds(0.5);
  SavePicture("one_yuan");
  Press("popup/confirm_btn");
  // 521 comes from the gem tab of the list, 501 from the offer that was opened after it.
  EXPECT_THAT(chosen, ElementsAre(521, 501));
}

TEST_F(Shopping, TheCelebrationLaysOutAtMostTenAwards) {
  EnterLobby();
  const auto panel = PanelRecipe{"ZQ_LbGetAwardPanel"}.Create<ZQ_LbGetAwardPanel>(Shop().gameObject->Parent());
  int completed = 0;
  // Places are centred on 0. Three awards stand 180 apart, four stand 140 apart: -1.5 * 140 is
  // -210. Five split into a row of two and a row of three, and of twelve only ten are laid out, in
  // two rows of five.
  const std::pair<int, std::vector<int>> cases[] = {{3, {-180, 0, 180}},
                                                    {4, {-210, -70, 70, 210}},
                                                    {5, {-70, 70, -140, 0, 140}},
                                                    {12, {-280, -140, 0, 140, 280, -280, -140, 0, 140, 280}}};
  for (const auto& [count, places] : cases) {
    panel->Display(
        {.awardId = std::vector(count, 1301), .awardNum = std::vector(count, 3)}, [&] { ++completed; }, true);
    std::vector<int> shown;
    for (const Vec3& place : panel->sprPos) shown.push_back(place.x);
    EXPECT_EQ(shown, places);
  }
  RunSeconds(2.5);
  SavePicture("celebration");
  Press("ZQ_LbGetAwardPanel/root/confirm_btn");
  RunSeconds(1.2);
  // Four displays but a single press: the callback of a display that was replaced by the next one
  // has to run too.
  EXPECT_EQ(completed, 4);
}

TEST_F(Shopping, TheVipCountUpUnlocksEachLevelAndPagesKnowTheTotal) {
  localserver::Recharge(user.account, 450);
  EnterLobby();
  // Put away so that the award panel doesn't stand in the way of the VIP panel.
  Mediator().VIPAwardPanel()->Hide();
  ZQ_VipPanel& vip = *ZQ_VipPanel::GetInstance();
  vip.OnVipLevUp(5, 450, {});
  RunSeconds(2);
  // Pressed in the middle of the count, which must go on undisturbed.
  Press("privilege_before_btn");
  EXPECT_EQ(vip.m_iCurShowIndex, 1) << "it takes no press while it counts";
  RunSeconds(20);
  EXPECT_EQ(vip.m_iCurShowIndex, 3);
  EXPECT_EQ(vip.crge_lab->Text(), "450");
  // Paging back from 3 gives 2 and 1 and then wraps round to the last page, 15. Of these only 15
  // is above the level reached, so only it shows the lock.
  for (const int page : {2, 1, 15}) {
    Press("privilege_before_btn");
    EXPECT_EQ(vip.m_iCurShowIndex, page);
    EXPECT_EQ(vip.nowVipInfo->lock_spr->gameObject->ActiveSelf(), page > 3);
    EXPECT_TRUE(vip.nowVipInfo->privilegeGift->ActiveSelf()) << "nobody buys what he can't see";
    if (page == 1) EXPECT_EQ(vip.nowVipInfo->giftInfos[2].prop_lab->Text(), "5");
  }
  RunSeconds(2);
  SavePicture("vip_15");
  // The loop has ended on page 15, which the player's level doesn't reach, so the purchase is
  // refused.
  vip.BuyPrivillegeGift();
  EXPECT_EQ(AlertText(), "未达到vip等级不能购买");
}

TEST_F(Shopping, TheWeekCardsReplyLeavesTheChosenTabAndItsGold) {
  EnterLobby();
  ZQ_AristocraticGiftPanel& panel = *ZQ_AristocraticGiftPanel::GetInstance();
  panel.Display(0, 0, {}, false);
  RunSeconds(0.5);
  EXPECT_EQ(panel.dayRewardCoinNum(), 15'000);
  Press("btn_select_gold");
  // The reply arrives while the gold tab is open and must not throw the player back to silver.
  Receive(static_cast<int>(ZQ_LbMsgType::HANDLE_INFULL_WEEK_PACKAGE),
          XConvert::ToByte(WeekCardInfoResDef{.iShowType = 3, .iPropIds = {0, 1, 350}, .iPropNums = {1000, 2, 3}}));
  EXPECT_TRUE(Shows("root/gold"));
  EXPECT_EQ(panel.dayRewardCoinNum(), 5000);
  // Of the three ids in the reply, 0 and 1 are not listed as extra props.
  EXPECT_THAT(panel.extraPropIds(), ElementsAre(350));
  panel.Display(0, 0, {}, false);
  // Opening the panel anew starts on silver, whose figure is now 7500 where it was 15'000 before
  // the reply.
  EXPECT_EQ(panel.m_curSelectType, ZQ_AristocraticGiftPanel::kSilver);
  EXPECT_EQ(panel.dayRewardCoinNum(), 7500);

  // The purchase is named by lastItemId while the silver page is open. Going by the page instead
  // would credit the wrong card.
  ZQ_QuibPointManager::GetInstance().lastItemId = ZQ_PropManage::g_iMonthCardPackage;
  panel.BuySuccessCallBack(0, 0, false, false);
  EXPECT_EQ(Player().m_iMonthCardRemainDays, 30) << "the card that was bought counts, whatever is shown by now";
}

TEST_F(Shopping, ANobleCardThatEndsOnItsOpenPageIsOnSaleAgain) {
  EnterLobby();
  ZQ_AristocraticGiftPanel& panel = *ZQ_AristocraticGiftPanel::GetInstance();
  panel.Display(1, 0, {}, true);
  RunSeconds(0.5);
  // One day is left, so a single midnight ends the card and the label goes from renewing back to
  // the price.
  panel.ShowSilverPanel(WeekCardInfoResDef::kNewcomerHeld, 1);
  EXPECT_FALSE(panel.btnCrgSilverNewer->ActiveSelf());
  EXPECT_EQ(panel.labCrg->Text(), "立即续费");
  localserver::calendar::SkipADay();
  RunSeconds(0.5);
  EXPECT_TRUE(panel.btnCrgSilverNewer->ActiveSelf());
  EXPECT_EQ(panel.labCrg->Text(), "28");
}

TEST_F(Shopping, RepliesOfTheSafeBoxTheForgeAndTheSignInChangeTheModel) {
  EnterLobby();
  // Turns a record into bytes and delivers it as a message from the server, so that decoding is
  // tested as well.
  const auto receive = [](auto type, const auto& record) { Receive(static_cast<int>(type), XConvert::ToByte(record)); };
  receive(ZQ_LbMsgType::SAVE_YINH_PROP, SaveYinhPropRes{0, 0, 100, 900});
  receive(ZQ_LbMsgType::GET_YINH_PROP, GetYinhPropRes{0, 350, 5, 3});
  receive(ZQ_LbMsgType::GET_DAILY_SIGN_INFO, GetDailySignInfoRes{0, 12, R"({"awardNum": 300})"});
  receive(ZQ_LbMsgType::HANDLE_FORGE_CLOAK_INFO,
          ForgeCloakInfoResDef{.nextWeaponLevel = 7, .needMaterial0 = 2, .icurWeaponLevel = 6});
  receive(ZQ_LbMsgType::HANDLE_FORGE_CLOAK, ForgeCloakResDef{.nextWeaponLevel = 8, .needMaterial0 = 9});
  // The safe box leaves 900 in gold and the sign-in adds 300. The order of the replies matters for
  // this sum.
  EXPECT_EQ(Player().m_iMoney.gold, 1200);
  EXPECT_EQ(ZQ_GlobalData::yinhMoney, 100);
  EXPECT_EQ(Player().GetYinhProp(350), 5);
  EXPECT_EQ(Player().GetPropNum(350), 1);
  // The second forge reply names 8 as the next level; the model must hold 7, which the first reply
  // had still called the next.
  EXPECT_EQ(Player().m_iCloakBetValue, 7);
}

}  // namespace
