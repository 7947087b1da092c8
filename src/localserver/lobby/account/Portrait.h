#pragma once

namespace localserver {

// Which of the six a player wears: three men, and then three women.
struct Portrait {
  int type = 0;
};

}  // namespace localserver
