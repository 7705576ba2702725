/*
 * Fills the screen that sums up an arena and asks whether to go on. `SetMissionCountText` chooses
 * between a bar with rewards along it and a plain count, and `AddItem` places the rewards and
 * their separators on that bar. Both measure against `ArenaMissionsProgressBarCount`, a plain
 * field that has to be set before they run. `Clear` removes rewards and separators together.
 */
#include "ui/battle/arena/ArenaMissionCompleteView.h"

#include "base/text/Format.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/canvas/Rectangle.h"
#include "engine/canvas/Slider.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"

namespace rooftop {

DESCRIBE_DERIVED(ArenaMissionCompleteView, ViewBase, ContentWrapper, ResourceWrapper, MissionProgressSlider, SliderFill,
	MissionProgressCountText, MissionCountText, ContentParent, SeparateParent, SeparatorPrototype, ProgressLocalized,
	ProgressText, RewardImage, RewardAmount, RewardResourceImage, RewardResourceLabelLocalized, RewardDescriptionLocalized,
	HeaderBackgroundImage, ContinueButton, ExitButton)

void ArenaMissionCompleteView::OnBind()
{
	OnClick(*ContinueButton, ViewModel()->Continue);
	OnClick(*ExitButton, ViewModel()->Exit);
}

void ArenaMissionCompleteView::SetMainColor(const Color& color)
{
	HeaderBackgroundImage->Color = color;
	ProgressText->Color = color;
}

void ArenaMissionCompleteView::SetSliderFillGradient(const Gradient& gradient)
{
	// Only the first and last keys are used; those between are dropped, and a gradient without
	// keys leaves the fill as it is.
	const List<GradientColorKey>& colors = gradient.ColorKeys;
	if (!colors.IsEmpty())
		SliderFill->SetColors(colors[0].Color, colors[colors.Count() - 1].Color);
}

// A suit has no amount.
void ArenaMissionCompleteView::SetRewardAmount(int amount)
{
	RewardAmount->Text = amount != 0 ? Format("+{0}", amount) : "";
}

void ArenaMissionCompleteView::SetRewardResourceLabel(const LocalizationId& label)
{
	// The amount is read from the view model at this moment, so a later change reaches the label
	// only when this runs again. An amount of 0 leaves the parameter untouched.
	if (const int amount = ViewModel()->RewardAmount.Value(); amount != 0)
		RewardResourceLabelLocalized->SetParam("Param1", Format("{0}", amount));
	RewardResourceLabelLocalized->SetTerm(label);
}

void ArenaMissionCompleteView::SetRewardSprite(const SpriteAssetId& sprite)
{
	RewardImage->Sprite = sprite;
	RewardResourceImage->Sprite = sprite;
}

void ArenaMissionCompleteView::SetMissionCountText(int completedMissions, bool skipProgressBar)
{
	const int most = ViewModel()->ArenaMissionsProgressBarCount;
	// With a bar of 10, 10 missions still show a full bar, while 11 switch to the plain count.
	const bool isBarShown = !skipProgressBar && completedMissions <= most;
	ContentWrapper->SetActive(isBarShown);
	ResourceWrapper->SetActive(!isBarShown);
	if (!isBarShown)
		return MissionCountText->SetNumber(completedMissions);
	// 7 of 10 missions give "7/10" and a slider value of 0.7. Without a positive maximum the
	// slider keeps its value, which avoids dividing by zero.
	MissionProgressCountText->Text = Format("{0}/{1}", completedMissions, most);
	if (most > 0)
		MissionProgressSlider->SetValue(static_cast<float>(completedMissions) / static_cast<float>(most));
}

// Every reward gets a mark on the bar, except for one at the bar's end.
void ArenaMissionCompleteView::AddItem(const std::shared_ptr<ArenaContentViewModel>& item)
{
	const int most = ViewModel()->ArenaMissionsProgressBarCount;
	const float width = MissionProgressSlider->Object().Find<Rectangle>()->Size().x;
	// On a bar 600 wide for 10 missions, a reward at level 3 stands at 180. The width is read now,
	// so rewards already placed do not follow a later resize.
	const Vector2 place{most > 0 ? width / static_cast<float>(most) * static_cast<float>(item->LevelRequired) : 0, 0};
	// The item has to be added first, since `Find` looks up the view made for it.
	ContentParent.Add(item);
	ContentParent.Find(*item)->Object().Find<Rectangle>()->SetPosition(place);
	if (item->LevelRequired == most)
		return;
	SceneObject& separator = Scenes::Current().Instantiate(*SeparatorPrototype, {.Parent = SeparateParent.Get()}).Object();
	separator.Find<Rectangle>()->SetPosition(place);
	// Kept because the separators are not part of `ContentParent`, whose own `Clear` does not
	// reach them.
	_separators.push_back(separator);
}

void ArenaMissionCompleteView::Clear()
{
	ContentParent.Clear();
	// The list is emptied before the objects are destroyed, and references that no longer hold an
	// object are passed over.
	for (const Ref<SceneObject>& separator : std::exchange(_separators, {}))
		if (separator)
			separator->Destroy();
}

} // namespace rooftop
