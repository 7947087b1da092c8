/*
 * Plays the client from the boot scene to the lobby: the tests press buttons, type into fields and
 * compare the texts on the screen and the global state. StartUp boots against a web server that
 * can be told to fail. AtLogin plants another player's state, boots to the login screen, and then
 * either goes through the panels or hands replies straight to the login command. LoadingScreen
 * boots nothing and shows single screens.
 */
#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Files.h"
#include "engine/host/Application.h"
#include "engine/host/Host.h"
#include "engine/host/Preferences.h"
#include "engine/host/Settings.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIInput.h"
#include "login/LoginManager.h"
#include "login/VersionUpdateManager.h"
#include "login/ZQ_LoadingRoot.h"
#include "login/ZQ_LoginCommand.h"
#include "login/ZQ_UserInfoArchive.h"
#include "login/panels/ZQ_LbAccountCertificationPanel.h"
#include "login/panels/ZQ_LoginTipPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/DispatcherUtil.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/LuaManager.h"
#include "testing/ServerTest.h"
#include "testing/TestWebServer.h"
#include "testing/UiTest.h"

namespace {

using Session = ZQ_GlobalData;

// A well-formed number, as the registration refuses others. The last place is a check character:
// the weighted sum of the first 17 digits is 167, and 167 mod 11 = 2, which stands for X.
const std::string kIdNumber = "11010519491231002X";

class Booting : public UiTest {
 protected:
  static void Boot() { Scene::Load("Boot"); }
  // Returns false when the limit passes, so a test should assert it before it touches the widget.
  static bool Await(std::string_view name) {
    return RunUntil([&] { return Shows(name); }, 30);
  }
};

// A web server that offers the real packages, and misbehaves where it is told to.
class StartUp : public Booting {
 protected:
  StartUp() {
    web.Get("/version/getPrivacyUrl.do", [this](auto&, httplib::Response& reply) {
      ++privacyRequests;
      reply.body = "policy|agreement";
    });
    web.Get("/version/getFirstInfo.do", [this](auto&, httplib::Response& reply) {
      reply.status = firstInfoStatus;
      reply.body = fmt::format(R"({{"downloadUrl":"{}","bundleKey":"k"}})", web.Url());
    });
    web.Get("/version/getUpdateInfo.do", [this](auto&, httplib::Response& reply) { reply.body = update; });
    web.Get("/kelvo/android/3500/(.*)", [this](const httplib::Request& request, httplib::Response& reply) {
      reply.body = files::Read(files::ProgramFolder() / "packages" / request.matches[1].str()).value_or("");
      // One bit in the middle changes and the length stays the same, so only a check of the
      // content can notice.
      if (request.path.ends_with(damagedEnding.load())) reply.body[reply.body.size() / 2] ^= 1;
    });
    web.Start();
    localserver::LocalServer::PointClientAt(web.Url());
  }

