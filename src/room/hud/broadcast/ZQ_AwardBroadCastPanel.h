#pragma once

#include <cstdint>
#include <string>

#include "ui/framework/BasePanel.h"

class UILabel;
class UISprite;

// The card in the top right corner that tells of somebody's very great catch. The broadcast bar opens and closes it.
class ZQ_AwardBroadCastPanel : public BasePanel {
 public:
  Ref<UISprite> vip_icon;
  Ref<UISprite> fish_spr;
  Ref<UISprite> djbb_jb;  // the word before the fish's name
  Ref<UISprite> fish_name;
  Ref<UISprite> icon_jinbi;
  Ref<UILabel> award_num;
  Ref<UILabel> player_name;
  Ref<UISprite> close_btn;

  void Start() override;
  using BasePanel::Show;
  // `iGetType` is a `NewBullMessage::Coin`.
  void Show(int iVipType, int iFishType, int iGetType, int64_t iValue, const std::string& iPlayerName);
  void Close();
  void StartClose();
  void AdjustSprPos(int iFishType);
  void OnClick(GameObject& pressed) override;
};
