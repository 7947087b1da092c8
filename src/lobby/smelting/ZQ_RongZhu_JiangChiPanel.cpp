/*
 * Shows the prize pool as a grid of rows with a large picture, name and description of the
 * selected prize. `RefreshData` fits the rows to the configurations, fills them and works out how
 * far the list may scroll; `SelectPropItem` moves the selection. Both end in `UpdateView`, which
 * redraws the rows and passes the selected prize to `ShowPrize`. `Start` must have run before
 * `RefreshData`, because the scroll limit is measured from `BeginPos`.
 */
#include "lobby/smelting/ZQ_RongZhu_JiangChiPanel.h"

#include "assets/AssetsUtil.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Strings.h"
#include "engine/draw/Texture.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/PropSlots.h"

namespace {

using Props = ZQ_PropManage;

constexpr int kPerLine = 3;
constexpr size_t kMostOnOnePage = 8;
constexpr float kLineHeight = 136;
constexpr float kLinesOnAPage = 2.529f;
constexpr float kPage = 356;
const std::string kSomeGun = "1000";  // for a prize without a picture

// Gold has a fixed picture. For other props the name is the third entry of `strPropDepict`, and an
// unknown prop gives an empty name.
std::string PictureOf(int propId) {
  if (propId == Props::g_iVoskPoint) return "rongZhu_prop_0";
  const auto prop = Props::GetPropDes(propId);
  return prop ? prop->strPropDepict[2] : "";
}

// Gold and crystal cores have texts of their own; for other props it is the second entry of
// `strPropDepict`, or nothing when the prop is unknown.
std::string DescriptionOf(int propId) {
  if (propId == Props::g_iVoskPoint) return "捕鱼的通用货币";
  if (propId == kCrystalCore) return "稀有晶核，可在晶核商店中兑换绝版翅膀";
  const auto prop = Props::GetPropDes(propId);
  return prop ? prop->strPropDepict[1] : "";
}

}  // namespace

RongZhu_JiangChi_Item::RongZhu_JiangChi_Item(GameObject& row)
    : SmeltingRow(row),
      m_propSprite(row.Find<UISprite>("spr_Prop")),
      m_propDes(row.Find<UILabel>("lab_Des")),
      m_propBg(row.Find("spr_Bg")) {}

// Only stores the configuration; the row looks the same until `UpdateView` is called.
void RongZhu_JiangChi_Item::Reset(const TreasureConfig& config) {
  REPLACEABLE(this, config);
  m_config = config;
}

void RongZhu_JiangChi_Item::UpdateView() {
  REPLACEABLE(this);
  const int id = GetPropID();
  ShowPropPicture(*m_propSprite, fmt::format("prop_{}", id));
  const bool isGold = id == Props::g_iVoskPoint;
  // Gold goes through `getItemNumText` for its amount, while other counts are written as plain
  // digits.
  const std::string count = isGold ? Props::getItemNumText(id, m_config.PropNum) : std::to_string(m_config.PropNum);
  m_propDes->SetText(Props::getItemName(id) + "x" + count);
}

Ref<ZQ_RongZhu_JiangChiPanel> ZQ_RongZhu_JiangChiPanel::GetInstance() {
  REPLACEABLE();
  return Provide(m_instance, "ZQ_RongZhu_JiangChiPanel");
}

void ZQ_RongZhu_JiangChiPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanelNew::Start();
  LoadItem("ZQ_Rongzhu_Item_jiangChi_prefab", "获取奖池面板Item失败！");
  // Remembered before the list is scrolled, since `RefreshData` derives `EndPos` from this resting
  // position.
  BeginPos = Content->gameObject->LocalPosition();
}

void ZQ_RongZhu_JiangChiPanel::Show() {
  REPLACEABLE(this);
  BasePanelNew::Show();
  // Each opening starts from the first prize. While there are no rows yet this selects nothing.
  SelectPropItem(0);
}

void ZQ_RongZhu_JiangChiPanel::Hide() {
  REPLACEABLE(this);
  SmeltingPanel::Hide();
}

void ZQ_RongZhu_JiangChiPanel::RefreshData(const std::vector<TreasureConfig>& propConfigs) {
  REPLACEABLE(this, propConfigs);
  // Has to come before the loop below, which needs a row for every configuration. The callback
  // makes a row's sprite clickable, so that `OnClick` can find the row.
  FitRows(m_propItems, propConfigs.size(), *Content->gameObject,
          [this](RongZhu_JiangChi_Item& item) { AddClick(item.GetSprObj()); });
  for (size_t i = 0; i < propConfigs.size(); ++i) m_propItems[i]->Reset(propConfigs[i]);
  EndPos = BeginPos;
  // Up to 8 prizes fit without scrolling and `EndPos` stays at `BeginPos`. With 12 there are 12 /
  // 3 = 4 lines, so the end lies 136 * (4 - 2.529), about 200 units, further on.
  if (m_propItems.size() > kMostOnOnePage)
    EndPos.y += kLineHeight * (static_cast<int>(m_propItems.size()) / kPerLine - kLinesOnAPage);
  UpdateView();
}

void ZQ_RongZhu_JiangChiPanel::SelectPropItem(int index) {
  REPLACEABLE(this, index);
  // The old row is unselected first, while its index is still known.
  if (HasRow(m_propItems, m_currentSelectedPropIndex)) m_propItems[m_currentSelectedPropIndex]->Unselect();
  if (!HasRow(m_propItems, index)) return;
  m_currentSelectedPropIndex = index;
  UpdateView();
}

void ZQ_RongZhu_JiangChiPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(btn_Close)) {
    PlayButtonSound();
    Hide();
  } else if (pressed.Is(btn_NextPage)) {
    // Moves on by one page of 356 units, with `EndPos` as the limit.
    TurnPage(*Content, kPage, EndPos);
  } else if (const int index = RowOf(m_propItems, pressed); index >= 0) {
    SelectPropItem(index);
  }
}

void ZQ_RongZhu_JiangChiPanel::UpdateView() {
  for (const auto& item : m_propItems) item->UpdateView();
  // Without a selected row, as with an empty pool, the name and picture of an earlier prize are
  // cleared.
  if (!HasRow(m_propItems, m_currentSelectedPropIndex)) {
    lab_GunName->SetText("");
    tex_Gun->SetMainTexture(nullptr);
    return;
  }
  m_propItems[m_currentSelectedPropIndex]->Select();
  ShowPrize(m_propItems[m_currentSelectedPropIndex]->GetPropID());
}

void ZQ_RongZhu_JiangChiPanel::ShowPrize(int propId) {
  // Drops the word for fragments, so that a gun's fragments are shown under the name of the gun
  // itself.
  lab_GunName->SetText(str::Replace(Props::getItemName(propId), "碎片", ""));
  lab_JiangChiTip->SetText(DescriptionOf(propId));
  const std::string picture = PictureOf(propId);
  if (picture.empty()) return;
  // The key is checked before loading. If 1203_png were missing, the error would be logged and
  // 1000_png loaded in its place.
  const bool exists = AssetsUtil::ContainsKey(picture + "_png");
  if (!exists) Log::Error("JiangChi error => there is no picture {}", picture);
  tex_Gun->SetMainTexture(AssetsUtil::GetAsset<Texture>((exists ? picture : kSomeGun) + "_png"));
}
