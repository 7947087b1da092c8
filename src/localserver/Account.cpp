#include "localserver/Account.h"

namespace localserver {

bool Account::Pay(int64_t amount) {
  if (amount < 0 || amount > gold) return false;
  gold -= amount;
  return true;
}

bool Account::UseProp(int propId, int count) {
  if (count < 0 || count > PropCount(propId)) return false;
  if ((props[propId].count -= count) == 0) props.erase(propId);
  return true;
}

int Account::PropCount(int propId) const {
  const auto found = props.find(propId);
  return found == props.end() ? 0 : found->second.count;
}

}  // namespace localserver
