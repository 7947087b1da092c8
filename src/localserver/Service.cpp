/*
 * Hands out runs of consecutive ports and holds the process-wide list of service makers.
 */
#include "localserver/Service.h"

#include <system_error>

namespace localserver {

int Ports::Reserve(int count) {
  // The last port counts: from 65530, six fit (65530 to 65535) and seven throw, leaving `next_` as
  // it was.
  if (next_ + count - 1 > UINT16_MAX) throw std::system_error(ERANGE, std::generic_category());
  return std::exchange(next_, next_ + count);
}

std::vector<ServiceMaker>& ServiceMakers() {
  static std::vector<ServiceMaker> all;
  return all;
}

}  // namespace localserver
