/*
 * Keeps a list of the game's panels and answers questions from it. The getters go through
 * `FillOnce` before they read, so no caller has to run `Init` first. The answers are copies:
 * changing one leaves the catalogue as it was.
 */
#include "cards/doudizhu/KXDDZ_UIConfInfo.h"

namespace {

using Conf = KXDDZ_UIConfInfo;

// `m_sonPanel` is the sign that the catalogue is filled. `m_commonPanel` couldn't be, since `Init`
// leaves it empty.
void FillOnce() {
  if (Conf::m_sonPanel.empty()) Conf::Init();
}

Conf::Paths PathsOf(const Conf::Panels& panels) {
  Conf::Paths paths;
  for (const KXDDZ_SonPanelInfo& panel : panels) paths.push_back(panel.m_path);
  return paths;
}

}  // namespace

// Without a slash, `rfind` gives `npos`, and adding 1 wraps it to 0, so the whole path becomes the
// name. "a/b" gives "b".
KXDDZ_SonPanelInfo::KXDDZ_SonPanelInfo(std::string root, std::string anchor, std::string path)
    : KXDDZ_SonPanelInfo(root, anchor, path, path.substr(path.rfind('/') + 1)) {}

KXDDZ_SonPanelInfo::KXDDZ_SonPanelInfo(std::string root, std::string anchor, std::string path, std::string name)
    : m_uiRootPath(root), m_anchorName(anchor), m_path(path), m_name(name) {}

void KXDDZ_UIConfInfo::Init() {
  REPLACEABLE();
  // Emptied first, so that a second `Init` doesn't double the entries.
  m_sonPanel.clear();
  m_commonPanel.clear();
  m_commonClassNameSpace = "KXDDZ.Common";
  for (const std::string name :
       {"KXDDZ_GameBackPanel", "KXDDZ_GameStartPanel", "KXDDZ_GameBetPanel", "KXDDZ_GameTaskPanel",
        "KXDDZ_GamePlayPanel", "KXDDZ_RewardPoolPanel", "KXDDZ_GameResultPanel", "KXDDZ_GameTipsPanel",
        "KXDDZ_GameTipsPanel1", "KXDDZ_GameEffPanel", "KXDDZ_GameAnimPanel", "KXDDZ_GameMsgWaitPanel"}) {
    m_sonPanel.emplace_back(GAME_UIROOT_PATH, "Anchor", "KXDDZ/Game/ui/panel@/" + name);
  }
}

Conf::Panels KXDDZ_UIConfInfo::GetCommonPanel() {
  REPLACEABLE();
  FillOnce();
  return m_commonPanel;
}

Conf::Paths KXDDZ_UIConfInfo::GetCommonPathPanel() {
  REPLACEABLE();
  return PathsOf(GetCommonPanel());
}

Conf::Panels KXDDZ_UIConfInfo::GetSonPanel(const std::string& uiRoot) {
  REPLACEABLE(uiRoot);
  FillOnce();
  Panels panels = m_sonPanel;
  std::erase_if(panels, [&](const KXDDZ_SonPanelInfo& panel) { return panel.m_uiRootPath != uiRoot; });
  return panels;
}

Conf::Paths KXDDZ_UIConfInfo::GetSonPathPanel(const std::string& uiRoot) {
  REPLACEABLE(uiRoot);
  return PathsOf(GetSonPanel(uiRoot));
}

Conf::Paths KXDDZ_UIConfInfo::GetAllSonPathPanel() {
  REPLACEABLE();
  FillOnce();
  return PathsOf(m_sonPanel);
}

void KXDDZ_ConfGameData::Init() { REPLACEABLE(); }
