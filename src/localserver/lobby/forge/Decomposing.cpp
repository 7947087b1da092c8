// Crystals decompose ten at a time into the essence that makes a forging certain.
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/UsedProps.h"
#include "localserver/economy/Grants.h"
#include "localserver/lobby/Lobby.h"
#include "localserver/lobby/forge/Forging.h"
#include "net/records/lobby/EquipmentRecords.h"

namespace localserver {

namespace {

using Props = ZQ_PropManage;

// As the descriptions of the crystals say.
const std::map<int, int> kEssenceOfTen = {{Props::m_sc_iBlueCrystal, 1},
                                          {Props::m_sc_iYellowCrystal, 1},
                                          {Props::m_sc_iRedCrystal, 2},
                                          {Props::m_sc_iPurpleCrystal, 3}};

// The request must name a crystal listed above and exactly one batch. Ten purple ones give 3
// essence; a crystal ball isn't in the table and is refused, as is a count of 20.
Bytes Decompose(Caller& caller, const DecomposeMaterialReqDef& request) {
  const auto worth = kEssenceOfTen.find(request.iPropId);
  if (worth == kEssenceOfTen.end() || request.iPropNum != rules::kCrystalsAtOnce) throw Refusal("该道具不能分解");
  const Item essence{Props::m_sc_iCrystalEssence, worth->second};
  // Room is checked before the crystals are taken, since a refusal after Take would cost the
  // player crystals without essence in return. Take comes last of the checks, so a refusal at any
  // of them leaves the account without essence granted.
  if (!HasRoomFor(caller.account, {essence})) throw Refusal("水晶精华已达携带上限");
  if (!Take(caller.account, request.iPropId, rules::kCrystalsAtOnce)) throw Refusal("水晶数量不足");
  Grant(caller.account, essence.id, essence.count);
  return XConvert::ToByte(DecomposeMaterialResDef{.iAddEssenceNum = worth->second});
}

const LobbyHandlers kHandlers = {{ZQ_LbMsgType::DECOMPOSE_MATERIAL, Decompose}};

}  // namespace

}  // namespace localserver
