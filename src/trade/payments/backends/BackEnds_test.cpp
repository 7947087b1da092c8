// The phones' back-ends, against a host layer and a pay server that only do as they are told.
#include <mutex>
#include <nlohmann/json.hpp>

#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/prefs/ZQ_PlayerPrefs.h"
#include "engine/core/Strings.h"
#include "engine/host/Host.h"
#include "engine/host/Settings.h"
#include "engine/scene/Scene.h"
#include "testing/InLobby.h"
#include "testing/TestWebServer.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/payments/backends/ZQ_CommSdkInfull.h"
#include "trade/payments/backends/ZQ_ConvellSdkInfull.h"
#include "trade/payments/backends/ZQ_PppyPanel.h"
#include "trade/payments/backends/ZQ_SelfRunInfull.h"
#include "trade/payments/points/ZQ_QuibPointManager.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::EndsWith;
using testing::HasSubstr;
using testing::IsEmpty;
using Run = CenterServerManage;

constexpr int kItem = 12201;
constexpr int kChannelAgent = 300;
// Lies above both channel ranges, so it leads to the self-run back-end.
constexpr int kOwnAgent = 2000090;
// The openid contains "|" and "&" on purpose: the first separates the parts of a channel order and
// the second the parameters of an address, so a missing encoding would show.
constexpr const char* kChannelLogin = R"({"ret":"success","openid":"o|&","uid":"u","session":"the-session"})";

// The fixture stands in for both sides of a back-end. Calls to the host are recorded by method in
// `calls`, web requests by path in `targets`, and what the waiting window would be told in
// `heard`. A test sets the replies, picks a back-end with `Choose`, and then pays or lets the host
// speak.
class BackEnds : public BeforeLobby {
 protected:
  BackEnds() {
    // Payment by QR code would win over all other back-ends, so it has to be off for these tests.
    Settings::Set("pay_by_qr_code", "0");
    for (const char* key :
         {"pelago_partner_a", "pelago_partner_b", "lumio_appid", "channel_lumio_appid", "lumio_appsecret"}) {
      // Each account value names its own key. An order therefore shows which account it used, and
      // one search for "secret-" finds any of them in the log.
      Settings::Set(key, fmt::format("secret-{}", key));
    }
    for (const char* method : {"CommSdkInit", "CommSdkLogin", "CommSdkLoginOut", "CommSdkBindFailed", "CommSdkPppy",
                               "PelagoPaySdkInit", "PelagoPaySdkPay", "LumioSdkInit", "LumioSdkPay", "LumioSdkShare",
                               "RecordOrderInfo", "RecordExtraOrderInfo", "InfullOrderCheckCallback", "ReportRoleData",
                               "pushMessage", "ConvellSdkOpenPurchasePage", "ConvellSdkPay", "ConvellVerifyIdentity"}) {
      // All these methods share one recorder. The arguments are joined by commas and anything that
      // isn't text is written as a number, so a text "a&b" and a 1 are kept as "a&b,1".
      Host::Provide(method, [this, method](const Value::List& arguments) {
        std::vector<std::string> texts;
        for (const Value& each : arguments)
          texts.push_back(each.GetKind() == Value::Kind::Text ? each.As<std::string>()
                                                              : std::to_string(each.As<int>()));
        calls[method].push_back(str::Join(texts, ","));
        // `hasLumio` is read at the time of the call, so a test that wants a phone without Lumio
        // must clear it before `Choose`, which already starts the kits.
        return Value(hasLumio);
      });
    }
    // In these tests 1 asks the player to log in and 2 sends them to the lobby to complete the
    // account.
    Host::Provide("CommSdkLoginForPay", [this](const Value::List&) { return Value(gateAnswer); });
    // One handler answers all pages. A path without a reply gets an empty text, and the target is
    // kept with its query. The lock is needed because the server answers on threads of its own.
    web.Get(".*", [this](const httplib::Request& request, httplib::Response& response) {
      const std::lock_guard lock(mutex);
      targets[request.path] = request.target;
      response.set_content(replies[request.path], "text/plain");
    });
    web.Start();
  }
  ~BackEnds() override { web.Stop(); }

