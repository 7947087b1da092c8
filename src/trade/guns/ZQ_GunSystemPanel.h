#pragma once

#include <array>
#include <map>

#include "requests/AwaitedReply.h"
#include "trade/guns/GearItem.h"
#include "trade/guns/GearText.h"
#include "trade/guns/OwnedGear.h"
#include "ui/framework/BasePanelNew.h"

class ClipPlayer;
class SkeletonPlayer;
class StateAnimator;
class UIButton;
class UIEffectController;
class UIGrid;
class UILabel;
class UIPanel;
class UIScrollView;
class UISprite;
class UISprite_shader;
class UITexture;

// The player's guns and wings: two lists to filter, a stage on which the chosen one fires, its skills and stars, and
// the buttons that equip, renew and buy. In the lobby it reads and asks through the lobby's model, in a room through
// the seat's. Its other three tabs are panels of their own, which stand under its `root`.
//
// Wings are called gun seats or gun bases elsewhere. What guns and wings have in common is done once, on a `Side`.
class ZQ_GunSystemPanel : public BasePanelNew {
 public:
  static constexpr int kStars = 5;
  static constexpr int kSkills = 3;

  static inline Ref<ZQ_GunSystemPanel> m_instance;
  static inline bool m_bIsNeedReset = false;  // the next press of a tab builds it anew, even the current one

  Ref<GameObject> root;
  Ref<UISprite> tabNodeBg;
  Ref<UIButton> btnReturn;

  // The tabs: what is pressed, and what shows that it is the current one.
  Ref<GameObject> btnGun;
  Ref<GameObject> btnWings;
  Ref<GameObject> btnGunForging;
  Ref<GameObject> btnRobesForging;
  Ref<GameObject> btnRongZhu;
  Ref<GameObject> btnGunSelect;
  Ref<GameObject> btnWingsSelect;
  Ref<GameObject> btnGunForgingSelect;
  Ref<GameObject> btnRobesForgingSelect;
  Ref<GameObject> btnRongZhuSelect;
  Ref<UISprite> spr_RedDot;  // on the smelting tab
  Ref<GameObject> nowSelectTab;
  Ref<GameObject> nowSelectPanel;
  Ref<GameObject> newSelectTab;
  Ref<GameObject> newSelectPanel;

  // The lists. An entry of a pool that isn't filled is hidden.
  std::vector<int> allGunList;
  std::vector<int> allWingList;
  std::vector<std::shared_ptr<GearItem>> m_listGunItems;
  std::vector<std::shared_ptr<GearItem>> m_listWingItems;
  Ref<GearItem> nowChoosedGun;
  Ref<GearItem> nowEquipedGun;
  Ref<GearItem> nowChoosedWing;
  Ref<GearItem> nowEquipedWing;
  Ref<GameObject> gunItemPrefab;
  Ref<GameObject> wingItemPrefab;
  Ref<UIScrollView> GunScrollView;
  Ref<UIScrollView> wingsScrollView;
  Ref<UIGrid> gunGrid;
  Ref<UIGrid> wingsGrid;

  // The filters.
  FilterChain::Table _gunFilterChains = FilterChain::OfGuns();
  FilterChain::Table _wingsFilterChains = FilterChain::OfWings();
  int _currentGunFilterChainsIndex = 0;
  int _currentWingsFilterChainsIndex = 0;
  std::vector<Ref<UILabel>> _gunFilterItemArr;
  std::vector<Ref<UILabel>> _wingsFilterItemArr;
  Ref<UISprite> filterGunPanel;
  Ref<UISprite> filterWingsPanel;
  Ref<UIButton> btn_filterGunBox;
  Ref<UIButton> btn_filterWingsBox;
  Ref<UILabel> lab_filterGunTitle;
  Ref<UILabel> lab_filterWingsTitle;

