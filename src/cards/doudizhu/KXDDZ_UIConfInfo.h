#pragma once

#include <string>
#include <vector>

// Where a panel belongs: its interface, its anchor there, and its template.
struct KXDDZ_SonPanelInfo {
  std::string m_uiRootPath;
  std::string m_anchorName;
  std::string m_path;
  std::string m_name;

  // Its name is the end of the path.
  KXDDZ_SonPanelInfo(std::string root, std::string anchor, std::string path);
  KXDDZ_SonPanelInfo(std::string root, std::string anchor, std::string path, std::string name);
};

// The catalogue of the game's panels, for scripts. It fills itself at the first question.
class KXDDZ_UIConfInfo {
 public:
  using Panels = std::vector<KXDDZ_SonPanelInfo>;
  using Paths = std::vector<std::string>;

  static inline const std::string LOADING_UIROOT_PATH = "KXDDZ/prefab/UILoadRoot";
  static inline const std::string GAME_UIROOT_PATH = "KXDDZ/Game/ui/root/GameUI";
  static inline Panels m_sonPanel;
  static inline Panels m_commonPanel;
  static inline std::string m_commonClassNameSpace;

  static void Init();
  static Panels GetCommonPanel();
  static Paths GetCommonPathPanel();
  static Panels GetSonPanel(const std::string& uiRoot);
  static Paths GetSonPathPanel(const std::string& uiRoot);
  static Paths GetAllSonPathPanel();
};

// The game has no tables of its own; a script may load some here.
class KXDDZ_ConfGameData {
 public:
  static void Init();
};
