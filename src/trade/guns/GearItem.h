#pragma once

#include "engine/scene/GameObject.h"
#include "trade/guns/GunSystemFilter.h"

class UIAtlas;
class UISprite;

inline constexpr int kFirstWing = 616;

// An entry in one of the collection's two lists. It may be filled anew with another gun or other wings.
class GearItem : public Object, public GunSystemFilterData {
 public:
  std::string GetWay;
  Ref<GameObject> mObj;
  Ref<UISprite> equipdSpr;
  Ref<UISprite> lockSpr;
  Ref<UISprite> choosedSpr;
  uint32_t m_iShowUUID = 0;  // of the record in the player's model, or 0
  bool m_bLocked = false;    // the player doesn't own it

  bool IsLocked() const override { return m_bLocked; }
  void InitObj(GameObject& obj);
  // What both kinds do, each under a name of its own.
  virtual void Fill(int id, uint32_t uuid) = 0;
  virtual void Unlock(uint32_t uuid) = 0;

  void SetLock();
  void SetChoosed();
  void CancelChoosed();
  void SetEquiped();
  void CancelEquiped();

 protected:
  virtual void BindIcon() = 0;
  void ShowAsOwned(uint32_t uuid, UISprite& icon, const std::shared_ptr<UIAtlas>& atlas, const std::string& sprite);
};

class GunItem : public GearItem {
 public:
  Ref<UISprite> gunSpr;
  int m_iGunId = 0;

  int GetItemID() const override { return m_iGunId; }
  void InitGunInfo(int gunId, uint32_t uuid);
  void RefreshGunInfo(uint32_t uuid);
  void Fill(int id, uint32_t uuid) override { InitGunInfo(id, uuid); }
  void Unlock(uint32_t uuid) override { RefreshGunInfo(uuid); }

 private:
  void BindIcon() override;
};

class WingItem : public GearItem {
 public:
  Ref<UISprite> wingSpr;
  int m_iWingId = 0;

  int GetItemID() const override { return m_iWingId; }
  void InitWingInfo(int wingId, uint32_t uuid);
  // Its unique id stays.
  void RefreshWingInfo();
  void Fill(int id, uint32_t uuid) override { InitWingInfo(id, uuid); }
  void Unlock(uint32_t uuid) override { RefreshWingInfo(); }

 private:
  void BindIcon() override;
};
