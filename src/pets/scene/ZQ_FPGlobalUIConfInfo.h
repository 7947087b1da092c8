#pragma once

#include <string>
#include <vector>

#include "data/ZQ_SonPanelInfo.h"

// The aquarium's panels, which are all made when the scene loads. Each gets the class that its template is named after.
class ZQ_FPGlobalUIConfInfo {
 public:
  static constexpr const char* kRootKey = "ZQ_FishPetRoot_prefab";

  static void Init();
  static const std::vector<ZQ_SonPanelInfo>& GetAllSonPanel();
  static std::vector<std::string> GetPreloadPanel();

 private:
  static inline std::vector<ZQ_SonPanelInfo> panels_;
};
