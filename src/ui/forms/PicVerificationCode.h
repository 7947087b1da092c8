#pragma once

#include <string>

#include "net/Wire.h"

class UITexture;

// The picture of a code that the player must copy. The panels that show one and the commands that receive it share it.
struct PicVerificationCode {
  bool bGettingServerCode = false;
  int iImgWidth = 0;
  int iImgHeight = 0;
  Bytes bytes;            // the picture's file
  std::string sessionId;  // goes back with the typed code

  static PicVerificationCode& Shared();

  // Takes the reply to a request for a picture.
  void Receive(const Bytes& reply);
  // Ends the wait for a reply that won't come.
  void GiveUp() { *this = {}; }
  // Stretched to that size. Without a picture that can be read, the widget is blank, and can be pressed for another.
  void ShowOn(UITexture& widget, int width, int height) const;
};
