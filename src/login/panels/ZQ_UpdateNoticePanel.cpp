/*
 * Shows the update message in a two-button box, keeps the callbacks of its latest display, and
 * hides when `Answer` returns true for a click.
 */
#include "login/panels/ZQ_UpdateNoticePanel.h"

#include "engine/input/BoxCollider.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"

void ZQ_UpdateNoticePanel::Awake() {
  REPLACEABLE(this);
  WidgetSingletonPanel::Awake();
  contentCollider = alert_content_lab->gameObject->Get<BoxCollider>();
}

void ZQ_UpdateNoticePanel::Display(const std::string& content, bool yesOrNo, MessageCallBack callback,
                                   MessageCallBack cancelBack, bool convertPos) {
  REPLACEABLE(this, content, yesOrNo, callback, cancelBack, convertPos);
  Show();
  Write({"更新提示", content, "开始更新", "暂不更新"});
  // Read after `Write`, so that the size belongs to the new text.
  const Vec2 size = alert_content_lab->Size();
  contentCollider->size = {size, 0};
  // The collider hangs down and right from the label's origin: a text of 400 by 200 gets its
  // centre at (200, -100).
  contentCollider->center = {size.x / 2, -size.y / 2, 0};
  PlaceButtons(yesOrNo, convertPos);
  confirmCallback = callback;
  cancelCallback = cancelBack;
}

void ZQ_UpdateNoticePanel::OnClickGo(GameObject& go) {
  REPLACEABLE(this, go);
  if (Answer(go)) Hide();
}
