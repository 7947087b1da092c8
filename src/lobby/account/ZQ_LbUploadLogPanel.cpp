#include "lobby/account/ZQ_LbUploadLogPanel.h"

#include "engine/core/Clock.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"
#include "ui/transfers/UploadLogUtil.h"

void ZQ_LbUploadLogPanel::Start() {
  REPLACEABLE(this);
  if (StartOnce(Grow{.from = 0.01f}, Fade{})) Hide();
}

void ZQ_LbUploadLogPanel::FuncAfterActivePanel() { issue_input->SetSelected(true); }

void ZQ_LbUploadLogPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(confirm_btn)) AskToUpload();
  if (pressed.Is(close_btn)) Close();
}

void ZQ_LbUploadLogPanel::AskToUpload() {
  constexpr int64_t kMsAMinute = 60'000;
  if (Clock::WallMs() - lastTime < waitMinutes * kMsAMinute) return ShowAlert("请不要频繁上传客户端日志");
  if (issue_input->GetValue().empty()) return ShowAlert("请描述您出现的问题");
  ShowAlert("确认上传客户端日志", {.confirmed = {this, &ZQ_LbUploadLogPanel::Upload}, .closable = true});
}

void ZQ_LbUploadLogPanel::Upload() {
  if (UploadLogUtil::GetInstance().UploadLog(issue_input->GetValue())) lastTime = Clock::WallMs();
  Close();
}

void ZQ_LbUploadLogPanel::Close() {
  PlayPanelCloseSound();
  LeaveScene();
}
