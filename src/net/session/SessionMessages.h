#pragma once

#include <string>

// The inside messages that room and card-game sessions share, with their contents.
struct SessionMessages {
  static inline const std::string LOGIN_AUTHENTICATION_SUCCESS = "loginAuthencationSuccess";
  static inline const std::string LOGIN_AUTHENTICATION_ERROR = "loginAuthencationError";               // [text, code]
  static inline const std::string LOGIN_AUTHENTICATION_ERROR_DETAIL = "loginAuthencationErrorDetail";  // the code
  static inline const std::string LOGIN_CLIP_ROOM = "loginClipRoom";  // [centre server, server] that holds the account
  static inline const std::string KICK_OUT_SERVER_MSG_COMMAND = "kickOutServrMsgCommand";  // [text, type], or a text
  static inline const std::string NOT_CENTER_SERVER_NUM = "notCenterServerNum";
};
