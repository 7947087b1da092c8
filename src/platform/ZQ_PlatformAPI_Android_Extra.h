/*
 * Turns typed C++ calls into calls of host methods by name. Each public method hands a string and
 * its own arguments, in their order, to `HostBridge`, and the class keeps no state between calls.
 * The string is what the host is asked for, and it often differs from the C++ name, as
 * `PelagoPppy` asks for "pelagoPay", so a rename here must leave the string alone. Methods built
 * on `Call` name no way to deal with a failure; those built on `Try` pick one of `Named`, `Bare`
 * and `Silent`.
 */
#pragma once

#include "platform/HostBridge.h"

// The host layer's channel kits (login, logout and payment, a family for each firm), order records and local notices.
// Their results come later, as messages to "[infullSdk]" and to `ZQ_AndroidCallbackMgr`.
class ZQ_PlatformAPI_Android_Extra : public HostBridge {
 public:
  // Also what `GetAgentId` returns when its call throws, so a caller can't tell that case from a
  // host that really answers with this number.
  static constexpr int kDefaultAgentId = 10000022;

  // The application. A notice is its time, the application's name, its title and its content, joined by "_".
  static void CreateShortCut() { Call("AddShortCut"); }
  // The caller joins the four parts beforehand and the text goes on as it is. A "_" inside a part
  // adds a joint: the title "A_B" makes five pieces out of four.
  static void SendLocalNotice(Text notice) { Call("pushMessage", notice); }
  static void clearLocalNotice() { Call("ClearNotification"); }
  static void ReportReg() { Call("reportReg"); }

  // Order records and files.
  static void RecordOrderInfo(Text orderInfo) { Try(OnFailure::Named, "RecordOrderInfo", orderInfo); }
  // A host method of its own, so it doesn't replace a call of `RecordOrderInfo`.
  static void RecordExtraOrderInfo(Text orderInfo) { Try(OnFailure::Named, "RecordExtraOrderInfo", orderInfo); }
  // `res` goes on as a plain number, with no range checked here. Like the other order records and
  // `DeleteDirectory`, it uses `OnFailure::Named`.
  static void InfullOrderCheckCallback(Text centerOrder, int res) {
    Try(OnFailure::Named, "InfullOrderCheckCallback", centerOrder, res);
  }
  // The path is passed on unchanged, so the caller must have settled on the right directory.
  static void DeleteDirectory(Text path) { Try(OnFailure::Named, "DeleteDirectory", path); }

  // The device, and checks.
  static bool IsAndroidNotch() { return Try<bool>(OnFailure::Bare, "IsHasNotch"); }
  // Returns what the host answers, unlike `GraphVerify` below.
  static bool CheckGraphVerify() { return Try<bool>(OnFailure::Bare, "CheckGraphVerify"); }
  // Returns false whatever the host does, so the result must not be read as a failed check.
  static bool GraphVerify(int userId) { return Unanswered("GraphVerify", userId); }
  static bool ShowOneKeyLoginDialog() { return Unanswered("ShowOneKeyLoginDialog"); }
  // The false that comes back says nothing about the device, since the host's answer is dropped on
  // the way.
  static bool IsEmulator() { return Unanswered("CheckIsEmulator"); }
  // False here doesn't mean that the address failed to open.
  static bool OpenDravo(Text url) { return Unanswered("OpenDravo", url); }
  static void DerrowSDKInit() { Try(OnFailure::Bare, "DerrowSDKInit"); }

