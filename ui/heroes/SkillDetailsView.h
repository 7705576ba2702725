#pragma once

#include "engine/localisation/LocalizedString.h"
#include "studio/routines/CoroutineContainer.h"
#include "ui/core/View.h"
#include "ui/heroes/SkillDetailsViewModel.h"
#include "ui/heroes/SkillPanelView.h"

namespace rooftop {

class AnimationPlayer;
class ProcessingButtonView;

// The panel of one skill: what it does, and how to get it.
class SkillDetailsView : public View<SkillDetailsView, SkillDetailsViewModel, SkillPanelView>
{
public:
	Ref<SceneObject> Root;
	Ref<Button> AdsButton;
	Ref<ProcessingButtonView> AdsProcessingButton;
	Ref<Button> UnlockButton;
	Ref<Image> UnlockButtonIcon;
	Ref<SceneObject> UnlockedRoot;
	Ref<LocalizedLabel> PriceLabel;
	Ref<SceneObject> LockedSkillView;
	Ref<AnimationPlayer> LevelUpScreenAnimation;
	float LevelUpFxDuration = 0.4f;
	LocalizedString FreeString;
	LocalizedString SpecificValueString;         // takes the price

	void SetPrice(int price);
	void SetPriceIcon(const SpriteAssetId& icon);
	void SetSkillState(SkillUpgradeState state);

	// While one animation plays, a second one does nothing.
	void PlayObtainAnimation();

	DESCRIBED(SkillDetailsView)

protected:
	void OnBind() override;

private:
	Flow<> Obtain(SkillId skill);
	Flow<> ShowObtaining(Ref<SkillView> cell);

	CoroutineContainer _obtaining; // goes on when the panel closes, since others wait for its end
};

} // namespace rooftop
