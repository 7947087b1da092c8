#include "localserver/room/skills/StandInWeapons.h"

#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/rules/Limits.h"
#include "localserver/economy/Recharge.h"
#include "localserver/room/play/Sea.h"
#include "localserver/room/skills/GunSkills.h"
#include "localserver/room/skills/Storm.h"
#include "localserver/room/skills/Warheads.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/ShotRecords.h"
#include "net/records/room/WeaponRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"

namespace localserver {

namespace {

// Each round of play has a moment for each kind of weapon.
constexpr int kTicksOfARound = 90 * kTicksASecond;
// The moments differ from each other, so no tick begins two kinds of weapon.
constexpr int kSkillTick = 2 * kTicksASecond;
constexpr int kStormTick = 24 * kTicksASecond;
constexpr int kThrowTick = 41 * kTicksASecond;
constexpr int kFuryTick = 45 * kTicksASecond;
constexpr int kSplitTick = 55 * kTicksASecond;

constexpr int kBeamTicks = kTicksASecond;  // after its last shot
constexpr int kWarheadTicks = 2 * kTicksASecond;
constexpr int kWhirlwindTicks = 4 * kTicksASecond;
constexpr size_t kFishInChain = 5;
constexpr size_t kFishInStorm = 20;

}  // namespace

template <class... Parts>
void StandInWeapons::Send(int type, const Parts&... parts) {
  // Handled within this call, so whatever the message changes has changed when Send returns.
  // UseSkill depends on that.
  FishHandlers::Handle(type, player_, XConvert::ToByte(parts...));
}

void StandInWeapons::Tick() {
  // Each countdown acts on the one tick that brings it to 0; the first test keeps an idle one from
  // sinking below.
  if (ticksOfSkillLeft_ > 0 && --ticksOfSkillLeft_ == 0) skill_ = 0;
  if (ticksOfBeamLeft_ > 0 && --ticksOfBeamLeft_ == 0) SwitchBeam(false);
  if (ticksToLanding_ > 0 && --ticksToLanding_ == 0) LandWarhead();
  const Storm& storm = player_.Get<Storm>();
  // The fish are reported no sooner than four seconds into the storm's count, and only while it
  // waits for them.
  if (storm.AwaitsReport() && storm.TicksOfNextBomb() >= kWhirlwindTicks) {
    Send(ZQ_GameMsgType::UDP_ZQ_UNION_MSG, WeaponFuncBombFishReq{.cPos = player_.seat}, SomeFish(kFishInStorm));
  }
}

void StandInWeapons::Play() {
  // Counted up before it is compared, so the first tick is moment 1. Each moment returns once per
  // round, and a chance that is missed waits 90 seconds.
  const int moment = ++ticksPlayed_ % kTicksOfARound;
  if (moment == kSkillTick) UseSkill();
  if (moment == kThrowTick) Throw();
  if (moment == kFuryTick) {
    // The better grade has to stand first, because the first one that the VIP level reaches is
    // taken.
    UseBestOf(std::array{Grade{rules::kViolentTwoVipLevel, ZQ_SkillProfiles::SKILL_VIOLENT_TWO},
                         Grade{rules::kViolentOneVipLevel, ZQ_SkillProfiles::SKILL_VIOLENT_ONE}});
  }
  if (moment == kSplitTick) {
    UseBestOf(std::array{Grade{rules::kThreeShotVipLevel, ZQ_SkillProfiles::SKILL_THREE_SHOT},
                         Grade{rules::kTwoShotVipLevel, ZQ_SkillProfiles::SKILL_TWO_SHOT}});
  }
  if (moment == kStormTick && player_.Get<Storm>().IsReady()) {
    Send(ZQ_GameMsgType::UDP_ZQ_UNION_MSG, WeaponFuncBombReq{.cWeaponFuncID = ZQ_SkillProfiles::SKILL_STORM});
  }
}

void StandInWeapons::UseSkill() {
  Account& account = player_.account;
  const int skill = GunSkillOf(account);
  if (skill == 0) return;
  const auto purse = [&] { return std::pair(account.gems, account.Get<GunPower>().points); };
  const auto before = purse();
  Send(FishMsg::UDP_USE_SKILL_REQ, UseSkillReqDef{.cSkillId = static_cast<uint8_t>(skill)});
  // The handler returns no result, so the purse tells: a use that went through has taken gems or
  // power.
  if (purse() == before) return;  // refused
  skill_ = skill;
  // The same length as UseGunSkill gives the gunner's status, so the shots keep their special type
  // for as long as the skill runs.
  ticksOfSkillLeft_ = SecondsOfSkill(skill) * kTicksASecond;
}

void StandInWeapons::UseBestOf(std::span<const Grade> grades) {
  const int vipLevel = VipLevel(player_.account);
  const auto grade = std::ranges::find_if(grades, [&](const Grade& each) { return vipLevel >= each.vipLevel; });
  if (grade == grades.end()) return;
  // Whether it was accepted isn't looked at, as nothing here has to be ended later.
  Send(FishMsg::UDP_USE_SKILL_REQ, UseSkillReqDef{.cSkillId = static_cast<uint8_t>(grade->skill)});
}

uint8_t StandInWeapons::PrepareShot() {
  if (skill_ != ZQ_SkillProfiles::SKILL_LASER) return skill_ == 0 ? 0 : UdpNewShotReqDef::kLightning;
  // Each laser shot sets the countdown back to a full second, and the old value shows whether the
  // beam was off. Thus the start is announced once for a series of shots, and the end a second
  // after the last.
  if (std::exchange(ticksOfBeamLeft_, kBeamTicks) == 0) SwitchBeam(true);
  return UdpNewShotReqDef::kLaser;
}

void StandInWeapons::SwitchBeam(bool on) {
  constexpr int kType = FishMsg::UDP_CONTINUED_SHOT_STATUS;
  using Notice = ContinueShotNoticeDef;
  Send(kType, Notice{.cMsgType = kType, .cStatus = on ? Notice::kStarts : Notice::kEnds});
}

void StandInWeapons::Spread(uint16_t shotId, std::vector<UdpShotDeadFishInfoDef>& netted) {
  if (skill_ == 0 || netted.empty()) return;
  // A shot that has hit one fish gets up to four more. The total stays within the five of a chain,
  // or below if the sea has fewer to offer.
  std::ranges::copy(SomeFish(kFishInChain - netted.size()), std::back_inserter(netted));
  // For the laser the longer list is enough; lightning also has to announce its chain, with the
  // ids in the order of the list.
  if (skill_ != ZQ_SkillProfiles::SKILL_LIGHT) return;
  SpecialShotHitFishDef chain{.cMsgType = FishMsg::UDP_SPECIAL_SHOT_HIT_FISH, .sShotID = static_cast<int16_t>(shotId)};
  for (size_t i = 0; i < netted.size(); ++i) {
    chain.iMainIDs[i] = netted[i].iFishMainID;
    chain.iSubIDs[i] = netted[i].cFishSubID;
  }
  Send(chain.cMsgType, chain);
}

// Anywhere near the middle, where there are always fish.
void StandInWeapons::Throw() {
  constexpr int kReach = 3;
  const auto isHeld = [&](int propId) { return player_.account.PropCount(propId) > 0; };
  // Takes the first warhead in the order of kWarheads that the account holds, and falls back on a
  // nuke if there is none.
  const auto warhead = std::ranges::find_if(kWarheads, isHeld);
  const int propId = warhead != kWarheads.end() ? *warhead : ZQ_PropManage::m_sc_iNukeCardID;
  if (!isHeld(propId)) return;
  Chance& chance = player_.room.server.chance.Of("stand-ins");
  Send(FishMsg::UDP_USE_SUPPORT_REQ, UsePropReq{.iPropID = static_cast<uint16_t>(propId),
                                                .sExtraDataA = static_cast<int16_t>(chance.Range(-kReach, kReach + 1)),
                                                .sExtraDataB = static_cast<int16_t>(chance.Range(-1, 2))});
  // A nuke is done with the one request, whereas a warhead needs a second message when it lands,
  // two seconds later.
  if (warhead == kWarheads.end()) return;
  warhead_ = propId;
  ticksToLanding_ = kWarheadTicks;
}

void StandInWeapons::LandWarhead() {
  // One fish at most, and an empty list when none is in sight.
  Send(FishMsg::UDP_BOMB_FISH_REQ, BombFishReq{.sPropId = static_cast<uint16_t>(warhead_)}, SomeFish(1));
}

std::vector<UdpShotDeadFishInfoDef> StandInWeapons::SomeFish(size_t most) const {
  std::vector<UdpShotDeadFishInfoDef> fish;
  for (const Sea::Fish* seen : player_.table->Get<Sea>().Seen()) fish.push_back(seen->Name());
  player_.room.server.chance.Of("stand-ins").Shuffle(fish);
  // Shuffled first and cut afterwards, so the choice is random and names no fish twice. The
  // smaller of the two sizes keeps resize from filling up with blank records when fewer fish are
  // seen than asked for.
  fish.resize(std::min(fish.size(), most));
  return fish;
}

}  // namespace localserver