  // The publisher's kit.
  static int GetAgentId();
  // The answer is read at once, as with `ConvellGetDeviceInfo`; the kit's other `Silent` calls
  // return nothing.
  static bool HaveInitializedSdk() { return Try<bool>(OnFailure::Silent, "HaveInitializedSdk"); }
  static std::string ConvellGetDeviceInfo() { return Try<std::string>(OnFailure::Silent, "ConvellGetDeviceInfo"); }
  // The player's choice arrives later, at `OnConvellSdkAgreePrivacy` or
  // `OnConvellSdkRefusePrivacy` of `ZQ_AndroidCallbackMgr`. Each empties its slot after running
  // it, so the actions have to be set before this call, and anew before another.
  static void ConvellSdkCheckPrivacy() { Try(OnFailure::Silent, "ConvellSdkCheckPrivacy"); }
  // Has three possible answers in `ZQ_AndroidCallbackMgr`: agreed, refused, and agreed already.
  // Setting an action for only one of them leaves the others without a listener.
  static void ConvellSdkCheckPermission() { Try(OnFailure::Silent, "ConvellSdkCheckPermission"); }
  static void ConvellSdkLogin() { Try(OnFailure::Silent, "ConvellSdkLogin"); }
  static void ConvellSdkLogout() { Try(OnFailure::Silent, "ConvellSdkLogout"); }
  // A call to the host like its neighbours, not a receiver of its messages, in spite of the name.
  static void ConvellSdkLogoutCallBack() { Try(OnFailure::Silent, "ConvellSdkLogoutCallBack"); }
  static void ConvellSdkAccountCenter() { Try(OnFailure::Silent, "ConvellSdkAccountCenter"); }
  static void ConvellSdkSetUserId(int userId) { Try(OnFailure::Silent, "ConvellSdkSetUserId", userId); }
  static void ConvellSdkBindAccount(int userId, Text userToken) {
    Try(OnFailure::Silent, "ConvellSdkBindAccount", userId, userToken);
  }
  static void ConvellVerifyIdentity() { Try(OnFailure::Silent, "ConvellVerifyIdentity"); }
  static void ConvellCancelVerifyIdCheck() { Try(OnFailure::Silent, "ConvellCancelVerifyIdCheck"); }
  static void ConvellSdkOpenPurchasePage() { Try(OnFailure::Silent, "ConvellSdkOpenPurchasePage"); }
  static void ConvellSdkPay(Text orderInfo) { Try(OnFailure::Silent, "ConvellSdkPay", orderInfo); }
  // The values are matched by position. Id and name are both texts, so swapping them would still
  // compile.
  static void ConvellReportGameRoleInfo(int roleEvent, Text roleId, Text roleName, int roleLevel) {
    Try(OnFailure::Silent, "ConvellReportGameRoleInfo", roleEvent, roleId, roleName, roleLevel);
  }

  // The kit that several channels have in common.
  static void CommSdkInit() { Call("CommSdkInit"); }
  static void CommSdkLogin() { Call("CommSdkLogin"); }
  static void CommSdkLoginOut() { Call("CommSdkLoginOut"); }
  static void CommSdkQuit() { Call("CommSdkQuit"); }
  static void CommSwitchAccount() { Call("CommSwitchAccount"); }
  // The host's own name has "Pppy" here, where most channels below ask for "Pay".
  static void CommSdkPppy(Text orderInfo) { Call("CommSdkPppy", orderInfo); }
  // Carries news to the host instead of asking it for something. This and `SdkBindFailed` go
  // through `Try`, while the rest of this kit uses `Call`.
  static void LoginFailed() { Try(OnFailure::Bare, "CommLoginFailed"); }
  static void SdkBindFailed() { Try(OnFailure::Bare, "CommSdkBindFailed"); }

  // The social platform.
  static bool LumioSdkInit(Text appid, Text appsecret, Text partnerid) {
    // The host's answer is returned at once. Nothing catches an exception here, so one thrown by
    // `Call` would reach the caller.
    return Call<bool>("LumioSdkInit", appid, appsecret, partnerid);
  }
  static void LumioSdkPppy(Text orderInfo) { Call("LumioSdkPay", orderInfo); }
  static void LumioSdkShare(Text url, Text title, Text description, int flag) {
    Call("LumioSdkShare", url, title, description, flag);
  }
  static bool CanJumpLumioPublic() { return Try<bool>(OnFailure::Bare, "CanJumpLumioPublic"); }
  // The result is the host's answer, unlike that of `OpenDravo`, which is fixed.
  static bool JumpLumioPublic(Text appId, int gameId) {
    return Try<bool>(OnFailure::Bare, "JumpLumioPublic", appId, gameId);
  }

  // The payment firm.
  static void PelagoSdkInit() { Call("PelagoPaySdkInit"); }
  static void PelagoSdkPppy(Text orderInfo) { Call("PelagoPaySdkPay", orderInfo); }
  // Asks for another host method than `PelagoSdkPppy` does, so the two can't stand in for each
  // other.
  static void PelagoPppy(Text order) { Call("pelagoPay", order); }
  static void PelagoLogin() { Call("pelagoLogin"); }

  // The other channels, by name.
  static void BramweLogin() { Call("bramweLogin"); }
  // "loginForPay" doesn't name its channel, so in the host layer it has to be looked up as it
  // stands.
  static void BramweLoginForPppy() { Call("loginForPay"); }
  static void BramwePppy(Text order) { Call("bramwePay", order); }

