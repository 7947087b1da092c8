/*
 * Supplies the gem game's own way to reconnect and to save.
 */
#pragma once

#include "cards/CardGameTools.h"

class LHDB_Tools : public SceneTools<LHDB_Tools> {
 public:
  void Start() override;

 private:
  void Reconnect() override;
  void SendSaveRequest() override;
};
