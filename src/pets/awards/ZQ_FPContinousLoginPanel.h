#pragma once

#include <array>
#include <vector>

#include "pets/protocol/PetRecords.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class UISprite;

// The awards for seven days in a row, shown at the day's first entry. The server has paid today's already, and the
// mediator has taken it out of the player model, to which this panel hands it back.
class ZQ_FPContinousLoginPanel : public PopUpPanel {
 public:
  // One day.
  class AwardInfo : public Object {
   public:
    Ref<GameObject> m_obj;
    Ref<UISprite> already_receive_spr;
    Ref<UISprite> award_spr;
    Ref<UILabel> award_lab;
    Ref<ScaleTween> m_tween;
    int m_iIndex = 0;
    int m_iAwardId = 0;
    int m_iAwardNum = 0;

    void Init(GameObject& obj, int iIndex);
    void SetAwardInfo(int iAwardId, int iAwardNum);
    void SetMarkEnable(bool enable);
    void SetShowTween(bool show);
    FishPetPropInfoDef GetAwardPropInfo() const { return {m_iAwardId, m_iAwardNum}; }
  };

  static constexpr const char* RECEIVE_LOGIN_AWARD = "receiveLoginAward";

  Ref<UIButton> receive_btn;
  std::array<AwardInfo, pets::kLoginDays> m_lisAwardInfos;

  void Start() override;
  void Init(const std::vector<FishPetPropInfoDef>& lisAwards);
  // `received` is called as the panel leaves.
  void ShowPanel(Action received = {});
  // Opens the ship's order if the ship is in.
  void CheckShipTask();

  void OnClick(GameObject& pressed) override;

 private:
  AwardInfo& Today();
  void PlayJumpSound();

  Action received_;
};
