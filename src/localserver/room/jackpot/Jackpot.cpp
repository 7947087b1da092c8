// The server's jackpot: three pools that are fed by all shots for gold, and a wheel that a player may turn once so much
// has been bet. What it gives is owed until the wheel has come to rest on the player's screen.

#include "data/global/Features.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "localserver/Calendar.h"
#include "localserver/Chance.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Recharge.h"
#include "localserver/economy/Weapons.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/OwedPrizes.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/room/LotteryRecords.h"
#include "net/records/room/MainSocketRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"

namespace localserver {

namespace {

// The values index the arrays below, with kPools as their length. Clients get the number plus 1,
// since 0 stands for a plain prize in a draw's result.
enum Pool { kMinor, kMajor, kGrand, kPools };

constexpr int64_t kSeeds[kPools] = {300'000, 500'000, 1'000'000};  // with which a pool starts over
constexpr int kThousandthsOfBets[kPools] = {2, 2, 1};              // go into them
constexpr double kPoolReturn = 0.002;                              // of what is bet comes back from each seed
constexpr int kShotsForADraw = 2000;                               // at the highest bet that is unlocked
constexpr int kPrizes = 6;
constexpr int kPrizesInBets[kPrizes] = {10, 15, 20, 30, 50, 80};
constexpr int kHighestBetOfPrizes = 3000;  // beyond which they stay as they are, lest one outdo a pool
// They add up to 100, so a plain prize is worth 19.3 bets on average, against the 2000 that a draw
// takes.
const std::vector<int> kPrizeWeights = {36, 26, 18, 12, 6, 2};
// The number of records is sent in a single byte, so this may not exceed 255.
constexpr int kMostRecords = 100;

struct PoolWin {
  std::string name;
  int userId = 0;
  int vipLevel = 0;
  int pool = 0;
  int64_t gold = 0;
  int64_t at = 0;  // Unix seconds
};

// Of the whole server, as is the next. These change with every shot, and are written each time.
struct JackpotPools {
  // Kept in thousandths since a shot that costs 1 adds only 2 of them, which whole gold would
  // round to nothing.
  std::array<int64_t, kPools> fed{};  // above the seeds, in thousandths

