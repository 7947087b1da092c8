/*
 * Sets the id under which the shared session parameters know this game.
 */
#pragma once

#include "net/session/FactoryGlobalParams.h"

class DZPK_GameGlobalParams : public FactoryGlobalParams {
 public:
  DZPK_GameGlobalParams() { m_iGameId = 262; }
};
