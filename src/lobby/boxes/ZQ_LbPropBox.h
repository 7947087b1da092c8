#pragma once

#include <string>
#include <vector>

#include "app/Singleton.h"

struct GetAwardStruct;
struct OpenBoxRes;

// The boxes of props that the player owns. The backpack shows all kinds as one entry, which opens any of them.
class ZQ_LbPropBox : public Singleton<ZQ_LbPropBox> {
 public:
  int m_iMinPropBoxId = 80001;
  int m_iMaxPropBoxId = 90000;
  std::vector<int> m_listPropBoxId;  // the kinds, in the order in which they were met
  int m_iPropBoxCount = 0;
  int m_iOpenBoxId = 0;  // of the last request

  int PropBoxCount() const { return m_iPropBoxCount; }
  // Of the one entry.
  std::string Name() const;
  void ClearPropBoxCount();
  // Counts all boxes of the lobby's player.
  void InitPropBoxCount();
  // Counts these, and tells whether they are boxes.
  bool InitPropBoxCount(int propId, int propNum);
  bool CheckIsPropBox(int propId) const;

  void SendOpenBox();
  void HandleOpenBoxMsg(const OpenBoxRes& msg, const std::string& json);
  void RefreshProp(const GetAwardStruct& awards);
};
