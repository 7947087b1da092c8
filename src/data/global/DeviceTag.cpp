#include "data/global/DeviceTag.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/host/SystemInfo.h"

std::string DeviceTag() { return ZQ_GlobalData::VERSTR + str::Sub(SystemInfo::DeviceModel(), 0, 18); }
