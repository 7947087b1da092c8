#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class UISprite;
struct PropGeneralInfo;

// Shows the presents of the player's new level, which fly to the seat once they are confirmed. The server has paid them
// already, so those that never get to fly are handed over without a show.
class ZQ_UpgradePanel : public PopUpPanel {
 public:
  static constexpr double kPatience = 10;  // seconds that it waits for the player, but for shows

  Ref<UISprite> item_icon_0;
  Ref<UISprite> item_icon_1;
  Ref<UISprite> item_icon_2;
  Ref<UILabel> item_num_0;
  Ref<UILabel> item_num_1;
  Ref<UILabel> item_num_2;
  Ref<UIButton> confirm_btn;

  std::vector<uint16_t> iPropIds;  // 0 is gold
  std::vector<uint16_t> iPropNums;
  std::vector<std::shared_ptr<PropGeneralInfo>> m_lisPropGeneralInfo;
  int m_iCurPlayIndex = 0;  // the next to fly

  void Start() override;
  void Display(const std::vector<uint16_t>& iPropIds, const std::vector<uint16_t>& iPropNums);
  void DiplayUnlockGun(const std::vector<uint16_t>& iPropIds, const std::vector<uint16_t>& iPropNums);

  // The index is one of the two arrays.
  void ChangeAppear(int iIndex);
  void AppearGold(int iIndex);
  void AppearProp(int iIndex);
  Vec3 GetVecPos(int iIndex) const;
  void PlayProp();
  void HandOverUnflown();  // pays at once what is still on the card

  void OnClick(GameObject& pressed) override;

 private:
  void FillSlots();
  PropGeneralInfo& AddDrop(int index);
  void WaitForShow();
  void StopWaiting();
};
