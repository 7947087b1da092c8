/*
 * Helpers that change lobby state or unpack replies; they share no state of their own.
 */
#include "lobby/command/CommandHelpers.h"

#include "data/profiles/ZQ_InfullProfiles.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/ZQ_LobbyMain.h"

namespace lobby_command {

void RemoveLoadingCover() {
  const Ref<ZQ_LbMainMediator> mediator = ZQ_LbMainMediator::Instance();
  if (mediator && mediator->GetLobbyMain()) mediator->GetLobbyMain()->DestroyLoad(false);
}

void RestrictRechargeRows(std::initializer_list<int> purchases) {
  // Row 0 is never restricted, and each later row depends on the purchase one place before it. {1,
  // 0} leaves row 1 open, restricts row 2 and does not touch rows from 3 on.
  const auto& rows = ZQ_InfullProfiles::m_lisInfullAttribute;
  for (size_t row = 0; row < rows.size() && row <= purchases.size(); ++row) {
    rows[row]->iRestriction = row > 0 && purchases.begin()[row - 1] < 1;
  }
}

void ForgetWeapons() {
  Player().ClearEquipmentInfo();
  Player().hadGetWeapon = 1;
}

void AddWeapons(const std::vector<EquipmentInfoDef>& weapons) {
  for (const EquipmentInfoDef& weapon : weapons) {
    Player().AddEquipmentInfo(weapon);
    // If several are marked as equipped, the last one counts.
    if (weapon.iIsEquiped == 1) Player().m_iCurrentEquipUUID = weapon.iUUID;
  }
}

std::vector<bool> BitsOf(int word, int count) {
  std::vector<bool> bits;
  // Lowest bit first: 5 with a count of 4 gives true, false, true, false.
  for (int bit = 0; bit < count; ++bit) bits.push_back(word >> bit & 1);
  return bits;
}

void ReadBlocks(ZQ_LbMainCommand& command, const Bytes& reply, int& offset, std::initializer_list<Block> blocks) {
  for (const Block block : blocks) {
    // The blocks share one offset, so their order must be that of the reply. Once it is used up,
    // the remaining blocks are skipped.
    if (offset < std::ssize(reply)) (command.*block)(reply, offset);
  }
}

}  // namespace lobby_command
