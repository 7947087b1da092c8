#pragma once

#include "net/IGameLogic.h"

// Makes one of every command or mediator class whose namespace holds the text.
class CommandGetterUtil {
 public:
  static CommandList GetCommand(const std::string& strClassNameSpace);
  static MediatorList GetMediator(const std::string& strClassNameSpace);
};
