/*
 * Maps user ids to portrait addresses and to loaded textures. The addresses are read once from a
 * text file with one "id,address" line per user, and the file is rewritten whole after each batch
 * that arrives as text. Textures stay in memory only. In both maps the first entry for an id wins.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "engine/draw/AnimatedPicture.h"
#include "engine/reflect/Replaceable.h"

namespace {

std::filesystem::path AddressFile() { return files::DataFolder() / "UserIconUrl.txt"; }

// Takes "id,address", where the address may hold commas of its own. False for another form and for a known id.
bool AddAddress(std::string_view record) {
  const size_t comma = record.find(',');
  if (comma == record.npos) return false;
  const std::optional<int> userId = str::TryParse<int>(record.substr(0, comma));
  return userId && ZQ_GlobalData::g_dicUserIconUrl.Add(*userId, std::string(str::Trim(record.substr(comma + 1))));
}

}  // namespace

void ZQ_GlobalData::InitUserIconDic() {
  REPLACEABLE();
  // The flag is set before reading, so later calls do nothing even if the file was absent.
  if (std::exchange(g_bIsInitUserIconInfo, true)) return;
  for (const std::string& line : str::Split(files::Read(AddressFile()).value_or(""), '\n')) {
    // Loading ends at the first refused line, while ParseUserIconUrl passes over a refused record
    // and goes on.
    if (!AddAddress(line)) break;
  }
}

void ZQ_GlobalData::SaveUserIconDic() {
  REPLACEABLE();
  if (!g_bNeedSaveUserIconInfo) return;
  std::string lines;
  for (const auto& [userId, url] : g_dicUserIconUrl) {
    // Blank and "null" addresses aren't written, so those ids are unknown again after a restart.
    if (!url.empty() && url != "null") lines += fmt::format("{},{}\n", userId, url);
  }
  if (!files::Write(AddressFile(), lines)) Log::Error("{} can't be written", AddressFile().string());
}

std::optional<std::string> ZQ_GlobalData::GetUserIconUrl(int userId) {
  REPLACEABLE(userId);
  const std::string* url = g_dicUserIconUrl.Find(userId);
  // An id without an entry gives nullopt; an id registered without an address gives an empty
  // string.
  return url ? std::optional(*url) : std::nullopt;
}

std::shared_ptr<Texture> ZQ_GlobalData::GetUserIconTex(int userId) {
  REPLACEABLE(userId);
  const auto found = g_dicUserIconTex.find(userId);
  return found == g_dicUserIconTex.end() ? nullptr : found->second;
}

void ZQ_GlobalData::ParseUserIconUrl(const std::string& text) {
  REPLACEABLE(text);
  if (text.empty()) return;
  for (const std::string& record : str::Split(text, '|')) AddAddress(record);
  g_bNeedSaveUserIconInfo = true;
  SaveUserIconDic();
}

void ZQ_GlobalData::ParseUserIconUrl(const std::vector<int>& userIds) {
  REPLACEABLE(userIds);
  // Add leaves a known id alone, so an address that is already here isn't blanked.
  for (const int userId : userIds) g_dicUserIconUrl.Add(userId, "");
}

void ZQ_GlobalData::ParseUserIcon(int userId, std::shared_ptr<Texture> texture) {
  REPLACEABLE(userId, texture);
  g_dicUserIconTex.emplace(userId, std::move(texture));
}

std::vector<std::shared_ptr<Texture>> ZQ_GlobalData::GifToTextureByCS(const std::string& image) {
  REPLACEABLE(image);
  if (image.empty()) return {};
  try {
    return DecodeFrames(image);
  } catch (const std::exception&) {
    // A failed decode gives one null frame, which callers can tell from the empty list for empty
    // input.
    return {nullptr};
  }
}
