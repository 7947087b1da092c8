/*
 * Keeps the room-wide state that seats consult: addresses, room flags, shot limits and the
 * numbering of shots, gun statuses and fish. A seat holds a reference to it in `globalParams` and
 * asks it what sort of room this is before it touches a balance or judges a bet. `IsPowerRoom`
 * picks energy or gold, `IsMatchRoom` and `IsFreeMatchRoom` pick the firing rules, and
 * `m_iRoomType` selects the bet limits. The fields are public and carry defaults, so a value read
 * too early looks like a valid one.
 */
#pragma once

#include <map>

#include "models/room/FishTypes.h"
#include "net/records/room/LogicRecords.h"
#include "net/records/room/MainSocketRecords.h"
#include "net/session/FactoryGlobalParams.h"

class ZQ_InfullBase;

// What holds for one visit to a room: its sockets, its type and its limits; and the kinds into which the game sorts
// its fish, shots and rooms. The current one is `GDUtil::GameGlobalParam()`.
class ZQ_GameGlobalParam : public FactoryGlobalParams, public FishTypes {
 public:
  enum GunClassType : int { GUN_NORMAL };
  // As a seat's shot record numbers them; a bullet's class is a `ShotClassType`.
  enum class ShotType {
    // Scoped, because `ShotClassType` reuses several of these names. The numbers agree from
    // `SHOT_FREEZE`, 2 in both, up to the storm, 7 in both, but a normal shot is 0 here and 1
    // there, and 1 here means slow. A plain cast from that type therefore turns a normal bullet
    // into a slow one.
    SHOT_NORMAL,
    SHOT_SLOW,
    SHOT_FREEZE,
    SHOT_PENETRATE,
    SHOT_LIGHTINT,
    SHOT_LASER,
    SHOT_ROCKET,
    SHOT_STORM,
  };
  enum ShotClassType : int {
    SHOT_NORMAL = 1,
    SHOT_FREEZE,
    SHOT_PENETRATE,
    SHOT_LIGHTING_SKILL,
    SHOT_LASER_SKILL,
    SHOT_ROCKET,
    SHOT_STORM_SKILL,
  };
  enum NetClassType : int {
    NET_NORMAL,
    NET_VIRTUAL,
    NET_GAIN_SKILL,
    NET_HURT_SKILL,
    NET_LIGHTING_SKILL,
    NET_LASER_SKILL,
    NET_STORM_SKILL,
  };
  enum PropFlayClassType : int {
    PROP_FLAY_NORMAL,
    GLOD_FLAY,
    RED_GEM_FLAY,
    // The numbering jumps from 2 to 7 and then runs on to 10; 3 to 6 have no name here, so a
    // switch over raw numbers needs a default branch.
    GUN_BASE_FLAY = 7,
    MULTI_ITEM_FLAY,
    ILLUSTRATED_FLAY,
    ACHIEVEMENT_FLY,
  };
  enum SupportClassType : int {
    SUPPORT_BASE,
    SUPPORT_BOMBER,
    SUPPORT_LOGISTIC,
    SUPPORT_FIGHTER,
    SUPPORT_GUARD,
    SUPPORT_MINE,
    SUPPORT_NUCLEAR,
    SUPPORT_BULLET,
    SUPPORT_MAGIC_LAMP,
    SUPPORT_TREASURE_MAP,
    SUPPORT_PURPLE,
  };
  enum FishShotClassType : int { FISH_SHOT_NORMAL, FISH_POSEIDON_LIGHTING, FISH_LIGHTING, FISH_POSEIDON_AOE };
  // Scoped, since `FishShotClassType` spills its names into the class and shares two of them with
  // other values: `FISH_POSEIDON_LIGHTING` is 1 there and 2 here, `FISH_POSEIDON_AOE` 3 there and
  // 11 here.
  enum class FishSkillType {
    FISH_NORMAL,
    FISH_DEEP_SEA_FISHKING_CRGE,
    FISH_POSEIDON_LIGHTING,
    FISH_NAGA_THREE_BURSTS,
    FISH_DIZZINESS,
    FISH_POISON,
    FISH_PARALYSIS,
    FISH_FRONST,
    FISH_SLOW,
    FISH_BURNING,
    FISH_DEMON_NUMB_BURSTS,
    FISH_POSEIDON_AOE,
  };
  // Each value is written out, so a status can be added without shifting the others. The numbers
  // 7, 19, 32, 33 and 38 to 40 have no name, so don't loop over the range as if it were dense.
  enum GunStatus : int {
    GUNBASE_NORMAL_STATUS = 0,
    GUNBASE_SPEED_STATUS = 1,
    GUNBASE_DOUBLESHOT_STATUS = 2,
    GUNBASE_TOPSPEED_STATUS = 3,
    GUNBASE_TRIBLESHOT_STATUS = 4,
    GUNBASE_PENETRATE_STATUS = 5,
    GUNBASE_LOCKFISH_STATUS = 6,
    GUNBASE_HIGHT_LOCKFISH_STATUS = 8,
    GUNBASE_VIOLENT_ONE_STATUS = 9,
    GUNBASE_VIOLENT_TWO_STATUS = 10,
    GUNBASE_MEDICAL_SHOT_STATUS = 11,
    GUNBASE_SHIELD_SHOT_STATUS = 12,
    GUNBASE_JIJI_SHOT_STATUS = 13,
    GUNBASE_LIGHT_SHOT_STATUS = 14,
    GUNBASE_LASER_SHOT_STATUS = 15,
    GUNBASE_FREE_DOUBLE_SHOT_STATUS = 16,
    GUNBASE_FREE_DOUBLE_VIOLENT_STATUS = 17,
    GUNBASE_STORM_SHOT_STATUS = 18,
    // From here to 37 the statuses come in pairs: an even number, and the `BOSS` form of the same
    // effect one above it, as with 20 and 21 or 36 and 37.
    GUNBASE_PARALYSIS_STATUS = 20,
    GUNBASE_BOSS_PARALYSIS_STATUS = 21,
    GUNBASE_FRONST_STATUS = 22,
    GUNBASE_BOSS_FRONST_STATUS = 23,
    GUNBASE_POISON_STATUS = 24,
    GUNBASE_BOSS_POISON_STATUS = 25,
    GUNBASE_SLOW_SHOT_STATUS = 26,
    GUNBASE_BOSS_SLOW_SHOT_STATUS = 27,
    GUNBASE_DIZZINESS_STATUS = 28,
    GUNBASE_BOSS_DIZZINESS_STATUS = 29,
    GUNBASE_BURNING_STATUS = 30,
    GUNBASE_BOSS_BURNING_STATUS = 31,
    GUNBASE_SUNDER_STATUS = 34,
    GUNBASE_BOSS_SUNDER_STATUS = 35,
    GUNBASE_PURIFY_STATUS = 36,
    GUNBASE_BOSS_PURIFY_STATUS = 37,
    GUNBASE_RESTORE_BLOOD_STATUS = 41,
    GUNBASE_SOL_CURSE_PROP_STATUS = 42,
    GUNBASE_LUCKY_POTION_STATUS = 43,
  };
  using FishSpeStatus = ::FishSpeStatus;
  enum AwardType : int { AWARD_TYPE_POKER_MONEY = 1, AWARD_TYPE_JOLVI_POINT, AWARD_TYPE_TICKET };
  enum FishKind : int {
    UNKONWN,
    COMMON_NORMAL,
    COMMON_SPECIAL,
    COMMON_BOSS,
    DAN_DAN,
    PLANE,
    HEAVEN_PALACE,
    FOREST,
    RUIN_PALACE,
    PARTY,
    RONGYAN,
    MACHINE,
    MIJING,
    WATER_MARGIN,
    PANDA,
    RPG_QUNDAO,
    FENGSHEN,
  };

