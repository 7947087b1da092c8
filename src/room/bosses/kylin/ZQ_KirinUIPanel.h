#pragma once

#include <array>

#include "room/shows/TimelineShow.h"
#include "ui/framework/BasePanelNew.h"

class AddScreenMask;
class ClipPlayer;
class PositionTween;
class ScaleTween;
class UILabel;
class ZQ_GamePlayerNode;

// The rain of fire of a dead flame kylin. While it falls, a counter of hits races upward, and four explosions pay the
// prize, which the panel adds up and takes to the killer's seat. Only the killer's client reports the explosions.
class ZQ_KirinUIPanel : public BasePanelNew {
 public:
  static inline const std::string DEAD_EFFECT_KEY = "eff_173_dead_0_new_prefab";
  static constexpr int COMBSTATE_NUM = 4;
  static constexpr int TOTAL_BOMB_NUM = 4;

  Ref<UILabel> m_labHitNum;
  Ref<ClipPlayer> m_aniPanel;
  Ref<ClipPlayer> m_aniComboState;
  std::array<Ref<GameObject>, COMBSTATE_NUM> m_arrComboStateEffct;
  Ref<UILabel> m_labGoldNum;
  int m_iCurHitNum = 0;
  float m_fDuration = 0;  // of the rain, in seconds
  bool m_bHitNumRise = false;
  float m_fTimer = 0;
  int m_iDeadPos = 0;
  int m_iMainId = 0;  // 0 when no prize is left to pay
  int m_iLastPos = 0;
  Ref<GameObject> m_effStandby;  // a pillar of fire, for each explosion
  Ref<GameObject> m_effDead;
  Ref<GameObject> m_effHuoQiu;
  std::array<Vec3, 4> m_vecTweenPos{};  // by seat
  int64_t m_totalGoldNum = 0;
  int m_iRadius = 700;  // pixels of a screen that is 1200 wide
  Ref<ZQ_GamePlayerNode> m_targetPlayer;
  int m_iCurBombCount = 0;
  int m_iCurShowBombCount = 0;
  Ref<ScaleTween> m_fastTweenScale;  // the pulse of the hits
  bool m_bIsPlayerRemove = false;
  Ref<ScaleTween> mTweenScale;
  Ref<PositionTween> mTweenPosition;
  Action CallBack;
  Ref<AddScreenMask> m_mask;
  int createNum = 0;  // how dense the rain is

  void Start() override;
  void OnDestroy() override;
  void Init();

  // A kill that comes while another's prize isn't paid yet gets its gold without a rain.
  void OpenPanel(int deadPos, int mainId, float duration, int lastPos);
  // The one that it replaces is run.
  void AddCallBack(Action action);
  void OnRemovePlayer(int removePos);
  void HandleFishTide();
  static int BombCount(float t);
  static bool IsRise(float t);

  void CreateHuoQiu();
  void PlayFallAudio();
  void StartHitNumRise();
  void ChangeTime();
  void GoldRise();
  void PlayFastTween();
  void SerialExplosion();
  void SetPropInfo();
  void ReadySettlement();
  void PlayTween();
  void PlayHidePanelAni();
  void ShowResultPanel();
  void ShowSmallPanelAddGold();
  void ShowBgMask();
  void HideBgMask();

 private:
  void Update() override;
  static void PayWithoutRain(int mainId, int seat);
  void Reset();
  void ThinOutRain();
  void EndRain();
  void ShowNextCombo();
  void ShowComboState(int number);
  void StopPulse();

  TimelineShow show_;  // counts at the killer's seat
  MaskShare darkened_;
  bool closing_ = false;  // on its way to the seat
};
