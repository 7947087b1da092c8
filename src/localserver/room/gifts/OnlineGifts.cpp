// Gifts for the time that a player spends in the rooms each day.

#include "data/profiles/ZQ_PropManage.h"
#include "localserver/Calendar.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Grants.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/room/OnlineGiftRecords.h"
#include "net/records/room/SeatRecords.h"

namespace localserver {

namespace {

using Props = ZQ_PropManage;

struct Gift {
  int minutes;  // since the day's first
  Item item;
};
const Gift kGifts[] = {{5, {kGold, 2000}},
                       {12, {Props::m_sc_iLockFishCardID, 3}},
                       {20, {kGems, 5}},
                       {35, {Props::m_sc_iLockScreenCardID, 3}},
                       {60, {kGold, 20'000}}};

struct OnlineGifts {
  Daily<int> secondsPlayed;
  Daily<int> claimed;
};

OnlineGifts& GiftsOf(Player& player) { return player.account.Get<OnlineGifts>(); }

class PlayTime : public SeatState {
 public:
  explicit PlayTime(Player& player) : player_(player) {}
  void Tick() override {
    if (++ticks_ % kTicksASecond == 0) ++*GiftsOf(player_).secondsPlayed;
  }

 private:
  Player& player_;
  int ticks_ = 0;
};

void Tell(Player& player, OnlineGiftNotice::Result result = OnlineGiftNotice::kNoneClaimed) {
  const OnlineGifts& gifts = GiftsOf(player);
  OnlineGiftNotice notice{
      .cResult = result, .cClaimed = static_cast<uint8_t>(*gifts.claimed), .iSecondsPlayed = *gifts.secondsPlayed};
  for (size_t i = 0; i < std::size(kGifts); ++i) {
    notice.iNeedSeconds[i] = kGifts[i].minutes * 60;
    notice.iPropId[i] = kGifts[i].item.id;
    notice.iPropNum[i] = static_cast<int>(kGifts[i].item.count);
  }
  player.SendFish(UDP_ONLINE_GIFT, notice);
}

OnlineGiftNotice::Result ClaimNext(Player& player) {
  OnlineGifts& gifts = GiftsOf(player);
  if (*gifts.claimed >= std::ssize(kGifts)) return OnlineGiftNotice::kNoneClaimed;
  const Gift& gift = kGifts[*gifts.claimed];
  if (*gifts.secondsPlayed < gift.minutes * 60) return OnlineGiftNotice::kNoneClaimed;
  if (!HasRoomFor(player.account, {gift.item})) return OnlineGiftNotice::kNoRoom;
  Grant(player.account, gift.item.id, gift.item.count);
  ++*gifts.claimed;
  return OnlineGiftNotice::kGiven;
}

void Claim(Player& player, const OnlineGiftReq&) {
  if (PlaysAtLeisure(player)) Tell(player, ClaimNext(player));
}

void BeginToCount(Player& player) {
  if (!PlaysAtLeisure(player)) return;
  player.Get<PlayTime>();
  Tell(player);
}

void DescribeSeat(Player& player, PlayerExtraInfoNoticeDef& seat) { seat.cOnlineGiftValue = *GiftsOf(player).claimed; }

void SetTimeForScript(ControlCall& call) { *call.Who().Get<OnlineGifts>().secondsPlayed = call.At<int>(1); }

const FishHandlers kHandlers = {{UDP_ONLINE_GIFT, Claim}};
const RoomHooks kHooks({.describingSeat = DescribeSeat, .joinedGame = BeginToCount, .dayBegins = BeginToCount});
const Controls kControls = {{"set_play_seconds", SetTimeForScript}};

}  // namespace

}  // namespace localserver
