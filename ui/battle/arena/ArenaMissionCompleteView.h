#pragma once

#include "ui/battle/arena/ArenaContentView.h"
#include "ui/core/ViewList.h"

namespace rooftop {

class Label;
class LocalizedLabel;
class Slider;

// What the player has won in the arena, and whether he goes on. After the last reward of the bar it only counts.
class ArenaMissionCompleteView : public View<ArenaMissionCompleteView, ArenaMissionCompleteViewModel>
{
public:
	Ref<SceneObject> ContentWrapper;  // shown together with the bar
	Ref<SceneObject> ResourceWrapper; // shown without the bar
	Ref<Slider> MissionProgressSlider;
	Ref<Image> SliderFill;
	Ref<Label> MissionProgressCountText;
	Ref<Label> MissionCountText;
	ViewList<ArenaContentView> ContentParent;
	Ref<SceneObject> SeparateParent;
	std::shared_ptr<const Image> SeparatorPrototype; // of the marks on the bar
	Ref<LocalizedLabel> ProgressLocalized;
	Ref<Label> ProgressText;
	Ref<Image> RewardImage;
	Ref<Label> RewardAmount;
	Ref<Image> RewardResourceImage;
	Ref<LocalizedLabel> RewardResourceLabelLocalized;
	Ref<LocalizedLabel> RewardDescriptionLocalized;
	Ref<Image> HeaderBackgroundImage;
	Ref<Button> ContinueButton;
	Ref<Button> ExitButton;

	void SetMainColor(const Color& color);
	void SetSliderFillGradient(const Gradient& gradient);
	void SetRewardAmount(int amount);
	void SetRewardResourceLabel(const LocalizationId& label);
	void SetRewardSprite(const SpriteAssetId& sprite);
	void SetMissionCountText(int completedMissions, bool skipProgressBar);
	void AddItem(const std::shared_ptr<ArenaContentViewModel>& item);
	void RemoveItem(const std::shared_ptr<ArenaContentViewModel>& item) { ContentParent.Remove(*item); }
	void Clear();

	DESCRIBED(ArenaMissionCompleteView)

protected:
	void OnBind() override;

private:
	std::vector<Ref<SceneObject>> _separators;
};

} // namespace rooftop
