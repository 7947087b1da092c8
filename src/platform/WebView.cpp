/*
 * Opens a page in the host layer, having first named the panel that hears of its close.
 */
#include "platform/WebView.h"

#include "app/CenterServerManage.h"
#include "platform/PlatformAPI.h"

void WebView::OpenWeb(const std::string& url, const std::string& panelName, bool bLandscape) {
  // Set before the page opens, so that even one that closes at once finds its receiver.
  PlatformAPI::SetCallBack(panelName, "HandleWebClose");
  PlatformAPI::OpenWebView(url, CenterServerManage::m_strPackName, bLandscape);
}
