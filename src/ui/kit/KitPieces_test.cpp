/*
 * Exercises the small helpers of the kit, together with the room entry check, the form rules and
 * the quality manager they lean on. The tests set up their input in globals, in added content or
 * in a local ConfigManager, call the helper, and compare results and logged errors. Expected
 * errors are taken out with TakeErrors and matched in order. Many tests walk through one changing
 * state, so their steps depend on those before them and can't be reordered.
 */
#include "ui/kit/KitPieces_test.h"

#include "app/util/TimeUtil.h"
#include "data/FishLobbyInfoDef.h"
#include "data/config/ConfigManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/content/Content.h"
#include "engine/draw/Camera.h"
#include "engine/host/Device.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIAtlas.h"
#include "engine/widgets/UIPanel.h"
#include "lobby/rooms/ZQ_EnterRoomUtil.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "testing/UiTest.h"
#include "ui/forms/ZQ_RegexHelper.h"
#include "ui/kit/QualityListener.h"
#include "ui/kit/ZQ_AnimatorUtil.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using Rules = ZQ_RegexHelper;
using enum QualityLevel;

// Builds the clips, servers and clock that several tests share.
class KitPieces : public UiTest {
 protected:
  static std::shared_ptr<Clip> ClipOf(const std::string& name, float length) {
    const auto clip = std::make_shared<Clip>();
    clip->name = name;
    clip->length = length;
    return clip;
  }

  // The hours are the server's opening time; `enabled` goes to sChecked, where 0 keeps the server
  // shut at every hour.
  static std::shared_ptr<FishLobbyInfoDef> Server(int from, int to, int16_t enabled = 1) {
    return std::make_shared<FishLobbyInfoDef>(
        FishLobbyInfoDef{.sChecked = enabled, .iBegineTime = from, .iEndTime = to});
  }
  // Only the hour varies and the day stays fixed, so opening hours can be tested without the real
  // clock.
  static void SetServerHour(int hour) {
    TimeUtil::serverRealTimeStamp(TimeUtil::DateTimeToTimeStamp({2025, 1, 1, hour}));
  }
};

// For a nickname, code 1 covers both the too short and the too long, and 2 a name of plain
// letters. For an ID number, 1 is a bad date (month 13), 2 an unknown region (92), and 3 a wrong
// check digit or a digit of full width. The final X may be in either case.
TEST_F(KitPieces, InputRules) {
  const struct {
    int (*verify)(const std::string&);
    const char* text;
    int code;
  } cases[] = {
      {Rules::VerifyNickname, "捕鱼ab", 0},
      {Rules::VerifyNickname, "捕鱼", 1},
      {Rules::VerifyNickname, "捕鱼abcdefghi", 1},
      {Rules::VerifyNickname, "abcdef", 2},
      {Rules::VerifyPassword, "abc123", 0},
      {Rules::VerifyPassword, "abcdef", 1},
      {Rules::VerifyPassword, "abcdefgh123", 1},
      {Rules::VerifyVoskPassword, "abcdefgh123", 0},
      {Rules::VerifyVoskAccount, "abc_123", 1},
      {Rules::VerifyForgetAccount, "abc_123", 0},
      {Rules::VerifySmsCode, "12345", 0},
      {Rules::VerifySmsCode, "123", 1},
      {Rules::VerifyIDNumber, "11010519491231002X", 0},
      {Rules::VerifyIDNumber, "11010519491231002x", 0},
      {Rules::VerifyIDNumber, "11010519491331002X", 1},
      {Rules::VerifyIDNumber, "92010519491231002X", 2},
      {Rules::VerifyIDNumber, "110105194912310021", 3},
      {Rules::VerifyIDNumber, "11０10519491231002X", 3},
  };
  // The text is added to the failure message, since the cases share one line.
  for (const auto& [verify, text, code] : cases) EXPECT_EQ(verify(text), code) << text;
  // An empty string means accepted; the country code and the line break don't count against the
  // number.
  EXPECT_EQ(Rules::CheckPhoneNumber("+8613800138000\n"), "");
  EXPECT_EQ(Rules::CheckPhoneNumber("1380013800"), "请输入有效手机号！");
  EXPECT_EQ(Rules::GetLength("a?鱼"), 5);
  // The tab, the ampersand and the full-width space go as well as the plain one.
  EXPECT_EQ(Rules::deleteBlank(" a\t&鱼　"), "a鱼");
}

// Of twelve names in one string the tenth is the last kept. A tourist name must match as a whole,
// so a trailing space spoils it.
TEST_F(KitPieces, TouristNames) {
  std::string twelve;
  for (int i = 1; i <= 12; ++i) twelve += fmt::format("qp_{} ", i);
  EXPECT_EQ(Rules::CheckTouristAccount(twelve).back(), "qp_10");
  EXPECT_TRUE(Rules::JudgeIsTouristEx("qp_12"));
  EXPECT_FALSE(Rules::JudgeIsTouristEx("qp_12 "));
}

