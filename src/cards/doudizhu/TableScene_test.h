/*
 * Drives the real client scene against a local server, for tests of the card table. A test either
 * plays through the server, with `StartGame`, `EnterGame` and `Play`, or feeds the client made-up
 * messages through `Hear` and the helpers built on it, of which the server's round knows nothing.
 * The two kinds don't mix well: after made-up messages, client and server no longer describe the
 * same game. Steps that take time end in a wait on the client's state or in a fixed run of
 * seconds.
 */
#pragma once

#include "app/GlobalData.h"
#include "cards/doudizhu/KXDDZ_GameUIMediator.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/UILoadManager.h"
#include "cards/doudizhu/hand/CardSpriteManage.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/net/KXDDZ_Msg.h"
#include "cards/doudizhu/net/Records.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "cards/doudizhu/play/KXDDZ_TimerCtrl.h"
#include "engine/scene/Scene.h"
#include "localserver/cards/doudizhu/DouDizhu.h"
#include "net/XConvert.h"
#include "testing/CardNames.h"
#include "testing/InLobby.h"

// An account at the door of Dou Dizhu. Set it up, then call `Enter`.
class BeforeDouDizhu : public BeforeLobby {
 protected:
  using Msg = KXDDZ_Msg;
  using Round = localserver::doudizhu::Round;
  // Seats are also the indexes into the round's `hands`, as `EnterGame` fills them.
  static constexpr uint8_t kOwnSeat = 0, kRightSeat = 1, kLeftSeat = 2;

  BeforeDouDizhu() {
    GlobalData::m_strIp = GlobalData::m_strIntranetIP = " 127.0.0.1 ";
    GlobalData::m_iPort = GlobalData::m_iIntranetPort = game.port;
    GlobalData::m_iUserId = user.account.id;
    GlobalData::m_strUserToken = user.token;
  }

  void Enter() {
    Scene::Load("KXDDZ");
    RunFrames(2);
    // The player's money has to arrive as well as the loading screen go. With `iMoney` at 0 this
    // waits its 20 seconds and throws.
    Await([] { return !UILoadManager::GetInstance().gameObject->ActiveSelf() && Me().iMoney > 0; });
  }

  // Throws instead of returning false, so a test ends at the wait that failed and doesn't run on
  // in a wrong state.
  static void Await(const std::function<bool()>& condition, double seconds = 20) {
    if (!RunUntil(condition, seconds)) throw std::runtime_error("what was awaited hasn't come");
  }
  static void AwaitShown(std::string_view name) {
    Await([&] { return Shows(name); }, 30);
  }
  static void AwaitOwnTurn() {
    // The open check comes first, so the instance is read only while the timer is open.
    Await([] { return KXDDZ_TimerCtrl::IsOpen() && KXDDZ_TimerCtrl::m_instace->bSelfShow; });
  }

  static KXDDZ_GamePlayerNode& Me() { return KXDDZ::Player(); }
  // `at` throws when the account has no table, so a game must have been started.
  Round& ServersRound() { return game.tables.at(user.account.id).round; }
  localserver::doudizhu::DouDizhuCareer& Career() { return user.account.Get<localserver::doudizhu::DouDizhuCareer>(); }
  static std::string Raised() { return NamesOf(CardSpriteManage::GetSelectCards()); }
  // Empty while the message box isn't up.
  static std::string BoxText() {
    return Shows("KXDDZ_GameTipsPanel_prefab") ? TextOf("KXDDZ_GameTipsPanel_prefab/tipsLab") : "";
  }

  // Up to the player's bid, which comes first.
  void StartGame() {
    // Forced before the press, because the server may draw on it as soon as the game starts.
    server.chance.Of("doudizhu").Force({0});
    Press("startBtn");
    AwaitOwnTurn();
  }

  // Comes back to a game in which the player is the landlord and leads, with these hands. They are taken from one deck,
  // in the order own, right, left.
  void EnterGame(std::string own, std::string right, std::string left) {
    // Plays a real game up to the landlord's first turn, swaps the hands on the server, and then
    // enters again, so that the client learns the new hands by coming back.
    Enter();
    StartGame();
    Press("threePointBtn");
    AwaitOwnTurn();
    const KXDDZ::Cards cards = CardsNamed(own + right + left);
    // The cut counts letters, so one letter has to stand for one card. With 2 letters for `own`
    // and 3 for `right`, the hands are cards 0 to 1, 2 to 4, and the rest.
    const auto first = cards.begin() + own.size(), second = first + right.size();
    ServersRound().hands = {KXDDZ::Cards(cards.begin(), first), KXDDZ::Cards(first, second),
                            KXDDZ::Cards(second, cards.end())};
    for (KXDDZ::Cards& hand : ServersRound().hands) KXDDZ_CardManage::SortCards(hand, false);
    Enter();
    AwaitOwnTurn();
  }

