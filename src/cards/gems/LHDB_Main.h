#pragma once

#include "cards/CardGameMain.h"

class UILabel;

// The loading screen, which stays until the server has sent its tables.
class LHDB_UILoadRoot : public Component {
 public:
  Ref<UILabel> lb_progress;

  void Awake() override;
  void Start() override { SetProgress(0); }
  void SetProgress(float fRate);
};

// The main script of the gem game's scene.
class LHDB_Main : public CardGameMain<LHDB_Main> {
 public:
  static inline int m_iDebugUserId = 0;  // who plays when the scene is started without the lobby

  Ref<GameObject> m_uiRootObj;
  Ref<LHDB_UILoadRoot> m_loadRoot;

  void Init() override;
  void InitBefore();
  void OnAssetLoadStart() override { OnAssetLoadProcess(0); }
  void OnAssetLoadProcess(float percent) override;
  void OnAssetLoadFinish() override;
  // The server's tables are complete, for the first time or after a new link.
  void CallBackLoginSuccess();
  void OnDestroy() override;

 protected:
  void AskToLeave() override;

 private:
  void BuildInterface();
};
