#pragma once

#include <memory>
#include <vector>

#include "ui/framework/BasePanel.h"

class ClipPlayer;
class SpecialFishInfo;
class UISprite;

// Marks the other seats whose players are playing the show of a special fish, and credits their counters when the
// result comes. A seat outside the table is ignored.
class ZQ_KillFishNoticePanel : public BasePanel {
 public:
  class NoticeItem {
   public:
    Ref<GameObject> parentTrans;
    Ref<UISprite> fishSpr;
    Ref<ClipPlayer> waitAnimation;

    NoticeItem(GameObject& go, int seatIndex);
    void ShowWaitSpr(int fishType);
    void HideItem(int totalBet, int shotBet, uint8_t seatPos, int fishType);
    void Hide(int seatPos);

   private:
    void Place();

    int seat_;
  };

  std::vector<std::shared_ptr<NoticeItem>> mSmallItemList;  // by seat
  Ref<GameObject> itemPrefab;
  bool mHasInitialized = false;

  void Start() override;
  void Init();
  void ShowWaitSpr(std::shared_ptr<SpecialFishInfo> specialFishInfo);
  void HideAndGetGold(int totalBet, int shotBet, uint8_t seatPos, int fishType);
  using BasePanel::Hide;
  void Hide(int seatPos);
};
