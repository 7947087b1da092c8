/*
 * Hands out what the canvas captures or reads back as textures, and writes a fresh capture to disk
 * as a PNG.
 */
#include "engine/draw/Picture.h"

#include <stdexcept>

#include "engine/core/Files.h"
#include "engine/draw/Canvas.h"

std::shared_ptr<Texture> TakePicture() { return Canvas::Get().Capture(); }

std::shared_ptr<Texture> PictureSoFar() { return Canvas::Get().ReadBack(); }

void SavePicture(const std::filesystem::path& file) {
  if (!files::Write(std::filesystem::absolute(file), TakePicture()->EncodePng())) {
    throw std::runtime_error("can't write " + file.string());
  }
}
