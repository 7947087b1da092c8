#pragma once

// A timed status of a seat's gun. Times are 50 ms steps.
struct LogicGunStatus {
  int iGunStatus = 0;  // a `ZQ_GameGlobalParam::GunStatus`
  int iCurRemainFrame = 0;
  int iInteralFrame = 0;  // between two changes of blood
  int iContinueBloodChange = 0;
  bool bAbleSkill = true;
  bool bAbleCard = true;
  bool bAbleShot = true;
  bool bAbleChangeGun = true;
  int iGunLevelMuch = 0;    // the gun level less one
  int iChangeFireFreq = 0;  // milliseconds added to the fire interval
  int iCostOff = 0;         // 0: its shots are free
};
