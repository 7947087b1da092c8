#pragma once

#include <array>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "room/net/RoomModels.h"
#include "ui/framework/BasePanel.h"

class SkeletonPlayer;
class UIButton;
class UIGrid;
class UILabel;
class UIPanel;
class UISprite;
class UITexture;
class ZhuanPan;

// What stands around the four guns: bets, signs, bubbles and tips; and around the own gun its buttons, the bet picker
// and the relief.
//
// A "seat" (`iPos`, `cPos`) is the server's number. A "slot" (`iDisplayPos`) is that seat's display position, and
// indexes the arrays. A "part" is a place on the screen: parts 0 and 1 are at the bottom.
class ZQ_PlaneInfoPanel : public BasePanel, public RoomModels {
 public:
  static constexpr int kSlots = 4;
  static constexpr int kNoSlot = -1;
  template <class T>
  using PerSlot = std::array<T, kSlots>;

  struct GunBetItem {
    int betValue = 0;
    Ref<UISprite> gunBetBg;
    Ref<UILabel> betValueLab;
  };

  static inline PerSlot<Vec3> m_arrChangeGunPos{};  // where drops fly
  static inline std::array<std::string, 9> expression_name{"bbb", "bf",   "pf", "dno",  "gxfc",
                                                           "hd",  "mbdl", "pc", "rjbzd"};

  // The layout
  PerSlot<Ref<GameObject>> parts;
  PerSlot<int> pos{0, 1, 2, 3};                                     // the part of each slot
  PerSlot<int> m_playerDisPos{kNoSlot, kNoSlot, kNoSlot, kNoSlot};  // the slot of each seat
  int distance = 240;                                               // between seats that sit in one row
  float startPosX = 0;
  bool m_bLeftPos = true;
  bool m_bIsFirstShowPos = true;
  bool m_bIsInMatchRoom = false;
  bool isInit = false;
  Ref<UITexture> weizhi_myself;  // "you are here"
  Ref<GameObject> pve;
  Ref<GameObject> normal;

  // Each slot's widgets
  PerSlot<Ref<GameObject>> m_weizhi;  // the marker: it takes presses, and holds the sign of a free seat
  PerSlot<Ref<UISprite>> m_bg;
  PerSlot<Ref<AlphaTween>> m_tweenAlpha;
  PerSlot<Ref<UISprite>> m_betBgs;
  PerSlot<Ref<UILabel>> m_betLabs;
  PerSlot<Ref<UISprite>> m_betSmallBgs;
  PerSlot<Ref<ScaleTween>> m_betEffs;
  PerSlot<Ref<GameObject>> m_pochan;  // the broke sign
  PerSlot<Ref<ScaleTween>> m_pochanScale;
  PerSlot<Ref<UISprite>> m_rank_sprs;
  PerSlot<std::shared_ptr<ZhuanPan>> m_zhuanpan;

  // Bubbles
  PerSlot<Ref<UISprite>> m_chatSpr;
  PerSlot<Ref<UILabel>> m_chatLab;
  PerSlot<int> m_iChatShowTime{};  // frames
  PerSlot<Ref<GameObject>> m_useExpressionBg;
  PerSlot<Ref<GameObject>> m_useExpressionGO;
  std::map<int, Ref<SkeletonPlayer>> m_dicExpression;  // by seat
  bool m_bAllowUseExpression = false;

  // Tips and effects; their times are seconds.
  PerSlot<Ref<UISprite>> m_effSkill;
  PerSlot<Ref<GameObject>> m_gos;
  PerSlot<Ref<GameObject>> m_tisheng;
  PerSlot<Ref<GameObject>> m_supportBulletTips;
  Ref<GameObject> supportEff;
  PerSlot<int64_t> lastPlayTime{};
  PerSlot<Ref<GameObject>> m_eff_lott;
  PerSlot<bool> m_bIsInLott{};
  PerSlot<Ref<GameObject>> m_eff_jackpot;
  PerSlot<int64_t> lastJackpotLotteyTime{};
  PerSlot<Ref<GameObject>> m_eff_cor;

