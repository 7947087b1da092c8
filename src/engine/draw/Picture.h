#pragma once

#include <filesystem>
#include <memory>

class Texture;

// Draws the scene as it stands, at the screen's size, with or without a window. Throws when nothing can draw.
std::shared_ptr<Texture> TakePicture();
// What has been drawn until now, or null where that can't be read. For a `RenderPass` that has flushed its batch.
std::shared_ptr<Texture> PictureSoFar();
// The same as a PNG file. Throws when that can't be written.
void SavePicture(const std::filesystem::path& file);
