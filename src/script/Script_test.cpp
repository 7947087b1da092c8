/*
 * Tests how native code and the game's scripts work together: module loading, tables bound to
 * components, parameters, calls by name and events. The fixture starts the Lua environment for
 * each test and preloads a `Probe` module whose life functions append to the global `calls`. Tests
 * then drive objects or the manager, and compare that record, values returned by script chunks, or
 * the errors taken from the log.
 */
#include "data/config/ConfigManager.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "script/LuaExtensions.h"
#include "script/LuaManager.h"
#include "script/LuaMonoBehaviour.h"
#include "script/LuaTableRef.h"
#include "testing/EngineTest.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;

// `package.preload` lets `require` find `Probe` without a content package. Each of its seven life
// functions records the object's name and its own, such as "a.Init". That works even in `Init`,
// because `gameObject` is put into the table before `Init` is called. `Twice` takes no table and
// serves the calls by name.
class GameScripts : public EngineTest {
 protected:
  GameScripts() {
    lua.InitLuaEnv();
    Run(R"(
      calls = {}
      package.preload.Probe = function()
        local Probe = class("Probe")
        for _, name in ipairs{"Init", "OnEnable", "Start", "Update", "LateUpdate", "OnDisable", "OnDestroy"} do
          Probe[name] = function(self) calls[#calls + 1] = self.gameObject.name .. "." .. name end
        end
        function Probe.Twice(number) return 2 * number end
        return Probe
      end)");
  }

  // Compiles the chunk and runs it at once; what the chunk returns is the result.
  Value Run(const std::string& chunk) { return lua.LuaEnv()->Compile(chunk)(); }
  std::string Calls() { return Run("return table.concat(calls, ' ')").As<std::string>(); }

  // On an inactive object, so that it hasn't woken.
  static Ref<LuaMonoBehaviour> Probe(const std::string& name) {
    const Ref<GameObject> object = GameObject::Create(name);
    // The object sleeps until a test activates it, which leaves time to set `code` and the
    // parameters that `Awake` uses.
    object->SetActive(false);
    const Ref<LuaMonoBehaviour> probe = object->Add<LuaMonoBehaviour>();
    probe->code = std::make_shared<TextAsset>();
    probe->code->name = "Probe";
    return probe;
  }

  LuaManager& lua = LuaManager::GetInstance();
};

TEST_F(GameScripts, ModulesAreFoundByTheirFileName) {
  // Both spellings must give the same shared table, not two copies of the module.
  EXPECT_EQ(lua.GetLuaTable("EventSystem.lua.txt"), lua.GetLuaTable("EventSystem"));
  for (const char* name : {"A/B/EventSystem.lua", "EventSystem_bytes", "EventSystem.Other"}) {
    EXPECT_TRUE(LuaManager::LuaLoaderFunc(name)) << name;
  }
  // Pasted into a chunk as text, this name would close its string and run `os.exit`. It has to
  // reach the loader whole, as the name of a module that doesn't exist, and the logged error shows
  // it unchanged.
  EXPECT_THROW(lua.GetLuaTable("x' .. os.exit(1) .. '"), LuaError);
  EXPECT_THAT(TakeErrors(), Contains("MyLuaLoader Error:x' .. os.exit(1) .. '"));
}

TEST_F(GameScripts, NilForASharedObjectIsAnErrorThatNamesTheMethod) {
  for (const auto& [method, call] : {
           std::pair{"RegisterDefaultHandleMsgDispatcher", "InsideMsgUtil.RegisterDefaultHandleMsgDispatcher(nil)"},
           {"FollowWith", "TaskChain():StartWith(SimpleMethod(print)):FollowWith(nil)"},
           {"AddToCategory",
            "local c = GameObject.Create('a'):AddComponent('AudioController')\n"
            "c:AddToCategory(c:NewCategory('b'), nil)"},
       }) {
    const auto run = [this, chunk = call] { Run(chunk); };
    // The message has to contain the method's name, so that a script's author can tell which call
    // got the nil.
    EXPECT_THAT(run, testing::ThrowsMessage<LuaError>(HasSubstr(method)));
  }
}

TEST_F(GameScripts, ReadTheRowsOfTablesWhoseBaseIsATemplate) {
  ConfigManager config;
  config.OnCreate({});
  EXPECT_EQ(Run("return TbDeviceInfo.Instance:Get('Mali-G52').Level"), Value(3));
  // Script lists count from 1, so this compares the first row's ID with the first index.
  EXPECT_EQ(Run("local fish = TbFishBaseConfig.Instance; return fish:DataList()[1].ID == fish:Indexes()[1]"),
            Value(true));
}

TEST_F(GameScripts, AFeatureOfTheRoomsThatFailsCostsOnlyItself) {
  // The four features fail in different places: `Broken` while loading, `Shapeless` when its
  // boolean is indexed, `Helpless` inside its handler. `Fine` comes last, so `isSeated` is set
  // only if the three failures before it didn't stop the round.
  EXPECT_EQ(Run(R"(
    package.loaded.FeatureNames = { seat = { "Broken", "Shapeless", "Helpless", "Fine" } }
    package.preload.Broken = function() error "it can't be loaded" end
    package.preload.Shapeless = function() return true end
    package.preload.Helpless = function() return { SitDown = function() error "nobody sits here" end } end
    package.preload.Fine = function() return { SitDown = function() isSeated = true end } end
    require("RoomFeatures").Tell "SitDown"
    return isSeated)"),
            Value(true));
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("it can't be loaded"), HasSubstr("index a boolean"),
                                        HasSubstr("nobody sits here")));
}

