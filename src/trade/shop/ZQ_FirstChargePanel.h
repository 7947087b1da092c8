#pragma once

#include <vector>

#include "engine/core/ListenerList.h"
#include "net/Wire.h"
#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/BasePanel.h"

// One gift of the first-charge pack, as the server's JSON has it.
struct GiftData {
  int ItemID = 0;
  int Price = 0;
  std::vector<int> PropIDArr;
  std::vector<int> PropNumArr;
  int Discount = 0;
};

// The host of the first-charge pack, which is offered before the shop until one of its gifts is bought. What the player
// sees is made by the script "ZQ_LuaFirstChargeCtrl"; the host keeps the gifts and presents a purchase.
class ZQ_FirstChargePanel : public BasePanel {
 public:
  static inline Ref<ZQ_FirstChargePanel> m_instance;
  static inline MessageCallBackWithParam QuibPointFunc;  // only scripts call it

  Event<> Succeeded;  // before the awards are shown
  Action onCloseFunc;
  std::vector<GiftData> gifts;
  std::vector<int> GiftItemIDList{10004, 10005, 10006, 10007, 10008};
  bool isOpen = false;  // the gifts have been asked for
  bool m_bStart = false;
  int m_iBeforeTotalInfull = 0;  // both in yuan
  int m_iAfterTotalInfull = 0;

  static Ref<ZQ_FirstChargePanel> GetInstance();
  static bool CheckIsActive();
  void Start() override;
  void OnDestroy() override;

  // `afterCloseFunc` leads on to the shop, also when the pack can't be shown.
  void Display(Action afterCloseFunc, Action afterPanelOpenFunc, bool isPop);
  void SendHttpRequest(Action afterCloseFunc);
  void ClosePanel();

  // The gifts come by the lobby's message channel, or in any scene from a web page.
  void Display();
  Routine GetGiftInfo();
  void HandleServerData(const Bytes& pMsg);

  // For the script: `GetGiftInfo`, telling whether there are gifts; and the dialog that sells one.
  void FetchGifts(Callback<void(bool)> done);
  void OfferGift(int itemID, MessageCallBack confirm);

  void QuibPointCallBack(int itemID, int beforeTotalInfull, int afterTotalInfull, int64_t addMoney);
  void BuyFirstGift(int itemID, int beforeTotalInfull, int afterTotalInfull, int64_t addMoney);
  void OnVipLevUp();
};
