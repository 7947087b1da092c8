#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/content/TextAsset.h"
#include "script/LuaMonoBehaviourBase.h"
#include "script/LuaParam.h"

// A script-driven component that a template sets up: it makes its own script object, and fills it with parameters.
class LuaMonoBehaviour : public LuaMonoBehaviourBase {
 public:
  std::shared_ptr<TextAsset> code;  // only its name counts, as the script class; without it, others bind the table
  std::vector<LuaParam> parameters;

  void Awake() override;
  void PushParameters() override;

  // In both, another `LuaMonoBehaviour` is stored as its table.
  virtual void AddValue(const std::string& key, const Value& value);
  virtual void AddArrValue(const std::string& key, const std::vector<Ref<Object>>& arrayObjects);
};
