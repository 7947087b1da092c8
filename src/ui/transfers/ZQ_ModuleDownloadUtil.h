#pragma once

#include <string>
#include <vector>

#include "engine/core/Callback.h"

class GameObject;

// Makes sure that the modules of a room or a game are there before the lobby lets the player in. When they are there
// already, the callback is told inside the call.
class ZQ_ModuleDownloadUtil {
 public:
  using Outcome = Callback<void(bool)>;

  static inline Outcome s_callback;  // of the latest request

  static bool CheckIsModuleDownload(const std::string& moduleName);
  static bool CheckIsModulesDownload(const std::vector<std::string>& moduleNames);

  // Behind the download panel. Only a success is reported, and only to the latest caller.
  static void LobbyDownloadModules(const std::vector<std::string>& moduleNames, Outcome callback, bool bShowUI = true);
  // With the progress drawn into the caller's own object. A failure is reported too, for the caller to say.
  static void LobbyDownloadModules(const std::vector<std::string>& moduleNames, GameObject& progressObj,
                                   Outcome callback);

  static void SayFailed();

  static void OnLobbyDestroy() { s_callback = nullptr; }
};
