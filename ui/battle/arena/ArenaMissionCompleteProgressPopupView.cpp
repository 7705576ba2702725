/*
 * Shows the count of finished missions and how far the player is towards the next reward.
 * `ShowRewardMode` or `ShowVictoryMode` picks the header and works out the progress before and
 * after the last mission. `FillProgress` then animates between the two, so it has to come after
 * one of them. `HideNotification` ends the animation and clears the icons for the next time.
 */
#include "ui/battle/arena/ArenaMissionCompleteProgressPopupView.h"

#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/Tween.h"

namespace rooftop {

DESCRIBE_DERIVED(ArenaMissionCompleteProgressPopupView, ViewBase, Colors, RewardHeader, VictoryHeader, HeroUnlockRoot,
	HeroBackgroundIcon, HeroIconCenter, HeroIconRight, HeroIconLeft, ProgressLabel, RewardImage, RewardLabel, MissionCount)

static const ShaderProperty MaskProgress("_Progress");

void ArenaMissionCompleteProgressPopupView::SetMissionCountText(int completedMissions)
{
	// With a bar of 10, 7 missions give "7/10" and 12 give just "12".
	const int most = ViewModel()->ArenaMissionsProgressBarCount;
	if (completedMissions > most)
		MissionCount->SetNumber(completedMissions);
	else
		MissionCount->Text = Format("{0}/{1}", completedMissions, most);
}

void ArenaMissionCompleteProgressPopupView::ShowRewardMode()
{
	RewardHeader->SetActive(true);
	ShowHeroes();
}

void ArenaMissionCompleteProgressPopupView::ShowVictoryMode()
{
	VictoryHeader->SetActive(true);
	ShowHeroes();
}

// The rewards that are still to come, as far as there is room.
void ArenaMissionCompleteProgressPopupView::ShowHeroes()
{
	const int level = ViewModel()->MissionCountText.Value();
	const std::vector<int>& levels = ViewModel()->HeroLevelsRequired;
	const std::vector<SpriteAssetId>& sprites = ViewModel()->HeroSprites;
	// Takes the first reward not yet passed, so one reached by this very mission still shows,
	// filling up to 100%. This relies on the levels being in ascending order.
	const auto next = std::ranges::find_if(levels, [&](int required) { return required >= level; });
	if (next == levels.end())
		return;
	// Progress counts from the reward before. With levels 3 and 8 and 5 missions done, it goes
	// from (4 - 3) / 5 = 0.2 to (5 - 3) / 5 = 0.4.
	const int before = next == levels.begin() ? 0 : next[-1];
	const auto partAt = [&](int missions) { return static_cast<float>(missions - before) / static_cast<float>(*next - before); };
	_previousProgress = partAt(level - 1);
	_currentProgress = partAt(level);

	std::size_t shown = next - levels.begin();
	for (Image* icon : HeroIcons())
	{
		// Icons beyond the last sprite stay inactive, as `HideNotification` leaves them.
		if (shown >= sprites.size())
			break;
		icon->Object().SetActive(true);
		icon->Sprite = sprites[shown++];
		icon->Color = {1, 1, 1, 1};
	}
	HeroUnlockRoot->SetActive(true);
}

void ArenaMissionCompleteProgressPopupView::FillProgress()
{
	ShowProgress(_previousProgress);
	Tween::Run(ViewModel()->FillDuration.Value(), [this](float part) {
		ShowProgress(_previousProgress + (_currentProgress - _previousProgress) * part);
	}).SetTarget(*this);
}

void ArenaMissionCompleteProgressPopupView::ShowProgress(float part)
{
	HeroIconCenter->OwnMaterial().Floats[MaskProgress] = part;
	// The cast cuts off the fraction: 2 of 3 missions read as 66%.
	ProgressLabel->Text = Format("{0}%", static_cast<int>(part * 100));
}

void ArenaMissionCompleteProgressPopupView::HideNotification()
{
	// A fill still running is completed first, or it would write to the mask again after it is set
	// to 0.
	Tween::CompleteAllOf(*this);
	RewardHeader->SetActive(false);
	VictoryHeader->SetActive(false);
	HeroUnlockRoot->SetActive(false);
	HeroIconCenter->OwnMaterial().Floats[MaskProgress] = 0;
	for (Image* icon : HeroIcons())
	{
		icon->Sprite = {};
		icon->Color = {1, 1, 1, 0};
		icon->Object().SetActive(false);
	}
}

} // namespace rooftop