  // What is told of the chosen gun and the chosen wings.
  Ref<UISprite> sprGunName;
  Ref<UISprite> sprWingName;
  Ref<UILabel> labGunDes;
  Ref<UILabel> labWingDes;
  Ref<UILabel> labGunSkillTitle_1;
  Ref<UILabel> labGunSkillTitle_2;
  Ref<UILabel> labGunSkillTitle_3;
  Ref<UILabel> labWingSkillTitle_1;
  Ref<UILabel> labWingSkillTitle_2;
  Ref<UILabel> labWingSkillTitle_3;
  std::array<Ref<UILabel>, kSkills> labGunSkillTitles;
  std::array<Ref<UILabel>, kSkills> labWingSkillTitles;
  Ref<UILabel> labGunSkillDetail;
  Ref<UILabel> labWingSkillDetail;
  Ref<UISprite> gunState;  // the switch of its special effect
  Ref<UISprite> wingState;
  Ref<UILabel> nowGunState;
  Ref<UILabel> otherGunState;
  Ref<UILabel> nowWingState;
  Ref<UILabel> otherWingState;
  Ref<UILabel> gunLeftDay;
  Ref<UILabel> wingLeftDay;
  Ref<UIButton> btnGunEquip;
  Ref<UIButton> btnGunRenew;
  Ref<UILabel> btnGunRenewLab;
  Ref<UILabel> gunTerms;  // what that button costs
  Ref<UIButton> btnWingEquip;
  Ref<UIButton> btnWingUnEquip;
  Ref<UIButton> btnWingRenew;
  Ref<UILabel> btnWingRenewLab;
  Ref<UILabel> wingTerms;
  std::vector<Ref<GameObject>> setPosBtns;  // those that are shown
  Vec3 centerPos{-3, -300, 0};
  Vec3 doubleLeftPos{-106, -300, 0};
  Vec3 doubleRightPos{100, -300, 0};
  Vec3 tripleLeftPos{-206, -300, 0};
  Vec3 tripleRightPos{200, -300, 0};
  Ref<GameObject> SkillInfo;  // the pop-up that explains a skill
  Ref<UILabel> property_describe;
  Ref<UISprite> skill_info_bg;
  Ref<UILabel> upgrade_describe;

  int gunLevel = 1;  // in stars
  int wingLevel = 1;
  bool isForever = false;  // these two speak of whichever item was looked at last
  bool isOverdue = false;
  bool showEquipGun = false;
  bool showRenewGun = false;
  bool showUpgradeGun = false;
  bool showEquipWing = false;
  bool showUnEquipWing = false;
  bool showRenewWing = false;
  bool showUpgradeWing = false;
  bool gunFuncClose = true;
  bool wingFuncClose = true;

  // Stars.
  Ref<GameObject> upgradeContent;
  Ref<UISprite> level_spr_1;
  Ref<UISprite> level_spr_2;
  Ref<UISprite> level_spr_3;
  Ref<UISprite> level_spr_4;
  Ref<UISprite> level_spr_5;
  std::array<Ref<UISprite>, kStars> levelSpr;
  Ref<GameObject> effUpgradeSuccess;
  Ref<GameObject> effUpgradeStar;
  Ref<UISprite> upgrade_bg;
  Ref<UILabel> upgrade_prop_name;
  Ref<UISprite> upgrade_prop_spr;
  Ref<UILabel> upgrade_prop_now_lab;
  Ref<UILabel> upgrade_prop_need_lab;
  Ref<UISprite> upgrade_slider_bg;
  Ref<UISprite> upgrade_slider_spr;
  Ref<UISprite_shader> btnUpgrade;
  bool upgrading = false;  // a request is out, or its show runs
  int maxLevel = kStars;

  // The stage.
  Ref<UITexture> texGun;
  Ref<UIPanel> texWing;
  Ref<UIEffectController> wingEffectControl;
  Ref<UIPanel> shotPanel;
  Ref<UIPanel> netPanel;
  std::map<int, Ref<GameObject>> gunEffs;  // what has been made, by id
  std::map<int, Ref<GameObject>> wingEffs;
  std::map<int, Ref<StateAnimator>> wingAnimators;
  std::map<int, Ref<GameObject>> shotEffs;
  std::map<int, Ref<GameObject>> netEffs;
  Ref<GameObject> nowGunEff;
  Ref<GameObject> nowWingEff;
  Ref<StateAnimator> nowWingAnimator;
  Ref<GameObject> nowShotEff;
  Ref<GameObject> nowNetEff;
  float m_fNowGunScale = 100;  // of the gun that was fitted last
  float m_fCurSpeed = 800;     // of a shot, in units a second
  float m_fDeltaTime = 0.025f;
  RoutineHandle m_coroutineA;  // the gun fires
  RoutineHandle m_coroutineB;  // the next three take turns in a demonstration
  RoutineHandle m_coroutineC;
  RoutineHandle m_coroutineD;
  RoutineHandle m_coroutineShotMove;
  Ref<GameObject> gunInfo;   // the normal barrels of a demonstration
  Ref<GameObject> kuangbao;  // its fury
  Ref<GameObject> splitGun;  // and its split barrels

