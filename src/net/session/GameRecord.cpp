/*
 * Queues progress records and sends them to the web server in order, with at most one under way.
 * SendRecord drops repeats and appends the rest; a half-second timer runs CheckSendData, which
 * starts SendOldest whenever sending_ is clear. Successful one-time records are noted in the
 * preferences, where SendRecord looks for them later.
 */
#include "net/session/GameRecord.h"

#include <fmt/format.h>

#include "app/CenterServerManage.h"
#include "engine/host/Preferences.h"
#include "engine/host/WebRequest.h"
#include "engine/scene/GameObject.h"

namespace {

constexpr double kSecondsBetweenRecords = 0.5;
constexpr int kNeverDelivered = -1;

}  // namespace

Ref<GameRecord> GameRecord::getInstance() {
  if (m_instance) return m_instance;
  const Ref<GameObject> carrier = GameObject::Create("ZQ_GameRecord");
  carrier->KeepAcrossScenes();
  return m_instance = carrier->Add<GameRecord>();
}

void GameRecord::Start() { Repeat(&GameRecord::CheckSendData, kSecondsBetweenRecords, kSecondsBetweenRecords); }

void GameRecord::SendRecord(int iUserId, int iRecordId, int sendDuplicate) {
  const Record record{iUserId, iRecordId, sendDuplicate != 1};
  if (record.once) {
    const bool delivered = Preferences::GetInt(DeliveredKey(record), kNeverDelivered) != kNeverDelivered;
    // The comparison covers `once` as well, so a waiting record that may repeat doesn't hold back
    // a one-time record with the same ids.
    if (delivered || std::ranges::count(needUpdateData, record) > 0) return;
  }
  m_iUserId = iUserId;
  m_iRecordId = iRecordId;
  needUpdateData.push_back(record);
}

void GameRecord::CheckSendData() {
  if (!needUpdateData.empty() && !sending_) StartRoutine(SendOldest());
}

std::string GameRecord::DeliveredKey(const Record& record) {
  return fmt::format("ZQ_GameRecord_{0}_{1}", record.userId, record.recordId);
}

// A record that fails isn't repeated, but is sent when its step is next reached.
Routine GameRecord::SendOldest() {
  sending_ = true;
  const Record record = needUpdateData.front();
  const auto request =
      WebRequest::Get(fmt::format("{}/data/pcGameRecord.do?userId={}&recordId={}", CenterServerManage::GetWebMainUrl(),
                                  record.userId, record.recordId));
  co_await request->Done();
  if (record.once && request->Succeeded()) Preferences::SetInt(DeliveredKey(record), 1);
  // Removed only after the reply, so that SendRecord still finds the record in the queue while its
  // request is running.
  needUpdateData.pop_front();
  sending_ = false;
}
