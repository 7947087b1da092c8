#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "lobby/rooms/ChooserRows.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UIGrid;
class UIPanel;
class UIScrollView;
class UITable;
struct FishLobbyInfoDef;

// Lets the player pick a server on the left and one of its tables on the right. While it shows, the room-list socket
// keeps asking how full the tables are, and each answer displays it anew.
class ZQ_LbChooseRoomPanel : public PopUpPanel {
 public:
  // Opens the room-list socket; its content is the kind of room.
  static constexpr const char* LB_CONNECT_ROOM_SERVER = "lbConnectRoomServer";

  Ref<UIPanel> serverShowPanel;
  Ref<UIScrollView> ScrollView;  // of the servers
  Ref<UIGrid> serverGrid;        // orders its rows by their names
  Ref<GameObject> serverInfo;    // the model of a row
  Ref<UIPanel> roomShowPanel;
  Ref<UITable> roomTable;
  Ref<GameObject> roomInfo;
  Ref<UIButton> close_btn;

  int m_iChooseServerIndex = 0;
  int m_iChooseTableIndex = -1;
  bool m_bInit = false;  // it has been displayed

  // By server.
  std::vector<std::shared_ptr<FishLobbyInfoDef>> m_listChooseRoomServer;
  std::vector<int> m_listChooseRoomId;  // the room types
  std::vector<std::shared_ptr<ShowServerInfo>> m_listShowServerInfo;
  std::map<int, int> m_dicRoomIndex;  // by room type: the running number of its last server
  std::vector<std::shared_ptr<ShowRoomInfo>> m_listShowRoomInfo;

  void Start() override;
  void Display(bool bByClick);
  void ResetPos();
  void OnClick(GameObject& go) override;

  void InitServerData();
  void RefreshServerInfo();
  void CreateObjServerInfo(int iIndex);
  void DestoryOneObjServerInfo();
  // The name by which a row is sorted. The first server of the wanted room type becomes the chosen one.
  std::string GetSoftNmae(int iRoomType, int iRoomIndex, int iServerIndex, bool bSoft);
  void SoftServerUi();
  bool isRoomInScene(int iRoomType);
  bool CheckClickType(int iRoomType);
  // Null when no server is listed.
  std::shared_ptr<FishLobbyInfoDef> CurFishLobbyInfo();
  void ConnectRoomServer();

  void CreateObjRoomInfo(int iIndex);
  void RefreshRoomInfo();
  bool IsVipSeat(int iSeatIndex);
  bool CanSitVipSeat();
  void EnterRoom();

  void CallCrgePanel();
  void CrgeMoney();
  // Does nothing unless a script replaces it.
  void SwitchSelectRoom();

 private:
  std::vector<int> ListedServerIds() const;
  void MarkChosenServer();
  void PressServer(int index);
  void PressTable(int index);
  void CheckChosenTable(bool isDownloaded);
  void Close();

  std::vector<int> serverIdsOfRows_;
};
