/*
 * Runs the mediator inside a test lobby and checks its visible results: which panels show, which
 * alert text appears, which errors were logged and what ends up in the shared globals. The tests
 * set ZQ_GlobalData, the player and the preferences directly, then call the mediator or feed it
 * messages. Time is moved on by RunSeconds, so a delayed server answer can be placed before or
 * after the point where a request is given up.
 */
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "app/ModuleManager.h"
#include "data/FishLobbyInfoDef.h"
#include "data/config/ConfigManager.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/content/Content.h"
#include "engine/host/Preferences.h"
#include "lobby/backpack/ZQ_LbBackPackPanel.h"
#include "lobby/panels/ZQ_LbTipsPanel.h"
#include "lobby/safe/ZQ_LbSafePanel.h"
#include "lobby/scene/ZQ_LobbyMain.h"
#include "lobby/welfare/ZQ_LbPiggyYinhPanel.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "net/XConvert.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/LuaManager.h"
#include "testing/InLobby.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using global_data::UserKey;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

class LobbyMediator : public InLobby {
 protected:
  static Value Lua(const std::string& source) {
    const Value::List results = LuaManager::GetInstance().LuaEnv()->DoString(source);
    return results.empty() ? Value() : results[0];
  }
  static void Offer(int type, const std::string& key = GDUtil::globalParams()->m_strKey) {
    // The 64 bytes are all 1, so the result of a GAME_START is not 0 and counts as a refusal.
    Mediator().HandleNetMsg(type, Bytes(64, 1), 64, key);
  }
  // Closes the alert too.
  static std::string TakeAlert() {
    const std::string text = AlertText();
    // The text is read before the waiting, and the close happens only if there was an alert. The
    // pauses let the dialog settle before and after the closing.
    RunSeconds(0.5);
    if (!text.empty()) ZQ_AlertPanel::GetInstance()->Close();
    RunSeconds(0.5);
    return text;
  }
};

TEST_F(LobbyMediator, MakesAPanelOnceAndAgainAfterItsEnd) {
  const Ref<ZQ_LbTipsPanel> tips = Mediator().TipsPanel();
  EXPECT_EQ(tips->gameObject->Path(), "ZQ_LobbyRootLi(Clone)/UICamera/CenterAnchor/ZQ_LbTipsPanel");
  EXPECT_EQ(Mediator().TipsPanel(), tips);
  // The accessor has to notice the end of the object and make a new panel, not hand out the dead
  // one.
  tips->gameObject->Destroy();
  EXPECT_TRUE(Mediator().TipsPanel());

  EXPECT_FALSE(Mediator().LoadPanel("Nothing_prefab", "Nothing", anchor));
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("Lb load panel error => path:Nothing_prefab")));
  EXPECT_FALSE(ZQ_LbMainMediator(nullptr).ScreenColliderPanel());
}

TEST_F(LobbyMediator, ListenersHearOnlyWhatNoHandlerOrScriptTakes) {
  constexpr int kRoomTables = 63746;
  std::vector<int> heard;
  // Added first, so the second listener hears 900 only if the loop survives the throw.
  Mediator().HandleNetMsgEvent.Add([](int, const Bytes&) { throw std::runtime_error("broken"); });
  Mediator().HandleNetMsgEvent.Add([&](int type, const Bytes&) { heard.push_back(type); });
  Lua(R"(local bridge = require "LuaUpdate/MainCode/ZQ_LbMainCommandBrige"
         bridge:Claim(901, function() return true end)
         bridge:Claim(902, function() error "faulty" end))");

  for (const int type :
       {ZQ_LbMsgType::USER_AUTHEN, ZQ_LbMsgType::GAME_START, ZQ_LbMsgType::PROP_OPEN, 900, 901, 902, kRoomTables}) {
    Offer(type);
  }
  Offer(903, ZQ_LBGlobalParam::m_strRoomListKey);
  Offer(904, "another key");

  // 901 is claimed by the script, 904 has a foreign key, and the three named types are taken
  // before the listeners. 902 comes through because its script handler failed. The room-table
  // number is special on the room-list socket alone, so on the lobby channel it is heard.
  EXPECT_THAT(heard, ElementsAre(900, 902, kRoomTables, 903));
  // Four messages reach the listeners but one failure is logged, as the broken listener is removed
  // at 900.
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("LbMainMediatorError => broken"), HasSubstr("faulty")));
  RunFrames(2);
  EXPECT_TRUE(ZQ_LbMainMediator::Instance()) << "a refused start must leave the player in the lobby";
}

