#pragma once

#include "data/global/LoginSwitches.h"
#include "localserver/lobby/Lobby.h"
#include "net/records/lobby/SessionRecords.h"
#include "net/records/lobby/ShopRecords.h"
#include "net/records/login/LoginRecords.h"

// The replies with which a player arrives in the lobby. Nearly every feature has a share in them, which it registers
// in its own file. Hooks run in no promised order, and fail the request when they throw.
namespace localserver {

// The blocks behind the profile of the authentication reply, in the order of the wire.
enum class Block {
  kParameters,  // filled through `AuthenticationReply`
  kWeapons,
  kProps,
  kRooms,
  kPresents,
  kMail,
  kActivities,
  kLotteryAwards,
  kFishSkills,
  kVVGameLobby,
  kOstrel,
  kDravimo,
  kProxies,
  kTopFriends,
  kCarnival,
  kSmallGames,
  kSmallGameServers,
  kCarnivalDates,
  kMonsterGame,
  kPlayTimeLimit,
  kPropMatchServers,
  kNewcomerPackage,
  kShareLottery,
  kSmallGameNames,
  kOnSale,
  kShopPurchases,
  kGunActivity,
  kSafeBox,
  kWeekReward,
  kSevenDayCeremony,
  kPrivilegeGifts,
  kCombinedData,  // filled through `AuthenticationReply`
  kGoldPackages,
  kThreeDayCeremony,
  kEnergy,
};

// A block has one author, and is sent in its empty form while it has none. The replies to a return from a room or a
// small game, and to the request for the small games, repeat some of them.
//   const Blocks kBlocks = {{Block::kMail, MailBlock}};
class Blocks {
 public:
  using Writer = Bytes (*)(Caller& caller);

  Blocks(std::initializer_list<std::pair<Block, Writer>> writers);
  static Bytes Write(Caller& caller, const std::vector<Block>& blocks);
};

// The extra parameters: numbers whose key is their position. Those that nobody sets are 0.
struct Parameters {
  std::vector<int32_t> values;

  void Set(int key, int32_t value);
  // One bit of a `login_switches::Word`.
  void SetSwitch(int key, int bit, bool on = true);
  // One of our own, which the client asks for with `LoginParameters::Get`. Throws when the name is taken.
  void Tell(const std::string& name, int32_t value);
};

struct LoginReply {
  AppLoginResUserDef user;
  std::vector<int32_t> gameIds;
  AppLoginResTail tail;
};

struct AuthenticationReply {
  const bool isFirstOfTheDay;
  UserAuthenInsideResDef profile;
  Parameters parameters;
  CombineDataDef combined;
};

struct RoomReturnReply {
  OnQuitGameResMsg head;
  Parameters parameters;  // with keys of their own
};

struct SmallGameReturnReply {
  OnBackGameInfo head;
  int32_t monthCardDays = 0;
};

// Each reply comes filled with what the account itself knows, and a hook sets the fields of its feature.
//   const ArrivalHooks kHooks({.dayBegins = GrantDailyGift, .authenticating = DescribeGift});
class ArrivalHooks {
 public:
  struct Row {
    void (*loggingIn)(Caller&, LoginReply&) = nullptr;
    // At the day's first authentication, before its reply is begun. Grant here, and not while a reply is filled. Gold
    // up to a limit comes first, since the gifts would use the limit up.
    void (*fillingUp)(Caller&) = nullptr;
    void (*dayBegins)(Caller&) = nullptr;
    void (*authenticating)(Caller&, AuthenticationReply&) = nullptr;
    void (*backFromRoom)(Caller&, RoomReturnReply&) = nullptr;
    void (*backFromSmallGame)(Caller&, SmallGameReturnReply&) = nullptr;
  };

  explicit ArrivalHooks(Row row) { All().push_back(row); }

  template <class Hook, class... Reply>
  static void Raise(Hook Row::*step, Caller& caller, Reply&... reply) {
    for (const Row& row : All()) {
      if (row.*step) (row.*step)(caller, reply...);
    }
  }

 private:
  static std::vector<Row>& All();
};

}  // namespace localserver
