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

const std::string kCommonList = "user_info";

bool IsSealed(const std::string& record) {
  const std::vector<std::string> fields = str::Split(record, '#');
  return fields.size() > 1 && !KeyStore::Reveal(fields[1]);
}

const char* FlagText(bool flag) { return flag ? "True" : "False"; }

std::optional<bool> ParseFlag(std::string_view text) {
  const std::string word = str::Lower(str::Trim(text));
  if (word != "true" && word != "false") return std::nullopt;
  return word == "true";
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

void ZQ_UserInfoArchive::SetServer(const std::string& server) {
  server_ = server;
  loaded_ = false;
}

std::string ZQ_UserInfoArchive::OwnList() const {
  return server_.empty() ? kCommonList : fmt::format("{}_{}", kCommonList, server_);
}

std::vector<std::string> ZQ_UserInfoArchive::Lists() const {
  return server_.empty() ? std::vector{kCommonList} : std::vector{OwnList(), kCommonList};
}

void ZQ_UserInfoArchive::Load() {
  REPLACEABLE(this);
  loaded_ = true;
  m_userInfoList.clear();
  hidden_.clear();
  sealed_.clear();
  for (const std::string& list : Lists()) Take(list, ZQ_PlayerPrefs::GetString(list));
  const size_t known = m_userInfoList.size();
  for (const std::string& list : Lists()) MergeMirror(list);
  if (m_userInfoList.size() > known) Save();
  emptyAtLoad_ = m_userInfoList.empty();
}

void ZQ_UserInfoArchive::Take(const std::string& list, const std::string& text) {
  for (const std::string& record : str::Split(text, '$')) {
    if (const Account account = StringToUserInfo(record)) {
      account->m_list = list;
      (GetUserInfo(account->m_name) ? hidden_ : m_userInfoList).push_back(account);
    } else if (IsSealed(record)) {
      sealed_.emplace(list, record);
    }
  }
}

void ZQ_UserInfoArchive::MergeMirror(const std::string& list) {
  for (const std::string& record : str::Split(ZQ_PlayerPrefs::GetExternalStorageString(list), '$')) {
    const Account account = StringToUserInfo(record);
    if (!account || GetUserInfo(account->m_name)) continue;
    Log::Info("external storage directoy info {}", account->m_name);
    account->m_list = list;
    m_userInfoList.push_back(account);
  }
}

std::vector<Account>& ZQ_UserInfoArchive::Accounts() {
  if (!loaded_) Load();
  return m_userInfoList;
}

void ZQ_UserInfoArchive::Save() {
  REPLACEABLE(this);
  // Without a disk to write on, one can still play.
  Guarded("ZQ_UserInfoArchive.Save", [&] {
    std::map<std::string, std::vector<std::string>> records;
    for (const std::string& list : Lists()) records[list];  // an empty one is written, too
    for (const auto* accounts : {&Accounts(), &hidden_}) {
      for (const Account& account : *accounts) records[account->m_list].push_back(UserInfoToString(*account));
    }
    for (const auto& [list, record] : sealed_) records[list].push_back(record);
    for (const auto& [list, texts] : records) ZQ_PlayerPrefs::SetString(list, str::Join(texts, "$"));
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
  Account known = GetUserInfo(name);
  // A guest's key never changes, so with another one it is a guest of another server who has the same number.
  if (known && known->m_list != OwnList() && rules::GuestNumber(name) && known->m_password != password) {
    SetAside(name);
    known = nullptr;
  }
  if (known) {
    known->m_password = password;
    known->m_encrypt = encrypt;
  } else {
    known = std::make_shared<ZQ_UserInfo>(name, password, encrypt, false);
    m_userInfoList.insert(m_userInfoList.begin(), known);
    while (std::cmp_greater(m_userInfoList.size(), s_capacity)) std::erase(m_userInfoList, LeastMissed(m_userInfoList));
  }
  known->m_list = OwnList();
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

void ZQ_UserInfoArchive::SetAside(const std::string& name) {
  if (const Account account = GetUserInfo(name)) {
    hidden_.push_back(account);
    std::erase(m_userInfoList, account);
  }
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
