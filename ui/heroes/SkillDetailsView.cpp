/*
 * Shows how one skill can be had, by an ad or for a price, and plays the animation for it. Clicks
 * go to the view model's commands. PlayObtainAnimation starts Obtain, which runs the effects
 * through ShowObtaining and then reports the skill through ObtainAnimationFinished.
 */
#include "ui/heroes/SkillDetailsView.h"

#include "base/maths/Maths.h"
#include "engine/animation/AnimationPlayer.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "studio/DevLogs.h"
#include "ui/effects/AnimationExtensions.h"
#include "ui/heroes/SkillView.h"
#include "ui/texts/LocalizeExtensions.h"
#include "ui/widgets/ProcessingButtonView.h"

namespace rooftop {

DESCRIBE_DERIVED(SkillDetailsView, SkillPanelView, Root, AdsButton, AdsProcessingButton, UnlockButton, UnlockButtonIcon,
	UnlockedRoot, PriceLabel, LockedSkillView, LevelUpScreenAnimation, LevelUpFxDuration, FreeString, SpecificValueString)

void SkillDetailsView::OnBind()
{
	SkillDetailsViewModel& details = *ViewModel();
	OnClick(*AdsButton, details.AdsClick);
	BindChild(*AdsProcessingButton, details.AdsButton);
	// The id is read at the click, not at the bind, so the command gets the skill that is shown by
	// then.
	OnClick(*UnlockButton, [&details] { details.TryObtainForPrice.Execute(details.SkillId.Value()); });
}

void SkillDetailsView::SetPrice(int price)
{
	if (price == 0)
		PriceLabel->SetTerm(FreeString.Term());
	else
		LocalizeExtensions::SetTermWithParams(*PriceLabel, SpecificValueString, price);
}

void SkillDetailsView::SetPriceIcon(const SpriteAssetId& icon)
{
	// An empty icon keeps the sprite that is already there.
	if (!icon.IsMissingOrEmpty())
		UnlockButtonIcon->Sprite = icon;
}

void SkillDetailsView::SetSkillState(SkillUpgradeState state)
{
	const bool canUpgrade = state == SkillUpgradeState::CanUpgrade;
	LockedSkillView->SetActive(state == SkillUpgradeState::Locked);
	// The two Enabled flags are plain fields that announce no change, so they must be set before
	// the state that leads here.
	AdsButton->Object().SetActive(canUpgrade && ViewModel()->ObtainForAdEnabled);
	UnlockButton->Object().SetActive(canUpgrade && ViewModel()->ObtainForPriceEnabled);
	UnlockedRoot->SetActive(state == SkillUpgradeState::MaxLevel);
}

void SkillDetailsView::PlayObtainAnimation()
{
	// The id is read now and passed by value, so the end is told for this skill even if the player
	// looks at another one meanwhile.
	if (!_obtaining.IsPlaying())
		_obtaining.Start(Obtain(ViewModel()->SkillId.Value()));
}

// Whoever pays for the skill waits for the end, so the end is told in any case, and the next skill can be had afterwards.
Flow<> SkillDetailsView::Obtain(SkillId skill)
{
	// Kept from the start, since the model may point to another cell by the time the effects are
	// over.
	const Ref<SkillView> cell = ViewModel()->SkillView.Value();
	try
	{
		co_await ShowObtaining(cell);
	}
	catch (const std::exception& error)
	{
		DevLogs::LogException(error);
	}
	// A separate try, so that the end is told even after the effects failed, and a failing handler
	// is logged too.
	try
	{
		ViewModel()->ObtainAnimationFinished.Execute(skill);
		// The cell may have been destroyed or unbound during the animation.
		if (cell && cell->ViewModel())
			cell->SetIsSelected(true); // with the frame of skills that the player has
	}
	catch (const std::exception& error)
	{
		DevLogs::LogException(error);
	}
}

Flow<> SkillDetailsView::ShowObtaining(Ref<SkillView> cell)
{
	// Both buttons go first, so that the skill can't be requested again from here while the
	// effects play.
	UnlockButton->Object().SetActive(false);
	AdsButton->Object().SetActive(false);
	for (float time = 0; time < LevelUpFxDuration; co_await NextFrame())
	{
		// Time is added before drawing, so the last pass shows a full cell: with a duration of
		// 0.4, a time of 0.42 is clamped to 1. A duration of 0 skips the loop and with it the
		// division.
		time += FrameLoop::Current().Time().UnscaledDeltaTime();
		if (cell)
			cell->SkillBackgroundFx->FillAmount = Clamp01(time / LevelUpFxDuration);
	}
	co_await RealSeconds(0.1);
	if (cell)
		cell->PlayLevelUpAnimation();
	co_await AnimationExtensions::PlayUnscaled(*LevelUpScreenAnimation);
	UnlockedRoot->SetActive(true);
	// Empties the fill, which would otherwise stay over the cell.
	if (cell)
		cell->SkillBackgroundFx->FillAmount = 0;
}

} // namespace rooftop
