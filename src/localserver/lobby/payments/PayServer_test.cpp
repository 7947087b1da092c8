/*
 * Tests the pay server by visiting its pages as two users, ann and bob, and checking the answers
 * against the accounts. A top-up is ordered, paid at the provider's page and then credited as
 * points, while goods are ordered and confirmed in two requests that spend points. The card tests
 * also log in and skip days, counting the days on which gems arrive. One test sends the lobby's
 * own shop messages instead of visiting pages.
 */
#include <nlohmann/json.hpp>

#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/rules/Limits.h"
#include "data/rules/NobleGifts.h"
#include "engine/core/Strings.h"
#include "localserver/Calendar.h"
#include "localserver/GameData.h"
#include "localserver/economy/Recharge.h"
#include "localserver/economy/Weapons.h"
#include "localserver/lobby/payments/Goods.h"
#include "localserver/lobby/payments/PayPages.h"
#include "net/records/lobby/CommonRecords.h"
#include "net/records/lobby/ShopRecords.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "testing/Paying.h"
#include "testing/ServerTest.h"

namespace {

using namespace localserver;
using Parameters = std::map<std::string, std::string>;
using testing::HasSubstr;
using testing::Not;

constexpr int kGoldItem = 511;
constexpr int kGemItem = 521;
constexpr int kSixPoints = 12201;
// The coupons exist only in the tests that add them with paying::AddCoupon.
constexpr int kCoupon = 7001;
constexpr int kCouponForMore = 7002;

class PayServer : public ServerTest {
 protected:
  // The tests read and change rows of ZQ_InfullProfiles directly, so the tables have to be loaded
  // before a test's body runs.
  PayServer() { NeedGameData(); }

  std::string Ask(const TestServer::User& who, const std::string& page, Parameters parameters) {
    // `insert` leaves keys that are already there, so a test can send a false "userToken" by
    // passing its own.
    parameters.insert({{"userId", std::to_string(who.account.id)}, {"userToken", who.token}});
    return paying::Visit(server, "/data/" + page, parameters).body;
  }
  nlohmann::json AskJson(const TestServer::User& who, const std::string& page, const Parameters& parameters) {
    return nlohmann::json::parse(Ask(who, page, parameters));
  }

  // The order's id and the address of its page.
  std::pair<std::string, std::string> TopUp(int itemId) {
    // The answer is cut at underscores, and the parts after the first are the order's id and its
    // address. A refusal has no such parts, so `at` throws and the test fails there. The
    // "infullAmount" of 1 differs from the item's 6 points on purpose: the credit must follow the
    // server's price.
    const auto parts =
        str::Split(Ask(ann, "appPayNew.do", {{"szCpParams", fmt::format("{}|1", itemId)}, {"infullAmount", "1"}}), '_');
    return {parts.at(1), parts.at(2)};
  }
  // Gives the refusal's text, or nothing.
  std::string Buy(const Parameters& order) {
    // Placing and confirming are separate requests, and either may refuse. A "ret" other than "0"
    // means that no order was placed; otherwise the text comes from the confirmation, and is empty
    // when that succeeds.
    const auto placed = AskJson(ann, "quibOrderXd.do", order);
    if (placed["ret"] != "0") return placed["errorMsg"];
    return AskJson(ann, "quibOrderQrzf.do", {{"orderNo", placed["orderNo"]}}).value("errorMsg", "");
  }
  std::string Buy(int itemId) { return Buy({{"productId", std::to_string(itemId)}}); }

