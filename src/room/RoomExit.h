#pragma once

#include "engine/core/Callback.h"

class ZQ_GamePlayerNode;

// The steps of leaving a room. The scene's main script decides when they run.
namespace room_exit {

// Warns of what a player loses who leaves the wealth god's room in its bonus time. False at any other time or place.
// `leave` serves the player who goes all the same.
bool AskInBonusTime(const Callback<void()>& leave);
// The question about the online gift, or else the exit dialog. `openOnlineGift` serves the button that claims it.
void AskToLeave(const Callback<void()>& openOnlineGift);

// To the lobby or the next room: puts what they need of the own seat into the global state, and undoes what held only
// here.
void HandBack();

void CloseFishSocket();
void CloseAllSockets();

// Where the seat's gold came from and went to.
void LogMoneyAudit(const ZQ_GamePlayerNode& player);

}  // namespace room_exit