  // The old manager must go first, because `Init` keeps a back-end that it already has. The
  // configuration has to be set before `Init` reads it, and the user and the callbacks come after
  // it, since the forwarders drop calls without a back-end. In `heard` a "+" marks a success and a
  // "-" a failure.
  ZQ_InfullManager& Choose(int agent, bool loginOnly = false, bool publisher = false) {
    ZQ_InfullManager::ReleaseInstance();
    Run::m_iAgentID = agent;
    Run::m_iIfSdkOnlyLogin = loginOnly;
    Run::m_iIsUsingConvellSdk = publisher;
    Run::ServerUrl = web.Url();
    Run::m_urlWebUrl = web.Url("/data/handleMsg.do?");
    Run::m_urlInfullUrl = web.Url("/data/appPay.do?");
    ZQ_InfullManager& manager = ZQ_InfullManager::GetInstance();
    manager.Init();
    manager.SetUser("7", "ann", "to&ken");
    manager.SetFunc([this](auto& text) { heard.push_back("+" + text); },
                    [this](auto& text) { heard.push_back("-" + text); });
    return manager;
  }

  void Reply(const std::string& path, const std::string& text) {
    const std::lock_guard lock(mutex);
    replies[path] = text;
  }
  // Of the last request for that page, which is then forgotten.
  std::string TakeTarget(const std::string& path) {
    const std::lock_guard lock(mutex);
    // Taking the target empties it, so an empty answer later proves that no new request was made
    // for that page.
    return std::exchange(targets[path], "");
  }

  // Starts with an empty `heard` and without an old alert, so what a test finds afterwards belongs
  // to this purchase or to what followed it. The half second leaves time for the request and its
  // reply.
  void Pay() {
    heard.clear();
    if (!AlertText().empty()) ZQ_AlertPanel::GetInstance()->Close();
    ZQ_InfullManager::GetInstance().Pppy(6, kItem,
                                         [this](bool isMade) { heard.push_back(isMade ? "ordered" : "refused"); });
    RunSeconds(0.5);
  }
  static void HostSays(const std::string& method, const std::string& text) {
    Host::Send("[infullSdk]", method, text);
    RunSeconds(0.2);
  }
  static void PressAndWait(const char* button) {
    Press(button);
    RunSeconds(0.5);
  }

  bool hasLumio = true;
  int gateAnswer = 0;
  std::map<std::string, std::vector<std::string>> calls;
  std::vector<std::string> heard;  // by the waiting window

 private:
  std::mutex mutex;
  std::map<std::string, std::string> replies;
  std::map<std::string, std::string> targets;
  TestWebServer web;
};

TEST_F(BackEnds, TheRunConfigurationChoosesOne) {
  // These agents lie just outside the two channel ranges and those of the next line are their
  // ends, so a range shifted by one fails here.
  for (const int agent : {228, 501, 503, 800}) EXPECT_TRUE(Choose(agent).infullBase.As<ZQ_SelfRunInfull>()) << agent;
  for (const int agent : {229, 500, 504, 799}) EXPECT_TRUE(Choose(agent).infullBase.As<ZQ_CommSdkInfull>()) << agent;
  EXPECT_TRUE(Choose(kChannelAgent, true).infullBase.As<ZQ_CommSdkInfull2>());
  // The publisher's flag wins although the login-only flag is set too, and the second `Init` must
  // leave the same back-end in place.
  ZQ_InfullManager& manager = Choose(kChannelAgent, true, true);
  const Ref<ZQ_InfullBase> chosen = manager.infullBase;
  manager.Init();
  EXPECT_TRUE(chosen.As<ZQ_ConvellSdkInfull>());
  EXPECT_EQ(manager.infullBase, chosen);

  // The server's price is reported once it is known, and the host is told of an order only on a plain "1".
  Reply("/game/getItemJG.do", "ok_30_low");
  Pay();
  Pay();
  // The first purchase reports its own 6 yuan as 600 and then the server's 30 as 3000. The second
  // knows the price already, so it reports once.
  EXPECT_THAT(calls["RecordOrderInfo"], ElementsAre("infullAmount=600&itemId=12201", "infullAmount=3000&itemId=12201",
                                                    "infullAmount=3000&itemId=12201"));
  // The trailing blank makes the second reply something other than a plain "1", so the host hears
  // 0.
  for (const char* reply : {"1", "1 "}) {
    Reply("/data/infullOrderCheck.do", reply);
    HostSays("InfullOrderCheck", "a&b");
  }
  EXPECT_THAT(calls["InfullOrderCheckCallback"], ElementsAre("a&b,1", "a&b,0"));
  EXPECT_THAT(TakeTarget("/data/infullOrderCheck.do"), EndsWith("?centerOrderNum=a%26b"));
  manager.ReportRoleData(true);
  // No player has entered the lobby here, so the report has no name and level 0.
  EXPECT_THAT(calls["ReportRoleData"], ElementsAre(HasSubstr(R"("roleName":null,"expLevel":0)")));
}

