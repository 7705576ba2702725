/*
 * Builds and drives the cell of one reward. Make picks the view by the type of the view model, and
 * OnBind connects the buttons, whose clicks go back to the view model as requests to get the
 * reward. The state of the reward decides which overlays are shown: SetRewardState turns it into
 * flags, and ShowState applies them together with HasAds. The highlight view adds a live picture,
 * which stands in for the still one when the reward is a hero.
 */
#include "ui/progress/DistrictProgressionRewardView.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"
#include "ui/progress/DistrictProgressionRewardViewAnimation.h"
#include "ui/texts/LocalizeExtensions.h"
#include "ui/views/IComponentViewFactory.h"
#include "ui/widgets/ProcessingButtonView.h"
#include "ui/widgets/Tip.h"

namespace rooftop {

DESCRIBE_DERIVED(DistrictProgressionBaseRewardView, ViewBase, RewardBg, RewardBorder, RewardGlow, CollectBtn, FreeLabel,
	RewardTransform, RewardImage, RewardLabel, RewardLevel, CompleteWrapper, CompleteBg, DisableBg, LockRoot, LockImage,
	AdsRoot, AdsButton, WatchAdProcessingButton, Tip, Animation)
DESCRIBE_DERIVED(DistrictProgressionRewardView, DistrictProgressionBaseRewardView)
DESCRIBE_DERIVED(DistrictProgressionHighlightRewardView, DistrictProgressionBaseRewardView, HighlightType, RawImage)

DistrictProgressionBaseRewardView& DistrictProgressionBaseRewardView::Make(IComponentViewFactory& factory,
	const std::shared_ptr<Model>& reward, SceneObject& parent)
{
	// The two view model types are siblings, so at most one of the casts succeeds.
	if (auto big = std::dynamic_pointer_cast<DistrictProgressionHighlightRewardViewModel>(reward))
		return factory.Get<DistrictProgressionHighlightRewardView>(big, parent);
	if (auto small = std::dynamic_pointer_cast<DistrictProgressionRewardViewModel>(reward))
		return factory.Get<DistrictProgressionRewardView>(small, parent);
	// Through a reference to the object, typeid names the actual type of the reward and not that
	// of the pointer.
	const Model& unknown = *reward;
	throw NotImplementedException(
		Format("DistrictRewardViewModel of type {0} is not supported yet", typeid(unknown).name()));
}

void DistrictProgressionBaseRewardView::OnBind()
{
	Model& reward = *ViewModel();
	BindChild(*WatchAdProcessingButton, reward.WatchAdButton);
	reward.ViewObject.Set(Object());
	OnClick(*CollectBtn, [this] { OnCellClick(); });
	// Asks for the reward without looking at the state, because ShowState shows this button only
	// while the reward can be collected.
	OnClick(*AdsButton, [&reward] { reward.TryGetReward.Execute(reward); });
}

void DistrictProgressionBaseRewardView::OnCellClick()
{
	// The state is read at the time of the click, so the handler needn't be connected anew when it
	// changes. In the states not named below a click does nothing.
	const DistrictProgressionRewardState state = ViewModel()->RewardState.Value();
	if (state == DistrictProgressionRewardState::AvailableForCollect)
		ViewModel()->TryGetReward.Execute(*ViewModel());
	else if (state == DistrictProgressionRewardState::UnavailableForCollect)
		Tip->Show();
}

void DistrictProgressionBaseRewardView::SetRewardImage(const SpriteAssetId& sprite, bool isCharacter, bool isSkin)
{
	// The still picture is hidden for a hero, but its sprite is set all the same.
	RewardImage->Object().SetActive(!isCharacter);
	RewardImage->Sprite = sprite;
	// A skin is scaled and placed from y = 0 of its rectangle, other pictures from the middle.
	RewardTransform->SetPivot({0.5f, isSkin ? 0 : 0.5f});
}

void DistrictProgressionBaseRewardView::SetDisableBg(const SpriteAssetId& sprite)
{
	// One sprite serves both covers, that of a locked cell and that of a collected one.
	DisableBg->Sprite = sprite;
	CompleteBg->Sprite = sprite;
}

void DistrictProgressionBaseRewardView::SetRewardLabel(const LocalizationId& term)
{
	// The amount is only read here: a later change of it doesn't refresh the label until the term
	// is set again.
	LocalizeExtensions::SetTermWithAmount(*RewardLabel, term, ViewModel()->RewardAmount.Value());
}

void DistrictProgressionBaseRewardView::SetRewardItemIconScale(float scale)
{
	RewardTransform->Object().SetLocalScale(Vector3::One * scale);
}

void DistrictProgressionBaseRewardView::SetRewardState(DistrictProgressionRewardState state)
{
	switch (state)
	{
		using enum DistrictProgressionRewardState;
		// Leaves the cell looking as it did before.
		case None: return;
		case AvailableForCollect:
			ShowState(true, false, false, true);
			return Animation->PlayLoopAnimation();
		case UnavailableForCollect:
			ShowState(false, false, false, false);
			return Animation->PlayLoopAnimation();
		case Unavailable: return ShowState(false, false, true, false);
		case Collected: return ShowState(false, true, false, false);
	}
}

// Each call sets every overlay, so nothing remains from the state before. For a reward that can be
// collected and has HasAds set, the glow, the ads button and AdsRoot are on and FreeLabel is off;
// without HasAds the last two swap.
void DistrictProgressionBaseRewardView::ShowState(bool isGlowing, bool isComplete, bool isDisabled, bool hasButtons)
{
	// Not bound to a setter, so a change shows only when the state is next applied.
	const bool hasAds = ViewModel()->HasAds.Value();
	SetShown(RewardGlow, isGlowing);
	CompleteWrapper->SetActive(isComplete);
	SetShown(DisableBg, isDisabled);
	LockRoot->SetActive(isDisabled);
	SetShown(AdsButton, hasButtons);
	AdsRoot->SetActive(hasButtons && hasAds);
	FreeLabel->SetActive(hasButtons && !hasAds);
}

void DistrictProgressionBaseRewardView::PlayBlinkAnimation() { Animation->PlayStartAnimation(); }

void DistrictProgressionHighlightRewardView::SetEnableHighlightType(bool isHero)
{
	// Both are switched together, so a big reward that is no hero keeps only the still picture.
	HighlightType->SetActive(isHero);
	SetShown(RawImage, isHero);
}

void DistrictProgressionHighlightRewardView::SetRenderTexture(const std::shared_ptr<const Texture>& texture)
{
	RawImage->Texture = texture;
}

} // namespace rooftop
