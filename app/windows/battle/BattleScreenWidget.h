#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/BattleScreenViewModel.h"

namespace rooftop {

// Fills a part of the battle screen and does what its buttons ask for. It works while the screen shows, and the screen's
// own mediator knows nothing of it: one more is a line in BattleWindowsInstaller.cpp, behind that one.
class BattleScreenWidget : public WindowMediator<BattleScreenViewModel>
{
protected:
	BattleScreenWidget(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking)
		: WindowMediator("", windows, tracking) {}

private:
	void Answer(const CompleteAction&) final {} // the view shows already
};

} // namespace rooftop
