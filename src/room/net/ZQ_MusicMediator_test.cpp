/*
 * Checks which sounds and background music the mediator starts for messages, kills, bosses and
 * logins. Each test works in a room entered by SetUp, with a mediator built on that room's table,
 * player and parameters. One-shot sounds are read back through SoundOf, which hands the mediator a
 * message and returns the key that was recorded, while music is read through Playing. Room time
 * moves only when a test runs it, so the boss tests choose their seconds to land inside the intro
 * or the loop.
 */
#include "room/net/ZQ_MusicMediator.h"

#include "data/tables/TbFishBaseConfig.h"
#include "engine/audio/SoundRecorder.h"
#include "engine/content/Content.h"
#include "events/EventTypes.h"
#include "net/XConvert.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/WeaponRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/schedule/FishGeneralInfo.h"
#include "testing/InRoom.h"

namespace {

using Type = ZQ_GameUdpMsgType;

class RoomMusic : public InRoom {
 protected:
  void SetUp() override {
    EnterRoom();
    Main().CloseSocket();
    Me().m_iTableNumExtra = 2;
    music = std::make_shared<ZQ_MusicMediator>(&Table(), &Me(), &Params());
  }

  // Half a second of room time passes before the recorder is created, so sounds started by an
  // earlier call are not in its list. If the message starts several sounds, the last key is
  // returned; silence gives an empty string.
  template <class Record = uint8_t>
  std::string SoundOf(int type, const Record& record = {}) {
    RunSeconds(0.5);
    SoundRecorder ears;
    const Bytes message = XConvert::ToByte(record);
    music->HandleNetMsg(type, message, message.size(), "");
    const std::vector<std::string> keys = ears.Take();
    return keys.empty() ? "" : keys.back();
  }
  std::string SoundOfKill(int seat, const std::vector<int>& types) {
    // The victims and the shooter's seat are put on the table, and the message itself is a single
    // zero byte. What is heard therefore depends on the table alone.
    Table().m_iLastPos = seat;
    Table().m_lisLastDeadFishInfo.clear();
    for (const int type : types) Table().m_lisLastDeadFishInfo.push_back({.iFishType = type});
    return SoundOf(Type::UDP_SHOT_NET_REQ_MSG);
  }
  static FishBaseConfig& Row(int fishType) {
    std::shared_ptr<FishBaseConfig> row;
    TbFishBaseConfig::Instance->TryGetFishConfig(fishType, row);
    return *row;
  }
  static std::string Playing() { return SoundManager::GetInstance().GetPlayingMusicName(); }

  std::shared_ptr<ZQ_MusicMediator> music;
};

TEST_F(RoomMusic, PropsBetsAndStatusesSoundByTheirBits) {
  // 0x20 has 2 in its high four bits, the number SetUp gives the player, and 0 in the low four.
  // 0x21 differs in the low bits alone and is silent.
  EXPECT_EQ(SoundOf(Type::UDP_USE_PROP_REQ, UsePropReq{.cPosResult = 0x20, .iPropID = 310}), "zq_propUse");
  EXPECT_EQ(SoundOf(Type::UDP_USE_PROP_REQ, UsePropReq{.cPosResult = 0x20, .iPropID = 309}), "");
  EXPECT_EQ(SoundOf(Type::UDP_USE_PROP_REQ, UsePropReq{.cPosResult = 0x21, .iPropID = 310}), "");
  EXPECT_EQ(SoundOf(Type::UDP_CHANGE_PET_BET_REQ, ChangePetBetReqDef{.cPosAndErr = 0x20}), "change_gun_M");
  EXPECT_EQ(SoundOf(Type::UDP_CHANGE_BET_REQ, ChangeBetReq{.cPos = 1}), "");
  // The id starts at bit 23 and the top two bits are both set, so id 1 gives 0xC0800000. An id
  // must stay below 128, or it would run into those two bits.
  const auto status = [](uint32_t id) { return GunStatusAppearNoticeDef{.iExtraData = 3u << 30 | id << 23}; };
  EXPECT_EQ(SoundOf(Type::UDP_GUN_STATUS_APPEAR_NOTICE, status(1)), "gun_status_3");
  EXPECT_EQ(SoundOf(Type::UDP_GUN_STATUS_APPEAR_NOTICE, status(17)), "game_use_buff_ST");
  EXPECT_EQ(SoundOf(Type::UDP_GUN_STATUS_APPEAR_NOTICE, status(6)), "");
}

TEST_F(RoomMusic, TheGreatestOfAnOwnKillIsHeard) {
  for (const int type : {1, 4, 28}) Row(type).DeadMusicRate = 99;
  // Equal scores turn {1, 4} into a tie, which must go to 4.
  Row(4).Score = Row(1).Score;
  Row(5).DeadMusicRate = 0;
  EXPECT_EQ(SoundOfKill(2, {1, 28, 4}), "fishdead_28");
  EXPECT_EQ(SoundOfKill(2, {1, 4}), "fishdead_4");
  EXPECT_EQ(SoundOfKill(2, {5}), "");
  EXPECT_EQ(SoundOfKill(1, {28}), "");
  // The pause is not lifted again in this test, so it has to come last.
  music->HandleInsideMsg(ZQ_MusicMediator::PAUSE_FISH_DEAD_MUSIC, 1);
  EXPECT_EQ(SoundOfKill(2, {28}), "");
}

TEST_F(RoomMusic, ABossTakesItsMusicAlongHoweverSoonItLeaves) {
  Row(51).NeedChangeBgm = 1;
  // After 1 second the intro is still playing, after 4 the loop has taken over; both must give way
  // to the default music.
  for (const double stay : {1, 4}) {
    music->HandleSpecialFishEvent({.isAppear = true, .fishType = 51});
    RunSeconds(stay);
    EXPECT_EQ(Playing(), stay < 2 ? "bgm_boss_appear_intro" : "bgm_boss_loop");
    music->HandleSpecialFishEvent({.isAppear = false, .fishType = 51});
    RunSeconds(4);
    EXPECT_EQ(Playing(), "bgm_default");
  }
}

TEST_F(RoomMusic, AFishThatIsNoBossMayBringMusicToo) {
  Row(1).NeedChangeBgm = 1;
  // The fish enters through the shoal with no call on the mediator, which must notice it by
  // itself.
  ZQ_FishContain::m_instance->CreateLocalFish(
      std::make_shared<FishGeneralInfo>(FishGeneralInfo{.iFishType = 1, .iMainID = 9000, .iTrackID = 1}));
  RunSeconds(0.1);
  EXPECT_EQ(Playing(), "bgm_boss_appear_intro");
}

TEST_F(RoomMusic, AfterAGameTheTuneOfTheBackgroundGoesOn) {
  SoundManager& sound = SoundManager::GetInstance();
  sound.PlayMusic("bgm_cove", 1);
  sound.PlayAudioItem("sound_game_bgm_175", true);
  music->HandleInsideMsg(ZQ_MusicMediator::PLAY_BGM, 1);
  EXPECT_EQ(Playing(), "bgm_cove");
}

TEST_F(RoomMusic, ARefusedLoginStartsNoMusic) {
  SoundManager::GetInstance().StopAllMusic();
  Me().m_bUdpLoginSuccess = false;
  EXPECT_EQ(SoundOf(Type::UDP_LOGIN_RES_MSG), "");
  Me().m_bUdpLoginSuccess = true;
  EXPECT_EQ(SoundOf(Type::UDP_LOGIN_RES_MSG), "bgm_default");
}

}  // namespace