  // Multiplying radians by it gives degrees, so 3.14159 becomes about 180; dividing degrees by it
  // goes back.
  static constexpr double PI = 57.29577951308238;  // degrees to the radian, despite its name
  static constexpr int FRAME_TIME = 50;            // milliseconds of a logic step
  static constexpr int FAST_FRAME_TIME = 25;
  static constexpr int m_iNeedTaxFishGold = 50;
  static constexpr int m_iTaxFishPercent = 10;
  static constexpr int m_iAwardPoolMaxValue = 2'000'000;
  static constexpr int m_iMatchGemAwardPoint = 2400;
  static constexpr int m_iMatchGemAwardTipPoint = 1200;
  static constexpr int g_iBaofuMinFishPointNum = 30;
  static constexpr int g_iNBombMaxBetValue = 300;
  static constexpr int g_iNBombNeedVipLev = 3;
  static constexpr int g_iBigWinMinFishBet = 2000;
  // Unlike the constants above, this one can be changed at run time; being static, it is shared by
  // all instances and keeps its value when a new one is made.
  static inline int g_iBaofuMinGoldNum = 30'000;

  ServerUdpInfoRes serverUdpInfo;
  std::string m_strIOSInfullKey;
  // The fish socket
  std::string m_strFishChildIp;
  uint32_t m_iFishChildPort = 0;
  std::string m_strFishChildKey;
  std::string m_strFishChildIntranetIp;
  uint32_t m_iFishChildIntranetPort = 0;

