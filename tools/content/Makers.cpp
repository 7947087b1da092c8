/*
 * Turns one source, a file or a folder, into assets whose contents lie in the store. Open judges a
 * source by its kind and runs Lua that describes assets at once, so that a plan's needs are known
 * before its steps start. FromFile takes sources that aren't evaluated and FromValue takes what
 * Lua returned; both lead to the same few makers. Drawings and sounds go through Store::Remember,
 * under keys that hold all that shapes the result.
 */
#include "Makers.h"

#include <fmt/format.h>
#include <lauxlib.h>

#include <algorithm>
#include <memory>
#include <stdexcept>

#include "BinaryFormats.h"
#include "Pictures.h"
#include "Sounds.h"
#include "engine/core/Strings.h"

namespace fs = std::filesystem;

namespace {

bool IsTemplate(std::string_view kind) { return kind == "prefab" || kind == "scene"; }
bool IsData(std::string_view kind) {
  return kind == "asset" || kind == "json" || kind == "mat" || kind == "mixer" || kind == "shader";
}
bool IsText(std::string_view kind) { return kind == "txt" || kind == "xml" || kind == "csv" || kind == "bytes"; }

// Lua has one kind of table, so an empty one arrives as an empty list; it passes here as an object
// without members. The result refers to the argument or to the static object, so the argument must
// outlive its use.
const Json& TableIn(const Json& value) {
  static const Json kEmpty = Json::object();
  if (value == Json::array()) return kEmpty;
  if (!value.is_object()) throw std::invalid_argument("a table with named members is wanted");
  return value;
}

const std::string& TextIn(const Json& value) {
  if (!value.is_string()) throw std::invalid_argument("a text is wanted");
  return value.get_ref<const std::string&>();
}

// With the fewest digits that a number needs.
std::string ToText(const Json& value) {
  // Only fractions need this path. Whole numbers, texts, booleans and null are written by dump,
  // which also escapes texts.
  if (value.is_number_float()) return fmt::format("{}", value.get<double>());
  if (!value.is_structured()) return value.dump();
  std::string text;
  for (const auto& [name, member] : value.items()) {
    // No member gives an empty text, since even an empty string has its quotes, so an empty `text`
    // marks the first member.
    if (!text.empty()) text += ',';
    if (value.is_object()) text += Json(name).dump() + ':';
    text += ToText(member);
  }
  return value.is_object() ? '{' + text + '}' : '[' + text + ']';
}

// Throws when the script can't be read.
void CheckScript(const std::string& text, const std::string& name) {
  // The script is only compiled, not run. Mode "t" refuses precompiled chunks, and the "@" makes
  // Lua begin its message with the file's name. The message belongs to the state, but the
  // exception copies it before the state closes.
  const std::unique_ptr<lua_State, decltype(&lua_close)> state(luaL_newstate(), lua_close);
  if (luaL_loadbufferx(state.get(), text.data(), text.size(), ("@" + name).c_str(), "t") != LUA_OK) {
    throw std::invalid_argument(lua_tostring(state.get(), -1));
  }
}

}  // namespace

// Each version joins that of the libraries with a digest of the source that uses them, so a change
// to either gives new keys for what is remembered.
Makers::Makers(const Store& store, const Modules& modules, const fs::path& tools)
    : store_(store),
      modules_(modules),
      picturesVersion_(pictures::Version() + DigestOf(Read(tools / "Pictures.cpp"))),
      soundsVersion_(sounds::Version() + DigestOf(Read(tools / "Sounds.cpp"))) {}

Makers::Plan Makers::Open(const fs::path& source) const {
  const auto [name, kind] = NameAndKind(source.filename());
  if (fs::is_directory(source)) return OpenAtlas(source);
  if (IsPrivate(kind)) return {};
  // Scripts of the running game count as plain files here: they are stored, not evaluated, and so
  // have no needs.
  if (IsScript(kind) || !kind.ends_with(".lua")) return {{[=, this] { return FromFile(source); }}, {}};

  const auto result = std::make_shared<const Modules::Result>(modules_.Run(source));
  const bool many = kind == "pictures.lua" || kind == "family.lua" || IsGathered(kind);
  // The stem drops only ".lua": "fish_1.prefab.lua" gives the file name "fish_1.prefab", whose
  // kind then decides what FromValue does.
  if (!many) return {{[=, this] { return FromValue(source.stem(), result->value); }}, result->needs};

  Plan plan{{}, result->needs};
  for (const auto& [member, value] : TableIn(result->value).items()) {
    const std::string fileName = kind == "pictures.lua" ? member + ".svg" : member;
    // `value` is a reference into the result, so the step also holds the shared pointer that keeps
    // the result alive after Open has returned.
    plan.steps.push_back([this, fileName, result, &value = value] { return FromValue(fileName, value); });
  }
  return plan;
}

bool Makers::NamesKeys(const fs::path& asset) {
  const std::string kind = asset.extension().string().substr(1);
  return IsTemplate(kind) || IsData(kind) || kind == "atlas";
}

