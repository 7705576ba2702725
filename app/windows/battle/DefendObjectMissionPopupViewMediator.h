#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/missions/DefendObjectMissionPopupViewModel.h"

namespace rooftop {

// The popup shows with the battle screen, but is seen only while something has to be defended. The mission that wants this
// fills it.
class DefendObjectMissionPopupViewMediator final : public WindowMediator<DefendObjectMissionPopupViewModel>
{
public:
	explicit DefendObjectMissionPopupViewMediator(IWindowModelsFactory& windows) : WindowMediator(windows) {}

private:
	void AfterShow() override
	{
		WhileShown(Window.DefendMissionActivated.Subscribe(
			[this](bool isActivated) { Window.EnablePopup.Execute(isActivated); }));
	}
};

} // namespace rooftop
