#pragma once

#include <optional>

#include "engine/core/Clock.h"
#include "net/Wire.h"
#include "net/records/lobby/GetAwardStruct.h"
#include "net/records/lobby/SmeltingRecords.h"
#include "requests/AwaitedReply.h"
#include "ui/framework/BasePanelNew.h"

class ClipPlayer;
class UILabel;
class UISprite;
class UIToggle;
struct RongZhuInfoRespDef;

// The smelter, a tab of the panel of the player's guns: casting coins pay for draws, and its buttons lead to the panels
// where props become coins, crystal cores become wings, and fragments become guns. It is made when the lobby starts,
// since the red dot of a free draw shows there. In a room it only tells the player to return to the lobby.
class ZQ_RongZhuPanel : public BasePanelNew {
 public:
  static inline Ref<ZQ_RongZhuPanel> m_instance;

  Ref<UILabel> lab_ZhuBi_Num;  // casting coins
  Ref<UILabel> lab_JinHe_Num;  // crystal cores
  Ref<UILabel> lab_Buy_0_CoinNum;
  Ref<UILabel> lab_Buy_1_CoinNum;
  Ref<UILabel> lab_XyzNum;  // luck
  Ref<UISprite> btn_Buy_0;  // one draw, or the free one
  Ref<UISprite> btn_Buy_1;  // five
  Ref<UISprite> spr_Jia;    // melting
  Ref<UISprite> btn_YuLan;  // the prize pool
  Ref<UISprite> btn_JinHeShop;
  Ref<UISprite> btn_DuiHuan;  // the exchange of fragments
  Ref<UIToggle> toggle_SkipAnim;
  Ref<GameObject> eff_qh;
  Ref<GameObject> eff_bk;
  Ref<GameObject> eff_tx_xyz;
  Ref<ClipPlayer> eff_zsd;
  Ref<GameObject> spr_RedDot;
  Ref<UILabel> lab_LeftBtn;
  Ref<UILabel> lab_FreeTime;

  bool Running = false;  // no button responds, nor does the panel around this one
  RongZhuBaseInfo m_baseInfo;
  bool m_isDirty = true;                        // the information is asked for at the next `Show`
  std::optional<DateTime> m_baseInfoTimeStamp;  // when it was last asked for
  int64_t m_NextFreeTime = 0;                   // the next midnight, in Unix milliseconds

  // Empty when the template is missing.
  static Ref<ZQ_RongZhuPanel> GetInstance();
  static bool IsInit();
  void Start() override;
  void OnEnable() override;
  void OnDisable() override;

  // The panel around it has made it visible.
  void Show() override;
  void Hide() override;
  void RefreshData();
  void SetBadge(int badge);
  void SetCore(int core);
  void HandleRongZhuInfo(int msgType, const Bytes& data);

  void SendGetRongZhuInfoReq();
  void SendRongLianDuoBaoReq(int dbType);
  void SendFreeDuoBaoReq();
  void StartRongLianDuoBao(int dbType);
  void StartFreeDuoBao();

  void OnClick(GameObject& pressed) override;

 private:
  void Update() override;
  void AskAgainOnANewDay();
  void CountDownToFreeDraw();
  void TakeBalances();

  void AskToDraw(int price, int dbType, int count);
  void OfferMelting();
  // Holds this panel until the other one closes.
  template <class Panel>
  Ref<Panel> Open(Ref<Panel> panel);
  void RefreshMelting();

  void Await(bool sent);
  void StopRunning() { Running = false; }
  void TakeFailure(const RongZhuInfoRespDef& reply);
  void TakeInfo(const RongZhuInfoRespDef& reply);
  void TakeDraw(const RongZhuInfoRespDef& reply);

  // _Draw.cpp
  GetAwardStruct Book(const RongLianDuoBaoData& draw);
  Routine PlayDraw();
  void AwardDraw();
  void ShowLuck();
  void EndDraw();
  void HideDrawEffects();
  void UpdateView();

  AwaitedReply awaited_;
  std::optional<GetAwardStruct> prizes_;  // booked, but still to be shown
};
