#pragma once

#include <optional>
#include <string>

#include "data/config/JsonUtil.h"
#include "engine/core/Log.h"
#include "net/records/lobby/EquipmentRecords.h"

// The smelter's one message, in both directions, for all its panels. A room has neither: there `IsOpen` is false,
// nothing is sent and nothing heard.
namespace smelting {

inline constexpr const char* kFailed = "熔铸面板请求失败！";

using ReplyListener = Callback<void(int msgType, const Bytes& data)>;

bool IsOpen();
// Each listener is held once.
void Listen(const ReplyListener& listener);
void StopListening(const ReplyListener& listener);

// Tells whether it went out. Of all the smelter's requests only one is under way at a time.
bool Send(int requestType, int number = 0, const std::string& text = "");
// Nothing when the message is about something else.
std::optional<RongZhuInfoRespDef> ReplyOf(int msgType, const Bytes& data);
// Nothing, and an error in the log, when the reply's text doesn't fit the record.
template <class Record>
std::optional<Record> TextOf(const RongZhuInfoRespDef& reply) {
  std::optional<Record> record;
  Guarded("the smelter's reply", [&] { record = JsonUtil::DeserializeObject<Record>(reply.jsonStr.View()); });
  return record;
}

int CountOf(int propId);
void AskForBelongings();
void ShowAward(int propId, int count);

// A message that closes when it is confirmed, and then `after`.
void Tell(const std::string& text, Action after = {});

}  // namespace smelting
