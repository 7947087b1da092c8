/*
 * Load looks for the player's portrait on disk and downloads it only if there is no file. Both
 * ways end in TryToDecode, and the widget changes only when that yields a picture. The loader is a
 * component on the widget's own object, so a widget has one loader and at most one download.
 */
#include "pets/friends/PortraitLoader.h"

#include "engine/core/Files.h"
#include "engine/draw/Texture.h"
#include "engine/host/WebRequest.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UITexture.h"

namespace {

// Of an animated picture, the first frame. Null for what is no picture.
std::shared_ptr<Texture> TryToDecode(const std::string& bytes) {
  try {
    return Texture::Decode(bytes);
  } catch (const std::exception&) {
    return nullptr;
  }
}

}  // namespace

std::filesystem::path PortraitLoader::FileOf(int userId) {
  return fmt::format("{0}/icon{1}.jpg", files::DataFolder().string(), userId);
}

void PortraitLoader::Load(UITexture& widget, int userId, const std::string& url) {
  PortraitLoader& loader = *widget.gameObject->GetOrAdd<PortraitLoader>();
  // Without this, an earlier download could finish later and put another player's portrait on the
  // widget.
  if (loader.download_) std::exchange(loader.download_, nullptr)->Abort();
  const std::filesystem::path file = FileOf(userId);
  // The file's name depends on the user alone, icon77.jpg for user 77, so a new address doesn't
  // replace a kept portrait.
  const bool kept = std::filesystem::exists(file);
  Log::Info("{}", kept ? "文件已存在" : "文件开始下载");
  kept ? loader.GetLocalImage(file) : loader.GetImage(file, url);
}

void PortraitLoader::GetImage(const std::filesystem::path& szFilePath, const std::string& szIconUrl) {
  const auto onDone = [this, szFilePath](WebRequest& done) {
    if (done.Succeeded()) Keep(done.Body(), szFilePath);
  };
  download_ = WebRequest::Get(szIconUrl, {this, onDone});
}

// Whatever the file is called, it holds a PNG, or a GIF as it came.
void PortraitLoader::Keep(const std::string& bytes, const std::filesystem::path& file) {
  const std::shared_ptr<Texture> picture = TryToDecode(bytes);
  if (!picture) return;
  gameObject->Get<UITexture>()->SetMainTexture(picture);
  // The portrait is already on the widget, so a failed write costs no more than another download
  // next time.
  if (!files::Write(file, bytes.starts_with("GIF") ? bytes : picture->EncodePng())) {
    Log::Warning("can't write {}", file.string());
  }
}

void PortraitLoader::GetLocalImage(const std::filesystem::path& szFilePath) {
  const std::shared_ptr<Texture> picture = TryToDecode(files::Read(szFilePath).value_or(""));
  if (picture) gameObject->Get<UITexture>()->SetMainTexture(picture);
}
