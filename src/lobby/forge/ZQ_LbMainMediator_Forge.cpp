#include "engine/reflect/Replaceable.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/model/LobbyRoutes.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyMediatorRoutes kRoutes = {
    {Type::FORGE_GUN_INFO, &ZQ_LbMainMediator::HandleForgeGunInfo},
    {Type::FORGE_GUN, &ZQ_LbMainMediator::HandleForgeGun},
    {Type::DECOMPOSE_MATERIAL, &ZQ_LbMainMediator::HandleDecomposeMaterial},
    {Type::HANDLE_FORGE_CLOAK_INFO, &ZQ_LbMainMediator::HandleForgeCloakInfo},
    {Type::HANDLE_FORGE_CLOAK, &ZQ_LbMainMediator::HandleForgeCloak},
};

}  // namespace

void ZQ_LbMainMediator::HandleForgeGunInfo(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleForgeGunInfo");
}

void ZQ_LbMainMediator::HandleForgeGun(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleForgeGun");
}

void ZQ_LbMainMediator::HandleDecomposeMaterial(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleDecomposeMaterial");
}

void ZQ_LbMainMediator::HandleForgeCloakInfo(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleForgeCloakInfo");
}

void ZQ_LbMainMediator::HandleForgeCloak(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleForgeCloak");
}
