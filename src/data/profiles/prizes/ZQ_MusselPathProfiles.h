#pragma once

#include "data/tables/TConfigList.h"

struct ZQ_ConfigMusselPathItem : ConfigRowAutoParse {
  int launchIndex = 0;
  int shellIndex = 0;
  std::vector<int> pearlBigNum;  // what the pearl counts must begin with
  std::vector<int> pathIds;
};

struct ZQ_ConfigMusselPointItem : ConfigRowAutoParse {
  int type = 0;
  int index = 0;
  float speedX = 0;
  float speedY = 0;
};

// The paths along which the pearls of the mussel's bonus game roll.
class ZQ_MusselPathProfiles : public TConfigList<ZQ_ConfigMusselPathItem> {
 public:
  static inline Records<ZQ_ConfigMusselPathItem> mPathInfos;

  // The points of the first path that fits; an unknown point is null.
  static std::optional<Records<ZQ_ConfigMusselPointItem>> GetPathPointInfoList(int launchIndex, int shellIndex,
                                                                               const std::vector<int>& pearlTouchNum);

 protected:
  void LoadContentEnd() override;
};

// The points of those paths.
class ZQ_MusselPointProfiles : public TConfigList<ZQ_ConfigMusselPointItem> {
 public:
  static inline RecordMap<int, ZQ_ConfigMusselPointItem> mPointInfoDic;

  static std::shared_ptr<ZQ_ConfigMusselPointItem> GetItem(int id);

 protected:
  void LoadContentEnd() override;
};
