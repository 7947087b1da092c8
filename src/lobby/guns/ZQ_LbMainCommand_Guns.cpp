/*
 * Carries the replies about guns and fish skills into the lobby player's model. A weapon reply has
 * one shape for several actions, and its resType decides which fields count. Skill replies
 * maintain m_listSkillsInfo: a query replaces it, learning changes or adds one entry, and
 * equipping rewrites the flags. Some weapon replies are completed with ids that the gun panel
 * still holds from the request.
 */
#include "app/TimerManager.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/command/CommandHelpers.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "net/records/lobby/InventoryKinds.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/guns/WeaponReply.h"
#include "trade/guns/ZQ_GunSystemPanel.h"

using lobby::Player;

namespace {

using Type = ZQ_LbMsgType;

constexpr double kInventoryDelay = 1;

const LobbyCommandRoutes kRoutes = {
    {Type::HANDLE_WEAPON, &ZQ_LbMainCommand::HandleUpgradeWeapon},
    {Type::HANDLE_LEARN_FISH_SKILL, &ZQ_LbMainCommand::HandleLearnFishSkillRes},
    {Type::HANDLE_EQUIMENT_FISH_SKILL, &ZQ_LbMainCommand::HandleEquimentFishSkillRes},
    {Type::HANDLE_GET_FISH_SKILL_INFO, &ZQ_LbMainCommand::HandleQueryFishSkillRes},
};

// Gun and fragment ids come from the panel, so its selection must still be that of the request.
// The fragments are given as the amount left, not the amount spent.
void RaiseStars(int fragmentsLeft) {
  const Ref<ZQ_GunSystemPanel> panel = ZQ_GunSystemPanel::GetInstance();
  Player().AddEquipmentLevel(panel->GetUpgradeId());
  Player().RefreshProp(panel->GetUsePropId(), fragmentsLeft, 0, 0);
}

void SwitchEffect(int state) {
  EquipmentInfoDef* weapon = Player().GetEquipment(ZQ_GunSystemPanel::GetInstance()->SwitchedUuid());
  // The gun may no longer be among the player's equipment, in which case there is nothing to
  // switch.
  if (weapon) weapon->iFuncFlag = state;
}

void AskForInventory() {
  TimerManager::GetInstance().AddEvent([] { ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kProps); },
                                       kInventoryDelay, 1, false);
}

}  // namespace

void ZQ_LbMainCommand::HandleUpgradeWeapon(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = weapon_reply::Read(pMsg);
  if (!reply) return;
  // A resType without a case changes nothing, and amounts of zero or less are passed over.
  switch (reply->resType) {
    case UpgradeData::kStars:
      return RaiseStars(reply->num);
    case UpgradeData::kEffectSwitch:
      return SwitchEffect(reply->curState);
    case UpgradeData::kDecomposed:
      if (reply->incrReforgeBadgeNum > 0) Player().AddProp(reply->propId, reply->incrReforgeBadgeNum, 0, 0);
      return;
    case UpgradeData::kChecked:
      // The props found aren't added one by one here: the inventory is requested again after the
      // delay, and its reply brings the new counts.
      if (!reply->propIds.empty()) AskForInventory();
      return;
    case UpgradeData::kSold:
      if (reply->addGold > 0) Player().AddMoney(reply->addGold);
      return;
  }
}

void ZQ_LbMainCommand::HandleLearnFishSkillRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto learnt = SuccessOf<LearnFishSkillResDef>(pMsg);
  if (!learnt) return;
  const QueryFishSkillSingleResDef skill{learnt->skillType, learnt->skillLevel, learnt->equiment};
  // Overwriting a known skill keeps one entry per type, on which lookups by type rely. The cost is
  // taken in both cases.
  if (QueryFishSkillSingleResDef* known = Player().getFishSkillByType(skill.iSkillType)) {
    *known = skill;
  } else {
    Player().m_listSkillsInfo.push_back(skill);
  }
  Player().UseProp(learnt->costItemId, learnt->costItemNum);
}

void ZQ_LbMainCommand::HandleEquimentFishSkillRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int offset = 0;
  const auto equipped = SuccessOf<EquimentFishSkillResDef>(pMsg, offset);
  if (!equipped) return;
  // The reply lists only the equipped skills, so all flags are cleared first. If A and B were on
  // and the reply names B and C, A ends at 0 and the others at 1; an empty list takes everything
  // off. This waits for a successful reply, so a failure keeps the old flags.
  for (QueryFishSkillSingleResDef& skill : Player().m_listSkillsInfo) skill.iEquiment = 0;
  for (const auto& [type] : BlockReader(pMsg, offset).ReadList<EquimentFishSkillSingleResDef>(equipped->iSkillLen)) {
    // A type the player hasn't got in the list is skipped.
    if (QueryFishSkillSingleResDef* skill = Player().getFishSkillByType(type)) skill->iEquiment = 1;
  }
}

void ZQ_LbMainCommand::HandleQueryFishSkillRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int offset = 0;
  const auto query = SuccessOf<QueryFishSkillResDef>(pMsg, offset);
  if (query) {
    // The offset filled in by SuccessOf tells where the list starts, behind the fixed head.
    Player().m_listSkillsInfo = BlockReader(pMsg, offset).ReadList<QueryFishSkillSingleResDef>(query->iSkillLen);
  }
}
