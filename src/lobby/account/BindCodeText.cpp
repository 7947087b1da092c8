#include "lobby/account/BindCodeText.h"

std::string BindCodeText(const std::string& code) {
  std::string text;
  for (const char character : code) {
    if (character >= '0' && character <= '9') text += fmt::format("[ffff00]{}[-]", character);
    if (character >= 'a' && character <= 'z') text += fmt::format("[ff880f]{}[-]", character);
  }
  return text;
}
