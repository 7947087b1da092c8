#pragma once

#include "net/Wire.h"

// Guns, wings, their timed statuses and their functions.

// Type 97, both: change the equipped gun.
struct UseEquipmentReq {
  enum Result : uint8_t { kEquipped = 0, kNoSuchGun = 1, kSameKindEquipped = 2, kExpired = 3 };

  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cErrorType = 0;            // the `Result` of the reply
  uint32_t iWillUseEquipUWID = 0;    // instance id of the gun to equip
  uint32_t iUnUseEquipUWID = 0;      // instance id of the gun taken off
  uint32_t iWillUseEquipmentID = 0;  // prop id of the gun to equip
  uint32_t iUnUseEquipmentID = 0;    // prop id of the gun taken off
};
WIRE_SIZE(UseEquipmentReq, 20);

// Type 106, from server, followed by the seat's weapons.
struct UseEquipmentNotice {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;             // seat whose equipment follows
  uint32_t iUserID = 0;         // its user id (a notice about the own seat and own user is ignored)
  uint16_t usEquipmentNum = 0;  // number of `UserWeapon` records that follow
};
WIRE_SIZE(UseEquipmentNotice, 12);

// One gun or wing of a seat: list item of type 106, of the fish-main child types 8 and 12 and of `UserAddEquipment`.
struct UserWeapon {
  uint32_t iUWID = 0;     // weapon instance id
  int32_t iUWType = 0;    // 0 gun, 1 wing
  int32_t iLastTime = 0;  // expiry time (0 = none)
  int16_t sPropID = 0;    // prop id of the gun or wing
  int16_t sLevel = 0;     // star level
  uint8_t cPropUsed = 0;  // 1 = equipped
  uint8_t cHaveType = 0;  // 0 = owned for ever, else for a limited time
  uint8_t cFuncFlag = 0;  // 1 = the weapon's extra function is switched on
  uint8_t cTmp = 0;
  int32_t iTmp1 = 0;
  int32_t iTmp2 = 0;
  int32_t iTmp3 = 0;
};
WIRE_SIZE(UserWeapon, 32);

// Union sub-type 60, to server: equip a gun seat (wing).
struct EquipGunBaseReq {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 60;
  uint8_t cPos = 0;
  uint8_t cTmp = 0;
  int16_t usGunBaseID = 0;  // gun-seat (wing) prop id to equip
};
WIRE_SIZE(EquipGunBaseReq, 6);

// Union sub-type 60, from server.
struct EquipGunBaseRes {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 60;
  uint8_t cPos = 0;
  uint8_t cResult = 0;      // 0 = equipped, else a failure code shown to the own seat
  int16_t usGunBaseID = 0;  // the seat's gun-seat prop id
};
WIRE_SIZE(EquipGunBaseRes, 6);

// Type 34, from server: a timed gun status starts on a seat.
struct GunStatusAppearNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cContinuedTime = 0;  // `StatusDuration`
  int16_t sInstantBloodChange = 0;
  int16_t sInstantEnergyChange = 0;
  uint32_t iExtraData = 0;  // `GunStatusBits`
  int16_t sExtraDataB = 0;  // change of the fire interval
  uint8_t cExtraDataC = 0;  // cost-off value
};
WIRE_SIZE(GunStatusAppearNoticeDef, 16);

// Type 33, from server: a gun status ends.
struct GunStatusDisappearNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cRemoveGunStatus = 0;  // gun status id that ends
};
WIRE_SIZE(GunStatusDisappearNoticeDef, 3);

// Type 101, from server.
struct SpecialGunPowerNotice {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint16_t sTemp = 0;
  int32_t sNeedBetValue = 0;  // minimum bet at which kills charge the special gun
  int32_t iCurPower = 0;      // current special-gun energy
  int32_t iMaxPower = 0;      // energy at which the special gun is ready
};
WIRE_SIZE(SpecialGunPowerNotice, 16);

// Union sub-type 70, to server: fire a weapon function.
struct WeaponFuncBombReq {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 70;
  uint8_t cPos = 0;
  uint8_t cWeaponFuncID = 0;  // weapon function id
  uint8_t cType = 0;
  std::array<uint8_t, 63> szTmp{};
};
WIRE_SIZE(WeaponFuncBombReq, 68);

// Union sub-type 70, from server.
struct WeaponFuncBombRes {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 70;
  uint8_t cPos = 0;
  uint8_t cResult = 0;  // 0 = accepted
  uint8_t cType = 0;
  uint8_t cWeaponFuncID = 0;  // weapon function id (15 = storm shot)
  uint8_t cBombConfID = 0;
  uint8_t cBombCount = 0;                 // number of bombs to fire
  std::array<int16_t, 10> sBombBetNum{};  // bet multiple of each bomb
  int32_t iBombMoney = 0;                 // gold won
  int32_t iAfterEnergy = 0;               // weapon-function energy left
};
WIRE_SIZE(WeaponFuncBombRes, 36);

// Union sub-type 72, to server, followed by the fish hit by a storm shot; answered by top-level type 72.
struct WeaponFuncBombFishReq {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 72;
  uint8_t cPos = 0;
  uint8_t cFishCount = 0;  // number of fish records that follow
  uint8_t cType = 0;
  uint8_t cWeaponFuncID = 0;  // 15 (storm shot)
  int32_t iTmp1 = 0;
  int32_t iTmp2 = 0;
  int32_t iTmp3 = 0;
};
WIRE_SIZE(WeaponFuncBombFishReq, 20);

// Union sub-type 69, from server.
struct WeaponFuncEnergyNotice {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 69;
  uint8_t cPos = 0;
  uint8_t cTmp = 0;
  int32_t iWeaponFuncEnergy = 0;  // the seat's weapon-function energy
};
WIRE_SIZE(WeaponFuncEnergyNotice, 8);

// Union sub-type 73, to server.
struct WeaponFuncFlagReq {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 73;
  uint8_t cPos = 0;
  uint8_t cFlag = 0;       // 1 = switch the weapon's extra function on, 0 = off
  int16_t usWeaponID = 0;  // prop id of the weapon
};
WIRE_SIZE(WeaponFuncFlagReq, 6);

// Union sub-type 73, from server.
struct WeaponFuncFlagRes {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 73;
  uint8_t cPos = 0;
  uint8_t cResult = 0;  // 0 = accepted
  uint8_t cFlag = 0;    // the new switch state, stored in the weapon's `cFuncFlag`
};
WIRE_SIZE(WeaponFuncFlagRes, 5);
