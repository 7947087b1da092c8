#pragma once

#include "app/GlobalData.h"
#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_GameTableItem.h"
#include "cards/holdem/model/DZPK_PlayerData.h"
#include "cards/holdem/rules/CardNames_test.h"
#include "engine/scene/Scene.h"
#include "localserver/cards/holdem/Holdem.h"
#include "net/XConvert.h"
#include "testing/InLobby.h"

// An account at the door of Hold'em. Set it up, then call `Enter`.
class BeforeHoldem : public BeforeLobby {
 protected:
  BeforeHoldem() {
    GlobalData::m_strIp = GlobalData::m_strIntranetIP = "127.0.0.1";
    GlobalData::m_iPort = GlobalData::m_iIntranetPort = Service().port;
    GlobalData::m_iUserId = user.account.id;
    GlobalData::m_strUserToken = user.token;
  }

  void Load() {
    Scene::Load("DZPK");
    RunFrames();
  }
  // Returns when the player is seated and ready.
  void Enter() {
    Load();
    ASSERT_TRUE(RunUntil([] { return Game().IsInState(dzpk::kOwnPos, dzpk::PS_WAIT_START); }));
  }

  localserver::holdem::Holdem& Service() { return *server.FindService<localserver::holdem::Holdem>(); }
  static DZPK_GameController& Game() { return dzpk::Controller(); }
  // Empty while the dialog isn't up.
  static std::string DialogText() {
    return Shows("DZPK_CommonDlgPanel_prefab") ? TextOf("DZPK_CommonDlgPanel_prefab/Content") : "";
  }
  static void Await(std::string_view widget, double seconds = 20) {
    ASSERT_TRUE(RunUntil([&] { return Shows(widget); }, seconds)) << widget;
  }

  // As if the server had sent it.
  template <class... Parts>
  static void Hear(int type, const Parts&... parts) {
    const Bytes message = XConvert::ToByte(parts...);
    dzpk::Mediator().HandleNetMsg(type, message, message.size(), "");
  }
};

// At a table of the local server.
class InHoldem : public BeforeHoldem {
 protected:
  void SetUp() override { Enter(); }
};

// At a full table whose server has fallen silent, so that the test can speak for it. Each position has the seat of its
// own number, and 50,000 gold.
class AtScriptedTable : public BeforeHoldem {
 protected:
  static constexpr int kGold = 50'000;

  void SetUp() override {
    Enter();
    server.DelayAnswers(3600);
    SitDown();
  }

  void SitDown() const {
    std::vector<KXDZPlayerInfoDef> players;
    for (int8_t seat = 0; seat < dzpk::kSeats; ++seat) players.push_back(PlayerAt(seat));
    Hear(DZPK_Msg::KXDZ_SIT_DOWN_RES, KXDZSitDownResDef{.iPlayerCnt = dzpk::kSeats}, players);
  }

  KXDZPlayerInfoDef PlayerAt(int8_t seat, int8_t state = dzpk::PS_WAIT_START) const {
    const int userId = seat == dzpk::kOwnPos ? user.account.id : 500 + seat;
    return {.iUserID = userId, .iMoney = kGold, .iHeadID = seat, .cTableNumExtra = seat, .cStatus = state};
  }

  template <size_t count>
  static std::array<int8_t, count> Cards(std::string_view names) {
    std::array<int8_t, count> cards{};
    std::ranges::copy(PokerCards(names), cards.begin());
    return cards;
  }

  static void OpenFirstRound(dzpk::PerSeat<int8_t> states = {6, 6, 6, 6, 6}) {
    Hear(DZPK_Msg::KXDZ_BET_ONE_SERVER,
         KXDZBetOneSeverDef{
             .cTableNumExtra = {0, 1, 2, 3, 4}, .cStatus = states, .iChipsValue = localserver::holdem::kChips});
    RunSeconds(2.1);
  }
  static void HearFirstBet(int8_t seat, int bet) {
    Hear(DZPK_Msg::KXDZ_BET_ONE_NOTICE,
         KXDZBetOneNoticeDef{.cTableNumExtra = seat, .iBetValue = bet, .cStatus = dzpk::PS_BET_ONE_END});
  }
};