// Gathers the drawings at once but leaves the packing to a single step, since each sprite's place
// depends on the others. A sprite's name must be unique across the whole folder, whether it comes
// from an .svg file or from Lua.
Makers::Plan Makers::OpenAtlas(const fs::path& folder) const {
  Plan plan;
  Json drawings = Json::object();
  const auto add = [&](const std::string& sprite, const Json& svg) {
    if (!drawings.emplace(sprite, svg).second) {
      throw std::invalid_argument(fmt::format("the sprite \"{}\" is there twice", sprite));
    }
  };
  for (const fs::path& file : FilesBelow(folder)) {
    const std::string kind = NameAndKind(file.filename()).kind;
    if (kind == "svg") {
      add(file.stem(), Read(file));
    } else if (kind == "pictures.lua") {
      const Modules::Result result = modules_.Run(file);
      plan.needs.insert(plan.needs.end(), result.needs.begin(), result.needs.end());
      for (const auto& [sprite, svg] : TableIn(result.value).items()) add(sprite, svg);
    } else {
      throw std::invalid_argument(
          fmt::format("{}: an atlas takes only .svg and .pictures.lua files", file.filename().native()));
    }
  }
  // The step runs after this method has returned, so it captures copies of the folder's path and
  // the drawings.
  plan.steps.push_back([=, this] { return Atlas(folder.stem(), drawings); });
  return plan;
}

Made Makers::FromFile(const fs::path& source) const {
  const std::string text = Read(source);
  const auto [name, kind] = NameAndKind(source.filename());
  if (kind == "svg") return Picture(name + ".png", text);
  if (kind.ends_with("sox")) return Sound(name, kind, sounds::ScoreOfRecipes(text));
  // Stored as it is, with only the ending in lower case: "Reef.PNG" becomes "Reef.png".
  if (!IsScript(kind)) return {{source.stem().native() + str::Lower(source.extension().native()), store_.Put(text)}};
  CheckScript(text, source.filename());
  // `name` ends at the first dot, so "chat.lobby.lua" becomes "chat.bytes".
  return {{name + ".bytes", store_.Put(text)}};
}

Made Makers::FromValue(const std::string& fileName, const Json& value) const {
  const auto [name, kind] = NameAndKind(fileName);
  // A slash in the name would put the asset outside a flat list of file names, and without a kind
  // nothing below could choose a maker.
  if (kind.empty() || str::Contains(name, "/")) {
    throw std::invalid_argument(fmt::format("\"{}\" is no file name such as \"fish_1.prefab\"", fileName));
  }
  if (kind == "svg") return Picture(name + ".png", value);
  if (kind == "jpg.svg") return Picture(name + ".jpg", value);  // the game tells a picture's format by its bytes
  if (kind == "atlas") return Atlas(name, TableIn(value));
  if (kind.ends_with("sound")) return Sound(name, kind, value);
  if (IsText(kind)) return {{fileName, store_.Put(TextIn(value))}};
  if (IsData(kind)) return {{fileName, store_.Put(ToText(value))}};
  if (!IsTemplate(kind)) return Encoded(name, kind, value);
  Json root = TableIn(value);
  // The file's name wins over a "name" that the table itself may have.
  root["name"] = name;
  return {{fileName, store_.Put(ToText(root))}};
}

Made Makers::Picture(const std::string& fileName, const Json& svg) const {
  const std::string& drawing = TextIn(svg);
  // The file name isn't among the inputs because only the blob is remembered: the same drawing
  // under two names shares one entry.
  const Json inputs = {picturesVersion_, DigestOf(drawing)};
  return {{fileName, store_.Remember(inputs, [&] { return store_.Put(pictures::Render(drawing)); })}};
}

Made Makers::Atlas(const std::string& name, const Json& drawings) const {
  std::map<std::string, std::string> sprites;
  for (const auto& [sprite, svg] : drawings.items()) sprites[sprite] = TextIn(svg);
  // Here the name must be an input, as it is part of what is remembered: both file names and the
  // key of the texture, such as "reef_png" for "reef".
  return store_.Remember({picturesVersion_, name, DigestOf(drawings.dump())}, [&]() -> Json {
    const pictures::Sheet sheet = pictures::Pack(sprites);
    const Json listed = {{"texture", name + "_png"}, {"sprites", sheet.sprites}};
    return Made{{name + ".png", store_.Put(sheet.png)}, {name + ".atlas", store_.Put(ToText(listed))}};
  });
}

Made Makers::Sound(const std::string& name, const std::string& kind, const Json& score) const {
  // What stands before the last dot is the format to make: "ogg.sound" gives "ogg", and plain
  // "sound" gives "wav".
  const std::string ending = str::Contains(kind, ".") ? kind.substr(0, kind.rfind('.')) : "wav";
  const auto make = [&] { return store_.Put(sounds::Render(score, ending)); };
  return {{name + "." + ending, store_.Remember({soundsVersion_, ending, score}, make)}};
}

Made Makers::Encoded(const std::string& name, const std::string& kind, const Json& value) const {
  const size_t dot = kind.rfind('.');
  // Without a dot, `dot + 1` wraps around to 0, so the whole kind is the format and the ending is
  // "bytes". With "dat.grid" the ending is "dat" and the format "grid".
  const std::string ending = dot == kind.npos ? "bytes" : kind.substr(0, dot), format = kind.substr(dot + 1);
  if (!formats::Has(format)) throw std::invalid_argument(fmt::format("\"{}\" is no known kind of source", format));
  return {{name + "." + ending, store_.Put(formats::Encode(format, value))}};
}
