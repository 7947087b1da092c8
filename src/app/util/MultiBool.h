#pragma once

#include <algorithm>
#include <vector>

// A fixed row of flags. An index outside it reads as false, and can't be set.
class MultiBool {
 public:
  MultiBool(int count, bool value) : m_boolList(std::max(count, 0), value) {}

  bool GetValue(int index) const { return Holds(index) && m_boolList[index]; }
  void SetValue(int index, bool value) {
    if (Holds(index)) m_boolList[index] = value;
  }
  void SetAllValue(bool value) { m_boolList.assign(m_boolList.size(), value); }
  // Both are false for an empty row.
  bool GetOrValue() const { return Any(true); }
  bool GetAndValue() const { return Any(true) && !Any(false); }

 private:
  bool Holds(int index) const { return index >= 0 && index < std::ssize(m_boolList); }
  bool Any(bool value) const { return std::find(m_boolList.begin(), m_boolList.end(), value) != m_boolList.end(); }

  std::vector<unsigned char> m_boolList;
};
