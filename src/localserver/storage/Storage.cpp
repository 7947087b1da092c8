/*
 * Holds a value of each registered struct and turns them into named JSON rows and back.
 * Registration fills one list for the whole program, and a Storage makes its boxes in the order of
 * that list. A place thus means the same struct in two Storages, which copying, comparing and
 * finding changes rely on. All structs must be registered before the first Storage is made.
 */
#include "localserver/storage/Storage.h"

#include <nlohmann/json.hpp>

#include "engine/core/Strings.h"

namespace localserver {

namespace stored {

void Set(Json& json, bool value) { json = value; }
void Set(Json& json, int64_t value) { json = value; }
// JSON has no infinity or NaN, and nlohmann would write null for them; 0 keeps the field a number.
void Set(Json& json, double value) { json = std::isfinite(value) ? value : 0; }
void Set(Json& json, const std::string& value) { json = value; }
// The first item turns a null into a list. Fill an item before adding the next, which may move it.
Json& AddItem(Json& list) { return list.emplace_back(); }
Json& AddMember(Json& object, const std::string& name) { return object[name]; }

void Get(const Json& json, bool& value) { json.get_to(value); }
void Get(const Json& json, int64_t& value) { json.get_to(value); }
void Get(const Json& json, double& value) { json.get_to(value); }
void Get(const Json& json, std::string& value) { json.get_to(value); }
bool IsNull(const Json& json) { return json.is_null(); }

std::vector<const Json*> ItemsOf(const Json& list) {
  std::vector<const Json*> items;
  // A list to which AddItem added nothing is still null, and reads as empty. Any other kind than a
  // list throws, which Load reports.
  if (list.is_null()) return items;
  for (const Json& item : list.get_ref<const Json::array_t&>()) items.push_back(&item);
  return items;
}

const Json* FindMember(const Json& object, const std::string& name) {
  const auto& members = object.get_ref<const Json::object_t&>();
  const auto found = members.find(name);
  return found == members.end() ? nullptr : &found->second;
}

}  // namespace stored

Storage::Storage() {
  for (const Kind& kind : Kinds()) boxes_.push_back(kind.make());
}

Storage& Storage::operator=(const Storage& other) {
  for (size_t i = 0; i < boxes_.size(); ++i) boxes_[i]->CopyFrom(*other.boxes_[i]);
  return *this;
}

bool Storage::operator==(const Storage& other) const {
  for (size_t i = 0; i < boxes_.size(); ++i) {
    if (!boxes_[i]->Equals(*other.boxes_[i])) return false;
  }
  return true;
}

void Storage::Load(const Row& row) {
  const auto kind = std::ranges::find(Kinds(), row.name, &Kind::name);
  // Left before parsing, so even a malformed text does no harm under an unknown name.
  if (kind == Kinds().end()) return;
  try {
    boxes_[kind - Kinds().begin()]->Read(stored::Json::parse(row.json));
  } catch (const std::exception&) {
    throw std::runtime_error(fmt::format("the saved {} doesn't fit its struct", row.name));
  }
}

// A text that was cut inside a character must not keep the whole account from being saved.
std::vector<Storage::Row> Storage::ChangesSince(const Storage& earlier) const {
  std::vector<Row> rows;
  for (size_t i = 0; i < boxes_.size(); ++i) {
    if (boxes_[i]->Equals(*earlier.boxes_[i])) continue;
    stored::Json json;
    boxes_[i]->Write(json);
    // A changed struct is written whole. Broken UTF-8 becomes replacement characters, where the
    // default handler would throw.
    rows.push_back({Kinds()[i].name, json.dump(-1, ' ', false, stored::Json::error_handler_t::replace)});
  }
  return rows;
}

std::vector<Storage::Kind>& Storage::Kinds() {
  // Made on first use, because Register runs while other source files' statics are being
  // initialized.
  static std::vector<Kind> kinds;
  return kinds;
}

size_t Storage::Register(const std::type_info& type, std::unique_ptr<Box> (*make)()) {
  // Structs of the same name in two unnamed namespaces end up alike here, and the next check stops
  // the program at its start.
  const std::string name =
      str::Replace(str::Replace(TypeName(type), "(anonymous namespace)::", ""), "localserver::", "");
  if (std::ranges::count(Kinds(), name, &Kind::name)) throw std::logic_error("two stored structs are called " + name);
  Kinds().push_back({name, make});
  return Kinds().size() - 1;
}

}  // namespace localserver
