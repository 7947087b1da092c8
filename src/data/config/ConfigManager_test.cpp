/*
 * Checks configuration loading as a whole: the real content has to load and its parts have to
 * agree, while damaged or misspelt input must be reported without stopping the rest. Each test
 * gets a fresh manager from the fixture. Tests that replace content do so before Load, because
 * OnCreate reads the tables and LoadConfig the texts. The last two tests need no load and try the
 * module lists and the JSON helper directly.
 */
#include "data/config/ConfigManager.h"

#include "data/config/JsonUtil.h"
#include "data/config/ModuleConfigReader.h"
#include "data/config/ZQ_GameExtraConfig.h"
#include "data/global/RoomTypes.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/tables/Tables.h"
#include "data/tables/ZQ_AchievementProfiles.h"
#include "engine/content/Content.h"
#include "engine/content/TextAsset.h"
#include "testing/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsSupersetOf;

class Configuration : public EngineTest {
 protected:
  void Load() {
    manager.OnCreate({});
    EXPECT_TRUE(manager.LoadConfig());
  }

  ConfigManager manager;
};

TEST_F(Configuration, OurContentLoadsOnceAndAgreesWithItself) {
  Load();
  const auto first = manager.confData;
  manager.LoadConfig();
  // The same pointer proves that the second call returned early and didn't build a new container.
  EXPECT_EQ(manager.confData, first);

  EXPECT_TRUE(ZQ_RoomProfiles::IsOpen(5) && ZQ_RoomProfiles::IsRecommend(5));
  const ModuleConfigReader modules(LoadAsset<TextAsset>("moduleConfig_json")->text);
  for (const auto& [type, room] : ZQ_RoomProfiles::m_dicRoomAttri) {
    // GetRoomModule throws for a type that it doesn't know, so an open room without a module entry
    // fails here as well.
    if (room->m_isOpen) EXPECT_EQ(modules.GetRoomModule(type).RoomType, type);
    for (const auto& list : {room->m_listNormalFishId, room->m_listAwardFishID, room->m_listSpeFishId}) {
      for (const int fish : list) EXPECT_NE(TbFishBaseConfig::Instance->GetFishName(fish, type), "");
    }
    if (type == ROOM_PARTY || type == ROOM_MACHINE) {
      EXPECT_THAT(room->m_listSpeFishId, IsSupersetOf(room->m_listFloatFishId)) << "the pay table has no bosses";
    }
  }
  // With an empty list the loop below would pass without checking anything.
  ASSERT_FALSE(ZQ_GameExtraConfig::Instance()->ShowComingFishId.ID.empty());
  for (const int fish : ZQ_GameExtraConfig::Instance()->ShowComingFishId.ID) {
    EXPECT_TRUE(TbFishBaseConfig::Instance->ContainsKey(fish));
    EXPECT_FALSE(TbFishComingConfig::Instance->ContainsKey(fish)) << "it would get two banners";
  }
  // Compares the reference with the base table's own row 50, so it fails if references between
  // tables are left unresolved.
  EXPECT_EQ(TbFishComingConfig::Instance->Get(50)->ID_Ref, TbFishBaseConfig::Instance->Get(50));
  EXPECT_EQ(TbDeviceInfo::Instance->Get("Mali-G52")->ToString(), "{ GpuType:Mali-G52,Performance:Middle,Level:3,}");
  EXPECT_GT(ZQ_AchievementStepInfoProfiles::GetStepNum(), 0);
}

TEST_F(Configuration, ABrokenTextOrTableCostsOnlyItself) {
  // The JSON ends after a colon, where a value has to follow.
  Content::Add("gameExtraConfig_json", "{\"ExMaConfig\":");
  Content::Add("GameConfig_ByteIndex_fishconfig_tbfishbaseconfig", "\x05\x01\x02");
  Load();
  // ElementsAre fixes the number and the order of the errors: the table fails in OnCreate, before
  // LoadConfig gets to the text.
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("tbfishbaseconfig"), HasSubstr("gameExtraConfig_json")));
  // The broken table is still there but has no rows, and the broken text leaves its fields at
  // their defaults.
  EXPECT_TRUE(TbFishBaseConfig::Instance->DataList().empty());
  EXPECT_FALSE(TbDeviceInfo::Instance->DataList().empty());
  EXPECT_EQ(ZQ_GameExtraConfig::Instance()->FishWaveConfig.duration, 0);
  EXPECT_TRUE(ZQ_RoomProfiles::IsOpen(5));
}

TEST_F(Configuration, AMisspeltKeyAndATextInPlaceOfANumberAreNamed) {
  // One line has a key that the game doesn't read, the other a value that doesn't parse as a
  // number. Neither gets marked as used, so both are expected in the form that
  // IniTable::UnusedLines gives.
  Content::Add("shopInfo_xml", "[sys_buy_1]\ngoods_id=310\nbuy_prise=7\nbuy_group_num=one\n");
  Load();
  EXPECT_TRUE(Logged("shopInfo_xml: the game can't use [sys_buy_1] buy_prise=7"));
  EXPECT_TRUE(Logged("shopInfo_xml: the game can't use [sys_buy_1] buy_group_num=one"));
}

TEST_F(Configuration, ModuleListsReportWhatIsWrong) {
  EXPECT_ANY_THROW(ModuleConfigReader("{"));
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("module json 解析失败")));
  EXPECT_THROW(ModuleConfigReader("{}").GetRoomModule(3), std::invalid_argument);
}

TEST_F(Configuration, TheJsonParserCanBeSwapped) {
  const RoomModule module{5, {"a"}};
  // Without a parser set, serializing still has to work and spreads over several lines. The
  // engine's parser writes the same object on one line, which is then read back.
  JsonUtil::SetJsonParser(nullptr);
  EXPECT_THAT(JsonUtil::SerializeObject(module), HasSubstr("\n"));
  JsonUtil::SetJsonParser(std::make_shared<JsonParser_EngineJson>());
  const std::string line = JsonUtil::SerializeObject(module);
  EXPECT_THAT(line, Not(HasSubstr("\n")));
  EXPECT_THAT(JsonUtil::DeserializeObject<RoomModule>(line).DependenceModule, ElementsAre("a"));
}

}  // namespace
