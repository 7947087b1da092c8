#pragma once

#include "app/GlobalData.h"
#include "cards/gems/LHDB_GamePlayerNode.h"
#include "cards/gems/LHDB_GameUIMediator.h"
#include "cards/gems/view/LHDB_GameView.h"
#include "engine/scene/Scene.h"
#include "localserver/cards/gems/GemGame.h"
#include "net/XConvert.h"
#include "testing/InLobby.h"

// An account at the door of the gem game. Set it up, then call `Enter`.
class BeforeGems : public BeforeLobby {
 protected:
  // Plays of the first level, from the bottom row up; then come the waiting row and the refills. K is a kill stone.
  static constexpr char kBlank[] = "1234 3456 5612 1234 5656";
  static constexpr char kOneKill[] = "K234 3456 5612 1234 5656 1";
  static constexpr char kSmallThenBig[] = "1111 2345 4523 2346 5555 1212 3434";  // pays 12 and 480

  BeforeGems() {
    GlobalData::m_strIp = GlobalData::m_strIntranetIP = " 127.0.0.1 ";
    GlobalData::m_iPort = GlobalData::m_iIntranetPort = server.FindService<localserver::GemGame>()->port;
    GlobalData::m_iUserId = user.account.id;
    GlobalData::m_strUserToken = user.token;
  }

  void Enter() {
    Scene::Load("LHDB");
    RunFrames();
    ASSERT_TRUE(RunUntil([] { return LHDB_GameView::s_ist && View().HasStarted(); }));
  }

  static LHDB_GameView& View() { return *LHDB_GameView::s_ist; }
  static LHDB_GamePlayerNode& Me() { return *LHDB_GamePlayerNode::GetInstance(); }
  localserver::GemProgress& Progress() { return user.account.Get<localserver::GemProgress>(); }
  // Empty while no message box is up.
  static std::string BoxText() { return Shows("LHDB_MessageBox") ? TextOf("LHDB_MessageBox/text") : ""; }

  // Presses the start button, and returns when the replay of those stones has begun.
  void Start(std::string_view stones) {
    std::vector<double> draws;
    for (const char stone : stones) {
      if (stone != ' ') draws.push_back(stone == 'K' ? lhdb::kStoneKinds : stone - '1');
    }
    server.chance.Of("gem_stones").Force(draws);
    Press("btn_start");
    ASSERT_TRUE(RunUntil([] { return Me().m_bPlaying; }));
  }

  static void AwaitEnd() {
    ASSERT_TRUE(RunUntil([] { return !Me().m_bPlaying; }, 90));
  }

  void ExpectLedgerAgrees() {
    EXPECT_EQ(Me().m_iMoney.gold, user.account.gold);
    EXPECT_EQ(View().m_iShowMoney, user.account.gold);
    EXPECT_EQ(Me().m_iDiamond, user.account.gems);
    EXPECT_EQ(Me().m_iCurLevel, Progress().level);
  }

  static void ExpectOkLeadsToLobby() {
    Press("btn_ok");
    RunFrames(2);
    EXPECT_EQ(Scene::ActiveName(), "ZQ_Lobby");
  }

  // As if the server had sent it.
  template <class... Parts>
  static void Hear(int type, const Parts&... parts) {
    const Bytes message = XConvert::ToByte(parts...);
    LHDB_GameUIMediator::GetInstnace()->HandleNetMsg(type, message, message.size(), "");
  }
};

class InGems : public BeforeGems {
 protected:
  void SetUp() override { Enter(); }
};
