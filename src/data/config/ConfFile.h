#pragma once

#include <map>
#include <memory>

#include "data/config/IniTable.h"

class TextAsset;

// A configuration file as the scripts see it. Nothing marks an enciphered one: the caller says so.
class ConfFile : public IniTable {
 public:
  static inline std::map<std::string, std::shared_ptr<ConfFile>> s_map;

  ConfFile() : IniTable(Dialect::Plain) {}

  // Kept by name; null when there is no such asset.
  static std::shared_ptr<ConfFile> GetConf(const std::string& name, bool bEncrypt);
  static std::shared_ptr<ConfFile> GetConf(const std::shared_ptr<TextAsset>& ta, bool bEncrypt);

  void Load(std::string_view bytes, bool bEncrypt);
  void Load(std::string_view strContent) { LoadStr(strContent); }
};

// Plain files only, kept apart from those of `ConfFile`.
class ConfUtil {
 public:
  static inline std::map<std::string, std::shared_ptr<ConfFile>> s_map;

  static std::shared_ptr<ConfFile> GetConf(const std::string& name);
};

// A tab-separated text asset as rows of cells.
class ExcelFile {
 public:
  std::vector<std::vector<std::string>> m_lineList;

  virtual ~ExcelFile() = default;

  void ParseFile(const std::string& name);
  virtual void FinalParse() {}
};