  // Rounds down, but the remainder stays in fed: 5000 there shows as 300,005 in the minor pool.
  int64_t Gold(int pool) const { return kSeeds[pool] + fed[pool] / 1000; }
};

struct JackpotWins {
  std::vector<PoolWin> wins;  // the latest last
};

struct JackpotPoints {
  int64_t bet = 0;  // since the last draw
};

// These three return references, through which callers change what is stored. Pools and winners
// belong to the server, the points to the account, so they outlast the seat.
JackpotPools& PoolsOf(Player& player) { return player.room.server.ledger.Get<JackpotPools>(); }
std::vector<PoolWin>& WinsOf(Player& player) { return player.room.server.ledger.Get<JackpotWins>().wins; }
int64_t& PointsOf(Player& player) { return player.account.Get<JackpotPoints>().bet; }

bool HasJackpot(int roomType) {
  const auto room = ZQ_RoomProfiles::GetRoomAttri(roomType);
  return room && room->m_bShowJackpot;
}

// Winners whom nobody has met, so that a new server has something to tell.
std::vector<PoolWin> EarlierWins() {
  constexpr const char* kNames[] = {"深海老船长", "珊瑚公主", "金枪炮王", "浪里小妹", "月光水手", "南海渔夫"};
  std::vector<PoolWin> wins;
  Chance chance;
  for (int i = std::size(kNames); i > 0; --i) {
    const int pool = chance.Range(0, kPools);
    wins.push_back({.name = kNames[i - 1],
                    .vipLevel = chance.Range(1, 9),
                    .pool = pool,
                    .gold = kSeeds[pool] + chance.Range(1000, 90'000),
                    .at = calendar::Now() - i * chance.Range(20'000, 40'000)});
  }
  // The random ages overlap: the sixth may be 6 * 20,000 = 120,000 seconds old and the fifth 5 *
  // 30,000 = 150,000. The list must run from old to new, as WinPool appends at the end and drops
  // from the front.
  std::ranges::stable_sort(wins, {}, &PoolWin::at);
  return wins;
}

ServerJPRecordItem RecordOf(const PoolWin& win) {
  // The win's time is in seconds, while DateTime takes milliseconds.
  const DateTime at = DateTime::Local(win.at * 1000);
  return {.iUserID = win.userId,
          .iVipType = win.vipLevel,
          .iJackPotType = win.pool + 1,
          .szNickName = win.name,
          .szRecordDate = fmt::format("{}/{} {}:{:02}", at.month, at.day, at.hour, at.minute),
          .lJackPotMoney = win.gold};
}

// One player's wheel. What a draw takes and may give is fixed when the player sits down, as its screen says.
class Wheel : public SeatState {
 public:
  explicit Wheel(Player& player) : player_(player), bet_(player.account.gunBet) {}

  // At a bet of 1000 a draw takes 2,000,000 points. Feed stops counting at 1,000,000,000, so the
  // need has to stay below that for a draw to be reached, as it does for bets up to 500,000.
  uint32_t Need() const { return static_cast<uint32_t>(kShotsForADraw) * bet_; }
  // A bet of 1000 gives 10,000 to 80,000. A bet of 5000 counts as 3000, so its best prize is
  // 240,000, still less than the smallest seed.
  std::array<int32_t, kPrizes> Prizes() const {
    std::array<int32_t, kPrizes> prizes{};
    std::ranges::transform(kPrizesInBets, prizes.begin(),
                           [bet = std::min(bet_, kHighestBetOfPrizes)](int bets) { return bets * bet; });
    return prizes;
  }

  bool IsTurning() const { return ticksUntilPaid_ > 0; }
  void Turn();
  void Tick() override;

 private:
  int DrawWinType() const;
  int64_t WinPool(int pool);
  void TellProgress();

  Player& player_;
  const int bet_;
  // What the client last heard, so that unchanged points are not sent every second.
  int64_t pointsTold_ = 0;
  // Remembered so that the sum struck off and paid later is the one that was put down as owed.
  int64_t owed_ = 0;
  int ticksUntilPaid_ = 0;
  int ticks_ = 0;
};

// 0 for a prize, and else the pool's number from 1.
int Wheel::DrawWinType() const {
  constexpr int kAll = 1'000'000;
  std::vector<int> weights{kAll};
  for (const int64_t seed : kSeeds) {
    // With a need of 2,000,000 the pools get about 13,333, 8000 and 4000 of the million, and
    // 974,667 are left for a prize. The front gives up whatever is added, so the sum stays the
    // same. The cap of a tenth for each pool leaves prizes at least 70 percent, however high the
    // bet.
    weights.push_back(std::min(kPoolReturn * Need() / seed, 0.1) * kAll);
    weights.front() -= weights.back();
  }
  return player_.room.server.chance.Of("jackpot").Weighted(weights);
}

// Empties the pool back to its seed and returns what it held. The win is put together first, since
// Gold reads the very amount that is then reset.
int64_t Wheel::WinPool(int pool) {
  JackpotPools& pools = PoolsOf(player_);
  const Account& account = player_.account;
  const PoolWin win{account.nickName, account.id, VipLevel(account), pool, pools.Gold(pool), calendar::Now()};
  pools.fed[pool] = 0;
  std::vector<PoolWin>& wins = WinsOf(player_);
  wins.push_back(win);
  if (wins.size() > kMostRecords) wins.erase(wins.begin());
  player_.table->Send(ZQ_GameMsgType::SERVER_JACK_POT_RECORD_NOTICE, RecordOf(win));
  return win.gold;
}

// Expects a wheel at rest and at least Need() points, both of which Draw checks. The outcome is
// settled and the points are taken at once; the gold reaches the player only when Tick has counted
// down.
void Wheel::Turn() {
  constexpr int kTicksOfPrize = 12.5 * kTicksASecond, kTicksOfPool = 19.5 * kTicksASecond;
  ServerJackpotLottRes reply{.cPos = player_.seat, .iLottMoneyNums = Prizes()};
  reply.cWinType = DrawWinType();
  if (reply.cWinType == 0) {
    const int prize = player_.room.server.chance.Of("jackpot").Weighted(kPrizeWeights);
    // The bonus can lift the win above the amount listed on the wheel; a pool is paid without one.
    reply.lWinMoney = WithGearBonus(player_.account, kBonusJackpotWheel, reply.iLottMoneyNums[prize]);
  } else {
    reply.lWinMoney = reply.lJPMoney = WinPool(reply.cWinType - 1);
  }
  // Points beyond the need count towards the next draw: 2500 at a need of 2000 leave 500.
  PointsOf(player_) -= Need();
  // The reply carries the new points, so TellProgress need not repeat them.
  reply.uiServerJpNum = pointsTold_ = PointsOf(player_);
  owed_ = reply.lWinMoney;
  Owe(player_, owed_);
  ticksUntilPaid_ = reply.cWinType == 0 ? kTicksOfPrize : kTicksOfPool;
  player_.table->SendFish(FishMsg::UDP_SERVER_JACKPOT_LOTT_REQ, reply);
}

void Wheel::Tick() {
  // The first test keeps a resting wheel at 0, so each draw is paid once, in the tick that reaches
  // 0.
  if (ticksUntilPaid_ > 0 && --ticksUntilPaid_ == 0) {
    StrikeOffOwed(player_, owed_);
    PayWin(player_, owed_);
  }
  if (++ticks_ % kTicksASecond == 0) TellProgress();
}

// The pools go out every second, since other players' shots feed them too; the player's points
// only if they have changed.
void Wheel::TellProgress() {
  const JackpotPools& pools = PoolsOf(player_);
  player_.Send(ZQ_GameMsgType::SERVER_JACK_POT_SYNC_NOTICE,
               ServerJackPotSyncNotice{.lMinorJackPotNum = pools.Gold(kMinor),
                                       .lMajorJackPotNum = pools.Gold(kMajor),
                                       .lGrandJackPotNum = pools.Gold(kGrand)});
  if (std::exchange(pointsTold_, PointsOf(player_)) == PointsOf(player_)) return;
  player_.SendFish(FishMsg::UDP_PLAYER_JACKPOT_UPDATE_NOTICE,
                   PlayerJackpotUpdateNotice{.uiServerJPNum = static_cast<uint32_t>(pointsTold_)});
}

void Describe(Player& player) {
  if (!HasJackpot(player.room.type)) return;
  const JackpotPools& pools = PoolsOf(player);
  // Filled before anyone in such a room can ask for the list. Once it has an entry it never
  // becomes empty again, so real wins are not mixed with a second set of these.
  if (WinsOf(player).empty()) WinsOf(player) = EarlierWins();
  player.SendFish(
      FishMsg::UDP_SERVER_JACKPOT_INFO_NOTICE,
      ServerJackpotInfoNotice{.uiPlayerLottNeed = player.Get<Wheel>().Need(),
                              .uiPlayerJackPotNum = static_cast<uint32_t>(PointsOf(player)),
                              .iJackPotMoneyNums = {pools.Gold(kMinor), pools.Gold(kMajor), pools.Gold(kGrand)}});
}

// The shot's full cost counts, its bet times its level: 1000 at level 2 gives 2000 points and adds
// 4, 4 and 2 gold to the pools. The pools still grow when the points have reached their cap, which
// also keeps those within the 32 bits they are sent in.
void Feed(Player& player, const Shot& shot) {
  constexpr int64_t kMostPoints = 1'000'000'000;
  if (!HasJackpot(player.room.type) || player.IsCompany()) return;
  const int64_t cost = int64_t{shot.bet} * shot.level;
  PointsOf(player) = std::min(PointsOf(player) + cost, kMostPoints);
  for (int pool = 0; pool < kPools; ++pool) PoolsOf(player).fed[pool] += cost * kThousandthsOfBets[pool];
}

void ListPrizes(Player& player, const ServerJackpotLottItemReq&) {
  if (!HasJackpot(player.room.type)) return;
  player.SendFish(FishMsg::UDP_SERVER_JACKPOT_LOTT_ITEM_REQ,
                  ServerJackpotLottItemRes{.iLottMoneyNums = player.Get<Wheel>().Prizes()});
}

// A client whose player presses twice asks twice; it could not show a second draw, so that goes unanswered.
void Draw(Player& player, const ServerJackpotLottReq&) {
  if (HasJackpot(player.room.type)) {
    Wheel& wheel = player.Get<Wheel>();
    if (wheel.IsTurning()) return;
    if (PointsOf(player) >= wheel.Need()) return wheel.Turn();
  }
  // Reached both in a room without a jackpot and with too few points; the client gets the same
  // refusal.
  player.SendFish(FishMsg::UDP_SERVER_JACKPOT_LOTT_REQ, ServerJackpotLottRes{.cPos = player.seat, .cResult = 1});
}

// Answers in any room, as the winners are the whole server's.
void ListWins(Player& player, const ServerJackpotRecordReq&) {
  std::vector<ServerJPRecordItem> records;
  for (const PoolWin& win : WinsOf(player)) records.push_back(RecordOf(win));
  player.SendFish(FishMsg::UDP_SERVER_JACKPOT_RECORD_REQ,
                  ServerJackpotRecordRes{.cRecordNum = static_cast<uint8_t>(records.size())}, records);
}

void SwitchOn(Caller&, AuthenticationReply& reply) {
  constexpr int kJackpot = 0;
  reply.parameters.SetSwitch(login_switches::kFourthWord, kJackpot);
}

Value PointsForScript(ControlCall& call) { return call.Who().Get<JackpotPoints>().bet; }
// Not bound by the cap in Feed. A seated player's client hears of it within a second, through
// TellProgress.
void SetPointsForScript(ControlCall& call) { call.Who().Get<JackpotPoints>().bet = call.At<int64_t>(1); }
Value PoolForScript(ControlCall& call) {
  const int pool = call.At<int>(0);
  // The number indexes the arrays directly, so a wrong one has to stop here.
  if (pool < 0 || pool >= kPools) throw std::invalid_argument(fmt::format("there is no pool {}", pool));
  return call.server.ledger.Get<JackpotPools>().Gold(pool);
}

const ArrivalHooks kArrivalHooks({.authenticating = SwitchOn});
const RoomHooks kHooks({.joinedGame = Describe, .shotFired = Feed});
const FishHandlers kHandlers = {
    {FishMsg::UDP_SERVER_JACKPOT_LOTT_ITEM_REQ, ListPrizes},
    {FishMsg::UDP_SERVER_JACKPOT_LOTT_REQ, Draw},
    {FishMsg::UDP_SERVER_JACKPOT_RECORD_REQ, ListWins},
};
const LedgerEntries kEntries = {{"jackpot_points", PointsForScript}};
const Controls kControls = {{"set_jackpot_points", SetPointsForScript}, {"jackpot_pool", PoolForScript}};

}  // namespace

}  // namespace localserver
