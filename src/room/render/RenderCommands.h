#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/draw/Texture.h"

class Material;

// The values and temporary textures that all materials share, by their property names.
Material& ShaderGlobals();

// Work on render textures, which is written down once and may be run many times. Running it makes and frees the
// temporaries and sets the globals; a copy moves no pixels, since render textures stay clear.
class RenderCommands {
 public:
  struct Command {
    enum class Kind { GetTemporary, Blit, SetGlobalFloat, ReleaseTemporary };

    Kind kind = Kind::Blit;
    std::string target;  // a property name
    std::string source;
    RenderTextureDescriptor description;
    std::shared_ptr<Material> material;
    int shaderPass = 0;
    float number = 0;
  };

  std::string name;
  std::vector<Command> commands;

  void GetTemporary(const std::string& target, const RenderTextureDescriptor& description);
  void Blit(const std::string& source, const std::string& target, std::shared_ptr<Material> material = nullptr,
            int shaderPass = 0);
  void SetGlobalFloat(const std::string& target, float number);
  void ReleaseTemporary(const std::string& target);

  void Run() const;
};
