#pragma once

#include <optional>
#include <string>

#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Json.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/XConvert.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"

// What the room's commands and mediators share among themselves.
namespace room_net {

using Global = ZQ_GlobalData;
using Room = ZQ_GameGlobalParam;
using Main = ZQ_GameMsgType;
using Udp = ZQ_GameUdpMsgType;
using global_data::IsOneOf;

inline constexpr int kNoSeat = -1;

enum MissionStatus { kMissionRuns = 1, kMissionOver };
enum class Milestone { AccountData = 790, Seated = 800, FishLinked = 810, FishLogin = 780, FirstShot = 830 };

// Calls the handler with the message's first record. One that is cut would name seat 0, so it is only logged.
template <class Receiver, WireRecord Record>
void Decode(const Bytes& message, Receiver* receiver, void (Receiver::*handler)(const Record&)) {
  if (const auto record = RecordReader(message).ReadWhole<Record>()) (receiver->*handler)(*record);
}

// Nothing when the text is no such JSON.
template <class Record>
std::optional<Record> ReadJson(std::string_view text) {
  try {
    return ParseJson<Record>(text);
  } catch (const std::exception&) {
    Log::Warning("The server sent a malformed {}", TypeName(typeid(Record)));
    return std::nullopt;
  }
}

inline int64_t Joined(uint32_t high, uint32_t low) { return XConvert::ChangeHighAndLow(low, high, false); }

// None is reported from the beginner guide's room.
void Report(Milestone milestone);
void ReportRecord(int recordId);

// Takes the loading screen away, which would hide an alert.
void EndLoading();

void UseUp(ZQ_GamePlayerNode& player, int propId);

}  // namespace room_net
