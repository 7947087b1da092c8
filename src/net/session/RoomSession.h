#pragma once

#include "net/records/SessionRecords.h"
#include "net/session/SessionMessages.h"

class FactoryPlayerNode;

// The client's side of the room session: each handler decodes a reply, updates the current scene's models and announces
// the outcome as inside messages. `BaseGameLogic` and `LuaBaseGameLogic` are the commands that are built on it.
class RoomSession : public SessionMessages {
 public:
  static inline const std::string PLAYER_ADD = "playerAddCommand";                             // the client seat
  static inline const std::string PLAYER_REMOVE = "playerRemoveCommand";                       // the client seat
  static inline const std::string PLAYER_ADD_SERVER = "playerAddServerCommand";                // the server seat
  static inline const std::string PLAYER_REMOVE_SERVER = "playerRemoveServerCommand";          // the server seat
  static inline const std::string USER_SITDOWN_ERROR = "userSitDownError";                     // a text
  static inline const std::string USER_SITDOWN_SUCCESS = "userSitDownSuccess";                 // the server seat
  static inline const std::string USER_SITDOWN_ERROR_NOTEXPECT = "userSitDownErrorNotExpect";  // the code
  static inline const std::string TEST_SPEED_REFUSE = "testSpeedRefuse";
  static inline const std::string ESCAPE_NOTICE_MSG = "escapeNoticeMsg";  // the server seat

  bool m_bInitMyPlayData = false;  // a roster fills the own player only once

  virtual ~RoomSession() = default;

  virtual void HandleAuthenRes(const Bytes& pMsg, int iLen);
  virtual void HandleEscapeNotice(const Bytes& pMsg, int iLen);
  virtual void HandleKickOutServerMsg(const Bytes& pMsg, int iLen);
  virtual void HandleMiddleServerNumRes(const Bytes& pMsg, int iLen);
  virtual void HandlePlayerInfoNotice(const Bytes& pMsg, int iLen);
  virtual void HandleReadyNotice(const Bytes& pMsg, int iLen);
  virtual void HandleSitdownRes(const Bytes& pMsg, int iLen);
  virtual void HandleTestNetRes(const Bytes& pMsg, int iLen);
  virtual void HandleUserPropInfoRes(const Bytes& pMsg, int iLen);

  // Moves the main and the bulletin socket to the first server of the list.
  void UnpackMiddleServerNum(const Bytes& pMsg, int iMiddleNum, int& iOffset);
  std::vector<PlayerInfoResExtraDef> UnPackPlayerInfo(const Bytes& pMsg, int iPlayerNum, int& iOffset);
  void InitPlayInfo(FactoryPlayerNode& playerNode, const PlayerInfoResExtraDef& playerExtra);
  void UnPackUserPropInfo(const Bytes& pMsg, uint32_t iPropNum, int& iOffset);
  // Starts the delay probe.
  void sendTestMsg();

 protected:
  enum class Area { Native, Scripted };

  explicit RoomSession(Area area) : area_(area) {}
  void Route(int type, const Bytes& message, int length);

 private:
  void Seat(const PlayerInfoResExtraDef& player);
  std::string KickOutText(int type) const;

  Area area_;
};
