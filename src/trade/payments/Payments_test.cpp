// Paying on the desktop, in the lobby and in a room, against the local server.
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Guns.h"
#include "engine/content/Content.h"
#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "engine/draw/Texture.h"
#include "engine/host/WebRequest.h"
#include "engine/lua/LuaState.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UITexture.h"
#include "lobby/account/ZQ_LbInformationPanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/payments/ZQ_LbInfullPanel.h"
#include "lobby/vip/ZQ_LbVIPAwardPanel.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/economy/Weapons.h"
#include "localserver/lobby/payments/Goods.h"
#include "localserver/room/session/RoomHandlers.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/http/InvokeHelper.h"
#include "net/records/lobby/ShopRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/records/room/MainSocketRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "platform/InfullRequestManager.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "script/LuaManager.h"
#include "testing/InRoom.h"
#include "testing/Paying.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/payments/backends/ZQ_QRcodePanel.h"
#include "trade/payments/points/CouponsInfo.h"
#include "trade/payments/points/ZQ_QuibPointManager.h"
#include "trade/payments/points/ZQ_QuibPointPanel.h"
#include "trade/payments/waiting/ZQ_InfullCommonPanel.h"
#include "trade/shop/ZQ_FirstChargePanel.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

using localserver::Grant;
using localserver::kPoints;
using testing::HasSubstr;
using Tables = ZQ_InfullProfiles;

constexpr int kGoldItem = 511;  // these two cost six points
constexpr int kGemItem = 521;
// Paid for with real money through OnInfull, unlike the two items above, which are bought with
// points. The account counts hundredths, so it gains 600.
constexpr int kSixPoints = 12201;
// The reply to an order check that reports a payment. One test feeds it in by hand a second time.
constexpr const char* kPaid = R"({"resultType":1,"addQuibPoint":6})";

// Plays payments through the windows and compares the client with user.account, the server's own
// record. Time passes just while RunFrames, RunSeconds, RunUntil or one of the Await helpers runs,
// so the order of those calls and of server.DelayAnswers decides which request meets which delay.
class Paying : public BeforeRoom {
 protected:
  Paying() { ZQ_InfullManager::GetInstance().Init(); }

  static ZQ_LbInfullPanel& LobbyWindow() { return *Mediator().InfullPanel(); }
  static ZQ_InfullPanel& RoomWindow() { return *ZQ_UIMediator::Instance()->InfullPanel(); }
  static ZQ_QuibPointPanel& Dialog() { return *ZQ_QuibPointPanel::GetInstance(); }

  static void AwaitShown(const char* name) {
    // ASSERT_TRUE returns from this helper alone. The test that called it goes on, so one failed
    // wait can bring further failures after it.
    ASSERT_TRUE(RunUntil([=] { return Shows(name); })) << name;
  }
  static void AwaitAlert(const char* part, double seconds = 10) {
    // On failure the message gives the text that was wanted and then the one that is showing.
    EXPECT_TRUE(RunUntil([=] { return str::Contains(AlertText(), part); }, seconds)) << part << " / " << AlertText();
  }
  // Gives the address that the code holds.
  static std::string AwaitCode() {
    AwaitShown("ZQ_QRcodePanel");
    return ZQ_QRcodePanel::GetInstance()->m_qxQRStr;
  }
  // Waits for the code itself, so a test may call it right after the step that leads to a top-up.
  void PayCode() { paying::PayAt(server, AwaitCode()); }

  // Gives the order's address. The failure that is offered then is answered with that button.
  std::string CloseUnpaid(OrderCheckWindow& window, const char* answer = "alert_cance_top_btn", double delay = 0) {
    // Starts a real order and closes its code without paying. In this alert "alert_cancel_btn"
    // refreshes, while the default "alert_cance_top_btn" gives up.
    window.OnInfull(kSixPoints);
    const std::string address = AwaitCode();
    Press("ZQ_QRcodePanel/close_btn");
    AwaitAlert("请点击“刷新”");
    // Set just before the answer, so that the order and its code come quickly and what the answer
    // sets off is slow. The delay is lifted after 1.5 seconds, so with a delay of 3 the caller
    // gets control back while that reply is still due.
    server.DelayAnswers(delay);
    AnswerAlert(answer);
    RunSeconds(1.5);
    server.DelayAnswers(0);
    return address;
  }

  static void Buy(int itemId) {
    // The balance must cover the price, or the dialog offers a top-up instead of the confirm
    // button that is pressed here.
    Dialog().Display(itemId);
    RunFrames(2);
    Press("confirm_button");
  }
  // And whatever a new VIP level shows after it.
  static void TakeAward() {
    AwaitShown("ZQ_NewGetAwardPanel");
    RunSeconds(1);
    Press("ZQ_NewGetAwardPanel/confirm_btn");
    RunSeconds(4);
    // A window left open here would lie over what the test presses next.
    if (Shows("ZQ_VipPanel")) Find("ZQ_VipPanel")->SetActive(false);
  }

  // Compares the account with both copies that the lobby keeps, the player's and the main bar's.
  // The values are compared unscaled, so both copies count points in hundredths too. The recharge
  // total is checked on the player alone.
  void ExpectLobbyAgrees() {
    const localserver::Account& account = user.account;
    EXPECT_EQ(Player().m_iQuibPoint(), account.points);
    EXPECT_EQ(Player().m_iMoney.gold, account.gold);
    EXPECT_EQ(Player().m_iIntegral(), account.gems);
    EXPECT_EQ(Player().m_iTotalInfullNum, account.rechargeTotal);
    const ZQ_LbPlayMainPanel& bar = *Mediator().PlayMainPanel();
    EXPECT_EQ(bar.m_iQuibPoint, account.points);
    EXPECT_EQ(bar.m_iMoneyNum, account.gold);
    EXPECT_EQ(bar.m_iGemNum, account.gems);
  }

  // Nothing that was under way goes on, and the lobby learns all anew.
  void KillAndRestart() {
    // The managers go first and the running requests after them, and then Init runs as in the
    // constructor. The server and its account are left as they are, as when a game is killed and
    // started again.
    ZQ_InfullManager::ReleaseInstance();
    ZQ_QuibPointManager::ReleaseInstance();
    InvokeHelper::inst()->StopAllRoutines();
    ZQ_InfullManager::GetInstance().Init();
    // With the old balance wiped, a match with the account afterwards proves that the login has
    // read it anew.
    Player().m_iQuibPoint(0);
    ZQ_GlobalData::g_bAuthenSuccess = false;
    EnterLobby();
  }
};

// Reads the code back with zbarimg, so the test checks what a phone would see and not just the
// string behind the picture. If the scanner prints nothing, the result is empty and the comparison
// fails.
std::string Scan(const Texture& picture) {
  const std::filesystem::path file = files::DataFolder() / "code.png";
  EXPECT_TRUE(files::Write(file, picture.EncodePng()));
  // pclose as the deleter ends the pipe and waits for the scanner on return.
  const std::unique_ptr<FILE, int (*)(FILE*)> scanner(
      popen(fmt::format("zbarimg -q --raw --nodbus '{}'", file.string()).c_str(), "r"), pclose);
  char line[512] = "";
  return std::string(str::Trim(fgets(line, sizeof line, scanner.get()) ? line : ""));
}

