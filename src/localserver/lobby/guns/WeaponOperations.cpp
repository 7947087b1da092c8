// What is done with guns, wings and their fragments in one kind of request, from the lobby and from rooms.
#include "data/profiles/PropCodes.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "data/rules/Guns.h"
#include "engine/reflect/Json.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Weapons.h"
#include "localserver/lobby/Lobby.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/SmeltingRecords.h"
#include "net/records/lobby/UpgradeData.h"

namespace localserver {

namespace {

constexpr int kMostStars = 5;

// Wings and guns have their own profiles, so the kind decides which of them is asked.
bool GrowsWithStars(const Weapon& weapon) {
  return weapon.kind == Weapon::kWing ? ZQ_WingProfiles::GetWingCanUpgrad(weapon.propId)
                                      : ZQ_SpecialGunProfiles::GetGunCanUpgrad(weapon.propId);
}

// Stars are for weapons held without an expiry. The tests run from left to right, so a weapon that
// isn't owned is refused before its fields are read.
UpgradeData AddStar(Account& account, const UpgradeWeaponReqDef& request) {
  Weapon* weapon = FindWeapon(account, request.propId);
  if (!weapon || weapon->expiresAt != 0 || weapon->level >= kMostStars || !GrowsWithStars(*weapon)) {
    throw Refusal("无法升星");
  }
  const int fragment = weapon->propId + rules::kFragmentOffset;
  // The list is indexed by the present level: going from 0 to 1 costs entry 0, and from 4 to 5
  // entry 4. The limit on stars has already ruled out higher levels. Only after payment is the
  // level raised.
  if (!Take(account, fragment, ZQ_GlobalInfoProfiles::m_listUpgradeStarNum.at(weapon->level))) {
    throw Refusal("碎片不足");
  }
  ++weapon->level;
  // Tells the fragments that remain and the level just reached.
  return {.num = account.PropCount(fragment), .curLevel = weapon->level};
}

// Here tempB is a switch, with anything but 0 meaning on, whereas for giving away it is a count.
UpgradeData SwitchEffect(Account& account, const UpgradeWeaponReqDef& request) {
  Weapon* weapon = FindWeapon(account, request.propId);
  if (!weapon || HasExpired(weapon->expiresAt)) throw Refusal("未拥有该装备");
  weapon->featureOn = request.tempB != 0;
  return {.curState = weapon->featureOn};
}

// So many units of a prop that may be given away like that; the result is what they are worth.
int64_t GiveAway(Account& account, const UpgradeWeaponReqDef& request, catalogue::Operation operation) {
  const int count = request.tempB;
  const auto prop = IsProp(request.propId) ? ZQ_PropManage::GetPropDes(request.propId) : nullptr;
  // Take stands last, so an unknown prop, a forbidden operation or a count below 1 is refused
  // before anything is removed. A count of -10 never reaches it.
  if (!prop || prop->lisOperations[operation] != catalogue::kForCoins || count < 1 ||
      !Take(account, request.propId, count)) {
    throw Refusal("道具不足或无法操作");
  }
  // Widened before multiplying, since a large count times the ratio could overflow an int.
  return int64_t{count} * prop->iExchangeRatio;
}

UpgradeData Decompose(Account& account, const UpgradeWeaponReqDef& request) {
  const int64_t coins = GiveAway(account, request, catalogue::kDecompose);
  if (!HasRoomFor(account, {{kCastingCoin, coins}})) throw Refusal("铸币已达携带上限");
  return {.propId = kCastingCoin, .incrReforgeBadgeNum = static_cast<int>(Grant(account, kCastingCoin, coins))};
}

// GiveAway must return before Grant can run, so no gold is paid unless the props were taken.
UpgradeData SellForGold(Account& account, const UpgradeWeaponReqDef& request) {
  return {.addGold = Grant(account, kGold, GiveAway(account, request, catalogue::kSell))};
}

// After every purchase of a gun. Nothing that is bought here turns into fragments.
UpgradeData Check(Account&, const UpgradeWeaponReqDef&) { return {}; }

Bytes Operate(Caller& caller, const UpgradeWeaponReqDef& request) {
  // Each operation has its code from tempA as key; a new one needs an entry here with the same
  // signature.
  static const std::map<int, UpgradeData (*)(Account&, const UpgradeWeaponReqDef&)> kOperations = {
      {UpgradeData::kStars, AddStar}, {UpgradeData::kEffectSwitch, SwitchEffect}, {UpgradeData::kDecomposed, Decompose},
      {UpgradeData::kChecked, Check}, {UpgradeData::kSold, SellForGold},
  };
  const auto operation = kOperations.find(request.tempA);
  if (operation == kOperations.end()) throw Refusal("操作无效");
  UpgradeData result = operation->second(caller.account, request);
  // Set here for every operation, so the functions above needn't fill it in.
  result.resType = request.tempA;
  // The result travels as JSON text inside a binary record, preceded by its length in bytes, not
  // characters.
  const std::string text = ToJsonText(result);
  return XConvert::ToByte(HandleMsgJsonRes{0, static_cast<int32_t>(text.size()), text});
}

const LobbyHandlers kHandlers = {{ZQ_LbMsgType::HANDLE_WEAPON, Operate}};

}  // namespace

}  // namespace localserver