TEST_F(GameScripts, AnOptionalMethodMayLackItsModuleButNotHaveABrokenOne) {
  EXPECT_FALSE(LuaExtensions::FindLuaMethod("Missing", "Dispatch"));
  EXPECT_THAT(TakeErrors(), Contains("MyLuaLoader Error:Missing"));
  EXPECT_FALSE(LuaExtensions::FindLuaMethod("Missing", "Dispatch")) << "and logs nothing more";

  Run("package.preload.Broken = function() error 'broken' end");
  // A module that exists but fails to load throws, while a missing one gives an empty result.
  EXPECT_THROW(LuaExtensions::FindLuaMethod("Broken", "Dispatch"), LuaError);
}

TEST_F(GameScripts, EachNewTableIsAnObjectOfItsOwn) {
  // `GetLuaTable` would give the same shared table twice; `NewLuaTable` must not.
  EXPECT_NE(lua.NewLuaTable("Probe"), lua.NewLuaTable("Probe"));
  EXPECT_FALSE(lua.NewLuaTable("Missing"));
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("Missing")));
}

TEST_F(GameScripts, AComponentPassesItsLifeOnToItsTable) {
  const Ref<GameObject> object = Probe("a")->gameObject;
  object->SetActive(true);
  RunFrames();
  object->Destroy();
  RunFrames();
  // Activation brings `Init` before `OnEnable`, since the table is bound in `Awake`. `Start` and
  // the updates follow in the first frame, and the frame after `Destroy` adds no further update.
  EXPECT_EQ(Calls(), "a.Init a.OnEnable a.Start a.Update a.LateUpdate a.OnDisable a.OnDestroy");
}

