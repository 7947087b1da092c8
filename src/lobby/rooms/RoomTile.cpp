/*
 * Binds a room tile to its widgets, fills its strip from the room's profile row and slides the
 * tile to its place. Bind must come first, since it stores the references that GetRoomType and
 * SlideIn use, and it fills the strip itself. The strip's template becomes the first fish, and the
 * others are clones of it.
 */
#include "lobby/rooms/RoomTile.h"

#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/content/Template.h"
#include "engine/input/BoxCollider.h"
#include "engine/motion/WidgetTween.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/layout/UIGrid.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace {

constexpr float kSecondsBetweenTiles = 0.15f;
constexpr Vec2 kStripCell{73.5f, 78};

void ShowFish(GameObject& item, int fishId, bool isBoss, float iconScale) {
  item.Get<UISprite>()->SetSpriteName(isBoss ? "lw_scene_icondi_huang" : "lw_scene_icondi_lan");
  item.Find<UISprite>("fishmask/fishbgSpr")->SetSpriteName(isBoss ? "LbRoomFishType_kuang2" : "LbRoomFishType_kuang1");
  item.Find("bossLabel")->SetActive(isBoss);

  UISprite& icon = *item.Find<UISprite>("fishmask/fishSpr");
  icon.SetAtlas(ZQ_AtlasManager::GetInstance().GetTaskFishUIAtlas(fishId));
  icon.SetSpriteName(fmt::format("taskFish_{}", fishId));
  // 0 keeps the size of the template. Otherwise the picture is first brought to its own size, so
  // that the scale counts from there.
  if (iconScale == 0) return;
  icon.MakePixelPerfect();
  icon.gameObject->SetLocalScale(Vec3(iconScale));
}

}  // namespace

int RoomTile::GetRoomType() {
  REPLACEABLE(this);
  return ObjSceneInfo->ActiveSelf() ? m_iRoomType : 0;
}

void RoomTile::SlideIn(int index, Vec3 place) {
  PositionTween& tween = *ObjSceneInfo->Get<PositionTween>();
  // Tile 0 starts at once and tile 2 after 0.3 seconds. Delay and target must be set before the
  // replay.
  tween.delay = kSecondsBetweenTiles * index;
  tween.to = place;
  tween.Replay();
  ObjSceneInfo->SetActive(true);
}

bool RoomTile::IsStrip(const GameObject& pressed) const {
  return fishInfo && (pressed.Is(fishListLbBtn) || pressed.Is(fishGridBtn));
}

void RoomTile::Bind(GameObject& tile, int roomType, StripLook look) {
  ObjSceneInfo = &tile;
  m_iRoomType = roomType;
  fishInfo = tile.Find("fishInfo");
  // Without a strip the two buttons stay unset, which is why IsStrip asks for fishInfo first.
  if (!fishInfo) return;
  fishListLbBtn = fishInfo->Find<UIButton>("fishGrid/jiantou");
  fishGridBtn = fishInfo->Find<UIButton>("fishGrid");
  FillStrip(look);
}

void RoomTile::FillStrip(StripLook look) {
  const std::shared_ptr<RoomAttribute> row = FindRecord(ZQ_RoomProfiles::m_dicRoomAttri, m_iRoomType);
  std::vector<int> fish = row ? row->m_listLbBossId : std::vector<int>();
  // Bosses come first, and entrance fish fill up to three. Bosses 1 and 4 with entrance fish 5, 6
  // and 7 give 1, 4, 5. A larger boss limit can exceed three, and then no entrance fish is added.
  const int bosses = std::min<int>(fish.size(), look.mostBosses);
  fish.resize(bosses);
  for (const int id : row ? row->m_listLbEntranceId : std::vector<int>()) {
    if (std::ssize(fish) < kFishOnAStrip) fish.push_back(id);
  }

  GameObject& strip = *fishGridBtn->gameObject;
  GameObject& model = *strip.Find("Sprite");
  if (fish.empty()) {
    for (GameObject* part : {&model, &*fishListLbBtn->gameObject, &strip}) part->SetActive(false);
    return;
  }
  for (int i = 0; i < std::ssize(fish); ++i) {
    GameObject& item = i == 0 ? model : *Clone(model, &strip);
    // This renames the template too, so a second fill would no longer find `Sprite`.
    item.name = fmt::format("item_{}", i + 1);
    item.SetLocalPosition(Vec3(0));
    item.SetSiblingIndex(i);  // before the arrow
    ShowFish(item, fish[i], i < bosses, look.iconScale);
  }
  // The arrow is a child as well: three fish and the arrow make 4 cells, 294 wide.
  strip.Get<BoxCollider>()->size = {strip.ChildCount() * kStripCell.x, kStripCell.y, 0};
  strip.Get<UIGrid>()->RepositionLater();
}

void RoomTile::Brighten(GameObject& part) {
  for (const Ref<UISprite>& sprite : part.GetAllBelow<UISprite>(Search::All)) sprite->SetColor(Color());
}
