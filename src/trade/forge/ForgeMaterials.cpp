/*
 * Evens out the forge's materials between the lobby's player and the seat by overwriting, not
 * adding. What was caught in a room must therefore be taken from the seat before anything is given
 * to it.
 */
#include "trade/forge/ForgeMaterials.h"

#include "data/profiles/ZQ_PropManage.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"

namespace forge_materials {

namespace {

void Copy(const FactoryPlayerNode& from, FactoryPlayerNode& to) {
  // Relies on the ids from blue crystal to crystal ball being consecutive.
  for (int id = ZQ_PropManage::m_sc_iBlueCrystal; id <= ZQ_PropManage::m_sc_iCrystalBall; ++id) {
    if (const int count = from.GetPropNum(id); count != to.GetPropNum(id)) to.RefreshProp(id, count, 0, 0);
  }
}

}  // namespace

void TakeFromSeat() {
  const auto seat = GDUtil::GamePlayerNode();
  const Ref<ZQ_LbPlayerNode> player = GDUtil::KeptLobbyPlayer();
  if (!seat || !player) return;
  Copy(*seat, *player);
  // A lower bet at the seat doesn't lower the player's.
  player->m_iGunBetValue = std::max<int>(player->m_iGunBetValue, seat->m_iCurMaxBetValue_Sever);
}

void GiveToSeat() {
  const auto seat = GDUtil::GamePlayerNode();
  const Ref<ZQ_LbPlayerNode> player = GDUtil::KeptLobbyPlayer();
  if (seat && player) Copy(*player, *seat);
}

}  // namespace forge_materials
