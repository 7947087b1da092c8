#pragma once

#include <string>

#include "data/Records.h"

struct ZQ_ConfGameData;

struct AbDependencesInfo {
  std::string module;
  std::vector<std::string> dependences;
  std::string description;
};

// The content modules that can be downloaded, and what each needs.
class ZQ_AbDependencesProfiles {
 public:
  static inline RecordMap<std::string, AbDependencesInfo> m_dicAbDependences;  // by the name in lower case

  static bool ParseConfig(ZQ_ConfGameData& data);

  // Takes the name as it is. An unknown module needs only itself.
  static std::vector<std::string> GetDependencesAb(const std::string& module);
  static std::string GetDescriptionFor(const std::string& module);

 private:
  static inline bool _loaded = false;
};
