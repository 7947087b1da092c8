/*
 * Reads configuration values by calling methods by name on a class that is looked up through
 * reflection under g_strPackageName. The getters share AskHost, which makes a new host object for
 * each call and throws if the class or the method is missing. They don't consult g_bInitFailed, so
 * callers that can do without the class ask CheckLoadBrigeExist first.
 */
#include "assets/AssetsLoadUtil.h"

#include "engine/core/Log.h"
#include "engine/reflect/ClassInfo.h"

namespace {

const ClassInfo& OpenHostClass() {
  const ClassInfo* type = ClassInfo::Find(AssetsLoadUtil::g_strPackageName);
  if (!type) throw std::runtime_error("the host layer has no class " + AssetsLoadUtil::g_strPackageName);
  return *type;
}

Value AskHost(const std::string& method, const Value& arguments) {
  const ClassInfo& type = OpenHostClass();
  // Held in a local so that the object outlives the call below.
  const std::shared_ptr<void> host = type.MakeShared();
  Value result;
  if (!CallMethod({&type, host.get()}, method, arguments.Items(), &result)) {
    throw std::runtime_error(fmt::format("{} has no method {}", type.name, method));
  }
  return result;
}

}  // namespace

bool AssetsLoadUtil::CheckLoadBrigeExist() {
  // Only failure is remembered; after a success the class is looked up again each time.
  if (g_bInitFailed) return false;
  try {
    OpenHostClass();
  } catch (const std::exception& failure) {
    g_bInitFailed = true;
    Log::Info("jar not exist! old version and don't care! \n{}", failure.what());
  }
  return !g_bInitFailed;
}

int AssetsLoadUtil::GetValueInt(const std::string& strName, const std::string& strFile, const std::string& strSection,
                                const std::string& strDefault) {
  // The arguments go by position, and the default travels as text; only the result is converted.
  return AskHost("GetValueInt", Value::ListOf(strName, strFile, strSection, strDefault)).As<int>();
}

std::string AssetsLoadUtil::GetValueStr(const std::string& strName, const std::string& strFile,
                                        const std::string& strSection, const std::string& strDefault) {
  return AskHost("GetValueStr", Value::ListOf(strName, strFile, strSection, strDefault)).As<std::string>();
}

float AssetsLoadUtil::GetValueFloat(const std::string& strName, const std::string& strFile,
                                    const std::string& strSection, const std::string& strDefault) {
  return AskHost("GetValueFloat", Value::ListOf(strName, strFile, strSection, strDefault)).As<float>();
}
