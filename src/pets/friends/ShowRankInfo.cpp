/*
 * Fills a row of the friends' list or of the ranking. Both kinds of record are first turned into
 * an AquariumOwner, so that Show can lay out either in the same way. The two setters differ in the
 * helps left, which only friends have.
 */
#include "pets/friends/ShowRankInfo.h"

#include "data/global/GlobalRecords.h"
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "pets/friends/PortraitLoader.h"
#include "pets/kit/PetWidgets.h"
#include "pets/protocol/VisitRecords.h"
#include "ui/framework/BindWidgets.h"

namespace {

constexpr int kRowHeight = 63;
constexpr int kMedals = 3;

}  // namespace

// A charm of -3 is shown as 0.
AquariumOwner AquariumOwner::Of(const FriendInfoDetail& known) {
  return {known.iUserId, pets::ShortName(known.szNickName), known.iAquariumLevel, std::max(known.iCharm, 0),
          known.szIconUrl};
}

AquariumOwner AquariumOwner::Of(const AquariumRank& ranked) {
  return {ranked.iUserId, pets::ShortName(ranked.szNickName), ranked.iAquariumLevel, std::max(ranked.iCharm, 0),
          ranked.szIconUrl};
}

int AquariumOwner::HelpsLeftFor(const FriendInfoDetail& known) {
  return ZQ_AquariumFriendProfiles::m_iMaxHelpTimes - known.iOperationTimes;
}

void ShowRankInfo::Init(GameObject& go, int iIndex) {
  ObjRankInfo = &go;
  m_iIndex = iIndex;
  BindWidgets(*this, go);
  // The tips stay hidden until the pointer is over their sprites.
  HideTips();
}

void ShowRankInfo::HideTips() {
  charm_tips_spr->SetVisible(false);
  help_tips_spr->SetVisible(false);
}

void ShowRankInfo::SetFriendInfo(const FriendInfoDetail* friendInfo) {
  if (!friendInfo) return ObjRankInfo->SetActive(false);
  Show(AquariumOwner::Of(*friendInfo));
  help_spr->SetVisible(true);
  help_lab->SetText(AquariumOwner::HelpsLeftFor(*friendInfo));
}

void ShowRankInfo::SetCharmRankInfo(const AquariumRank* aquariumRank) {
  if (!aquariumRank) return ObjRankInfo->SetActive(false);
  Show(AquariumOwner::Of(*aquariumRank));
  help_spr->SetVisible(false);
  help_lab->SetText("");
}

void ShowRankInfo::Show(const AquariumOwner& owner) {
  // Rows hang down from the top of the list: index 2 lies at y = -126.
  ObjRankInfo->SetLocalPosition({0, -kRowHeight * m_iIndex, 0});
  lv_lab->SetText(owner.level);
  charm_lab->SetText(owner.charm);
  name_lab->SetText(owner.shortName);
  const int place = m_iIndex + 1;
  // Places 1 to 3 have a picture each and the rest share the fourth: place 5 gets fp_rl_icon04 and
  // the text "5".
  icon_spr->SetSpriteName(fmt::format("fp_rl_icon0{}", std::min(place, kMedals + 1)));
  icon_lab->SetText(place > kMedals ? std::to_string(place) : "");
  // While the widget has no picture, a refresh asks again, so a failed download gets another try.
  if (!portrait_tex->MainTexture()) PortraitLoader::Load(*portrait_tex, owner.userId, owner.portraitUrl);
}

void ShowRankInfo::OnHover(const GameObject& object, bool over) {
  if (object.Is(charm_spr)) charm_tips_spr->SetVisible(over);
  if (object.Is(help_spr)) help_tips_spr->SetVisible(over);
}
