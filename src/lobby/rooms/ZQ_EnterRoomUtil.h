#pragma once

#include <memory>
#include <string>
#include <vector>

struct FishLobbyInfoDef;

// The way into a room: whether the player may enter it now, and which server and scene it has.
class ZQ_EnterRoomUtil {
 public:
  using Servers = std::vector<std::shared_ptr<FishLobbyInfoDef>>;

  static constexpr int kMayEnter = 0;
  static constexpr int kUnavailable = 2;
  static constexpr int kBetTooLow = 3;
  static constexpr int kAboveLimit = 4;  // by gold or by bet
  static constexpr const char* kTooMuchGold = "金币高于房间进入限制";

  // Gives one of those. A refusal writes the text for the player into `szReason`.
  static int CheckEnterRoom(int iRoomType, std::string& szReason);
  // Those that are enabled, and open at the server's hour.
  static Servers GetOpenRoom(const Servers& pFishLobbyInfo);
  static Servers OpenServersOf(int roomType);
  // Makes it the server that the room's scene will link to.
  static void UseServer(const FishLobbyInfoDef& server);
  static const char* SceneOf(int roomType);
};