  // Atomic because the handlers run on the web server's threads while a test changes these values.
  std::atomic<int> privacyRequests = 0;
  std::atomic<int> firstInfoStatus = 200;
  std::atomic<const char*> damagedEnding = ".nothing";
  // A plain string, unlike the members above, so a test must set it before it boots.
  std::string update = R"({"updateState":"0"})";
  // Declared last and so destroyed first, before the members that its handlers use.
  TestWebServer web;
};

TEST_F(StartUp, AFailedRequestIsRepeatedAloneAndMissingLinksStayEmpty) {
  firstInfoStatus = 500;
  Boot();
  ASSERT_TRUE(Await("AlertPanel"));
  RunSeconds(1);
  EXPECT_EQ(TextOf("LabelAlertContent"), "连接服务器失败，请稍后再试。Error code:500");
  EXPECT_EQ(TextOf("LabelLoadDes"), "正在为您准备加载游戏，请耐心等候。30%");
  EXPECT_EQ(TakeErrors(), std::vector<std::string>{"Login Error => On get download info: error code = 500"});
  SavePicture("loading_alert");

  firstInfoStatus = 200;
  Press("BtnAlertConfirm");
  ASSERT_TRUE(Await("guest_btn"));
  // The retry repeated only the request that had failed; the links were not fetched a second time.
  EXPECT_EQ(privacyRequests, 1);
  EXPECT_EQ(Session::YszcUrl, "policy");
  EXPECT_EQ(Session::PrivacyUrl, "agreement");
  // The reply "policy|agreement" has two parts, so nothing is left for the third link.
  EXPECT_EQ(Session::InfoCollectUrl, "");
}

TEST_F(StartUp, NoScriptRunsUntilManifestAndBundlesAreSound) {
  damagedEnding = ".manifest";
  Boot();
  ASSERT_TRUE(Await("AlertPanel"));
  EXPECT_EQ(TextOf("LabelAlertContent"), "更新资源清单失败！");

  // The damage moves on before the retry, so the manifest now passes and the bundles fail.
  damagedEnding = ".bundle";
  Press("BtnAlertConfirm");
  ASSERT_TRUE(Await("AlertPanel"));
  EXPECT_EQ(TextOf("LabelAlertContent"), "游戏资源更新失败，请检查网络后重试。");
  // Neither failure may come so late that a script environment already exists.
  EXPECT_FALSE(LuaManager::HasEnv());
  EXPECT_FALSE(TakeErrors().empty());

  damagedEnding = ".nothing";
  EXPECT_TRUE(Await("guest_btn")) << "the count-down tries again by itself";
}

TEST_F(StartUp, AForcedUpdateHasOneButtonWhichOpensItsLink) {
  std::string opened;
  // Stands in for the browser and only notes the link.
  Host::Provide("OpenBrowser", [&](const Value::List& arguments) { return opened = arguments.at(0).ToString(); });
  // The state is a number here and a text in the default reply; the client has to understand both.
  update = R"({"updateState":1,"updateContent":"新的鱼群\n新的炮台","url":"https://example.org/new","type":"1"})";
  Boot();
  ASSERT_TRUE(Await("ZQ_UpdateNoticePanel"));
  SavePicture("update_notice");
  EXPECT_FALSE(Shows("ZQ_UpdateNoticePanel/alert_cancel_btn"));
  Press("ZQ_UpdateNoticePanel/alert_confirm_btn");
  EXPECT_EQ(opened, "https://example.org/new");
  EXPECT_FALSE(Shows("ZQ_UpdateNoticePanel"));
  EXPECT_EQ(VersionUpdateManager::Instance().UpdateState, VersionUpdateManager::kForcedUpdate);
}

// On the login screen, with the terms accepted. The lobby is left empty.
class AtLogin : public Booting {
 protected:
  void SetUp() override {
    // Fixes the code of the picture, which the registration test types in.
    Settings::Set("picture_code", "2468");
    Session::PlayMode(0);
    // Planted before the boot, because it is the start of the login that has to clear it.
    LeaveTracesOfAnotherPlayer();
    Boot();
    ASSERT_TRUE(Await("agree_btn"));
    // Only now, since the scenes up to the login screen need the real builder.
    Scene::SetBuilder({});
    Press("agree_btn");
  }

  // A trace added here needs its check in AGoodLoginFillsTheSessionAndLeavesOnlyTheLoadingScreen.
  static void LeaveTracesOfAnotherPlayer() {
    Session::needFCM = 1;
    Session::g_szPresentPwd = Session::g_fillIdCard = "the last player's";
    Session::isIntoGame = Session::g_bIsNeedNewPlayerLeaveTip = true;
    Session::ParseFriendInfoBase("openid,name,icon,8");
    GDUtil::myPlayAll()[kLobbyScene] = std::make_shared<ZQ_LbPlayerNode>();
    Session::dropState = 0;
    ZQ_LbHttpMsgReq::m_dicSendReqMsg[ZQ_LbMsgType::INVEST_INFO] = Clock::Now() - 60;  // from a card game
    ZQ_LbAccountCertificationPanel::m_iWaitForCrgeItemID = 521;
  }

  static bool EntersLobby() {
    return RunUntil([] { return Scene::ActiveName() == kLobbyScene; });
  }
  static ZQ_LoginCommand& Command() { return *Find<ZQ_LoginCommand>("ZQ_LoginCommand"); }
  // Hands a reply to the command directly, so a test decides on each byte of it.
  static void Receive(int type, const Bytes& reply) { Command().HandleNetMsg(type, reply, reply.size(), ""); }
  static void RunLua(const std::string& chunk) { LuaManager::GetInstance().LuaEnv()->DoString(chunk); }
  // Confirms the tip after reading it, so that the next call waits for a new one. Without a tip it
  // returns a text that matches no expectation, and the failure shows at the caller.
  static std::string TakeTip() {
    if (!Await("ZQ_LoginTipPanel")) return "no tip";
    const std::string text = TextOf("ZQ_LoginTipPanel/alert_content_lab");
    Press("ZQ_LoginTipPanel/alert_confirm_btn");
    return text;
  }

