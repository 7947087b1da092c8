#pragma once

#include "script/LuaBehaviour.h"

// The room's one way to its scripted pop-ups and icons. A call that the script has no function for does nothing.
class ZQ_GameLuaBrige : public LuaBehaviour {
 public:
  static inline Ref<ZQ_GameLuaBrige> m_instance;

  bool bStarted = false;
  LuaFunction luaSmallGameDisplay;
  LuaFunction luaSmallGameHide;
  LuaFunction luaBetGiftIconDisplay;
  LuaFunction luaBetGiftIconHide;
  LuaFunction luaRebornGiftsIconDisplay;
  LuaFunction luaRebornGiftsIconHide;
  LuaFunction luaInfullSuccessCallBackLua;
  LuaFunction luaGoBetGift;
  LuaFunction luaAddSmallGameInfo;
  LuaFunction luaAddSmallGameNameInfo;
  LuaFunction luaSetNativeData;
  LuaFunction luaShowMoneyCrge;
  LuaFunction luaShowMoneyCrgeNew;
  LuaFunction luaShowGemCrgeNew;
  LuaFunction luaNeedSyncPropInfo;
  LuaFunction luaGameInfullCallback;
  LuaFunction luaGameRewardCallback;
  LuaFunction luaNeedWeapon;
  LuaFunction luaCancelPop;

  // In a scene without a "LuaBrige" object, it binds no script.
  static Ref<ZQ_GameLuaBrige> GetInstance();

  void Start() override;
  void LuaInit(bool bDownloadCallback);
  void OnBindLuaTableEnd() override;
  void DestroyLuaDelegate() override;

  // False when the caller is to show its own panel.
  bool showLuaMoneyCrge(int type);
  bool showLuaMoneyCrgeNew(int showType);
  bool showLuaGemCrgeNew(int showType);

  bool checkNeedSyncPropPackage();
  bool checkNeedGetWeapon();
  void gameInfullCallLuaBack(int state);
  void gameRewardCallLuaBack(int state);
  void InfullSuccessCallBackLua();
  void cancelPop();

  void ShowSmallGameIcon();
  void HideSmallGameIcon();
  void ShowBetGiftIcon();
  void HideBetGiftIcon();
  void GoBetGift(int gunBetValue);
  void ShowRebornGiftsIcon();
  void HideRebornGiftsIcon();

 private:
  void HandOverContext();
  bool OfferTopUp(const LuaFunction& show, int kind);
};
