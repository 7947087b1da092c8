#pragma once

#include <string>
#include <vector>

#include "engine/core/Maths.h"
#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"
#include "room/shows/TimelineShow.h"

class AddScreenMask;
class FishScorePanel;
class ZQ_GamePlayerNode;

enum class EffectFishMaskType { MASK_TYPE_BG = 1, MASK_TYPE_FISH = 2 };

// The base of the bosses whose death is a script: at steps that are counted from the start of the death, the title
// appears, the screen darkens, and the blasts go off that pay the prize. A subclass enters the steps in `SetTimeFrame`
// and overrides what happens at them. A step of 0 is never reached, and a step does only the first thing that is due:
//   HidePanelFram, ShowPanelFrame, finalBombFrame, a blast, a bomb, or its own steps and `ShowModelFrame`.
class ZQ_DeathEffectFish : public ZQ_SpecialAnimatedFish {
 public:
  int m_iRadius = 700;                           // of its blasts, in pixels of a screen that is 1200 wide
  int m_iRandomBombCount = 0;                    // in how many blasts this death pays
  int bombCount = 0;                             // those that the killer's client has reported
  std::vector<int> m_arrBombTempFrameIndex;      // the first bomb and the later ones: what one sees
  std::vector<int> m_arrFishDeadTempFrameIndex;  // the blasts: what is paid
  std::vector<int> m_arrCustomFrameIndex;        // steps of the subclass
  EffectFishMaskType m_eMaskType = EffectFishMaskType::MASK_TYPE_BG;
  bool bEffectFishMusic = true;
  int finalBombFrame = 0;
  int HidePanelFram = 0;  // the end
  int ShowPanelFrame = 0;
  int ShowModelFrame = 0;
  Ref<GameObject> effLoop;
  Ref<GameObject> effFinal;
  Ref<GameObject> deadEff;
  Ref<GameObject> FirstEff;
  Ref<GameObject> UIMask;  // an overlay, if the boss has one
  Ref<AddScreenMask> m_mask;
  int mCurExplosionTimes = 0;  // the blasts that have gone off
  bool hasBossComePanel = true;
  Ref<FishScorePanel> mFishPanel;
  Ref<ZQ_GamePlayerNode> deadPlayer;  // the killer, while the script runs

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void OnPlaySwimAnim() override;
  void OnPlayStandbyAnim() override;
  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void DeadUpdate() override;
  void Destory() override;

  virtual void SetTimeFrame();
  virtual void FinishEff();
  virtual void PlayFirstEff();
  virtual void ToCenter();
  virtual void PlayDead();
  virtual void PlayLoopEff(int i);
  virtual void PlayFinalEff();
  virtual void OnSpecialBossComePanelShow();
  virtual void OnEnterCustomFrame(int index);
  virtual void ShowUIEff();
  virtual void HideFishPanel();
  virtual void ShowFadeAnimationEvent();
  virtual void HideFadeAnimationEvent();
  // Whether it uses the overlay and the mask.
  virtual bool ShowSpecialUI();
  virtual bool UIMaskFadeAnimation();
  virtual bool CheckPosCanExplosion(Vec3 pos);

  void SerialExplosion();
  void ShowBgMaskPanel();
  void HideBgMask();
  void HandDropAdvance();
  static bool CheckIsRightPos(Vec3 pos);
  static bool CheckIsLeftPos(Vec3 pos);
  // Coins that burst at places in the world, one after the other if need be.
  void ShowMoreGoldEff(const std::vector<Vec3>& positions, bool needDelay);

 protected:
  // The fewest blasts for which `SetTimeFrame` has steps. The server decides how many there are.
  virtual int LeastBombs() const { return 1; }
  // A quiet script always shows the title, but neither holds back the pop-ups nor has a tune before its end.
  virtual bool IsQuiet() const { return false; }

  // In flat rooms it performs above the other fish.
  void RiseToPerformLayer();

  TimelineShow show;

 private:
  void StageDeath();
  void CutShort();
  void EndScript();
  void Announce();
  void PlayBlast(int index);
  void PlayBomb(int index);
  void ReachOwnSteps();
  void ShowOverlay();

  MaskShare darkened_;
  bool isStaged_ = false;
};
