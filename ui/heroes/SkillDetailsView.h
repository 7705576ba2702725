#pragma once

#include "engine/localisation/LocalizedString.h"
#include "studio/routines/CoroutineContainer.h"
#include "ui/core/View.h"
#include "ui/core/ViewList.h"
#include "ui/heroes/SkillComboView.h"
#include "ui/heroes/SkillDetailsViewModel.h"

#include <optional>

namespace rooftop {

class AnimationPlayer;
class Film;
class Image;
class LocalizedLabel;
class ProcessingButtonView;

// The panel of one skill: what it does, and how to get it.
class SkillDetailsView : public View<SkillDetailsView, SkillDetailsViewModel>
{
public:
	Ref<SceneObject> Root;
	Ref<Image> SkillIcon;
	Ref<LocalizedLabel> Name;
	Ref<LocalizedLabel> Description;
	Ref<Button> AdsButton;
	Ref<ProcessingButtonView> AdsProcessingButton;
	Ref<Button> UnlockButton;
	Ref<Image> UnlockButtonIcon;
	Ref<SceneObject> UnlockedRoot;
	Ref<LocalizedLabel> PriceLabel;
	Ref<SceneObject> LockedSkillView;
	Ref<Film> VideoPreview;
	Ref<Image> ImagePreview;
	Ref<AnimationPlayer> LevelUpScreenAnimation;
	float LevelUpFxDuration = 0.4f;
	ViewList<SkillComboView> Combos;
	LocalizedString FreeString;
	LocalizedString SpecificValueString;         // takes the price

	void SetSkillDescription(const LocalizationId& description);
	void SetPrice(int price);
	void SetPriceIcon(const SpriteAssetId& icon);
	void SetSkillPreviewImage(const SpriteAssetId& image);
	void SetSkillState(SkillUpgradeState state);

	// A second one has to wait for the end of the first, or nothing happens.
	void PlayObtainAnimation();

	void WhenCreated() override { _obtaining.emplace(); }

	DESCRIBED(SkillDetailsView)

protected:
	void OnBind() override;

private:
	Flow<> Obtain(SkillId skill);
	Flow<> ShowObtaining(Ref<SkillView> cell);

	std::optional<CoroutineContainer> _obtaining; // goes on when the panel closes, since others wait for its end
};

} // namespace rooftop