TEST_F(KitPieces, AnIconComesFromTheLocalAtlasBeforeTheDownloadedOne) {
  const auto add = [](const std::string& key, std::initializer_list<int> guns) {
    std::string sprites;
    // Every sprite starts with a comma; substr(1) below drops the first, so the list of guns must
    // not be empty.
    for (const int gun : guns) sprites += fmt::format(R"(,"qp_gunicon_{}":{{"x":0,"y":0,"width":1,"height":1}})", gun);
    Content::Add(key, R"({"texture":"","sprites":{)" + sprites.substr(1) + "}}");
  };
  ZQ_AtlasManager& atlases = ZQ_AtlasManager::GetInstance();
  add("Atlas_ZQ_A_GunIcons_atlas", {1, 2});
  add("Atlas_ZQ_A_GunIcons_Download_atlas", {2, 3});
  // Gun 2 is in both atlases and the local one wins; gun 3 is found only in the download, and gun
  // 4 in neither, which gives null without an error.
  EXPECT_EQ(atlases.GetGunAtlas(2)->name, "Atlas_ZQ_A_GunIcons");
  EXPECT_EQ(atlases.GetGunAtlas(3)->name, "Atlas_ZQ_A_GunIcons_Download");
  EXPECT_EQ(atlases.GetGunAtlas(4), nullptr);

  EXPECT_EQ(atlases.GetLocalOrDownloadAtlas("Late", "qp_gunicon_1"), nullptr);
  EXPECT_THAT(TakeErrors(), ElementsAre("GetLocalAtlas Error:Late"));
  // A failed lookup must not be remembered: the same key succeeds once its atlas has been added.
  add("Late_atlas", {1});
  EXPECT_NE(atlases.GetLocalOrDownloadAtlas("Late", "qp_gunicon_1"), nullptr);
}

// The end hour is exclusive, so 8 to 10 is open at 8 and 9. A start after the end wraps around
// midnight, and equal hours mean never open.
TEST_F(KitPieces, OpeningHoursMayCrossMidnight) {
  const auto openHours = [](const std::shared_ptr<FishLobbyInfoDef>& server) {
    std::vector<int> hours;
    for (int hour = 0; hour < 24; ++hour) {
      SetServerHour(hour);
      if (!ZQ_EnterRoomUtil::GetOpenRoom({server}).empty()) hours.push_back(hour);
    }
    return hours;
  };
  EXPECT_THAT(openHours(Server(22, 2)), ElementsAre(0, 1, 22, 23));
  EXPECT_THAT(openHours(Server(8, 10)), ElementsAre(8, 9));
  EXPECT_THAT(openHours(Server(5, 5)), ElementsAre());
  EXPECT_THAT(openHours(Server(0, 24, 0)), ElementsAre());
}

// Each step removes just the obstacle reported last, so the expected messages spell out the order
// of the checks.
TEST_F(KitPieces, TheEntryCheckNamesTheFirstObstacle) {
  // An empty builder lets the lobby scene load without its usual objects.
  Scene::SetBuilder([](const std::string&) {});
  Scene::Load(kLobbyScene);
  RunFrames();
  GDUtil::init<ZQ_LbPlayerNode>(false);
  ZQ_LbPlayerNode& player = *GDUtil::LobbyPlayerNode();
  ConfigManager config;
  const auto room = std::make_shared<RoomAttribute>(RoomAttribute{.m_minBet = 50, .m_maxBet = 90});
  ZQ_RoomProfiles::m_dicRoomAttri[ROOM_XINSHOU] = room;
  ZQ_GlobalData::CLIENT_BET = 100;
  SetServerHour(12);
  const auto check = [] {
    // The starting text shows whether the check wrote a reason; on success it must stay as it was.
    std::string reason = "as before";
    const int code = ZQ_EnterRoomUtil::CheckEnterRoom(ROOM_XINSHOU, reason);
    return fmt::format("{} {}", code, reason);
  };

  EXPECT_EQ(check(), "2 暂未开放，敬请期待");
  room->m_isOpen = 1;
  // The message gives the least bet times CLIENT_BET: 50 * 100 = 5000.
  EXPECT_EQ(check(), "3 至少解锁5000倍炮台才可进入游戏！");
  player.m_iGunBetValue = 90;
  // The gold is already one too high here, but the missing server list is reported first.
  player.m_iMoney.gold = ZQ_GlobalData::MAX_MONEY + 1;
  EXPECT_EQ(check(), "2 无该房间信息");
  // The lookup itself creates an empty list for the room, which changes the answer from no
  // information to no vacant room.
  auto& servers = config.m_mapFishLobbyInfo[ROOM_XINSHOU];
  EXPECT_EQ(check(), "2 无空置房间");
  // This server is shut at 12, yet the limits on gold and gun are reported before its hours.
  servers.push_back(Server(1, 2));
  EXPECT_EQ(check(), "4 金币高于房间进入限制");
  // Exactly MAX_MONEY is allowed, whereas a gun equal to m_maxBet is refused; one equal to
  // m_minBet is enough.
  --player.m_iMoney.gold;
  EXPECT_EQ(check(), "4 炮台高于房间进入限制");
  player.m_iGunBetValue = 50;
  EXPECT_EQ(check(), "2 该房间未开放");
  servers.push_back(Server(0, 24));
  EXPECT_EQ(check(), "0 as before");
}