TEST_F(LobbyMediator, WindowsThatWereAskedForInVainDontOpenByThemselves) {
  // The answers come at 25 seconds, within the 30 that are run, and must find the requests given
  // up.
  server.DelayAnswers(25);
  ZQ_LbHttpMsgReq::SendGetVipLottInfoReq();
  ZQ_LbHttpMsgReq::SendLumioShareReq(1);
  ZQ_LbHttpMsgReq::GetYinhInfoReq();
  RunSeconds(30);
  for (const char* window : {"ZQ_LbVipLottPanel", "ZQ_LbShareLottPanel", "ZQ_LbSafePanel"}) {
    EXPECT_FALSE(Shows(window)) << window;
  }
}

TEST_F(LobbyMediator, AWindowThatWaitsForTheInventoryOpensWithItUnlessThatIsGivenUp) {
  Player().m_iGunBetValue = 30;  // the piggy bank's condition
  const auto ask = [] { ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kAll); };
  const std::pair<const char*, std::function<void()>> windows[] = {
      {"ZQ_LbBackPackPanel", [] { Mediator().BackPackPanel()->SetVisible(true); }},
      {"ZQ_LbPiggyYinhPanel", [] { Mediator().PiggyYinhPanel()->ShowPanel(); }},
      {"ZQ_LbSafePanel", [] { Mediator().SafePanel()->ShowPanel(); }},
      {"ZQ_ShopPanel", [&] { ZQ_ShopPanel::autoOpen = true, ask(); }},
  };
  for (const auto& [window, open] : windows) {
    Player().hadGetItems = -1;
    server.DelayAnswers(25);
    open();
    // Past the point where the wait is given up, yet before the answer at 25 seconds. TakeAlert
    // adds one second, so the second request goes out at about 22 and the checks fall at 23 and
    // 28, on either side of the late answer.
    RunSeconds(21);
    TakeAlert();
    server.DelayAnswers(0);
    ask();
    RunSeconds(1);
    EXPECT_FALSE(Shows(window)) << window << " has come with an inventory that was asked for later";
    RunSeconds(5);
    EXPECT_FALSE(Shows(window)) << window << " has come with the late answer";

    Player().hadGetItems = -1;
    // An answer after 15 seconds is still in time, and the window must be there at 17.
    server.DelayAnswers(15);
    open();
    RunSeconds(17);
    EXPECT_TRUE(Shows(window)) << window;
    Strike(Key::Back);
    RunSeconds(1);
    EXPECT_FALSE(Shows(window)) << window;
  }
}

TEST_F(LobbyMediator, TheCeremonyHoldsTheChainOnlyWhileItsPanelShows) {
  int continued = 0;
  // Returns how often the chain went on: 1 means at once, 0 means the panel holds it.
  const auto check = [&](int type, std::shared_ptr<ThreeDayCeremonyRewardDef> progress) {
    ZQ_GlobalData::threeDayCeremonyType = type;
    ZQ_GlobalData::threeDayCeremonyRewardDef = progress;
    continued = 0;
    Mediator().CheckThreeDayCeremony([&] { ++continued; });
    return continued;
  };
  const auto bets = [](int today) {
    return std::make_shared<ThreeDayCeremonyRewardDef>(ThreeDayCeremonyRewardDef{today, 500});
  };

  // In turn: no ceremony type, a goal of 500 already met, no progress record and a type that is
  // logged as an error. With 120 of 500 the panel opens and the chain waits for its button.
  EXPECT_EQ(check(0, bets(1)), 1);
  EXPECT_EQ(check(2, bets(500)), 1);
  EXPECT_EQ(check(2, nullptr), 1);
  EXPECT_EQ(check(4, bets(1)), 1);
  EXPECT_EQ(check(2, bets(120)), 0);
  EXPECT_THAT(TextOf("goal_lab"), HasSubstr("500"));
  Press("play_btn");
  EXPECT_EQ(continued, 1);

  // Without the script's function no panel can open, and the chain must not hang on it.
  Lua("ZQ_LbThreeDaysGiftCtrl.PopPanel = nil");
  EXPECT_EQ(check(2, bets(120)), 1);
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("threeDayCeremonyType=4"), HasSubstr("LuaOpenPanelFunc is null")));
}

