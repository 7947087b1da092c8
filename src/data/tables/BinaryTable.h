#pragma once

#include <functional>
#include <optional>

#include "data/Records.h"
#include "data/tables/ByteBuf.h"
#include "data/tables/TableRows.h"

// Gives the index or the data of the table of that file name, or throws.
using TableLoader = std::function<ByteBuf(const std::string& file)>;

// A table's data asset, which is held only while rows are still to be decoded from it.
class BinaryTableBase {
 public:
  virtual ~BinaryTableBase() = default;

  void CacheTables(TableMap all) { tables = std::move(all); }

  void ResetByteBuf(int offset) {
    if (!_buf) _buf = _dataLoader(name_);
    _buf->Seek(offset);
  }

 protected:
  std::string name_;
  TableLoader _dataLoader;
  std::optional<ByteBuf> _buf;
  TableMap tables;
};

// Rows by key, each decoded when it is first asked for. What can't be read is logged once and is absent from then on.
template <class Key, class Row>
class BinaryTable : public BinaryTableBase {
 public:
  // The index is a count, then each key with the offset of its row in the data.
  void Open(const std::string& file, const TableLoader& idxLoader, TableLoader dataLoader) {
    name_ = file;
    _dataLoader = std::move(dataLoader);
    if (!Guarded(file, [&] { ReadIndex(idxLoader(file)); })) _indexMap.clear();
  }

  std::vector<Key> Indexes() const { return KeysOf(_indexMap); }
  bool ContainsKey(const Key& key) const { return _indexMap.contains(key); }

  // Each gives null for an unknown key.
  std::shared_ptr<Row> Get(const Key& key) {
    if (const auto* row = _dataMap.Find(key)) return *row;
    return ContainsKey(key) ? Decode(key) : nullptr;
  }
  std::shared_ptr<Row> Item(const Key& key) { return Get(key); }
  std::shared_ptr<Row> GetOrDefault(const Key& key) { return ContainsKey(key) ? Get(key) : nullptr; }

  const RecordMap<Key, Row>& DataMap() {
    DataList();
    return _dataMap;
  }
  const Records<Row>& DataList() {
    if (!std::exchange(_readAll, true)) ReadAll();
    return _dataList;
  }

  void ReadAll() {
    _dataList.clear();
    for (const Key& key : Indexes()) {
      if (const auto row = Get(key)) _dataList.push_back(row);
    }
  }

 private:
  void ReadIndex(ByteBuf index) {
    for (int count = index.Read<int>(); count > 0; --count) {
      const Key key = index.Read<Key>();
      _indexMap[key] = index.Read<int>();
    }
  }

  std::shared_ptr<Row> Decode(const Key& key) {
    const auto row = std::make_shared<Row>();
    const bool decoded = Guarded(fmt::format("{}, row {}", name_, key), [&] {
      ResetByteBuf(_indexMap.at(key));
      row->Deserialize(*_buf);
      if (row->Key() != key) throw std::runtime_error("the index points at another row");
    });
    if (!decoded) {
      _indexMap.erase(key);
      if (!_buf) _indexMap.clear();  // the data asset itself is missing
      return nullptr;
    }
    _dataMap.Add(key, row);
    row->Resolve(tables);
    if (_dataMap.size() == _indexMap.size()) _buf.reset();
    return row;
  }

  OrderedMap<Key, int> _indexMap;
  RecordMap<Key, Row> _dataMap;
  Records<Row> _dataList;
  bool _readAll = false;
};
