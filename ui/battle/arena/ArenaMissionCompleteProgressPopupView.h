#pragma once

#include "ui/battle/arena/ArenaColors.h"
#include "ui/battle/arena/ArenaMissionCompleteProgressPopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

// Comes up for a moment between two missions of an arena: what the last one brought, and how near the next hero or suit is.
class ArenaMissionCompleteProgressPopupView
	: public View<ArenaMissionCompleteProgressPopupView, ArenaMissionCompleteProgressPopupViewModel>
{
public:
	ArenaColors Colors;
	Ref<SceneObject> RewardHeader;
	Ref<SceneObject> VictoryHeader;
	Ref<SceneObject> HeroUnlockRoot;
	Ref<Image> HeroBackgroundIcon;
	Ref<Image> HeroIconCenter; // the hero nearest to being won; its material draws how much of him is won
	Ref<Image> HeroIconRight;
	Ref<Image> HeroIconLeft;
	Ref<Label> ProgressLabel;
	Ref<Image> RewardImage;
	Ref<Label> RewardLabel;
	Ref<Label> MissionCount;

	void SetArenaColor(const Color& color) { Colors.SetArenaColor(color); }
	void SetBackgroundColor(const Color& color) { Colors.SetBackgroundColor(color); }
	void SetHeroBackground(const Color& color) { HeroBackgroundIcon->Color = color; }
	void SetMissionCountText(int completedMissions);
	void ShowRewardMode();
	void ShowVictoryMode();
	void FillProgress();
	void HideNotification();

	DESCRIBED(ArenaMissionCompleteProgressPopupView)

private:
	void ShowHeroes();
	void ShowProgress(float part);
	std::array<Image*, 3> HeroIcons() const { return {HeroIconCenter.Get(), HeroIconRight.Get(), HeroIconLeft.Get()}; }

	float _previousProgress = 0; // of the nearest, before the last mission and after it
	float _currentProgress = 0;
};

} // namespace rooftop
