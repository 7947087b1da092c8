/*
 * Applies the server's word on skills to the players in the room. A used skill is paid for from
 * the gun's power, a prop or gems; power and energy notices refresh the player's own bars; and the
 * answers about wings start a storm or store a switched flag. Handlers find the seat first and
 * drop what concerns no player, or nobody but others. Two route tables feed them, one for plain
 * messages and one for the union messages.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "models/room/Me.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/WeaponRecords.h"
#include "room/ZQ_GameContain.h"
#include "room/guns/ZQ_GunBase.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "trade/guns/ZQ_GunSystemPanel.h"

using namespace room_net;

namespace {

using enum ZQ_SkillProfiles::ActiveSkill;

constexpr int kSkillFailed = 1;

// A skill without a profile row or without a price costs nothing; otherwise the first price in the
// list is taken.
void PayGemsForSkill(ZQ_GamePlayerNode& player, int skill) {
  const auto row = ZQ_SkillProfiles::GetActiveSkillAttri(skill);
  if (row && !row->m_lisPrice.empty()) player.ReduceGem(row->m_lisPrice.front());
}

struct SkillCommands : RoomModels {
  void SkillUsed(const UseSkillNoticeDef& notice) {
    const auto player = PlayerAt(notice.cPos);
    if (!player) return;
    const bool own = IsOwnSeat(notice.cPos);
    // The pending mark goes before the result is looked at, so a refused skill also frees the
    // player to ask again.
    if (own) player->m_bAlreadyUseSkillReq = false;
    if (!notice.WasUsed()) return;

    const int skill = notice.SkillId;
    // Full power pays first, and only for the three gun skills. Power is tracked for the own seat
    // alone, so other seats go on to the prop or gem branch.
    const bool charged = own && player->m_iCurSpecialGunSP == player->m_iSpecialGunMaxSp;
    if (charged && IsOneOf(skill, {SKILL_LIGHT, SKILL_LASER, SKILL_STORM})) {
      player->m_iCurSpecialGunSP = 0;
    } else if (notice.usCostPropID != ZQ_PropManage::g_iRedGemID) {
      player->UseProp(notice.usCostPropID, 1);
    } else {
      PayGemsForSkill(*player, skill);
      // The server took gems, so it knows of no cards.
      if (own && IsOneOf(skill, {SKILL_VIOLENT_ONE, SKILL_VIOLENT_TWO}))
        UseUp(*player, ZQ_PropManage::m_sc_iViolentCard);
      if (own && IsOneOf(skill, {SKILL_TWO_SHOT, SKILL_THREE_SHOT})) UseUp(*player, ZQ_PropManage::m_sc_iAvatarCard);
    }
  }

  void GunCharged(const SpecialGunPowerNotice& notice) {
    if (!IsOwnSeat(notice.cPos)) return;
    room::Me().m_iCurSpecialGunSP = notice.iCurPower;
    room::Me().m_iSpecialGunMaxSp = notice.iMaxPower;
    room::Me().m_iSpecialGunSpNeedBet = notice.sNeedBetValue;
  }

  void WingsCharged(const WeaponFuncEnergyNotice& notice) {
    if (!IsOwnSeat(notice.cPos)) return;
    // The comparison must come before the store below, or a rise could no longer be seen.
    if (notice.iWeaponFuncEnergy > room::Me().iWeaponFuncEnergy) ZQ_OperationPanel::OfRoom()->OnAddWeaponFuncEnergy();
    room::Me().iWeaponFuncEnergy = notice.iWeaponFuncEnergy;
  }

  void StormBegan(const WeaponFuncBombRes& reply) {
    const auto player = PlayerAt(reply.cPos);
    if (!player) return;
    const bool own = IsOwnSeat(reply.cPos);
    // A refusal changes no energy or storm values, and only the player who asked is told of it.
    if (reply.cResult != 0) {
      if (!own || player->m_bStormShotStatus) return;  // while it rages, a second press has been refused
      return ShowRoomTip(reply.cResult == kSkillFailed ? "技能使用失败" : "能量不足，无法使用技能");
    }
    player->iWeaponFuncEnergy = reply.iAfterEnergy;
    if (own) {
      ZQ_OperationPanel& bar = *ZQ_OperationPanel::OfRoom();
      bar.HandleNuclearPartExtend(false);
      bar.UpdateSkillCdTime(reply.cWeaponFuncID);
      bar.RefreshSkill();
    }
    // Both values are set before the gun starts its storm below.
    player->m_iWeaponFuncMoney = reply.iBombMoney;
    player->m_iWeaponFuncCount = reply.cBombCount;
    if (reply.cWeaponFuncID == SKILL_STORM) {
      if (const auto gun = ZQ_GameContain::Instance()->GetMainGun(reply.cPos)) gun->UseWeaponsSkill(reply);
    }
  }

  void StormSwitched(const WeaponFuncFlagRes& reply) {
    if (!IsOwnSeat(reply.cPos)) return;
    if (reply.cResult != 0) return ShowRoomTip(fmt::format("切换开关失败{}", reply.cResult));
    const auto collection = ZQ_GunSystemPanel::m_instance;
    // The weapon is the one the gun collection panel names as switched. Without that panel the
    // flag isn't stored.
    UserWeapon* weapon = collection ? room::Me().GetUserWeapon(collection->SwitchedUuid()) : nullptr;
    if (weapon) weapon->cFuncFlag = reply.cFlag;
  }
};

const RoomRoutes<ZQ_GameUdpGunCommand> kRoutes = {
    {Udp::UDP_USE_SKILL_NOTICE, &SkillCommands::SkillUsed},
    {Udp::UDP_SPECIAL_GUN_POWER, &SkillCommands::GunCharged},
};

// Answers to the bomb and flag requests arrive under the ids of the requests themselves, which is
// why REQ ids lead to handlers that take Res records.
const UnionRoutes kUnionRoutes = {
    {Main::UDP_ZQ_WEAPON_FUNC_ENERGY_NOTICE, &SkillCommands::WingsCharged},
    {Main::UDP_ZQ_WEAPON_FUNC_BOMB_REQ, &SkillCommands::StormBegan},
    {Main::UDP_ZQ_WEAPON_FUNC_FLAG_REQ, &SkillCommands::StormSwitched},
};

}  // namespace
