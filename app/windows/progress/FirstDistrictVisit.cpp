/*
 * Runs a district's rewards past the player once and keeps input locked until that run reports its
 * end. Show doesn't test IsDue itself, so the caller has to ask first.
 */
#include "app/windows/progress/FirstDistrictVisit.h"

#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/info/ProgressionReward.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionService.h"
#include "metagame/rules/player/ITutorialService.h"
#include "ui/core/InputLocker.h"
#include "ui/progress/DistrictProgressionViewModel.h"

namespace rooftop {

bool FirstDistrictVisit::IsDue(const DistrictProgression& progression) const
{
	return !progression.ProgressionScreenShown() && _features.Get().IsNeedScrollOnProgressionFirstOpen;
}

void FirstDistrictVisit::Show(DistrictProgressionViewModel& screen)
{
	const DistrictId district = screen.SelectedDistrictId.Value();
	_districts.ShowScreen(district);
	screen.PlayBackgroundAnimation.Execute();
	// The unlock sits in the callback given to FirstStart, so the lock lasts as long as the run,
	// and the tutorial event follows only when touches work again.
	_input.LockFor([&] {
		screen.RewardsViewModel.FirstStart.Execute(static_cast<int>(_districts.GetAllRewards(district).size()), [this] {
			_input.Unlock();
			_tutorials.AddEvent(TutorialEventId::ShowBusinessProgressionRewardsTutorial);
		});
	});
}

} // namespace rooftop
