/*
 * Reads m_compsDes as pairs of child and type: "Icon@UISprite, Title@UILabel" gives two items once
 * the spaces are gone, while "Icon" or "a@b@c" has one or three parts and counts as malformed.
 */
#include "script/ComponentList.h"

#include "engine/core/Log.h"
#include "engine/core/Strings.h"

ComponentList ComponentList::Of(const LuaTable& script) {
  ComponentList list{script.GetTable("m_comps")};
  const Value description = script.Get("m_compsDes");
  if (!list.comps || description.IsNothing()) return list;
  for (const std::string& item : str::Split(str::Replace(description.As<std::string>(), " ", ""), ',')) {
    const std::vector<std::string> parts = str::Split(item, '@');
    if (parts.size() == 2) {
      list.items.push_back({parts[0], parts[1]});
    } else {
      Log::Error("LuaBinding m_compsDes Error:{}", item);
    }
  }
  return list;
}
