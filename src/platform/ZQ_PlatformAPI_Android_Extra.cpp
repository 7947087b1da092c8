/*
 * Asks the host layer for the agent's id and falls back to `kDefaultAgentId` when the call throws.
 */
#include "platform/ZQ_PlatformAPI_Android_Extra.h"

#include "engine/core/Log.h"

int ZQ_PlatformAPI_Android_Extra::GetAgentId() {
  try {
    return Call<int>("GetAgentId");
  } catch (const std::exception&) {
    Log::Error("GetAgentIdFailed....");
    return kDefaultAgentId;
  }
}
