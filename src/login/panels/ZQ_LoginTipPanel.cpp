/*
 * Shows either a plain message or the request to agree to the legal texts, in the same box. Both
 * set the texts, the buttons and the links anew, since the panel is reused. A click on a button
 * answers and hides the box, while a click on a link opens its page and leaves the box up.
 */
#include "login/panels/ZQ_LoginTipPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIWindow.h"
#include "engine/widgets/controls/UIButton.h"
#include "ui/kit/PanelSounds.h"

void ZQ_LoginTipPanel::Awake() {
  REPLACEABLE(this);
  WidgetSingletonPanel::Awake();
  privicy_part = yhxy_lab->gameObject->Parent();
  privicy_part->SetActive(false);
}

void ZQ_LoginTipPanel::Display(const std::string& content, bool yesOrNo, MessageCallBack callback,
                               MessageCallBack cancelBack, bool convertPos) {
  REPLACEABLE(this, content, yesOrNo, callback, cancelBack, convertPos);
  Show();
  Write({"提示", content, "确 认", "取 消"});
  privicy_part->SetActive(false);
  PlaceButtons(yesOrNo, convertPos);
  // Escape may press confirm when it is the sole button. With two, the player has to choose.
  LetEscapePress(*alert_confirm_btn->gameObject, !yesOrNo);
  confirmCallback = callback;
  cancelCallback = cancelBack;
}

void ZQ_LoginTipPanel::DisplayYhxyAndYszc(MessageCallBack callback) {
  REPLACEABLE(this, callback);
  Write({"提示", "", "同 意", "拒 绝"});
  privicy_part->SetActive(true);
  PlaceButtons(true, false);
  LetEscapePress(*alert_confirm_btn->gameObject, false);
  confirmCallback = callback;
  Show();
}

void ZQ_LoginTipPanel::OnClickGo(GameObject& go) {
  REPLACEABLE(this, go);
  if (Answer(go)) return Hide();
  if (go.Is(yhxy_lab)) OpenPage(ZQ_GlobalData::PrivacyUrl);
  if (go.Is(yszc_lab)) OpenPage(ZQ_GlobalData::YszcUrl);
  if (go.Is(thirdParty_lab)) OpenPage(ZQ_GlobalData::ThirdPartyUrl);
  if (go.Is(info_collect_lab)) OpenPage(ZQ_GlobalData::InfoCollectUrl);
}

void ZQ_LoginTipPanel::OpenPage(const std::string& url) {
  PlayButtonSound();
  // The web view is added at the first click on a link and then kept for later pages.
  if (!webView) webView = gameObject->Add<WebView>();
  // A link that the server left empty opens nothing, though the click is still heard.
  if (!url.empty()) webView->OpenWeb(url, "ZQ_LoginTipPanel", false);
}
