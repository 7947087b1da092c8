/*
 * Opens the menus' web pages and switches between their two views; an opened page keeps the window
 * from closing until `ForgetPage` removes it.
 */
#include "lobby/home/HomeMenu.h"

#include "engine/reflect/Replaceable.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"

using namespace lobby;

void HomeMenu::OpenUrlWithZQWebView(const std::string& url) {
  REPLACEABLE(this, url);
  Player().m_bCanCloseWindow = false;
  m_webView = gameObject->GetOrAdd<WebView>();
  m_webView->OpenWeb(url, Name());
}

// Works without a page too: then just the flag changes.
void HomeMenu::ForgetPage() {
  if (m_webView) m_webView->DestroyComponent();
  Player().m_bCanCloseWindow = true;
}

bool HomeMenu::ToggleView() {
  m_iViewIndex = m_iViewIndex == kChooserView ? kHomeView : kChooserView;
  return m_iViewIndex == kHomeView;
}
