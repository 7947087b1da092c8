/*
 * Checks how the run configuration turns settings and preferences into web addresses and switches.
 * The fixture supplies three server addresses, and Urls reads the configuration afresh each time,
 * past the guard of LoadFile.
 */
#include "app/CenterServerManage.h"

#include "app/GlobalData.h"
#include "engine/host/Preferences.h"
#include "engine/host/Settings.h"
#include "testing/EngineTest.h"

namespace {

class RunConfiguration : public EngineTest {
 protected:
  RunConfiguration() {
    // The outer spaces check the trimming, and the host data.three checks that GetWebMainUrl
    // doesn't cut at the host's name.
    Settings::Set("server_urls", " http://one|http://two|https://data.three ");
    Settings::Set("test_web_url", "http://test");
  }

  static void Set(const std::string& key, const std::string& value) {
    Settings::Set("agent.txt", "run_type", key, value);
  }
  static std::string Urls() {
    CenterServerManage::ReadFromNewConf();
    return fmt::format("{} {} {}", CenterServerManage::ServerUrl, CenterServerManage::GetWebMainUrl(),
                       CenterServerManage::GetSuperTaskUrl());
  }
};

TEST_F(RunConfiguration, TheRunTypeChoosesTheWebServer) {
  // Before the test sets a run type, the third address is in use, which is the release one.
  EXPECT_EQ(Urls(), "https://data.three https://data.three https://data.three/data/ventil/supertask/");
  Set("mb_run_type", "1");
  EXPECT_EQ(Urls(), "http://one/ventil http://one/ventil http://one/ventil/supertask/");
  Preferences::SetInt("env_run_type", 1);
  // mb_run_type is still 1 here, so this shows that the preference wins over the file.
  EXPECT_EQ(Urls(), "http://test http://test http://test/supertask/");
  // The value 0 leads from the separate test address to the second address of the list.
  Preferences::SetInt("enableTest2", 0);
  EXPECT_EQ(Urls(), "http://two http://two http://two/data/ventil/supertask/");
}

TEST_F(RunConfiguration, ARunTypeWithoutAnAddressIsAnErrorAndLeavesTheUrlsEmpty) {
  for (const char* runType : {"0", "4"}) {
    Set("mb_run_type", runType);
    // Three empty addresses joined by two spaces.
    EXPECT_EQ(Urls(), "  ");
    EXPECT_EQ(TakeErrors().size(), 1u);
    EXPECT_EQ(CenterServerManage::GetWebUrlByKey("help", "fallback"), "");
  }
}

TEST_F(RunConfiguration, IsReadOnceWithItsDefaults) {
  Set("agent_id", "235");
  Set("same_sdk_agent", "506");
  Set("need_net_res", "0");
  Settings::Set("agent.txt", "test_user_info3", "user_id", "12");
  Settings::Set("net.cf", "web_url_3", "help", "http://help");
  CenterServerManage::LoadFile();
  // Changed after the first load, so the 235 expected below proves that the second LoadFile reads
  // nothing.
  Set("agent_id", "1");
  CenterServerManage::LoadFile();

  EXPECT_EQ(CenterServerManage::m_iAgentID, 235);
  EXPECT_EQ(CenterServerManage::m_iUserId, 12);
  EXPECT_EQ(CenterServerManage::m_iEntityType, 4);
  EXPECT_FALSE(GlobalData::needNetRes());
  EXPECT_TRUE(CenterServerManage::IsSameSdk(506));
  // 203 is among the sharing agents, but same_sdk_agent names 506.
  EXPECT_FALSE(CenterServerManage::IsSameSdk(203));
  // Agent 235 gets the single Fennic text instead of the usual two.
  EXPECT_THAT(CenterServerManage::m_listPublicationDescription, testing::ElementsAre(testing::HasSubstr("适度游戏")));
  EXPECT_EQ(CenterServerManage::GetWebUrlByKey("help", "fallback"), "http://help");
  EXPECT_EQ(CenterServerManage::GetWebUrlByKey("other", "fallback"), "fallback");
}

}  // namespace
