/*
 * Opens the three binary tables and links rows that refer to another table. Every table is opened
 * before `CacheTables` hands out the map, so a reference doesn't depend on the order of opening.
 */
#include "data/tables/Tables.h"

namespace {

constexpr const char* kFishTable = "FishConfig.TbFishBaseConfig";

}  // namespace

std::shared_ptr<TbFishComingConfig> TbFishComingConfig::Instance = std::make_shared<TbFishComingConfig>();
std::shared_ptr<TbDeviceInfo> TbDeviceInfo::Instance = std::make_shared<TbDeviceInfo>();

Tables::Tables(const TableLoader& idxLoader, const TableLoader& dataLoader) {
  TableMap tables;
  const auto open = [&]<class Table>(std::shared_ptr<Table>& table, const char* file, const char* referenceName) {
    table = Table::Instance = std::make_shared<Table>();
    table->Open(file, idxLoader, dataLoader);
    // The map holds weak pointers; the members keep the tables alive while it is in use.
    tables[referenceName] = table;
  };
  open(TbFishBaseConfig, "fishconfig_tbfishbaseconfig", kFishTable);
  open(TbFishComingConfig, "fishconfig_tbfishcomingconfig", "FishConfig.TbFishComingConfig");
  open(TbDeviceInfo, "mobiledevice_tbdeviceinfo", "MobileDevice.TbDeviceInfo");
  for (const auto& [name, table] : tables) table.lock()->CacheTables(tables);
}

void FishComingConfig::Resolve(const TableMap& tables) {
  // The cast is unchecked: it relies on `Tables` registering this name for that class.
  const auto fish = std::static_pointer_cast<TbFishBaseConfig>(tables.at(kFishTable).lock());
  ID_Ref = fish ? fish->GetOrDefault(ID) : nullptr;
}
