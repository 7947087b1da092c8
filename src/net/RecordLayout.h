#pragma once

#include <utility>

#include "net/Wire.h"

struct ClassInfo;
struct TypeInfo;

// Where the fields of a record lie, which C++ doesn't tell: needed to send padding as zeros rather than as whatever
// the memory held, and to read no half of a field. It is found once for each type, by initialising a record from
// stand-ins that note what each of them is converted to.
class RecordLayout {
 public:
  template <WireRecord T>
  static const RecordLayout& Of() {
    static const RecordLayout layout(&Describe<T>, sizeof(T));
    return layout;
  }

  // For scripts, whose records are known only at run time. Throws when the class is no record.
  explicit RecordLayout(const ClassInfo& type);

  size_t Size() const { return mask_.size(); }
  // 0xFF for each byte of a field, 0 for padding.
  const uint8_t* Mask() const { return mask_.data(); }

  // Fills `record` as far as whole fields reach, and gives the count of bytes up to the end of the last of them. An
  // empty text leaves the record's own.
  size_t CopyFields(ByteView bytes, void* record) const;
  // Where the last field ends; only padding follows.
  size_t End() const { return fields_.back().offset + fields_.back().size; }

 private:
  struct Field {
    size_t offset;
    size_t size;
    bool isText;
  };

  struct AnyField {
    RecordLayout* layout;

    template <class T>
    operator T() const {
      Describe<T>(*layout);
      return T{};
    }
  };

  RecordLayout(void (*describe)(RecordLayout&), size_t size);
  void Align(size_t alignment);
  void AddField(size_t size, bool isText);
  void AddFields(const ClassInfo& type);
  void AddDescribed(const TypeInfo& type);

  template <class T, size_t... Index>
  static constexpr bool TakesFields(std::index_sequence<Index...>) {
    return requires { T{(void(Index), AnyField{})...}; };
  }

  // Strides, then halves the stride: trying every count would be slow to compile.
  template <class T, size_t Known = 0, size_t Stride = 16>
  static constexpr size_t CountFields() {
    if constexpr (Stride == 0) {
      return Known;
    } else if constexpr (TakesFields<T>(std::make_index_sequence<Known + Stride>())) {
      return CountFields < T, Known + Stride, Stride == 16 ? Stride : Stride / 2 > ();
    } else {
      return CountFields<T, Known, Stride / 2>();
    }
  }

  template <class T, size_t... Index>
  void DescribeFields(std::index_sequence<Index...>) {
    [[maybe_unused]] const T record{(void(Index), AnyField{this})...};
  }

  template <class T>
  static void Describe(RecordLayout& layout) {
    layout.Align(alignof(T));
    if constexpr (WireField<T>) {
      layout.AddField(sizeof(T), std::is_same_v<typename T::StandsFor, std::string>);
    } else if constexpr (std::is_scalar_v<T>) {
      static_assert(!std::is_pointer_v<T> && !std::is_same_v<T, bool>, "not a wire type (a flag is a uint8_t)");
      layout.AddField(sizeof(T), false);
    } else if constexpr (requires { std::tuple_size<T>::value; }) {
      if constexpr (std::is_scalar_v<typename T::value_type>) {
        layout.AddField(sizeof(T), false);
      } else {
        for (size_t i = 0; i < std::tuple_size_v<T>; ++i) Describe<typename T::value_type>(layout);
      }
    } else {
      static_assert(WireRecord<T>, "a record is a plain struct of wire types");
      layout.DescribeFields<T>(std::make_index_sequence<CountFields<T>()>());
      layout.Align(alignof(T));
    }
  }

  std::vector<Field> fields_;
  Bytes mask_;
};
