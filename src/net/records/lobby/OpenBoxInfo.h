#pragma once

#include <vector>

// The JSON of reply 830: what was in the boxes, an id for each count.
struct OpenBoxInfo {
  struct ConfigInfo {
    int boxId = 0;  // of a prop box, the one that was opened
  };

  ConfigInfo config;
  std::vector<int> propIds;
  std::vector<int> propNums;
};
