/*
 * Fills one skill reward cell and passes its clicks on. SetData shows only the icon; it merely
 * stores the clip and the title key, where a handler of OnClickAction can read them from the view
 * it is given.
 */
#include "ui/progress/DistrictProgressionSkillRewardView.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "ui/core/Shown.h"

namespace rooftop {

DESCRIBE_DERIVED(DistrictProgressionSkillRewardView, ViewPart, Button, IconImage, ActiveMarks)

void DistrictProgressionSkillRewardView::WhenCreated()
{
	Button->AddListener([this] { OnClickAction.Raise(*this); });
}

void DistrictProgressionSkillRewardView::SetData(const SpriteAssetId& icon,
	std::shared_ptr<const rooftop::VideoClip> video, const LocalizationId& titleKey)
{
	IconImage->Sprite = icon;
	VideoClip = std::move(video);
	TitleKey = titleKey;
}

void DistrictProgressionSkillRewardView::SetActive(bool isActive) { SetShown(ActiveMarks, isActive); }

} // namespace rooftop
