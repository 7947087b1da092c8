#pragma once

#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "room/guns/ZQ_GunMediator.h"
#include "room/hud/ZQ_UIMediator.h"

// What the panels of the shell shop tell the room and the other seats.
namespace mermaids {

inline constexpr float kFireBreakAfterGame = 0.5f;  // seconds

// The own gun rests for so long, counted from now.
inline void PauseFire(float seconds) { ZQ_UIMediator::Instance()->Raise(ZQ_GunMediator::PAUSE_SHOT, seconds); }

// After a second.
inline void LetQueueGoOn() { ZQ_UIMediator::Instance()->Raise(ZQ_UIMediator::CHECK_WAITING_PANEL, 1); }

template <class Record>
void Broadcast(Record record) {
  record.cPos = room::OwnSeat();
  room::Send(ZQ_GameMsgType::UDP_ZQ_UNION_MSG, record);
}

}  // namespace mermaids
