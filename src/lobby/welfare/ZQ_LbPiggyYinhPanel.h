#pragma once

#include <string>
#include <vector>

#include "ui/framework/PopUpPanel.h"

class ClipPlayer;
class RulePage;
class UIButton;
class UILabel;
class UIPanel;
class UISprite;
class UITexture;

// The piggy bank. The player strikes a pig four times and collects what it held; the server may have a further pig
// behind it, up to five in a chain, whose gold a summary adds up.
class ZQ_LbPiggyYinhPanel : public PopUpPanel {
 public:
  static constexpr int kPigs = 5;

  Ref<UIButton> broken_btn;
  Ref<UIButton> close_btn;
  Ref<UIButton> help_btn;
  Ref<UIButton> close_rule_btn;
  Ref<UIPanel> rule_panel;
  Ref<UILabel> rule_lab;
  Ref<UILabel> tip_0;
  Ref<UILabel> tip_1;
  Ref<UILabel> tip_2;
  Ref<UILabel> tip_3;
  Ref<UILabel> tip_4;
  Ref<UILabel> tip_5;
  Ref<UISprite> gold_num_spr;
  Ref<UILabel> gold_num_lab;
  Ref<UILabel> hammerNum;
  Ref<UITexture> hammer_tex;
  Ref<UISprite> mask;  // what the player taps
  Ref<UISprite> congratulate_spr;
  Ref<UILabel> pig_gold_lab;
  Ref<UIButton> confirm_btn;
  Ref<UIPanel> pigGetAwardPanel;
  Ref<UIButton> confirm_btn_award;
  Ref<UISprite> result_tip_lab;

  std::vector<Ref<GameObject>> smallPigs;
  std::vector<Ref<GameObject>> pigStarList;
  Ref<GameObject> m_bg;
  Ref<GameObject> m_hammerMouse;
  Ref<GameObject> m_resultEff;
  Ref<GameObject> m_hitEff;

  // Parts of the pig that is up.
  Ref<GameObject> pig_origin_tex;
  Ref<GameObject> pig_break_tex;
  Ref<GameObject> eff_pig_new_cx;
  std::vector<Ref<GameObject>> m_lisPigStatus;  // the stages of its cracks
  Ref<GameObject> QZero;

  int m_iCurStatus = 0;  // 0 at rest; 1 to 3: the cracks that the next hit makes; 4: the next hit breaks it
  bool m_bShowAni = false;
  bool m_bShowHammer = false;
  int64_t m_iGetGold = 0;
  int iHaveNextPig = 0;
  bool bFirstShow = false;    // the welfare centre has sent the request
  bool bShowByFuli = false;   // and is shown again at the end
  bool needAutoOpen = false;  // waits for the inventory
  int playTime = 0;

  void Start() override;
  void ShowPanel();
  void Refresh();
  void OnOpenPig(int64_t iGetGold, int showIndex, int hasNextPig);
  bool CheckOpenPig();
  void OnClick(GameObject& pressed) override;
  // Only scripts call these two.
  std::string getPigStr();
  void AdjustPostion();

  // _Breaking.cpp
  void ChangeToHammer();
  void ShowAni();
  void ShowHitEff();
  void ShowStatus();
  void onShowResult();

 private:
  void Update() override;
  void Open();
  void ShowHint();
  void PutUp(int pig);
  void HideOtherPigs(int pig);
  void AskToBreak();
  void Leave();

  void EndHit();
  void HideHammer();
  void PlayHitSound();
  void BreakApart();
  void ShowCollect();
  void Collect();
  void GoOn();
  void FadeBrokenPig();
  void RaiseNextPig();
  void StrikeNextPig();
  void TellNoFurtherPig();
  void Ding();

  Ref<RulePage> rules_;
  bool isAsking_ = false;
};