TEST_F(GameScripts, TheFirstFieldThatIsSetMakesAParameter) {
  const Ref<LuaMonoBehaviour> probe = Probe("a");
  const Ref<LuaMonoBehaviour> other = Probe("b");
  // The order of the entries matters. "unbound" is read while `other` has no table, so it becomes
  // nil. "list" then binds `other` to the shared `Probe` table, and its objects win over the
  // `intValue` of 1. "bound" finds that table afterwards, and wins over its `floatValue`.
  probe->parameters = {{.key = "unbound", .value = other},
                       {.key = "list", .intValue = 1, .arrayObjects = {other, nullptr, other->gameObject}},
                       {.key = "bound", .value = other, .floatValue = 1},
                       {.key = "number", .floatValue = 0.5, .intValue = 1},
                       {.key = "flag", .boolValue = -1, .enumValue = 3},
                       {.key = "choice", .enumValue = 3},
                       {.key = "color", .valueObject = Color{0, 1, 0}}};
  probe->gameObject->SetActive(true);
  lua.LuaEnv()->Globals().Set("a", probe->LuaTable());
  // The null entry keeps its place, so the plain object is item 3. In "number" 0.5 wins over 1,
  // and in "flag" the -1 means a set false, which wins over the enum value 3.
  Run(R"(assert(a.unbound == nil and a.bound == require("Probe") and a.list[1] == a.bound and a.list[3].name == "b")
         assert(a.number == 0.5 and a.flag == false and a.choice == 3 and a.color.g == 1 and a.this:Name() == "a"))");
}

TEST_F(GameScripts, AParametersListClosesItsGaps) {
  const Ref<Object> a = GameObject::Create("a");
  const Ref<Object> b = GameObject::Create("b");
  LuaParam parameter{.arraySize = 4, .arrayObjects = {a, nullptr, b}};
  // The size drops from 4 to 3, the gap between `a` and `b` is closed, and one null pads the list
  // to 3.
  parameter.DecObject();
  EXPECT_THAT(parameter.arrayObjects, ElementsAre(a.Get(), b.Get(), nullptr));
}

TEST_F(GameScripts, AMissingFunctionStaysMissingUntilTheEnvironmentGoes) {
  EXPECT_EQ(LuaExtensions::InvokeLua<int>("Probe", "Twice", 4), 8);
  EXPECT_EQ(LuaExtensions::InvokeLua<int>("", "Late"), 0);
  Run("function Late() return 1 end");
  // The first failed lookup is remembered, so defining `Late` afterwards changes nothing in this
  // environment, and the error is logged again.
  EXPECT_EQ(LuaExtensions::InvokeLua<int>("", "Late"), 0);
  EXPECT_THAT(TakeErrors(), ElementsAre("Lua method not found:Late", "Lua method not found:Late"));

  Probe("a")->gameObject->SetActive(true);
  lua.DisposeLuaEnv();
  // The component still has its bound functions while the environment is gone; running a frame
  // must get by without them.
  RunFrames();
  EXPECT_EQ(LuaExtensions::InvokeLua<int>("Probe", "Twice", 4), 0);
  lua.InitLuaEnv();
  Run("function Late() return 2 end");
  // A new environment looks the name up afresh and finds the new `Late`.
  EXPECT_EQ(LuaExtensions::InvokeLua<int>("", "Late"), 2);
}

TEST_F(GameScripts, TheFirstTableOfAHolderStays) {
  const Ref<LuaTableRef> holder = GameObject::Create("holder")->Add<LuaTableRef>();
  const LuaTable first = lua.NewLuaTable("Probe");
  holder->SetLuaTableRef(first);
  holder->SetLuaTableRef(lua.NewLuaTable("Probe"));
  // The second call is refused with an error, and the holder keeps the table it had.
  EXPECT_EQ(holder->LuaTable(), first);
  EXPECT_THAT(TakeErrors(), ElementsAre("LuaTableRef 已有引用!"));
}

TEST_F(GameScripts, EventsReachTheScriptsOfEachEnvironment) {
  // Each round initialises the environment again and registers its listeners anew. The differing
  // numbers, 7 and then 8, keep a value heard in the first round from passing for the second.
  for (const int fish : {7, 8}) {
    lua.InitLuaEnv();
    Run("EventSystem.AddListener('CreateFishEvent', function(event) heard = event.FishID end)");
    EventUtils::AddListener<EventTypes::CreateFishEvent>([](const auto&) {});
    EventUtils::Dispatch(EventTypes::CreateFishEvent{.FishID = fish});
    EXPECT_EQ(Run("return heard"), Value(fish));
  }
  EXPECT_EQ(Run("return EventSystem.NativeEventCount('CreateFishEvent')"), Value(2));
}

}  // namespace
