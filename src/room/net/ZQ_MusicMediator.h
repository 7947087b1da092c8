/*
 * Holds the names and the state with which the room's messages are turned into sound. The owner
 * passes in the table, player and parameters, sends messages through the two handlers, and calls
 * Dispose at the end to release the listener, the timers and the references. The public Handle and
 * Play methods are also the steps those handlers run.
 */
#pragma once

#include <map>

#include "app/sound/SoundManager.h"
#include "net/IGameLogic.h"

// Naming these types is enough here, since the header uses them only through Ref.
class ZQ_GameGlobalParam;
class ZQ_GamePlayerNode;
class ZQ_GameTableItem;
namespace EventTypes {
struct SpeciaFishEvent;
}

// Answers the fish socket's messages with music and sounds.
class ZQ_MusicMediator : public Object, public IGameLogicMediator {
 public:
  // Inside messages
  static constexpr const char* PLAY_BGM = "PlayBgm";
  static constexpr const char* PAUSE_FISH_DEAD_MUSIC = "pauseFishDeadMusic";
  static constexpr const char* PAUSE_DROP_MUSIC = "pauseDropMusic";
  // Music
  static constexpr const char* PERFORM_FISH_SHOW = "showFishBgmStart";
  static constexpr const char* PERFORM_FISH_SHOW_2 = "showFishBgm_2";
  static constexpr const char* PERFORM_FISH_END = "showFishBgmEnd";
  static constexpr const char* BOSS_FISH_LOOP = "bgm_boss_loop";
  static constexpr const char* BOSS_FISH_INTRO = "bgm_boss_appear_intro";
  static constexpr const char* WU_KONG_KUN = "bgm_wukongkun_task";
  static constexpr const char* SPECIAL_BOSS = "bg_special_boss";
  static constexpr const char* RONG_YAN_BOSS = "bgm_19_boss";
  static constexpr const char* MACHINE_BOSS = "zq_bg_attackfish";
  static constexpr const char* BGM_DEFAULT = "bgm_default";
  static constexpr const char* BGM_CAISHEN = "bgm_29";
  static constexpr const char* BGM_CAISHEN_CSJD_ENTER = "caishenRoom_firstenter";
  static constexpr const char* BGM_CAISHEN_CSJD_LOOP = "caishenRoom_firstloop";
  static constexpr const char* BGM_CAISHEN_CSJD_END = "caishenRoom_firstend";
  static constexpr const char* BGM_CAISHEN_BFLC_ENTER = "caishenRoom_secondenter";
  static constexpr const char* BGM_CAISHEN_BFLC_LOOP = "caishenRoom_secondloop";
  static constexpr const char* BGM_CAISHEN_BFLC_END = "caishenRoom_secondend";

  ZQ_MusicMediator(Ref<ZQ_GameTableItem> gameTable, Ref<ZQ_GamePlayerNode> gamePlayer,
                   Ref<ZQ_GameGlobalParam> gameParam);

  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& key) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void Dispose() override;

  // 1 silences them, anything else brings them back.
  void HandlePauseFishDeadMusic(int iType);
  void HandlePauseDropMusic(int iType);
  // Static, so code without a mediator at hand can ask before it plays a drop sound.
  static bool IsCanPlayDropMusic();

  void PlayRoomBGM();
  void HandleShotMusic();
  void HandleFishDeadMusic();
  void HandleSpecialFishEvent(const EventTypes::SpeciaFishEvent& e);

 private:
  // False for other players' seats, which keeps their bets, props and catches silent.
  bool IsOwnSeat(int seat) const;
  void PlayPropSound(const Bytes& message) const;
  void PlayGunStatusSound(const Bytes& message) const;
  void PlayBetSound(int seat) const;
  void StartBossLoop();
  void CancelBossLoop();

  // Shared by all mediators and not reset by Dispose, so a pause lasts until a message lifts it.
  static inline bool _pauseDropMusic = false;

  Ref<ZQ_GameTableItem> _tableItem;
  Ref<ZQ_GamePlayerNode> _playerNode;
  Ref<ZQ_GameGlobalParam> _globalParam;
  // Belongs to this mediator alone, so a new one starts with the death sounds on.
  bool _pauseFishDeadMusic = false;
  std::map<std::string, SoundManager::BGMData> _bgmDataConfig;
  // One id for each boss intro whose loop hasn't started, oldest first. StartBossLoop takes from
  // the front and CancelBossLoop from the back.
  std::vector<int> waitingBossLoops_;  // timers
};
