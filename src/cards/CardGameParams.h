#pragma once

#include <vector>

#include "net/session/FactoryGlobalParams.h"

// What the parameters of Dou Dizhu and of the gem game have in common. Only one game runs at a time, so they share the
// statics too.
class CardGameParams : public FactoryGlobalParams {
 public:
  // For scripts. The volumes that play are those of `ZQ_GlobalData`.
  static inline float g_f2DEffVolum = 0.6f;
  static inline float g_fBgVolum = 0.4f;

  static inline float g_f2DManVolum = 1;   // of the voices
  static inline bool bLinkServer = false;  // the main socket is linked
  static inline bool bVisibleCrgePanel = false;
  static inline bool bClickCrgeBtn = false;

  std::vector<int> m_lisLockMsgType;  // the messages that wait while the table animates

  CardGameParams();

  static bool GetPlayerNetStatus();
  static void SetPlayerNetStatus(bool bLink);
  static bool GetCrgePanelVisible();
  static void SetCrgePanelVisible(bool bVisible);

  // Each stores the player's choice, and plays somewhat below it.
  static void SetMusicVolume(float volume);
  static void SetEffectVolume(float volume);

  // Whether a message is of a game that the lost link has ended, and so is to be dropped.
  bool IsStale(int messageType) const;
};