  // The own gun's controls
  Ref<UIButton> auto_btn;
  Ref<UIButton> change_bet_btn;
  Ref<GameObject> operate_button_obj;
  Ref<GameObject> changeGun_btn;
  Ref<GameObject> chat_btn;
  Ref<ScaleTween> m_buttonShowTween;
  Ref<GameObject> eff_useShootAuto;
  Ref<UISprite> shootAuto_spr;
  bool isAuto = false;  // what was asked for; the gun has the real state
  Ref<UISprite> lock_spr;
  std::array<Vec3, 2> m_vLockSpr{Vec3(-300, -298, 0), Vec3(300, -298, 0)};
  std::array<Vec3, 2> m_vLockSprParty{Vec3(-300, -298, 0), Vec3(300, -298, 0)};
  Ref<UISprite> arrow_spr;
  bool m_bAlreadyShowArrowTip = false;
  Ref<GameObject> m_fastMatchBetUp_eff;  // a template may lack it

  // The bet picker
  Ref<GameObject> gunBetSelect;
  Ref<UISprite> gunBetBg;
  Ref<UIPanel> gunBetView;
  Ref<UIGrid> gunBetGrid;
  Ref<GameObject> gunBetItemObj;
  std::vector<GunBetItem> gunBetItems;
  Ref<ScaleTween> m_gunBetTweenScale;
  Ref<AlphaTween> m_gunBetTweenAlpha;

  // The relief
  Ref<UIButton> jiuJiBtn;
  Ref<UILabel> jiuJiLab;
  Ref<GameObject> m_eff_gold;
  Ref<PositionTween> m_gold_tweenPos;
  Ref<AlphaTween> m_glow_tweenAlpha;
  bool m_bIsInStatusPoCan = false;
  int m_reliefTimeCountDown = 0;  // seconds

  // The pop-up about another player
  Ref<UIPanel> PlayerInfoPanel;
  Ref<AlphaTween> m_playerInfoAlpha;
  Ref<ZQ_GamePlayerNode> showPlayerNode;
  int m_iCurDisPlayInfoPos = kNoSlot;
  Ref<UISprite> playerInfo_spr;
  Ref<UILabel> username_lab;
  Ref<UILabel> level_lab;
  Ref<UISprite> vip_spr;
  Ref<UILabel> equipmentName;
  Ref<UISprite> skill1;  // fury
  Ref<UISprite> skill2;  // the split gun
  Ref<UISprite> lv_spr_1_2;
  Ref<UISprite> lv_spr_2_2;
  Ref<UILabel> noSkill_lab;
  Ref<UISprite> prop_des_spr;
  Ref<UILabel> prop_des_lab;
  // Its other content, which only scripts show
  Ref<UILabel> pve_equipmentName;
  Ref<UISprite> pve_skill1;
  Ref<UISprite> pve_skill2;
  Ref<UISprite> pve_skill3;
  Ref<UISprite> pve_skill_level_1;
  Ref<UISprite> pve_skill_level_2;
  Ref<UISprite> pve_skill_level_3;
  Ref<UILabel> skill_1_level;
  Ref<UILabel> skill_2_level;
  Ref<UILabel> skill_3_level;

  void Start() override;
  void Init();
  void MatchAdjust();
  void OnClick(GameObject& go) override;
  void OnPress(GameObject& go, bool pressed) override;

  // The layout
  void AdjustWeizhi();
  void SetPos();
  void AdjustUpDown();
  void AdjustLeftRight();
  void AdjustSuperRooms();
  void ChangeBtnPosNew();
  void showWeizhiSelf(bool bIsAdjustRight);
  void showWeizhiSelfSuper();
  void hideWeizhiAni();

  // Seats
  void AddPlayer(int iPos);
  void RemovePlayer(int iPos);
  void JudgeCollider(int iPos, bool bDisplay);  // does nothing unless a script replaces it
  void CheckWeiZhi();
  void ShowWeiZhi(int iDisPlayPos, bool bIsShow);
  Ref<UISprite> GetWeizhiSpr(int iIndex) const;
  void CloseOtherPlayWeiziCollision();
  void ShowAllWeizi();
  void ShowZhuanPan(int64_t iGoldVal, int64_t iBetValue, int iPos, int iGunBaseID);
  void ShowSpeFishKilled(int iPos, int fishType);

