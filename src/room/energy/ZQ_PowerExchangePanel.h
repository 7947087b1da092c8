#pragma once

#include <array>
#include <optional>
#include <vector>

#include "net/records/room/EnergyRecords.h"
#include "ui/framework/BasePanel.h"

class StateAnimator;
class UIButton;
class UILabel;
class UISprite;
class ZQ_GameGlobalParam;
class ZQ_GamePlayerNode;

// Turns a prop into the energy of the power rooms, which the player knows as magic stones. The seat's model has the
// energy as soon as the server answers; its counter gets it when the cloak has swallowed the prop.
class ZQ_PowerExchangePanel : public BasePanel {
 public:
  Ref<UILabel> power_lab;
  Ref<UILabel> bullet_lab;
  Ref<UILabel> purple_lab;
  Ref<UILabel> treasure_lab;
  Ref<UILabel> luckyPotion_lab;
  Ref<GameObject> m_tPurpleGourd;
  Ref<GameObject> m_tTreasuremap;
  Ref<GameObject> m_tLuckyPotion;
  Ref<UIButton> close_btn;
  Ref<UIButton> exchange_btn;

  // The drop-down list. Its options are in the order of `rules::kPropsForEnergy`.
  int m_iCount = 4;
  int m_iCurChangeType = 0;
  bool m_bExtend = false;
  std::vector<Ref<GameObject>> listExchangeObj;
  std::vector<Ref<GameObject>> listPowerTrans;
  std::vector<Ref<GameObject>> listEqualTrans;
  std::vector<Ref<GameObject>> listBullet;
  Ref<UIButton> extend_btn;
  Ref<UISprite> extend_btn_up;  // while it is closed
  Ref<UISprite> extend_btn_down;

  Ref<GameObject> transCloak;
  Ref<GameObject> cloak;
  Ref<StateAnimator> cloakAnimator;
  Ref<GameObject> effNormal;
  Ref<GameObject> eff_zh_1;   // it absorbs
  Ref<GameObject> eff_zh_2;   // it releases
  Ref<GameObject> baodian_2;  // the burst at the end of that
  std::array<Vec3, 5> baoEffPos{{{0.19f, -2.42f, 0}, {2.92f, -2.42f, 0}, {1, -2.5f, 0}, {-1, 2.5f, 0}, {-3, -2.5f, 0}}};

  Ref<ZQ_GameGlobalParam> globalParam;
  Ref<ZQ_GamePlayerNode> myPlay;
  std::optional<PetEnergyCrgeResDef> msgRes;  // not yet on the counter
  bool m_bWaitForReq = false;
  bool bStarted = false;

  void Start() override;
  void Display();
  void Hide() override;
  void RefreshMagic();
  void ResetEff();
  void OnClick(GameObject& go) override;

  void SendPowerExchangeReq();
  void playZhuanHuanSound();
  void HandleExchangeRes(const PetEnergyCrgeResDef& notice);
  void PlayAbsorbAni();
  void PlayReleaseAni();
  void MagicAniOver();

 private:
  void BindCloak();
  void BindOption(int index);
  void BindStock();
  void ShowList(bool isOpen);
  void Select(const GameObject& option);
  void SelectHeld();
  void GiveUpWaiting();
  void PlayCloak(const char* state, GameObject& effect, double seconds);
};
