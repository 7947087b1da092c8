#pragma once

#include "app/MonoSingleton.h"

// Turns each answer of the host layer about privacy and permissions into one run of the action that waits for it.
class ZQ_AndroidCallbackMgr : public MonoSingleton<ZQ_AndroidCallbackMgr> {
 public:
  Action m_requestPermissionCallback;
  Action m_OnConvellSdkAgreePrivacyCallback;
  Action m_OnConvellSdkRefusePrivacyCallback;
  Action m_OnConvellSdkAgreePermissionCallback;
  Action m_OnConvellSdkRefusePermissionCallback;
  Action m_ConvellSdkHasAgreedPermissionCallback;

  // Gives its object the name to which the host layer sends.
  void Init() { gameObject->name = "[ZQ_AndroidCallbackMgr]"; }

  void SetRequestPermissionCallBack(Action callback) { m_requestPermissionCallback = callback; }
  void SetConvellSdkAgreePrivacyCallback(Action callback) { m_OnConvellSdkAgreePrivacyCallback = callback; }
  void SetConvellSdkRefusePrivacyCallback(Action callback) { m_OnConvellSdkRefusePrivacyCallback = callback; }
  void SetConvellSdkAgreePermissionCallback(Action callback) { m_OnConvellSdkAgreePermissionCallback = callback; }
  void SetConvellSdkRefusePermissionCallback(Action callback) { m_OnConvellSdkRefusePermissionCallback = callback; }
  void SetConvellSdkHasAgreedPermissionCallback(Action callback) { m_ConvellSdkHasAgreedPermissionCallback = callback; }

  // The host layer's messages.
  void OnPermissionRequestComplete() { RunOnce(m_requestPermissionCallback); }
  void OnConvellSdkAgreePrivacy() { RunOnce(m_OnConvellSdkAgreePrivacyCallback); }
  void OnConvellSdkRefusePrivacy() { RunOnce(m_OnConvellSdkRefusePrivacyCallback); }
  void OnConvellSdkAgreePermission() { RunOnce(m_OnConvellSdkAgreePermissionCallback); }
  void OnConvellSdkRefusePermission() { RunOnce(m_OnConvellSdkRefusePermissionCallback); }
  void ConvellSdkHasAgreedPermission() { RunOnce(m_ConvellSdkHasAgreedPermissionCallback); }

 private:
  // An action that fails stays in its slot; what it puts into its own slot is lost.
  static void RunOnce(Action& slot) {
    slot();
    slot = nullptr;
  }
};
