#pragma once

#include <initializer_list>

#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/BlockReader.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"

// What the files of `ZQ_LbMainCommand` share among themselves.
namespace lobby_command {

using Global = ZQ_GlobalData;
using global_data::StoreForUser;
using global_data::UserKey;
using lobby::Player;

inline constexpr const char* kKickOutsKey = "KickOutNum_";

// Ends the loading phase of the lobby, if there still is one.
void RemoveLoadingCover();

// The first row is always free of restriction, and each further one has it until its package has been bought.
void RestrictRechargeRows(std::initializer_list<int> purchases);

void ForgetWeapons();
void AddWeapons(const std::vector<EquipmentInfoDef>& weapons);

// The lowest bit first.
std::vector<bool> BitsOf(int word, int count);

// Runs the handlers in turn for as long as the reply lasts, so that a cut one can't empty what it doesn't mention.
using Block = void (ZQ_LbMainCommand::*)(const Bytes&, int&);
void ReadBlocks(ZQ_LbMainCommand& command, const Bytes& reply, int& offset, std::initializer_list<Block> blocks);

}  // namespace lobby_command
