#include "data/profiles/ZQ_AbDependencesProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kMostModules = 99;
constexpr int kMostDependences = 19;

}  // namespace

void Stringutil::parseAbDependencesInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  ForSections("ab_{0}", {1, kMostModules}, StopAtEmpty("module"), [&](const ConfSection& section) {
    const auto info = std::make_shared<AbDependencesInfo>();
    info->module = section.Text("module");
    info->dependences = section.NumberedTexts("dependence_{0}", 1, kMostDependences);
    for (const std::string& line : section.Texts("description")) info->description += line + "\n";
    AddUnique(data.m_dicAbDependences, info->module, info, "abDependence");
  });
}

bool ZQ_AbDependencesProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  for (const auto& [module, info] : data.m_dicAbDependences) {
    AddUnique(m_dicAbDependences, str::Lower(module), info, "abDependence");
  }
  return true;
}

std::vector<std::string> ZQ_AbDependencesProfiles::GetDependencesAb(const std::string& module) {
  REPLACEABLE(module);
  return FieldOr(FindRecord(m_dicAbDependences, module), &AbDependencesInfo::dependences, {module});
}

std::string ZQ_AbDependencesProfiles::GetDescriptionFor(const std::string& module) {
  REPLACEABLE(module);
  return FieldOr(FindRecord(m_dicAbDependences, str::Lower(module)), &AbDependencesInfo::description);
}
