#pragma once

#include <cstdint>
#include <string>

#include "app/ServiceLocator.h"

enum class StoryBoardType : uint8_t { ENTER_SCENE, PERFORMANCE };

class IStoryBoard : public IGameService {
 public:
  virtual void DisplayStoryBoardByFishType(int fishType, StoryBoardType storyBoardType, float recycleDelay) = 0;
};

// Plays a fish's short camera show, with the storyboard camera on for as long as it lasts.
class StoryBoardService : public Object, public IStoryBoard {
 public:
  static constexpr ServiceConfigure kService{RegisterInScene::GAME_SCENE, true};

  void DisplayStoryBoardByFishType(int fishType, StoryBoardType storyBoardType, float recycleDelay) override;
  std::string GetAssetKey(int fishType, StoryBoardType storyBoardType) const;
  bool IsValidFish(int fishType) const;

  void OnRegister() override {}
  void OnUnregister() override {}
};
