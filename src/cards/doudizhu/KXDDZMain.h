#pragma once

#include "cards/CardGameMain.h"

// The main script of Dou Dizhu's scene.
class KXDDZMain : public CardGameMain<KXDDZMain> {
 public:
  static inline int m_iSimulationUserId = 0;  // who plays when the scene is started without the lobby

  void Init() override;
  void InitBefore();
  void OnAssetLoadStart() override;
  void OnAssetLoadProcess(float percent) override;
  void OnAssetLoadFinish() override;
  void OnDestroy() override;

 protected:
  void AskToLeave() override;
};