  static Ref<ZQ_GunSystemPanel> GetInstance();
  static bool IsInit() { return m_instance; }
  void Start() override;
  void ShowPanel();
  void JumpToWingPanel();
  void ShowGunForgePanel();
  void SetRongZhuRedDot(bool show);
  void OnClick(GameObject& go) override;
  void Hide() override;
  void ResetUIStatus();
  void CheckShowNewPanel(Action before, Action after);
  void HideOldPanel();
  void ShowNewPanel();

  // _Lists.cpp
  void ShowGunPanel();
  void ShowWingPanel();
  void InitGunNum();
  void InitWingNum();
  bool CheckHasGun(int gunId);
  bool CheckIfNeedAdd(int gunId);
  // One more entry of the list.
  void CreateGunItem();
  void CreateWingItem();

  // _Details.cpp. The preview waits for the wings on its first showing.
  void SetChoosedGun(Ref<GearItem> item, bool isFirst, bool isNeedCheckUpGradePanel);
  void SetChoosedWing(Ref<GearItem> item, bool isNeedCheckUpGradePanel);
  void SetGunState();
  void SetWingState();
  void SetGunBtnShow();
  void SetWingBtnShow();
  void SetBtnPos();
  void SetGunFuncClose();
  void SetGunFunOpen();
  void SetWingFuncClose();
  void SetWingFuncOpen();
  void ShowGunSkillDetail(int gunId, int index);
  void ShowWingSkillDetail(int wingId, int index);
  void HideSkillDetail();

  // _Stars.cpp
  int GetUpgradeId();
  int GetUsePropId();
  uint32_t GetUpgradeUuid();
  int GetLevel();
  void ShowUpgradeContent();
  void HideUpgradeContent();
  void RefreshPropData();
  void ShowLevel(int level);
  void ShowUpGradeSuccess();
  void PlayStarSound();
  void EndUpgradeSuccess();
  void EndUpgrade();

  // _Actions.cpp: what the buttons do, and what has come of it. The model has been changed before the last five.
  void SetChoosedGunState();
  void SetChoosedWingState();
  void EquipGun();
  void EquipWing();
  void RefrehGun(int gunId, int uUid);
  void RefreshGunDelay(float delay);
  void RefresWing(int wingId);
  void RefreshGunInfo();
  void RefreshWingInfo();
  // What the player owns has been asked for anew.
  void ShowProperty();
  // The player wears again what it wore before the request.
  void RestoreWing();
  // Of the item whose switch was last pressed.
  uint32_t SwitchedUuid() const { return switchedUuid_; }

  // _Models.cpp
  void ShowGunAndWing();
  void HideGunAndWing();
  void ResetCoroutine();
  void ShowGunEff(int gunId);
  void GunPosFit(int gunId, GameObject& model);
  Ref<GameObject> ShowWingEff(int wingId);
  float GetDelay();
  void DelayShowGun();
  void GunDisplay(int gunId, bool isFirst);
  std::string GetShotAssetKey(int gunId);
  std::string GetNetAssetKey(int gunId);
  Ref<GameObject> GetShot(int gunId);
  Ref<GameObject> GetNet(int gunId);
  void HideNetEff();
  bool IsGunCanDisplay(int gunId);

  // _Preview.cpp
  Routine ShowNewGunFire(int gunId, Ref<ClipPlayer> clips, Ref<StateAnimator> animator, Ref<SkeletonPlayer> skeleton,
                         Ref<GameObject> firePoint, Ref<GameObject> fireEffect, bool isFirst);
  Routine ShowGunFire(int gunId, Ref<SkeletonPlayer> skeleton, Ref<GameObject> firePoint, bool isFirst);
  Routine ShowOldGunFire(int gunId, Ref<ClipPlayer> clips, Ref<GameObject> firePoint, bool isFirst);
  Routine ShotMove(Ref<GameObject> shot, int gunId);
  Routine GunFire(Ref<ClipPlayer> clips, Ref<StateAnimator> animator);
  Routine SplitGunFire(Ref<GameObject> splitGun);
  Routine ShowNormalAttack(int gunId, Ref<SkeletonPlayer> skeleton, float firstWait);
  Routine ShowKuangBaoAttack(int gunId, Ref<SkeletonPlayer> skeleton);
  Routine ShowSplitAttack(int gunId, Ref<SkeletonPlayer> skeleton);
  Routine ShowNewNormalAttack(Ref<ClipPlayer> clips, Ref<StateAnimator> animator, float firstWait);
  Routine ShowNewKuangBaoAttack(Ref<ClipPlayer> clips, Ref<StateAnimator> animator, float firstWait);
  Routine ShowNewSplitAttack(Ref<ClipPlayer> clips, Ref<StateAnimator> animator, float firstWait);

