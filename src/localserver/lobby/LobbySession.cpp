// Coming into the lobby, going to a game and back, and leaving.
#include "engine/core/Clock.h"
#include "localserver/lobby/Lobby.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/SessionRecords.h"
#include "net/records/lobby/ShopRecords.h"

namespace localserver {

namespace {

constexpr const char* kPortrait = "portrait";

// Tasks, offers and forced notices are on unless the two words of switches, 33 and 39, turn them off.
Bytes ExtraParameters() {
  constexpr int kBoundUser = 9;
  constexpr int kExchange = 21;
  constexpr int kSwitches = 33;
  constexpr int kLaterNewcomerRoom = 1 << 8;
  constexpr int kRelief = 1 << 13;
  constexpr int kLastKey = 39;
  std::vector<int32_t> values(kLastKey + 1);
  values[kBoundUser] = 1000;  // from here on the account counts as bound, and nobody is asked to complete it
  values[kExchange] = 2;      // there are no codes to exchange
  values[kSwitches] = kLaterNewcomerRoom | kRelief;
  return Counted(values);
}

UserAuthenInsideResDef Profile(const Account& account) {
  // No account grows older here: after its first day automatic fire takes a month card, which nobody can buy.
  constexpr int32_t kFirstDay = 1;
  const auto portrait = account.numbers.find(kPortrait);
  return {.szUserName = account.name,
          .szNickName = account.nickName,
          .iSex = portrait == account.numbers.end() ? 0 : static_cast<int32_t>(portrait->second),
          .iMoney = account.gold,
          .iTicket = account.gems,
          .iKelvoLevel = account.level,
          .iKelvoExperience = account.experience,
          .iGunBetValue = account.gunBet,
          .szNoticeTime = kNoticeDate,
          .serverTimeStamp = static_cast<int32_t>(Clock::WallMs() / 1000),
          .iEquipGunSeatPropId = EquippedWings(account),
          .iRegisterDays = kFirstDay,
          .iStartMoney = account.gold};
}

// The client reads the blocks one after the other, so each must be there even when it is empty.
Bytes Authenticate(Caller& caller) {
  constexpr int32_t kNoSevenDayCeremony = 8;
  return XConvert::Join({
      XConvert::ToByte(Profile(caller.account)),
      ExtraParameters(),
      WeaponsBlock(caller.account),
      PropsBlock(caller.account),
      RoomsBlock(caller.server),
      Zeros(3),  // presents, mail, activities
      Zeros(2),  // the lotteries' awards
      Zeros(1),  // skills
      Zeros(3),  // three that the client passes over
      Zeros(3),  // proxies, friends, the carnival
      Zeros(2),  // small games and their servers
      Zeros(2),  // the carnival's dates
      Zeros(1),  // the monster game
      Zeros(3),  // prop matches
      Zeros(3),  // the newcomers' package, prizes for sharing, names of small games
      Zeros(2),  // sales, purchases
      Zeros(3),  // the gun activity
      Zeros(2),  // the safe box, the week's reward
      XConvert::ToByte(kNoSevenDayCeremony),
      XConvert::ToByte(Zeros(1), std::vector<PrivilegeGiftDef>(8)),
      XConvert::ToByte(CombineDataDef{}),
      Zeros(1),                               // the shop's gold packages
      Zeros(2),                               // the three-day ceremony
      XConvert::ToByte(CheckHaveLongNext{}),  // energy
  });
}

Bytes ReturnFromRoom(Caller& caller) {
  return XConvert::Join({
      XConvert::ToByte(OnQuitGameResMsg{.lMoney = caller.account.gold}),
      Zeros(1),  // parameters
      WeaponsBlock(caller.account), PropsBlock(caller.account),
      Zeros(3),  // presents, mail, the safe box
  });
}

Bytes ReturnFromSmallGame(Caller& caller) {
  const CheckHaveNext monthCardDays;
  return XConvert::ToByte(OnBackGameInfo{.lMoney = caller.account.gold}, WeaponsBlock(caller.account),
                          PropsBlock(caller.account), monthCardDays);
}

Bytes ChangePortrait(Caller& caller, const ChangeIconReqDef& request) {
  caller.account.numbers[kPortrait] = request.iconType;
  return XConvert::ToByte(ChangeIconRes{.iconType = request.iconType});
}

Bytes Agree(Caller&) { return Zeros(1); }

const LobbyHandlers kHandlers = {
    {ZQ_LbMsgType::USER_AUTHEN, Authenticate},
    {ZQ_LbMsgType::GAME_START, Agree},
    {ZQ_LbMsgType::GAME_END, Agree},
    {ZQ_LbMsgType::ON_QUIT_GAME, ReturnFromRoom},
    {ZQ_LbMsgType::ON_BACK_GAME, ReturnFromSmallGame},
    {ZQ_LbMsgType::CHANGE_ICON, ChangePortrait},
    {ZQ_LbMsgType::QUIT, Agree},
};

}  // namespace

}  // namespace localserver
