#pragma once

#include "engine/scene/Component.h"

// A game's timed waits, and its way to hold back the server's messages while the table animates: those of the types in
// `CardGameParams::m_lisLockMsgType` stay queued until the release. Holds don't nest, so one release frees everything.
// `StopAllRoutines` ends the waits and the timed releases.
class CardGameTools : public Component {
 public:
  // Counts scaled time.
  RoutineHandle WaitForSec(float sec, Action cb);

  void LockMainMsg();
  // These three release by themselves.
  void LockMainMsgTimer(float sec);
  void LockMsgTimer(float sec);
  Routine ILockMsg(float sec);
  void UnLockMsg();

  // The step before a recharge: waits for a link, has the server save the game, and tells the payment layer.
  void StartSaveDataCor();
  Routine SaveDataCor();

 private:
  virtual void Reconnect() = 0;
  virtual void SendSaveRequest() = 0;
};

// `T` is the deriving class. The first to wake is the one of its scene.
template <class T>
class SceneTools : public CardGameTools {
 public:
  static inline Ref<T> m_instance;

  void Awake() override {
    if (!m_instance) m_instance = static_cast<T*>(this);
  }
};
