#pragma once

#include <string>

#include "engine/scene/Component.h"
#include "platform/HostBridge.h"

// A panel that opens pages. `content` is the page's result, such as "success" after a payment.
class IWebViewClose {
 public:
  virtual ~IWebViewClose() = default;
  virtual void HandleWebClose(const std::string& content) = 0;
};

// Opens a page in the host layer, which tells the object called `panelName` when it closes.
class WebView : public Component {
 public:
  void OpenWeb(const std::string& url, const std::string& panelName, bool bLandscape = true);
  void CheckResultDatFile() {}
};

// Opens a page that has two addresses.
class JolviWebView : public HostBridge {
 public:
  static void OpenWebView(Text strURL, Text strURL2, Text strTitleName, Text strNeedLandscape) {
    Call("OpenWebView", strURL, strURL2, strTitleName, strNeedLandscape);
  }
};