  // Bets
  void ShowGunBetSelect(const std::vector<int>& gunBets, int showBet);
  void CreateGunBetItem(int num);
  void SetGunBetText(const std::vector<int>& gunBets, int showBet);
  void HideGunBetSelect();
  void HideGunBetSelectPanel();
  void ChangeBet(uint32_t uMultiplyPower);
  void OnChangeBet(int iBet, int iDisplayPos);
  void OnFastMatchBetUp();
  void HideFastMatchBetUpEff();

  // The own gun
  void HandleClickGun();
  void StopAutoFire();
  void UpdateAutoGunText(bool isAuto);
  void ChangeGun();
  void ExchangePower();
  void ShowCrgeGemPanel();  // only scripts call it
  void HideOperateButton();
  void ShowArrowTip();
  void HideArrowSpr();

  // Being broke. Without a slot they speak of the own seat.
  void ShowPoCan();
  void ShowPoCan(int iDisplayPos, bool bIsShowAni);
  void HidePoCan();
  void HidePoCan(int iDisplayPos);
  // Coins have landed at the own seat. Those of a win that has been spent already leave the player broke.
  void HidePoCanIfPaid();
  void OnPoCan();
  bool GetIsInPoCan() const;
  bool GetIsReadyGetRelief() const;
  void GetRelief();
  // The day's count has come anew. Who is broke since yesterday waits before a sign that says tomorrow.
  void RenewRelief();
  void HandleJiuJi();
  void ReliefTimeCountdown();
  void OnGetJiuJi(int iAddGoldNum, int iDisplayPos);
  void ShowJiujiGlowEff();

  // The pop-up
  void HandleSelectPlayer(int iDisplayPos);
  void ShowPlayerInfo(int iPos);
  void ShowPlayerInfoNow();
  void CloseDetailSprite();
  void HidePlayerInfo();
  void ShowSkillDes(int iSkillType, bool bIsShow);

  // Bubbles, tips and effects
  void ShowChat(int cPos, const std::string& szContent);
  void ShowExpression(int cPos, int iExpressionIndex);            // from 1
  Ref<GameObject> GetExpression(int iPos, int iExpressionIndex);  // from 0
  bool CheckUseExpression();
  void AllowUseExpression();
  bool CheckShow(int iPos) const;
  void ShowSkillLab(int iSkillType, int iPos, int skillExtra);
  void ShowSupportBullet(int propId, int iPos);
  void SetSupportBulletTip(GameObject& tip, int id);
  void SetLottStatus(int cPos, bool bIsInLott);
  void SetJackpotStatus(int cPos);
  void ItemToPlayer(int iPos);
  void ShowGunBaseTip();
  void GunBaseTip();

 private:
  void Update() override;

  int OwnSlot() const;
  int SlotOf(int seat) const;
  float RowX(int slot) const { return startPosX + distance * slot; }
  float OwnGunX() const;

  void StartBetPicker();
  void StartRelief();
  void StartPlayerInfo();
  void BindOwnButtons();
  void BindSlot(int slot);
  void StartSlot(int slot);
  void MakeWheel(int slot, const Ref<GameObject>& shared);
  void PlaceOwnControls(float x);
  void ShowOwnMarker(Vec3 place);
  void ShowOwnControls();

  void PressInPicker(GameObject& go);
  void PressChangeBet();
  void PressChat();
  void PressAutoFire();
  void TryAutoFire();
  void PressOwnGun();
  void ShowBetLock();

  void OfferRelief();

  bool ShowSkillsOf(const ZQ_GamePlayerNode& player);
  void ShowVipOf(const ZQ_GamePlayerNode& player);
  std::string NameToShow(ZQ_GamePlayerNode& player) const;
  void CloseWhatIsPressedBeside();

  void HideExpression(int slot);
  void AgeBubbles(int slot);
  void AgeTips(int slot);
  void HideSupportTip(int slot);
  void AgeEffects(int slot);

  bool reliefIsUsedUp_ = false;  // for the day, as the sign says
};
