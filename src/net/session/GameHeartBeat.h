#pragma once

#include <string>

#include "engine/scene/Component.h"

// Tells the web server that the player is online, and enforces the play-time limit ("FCM").
class GameHeartBeat : public Component {
 public:
  static Ref<GameHeartBeat> GetInstance();

  void OpenSendHeartBeat();
  void CloseHeartBeat();
  void OpenFCM();
  void CloseFCM();
  // The limit no longer applies to this account.
  void StopFCM();

  void loginUpdate();
  void fcmUpdate();
  // Warns, reminds or stops the player, by the time that is spent.
  void LaterQuit();
  static std::string TimeIsUp();
  static bool IsTimeUp();

 private:
  void ForgetYesterday();

  static inline Ref<GameHeartBeat> m_instance;
  int dayOfMinutes_ = 0;  // its end; 0 while there is no limit
};
