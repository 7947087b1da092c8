#include "engine/reflect/Replaceable.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/model/LobbyRoutes.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyCommandRoutes kRoutes = {
    {Type::HANDLE_WEAPON, &ZQ_LbMainCommand::HandleUpgradeWeapon},
    {Type::HANDLE_LEARN_FISH_SKILL, &ZQ_LbMainCommand::HandleLearnFishSkillRes},
    {Type::HANDLE_EQUIMENT_FISH_SKILL, &ZQ_LbMainCommand::HandleEquimentFishSkillRes},
    {Type::HANDLE_GET_FISH_SKILL_INFO, &ZQ_LbMainCommand::HandleQueryFishSkillRes},
};

}  // namespace

void ZQ_LbMainCommand::HandleUpgradeWeapon(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleUpgradeWeapon");
}

void ZQ_LbMainCommand::HandleLearnFishSkillRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleLearnFishSkillRes");
}

void ZQ_LbMainCommand::HandleEquimentFishSkillRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleEquimentFishSkillRes");
}

void ZQ_LbMainCommand::HandleQueryFishSkillRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleQueryFishSkillRes");
}
