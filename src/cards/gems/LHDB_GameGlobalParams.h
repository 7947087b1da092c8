#pragma once

#include "app/GlobalData.h"
#include "cards/CardGameParams.h"
#include "engine/core/Log.h"

class LHDB_GameGlobalParams : public CardGameParams {
 public:
  // Every way out of the game leads through here, to the lobby.
  static void SmallGameQuit() {
    Log::Info("LHDB_GameGlobalParams:SmallGameQuit");
    GlobalData::SmallGameQuit(0);
  }
};