TEST_F(LobbyMediator, RemindsToBindAPhoneOnceADayAndNotAfterARoom) {
  Player().m_iTodayFirstGameLogin = 0;
  ZQ_GlobalData::isChangePwdBtnShow = ZQ_GlobalData::identityType = 1;
  ZQ_GlobalData::ifLoginParams2[8] = true;
  const auto reminds = [](bool fromRoom) {
    ZQ_GlobalData::g_bReturnFromGame = fromRoom;
    Mediator().CheckFirstLogin();
    return TakeAlert().starts_with("您尚未绑定手机号");
  };
  // Comes first to show that a return from a room doesn't use up the day's reminder, which the
  // next line still gets.
  EXPECT_FALSE(reminds(true));
  EXPECT_TRUE(reminds(false));
  EXPECT_FALSE(reminds(false));
  Clock::SetWallMs(Clock::WallMs() + 24 * 3'600'000);
  EXPECT_TRUE(reminds(false));
}

TEST_F(LobbyMediator, WarnsALimitedAccountOfItsTime) {
  struct Case {
    int played;
    const char* idCard;
    const char* text;
  };
  ZQ_GlobalData::needFCM = 1;
  ZQ_GlobalData::ifLoginParams2[2] = true;
  // The limit is 180 minutes: 0 played leaves 3 hours, 30 played leaves 150 minutes, and at 180
  // the time is up.
  for (const Case& one :
       {Case{0, "", "游客模式,您已被纳入防沉迷系统，3小时后您将被系统强制踢下线,请进行账号绑定。"},
        Case{30, "110101", "请更换绑定身份证，否则您将被纳入防沉迷系统,150分钟后您将被系统强制踢下线。"},
        Case{180, "", "您累计在线时间已满3小时"}}) {
    ZQ_GlobalData::secondFCM = one.played;
    ZQ_GlobalData::g_fillIdCard = one.idCard;
    EXPECT_TRUE(Mediator().CallAuthenRes());
    EXPECT_THAT(TakeAlert(), HasSubstr(one.text));
  }
}

TEST_F(LobbyMediator, TheDailyLimitStartsAnewWithTheDaysFirstLogin) {
  ZQ_GlobalData::g_bIsNeedAddictionSys = true;
  const auto forcedOut = [](int minutes, int firstLogin) {
    Preferences::SetInt(UserKey("TodayOnlineTime"), minutes);
    Player().m_iTodayFirstGameLogin = firstLogin;
    return Mediator().CheckAddictionSys();
  };
  // 179 minutes are under the limit of 180. The first login of the day wipes even 500, and 180
  // without it forces the player out.
  EXPECT_FALSE(forcedOut(179, 0));
  EXPECT_FALSE(forcedOut(500, 1));
  EXPECT_EQ(Preferences::GetInt(UserKey("TodayOnlineTime")), 0);
  EXPECT_TRUE(forcedOut(180, 0));
}

TEST_F(LobbyMediator, TomorrowsGiftWaitsWhileAnotherPanelHasTheStage) {
  ZQ_GlobalData::dropState = 0;
  EXPECT_FALSE(Mediator().CallAuthenRes(false));
  EXPECT_TRUE(Mediator().CallAuthenRes());
  EXPECT_EQ(ZQ_GlobalData::dropState, -1);
}

// The content has modules only for the rooms that are open.
void GiveModulesTo(int room) {
  // The doubled braces are fmt's escapes for single ones; {0} puts the room in twice.
  ModuleManager::GetInstance().ParseConfig(
      fmt::format(R"({{"AllRoomModule": {{"{0}": {{"RoomType": {0}, "DependenceModule": ["lobby"]}}}}}})", room));
}

