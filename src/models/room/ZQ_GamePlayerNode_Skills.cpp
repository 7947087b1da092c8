/*
 * Judges whether a seat may use an active skill at this moment, and gives the reason if it may
 * not. JudgeUseSkill hands the request to JudgeSkill, which first checks the moment and then picks
 * the rule for the kind of skill: VIP, newcomer card, gun or wing. An empty Verdict allows the
 * skill, while one that tests true is a refusal with a code and a text. The judging functions here
 * deduct no gems, cards or energy themselves.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "data/rules/Limits.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/GunStatusKinds.h"
#include "models/room/SeatJudging.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"

using namespace seat_judging;

namespace {

using enum ZQ_SkillProfiles::ActiveSkill;
using Seat = ZQ_GamePlayerNode;

// kNotNow comes only from JudgeMoment and kNoGems only from JudgePrice; the other refusals use
// kNotThisSkill.
constexpr int kNotNow = 1;
constexpr int kNotThisSkill = 2;
constexpr int kNoGems = 3;

Verdict BadRequest() { return {kNotThisSkill, "错误请求"}; }

Verdict JudgeFreeUse(bool hasOneLeft) { return hasOneLeft ? Verdict{} : Verdict{kNotThisSkill, "免费次数已用完"}; }

Verdict JudgePrice(const Seat& seat, int skillType) {
  const auto skill = ZQ_SkillProfiles::GetActiveSkillAttri(skillType);
  // The empty check also guards the front() below. Only the first price in the list counts, and
  // owning exactly that much is enough.
  if (!skill || skill->m_lisPrice.empty()) return BadRequest();
  return seat.m_iIntegral() >= skill->m_lisPrice.front() ? Verdict{} : Verdict{kNoGems, "钻石数量不足，请前往补充"};
}

// A skill that comes with a VIP level: fury, or the split gun.
struct VipSkill {
  int bestGrade;  // that the seat may use
  int card;       // pays instead of gems
  // In a free game this card alone decides; grade, ordinary card and gems aren't looked at.
  int freeGameCard;
};

Verdict JudgeVipSkill(const Seat& seat, const VipSkill& skill, int grade, bool inFreeGame) {
  if (inFreeGame) return JudgeFreeUse(seat.GetPropNum(skill.freeGameCard) > 0);
  // Relies on a higher grade having the greater skill number. A best grade of 0 means that the
  // seat has none, and so refuses every real grade.
  if (skill.bestGrade < grade) return BadRequest();
  // Without a card, the price is that of the seat's best grade, even if a lower one was asked for.
  return seat.GetPropNum(skill.card) > 0 ? Verdict{} : JudgePrice(seat, skill.bestGrade);
}

// Of two that ran at once both would be paid for, and only one would fire.
Verdict JudgeGunSkill(const Seat& seat, int skillType) {
  if (seat.bContainVIPSkillStatus() || gun_status::HasAny(seat.m_dicLogicGunStatus, gun_status::IsSkillShot))
    return {kNotThisSkill, "炮台技能CD中，无法使用技能"};
  // Only equipped weapons count; a matching gun in the pack doesn't help.
  const bool equipped = std::ranges::any_of(seat.m_equipmentWeapons, [&](const UserWeapon& weapon) {
    return ZQ_SpecialGunProfiles::GetEquipmentActiveSkill(weapon.sPropID) == skillType;
  });
  if (!equipped) return {kNotThisSkill, "未装备对应炮台"};
  // A full charge makes the gems unnecessary; with anything less, the seat must be able to pay the
  // price.
  return seat.m_iCurSpecialGunSP >= seat.m_iSpecialGunMaxSp ? Verdict{} : JudgePrice(seat, skillType);
}

Verdict JudgeWingSkill(const Seat& seat) {
  const int wing = seat.m_iEquipGunSeatPropId;
  if (ZQ_WingProfiles::GetWingActiveSkill(wing) != SKILL_STORM) return {kNotThisSkill, "未装备对应翅膀"};
  const int64_t energyPerBet = ZQ_WingProfiles::GetWingActiveSkillEngergyBet(wing);
  // The energy needed grows with the bet: at 20 per bet and a bet of 50 it takes 1000, so 999 is
  // refused. The 64-bit factor keeps the product from overflowing.
  if (seat.iWeaponFuncEnergy < energyPerBet * seat.m_iCurBetValue) return {kNotThisSkill, "能量不足，无法使用技能"};
  return {};
}

Verdict JudgeMoment(Seat& seat) {
  const ZQ_GameGlobalParam& room = *seat.globalParams;
  if (!AffordsTenShots(seat)) return {kNotNow, "亲,您的" + room.GetCoinStr() + "不足发射10发子弹,请勿使用技能"};
  if (seat.m_iCurBetValue > seat.getMaxBet()) return {kNotNow, "当前倍率未解锁，不能使用技能"};
  if (IsOutOfMatchShots(seat)) return {kNotNow, "不在比赛状态，无法使用技能"};
  if (room.IsMatchRoom() && seat.JudgeLeaveGame(true) != FIRE_ALLOWED)
    return {kNotNow, "不能发射比赛子弹，无法使用技能"};
  return {};
}

Verdict JudgeSkill(Seat& seat, int skillType, bool inFreeGame) {
  using Props = ZQ_PropManage;
  // The moment goes first, so its refusal hides any that concerns the skill itself, even for an
  // unknown skill type.
  if (Verdict refusal = JudgeMoment(seat)) return refusal;
  switch (skillType) {
    case SKILL_TWO_SHOT:
    case SKILL_THREE_SHOT:
      return JudgeVipSkill(seat, {seat.GetAvatar(), Props::m_sc_iAvatarCard, Props::m_sc_iFreeAvatarCard}, skillType,
                           inFreeGame);
    case SKILL_VIOLENT_ONE:
    case SKILL_VIOLENT_TWO:
      return JudgeVipSkill(seat, {seat.GetViolent(), Props::m_sc_iViolentCard, Props::m_sc_iFreeViolentCard}, skillType,
                           inFreeGame);
    // The two newcomer skills depend only on their own cards, and ignore both VIP level and
    // inFreeGame.
    case SKILL_FREE_TWO_SHOT:
      return JudgeFreeUse(seat.IfHasFreeAvatar());
    case SKILL_FREE_VIOLENT_ONE:
      return JudgeFreeUse(seat.IsHasFreeViolent());
    case SKILL_LIGHT:
    case SKILL_LASER:
      return JudgeGunSkill(seat, skillType);
    case SKILL_STORM:
      return JudgeWingSkill(seat);
    default:
      return BadRequest();
  }
}

}  // namespace

bool ZQ_GamePlayerNode::IsHasFreeViolent() const {
  REPLACEABLE(this);
  return GetPropNum(ZQ_PropManage::m_sc_iNewPlayerViolentCard) > 0;
}

bool ZQ_GamePlayerNode::IfHasFreeAvatar() const {
  REPLACEABLE(this);
  return GetPropNum(ZQ_PropManage::m_sc_iNewPlayerAvatarCard) > 0;
}

// Returns a skill type, which JudgeVipSkill uses both as a grade and as the key to a price. The
// newcomer card outranks any VIP level, and the higher level is tested first, since a seat that
// reaches it would otherwise stop at the lower skill. 0 means no fury.
int ZQ_GamePlayerNode::GetViolent() const {
  REPLACEABLE(this);
  if (IsHasFreeViolent()) return SKILL_FREE_VIOLENT_ONE;
  if (m_iVipLev >= rules::kViolentTwoVipLevel) return SKILL_VIOLENT_TWO;
  return m_iVipLev >= rules::kViolentOneVipLevel ? SKILL_VIOLENT_ONE : 0;
}

// The same ladder as GetViolent, for the split gun.
int ZQ_GamePlayerNode::GetAvatar() const {
  REPLACEABLE(this);
  if (IfHasFreeAvatar()) return SKILL_FREE_TWO_SHOT;
  if (m_iVipLev >= rules::kThreeShotVipLevel) return SKILL_THREE_SHOT;
  return m_iVipLev >= rules::kTwoShotVipLevel ? SKILL_TWO_SHOT : 0;
}

int ZQ_GamePlayerNode::JudgeUseSkill(int iSkillType, bool isInFreeGame, std::string& content) {
  REPLACEABLE(this, iSkillType, isInFreeGame, content);
  return JudgeSkill(*this, iSkillType, isInFreeGame).Tell(content);
}
