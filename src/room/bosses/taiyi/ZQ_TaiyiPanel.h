#pragma once

#include <array>

#include "room/shows/TimelineShow.h"
#include "ui/framework/BasePanelNew.h"

class AlphaTween;
class ClipPlayer;
class PositionTween;
class ScaleTween;
class UILabel;
class UISprite;

// Shows a prize of Master Taiyi: he and his rival play two skills in a random order, each of which adds its share to a
// combo, and a third that adds the rest. Then the gold flies to the killer's seat. Amounts are multiples of the bet.
class ZQ_TaiyiPanel : public BasePanelNew {
 public:
  // The share of the prize that each play of a skill pays; the third pays at least its own.
  float m_iSkillBet1 = 0.1f;
  float m_iSkillBet2 = 0.15f;
  float m_iSkillBet3 = 0.2f;
  int m_iMinSkillTime1 = 1;
  int m_iMinSkillTime2 = 1;
  int m_iMaxSkillPlayTime = 6;  // of the first two skills together
  // Seconds
  float m_fSkillComboTime1 = 0.9f;
  float m_fSkillComboTime2 = 2;
  float m_fSkillComboTime4 = 2.6f;
  float m_fSkillDelay = 1.5f;
  float m_fModelMovePosx = 10;  // how far to the left the two wait

  int m_iGold = 0;
  int m_iGunBet = 0;
  int m_iDisPlayPos = 0;
  int m_iFishType = 0;
  std::vector<int> m_listPlayList;  // skills, from 1 to 3
  int m_iCurPlayIndex = 0;
  int m_iNowComboNum = 0;
  int m_iNowComboShowIndex = 0;
  Action CallBack;  // once the award has been shown
  Ref<UISprite> m_sprSkillTitle;
  std::vector<Ref<GameObject>> m_arrComboShow;  // one for each hundred of the combo
  Ref<GameObject> m_goGoldBg;
  Vec3 m_vSGBPanelPos{0};  // beside the rival, on the canvas of the drops

  void Start() override;
  void OnDestroy() override;

  // An award that is still being shown is paid at once by either.
  void AddCallBack(Action action);
  void GetAward(Ref<GameObject> parent, int gold, int gunBet, int displayPos, int fishType);

  void StartAction();
  void Show() override;
  void StartGame();
  void ShowBgMaskPanelColor();
  void ResetPanel();
  Routine PlayNext();

  void GetBet(int num, float duration, bool useAniLab);
  void GetBetLastWave(int num, float duration);
  void TestLastWave();
  void ComboAnimStop();
  Routine GoldRise(int64_t targetGold, float duration);
  void GoldShowPanelAniStop();
  void ShowSkillName(const std::string& spriteName);
  void AddGold(int deltaGold, Vec3 pos);
  void PlayAnimation(Ref<ClipPlayer> anim, const std::string& animName1, const std::string& animName2);

  void PlayLeave();
  void OnMoveFinished();
  void HideGoldPanel();
  void RemovePanel();
  void RemovePlayer(int seat);

 private:
  // One of the two on the stage. It has no parts if the stage can't be loaded.
  struct Actor {
    Ref<PositionTween> moving;
    Ref<ClipPlayer> clips;
    Vec3 place{0};
  };

  std::vector<int> DrawSkills() const;
  void PrepareStage(Ref<GameObject> parent);
  Actor FindActor(const std::string& name) const;
  void Place(const Actor& actor) const;
  void BeginSkill(int skill);
  void Pay(float share, Vec3 place);
  Routine PlaySkill1();
  Routine PlaySkill2();
  Routine PlaySkill3();
  void RaiseCombo(int num, float duration);
  void ShowComboStyle(int index);
  void HideAll();
  void PayNow();

  Ref<GameObject> stage_;
  Actor taiyi_;
  Actor rival_;
  std::array<Ref<GameObject>, 3> effects_;
  Ref<UILabel> comboNumber_;
  Ref<ClipPlayer> comboClips_;
  Ref<ScaleTween> comboScale_;
  Ref<AlphaTween> comboAlpha_;
  Ref<UILabel> goldNumber_;
  Ref<ClipPlayer> goldClips_;
  Vec3 goldPlace_{0};
  TimelineShow show_;
  bool unpaid_ = false;  // an award is on its way to the seat
};
