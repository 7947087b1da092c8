#pragma once

#include <array>
#include <map>
#include <memory>
#include <vector>

#include "room/net/RoomModels.h"
#include "room/shots/IdleLists.h"
#include "room/shots/ZQ_ShotBase.h"

class ZQ_SkillLaserBaseShot;
struct SpecialShotHitFishDef;

struct ShotInfo {
  int m_iShotID = 0;
  int m_iShotLevl = 0;
};

// The bullets of a room, and the arcs that join fish which die together.
class ZQ_ShotContain : public Object, public RoomModels {
 public:
  static inline Ref<ZQ_ShotContain> m_instance;

  std::vector<std::shared_ptr<ZQ_ShotBase>> m_lisShots;  // oldest first
  std::vector<ShotInfo> m_lisShotsBak;                   // the latest
  Ref<GameObject> m_shotContain;
  std::array<int, 4> m_playerShotNumArr{};
  std::array<std::shared_ptr<ZQ_SkillLaserBaseShot>, 4> m_laserBaseShots;  // by seat, from its first laser shot on
  std::array<uint32_t, 4> m_stormShotBombValue{};

  std::map<int, std::vector<Ref<GameObject>>> m_dicElectric;  // by chain number
  int m_iNumFishNum = 0;
  int m_iElecticTime = 0;
  Ref<GameObject> m_effContainObj;
  std::vector<Ref<GameObject>> m_lisRelateEff;
  int m_iRelateEffShowTime = 0;

  ZQ_ShotContain();
  void Init();
  void Update();
  void MonoUpdate(float deltaTime);

  void AddShot(const ShotGeneralInfo& shotGeneral);
  static int GetShotIdleKey(ZQ_GameGlobalParam::ShotClassType classType, int iGunID, int iShotLv);
  int GetPlayerShotNum(int iPlayerPos) const;
  void AddShotInfoBak(const ShotInfo& info);
  int GetShotLevlByID(int iShotID) const;

  // The server's word that another seat's bullet has hit.
  void Explosion(int iShotID, int iPos);
  void RemoveShot(int iPos);
  void ClearSelfShot();

  // Skill bullets
  void OnAddLaserShot(const ShotGeneralInfo& shotGeneral);
  void OnAddStormShot(const ShotGeneralInfo& shotGeneral);
  uint32_t GetStormShotBombValue(int pos) const;
  void CheckLaserBaseShot();
  void LaserBaseShotCollision(const std::vector<ZQ_IBumped*>& bumpedObjs);
  void OnSpecialShotHitFish(const SpecialShotHitFishDef& hit);

  // Chains from an electric fish to those that it kills
  void OnElectric(int iNumbfishMainID);
  void AddElectric(Vec3 vNumbFishViewPos, Vec3 vFishPos, std::vector<Ref<GameObject>>& lisElectric, int iNumFishNum);
  int GetNumFishNum();
  void ClearElectric(int iNumFishNum);

  // Links between related fish
  void OnRelateFishDead();
  void ClearRelateEff();

 private:
  void CreateQueuedShots();
  void StepShots();
  void AgeEffects();
  ZQ_ShotBase* FindShot(int shotId, int seat) const;
  int ShowChain(Vec3 fishPosition);
  std::vector<Vec3> PlacesOfLastDead() const;

  IdleLists<int, ZQ_ShotBase> m_dicIdleShots;
  // The id and seat of each bullet that the server ended before it was made
  std::vector<std::pair<int, int>> m_dicShoutNotGeneralShot;
};
