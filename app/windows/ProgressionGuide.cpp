/*
 * Opens the battle pass screen, or the district screen after filling in its view model.
 */
#include "app/windows/ProgressionGuide.h"

#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/progress/BattlePassScreenModel.h"
#include "ui/progress/DistrictProgressionViewModel.h"

namespace rooftop {

void ProgressionGuide::ShowBattlePass() { _navigator.Show<BattlePassScreenModel>(); }

void ProgressionGuide::ShowDistrict(const DistrictId& district, const std::string& openedFrom, const DistrictId& unlocked)
{
	// The model is fetched without showing the screen, so district and origin are set before it
	// appears.
	const auto screen = _windows.GetScreen<DistrictProgressionViewModel>();
	screen->SelectedDistrictId.Set(district);
	screen->OpenedFrom.SetAndTell(openedFrom);
	// The default id is for callers with no newly unlocked district; a missing one skips the
	// animation.
	if (!unlocked.IsMissing())
		screen->PlayUnlockDistrictAnimation.Execute(unlocked);
	_navigator.Show<DistrictProgressionViewModel>();
}

} // namespace rooftop
