#pragma once

#include <string>

// A child panel, and where it goes under a user-interface root.
struct ZQ_SonPanelInfo {
  std::string m_anchorName;
  std::string m_path;  // of its template
  std::string m_name;
  std::string m_uiRootPath;

  ZQ_SonPanelInfo() = default;
  ZQ_SonPanelInfo(const std::string& uiRootPath, const std::string& anchorName, const std::string& path,
                  const std::string& name)
      : m_anchorName(anchorName), m_path(path), m_name(name), m_uiRootPath(uiRootPath) {}
  // Named like the last segment of its path.
  ZQ_SonPanelInfo(const std::string& uiRootPath, const std::string& anchorName, const std::string& path)
      : ZQ_SonPanelInfo(uiRootPath, anchorName, path, path.substr(path.rfind('/') + 1)) {}
};