  TestServer::User ann = server.NewUser("ann"), bob = server.NewUser("bob");
};

TEST_F(PayServer, ATopUpIsCreditedOnceAtTheServersPriceAndOnlyToItsOwner) {
  const auto [order, page] = TopUp(kSixPoints);
  EXPECT_EQ(AskJson(ann, "checkOrder.do", {{"orderNo", order}})["resultType"], 0);
  // The address ends in its signature, so one more character makes that wrong.
  EXPECT_EQ(paying::PayAt(server, page + "0").status, 403);
  EXPECT_EQ(Ask(ann, "checkPayStatus.do", {{"orderNo", order}}), "0");

  // A second press on the paid order still shows success, and the balance below proves that it
  // adds nothing.
  for (int press = 0; press < 2; ++press) EXPECT_THAT(paying::PayAt(server, page).body, HasSubstr("支付成功"));
  EXPECT_EQ(Ask(bob, "checkPayStatus.do", {{"orderNo", order}}), "0");
  EXPECT_EQ(AskJson(bob, "checkOrder.do", {{"orderNo", order}})["resultType"], -1);
  EXPECT_EQ(AskJson(ann, "checkOrder.do", {{"orderNo", order}, {"userToken", bob.token}})["resultType"], -1);
  // Payment alone credits nobody, and neither do the questions with the wrong user or token. The
  // points come when ann asks for her order.
  EXPECT_EQ(ann.account.points + bob.account.points, 0);

  // The answer is the same each time, yet the balance afterwards is 600 hundredths, which is 6
  // points credited once.
  for (const std::string& number : {order, order, std::string()}) {
    EXPECT_EQ(Ask(ann, "checkOrder.do", {{"orderNo", number}}), R"({"addQuibPoint":6,"resultType":1})");
  }
  EXPECT_EQ(Ask(ann, "getQuibPoint.do", {}), "ok_600");
  EXPECT_EQ(Ask(ann, "appPayNew.do", {{"szCpParams", "99999|1"}}), kNotForSale);
  // Item 511 is sold for points, so it can't be ordered as a top-up.
  EXPECT_THAT(Ask(ann, "appPayNew.do", {{"szCpParams", "511|1"}}), HasSubstr("只能使用点券"));
}

// A name with markup must reach the page as text: its "<" has to appear as "&#60;" and never as a
// tag.
TEST_F(PayServer, TheProvidersPageSaysThatItPretendsAndEscapesWhatItShows) {
  ZQ_InfullProfiles::GetQuibPointItemAttribute(kSixPoints)->name = "<script>";
  const auto [order, address] = TopUp(kSixPoints);
  const std::string page =
      paying::Visit(server, "/pay", {{"order", order}, {"sign", str::Split(address, "sign=").at(1)}}).body;
  EXPECT_THAT(page, AllOf(HasSubstr("<button>"), HasSubstr("不会扣除任何真实货币"), HasSubstr("&#60;script"),
                          Not(HasSubstr("<script"))));
  // Looking at the page isn't paying; only the button is.
  EXPECT_EQ(Ask(ann, "checkPayStatus.do", {{"orderNo", order}}), "0");
}

TEST_F(PayServer, OrdersThatAreOpenAtOnceCanNotPassTheDailyLimit) {
  // One order now fills the whole day's limit.
  ZQ_InfullProfiles::GetQuibPointItemAttribute(kSixPoints)->price = kMostPointsADay;
  // Both orders are opened before either is paid, so a check at the opening alone would let both
  // through. The second must be refused when it is paid.
  const std::string first = TopUp(kSixPoints).second, second = TopUp(kSixPoints).second;
  paying::PayAt(server, first);
  EXPECT_THAT(paying::PayAt(server, second).body, HasSubstr(kDailyLimitReached));
  EXPECT_EQ(Ask(ann, "appPay.do", {{"szCpParams", "12201|1"}}), kDailyLimitReached);
  // The refused order stays open, and the day of its payment is what counts, so it can be paid a
  // day later. The balance is then 2 * 5000 points, or 1,000,000 hundredths.
  calendar::SkipADay();
  paying::PayAt(server, second);
  EXPECT_EQ(Ask(ann, "getQuibPoint.do", {}), fmt::format("ok_{}", 2 * kMostPointsADay * kOnePoint));
}

TEST_F(PayServer, EachKindOfGoodsCostsItsPriceAndBringsItsContents) {
  Account& account = ann.account;
  Grant(account, kPoints, 1000 * kOnePoint);
  const auto gold = ZQ_InfullProfiles::m_lisInfullAttribute.front();
  gold->fPresentPercent = 0.15f;
  const int64_t goldBefore = account.gold;
  EXPECT_EQ(Buy({{"productId", "511"}, {"productNum", "2"}}), "");
  // The first unit ever bought brings double gold and the second brings the 15 percent present. If
  // a unit were 100,000 gold, the order would bring 200,000 + 115,000 = 315,000.
  EXPECT_EQ(account.gold - goldBefore, gold->iMoneyNum * 2 + gold->iMoneyNum * 115 / 100);
  // The table has prices in tenths of a point and the total is in hundredths, hence the 10.
  EXPECT_EQ(account.rechargeTotal, 2 * gold->iPrice * 10);

  constexpr int kAdds6PercentAt3Stars = 1209;
  Grant(account, kAdds6PercentAt3Stars, kForEver);
  FindWeapon(account, kAdds6PercentAt3Stars)->level = 3;
  const int64_t goldBeforeBonus = account.gold;
  EXPECT_EQ(Buy(kGoldItem), "");
  // The weapon's 6 percent is taken of the gold with its present: 100,000 becomes 115,000 and then
  // 121,900. The divisions stay in this order because each rounds down.
  EXPECT_EQ(account.gold - goldBeforeBonus, gold->iMoneyNum * 115 / 100 * 106 / 100);

  constexpr int kMonthCard = 10;
  const int64_t goldBeforeCard = account.gold;
  EXPECT_EQ(Buy(kMonthCard), "");
  // Only the gold in the card's contents gets the weapon's bonus. The daily part is granted by the
  // `bought` step, which adds none.
  EXPECT_EQ(account.gold - goldBeforeCard,
            rules::kGoldOfMonthCard.atPurchase * 106 / 100 + rules::kGoldOfMonthCard.daily);

  const auto gun = ZQ_InfullProfiles::m_lisShopGunAttribute.front();
  const auto wing = ZQ_InfullProfiles::m_lisShopGunBaseAttribute.front();
  // The two rows have different types, so the casts to their common base let one loop serve both.
  for (const ShopGearAttribute* row :
       {static_cast<ShopGearAttribute*>(gun.get()), static_cast<ShopGearAttribute*>(wing.get())}) {
    const int points = account.points;
    EXPECT_EQ(Buy(row->iRenewItemId), "尚未拥有该商品，不能续费");
    // The joined texts are empty only if both the purchase and the renewal went through.
    EXPECT_EQ(Buy(row->iItemId) + Buy(row->iRenewItemId), "");
    EXPECT_EQ(points - account.points, (row->iVVPointNum + row->iRenewVVPointNum) * 10);
    // The renewal adds its period to the one still running, which gives two periods from now.
    EXPECT_EQ(FindWeapon(account, row->iGunId)->expiresAt, calendar::Now() + 2 * row->iValidPeriod * kSecondsADay);
  }

  const auto lucky = ZQ_InfullProfiles::m_lisLuckyItemAttribute.front();
  const int points = account.points, held = account.PropCount(lucky->iGoodId);
  EXPECT_EQ(Buy(lucky->iItemId), "");
  EXPECT_EQ(account.PropCount(lucky->iGoodId) - held, lucky->iGoodNum);
  EXPECT_EQ(points - account.points, lucky->iVVPointNum * 10);
}

TEST_F(PayServer, BadPurchasesAreRefusedWithATextAndChangeNothing) {
  paying::AddCoupon(kCoupon, 2, 6);
  paying::AddCoupon(kCouponForMore, 5, 30);
  // Bob holds this coupon and ann doesn't, so her order with it must fail.
  Grant(bob.account, kCoupon, 1);
  // Item 310 is held but is no coupon, and the other coupon is held but doesn't suit one unit of
  // the gold item. Both must be refused although ann has them.
  Grant(ann.account, {{kPoints, 100 * kOnePoint}, {kCouponForMore, 1}, {310, 1}});
  const auto gun = ZQ_InfullProfiles::m_lisShopGunAttribute.front();
  Grant(ann.account, gun->iGunId, kForEver);
  // A copy, so that it keeps the old values while the purchases work on the account itself.
  const Account before = ann.account;

  const std::pair<Parameters, const char*> cases[] = {
      {{{"productId", "99999"}}, kNotForSale},
      {{{"productId", "0"}}, kNotForSale},
      {{{"productId", "12201"}}, kNotForSale},
      {{{"productNum", "0"}}, "数量"},
      {{{"productNum", "-3"}}, "数量"},
      {{{"productNum", "many"}}, "数量"},
      {{{"productNum", "2147483647"}}, "数量"},
      {{{"productNum", "50"}}, "点券不足"},
      {{{"couponId", std::to_string(kCoupon)}}, "优惠券不存在"},
      {{{"couponId", "310"}}, "优惠券不存在"},
      {{{"couponId", "-1"}}, "优惠券不存在"},
      {{{"couponId", std::to_string(kCouponForMore)}}, "不适用"},
      {{{"productId", std::to_string(gun->iItemId)}}, "已拥有"},
      {{{"userToken", bob.token}}, "用户登录已失效"},
  };
  // Each case is copied, since the next line adds to its parameters.
  for (auto [order, refusal] : cases) {
    // `emplace` fills in the gold item only where the case names no product of its own.
    order.emplace("productId", std::to_string(kGoldItem));
    EXPECT_THAT(Buy(order), HasSubstr(refusal));
    EXPECT_EQ(ann.account.points, before.points) << refusal;
    EXPECT_EQ(ann.account.gold, before.gold) << refusal;
    EXPECT_EQ(ann.account.props, before.props) << refusal;
  }
  // Leaves 5 points of the day's limit, less than the item costs. Ann still has her 100 points, so
  // the limit refuses the order and not a lack of points.
  Recharge(ann.account, kMostPointsADay - 5);
  EXPECT_EQ(Buy(kGoldItem), kDailyLimitReached);
}

// The cases run in order on one account, and later ones build on earlier purchases: the second
// pack is refused because the first was bought. VIP levels only rise, so cases for a low level
// have to come first.
TEST_F(PayServer, SomeGoodsAreForSomePlayersOrForOnce) {
  constexpr int kFirstPack = 10004, kSecondPack = 10005, kOneYuan = 501, kGiftOfVip2 = 82, kDailyGiftOfVip9 = 9109;
  constexpr int kDiscountedNoble = 12111, kWeekCard = 652, kInvestment = 42, kGunInSale = 231;
  Account& account = ann.account;
  Grant(account, kPoints, 2000 * kOnePoint);
  const struct {
    int vip;
    int itemId;
    const char* refusal;  // empty: it is bought
  } cases[] = {
      {0, kDiscountedNoble, "贵族折扣卡不存在"},
      {0, kGunInSale, "限时折扣已结束"},
      {0, kGiftOfVip2, "未达到vip等级"},
      {0, kFirstPack, ""},
      {0, kSecondPack, "首充礼包只能购买一次"},
      {0, kOneYuan, ""},
      {0, kOneYuan, "该礼包只能购买一次"},
      {2, kGiftOfVip2, ""},
      {2, kGiftOfVip2, "该礼包只能购买一次"},
      {8, kDailyGiftOfVip9, "未达到vip等级"},
      {9, kDailyGiftOfVip9, ""},
      {9, kDailyGiftOfVip9, ""},
      {9, kDailyGiftOfVip9, "本周的购买次数已用完"},
      {9, kWeekCard, ""},
      {9, kWeekCard, "新手贵族到期后"},
      {9, kInvestment, ""},
      {9, kInvestment, "正在进行中"},
  };
  for (const auto& [vip, itemId, refusal] : cases) {
    SCOPED_TRACE(fmt::format("item {} {}", itemId, refusal));
    if (VipLevel(account) < vip) RechargeToVip(account, vip);
    const Account before = account;
    const std::string answer = Buy(itemId);
    EXPECT_THAT(answer, HasSubstr(refusal));
    // An empty `refusal` is found in any text, so the line above can't prove that a purchase went
    // through. This one does.
    EXPECT_EQ(answer.empty(), !*refusal);
    if (!*refusal) continue;
    EXPECT_EQ(account.points, before.points);
    EXPECT_EQ(account.gold, before.gold);
    EXPECT_EQ(account.props, before.props);
  }
  account.gold = rules::kMostGoldInARoom + 1;
  EXPECT_EQ(Buy(kGoldItem), "您的金币已到上限");
  // Skips days until the week changes, after which the gift that had used up its two purchases can
  // be bought again.
  for (const int week = calendar::ThisWeek(); calendar::ThisWeek() == week;) calendar::SkipADay();
  EXPECT_EQ(Buy(kDailyGiftOfVip9), "");
}

// Cards are bought on days 0, 7 and 13. They pay on days 0 to 6, 7 to 13 and 14 to 20: the renewal
// on day 13 adds its seven days after the last one held. That makes 21 days, and the loop runs on
// to day 24 to catch a payment too many.
TEST_F(PayServer, EachWeekCardPaysOnSevenDaysOnceAndBesideTheGoldThatAVipLacks) {
  constexpr int kWeekCard = 652, kLockCard = 310;
  Account& account = ann.account;
  Grant(account, kPoints, 100 * kOnePoint);
  int paidDays = 0;
  for (int day = 0; day < 25; ++day, calendar::SkipADay()) {
    // Emptied daily, so that any gems at the day's end mean that a card has paid, at the login or
    // at the purchase.
    account.gold = account.gems = 0;
    server.Ask(ZQ_LbMsgType::USER_AUTHEN, Bytes(64), account.id, ann.token);
    // The login also tops up an account without gold, so more than the card's daily gold has to
    // arrive.
    if (day == 1) EXPECT_GT(account.gold, rules::kGoldOfNewcomerCard.daily);
    // Counted after the login, so that the cards it brought aren't taken for part of the purchase.
    const int lockCards = account.PropCount(kLockCard);
    const bool isRenewal = day == 13;  // on the last day of the second
    if (day == 0 || day == 7 || isRenewal) {
      EXPECT_EQ(Buy(kWeekCard), "") << day;
      EXPECT_EQ(account.PropCount(kLockCard) == lockCards, isRenewal) << day;
    }
    paidDays += account.gems > 0;
  }
  EXPECT_EQ(paidDays, 3 * 7);
}

// Here the purchase comes before the day's login, as when it is made in a room after midnight, and
// only paying logins are counted.
TEST_F(PayServer, ACardThatIsBoughtInARoomBeforeTheDaysLoginPaysOnNoMoreDays) {
  constexpr int kWeekCard = 652, kMonthCard = 10;
  Account& account = ann.account;
  const struct {
    int card;
    std::set<int> bought;  // the last while the one before it is held
    // The week card bought on day 0 pays at the logins of days 1 to 6, as its purchase was day 0's
    // payment. Those of days 8 and 10 pay on days 9 to 21, which is 6 + 7. The month card pays at
    // the login of its first day too: days 0 to 29, then 40 to 99, which is 90.
    int paidLogins;
  } cases[] = {{kWeekCard, {0, 8, 10}, 6 + 6 + 7}, {kMonthCard, {0, 40, 45}, 3 * 30}};
  for (const auto& [card, bought, paidLogins] : cases) {
    int paid = 0;
    for (int day = 0; day < 120; ++day, calendar::SkipADay()) {
      Grant(account, kPoints, 100 * kOnePoint);
      if (bought.contains(day)) EXPECT_EQ(Buy(card), "") << day;
      // Emptied between purchase and login, so that the gems of the purchase itself aren't
      // counted.
      account.gems = 0;
      server.Ask(ZQ_LbMsgType::USER_AUTHEN, Bytes(64), account.id, ann.token);
      paid += account.gems > 0;
    }
    EXPECT_EQ(paid, paidLogins) << card;
  }
}

TEST_F(PayServer, TheLobbysShopRefusesWhatIsNotDueOrCannotBePaid) {
  constexpr int kGunForGold = 1301, kGunForPoints = 1302, kLockCards = 310, kGiftForNothing = 1;
  const auto ask = [this](int type, const auto& request) {
    const Bytes reply = server.Ask(type, XConvert::ToByte(request), ann.account.id, ann.token);
    // A first byte of 255 marks a reply that carries a refusal's text. Any other reply counts as
    // success and gives an empty string.
    return reply.at(0) == 255 ? XConvert::ToObject<lobby::CommonRes>(reply).szMsgText.Get() : "";
  };
  using Type = ZQ_LbMsgType;
  Account& account = ann.account;
  account.gold = account.gems = 0;
  EXPECT_EQ(ask(Type::BUY_ITEM, BuyItemReqDef{.buyItemId = 999}), "该商品暂未出售");
  EXPECT_EQ(ask(Type::BUY_ITEM, BuyItemReqDef{.buyItemId = kLockCards}), "钻石不足");
  EXPECT_EQ(ask(Type::HANDLE_BUY_GUN, BuyGunReqDef{.iBuyGunID = kGunForGold}), "该炮台不能续费");
  // With both guns held, the one for points is still refused as not renewable, while the one for
  // gold now gets as far as its price.
  Grant(account, {{kGunForGold, 1}, {kGunForPoints, 1}});
  EXPECT_EQ(ask(Type::HANDLE_BUY_GUN, BuyGunReqDef{.iBuyGunID = kGunForPoints}), "该炮台不能续费");
  EXPECT_EQ(ask(Type::HANDLE_BUY_GUN, BuyGunReqDef{.iBuyGunID = kGunForGold}), "金币不足");
  EXPECT_EQ(ask(Type::HANDLE_BUY_GUN_DISCOUNT, BuyGunReqDef{.iBuyGunID = kGunForGold}), "限时折扣已结束");
  EXPECT_EQ(ask(Type::HANDLE_GET_VIP_AWARD, GetVipAwardReqDef{.iVipLevel = 1}), "未达到该VIP等级");
  EXPECT_EQ(ask(Type::GET_WELFARE_CENTER, WelfareCenterReqDef{.iWelfareType = 2}), "该福利暂未开放");
  EXPECT_EQ(account.gold, 0);

  RechargeToVip(account, 1);
  EXPECT_EQ(ask(Type::HANDLE_GET_VIP_AWARD, GetVipAwardReqDef{.iVipLevel = 1}), "");
  EXPECT_EQ(ask(Type::GET_WELFARE_CENTER, WelfareCenterReqDef{.iWelfareType = kGiftForNothing}), "");
  // Taken after both gifts, so the comparison at the end shows that asking for them again brings
  // no gold.
  const int64_t gold = account.gold;
  EXPECT_EQ(ask(Type::HANDLE_GET_VIP_AWARD, GetVipAwardReqDef{.iVipLevel = 1}), "已领取该礼包!");
  EXPECT_EQ(ask(Type::GET_WELFARE_CENTER, WelfareCenterReqDef{.iWelfareType = kGiftForNothing}),
            "今日已领取，请明天再来");
  EXPECT_EQ(account.gold, gold);
}

TEST_F(PayServer, AnOrderIsConfirmedOnceByItsOwnerAndACouponServesOneOrder) {
  paying::AddCoupon(kCoupon, 2, 6);
  Grant(ann.account, {{kPoints, 20 * kOnePoint}, {kCoupon, 1}});
  Grant(bob.account, kPoints, 20 * kOnePoint);
  const Parameters order{{"productId", std::to_string(kGemItem)}, {"couponId", std::to_string(kCoupon)}};
  // Two orders name the same single coupon. Placing them neither takes points nor uses up the
  // coupon, which is why both can be open.
  const Parameters first{{"orderNo", AskJson(ann, "quibOrderXd.do", order)["orderNo"]}};
  const Parameters second{{"orderNo", AskJson(ann, "quibOrderXd.do", order)["orderNo"]}};
  EXPECT_EQ(ann.account.points, 20 * kOnePoint);

  EXPECT_EQ(AskJson(bob, "quibOrderQrzf.do", first)["errorMsg"], kNoSuchOrder);
  // Confirming again repeats the answer without a second charge. The item costs 6 points and the
  // coupon takes off 2, so 20 - 4 = 16 points remain, or 1600 hundredths.
  for (int again = 0; again < 2; ++again) EXPECT_EQ(AskJson(ann, "quibOrderQrzf.do", first)["quibPoint"], "1600");
  EXPECT_THAT(Ask(ann, "quibOrderQrzf.do", second), HasSubstr("已使用"));
  EXPECT_EQ(TimesBought(ann.account, kGemItem), 1);
  // The total counts the 4 points really paid, not the price before the coupon.
  EXPECT_EQ(ann.account.rechargeTotal, 4 * kOnePoint);
}

}  // namespace