TEST_F(Paying, TheCodeLeadsToThePageAndThePaymentIsNoticed) {
  EnterLobby();
  LobbyWindow().OnInfull(kSixPoints);
  const std::string address = AwaitCode();
  RunSeconds(2);
  SavePicture("qr_code");
  EXPECT_EQ(TextOf("itemPrice_Label/content_Label"), "￥6");
  // The address is compared with the one in the drawn picture, which catches a code that is cut
  // off, blurred or drawn for another order.
  EXPECT_EQ(Scan(*ZQ_QRcodePanel::GetInstance()->m_qxQrCode->MainTexture()), address);
  Press("qxTab");
  Press("openPage_btn");
  EXPECT_THAT(openedPages, testing::ElementsAre(address));

  paying::PayAt(server, address);
  AwaitShown("ZQ_LbInfullPanel");
  RunSeconds(0.5);
  SavePicture("waiting");
  AwaitAlert("充值成功，获得6点券");
  EXPECT_EQ(user.account.points, 600);
  ExpectLobbyAgrees();
  // Neither the session's token nor the order's signature may reach the log. The signature is
  // taken as what follows "sign=" in the address, and at(1) throws if the address has none.
  EXPECT_FALSE(Logged(user.token));
  EXPECT_FALSE(Logged(str::Split(address, "sign=").at(1)));

  // An order that the game has seen paid isn't announced again.
  KillAndRestart();
  EXPECT_EQ(AlertText(), "");

  ZQ_QRcodePanel::GetInstance()->ShowPanel(kSixPoints, 0, "", "pelago://pay/7", {}, {});
  EXPECT_FALSE(Shows("openPage_btn")) << "no browser opens that";
}

TEST_F(Paying, AShortBalanceIsToppedUpAndThePurchaseGoesOn) {
  // 500 are 5 points. Two lots at 6 cost 12, so the label below must ask for 7 more.
  Grant(user.account, kPoints, 500);
  EnterLobby();
  const int64_t gold = user.account.gold;
  Dialog().Display(kGoldItem, 2);
  RunSeconds(0.5);
  SavePicture("top_up");
  EXPECT_THAT(TextOf("fillQuibPoint_label"), HasSubstr("还需7点券"));
  Press("recommendAmount_button");
  PayCode();
  TakeAward();
  EXPECT_GT(user.account.gold, gold);
  EXPECT_EQ(user.account.rechargeTotal, 1200);
  // The dialog lets go of its item when the purchase has ended. A later test uses the same value
  // to tell whether a purchase is over.
  EXPECT_EQ(Dialog().m_itemId, ZQ_QuibPointPanel::kNoItem);
  // The manager counts whole points here, while the account's total holds the same twelve as 1200.
  EXPECT_EQ(ZQ_QuibPointManager::GetInstance().m_iAfterTotalInfull, 12);
  EXPECT_TRUE(Shows("vip_lott_btn")) << "VIPs may draw";
  ExpectLobbyAgrees();
}

TEST_F(Paying, WhoeverHasTheMostGoldIsNotAskedToPayForMore) {
  EnterLobby();
  // One below the gold that is held, so the limit is already passed before anything is bought.
  ZQ_GlobalData::MAX_MONEY = user.account.gold - 1;
  // Both ways to pay must stop at the limit, before a code or the shop opens. Otherwise the player
  // would pay for gold that he can't receive.
  for (const char* way : {"recommendAmount_button", "otherAmount_button"}) {
    Dialog().Display(kGoldItem);
    RunFrames(2);
    Press(way);
    EXPECT_EQ(AlertText(), "您的金币已到上限");
    AnswerAlert();
    EXPECT_FALSE(Shows("ZQ_QRcodePanel")) << way;
    EXPECT_FALSE(Shows("ZQ_ShopPanel")) << way;
  }
}

TEST_F(Paying, GunsAndWingsAreEquippedAndRenewed) {
  localserver::Recharge(user.account, 1000);
  Grant(user.account, kPoints, 50000);
  EnterLobby();
  const auto gun = Tables::m_lisShopGunAttribute.front();
  const auto wing = Tables::m_lisShopGunBaseAttribute.front();
  // The order matters, as each renewal extends the item that the entry before it has bought. The
  // front entries of the two tables serve as samples.
  const std::pair<int, const char*> purchases[] = {{gun->iItemId, "充值成功，获得炮台"},
                                                   {gun->iRenewItemId, "有效期增加"},
                                                   {wing->iItemId, "充值成功，获得"},
                                                   {wing->iRenewItemId, "有效期增加"}};
  for (const auto& [item, text] : purchases) {
    Buy(item);
    AwaitAlert(text);
    // The replies are awaited before and after the alert is answered, so that no request of one
    // purchase is still open when the next begins.
    AwaitReplies();
    AnswerAlert();
    AwaitReplies();
  }
  EXPECT_EQ(localserver::Equipped(user.account, localserver::Weapon::kGun)->propId, gun->iGunId);
  EXPECT_EQ(localserver::Equipped(user.account, localserver::Weapon::kWing)->propId, wing->iGunId);
  // The client must hold the server's own expiry after the renewal, not one that it has reckoned
  // itself.
  EXPECT_EQ(Player().GetEquipmentByGunId(gun->iGunId)->iEndTimeStamp,
            localserver::FindWeapon(user.account, gun->iGunId)->expiresAt);
  ExpectLobbyAgrees();
}

TEST_F(Paying, TheDailyGiftOfAVipShowsAllThatItHolds) {
  constexpr int kDailyGiftOfVip9 = 9109;
  localserver::RechargeToVip(user.account, 9);
  Grant(user.account, kPoints, 100000);
  EnterLobby();
  // Closed so that it doesn't lie over the purchase.
  Mediator().VIPAwardPanel()->Hide();
  Buy(kDailyGiftOfVip9);
  AwaitShown("ZQ_NewGetAwardPanel");
  EXPECT_THAT(Mediator().GetAwardPanel()->m_awardIds, testing::ElementsAre(0, 1, 318, 319));
  TakeAward();

  EnterRoom();
  // The same gift again, now through the room's windows, where the cards must arrive in the
  // player's own counts.
  Buy(kDailyGiftOfVip9);
  TakeAward();
  RunSeconds(5);
  for (const int card : {318, 319}) EXPECT_EQ(Me().GetPropNum(card), user.account.PropCount(card));
  ExpectAgreement(5);
}

