#pragma once

#include <array>
#include <set>
#include <string>

#include "room/net/RoomModels.h"
#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/BasePanel.h"

class UIButton;
class UILabel;
class UISprite;

// The own seat's bar of props and skills. A press only sends a request: cool-downs start on the server's word, and
// everything shown is refreshed from the seat's model five times a second.
class ZQ_OperationPanel : public BasePanel, public RoomModels {
 public:
  // The number behind a button's name "prop_btn_". From the nuke to the potion they lie in the warheads' fold-out.
  enum Slot : int {
    kLock,
    kFreeze,
    kGourd,
    kViolent,
    kClone,
    kNuke,
    kBronzeWarhead,
    kSilverWarhead,
    kGoldWarhead,
    kWhiteGoldWarhead,
    kPotion,
    kLightning,
    kLaser,
    kTreasureMap,
    kMagicLamp,
    kStorm,
  };
  static constexpr int MAX_BTNS = 16;
  static constexpr int kRegularSlots = 5;  // from the lock to the clone
  static constexpr std::array<int, 3> kAutoSlots{kLock, kViolent, kClone};
  static constexpr std::array<int, 3> kEnergySlots{kLightning, kLaser, kStorm};
  template <class T>
  using PerSlot = std::array<T, MAX_BTNS>;

  static inline std::string guidePlayerPrefs;  // the preference that is 1 once a warhead has been used

  Ref<UISprite> prop_des_spr;
  Ref<UILabel> prop_des_lab;
  Ref<UISprite> nuclear_spr;  // opens and closes the fold-out
  Ref<UISprite> arrow_spr;    // closes it
  Ref<UISprite> nuclear_bg_spr;
  Ref<UIButton> magic_lamp_btn;
  Ref<UISprite> magic_lamp_mask;
  Ref<UILabel> magic_lamp_num;
  Ref<UILabel> dantou_lable;
  Ref<UILabel> dantou_guild;  // the hint that points at the warheads

  PerSlot<Ref<UIButton>> m_PropBtns;
  PerSlot<Ref<UISprite>> m_PropMaskSprs;
  PerSlot<Ref<UISprite>> m_PropPriceSprs;
  PerSlot<Ref<UILabel>> m_PropPriceLabs;
  PerSlot<Ref<UILabel>> m_PropNumLabs;
  PerSlot<int> m_PropID{};
  PerSlot<int> m_PropNums{};       // as last written, or -1
  PerSlot<int> m_arrPropCdTime{};  // milliseconds left
  PerSlot<int> m_iPropIdInUse{};   // the card of a running skill

  // Of violent and clone
  std::array<Ref<UISprite>, 2> m_SkillLockSpr;
  std::array<Ref<UISprite>, 2> m_SkillLev1Spr;
  std::array<Ref<UISprite>, 2> m_SkillLev2Spr;
  std::array<Ref<UISprite>, 2> m_SkillLev3Spr;
  std::array<Ref<UISprite>, 4> m_SkillFreeSpr;  // and of lightning and laser
  // Of the energy slots
  std::array<Ref<UISprite>, 3> m_GunSkillBarSpr;
  std::array<Ref<GameObject>, 3> m_propBtnEff;
  std::array<Ref<GameObject>, 3> m_skillPowerEff;
  std::array<Ref<GameObject>, 3> m_gunSkillBarEff;
  // Of the regular slots
  std::array<Ref<GameObject>, kRegularSlots> m_propAutoUseEff;
  std::array<int, kRegularSlots> m_iAutoUsePropStates{};
  std::array<Vec3, kRegularSlots> m_RegularSkillPos{};
  std::array<bool, 8> m_bShowBuyPropTip{};
  std::array<int, 3> propPriseArray{};  // the prices last written

  Ref<GameObject> m_NuclearPart;
  Ref<GameObject> m_NuclearButtonPart;  // the fold-out
  Ref<UISprite> m_BombLockSpr;
  Ref<PositionTween> m_arrowSprTween;
  Ref<ScaleTween> m_nulcearBgTween;

  int m_iLastPropClick = -1;
  int m_iCurrentClickPropIndex = 0;  // the slot that automatic use is at
  bool m_bIsPressed = false;         // a long press lasts
  int iLongPressEvent = -1;
  int64_t m_iLastTime = -1;  // of the last step
  int showDrop = -2;         // steps towards the newcomer's notification; -1 waits to count, -2 doesn't
  bool isInFreeGame = false;
  bool isInPowerGame = false;
  bool m_bIsShowNuclearPartExtend = false;
  bool m_bHasSkillPowerEffShow = false;
  bool m_bIsNeedShowPropDes = false;
  bool bIsInitNormalSkillBtn = false;
  bool bStarted = false;
  bool bShowGuide = true;
  // Whether a price has been written for good
  bool setPropPrice = false;
  bool setPrice = false;
  bool setSpr5 = false;
  bool setSpr11 = false;
  bool setSpr12 = false;

  // The room mediator's; empty outside a room.
  static Ref<ZQ_OperationPanel> OfRoom();
  // For whoever opens a panel that the room's warheads would cover.
  static void FoldWarheadsIn() { OfRoom()->HandleNuclearPartExtend(false); }

