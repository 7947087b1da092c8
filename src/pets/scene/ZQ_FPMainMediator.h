#pragma once

#include <memory>
#include <string>

#include "engine/core/Object.h"
#include "net/IGameLogic.h"

class RecordReader;
class ZQ_FishPetMain;
class ZQ_FPAquariumInfoPanel;
class ZQ_FPAquariumPanel;
class ZQ_FPAwardPanel;
class ZQ_FPBackPackPanel;
class ZQ_FPBuyFishPanel;
class ZQ_FPContinousLoginPanel;
class ZQ_FPExchangePanel;
class ZQ_FPFishInfoPanel;
class ZQ_FPFishTypePanel;
class ZQ_FPFriendLottPanel;
class ZQ_FPFriendPanel;
class ZQ_FPFriendVisitPanel;
class ZQ_FPInfullPanel;
class ZQ_FPNewGuiderPanel;
class ZQ_FPNoticePanel;
class ZQ_FPOperationPanel;
class ZQ_FPRankingListPanel;
class ZQ_FPSendingMsgPanel;
class ZQ_FPShipTaskEntryPanel;
class ZQ_FPShipTaskPanel;
class ZQ_FPShopPanel;
class ZQ_FPUpgradePanel;

// Turns the aquarium's inside messages and replies into calls on its panels, which never call one another. The command
// has changed the model by then.
class ZQ_FPMainMediator : public Object, public IGameLogicMediator {
 public:
  static constexpr const char* ON_LEVEL_UP = "onLevelUp";
  static constexpr const char* ON_ADD_PROP = "onAddProp";  // carries the id of a prop that has reached its counter

  static inline std::shared_ptr<ZQ_FPMainMediator> g_sFPMainMediator;

  Ref<ZQ_FishPetMain> m_fishPetMain;
  // The main script fills these.
  Ref<ZQ_FPOperationPanel> m_pFPOperationPanel;
  Ref<ZQ_FPAquariumPanel> m_pFPAquariumPanel;
  Ref<ZQ_FPFishInfoPanel> m_pFPFishInfoPanel;
  Ref<ZQ_FPSendingMsgPanel> m_pFPSendingMsgPanel;
  Ref<ZQ_FPShopPanel> m_pFPShopPanel;
  Ref<ZQ_FPBuyFishPanel> m_pFPBuyFishPanel;
  Ref<ZQ_FPAquariumInfoPanel> m_pFPAquariumInfoPanel;
  Ref<ZQ_FPBackPackPanel> m_pFPBackPackPanel;
  Ref<ZQ_FPFishTypePanel> m_pFPFishTypePanel;
  Ref<ZQ_FPUpgradePanel> m_pFPUpgradePanel;
  Ref<ZQ_FPNewGuiderPanel> m_pFPNewGuiderPanel;
  Ref<ZQ_FPAwardPanel> m_pFPAwardPanel;
  Ref<ZQ_FPContinousLoginPanel> m_pFPContinueLoginPanel;
  Ref<ZQ_FPShipTaskPanel> m_pFPShipTaskPanel;
  Ref<ZQ_FPExchangePanel> m_pFPExchangePanel;
  Ref<ZQ_FPShipTaskEntryPanel> m_pFPShipTaskEntryPanel;
  Ref<ZQ_FPRankingListPanel> m_pFPRankingListPanel;
  Ref<ZQ_FPFriendPanel> m_pFPFriendPanel;
  Ref<ZQ_FPFriendLottPanel> m_pFPFriendLottPanel;
  Ref<ZQ_FPFriendVisitPanel> m_pFPFriendVisitPanel;
  Ref<ZQ_FPNoticePanel> m_pFPNoticePanel;
  Ref<ZQ_FPInfullPanel> m_pFPInfullPanel;  // except this one, which scripts find by its name

  static std::shared_ptr<ZQ_FPMainMediator> CreateInstance(ZQ_FishPetMain* pLobbyMain);
  static Ref<ZQ_FPMainMediator> Instance() { return g_sFPMainMediator.get(); }
  static void ReleaseInstance() { g_sFPMainMediator = nullptr; }
  Ref<ZQ_FishPetMain> GetFPMain() const { return m_fishPetMain; }
  // No drop flies, no pellet is in the water, and the server has heard of everything.
  bool IsSettled() const;

  // Inside messages.
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void InitMainPanel();
  void OnAddProp(int iPropId);
  void OnNewGuide(int iGuideType, int iGuideData);
  void OnShowGuide(int iGuideType);  // clears the screen for it
  void OnBuyPetSuccess();
  void OnSetMenuShow();
  void OnHideSelf();
  void OnShowSelf();
  void OnShowRank();
  void OnShipTaskFinish(const Value& lisGainProp);

  // Replies.
  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void OnGetAquariumInfo(RecordReader& reply);
  void OnGetAquariumShopRes(RecordReader& reply);
  void OnGetAquariumFishOperateRes(RecordReader& reply);
  void OnGetAquariumMoveRes(RecordReader& reply);
  void OnGetAquariumExpandRes(RecordReader& reply);
  void OnAquariumFriendOperationRes(RecordReader& reply);
  void OnAquariumRankRes(RecordReader& reply);
  void OnAquariumFriendlyLottRes(RecordReader& reply);
  void OnGetAquariumFriendRecordRes(RecordReader& reply);
  void OnGetAquariumFriendLottNoticeRes(RecordReader& reply);
  void OnAquariumShipTaskRefresh(RecordReader& reply);

 private:
  void OnRarePropGuide(int step);
  void OnExchangeGuide(int step);
};
