/*
 * Declares the cell of a reward: a base view with the widgets and the logic, and two thin views
 * that bind it to the small and the big view model. Code that handles a row of rewards works with
 * the base and gets its cells from Make, so it needn't know which kind it holds. The derived views
 * take the base as the last argument of View, which puts the typed binding on top of the shared
 * behaviour.
 */
#pragma once

#include "ui/core/View.h"
#include "ui/progress/DistrictProgressionRewardsViewModel.h"

namespace rooftop {

class DistrictProgressionRewardViewAnimation;
class IComponentViewFactory;
class Image;
class Label;
class LocalizedLabel;
class ProcessingButtonView;
class RawImage;
class Rectangle;
class Tip;

// A reward of a district, small or big.
class DistrictProgressionBaseRewardView : public ViewBase
{
public:
	using Model = DistrictProgressionBaseRewardViewModel;

	Ref<Image> RewardBg;
	Ref<Image> RewardBorder;
	Ref<Image> RewardGlow;
	Ref<Button> CollectBtn;          // the whole cell
	Ref<SceneObject> FreeLabel;
	Ref<Rectangle> RewardTransform;  // of the picture
	Ref<Image> RewardImage;
	Ref<LocalizedLabel> RewardLabel;
	Ref<Label> RewardLevel;
	Ref<SceneObject> CompleteWrapper;
	// Shares its sprite with DisableBg; SetDisableBg sets both.
	Ref<Image> CompleteBg;
	Ref<Image> DisableBg;
	Ref<SceneObject> LockRoot;
	Ref<Image> LockImage;
	Ref<SceneObject> AdsRoot;        // says that the reward costs an ad
	// Shown whenever the reward can be collected, even if it costs no ad.
	Ref<Button> AdsButton;
	Ref<ProcessingButtonView> WatchAdProcessingButton;
	Ref<rooftop::Tip> Tip;           // why it can't be had yet
	Ref<DistrictProgressionRewardViewAnimation> Animation;

	// Throws NotImplementedException for a view model that is neither small nor big, so a new kind
	// of reward needs a branch there.
	static DistrictProgressionBaseRewardView& Make(IComponentViewFactory& factory, const std::shared_ptr<Model>& reward,
		SceneObject& parent);

	// The cast is unchecked, so it relies on the view being bound to a reward's view model, as
	// Make does.
	Model* ViewModel() const { return static_cast<Model*>(_viewModel.get()); }

	void SetRewardImage(const SpriteAssetId& sprite, bool isCharacter, bool isSkin);
	void SetDisableBg(const SpriteAssetId& sprite);
	void SetRewardLabel(const LocalizationId& term);
	void SetRewardItemIconScale(float scale);
	void SetRewardState(DistrictProgressionRewardState state);
	void PlayBlinkAnimation();

	DESCRIBED(DistrictProgressionBaseRewardView)

protected:
	void OnBind() override;

private:
	void ShowState(bool isGlowing, bool isComplete, bool isDisabled, bool hasButtons);
	void OnCellClick();
};

// Adds no widgets. The using lines choose the names from View, so that ViewModel gives the exact
// type here and not the base one.
class DistrictProgressionRewardView : public View<DistrictProgressionRewardView, DistrictProgressionRewardViewModel,
	DistrictProgressionBaseRewardView>
{
public:
	using View::Model;
	using View::ViewModel;

	DESCRIBED(DistrictProgressionRewardView)
};

class DistrictProgressionHighlightRewardView : public View<DistrictProgressionHighlightRewardView,
	DistrictProgressionHighlightRewardViewModel, DistrictProgressionBaseRewardView>
{
public:
	using View::Model;
	using View::ViewModel;

	// Shown for a hero only, together with RawImage.
	Ref<SceneObject> HighlightType;
	Ref<rooftop::RawImage> RawImage;        // the hero, alive

	void SetEnableHighlightType(bool isHero);
	void SetRenderTexture(const std::shared_ptr<const Texture>& texture);

	DESCRIBED(DistrictProgressionHighlightRewardView)
};

} // namespace rooftop
