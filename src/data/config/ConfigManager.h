#pragma once

#include <memory>
#include <string>
#include <vector>

#include "data/tables/ByteBuf.h"
#include "engine/core/OrderedMap.h"
#include "engine/core/Value.h"

class FishMetaInfo;
class IFishEntity;
class Tables;
struct FishLobbyInfoDef;
struct PVERoomInfo;
struct ZQ_ConfGameData;

// Opens the binary tables when it is created, and reads all other configuration once the login asks for it.
class ConfigManager {
 public:
  using ServerLists = OrderedMap<int, std::vector<std::shared_ptr<FishLobbyInfoDef>>>;

  bool m_bLoadAllConf = false;
  std::shared_ptr<ZQ_ConfGameData> confData;

  // The lobby fills these from its server's replies.
  ServerLists m_mapFishLobbyInfo;        // by room type
  ServerLists m_mapFishLobbyChooseInfo;  // by room type, for the rooms with a choice of table
  ServerLists m_mapSmallGameInfo;        // by game id
  std::vector<std::shared_ptr<PVERoomInfo>> pveRooms;

  ConfigManager();
  ~ConfigManager();
  // Null, with an error in the log, while there is none.
  static ConfigManager* Instance();
  static bool Exists() { return instance_; }

  void OnCreate(const Value& createParam);
  void OnUpdate() {}
  void OnDestroy();

  // A text, table or profile that fails is logged and costs only itself, so this always answers true.
  bool LoadConfig();
  std::vector<std::string> GetConfList(const std::string& module) const;

  // Both throw when the asset is missing.
  static ByteBuf LoadIdxByteBuf(const std::string& file);
  static ByteBuf LoadDataByteBuf(const std::string& file);

  void InitAttributeCacheDict();
  // Both give null for a fish without a class of its own.
  const FishMetaInfo* GetFishClassTypeByID(int fishID) const;
  std::shared_ptr<IFishEntity> GetFishBaseByType(int fishType) const;

 private:
  static void LoadTabTables();
  static void FillProfiles(ZQ_ConfGameData& data);

  static inline ConfigManager* instance_ = nullptr;
  std::shared_ptr<Tables> _configTables;
  OrderedMap<int, const FishMetaInfo*> _idMapCustomFishBaseDic;
};
