/*
 * Gives a player in ROOM_CAISHEN spells of raised luck that her own shots pay for. While none
 * runs, TakeLuck holds back a share of each shot's luck and adds it to savings kept with the
 * account. Once these reach the price of the drawn kind and the pause is over, Tick begins a
 * spell, in which TakeLuck draws on the same savings, below 0 if need be. The room reaches this
 * through the rules and hooks, scripts through the bless command.
 */
#include "localserver/room/blessing/Blessing.h"

#include "data/global/RoomTypes.h"
#include "localserver/drive/Controls.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/session/Room.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"

namespace localserver {

namespace {

constexpr int kUnion = ZQ_GameMsgType::UDP_ZQ_UNION_MSG;
constexpr double kSavedShare = 0.12;  // of a shot's cost
constexpr int kSeconds = 20;
constexpr int kSecondsBetween = 10;  // at least, in which the bet can be changed
constexpr int kShots = 100;          // what a gun fires meanwhile
constexpr double kChanceOfTheGreater = 0.3;
constexpr int kPercentOfStep = 5;  // not each shot is told

struct BlessingSavings {
  int64_t gold = 0;
  int64_t start = 0;  // where the way to the next one begins: below 0 when a fury has left a debt
};

// Its kind is also by how many hundred percent it raises the chances.
HBRStatusNotice NoticeOf(uint8_t seat, Blessing::Kind kind, int ticksLeft) {
  return {.cPos = seat, .cState = kind, .cPower = kind, .cSeconds = static_cast<uint8_t>(ticksLeft / kTicksASecond)};
}

double TakeLuck(Player& player, const Shot& shot) { return player.Get<Blessing>().TakeLuck(shot); }
bool IsRunning(Player& player) { return player.Get<Blessing>().IsRunning(); }

void DescribeBlessings(Player& newcomer) {
  if (newcomer.room.type != ROOM_CAISHEN) return;
  for (Player* player : newcomer.table->Players()) player->Get<Blessing>().DescribeTo(newcomer);
}

// Wins between two blessings are added too, but Begin sets the sum back to 0, so the receipt holds
// one blessing's wins. The product is made in 64 bits, since points times bet may not fit an int.
void CountWin(Player& player, const Kill& kill) {
  if (player.room.type == ROOM_CAISHEN) player.Get<Blessing>().CountWin(int64_t{kill.points} * kill.bet);
}

void BlessForScript(ControlCall& call) {
  Player& player = call.WhoPlays();
  if (player.room.type != ROOM_CAISHEN) throw std::invalid_argument("the god of wealth blesses only in his own room");
  player.Get<Blessing>().Prepare(call.At<int>(1, 1) == 1 ? Blessing::TheGodComes : Blessing::WealthFromAllSides);
}

const RoomRules kRules({.rooms = {ROOM_CAISHEN}, .locksBet = IsRunning, .luck = TakeLuck});
const RoomHooks kHooks({.joinedGame = DescribeBlessings, .fishKilled = CountWin});
const Controls kControls = {{"bless", BlessForScript}};

}  // namespace

// The constructor initialises next_ with this, so player_ must stay declared before next_.
Blessing::Kind Blessing::DrawNext() const {
  return player_.room.server.chance.Of("blessings").Happens(kChanceOfTheGreater) ? WealthFromAllSides : TheGodComes;
}

int64_t& Blessing::Savings() const { return player_.account.Get<BlessingSavings>().gold; }

// Follows the gun's present bet: at 800 the lesser kind costs 80,000 and the greater 160,000.
int64_t Blessing::PriceOf(Kind kind) const { return int64_t{kind} * kShots * player_.Get<Gunner>().bet; }

void Blessing::Prepare(Kind kind) {
  plays_ = true;
  // Tick counts down before it compares, so 0 lets one begin on the very next tick. A running one
  // keeps its time.
  if (kind_ == None) ticksLeft_ = 0;
  next_ = kind;
  Savings() = PriceOf(kind);
}

// At bet 800 and level 1, a shot outside a blessing saves 96 and gets 0.88; in the greater one it
// takes 1,600 and gets 3.
double Blessing::TakeLuck(const Shot& shot) {
  plays_ = true;
  const int64_t cost = int64_t{shot.bet} * shot.level;
  if (kind_ == None) {
    Savings() += std::llround(cost * kSavedShare);
    return 1 - kSavedShare;
  }
  const int64_t gift = int64_t{kind_} * shot.level * std::min(shot.bet, bet_);
  Savings() -= gift;
  // Follows the debt down while a blessing runs, then stays put, so that PercentSaved measures the
  // whole way up from it.
  player_.account.Get<BlessingSavings>().start = std::min<int64_t>(Savings(), 0);
  return 1 + double(gift) / cost;
}

void Blessing::Tick() {
  const Gunner& gunner = player_.Get<Gunner>();
  if (kind_ != None) {
    if (--ticksLeft_ <= 0) End();
  } else if (!gunner.RoomOffers(gunner.bet)) {
    return;  // a nuke is being aimed, at a bet that the gun can't fire
  } else if (plays_ && --ticksLeft_ < 0 && Savings() >= PriceOf(next_)) {
    Begin(std::exchange(next_, DrawNext()));
  } else if (std::abs(PercentSaved() - told_) >= kPercentOfStep) {
    TellSavings();
  }
}

// With a start of -40,000, a price of 80,000 and savings of 20,000, 60,000 of 120,000 are done:
// 50. Savings above the price, as during the pause, show 100.
int Blessing::PercentSaved() const {
  const int64_t start = player_.account.Get<BlessingSavings>().start;
  const int64_t way = PriceOf(next_) - start;
  return way == 0 ? 0 : std::clamp<int64_t>((Savings() - start) * 100 / way, 0, 100);
}

void Blessing::TellSavings() {
  told_ = PercentSaved();
  HBRStatusNotice notice = NoticeOf(player_.seat, None, 0);
  notice.cPercent = told_;
  player_.SendFish(kUnion, notice);
}

void Blessing::Begin(Kind kind) {
  kind_ = kind;
  bet_ = player_.Get<Gunner>().bet;
  ticksLeft_ = kSeconds * kTicksASecond;
  won_ = 0;
  player_.table->SendFish(kUnion, NoticeOf(player_.seat, kind_, ticksLeft_));
}

void Blessing::End() {
  kind_ = None;
  plays_ = false;
  ticksLeft_ = kSecondsBetween * kTicksASecond;
  HBRStatusNotice receipt = NoticeOf(player_.seat, None, 0);
  receipt.lGold = won_;
  player_.table->SendFish(kUnion, receipt);
  player_.table->SendFish(kUnion, HBRStatusEndBroadcast{.cPos = player_.seat});
  TellSavings();
}

void Blessing::DescribeTo(Player& newcomer) {
  if (kind_ != None) return newcomer.SendFish(kUnion, NoticeOf(player_.seat, kind_, ticksLeft_));
  if (&newcomer == &player_) TellSavings();
}

}  // namespace localserver
