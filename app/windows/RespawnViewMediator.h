#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/RespawnViewModel.h"

namespace rooftop {

class IArenaMissionInfoProvider;
class IPauseService;

// The game stands still while the player decides how to go on after a death. Whoever shows the window answers him.
class RespawnViewMediator final : public WindowMediator<RespawnViewModel>
{
public:
	RespawnViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		const IArenaMissionInfoProvider& arena, IPauseService& pause)
		: WindowMediator("RespawnViewMediator", windows, tracking), _arena(arena), _pause(pause) {}

protected:
	void OnShow() override;
	void OnHide() override;

private:
	const IArenaMissionInfoProvider& _arena;
	IPauseService& _pause;
};

} // namespace rooftop