TEST_F(KitPieces, QualityIsTheUsersChoiceElseTheDevices) {
  ConfigManager config;
  config.OnCreate({});
  // Sets the user before InitQuality, because the stored choice belongs to a user id. Different
  // ids keep the chips' defaults apart.
  const auto levelFor = [](int user, const char* chip) {
    ZQ_GlobalData::m_iUserId = user;
    Device::graphicsName = chip;
    QualityManager::InitQuality();
    return QualityManager::GetCurrentQuality();
  };
  EXPECT_EQ(levelFor(1, "unheard of"), Low);
  EXPECT_EQ(levelFor(2, "Adreno (TM) 506"), Low);
  EXPECT_EQ(levelFor(3, "PowerVR Rogue GE8320"), High);
  EXPECT_EQ(levelFor(4, "opengl"), High);
  // Stored for user 4, the last one set. User 3 is unaffected, and user 4 keeps Low on a chip that
  // would give High.
  QualityManager::ChangeQualityLevel(Low);
  EXPECT_EQ(levelFor(3, "opengl"), High);
  EXPECT_EQ(levelFor(4, "opengl"), Low);
}

// The hider switches off the object that carries the other listener while the manager is still
// telling its listeners, so the list changes during the round.
TEST_F(KitPieces, QualityListenersMayHideEachOther) {
  const auto effect = GameObject::Create("effect");
  const auto hider = effect->Add<QualityListener>();
  const auto camera = effect->Add<AdditionalCameraData>();
  camera->renderScale = 1.25f;
  effect->Add<CameraRenderScaleController>();

  // Medium takes 0.8 of the scale found at the start: 1.25 * 0.8 = 1.
  QualityManager::ChangeQualityLevel(Medium);
  EXPECT_FLOAT_EQ(camera->renderScale, 1);
  // Low hides the object, which restores the camera's scale and stops the controller listening.
  // Medium then changes neither, as the hider ignores it.
  QualityManager::ChangeQualityLevel(Low);
  QualityManager::ChangeQualityLevel(Medium);
  EXPECT_FALSE(effect->ActiveSelf());
  EXPECT_FLOAT_EQ(camera->renderScale, 1.25f);
  QualityManager::ChangeQualityLevel(High);
  EXPECT_TRUE(effect->ActiveSelf());

  // The second registration is refused with an error. Level 7 makes both listeners throw, and the
  // first failure doesn't keep the second from being told.
  QualityManager::AddListener(hider, true);
  QualityManager::ChangeQualityLevel(static_cast<QualityLevel>(7));
  EXPECT_THAT(TakeErrors(),
              ElementsAre(HasSubstr("请不要重复添加"), "修改QualityListener品质时报错，请检查!targetLevel",
                          HasSubstr("CameraRenderScaleController")));
}

// The hide clip lasts 0.5 seconds: the step is still there after 0.4 and gone after 0.6.
TEST_F(KitPieces, AGuideStepPlacesItselfAndGoesAfterItsHideClip) {
  ZQ_GlobalData::GAME_STATE(GameState::Lobby);
  const auto open = [] {
    const auto object = GameObject::Create("step");
    object->Add<UIPanel>();
    object->Add<ClipPlayer>()->clips = {ClipOf("show", 0.1f), ClipOf("hide", 0.5f)};
    const auto step = object->Add<GuideStep>();
    step->ShowInstant();
    return step;
  };
  const auto step = open();
  EXPECT_EQ(step->gameObject->Parent().Get(), centerAnchor.Get());
  EXPECT_EQ(step->gameObject->Get<UIPanel>()->sortingOrder, 300);
  step->ClosePanel();
  RunSeconds(0.4);
  EXPECT_TRUE(step);
  RunSeconds(0.2);
  EXPECT_FALSE(step);

  const auto hurried = open();
  hurried->ClosePanel();
  // A second close doesn't wait for the clip but removes the step at once.
  hurried->ClosePanel();
  EXPECT_FALSE(hurried);
  // Runs past the clip's length, so that anything still due from the first close meets a step that
  // is gone.
  RunSeconds(1);

  // Without a kInfo the panel reports the missing declaration as soon as it is added.
  GameObject::Create("step")->Add<UndeclaredGuideStep>();
  EXPECT_THAT(TakeErrors(), ElementsAre("WidgetGuidePanel WidgetPanelInfo NULL Error:UndeclaredGuideStep"));
}

TEST_F(KitPieces, AStateAtRestIsNotPlaying) {
  const auto animator = GameObject::Create("fish")->Add<StateAnimator>();
  animator->clips = {ClipOf("swim", 2)};
  // Both states use the same clip, so only the speed of 0 tells them apart.
  animator->states = {{.name = "swim"}, {.name = "frozen", .clip = "swim", .speed = 0}};
  for (const std::string state : {"swim", "frozen"}) {
    animator->Play(state);
    RunFrames();
    EXPECT_EQ(ZQ_AnimatorUtil::ClipIsPlaying(animator, state), state == "swim");
  }
}

}  // namespace
