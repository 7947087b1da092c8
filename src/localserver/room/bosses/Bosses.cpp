/*
 * Decides once a second whether a table gets its next boss. While one lives, Tick keeps the wait
 * topped up; afterwards it counts down and lets SendNext try until the tide and the running shows
 * allow the boss whose turn it is. Rotation and direct sends both build a Sea::Arrival from the
 * fish's rules, but only the rotation moves turn_.
 */
#include "localserver/room/bosses/Bosses.h"

#include "localserver/room/bosses/FishRules.h"
#include "localserver/room/bosses/Shows.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/SeaPlan.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "room/schedule/FishTrackUtil.h"

namespace localserver {

namespace {

constexpr int kLeastFramesLeft = 45 * kTicksASecond;  // lest the tide take a boss that has just come
// One that comes alone leaves the sea to the others for a while after a tide, and can be hunted long before the next.
constexpr int kLeastFramesBeforeOneAlone = 20 * kTicksASecond;
constexpr int kLeastFramesLeftForOneAlone = 140 * kTicksASecond;
constexpr int kLeastFramesInView = 20 * kTicksASecond;
constexpr int kMostFramesToView = 15 * kTicksASecond;
constexpr double kShareOfTrackToView = 0.4;
constexpr int kSecondsOutOfTheWay = 180;

Chance& ChanceOf(Table& table) { return table.room.server.chance.Of("bosses"); }

FishRiseSyncNotice RiseNotice(const Sea::Fish& fish, int base) {
  return {
      .cSubID = static_cast<uint8_t>(fish.subId), .iMainID = fish.mainId, .usFishGoldBase = static_cast<int16_t>(base)};
}

const RoomHooks kHooks({.joinedGame = [](Player& player) { player.table->Get<Bosses>().DescribeRisingFish(player); }});

}  // namespace

// Tables start at a random place in the rotation. turn_ only grows, and is brought into range
// where it is used.
Bosses::Bosses(Table& table) : table_(table), sea_(table.Get<Sea>()) {
  turn_ = ChanceOf(table).Range(0, SeaPlan::Bosses(table.room.type).size());
}

void Bosses::Tick() {
  // All that follows runs once a second, so the counters below hold seconds and not ticks.
  if (++ticks_ % kTicksASecond != 0) return;
  TellOfRises();
  secondsAlone_ = sea_.HasFishAlone() ? secondsAlone_ + 1 : 0;
  if (sea_.CountOf(Sea::Origin::Boss) > 0) {
    // The wait can't run down while a boss lives. One that has had the sea to itself for 100
    // seconds leaves at least 200 behind it.
    secondsToWait_ = std::max({secondsToWait_, kSecondsBetween, kPauseToStay * secondsAlone_});
  } else if (--secondsToWait_ <= 0) {
    SendNext();
  }
}

// Returning without a boss leaves turn_ alone, so the same one is tried again a second later.
// Meanwhile secondsToWait_ falls below 0, and how far tells how long a show has held the boss up.
void Bosses::SendNext() {
  const std::vector<int>& bosses = SeaPlan::Bosses(table_.room.type);
  if (bosses.empty()) return;
  const int type = bosses[turn_ % bosses.size()];
  const FishRules::Row& rules = FishRules::Of(type);
  if (!IsShowWatched()) secondsToWait_ = 0;  // only a show uses up the patience
  if (!HasTimeFor(type)) return;
  const bool waits = secondsToWait_ > -Shows::kPatienceSeconds;  // longer than for any game that still runs
  if (rules.alone && IsShowWatched() && waits) return;
  // Turn and wait are set before the announcement, because an announced boss need not be in the
  // sea yet, and the next second would otherwise send another.
  ++turn_;
  secondsToWait_ = rules.alone ? kSecondsAfterOneAlone : kSecondsBetween;
  if (rules.announce) return rules.announce(table_);
  Send(type);
}

bool Bosses::HasTimeFor(int fishType) const {
  if (!FishRules::Of(fishType).alone) return sea_.FramesLeft() >= kLeastFramesLeft;
  return sea_.Frame() >= kLeastFramesBeforeOneAlone && sea_.FramesLeft() >= kLeastFramesLeftForOneAlone;
}

Sea::Arrival Bosses::ArrivalOf(int fishType) const {
  const std::vector<int>& tracks = SeaPlan::Tracks(table_.room.type, fishType);
  if (tracks.empty()) throw std::invalid_argument(fmt::format("fish {} has no track in this room", fishType));
  return ArrivalOn(fishType, tracks[ChanceOf(table_).Range(0, tracks.size())]);
}

Sea::Arrival Bosses::ArrivalOn(int fishType, int track) {
  const FishRules::Row& rules = FishRules::Of(fishType);
  // If numbering starts at track 5, a fish on track 7 gets sub id 3; 0 stands for a fish that
  // isn't numbered by track.
  return {.type = fishType,
          .track = track,
          .origin = Sea::Origin::Boss,
          .stayFrames = rules.stayFrames,
          .subId = rules.numberedFromTrack ? track - rules.numberedFromTrack + 1 : 0,
          .alone = rules.alone,
          .toldWithLife = rules.toldWithLife};
}

Sea::Fish* Bosses::Send(int fishType) { return sea_.Spawn(ArrivalOf(fishType)); }

Sea::Fish* Bosses::SendOn(int fishType, int track) { return sea_.Spawn(ArrivalOn(fishType, track)); }

Sea::Fish* Bosses::SendIntoView(int fishType) {
  // Set before the checks, so the rotation is held off even when this gives null.
  secondsToWait_ = kSecondsOutOfTheWay;
  Sea::Arrival arrival = ArrivalOf(fishType);
  if (arrival.alone && IsShowWatched()) return nullptr;
  const int length = FishTrackUtil::LengthOf(arrival.track, true, table_.room.type);
  // A track of 30 seconds is entered at 12; one of 100 would be at 40, but the cap makes it 15.
  arrival.age = std::min<int>(length * kShareOfTrackToView, kMostFramesToView);
  return sea_.FramesLeft() >= kLeastFramesInView ? sea_.Spawn(arrival) : nullptr;
}

bool Bosses::IsShowWatched() const {
  return std::ranges::any_of(table_.Players(), [](Player* player) {
    const Shows& shows = player->Get<Shows>();
    return !shows.Running().empty() || shows.AreWatched();
  });
}

// Counts whole seconds since the fish came. From 100 by 10 up to 130, it gives 120 after 2 seconds
// and 130 from the third on. Rounding down to Prize::kStep comes after the cap, so the limit
// holds. Without a rise all terms are 0.
int Bosses::BaseOf(const Sea::Fish& fish) const {
  const FishRules::Rise& rise = FishRules::Of(fish.type).rise;
  const int risen = rise.from + rise.step * ((sea_.Frame() - fish.cameAt) / kTicksASecond);
  return std::min(risen, rise.to) / Prize::kStep * Prize::kStep;
}

void Bosses::TellOfRises() {
  for (const Sea::Fish* fish : sea_.Living()) {
    const int base = BaseOf(*fish);
    if (base > 0) table_.SendFish(ZQ_GameMsgType::UDP_ZQ_UNION_MSG, RiseNotice(*fish, base));
  }
}

// Spares a newcomer the wait for the next round of TellOfRises.
void Bosses::DescribeRisingFish(Player& newcomer) const {
  for (const Sea::Fish* fish : sea_.Living()) {
    const int base = BaseOf(*fish);
    if (base > 0) newcomer.SendFish(ZQ_GameMsgType::UDP_ZQ_UNION_MSG, RiseNotice(*fish, base));
  }
}

}  // namespace localserver
