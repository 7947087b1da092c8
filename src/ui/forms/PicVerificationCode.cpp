/*
 * Keeps the latest picture code in one object for the whole program: a reply replaces its
 * contents, and a panel then draws the picture from the stored bytes.
 */
#include "ui/forms/PicVerificationCode.h"

#include "engine/core/Log.h"
#include "engine/draw/Texture.h"
#include "engine/widgets/UITexture.h"
#include "net/RecordReader.h"
#include "net/records/lobby/AccountRecords.h"

PicVerificationCode& PicVerificationCode::Shared() {
  static PicVerificationCode serverPicVerificationCode;
  return serverPicVerificationCode;
}

// The new value doesn't name bGettingServerCode, which therefore falls back to false, so a reply
// also ends the wait.
void PicVerificationCode::Receive(const Bytes& reply) {
  RecordReader reader(reply);
  // The head must be read first, as it tells how many picture bytes follow.
  const auto head = reader.Read<PictureVerificationCodeRes>();
  *this = {.iImgWidth = head.iImgWidth,
           .iImgHeight = head.iImgHeight,
           .bytes = CopyOf(reader.ReadBytes(head.bytesLen)),
           .sessionId = head.sessionId};
}

void PicVerificationCode::ShowOn(UITexture& widget, int width, int height) const {
  std::shared_ptr<Texture> texture;
  if (!bytes.empty()) Guarded("picture code", [&] { texture = Texture::Decode(AsText(bytes)); });
  widget.SetMainTexture(texture);
  widget.SetVisible(true);
  widget.SetSize(width, height);
}
