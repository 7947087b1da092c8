#pragma once

#include "net/Wire.h"

// Asks a proxy for a tunnel, and judges its answer.
class IProxy {
 public:
  static constexpr int kRefused = 0;
  static constexpr int kJustOpened = 1;
  static constexpr int kOpen = 2;

  virtual ~IProxy() = default;
  virtual void SetConnectInfo(const std::string& ip, int iPort) = 0;
  virtual Bytes SendConnectInfo() = 0;
  // `data` is the whole answer, up to its empty line.
  virtual int JudgeConnectInfoSuccess(const Bytes& data) = 0;
  virtual int GetConnectStatus() const = 0;
};

// The tunnel of the operator's proxies.
class HttpProxy : public IProxy {
 public:
  std::string aimIp;
  int aimPort = 0;
  bool m_bSuccess = false;

  void SetConnectInfo(const std::string& ip, int iPort) override;
  Bytes SendConnectInfo() override;
  int JudgeConnectInfoSuccess(const Bytes& data) override;
  int GetConnectStatus() const override { return m_bSuccess ? kOpen : kRefused; }
};
