#include "engine/content/Content.h"
#include "engine/core/Strings.h"
#include "engine/reflect/ClassInfo.h"
#include "testing/bench/Comparison.h"
#include "testing/bench/PlayedGame.h"
#include "ui/framework/BasePanel.h"

namespace {

// A panel is made, started and shown within its first frame; those of the home screen exist already.
constexpr const char* kOpenEach = R"lua(
  require("steps").guest()
  local lobby = ZQ_LbMainMediator.Instance()
  for name in names:gmatch "%S+" do
    if not lobby.m_anchor:Root():FindDeep(name) then
      local object
      watch(function()
        object = lobby:LoadPanel(name .. "_prefab", name, lobby.m_centerAnchor)
        local panel = object:AddComponent(name)
        panel:Start()
        panel:Show()
      end, 10)
      object:Destroy()
    end
  end
)lua";

// Every panel of the lobby's folders that has a template of its name.
std::vector<std::string> LobbyPanels() {
  std::vector<std::string> names;
  for (const ClassInfo* info : ClassInfo::All()) {
    const bool isLobbyPanel = std::string_view(info->folder).starts_with("lobby/") && info->IsA(typeid(BasePanel));
    if (isLobbyPanel && Content::Has(fmt::format("{}_prefab", info->name))) names.push_back(info->name);
  }
  if (names.empty()) throw std::runtime_error("no panel of the lobby was found");
  return names;
}

Measure SlowestFirstOpening() {
  return SlowestFrame(fmt::format("local names = '{}'{}", str::Join(LobbyPanels(), " "), kOpenEach))();
}

const Comparison kSlowest("the slowest frame of a lobby panel's first opening, not drawn", 1, SlowestFirstOpening,
                          Budget(0.033));

}  // namespace
