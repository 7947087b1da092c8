#pragma once

#include "login/panels/TwoButtonBox.h"
#include "platform/WebView.h"
#include "ui/framework/SingletonPanels.h"

// The login's message box, which also asks for consent to the terms. It hides after its callback has run.
class ZQ_LoginTipPanel : public WidgetSingletonPanel<ZQ_LoginTipPanel>, public TwoButtonBox, public IWebViewClose {
 public:
  static inline const WidgetPanelInfo kInfo{"ZQ_LoginTipPanel_prefab"};

  ZQ_LoginTipPanel() : TwoButtonBox({80, -90}) {}

  void Display(const std::string& content, bool yesOrNo = false, MessageCallBack callback = {},
               MessageCallBack cancelBack = {}, bool convertPos = false);
  void DisplayYhxyAndYszc(MessageCallBack callback);

  void Awake() override;
  void OnClickGo(GameObject& go) override;
  void HandleWebClose(const std::string& content) override {}

 private:
  void OpenPage(const std::string& url);

  Ref<UILabel> yhxy_lab;
  Ref<UILabel> yszc_lab;
  Ref<UILabel> thirdParty_lab;
  Ref<UILabel> info_collect_lab;
  Ref<GameObject> privicy_part;
  Ref<WebView> webView;
};
