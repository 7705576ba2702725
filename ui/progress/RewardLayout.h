#pragma once

#include "base/ids/SpriteAssetId.h"
#include "engine/localisation/LocalizedString.h"
#include "ui/core/ViewPart.h"
#include "ui/progress/DistrictProgressionRewardViewType.h"
#include "ui/widgets/Film.h"

#include <string>

namespace rooftop {

class LocalizedLabel;
class SkinPicture;

// The part of a window that shows a reward, in a layout for each kind.
class RewardLayout : public ViewPart
{
public:
	Ref<LocalizedLabel> TitleText;
	LocalizedString CashTitleString;   // takes the amount
	Ref<Image> IconImage;              // of cash or a gadget
	Ref<Film> VideoPlayer;
	Ref<rooftop::SkinPicture> SkinPicture;

	// What each layout consists of.
	List<Ref<SceneObject>> CashObjects = Empty;
	List<Ref<SceneObject>> CharacterObjects = Empty;
	List<Ref<SceneObject>> SkillObjects = Empty;
	List<Ref<SceneObject>> GadgetObjects = Empty;
	List<Ref<SceneObject>> SkinObjects = Empty;
	List<Ref<SceneObject>> ElementsToReset = Empty; // hidden before another layout shows

	// For a hero these films play.
	void SetType(DistrictProgressionRewardViewType type, const Film::Clips& heroVideos);

	// Neither an empty amount nor a missing icon changes anything.
	void SetCashAmount(const std::string& amount);
	void SetIcon(const SpriteAssetId& icon);

	DESCRIBED(RewardLayout)
};

} // namespace rooftop