TEST_F(LobbyMediator, ANewcomerIsSentToTheTutorial) {
  GiveModulesTo(ROOM_XINSHOU);
  Player().m_iKelvoLevel = 1;
  Player().m_iKelvoExperience = 0;
  Player().m_iGunBetValue = ZQ_GlobalData::s_iNewerDefaultBet;
  Player().m_iMoney = Gold(ZQ_GlobalData::m_iNewerStartMoney + 100);
  // The extra 100 belongs to the minors' start money, so without needFCM the sum doesn't match and
  // he is no newcomer.
  Mediator().CallAuthenRes();
  EXPECT_FALSE(ZQ_GlobalData::s_bIsNewer);
  ZQ_GlobalData::needFCM = 1;  // a minor
  Preferences::SetInt(UserKey("ZQ_newer"), 1);
  Mediator().CallAuthenRes();
  EXPECT_FALSE(ZQ_GlobalData::s_bIsNewer) << "he has been there already";
  // With the mark gone the same minor is welcomed, which shows that the mark alone had stopped
  // him.
  Preferences::DeleteKey(UserKey("ZQ_newer"));
  Mediator().CallAuthenRes();
  EXPECT_TRUE(ZQ_GlobalData::s_bIsNewer);

  ZQ_GlobalData::needFCM = 0;
  Preferences::DeleteKey(UserKey("ZQ_newer"));
  Player().m_iMoney = Gold(ZQ_GlobalData::m_iNewerStartMoney);
  Mediator().CallAuthenRes();
  EXPECT_TRUE(ZQ_GlobalData::s_bIsNewer && ZQ_GlobalData::s_bNeedNewerGuide);
  EXPECT_EQ(Preferences::GetInt(UserKey("ZQ_NewerGuidStep_")), -1);
  EXPECT_EQ(Preferences::GetInt(UserKey("ZQ_newer")), 1);
}

TEST_F(LobbyMediator, AMinorGoesOnWithTheTutorialWithoutAWarningUnlessHisTimeIsUp) {
  GiveModulesTo(ROOM_XINSHOU);
  Preferences::SetInt(UserKey("ZQ_NewerGuidStep_"), 0);
  ZQ_GlobalData::needFCM = 1;
  const auto goesOn = [](int minutesPlayed) {
    ZQ_GlobalData::secondFCM = minutesPlayed;
    Mediator().CallAuthenRes();
    return ZQ_GlobalData::s_bNeedNewerGuide;
  };
  // Has to come first, because the case after it sets s_bNeedNewerGuide, which nothing here
  // resets.
  EXPECT_FALSE(goesOn(ZQ_GlobalData::fcmTime));
  EXPECT_THAT(TakeAlert(), HasSubstr("您累计在线时间已满"));
  EXPECT_TRUE(goesOn(30));
  EXPECT_EQ(AlertText(), "");
}

TEST_F(LobbyMediator, AHeldPlayerGoesToThatVeryServer) {
  GiveModulesTo(ROOM_ZHONGJI_CHOOSE);
  const auto held = std::make_shared<FishLobbyInfoDef>(FishLobbyInfoDef{9876, "10.0.0.7", 4321});
  ConfigManager::Instance()->m_mapFishLobbyChooseInfo[ROOM_ZHONGJI_CHOOSE] = {held};
  // Our own game id keeps JudgeBlockRoom from turning to the small games panel.
  Player().m_iGameID = ZQ_GlobalData::g_iGameId;
  Player().m_iCenterServerID = 9876;
  EXPECT_FALSE(Mediator().CallAuthenRes());
  EXPECT_EQ(ZQ_GlobalData::m_serverRoomType, ROOM_ZHONGJI_CHOOSE);
  EXPECT_EQ(ZQ_GlobalData::m_szIp, "10.0.0.7");
  EXPECT_EQ(ZQ_GlobalData::m_iPort, 4321u);
  EXPECT_EQ(Player().m_iCenterServerID, 0);
}

TEST_F(LobbyMediator, APlayerHeldInAnUnknownRoomIsTold) {
  Mediator().JudgeBlockRoom(9876);
  EXPECT_EQ(AlertText(), "该账号卡在其它房间中，请退出重进");
}

TEST_F(BeforeLobby, ASwitchToAnUnknownRoomLeavesAUsableLobby) {
  // Set before the lobby comes up, so the switch is met by OnZQGameQuit during start-up, where 77
  // fits no chooser.
  ZQ_GlobalData::ifSwitchRoom = true;
  ZQ_GlobalData::iNowSwitchRoomType = 77;
  EnterLobby();
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("Switch roomID=77")));
}

