#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>

// Something made from one file of the content, shared by all who use it. A kind of asset is a class with
// `static std::shared_ptr<Kind> Decode(std::string_view bytes)`, which throws on bad bytes.
class Asset {
 public:
  std::string name;  // its key without the type ending

  virtual ~Asset() = default;
};

using AssetDecoder = std::shared_ptr<Asset> (*)(std::string_view bytes);
std::shared_ptr<Asset> LoadAsset(std::string_view key, const std::type_info& kind, AssetDecoder decode);

// The asset of that key, such as "coin_png", from the default package; decoded once while anyone holds it. A missing or
// malformed one gives null and one error that names it.
template <class T>
std::shared_ptr<T> LoadAsset(std::string_view key) {
  const AssetDecoder decode = [](std::string_view bytes) -> std::shared_ptr<Asset> { return T::Decode(bytes); };
  return std::static_pointer_cast<T>(LoadAsset(key, typeid(T), decode));
}
