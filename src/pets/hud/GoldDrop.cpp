/*
 * Announces fish money to the scene when the fountain raises its counter.
 */
#include "pets/hud/GoldDrop.h"

#include "net/InsideMsgUtil.h"
#include "pets/model/PetRules.h"
#include "pets/scene/ZQ_FPMainMediator.h"

void FishPet::ZQ_LbGold::RaiseCounter() {
  InsideMsgUtil::SendInsideMsg(ZQ_FPMainMediator::ON_ADD_PROP, pets::kFishMoney);
}
