#pragma once

#include <filesystem>
#include <memory>
#include <string>
#include <string_view>

#include "Catalogue.h"
#include "Store.h"

struct evp_pkey_st;

// Signs what is published. The key is made when its file is missing.
class SigningKey {
 public:
  explicit SigningKey(const std::filesystem::path& file);

  std::string Public() const;
  std::string Sign(std::string_view message) const;

 private:
  std::shared_ptr<evp_pkey_st> key_;
};

// Writes what a content server offers: bundles by module, their signed manifest, and the version. `settings` is the
// text of content.cfg, which says how bundles are scrambled.
void Publish(const Assets& assets, const Store& store, const SigningKey& key, const std::string& settings,
             const std::filesystem::path& folder);
