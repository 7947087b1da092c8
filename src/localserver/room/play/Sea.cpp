/*
 * Runs the fish of one table on the server, frame by frame. A tick advances the schedule, which
 * hands new fish to Add through a callback, then ages fish and removes those gone, lets in waiting
 * award fish and last changes the tollgate. Fish sit in `shoals_` by main id, then sub id; whether
 * one is seen, and where, follows from Frame() and the frames it has lost. Frame() starts anew
 * with each tollgate, so Start drops or resets what was counted in the old one. Describe gives the
 * present state to whoever logs in later.
 */
#include "localserver/room/play/Sea.h"

#include "data/profiles/ZQ_RoomProfiles.h"
#include "localserver/GameData.h"
#include "localserver/LocalServer.h"
#include "localserver/room/play/SeaPlan.h"
#include "models/room/RoomClock.h"
#include "net/records/room/LogicRecords.h"
#include "net/records/room/StatusBits.h"
#include "net/records/room/TollGateBits.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/schedule/FishTrackUtil.h"
#include "room/skills/support/ThrowPoints.h"

namespace localserver {

namespace {

constexpr int kHeadStartFrames = 400;  // so that the first player finds the screen full
// So that the first boss comes before the wave, even one that comes alone.
constexpr int kLeastFramesToWave = 170 * kRoomStepsASecond;
constexpr int kLateHitFrames = 100;      // clients run behind, and their reports take time
constexpr int kEarlyReturnFrames = 100;  // so long before a lone fish is due to leave, some clients let others in
constexpr int kFramesUntilSeen = 2 * kRoomStepsASecond;
constexpr int kFramesUntilAlone = kRoomStepsASecond;  // some clients still let others in until then
constexpr int kFirstSpawnedId = 200'001;              // above those of every schedule
constexpr int kFormation = FishInSwatchDef::kFormationType;

constexpr int kStatusAppears = ZQ_GameUdpMsgType::UDP_FISH_STATUS_APPEAR_NOTICE;
// What the clients are told has to match what PassFrameOf takes off: a frozen fish loses the whole
// frame, a slowed one `kLostWhileSlowed` of it. Otherwise server and clients would place the fish
// differently.
constexpr FishStatusBits kFrozen{.status = FREEZE_FISH_STATUS, .stops = true};
constexpr FishStatusBits kSlowed{.status = ICE_FISH_STATUS, .slowSteps = 1};
constexpr double kLostWhileSlowed = 0.5;  // of each frame, by one such step

// None for a single fish.
uint32_t BitOfMember(int subId) { return subId > 0 ? 1u << (subId - 1) : 0; }

int LengthOf(const std::shared_ptr<VectorTrackInfo>& track) { return track ? track->vTrackPoint.size() : 0; }

TollGateBits BitsOf(int id, const TollGateInfoDef& gate, bool startsNow = true) {
  return {id, gate.iFishRandSwatchID, gate.iFishFixedLinupID,
          startsNow ? TollGateBits::kStartsNow : TollGateBits::kFishLeaveFirst};
}

}  // namespace

Sea::Sea(Table& table) : table_(table), schedule_(table.room.type), nextSpawnedId_(kFirstSpawnedId) {
  NeedGameData();
  LoadScheduleOfRoom(table.room.type);
  // Both callbacks must be set before Begin, which already runs the schedule for hundreds of
  // frames and gets its fish through `addFish`.
  schedule_.addFish = [this](const FishGeneralInfo& fish, FishSource) { Add(fish); };
  schedule_.fishAreLeaving = [this] { return FramesLeft() < 0; };
  Begin();
}

// As if others had played here: otherwise whoever opens a table would always meet the same fish.
void Sea::Begin() {
  Chance& chance = table_.room.server.chance.Of("beginnings");
  Start(chance.OneOf(SeaPlan::Gates(table_.room.type)));
  // The loop calls Step and not Tick, so no released fish comes in and no tollgate changes while
  // the table is wound forward.
  const int beginning = chance.Range(kHeadStartFrames, FramesLeft() - kLeastFramesToWave);
  while (Frame() < beginning) Step();
}

void Sea::Tick() {
  Step();
  LetReleasedFishIn();
  ChangeTollGateWhenDue();
}

const TollGateInfoDef& Sea::Gate() const {
  const TollGateInfoDef* gate = FishTollGateUtil::GetTollGate(gateId_, table_.room.type);
  if (!gate) throw std::runtime_error(fmt::format("room type {} has no tollgate {}", table_.room.type, gateId_));
  return *gate;
}

void Sea::Start(int gateId) {
  gateId_ = gateId;
  clearedAt_ = 0;
  shoals_.clear();
  // Their frames were counted in the old tollgate, so zero makes them due at once. Spawn still
  // holds back one whose age is above Frame(): a fish that is to appear 300 frames along its track
  // waits until frame 300.
  for (Release& late : releases_) late.frame = 0;
  schedule_.SetNowTollGateInfo(gateId, Gate().iFishRandSwatchID, Gate().iFishFixedLinupID, 0);
}

void Sea::Step() {
  schedule_.Update();
  // Remove erases from the maps that these loops walk, so the fish to go are copied out first.
  // They stay `kLateHitFrames` past their leaving so that Find still knows them when a late report
  // names them.
  std::vector<Fish> left;
  for (auto& shoal : shoals_) {
    for (auto& [subId, fish] : shoal.second.members) {
      PassFrameOf(fish);
      if (Frame() > fish.LeavesAt() + kLateHitFrames) left.push_back(fish);
    }
  }
  for (const Fish& fish : left) Remove(fish);
}

// Freezing goes before slowing, and the two don't add up. From frame 200, a fish frozen until 300
// and slowed until 400 loses 100 frames and then 100 halves, 150 in all, and LeavesAt grows by as
// much. A status still costs its last frame, in which its end is told.
void Sea::PassFrameOf(Fish& fish) {
  if (Frame() <= fish.frozenUntil) {
    ++fish.framesLost;
  } else if (Frame() <= fish.slowedUntil) {
    fish.framesLost += kLostWhileSlowed;
  }
  if (Frame() == fish.frozenUntil) EndStatus(fish, kFrozen.status);
  if (Frame() == fish.slowedUntil) EndStatus(fish, kSlowed.status);
}

void Sea::ChangeTollGateWhenDue() {
  // Both tests ask for one exact frame, so this must run after every step. At 0 the clients hear
  // of the next tollgate while `schedule_` runs on past its end; `kLeavingFrames` later Start
  // clears the sea and counts anew.
  if (FramesLeft() == 0) {
    gateId_ = Gate().iNextTollGateID;
    AnnounceGate(false);
  } else if (FramesLeft() == -kLeavingFrames) {
    Start(gateId_);
    AnnounceGate(true);
  }
}

void Sea::AnnounceGate(bool startsNow) {
  table_.SendFish(ZQ_GameUdpMsgType::UDP_TOLL_GATE_NOTICE_MSG, BitsOf(gateId_, Gate(), startsNow).ToNotice());
}

void Sea::Add(const FishGeneralInfo& fish) {
  if (!shoals_.contains(fish.iMainID)) shoals_[fish.iMainID] = ShoalOf(fish);
  const std::shared_ptr<VectorTrackInfo> track = TrackOf(fish.iTrackID, fish.bBigFish);
  Shoal& shoal = shoals_[fish.iMainID];
  // The bit goes even if the fish is turned away below, or a later login would list it as still to
  // come.
  shoal.membersToCome &= ~BitOfMember(fish.iSubID);
  const bool isSentAway = IsClosed();
  // Newcomers within `kFramesUntilAlone` of the lone fish's creation are kept, but with `leavesAt`
  // at the present frame: IsSeen and the login's list take them as gone, yet Find gives them for
  // hits until Step removes them. Later ones aren't kept at all.
  if (isSentAway && Frame() > shoals_[aloneId_].createFrame + kFramesUntilAlone) return;
  shoal.members[fish.iSubID] = {.type = fish.iFishType,
                                .mainId = fish.iMainID,
                                .subId = fish.iSubID,
                                .cameAt = Frame(),
                                .leavesAt = Frame() + (isSentAway ? 0 : LengthOf(track)),
                                .knownSince = KnownFromNow(),
                                .track = track,
                                .offset = {fish.fXMov, fish.fYMov, fish.fZMov}};
}

std::shared_ptr<VectorTrackInfo> Sea::TrackOf(int id, bool isBig) const {
  std::shared_ptr<VectorTrackInfo> track;
  FishTrackUtil::GetTrackInfoByID(id, isBig, track, table_.room.type);
  return track;
}

Sea::Shoal Sea::ShoalOf(const FishGeneralInfo& firstMember) const {
  const int mainId = firstMember.iMainID;
  if (firstMember.iSubID == 0) {
    return {.type = firstMember.iFishType, .createFrame = Frame(), .track = firstMember.iTrackID};
  }
  if (const auto* entry = FishRandSwatchUtil::JudgeIfHaveFish(Gate().iFishRandSwatchID, mainId, table_.room.type)) {
    return Formation(entry->iActFrame, entry->iTrackOrScriptID);
  }
  // A group's frame counts from the start of its window: a window at 1000 with a group at 50 gives
  // 1050.
  for (const LineupInfoDef& window : FishLineupUtil::GetLineUp(Gate().iFishFixedLinupID, table_.room.type)) {
    const auto group = std::ranges::find(window.vcFishLineup, mainId, &FishInLineupDef::iMainID);
    if (group == window.vcFishLineup.end()) continue;
    return Formation(window.iStartFrame + group->iActFrame, group->iScriptID);
  }
  throw std::logic_error(fmt::format("formation {} is in no schedule", mainId));
}

Sea::Shoal Sea::Formation(int createFrame, int script) const {
  const int size =
      std::min<int>(FishScriptUtil::GetScriptInfoByID(script, table_.room.type).size(), ZQ_FishGroup::MAX_SUB_NUM);
  // One bit for each member to come: a script of three gives binary 111, and when member 2 arrives
  // Add clears its bit and leaves 101.
  return {.type = kFormation, .createFrame = createFrame, .script = script, .membersToCome = (1u << size) - 1};
}

std::vector<const Sea::Fish*> Sea::Living() const {
  std::vector<const Fish*> living;
  for (const auto& shoal : shoals_) {
    for (const auto& member : shoal.second.members) living.push_back(&member.second);
  }
  return living;
}

std::vector<const Sea::Fish*> Sea::Seen() const {
  std::vector<const Fish*> seen = Living();
  std::erase_if(seen, [this](const Fish* fish) { return !IsSeen(*fish); });
  return seen;
}

bool Sea::IsSeen(const Fish& fish) const {
  // `knownSince` may be `INT_MAX`, so the wait is taken from Frame(); added to `knownSince` it
  // would overflow.
  return Frame() - kFramesUntilSeen >= fish.knownSince && Frame() < fish.LeavesAt() && !IsSentAway(fish);
}

Vec2 Sea::PlaceOf(const Fish& fish, int framesAhead) const {
  constexpr Vec2 kFarAway{100, 100};
  if (LengthOf(fish.track) == 0) return kFarAway;
  const int swum = std::clamp(fish.FramesSwum(Frame() + framesAhead), 0, LengthOf(fish.track) - 1);
  const TrackPointDef& point = fish.track->vTrackPoint[swum];
  return SeaPlan::OnScreen(table_.room.type, Vec3(point.fX, point.fY, point.fZ) + fish.offset);
}

std::vector<Sea::Fish*> Sea::Find(const std::vector<UdpShotDeadFishInfoDef>& named) {
  std::vector<Fish*> found;
  for (const UdpShotDeadFishInfoDef& name : named) {
    const auto shoal = shoals_.find(name.iFishMainID);
    if (shoal == shoals_.end()) continue;
    const auto member = shoal->second.members.find(name.cFishSubID);
    if (member == shoal->second.members.end()) continue;
    Fish* fish = &member->second;
    // The type has to fit as well as the ids. The pointers stay valid until Remove erases their
    // fish, since other changes to a map don't move its elements.
    if (fish->type == name.sFishType && !std::ranges::count(found, fish)) found.push_back(fish);
  }
  return found;
}

// A formation stays until the tollgate ends, since it may have members still to come.
void Sea::Remove(const Fish& fish) {
  // `fish` may be the very element erased below, so what is needed of it is read first and nothing
  // afterwards.
  const int subId = fish.subId;
  const auto shoal = shoals_.find(fish.mainId);
  shoal->second.members.erase(subId);
  if (shoal->second.type != kFormation) shoals_.erase(shoal);
}

void Sea::Clear() {
  for (const Fish* fish : Living()) Remove(*fish);
}

// The clients do so when they see who comes. Until then hits count, as those of late clients do.
void Sea::SendAllAway() {
  for (auto& shoal : shoals_) {
    for (auto& [subId, fish] : shoal.second.members) {
      // LeavesAt adds the lost frames, so they are taken off here to make it the present frame: at
      // 900 with 60 lost, `leavesAt` becomes 840. The minimum spares a fish whose time ended
      // before.
      fish.leavesAt = std::min(fish.leavesAt, Frame() - static_cast<int>(fish.framesLost));
    }
  }
}

// No client lets a fish in.
bool Sea::IsClosed() const {
  const auto alone = shoals_.find(aloneId_);
  if (alone == shoals_.end()) return false;
  // HasFishAlone holds longer than this, until the lone fish is removed. If its LeavesAt is 2000
  // and nobody kills it, scheduled fish are let in from 1900, but through 2100 Spawn refuses and
  // KnownFromNow gives `INT_MAX`.
  return Frame() < alone->second.members.begin()->second.LeavesAt() - kEarlyReturnFrames;
}

int Sea::CountOf(Origin origin) const {
  const auto originOf = [](const Release& release) { return release.fish.origin; };
  return std::ranges::count(Living(), origin, &Fish::origin) + std::ranges::count(releases_, origin, originOf);
}

Sea::Fish* Sea::Spawn(const Arrival& arrival) {
  // An age above Frame() would put the creation before frame 0, which the notice's unsigned field
  // can't hold. Nothing has changed yet when this refuses, so LetReleasedFishIn can simply try
  // again.
  if (FramesLeft() <= 0 || HasFishAlone() || arrival.age > Frame()) return nullptr;
  const int mainId = nextSpawnedId_++;
  // Before the new shoal is added, or the lone fish would be sent away with the rest.
  if (arrival.alone) SendAllAway();
  const int cameAt = Frame() - arrival.age;
  const std::shared_ptr<VectorTrackInfo> track = TrackOf(arrival.track, true);
  const int stay = arrival.stayFrames > 0 ? arrival.stayFrames : LengthOf(track);
  Shoal& shoal = shoals_[mainId] = {
      .type = arrival.type, .createFrame = cameAt, .track = arrival.track, .toldWithLife = arrival.toldWithLife};
  shoal.members[arrival.subId] = {.type = arrival.type,
                                  .mainId = mainId,
                                  .subId = arrival.subId,
                                  .origin = arrival.origin,
                                  .cameAt = cameAt,
                                  .leavesAt = cameAt + stay,
                                  .knownSince = KnownFromNow(),
                                  .track = track};
  // Not earlier, for `knownSince` above comes from KnownFromNow, which gives `INT_MAX` once a lone
  // fish is there; this one would then never count as seen.
  if (arrival.alone) aloneId_ = mainId;
  if (arrival.toldWithLife && arrival.age > 0) {
    for (Player* player : table_.Players()) DescribeWithLife(*player, mainId, shoal);
  } else {
    table_.SendFish(ZQ_GameUdpMsgType::UDP_SPE_FISH_CREATE_NOTICE, CreationNotice(mainId, shoal));
  }
  return &shoal.members[arrival.subId];
}

SpeFishCreateNoticeDef Sea::CreationNotice(int mainId, const Shoal& shoal) const {
  return {.sFishType = static_cast<uint16_t>(shoal.type),
          .iCreateFrame = static_cast<uint16_t>(shoal.createFrame),
          .iTrackOrScript = static_cast<uint32_t>(shoal.track),
          .iMainID = static_cast<uint32_t>(mainId)};
}

void Sea::Freeze(Fish& fish, int seconds) {
  fish.frozenUntil = Frame() + seconds * kRoomStepsASecond;
  table_.SendFish(kStatusAppears, StatusNotice(fish, kFrozen, fish.frozenUntil));
}

void Sea::Slow(Fish& fish, int seconds) {
  fish.slowedUntil = Frame() + seconds * kRoomStepsASecond;
  table_.SendFish(kStatusAppears, StatusNotice(fish, kSlowed, fish.slowedUntil));
}

FishStatusAppearNoticeDef Sea::StatusNotice(const Fish& fish, const FishStatusBits& status, int until) const {
  // Rounds up to the seconds begun: 3 full seconds give 3, and a single frame left gives 1, so
  // that a status still running isn't told as 0.
  const int secondsBegun = (until - Frame() - 1) / kRoomStepsASecond + 1;
  return {.cContinuedTime = StatusDuration::Pack(secondsBegun),
          .cSubID = static_cast<uint8_t>(fish.subId),
          .iMainID = static_cast<uint32_t>(fish.mainId),
          .iExtraData = status.Pack()};
}

// Clients count the time themselves, but one that came late knows only whole seconds, and one that stalled is behind.
void Sea::EndStatus(const Fish& fish, int status) {
  table_.SendFish(ZQ_GameUdpMsgType::UDP_FISH_STATUS_DISAPPEAR_NOTICE,
                  FishStatusDisappearNoticeDef{.cRemoveFishSpeStatus = static_cast<uint8_t>(status),
                                               .cSubID = static_cast<uint8_t>(fish.subId),
                                               .iMainID = static_cast<uint32_t>(fish.mainId)});
}

int Sea::ReleaseAwardFish() {
  const std::vector<int>& awardFish = ZQ_RoomProfiles::GetRoomAttri(table_.room.type)->m_listAwardFishID;
  std::vector<FishInSwatchDef> models = FishRandSwatchUtil::GetRandSwatch(Gate().iFishRandSwatchID, table_.room.type);
  std::erase_if(models, [&](const FishInSwatchDef& entry) { return !std::ranges::count(awardFish, entry.iFishType); });
  if (models.empty() || HasFishAlone()) return 0;
  Chance& chance = table_.room.server.chance.Of("props");
  const int type = chance.OneOf(models).iFishType;
  const throw_points::Points& points = throw_points::Of(table_.room.type);
  const int point = chance.Range(0, points.size());
  const Vec2 burst = points[point] + throw_points::ShiftIn(table_.room.type);
  releases_.push_back({Frame() + throw_points::kStepsUntilBurst, WayThrough(type, burst)});
  return point + 1;
}

// The one that leads nearest by.
Sea::Arrival Sea::WayThrough(int fishType, Vec2 place) const {
  Arrival arrival{.type = fishType, .origin = Origin::Gourd};
  float least = INFINITY;
  for (const int id : SeaPlan::Tracks(table_.room.type, fishType)) {
    const std::shared_ptr<VectorTrackInfo> track = TrackOf(id, true);
    // The search ends below the frame count at the burst, so Spawn won't refuse the age found if
    // the tollgate is still the same. Of equally near points the first stays. Without a track for
    // the kind, track and age remain 0.
    for (int frame = 0; frame < std::min(LengthOf(track), Frame() + throw_points::kStepsUntilBurst); ++frame) {
      const TrackPointDef& point = track->vTrackPoint[frame];
      const Vec2 seenAt = SeaPlan::OnScreen(table_.room.type, Vec3(point.fX, point.fY, point.fZ));
      if (glm::distance(seenAt, place) >= least) continue;
      least = glm::distance(seenAt, place);
      arrival.track = id;
      arrival.age = frame;
    }
  }
  return arrival;
}

void Sea::LetReleasedFishIn() {
  // Spawn runs inside the condition, once for each release that is due. One that it refuses stays
  // in the list and is tried again with the next tick, even into the next tollgate.
  std::erase_if(releases_, [this](const Release& release) { return Frame() >= release.frame && Spawn(release.fish); });
}

// A fish that has lost frames is as far as if it had come so much later, so a formation of which only a part has is
// listed once for each part.
std::vector<UdpFishInTollGateDef> Sea::RecordsOf(int mainId, const Shoal& shoal) const {
  // If members 1 and 2 have lost nothing and member 3 has lost 45 frames, bits 011 go under delay
  // 0 and 100 under 45. A single fish has no bit, but looking up its delay makes the entry all the
  // same, so it gets its record.
  std::map<int, uint32_t> membersByDelay;
  if (shoal.membersToCome) membersByDelay[0] = shoal.membersToCome;
  for (const auto& [subId, fish] : shoal.members) {
    if (Frame() < fish.LeavesAt()) membersByDelay[static_cast<int>(fish.framesLost)] |= BitOfMember(subId);
  }
  std::vector<UdpFishInTollGateDef> records;
  for (const auto& [delay, members] : membersByDelay) {
    const ListedFishBits listed{.mainId = mainId,
                                .type = shoal.type,
                                .isFormation = shoal.type == kFormation,
                                .members = members,
                                .script = shoal.script,
                                .createFrame = shoal.createFrame + delay,
                                .track = shoal.track};
    records.push_back(listed.Pack());
  }
  return records;
}

// Who comes while the fish leave gets the next tollgate's background and an empty sea.
void Sea::Describe(Player& player) const {
  std::vector<UdpFishInTollGateDef> records;
  // Highest main ids first: spawned fish are numbered from `kFirstSpawnedId` up, above the
  // schedule's, so scheduled fish are the first to fall off when the list is cut at `kMostFish`.
  for (auto shoal = shoals_.rbegin(); shoal != shoals_.rend() && FramesLeft() > 0; ++shoal) {
    if (shoal->second.toldWithLife) continue;
    std::ranges::copy(RecordsOf(shoal->first, shoal->second), std::back_inserter(records));
  }
  records.resize(std::min<size_t>(records.size(), FishListSize::kMostFish));
  player.SendFish(ZQ_GameUdpMsgType::UDP_LOGIN_RES_MSG, BitsOf(gateId_, Gate()).ToLoginReply(Frame(), records.size()),
                  records);
  for (const auto& [mainId, shoal] : shoals_) {
    if (shoal.toldWithLife && FramesLeft() > 0) DescribeWithLife(player, mainId, shoal);
  }
  for (const Fish* fish : Living()) {
    for (const auto& [status, until] : {std::pair(kFrozen, fish->frozenUntil), {kSlowed, fish->slowedUntil}}) {
      if (Frame() < until) player.SendFish(kStatusAppears, StatusNotice(*fish, status, until));
    }
  }
}

void Sea::DescribeWithLife(Player& player, int mainId, const Shoal& shoal) const {
  // Rounds down, so a fish with less than a whole second left isn't told at all.
  const int seconds = (shoal.members.begin()->second.LeavesAt() - Frame()) / kRoomStepsASecond;
  if (seconds <= 0) return;
  SpeFishCreateNoticeDef notice = CreationNotice(mainId, shoal);
  notice.cFishLifeTime = SpeFishCreateNoticeDef::PackLife(seconds);
  notice.iCreateFrame = Frame();  // for clients count that time from then on
  player.SendFish(ZQ_GameUdpMsgType::UDP_SPE_FISH_CREATE_NOTICE, notice);
}

}  // namespace localserver
