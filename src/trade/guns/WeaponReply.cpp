/*
 * Turns the JSON inside a server's reply about guns and wings into an UpgradeData, and its list of
 * props into an award record.
 */
#include "trade/guns/WeaponReply.h"

#include "engine/core/Log.h"
#include "engine/reflect/Json.h"
#include "net/XConvert.h"
#include "net/records/lobby/CommonRecords.h"
#include "net/records/lobby/GetAwardStruct.h"
#include "trade/awards/AwardHelpers.h"

namespace weapon_reply {

std::optional<UpgradeData> Read(const Bytes& message) {
  const auto reply = XConvert::ToObject<HandleMsgJsonRes>(message);
  if (reply.ret != 0) return std::nullopt;
  try {
    auto upgrade = ParseJson<UpgradeData>(reply.jsonStr);
    // Ids and counts belong together by index, so what has no partner is cut off the end: 3 ids
    // and 2 counts leave 2 pairs.
    const size_t pairs = std::min(upgrade.propIds.size(), upgrade.propNums.size());
    upgrade.propIds.resize(pairs);
    upgrade.propNums.resize(pairs);
    return upgrade;
  } catch (const std::exception& failure) {
    Log::Warning("The reply about a weapon is unreadable: {}", failure.what());
    return std::nullopt;
  }
}

GetAwardStruct AwardOf(const UpgradeData& check) {
  return {.showTipType = awards::kTurnedIntoFragments, .awardId = check.propIds, .awardNum = check.propNums};
}

}  // namespace weapon_reply
