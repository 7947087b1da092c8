#pragma once

#include <map>
#include <memory>

#include "engine/draw/RenderPass.h"
#include "engine/scene/Component.h"
#include "room/render/RenderCommands.h"

class TextAsset;

// Makes the renderer of its object a mirror, in the plane of the object's x and z, for the main camera. A reflection
// camera is set up and its texture handed to the material; what is drawn is a faint mirror image of the upright
// pictures on `_reflectionMask`, beneath the surface and within its bounds on the screen.
//
// A plane (a, b, c, d) holds the points with ax + by + cz + d = 0. Cameras look along -z in their own space here.
class PlanarReflection2 : public Component {
 public:
  static constexpr const char* _reflectionTex = "_ReflectionTex";

  int _reflectionMask = -1;
  bool _reflectSkybox = false;
  float _clipPlaneOffset = 0.07f;
  Ref<Camera> _reflectionCamera;
  Vec3 _oldpos{0};  // of the main camera, at the last reflection
  std::shared_ptr<RenderTexture> _bluredReflectionTexture;
  std::shared_ptr<Material> _sharedMaterial;
  bool _blurOn = true;
  float _blurSize = 1;
  int _blurIterations = 2;
  float _downsample = 1;

  // Of the last reflection.
  Mat4 reflectionView{1};
  Mat4 reflectionProjection{1};

  void Awake() override { _oldBlur = Blur(); }
  void Start() override;
  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override;

  void RenderReflection(const Camera& currentCam, Ref<Camera> reflectCamera);
  // Writes the camera's blur list, unless it has one for the present settings.
  void PostProcessTexture(const Camera& cam, const RenderTexture& source, const RenderTexture& dest);
  Ref<Camera> CreateReflectionCamera(const Camera& cam);
  void HoldCameraSettings(Camera& camera);
  std::shared_ptr<RenderTexture> CreateTexture(const Camera& sourceCam) const;
  const std::shared_ptr<Material>& BlurMaterial();
  // Null while the camera has none.
  const RenderCommands* BlurListOf(const Camera& cam) const;

  static Mat4 CalculateReflectionMatrix(Vec4 plane);
  // Moves the projection's near plane onto `clipPlane`, which is in the camera's space.
  static Mat4 CalculateObliqueMatrix(Mat4 projection, Vec4 clipPlane);
  Vec4 CameraSpacePlane(const Mat4& worldToCamera, Vec3 pos, Vec3 normal, float sideSign) const;

 private:
  struct BlurSettings {
    bool on = true;
    float size = 1;
    int iterations = 2;
    float downsample = 1;

    bool operator==(const BlurSettings&) const = default;
  };

  void Update() override;
  void OnBeginCameraRendering(RenderPasses& passes, const Camera& camera);
  BlurSettings Blur() const { return {_blurOn, _blurSize, _blurIterations, _downsample}; }
  Vec4 MirrorPlane() const;
  int Downsampled(int pixels) const;

  static inline bool _insideRendering = false;  // a reflection never draws another
  BlurSettings _oldBlur;
  std::shared_ptr<TextAsset> _blurShader;
  std::shared_ptr<Material> _blurMaterial;
  bool _blurParamChanged = false;
  std::map<const Camera*, RenderCommands> _cameras;
};
