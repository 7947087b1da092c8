#pragma once

#include <memory>
#include <string>

#include "engine/core/Object.h"
#include "net/IGameLogic.h"

class RecordReader;
class ZQ_FishPetMain;
class ZQ_FPAquariumPanel;
class ZQ_FPFishInfoPanel;
class ZQ_FPOperationPanel;
class ZQ_FPSendingMsgPanel;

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

  static std::shared_ptr<ZQ_FPMainMediator> CreateInstance(ZQ_FishPetMain* pLobbyMain);
  static Ref<ZQ_FPMainMediator> Instance() { return g_sFPMainMediator.get(); }
  static void ReleaseInstance() { g_sFPMainMediator = nullptr; }
  Ref<ZQ_FishPetMain> GetFPMain() const { return m_fishPetMain; }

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
};