TEST_F(Paying, TheBestCouponIsOfferedAndOnlyThoseThatApply) {
  constexpr int kSmall = 7001, kLarge = 7002;
  // The small coupon takes 2 points off a price of at least 6, the large one 5 off at least 12.
  // Two gem items cost 12, so both apply and the large one is the better. One costs 6, which
  // leaves the small one.
  paying::AddCoupon(kSmall, 2, 6);
  paying::AddCoupon(kLarge, 5, 12);
  Grant(user.account, {{kPoints, 2000}, {kSmall, 1}, {kLarge, 3}});
  EnterLobby();
  Dialog().Display(kGemItem, 2);
  RunSeconds(0.5);
  SavePicture("coupons");
  EXPECT_EQ(Dialog().m_iCurSelectCouponId, kLarge);
  // Pressing the check of the coupon that is already chosen takes it off again, so the discount
  // falls to 0.
  Press("cou_item(Clone)/cou_check");
  EXPECT_EQ(Dialog().m_iCurSelectDisCount, 0);
  Press("cou_close_button");

  // The large ones are still in the list, but hidden.
  Dialog().Display(kGemItem);
  RunFrames(2);
  EXPECT_EQ(Dialog().m_iCurSelectCouponId, kSmall);
  Press("cou_confirm_button");
  RunSeconds(0.5);
  SavePicture("confirm");
  EXPECT_THAT(TextOf("describe_label"), HasSubstr("4点券"));
  // The label shows whole points: 2000 are 20, and 6 less the coupon's 2 leaves 4 to pay, so 16
  // remain. The account must then hold 1600.
  EXPECT_EQ(TextOf("quibPoint_label"), "(当前：20点券, 购买后剩余：16点券）");
  Press("confirm_button");
  TakeAward();
  EXPECT_EQ(user.account.points, 1600);
  // The one small coupon is used up with the purchase.
  EXPECT_EQ(Player().GetPropNum(kSmall), 0);
  ExpectLobbyAgrees();

  Dialog().Display(kGemItem, 2);
  // The coupons run out while the dialog is open, so the confirmation has to look at their time
  // again and can't rely on the choice made when it was displayed.
  for (const auto& coupon : Dialog().m_listCouponsInfo) coupon->lastTime = 1;
  RunSeconds(1.5);
  Press("cou_confirm_button");
  EXPECT_EQ(AlertText(), "当前优惠券已过期");
}

TEST_F(Paying, LotteryTicketsComeFromTheScripts) {
  constexpr int kItem = 30001;
  // The script's count reads the global "tickets" on each call, and the second script notes in
  // "offered" how many packs it was asked to show. Both globals are read and set from here.
  Content::Add("ZQ_SarvoCoinModel_bytes", R"(
      local Model = class "ZQ_SarvoCoinModel"
      function Model:GetSarvoCoinNum() return tickets end
      return Model)");
  Content::Add("ZQ_SarvoCoinGiftBuyPanel_bytes", "return { ShowWithNum = function(_, count) offered = count end }");
  EnterLobby();
  // A price of 60 against 100 tickets gives the 40 that the label must show as left.
  Tables::m_lisInfullSpeAttribute.push_back(
      std::make_shared<InfullAttribute>(InfullAttribute{.iPrice = 60, .iItemId = kItem}));
  const LuaState& lua = *LuaManager::GetInstance().LuaEnv();
  // GetPanel returns nil from here on, so no panel is found through it.
  lua.DoString("tickets = 100; WidgetManager.GetPanel = function() end");
  Dialog().Display(kItem);
  EXPECT_EQ(TextOf("quibPoint_label"), "(当前：100抽奖券, 兑换后剩余：40抽奖券）");
  // With too few tickets the dialog stays away and the scripts offer more. Having 30 leaves 30 to
  // get, which is 3 packs, and having 55 leaves 5, which is 1, so the count goes up in tens and is
  // rounded up.
  for (const auto& [tickets, offered] : {std::pair{30, 3}, {55, 1}}) {
    lua.Globals().Set("tickets", tickets);
    Dialog().Display(kItem);
    EXPECT_EQ(lua.Globals().Get("offered").As<int>(), offered);
    EXPECT_FALSE(Shows("ZQ_QuibPointPanel/mask"));
  }
}

// The cases run one after another in the same lobby, each with a new order. What one leaves behind
// would therefore show in the next.
TEST_F(Paying, NoMishapCreditsATopUpTwice) {
  struct Case {
    const char* mishap;
    std::function<void(const std::string& address)> play;  // from the moment that the code shows
    // What the account must gain, in hundredths: 600 for an order that was paid once, 0 for one
    // that wasn't.
    int points;
  };
  const auto pay = [&](const std::string& address) { paying::PayAt(server, address); };
  // Once the payment is seen, the code gives way to the window that checks the order, and the case
  // goes on from there.
  const auto payAndAwaitWindow = [&](const std::string& address) {
    pay(address);
    AwaitShown("ZQ_LbInfullPanel");
  };
  const Case cases[] = {
      {"closed unpaid",
       [&](auto&) {
         Press("ZQ_QRcodePanel/close_btn");
         AwaitAlert("充值失败");
         AnswerAlert("alert_cance_top_btn");
       },
       0},
      {"confirmed unpaid, and refreshed",
       [&](auto&) {
         // The player says that he has paid though he hasn't, so the window keeps checking until
         // its time is up, hence the longer wait.
         Press("confirm_Sprite");
         AwaitAlert("请点击“刷新”", 35);
         RunSeconds(0.5);
         Press("alert_cancel_btn");
         RunSeconds(1);
         EXPECT_FALSE(Shows("ZQ_LbInfullPanel"));
       },
       0},
      {"slow answers, so that polls overlap",
       [&](auto& address) {
         payAndAwaitWindow(address);
         // Longer than the pause between two checks, so several replies that say "paid" are due
         // together. They must credit the order once.
         server.DelayAnswers(3.5);
         RunSeconds(12);
       },
       600},
      {"the answer comes again",
       [&](auto& address) {
         pay(address);
         AwaitAlert("充值成功");
         // The first "paid" has been dealt with already, so this one has to go by without effect.
         LobbyWindow().HandleCheckOrderRes(kPaid);
       },
       600},
      {"the server is away for a while",
       [&](auto& address) {
         payAndAwaitWindow(address);
         server.Stop();
         // An error page instead of JSON must count as no answer. If it ended the checks, the
         // payment wouldn't be noticed once the server is back.
         LobbyWindow().HandleCheckOrderRes("<html>Bad Gateway</html>");
         RunSeconds(5);
         server.Start();
         AwaitAlert("充值成功");
       },
       600},
      {"a slow \"paid\" arrives after the refresh",
       [&](auto& address) {
         Press("ZQ_QRcodePanel/close_btn");
         AwaitAlert("请点击“刷新”");
         RunSeconds(0.5);
         // The delay holds back the check that is sent during the next 1.1 seconds. It is lifted
         // before the refresh, whose answer therefore overtakes the older one, which then arrives
         // within the 6 seconds.
         server.DelayAnswers(4);
         pay(address);
         RunSeconds(1.1);
         server.DelayAnswers(0);
         Press("alert_cancel_btn");
         RunSeconds(6);
       },
       600},
      {"killed unpaid",
       [&](auto&) {
         KillAndRestart();
         EXPECT_EQ(AlertText(), "");
       },
       0},
      {"killed before it has noticed",
       [&](auto& address) {
         pay(address);
         // Killed right after the payment, before a check has reported it. The next login has to
         // find the order and announce its points.
         KillAndRestart();
         AwaitAlert("已为您补发6点券");
       },
       600},
      {"killed while the server's \"paid\" is under way",
       [&](auto& address) {
         payAndAwaitWindow(address);
         server.DelayAnswers(5);
         // Time enough for a check to reach the server. Its answer is still held back when the
         // game is killed, so the client hasn't heard of the points.
         RunSeconds(1.5);
         server.DelayAnswers(0);
         KillAndRestart();
         RunSeconds(6);
       },
       600},
  };
  EnterLobby();
  for (const auto& [mishap, play, points] : cases) {
    SCOPED_TRACE(mishap);
    // The balance grows from case to case, so just the difference tells what this one has brought.
    const int before = user.account.points;
    LobbyWindow().OnInfull(kSixPoints);
    play(AwaitCode());
    // A case may end with a delay still set, as the one with overlapping polls does.
    server.DelayAnswers(0);
    RunSeconds(1);
    if (!AlertText().empty()) ZQ_AlertPanel::GetInstance()->Close();
    RunSeconds(1);
    EXPECT_EQ(user.account.points - before, points);
    // A mishap that left this false would keep the player from leaving the lobby.
    EXPECT_TRUE(Player().m_bCanCloseWindow);
    ExpectLobbyAgrees();
  }
}

