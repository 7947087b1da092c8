#pragma once

#include <memory>
#include <string>

#include "engine/scene/GameObject.h"

class ClipPlayer;
class FishFoodInfo;
class LineRenderer;
class Renderer;
class ZQ_FishPetPathAnimator;
class ZQ_PetAI;
struct FishPetAttri;
struct FishPetGeneralInfo;
struct FishPetInfoDef;

enum class FishPetBehavior { SWIMMING, PATH_FINDING, FORAGING, EATING, DESTROY };
enum class FishPetSpeakType { NONE, HUNGRY, NORMAL, HARVEST };

// One pet in the water. It wanders, chases pellets while it is hungry, ripens, talks and plays. What lasts of it is in
// its record, which it shares with the player model. Times are steps of 50 ms, and speeds are shares of its normal one.
class ZQ_PetBase : public Object {
 public:
  enum class PathType { RANDOM, TARGET };
  enum FoodSearch : int { kSamePellet, kNewPellet, kNoPellet, kNoHelpLeft };

  static constexpr int m_sc_iRandomPathPointNum = 10;
  static constexpr int m_sc_iSpeakPercent = 5;
  static constexpr int m_sc_iForceSpeakPercent = 100;
  static constexpr int kStepsASecond = 20;
  static constexpr float kDashSpeed = 6;
  static constexpr const char* kSwimClip = "swim0";

  int m_iPetType = 0;
  int m_iPetSeqID = 0;
  std::shared_ptr<FishPetInfoDef> m_petInfo;
  FishPetBehavior m_behavior = FishPetBehavior::PATH_FINDING;
  bool m_bPause = false;

  Ref<GameObject> m_petBody;
  Ref<GameObject> m_petCenterPoint;  // what a tap hits, and where icons and bubbles stand
  Ref<GameObject> m_matFreeze;       // the highlight, if it has one
  Ref<ClipPlayer> m_petAni;
  int m_iAniPlayLeftTime = 0;
  Ref<GameObject> shadowTrans;
  Ref<Renderer> shadowRender;
  Ref<GameObject> m_effBuffLine;
  Ref<LineRenderer> m_buffLineRenderer;
  Ref<GameObject> m_buffLineTrans;  // the pet that the line leads to

  std::shared_ptr<ZQ_PetAI> m_petAI;
  Ref<ZQ_FishPetPathAnimator> m_pathAnimator;
  Ref<GameObject> m_petPath;
  PathType m_pathType = PathType::RANDOM;
  int m_iCurPointNum = 1;  // the last that it passed
  float m_fPathSpeed = 1;
  float m_fTargetSpeed = 1;
  int m_iConstantSpeedLeftTime = 0;

  std::shared_ptr<FishFoodInfo> m_targetFoodInfo;
  Vec3 m_vecTargetPos{0};
  float m_fTargetDistance = 0;
  int m_iHungryCountTime = 0;
  int m_iProduceTimeCount = 0;

  FishPetSpeakType m_curSpeakType = FishPetSpeakType::NONE;
  std::string m_szSpeakContent;
  int m_iSpeakTime = 0;  // left of this speech
  int m_iSpeakTimeCount = 0;
  bool m_bPlaying = false;
  int m_iPlayCountTime = 0;
  int m_iFastMoveStep = 0;  // bursts and rests of this play

  // False, with nothing made, for a pet without a record, a kind or a body.
  bool Init(const FishPetGeneralInfo& generalInfo);
  void Update();
  void Destroy();
  void SetPause(int iIsPause);
  int GetCurPetStatus() const;
  std::string GetMatureLeftTime() const;
  Ref<GameObject> GetCenterPoint() const { return m_petCenterPoint; }

  // Looks.
  bool GetFishBody();
  void RefreshPetScale();
  void ControlSpeed(float speed);  // of the clip
  void ShadowUpdate();
  void BuffUpdate();
  void ShowEffBuff(bool bShow);
  void ShowEffLine(GameObject* nextPetTrans) { m_buffLineTrans = nextPetTrans; }
  void OnChosen();
  void OnNotChosen();

  // Swimming.
  void PlayRamdomPath(bool bNew);
  void PlayTargetPath();
  void SetPathMode();
  void ChangeSpeed(float pathSpeed);
  void ChangeToForagingSpeed();
  void ChangeToNormalSpeed();
  void ChangeToSwimming();
  void SwimmingUpdate();
  void OnAnimationPointReachedWithNumber(int pointNumber);
  void SwimmingPointReachedUpdate(int pointNumber);
  int GetRangePath() const;

  // From hunger to the harvest.
  void HungryUpdate();
  FoodSearch FindFood();
  bool CheckIfNeedChangeFood() const;
  void SetTargetPos();
  void ChangeToForaging();
  void ForagingPointReachedUpdate(int pointNumber);
  void ChangeToEating();
  void EatingUpdate();
  void OnEatFood();
  void ProduceUpdate();
  void OnHarvest();
  void OnFriendHarvest();

  // Talking: one pet at a time, unless the player makes another.
  void HandleSpeak(bool bForce = false);
  static int RandomSpeakIndex(int count, int percent);  // -1 for silence
  void SetCurSpeakType(FishPetSpeakType type);
  void SpeakUpdate();
  FishPetSpeakType GetCurSpeakType() const { return m_curSpeakType; }
  const std::string& GetSpeakContent() const { return m_szSpeakContent; }

  // Playing: a dash or a trick. The two chances count out of 9,999.
  void ChangeToPlaying();
  void Playing(int fastSwimPercentage, int actPercentage);
  void PlayingUpdate();

 private:
  void WanderOnFrom(int point);
  void BeginPath(PathType type, int point);
  bool IsAtTargetSpeed() const;
  void EaseSpeed(float share);
  void PlayClip(const std::string& name);
  bool CountDownClip();
  bool IsIdleAndFed() const;
  void ConsiderPlaying();
  void BeginTrick(bool second);
  void DashUpdate();

  std::shared_ptr<FishPetAttri> kind_;
};
