#pragma once

#include <filesystem>
#include <memory>
#include <string>

#include "engine/scene/Component.h"

class UITexture;
class WebRequest;

// Fills the texture widget beside it with a player's portrait. One that has been downloaded is kept for good, in a file
// of the data folder.
class PortraitLoader : public Component {
 public:
  // Gives up a download that is still under way for that widget. If this one fails, the widget stays as it is.
  static void Load(UITexture& widget, int userId, const std::string& url);
  static std::filesystem::path FileOf(int userId);

  void GetImage(const std::filesystem::path& szFilePath, const std::string& szIconUrl);
  void GetLocalImage(const std::filesystem::path& szFilePath);

 private:
  void Keep(const std::string& bytes, const std::filesystem::path& file);

  std::shared_ptr<WebRequest> download_;
};
