#include "data/LoginParameters.h"

#include <zlib.h>

#include "data/global/ZQ_GlobalData.h"

int32_t LoginParameters::KeyOf(const std::string& name) {
  return crc32(0, reinterpret_cast<const Bytef*>(name.data()), name.size());
}

int32_t LoginParameters::Get(const std::string& name) {
  const int32_t key = KeyOf(name);
  const std::vector<int>& told = ZQ_GlobalData::listLoginParams;
  for (size_t i = kFirstPosition; i + 1 < told.size(); i += 2) {
    if (told[i] == key) return told[i + 1];
  }
  return 0;
}
