#pragma once

// Which part of the client runs.
enum class GameState { None, Login, Lobby, Game };

inline constexpr const char* kLobbyScene = "ZQ_Lobby";
inline constexpr const char* kFlatRoomScene = "ZQ_Game_2D";
inline constexpr const char* k3DRoomScene = "ZQ_Game";
inline constexpr const char* kPartyRoomScene = "ZQ_Party";
