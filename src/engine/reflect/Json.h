#pragma once

#include <nlohmann/json_fwd.hpp>
#include <string>
#include <string_view>

#include "engine/reflect/ClassInfo.h"

// Records to and from JSON, and copies of them, through the class information.
//
// A member fills the field of its name, private or not (`text` fills `text` or `text_`). Enums are read by name or
// number. A record is an object, or an array of its fields in order; a colour may be "#rrggbb[aa]". A map is an object.
// A `shared_ptr` is an inline record, or the key of an asset. A null leaves the field as it is. An inline record
// of a class with virtual functions may name a derived class as its "type".

// What a reader of templates adds to that.
struct JsonRules {
  // Whether a member without a field is a failure.
  bool strict = false;
  // The object that the path of a `Ref` names, as the wanted class. It may throw. Without it, a `Ref` is a failure.
  Callback<Object*(const std::string& path, const ClassInfo& wanted)> findObject;
};

// Each throws on a mismatch, naming the member.
void FromJson(const nlohmann::json& json, Instance record, const JsonRules& rules = {});
void FromJson(const nlohmann::json& json, const TypeInfo& type, void* address, const JsonRules& rules = {});
// Of an object alone, since the text may come from anywhere.
void FromJsonText(std::string_view text, Instance record);

// Writes the public fields that hold data.
nlohmann::json ToJson(Instance record);
std::string ToJsonText(Instance record);

// `auto reply = ParseJson<LoginReply>(text);`
template <class T>
T ParseJson(std::string_view text) {
  T record{};
  FromJsonText(text, Instance::Of(record));
  return record;
}

template <class T>
std::string ToJsonText(const T& record) {
  return ToJsonText(Instance::Of(record));
}

// Copies what a template could have filled: not callbacks, events, opaque things, raw or unique pointers. Assets are
// shared. The target of each `Ref` passes through `remap`.
void CopyData(const TypeInfo& type, const void* from, void* to, const Callback<Object*(Object*)>& remap);
// The same for the fields that `owner` itself declares.
void CopyFields(const ClassInfo& owner, Instance from, Instance to, const Callback<Object*(Object*)>& remap);
