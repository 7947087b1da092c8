#pragma once

#include <string>
#include <vector>

struct ZQ_ConfGameData;

// The hours of the customer service, by the device's clock. Hours that can't be read count as closed.
class ZQ_CustomServiceProfiles {
 public:
  static inline std::vector<std::string> m_listWorkday;  // "2026/01/31": weekend days with VIP service
  static inline std::vector<std::string> m_listHoliday;
  static inline std::string m_szWorkdayStart;
  static inline std::string m_szWorkdayEnd;
  static inline std::string m_szVipWorkdayStart;
  static inline std::string m_szVipWorkdayEnd;
  static inline int m_iVipCustomMinCrge = 0;

  static bool ParseConfig(ZQ_ConfGameData& data);

  // Meant for hours across midnight: a service that starts before it ends is always open.
  static bool IsWorkTime();
  static bool IsVipWorkTime();

 private:
  static inline bool _loaded = false;
};
