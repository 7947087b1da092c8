#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

// Whole files, and the folder that the game may write to.
namespace files {

// Where preferences, caches and logs live. It exists.
const std::filesystem::path& DataFolder();
void SetDataFolder(const std::filesystem::path& folder);

// The folder of the running program, beside which the build puts the content.
std::filesystem::path ProgramFolder();

std::optional<std::string> Read(const std::filesystem::path& file);

// Writes beside the file and renames, so that it is never seen half written. Makes missing folders.
[[nodiscard]] bool Write(const std::filesystem::path& file, std::string_view bytes);

// `folder`/`name`, or nothing when a name from outside would lead out of the folder.
std::optional<std::filesystem::path> Inside(const std::filesystem::path& folder, std::string_view name);

}  // namespace files
