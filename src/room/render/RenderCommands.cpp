/*
 * Records texture work as a list of commands and plays it back on one shared `Material`. The
 * recording methods only append; nothing happens until `Run`, which goes through the list in order
 * and leaves it unchanged.
 */
#include "room/render/RenderCommands.h"

#include "engine/draw/Material.h"

using Kind = RenderCommands::Command::Kind;

Material& ShaderGlobals() {
  // It is created at first use and never deleted, so it still exists while other statics are
  // destroyed at exit.
  static auto& globals = *new Material;
  return globals;
}

void RenderCommands::GetTemporary(const std::string& target, const RenderTextureDescriptor& description) {
  commands.push_back({.kind = Kind::GetTemporary, .target = target, .description = description});
}

void RenderCommands::Blit(const std::string& source, const std::string& target, std::shared_ptr<Material> material,
                          int shaderPass) {
  // `kind` is left out because it defaults to `Blit`.
  commands.push_back({.target = target, .source = source, .material = std::move(material), .shaderPass = shaderPass});
}

void RenderCommands::SetGlobalFloat(const std::string& target, float number) {
  commands.push_back({.kind = Kind::SetGlobalFloat, .target = target, .number = number});
}

void RenderCommands::ReleaseTemporary(const std::string& target) {
  commands.push_back({.kind = Kind::ReleaseTemporary, .target = target});
}

void RenderCommands::Run() const {
  Material& globals = ShaderGlobals();
  for (const Command& command : commands) {
    switch (command.kind) {
      case Kind::GetTemporary:
        // Each run makes a new texture, which takes the place of one with the same name.
        globals.SetTexture(command.target, std::make_shared<RenderTexture>(command.description));
        break;
      case Kind::SetGlobalFloat:
        globals.SetFloat(command.target, command.number);
        break;
      case Kind::ReleaseTemporary:
        globals.textures.erase(command.target);
        break;
      case Kind::Blit:
        break;
    }
  }
}
