/*
 * Declares a popup that lists packages of gold and of diamonds in two separate sets of rows, along
 * with the row types. A row keeps its widgets beside the package it stands for, so the picture and
 * the item it sells stay together. The instance and the purchase and closing hooks are static and
 * shared by all callers, while records, rows and widgets belong to the one panel object.
 */
#pragma once

#include <string>
#include <vector>

#include "data/Records.h"
#include "platform/WebView.h"
#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UIGrid;
class UILabel;
class UIPanel;
class UIProgressBar;
class UISprite;
// A declaration is enough for the shared pointers below; code that reads a package's fields has to
// include its definition.
struct InfullAttribute;

// The row of a package of gold.
class CrgeInfo : public Object {
 public:
  Ref<GameObject> crgeInfoObj;
  Ref<UIButton> crge_btn;
  Ref<UILabel> cost_num_lab;
  Ref<UILabel> money_name_lab;
  Ref<UILabel> money_lab;
  Ref<UILabel> extra_crge_lab;
  Ref<UISprite> money_spr;
  Ref<UISprite> money_spr_gem;
  Ref<UILabel> gem_lab;
  Ref<UISprite> gem_bg;
  // Shared ownership: the row's package stays valid even if the list it came from is refilled.
  std::shared_ptr<InfullAttribute> infullAttribute;
  int m_iGoodsID = 0;

  void Init(GameObject& row, std::shared_ptr<InfullAttribute> package);
  void ShowBonus() const;

 protected:
  void Bind(GameObject& row, std::shared_ptr<InfullAttribute> package, bool isGems);
};

// That of a package of diamonds.
class CrgeGemInfo : public CrgeInfo {
 public:
  Ref<UISprite> gem_icon;

  // Hides `CrgeInfo::Init` instead of overriding it, as neither is virtual. A call through a
  // `CrgeInfo` reference would run the gold version.
  void Init(GameObject& row, std::shared_ptr<InfullAttribute> package);
};

// The plain list of packages that the shop has replaced. Its `Display`s open the shop; only scripts show its own face,
// by `changePanel`, and install its hooks.
class ZQ_CrgePanel : public PopUpPanel, public IWebViewClose {
 public:
  static inline Ref<ZQ_CrgePanel> m_instance;
  static inline MessageCallBackWithParam InfullFun;  // pays the item that was chosen
  static inline MessageCallBack CloseFunc;
  static inline MessageCallBackWithParam CloseFuncWithParam;  // is told a `ZQ_ShopPanel::Closing`

  Ref<UIButton> close_btn;
  Ref<UILabel> maxInfull;
  Ref<UISprite> collision;
  Ref<WebView> m_webView;

  Ref<UIButton> btn_gold;
  Ref<UIButton> btn_gem;
  Ref<UISprite> gold_selected;
  Ref<UISprite> gem_selected;
  Ref<UILabel> gold_up;
  Ref<UILabel> gold_down;
  Ref<UILabel> gem_up;
  Ref<UILabel> gem_down;

  Ref<UIPanel> shopShowPanel;
  Ref<UIGrid> goodsTable;
  Ref<UIGrid> goodsTable2;
  Ref<GameObject> goodsInfo;  // what the rows are copied from
  Ref<GameObject> cardInfo;
  Ref<UILabel> month_card_lab;
  Ref<UIButton> month_card_btn;
  Ref<GameObject> nuanxinInfo;
  Ref<GameObject> get_btn;
  Ref<GameObject> yilingqu_spr;

  Ref<GameObject> vip_part;
  Ref<GameObject> vip_detail_info;
  Ref<UIButton> vip_btn;
  Ref<UISprite> vip_mark_spr;
  Ref<UIProgressBar> vip_slider;
  Ref<UILabel> crge_lab;
  Ref<UILabel> next_crge_lab;
  Ref<UILabel> next_level_lab;
  Ref<UILabel> des_lab2;

  bool m_bIfGem = false;
  int m_iPTotalInfullNumPoint = 0;  // in hundredths
  Records<InfullAttribute> listInfullGoldAttribute;
  Records<InfullAttribute> listInfullGemAttribute;
  // Rows are held by value, so growth of the vector can move them: don't keep a pointer to a row
  // while others are added. Diamond rows need their own vector, because copying one into this
  // vector would cut off its `gem_icon`.
  std::vector<CrgeInfo> m_listCrgeInfo;
  std::vector<CrgeGemInfo> m_listCrgeGemInfo;

  static Ref<ZQ_CrgePanel> GetInstance();
  static bool CheckIsActive();
  void Start() override;
  void Display(bool bShowMonthCard, int iTotalInfullNumPoint, bool bIfGem);
  // This overload and the next differ only in the callback's type. The argument must therefore be
  // a typed callback, since a bare `{}` would fit both and not compile.
  void Display(bool bShowMonthCard, int iTotalInfullNum, MessageCallBack closeFunc, bool bIfGem);
  void Display(bool bShowMonthCard, int iTotalInfullNum, MessageCallBackWithParam closeFunc, bool bIfGem);

  void InitInfullInfo();
  void CreateCrgeObjInfo(std::shared_ptr<InfullAttribute> package);
  void CreateCrgeGemObjInfo(std::shared_ptr<InfullAttribute> package);
  void changePanel();
  void SetVisible(bool bVisible);
  void OnClick(GameObject& pressed) override;
  void ShowVip(int iTotalInfullNumPoint);
  void UpdateNuanxinState();
  void ShowInheritVipTips();

  void ShowWeb(const std::string& szParam);
  std::string GetInfullUrl(const std::string& szParam);
  void HandleWebClose(const std::string& content) override;

  // These do nothing unless a script replaces them.
  void Init();
  void Infull(int iItemId);
  void HideInheritVipTips();

 private:
  void FindObjects();
  GameObject& NewRow(UIGrid& grid);
  void Close();
  void OpenNobleGifts();
  void OpenVip();
  void Choose(int itemId);
};
