#pragma once

#include <memory>
#include <typeinfo>

#include "localserver/storage/StoredForm.h"

namespace localserver {

// One value of each struct that a feature keeps: `Get<Mailbox>()`. It is any plain struct of numbers, enums, UTF-8
// texts, standard containers, optionals and other such structs, and needs nothing but its declaration.
//
// It is saved as JSON under the name of the struct, which no other stored struct may have. A field that a save lacks
// has its start value, so fields may be added and removed; renaming a field or the struct forgets what it held.
class Storage {
 public:
  struct Row {
    std::string name;
    std::string json;
  };

  Storage();
  Storage(const Storage& other) : Storage() { *this = other; }
  // References that `Get` has given stay valid.
  Storage& operator=(const Storage& other);
  bool operator==(const Storage& other) const;

  template <class T>
  T& Get() {
    return static_cast<BoxOf<T>&>(*boxes_.at(kPlaceOf<T>)).value;
  }
  template <class T>
  const T& Get() const {
    return static_cast<const BoxOf<T>&>(*boxes_.at(kPlaceOf<T>)).value;
  }

  // A row that no struct is named after is passed over. Throws when the row doesn't fit its struct.
  void Load(const Row& row);
  std::vector<Row> ChangesSince(const Storage& earlier) const;

 private:
  struct Box {
    virtual ~Box() = default;
    virtual void CopyFrom(const Box& other) = 0;
    virtual bool Equals(const Box& other) const = 0;
    virtual void Write(stored::Json& json) const = 0;
    virtual void Read(const stored::Json& json) = 0;
  };

  template <class T>
  struct BoxOf : Box {
    T value{};

    static std::unique_ptr<Box> Make() { return std::unique_ptr<Box>(new BoxOf); }
    void CopyFrom(const Box& other) override { value = static_cast<const BoxOf&>(other).value; }
    bool Equals(const Box& other) const override { return stored::Same(value, static_cast<const BoxOf&>(other).value); }
    void Write(stored::Json& json) const override { stored::Write(json, value); }
    void Read(const stored::Json& json) override { stored::Read(json, value); }
  };

  struct Kind {
    std::string name;
    std::unique_ptr<Box> (*make)();
  };

  static std::vector<Kind>& Kinds();
  static size_t Register(const std::type_info& type, std::unique_ptr<Box> (*make)());

  // Every struct that any `Get` names is registered when the program starts.
  template <class T>
  static inline const size_t kPlaceOf = Register(typeid(T), BoxOf<T>::Make);

  std::vector<std::unique_ptr<Box>> boxes_;  // one for each kind
};

}  // namespace localserver
