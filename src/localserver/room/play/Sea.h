#pragma once

#include <climits>
#include <map>

#include "data/fishdata/TrackRecords.h"
#include "localserver/States.h"
#include "net/records/room/FishRecords.h"
#include "net/records/room/FishSocketRecords.h"
#include "net/records/room/HitRecords.h"
#include "net/records/room/StatusBits.h"
#include "room/schedule/ZQ_FishTollGate.h"

namespace localserver {

class Player;
class Table;

// The fish of a table. It runs the clients' own schedule, so that it only has to tell them where in it they are, and
// knows all the same which fish live.
class Sea : public State {
 public:
  // From the word that the fish leave to the next tollgate: the time that the clients' wave takes.
  static constexpr int kLeavingFrames = 200;
  // From a kill whose show empties the sea until every client lets fish in again; the factory's robot takes longest.
  static constexpr int kClearingFrames = 260;

  enum class Origin { Schedule, Gourd, Boss, Other };

  // A fish that the server sends outside the schedule.
  struct Arrival {
    int type = 0;
    int track = 0;
    Origin origin = Origin::Other;
    int age = 0;         // it comes as if it had swum so many frames
    int stayFrames = 0;  // if it isn't the length of its track
    int subId = 0;       // for the few kinds that clients number by themselves
    bool alone = false;  // the other fish leave, and none comes while it stays
    // Who hasn't seen it come isn't given it in the login's list, but by a notice with the time that it has left.
    bool toldWithLife = false;
  };

  struct Fish {
    int type = 0;
    int mainId = 0;
    int subId = 0;
    Origin origin = Origin::Schedule;
    int cameAt = 0;
    int leavesAt = 0;    // the frame in which its track ends
    int knownSince = 0;  // when the clients let it in; `INT_MAX` if some may not have
    int frozenUntil = 0;
    int slowedUntil = 0;
    double framesLost = 0;  // by both
    std::shared_ptr<VectorTrackInfo> track;
    Vec3 offset{0};         // of a formation's member
    bool isSought = false;  // a person has hit it

    // The frame in which it will have swum its track, unless it loses more.
    int LeavesAt() const { return leavesAt + static_cast<int>(framesLost); }
    int FramesSwum(int frame) const { return frame - cameAt - static_cast<int>(framesLost); }

    UdpShotDeadFishInfoDef Name() const {
      return {.sFishType = static_cast<uint16_t>(type),
              .cFishSubID = static_cast<uint8_t>(subId),
              .iFishMainID = static_cast<uint32_t>(mainId)};
    }
  };

  explicit Sea(Table& table);
  void Tick() override;

  int Frame() const { return schedule_.m_iNowTollGateFrameIndex; }
  int FramesLeft() const { return schedule_.m_iNowTollGateMaxFrame - Frame(); }
  std::vector<const Fish*> Living() const;
  // Those on every client's screen, also behind a slow link. A stand-in hits no others: a client would miss what a
  // special fish pays that is killed before it has made it.
  std::vector<const Fish*> Seen() const;
  bool IsSeen(const Fish& fish) const;
  // Where it is on the screen in so many frames: see `SeaPlan::OnScreen`. One without a track is far away.
  Vec2 PlaceOf(const Fish& fish, int framesAhead = 0) const;
  // The living ones among those that a client names, each once.
  std::vector<Fish*> Find(const std::vector<UdpShotDeadFishInfoDef>& named);
  void Remove(const Fish& fish);
  // Tells nobody: it is for the shows after which the clients send all fish away by themselves.
  void Clear();
  // A show begins during which the clients let no fish in, each at times of its own.
  void ExpectClearing() { clearedAt_ = Frame() + kClearingFrames; }
  int CountOf(Origin origin) const;
  bool HasFishAlone() const { return shoals_.contains(aloneId_); }
  // Some clients have done so already, and could not follow the fish's show.
  bool IsSentAway(const Fish& fish) const { return FramesLeft() <= 0 || (HasFishAlone() && fish.mainId != aloneId_); }

  // These four tell the table. Null while the fish leave or one is alone, and when the tollgate isn't that old.
  Fish* Spawn(const Arrival& arrival);
  // It appears when and where the gourd bursts that is being thrown, in the middle of a way of its kind. Gives the
  // point, counted from 1; 0 when no fish can come.
  int ReleaseAwardFish();
  void Freeze(Fish& fish, int seconds);
  // To half its speed.
  void Slow(Fish& fish, int seconds);

  // The answer to a login: where the schedule stands, and which fish live, and which of them are frozen or slow.
  void Describe(Player& player) const;

 private:
  // A single fish or a formation: all that has one main id.
  struct Shoal {
    int type = 0;
    int createFrame = 0;
    int track = 0;
    int script = 0;              // of a formation
    uint32_t membersToCome = 0;  // a bit for each
    bool toldWithLife = false;
    std::map<int, Fish> members;  // by sub id
  };

  void Begin();
  void Start(int gateId);
  void Step();
  int KnownFromNow() const { return HasFishAlone() || Frame() < clearedAt_ ? INT_MAX : Frame(); }
  Arrival WayThrough(int fishType, Vec2 place) const;
  void LetReleasedFishIn();
  void SendAllAway();
  bool IsClosed() const;
  void Add(const FishGeneralInfo& fish);
  // Null when there is none.
  std::shared_ptr<VectorTrackInfo> TrackOf(int id, bool isBig) const;
  Shoal ShoalOf(const FishGeneralInfo& firstMember) const;
  void ChangeTollGateWhenDue();
  void AnnounceGate(bool startsNow);
  const TollGateInfoDef& Gate() const;
  Shoal Formation(int createFrame, int script) const;
  SpeFishCreateNoticeDef CreationNotice(int mainId, const Shoal& shoal) const;
  void DescribeWithLife(Player& player, int mainId, const Shoal& shoal) const;
  void PassFrameOf(Fish& fish);
  void EndStatus(const Fish& fish, int status);
  FishStatusAppearNoticeDef StatusNotice(const Fish& fish, const FishStatusBits& status, int until) const;
  std::vector<UdpFishInTollGateDef> RecordsOf(int mainId, const Shoal& shoal) const;

  struct Release {
    int frame = 0;  // of the burst
    Arrival fish;
  };

  Table& table_;
  ZQ_FishTollGate schedule_;
  int gateId_ = 0;  // the next one already while the fish leave
  int nextSpawnedId_;
  int aloneId_ = 0;                // the main id of the last fish that came alone
  int clearedAt_ = 0;              // the frame in which the clients let fish in again
  std::map<int, Shoal> shoals_;    // by main id
  std::vector<Release> releases_;  // whose gourds are still in the air
};

}  // namespace localserver
