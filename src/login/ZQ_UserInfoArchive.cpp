#include "login/ZQ_UserInfoArchive.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/prefs/ZQ_PlayerPrefs.h"
#include "data/rules/Guests.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/host/KeyStore.h"
#include "engine/reflect/Replaceable.h"

namespace {

using Account = ZQ_UserInfoArchive::Account;

const std::string kKey = "user_info";

const char* FlagText(bool flag) { return flag ? "True" : "False"; }

std::optional<bool> ParseFlag(std::string_view text) {
  const std::string word = str::Lower(str::Trim(text));
  if (word != "true" && word != "false") return std::nullopt;
  return word == "true";
}

std::vector<Account> ParseAccounts(const std::string& text) {
  std::vector<Account> accounts;
  for (const std::string& record : str::Split(text, '$')) {
    if (const Account account = ZQ_UserInfoArchive::StringToUserInfo(record)) accounts.push_back(account);
  }
  return accounts;
}

// The oldest of those that a typed password brings back, which a guest doesn't have. The newest stays in any case.
Account LeastMissed(const std::vector<Account>& accounts) {
  const auto newest = std::prev(accounts.rend());
  const auto found = std::find_if(accounts.rbegin(), newest,
                                  [](const Account& account) { return !rules::GuestNumber(account->m_name); });
  return found == newest ? accounts.back() : *found;
}

// A publisher's package remembers only the accounts that were registered in it.
bool MayRecord() { return !ZQ_GlobalData::checkIsMarrit() || ZQ_GlobalData::isMarritNeedRecored; }

}  // namespace

std::string ZQ_UserInfoArchive::UserInfoToString(const ZQ_UserInfo& info) {
  REPLACEABLE(info);
  return fmt::format("{}#{}#{}#{}", info.m_name, KeyStore::Protect(info.m_password), FlagText(info.m_encrypt),
                     FlagText(info.m_hasAgreedPrivacy));
}

Account ZQ_UserInfoArchive::StringToUserInfo(const std::string& key) {
  REPLACEABLE(key);
  const std::vector<std::string> fields = str::Split(key, '#');
  if (fields.size() < 2 || fields.size() > 4 || fields[0].empty() || fields[1].empty()) return nullptr;
  const std::optional<std::string> password = KeyStore::Reveal(fields[1]);
  const std::optional<bool> encrypt = fields.size() > 2 ? ParseFlag(fields[2]) : true;
  const std::optional<bool> agreed = fields.size() > 3 ? ParseFlag(fields[3]) : false;
  if (!password || !encrypt || !agreed) return nullptr;
  return std::make_shared<ZQ_UserInfo>(fields[0], *password, *encrypt, *agreed);
}

void ZQ_UserInfoArchive::Load() {
  REPLACEABLE(this);
  loaded_ = true;
  const std::string text = ZQ_PlayerPrefs::GetString(kKey);
  m_userInfoList = ParseAccounts(text);
  if (const std::string mirrored = ZQ_PlayerPrefs::GetExternalStorageString(kKey); mirrored != text) {
    MergeMirror(mirrored);
  }
  emptyAtLoad_ = m_userInfoList.empty();
}

void ZQ_UserInfoArchive::MergeMirror(const std::string& text) {
  const size_t known = m_userInfoList.size();
  for (const Account& account : ParseAccounts(text)) {
    if (GetUserInfo(account->m_name)) continue;
    Log::Info("external storage directoy info {}", account->m_name);
    m_userInfoList.push_back(account);
  }
  if (m_userInfoList.size() > known) Save();
}

std::vector<Account>& ZQ_UserInfoArchive::Accounts() {
  if (!loaded_) Load();
  return m_userInfoList;
}

void ZQ_UserInfoArchive::Save() {
  REPLACEABLE(this);
  // Without a disk to write on, one can still play.
  Guarded("ZQ_UserInfoArchive.Save", [&] {
    std::vector<std::string> records;
    for (const Account& account : Accounts()) records.push_back(UserInfoToString(*account));
    ZQ_PlayerPrefs::SetString(kKey, str::Join(records, "$"));
    ZQ_PlayerPrefs::Save();
  });
}

bool ZQ_UserInfoArchive::NoUserInfoWhenLogin() {
  REPLACEABLE(this);
  Accounts();
  return emptyAtLoad_;
}

Account ZQ_UserInfoArchive::GetDefaultUserInfo() {
  REPLACEABLE(this);
  return Accounts().empty() ? nullptr : m_userInfoList.front();
}

Account ZQ_UserInfoArchive::GetUserInfo(const std::string& name) {
  REPLACEABLE(this, name);
  for (const Account& account : Accounts()) {
    if (account->m_name == name) return account;
  }
  return nullptr;
}

void ZQ_UserInfoArchive::Add(const std::string& name, const std::string& password, bool encrypt) {
  REPLACEABLE(this, name, password, encrypt);
  if (!MayRecord()) return;
  if (const Account known = GetUserInfo(name)) {
    known->m_password = password;
  } else {
    m_userInfoList.insert(m_userInfoList.begin(), std::make_shared<ZQ_UserInfo>(name, password, encrypt, false));
    while (std::cmp_greater(m_userInfoList.size(), s_capacity)) std::erase(m_userInfoList, LeastMissed(m_userInfoList));
  }
  Save();
}

void ZQ_UserInfoArchive::SetDefaultUserInfo(const std::string& name) {
  REPLACEABLE(this, name);
  const Account account = GetUserInfo(name);
  if (!MayRecord() || !account || account == GetDefaultUserInfo()) return;
  std::erase(m_userInfoList, account);
  m_userInfoList.insert(m_userInfoList.begin(), account);
  Save();
}

void ZQ_UserInfoArchive::Remove(const std::string& name) {
  REPLACEABLE(this, name);
  std::erase(Accounts(), GetUserInfo(name));
  Save();
}

void ZQ_UserInfoArchive::RemoveAllAccount() {
  REPLACEABLE(this);
  Log::Info("RemoveAllAccount ~");
  Accounts().clear();
  Save();
}

void ZQ_UserInfoArchive::Update(const std::string& oldName, const std::string& newName,
                                const std::string& newPassword) {
  REPLACEABLE(this, oldName, newName, newPassword);
  if (const Account account = GetUserInfo(oldName)) {
    account->m_name = newName;
    if (!newPassword.empty()) account->m_password = newPassword;
  }
  Save();
}

void ZQ_UserInfoArchive::UpdatePrivacyState(const Account& userInfo, bool hasAgreed) {
  REPLACEABLE(this, userInfo, hasAgreed);
  if (userInfo) userInfo->m_hasAgreedPrivacy = hasAgreed;
  Save();
}
