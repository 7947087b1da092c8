#pragma once

#include "net/IGameLogic.h"

// Makes one of every command or mediator class whose namespace holds the text, in any case. A class that stands in no
// namespace has its folder for one: "lobby.command" for `ZQ_LbMainCommand`.
class CommandGetterUtil {
 public:
  static CommandList GetCommand(const std::string& strClassNameSpace);
  static MediatorList GetMediator(const std::string& strClassNameSpace);
};
