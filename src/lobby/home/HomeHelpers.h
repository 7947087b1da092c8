#pragma once

#include <cstdint>
#include <string>

#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/model/ZQ_LbPlayerNode.h"
#include "ui/kit/PanelSounds.h"

// What the source files of the home screen's panels share.
namespace lobby_home {

using global_data::UserKey;

inline constexpr const char* kNotOpenYet = "暂未开放，敬请期待";
inline constexpr const char* kTableIsFull = "该房间已满，请选择其他房间";

ZQ_LbPlayerNode& Player();
// Throws once the lobby is being left.
ZQ_LbMainMediator& Lobby();

// How long an entrance waits for a loading screen that leaves late.
inline float EntranceDelay(bool isDelayed) { return isDelayed ? 2 : 0; }
int TodayOfYear();
bool IsAccountBound();
// The picture of the portrait that the player wears.
std::string PortraitName();
// The factor by which gold is shown, for dividing by: the login may have set it to 0.
int64_t BetDivisor();

// The shop on its gold or its gems; the second shows the first-charge pack before it.
void OpenShop(bool onGems);
void OfferFirstCharge(Action afterClose);

// Jackpots are for show: they climb from somewhere in the upper half of their range, and start over at its top.
inline constexpr double kJackpotTick = 0.05;
int64_t DrawJackpotStart(int64_t least, int64_t most);
int64_t JackpotStep(int64_t least, int64_t most);
std::string JackpotText(int64_t shownGold);

}  // namespace lobby_home
