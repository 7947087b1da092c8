#pragma once

#include <map>
#include <memory>
#include <vector>

#include "room/drops/ZQ_PropBase.h"
#include "room/net/RoomModels.h"
#include "room/shots/IdleLists.h"

class ZQ_DropPanel;

// The drops of a room. It makes them from the driver's records, steps them, and keeps the finished ones for the next.
class ZQ_PropContain : public Object, public RoomModels {
 public:
  static inline Vec3 m_offsetPos{0, 20, 0};  // from a seat's point

  std::vector<std::shared_ptr<ZQ_PropBase>> m_lisPropBases;  // oldest first
  Ref<ZQ_DropPanel> DropPanel;
  Ref<GameObject> m_propContain;      // that panel's object
  Ref<GameObject> mDropParentTrans;   // for drops below the interface
  Ref<GameObject> m_propInUIContain;  // for those above it

  ZQ_PropContain();
  void Init();
  void Update();

  // Gives the record back to the driver.
  void AddProp(std::shared_ptr<PropGeneralInfo> generalInfo);
  void AddItem(const PropGeneralInfo& generalInfo);
  void AddGold(const PropGeneralInfo& generalInfo);

  // Ends the items; coins fly on.
  void AllDestroy();
  void DelayAllItemDisappearTime(int seconds);
  // So that the player has what the server has booked.
  void PickUpOwnItems();
  void PropClick(GameObject& go);

  bool IsPropSpriExist(int propId);
  int GetPropSpriId(int propId) const;

 private:
  using Flight = ZQ_GameGlobalParam::PropFlayClassType;

  void WarmUp(const std::string& coinKey);
  bool FliesToScorePanel(const PropGeneralInfo& record) const;
  ZQ_PropBase& Launch(Flight flight, const PropGeneralInfo& record, Vec3 seatPoint);

  IdleLists<Flight, ZQ_PropBase> m_dicIdlePropBases;
  std::map<int, bool> m_bPropSprExistDic;  // by icon id
};
