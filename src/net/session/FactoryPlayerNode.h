#pragma once

#include <array>
#include <map>

#include "engine/core/Callback.h"
#include "engine/core/OrderedMap.h"
#include "net/records/PropInfoDef.h"
#include "net/session/Gold.h"

struct PropYinhDef {
  int32_t iPropID = 0;
  int64_t iYinhNum = 0;
};

// A player, the own one or another at the table: who it is and what it has.
class FactoryPlayerNode : public Object {
 public:
  static constexpr int VirtualPropIdMinId = 90000;          // props above it are virtual
  using Achievements = std::map<int, std::array<int, 20>>;  // by group
  using Props = OrderedMap<int, PropInfoDef>;

  bool m_bAchEnable = false;
  Achievements m_dicUserAchInfo;
  Achievements m_dicUserAchStepInfo;
  int m_iEquipGunSeatPropId = 0;
  int m_iUserID = 0;
  std::string m_strNickName;
  std::string m_strNickName2;
  int m_iVipType = 0;
  int m_iIconNum = -1;
  int m_iSeeTableNumExtra = 0;
  int m_iIfReady = 0;
  int m_iIfAbandon = 0;
  int m_iAreaID = 0;
  std::string m_strAreaName;
  int m_iLoginType = 0;
  int m_iAmount = 0;
  Gold m_iMoney;
  int m_iTableNum = 0;
  int m_iTableNumExtra = 0;  // the server's seat
  int m_iWinNum = 0;
  int m_iLostNum = 0;
  int m_iPunishNum = 0;
  int _redGemNum = 0;
  int _quibPointNum = 0;
  int m_iExpTime = 0;
  int m_iBuffA0 = 0;
  int m_iBuffA1 = 0;
  int m_iBuffA2 = 0;
  int m_iBuffB0 = 0;
  int m_iBuffB1 = 0;
  int m_iBuffB2 = 0;
  int m_iCompeteAmount = 0;
  int m_iRoomNum = 0;
  int m_iNetSpeed = 0;  // the result of the delay probe
  int m_iYinhIntegral = 0;
  int m_iCurrentGetNum = 0;
  int m_iNowExpectNum = 0;
  Props m_dicUserProp;
  Props m_dicUserVirtualProp;
  OrderedMap<int, PropYinhDef> m_dicUserYinhProp;
  uint32_t m_iPokerMoney = 0;
  int m_iBuyMonthNum = 0;
  std::array<int, 10> m_iBuyGoldNum{};
  std::array<int, 10> m_iBuyRedGemNum{};
  int m_iInfullCount = 0;
  int m_iInfullCountWithPoint = 0;
  Callback<void(int propId, int count, int time)> m_actAddProp;  // hears of a prop before it is added

  // Premium points.
  virtual int m_iQuibPoint() const { return _quibPointNum; }
  virtual void m_iQuibPoint(int points) { _quibPointNum = points; }
  // Gems.
  virtual int m_iIntegral() const { return _redGemNum; }
  virtual void m_iIntegral(int gems) { _redGemNum = gems; }
  virtual int getVipLevel() const { return 0; }
  virtual int64_t getMoney() const { return m_iMoney.gold; }
  virtual int getTotalInfullMoney() const { return 0; }
  virtual int getMaxBet() const { return 0; }
  virtual int getMaxServerBet() const { return 0; }

  // A prop that is held already keeps its used count and its time.
  bool AddProp(int iPropID, int iPropNum, int iPropUsed, int iPropTime);
  void RefreshProp(int iPropID, int iPropNum, int iPropUsed, int iPropTime);
  // These two leave virtual props alone.
  void UseProp(int iPropID, int iPropNum);
  virtual void ClearUserProp() { m_dicUserProp.clear(); }
  // Null when there is none; valid until a prop is added or removed.
  PropInfoDef* GetPropIDInfo(int iPropID);
  int GetPropNum(int iPropID) const;

  void AddYinhProp(int iPropId, int64_t iYinhNum);
  void UpdateYinhProp(int iPropId, int64_t iYinhNum);
  void ClearYinhProp() { m_dicUserYinhProp.clear(); }
  int64_t GetYinhProp(int iPropId) const;

  void UpdateAchData(int iGroupId, int iIndex, int iValue);
  void UpdateAchStepData(int iGroupId, int iIndex, int iValue);

 private:
  Props& TableFor(int propId) { return propId > VirtualPropIdMinId ? m_dicUserVirtualProp : m_dicUserProp; }
  void SetAchievement(Achievements& groups, int group, int index, int value);
};