TEST_F(BackEnds, AChannelsKitLogsInAndPays) {
  Choose(kChannelAgent);
  Reply("/data/appPay.do", "ok_55_signed");
  for (const auto& [answer, text] : {std::pair{1, "请登录帐号后充值！"}, {2, "前往大厅完善账号资料"}}) {
    gateAnswer = answer;
    Pay();
    EXPECT_THAT(AlertText(), HasSubstr(text));
    // A purchase stopped at the gate counts as neither ordered nor refused, and the check after
    // the loop shows that the pay server wasn't asked.
    EXPECT_THAT(heard, IsEmpty());
  }
  EXPECT_EQ(TakeTarget("/data/appPay.do"), "");

  HostSays("LoginCallBack", kChannelLogin);
  // Broken JSON is logged as an error but leaves the earlier login in force: the purchase below
  // still carries its session.
  HostSays("LoginCallBack", R"({"session":"the-session",)");
  EXPECT_EQ(TakeErrors().size(), 1u);
  Pay();
  // The openid's own "|" and "&" arrive encoded, while the "|" between the openid, the uid and the
  // session stays plain. The item is followed by the agent, as 12201|300.
  EXPECT_THAT(TakeTarget("/data/appPay.do"),
              AllOf(HasSubstr("?userId=7&userToken=to%26ken&mac="),
                    HasSubstr("&szCpParams=12201|300&szSource=&szThirdOrderId=o%7C%26|u|the-session&gameId=249")));
  EXPECT_THAT(calls["CommSdkPppy"], ElementsAre("signed"));
  // The part before "|" must be exactly "success". Another case or an added "_1" counts as a
  // failure.
  for (const char* result : {"success|more", "Success", "success_1", "cancel"}) HostSays("CallBack", result);
  EXPECT_THAT(heard, ElementsAre("ordered", "+success", "-fail", "-fail", "-fail"));
  EXPECT_FALSE(Logged("the-session") || Logged("signed") || Logged("ken"));

  // "ok_55" has no signed part and is reported as an invalid order. A bare "ok" is shown as the
  // server's own words. The kit must not be asked to pay in either case.
  for (const auto& [reply, text] : {std::pair{"ok_55", "订单无效 orderInfo = ok_55"}, {"ok", "ok"}}) {
    Reply("/data/appPay.do", reply);
    Pay();
    EXPECT_EQ(AlertText(), text);
    EXPECT_THAT(heard, ElementsAre("refused"));
  }
}

// Four events end a channel login: a new login, a logout, an empty login reply and a reply whose
// result isn't spelled "success".
TEST_F(BackEnds, WhoeverLeavesTheChannelsAccountLogsInThereBeforePaying) {
  ZQ_InfullManager& manager = Choose(kChannelAgent);
  Reply("/data/appPay.do", "ok_55_signed");
  gateAnswer = 1;
  const std::vector<std::function<void()>> ways = {[&] { manager.Login(); }, [&] { manager.LoginOut(); },
                                                   [] { HostSays("LoginCallBack", ""); },
                                                   [] { HostSays("LoginCallBack", R"({"ret":"Success"})"); }};
  // Each round first logs in and proves that paying works, so the empty target afterwards comes
  // from the way being tried and not from an earlier round.
  for (size_t way = 0; way < ways.size(); ++way) {
    SCOPED_TRACE(way);
    HostSays("LoginCallBack", kChannelLogin);
    Pay();
    EXPECT_NE(TakeTarget("/data/appPay.do"), "");
    ways[way]();
    Pay();
    EXPECT_EQ(TakeTarget("/data/appPay.do"), "");
    EXPECT_EQ(AlertText(), "请登录帐号后充值！");
  }
  for (const char* call : {"CommSdkLogin", "CommSdkLoginOut"}) EXPECT_EQ(calls[call].size(), 1u) << call;
  EXPECT_EQ(TakeErrors().size(), 2u) << "there is no login here to hear how its wait ends";
}

