/*
 * Reads settings by name, file and section, and turns them into numbers where asked. The number
 * getters go through GetValueStr, so a missing setting already arrives as the fallback's text.
 */
#include "engine/host/PokerConf.h"

#include "engine/core/Strings.h"
#include "engine/host/Settings.h"

namespace {

template <class Number>
Number NumberOr(const std::string& text, const std::string& fallback) {
  // With a fallback of "5", the text "abc" gives 5; if the fallback is no number either, the
  // result is 0.
  return str::TryParse<Number>(text).value_or(str::TryParse<Number>(fallback).value_or(0));
}

}  // namespace

std::string PokerConf::GetValueStr(const std::string& name, const std::string& file, const std::string& section,
                                   const std::string& fallback) {
  return Settings::Find(file, section, name).value_or(fallback);
}

int PokerConf::GetValueInt(const std::string& name, const std::string& file, const std::string& section,
                           const std::string& fallback) {
  return NumberOr<int>(GetValueStr(name, file, section, fallback), fallback);
}

float PokerConf::GetValueFloat(const std::string& name, const std::string& file, const std::string& section,
                               const std::string& fallback) {
  return NumberOr<float>(GetValueStr(name, file, section, fallback), fallback);
}
