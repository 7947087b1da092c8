/*
 * Shows or hides a panel on timeline video events, and puts the render texture it is given into
 * its widget.
 */
#include "ui/dialogs/ZQ_VideoPlayPanel.h"

#include "engine/core/Log.h"
#include "engine/draw/Texture.h"
#include "engine/widgets/UITexture.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "ui/framework/PanelRecipe.h"

using EventTypes::TimeLineVideoEvent;

Ref<ZQ_VideoPlayPanel> ZQ_VideoPlayPanel::GetInstance() {
  return PanelRecipe{"ZQ_VideoPlayPanel", -500}.Instance(_instance);
}

void ZQ_VideoPlayPanel::Start() {
  if (std::exchange(hasStarted, true)) return;
  BasePanel::Start();
  Hide();
  // `OnDestroy` removes this same pair of object and method; the two must stay matched.
  EventUtils::AddListener<TimeLineVideoEvent>({this, &ZQ_VideoPlayPanel::OnReceiveTimeLineVideoEvent});
}

void ZQ_VideoPlayPanel::OnDestroy() {
  EventUtils::RemoveListener<TimeLineVideoEvent>({this, &ZQ_VideoPlayPanel::OnReceiveTimeLineVideoEvent});
}

void ZQ_VideoPlayPanel::OnReceiveTimeLineVideoEvent(const TimeLineVideoEvent& data) {
  // A flag of 1 shows the panel, and any other value hides it.
  data.flag == 1 ? Show() : Hide();
}

void ZQ_VideoPlayPanel::SetVideoRT(const std::shared_ptr<RenderTexture>& rt, VideoPlayer* videoPlayer) {
  if (!video_rt) return Log::Error("video play error ...");
  video_rt->SetMainTexture(rt);
}
