#pragma once

#include <memory>
#include <vector>

#include "engine/core/ListenerList.h"

class Camera;
class QuadBatch;

// A camera draws all its things in one go. The passes of the first two events come before them, the others after.
enum class RenderPassEvent { BeforeRenderingOpaques, BeforeRenderingTransparents, AfterRenderingTransparents };

// Extra work within one camera's picture.
class RenderPass {
 public:
  RenderPassEvent renderPassEvent;

  explicit RenderPass(RenderPassEvent passEvent) : renderPassEvent(passEvent) {}
  virtual ~RenderPass() = default;

  // The batch is set to world space. For a camera with a target texture it must be left alone.
  virtual void Execute(const Camera& camera, QuadBatch& batch) = 0;
};

// The passes of one camera for one picture.
class RenderPasses {
 public:
  // Raised before each camera draws, for those who want to add a pass.
  static Event<RenderPasses&, const Camera&>& BeginCameraRendering();

  explicit RenderPasses(const Camera& camera);

  void EnqueuePass(std::shared_ptr<RenderPass> pass) { passes_.push_back(std::move(pass)); }
  void Run(RenderPassEvent passEvent, QuadBatch& batch) const;

 private:
  const Camera* camera_;
  std::vector<std::shared_ptr<RenderPass>> passes_;
};
