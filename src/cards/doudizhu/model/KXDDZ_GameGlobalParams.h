#pragma once

#include "cards/CardGameParams.h"

class KXDDZ_GameGlobalParams : public CardGameParams {
 public:
  static inline int iErrorCenterServerId = 0;  // of the game that still holds the account
  // How far the panels move their sides inward on a screen with a notch.
  static inline float f_iponeXmoveDis60 = 60;
  static inline float f_iponeXmoveDis30 = 30;

  KXDDZ_GameGlobalParams();

  // Returns to the lobby.
  static void SmallGameQuit();
};
