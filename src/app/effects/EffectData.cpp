/*
 * Builds a shared curve asset by parsing the JSON text it is given.
 */
#include "app/effects/EffectData.h"

#include "engine/reflect/Json.h"

std::shared_ptr<CurveAssets> CurveAssets::Decode(std::string_view bytes) {
  return std::make_shared<CurveAssets>(ParseJson<CurveAssets>(bytes));
}
