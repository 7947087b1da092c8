// Gifts for the time that a player spends in the rooms each day.

#include "data/profiles/ZQ_PropManage.h"
#include "localserver/Calendar.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Grants.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/session/Neighbours.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/room/OnlineGiftRecords.h"
#include "net/records/room/SeatRecords.h"

namespace localserver {

namespace {

using Props = ZQ_PropManage;

struct Gift {
  int minutes;  // since the day's first
  Item item;    // of gold, the least
};
// Claimed strictly in this order, so the minutes have to rise: a later gift with fewer minutes
// would still wait for those before it.
const Gift kGifts[] = {{5, {kGold, 2000}},
                       {12, {Props::m_sc_iLockFishCardID, 3}},
                       {20, {kGems, 5}},
                       {35, {kGold, 5000}},
                       {60, {kGold, 20'000}}};

// Gold lasts for so many shots of the highest bet, so that what has been unlocked can be afforded too.
constexpr int kShotsOfGold = 50;

struct OnlineGifts {
  Daily<int> secondsPlayed;
  // Both the number of gifts taken and the index of the next one in kGifts.
  Daily<int> claimed;
  Daily<std::array<int, std::size(kGifts)>> paid;  // the counts of those, which a higher bet changes no more
};

// A gift already claimed keeps the count it was paid with, where 0 means not yet claimed. Before
// that, gold follows the bet: at 1000 it is 50 * 1000 = 50,000 for each gold gift, while at 100 it
// is 5000, so the last gift stays at its least, 20,000.
Item ItemOf(const Account& account, size_t gift) {
  const auto [id, least] = kGifts[gift].item;
  if (const int paid = account.Get<OnlineGifts>().paid->at(gift)) return {id, paid};
  return {id, id == kGold ? std::max<int64_t>(least, int64_t{kShotsOfGold} * account.gunBet) : least};
}

OnlineGifts& GiftsOf(Player& player) { return player.account.Get<OnlineGifts>(); }

// Sends the whole state each time, so it serves equally for joining, a changed bet and the answer
// to a claim.
void Tell(Player& player, OnlineGiftNotice::Result result = OnlineGiftNotice::kNoneClaimed) {
  const OnlineGifts& gifts = GiftsOf(player);
  OnlineGiftNotice notice{
      .cResult = result, .cClaimed = static_cast<uint8_t>(*gifts.claimed), .iSecondsPlayed = *gifts.secondsPlayed};
  for (size_t i = 0; i < std::size(kGifts); ++i) {
    notice.iNeedSeconds[i] = kGifts[i].minutes * 60;
    const Item item = ItemOf(player.account, i);
    notice.iPropId[i] = item.id;
    notice.iPropNum[i] = static_cast<int>(item.count);
  }
  player.SendFish(UDP_ONLINE_GIFT, notice);
}

class PlayTime : public SeatState {
 public:
  explicit PlayTime(Player& player) : player_(player) {}
  void Tick() override {
    // Only whole seconds are counted; what remains of one when the player leaves is dropped.
    if (++ticks_ % kTicksASecond != 0) return;
    ++*GiftsOf(player_).secondsPlayed;
    const int bet = player_.account.gunBet;
    // The exchange stores the new bet and yields the old one, so a change is told once, within a
    // second.
    if (std::exchange(toldBet_, bet) != bet) Tell(player_);
  }

 private:
  Player& player_;
  int ticks_ = 0;
  int toldBet_ = player_.account.gunBet;  // by which the client knows the gifts
};

// The checks come before any change, so a gift refused for want of time or room can be claimed
// later. The count is worked out once, and the same number is granted and remembered.
OnlineGiftNotice::Result ClaimNext(Player& player) {
  OnlineGifts& gifts = GiftsOf(player);
  if (*gifts.claimed >= std::ssize(kGifts)) return OnlineGiftNotice::kNoneClaimed;
  const int next = *gifts.claimed;
  if (*gifts.secondsPlayed < kGifts[next].minutes * 60) return OnlineGiftNotice::kNoneClaimed;
  const Item item = ItemOf(player.account, next);
  if (!HasRoomFor(player.account, {item})) return OnlineGiftNotice::kNoRoom;
  TellNeighbours(player, Grant(player.account, Items{item}));
  gifts.paid->at(next) = static_cast<int>(item.count);
  ++*gifts.claimed;
  return OnlineGiftNotice::kGiven;
}

void Claim(Player& player, const OnlineGiftReq&) {
  if (PlaysAtLeisure(player)) Tell(player, ClaimNext(player));
}

// Runs on joining and again when a day begins, so that a seated player's client hears of the new
// day's counts.
void BeginToCount(Player& player) {
  if (!PlaysAtLeisure(player)) return;
  player.Get<PlayTime>();
  Tell(player);
}

void DescribeSeat(Player& player, PlayerExtraInfoNoticeDef& seat) { seat.cOnlineGiftValue = *GiftsOf(player).claimed; }

// Sends nothing; the client learns of the time with the next notice.
void SetTimeForScript(ControlCall& call) { *call.Who().Get<OnlineGifts>().secondsPlayed = call.At<int>(1); }

const FishHandlers kHandlers = {{UDP_ONLINE_GIFT, Claim}};
const RoomHooks kHooks({.describingSeat = DescribeSeat, .joinedGame = BeginToCount, .dayBegins = BeginToCount});
const Controls kControls = {{"set_play_seconds", SetTimeForScript}};

}  // namespace

}  // namespace localserver
