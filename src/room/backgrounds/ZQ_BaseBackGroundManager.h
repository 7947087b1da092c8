#pragma once

#include <memory>
#include <string>

#include "app/QualityManager.h"
#include "engine/scene/GameObject.h"

class ProjectorShadow;
class Renderer;

// What lies behind a room's fish, with its shadows, and how it changes between two tollgates. The room's main script
// owns it. Times are logic steps.
class ZQ_BaseBackGroundManager : public Object, public IQualityListener {
 public:
  static constexpr int DELAY_CHANGE_TOLLGATE_WAVE_TIME = 4;
  static constexpr int DELAY_CHANGE_BG = 6;
  static constexpr int DELAY_CHANGE_TOLLGATE_TIME = 50;
  static constexpr int CHANGE_TOLLGATE_END_TIME = 150;

  Vec3 m_waveStartPos{-14.5f, -104, 3};
  Ref<GameObject> fishMainCamera;
  Ref<GameObject> threeCamera;
  Ref<GameObject> effectCamera;  // may be missing
  Ref<GameObject> fishGunCamera;
  std::shared_ptr<ProjectorShadow> m_ProjectorShadow;
  Ref<GameObject> m_bgContain = GameObject::Create("bgContain");
  Ref<GameObject> m_bg3dContain = GameObject::Create("bg3dContain");
  Vec3 m_bgScale{1.87f, 1.87f, 1};
  Vec3 m_bgPosition{0};
  int m_iUpdateCount = 0;  // since the change began
  bool m_bStart = false;   // a change is running
  QualityLevel m_QualityLevel = QualityLevel::Low;

  ~ZQ_BaseBackGroundManager() override;

  QualityLevel CheckQualityLevel() override;
  void OnQualityChange(QualityLevel targetLevel) override;
  virtual void Dispose();
  virtual void Init();
  // Once the own seat is known.
  virtual void AdjustCameraBg();
  // Once the tollgate is known.
  virtual void FirstBG();
  virtual void ReadyChangeTollGate();
  virtual void LogicUpdate();
  virtual void currentStep(int bossStep, bool isBoss);

  // Before `Init` and after `Dispose`, there is no list of those that cast shadows.
  void AddShadowRenderer(Ref<Renderer> renderer);
  bool ContainsShadowRenderer(Ref<Renderer> renderer);
  void RemoveShadowRenderer(Ref<Renderer> renderer);

  // All are local.
  Vec3 GetMainCameraPosition();
  Vec3 GetMainCameraRotation();
  Vec3 GetFishThreeCameraPosition();
  Vec3 GetFishThreeCameraRotation();

 protected:
  // From where shadows fall. Pitches are degrees below the horizon.
  struct ShadowView {
    int size = 0;
    Vec3 projectorPlace{0};
    float projectorPitch = 0;
    Vec3 cameraPlace{0};
    float cameraPitch = 0;
  };

  ZQ_BaseBackGroundManager() = default;

  // Without a `textureSize`, the shadows are as sharp as the screen.
  void AimShadow(const ShadowView& view, float intensity = 0.3f, Vec2 textureSize = Vec2(0));
  // The object keeps its template loaded.
  static Ref<GameObject> Load(const std::string& key, GameObject* parent = nullptr);
  // Makes the wave that hides a change, unless it is there already.
  static void StartWave(Ref<GameObject>& wave);
  // To where the main camera is.
  void PlaceSpeakers() const;
  // Counts from 0 again; false during the tutorial, which keeps its background.
  bool BeginChange();

 private:
  void PlaceBackground();
  void ReleaseShadow();
};

// The base of the themed rooms, which fill in these hooks.
class ZQ_SarvoBaseBGManager : public ZQ_BaseBackGroundManager {
 public:
  void Init() override;
  void AdjustCameraBg() override;
  void ReadyChangeTollGate() override;
  void LogicUpdate() override;

  virtual void OnInit();
  virtual void OnAdjustCamera();
  virtual void UpdateFiftyMs();
  virtual void OnChangeBg();
  // True ends the change.
  virtual bool HandleWave(int curTime);
  virtual void SetCurrentBossStep(int bossStep, bool isBoss);

 protected:
  ZQ_SarvoBaseBGManager() = default;
};
