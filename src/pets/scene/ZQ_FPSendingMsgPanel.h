#pragma once

#include <deque>
#include <string>

#include "pets/protocol/PetRecords.h"
#include "pets/protocol/ShipRecords.h"
#include "pets/protocol/VisitRecords.h"
#include "ui/framework/BasePanel.h"

class UILabel;
class UISprite;

// Queues the player's requests and sends them one at a time, each after the feeding and harvesting that came before it.
// It shows the wait for a slow reply, and the scene's short tips; and it leads out of the aquarium.
class ZQ_FPSendingMsgPanel : public BasePanel {
 public:
  // The inside messages that queue a request. Each carries the request's record.
  static constexpr const char* SEND_SHOP_REQ = "sendShopReq";
  static constexpr const char* SEND_FISH_MOVE_REQ = "sendFishMoveReq";
  static constexpr const char* SEND_EXPAND_REQ = "sendExpandReq";
  static constexpr const char* SEND_GET_SHIP_TASK_REQ = "sendGetShipTaskReq";
  static constexpr const char* SEND_SHIP_TASK_FINISH_REQ = "sendShipTaskFinishReq";
  static constexpr const char* SEND_SHIP_TASK_REFRESH_REQ = "sendShipTaskRefreshReq";
  static constexpr const char* SEND_GET_AQUARIUM_FRIEND_FISH_INFO = "sendGetAquariumFriendFishReq";
  static constexpr const char* SEND_AQUARIUM_FRIEND_OPERATION = "sendAquariumFriendOperationReq";
  static constexpr const char* SEND_AQUARIUM_FRIENDLY_LOTT = "sendAquariumFriendlyLottReq";
  static constexpr const char* SEND_GET_AQUARIUM_FRIEND_RECORD = "sendGetAquariumFriendRecordReq";

  Ref<UILabel> tip_lab;
  Ref<UISprite> tip_spr;
  Ref<UISprite> mask;
  Ref<AlphaTween> m_tipAlphaTween;

  // In the order of their turns.
  std::deque<AquariumShopReqDef> m_listShopReq;
  std::deque<AquariumFishMoveReqDef> m_listFishMoveReq;
  std::deque<AquariumExpandReqDef> m_listExpandReq;
  std::deque<AquariumShipTaskReqDef> m_listShipTaskReq;
  std::deque<AquariumShipTaskFinishReqDef> m_listShipTaskFinishReq;
  std::deque<AquariumShipTaskRefreshReqDef> m_listShipTaskRefreshReq;
  std::deque<GetAquariumFriendFishReqDef> m_listGetAquariumFriendFishReq;
  std::deque<AquariumFriendOperationReqDef> m_listAquariumFriendOperationReq;
  std::deque<AquariumFriendlyLottReqDef> m_listAquariumFriendlyLottReq;
  std::deque<GetAquariumFriendRecordReqDef> m_listGetAquariumFriendRecordReq;

  int m_iSendingTime = 0;  // checks since the request in flight left
  int m_iSendQuitMsg = 0;  // unused
  bool m_bTryLeaving = false;
  bool m_bTips = false;  // a static tip is up, and nothing else may take its place

  void Start() override;
  void Init();

  void SendShopReq(const AquariumShopReqDef& msgReq) { m_listShopReq.push_back(msgReq); }
  void SendFishMoveReq(const AquariumFishMoveReqDef& msgReq) { m_listFishMoveReq.push_back(msgReq); }
  void SendExpandReq(const AquariumExpandReqDef& msgReq) { m_listExpandReq.push_back(msgReq); }
  void SendGetShipTaskInfoReq(const AquariumShipTaskReqDef& msgReq) { m_listShipTaskReq.push_back(msgReq); }
  void SendShipTaskFinishReq(const AquariumShipTaskFinishReqDef& msgReq) { m_listShipTaskFinishReq.push_back(msgReq); }
  void SendShipTaskRefreshReq(const AquariumShipTaskRefreshReqDef& msgReq) {
    m_listShipTaskRefreshReq.push_back(msgReq);
  }
  void SendGetAquariumFriendFishReq(const GetAquariumFriendFishReqDef& msgReq) {
    m_listGetAquariumFriendFishReq.push_back(msgReq);
  }
  void SendAquariumFriendOperationReq(const AquariumFriendOperationReqDef& msgReq) {
    m_listAquariumFriendOperationReq.push_back(msgReq);
  }
  void SendAquariumFriendlyLottReq(const AquariumFriendlyLottReqDef& msgReq) {
    m_listAquariumFriendlyLottReq.push_back(msgReq);
  }
  void SendGetAquariumFriendRecordReq(const GetAquariumFriendRecordReqDef& msgReq) {
    m_listGetAquariumFriendRecordReq.push_back(msgReq);
  }
  void CheckMsg();
  void OnSendingMsg();
  void OnSendMsgOver();

  void DisplayTips(const std::string& content);  // fades by itself
  void DisplayStaticTips(const std::string& content);
  void HideStaticTips();
  void TipsFinal() { Hide(); }

  // Leaving: the pets' states are fetched, the player is asked, and the reply to the quit request loads the lobby.
  void OnLeave() { m_bTryLeaving = true; }
  void OnGetAquariumPropAndFishInfoRes();
  void OnGetAquariumQuitRes();
  Routine LoadLobbySence();

 private:
  bool SendNextRequest();
  void ShowTip(const std::string& text, int width);
};