// A guest goes through the binding twice. The first time the account belongs to someone else, so
// the kit is told and the guest may try again; the second time it succeeds and the game returns to
// the login scene.
TEST_F(BackEnds, AGuestBindsTheAccountByTheChannelsOwnLogin) {
  constexpr const char* kBindingPage = "/sdk/touristCheck.do";
  EnterLobby();
  ZQ_GlobalData::agentAccountType = 1;
  Choose(kChannelAgent);
  RunSeconds(2);  // the left column comes late
  const auto bind = [&](const char* reply) {
    Reply(kBindingPage, reply);
    PressAndWait("Bindaccount_btn");
    SavePicture("channel_binding");
    PressAndWait("btn_confirm");
    EXPECT_THAT(calls["CommSdkLogin"], IsEmpty()) << "the player reads first where this leads";
    RunSeconds(4);
    // Emptying the record lets the second round again check that the kit's login hasn't started
    // before the player has read the notice.
    EXPECT_EQ(std::exchange(calls["CommSdkLogin"], {}).size(), 1u);
    HostSays("LoginCallBack", kChannelLogin);
    RunSeconds(0.5);
    EXPECT_THAT(TakeTarget(kBindingPage), AllOf(HasSubstr("?str1=o%7C%26&str2=u&str3=the-session&"),
                                                EndsWith(fmt::format("&bindUserId={}", ZQ_GlobalData::m_iUserId))));
  };
  bind(R"({"code":1,"iResult":3})");
  EXPECT_THAT(AlertText(), HasSubstr("已被其他游戏账号绑定"));
  EXPECT_EQ(calls["CommSdkBindFailed"].size(), 1u);
  AnswerAlert();

  bind(R"({"code":1,"iResult":1})");
  EXPECT_TRUE(RunUntil([] { return Scene::ActiveName() == "ZQ_Login"; }));
}

