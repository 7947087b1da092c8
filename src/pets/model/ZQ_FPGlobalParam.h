#pragma once

#include <vector>

#include "net/session/FactoryGlobalParams.h"
#include "net/session/FactoryTableItem.h"
#include "pets/protocol/VisitRecords.h"

class ZQ_FPGlobalParam : public FactoryGlobalParams {
 public:
  // Milliseconds
  static constexpr int FRAME_TIME = 50;
  static constexpr int FAST_FRAME_TIME = 25;

  static constexpr int kStartReplies = 3;

  int g_iInitLeftSteps = 0;                      // replies that the scene still needs before it can begin
  std::vector<AquariumRank> m_listAquariumRank;  // by charm; empty until it is asked for

  // The model outlives the scene.
  void BeginScene() {
    g_iInitLeftSteps = kStartReplies;
    m_listAquariumRank.clear();
  }

  bool IsInAquariumRank(int iUserId) const;
};

// The aquarium has no table, but every scene has a model of one.
class ZQ_FPTableItem : public FactoryTableItem {};

namespace pets {

// Throws outside the aquarium.
ZQ_FPGlobalParam& Params();

}  // namespace pets