TEST_F(Paying, NoMishapChargesOrDeliversAPurchaseTwice) {
  Grant(user.account, kPoints, 10000);
  EnterLobby();
  // Asks the server's own count, as the client's view may be wrong after a kill.
  const auto bought = [&] { return localserver::TimesBought(user.account, kGemItem); };

  // Killed after each frame of a purchase in turn, until it has had time to end.
  bool hasEnded = false;
  // Frame counts rise from 0, so the kill falls before the order, between its steps and at last
  // after its end. The limit of ten stops the loop if the dialog never lets go of its item.
  for (int frames = 0; !hasEnded; ++frames) {
    SCOPED_TRACE(frames);
    ASSERT_LT(frames, 10);
    const int before = bought();
    Dialog().Display(kGemItem);
    Dialog().ConfirmToBuy();
    RunFrames(frames);
    // Read before the restart, so that it tells how far the purchase itself had come.
    hasEnded = Dialog().m_itemId == ZQ_QuibPointPanel::kNoItem;
    KillAndRestart();
    // None is allowed too, as an early kill may come before the order has gone out.
    EXPECT_LE(bought() - before, 1);
    // Ties the charge to the deliveries over all rounds so far: after three purchases, for
    // example, 10000 - 1800 = 8200 must be left. A charge without goods or goods without a charge
    // breaks it.
    EXPECT_EQ(user.account.points, 10000 - 600 * bought());
    ExpectLobbyAgrees();
  }

  int before = bought();
  server.DelayAnswers(3);
  Buy(kGemItem);
  RunSeconds(2);
  EXPECT_TRUE(Shows("ZQ_SimpleTipsPanel"));
  // Goes round the dialog and straight to the manager, which must itself refuse a second purchase
  // while the first waits for its reply.
  ZQ_QuibPointManager::GetInstance().BuyItemWithQuibPoint(kGemItem, {});
  EXPECT_THAT(AlertText(), HasSubstr("上一笔购买正在处理"));
  AnswerAlert();
  server.DelayAnswers(0);
  TakeAward();
  EXPECT_EQ(bought(), before + 1);
  EXPECT_FALSE(Shows("ZQ_SimpleTipsPanel"));
  ExpectLobbyAgrees();

  before = bought();
  server.Stop();
  Buy(kGemItem);
  EXPECT_TRUE(RunUntil([] { return !AlertText().empty(); }));
  // The server is back before the alert is answered, so an order that was sent again on the answer
  // would show in the count.
  server.Start();
  AnswerAlert();
  EXPECT_EQ(bought(), before);

  Buy(kGemItem);
  TakeAward();
  // A confirmation without an open purchase must do nothing, neither charge again nor show the
  // award a second time.
  ZQ_QuibPointManager::GetInstance().ConfirmBuyItemByQuibPoint();
  RunSeconds(2);
  EXPECT_EQ(bought(), before + 1);
  EXPECT_FALSE(Shows("ZQ_NewGetAwardPanel"));
  ExpectLobbyAgrees();
}

TEST_F(Paying, WhatAnUnansweredConfirmationHasBoughtComesByItself) {
  Grant(user.account, kPoints, 10000);
  // The order goes out with a latency of one second. What is sent after it meets 1000, so the
  // confirmation reaches the server but its answer doesn't come in time. The purchase has then
  // been made, and its goods must arrive once the alert is answered.
  const auto buyUnanswered = [&] {
    WebRequest::SetLatency(1);
    Buy(kGemItem);
    RunSeconds(0.5);
    WebRequest::SetLatency(1000);  // of what follows the order
    RunSeconds(1);
    WebRequest::SetLatency(0);
    AwaitAlert("购买可能已经成功", 30);
    AnswerAlert();
    TakeAward();
  };
  // Here the confirmation doesn't reach the server at all. The client can't tell the two cases
  // apart and shows the same text, but no goods may follow.
  const auto buyUnheard = [&] {
    Buy(kGemItem);
    AwaitAlert("购买可能已经成功");
    AnswerAlert();
    RunSeconds(2);
    EXPECT_EQ(AlertText(), "");
    EXPECT_FALSE(Shows("ZQ_NewGetAwardPanel"));
  };
  EnterLobby();
  buyUnanswered();
  ExpectLobbyAgrees();
  EnterRoom();
  buyUnanswered();
  ExpectAgreement(5);

  // Sends the confirmation to a port where the test server doesn't listen. This holds for the rest
  // of the test, in the room and in the lobby.
  LuaManager::GetInstance().LuaEnv()->DoString(
      "ReplaceMethod(ZQ_QuibPointManager, 'GetConfirmReqStr', function() return 'http://127.0.0.1:1/' end)");
  buyUnheard();
  // A purchase that fails must let the gun fire again as well.
  EXPECT_FALSE(Me().m_bIsPauseFire);
  EXPECT_EQ(Me().m_iQuibPoint(), user.account.points);
  LeaveRoom();
  buyUnheard();
  ExpectLobbyAgrees();
  // One in the lobby and one in the room. The two whose confirmation went astray don't count.
  EXPECT_EQ(localserver::TimesBought(user.account, kGemItem), 2);
}

TEST_F(Paying, WhenTheQuestionForBoughtGoodsIsLostThePlayerMayAskAgain) {
  Grant(user.account, kPoints, 10000);
  EnterLobby();
  const int gems = user.account.gems;
  server.DelayAnswers(1);
  Buy(kGemItem);
  RunSeconds(1.5);
  // By now the order and its confirmation have got through, each with a second's delay. What
  // remains is the question for the goods, which is now held up, so the alert can say for certain
  // that the purchase has succeeded.
  server.DelayAnswers(1000);
  AwaitAlert("购买已经成功", 30);
  // The default answer asks for the goods once more, which fails again and brings the second
  // alert. The top button then ends the asking.
  AnswerAlert();
  AwaitAlert("购买已经成功", 30);
  AnswerAlert("alert_cance_top_btn");
  RunSeconds(2);
  EXPECT_EQ(AlertText(), "");
  server.DelayAnswers(0);
  // Asked anew without a new purchase, the server still hands over the goods.
  ZQ_QuibPointManager::GetInstance().SendCheckInfullReq();
  TakeAward();
  EXPECT_GT(user.account.gems, gems);
  ExpectLobbyAgrees();
}