TEST_F(LobbyMediator, MatchShortcutsNameWhatIsMissing) {
  ZQ_GlobalData::isAppFuncOpen = ZQ_GlobalData::m_iFuncOpenStatus = -1;
  ZQ_GlobalData::CLIENT_BET = 100;
  ZQ_MatchProfiles::GetMatchConf()->m_iMinBet = 60;
  Player().m_iMoney = Gold(0);
  // Bets are shown times CLIENT_BET: the prize match needs 60, shown as 6000, and the free one 50,
  // shown as 5000, so 49 fails both. With 60 the bet passes and the missing gold is named.
  Player().m_iGunBetValue = 49;
  Mediator().OnJumpMatch();
  EXPECT_EQ(TakeAlert(), "至少解锁6000倍炮才能参赛！");
  Mediator().OnJumpFreeMatch();
  EXPECT_EQ(TakeAlert(), "至少解锁5000倍炮才能参赛！");
  Player().m_iGunBetValue = 60;
  Mediator().OnJumpMatch();
  EXPECT_EQ(TakeAlert(), "金币达到1才可以参加大奖赛！");
}

TEST_F(LobbyMediator, ABoxUsesItsKeyAndStopsAtThePropsLimit) {
  constexpr int kProp = 309, kKey = 350;
  const int most = ZQ_PropManage::GetPropMaxNum(kProp);
  ASSERT_GT(most, 2);
  // Leaves room for two. Of the six keys over both ids two are gone at the end, one for each prop
  // that fitted.
  Player().RefreshProp(kProp, most - 2, 0, 0);
  for (const int id : {kKey, kKey + 1}) Player().RefreshProp(id, 3, 0, 0);
  Mediator().lbOpenBoxFinal(Value::ListOf(1, 5, kProp, 0, kKey));
  EXPECT_EQ(Player().GetPropNum(kProp), most);
  EXPECT_EQ(Player().GetPropNum(kKey) + Player().GetPropNum(kKey + 1), 4);
  EXPECT_THAT(TextOf("tipsContent"), HasSubstr("达到数量上限"));
}

TEST_F(LobbyMediator, LotteryBlocksAreReadAsFarAsTheBytesGo) {
  const Bytes reply = XConvert::ToByte(int32_t(3), std::vector<LottAwardInfo>(3), int32_t(10),
                                       std::vector<LottAwardInfo>(10), int32_t(7));
  int offset = 0;
  Mediator().HandleGetLottAwardInfoRes(reply, offset);
  // An entry takes 8 bytes: 4 + 24 + 4 + 80 = 112. What is left is a lone count of 7 with no
  // entries behind it, so the second call stops at the end of the bytes and logs an error.
  EXPECT_EQ(offset, 4 + 3 * 8 + 4 + 10 * 8);
  Mediator().HandleGetLottAwardInfoRes(reply, offset);
  EXPECT_EQ(offset, std::ssize(reply));
  EXPECT_FALSE(TakeErrors().empty());
}

TEST_F(LobbyMediator, TheActivityStatementsReachTheOperatorsScripts) {
  Content::Add("ZQ_LbGrowthFundGiftPanel_bytes", "ZQ_LbGrowthFundGiftPanel = {Display = function() fund = true end}");
  Content::Add("ZQ_ThemePanel_bytes",
               "ZQ_ThemePanel = {SetIsOpenByShopBtnFlag = print, SendThemePanelReq = function() theme = true end}");
  EXPECT_FALSE(Mediator().ThemeGiftCalculate());
  ZQ_GlobalData::ifLoginParams3[25] = ZQ_GlobalData::ifLoginParams3[13] = true;
  EXPECT_TRUE(Mediator().ThemeGiftCalculate());
  EXPECT_EQ(Lua("return fund and theme"), true);
  Mediator().OfferGoldReward();
  Mediator().lbCallShopPanel();
  Mediator().CheckAristocraticGiftAward();
  EXPECT_EQ(Lua("return require('LuaUpdate/Lobby/TopFuncBtns/LL_TopFuncBtns').m_hasCheckDailyGiftShowUp"), true);
}

}  // namespace