  void Start() override;
  void Init();
  void UpdateFiveMs();  // every 200 ms
  void OnClick(GameObject& go) override;
  void OnPress(GameObject& go, bool pressed) override;
  void UpdateRegularSkill();
  void ShowPropDes(int iProp, bool bIsShow);
  void ShowPropNow();

  // In the world, for those who point at a button.
  Vec3 GetLockBtnPos() const;
  Vec3 GetIceBtnPos() const;
  Vec3 GetGourdBtnPos() const;
  Vec3 GetViolentBtnPos() const;
  Vec3 GetCloneBtnPos() const;
  Vec3 GetArtifactBtnPos() const;

  // Skills and cool-downs
  int getViolentId() const;  // both are 0 while the skill is locked
  int getAvatarId() const;
  bool IfFreeSkillType(int iSkillType) const;
  bool IfShowFreeSkill(int index) const;
  bool CheckVip(int index) const;
  bool CheckSkillCD() const;  // whether the seat is locked on a fish
  void RefreshSkill();
  void HandleOperationSkill(int iSkillType);
  void UpdateSkillCdTime(int iSkillType);
  void UpdatePropCdTime(int iPropId);
  int GetActiveSkillCDTime(int iSkillType, bool bTimeGain) const;
  bool IsSkillInTimeGain(int iSkillType) const;
  void OnAddSP(int iAddSP);
  void OnAddWeaponFuncEnergy();
  void FinishShowSkillPowerEff();
  Ref<GameObject> GetSPEffObj();
  void HandleNormalSkillShow(bool bIsShow);
  void OnVipLevUp();
  void OnChangeGun();

  // Props and buying
  void UpdatePropNum();
  int GetPropID(int iIndex, bool bIsBinding) const;
  bool IsArtifactProp(int iPropID) const;
  void HandleOperationProp(int iPropId);
  void HandleUseLuckyPotion();
  void HandleBuyProp(int iPropId);
  bool IsShowBuyTip(int iPropType) const;
  void ConfirmBuyProp();  // both for the slot that was clicked last
  void OnSelectNoTipAgain();
  void ShowVipPanel();
  void ShowCrgeGemPanel();

  // Automatic use
  void AutoUseProp(int iPropIndex);
  void SetAuto(int index, bool state, bool showTip);
  void SetAutoEffByIndex(int iPropIndex, bool bAuto, bool showTip);
  void SetUseEffById(int iPropId, bool bState);  // the server's verdict on a use
  int GetIndex(int iPropId) const;
  // Also while a long press that begins it waits for its answer.
  bool IsInAutomaticUse(int slot) const { return m_iAutoUsePropStates.at(slot) == 1 || slot == heldSlot_; }
  void ShowTips(int iPropIndex, bool bState, bool showTip);

  // Warheads
  void InitNBomberPanel();
  void CheckNBomberShow();
  void HandleNuclearPartExtend(bool bIsShow);  // an open fold-out closes in either case
  void HideNuclearPart();
  void HandleUseSupportBullet(int iPropID);

  // Guides
  void ShowDanTouGuide();
  void UpdateDantouGuideTime();
  void UpdateTime();
  void HideGuide();
  void pushNewer();
  void delayShowNewer();

  // Both do nothing unless a script replaces them.
  void onSignFreeGame();
  void onFreeGameOver();

 private:
  void Update() override;
  GameObject& Button(int slot) const;
  void BindSlot(int slot);
  void BindSkillMarks();
  void BindEnergyBars();
  void BindWarheadPart();

  void WatchNewcomer();
  void BeginCoolDown(int slot, int time);
  void StepCoolDown(int slot, bool paused);
  void ShowCount(int slot, int count);

  void ClickSlot(int slot);
  void ClickRegularSlot(int slot);
  void ClickTreasureMap();
  void TapMask(int slot);
  void OnLongPress(GameObject& go);
  void StopAuto(int slot);
  bool AutoUseWaits(int slot) const;
  bool IsAnswerAwaited() const;         // to a use or a purchase
  bool UseSkill(int skill, int extra);  // tells whether it could
  void BuyIfUsable(int propId);

  void RefreshVipSkill(int slot);
  void RefreshLevelBadges(int slot, int skill);
  void RefreshEnergySkills();
  void TellOfOverdueGear();
  void RefreshGunSkill(int slot);
  bool RefreshWingSkill();
  bool RefusesSkill(int skill);
  void AskToPayForSkill();

  bool RefusesArtifact(int propId) const;
  bool RefusesInRoomTask() const;
  std::string NoTipKey(int slot) const;
  void AskToPay(const std::string& question);
  void Offer(const std::string& text, const MessageCallBack& confirm);
  // To a player below the level that a skill takes. Adds what is still missing.
  void OfferVip(const std::string& text, int level);
  void OfferGems();

  void PlaceEnergySlots(Vec3 place, Vec3 step);
  void RefreshNuke();
  void OpenFoldOut();
  bool NeedsWarheadHint() const;

  bool heldLong_ = false;  // the latest press, whose release is then no tap
  int heldSlot_ = -1;      // of a long press until the server's answer, which begins its automatic use
  std::set<int> toldOverdue_;
  PerSlot<int> fullCoolDowns_{};  // what the running ones began with, which may be the time of another slot's skill
};
