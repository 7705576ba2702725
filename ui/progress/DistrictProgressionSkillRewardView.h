/*
 * Declares a cell with an icon, a button and marks for its active state.
 */
#pragma once

#include "base/events/Event.h"
#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/ViewPart.h"

namespace rooftop {

class Button;
class Image;
struct VideoClip;

// One of the skills that a level may bring.
class DistrictProgressionSkillRewardView : public ViewPart
{
public:
	// The type needs its namespace because the member of the same name hides it inside the class;
	// VideoClip below is written so for the same reason.
	Ref<rooftop::Button> Button;
	Ref<Image> IconImage;
	List<Ref<SceneObject>> ActiveMarks = Empty;

	Event<DistrictProgressionSkillRewardView&> OnClickAction;
	LocalizationId TitleKey;
	std::shared_ptr<const rooftop::VideoClip> VideoClip;

	void SetData(const SpriteAssetId& icon, std::shared_ptr<const rooftop::VideoClip> video, const LocalizationId& titleKey);
	void SetActive(bool isActive);

	void WhenCreated() override;

	DESCRIBED(DistrictProgressionSkillRewardView)
};

} // namespace rooftop
