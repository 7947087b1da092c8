/*
 * Looks up and changes named numbers in the login list, where they lie as pairs of key and value
 * behind the protocol's own parameters.
 */
#include "data/LoginParameters.h"

#include <zlib.h>

#include "data/global/ZQ_GlobalData.h"

namespace {

// Null when nobody has mentioned it.
int* Find(const std::string& name) {
  const int32_t key = LoginParameters::KeyOf(name);
  std::vector<int>& told = ZQ_GlobalData::listLoginParams;
  // Keys lie at 64, 66 and so on, each value right after its key; a last key without a value is
  // skipped.
  for (size_t i = LoginParameters::kFirstPosition; i + 1 < told.size(); i += 2) {
    if (told[i] == key) return &told[i + 1];
  }
  return nullptr;
}

}  // namespace

int32_t LoginParameters::KeyOf(const std::string& name) {
  return crc32(0, reinterpret_cast<const Bytef*>(name.data()), name.size());
}

int32_t LoginParameters::Get(const std::string& name) {
  const int* const value = Find(name);
  return value ? *value : 0;
}

void LoginParameters::Set(const std::string& name, int32_t value) {
  if (int* const known = Find(name)) {
    *known = value;
    return;
  }
  std::vector<int>& told = ZQ_GlobalData::listLoginParams;
  // Pads a short list with zeros, so the first key lands at 64.
  told.resize(std::max<size_t>(told.size(), kFirstPosition));
  told.insert(told.end(), {KeyOf(name), value});
}