 private:
  // The guns, or the wings, by the fields that each have.
  struct Side {
    bool isWing;
    std::vector<int>& ids;
    std::vector<std::shared_ptr<GearItem>>& items;
    Ref<GearItem>& chosen;
    Ref<GearItem>& equipped;
    Ref<GameObject>& itemTemplate;
    Ref<UIGrid>& grid;
    Ref<UIScrollView>& view;

    FilterChain::Table& chains;
    int& chain;
    std::vector<Ref<UILabel>>& menuEntries;
    Ref<UISprite>& menu;
    Ref<UILabel>& menuTitle;

    Ref<UISprite>& name;
    Ref<UILabel>& description;
    std::array<Ref<UILabel>, kSkills>& skillTitles;
    Ref<UILabel>& skillDetail;
    Ref<UISprite>& effectSwitch;
    Ref<UILabel>& switchNow;
    Ref<UILabel>& switchOther;
    Ref<UILabel>& timeLeft;
    Ref<UILabel>& renewCaption;
    Ref<UILabel>& terms;

    int& level;
    bool& showsEquip;
    bool& showsRenewal;
    bool& showsStars;
    bool& effectIsOff;

    std::optional<GearText> TextOf(int id) const { return isWing ? GearText::OfWing(id) : GearText::OfGun(id); }
  };
  Side Guns();
  Side Wings();
  // Of the tab that is current; nothing on the other three.
  std::optional<Side> CurrentSide();

  void Update() override;
  void FollowExpiry();
  void FindTabs();
  void LeaveOutPowerTabs();
  bool IsBusy();
  void OpenPanel(Ref<GameObject>& tab);
  // These tell whether they have handled the press.
  bool PressTab(const GameObject& pressed);
  bool OpenTab(const Ref<GameObject>& marker, const Ref<GameObject>& content, Action before, Action after);
  bool PressGearButton(const GameObject& pressed);
  bool PressGear(const GameObject& pressed);
  void StepBackForForge();
  void ShowWornGun(bool isFirst);

  // _Smelting.cpp
  bool IsSmelting();
  bool OpenSmelting();

  void BuildMenu(const Side& side, std::string_view entryPath);
  void OpenMenu(const Side& side, bool open);
  void OnFilterClick(GameObject& entry);
  void ShowChainName(const Side& side);
  void FillList(const Side& side, std::vector<OwnedGear> owned);
  void AddItem(const Side& side, std::shared_ptr<GearItem> item);
  GearItem& ItemAt(const Side& side, size_t place);

  void Choose(const Side& side, const Ref<GearItem>& item);
  void Describe(const Side& side);
  void DescribeSkills(const Side& side, const GearText& text);
  void ShowOwnership(const Side& side);
  void ShowTimeLeft(const Side& side, const OwnedGear& owned);
  void ShowSwitch(const Side& side, bool isOn);
  void ShowButtons(std::initializer_list<std::pair<Ref<UIButton>, bool>> buttons);
  void ExplainSkill(const Side& side, int id, int index);
  void CheckStars(bool has);
  void MarkEquipped(const Side& side);

  void Equip();
  void WearWing(int wingId);
  void FlipSwitch(const Side& side);
  void RenewOrBuy(const Side& side);
  void RenewGun(int gunId);
  void ShowGunAfterWing();

  void Shoot(int gunId, const Ref<GameObject>& firePoint, float drop);
  void PutOnStage(GameObject& effect, UIPanel& stage);

  AwaitedReply upgrade_;
  AwaitedReply equipGun_;
  AwaitedReply equipWing_;
  uint32_t gunBefore_ = 0;
  std::optional<int> wingBefore_;  // while a change of wings is under way
  uint32_t switchedUuid_ = 0;
};
