#include "ui/forms/PicVerificationCode.h"

#include "net/RecordReader.h"
#include "net/records/lobby/AccountRecords.h"

PicVerificationCode& PicVerificationCode::Shared() {
  static PicVerificationCode serverPicVerificationCode;
  return serverPicVerificationCode;
}

void PicVerificationCode::Receive(const Bytes& reply) {
  RecordReader reader(reply);
  const auto head = reader.Read<PictureVerificationCodeRes>();
  *this = {.iImgWidth = head.iImgWidth,
           .iImgHeight = head.iImgHeight,
           .bytes = CopyOf(reader.ReadBytes(head.bytesLen)),
           .sessionId = head.sessionId};
}
