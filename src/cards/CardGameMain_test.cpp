/*
 * Tests what the card games share, mostly through a bare Dou Dizhu scene against the local server.
 * The scene has real sockets and tools but no table, and a listener in place of the game that
 * authenticates and notes what arrives. Tests enter with or without lobby data, send requests, and
 * compare the message types heard since the last look. The last two tests need no server and check
 * volumes and moves.
 */
#include "cards/CardGameMain.h"

#include "app/GlobalData.h"
#include "app/sound/SoundManager.h"
#include "app/sound/VolumeKeys.h"
#include "cards/doudizhu/BezierMove.h"
#include "cards/doudizhu/KXDDZ_Tools.h"
#include "cards/doudizhu/model/KXDDZ_GameGlobalParams.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/net/KXDDZMsg.h"
#include "cards/doudizhu/panels/KXDDZ_GameMsgWaitPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameTipsPanel.h"
#include "engine/host/Application.h"
#include "engine/host/Preferences.h"
#include "engine/host/Settings.h"
#include "events/EventTables.h"
#include "localserver/cards/doudizhu/DouDizhu.h"
#include "net/DispatcherUtil.h"
#include "net/session/BaseSendMsg.h"
#include "net/session/BulletGameLogic.h"
#include "net/session/GDUtil.h"
#include "platform/InfullRequestManager.h"
#include "testing/CardNames.h"
#include "testing/InLobby.h"

using localserver::doudizhu::DouDizhu;
using testing::ElementsAre;

namespace {

// Authenticates, and notes all else.
struct Listener : Object, IGameLogicMediator {
  std::vector<int> types;
  std::vector<std::string> bulletins;

  void HandleNetMsg(int type, const Bytes&, int, const std::string&) override { types.push_back(type); }
  void HandleInsideMsg(const std::string& name, const Value& content) override {
    // The server knows the player only after this request, so Enter would wait in vain without it.
    if (name == SocketStatusInfo::SOCKET_LINK_SUCCESS) KXBaseSendMsg::SendAuthenReq(GDUtil::globalParams()->m_strKey);
    if (name == KXBulletGameLogic::KXBULL_MESSAGE) bulletins.push_back(content.As<CommBullMsgDef>().szBullContent);
  }
};

struct BareTable : CardGameMain<BareTable> {
  // Static because Init takes no arguments; it has to be set before the component is added.
  static inline int testUserId = 0;
  std::shared_ptr<Listener> listener = std::make_shared<Listener>();

  void Init() override {
    GDUtil::init<KXDDZ_GamePlayerNode, KXDDZ_GameTableItem, KXDDZ_GameGlobalParams>(true);
    SetUpSockets(testUserId, listener);
    KXDDZ_GameMsgWaitPanel::s_panelInfo = SingletonPanelInfo("KXDDZ_GameMsgWaitPanel_prefab");
    KXDDZ_GameTipsPanel::s_panelInfo = SingletonPanelInfo("KXDDZ_GameTipsPanel_prefab");
    gameObject->Add<KXDDZ_Tools>();
  }
};

// Dou Dizhu's sockets, requests and holds against the local server, without a table.
class CardGameScene : public BeforeLobby {
 protected:
  // Returns once the server has the player. The closing Heard throws away the messages of the
  // login, so that a test sees only what it causes itself.
  void Enter() {
    GameObject::Create("main")->Add<BareTable>();
    ASSERT_TRUE(RunUntil([&] { return game.FindPlayer(user.account.id); }));
    RunFrames(2);
    Heard();
  }
  // A filled m_strIp makes SetUpSockets take the lobby's server. The address has a blank on either
  // side, so the link comes about only if those are tolerated.
  void EnterFromLobby() {
    GlobalData::m_strIp = " 127.0.0.1 ";
    GlobalData::m_iPort = game.port;
    GlobalData::m_iUserId = user.account.id;
    GlobalData::m_strUserToken = user.token;
    Enter();
  }
  // Lets time pass, then hands over the list and leaves it empty, so two calls never report the
  // same message.
  static std::vector<int> Heard(double afterSeconds = 0.1) {
    RunSeconds(afterSeconds);
    return std::exchange(BareTable::GetInstance()->listener->types, {});
  }
  static KXDDZ_Tools& Tools() { return *KXDDZ_Tools::m_instance; }

