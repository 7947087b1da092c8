/*
 * Checks which lobby messages the scripts may consume and what happens when a script fails. The
 * fixture creates the bridge object and starts Lua, and the tests then initialise the mediator and
 * offer it messages by type.
 */
#include "app/CenterServerManage.h"
#include "engine/content/Content.h"
#include "engine/scene/GameObject.h"
#include "script/LuaManager.h"
#include "script/lobby/ZQ_LbLuaMainMediator.h"
#include "testing/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

class LobbyScripts : public EngineTest {
 protected:
  LobbyScripts() {
    // GetInstance finds this object by its name and adds the mediator to it.
    GameObject::Create("LuaBrige");
    LuaManager::GetInstance().InitLuaEnv();
  }

  static Value Run(const std::string& chunk) { return LuaManager::GetInstance().LuaEnv()->Compile(chunk)(); }
  static ZQ_LbLuaMainMediator& Bridge() { return *ZQ_LbLuaMainMediator::GetInstance(); }
  // The payload has a zero byte in the middle, so text cut off at the first zero would not match
  // in the claim below.
  static bool Offer(int type) { return Bridge().HandleNetMsg(type, {7, 0, 9}, 3, "key"); }
};

TEST_F(LobbyScripts, OurScriptsConsumeOnlyWhatIsClaimed) {
  CenterServerManage::m_fClientVersion = "2.1.0";
  CenterServerManage::m_iAgentID = 8;
  CenterServerManage::m_iCodeVersion = 15;
  LuaManager::GetInstance()
      .GetLuaTable("LuaUpdate/MainCode/ZQ_LbMainCommandBrige.lua")
      .GetFunction("Claim")(nullptr, 5, Run(R"(return function(bytes) return bytes == "\7\0\9" end)"));
  // The claim exists already, but the mediator hasn't looked up the script's functions yet.
  EXPECT_FALSE(Offer(5));
  Bridge().InitLuaMainMediator();
  EXPECT_EQ(Bridge().luaTable.Get("build"), Value("2.1.0_8_1_15"));
  EXPECT_TRUE(Offer(5));
  EXPECT_FALSE(Offer(8) || Bridge().HandleInsideMsg("any", {}) || Bridge().CheckIsLuaInfull(1));
}

TEST_F(LobbyScripts, TheCommandScriptHasTheSecondLookAndMayFail) {
  Content::Add("ZQ_LbLuaCommandBrige_bytes", R"(
    refreshes = 0
    return {
      OnReflashInfullState = function() refreshes = refreshes + 1 end,
      HandleNetMsg = function(_, type) return type == 8 or error("no such reply") end,
    })");
  Bridge().InitLuaMainMediator();
  // The second call must return early, or `refreshes` would be 2.
  Bridge().InitLuaMainMediator();
  EXPECT_EQ(Run("return refreshes"), Value(1));
  EXPECT_TRUE(Offer(8));
  // The script raises an error for type 9, which is logged and counts as declining.
  EXPECT_FALSE(Offer(9));
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("no such reply")));
}

TEST_F(LobbyScripts, BrokenScriptsDeclineEverything) {
  for (const char* script :
       {"ZQ_LbMainCommandBrige_bytes", "ZQ_LbLuaMainMediator_bytes", "ZQ_LbLuaCommandBrige_bytes"}) {
    Content::Add(script, "error('broken')");
  }
  Bridge().InitLuaMainMediator();
  Bridge().OpenArtifact();
  EXPECT_FALSE(Offer(8));
  // One error for each script: neither the panel call nor the offer adds another.
  EXPECT_EQ(TakeErrors().size(), 3u);
}

}  // namespace
