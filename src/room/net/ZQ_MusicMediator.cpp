/*
 * Chooses the room's background music and plays the sounds of shots, props, bets, gun states and
 * dying fish. Net messages and inside messages are sorted by type and passed to one method each,
 * while boss music follows a special fish event and a timer. Shots and deaths are read from the
 * shared table and not from the message, so the table must be up to date before this object is
 * called. Two pause flags, set by inside messages, silence part of the sounds.
 */
#include "room/net/ZQ_MusicMediator.h"

#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/tables/TbFishBaseConfig.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "models/room/GunStatusKinds.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/RecordReader.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/StatusBits.h"
#include "net/records/room/WeaponRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "net/session/GDUtil.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

using EventTypes::SpeciaFishEvent;

namespace {

using Music = ZQ_MusicMediator;
using Room = ZQ_GameGlobalParam;

// Using this prop makes no sound, even when the server accepts it.
constexpr int kSilentProp = ZQ_PropManage::m_sc_iLockScreenCardID;
constexpr int kDrowningFish = Room::g_iBigScreenBomb;  // its death drowns the sounds of lesser fish
constexpr float kBossIntroSeconds = 2;

// The constructor copies these into the sound manager's configuration. A name built at run time,
// such as the one in PlayRoomBGM, has a weight only if it equals one listed here.
constexpr std::pair<const char*, int> kWeights[] = {
    {Music::BGM_DEFAULT, 0},           {Music::BGM_CAISHEN, 0},          {Music::WU_KONG_KUN, 1},
    {Music::SPECIAL_BOSS, 1},          {Music::RONG_YAN_BOSS, 1},        {Music::MACHINE_BOSS, 1},
    {Music::BOSS_FISH_INTRO, 5},       {Music::BOSS_FISH_LOOP, 5},       {Music::BGM_CAISHEN_CSJD_ENTER, 6},
    {Music::BGM_CAISHEN_CSJD_LOOP, 6}, {Music::BGM_CAISHEN_CSJD_END, 6}, {Music::BGM_CAISHEN_BFLC_ENTER, 6},
    {Music::BGM_CAISHEN_BFLC_LOOP, 6}, {Music::BGM_CAISHEN_BFLC_END, 6}, {Music::PERFORM_FISH_END, 8},
    {Music::PERFORM_FISH_SHOW, 9},     {Music::PERFORM_FISH_SHOW_2, 10},
};

// By fish type, for those whose score doesn't tell how much their death matters.
constexpr std::pair<int, int> kDeathPriorities[] = {
    {Room::g_iNumbFish, 150},  {Room::g_iRedDrgon, 1000}, {Room::g_iMagicCattle, 1000}, {Room::g_iDeepSeaFishKing, 500},
    {Room::g_iNagaSiren, 500}, {Room::g_iPoseidon, 500},  {Room::g_iGuanYu, 1}};

SoundManager& Sound() { return SoundManager::GetInstance(); }

// The fixed list wins over the configured gold number. A type listed with 1 gives way to nearly
// every other fish, however much it is worth itself.
int DeathPriority(int fishType) {
  for (const auto& [type, priority] : kDeathPriorities) {
    if (type == fishType) return priority;
  }
  return TbFishBaseConfig::Instance->GetFishGoldNum(fishType);
}

// The type of the dead fish whose sound has the highest priority; of equal ones, the last.
int GreatestOf(const std::vector<LogicFishDeadInfo>& dead) {
  // The list must not be empty, which HandleFishDeadMusic makes sure of. With priorities 150, 500
  // and 500 the third fish is returned, because the comparison also accepts equals.
  int greatest = dead.front().iFishType;
  for (const LogicFishDeadInfo& fish : dead) {
    if (DeathPriority(fish.iFishType) >= DeathPriority(greatest)) greatest = fish.iFishType;
  }
  return greatest;
}

// The tests run in order, so a status that is both split and violent gets the split sound. Null
// means that the status has no sound.
const char* SoundOfGunStatus(int status) {
  if (gun_status::IsSplit(status)) return "game_use_mult_ST";
  if (gun_status::IsViolent(status)) return "game_use_buff_ST";
  const bool isFaster = status == Room::GUNBASE_SPEED_STATUS || status == Room::GUNBASE_TOPSPEED_STATUS;
  return isFaster ? "gun_status_3" : nullptr;
}

}  // namespace

ZQ_MusicMediator::ZQ_MusicMediator(Ref<ZQ_GameTableItem> gameTable, Ref<ZQ_GamePlayerNode> gamePlayer,
                                   Ref<ZQ_GameGlobalParam> gameParam)
    : _tableItem(gameTable), _playerNode(gamePlayer), _globalParam(gameParam) {
  for (const auto& [name, weight] : kWeights) _bgmDataConfig[name] = {name, weight};
  // Dispose must remove the listener with this same object and method.
  EventUtils::AddListener<SpeciaFishEvent>({this, &ZQ_MusicMediator::HandleSpecialFishEvent});
  Sound().SetMusicConfig(_bgmDataConfig);
  REPLACEABLE(this, gameTable, gamePlayer, gameParam);
}

