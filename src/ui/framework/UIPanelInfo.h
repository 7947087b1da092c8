#pragma once

#include <string>
#include <vector>

// Where the template of a panel on a canvas is, and how the canvas is sorted and scaled.
struct UIPanelInfo {
  std::string m_assetKey;
  int m_order = 0;
  int m_mask = 0;
  int m_match = -1;               // 0 follows the screen's width; 1 or none its height
  std::vector<int> m_resolution;  // the reference width and height, if it has its own

  UIPanelInfo(const std::string& assetKey, int order, int mask) : UIPanelInfo(assetKey, order, mask, -1) {}
  UIPanelInfo(const std::string& assetKey, int order, int mask, int match)
      : UIPanelInfo(assetKey, order, mask, match, {}) {}
  UIPanelInfo(const std::string& assetKey, int order, int mask, const std::vector<int>& resolution)
      : UIPanelInfo(assetKey, order, mask, -1, resolution) {}
  UIPanelInfo(const std::string& assetKey, int order, int mask, int match, const std::vector<int>& resolution)
      : m_assetKey(assetKey), m_order(order), m_mask(mask), m_match(match), m_resolution(resolution) {}
};
