#pragma once

#include <string>

#include "engine/core/Value.h"
#include "net/Wire.h"

// What happened to a link. Receivers get it as an inside message of that name and content.
struct SocketStatusInfo {
  static inline const std::string SOCKET_NOT_LINK = "socketNotLink";  // content: `SocketDetailInfo`
  static inline const std::string SOCKET_ERROR = "socketError";       // content: `SocketDetailInfo`
  static inline const std::string SOCKET_LINK_SUCCESS = "socketLinkSuccess";
  static inline const std::string SUCCESS_D_PLUS = "successDPlus";
  static inline const std::string SOCKET_PROXY = "socketProxy";
  static inline const std::string SOCKET_NORMAL = "socketNormal";

  std::string m_strMsgType;
  Value m_content;
};

struct SocketDetailInfo {
  std::string errorContent;
  int reqType = 0;
  std::string reqHttpStatus;
};

// The web server's refusal of a request: a reply whose first byte is 255.
struct BaseErrorInfo {
  static inline const std::string BASE_ERROR_INFO = "baseErrorInfo";

  Bytes data;
  int reqType = 0;
  int request = 0;  // its number
};
