#pragma once

#include <string>

class WebRequest;

// Why the request has failed, for the player to read. The log gets the exact reason.
std::string ExplainFailure(const WebRequest& request);
