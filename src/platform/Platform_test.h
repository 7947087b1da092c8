#pragma once

#include "platform/WebView.h"

class PageOpener : public Component, public IWebViewClose {
 public:
  int closed = 0;

  void HandleWebClose(const std::string& content) override { ++closed; }
};
