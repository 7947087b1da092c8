#pragma once

#include "net/DispatcherInitInfo.h"

class FactoryGlobalParams;

// Describes the signed channel to the web server, for the user of a scene's parameters.
DispatcherInitInfo DescribeWebChannel(const FactoryGlobalParams& params);
// The same, and makes its stages those of `HexUtil`.
DispatcherInitInfo OpenWebChannel(const FactoryGlobalParams& params);