TEST_F(Paying, WhileTheBalanceIsReadAgainNoFailureIsOffered) {
  // The refresh is answered after 3 seconds, but CloseUnpaid returns after 1.5. No alert may show
  // in between, as it isn't known yet whether the points have come.
  const auto refresh = [&](OrderCheckWindow& window) {
    CloseUnpaid(window, "alert_cancel_btn", 3);
    EXPECT_EQ(AlertText(), "");
    AwaitAlert("充值失败");
    AnswerAlert();
  };
  EnterLobby();
  refresh(LobbyWindow());
  EnterRoom();
  refresh(RoomWindow());
  EXPECT_FALSE(Me().m_bIsPauseFire);
}

TEST_F(Paying, WhatIsPaidForAfterTheWindowHasClosedIsThereWhenTheShopOpens) {
  const auto payLate = [&](OrderCheckWindow& window) {
    // CloseUnpaid runs first, as it is the argument, so the payment comes when no window checks
    // the order any more.
    paying::PayAt(server, CloseUnpaid(window));
    // Opening the shop asks for the points of earlier orders.
    ZQ_ShopPanel::GetInstance()->Display(true);
    AwaitAlert("获得6点券");
    AnswerAlert();
    ZQ_ShopPanel::GetInstance()->SetVisible(false);
    RunSeconds(1);
  };
  EnterLobby();
  payLate(LobbyWindow());
  EXPECT_EQ(user.account.points, 600);
  ExpectLobbyAgrees();
  KillAndRestart();
  EXPECT_EQ(AlertText(), "") << "it isn't announced again";
  EnterRoom();
  payLate(RoomWindow());
  // The 6 points from the lobby and the 6 from here, in hundredths.
  EXPECT_EQ(Me().m_iQuibPoint(), 1200);
}

TEST_F(Paying, PointsThatARefreshHasBroughtAreNotAnnouncedAtTheNextLogin) {
  EnterLobby();
  LobbyWindow().OnInfull(kSixPoints);
  const std::string address = AwaitCode();
  Press("ZQ_QRcodePanel/close_btn");
  AwaitAlert("请点击“刷新”");
  RunSeconds(0.5);
  // Paid just before the refresh is pressed, so that the refresh is what brings the points. The
  // order must then count as settled, or the next login would announce it.
  paying::PayAt(server, address);
  Press("alert_cancel_btn");
  RunSeconds(1);
  EXPECT_EQ(Player().m_iQuibPoint(), 600);
  KillAndRestart();
  EXPECT_EQ(AlertText(), "");
}

TEST_F(Paying, PointsThatComeWhileARefreshIsOfferedAreNoFailure) {
  const auto payLate = [&](OrderCheckWindow& window) {
    window.OnInfull(kSixPoints);
    const std::string address = AwaitCode();
    Press("ZQ_QRcodePanel/close_btn");
    AwaitAlert("请点击“刷新”");
    paying::PayAt(server, address);
    // An empty address means that the window has stopped checking the order because it has seen
    // the payment. The alert is still open, and its refresh must not turn a settled order into a
    // failure.
    EXPECT_TRUE(RunUntil([&] { return window.m_checkOrderUrl.empty(); }));
    RunSeconds(0.5);
    Press("alert_cancel_btn");
    RunSeconds(1);
    EXPECT_EQ(AlertText(), "");
  };
  EnterLobby();
  payLate(LobbyWindow());
  EnterRoom();
  payLate(RoomWindow());
}

TEST_F(Paying, NobodyPaysAgainForPointsThatHeHasPaidForLate) {
  const auto payLate = [&](OrderCheckWindow& window) {
    const int points = user.account.points;
    paying::PayAt(server, CloseUnpaid(window));
    // Asks for one item more than the balance pays for. With 0 points that is 1 item for 6, and in
    // the room, with 1200, it is 3 for 18. The late 6 points fill the gap exactly, so the confirm
    // button shows and 0 would remain.
    Dialog().Display(kGemItem, points / 600 + 1);
    AwaitAlert("获得6点券");
    AnswerAlert();
    EXPECT_TRUE(Shows("confirm_button"));
    EXPECT_THAT(TextOf("quibPoint_label"), HasSubstr("购买后剩余：0点券"));
    // Closed without buying, so both late payments are still in the balance at the end.
    Press("buynode/close_button");
    RunSeconds(1);

    paying::PayAt(server, CloseUnpaid(window));
    // A new top-up asks for the earlier order first. As its points arrive, the player is told of
    // them and no new code is shown.
    window.OnInfull(kSixPoints);
    AwaitAlert("获得6点券");
    AnswerAlert();
    EXPECT_FALSE(Shows("ZQ_QRcodePanel"));
    EXPECT_EQ(user.account.points, points + 1200);
  };
  EnterLobby();
  payLate(LobbyWindow());
  ExpectLobbyAgrees();
  EnterRoom();
  payLate(RoomWindow());
  EXPECT_EQ(Me().m_iQuibPoint(), user.account.points);
}

TEST_F(Paying, APurchaseGoesOnWhenTheAccountHasBeenCertifiedAndToppedUp) {
  EnterLobby();
  // Leaves a top-up for the gold item waiting at the alert, which shows as long as canInfull is 0.
  const auto askForGold = [&](const char* answer) {
    ZQ_GlobalData::canInfull = 0;
    Dialog().Display(kGoldItem);
    RunFrames(2);
    Press("recommendAmount_button");
    AwaitAlert("完善账号资料");
    AnswerAlert(answer);
  };
  const auto certifyAndPay = [&] {
    ZQ_GlobalData::canInfull = 1;
    // Takes the waiting top-up up again where the alert had stopped it.
    Mediator().ResumeRechargeAfterCertification();
    PayCode();
  };
  const int64_t gold = user.account.gold;
  askForGold("alert_confirm_btn");
  certifyAndPay();
  TakeAward();
  EXPECT_GT(user.account.gold, gold);

  askForGold("alert_cance_top_btn");
  // Displaying another item and closing the dialog drops the waiting purchase. The top-up still
  // goes on, but its points stay in the balance.
  Dialog().Display(kGemItem);
  Dialog().Hide();
  certifyAndPay();
  AwaitAlert("获得6点券");  // and nothing is bought that was only looked at
  ExpectLobbyAgrees();
}

