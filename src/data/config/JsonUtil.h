#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/reflect/ClassInfo.h"

class IJsonParser {
 public:
  virtual ~IJsonParser() = default;

  // Fills the record; throws on a text that doesn't fit it.
  virtual void DeserializeObject(std::string_view json, Instance record) const = 0;
  virtual std::string SerializeObject(Instance obj) const = 0;
};

// Writes one member a line.
class JsonParser_FullJson : public IJsonParser {
 public:
  void DeserializeObject(std::string_view json, Instance record) const override;
  std::string SerializeObject(Instance obj) const override;
};

// Writes one line.
class JsonParser_EngineJson : public JsonParser_FullJson {
 public:
  std::string SerializeObject(Instance obj) const override;
};

// Records to and from JSON, through a parser that scripts may swap.
class JsonUtil {
 public:
  static void SetJsonParser(std::shared_ptr<IJsonParser> parser) {
    if (parser) _parser = std::move(parser);
  }

  template <class T>
  static T DeserializeObject(std::string_view json) {
    T record{};
    _parser->DeserializeObject(json, Instance::Of(record));
    return record;
  }

  // Takes any record.
  static std::string SerializeObject(const Value& obj) { return _parser->SerializeObject(Instance::Of(obj)); }

 private:
  static std::shared_ptr<IJsonParser> _parser;
};
