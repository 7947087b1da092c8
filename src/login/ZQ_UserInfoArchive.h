#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "app/Singleton.h"

// A saved account.
class ZQ_UserInfo {
 public:
  std::string m_name;
  std::string m_password;
  bool m_encrypt = false;  // the password is what the server gave in its place, not what was typed
  bool m_hasAgreedPrivacy = false;
  std::string m_list;  // the preference that holds it

  ZQ_UserInfo(std::string name, std::string password, bool encrypt, bool agreePrivacy)
      : m_name(std::move(name)),
        m_password(std::move(password)),
        m_encrypt(encrypt),
        m_hasAgreedPrivacy(agreePrivacy) {}
};

// The accounts that were last logged in with, the latest first. It loads itself before its first use, and saves every
// change at once.
//
// Each server that tells who it is has a list of its own. An account of the common list, in which all were once kept,
// is offered everywhere until a login has shown where it belongs.
class ZQ_UserInfoArchive : public Singleton<ZQ_UserInfoArchive> {
 public:
  using Account = std::shared_ptr<ZQ_UserInfo>;

  static inline int s_capacity = 5;
  std::vector<Account> m_userInfoList;

  static std::string UserInfoToString(const ZQ_UserInfo& info);
  // Null for a text that can't be read.
  static Account StringToUserInfo(const std::string& key);

  // Who the server says it is; empty if it doesn't.
  void SetServer(const std::string& server);
  void Load();
  void Save();
  bool NoUserInfoWhenLogin();

  // Both give null when there is none.
  Account GetDefaultUserInfo();
  Account GetUserInfo(const std::string& name);

  // Of a known account only the password changes.
  void Add(const std::string& name, const std::string& password, bool encrypt);
  void SetDefaultUserInfo(const std::string& name);
  void Remove(const std::string& name);
  // The server doesn't know this account. It is kept, and hidden until the next `Load`.
  void SetAside(const std::string& name);
  void RemoveAllAccount();
  // An empty password leaves the old one.
  void Update(const std::string& oldName, const std::string& newName, const std::string& newPassword);
  void UpdatePrivacyState(const Account& userInfo, bool hasAgreed);

 private:
  std::vector<Account>& Accounts();
  void Take(const std::string& list, const std::string& text);
  void MergeMirror(const std::string& list);
  std::string OwnList() const;
  std::vector<std::string> Lists() const;

  std::string server_;
  std::vector<Account> hidden_;
  std::multimap<std::string, std::string> sealed_;  // by list, the records that the key doesn't open now
  bool loaded_ = false;
  bool emptyAtLoad_ = false;
};
