#pragma once

#include <memory>

#include "ui/framework/BasePanel.h"

class RenderTexture;
class UITexture;
class VideoPlayer;
namespace EventTypes {
struct TimeLineVideoEvent;
}

// Shows a video's texture for as long as a performance asks for it.
class ZQ_VideoPlayPanel : public BasePanel {
 public:
  Ref<UITexture> video_rt;

  static Ref<ZQ_VideoPlayPanel> GetInstance();

  // Empty where `GetInstance` would make one.
  static Ref<ZQ_VideoPlayPanel> Existing() { return _instance; }

  void SetVideoRT(const std::shared_ptr<RenderTexture>& rt, VideoPlayer* videoPlayer);

  void Start() override;
  void OnDestroy() override;

 private:
  void OnReceiveTimeLineVideoEvent(const EventTypes::TimeLineVideoEvent& data);

  static inline Ref<ZQ_VideoPlayPanel> _instance;
  bool hasStarted = false;
};