// Follows one player through the choice of a way to pay: cancel, choose Lumio, use it again
// unasked, fail, and move to Pelago. It runs for an agent of our own and for a channel agent with
// login only, whose orders differ in their parameters.
TEST_F(BackEnds, TheWayIsChosenRememberedAndOfferedAgain) {
  struct Case {
    int agent;
    const char* lumioOrder;
    const char* pelagoOrder;
    const char* orderToCheck;
  };
  // The own agent can name order 55 for a later check, while the channel agent's back-end gives an
  // empty text.
  for (const Case& kind :
       {Case{kOwnAgent, "&szThirdOrderId=secret-lumio_appid&gameId=249&bxFlag=0", "&infullType=63&", "55"},
        Case{kChannelAgent, "&bxFlag=1&infullType=39&szThirdOrderId=secret-channel_lumio_appid", "&infullType=60&",
             ""}}) {
    SCOPED_TRACE(kind.agent);
    // The stored choice outlives a back-end, so each round has to clear it or the panel wouldn't
    // ask.
    ZQ_PlayerPrefs::SetInt("payway", -1);
    calls.clear();
    ZQ_InfullManager& manager = Choose(kind.agent, true);
    // The signed part itself contains an underscore. Of "ok_55_signed_twice_x" the kit must get
    // "signed_twice": all that lies between the order number and the last part.
    Reply("/data/appPayNew.do", "ok_55_signed_twice_x");
    Reply("/game/getItemJG.do", "ok_6_low");
    Pay();
    SavePicture("pay_ways");
    PressAndWait("ZQ_PppyPanel/dialog/alert_cancel_btn");
    // Closing the panel without a choice tells the waiting window nothing, neither ordered nor
    // refused.
    EXPECT_THAT(heard, IsEmpty());

    Pay();
    PressAndWait("alert_vq_btn");
    EXPECT_THAT(TakeTarget("/data/appPayNew.do"), EndsWith(kind.lumioOrder));
    EXPECT_EQ(manager.GetOrderNoToCheck(), kind.orderToCheck);
    HostSays("CallBack", "success");
    Pay();  // Lumio again, unasked
    EXPECT_THAT(calls["LumioSdkPay"], ElementsAre("signed_twice", "signed_twice"));
    HostSays("CallBack", "fail");
    // `Pay` empties `heard`, so this shows the second purchase alone; the success of the first is
    // already gone.
    EXPECT_THAT(heard, ElementsAre("ordered", "-fail"));

    // With this reply the panel that opens after the failure no longer offers Lumio at first,
    // unlike the one for "ok_6_low".
    Reply("/game/getItemJG.do", "ok_648_high");
    manager.OnInfullFail();
    RunSeconds(0.5);
    EXPECT_FALSE(Shows("alert_vq_btn"));
    PressAndWait("more_btn");
    EXPECT_FALSE(Shows("alert_qx_btn"));
    PressAndWait("ZQ_PppyPanel/dialog/alert_cancel_btn");
    PressAndWait("alert_qx_btn");
    EXPECT_THAT(TakeTarget("/data/appPayNew.do"), HasSubstr(kind.pelagoOrder));
    HostSays("CallBack", "success");

    // One part fewer than above makes the order unusable: it is refused, and the count of one
    // shows that the Pelago kit wasn't called a second time.
    Reply("/data/appPayNew.do", "ok_55_short");
    Pay();  // Pelago again, unasked
    EXPECT_THAT(heard, ElementsAre("refused"));
    EXPECT_EQ(calls["PelagoPaySdkPay"].size(), 1u);
    // Both agents were spared the question on the second purchase, but just the channel agent's
    // choice is written to "payway".
    EXPECT_EQ(ZQ_PlayerPrefs::GetInt("payway"), kind.agent == kOwnAgent ? -1 : 0);
  }
  EXPECT_FALSE(Logged("secret-") || Logged("signed") || Logged("to%26ken"));
}

// A network that wants a login first answers any address with its own web page. Such a page must
// be told as a lost connection, unlike a plain text from the server, which is shown as it is.
// Paying with money and paying with points use different pages, so both are tried.
TEST_F(BackEnds, TheLoginPageOfANetworkIsNoAnswer) {
  hasLumio = false;
  Choose(2000089);
  ZQ_QuibPointManager& points = ZQ_QuibPointManager::GetInstance();
  std::string told;
  for (const char* page : {"/data/appPay.do", "/data/appPayNew.do", "/data/quibOrderXd.do"}) {
    Reply(page, "<html><body>Hotel</body></html>");
  }
  Pay();
  EXPECT_EQ(AlertText(), "无法连接服务器，请检查网络");
  EXPECT_THAT(heard, ElementsAre("refused"));
  points.BuyItemWithQuibPointForce(
      kItem, {}, [&](const std::string& text) { told = text; }, false, 1);
  RunSeconds(0.5);
  EXPECT_EQ(told, "无法连接服务器，请检查网络");
}

// A setting made for the bundle id goes before the general one, and what the edition lacks comes
// from the general settings: here its own app id stands beside the common secret.
TEST_F(BackEnds, AnEditionHasItsOwnAccountsAndMayLackLumio) {
  Run::m_strBundleId = "game.other";
  Settings::Set("payments.cfg", "game.other", "lumio_appid", "other");
  hasLumio = false;
  ZQ_InfullManager& manager = Choose(2000089);
  EXPECT_THAT(calls["LumioSdkInit"], ElementsAre("other,secret-lumio_appsecret,"));
  Reply("/data/appPayNew.do", "余额不足");
  Pay();
  // Without Lumio one way remains, so the order goes to Pelago without a question.
  EXPECT_THAT(TakeTarget("/data/appPayNew.do"),
              AllOf(HasSubstr("&infullType=60&"), EndsWith("secret-pelago_partner_b&gameId=249&bxFlag=1")));
  EXPECT_EQ(AlertText(), "余额不足");
  AnswerAlert();
  manager.lumioShare("u", "t", "d", 1);
  EXPECT_EQ(AlertText(), "无法调用卢米！");
}