  int m_iRoomType = 4;
  bool m_bIsMatchRoom = false;
  bool m_bIsFreeMatchRoom = false;
  int m_iNoFireLimtTime = 1800;  // seconds without a shot that the room tolerates
  int m_iFireSpeed = 0;          // milliseconds between two shots
  float m_fMoveSpeed = 0;        // of a bullet
  int m_iShotMaxNum = 0;         // live bullets of a seat
  float m_fShotMoveMaxSpeed = 0;
  int m_iPowerMaxNum = 0;
  int m_iBuyFrenzySecondMoney = 0;
  int m_iBuyShoutSecondMoney = 0;
  int m_iNewTaskBeginMonth = 0;
  int m_iNewTaskBeginDay = 0;
  int m_iNewTaskEndMonth = 0;
  int m_iNewTaskEndDay = 0;

  int64_t shotRobotFishBet = 0;
  int robotFishMainID = 0;
  bool m_bIsPreloadingModel = false;  // the robot fish's

  // Only scripts use these.
  int m_iMaxTableForOnePort = 0;
  int m_iUdpMainPort = 0;
  // Looking up a missing type with `operator[]` would insert it as false and make the map grow;
  // `find` or `contains` leaves it as it is.
  std::map<int, bool> m_dicSmalllFish{{g_iYellowBackDishFish, true}, {g_iClownfish, true}};
  std::map<int, int> m_dicSkillMapStatus;
  std::map<int, int> m_dicStatusMapSkill;
  std::map<int, bool> m_dicMeleeAttackFishs{{g_iPiranha, true}, {g_iDemonPiranha, true}};
  Ref<ZQ_InfullBase> infullBase;
  bool m_bIfCanUseObj = false;

  // The run configuration may send one address and port elsewhere, for tests.
  void SetOnlyGameInfo(const std::string& strIp, uint32_t iPort, const std::string& strIntranetIp,
                       uint32_t iIntranetPort) override;
  void SetFishChildInfo(const std::string& strIp, uint32_t iPort, const std::string& strIntranetIp,
                        uint32_t iIntranetPort);

  bool isPlaneRoom() const;
  bool IsPlaneRoom() const;
  bool IsMatchRoom() const;
  // `JudgeLeaveGame` asks this before `IsMatchRoom`, so if both held, the free match's rule would
  // decide.
  bool IsFreeMatchRoom() const;
  bool isFirstThreeRoom() const;
  // `ZQ_GamePlayerNode::IsUseMagic` passes this answer on, and `AddGold`, `ReduceGold` and
  // `GetGold` pick their balance by it at each call. If it changed during a visit, later calls
  // would use the other balance, and they would convert nothing.
  bool IsPowerRoom() const;  // where shots cost energy instead of gold
  std::string GetCoinStr() const;
  std::vector<int> GetAllRelatedFishID() const;

  bool IsFishShoal(int iFishType) const;
  bool IsFishBoss(int iFishType) const;
  bool IsloseToGunFish(int iFishType) const;
  bool IsFishGroup(int iFishType) const;
  bool IsFishEgg(int iFishType) const;
  bool IsTaskFish(int iFishType) const;
  bool IsForestEnergyFish(int iFishType) const;
  static bool IsFishNeedSound(int iFishType);
  static bool IsFishSpe(int iFishType);
  static bool IsRelatedFish(int iFishType);  // dies together with all of its type
  static bool IsGunBaseFish(int iFishType);
  static bool IsCanMissFreeze(int iFishType);
  static bool IsOutAOE(int iFishType);  // spared by blasts
  static bool IsShowFish(int iFishType);
  static bool IsOutFastUpdate(int iFishType);  // keeps its pace when the fish leave
  static bool IsAniFish(int iFishType);
  static bool UnableToFreeze(int iFishType);
  static bool CheckIsMachineSpeFish(int iFishType);
  static bool IsUsingDefaultGoldEffectPos(int iFishType);
  static bool IsSpecialBoss(int iFishType);
  static FishKind GetFishKind(int iFishType);
  static int GetFishAtlasType(int iFishType);  // the number of the atlas with its icon

  bool bLockFishStatus(int iStatus) const;
};
