/*
 * Shows one gun or one wing as a cell with an icon and markers for locked, equipped and chosen.
 * InitObj() has to bind the cell's object first; an Init call then sets the picture and clears the
 * markers, and the Set and Cancel methods put them on top.
 */
#include "trade/guns/GearItem.h"

#include "data/rules/Guns.h"
#include "engine/core/Log.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "ui/kit/ZQ_AtlasManager.h"

void GearItem::InitObj(GameObject& obj) {
  REPLACEABLE(this, obj);
  // Before BindIcon(), whose overrides search in mObj.
  mObj = &obj;
  equipdSpr = obj.Find<UISprite>("pt_frame_pao_yzb");
  lockSpr = obj.Find<UISprite>("sprLock");
  choosedSpr = obj.Find<UISprite>("sprChoosed");
  BindIcon();
}

// Clears the lock and both other markers, so those that apply must be set after it.
void GearItem::ShowAsOwned(uint32_t uuid, UISprite& icon, const std::shared_ptr<UIAtlas>& atlas,
                           const std::string& sprite) {
  m_iShowUUID = uuid;
  icon.SetAtlas(atlas);
  icon.SetSpriteName(sprite);
  icon.SetVisible(true);
  for (const Ref<UISprite>& marker : {lockSpr, equipdSpr, choosedSpr}) marker->SetVisible(false);
  m_bLocked = false;
}

void GearItem::SetLock() {
  REPLACEABLE(this);
  m_bLocked = true;
  lockSpr->SetVisible(true);
}

void GearItem::SetChoosed() {
  REPLACEABLE(this);
  choosedSpr->SetVisible(true);
}

void GearItem::CancelChoosed() {
  REPLACEABLE(this);
  choosedSpr->SetVisible(false);
}

void GearItem::SetEquiped() {
  REPLACEABLE(this);
  equipdSpr->SetVisible(true);
}

void GearItem::CancelEquiped() {
  REPLACEABLE(this);
  equipdSpr->SetVisible(false);
}

void GunItem::BindIcon() { gunSpr = mObj->Find<UISprite>("sprGun"); }

void GunItem::InitGunInfo(int gunId, uint32_t uuid) {
  REPLACEABLE(this, gunId, uuid);
  // Keeps the id asked for, even if the picture falls back to the first gun below.
  m_iGunId = gunId;
  auto atlas = ZQ_AtlasManager::GetInstance().GetGunAtlas(gunId);
  if (!atlas) {
    Log::Error("{}", gunId);
    gunId = rules::kFirstGun;
    atlas = ZQ_AtlasManager::GetInstance().GetGunAtlas(gunId);
  }
  ShowAsOwned(uuid, *gunSpr, atlas, fmt::format("kz_gunicon_{}", gunId));
}

// Unlocks the cell under a new uuid and leaves its picture and its equipped and chosen markers
// alone.
void GunItem::RefreshGunInfo(uint32_t uuid) {
  REPLACEABLE(this, uuid);
  m_iShowUUID = uuid;
  lockSpr->SetVisible(false);
  m_bLocked = false;
}

void WingItem::BindIcon() { wingSpr = mObj->Find<UISprite>("sprWing"); }

// Without an atlas the first wing's picture is shown, while m_iWingId keeps the id asked for.
void WingItem::InitWingInfo(int wingId, uint32_t uuid) {
  REPLACEABLE(this, wingId, uuid);
  m_iWingId = wingId;
  auto atlas = ZQ_AtlasManager::GetInstance().GetWingAtlas(wingId);
  if (!atlas) {
    wingId = kFirstWing;
    atlas = ZQ_AtlasManager::GetInstance().GetWingAtlas(wingId);
  }
  ShowAsOwned(uuid, *wingSpr, atlas, fmt::format("wing_{}", wingId));
}

// Unlike the gun's counterpart it leaves the uuid as it was.
void WingItem::RefreshWingInfo() {
  REPLACEABLE(this);
  lockSpr->SetVisible(false);
  m_bLocked = false;
}
