#pragma once

#include <vector>

#include "requests/AwaitedReply.h"
#include "ui/framework/BasePanelNew.h"

class ClipPlayer;
class UIButton;
class UILabel;
class UISprite;

// The collection's third tab, which raises the player's gun bet step by step, for crystals. Essence makes a forging
// certain, and on request the panel forges on until it succeeds. Its figures are those of the lobby's model, in a room
// too.
class ZQ_GunForgePanel : public BasePanelNew {
 public:
  enum Status { kUnknown = -1, kLocked, kShort, kReady, kReadyWithEssence, kAtTheTop };
  static constexpr Color m_sc_red{1, 0.25882354f, 0, 1};

  static inline Ref<ZQ_GunForgePanel> m_instance;

  Ref<GameObject> root;
  Ref<GameObject> nextLab;  // what is told of the next bet
  Ref<UILabel> level_lab;
  Ref<UILabel> next_level_lab;
  Ref<UILabel> match_score_lab;
  Ref<UILabel> max_gun_lab;
  Ref<UILabel> tips_lab;
  Ref<UIButton> forge_btn;
  Ref<UILabel> labForge;
  Ref<UISprite> tick_btn;  // to use essence
  Ref<UISprite> tick_spr;
  Ref<UISprite> auto_btn;  // to forge on after a failure
  Ref<UISprite> auto_spr;
  Ref<UILabel> auto_tip_lab;
  Ref<UILabel> have_essence_lab;
  Ref<UILabel> need_essence_lab2;
  std::vector<Ref<UILabel>> m_lisHaveMaterialLab;
  std::vector<Ref<UILabel>> m_lisNeedMaterialLab;
  Ref<GameObject> eff_forge;
  Ref<GameObject> effForgeResult;
  Ref<UISprite> result_shade;  // covers the button that stops the automatic forging, and stands in for it
  Ref<ClipPlayer> aniForgeResult;
  Ref<UILabel> labUpgradeBefore;
  Ref<UILabel> labUpgradeAfter;
  Ref<UILabel> fail_prop_lab;

  int m_iCurForgeStatus = kUnknown;
  bool forging = false;  // a request is out, or its result is shown
  bool autoForge = false;
  int m_iFailGetEssence = 0;  // what the last forging has given back

  static Ref<ZQ_GunForgePanel> GetInstance();
  static bool IsInit() { return m_instance; }
  void Start() override;

  // Also asks the server for what the next forging takes, while nobody knows.
  void ShowGunForgePanel();
  void UpdateForgeInfo();
  void UpdateMaterialsInfo(int next);
  void UpdateBetInfo(int current, int next);
  void UpdateForgeButton();
  void SetForgeStatus(int status);
  void ChangeTips();

  void OnClick(GameObject& go) override;
  void OnForgeClick();
  void SetAuto(bool on);
  void SendForgeGunReq();

  // The show of a reply; 0 stands for success.
  void reflash(int iFailGetEssence);
  void ShowResult(bool succeeded, int essence);
  void ShowForgeResultAni();
  void PlaySuccessAni();
  void PlayFailAni();
  void HideSuccessAni();
  void HideFailAni();

 private:
  void Update() override;
  void PressTick();
  void ShowForging(bool automatic);
  void StopAuto();

  AwaitedReply reply_;
  bool isShort_ = false;
  bool succeeded_ = false;
};
