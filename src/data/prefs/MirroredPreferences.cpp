/*
 * Stores each setting in the preferences and, if external storage exists, in a second file there.
 * Reads prefer the preferences and turn to the mirror for keys they lack, so values can return
 * after the preferences are lost. Set changes both stores and Save writes both out. Trouble with
 * the mirror is logged and never reaches the caller.
 */
#include "data/prefs/MirroredPreferences.h"

#include "engine/core/Log.h"
#include "engine/host/Preferences.h"
#include "platform/PlatformAPI.h"

namespace {

// One overload per type lets the templates below pick the matching preferences call from T.
int Stored(const std::string& key, int fallback) { return Preferences::GetInt(key, fallback); }
float Stored(const std::string& key, float fallback) { return Preferences::GetFloat(key, fallback); }
std::string Stored(const std::string& key, const std::string& fallback) {
  return Preferences::GetString(key, fallback);
}

void Store(const std::string& key, int value) { Preferences::SetInt(key, value); }
void Store(const std::string& key, float value) { Preferences::SetFloat(key, value); }
void Store(const std::string& key, const std::string& value) { Preferences::SetString(key, value); }

}  // namespace

MirroredPreferences::MirroredPreferences(std::string_view owner, const std::string& fileName) {
  IsSDCardExist = PlatformAPI::IsSDCardExist();
  if (!IsSDCardExist) return;
  try {
    const std::filesystem::path root = ExternalStorageRoot();
    if (root.empty()) throw std::runtime_error("the external storage has no path");
    // The filename() call drops leading slashes and folders. Appending a name like "/info.ini" as
    // it stands would replace the root, since it is an absolute path.
    mirror_.emplace(root / "userinfo" / std::filesystem::path(fileName).filename(), SEC);
    Log::Info("{} KeySaver Path = {}", owner, Path());
    // If loading throws, mirror_ is already set and stays in use.
    mirror_->Load();
  } catch (const std::exception& failure) {
    LogFailure("KeySaver create dir failed: ", failure);
  }
}

template <class T>
T MirroredPreferences::Get(const std::string& key, const T& fallback) const {
  return mirror_ && !Preferences::HasKey(key) ? mirror_->Get(key, fallback) : Stored(key, fallback);
}

template <class T>
void MirroredPreferences::Set(const std::string& key, const T& value) {
  Store(key, value);
  if (mirror_) mirror_->Set(key, value);
}

// The template bodies are in this source file, so other files can link only against the types
// instantiated here.
template int MirroredPreferences::Get(const std::string&, const int&) const;
template float MirroredPreferences::Get(const std::string&, const float&) const;
template std::string MirroredPreferences::Get(const std::string&, const std::string&) const;
template void MirroredPreferences::Set(const std::string&, const int&);
template void MirroredPreferences::Set(const std::string&, const float&);
template void MirroredPreferences::Set(const std::string&, const std::string&);

std::string MirroredPreferences::GetMirrored(const std::string& key, const std::string& fallback) const {
  // Asks the mirror alone, even where the preferences hold the key.
  return mirror_ ? mirror_->Get(key, fallback) : fallback;
}

void MirroredPreferences::Save() const {
  // Done first and outside the try, so a failing mirror can't keep the preferences from being
  // saved.
  Preferences::Save();
  try {
    if (mirror_) mirror_->Save();
  } catch (const std::exception& failure) {
    LogFailure("KeySaver save failed: ", failure);
  }
}

void MirroredPreferences::LogFailure(std::string_view what, const std::exception& failure) const {
  Log::Error("{}{}", what, Path());
  Log::Error("{}{}", what, failure.what());
}
