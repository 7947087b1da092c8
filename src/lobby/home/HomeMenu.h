#pragma once

#include <string>

#include "platform/WebView.h"
#include "ui/framework/BasePanel.h"

// What the left and the top menu share: both make way for the choosers, and both open the operator's web pages.
class HomeMenu : public BasePanel, public IWebViewClose {
 public:
  static constexpr int kHomeView = 0, kChooserView = 1;

  int m_iViewIndex = kHomeView;
  Ref<WebView> m_webView;
  int m_iGetPackageType = 0;  // what the open page may change of the player's belongings

  // The page reports to this panel's `HandleWebClose`. Until then the window can't be closed.
  void OpenUrlWithZQWebView(const std::string& url);

 protected:
  void ForgetPage();
  // Switches to the other view, and tells whether that is the home view.
  bool ToggleView();
};
