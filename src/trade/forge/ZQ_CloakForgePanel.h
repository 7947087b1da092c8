#pragma once

#include <array>
#include <memory>

#include "net/records/lobby/EquipmentRecords.h"
#include "requests/AwaitedReply.h"
#include "ui/framework/BasePanelNew.h"

class StateAnimator;
class UIButton;
class UILabel;
class UISprite;
struct EnergyPropExchangeRes;

// The collection's fourth tab. Above, the cloak's bet rises for crystals, crystal balls and diamonds; below, energy
// buys props. The forge reads the lobby's model, in a room too.
class ZQ_CloakForgePanel : public BasePanelNew {
 public:
  enum Status { kReady = -1, kLocked, kAtTheTop, kShort, kTooFewDiamonds };
  static constexpr int kMaterials = 5;
  static constexpr int kChoices = 3;

  static inline Ref<ZQ_CloakForgePanel> m_instance;

  Ref<GameObject> root;
  Ref<UIButton> Petforge_btn;
  // Of the four crystals and the crystal balls.
  Ref<UILabel> curcount_lab_1;
  Ref<UILabel> curcount_lab_2;
  Ref<UILabel> curcount_lab_3;
  Ref<UILabel> curcount_lab_4;
  Ref<UILabel> curcount_lab_5;
  Ref<UILabel> needcount_lab_1;
  Ref<UILabel> needcount_lab_2;
  Ref<UILabel> needcount_lab_3;
  Ref<UILabel> needcount_lab_4;
  Ref<UILabel> needcount_lab_5;
  Ref<UILabel> needDiamod_lab;
  Ref<UILabel> labNextCloakBet;
  Ref<GameObject> nextCloakBet;
  Ref<UISprite> spr_forge;
  Ref<UISprite> max_forge_spr;
  Ref<UILabel> cloak_level_lab;
  Ref<GameObject> cloak_tran;
  Ref<StateAnimator> cloakAnimator;
  Ref<GameObject> eff_qh_ks;  // takes the crystals in
  Ref<GameObject> eff_qh_cg;  // success
  Ref<GameObject> baodian;
  Ref<GameObject> eff_qh_sb;  // failure

  // The exchange.
  Ref<UILabel> energy_lab;
  Ref<UISprite> prop_spr;
  Ref<UILabel> prop_lab;
  Ref<UISprite> bottom_prop_spr;
  Ref<UILabel> bottom_energy_lab;
  Ref<UIButton> exchange_btn;
  Ref<UIButton> extend_btn;
  Ref<UISprite> xiala;  // the list of the other props
  std::array<Ref<UISprite>, kChoices> xialaPropIcons;
  std::array<Ref<UILabel>, kChoices> xialaPropNums;
  std::array<int, kChoices> xiaLaNums{};  // their ids
  Ref<UISprite> fp_line1;
  Ref<UISprite> fp_line2;

  int m_iCurPetForgeStatus = kReady;
  bool m_bIsAni = false;  // a result is shown
  int m_iUseDiamondNum = 0;
  std::shared_ptr<ForgeCloakInfoResDef> msgInfo;  // null until the server has told it
  int m_iCurChangeType = 0;
  bool m_bExtend = false;

  static Ref<ZQ_CloakForgePanel> GetInstance();
  static bool IsInit() { return m_instance; }
  void Start() override;

  // Without a reply it shows the last one, or asks for the first.
  void ShowRobesForgePanel(std::shared_ptr<ForgeCloakInfoResDef> msgRes = nullptr);
  void UpdateForgeStatus();
  // After a forging the level stays as the show has left it.
  void UpdateForgeInfo(bool bForge);
  void ShowProperty();
  void OnClick(GameObject& go) override;
  bool SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) override;

  void UseDiamondNum(int iNum);  // at the end of the next result's show
  void ForgeResult(bool bSucesess);

  void UpdateExchangePart();
  void ResetTransPos();
  void HandleExchangeRes_WYV(const ExchangeEnergyRes& res);
  void HandleExchangeResInGame(const EnergyPropExchangeRes& energyPropExchangeRes);
  // The room has answered, or never will.
  void EndExchangeInGame();

 private:
  void Update() override;
  void FindExchange();
  void Forge();
  void Exchange();
  void OpenList(bool open);
  void ChooseFromList(const GameObject& pressed);
  void TakeExchanged(int64_t energyLeft, int propId, int count);

  // The steps of the two shows.
  void ShowNewLevel();
  void Burst();
  void PlayFailure();
  void TellFailure();
  void EndShow();
  void TakeDiamonds();

  AwaitedReply reply_;
};