TEST_F(Paying, NobodyLeavesTheLobbyWhileHisPurchaseIsUnderWay) {
  Grant(user.account, kPoints, 10000);
  EnterLobby();
  server.DelayAnswers(1);
  Buy(kGemItem);
  // The looks span 1.5 seconds while each answer takes one, so they also fall between the steps of
  // the purchase. The button must not come free there.
  for (int look = 0; look < 15; ++look) {
    EXPECT_FALSE(CanPress("start_btn")) << look;
    RunSeconds(0.1);
  }
  TakeAward();
  EXPECT_TRUE(CanPress("start_btn"));

  // With an earlier order, a top-up begins with the question for its points.
  server.DelayAnswers(0);
  // Leaves an unpaid order behind for the next top-up to ask about.
  CloseUnpaid(LobbyWindow());
  server.DelayAnswers(1);
  LobbyWindow().OnInfull(kSixPoints);
  // Looks until the code shows, for three seconds at most.
  for (int look = 0; !Shows("ZQ_QRcodePanel") && look < 30; ++look) {
    EXPECT_FALSE(CanPress("start_btn")) << look;
    RunSeconds(0.1);
  }
  Press("ZQ_QRcodePanel/close_btn");
  AwaitAlert("请点击“刷新”");
  AnswerAlert("alert_cance_top_btn");

  LobbyWindow().OnInfull(kSixPoints);
  // The room is entered while the question for the earlier order is still unanswered. Its reply
  // must not open a code that belongs to the lobby's window.
  EnterRoom();
  RunSeconds(3);
  EXPECT_FALSE(Shows("ZQ_QRcodePanel")) << "nobody would notice its payment";
}

TEST_F(Paying, ACallbackThatFailsLeavesNoCover) {
  EnterLobby();
  server.Stop();
  const auto fail = [](const std::string&) { throw std::runtime_error("broken"); };
  // The purchase fails because the server is down, and the failure callback throws in turn. The
  // cover has to go even so, and the exception must end up among the errors.
  ZQ_QuibPointManager::GetInstance().BuyItemWithQuibPointForce(kGemItem, {}, fail, false, 1);
  RunSeconds(1);
  EXPECT_FALSE(Shows("ZQ_SimpleTipsPanel"));
  EXPECT_THAT(TakeErrors(), testing::ElementsAre(HasSubstr("broken")));
}

TEST_F(Paying, RefusalsAreToldAndLeaveTheLobbyFree) {
  EnterLobby();
  const auto expectRefusal = [&](int item, const char* text) {
    LobbyWindow().OnInfull(item);
    AwaitAlert(text);
    // A refusal has to release the lobby again, or its buttons would stay blocked.
    EXPECT_TRUE(Player().m_bCanCloseWindow) << text;
    EXPECT_FALSE(Shows("ZQ_QRcodePanel")) << text;
    ZQ_AlertPanel::GetInstance()->Close();
    RunSeconds(1);
  };
  expectRefusal(99999, "该商品暂未出售");
  // The limits stay set from one case to the next. The last one still meets the daily limit, and
  // its text shows that the account's data are checked before it.
  Player().m_iTotalInfullNumYuan = Tables::g_MaxInfullNumOneDay;
  expectRefusal(kSixPoints, "今日充值已经达到上限");
  ZQ_GlobalData::MAX_MONEY = user.account.gold - 1;
  expectRefusal(kGoldItem, "您的金币已到上限");
  ZQ_GlobalData::canInfull = 0;
  expectRefusal(kSixPoints, "完善账号资料");

  std::string refusal;
  // With no points the purchase is refused through the callback alone, without an alert.
  ZQ_QuibPointManager::GetInstance().BuyItemWithQuibPointForce(
      kGemItem, {}, [&](const std::string& text) { refusal = text; }, true, 1);
  RunSeconds(1);
  EXPECT_EQ(refusal, "点券不足");
  EXPECT_EQ(AlertText(), "");
  EXPECT_EQ(TakeErrors().size(), 1u);
}

TEST_F(Paying, AnEarlierOrderIsCheckedByItsBalance) {
  EnterLobby();
  LobbyWindow().OnInfull(kSixPoints);
  const std::string address = AwaitCode();
  // Read before the restart, which releases the manager that holds it.
  const std::string order = ZQ_InfullManager::GetInstance().GetOrderNoToCheck();
  KillAndRestart();
  paying::PayAt(server, address);
  LobbyWindow().ReInfull(20, order);
  RunSeconds(3);
  EXPECT_EQ(user.account.points, 600);
  ExpectLobbyAgrees();

  // The balance in a recharge's check stands behind a list, and a cut reply holds none.
  const Bytes check = XConvert::ToByte(CheckInfullResDef{}, std::vector<int32_t>{1, 7, 7, 0, 900});
  BeforeLobby::Receive(ZQ_LbMsgType::CHECK_INFULL, Bytes(check.begin(), check.end() - 4));
  EXPECT_EQ(Player().m_iQuibPoint(), 600);
  // Takes the errors that the cut reply leaves.
  TakeErrors();
  BeforeLobby::Receive(ZQ_LbMsgType::CHECK_INFULL, check);
  EXPECT_EQ(Mediator().PlayMainPanel()->m_iQuibPoint, 900);
}

TEST_F(Paying, PropsAreBoughtOnlyWithTheMeansForThem) {
  constexpr int kLock = 310;
  EnterLobby();
  ZQ_GlobalData::CLIENT_BET = 0;  // as a login without that factor leaves it
  // The gun's minimum is just met and the gold's is one above what is held, so a payment in gold
  // is what fails.
  Tables::m_iShopBuyItemMinGunBet = user.account.gunBet;
  Tables::m_iShopBuyItemMinGemNum = 10;
  Tables::m_iShopBuyItemMinGoldNum = user.account.gold + 1;
  // Each row holds the count, the price in gems, the price in gold and the expected text. The
  // third is short of gems as well, and its text shows that the gold is looked at first.
  const std::tuple<int, int, int, const char*> cases[] = {
      {ZQ_PropManage::GetPropMaxNum(kLock) + 1, 1, 0, "该道具数目已超过上限"},
      {1, user.account.gems + 1, 0, "钻石数量不足，请前往补充"},
      {1, user.account.gems + 1, 1, "您的金币最少需要"},
  };
  for (const auto& [count, gems, gold, text] : cases) {
    Mediator().onBuyItem(0, kLock, count, gems, gold);
    EXPECT_THAT(AlertText(), HasSubstr(text));
    // A refusal must come before a request is sent.
    EXPECT_FALSE(ZQ_LbHttpMsgReq::IsAnyPending());
    ZQ_AlertPanel::GetInstance()->Close();
    RunSeconds(1);
  }
  // Exactly the gems that are held are enough, so here the request does go out.
  Mediator().onBuyItem(0, kLock, 1, user.account.gems, 0);
  EXPECT_TRUE(ZQ_LbHttpMsgReq::IsAnyPending());
}