// The kit first opens its own purchase page. Its confirmation then leads to an order from the web
// server, and that order goes back to the kit to be paid.
TEST_F(BackEnds, ThePublishersKitPassesItsOrderThroughTheWebServer) {
  constexpr int kAgentWithOwnLogin = 203;
  constexpr const char* kOrderPage = "/sdk/getOrderInfo.do";
  ZQ_InfullManager& manager = Choose(kAgentWithOwnLogin, false, true);
  Reply(kOrderPage, R"(ok_{"appOrderNo":"A1","packageData":"signed"})");
  HostSays("OnConfirmPurchase", R"({"apcId":1,"infullType":2})");  // before any purchase
  Pay();
  EXPECT_EQ(calls["ConvellSdkOpenPurchasePage"].size(), 1u);
  for (const char* confirmation : {"{", R"({"apcId":0,"infullType":2})"}) HostSays("OnConfirmPurchase", confirmation);
  // The three errors are the confirmation before any purchase, the broken text and the one with
  // apcId 0. None of them may reach the order page.
  EXPECT_EQ(TakeErrors().size(), 3u);
  EXPECT_EQ(TakeTarget(kOrderPage), "");

  // This confirmation names no infullType, and the request below goes out with 2.
  HostSays("OnConfirmPurchase", R"({"apcId":1,"channelId":9})");
  EXPECT_THAT(TakeTarget(kOrderPage),
              HasSubstr("?channelId=9&apcId=1&infullType=2&ItemId=12201&agentId=203&userId=7&"));
  const auto order = nlohmann::json::parse(calls["ConvellSdkPay"].at(0));
  // The kit counts in hundredths, so the 6 yuan of the purchase become 600.
  EXPECT_EQ(order["amount"], 600);
  EXPECT_EQ(order["packageData"], "signed");
  EXPECT_EQ(manager.GetOrderNoToCheck(), "A1");
  for (const char* result : {"success|A1", "cancel"}) HostSays("InfullCallBack", result);
  // What follows "ok_" must be JSON. This reply isn't, so the purchase is refused, and its text
  // must stay out of the log even though it couldn't be read.
  Reply(kOrderPage, "ok_signed{");
  HostSays("OnConfirmPurchase", "{}");
  EXPECT_THAT(heard, ElementsAre("ordered", "+success", "-fail", "refused"));
  EXPECT_FALSE(Logged("signed"));
}

TEST_F(BackEnds, ThePublishersKitLogsInAndChecksTheName) {
  EnterLobby();
  const Ref<ZQ_ConvellSdkInfull> backEnd = Choose(1, false, true).infullBase.As<ZQ_ConvellSdkInfull>();
  HostSays("VerifyIdentityCallback", "fail");
  RunSeconds(11);
  // The count covers the whole time since the back-end was made, so a failed check must not lead
  // to a burst of new ones.
  EXPECT_EQ(calls["ConvellVerifyIdentity"].size(), 1u);

  // An account without channelUserInfo isn't enough: the tip panel opens and the login doesn't
  // count. The code after "success_" has a blank and an "&" to show that it is encoded.
  Reply("/sdk/queryAccount.do", R"({"openId":"ann"})");
  HostSays("LoginCallBack", "success_the code&");
  EXPECT_THAT(TakeTarget("/sdk/queryAccount.do"), HasSubstr("?code=the%20code%26&agentId="));
  EXPECT_TRUE(Shows("ZQ_LoginTipPanel"));
  EXPECT_EQ(ZQ_GlobalData::m_iPublishSdkLogin, 0);

  // The blanks after the name are there to be cut off: "ann  " must be kept as "ann".
  Reply("/sdk/queryAccount.do", R"({"openId":"ann  ","channelUserInfo":{"channelUserId":"pass"}})");
  HostSays("LoginCallBack", "success_code");
  EXPECT_EQ(backEnd->_userOpenId, "ann");
  EXPECT_EQ(ZQ_GlobalData::m_iPublishSdkLogin, 1);
}

}  // namespace