void ZQ_MusicMediator::Dispose() {
  REPLACEABLE(this);
  _tableItem = nullptr;
  _playerNode = nullptr;
  _globalParam = nullptr;
  // The listener and the waiting timers both point at this object, so they have to go before it
  // does. The loop cancels one timer a turn until none is left.
  EventUtils::RemoveListener<SpeciaFishEvent>({this, &ZQ_MusicMediator::HandleSpecialFishEvent});
  while (!waitingBossLoops_.empty()) CancelBossLoop();
  // Asks whether the sound manager exists first, since it may be gone by the time the room is torn
  // down.
  if (SoundManager::CheckInstance()) Sound().StopAllMusic();
}

void ZQ_MusicMediator::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& key) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, key);
  using Type = ZQ_GameUdpMsgType;
  switch (iMsgType) {
    case Type::UDP_LOGIN_RES_MSG:
      // The flag is set by ZQ_GameUdpTollGateCommand when it adopts the same reply, so that
      // command has to handle the message before this mediator does. A refused login starts no
      // music.
      if (!_playerNode->m_bUdpLoginSuccess) return;
      ZQ_GlobalData::resetSound();
      return PlayRoomBGM();
    case Type::UDP_SHOT_NET_REQ_MSG:
    case Type::UDP_BOMB_FISH_REQ:
    case Type::UDP_ZQ_PERFORM_BOMB_REQ:
    case ZQ_GameMsgType::UDP_ZQ_WEAPON_FUNC_BOMB_FISH_REQ:
      return HandleFishDeadMusic();
    case Type::UDP_USE_PROP_REQ:
      return PlayPropSound(pMsg);
    case Type::UDP_GUN_STATUS_APPEAR_NOTICE:
      return PlayGunStatusSound(pMsg);
    case Type::UDP_CHANGE_BET_REQ:
      return PlayBetSound(RecordReader(pMsg).Read<ChangeBetReq>().cPos);
    case Type::UDP_CHANGE_PET_BET_REQ:
      return PlayBetSound(RecordReader(pMsg).Read<ChangePetBetReqDef>().Seat());
  }
}

void ZQ_MusicMediator::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  // The kind of the content decides what a message means: PLAY_BGM with a text plays that music,
  // with anything else the room's own. The pause messages are ignored unless they carry an
  // integer.
  const Value::Kind kind = msgContent.GetKind();
  if (strMsgType == ZQ_GameUdpGunCommand::ADVANCE_MYSELF_SHOT) {
    HandleShotMusic();
  } else if (strMsgType == PLAY_BGM && kind == Value::Kind::Text) {
    Sound().PlayMusic(msgContent.As<std::string>(), 1);
  } else if (strMsgType == PLAY_BGM) {
    PlayRoomBGM();
  } else if (strMsgType == PAUSE_FISH_DEAD_MUSIC && kind == Value::Kind::Integer) {
    HandlePauseFishDeadMusic(msgContent.As<int>());
  } else if (strMsgType == PAUSE_DROP_MUSIC && kind == Value::Kind::Integer) {
    HandlePauseDropMusic(msgContent.As<int>());
  }
}

void ZQ_MusicMediator::HandlePauseFishDeadMusic(int iType) {
  REPLACEABLE(this, iType);
  _pauseFishDeadMusic = iType == 1;
}

void ZQ_MusicMediator::HandlePauseDropMusic(int iType) {
  REPLACEABLE(this, iType);
  _pauseDropMusic = iType == 1;
}

bool ZQ_MusicMediator::IsCanPlayDropMusic() {
  REPLACEABLE();
  return !_pauseDropMusic;
}

// The first matching rule wins: a super room plays its own music, a CaiShen room the shared
// BGM_CAISHEN, and the rest the default unless the room is ROOM_MACHINE and has a table. The own
// name comes from the room type, so type 7 gives "bgm_7".
void ZQ_MusicMediator::PlayRoomBGM() {
  REPLACEABLE(this);
  const std::string ownMusic = fmt::format("bgm_{}", ZQ_GlobalData::m_serverRoomType);
  if (ZQ_GlobalData::IsSuperRoom()) return Sound().PlayMusic(ownMusic, 0);
  if (ZQ_GlobalData::IsCaiShenRoom()) return Sound().PlayMusic(BGM_CAISHEN, 1);
  const auto table = GDUtil::GameTableItem();
  if (ZQ_GlobalData::m_serverRoomType != ROOM_MACHINE || !table) return Sound().PlayMusic(BGM_DEFAULT, 1);
  // With a special boss status of 1 nothing is requested, and the music already playing goes on.
  if (table->m_iSpecialBossStatus != 1) Sound().PlayMusic(ownMusic, 0);
}

bool ZQ_MusicMediator::IsOwnSeat(int seat) const { return seat == _playerNode->m_iTableNumExtra; }

