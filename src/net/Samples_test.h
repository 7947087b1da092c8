#pragma once

#include <map>
#include <set>

#include "net/IGameLogic.h"

// Classes for the tests of what works through the class information.
namespace net_samples {

struct Prop {
  int32_t id = 0;
  uint8_t count = 0;
};

struct Mixed {
  uint8_t flag = 0;
  int16_t seat = 0;
  Text<3> name;
  BigEndian<int32_t> user;
  uint8_t level = 0;
  int64_t gold = 0;
  std::array<Prop, 2> props{};
  float angle = 0;
};

struct Order {
  static inline const std::map<std::string, std::string> CustomFieldName = {{"note", "remark"}};
  static inline const std::set<std::string> NotCheckSign = {"note", "prop"};

  std::string note;
  Prop prop;
  int price = 0;
};

namespace lobby {
class Command : public Object, public IGameLogicCommand {};
class Mediator : public Object, public IGameLogicMediator {};
}  // namespace lobby

}  // namespace net_samples
