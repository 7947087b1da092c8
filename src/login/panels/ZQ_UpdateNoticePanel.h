/*
 * Declares the box for an update: the texts, buttons and callbacks are handled through
 * `TwoButtonBox`, while this class adds the collider that follows the text.
 */
#pragma once

#include "login/panels/TwoButtonBox.h"
#include "platform/WebView.h"
#include "ui/framework/SingletonPanels.h"

class BoxCollider;

// Offers a new version of the application.
class ZQ_UpdateNoticePanel : public WidgetSingletonPanel<ZQ_UpdateNoticePanel>,
                             public TwoButtonBox,
                             public IWebViewClose {
 public:
  static inline const WidgetPanelInfo kInfo{"ZQ_UpdateNoticePanel_prefab"};

  ZQ_UpdateNoticePanel() : TwoButtonBox({120, -140}) {}

  void Display(const std::string& content, bool yesOrNo, MessageCallBack callback, MessageCallBack cancelBack = {},
               bool convertPos = false);

  void Awake() override;
  void OnClickGo(GameObject& go) override;
  // Closing a web page changes nothing in this box.
  void HandleWebClose(const std::string& content) override {}

 private:
  // Looked up in `Awake`, which therefore has to run before `Display`.
  Ref<BoxCollider> contentCollider;
};
