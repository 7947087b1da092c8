#pragma once

#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Maths.h"
#include "net/Wire.h"

class IFishEntity;

// A blast of a dead fish. Its killer's client names the fish in reach, and the server decides which of them die.
//   AreaBlast{.centre = AreaBlast::MiddleOfTable(), .radius = 700}.Strike(m_iMainID, m_iSubID);
struct AreaBlast {
  enum class Order { MiddleOut, CheapestFirst };

  Vec2 centre{0};     // on the screen
  int radius = 1000;  // in pixels of a screen that is 1200 wide
  int most = 15;
  Order order = Order::MiddleOut;
  Callback<bool(IFishEntity&)> accepts;  // a further condition, if it has one

  // The world's origin, as the gun camera sees it.
  static Vec2 MiddleOfTable();

  // The first `most` fish in reach that are worth something and not exempt, in its order.
  std::vector<Ref<IFishEntity>> Victims() const;
  // The request, which may also be without a victim, in the name of the fish that has those ids.
  static Bytes RequestFor(int mainId, int subId, const std::vector<Ref<IFishEntity>>& victims);
  static void Send(const Bytes& request);
  static void Report(int mainId, int subId, const std::vector<Ref<IFishEntity>>& victims) {
    Send(RequestFor(mainId, subId, victims));
  }
  void Strike(int mainId, int subId) const { Report(mainId, subId, Victims()); }
};