  TestServer server;
};

TEST_F(AtLogin, AGoodLoginFillsTheSessionAndLeavesOnlyTheLoadingScreen) {
  ZQ_UserInfoArchive& archive = ZQ_UserInfoArchive::GetInstance();
  archive.Add("old", "p", true);
  Session::fcmTime = 77;
  Session::needFCM = 1;
  // The quote or the brackets would end a Lua string, so the name only comes back whole if it is
  // handled as data.
  const std::string name = "a\"]] os.exit() --";
  const AppLoginResUserDef user{.userId = 7,
                                .userToken = "t",
                                .nickName = name,
                                .pwd = "k",
                                .needDelete = "old",
                                .gameIds = "1_2_3",
                                .smallGameSize = 3};
  // The ids lie between the user's record and the tail, and smallGameSize = 3 tells the reader how
  // many there are. The two must agree, or the tail is read from the wrong place.
  Receive(14, XConvert::ToByte(AppLoginResDef{}, user, std::vector{4, 5, 6},
                               AppLoginResTail{.bet = 10, .name = {"张三"}, .highRiskPassword = 1}));

  EXPECT_EQ(Session::m_szUserToken, "t");
  EXPECT_EQ(Session::gameIds, (std::vector{4, 5, 6}));
  EXPECT_EQ(Session::CLIENT_BET, 10);
  EXPECT_EQ(Session::g_fillRealName, "张三");
  EXPECT_EQ(Session::g_szPresentPwd + Session::g_fillIdCard, "");
  EXPECT_FALSE(Session::isIntoGame || Session::g_bIsNeedNewPlayerLeaveTip);
  EXPECT_TRUE(Session::m_mapFriendInfoDetail.empty() && Session::m_listFriendLobbyInfoDetail.empty());
  EXPECT_FALSE(GDUtil::KeptLobbyPlayer());
  EXPECT_EQ(Session::dropState, -1);
  EXPECT_EQ(ZQ_LbAccountCertificationPanel::m_iWaitForCrgeItemID, ZQ_LbAccountCertificationPanel::kNoItem)
      << "nobody pays for what the last player chose";
  EXPECT_EQ(Session::highRiskPassword, 1);
  // "1_2_3" has three parts where four are needed: needFCM falls from 1 to 0 and fcmTime keeps its
  // 77.
  EXPECT_EQ(std::pair(Session::needFCM, Session::fcmTime), std::pair(0, 77));
  EXPECT_EQ(archive.GetDefaultUserInfo()->m_name, name);
  // The reply named this account in needDelete.
  EXPECT_FALSE(archive.GetUserInfo("old"));
  ASSERT_TRUE(EntersLobby());
  EXPECT_FALSE(LoginManager::CheckInstance());
  EXPECT_FALSE(DispatcherUtil::GetDispatcher(CenterServerManage::m_urlWebUrl));
  // The loading screen has outlived the manager and still shows the text that EnterLobby gave it.
  EXPECT_EQ(TextOf("LabelLoadDes"), "疯狂加载中...");
  EXPECT_TRUE(archive.GetDefaultUserInfo()->m_hasAgreedPrivacy);
}

TEST_F(AtLogin, ARefusalIsSilentAndACutOrLyingReplyLogsNobodyIn) {
  // Four bytes with the result 3, and no user after them.
  Receive(14, XConvert::ToByte(int32_t{3}));
  EXPECT_FALSE(Shows("ZQ_LoginTipPanel"));

  const Bytes whole = XConvert::ToByte(AppLoginResDef{}, AppLoginResUserDef{.userId = 7}, AppLoginResTail{});
  // Promises 1 << 30 = 1,073,741,824 ids and brings none, so the reader must hold the count
  // against the bytes that are left.
  const Bytes lying =
      XConvert::ToByte(AppLoginResDef{}, AppLoginResUserDef{.userId = 7, .smallGameSize = 1 << 30}, AppLoginResTail{});
  for (const Bytes& reply : {Bytes(2), Bytes(whole.begin(), whole.end() - 4), lying}) {
    Receive(14, reply);
    EXPECT_EQ(TakeTip(), "网络连接错误");
    EXPECT_EQ(TakeErrors().size(), 1);
  }
  // The reply that lacks its last four bytes still held the whole user with id 7. That nothing was
  // stored shows that the session is filled only after the reply has been read to its end.
  EXPECT_EQ(Session::m_iUserId, 0);
  EXPECT_TRUE(CanPress("guest_btn"));
}

TEST_F(AtLogin, ServerErrorsHaveTheirTips) {
  RunLua("heard = 0 EventSystem.AddListener('OnLoginComplete', function() heard = heard + 1 end)");
  Command().HandleCommonError(14, 105, "again");
  EXPECT_FALSE(Shows("ZQ_LoginTipPanel"));
  // The one error raises the event twice, and no tip appears.
  RunLua("assert(heard == 2)");

  std::string opened;
  Host::Provide("OpenBrowser", [&](const Value::List& arguments) { return opened = arguments.at(0).ToString(); });
  // The map runs in the order of its keys: the empty text, the link, then the shop's name.
  for (const auto& [text, tip] : std::map<std::string, std::string>{
           {"", "您的账号不是当前渠道注册账号!"},
           {"商店", "您的账号只能在“商店”下载的安装包里登录哦"},
           {"http://example.org", "您的账号不是当前渠道注册账号，请点击“确定”按钮前往下载最新版本!"}}) {
    Command().HandleCommonError(7, 102, text);
    EXPECT_EQ(TakeTip(), tip);
  }
  // The shop's name came after the link, so it would have replaced this value had it been opened
  // too.
  EXPECT_EQ(opened, "http://example.org");
}

TEST_F(AtLogin, ALoginIsHeldBackUntilTheRealNameIsFilledIn) {
  // Forces the condition from a script, so the test doesn't depend on what the real method would
  // answer.
  RunLua("ReplaceMethod(ZQ_LoginCommand, 'NeedFillAccountBeforeLogin', function() return true end)");
  Press("guest_btn");
  ASSERT_TRUE(Await("btn_commit_gift"));
  RunFrames(2);
  // Still no token: the form is up before anybody is logged in.
  EXPECT_EQ(Session::m_szUserToken, "");
  SavePicture("real_name_gift");

  Type("input_id_gift", kIdNumber);
  Press("btn_commit_gift");
  RunSeconds(0.5);
  // The id is filled in and the name is not, so the form must ask for the name.
  EXPECT_EQ(TextOf("messageContent"), "请输入姓名");
  Strike(Key::Enter);
  Type("input_name_gift", "张三");
  Press("btn_commit_gift");
  EXPECT_TRUE(EntersLobby());
  EXPECT_EQ(Session::g_fillRealName, "张三");
}

TEST_F(AtLogin, OneAgentsGuestsFillInTheirNameFirstAndAreThenForgottenByThePreferences) {
  // Set after the boot, so it reaches only code that reads the id from here; g_pid was made from
  // the earlier one.
  CenterServerManage::m_iAgentID = 3000002;
  Press("guest_btn");
  ASSERT_TRUE(Await("btn_commit"));
  RunFrames(2);
  EXPECT_FALSE(Shows("label_password"));
  // The password must not stand in the preferences as plain text. An empty password would be found
  // at position 0, so this also proves that there is one.
  EXPECT_EQ(Preferences::GetString("autoRegisterUserPwd").find(Session::g_szPwd), std::string::npos);
  SavePicture("real_name");

  Type("name_input", "张三");
  Type("id_input", kIdNumber);
  Press("btn_commit");
  EXPECT_TRUE(EntersLobby());
  EXPECT_FALSE(Preferences::HasKey("autoRegisterUserPwd"));
}

TEST_F(AtLogin, TheRegistrationNamesItsFirstFault) {
  Press("register_btn");
  struct Step {
    const char* tip;
    const char* field;
    std::string cure;
  };
  // Each round submits the form, meets the first remaining fault and cures it, so the rows have to
  // follow the order in which the form checks its fields. The picture's code takes two rounds: it
  // is missing at first, then the wrong 1111, and only 2468 from SetUp is accepted.
  for (const auto& [tip, field, cure] :
       std::vector<Step>{{"您的账号不符合要求（6-14位字母加数字）！", "account_input", "diver01 "},
                         {"请设置6-16位字母加数字的密码！", "password1_input", "coral123"},
                         {"密码输入不一致", "password2_input", "coral123"},
                         {"你输入的身份证号码不符合规则，请填写正确的身份证号码！", "idnumber_input", kIdNumber},
                         {"请输入验证码", "verification_code_input", "1111"},
                         {"验证码不正确，请重新输入，或点击图片更换", "verification_code_input", "2468"},
                         {"请输入真实姓名！", "name_input", "张三"}}) {
    RunSeconds(0.5);
    Strike(Key::Enter);
    EXPECT_EQ(TakeTip(), tip);
    Type(field, cure);
  }
  RunSeconds(0.5);
  Strike(Key::Enter);
  EXPECT_TRUE(EntersLobby());
  // It was typed with a blank at the end, which must not become part of the name.
  EXPECT_EQ(Session::g_szUserName, "diver01");
}

TEST_F(AtLogin, ALostPictureCodeCanBeAskedForAgain) {
  // Stopped before the form opens, because opening it already asks for a picture.
  server.Stop();
  Press("register_btn");
  EXPECT_EQ(TakeTip(), "网络连接错误");
  const Ref<UITexture> picture = Find<UITexture>("verification_code");
  EXPECT_FALSE(picture->MainTexture());
  TakeErrors();

  server.Start();
  Type("verification_code_input", "1111");
  Press("verification_code");
  EXPECT_TRUE(RunUntil([&] { return picture->MainTexture() != nullptr; }, 5));
  EXPECT_EQ(Find<UIInput>("verification_code_input")->GetValue(), "") << "that was the code of the picture before";
}

TEST_F(AtLogin, NothingIsSentWithoutConsent) {
  // SetUp accepted the terms, so this press takes the consent back.
  Press("agree_box");
  ZQ_LbHttpMsgReq::SendAppLoginReq(1, "diver01", "key");
  // Still zero, so the request was held back before its time was noted.
  EXPECT_EQ(ZQ_LbHttpMsgReq::appLoginTime, 0);
  EXPECT_TRUE(Shows("ZQ_PrivacyPanel"));
  Press("agree_btn");

  // The panel's button had given consent again; without this press the guest login would go
  // through unasked.
  Press("agree_box");
  Press("guest_btn");
  SavePicture("consent");
  // Back declines the question. The second attempt below confirms it with Enter, and only that one
  // may reach the lobby.
  Strike(Key::Back);
  EXPECT_FALSE(ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(7));
  Press("guest_btn");
  RunSeconds(0.5);
  Strike(Key::Enter);
  EXPECT_TRUE(EntersLobby());
}

TEST_F(AtLogin, OnlyTheFirstLoginAndThePublishersAreKeptForARetry) {
  // Kind 1 is kept as 11, and a second login of that kind doesn't replace the first. Kind 4 is
  // kept as it is and does replace it.
  for (const auto& [kind, name, keptKind, keptName] :
       {std::tuple{1, "first", 11, "first"}, {1, "second", 11, "first"}, {4, "third", 4, "third"}}) {
    ZQ_LbHttpMsgReq::SendAppLoginReq(kind, name, "key");
    EXPECT_EQ(ZQ_LbHttpMsgReq::lastIsPwdGetFromFile, keptKind);
    EXPECT_EQ(ZQ_LbHttpMsgReq::lastUserName, keptName);
  }
}

TEST_F(AtLogin, TheChannelCheckShowsTheServersReason) {
  // The & and the blank have to be encoded in a web query, or the values would run into one
  // another.
  ZQ_LbHttpMsgReq::SendSdkLoginCheck("a&b", "c d", "e");
  EXPECT_EQ(TakeTip(), "本地服务器不支持这种登录方式");
}

TEST_F(AtLogin, TheTipsButtonsTakeTheLooksOfTheirPlaces) {
  ZQ_LoginTipPanel::GetInstance()->Display("?", true, {}, {}, true);
  EXPECT_EQ(Find("alert_confirm_btn")->LocalPosition(), Vec3(-80, -90, 0));
  EXPECT_EQ(Find<UISprite>("confirm_bg")->SpriteName(), "zq_btn_com_03");
  // The same panel is shown again, so the single button must move from -80 back to the middle and
  // change its picture.
  ZQ_LoginTipPanel::GetInstance()->Display("!", false, {}, {}, true);
  EXPECT_EQ(Find("alert_confirm_btn")->LocalPosition(), Vec3(0, -90, 0));
  EXPECT_EQ(Find<UISprite>("confirm_bg")->SpriteName(), "lw_login_btn_02");
}

TEST_F(AtLogin, SavedAccountsAreChosenAndForgottenAndEscapeAsksBeforeQuitting) {
  for (const char* name : {"qp_10001", "diver01", "diver02"}) ZQ_UserInfoArchive::GetInstance().Add(name, "key", true);
  RunLua("ModelManager.GetModel(LoginModel).LastLoginAccountName.Value = 'diver02'");
  Press("account_btn");
  SavePicture("saved_accounts");
  // The middle one of the three accounts.
  Press("choose_2");
  EXPECT_EQ(TextOf("account_lab"), "diver01");

  Press("account_btn");
  Press("forget_2");
  RunSeconds(0.5);
  Strike(Key::Enter);
  // The forgotten account was the chosen one, so another that is still saved takes its place.
  EXPECT_EQ(TextOf("account_lab"), "diver02");
  Strike(Key::Back);
  EXPECT_FALSE(Shows("choose_1"));

  // The Back before closed the list. This one asks about quitting, and the application goes on
  // until Enter confirms.
  Strike(Key::Back);
  EXPECT_FALSE(Application::IsQuitting());
  RunSeconds(0.5);
  Strike(Key::Enter);
  EXPECT_TRUE(Application::IsQuitting());
}

using LoadingScreen = UiTest;

TEST_F(LoadingScreen, ACountDownPressesItsButtonUnlessTheAlertIsReplaced) {
  ZQ_LoadingRoot& screen = *Session::LoadingRoot();
  std::string pressed;
  screen.ShowAlert(
      "first", [&] { pressed += "first "; }, 2);
  RunSeconds(1.2);
  // 1.2 of the 2 seconds have passed, and the remaining 0.8 is shown rounded up.
  EXPECT_EQ(TextOf("LabelAlertCountDown"), "1");
  screen.ShowAlert(
      "second", [&] { pressed += "confirm "; }, [&] { pressed += "cancel "; }, 3);
  RunSeconds(2.8);
  // By now 4 seconds have passed since the first alert, which would have fired after 2 if its
  // count-down had survived. The second has 0.2 of its 3 left.
  EXPECT_EQ(pressed, "");
  RunSeconds(3);
  // With two buttons the count-down presses cancel, not confirm.
  EXPECT_EQ(pressed, "cancel ");
  EXPECT_FALSE(screen.AlertIsEnable());
}

TEST_F(LoadingScreen, SizesAndAnEmptyDownload) {
  // The unit changes only above 1024, and fractions are dropped. 1,049,599 is one byte short of
  // 1025 × 1024 and so stays at 1024KB; one byte more makes 1025KB, which is shown as 1MB. The
  // step from MB to GB follows the same rule.
  for (const auto& [bytes, text] : std::map<int64_t, std::string>{{1024, "1024B"},
                                                                  {1025, "1KB"},
                                                                  {1'049'599, "1024KB"},
                                                                  {1'049'600, "1MB"},
                                                                  {1'074'790'399, "1024MB"},
                                                                  {1LL << 31, "2GB"}}) {
    EXPECT_EQ(ZQ_LoadingRoot::ConvertByteToMaxUnit(bytes, 0), text);
  }
  // A download of size zero must show 0% and not divide by its total.
  Session::LoadingRoot()->OnModuleDownloadProgress(1, 0, 0, 0);
  EXPECT_EQ(TextOf("LabelLoadDes"), "正在为您下载资源包：共0B，0%");
}

TEST_F(LoadingScreen, TheTestersStartPanelLeadsToTheLogin) {
  // In a release run the scene would quit instead of showing its panel.
  CenterServerManage::m_iRunType = CenterServerManage::kTestRun;
  Preferences::SetInt("ZQ_Test_User_ID", 42);
  Scene::Load("Standalone");
  // Longer than the 0.2 seconds after which the panel is restarted, so the press below meets the
  // restarted one.
  RunSeconds(0.5);
  EXPECT_EQ(TextOf("userId"), "42");
  Scene::SetBuilder({});
  Press("starButton");
  RunFrames();
  EXPECT_EQ(Scene::ActiveName(), "ZQ_Login");
}

}  // namespace
