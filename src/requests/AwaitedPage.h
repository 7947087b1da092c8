#pragma once

#include <string>

#include "engine/host/WebRequest.h"

// Asks a plain web page for what the player waits for. Like a message, it is given up after some seconds of silence,
// and the lobby shows that it takes its time.
std::shared_ptr<WebRequest> AskPage(const std::string& url, WebRequest::Handler onDone = nullptr);
// Whether any has been waited for as long as `RequestWatch::kSlow`.
bool IsAnyPageSlow();