TEST_F(Paying, ACardGamesWindowAsksTheGameUntilItReportsOrTimeIsUp) {
  EnterLobby();
  InfullRequestManager& game = InfullRequestManager::GetInstance();
  // Counts how often the window asks the game for the account, and how often it reports that it
  // has closed.
  int asked = 0, closed = 0;
  game.SetRequireAccountInfoFunc([&] { ++asked; });
  game.SetInfullCloseFuc([&] { ++closed; });
  ZQ_InfullCommonPanel::GetInstance()->OnInfull(kSixPoints);
  AwaitCode();
  Press("ZQ_QRcodePanel/close_btn");
  AwaitAlert("充值失败，请重新登录游戏核对信息");
  AnswerAlert();
  // Without a report from the game the window asks four times, gives up and closes once.
  EXPECT_EQ(asked, 4);
  EXPECT_EQ(closed, 1);

  ZQ_InfullCommonPanel::GetInstance()->OnInfull(kSixPoints);
  PayCode();
  // Wait until the new window has begun to ask, so that the report answers this order.
  ASSERT_TRUE(RunUntil([&] { return asked > 4; }));
  game.OnInfullSuccess({.iInfullNum = 6});
  EXPECT_THAT(AlertText(), HasSubstr("充值成功，获得6点券\n充值用户ID："));
  EXPECT_FALSE(ZQ_InfullCommonPanel::CheckIsActive());
  RunSeconds(0.5);
  EXPECT_EQ(Player().m_iQuibPoint(), 600);
  AnswerAlert();

  ZQ_InfullCommonPanel::GetInstance()->OnInfull(kSixPoints);
  // Makes this top-up go straight on to a purchase when its points have come.
  ZQ_InfullCommonPanel::GetInstance()->m_delOnQuibPointInfullSuccess = [] {
    ZQ_QuibPointManager::GetInstance().BuyItemWithQuibPoint(kGoldItem, nullptr);
  };
  PayCode();
  AwaitShown("ZQ_InfullCommonPanel");
  server.DelayAnswers(8);
  // The report comes twice while the purchase is under way, and the second must not disturb it.
  for (int answer = 0; answer < 2; ++answer) game.OnInfullSuccess({.iInfullNum = 12});
  EXPECT_EQ(TextOf("ZQ_InfullCommonPanel/wait_lab"), "") << "the purchase has a text of its own";
  // With answers 8 seconds late the purchase outlasts the time a payment is given, so the window's
  // time limit must have ended when the points came.
  RunSeconds(20);
  EXPECT_EQ(AlertText(), "") << "the points are being spent, which takes longer than a payment may";
}

TEST_F(Paying, InARoomTheGunRestsWhilePointsAndGoodsAreBought) {
  EnterRoom();
  Dialog().Display(kGoldItem);
  RunFrames(2);
  Press("recommendAmount_button");
  PayCode();
  AwaitShown("ZQ_InfullPanel");
  EXPECT_TRUE(Me().m_bIsPauseFire);
  ASSERT_TRUE(RunUntil([] { return ZQ_QuibPointManager::GetInstance().IsBuying(); }));
  EXPECT_EQ(TextOf("ZQ_InfullPanel/wait_lab"), "") << "the purchase has a text of its own";
  EXPECT_FALSE(Shows("ZQ_InfullPanel/count_lab"));
  server.DelayAnswers(2.5);
  // Checked frame by frame, as a gap of a single frame between top-up, order and goods would let
  // the gun fire.
  for (; ZQ_QuibPointManager::GetInstance().IsBuying(); RunFrames())
    ASSERT_TRUE(Shows("ZQ_InfullPanel") && Me().m_bIsPauseFire);
  server.DelayAnswers(0);
  TakeAward();
  EXPECT_FALSE(Me().m_bIsPauseFire);
  EXPECT_EQ(user.account.rechargeTotal, 600);
  ExpectAgreement(5);

  // An order that fails at once isn't asked about by the next purchase, whose account comes more than once.
  Grant(user.account, kPoints, 600);
  // Grant changes the server's account alone, so the room's copy is set to match by hand.
  Me().m_iQuibPoint(600);
  RoomWindow().OnInfull(kSixPoints);
  AwaitCode();
  // Replaces what closing the code would do, so that the order fails at once and no check begins.
  ZQ_QRcodePanel::GetInstance()->m_infullCallBack = [](auto&) { RoomWindow().HandleWebClose("spefail"); };
  Press("ZQ_QRcodePanel/close_btn");
  EXPECT_FALSE(Shows("ZQ_InfullPanel"));
  const int gems = user.account.gems;
  Buy(kGemItem);
  server.DelayAnswers(2.5);
  for (; ZQ_QuibPointManager::GetInstance().IsBuying(); RunFrames()) ASSERT_TRUE(Me().m_bIsPauseFire);
  RunSeconds(1);
  server.DelayAnswers(0);
  TakeAward();
  EXPECT_GT(user.account.gems, gems);
  EXPECT_EQ(Me().m_iQuibPoint(), 0);
  ExpectAgreement(5);
  LeaveRoom();
  ExpectLobbyAgrees();
}

TEST_F(Paying, InARoomAPurchaseThatIsRefusedAfterItsTopUpLeavesNoCover) {
  EnterRoom();
  Dialog().Display(kGoldItem);
  RunFrames(2);
  Press("recommendAmount_button");
  AwaitCode();
  // Raised after the dialog has let the purchase through and before the payment, so the limit is
  // met when the purchase follows its top-up. Half of the maximum leaves room for adding to it.
  Me().SetRealGold(INT64_MAX / 2);
  PayCode();
  AwaitAlert("金币");
  RunSeconds(0.2);
  EXPECT_FALSE(Shows("ZQ_InfullPanel"));
  EXPECT_FALSE(Me().m_bIsPauseFire);
}

TEST_F(Paying, InARoomTheDiamondOfTheLastHitIsPaidOnce) {
  constexpr int kAwardFish = 49;
  EnterRoom();
  const Ref<IFishEntity> fish = Spawn(kAwardFish);
  const int gems = user.account.gems;
  // Makes the fish drop its diamond for certain.
  server.chance.Of("drops").Force({1});
  Me().m_iQuibPoint(user.account.points + 600);  // which the purchase has cost
  // Sets off the request for the account. The hit comes before its reply, so the diamond could be
  // counted from the hit and again from the account.
  RoomWindow().OnQuibPointBuyItemSuccess();
  Kill(fish);
  ASSERT_EQ(user.account.gems, gems + 1);
  RunSeconds(5);
  ExpectAgreement();
}

TEST_F(Paying, InARoomAGunWorksFromItsPurchaseOn) {
  constexpr int kDoublingGun = 1420;
  user.account.gunBet = 100;
  Grant(user.account, kPoints, 50000);
  EnterRoom();
  Buy(Tables::GetShopGunAttriByGunID(kDoublingGun)->iItemId);
  AwaitAlert("充值成功，获得炮台");
  // The gun doubles the bet of 100. Checked while the alert is still open, as the effect must not
  // wait for its answer.
  EXPECT_EQ(Me().m_iCurMaxBetValue(), 200u);
  AnswerAlert();
}

TEST_F(Paying, InARoomBoughtGoldShowsTheBonusThatItHasGot) {
  constexpr int kBonusGun = 1302;
  Grant(user.account, {{kPoints, 10000}, {kBonusGun, 1}});
  EnterRoom();
  Buy(ZQ_PropManage::g_iMonthCardPackage);
  AwaitShown("ZQ_NewGetAwardPanel");
  EXPECT_THAT(TextOf("lab_showText"), HasSubstr("2%"));
  TakeAward();
  ExpectAgreement(5);
}

