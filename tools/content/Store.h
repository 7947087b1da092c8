#pragma once

#include <filesystem>
#include <nlohmann/json.hpp>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

using Json = nlohmann::json;

std::string DigestOf(std::string_view bytes);

// In a fixed order, without hidden files and what editors leave behind.
std::vector<std::filesystem::path> FilesBelow(const std::filesystem::path& folder);

std::string Read(const std::filesystem::path& file);
// Unlike the game's own files these are for everyone: another user may serve the packages, or run the game.
void Write(const std::filesystem::path& file, std::string_view bytes);

// A cache of results by their inputs, open to all threads. Bytes are kept as blobs, each named by its hash.
class Store {
 public:
  explicit Store(std::filesystem::path folder) : folder_(std::move(folder)) {}

  std::string Put(std::string_view bytes) const;
  std::string Get(const std::string& blob) const { return Read(FileOf(blob)); }
  size_t SizeOf(const std::string& blob) const { return std::filesystem::file_size(FileOf(blob)); }

  std::optional<Json> Recall(const Json& inputs) const;
  void Note(const Json& inputs, const Json& result) const { Write(NoteOn(inputs), result.dump()); }

  // What `make` gave when it last ran for these inputs.
  template <class Make>
  Json Remember(const Json& inputs, Make make) const {
    if (const std::optional<Json> result = Recall(inputs)) return *result;
    const Json result = make();
    Note(inputs, result);
    return result;
  }

 private:
  std::filesystem::path FileOf(const std::string& blob) const { return folder_ / "blobs" / blob.substr(0, 2) / blob; }
  std::filesystem::path NoteOn(const Json& inputs) const;

  std::filesystem::path folder_;
};
