#pragma once

#include <cstdint>
#include <string>

#include "engine/core/Object.h"
#include "net/IGameLogic.h"

// The command of the room-list socket, over which the lobby learns how full the tables of one room server are.
class ZQ_LbRoomCommand : public Object, public IGameLogicCommand {
 public:
  static constexpr const char* CHANGE_TYPE = "CHANGE_TYPE";  // an inside message, with the new server's room type
  static constexpr const char* kTableIsFull = "该房间已满，请选择其他房间";

  // Both in whole seconds.
  int64_t m_lastCallUpdateTick = 0;  // after which the tables may be asked for again
  int64_t m_lastKeepTime = 0;
  bool m_bAuthenSucess = false;

  // The room type of the server at the other end.
  int type() const { return type_; }
  void type(int roomType);

  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void UpdateFiftyMs() override;
  void Dispose() override;
  void RefreshRoomDetails();
  void ConfirmRenewGun();

 private:
  void Greet();
  void HandleClientRoomTableRes(const Bytes& pMsg);
  void HandleClientRoomCheckTableRes(const Bytes& pMsg);

  int type_ = 0;
};