  static void BrisaSdkInit(Text appid, Text appkey) { Call("BrisaSdkInit", appid, appkey); }
  static void BrisaSdkLogin() { Call("BrisaSdkLogin"); }
  static void BrisaSdkPppy(Text orderInfo) { Call("BrisaSdkPay", orderInfo); }

  static void CrovinSdkInit() { Call("CrovinSdkInit"); }
  static void CrovinSdkLogin() { Call("CrovinSdkLogin"); }
  static void CrovinSdkPppy(Text orderInfo) { Call("CrovinSdkPay", orderInfo); }
  static void CrovinSdkLoginOut() { Call("CrovinSdkLoginOut"); }

  static void DunmarSdkInit() { Call("DunmarSdkInit"); }
  static void DunmarSdkLogin() { Call("DunmarSdkLogin"); }
  static void DunmarSdkPppy(Text orderInf) { Call("DunmarSdkPay", orderInf); }

  static void FennicSdkInit(Text urlBase) { Call("FennicSdkInit", urlBase); }
  static void FennicSdkLogin(int force) { Call("FennicSdkLogin", force); }
  static void FennicSdkPppy(Text orderInfo) { Call("FennicSdkPay", orderInfo); }
  // Both texts go on unaltered. This one uses `Try`, where the rest of the channel uses `Call`.
  static void FennicConsumePurchase(Text purchaseData, Text dataSignature) {
    Try(OnFailure::Bare, "FennicConsumePurchase", purchaseData, dataSignature);
  }

  static void GremmSdkInit(Text appkey) { Call("GremmSdkInit", appkey); }
  static void GremmSdkPppy(Text orderInfo) { Call("GremmSdkPay", orderInfo); }

  static void HallixSdkInit(Text appid, Text appkey) { Call("HallixSdkInit", appid, appkey); }
  static void HallixSdkLogin() { Call("HallixSdkLogin"); }
  static void HallixSdkPppy(Text orderInfo) { Call("HallixSdkPay", orderInfo); }

  // Unlike the void inits around it, this hands back the host's answer, that of
  // "checkPackageInfo".
  static bool IstrelPppyInit() { return Call<bool>("checkPackageInfo"); }
  static void IstrelSdkPppy(Text orderInfo) { Call("istrelPay", orderInfo); }
  static void JumpIstrel() { Call("JumpIstrel"); }

  static void KestraSdkInit(Text appid, Text appkey) { Call("KestraSdkInit", appid, appkey); }
  static void KestraSdkLogin() { Call("KestraSdkLogin"); }
  static void KestraSdkPppy(Text orderInfo) { Call("KestraSdkPay", orderInfo); }
  // One host method of its own, not `KestraSdkLogin` followed by `KestraSdkPppy`.
  static void KestraSdkLoginPppy() { Call("KestraSdkLoginPay"); }
  static void KestraLoginOut() { Call("KestraLoginOut"); }

  static void LysterInitSdk() { Call("LysterSdkInit"); }
  static void LysterLogin() { Call("loginLyster"); }
  // "lqPay", "exitAccount", "showMenu" and "hideMenu" don't contain the channel's name, so a
  // search for it in the host layer won't find them.
  static void LysterPppy(Text order) { Call("lqPay", order); }
  static void LysterExit() { Call("exitAccount"); }
  static void ShowLysterMenu() { Call("showMenu"); }
  static void HideLysterMenu() { Call("hideMenu"); }

  static void MarritSdkInit() { Call("MarritSdkInit"); }
  static void MarritSdkPppy(Text orderInfo) { Call("MarritSdkPay", orderInfo); }
  static void MarritLogin(Text loginType, bool needReAuthorize) { Call("MarritLogin", loginType, needReAuthorize); }
  static void MarritLoginOut() { Call("MarritLogOut"); }

  static void MossaSdkInit(Text apikey, Text privatekey) { Call("MossaSdkInit", apikey, privatekey); }
  static void MossaSdkPppy(Text orderInfo) { Call("MossaSdkPay", orderInfo); }

  // The host knows this channel's two methods by the prefix "NQ".
  static void NoctilSdkLogin() { Call("NQLogin"); }
  static void NoctilSdkPppy(Text orderInfo) { Call("NQPay", orderInfo); }

