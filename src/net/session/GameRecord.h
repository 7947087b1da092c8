#pragma once

#include <deque>

#include "engine/scene/Component.h"

// Reports steps of a player's progress to the web server, one request at a time.
class GameRecord : public Component {
 public:
  int m_iUserId = 0;  // these two are of the record that was queued last
  int m_iRecordId = 0;
  int m_iLevel = 0;
  int m_iExp = 0;

  static Ref<GameRecord> getInstance();

  // Unless `sendDuplicate` is 1, a record that is under way or was ever delivered for this user isn't sent again.
  void SendRecord(int iUserId, int iRecordId, int sendDuplicate);
  void CheckSendData();
  void SetLevel(int iLevel) { m_iLevel = iLevel; }
  void SetExp(int iExp) { m_iExp = iExp; }

  void Start() override;

 private:
  struct Record {
    int userId = 0;
    int recordId = 0;
    bool once = false;
    bool operator==(const Record&) const = default;
  };

  static std::string DeliveredKey(const Record& record);
  Routine SendOldest();

  static inline Ref<GameRecord> m_instance;
  std::deque<Record> needUpdateData;  // the oldest stays while it is under way
  bool sending_ = false;
};
