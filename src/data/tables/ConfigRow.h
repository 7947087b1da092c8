#pragma once

class CSV;
struct BoundField;

// A record that is read from one row of a tab-separated table.
struct ConfigRow {
  int id = 0;

  virtual ~ConfigRow() = default;

  virtual void Parse(const CSV& table, int row);
  virtual void LinkInfo() {}
  virtual int GetKeyID() const { return id; }
};

// Fills each public field from the column of its name, less a leading underscore.
struct ConfigRowAutoParse : ConfigRow {
  void Parse(const CSV& table, int row) override { ParseVariables(table, row); }
  void ParseVariables(const CSV& table, int row);

 private:
  static void SetField(const CSV& table, int row, const BoundField& field);
};
