#pragma once

#include <vector>

#include "net/Wire.h"
#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/PopUpPanel.h"

class UILabel;
class UISprite;

using AG_MessageCallBackWithParam = Callback<void(int itemID, MessageCallBack confirm, MessageCallBack cancel)>;

// Sells the two noble gifts, each on a tab: gold, the month card, and silver, the week card, of which newcomers get an
// edition of their own. The state of the silver one comes from the server.
class ZQ_AristocraticGiftPanel : public PopUpPanel {
 public:
  enum Tab { kSilver, kGold };

  static inline Ref<ZQ_AristocraticGiftPanel> m_instance;
  static inline int iMonthCardRemainDays = 0;
  static inline int iInfullNum = 0;
  static inline AG_MessageCallBackWithParam InfullFun;  // starts the purchase of an item

  Ref<GameObject> btnClose;
  Ref<GameObject> btnSelectGold;
  Ref<GameObject> btnSelectSilver;
  Ref<UILabel> labTipSilver;

  Ref<GameObject> goGoldPanel;
  Ref<GameObject> goNormalGoldTitle;
  Ref<GameObject> goDiscountGoldTitle;
  Ref<GameObject> btnCrg;
  Ref<UILabel> labCrg;
  Ref<UILabel> labCrg_zk;  // the full price, struck through
  Ref<UISprite> sprQuibPointGold;
  Ref<GameObject> goLeftDay;
  Ref<UILabel> labLeftPart;
  Ref<UILabel> labNumPart;
  Ref<UILabel> labRightPart;

  Ref<GameObject> goSilverPanel;
  Ref<GameObject> goSilverNormalPanel;
  Ref<GameObject> btnCrgSilverNormal;
  Ref<UILabel> labCrgSilverNormal;
  Ref<UISprite> sprQuibPointSilverNormal;
  Ref<GameObject> goLeftDaySilverNormal;
  Ref<UILabel> labLeftPartSilverNormal;
  Ref<UILabel> labNumPartSilverNormal;
  Ref<UILabel> labRightPartSilverNormal;
  std::vector<Ref<UILabel>> lisLabAwardSilverNormal;
  std::vector<Ref<UISprite>> lisSprAwardSilverNormal;
  std::vector<Ref<GameObject>> lisTransAwardSilverNormal;

  Ref<GameObject> goSilverNewerPanel;
  Ref<GameObject> btnCrgSilverNewer;
  Ref<UISprite> sprQuibPointSilverNewer;
  Ref<GameObject> goLeftDaySilverNewer;
  Ref<UILabel> labLeftPartSilverNewer;
  Ref<UILabel> labNumPartSilverNewer;
  Ref<UILabel> labRightPartSilverNewer;
  std::vector<Ref<UILabel>> lisLabAwardSilverNewer;
  std::vector<Ref<UISprite>> lisSprAwardSilverNewer;
  std::vector<Ref<GameObject>> lisTransAwardSilverNewer;

  bool hasDiscount = false;  // scripts force the discount with it
  bool m_bHasDiscount = false;
  bool m_bIsHasLastDay = false;  // the week card has had days left, so buying it brings no props
  int m_curSelectType = kSilver;
  bool m_isSelectMonthCard = false;
  bool m_bHasPlayUIGuide = false;
  std::vector<int> m_listExtraPropIds;  // of the week card, without gold and diamonds
  std::vector<int> m_listExtraPropNums;
  int m_iDayRewardCoinNum = 0;
  int m_iBuyGiftRewardBasicCoinNum = 0;
  MessageCallBack m_CloseFunc;

  static Ref<ZQ_AristocraticGiftPanel> GetInstance();
  static bool CheckIsActive();
  static bool isAristocraticBuyItemId(int itemId);
  void Start() override;
  void Init(int iMonthCardRemainDays, int iInfullNum);
  void Display(int iMonthCardRemainDays, int iInfullNum, MessageCallBack closeFunc, bool IsSelectMonthCard);
  // Asks for the week card's state, and shows the reply.
  void DisplaySilver();
  void DisplaySilver(const Bytes& pMsg);
  void ShowSilverPanel(int iShowType, int iLeftDays);
  void FormatLeftDay(UILabel& left, UILabel& mid, UILabel& right);
  void CheckHasDiscount();
  bool CheckIsRegressionUser();
  void OnClick(GameObject& go) override;
  void OnClose();

  // The model has the purchase's gold and diamonds already.
  void BuySuccessCallBack(int64_t AddMoney, int iAddRedGem, bool isVipUp, bool isNeedUpdateGoldData);
  void QuibPointCallBack(int itemID, int beforeTotalInfull, int afterTotalInfull, int64_t addMoney);

  std::vector<int> extraPropIds() const { return m_listExtraPropIds; }
  std::vector<int> extraPropNums() const { return m_listExtraPropNums; }
  int dayRewardCoinNum() const { return m_iDayRewardCoinNum; }
  int BuyGiftRewardBasicCoinNum() const { return m_iBuyGiftRewardBasicCoinNum; }

  // For scripts: two empty hooks, and a web channel of the panel's own.
  void Infull(int iInfullNum);
  void AddMsgDispatch();
  void AddSevenDayMsgDispatch();

 private:
  // What the page of each gift or edition has, under names of its own.
  struct Page {
    Ref<GameObject>& object;
    Ref<GameObject>& buyButton;
    Ref<UISprite>& pointIcon;
    Ref<GameObject>& daysRow;
    Ref<UILabel>& beforeDays;
    Ref<UILabel>& days;
    Ref<UILabel>& afterDays;
  };
  struct Awards {
    std::vector<Ref<UILabel>>& counts;
    std::vector<Ref<UISprite>>& pictures;
    std::vector<Ref<GameObject>>& words;
  };

  void Update() override;
  Page GoldPage();
  Page SilverNormalPage();
  Page SilverNewerPage();
  void BindPage(Page page, std::string_view path);
  static void BindAwards(Awards awards, const GameObject& page);
  void SelectTab(Tab tab);
  void ShowGoldPage(int daysLeft);
  void ShowDays(Page page, int daysLeft);
  void ShowOffer(Page page, UILabel& caption, int daysLeft, const std::string& price, Vec3 priceAt);
  void ShowWeekAward(int slot, int propId, int count);
  void BuyMonthCard();
  void Buy(int itemId);
  void Close();

  int day_ = 0;  // whose state it shows, as its `ServerDay::End`
  int daysOfMonthCard_ = 0;
};
