#pragma once

#include "net/DispatcherInitInfo.h"

class FactoryGlobalParams;

// Describes a scene's signed channel to the web server, and makes its stages those of `HexUtil`.
DispatcherInitInfo OpenWebChannel(const FactoryGlobalParams& params);