  DouDizhu& game = *server.FindService<DouDizhu>();
};

// The lobby's address stays unset here, which sends SetUpSockets to the settings. Destroying the
// main object must take the player off the server and remove the bulletin socket's dispatcher.
TEST_F(CardGameScene, BothSocketsLinkAlsoWithoutALobbyAndCloseWithTheScene) {
  Settings::Set("card_test_port", std::to_string(game.port));
  Settings::Set("card_test_token", user.token);
  BareTable::testUserId = user.account.id;
  Enter();
  server.Announce("好消息");
  // Called for its delay alone, which gives the bulletin time to arrive.
  Heard();
  EXPECT_THAT(BareTable::GetInstance()->listener->bulletins, ElementsAre("好消息"));

  BareTable::GetInstance()->gameObject->Destroy();
  RunFrames(2);
  EXPECT_FALSE(game.FindPlayer(user.account.id));
  EXPECT_FALSE(DispatcherUtil::GetDispatcher(GDUtil::globalParams()->m_strBullKey));
}

TEST_F(CardGameScene, AHoldKeepsTheGamesMessagesInOrderAndLetsOthersPass) {
  EnterFromLobby();
  Tools().LockMainMsgTimer(4);
  // This second hold has no timer of its own. The release of the first, at 4 seconds, has to free
  // it too.
  Tools().LockMainMsg();
  server.chance.Of("doudizhu").Force({0});
  KXDDZMsg::SendGameStartReq(200);
  KXDDZMsg::SendForcePVEReq();
  // At 3.5 seconds the hold still stands, and these three pass it. The next look ends at about 4.5
  // seconds, after the release, and finds the remaining two in order.
  EXPECT_THAT(Heard(3.5), ElementsAre(40968, 40966, 40966));
  EXPECT_THAT(Heard(1), ElementsAre(40977, 40978));
}

// Without a network a request must neither go out nor open the wait panel, but show a tip. Once
// the network is back, each request is sent in turn, first those outside a round and then those of
// a running one.
TEST_F(CardGameScene, EveryRequestIsUnderstoodAndNoneGoesOutWithoutANetwork) {
  EnterFromLobby();
  Application::reachability = Application::Reachability::None;
  KXDDZMsg::SendGameStartReq(100);
  EXPECT_THAT(Heard(), ElementsAre());
  EXPECT_FALSE(KXDDZ_GameMsgWaitPanel::s_ist);
  EXPECT_EQ(TextOf("tipsLab"), "当前无网络可用\n请检查网络");
  Application::reachability = Application::Reachability::Carrier;

  KXDDZMsg::SendInfullReq(0);
  KXDDZMsg::SendSendCardMsg({});
  EXPECT_FALSE(KXDDZ_GameMsgWaitPanel::s_ist);
  KXDDZMsg::SendLottAllInfoReq();
  EXPECT_TRUE(Shows("blocker"));
  KXDDZMsg::SendAwardReq(0);
  KXDDZMsg::SendUpBasepointReq();
  KXDDZMsg::SendUsePropReq(KXDDZ::KXDDZ_PROP_PEEPCARD);
  // Six requests have gone out since the network came back, and six answers are expected.
  EXPECT_THAT(Heard(), ElementsAre(40987, 40995, 40997, 40993, 40983, 40989));

  server.chance.Of("doudizhu").Force({0});
  KXDDZMsg::SendGameStartReq(200);
  KXDDZMsg::SendForcePVEReq();
  RunSeconds(3);
  KXDDZMsg::SendPointMsg(3);
  RunSeconds(4);
  auto& round = game.tables.at(user.account.id).round;
  // Written straight into the server's round to make its course certain. The four aces can beat
  // the player's straight, while the single 4 can't.
  round.hands = {CardsNamed("W76543"), CardsNamed("AAAA3"), CardsNamed("4")};
  KXDDZMsg::SendSendCardMsg(CardsNamed("456W7"));
  ASSERT_TRUE(RunUntil([&] { return round.plays.size() == 2 && round.turn == 0; }, 20));
  // The W stands in for the 8, which makes 4, 5, 6, W, 7 a straight of five.
  EXPECT_EQ(NamesOf(round.plays[0].cards), "45678");
  RunSeconds(1);
  // Passing is possible because another player's cards lie on top; the turn then goes from 0 to 1.
  KXDDZMsg::SendPassMsg();
  RunFrames(2);
  EXPECT_EQ(round.turn, 1);
}

TEST_F(CardGameScene, AWaitCanBeStoppedAndTheSaveStepWaitsForTheLink) {
  EnterFromLobby();
  std::vector<std::string> calls;
  KXDDZ_Tools::bidWait = Tools().WaitForSec(1, [&] { calls.push_back("bid"); });
  KXDDZ_Tools::playWait = Tools().WaitForSec(1, [&] { calls.push_back("play"); });
  // Ends the wait held in bidWait and leaves the one in playWait running, hence only "play" below.
  Tools().StopPointCoroutine();
  EventHandler& events = Common::Util::EventSystem::EventDispatcher::GetInstance().MainEventManager();
  events.AddEventListener(InfullRequestManager::EVENT_INFULL_ARCHIVE_DONE, Action([&] { calls.push_back("saved"); }));
  Tools().StartSaveDataCor();  // links anew, and this table never notes that it has
  RunSeconds(2);
  EXPECT_THAT(calls, ElementsAre("play"));
  // Sets by hand what the save step is waiting for; one frame later it goes on and reports.
  CardGameParams::SetPlayerNetStatus(true);
  RunFrames();
  EXPECT_THAT(calls, ElementsAre("play", "saved"));
}

// The stored value is the player's own choice, while the playing one is 0.7 of it: 0.5 is stored
// and 0.35 plays.
TEST_F(UiTest, ACardGamePlaysBelowTheVolumesThatItStores) {
  CardGameParams::SetMusicVolume(0.5f);
  CardGameParams::SetEffectVolume(0.8f);
  EXPECT_FLOAT_EQ(SoundManager::GetInstance().MUSIC_VOLUME(), 0.35f);
  EXPECT_FLOAT_EQ(Preferences::GetFloat(volume_keys::kMusic, 1), 0.5f);
  EXPECT_FLOAT_EQ(Preferences::GetFloat(volume_keys::kEffects, 1), 0.8f);
}

// Both moves must arrive, after 1 and 2 seconds, so the second may not replace the first.
// Afterwards no move is left on the object.
TEST_F(UiTest, AnObjectCarriesSeveralOfDouDizhusBezierMoves) {
  using KXDDZ::Game::BezierMove;
  int arrivals = 0;
  for (const float seconds : {1.f, 2.f}) {
    BezierMove::AddBezierMove(*anchor, Vec3(0), {0, 100, 0}, {100, 0, 0}, true, seconds, BezierMove::Ease::InOutSine,
                              [&] { ++arrivals; });
  }
  RunSeconds(2.1);
  EXPECT_EQ(arrivals, 2);
  EXPECT_EQ(anchor->LocalPosition(), Vec3(100, 0, 0));
  EXPECT_FALSE(anchor->Get<BezierMove>());
}

}  // namespace
