/*
 * Builds the user's own preference key under which a gun or a gun seat is remembered as seen.
 */
#include "lobby/backpack/NewMarks.h"

#include "data/global/GlobalHelpers.h"
#include "data/profiles/PropCodes.h"

std::optional<std::string> new_marks::KeyOf(uint32_t uuid, int propId) {
  using global_data::UserKey;
  // Any uuid decides alone, and the prop id is then ignored.
  if (uuid != 0) return UserKey(fmt::format("ZQ_newGun_{}_", uuid));
  const auto prop = ZQ_PropManage::GetPropDes(propId);
  if (!prop || prop->iPropType != catalogue::kGunSeat) return std::nullopt;
  return UserKey(fmt::format("ZQ_newGunSeat_{}_", propId));
}
