#pragma once

#include <string>

class WebRequest;

// Whether the server itself has answered. A network that wants a login first sends its own page in place of any other.
bool IsAnswered(const WebRequest& request);
// Why the request has failed, for the player to read. The log gets the exact reason.
std::string ExplainFailure(const WebRequest& request);
