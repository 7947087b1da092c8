// Coming into the lobby, going to a game and back, and leaving.
#include "data/ServerDay.h"
#include "localserver/Calendar.h"
#include "localserver/economy/Weapons.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/room/session/Room.h"
#include "net/records/lobby/AccountRecords.h"

namespace localserver {

namespace {

// Kept with the account. The count starts again each day, so it is 1 exactly at the day's first
// authentication.
struct LobbyVisits {
  Daily<int> count;
};

// Tasks, offers and forced notices are on unless the first and the fourth word are sent to turn them off.
Parameters BasicParameters() {
  // The first two are bits within a word, the third is a position in the list. The two bits make
  // the first word 256 + 8192 = 8448 before features add theirs.
  constexpr int kLaterNewcomerRoom = 8, kRelief = 13, kTablesOfARoom = 43;
  Parameters parameters;
  parameters.SetSwitch(login_switches::kFirstWord, kLaterNewcomerRoom);
  parameters.SetSwitch(login_switches::kFirstWord, kRelief);
  // Not idle: `Set` lengthens the list to hold the position, so the word is sent even though it is
  // 0.
  parameters.Set(login_switches::kFourthWord, 0);
  parameters.Set(kTablesOfARoom, Room::kTables);
  return parameters;
}

// A snapshot of the account at the time of the call, so whatever is granted afterwards is missing
// from it. Without wings the prop is 0.
UserAuthenInsideResDef Profile(const Account& account) {
  const Weapon* wings = Equipped(account, Weapon::kWing);
  return {.szUserName = account.name,
          .szNickName = account.nickName,
          .iMoney = account.gold,
          .iTicket = account.gems,
          .iKelvoLevel = account.level,
          .iKelvoExperience = account.experience,
          .iGunBetValue = account.gunBet,
          .szNoticeTime = kNoticeDate,
          .serverTimeStamp = static_cast<int32_t>(calendar::Now()),
          .iTotalInfullNum = account.rechargeTotal,
          .iEquipGunSeatPropId = wings ? wings->propId : 0,
          .iRegisterDays = account.DaysRegistered()};
}

// Both included.
std::vector<Block> BlocksFrom(Block first, Block last) {
  // Relies on the enumerators being consecutive and in wire order. A block added to the enum
  // between the two ends is sent without any change here.
  std::vector<Block> blocks;
  for (int block = static_cast<int>(first); block <= static_cast<int>(last); ++block) blocks.push_back(Block{block});
  return blocks;
}

Bytes Authenticate(Caller& caller) {
  Account& account = caller.account;
  const bool isFirstOfTheDay = ++*account.Get<LobbyVisits>().count == 1;
  // Must be read before the hooks grant anything. With 1000 gold and a daily gift of 500, the
  // reply starts at 1000 and ends at 1500.
  const int64_t goldBefore = account.gold;
  if (isFirstOfTheDay) {
    ArrivalHooks::Raise(&ArrivalHooks::Row::fillingUp, caller);
    ArrivalHooks::Raise(&ArrivalHooks::Row::dayBegins, caller);
  }
  // Built after the day's grants, so that gold, gems and points include them. The hooks that
  // follow only fill in the reply.
  AuthenticationReply reply{isFirstOfTheDay, Profile(account), BasicParameters(), {.quibPoint = account.points}};
  reply.parameters.Tell(ServerDay::kEnd, calendar::StartOf(calendar::Today() + 1));
  reply.profile.iStartMoney = goldBefore;  // the lobby counts up from there as it presents the day's gold
  reply.profile.iTodayFirstLogin = reply.profile.iTodayFirstGameLogin = isFirstOfTheDay;
  ArrivalHooks::Raise(&ArrivalHooks::Row::authenticating, caller, reply);
  // `kParameters` and `kCombinedData` lie outside both ranges because they are written here from
  // the reply. A writer registered for either would not be called.
  return XConvert::Join({
      XConvert::ToByte(reply.profile),
      Counted(reply.parameters.values),
      Blocks::Write(caller, BlocksFrom(Block::kWeapons, Block::kPrivilegeGifts)),
      XConvert::ToByte(reply.combined),
      Blocks::Write(caller, BlocksFrom(Block::kGoldPackages, Block::kEnergy)),
  });
}

// The parameters start empty, without the basic ones. The gold is read before the hooks run, so a
// hook that changes it must also set `lMoney`. The blocks are written afterwards and show the
// change. The props are needed for a player with no gold left, as 0 in the head means unchanged.
Bytes ReturnFromRoom(Caller& caller) {
  using enum Block;
  RoomReturnReply reply{.head = {.lMoney = caller.account.gold}};
  ArrivalHooks::Raise(&ArrivalHooks::Row::backFromRoom, caller, reply);
  return XConvert::ToByte(reply.head, Counted(reply.parameters.values),
                          Blocks::Write(caller, {kWeapons, kProps, kPresents, kMail, kSafeBox}));
}

// The days of the month card follow the blocks on the wire, which is why they are no part of the
// head.
Bytes ReturnFromSmallGame(Caller& caller) {
  SmallGameReturnReply reply{.head = {.lMoney = caller.account.gold, .iTotalInfullNum = caller.account.rechargeTotal}};
  ArrivalHooks::Raise(&ArrivalHooks::Row::backFromSmallGame, caller, reply);
  return XConvert::ToByte(reply.head, Blocks::Write(caller, {Block::kWeapons, Block::kProps}), reply.monthCardDays);
}

// A single 0 is the whole answer, and nothing about the account changes.
Bytes Agree(Caller&) { return Zeros(1); }

const LobbyHandlers kHandlers = {
    {ZQ_LbMsgType::USER_AUTHEN, Authenticate},
    {ZQ_LbMsgType::GAME_END, Agree},
    {ZQ_LbMsgType::ON_QUIT_GAME, ReturnFromRoom},
    {ZQ_LbMsgType::ON_BACK_GAME, ReturnFromSmallGame},
    {ZQ_LbMsgType::HANDLE_POST_EXAMINE_VERSION_INFO, Agree},
    {ZQ_LbMsgType::QUIT, Agree},
};

}  // namespace

}  // namespace localserver
