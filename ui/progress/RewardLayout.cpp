/*
 * Switches a reward panel between its layouts by hiding the common reset list and then showing the
 * objects of one kind. SetType comes first, then SetCashAmount or SetIcon fills the layout.
 */
#include "ui/progress/RewardLayout.h"

#include "base/Errors.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/LocalizedLabel.h"
#include "ui/core/Shown.h"
#include "ui/texts/LocalizeExtensions.h"
#include "ui/widgets/SkinPicture.h"

namespace rooftop {

DESCRIBE_DERIVED(RewardLayout, ViewPart, TitleText, CashTitleString, IconImage, VideoPlayer, SkinPicture, CashObjects,
	CharacterObjects, SkillObjects, GadgetObjects, SkinObjects, ElementsToReset)

void RewardLayout::SetType(DistrictProgressionRewardViewType type, const Film::Clips& heroVideos)
{
	// Hiding comes before showing, so an object may stand in this list and in a layout's list too.
	// One that is missing here stays visible when the kind changes.
	SetShown(ElementsToReset, false);
	VideoPlayer->EndRound();
	switch (type)
	{
		using enum DistrictProgressionRewardViewType;
		case Cash:
			SetShown(CashObjects, true);
			return TitleText->SetTerm(CashTitleString.Term());
		case Character:
			SetShown(CharacterObjects, true);
			return VideoPlayer->PlayAll(heroVideos);
		case Skill: return SetShown(SkillObjects, true);
		case Gadget: return SetShown(GadgetObjects, true);
		case Skin: return SetShown(SkinObjects, true);
	}
	throw ArgumentOutOfRangeException("There is no such kind of reward.", "value");
}

void RewardLayout::SetCashAmount(const std::string& amount)
{
	// With no amount the title keeps the plain term that SetType gave it.
	if (!amount.empty())
		LocalizeExtensions::SetTermWithParams(*TitleText, CashTitleString, amount);
}

void RewardLayout::SetIcon(const SpriteAssetId& icon)
{
	if (!icon.IsMissingOrEmpty())
		IconImage->Sprite = icon;
}

} // namespace rooftop
