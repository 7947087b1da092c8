/*
 * Lends out a show object for a limited time: the fish type is checked, the object is fetched by
 * its key and activated, and a timer gives it back under the same key. The storyboard camera is
 * asked for and released along with it.
 */
#include "room/camera/StoryBoardService.h"

#include "app/TimerManager.h"
#include "engine/core/Log.h"
#include "models/room/FishTypes.h"
#include "room/ZQ_GameContain.h"
#include "room/ZQ_GameMain.h"
#include "room/camera/ZQ_CameraMediator.h"

void StoryBoardService::DisplayStoryBoardByFishType(int fishType, StoryBoardType storyBoardType, float recycleDelay) {
  if (!IsValidFish(fishType)) return;
  Log::Info("DisplayStoryBoardByFishType: {}, {}", fishType,
            storyBoardType == StoryBoardType::PERFORMANCE ? "PERFORMANCE" : "ENTER_SCENE");
  const std::string key = GetAssetKey(fishType, storyBoardType);
  const Ref<GameObject> show = ZQ_GameContain::Instance()->GetGameObject(key);
  // Leaves before the camera is asked for. The mediator counts its users, so each true needs the
  // false that the timer sends.
  if (!show) return;
  show->SetActive(true);
  ZQ_GameMain::GetInstance()->m_cm->onStoryBoardChange(true);
  const Action recycle{this, [key, show] {
                         ZQ_GameContain::Instance()->ReturnGameObject(key, show);
                         ZQ_GameMain::GetInstance()->m_cm->onStoryBoardChange(false);
                       }};
  TimerManager::GetInstance().AddEvent(recycle, recycleDelay);
}

std::string StoryBoardService::GetAssetKey(int fishType, StoryBoardType storyBoardType) const {
  // For fish 12 the keys are "12_show_camera_prefab" for a performance and plain "12" for entering
  // the scene.
  return fmt::format("{}{}", fishType, storyBoardType == StoryBoardType::PERFORMANCE ? "_show_camera_prefab" : "");
}

bool StoryBoardService::IsValidFish(int fishType) const { return fishType == FishTypes::g_iMermaidNew; }