  static void OrbekSdkLogin(Text loginStr) { Call("OrbekSdkLogin", loginStr); }
  static void OrbekSdkPppy(Text orderInfo) { Call("OrbekSdkPay", orderInfo); }

  static void PravikSdkInit(Text appkey, Text appsecret) { Call("PravikSdkInit", appkey, appsecret); }
  static void PravikSdkLogin() { Call("PravikSdkLogin"); }
  static void PravikSdkPppy(Text orderInfo) { Call("PravikSdkPay", orderInfo); }

  static void RimuSdkInit() { Call("RimuSdkInit"); }
  static void RimuSdkLogin() { Call("RimuSdkLogin"); }
  // The way of paying comes before the order, here and in `SelkoSdkPppy`; the other payment calls
  // take the order alone.
  static void RimuSdkPppy(int pppyway, Text orderInfo) { Call("RimuSdkPay", pppyway, orderInfo); }
  // Gives its text straight back instead of by a later message.
  static std::string RimuChannelInfo() { return Call<std::string>("RimuChannelInfo"); }

  static void SelkoSdkInit() { Call("SelkoSdkInit"); }
  static void SelkoSdkPppy(int pppyway, Text orderInfo) { Call("SelkoSdkPay", pppyway, orderInfo); }

  static void TelvinSdkInit(Text appid, Text pppykey) { Call("TelvinSdkInit", appid, pppykey); }
  static void TelvinSdkLogin() { Call("TelvinSdkLogin"); }
  static void TelvinSdkPppy(Text orderInfo) { Call("TelvinSdkPay", orderInfo); }

  static void TolkSdkInit(Text appSecret) { Call("TolkSdkInit", appSecret); }
  static void TolkSdkPppy(Text orderInfo) { Call("TolkSdkPay", orderInfo); }
  static void TolkLogin() { Call("TolkLogin"); }
  static void TolkSMZ() { Call("TolkSMZ"); }
  static void JumpTolk() { Call("JumpTolk"); }

  static void VantroSdkInit() { Call("VantroSdkInit"); }
  static void VantroSdkLogin() { Call("VantroSdkLogin"); }
  static void VantroSdkLoginOut() { Call("VantroSdkLoginOut"); }
  // The string keeps "Pppy" too; changing it to "Pay" to match the neighbours would ask for
  // another method.
  static void VantroPppy(Text orderInfo) { Call("VantroPppy", orderInfo); }

  static void VarnelSdkInit(Text appid, Text appkey) { Call("VarnelSdkInit", appid, appkey); }
  static void VarnelSdkLogin() { Call("VarnelSdkLogin"); }
  static void VarnelSdkPppy(Text orderInfo) { Call("VarnelSdkPay", orderInfo); }
  // Asks for "iappPay" and leaves `VarnelSdkPppy` with its own host method, so callers choose
  // between the two.
  static void NewVarnelSdkPppy(Text orderInfo) { Call("iappPay", orderInfo); }

  // The strings of this channel mix "SDK" and "Sdk": init, exit, logout and switch have the
  // capitals, login and payment don't. Keep each spelling, as names that differ in case are
  // different names.
  static void ZarrowSdkInit() { Call("ZarrowSDKInit"); }
  static void ZarrowSdkLogin(Text loginType) { Call("ZarrowSdkLogin", loginType); }
  static void ZarrowSdkPppy(Text orderInfo) { Call("ZarrowSdkPppy", orderInfo); }
  // The flag travels as an int, not as a bool, and isn't checked for 0 or 1.
  static void ZarrowSdkSetGameing(int iIsGameing) { Call("SetIfGameing", iIsGameing); }
  static void ZarrowSdkSyncAddict() { Call("SyncAntiAddictStatus"); }
  static void ZarrowSdkQuit() { Call("ZarrowSDKExitApp"); }
  static void ZarrowSdkLogout() { Call("ZarrowSDKLogout"); }
  static void ZarrowSdkSwitchAccount(Text param) { Call("ZarrowSDKSwitch", param); }

 private:
  // The host's answer isn't read.
  template <class... Args>
  static bool Unanswered(const char* method, const Args&... args) {
    // Without a result type `Try` is asked for nothing back. `GraphVerify(7)` thus sends
    // "GraphVerify" with 7 and returns false even if the host approves.
    Try(OnFailure::Bare, method, args...);
    return false;
  }
};

// Empty, so code for that platform has a type to name but no calls to make.
class ZQ_PlatformAPI_IOS_Extra {};