void ZQ_MusicMediator::PlayPropSound(const Bytes& message) const {
  const auto use = RecordReader(message).Read<UsePropReq>();
  const bool accepted = use.Outcome() == UsePropReq::kUsed;
  // The pause flag for drop music silences prop sounds too. Other players' props are not heard.
  if (accepted && IsOwnSeat(use.Seat()) && use.iPropID != kSilentProp && IsCanPlayDropMusic()) {
    PlaySound("zq_propUse");
  }
}

void ZQ_MusicMediator::PlayGunStatusSound(const Bytes& message) const {
  const auto bits = GunStatusBits::Unpack(RecordReader(message).Read<GunStatusAppearNoticeDef>().iExtraData);
  // During the newcomer's guide only the player's own gun is heard; otherwise a status of any seat
  // makes its sound.
  if (ZQ_GlobalData::s_bNeedNewerGuide && !IsOwnSeat(bits.seat)) return;
  if (const char* sound = SoundOfGunStatus(bits.status)) PlaySound(sound);
}

void ZQ_MusicMediator::PlayBetSound(int seat) const {
  if (IsOwnSeat(seat)) PlaySound("change_gun_M");
}

// Plays the common gun sound for virtual shots only, and leaves out the lightning and laser types.
void ZQ_MusicMediator::HandleShotMusic() {
  REPLACEABLE(this);
  const LogicShotInfo& shot = _tableItem->m_lastBaseShot;
  const auto type = static_cast<Room::ShotType>(shot.iShotType);
  const bool hasOwnSound = type == Room::ShotType::SHOT_LIGHTINT || type == Room::ShotType::SHOT_LASER;
  if (shot.iVirtual == 1 && !hasOwnSound) PlaySound("game_com_gun");
}

// Plays at most one sound for a whole batch of dead fish, that of the greatest, and only if the
// player's own seat made the last catch. A running guide, the pause flag or a fish without
// configuration each end in silence.
void ZQ_MusicMediator::HandleFishDeadMusic() {
  REPLACEABLE(this);
  const std::vector<LogicFishDeadInfo>& dead = _tableItem->m_lisLastDeadFishInfo;
  if (dead.empty() || !IsOwnSeat(_tableItem->m_iLastPos) || ZQ_GlobalData::s_bNeedNewerGuide) return;
  const int fishType = GreatestOf(dead);
  // One big screen bomb among the dead is enough to mute the chosen fish, unless IsFishNeedSound
  // lists its type.
  const bool drowned = std::ranges::count(dead, kDrowningFish, &LogicFishDeadInfo::iFishType) > 0;
  if ((drowned && !Room::IsFishNeedSound(fishType)) || _pauseFishDeadMusic) return;
  std::shared_ptr<FishBaseConfig> fish;
  if (!TbFishBaseConfig::Instance->TryGetFishConfig(fishType, fish)) return;
  // The rate is a percentage: at 30 a roll of 30 plays and 31 doesn't, and at 0 nothing plays, as
  // the lowest roll is 1.
  if (Random::Range(1, 100) <= fish->DeadMusicRate) PlaySound(fmt::format("fishdead_{}", fishType));
}

// An appearance plays the intro and sets a timer for the loop. A departure cancels the newest
// waiting timer if there is one, and otherwise stops the loop that has already begun.
void ZQ_MusicMediator::HandleSpecialFishEvent(const SpeciaFishEvent& e) {
  REPLACEABLE(this, e);
  // Fish that don't change the music are skipped on both appearing and leaving, so they never
  // cancel a timer set for another.
  if (TbFishBaseConfig::Instance->NeedChangeBgm(e.fishType) == 0) return;
  if (e.isAppear) {
    Sound().PlayMusic(BOSS_FISH_INTRO, 1);
    const TimerCallback start{this, &ZQ_MusicMediator::StartBossLoop};
    waitingBossLoops_.push_back(TimerManager::GetInstance().AddEvent(start, kBossIntroSeconds, 1, true));
  } else if (waitingBossLoops_.empty()) {
    Sound().StopMusic(BOSS_FISH_LOOP);
  } else {
    // The loop that was to follow the intro would start later, and play for good.
    CancelBossLoop();
    Sound().StopMusic(BOSS_FISH_INTRO);
  }
}

// Each timer waits the same two seconds, so the one that fires is the oldest and its id is at the
// front. Its id has to be removed here, or a later departure would take the loop for still
// waiting.
void ZQ_MusicMediator::StartBossLoop() {
  waitingBossLoops_.erase(waitingBossLoops_.begin());
  Sound().PlayMusic(BOSS_FISH_LOOP, 1);
  Sound().StopMusic(BOSS_FISH_INTRO);
}

// Needs a waiting timer, which both callers check. The id is dropped even when the timer manager
// is gone, or the loop in Dispose would not end.
void ZQ_MusicMediator::CancelBossLoop() {
  if (TimerManager::CheckInstance()) TimerManager::GetInstance().CancelEvent(waitingBossLoops_.back());
  waitingBossLoops_.pop_back();
}
