#pragma once

#include <vector>

#include "data/Records.h"
#include "data/profiles/PackageAttribute.h"
#include "ui/framework/BasePanel.h"

class UIButton;
class UIGrid;
class UISprite;

// The day's gifts of the player's VIP level; and the rest of the pop-ups that follow one another at the day's first
// login: what has made up the player's gold, the offer to bind the account, and the activities. The server has granted
// everything before it answered the login.
class ZQ_LbVIPAwardPanel : public BasePanel {
 public:
  Ref<UIButton> confirm_btn;
  Ref<UISprite> mask;
  Ref<UIGrid> myGrid;

  std::vector<Ref<GameObject>> singleGoods;  // the slots that show a gift
  Records<PackageAttribute> vipAwards;
  bool bStarted = false;

  void Start() override;
  void Display(int iVipLevel);
  void OnClick(GameObject& pressed) override;

  // Each goes on to the next.
  void CheckWingsComplement();
  void CheckVipComplement();
  void DisplayCompletedPanel();
  void CheckSevenCeremony();
  void OnCloseCallBackBind();
  void OnChannelCloseCallBackBind();
  void OnCloseCallBack();

  void ClearAddCoin();
  int64_t GetAddCoin();

 private:
  void FlyGifts() const;
};
