#pragma once

#include "data/tables/TbFishBaseConfig.h"

class TbFishComingConfig : public BinaryTable<int, FishComingConfig> {
 public:
  static std::shared_ptr<TbFishComingConfig> Instance;
};

// By the name of the graphics chip.
class TbDeviceInfo : public BinaryTable<std::string, DeviceInfo> {
 public:
  static std::shared_ptr<TbDeviceInfo> Instance;
};

// Opens all binary tables and makes each the `Instance` of its class, which outlasts the container.
class Tables {
 public:
  std::shared_ptr<::TbFishBaseConfig> TbFishBaseConfig;
  std::shared_ptr<::TbFishComingConfig> TbFishComingConfig;
  std::shared_ptr<::TbDeviceInfo> TbDeviceInfo;

  Tables(const TableLoader& idxLoader, const TableLoader& dataLoader);
};