  // Raises the first such cards of the hand, and presses the play button.
  static void Play(std::string_view letters) {
    // Works on a copy of the hand and takes out each card it finds, so "33" picks two different
    // threes. Each letter must be in the hand: the result of the search is used unchecked.
    KXDDZ::Cards hand = Me().iCardsList, chosen;
    for (const char letter : letters) {
      const auto card = std::ranges::find(hand, std::string(1, letter), [](int held) { return NamesOf({held}); });
      chosen.push_back(*card);
      hand.erase(card);
    }
    CardSpriteManage::SelectCards(chosen);
    Press("dealBtn");
  }

  void ExpectLedgerAgrees() {
    // Gives late messages and the labels time to settle before they are compared.
    RunSeconds(2);
    EXPECT_EQ(Me().iMoney, user.account.gold);
    EXPECT_EQ(Me().iRuby, user.account.gems);
    EXPECT_EQ(str::Replace(TextOf("coin_num_lab"), ",", ""), std::to_string(user.account.gold));
    EXPECT_EQ(TextOf("ruby_num_lab"), std::to_string(user.account.gems));
    // Goes by the server's props, so one that only the client holds isn't noticed.
    for (const auto& [prop, count] : Career().props) EXPECT_EQ(Me().GetPropNum(prop), count) << prop;
  }

  // As if the server had sent it, and whatever is being held back.
  template <class... Parts>
  static void Hear(int type, const Parts&... parts) {
    const Bytes message = XConvert::ToByte(parts...);
    KXDDZ_GameUIMediator::GetInstnace()->HandleNetMsg(type, message, message.size(), "");
  }

  static KXDDZ::KXDDZSendCardsNotice PlayOf(uint8_t seat, const KXDDZ::Cards& cards) {
    KXDDZ::KXDDZSendCardsNotice notice{.bTableNumExtra = seat, .bCardNum = static_cast<uint8_t>(cards.size())};
    KXDDZ::WriteCards(cards, notice.cCards);
    return notice;
  }
  static KXDDZ::KXDDZDealCardMsg DealOf(std::string_view letters) {
    KXDDZ::KXDDZDealCardMsg deal{.iTimes = 1, .iBasePoint = 100, .iSkillsCostRuby = {5, 3, 2}};
    KXDDZ::WriteCards(CardsNamed(letters), deal.bCards);
    return deal;
  }

  // A game of which the server knows nothing, up to the landlord's first turn.
  static void PretendGame(std::string_view seventeen, uint8_t landlord, std::string_view baseCards) {
    Hear(Msg::KXDDZ_DEALCARDS_MSG, DealOf(seventeen));
    // The landlord's notice waits until the deal has reached the table.
    Await([] { return !KXDDZ::Table().m_lisBaseCards.empty(); });
    // Named together with the hand, so that a base card doesn't repeat one of the hand's. Of 17
    // and 3 letters, cards 17 to 19 are then the base cards.
    const KXDDZ::Cards all = CardsNamed(std::string(seventeen) + std::string(baseCards));
    KXDDZ::KXDDZLandlordNoticeMsg notice{.bTableNumExtra = landlord, .bTimes = 3};
    KXDDZ::WriteCards({all.begin() + seventeen.size(), all.end()}, notice.bBaseCards);
    Hear(Msg::KXDDZ_LANDLORD_NOTICE_MSG, notice);
    RunSeconds(2);
    PretendTurn(landlord);
  }
  static void PretendTurn(uint8_t seat) {
    Hear(Msg::KXDDZ_SENDCARDS_SERVER_MSG, KXDDZ::KXDDZSendCardServer{.bTableNumExtra = seat});
  }
  static void PretendPlay(uint8_t seat, std::string_view letters) {
    PretendTurn(seat);
    Hear(Msg::KXDDZ_SENDCARDS_MSG, PlayOf(seat, CardsNamed(letters)));
  }

  // Bound before the constructor's body runs, which reads the port from it. The service must exist
  // by then.
  localserver::doudizhu::DouDizhu& game = *server.FindService<localserver::doudizhu::DouDizhu>();
};

// For tests that need nothing set up before the scene loads.
class AtDouDizhu : public BeforeDouDizhu {
 protected:
  void SetUp() override { Enter(); }
};