TEST_F(Paying, TheGunThatAPurchaseBringsHasNotRaisedItsGold) {
  constexpr int kBonusGun = 1203;  // of VIP 8
  Grant(user.account, kPoints, 10000);
  for (const int item : {kGoldItem, ZQ_PropManage::g_iMonthCardPackage}) {
    // The 600 of the gold item lift this to 300'100, so the purchase itself reaches VIP 8 and
    // brings the gun. The gun's bonus wasn't there when the gold was counted, so no bonus text may
    // show.
    user.account.rechargeTotal = 299'500;
    // The first round has brought the gun, which would really raise the gold of the second.
    std::erase_if(user.account.weapons, [](const auto& gun) { return gun.propId == kBonusGun; });
    EnterLobby();
    Buy(item);
    AwaitShown("ZQ_NewGetAwardPanel");
    EXPECT_FALSE(Shows("showText")) << TextOf("lab_showText");
    TakeAward();
  }
}

TEST_F(Paying, TheOpenCardShowsTheMonthThatHasBeenBoughtOverIt) {
  Grant(user.account, kPoints, 10000);
  EnterLobby();
  // Opened before the purchase, so the card has to update its days while it stays open.
  Press("player_spr");
  RunSeconds(1);
  Buy(ZQ_PropManage::g_iMonthCardPackage);
  TakeAward();
  EXPECT_EQ(Mediator().InformationPanel()->time_lab->Text(), "30 天");
}

TEST_F(Paying, APowerRoomsGunIsStillWornAfterAPurchase) {
  user.account.gunBet = 1000;
  Grant(user.account, {{kPoints, 600}, {localserver::kEnergy, 1'000'000}});
  EnterRoom(ROOM_PARTY);
  Buy(kGemItem);
  TakeAward();
  // The account that comes after a purchase carries the player's own weapons, which must not
  // replace the gun that this room gives.
  EXPECT_EQ(Me().m_equipmentWeapons.front().sPropID, rules::kPowerRoomGun);
}

TEST_F(Paying, ACouponThatIsBoughtInARoomIsUsedThereAndAnExpiredDiscountIsNot) {
  constexpr int kPackWithCoupon = 10004, kCoupon = 488, kThirtyPoints = 512;
  constexpr int kDiscountCard = ZQ_PropManage::m_sc_i2GoldAristocraticCardID;
  Grant(user.account, {{kPoints, 10000}, {kDiscountCard, 1}});
  // The card is still held but long past its time, so holding it alone must not give the discount.
  user.account.props.at(kDiscountCard).expiresAt = 1;
  EnterRoom();
  ZQ_AristocraticGiftPanel::GetInstance()->Display(0, 0, {}, true);
  EXPECT_FALSE(ZQ_AristocraticGiftPanel::GetInstance()->m_bHasDiscount);

  ZQ_FirstChargePanel& packs = *ZQ_FirstChargePanel::GetInstance();
  packs.FetchGifts({});
  // OfferGift is called when the gifts have arrived, as the list is empty until then.
  ASSERT_TRUE(RunUntil([&] { return !packs.gifts.empty(); }));
  packs.OfferGift(kPackWithCoupon, {});
  RunFrames(2);
  Press("confirm_button");
  TakeAward();
  Dialog().Display(kThirtyPoints);
  // The coupon has come with the pack just bought, and the room must know of it without being
  // entered again.
  EXPECT_EQ(Dialog().m_iCurSelectCouponId, kCoupon);
  ExpectAgreement();
}

TEST_F(Paying, InARoomAnotherSeatsPurchaseIsCountedOnce) {
  EnterRoom();
  localserver::Player& bob = SeatCompanion("bob");
  // Goes into the account behind the room's back, so the others learn of it from the account
  // request alone.
  Grant(bob.account, {{localserver::kGold, 60000}, {localserver::kGems, 60}});
  // The second request brings the same totals again. A client that added them instead of taking
  // them over would count the 60000 gold twice.
  for (int again = 0; again < 2; ++again) {
    localserver::RoomHandlers::Handle(ZQ_GameMsgType::ASK_ACCOUNT_INFO_REQ, bob, XConvert::ToByte(AskAccountInfoReq{}));
    RunSeconds(1);
  }
  ExpectAgreement(bob, 3);
}

TEST_F(Paying, InARoomARewardIsWaitedForAndNeverHoldsTheGunForGood) {
  EnterRoom();
  int rewards = 0;
  RoomWindow().OnRewardSuccess([&] { ++rewards; });
  EXPECT_TRUE(Me().m_bIsPauseFire);
  RunSeconds(1);
  EXPECT_EQ(rewards, 1);

  // Longer than the window waits for a reward, so it gives up while the reply is still due.
  server.DelayAnswers(7);
  RoomWindow().OnRewardSuccess([&] { ++rewards; });
  AwaitAlert("奖励领取失败，请重新登录");
  EXPECT_FALSE(Me().m_bIsPauseFire);
  // No timer may be left, or it would report the failure again.
  EXPECT_EQ(RoomWindow().syncPropFailEventId, 0);

  AnswerAlert();

  // Each refusal is asked again, up to ten requests.
  RoomWindow().SyncWeaponUnLock();
  // Nine refusals are each followed by another request and stay silent. The tenth falls on the
  // last request and is told.
  for (int refusal = 1; refusal < 10; ++refusal) RoomWindow().redisWeaponUnlock(7, "");
  EXPECT_EQ(AlertText(), "");
  RoomWindow().redisWeaponUnlock(7, "");
  EXPECT_THAT(AlertText(), HasSubstr("武器解锁同步失败7，"));

  const uint32_t bet = Me().m_iCurMaxBetValue();
  // The reply holds totals, and the window keeps what was gained: nothing for the first prop and 2
  // for the second, 310. The bet in the reply must not change the gun's limit.
  RoomWindow().onGetPropSync({.propNums = {0, Me().GetPropNum(310) + 2}, .curBet = 100000});
  EXPECT_THAT(RoomWindow().listPropIds, testing::ElementsAre(310));
  EXPECT_THAT(RoomWindow().listPropNums, testing::ElementsAre(2));
  EXPECT_EQ(Me().m_iCurMaxBetValue(), bet);
}

TEST_F(Paying, InARoomAPurchaseWhoseGoodsAreLateIsNotCalledAFailure) {
  EnterRoom();
  // Later than the window waits, so the goods can't arrive in time. The points are spent by then,
  // and the text must warn against buying again.
  server.DelayAnswers(60);
  RoomWindow().OnQuibPointBuyItemSuccess();
  EXPECT_TRUE(Me().m_bIsPauseFire);
  AwaitAlert("不要重复购买", 40);
  AnswerAlert();
  EXPECT_FALSE(Me().m_bIsPauseFire);
}

// Cut to 32 bits, this value would become 0 and the award would seem empty. The operand is 64 bits
// wide because shifting an int by 32 is undefined.
TEST(PaymentAwards, GoldBeyond32BitsIsClamped) { EXPECT_EQ(payments::AwardCount(int64_t{1} << 32), INT32_MAX); }

}  // namespace
